// Heals its holder when hurt, which uses up one stack: "5|10|0|heal". At 0 stacks it stays and waits for new ones.
import { BuffWithCd } from './BuffWithCd';
import { numberOf } from './params';

interface Settings {
  cd: number;
  healPercent: number;
  healValue: number;
  healEffect: string | undefined;
}

export class RecoverByCount extends BuffWithCd<Settings> {
  protected parseParamList([cd, healPercent, healValue, healEffect]: readonly string[]): Settings | undefined {
    if (!cd || !healPercent) return undefined;
    return { cd: numberOf(cd, 1), healPercent: numberOf(healPercent), healValue: numberOf(healValue), healEffect };
  }

  protected override onInit(): void {
    this.onMessage('ON_RECEIVE_DAMAGE', this.checkHeal);
  }

  /**
   * Needed next to the setter: a class that overrides just one accessor of a pair hides the other,
   * and `count` would read as undefined.
   */
  override get count(): number {
    return super.count;
  }

  override set count(count: number) {
    super.count = count;
    // Mirrors the current number of stacks, so the flag also falls when one is used up.
    if (this.config?.overFlag) this.role.setBuffFlag(this.config.overFlag, count);
  }

  protected override onAdd(): void {
    this.checkHeal();
  }

  /**
   * The base method must run first, because it sets `isReady`, without which `checkHeal` returns
   * at once.
   */
  protected override onCdOver(): void {
    super.onCdOver();
    this.checkHeal();
  }

  /**
   * Leaves out the base class's reductions: neither stacks nor the holder's properties shorten
   * this cooldown.
   */
  protected override getCd(): number {
    return this.params.cd;
  }

  private checkHeal(): void {
    const { role } = this;
    const { healPercent, healValue, healEffect } = this.params;
    // At full hit points no stack is spent; the next damage, added stack or end of a cooldown
    // checks again.
    if (this.count <= 0 || !this.isReady || !role.canHeal() || role.getHpPercent() >= 1) return;
    // With 250 max HP, "5|10|0" heals 25.
    role.healByValue(Math.round((role.getProperty('maxHp') * healPercent) / 100) + healValue);
    this.removeCount();
    this.resetCd();
    if (healEffect) role.showBattleEffect(healEffect);
  }

  /**
   * Keeps the buff and its listener alive at 0 stacks; the base method would remove it, and the
   * `resetCd` after `removeCount` would act on a destroyed buff.
   */
  protected override checkNeedRemove(): void {}
}
