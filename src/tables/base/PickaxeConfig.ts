// Pickaxes, from the unbreakable gloves to the golden one, in the order of the workshop.
import { keyed } from '../table';

export interface PickaxeRow {
  id: string;
  /** 1: always available, never used up and never crafted. */
  isInfinite?: number;
  desc: string;
  extraProbability: string;
  /** Crafting time in seconds, and price: "item|quantity", joined by ";". */
  makeTime?: number;
  cost?: string;
  /** Seconds per dig. */
  completeTime: number;
  /** Value of the ore from one dig, and its random range in percent. */
  pickaxeWorth: number;
  randomWorth: string;
  extraReward: string;
}

export const PickaxeConfig = keyed<PickaxeRow>(['id', 'isInfinite', 'desc', 'extraProbability', 'makeTime', 'cost', 'completeTime', 'pickaxeWorth', 'randomWorth', 'extraReward'], () => [
  ['pickaxe0', 1, '可采集1 分钟', '非常普通的矿工手套', null, null, 60, 1, '100;100', 'randomOreMaterialAll;5'],
  ['pickaxe1', null, '可采集 10 分钟', '简单制作的镐子，非常不耐用', 600, 'coin|1000', 600, 12, '90;110', 'randomOreMaterialAll;50'],
  ['pickaxe2', null, '可采集 30 分钟', '经过强化的镐子，比较常见', 1800, 'coin|5000', 1800, 33, '90;110', 'randomOreMaterialAll;120'],
  ['pickaxe3', null, '可采集 60 分钟', '黄金矿镐！你永远可以信赖！', 3600, 'coin|20000', 3600, 60, '90;110', 'randomOreMaterialAll;250'],
]);
