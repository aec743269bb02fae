// Shop goods for gems. Each of the six slots draws one entry by weight. Don't reorder the entries of a slot: saved
// draws must keep their results. "#group" stands for a random item of that group.
import { keyed } from '../table';

export interface ShopItemRow {
  id: string;
  index: number;
  weight: number;
  costItem: string;
  itemInfo: string;
}

export const ShopItemConfig = keyed<ShopItemRow>(['id', 'index', 'weight', 'costItem', 'itemInfo'], () => [
  ['box0_1', 0, 50, 'gem|10', 'mineral2|1'],
  ['box0_2', 0, 50, 'gem|50', 'mineral3|1'],
  ['box0_3', 0, 50, 'gem|150', 'mineral3|3'],
  ['box1_1', 1, 50, 'gem|30', 'stone_tech|5'],
  ['box1_2', 1, 50, 'gem|60', 'stone_tech|10'],
  ['box1_3', 1, 50, 'gem|90', 'stone_tech|15'],
  ['box2_1', 2, 100, 'gem|40', 'boxKey|1'],
  ['box2_2', 2, 100, 'gem|30', '#shop_material_white|1'],
  ['box3_1', 3, 100, 'gem|120', 'boxKey|3'],
  ['box3_2', 3, 100, 'gem|160', 'superBoxKey|1'],
  ['box3_5', 3, 100, 'gem|30', '#shop_material_white|1'],
  ['box3_3', 3, 50, 'gem|100', '#shop_material_green|1'],
  ['box4_1', 4, 200, 'gem|400', 'boxKey|10'],
  ['box4_2', 4, 200, 'gem|480', 'superBoxKey|3'],
  ['box4_3', 4, 100, 'gem|30', '#shop_material_white|1'],
  ['box4_4', 4, 100, 'gem|100', '#shop_material_green|1'],
  ['box4_5', 4, 50, 'gem|400', '#shop_material_blue|1'],
  ['box5_1', 5, 200, 'gem|1200', 'boxKey|30'],
  ['box5_2', 5, 200, 'gem|1600', 'superBoxKey|10'],
  ['box5_3', 5, 50, 'gem|30', '#shop_material_white|1'],
  ['box5_4', 5, 100, 'gem|100', '#shop_material_green|1'],
  ['box5_5', 5, 100, 'gem|400', '#shop_material_blue|1'],
  ['box5_6', 5, 50, 'gem|1600', '#shop_material_purple|1'],
]);
