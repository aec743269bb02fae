// Casts an attack effect when its holder's hit points are low: "rage|1|hpLower:30" casts it once, below 30 %.
import { BuffBase } from './BuffBase';
import { conditions } from './conditions';
import { numberOf } from './params';

interface Settings {
  attackEffectId: string;
  triggerCount: number;
  condition: string;
  value: number;
}

export class AttackEffectOnCondition extends BuffBase<Settings> {
  private casts = 0;

  protected parseParamList([attackEffectId, triggerCount, condition]: readonly string[]): Settings | undefined {
    if (!attackEffectId || !triggerCount || !condition) return undefined;
    // "hpLower:30" becomes the name "hpLower" and the value "30"; without a colon, `value` is
    // undefined here.
    const [name = '', value] = condition.split(':');
    return { attackEffectId, triggerCount: numberOf(triggerCount, 1), condition: name, value: numberOf(value) };
  }

  protected override onInit(): void {
    // Casts recorded under `overFlag` by an earlier holding of this buff count towards
    // `triggerCount`.
    this.casts = this.role.getBuffFlag(this.config.overFlag ?? '') ?? 0;
    if (this.params.condition === 'hpLower') this.onMessage('ON_HP_CHANGED', this.onHpChanged);
  }

  private onHpChanged(): void {
    const { attackEffectId, triggerCount, condition, value } = this.params;
    // An unknown condition name has no entry in `conditions`, so the optional call gives undefined
    // and nothing is cast.
    if (this.count <= 0 || this.casts >= triggerCount || !conditions[condition]?.holds(this.role, value)) return;
    // Counted before the cast, so that a change of hit points during the attack is checked against
    // the new number.
    this.casts++;
    if (this.config.overFlag) this.role.addBuffFlag(this.config.overFlag);
    this.role.onAttackEffect(attackEffectId);
    // Takes one stack, not all: with more stacks the buff stays, but `casts` blocks further
    // attacks.
    if (this.casts >= triggerCount) this.removeCount();
  }
}
