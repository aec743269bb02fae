// Rests, walks to the bush, picks its berries and brings them home.
import { type Phase, UnitWorkCollect } from './UnitWorkCollect';

export class UnitWorkPick extends UnitWorkCollect {
  override idleAnim = 'pick_idle';
  readonly phases: readonly Phase[] = [
    { motion: 'pick_sleep', time: 'sleepTime' },
    { motion: 'pick_go', time: 'goTime' },
    { motion: 'pick_picking', time: 'farmTime' },
    { motion: 'pick_back', time: 'backTime' },
  ];

  /** He takes as long as the clock. */
  override canCollect(): boolean {
    return super.canCollect() && !!this.building?.canCollect();
  }
}
