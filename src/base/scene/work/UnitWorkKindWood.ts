// Woodcutter: cuts wood, then carries it to the pile.
import { type Phase, UnitWorkCollect } from './UnitWorkCollect';

export class UnitWorkKindWood extends UnitWorkCollect {
  override idleAnim = 'wood_idle';
  fishAnim = 'wood_farm';
  fishOverAnim = 'wood_finish';

  get phases(): readonly Phase[] {
    return [
      { motion: this.fishAnim, time: 'farmTime' },
      { motion: this.fishOverAnim, time: 'backTime' },
    ];
  }
}
