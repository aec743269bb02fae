// Base class of buffs that act when added and then at an interval, with a visual effect each time.
import type { BattleEffect } from '../effects/BattleEffect';
import type { Role } from '../fighters/Role';
import { BuffBase } from './BuffBase';

export interface Interval {
  interval: number;
  effectId: string | undefined;
}

export abstract class BuffWithInterval<P extends Interval> extends BuffBase<P> {
  private timeLeft = 0;
  private recoverEffect: BattleEffect | undefined;

  protected abstract recover(): void;

  /**
   * Each added stack acts at once and restarts the interval.
   */
  protected override onAdd(): void {
    this.onInterval();
  }

  protected override _update(dt: number): void {
    super._update(dt);
    // Time stands still while the holder is dead. An `interval` of 0 leaves `timeLeft` at 0, so
    // the buff then acts just when stacks are added.
    if (!this.valid || this.timeLeft <= 0 || this.role.isDead()) return;
    this.timeLeft -= dt;
    if (this.timeLeft <= 0) this.onInterval();
  }

  private onInterval(): void {
    // Starts from the full interval and drops any overshoot: with an interval of 1 s and frames of
    // 0.4 s it acts every 1.2 s.
    this.timeLeft = this.params.interval;
    this.recover();
  }

  protected showRecovery(): void {
    const { effectId } = this.params;
    if (this.recoverEffect) this.recoverEffect.playAnimation();
    else if (effectId) {
      this.role.showBattleEffect(effectId, {
        initCallback: (effect) => this.onRecoveryShown(effect),
        // Forgets the removed effect, so that the next recovery creates a new one instead of
        // replaying it.
        removeCallback: () => {
          this.recoverEffect = undefined;
        },
      });
    }
  }

  private onRecoveryShown(effect: Role): void {
    // The effect may arrive after `onEnd`, which could not remove it yet, so it is removed here.
    if (!this.valid) {
      effect.removeSelf();
      return;
    }
    this.recoverEffect = effect as BattleEffect;
    this.recoverEffect.playAnimation();
  }

  protected override onEnd(): void {
    this.recoverEffect?.removeSelf();
  }
}
