// Trigger with a timed script; it is over when the script ends. Rooms use it for their own script, too.
import { EventTimeLine } from './EventTimeLine';
import { parseTimedEvents, type ScriptEntry } from './eventList';
import { Trigger } from './Trigger';

/**
 * Turns the trigger's events into timed entries and hands them to the EventTimeLine on the same
 * node, which plays them and reports its end through onTimeLineOver. Pausing and resuming by
 * event, the end of the battle and special events all act on that one time line.
 */
export class TriggerWithTimeLine extends Trigger {
  get eventTimeLine(): EventTimeLine {
    return this.node.need(EventTimeLine);
  }

  protected override parseEvents(): ScriptEntry[] {
    return parseTimedEvents(this.config.events, this);
  }

  protected override registEvents(): void {
    super.registEvents();
    this.on('PAUSE_EVENT_TIME_LINE', this.pauseTimeLime);
    this.on('RESUME_EVENT_TIME_LINE', this.resumeTimeLime);
    this.on('ON_BATTLE_OVER', this.onBattleOver);
  }

  override applyTriggerEvents(): void {
    this.eventTimeLine.init(this, this.events);
    this.eventTimeLine.startTimeLine();
  }

  /**
   * Sets only the flag; onTriggerOver is left to onTimeLineOver, since the script may still be
   * playing.
   */
  override onTriggerCountOver(): void {
    this.isTriggerOver = true;
  }

  override get isEnding(): boolean {
    // With notBlockRoom set this is false, whatever the time line says.
    return !this.config.notBlockRoom && this.eventTimeLine.isEnding;
  }

  onTimeLineOver(): void {
    this.onTriggerOver();
  }

  pauseTimeLime(): void {
    this.eventTimeLine.pause();
  }

  resumeTimeLime(): void {
    this.eventTimeLine.resume();
  }

  onBattleOver(): void {
    this.pauseTimeLime();
  }

  override onSpawnEnemyRemoved(): void {
    super.onSpawnEnemyRemoved();
    this.eventTimeLine.onSpawnChanged(this.spawnCount);
  }

  /** Verb: pauses the script until the special event has ended. */
  startSpecialEvents(eventId: string): void {
    const timeLine = this.eventTimeLine;
    // Paused before the event goes out, so that a listener that calls back at once resumes after
    // the pause, not before it.
    timeLine.pause();
    this.emit('START_SPECIAL_EVENT', eventId, () => timeLine.resume());
  }
}
