// On a low screen the rear of the field reaches up to what hangs from the top: there it lets fighters through.
import { Utils } from '../../core/Utils';
import { Component } from '../../engine/component';
import { heightOf } from '../../engine/figure/heightOf';
import { Figure } from '../../engine/visuals/Figure';
import type { Character } from '../fighters/Character';

const CLEAR = 64;
/** A second. */
const FADE = 1200;

/** In the layer of the fighters. Kings fly and leap, and are too large to be lost behind anything. */
function bodyOf({ node, type, spriteNode, realBodyHeight }: Character): { bottom: number; top: number } {
  const figure = type === 'boss' && spriteNode.get(Figure);
  if (!figure) return { bottom: node.y, top: node.y + realBodyHeight };
  const { bottom, top } = heightOf(figure);
  const at = (y: number) => node.parent!.fromWorld(spriteNode.toWorld({ x: 0, y })).y;
  return { bottom: at(bottom), top: at(top) };
}

export class SeenThrough extends Component {
  override lateUpdate(dt: number): void {
    const { node } = this;
    const step = FADE * dt;
    const goal = this.coversSomebody() ? CLEAR : 255;
    node.opacity = Math.max(node.opacity - step, Math.min(node.opacity + step, goal));
  }

  private coversSomebody(): boolean {
    const hero = Utils.fieldMgr('BattleMgr')?.getHero();
    // All fighters stand in one layer: this part is looked for among them, not each of them on the screen.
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
