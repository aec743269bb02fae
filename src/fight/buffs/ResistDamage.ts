// Blocks hits with a given chance: "10|spark" blocks one in ten.
import { Utils } from '../../core/Utils';
import type { Role } from '../fighters/Role';
import type { AttackParams, DamageResult } from '../types';
import { BuffBase } from './BuffBase';
import { numberOf } from './params';

interface Settings {
  resistRate: number;
  effectId: string | undefined;
}

export class ResistDamage extends BuffBase<Settings> {
  protected parseParamList([rate, effectId]: readonly string[]): Settings {
    return { resistRate: numberOf(rate), effectId };
  }

  protected override onInit(): void {
    this.onMessage('ON_BEFORE_RECEIVE_DAMAGE', this.onBeforeDamage);
  }

  private onBeforeDamage(attacker: Role, result: DamageResult, params: AttackParams): void {
    const { resistRate, effectId } = this.params;
    // The chance is in percent: 10 sets a limit of 1000 for a roll out of 10000. More stacks don't
    // raise it, but a buff with none left blocks nothing.
    if (this.count <= 0 || Utils.random(10000) > 100 * resistRate) return;
    // Sent before the damage is cleared, so that listeners still see the amount that was blocked.
    this.emitMessage('ON_RESIST_DAMAGE', attacker, result, params);
    // Written into the object that the sender of the hit passed in, which is how the block reaches
    // it.
    result.damage = 0;
    if (effectId) this.role.showBattleEffect(effectId);
  }
}
