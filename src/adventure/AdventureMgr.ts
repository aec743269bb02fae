// How far the player has come on the map of main stages.
import { Define } from '../core/Define';
import type { EncryptArray } from '../core/EncryptArray';
import { StageType } from '../core/GameEnum';
import { NewDataModule } from '../data/NewDataModule';
import { AdventureStageData, type StageRecord } from './AdventureStageData';

interface AdventureRecord {
  curr_stage: number;
  experience_cd: number;
  /** By the stage's index; 0 stands for none. */
  main_stage_data: StageRecord[];
}

const NOTHING_YET: StageRecord = { record: 0, sweeping_start_time: 0, star: 0, reward_state: 0, rescue_count: 0 };

export class AdventureMgr extends NewDataModule<AdventureRecord> {
  override moduleEncodeKey = Define.MODULE_ENCRYPT_KEY.AdventureMgr;
  override initLock = true;

  override initDataKey(): void {
    super.initDataKey();
    this.addIntDataKey('curr_stage');
    this.addIntDataKey('experience_cd');
    this.addArrayDataKey('main_stage_data', AdventureStageData);
  }

  override initData(): void {
    super.initData();
    this.initDataByKey('curr_stage', 1);
    this.initDataByKey('experience_cd', 0);
    this.initDataByKey('main_stage_data', NOTHING_YET);
  }

  /** The first main stage that is not yet won. */
  get curr_stage(): number {
    return this.getDataByKey('curr_stage', 1);
  }

  set curr_stage(index: number) {
    this.setDataByKey('curr_stage', index, true);
  }

  GetExperienceCd(): number {
    return this.getDataByKey('experience_cd', 0);
  }

  /** Only main stages have a record, from the first run on. */
  getStageDataObj(type: StageType, index: number): AdventureStageData | undefined {
    if (type !== StageType.MAIN) return undefined;
    return this.getDataObj<EncryptArray<AdventureStageData>>('main_stage_data')?.getItemByIndex(index);
  }

  getStageRecord(type: StageType, index: number): number {
    return this.getStageDataObj(type, index)?.getDataValue('record') ?? 0;
  }

  getStageStarCount(type: StageType, index: number): number {
    return this.getStageDataObj(type, index)?.getDataValue('star') ?? 0;
  }

  isStagePassed(type: StageType, index: number): number {
    return type === StageType.MAIN && index < this.curr_stage ? 1 : 0;
  }

  /** Normal rooms count from 1. */
  isRoomPassed(type: StageType, index: number, room: number): number {
    if (type !== StageType.MAIN || index > this.curr_stage) return 0;
    return index < this.curr_stage || this.getStageRecord(type, index) >= room ? 1 : 0;
  }
}
