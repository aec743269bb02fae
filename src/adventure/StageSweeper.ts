// Sweeping: stages won with all stars pay again without a fight, after some time or at once for a video. Uses server
// time, so it continues while the game is closed.
import type { StageType } from '../core/GameEnum';
import type { ItemRecord } from '../core/helpers/lists';
import { Utils } from '../core/Utils';
import { ui } from '../core/ui';
import { getElapsed } from '../data/getElapsed';
import { NewDataModule } from '../data/NewDataModule';
import type { AdventureRecord, AdventureStageData, StageRecord } from './AdventureStageData';
import { energyCostOf } from './energyCost';

const START = 'sweeping_start_time';
const ALL_STARS = 3;
/** Start time so long ago that the sweep is over. */
const ENDED_EARLY = 1;

export abstract class StageSweeper extends NewDataModule<AdventureRecord> {
  abstract getStageDataObj(type: StageType, index: number, creates?: boolean): AdventureStageData | undefined;
  abstract getStageStarCount(type: StageType, index: number): number;
  protected abstract change(data: AdventureStageData, field: keyof StageRecord, value: number): void;

  canSweepStage(type: StageType, index: number): boolean {
    return this.getStageStarCount(type, index) >= ALL_STARS;
  }

  /** Seconds. */
  getStageSweepingTotalTime(type: StageType, index: number): number {
    return this.ConfigMgr.getStageConfig(index, type)?.sweepTime ?? 0;
  }

  /** Server time in seconds; 0 if no sweep is running. */
  getStageStartSweepingTime(type: StageType, index: number): number {
    return this.getStageDataObj(type, index)?.getDataValue(START) ?? 0;
  }

  /** Seconds; negative after the end. */
  getStageSweepingLeftTime(type: StageType, index: number): number {
    const total = this.getStageSweepingTotalTime(type, index);
    const data = this.getStageDataObj(type, index);
    return data?.getDataValue(START) ? total - getElapsed(this, data, START) : total;
  }

  isStageSweepingOver(type: StageType, index: number): boolean {
    return this.getStageSweepingLeftTime(type, index) <= 0;
  }

  startSweeping(type: StageType, index: number): boolean {
    if (this.getStageStartSweepingTime(type, index)) {
      ui.showTip('正在扫荡中！');
      return false;
    }
    if (!this.canSweepStage(type, index)) {
      ui.showTip('尚未三星通关');
      return false;
    }
    if (!Utils.getRootModel('Energy')?.decreaseEnergy(energyCostOf(this.ConfigMgr.getStageConfig(index, type)))) {
      ui.showTip('体力不足！');
      this.emit('OPEN_EXCHANGE_ENERGY_PANEL');
      return false;
    }
    this.setSweepingStartTime(type, index, this.PlatformUtils.getServerTime());
    this.emit('START_CHAPTER_SWEEPING', { taskEventType: 'chapterSweep' });
    return true;
  }

  setSweepingStartTime(type: StageType, index: number, time: number): void {
    const data = this.getStageDataObj(type, index, true);
    if (data) this.change(data, START, time);
  }

  /** Call after the video. */
  quickFinishSweeping(type: StageType, index: number): void {
    if (this.getStageStartSweepingTime(type, index) <= 0) ui.showTip('尚未开始扫荡');
    else this.setSweepingStartTime(type, index, ENDED_EARLY);
  }

  /** Draws a new reward on each call, from the items available today. */
  getSweepingReward(type: StageType, index: number): ItemRecord[] {
    return this.ConfigMgr.getSweepRewardList(type, index, this.PlatformUtils.getDateNumber());
  }

  /** Returns the granted items, or undefined if there is nothing to claim. */
  claimStageSweepingReward(type: StageType, index: number): ItemRecord[] | undefined {
    return this.claimSweep(type, index, 1);
  }

  claimStageSweeping3XReward(type: StageType, index: number): ItemRecord[] | undefined {
    return this.claimSweep(type, index, 3);
  }

  private claimSweep(type: StageType, index: number, times: number): ItemRecord[] | undefined {
    if (this.getStageStartSweepingTime(type, index) <= 0) {
      ui.showTip('尚未开始扫荡');
      return undefined;
    }
    if (!this.isStageSweepingOver(type, index)) {
      ui.showTip('扫荡未完成');
      return undefined;
    }
    this.setSweepingStartTime(type, index, 0);
    const drawn = this.getSweepingReward(type, index);
    const granted =
      Utils.getRootModel('ItemMgr')?.addItems(drawn.map((item) => ({ ...item, quantity: item.quantity * times }))) ??
      [];
    this.emit('ADVENTURE_STAGE_SWEEPING_OVER', type, index);
    return granted;
  }
}
