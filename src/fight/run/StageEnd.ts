// Ends a run and grants its rewards. Only the first cause counts, so a run is settled once.
import { Define } from '../../core/Define';
import { BattleResult } from '../../core/GameEnum';
import { GlobalEvent } from '../../core/GlobalEvent';
import { Utils } from '../../core/Utils';
import { ui } from '../../core/ui';
import { attempt } from '../../engine/log';
import { getBattleGrade, getStarConditionDescs } from './BattleGradeHelper';
import { RoomEnd } from './RoomEnd';

/** Seconds for which the player sees the last hit. */
const SETTLE_DELAY = 0.2;

/**
 * A win comes in through onStageOver, and a defeat, surrender or timeout through onBattleFailed.
 * Both set BattleMgr.isOver and lead to openBattleSettlePanel, which grants the rewards and shows
 * the result. The battle is left when the panel calls back, after the story if there is a helper
 * for it.
 */
export abstract class StageEnd extends RoomEnd {
  heroId = '';
  heroFightPoint = 0;
  /**
   * Handed on with both STAGE_PASS events, but not part of ON_STAGE_END.
   */
  stageParams: Record<string, unknown> = {};

  override onLoad(): void {
    super.onLoad();
    this.on('HERO_DEAD', () => this.onBattleFailed(BattleResult.FAIL, SETTLE_DELAY));
    this.on('PLAYER_SURRENDER', () => this.onBattleFailed(BattleResult.SURRENDER));
    this.on('ON_ROOM_TIME_OUT', this.onTimeOut);
  }

  protected override onStageOver(): void {
    this.emit('ON_BATTLE_STAGE_OVER');
    // Set before the STAGE_PASS events, so that a death or surrender during their handling is
    // ignored by onBattleFailed.
    this.BattleMgr.isOver = true;
    // Poison on the ground must not kill her behind the result, which would offer a revival.
    if (this.hero) this.hero.cantBeTarget = 1;
    const { stageIndex, stageType, stageParams, heroId, heroFightPoint } = this;
    this.emit('STAGE_PASS', stageIndex, stageType, stageParams, { heroId, heroFightPoint });
    // For listeners to a single stage type: the type is in the event's name, and so is missing
    // from the arguments.
    this.emit(`STAGE_PASS_${stageType}`, stageIndex, stageParams, { heroId, heroFightPoint });
    this.openBattleSettlePanel(BattleResult.SUCCESS);
  }

  private onTimeOut(): void {
    // onBattleFailed checks this too, but without the check here a late timeout would still pause
    // the battle.
    if (this.BattleMgr.isOver) return;
    this.emit('PAUSE_BATTLE');
    this.onBattleFailed(BattleResult.TIME_OUT, SETTLE_DELAY);
  }

  /** The delay also passes while the fight is paused, e.g. after a surrender. */
  onBattleFailed(result: BattleResult, delay = 0): void {
    if (this.BattleMgr.isOver) return;
    // Set at once and not in the delayed callback. If the hero dies and the time runs out 0.1
    // seconds later, the result stays FAIL and a single panel opens.
    this.BattleMgr.isOver = true;
    this.emit('PAUSE_ENEMY_AI');
    this.emit('ON_BATTLE_OVER');
    this.scheduleOnce(() => this.openBattleSettlePanel(result), delay);
  }

