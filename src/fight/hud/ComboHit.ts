// Combo counter. Buffs that depend on the combo get it from here.
import { BaseModule } from '../../core/BaseModule';
import { Utils } from '../../core/Utils';
import type { Need } from '../../engine/component';
import type { Label } from '../../engine/visuals/Label';
import type { Sprite } from '../../engine/visuals/Sprite';
import type { ClipPlayer } from '../../engine/widgets/ClipPlayer';

export class ComboHit extends BaseModule {
  hitLabel!: Need<Label>;
  /** Time left for the next hit. */
  progress!: Need<Sprite>;
  comboAim!: Need<ClipPlayer>;
  /** Seconds without a hit after which the combo ends. */
  hitLastTime = 2;
  hitCount = 0;
  /**
   * Seconds left of the current combo; zero means that none is running. Changes go through
   * restTime, which keeps the ring in step.
   */
  private rest = 0;

  override onLoad(): void {
    this.on('ADD_HIT_COMBO', this.addHits);
  }

  get restTime(): number {
    return this.rest;
  }

  set restTime(seconds: number) {
    this.rest = Math.max(0, seconds);
    // With hitLastTime at 2, a rest of 0.5 fills a quarter.
    this.progress.filled = this.rest / this.hitLastTime;
  }

  override update(dt: number): void {
    // A rest of zero stops here, so the end of a combo is played and reported once, not every
    // frame.
    if (this.rest <= 0 || Utils.fieldMgr('BattleMgr')?.isPause) return;
    this.restTime = this.rest - dt;
    if (this.rest > 0) return;
    this.comboAim.play('ComboHitEnd');
    this.setCount(0);
  }

  private addHits(targets: number): void {
    // Also turns away NaN, which a test for targets <= 0 would let through.
    if (!(targets > 0)) return;
    this.restTime = this.hitLastTime;
    this.comboAim.play('ComboHit');
    // The label is written only here, not in setCount, so the final number stays readable while
    // ComboHitEnd plays.
    this.hitLabel.text = String(this.hitCount + targets);
    this.setCount(this.hitCount + targets);
  }

  private setCount(count: number): void {
    this.hitCount = count;
    this.emit('HIT_COMBO_CHANGED', count);
  }
}
