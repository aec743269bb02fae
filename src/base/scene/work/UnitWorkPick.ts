// Berry picker: rests, walks to the bush, picks berries and comes back.
import { type Phase, UnitWorkCollect } from './UnitWorkCollect';

export class UnitWorkPick extends UnitWorkCollect {
  override idleAnim = 'pick_idle';
  readonly phases: readonly Phase[] = [
    { motion: 'pick_sleep', time: 'sleepTime' },
    { motion: 'pick_go', time: 'goTime' },
    { motion: 'pick_picking', time: 'farmTime' },
    { motion: 'pick_back', time: 'backTime' },
  ];

  /** No tolerance here: the animation takes exactly as long as the round. */
  override canCollect(): boolean {
    return super.canCollect() && !!this.building?.canCollect();
  }
}
