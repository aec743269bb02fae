// Revives its holder at 0 hit points: "80|1" does so once, with 80 % of max HP.
import { BuffBase } from './BuffBase';
import { numberOf } from './params';

interface Settings {
  hpPercent: number;
  reviveCount: number;
}

export class AutoRevive extends BuffBase<Settings> {
  private revivals = 0;

  protected parseParamList([hpPercent, reviveCount]: readonly string[]): Settings {
    return { hpPercent: numberOf(hpPercent, 100), reviveCount: numberOf(reviveCount, 1) };
  }

  protected override onInit(): void {
    // Revivals from an earlier holding count too, if the row has an `overFlag`.
    this.revivals = this.role.getBuffFlag(this.config.overFlag ?? '') ?? 0;
    this.onMessage('ON_HP_OVER', this.onHpOver);
  }

  private onHpOver(): void {
    // A used-up buff stays in place and lets further deaths pass; it doesn't remove its stack.
    if (this.revivals >= this.params.reviveCount) return;
    // Counted before `revive`, so that an `ON_HP_OVER` sent from within it meets the new number.
    this.revivals++;
    this.role.revive(this.params.hpPercent);
    if (this.config.overFlag) this.role.addBuffFlag(this.config.overFlag);
  }
}
