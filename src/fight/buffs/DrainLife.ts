// Life steal: heals its holder by a share of the damage dealt: "5|5|1|normal|drain".
import { Utils } from '../../core/Utils';
import { parseIds } from '../../data/cells';
import type { Role } from '../fighters/Role';
import type { AttackParams, DamageResult } from '../types';
import { BuffWithCd } from './BuffWithCd';
import { numberOf } from './params';

interface Settings {
  /** Chance per hit, in percent. */
  rate: number;
  /** Healed share of the damage, in percent. */
  percent: number;
  cd: number;
  effectDamageTypes: ReadonlySet<string>;
  effectId: string | undefined;
}

export class DrainLife extends BuffWithCd<Settings> {
  protected parseParamList([rate, percent, cd, types, effectId]: readonly string[]): Settings | undefined {
    if (!rate || !percent) return undefined;
    // An empty field means attacks tagged "normal".
    const effectDamageTypes = new Set(parseIds(types || 'normal'));
    return { rate: numberOf(rate), percent: numberOf(percent), cd: numberOf(cd), effectDamageTypes, effectId };
  }

  protected override onInit(): void {
    this.onMessage('ON_HIT_TARGET', this.onHitTarget);
  }

  private onHitTarget(_target: Role, { damage }: DamageResult, { tagList }: AttackParams): void {
    const { rate, percent, effectDamageTypes, effectId } = this.params;
    // A hit without tags counts whatever the types are; otherwise one matching tag is enough.
    const counts = tagList.length === 0 || tagList.some((tag) => effectDamageTypes.has(tag));
    if (!this.isReady || !counts || !this.role.canHeal()) return;
    // Small hits can round to nothing: 5 % of 9 damage is 0.45 and becomes 0, while 10 damage
    // gives 0.5 and heals 1.
    const life = Math.round((damage * percent) / 100);
    // Both sides are in hundredths of a percent, so that fractions of a percent work: a rate of
    // 0.5 is compared as 50.
    if (life <= 0 || Utils.random(10000) > 100 * rate) return;
    this.role.healByValue(life);
    // Starts after a successful heal; a failed roll or a hit that heals nothing leaves the buff
    // ready for the next one.
    this.resetCd();
    if (effectId) this.role.showBattleEffect(effectId);
  }
}