  private openBattleSettlePanel(result: BattleResult): void {
    Utils.getRootModel('StageMgr')?.clearStageTempData();
    const conditions = this.getStageStarConditions();
    const starList = this.getBattleStarList(result, conditions);
    // Separate attempts: an error in one must not cost the other rewards or block the way home.
    let rescueCount = 0;
    // If this fails, the count stays 0, both in ON_STAGE_END and on the panel.
    attempt(() => {
      rescueCount = Utils.getRootModel('BattleRescueMgr')?.settleRescue() ?? 0;
    });
    attempt(() => this.onBattleEnd(result, starList, rescueCount));
    // Fetched once, so that the panel lists the same items that are added here. An item that can't
    // be added costs only itself, as it has its own attempt.
    const dropItemList = this.getDropItemList();
    for (const item of dropItemList)
      attempt(() => Utils.getRootModel('ItemMgr')?.addItems([item], Define.ITEM_OBTAIN_WAY.STAGE_DROP));
    let isLeaving = false;
    // The panel gets this function for both of its callbacks. The flag lets the first call
    // through, since a second one would start the story or send EXIT_BATTLE again.
    const leave = () => {
      if (isLeaving) return;
      isLeaving = true;
      const exit = () => this.exitBattle(result);
      const helper = Utils.getRootModel('BattleStoryHelper');
      if (helper) helper.checkStageOverStory(result, undefined, exit);
      else exit();
    };
    // The panel shows the hero, too.
    this.hero?.setVisible(false);
    ui.openPanel('BattleSettlePanel', {
      isUnasked: true,
      result,
      starConditions: getStarConditionDescs(conditions),
      starList,
      rescueCount,
      passRoomName: this.getPassRoomName(result),
      dropItemList,
      closeCallback: leave,
      failCallback: leave,
    });
  }

  private onBattleEnd(result: BattleResult, starList: number[], rescueCount: number): void {
    const { stageIndex, stageType, stageRecord, heroId, heroFightPoint } = this;
    // Time and kills count as 0 if the node has no statistics.
    const { totalTime = 0, killCount = 0 } = this.node.get('BattleStatistics') ?? {};
    this.emit('ON_STAGE_END', {
      result,
      stageIndex,
      stageType,
      stageRecord,
      heroId,
      heroFightPoint,
      skillTimes: this.hero?.skillTimes ?? 0,
      totalTime,
      killCount,
      starList,
      rescueCount,
    });
  }

  /**
   * The position in the list is the number of the star. An entry is undefined if the stage has no
   * row or the row lacks that condition.
   */
  getStageStarConditions(): (string | undefined)[] {
    const row = this.getCurrStageConfig();
    return [row?.star1, row?.star2, row?.star3];
  }

  getBattleStarList(result: BattleResult, conditions: readonly (string | undefined)[]): number[] {
    const { totalTime = 0, reviveTimes = 0 } = this.node.get('BattleStatistics') ?? {};
    return getBattleGrade(conditions, { result, totalTime, reviveTimes });
  }

  getDropItemList() {
    return Utils.getRootModel('ItemDropMgr')?.getDropItemList(true) ?? [];
  }

  /** "2-3": stage 2, three normal rooms passed. */
  getPassRoomName(result: BattleResult): string {
    // The current room counts only after a win. With currRoomIndex 3, a win takes the rooms 0 to 3
    // and a defeat the rooms 0 to 2; countNormal then drops those of other types.
    const passed = this.roomList.slice(0, this.currRoomIndex + (result === BattleResult.SUCCESS ? 1 : 0));
    return `${this.stageIndex}-${this.countNormal(passed)}`;
  }

  private exitBattle(result: BattleResult): void {
    GlobalEvent.emit('EXIT_BATTLE', this.stageIndex, this.stageType, result);
  }

  // Earlier wins; trials always count as new

  isCurrStagePassed(): boolean {
    return Boolean(Utils.getRootModel('AdventureMgr')?.isStagePassed(this.stageType, this.stageIndex));
  }

  /**
   * The room asked about follows from stageRecord, not from currRoomIndex: a stageRecord of 2 asks
   * for room 3.
   */
  isCurrRoomPassed(): boolean {
    return Boolean(
      Utils.getRootModel('AdventureMgr')?.isRoomPassed(this.stageType, this.stageIndex, this.stageRecord + 1),
    );
  }

  getCurrStageConfig() {
    return Utils.getRootModel('ConfigMgr')?.getStageConfig(this.stageIndex, this.stageType);
  }

  /**
   * Ids without a config row don't count. An id that is listed twice counts twice.
   */
  protected countNormal(rooms: readonly string[]): number {
    const config = Utils.getRootModel('ConfigMgr');
    return rooms.filter((room) => config?.getRoomConfig(room)?.roomType === 'normal').length;
  }
}
