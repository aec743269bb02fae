// Blows on a barrier are only counted. Nothing can be given to it.
import { ExecuteEffectComponent } from '../blows/ExecuteEffectComponent';
import type { BattleBarrier } from './BattleBarrier';

export class BarrierEffectComponent extends ExecuteEffectComponent {
  protected override beHit(): void {
    (this.role as BattleBarrier).beHit();
  }

  protected override beAddBuff(): void {}
}
