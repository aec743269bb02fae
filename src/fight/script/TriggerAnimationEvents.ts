// Verb that plays an animation of the trigger.
import type { Figure } from '../../engine/visuals/Figure';
import type { ClipPlayer } from '../../engine/widgets/ClipPlayer';
import { TriggerEventsExecutor } from './TriggerEventsExecutor';

export class TriggerAnimationEvents extends TriggerEventsExecutor {
  animation: ClipPlayer | undefined;
  DBanimation: Figure | undefined;

  /**
   * Passes the name to each of the two players that is set, one after the other; with neither set,
   * the verb does nothing.
   */
  _tPlayAnimation(name = ''): void {
    this.animation?.play(name);
    this.DBanimation?.play(name);
  }
}
