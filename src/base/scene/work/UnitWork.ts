// Animation of the worker in a building. The income is calculated elsewhere.
import { BaseModule } from '../../../core/BaseModule';
import type { Need } from '../../../engine/component';
import type { Figure } from '../../../engine/visuals/Figure';
import { AnimState } from '../view/AnimState';
import type { Unit } from '../view/Unit';

export class UnitWork extends BaseModule {
  /** Figure of the building; `Unit` controls it too. */
  anim!: Need<Figure>;
  protected unit!: Unit;

  init(unit: Unit): void {
    this.unit = unit;
  }

  /** Plays the animation that fits the current state of the work. */
  onStartWork(): void {}

  canCollect(): boolean {
    return false;
  }

  /** Seconds before auto-collect. */
  getWaitTime(): number {
    return 0;
  }

  /** False for ruins and building sites. */
  protected get isAtWork(): boolean {
    return this.unit.getAnimState() === AnimState.work;
  }

  /** Speed factor that differs between neighbours, so that they don't move in step. */
  private get ownPace(): number {
    return 0.85 + 0.05 * (Number(this.unit.getUnitIndex()) % 7);
  }

  /** `seconds`: duration of one loop; by default that of the animation. */
  protected play(motion: string, seconds = 0): void {
    this.anim.timeScale = seconds ? this.anim.lengthOf(motion) / seconds : this.ownPace;
    this.anim.play(motion);
  }
}
