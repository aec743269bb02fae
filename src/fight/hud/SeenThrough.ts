// On a low screen the rear of the field reaches up to what hangs from the top: there it lets fighters through.
import { Utils } from '../../core/Utils';
import { Component } from '../../engine/component';
import { heightOf } from '../../engine/figure/heightOf';
import { Figure } from '../../engine/visuals/Figure';
import type { Character } from '../fighters/Character';

const CLEAR = 64;
/** A second. */
const FADE = 1200;

/** On the screen. Kings fly and leap, and are too large to be lost behind anything. */
function bodyOf({ node, type, spriteNode, realBodyHeight }: Character): { bottom: number; top: number } {
  const figure = type === 'boss' && spriteNode.get(Figure);
  if (!figure) {
    const { y } = node.toScreen();
    return { bottom: y, top: y + realBodyHeight };
  }
  const { bottom, top } = heightOf(figure);
  const at = (y: number) => spriteNode.toScreen({ x: 0, y }).y;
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
    const { width, height, anchorX, anchorY } = this.node;
    const { x, y } = this.node.toScreen();
    const left = x - width * anchorX;
    const low = y - height * anchorY;
    const covers = (fighter: Character) => {
      const { node, realBodyRadius } = fighter;
      if (!node.running) return false;
      const feet = node.toScreen();
      if (feet.x + realBodyRadius <= left || feet.x - realBodyRadius >= left + width) return false;
      const { bottom, top } = bodyOf(fighter);
      return bottom < low + height && top > low;
    };
    const hero = Utils.fieldMgr('BattleMgr')?.getHero();
    return (!!hero && covers(hero)) || !!Utils.fieldMgr('EnemyMgr')?.enemyList.some(covers);
  }
}
