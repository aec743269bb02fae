// Makes a part of the HUD transparent while it covers a fighter. This happens on low screens, where the rear of the
// field reaches the top.
import { Utils } from '../../core/Utils';
import { Component } from '../../engine/component';
import { heightOf } from '../../engine/figure/heightOf';
import { Figure } from '../../engine/visuals/Figure';
import type { Character } from '../fighters/Character';

const FADED_OPACITY = 64;
/** Opacity per second. */
const FADE = 1200;

/**
 * Lower and upper edge of a fighter, in the fighters' layer. Bosses are measured in their current pose, because they
 * fly and leap.
 */
function bodyOf({ node, type, spriteNode, realBodyHeight }: Character): { bottom: number; top: number } {
  const figure = type === 'boss' && spriteNode.get(Figure);
  if (!figure) return { bottom: node.y, top: node.y + realBodyHeight };
  const { bottom, top } = heightOf(figure);
  const at = (y: number) => node.parent!.fromWorld(spriteNode.toWorld({ x: 0, y })).y;
  return { bottom: at(bottom), top: at(top) };
}

export class FadeOverFighters extends Component {
  override lateUpdate(dt: number): void {
    const { node } = this;
    const step = FADE * dt;
    const goal = this.coversFighter() ? FADED_OPACITY : 255;
    node.opacity = Math.max(node.opacity - step, Math.min(node.opacity + step, goal));
  }

  private coversFighter(): boolean {
    const hero = Utils.fieldMgr('BattleMgr')?.getHero();
    // Converts this node to the fighters' layer, instead of each fighter to the screen.
    const layer = hero?.node.parent;
    if (!hero || !layer) return false;
    const { width, height, anchorX, anchorY } = this.node;
    const { x, y } = this.node.toScreen();
    const corner = { x: x - width * anchorX, y: y - height * anchorY };
    const low = layer.fromScreen(corner);
    const high = layer.fromScreen({ x: corner.x + width, y: corner.y + height });
    const covers = (fighter: Character) => {
      const { node, realBodyRadius } = fighter;
      if (!node.running || node.x + realBodyRadius <= low.x || node.x - realBodyRadius >= high.x) return false;
      const { bottom, top } = bodyOf(fighter);
      return bottom < high.y && top > low.y;
    };
    return covers(hero) || !!Utils.fieldMgr('EnemyMgr')?.enemyList.some(covers);
  }
}
