// Tornado that pulls enemies closer, but keeps them out of its centre.
import { Utils } from '../../core/Utils';
import { MagicUnit } from './MagicUnit';

export class MagicTornado extends MagicUnit {
  effectRadius = 300;
  minRadius = 150;
  pushRadius = 100;
  velocity = 300;

  protected override _update(dt: number): void {
    super._update(dt);
    const { launcher } = this;
    if (!this.isInited || this.isPause || !launcher) return;
    const from = this.getLogicPosition();
    // Barriers are ignored as targets: they don't move.
    for (const enemy of Utils.fieldMgr('AttackMgr')?.getTargetList(launcher, 'enemy', 1) ?? []) {
      const { x, y } = enemy.getLogicPosition();
      const far = Math.hypot(x - from.x, y - from.y);
      const step = (this.wayAt(far / this.modelScale) * this.velocity * dt) / (far || 1);
      if (step) enemy.setLogicPosition(x + (x - from.x) * step, y + (y - from.y) * step);
    }
  }

  /** 1: away, -1: closer, 0: no movement. */
  private wayAt(distance: number): -1 | 0 | 1 {
    if (distance < this.pushRadius) return 1;
    return distance > this.minRadius && distance <= this.effectRadius ? -1 : 0;
  }
}
