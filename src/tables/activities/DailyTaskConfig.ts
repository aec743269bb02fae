// Daily tasks. One is drawn for each position, never the first of several, so the order matters.
import { keyed } from '../table';

export interface DailyTaskRow {
  id: string;
  desc: string;
  position: number;
  type: string;
  aim: number;
  reward1: string;
  reward2: string;
  /** 1: the final task of the day, shown in gold. */
  isEmphatic?: number;
}

export const DailyTaskConfig = keyed<DailyTaskRow>(['id', 'desc', 'position', 'type', 'aim', 'reward1', 'reward2', 'isEmphatic'], () => [
  ['kill200', '击败200个敌人', 0, 'KillEnemy', 200, 'gem|10', 'coin|100', null],
  ['kill400', '击败400个敌人', 0, 'KillEnemy', 400, 'gem|20', 'coin|101', null],
  ['kill600', '击败600个敌人', 0, 'KillEnemy', 600, 'gem|30', 'coin|102', null],
  ['passStage1', '手动通关1次任意关卡', 0, 'PassStage', 1, 'gem|10', 'coin|103', null],
  ['passStage3', '手动通关3次任意关卡', 0, 'PassStage', 3, 'gem|30', 'coin|104', null],
  ['sweep1', '完成1次扫荡', 1, 'SweepStage', 1, 'gem|10', 'coin|100', null],
  ['upEquip1', '提升1次装备等级', 2, 'UpgradeEquipment', 1, 'gem|10', 'coin|103', null],
  ['upHero1', '提升1次人物等级', 2, 'UpgradeHero', 1, 'gem|10', 'coin|104', null],
  ['openBox3', '开启3次宝箱', 2, 'OpenBox', 3, 'gem|20', 'coin|105', null],
  ['synthesis1', '合成一次物品', 3, 'Synthesis', 1, 'gem|20', 'coin|105', null],
  ['video3', '观看3次视频', 4, 'WatchVideo', 3, 'gem|20', 'coin|105', null],
  ['task5', '完成五个任务', 5, 'FinishTask', 5, 'gem|50', 'coin|105', 1],
]);
