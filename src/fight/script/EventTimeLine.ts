// Plays a timed script in battle time. Its wait verbs pause it until their condition is met.
import { BaseModule } from '../../core/BaseModule';
import { Define } from '../../core/Define';
import { GlobalEvent } from '../../core/GlobalEvent';
import { parseIntParams } from '../../core/helpers/values';
import { Utils } from '../../core/Utils';
import type { EnemyMgr } from '../fighters/enemies/EnemyMgr';
import type { BattleMgr } from '../run/BattleMgr';
import type { ScriptEntry } from './eventList';
import type { Trigger } from './Trigger';

const { INITED, RUNNING, OVER } = Define.TIME_LINE_STATE;

/** Maximum step in seconds. A long frame delays the script instead of running many entries at once. */
const LONGEST_STEP = 0.05;
/**
 * Below zero, so that it can't be confused with waiting for 0 enemies.
 */
const NO_WAIT = -1;
/** Verbs that spawn nothing. */
const LAST_VERBS = ['waitUntilEnemyClear', 'resetCharacterRange'];

export interface TimeLineLauncher extends Trigger {
  onTimeLineOver(): void;
}

/**
 * Control goes from update to step, which hands each due entry to the launcher's callVerb. A wait
 * verb pauses the script from within that call; an event or onSpawnChanged resumes it, and the
 * next update goes on with the following entry.
 */
export class EventTimeLine extends BaseModule {
  launcher: TimeLineLauncher | undefined;
  /**
   * Must be sorted by time, because step stops at the first entry that isn't due yet.
   */
  eventList: readonly ScriptEntry[] = [];
  totalTime = 0;
  state: number = INITED;
  nextIndex = 0;
  pauseCount = 0;
  isPause = false;
  waitEvent: string | undefined;
  waitSpawnLessCount = NO_WAIT;

  private get BattleMgr(): BattleMgr | undefined {
    return Utils.fieldMgr('BattleMgr');
  }

  private get EnemyMgr(): EnemyMgr | undefined {
    return Utils.fieldMgr('EnemyMgr');
  }

  init(launcher: TimeLineLauncher, eventList: readonly ScriptEntry[]): void {
    this.launcher = launcher;
    this.eventList = eventList;
    this.state = INITED;
    this.waitSpawnLessCount = NO_WAIT;
  }

  /** Runs the entries at second 0 before it returns. */
  startTimeLine(): void {
    // A restart must not be resumed by the event that the last run was waiting for.
    this.stopListening();
    this.pauseCount = 0;
    this.isPause = false;
    this.totalTime = 0;
    this.nextIndex = 0;
    this.state = RUNNING;
    this.step(0);
  }

  isOver(): boolean {
    return this.state === OVER;
  }

  /** Only waits for the last enemies to fade. */
  get isEnding(): boolean {
    // Also true when no entries are left but the state hasn't become OVER yet.
    const rest = this.eventList.slice(this.nextIndex);
    return this.state === RUNNING && rest.every(({ verb }) => LAST_VERBS.includes(verb));
  }

  override update(dt: number): void {
    // A frame of 0.2 seconds moves the script by 0.05 only.
    if (this.state === RUNNING && !this.isPause && !this.BattleMgr?.isPause) this.step(Math.min(dt, LONGEST_STEP));
  }

  private step(dt: number): void {
    this.totalTime += dt;
    // The end is noticed one step after the last entry. If that entry pauses the script, the
    // launcher isn't told before the wait is over.
    if (this.nextIndex >= this.eventList.length) {
      this.state = OVER;
      this.launcher?.onTimeLineOver();
      return;
    }
    for (;;) {
      const entry = this.eventList[this.nextIndex];
      if (!entry || entry.time > this.totalTime) return;
      // Moved on before the call, so that after a pause the script continues behind this entry and
      // doesn't run it twice.
      this.nextIndex++;
      this.launcher?.callVerb(
        entry.verb,
        entry.params,
        this,
        this.launcher,
        this.launcher.getEventsExecutor(entry.verb),
      );
      // The verb may have paused the script or the fight, or destroyed this module. Entries of the
      // same second then stay for a later step.
      if (this.isPause || this.BattleMgr?.isPause || !this.valid) return;
    }
  }

  // Pauses are counted: each needs its own resume

  pause(): void {
    this.pauseCount++;
    this.isPause = true;
  }

  /** May be called before its pause. */
  resume(): void {
    this.pauseCount--;
    if (this.pauseCount <= 0) this.isPause = false;
  }

  // Verbs

  waitUntilEnemyClear(): void {
    // Waits only if there are enemies, because an empty field may never send the event.
    if (this.EnemyMgr && !this.EnemyMgr.isEmpty()) this.waitForEvent('ON_ENEMY_CLEAR');
  }

  waitEnemyLess(count?: string): void {
    const most = parseIntParams(count) ?? 0;
    // The number is part of the event's name: a count of 2 waits for ON_ENEMY_COUNT_REDUCE_2.
    if ((this.EnemyMgr?.enemyCount ?? 0) > most) this.waitForEvent(`ON_ENEMY_COUNT_REDUCE_${most}`);
  }

  waitForEvent(name: string): void {
    // There is room for one event name only, so the previous listener must go before the name is
    // overwritten.
    this.stopListening();
    this.waitEvent = name;
    GlobalEvent.onText(name, this.onWaitEvent, this);
    this.pause();
  }

  /** Counts only the enemies of its own trigger. */
  waitSpawnLess(count?: string): void {
    const most = parseIntParams(count) ?? 0;
    // A negative count always pauses, and onSpawnChanged doesn't end that pause; the resume has to
    // come from elsewhere.
    if (most >= 0 && (this.launcher?.spawnCount ?? 0) <= most) return;
    this.waitSpawnLessCount = most;
    this.pause();
  }

  onSpawnChanged(count: number): void {
    // While waiting for 2, a count of 3 is ignored and 2 resumes the script.
    if (this.waitSpawnLessCount < 0 || count > this.waitSpawnLessCount) return;
    // Cleared first, so that further deaths don't resume again and upset the count of pauses.
    this.waitSpawnLessCount = NO_WAIT;
    this.resume();
  }

  private onWaitEvent(): void {
    // Stops listening first, so that one wait causes one resume even if the event is sent again.
    this.stopListening();
    this.resume();
  }

  private stopListening(): void {
    // Must name the same handler and target as in waitForEvent, or the listener would stay.
    if (this.waitEvent !== undefined) GlobalEvent.off(this.waitEvent, this.onWaitEvent, this);
    this.waitEvent = undefined;
  }
}
