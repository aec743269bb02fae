// Casts an attack effect on a role message: "ON_KILL_TARGET|skillDrainSoul|100".
import { Utils } from '../../core/Utils';
import { BuffWithCd } from './BuffWithCd';
import { numberOf } from './params';

interface Reaction {
  triggerEvent: string;
  attackEffectId: string;
  /** Percent. */
  rate: number;
  cd: number;
  /** 0: no limit. */
  maxCount: number;
}

export class AttackEffectOnEvent extends BuffWithCd<Reaction> {
  private triggerCount = 0;

  protected parseParamList([triggerEvent, attackEffectId, rate, cd, maxCount]: readonly string[]):
    | Reaction
    | undefined {
    if (!triggerEvent || !attackEffectId) return undefined;
    const limits = { rate: numberOf(rate, 100), cd: numberOf(cd), maxCount: numberOf(maxCount) };
    return { triggerEvent, attackEffectId, ...limits };
  }

  protected override onInit(): void {
    // Resumes from the stored flag, so that `maxCount` also covers triggers of an earlier holding
    // of this buff.
    this.triggerCount = this.role.getBuffFlag(this.config.overFlag ?? '') ?? 0;
    this.listen(this.params.triggerEvent, this.onTrigger);
  }

  private onTrigger(): void {
    const { attackEffectId, rate, maxCount } = this.params;
    // With `maxCount` 0 this is false however often the buff has triggered.
    const isUsedUp = maxCount > 0 && this.triggerCount >= maxCount;
    // A message that arrives during the cooldown or fails the roll is dropped: it neither counts
    // as a trigger nor starts a cooldown.
    if (this.count <= 0 || !this.isReady || isUsedUp || Utils.random(100) > rate) return;
    this.triggerCount++;
    // Starts the cooldown first, because the attack may send the same message again.
    this.resetCd();
    // Adds one for each trigger, which keeps the flag in step with `triggerCount` for the next
    // `onInit`.
    if (this.config.overFlag) this.role.addBuffFlag(this.config.overFlag);
    this.role.onAttackEffect(attackEffectId);
    // Comes after the attack, because removing the last stack destroys the buff. It takes a single
    // stack; if others remain, `isUsedUp` keeps them from triggering.
    if (maxCount > 0 && this.triggerCount >= maxCount) this.removeCount();
  }
}
