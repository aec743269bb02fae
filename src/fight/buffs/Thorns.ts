// Reflects a share of the damage taken to the attacker: "100|0|thorns|thornsNumber".
import type { Character } from '../fighters/Character';
import type { Role } from '../fighters/Role';
import type { AttackParams } from '../types';
import { BuffBase } from './BuffBase';
import { numberOf } from './params';

interface Settings {
  returnPercent: number;
  returnValue: number;
  effectId: string | undefined;
  damageNumEffect: string | undefined;
}

export class Thorns extends BuffBase<Settings> {
  protected parseParamList([percent, value, effectId, damageNumEffect]: readonly string[]): Settings {
    return { returnPercent: numberOf(percent), returnValue: numberOf(value), effectId, damageNumEffect };
  }

  protected override onInit(): void {
    this.onMessage('ON_RECEIVE_DAMAGE', this.onReceiveDamage);
  }

  private onReceiveDamage(lost: number, { cantBeReturn }: AttackParams, attacker: Role): void {
    const { returnPercent, returnValue, effectId, damageNumEffect } = this.params;
    // Rounds the share before the fixed value and the stacks are applied. With 50 percent, no
    // fixed value and two stacks, losing 5 returns 3 * 2 = 6, not 5.
    const damage = (Math.round((lost * returnPercent) / 100) + returnValue) * this.count;
    const target = attacker.getLauncher() as Partial<Character>;
    // A hit that was itself returned ends here. Otherwise two fighters with thorns would send
    // damage back and forth. The type is partial because a launcher may be unable to take damage.
    if (cantBeReturn || damage <= 0 || !target.receiveDamage) return;
    const number = damageNumEffect ? { damageNumEffect } : {};
    // `damageNumEffect` is left out altogether when the buff doesn't set it, instead of being
    // passed as undefined.
    target.receiveDamage(this.role, { damage }, { targetList: [], tagList: [], cantBeReturn: true, ...number });
    // Reflected damage has no hit reaction, which would otherwise check for death.
    target.checkDead?.();
    if (effectId) this.role.showBattleEffect(effectId);
  }
}
