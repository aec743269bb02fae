// Main manager of a battle: starts runs, counts pauses, and sets the game speed.
import { BaseModule } from '../../core/BaseModule';
import { Define } from '../../core/Define';
import { StageType } from '../../core/GameEnum';
import { GlobalEvent } from '../../core/GlobalEvent';
import { Utils } from '../../core/Utils';
import type { Component } from '../../engine/component';
import { director } from '../../engine/director';
import { input } from '../../engine/input';
import { log } from '../../engine/log';
import { classOf } from '../../engine/names';
import type { Node, Point } from '../../engine/node';
import type { BattleCamera } from '../camera/BattleCamera';
import type { Hero } from '../fighters/hero/Hero';
import type { Role } from '../fighters/Role';
import type { RunRecord } from '../types';
import { BattleTimer } from './BattleTimer';
import type { RoomMgr } from './RoomMgr';
import { readRun } from './RunRecord';

/**
 * Game speed while the debug switch for slow motion is on.
 */
const DEBUG_SPEED = 0.2;

/**
 * Holds the battle's shared state: the room manager of the current run, two separate pause
 * counters, and the wished game speed. Speed changes go through applySpeed, which weighs the wish
 * against the pause.
 */
export class BattleMgr extends BaseModule {
  battleCamera: BattleCamera | undefined;
  uiRootNodes: readonly Node[] = [];
  /** Set when the run is won or lost. Nothing of it may start from then on. */
  isOver = false;
  isPause = false;
  isAiPause = false;
  RoomMgr: RoomMgr | undefined;
  /**
   * Pauses still waiting for their resume. Doesn't fall below 0.
   */
  private pauseCount = 0;
  /**
   * The wished speed, kept during a pause so that resume can restore it.
   */
  private speed = 1;
  /**
   * Can be negative, when a resume came before its pause.
   */
  private aiPauseCount = 0;
  private auto: 0 | 1 = 0;
  private timer: BattleTimer | undefined;

  override onLoad(): void {
    // Moving and attacking takes two thumbs.
    input.multiTouch = true;
    this.timer = this.node.get(BattleTimer);
    // Goes through the setter, so listeners learn the initial state as well.
    this.autoAttack = Define.AUTO_SWITCH_STATE ? 1 : 0;
    this.timeScale = 1;
    this.on('START_BATTLE', this.startBattle);
    this.on('START_BATTLE_WITH_TEMP_DATA', this.startBattleWithTempData);
    this.on('PAUSE_BATTLE', this.pause);
    this.on('RESUME_BATTLE', this.resume);
    this.on('PAUSE_ENEMY_AI', this.pauseAi);
    this.on('RESUME_ENEMY_AI', this.resumeAi);
    this.on('HIDE_ALL_BATTLE_UI', this.hideAllBattleUi);
    this.on('SHOW_ALL_BATTLE_UI', this.showAllBattleUi);
    this.on('DEBUG_SLOWLY_ACTION_CHANGED', this.onDebugSlowlyActionChanged);
  }

  override onDestroy(): void {
    super.onDestroy();
    // The next scene must not inherit slow motion.
    this.timeScale = 1;
    input.multiTouch = false;
  }

  /**
   * Adds the room manager that belongs to the stage type and leaves the run to it. Nothing starts
   * if its class isn't found.
   */
  startBattle(index: number, type: StageType, firstRoom?: number, params?: Record<string, unknown>): void {
    this.addRoomMgr(type)?.initStageData(index, type, firstRoom, params);
  }

  startBattleWithTempData(record: string | RunRecord): void {
    // A string is a saved run that still has to be read, which may yield nothing; an object is
    // used as it is.
    const run = typeof record === 'string' ? readRun(record) : record;
    const { stageIndex = 1, stageType = StageType.MAIN } = run ?? {};
    // Zero or undefined if the tables have no rooms for this stage, for example because the record
    // names a stage they don't contain.
    const hasRooms = Utils.getRootModel('ConfigMgr')?.getStageRoomList(stageIndex, stageType).length;
    // The manager is added only after both checks, so a broken run leaves no component behind on
    // this node. The defaults above merely keep the lookup valid; without a run they start
    // nothing.
    const runner = run && hasRooms ? this.addRoomMgr(stageType) : undefined;
    if (runner) runner.initStageWithData(run!);
    else this.leaveBrokenRun();
  }

  /** Discards the saved run, and returns to the village. */
  leaveBrokenRun(): void {
    // Cleared before the scene changes, so the broken record isn't there to be resumed again.
    Utils.getRootModel('StageMgr')?.clearStageTempData();
    Utils.loadSceneWithTransform('main', 'login', () => GlobalEvent.emit('ON_ENTER_GAME'));
  }

