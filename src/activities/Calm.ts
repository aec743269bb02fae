// What comes by itself waits for a calm moment: the player has seen what he has just built, raised, learnt or reached, and
// his finger has left the glass.
import { GlobalEvent } from '../core/GlobalEvent';
import { input } from '../engine/input';
import { scheduleOnce } from '../engine/scheduler';

/** What is celebrated where it stands. */
const NEWS = ['UNIT_BUILD_OVER', 'UNIT_UPGRADE_OVER', 'UPGRADE_TECHNOLOGY_OVER', 'GROW_AIM_COMPLETE'] as const;
/** The grown tree stands behind it. */
const TREE_NEWS = 'UI_PANEL_CLOSED_UpMainUnlockTipPanel';
/** Seconds: the light round what is new, and then a look at it. */
const CELEBRATION = 0.9;
const LOOK = 0.8;
const BETWEEN_LOOKS = 0.1;

export class Calm {
  private isBusy = false;
  private wasHeld = false;
  private awaiting: (() => void) | undefined;

  constructor() {
    for (const name of NEWS) GlobalEvent.on(name, () => this.lookAfter(CELEBRATION), this);
    GlobalEvent.on(TREE_NEWS, () => this.lookAfter(0), this);
  }

  get isHere(): boolean {
    return !this.isBusy && input.touches.length === 0;
  }

  /** Does it then; of several things only the last one. */
  await(act: () => void): void {
    this.awaiting = act;
    if (!this.isBusy) this.look();
  }

  forget(): void {
    this.awaiting = undefined;
  }

  private lookAfter(seconds: number): void {
    this.isBusy = true;
    scheduleOnce(this, this.look, seconds + LOOK);
  }

  private look(): void {
    const isHeld = input.touches.length > 0;
    const hasLetGo = this.wasHeld && !isHeld;
    this.wasHeld = isHeld;
    this.isBusy = isHeld || hasLetGo;
    if (this.isBusy) {
      scheduleOnce(this, this.look, isHeld ? BETWEEN_LOOKS : LOOK);
      return;
    }
    const act = this.awaiting;
    this.awaiting = undefined;
    act?.();
  }
}
