// Who works in a building, as far as one can see it. What his work brings, and when, others know.
import { BaseModule } from '../../../core/BaseModule';
import type { Need } from '../../../engine/component';
import type { Figure } from '../../../engine/visuals/Figure';
import { AnimState } from '../view/AnimState';
import type { Unit } from '../view/Unit';

export class UnitWork extends BaseModule {
  /** The building's, which the view drives too. */
  anim!: Need<Figure>;
  protected unit!: Unit;

  init(unit: Unit): void {
    this.unit = unit;
  }

  /** Shows him where he is by now. */
  onStartWork(): void {}

  canCollect(): boolean {
    return false;
  }

  /** Seconds before the building collects by itself. */
  getWaitTime(): number {
    return 0;
  }

  /** Not while the building is a ruin, or its site. */
  protected get isAtWork(): boolean {
    return this.unit.getAnimState() === AnimState.work;
  }

  /** So that neighbours don't rest in step. */
  private get ownPace(): number {
    return 0.85 + 0.05 * (Number(this.unit.getUnitIndex()) % 7);
  }

  /** One round takes so many seconds, or as long as it is drawn. */
  protected play(motion: string, seconds = 0): void {
    this.anim.timeScale = seconds ? this.anim.lengthOf(motion) / seconds : this.ownPace;
    this.anim.play(motion);
  }
}