  private addRoomMgr(type: StageType): RoomMgr | undefined {
    // Stage types without an entry of their own use the plain RoomMgr.
    const name = Define.STAGE_MGR_CONFIG[type] ?? 'RoomMgr';
    // The class is looked up by name at run time; the import of RoomMgr is a type only. A name
    // without a class is logged, and callers get undefined.
    const found = classOf(name) as (new () => Component) | undefined;
    if (!found) {
      log.error('No room manager', name);
      return undefined;
    }
    this.RoomMgr = this.node.add(found, {}) as RoomMgr;
    return this.RoomMgr;
  }

  getRoomMgr(): RoomMgr | undefined {
    return this.RoomMgr;
  }

  /**
   * Undefined until a run has started.
   */
  getHero(): Hero | undefined {
    return this.RoomMgr?.getHero();
  }

  /** 1: the hero attacks by herself. */
  get autoAttack(): 0 | 1 {
    return this.auto;
  }

  /**
   * Emits on each assignment, even if the value stays the same.
   */
  set autoAttack(on: 0 | 1) {
    this.auto = on;
    this.emit('BATTLE_AUTO_ATTACK_CHANGED', on);
  }

  // Pauses are counted: each needs its own resume

  pause(): void {
    // Counted before the early return, so that a nested pause is remembered. After two pauses, one
    // resume leaves the count at 1 and the battle stands still; the second one ends it. The event
    // is sent for the first pause only.
    this.pauseCount++;
    if (this.isPause) return;
    this.isPause = true;
    this.applySpeed();
    this.emit('ON_BATTLE_PAUSE');
  }

  resume(): void {
    // Stops at 0, so a surplus resume leaves no debt. At -1, two later pauses would only reach 1,
    // and the first resume would end both.
    this.pauseCount = Math.max(0, this.pauseCount - 1);
    if (this.pauseCount > 0 || !this.isPause) return;
    // Has to change before applySpeed, which reads it.
    this.isPause = false;
    this.applySpeed();
    this.emit('ON_BATTLE_RESUME');
  }

  pauseAi(): void {
    // A resume that came first has left -1, so this pause only reaches 0 and the enemies keep
    // moving. That is why this count, unlike pauseCount, isn't held at 0.
    this.aiPauseCount++;
    if (this.aiPauseCount > 0) this.isAiPause = true;
  }

  /** May be called before its pause. */
  resumeAi(): void {
    this.aiPauseCount--;
    if (this.aiPauseCount <= 0) this.isAiPause = false;
  }

  /**
   * The wished speed, which during a pause differs from the one the director runs at.
   */
  get timeScale(): number {
    return this.speed;
  }

  set timeScale(scale: number) {
    this.speed = scale;
    this.applySpeed();
  }

  /** Suspends slow motion during a pause, because panels must not be slowed. */
  private applySpeed(): void {
    director.speed = this.isPause ? 1 : this.speed;
  }

  /** `seconds` are slowed battle time; without them the scale stays. */
  setTimeScaleForTime(scale: number, seconds?: number): void {
    // Debug slow motion has priority: the request is dropped, not postponed.
    if (Define.DEBUG_SLOWLY_ACTION) return;
    this.timeScale = scale;
    // The timer belongs to this manager as its target. With 0 or no seconds none is started, and
    // the scale holds until something else sets it.
    if (seconds) this.startTimer(this.resetTimeScale, seconds, this);
  }

  resetTimeScale(): void {
    this.timeScale = 1;
  }

  private onDebugSlowlyActionChanged(): void {
    // Overwrites whatever scale was set before; switching off returns to normal speed, not to the
    // earlier one.
    this.timeScale = Define.DEBUG_SLOWLY_ACTION ? DEBUG_SPEED : 1;
  }

  // Timers in battle time

  startTimer<A extends unknown[]>(
    handler: (...args: A) => void,
    interval: number,
    target?: object,
    repeat?: number,
    params?: A,
    onOver?: () => void,
  ): void {
    // Without a BattleTimer on the node nothing is started, and `onOver` isn't called either.
    this.timer?.startTimer(handler, interval, target, repeat, params, onOver);
  }

  cancelTimer(handler: (...args: any[]) => void, target?: object): void {
    this.timer?.cancelTimer(handler, target);
  }

  cancelTargetTimers(target: object): void {
    this.timer?.cancelTargetTimers(target);
  }

  hideAllBattleUi(): void {
    for (const node of this.uiRootNodes) node.active = false;
  }

  /**
   * Turns on each listed node, including one that was already hidden before hideAllBattleUi.
   */
  showAllBattleUi(): void {
    for (const node of this.uiRootNodes) node.active = true;
  }

  radialBlurCamera(center: Point, seconds: number, fadeIn?: number, fadeOut?: number, strength?: number): void {
    this.emit('CAMERA_RADIAL_BLUR', center, seconds, fadeIn, fadeOut, strength);
  }

  setBattleCameraFollow(role: Role): void {
    this.battleCamera?.setFollowTarget(role);
  }

  /**
   * Zero while no camera is set, so callers can add the offset without a check.
   */
  getBattleCameraOffset(): Point {
    return this.battleCamera?.getOffset() ?? { x: 0, y: 0 };
  }

  resetBattleCamera(): void {
    this.battleCamera?.reset();
  }
}
