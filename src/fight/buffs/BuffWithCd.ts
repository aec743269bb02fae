// Base class of buffs with a cooldown. More stacks shorten it.
import type { BuffRow } from '../../tables/battle/BuffConfig';
import { BuffBase } from './BuffBase';

export abstract class BuffWithCd<P extends { cd: number }> extends BuffBase<P> {
  isReady = true;
  /** Length in seconds of the last started cooldown. */
  cdTime = 0;
  private restTime = 0;
  private cdCallback: (() => void) | undefined;

  override init(buffId: string, row: BuffRow): void {
    super.init(buffId, row);
    // Has to follow `super.init`, because the name of the ready message contains `buffId`.
    this.ready();
    this.cdTimer = 0;
  }

  get cdTimer(): number {
    return this.restTime;
  }

  set cdTimer(seconds: number) {
    this.restTime = Math.max(0, seconds);
    // The share runs from 1 at the start of a cooldown to 0 at its end; without a cooldown length
    // it is 0, which avoids dividing by zero.
    this.showCd(this.cdTime > 0 ? this.restTime / this.cdTime : 0);
  }

  /**
   * The percentage comes first, then the seconds for each tag, then the stacks: 12 s with 25 % off
   * is 9, minus 1 for a tag is 8, and 2 stacks make it 4 s.
   */
  protected getCd(): number {
    const { role } = this;
    let cd = this.params.cd;
    if (!(cd > 0)) return 0;
    cd *= (100 - Math.max(0, role.getProperty('buffCdReduce'))) / 100;
    for (const tag of this.tagList) cd -= role.getProperty(`${tag}CdReduce`);
    return cd > 0 ? cd / (this.count || 1) : 0;
  }

  /** Starts the cooldown. */
  protected resetCd(): void {
    this.cdTime = this.getCd();
    // Without a cooldown the buff stays ready, and `onCdOver` isn't scheduled.
    if (this.cdTime <= 0) return;
    this.isReady = false;
    this.emitMessage(`${this.buffId}_BUFF_START_CD`);
    this.startCd(this.cdTime, this.onCdOver);
    this.effect?.hideEffect();
  }

  private startCd(seconds: number, callback: () => void): void {
    this.cdCallback = callback;
    this.cdTimer = seconds;
  }

  protected override _update(dt: number): void {
    super._update(dt);
    // `super._update` may just have ended the buff because its duration ran out.
    if (!this.valid || this.cdTimer <= 0) return;
    this.cdTimer -= dt;
    // The setter clamps at 0, so the exact comparison is met even if `dt` overshoots.
    if (this.cdTimer === 0) this.cdCallback?.call(this);
  }

  protected onCdOver(): void {
    this.ready();
    this.showEffect();
  }

  private ready(): void {
    this.isReady = true;
    this.emitMessage(`${this.buffId}_BUFF_READY`);
  }

  /**
   * Clears the timer before the callback, since the callback may start the next cooldown, which
   * would otherwise be wiped.
   */
  protected finishCdImmediately(): void {
    this.cdTimer = 0;
    this.cdCallback?.call(this);
  }
}
