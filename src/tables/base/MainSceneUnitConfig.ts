// Types of buildings. The columns from `buildTipPos` on are positions of prompts, bars and effects: "x|y|scale",
// relative to the building.
import { keyed } from '../table';

export interface MainSceneUnitRow {
  /**
   * Building sites refer to a type by this key in their `unitId`.
   */
  id: string;
  name: string;
  unitInfo: string;
  /** Class used by technologies, lists and conditions. Several types can share one. */
  unitClass: string;
  /**
   * `collect` types earn coins through a worker. For the types placed in room 1, base.test.ts
   * requires that exactly these have a timing row and a `collect` cell at each level.
   */
  unitType: 'none' | 'collect' | 'make';
  /** Row of `MainSceneUnitCollectConfig` with the worker's timing. */
  collectTag?: string;
  /** Table of levels. Its length is the level cap. */
  configName: string;
  /**
   * Size of the building itself. The third number of the position cells is a separate scale for
   * the prompt or effect.
   */
  scale: number;
  /**
   * Types can share a prefab: the lumber hut and the wood cabin both use `unit_pc`.
   */
  prefab: string;
  /**
   * '0|120|1' means x 0, y 120 and full size.
   */
  buildTipPos: string;
  /**
   * The same in all rows: no offset, full size.
   */
  buildPopulPos: string;
  buildingPos: string;
  upgradeTipPos: string;
  repairTipPos: string;
  /**
   * Drawn smaller on the buildings that collect, for example '0|120|0.55' on the lumber hut.
   * `fishBuilding2` keeps full size, but its type is `none`.
   */
  collectTipPos: string;
  /** Camera position when the building is selected: "x|y". */
  panelAnchorPos?: string;
  /**
   * Scales lie between 0.6 and 1, and the tree of life has the largest. Only the gathering hut and
   * the first fishing hut shift the effect.
   */
  upOverEffect: string;
  /**
   * The scale is 1.5 in all rows. Only the wood cabin (x 100) and the gathering hut (x 20) are
   * shifted.
   */
  colPos: string;
}

/**
 * Cells are matched to columns by position, so a new column needs a cell at the same place in each
 * row. Level tables can be shared: `gold_building_cost_1` serves both the lumber hut and the wood
 * cabin, so a change of its prices affects both. A new `configName` must exist among the named
 * tables, or base.test.ts fails.
 */
export const MainSceneUnitConfig = keyed<MainSceneUnitRow>(['id', 'name', 'unitInfo', 'unitClass', 'unitType', 'collectTag', 'configName', 'scale', 'prefab', 'buildTipPos', 'buildPopulPos', 'buildingPos', 'upgradeTipPos', 'repairTipPos', 'collectTipPos', 'panelAnchorPos', 'upOverEffect', 'colPos'], () => [
  ['mainBuilding1', '生命之树', '家园的心脏，苔苔们围着它生活', 'main', 'none', null, 'main_building_cost_1', 0.75, 'prefabs/units/prefab/new/unit_ds', '0|120|1', '0|0|1', '0|120|1', '70|100|1', '0|220|1', '0|120|1', '0|-100', '0|0|1', '0|0|1.5'],
  ['heroBuilding1', '训练所', '勇士们流汗的地方', 'hero', 'none', null, 'hero_building_cost_1', 1, 'prefabs/units/prefab/new/unit_xls', '0|120|1', '0|0|1', '0|90|1', '0|120|1', '0|120|1', '0|120|1', '0|-100', '0|0|0.6', '0|0|1.5'],
  ['woodBuilding1', '伐木小屋', '砍下的每一根木头都有用处', 'wood', 'collect', 'woodCollect', 'gold_building_cost_1', 0.55, 'prefabs/units/prefab/new/unit_pc', '0|90|1', '0|0|1', '0|80|1', '50|30|1', '0|120|1', '0|120|0.55', '0|-100', '0|0|0.6', '0|0|1.5'],
  ['kindWoodBuilding1', '小木屋', '一间会冒炊烟的小屋，住着勤劳的苔苔', 'kindWood', 'collect', 'woodKindCollect', 'gold_building_cost_1', 0.55, 'prefabs/units/prefab/new/unit_pc', '0|40|1', '0|0|1', '0|80|1', '40|40|0.9', '0|90|1', '0|120|0.7', '0|-40', '0|0|0.6', '100|0|1.5'],
  ['livingBuilding1', '采集小屋', '果子熟了就摘，从不浪费', 'room', 'collect', 'pickCollect', 'gold_building_cost_2', 0.55, 'prefabs/units/prefab/new/unit_cgz', '0|40|1', '0|0|1', '0|80|1', '50|-10|0.9', '0|90|1', '30|80|0.7', '0|-40', '0|-30|0.6', '20|0|1.5'],
  ['fishBuilding1', '钓鱼小屋', '耐心坐着，总会有鱼上钩', 'fish', 'collect', 'fishCollect', 'gold_building_cost_3', 0.55, 'prefabs/units/prefab/new/unit_dy', '0|40|1', '0|0|1', '0|80|1', '0|10|0.9', '0|90|1', '-20|80|0.7', '0|-20', '-20|-20|0.6', '0|0|1.5'],
  ['keyBuilding1', '工坊', '叮叮当当，什么工具都能做', 'key', 'make', 'keyCollect', 'key_building_cost_1', 0.55, 'prefabs/units/prefab/new/unit_key', '0|40|1', '0|0|1', '0|80|1', '0|120|1', '0|120|1', '-30|30|0.7', '0|-100', '0|0|0.6', '0|0|1.5'],
  ['birdBuilding1', '神秘雕像', '没人知道它从哪里来，但它能把东西变成别的东西', 'synthesis', 'make', null, 'synthesis_building_cost_1', 1, 'prefabs/units/prefab/new/unit_bird', '0|40|1', '0|0|1', '0|80|1', '0|120|1', '0|120|1', '0|120|1', '0|-50', '0|0|0.6', '0|0|1.5'],
  ['oreBuilding1', '矿场', '挖得越深，惊喜越多', 'ore', 'make', null, 'ore_building_cost_1', 0.55, 'prefabs/units/prefab/new/unit_ore', '0|70|1', '0|0|1', '0|90|1', '0|90|1', '0|90|1', '80|40|0.7', '0|-50', '0|0|0.8', '0|0|1.5'],
  ['technologyBuilding1', '研究所', '挖得越深，惊喜越多', 'technology', 'none', null, 'technology_building_cost_1', 0.75, 'prefabs/units/prefab/new/unit_tech', '0|40|1', '0|0|1', '0|90|1', '0|180|1', '0|180|1', '0|120|1', '0|-60', '0|0|0.8', '0|0|1.5'],
  ['fishBuilding2', '钓鱼小屋', '耐心坐着，总会有鱼上钩', 'fish', 'none', 'fishCollect', 'gold_building_cost_3', 0.55, 'prefabs/units/prefab/new/unit_fish_gm', '0|120|1', '0|0|1', '0|120|1', '-20|50|1', '0|120|1', '0|120|1', null, '0|0|0.6', '0|0|1.5'],
]);
