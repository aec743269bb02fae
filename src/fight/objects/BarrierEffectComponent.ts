// Barriers only count hits, and can't have buffs.
import { ExecuteEffectComponent } from '../attacks/ExecuteEffectComponent';
import type { BattleBarrier } from './BattleBarrier';

export class BarrierEffectComponent extends ExecuteEffectComponent {
  protected override beHit(): void {
    (this.role as BattleBarrier).beHit();
  }

  protected override beAddBuff(): void {}
}
