// Technologies. A technology of several classes is researched separately for each of them. Its levels are the rows with
// its `publicTag` in the level table. If two technologies of a class have the same effect, the first one counts.
import { keyed } from '../table';

export interface MainSceneUnitPublicRow {
  /**
   * Key of the technology. It can differ from `publicTag`: `bless_cecive` finds its levels under
   * `blessRecive`.
   */
  id: string;
  name: string;
  icon: string;
  /**
   * Path whose last segment names the level table: 'unitPublic/tech_tree' stands for `tech_tree`.
   * Several technologies share one table and are told apart by `publicTag`.
   */
  configName: string;
  /**
   * Has to match the level rows exactly, including case. Both spellings occur, as in `auto_cut`
   * and `collectNumUp`.
   */
  publicTag: string;
  /**
   * One or more values of `unitClass` from `MainSceneUnitConfig`, joined by ";". No row lists
   * `wood`, the class of the lumber hut.
   */
  unitClass: string;
  /**
   * Key of `MainSceneRoomConfig`, '1' in all rows.
   */
  roomId: string;
}

/**
 * Keep the order within a class in mind when adding a row, since it decides between equal effects.
 * For `kindWood` the order is `auto_cut`, `collect_num_up`, `cut_wood_power_up`.
 */
export const MainSceneUnitPublicConfig = keyed<MainSceneUnitPublicRow>(['id', 'name', 'icon', 'configName', 'publicTag', 'unitClass', 'roomId'], () => [
  ['bless', '祈祷', 'tech/bless', 'unitPublic/tech_tree', 'bless', 'main', '1'],
  ['bless_cecive', '祈祷恢复', 'tech/bless_recover', 'unitPublic/tech_tree', 'blessRecive', 'main', '1'],
  ['bless_crit', '惊喜', 'tech/bless_crit', 'unitPublic/tech_tree', 'blessCrit', 'main', '1'],
  ['bless_crit_damage', '超级惊喜', 'tech/super_gift', 'unitPublic/tech_tree', 'blessCritDamage', 'main', '1'],
  ['offline_time', '离线时间', 'tech/offline_time', 'unitPublic/tech_tree', 'offlineTime', 'main', '1'],
  ['offline_efficient', '离线效率', 'tech/offline_effect', 'unitPublic/tech_tree', 'offlineEfficient', 'main', '1'],
  ['auto_cut', '自动收集', 'tech/auto', 'unitPublic/tech_collect', 'auto_cut', 'kindWood;room;fish', '1'],
  ['collect_num_up', '收入提升', 'tech/collect_up', 'unitPublic/tech_collect', 'collectNumUp', 'kindWood;room;fish', '1'],
  ['cut_wood_power_up', '锋利工具', 'tech/power_up', 'unitPublic/tech_collect', 'cut_wood_power_up', 'kindWood', '1'],
  ['livingBuilding_colloect_up', '人工护理', 'tech/rengonghuli', 'unitPublic/tech_collect', 'livingCritUp', 'room', '1'],
  ['fishBuilding_colloect_lucky', '幸运', 'tech/lucky', 'unitPublic/tech_collect', 'fishCollectLucky', 'fish', '1'],
  ['ore_pickaxe_worth', '设备强化', 'tech/sbqh123', 'unitPublic/tech_make', 'OrePickaxeWorth', 'ore', '1'],
  ['ore_worth', '冶炼技术', 'tech/yljs123', 'unitPublic/tech_make', 'OreWorth', 'ore', '1'],
  ['keyBuilding_science_2', '矿镐研发', 'tech/miner_research', 'unitPublic/tech_make', 'pickaxe_technology', 'key', '1'],
  ['keyBuilding_science_5', '制造序列', 'tech/make_queue', 'unitPublic/tech_make', 'production_queue', 'key', '1'],
  ['key_work_up', '制作工艺', 'tech/make_speed', 'unitPublic/tech_make', 'sub_collect_time', 'key', '1'],
  ['technology_time', '效率提升', 'tech/research_time', 'unitPublic/tech_research', 'technologyTime', 'technology', '1'],
  ['technology_upgrade', '研究等级', 'tech/research_level', 'unitPublic/tech_research', 'technologyUpgrade', 'technology', '1'],
]);
