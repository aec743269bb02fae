// On a low screen the rear of the field reaches up to what hangs from the top: there it lets fighters through.
import { Utils } from '../../core/Utils';
import { Component } from '../../engine/component';
import type { Character } from '../fighters/Character';

const CLEAR = 64;
/** A second. */
const FADE = 1200;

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
    const bottom = y - height * anchorY;
    const covers = ({ node, realBodyRadius, realBodyHeight }: Character) => {
      if (!node.running) return false;
      const feet = node.toScreen();
      return (
        feet.y < bottom + height &&
        feet.y + realBodyHeight > bottom &&
        feet.x + realBodyRadius > left &&
        feet.x - realBodyRadius < left + width
      );
    };
    const hero = Utils.fieldMgr('BattleMgr')?.getHero();
    return (!!hero && covers(hero)) || !!Utils.fieldMgr('EnemyMgr')?.enemyList.some(covers);
  }
}
