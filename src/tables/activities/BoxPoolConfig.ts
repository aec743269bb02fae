// Weighted pools for chests and random items. An item entry is "item|min|max|params"; trailing fields are optional.
// Don't reorder entries: saved random draws must keep their results.

export interface BoxPoolRow {
  /**
   * In a 'pool' row the entries are keys of other BoxPoolConfig rows, as treasure_material names
   * ore_material and battle_material; in an 'item' row they are item strings. Renaming a row
   * therefore means renaming it in the pools that list it.
   */
  type: 'pool' | 'item';
  /**
   * Numbered from 1 and paired with the weight of the same number; the type doesn't enforce the
   * pairing, `pool` does.
   */
  [item: `item${number}`]: string;
  [weight: `weight${number}`]: number;
}

/**
 * Turns a map of entry to weight into numbered fields: gemLot becomes item1 'gem|20|25' with
 * weight1 500, item2 'gem|26|30' with weight2 1000, and so on. Totals differ from row to row;
 * gemLot's weights add up to 2000.
 */
function pool(type: BoxPoolRow['type'], weights: Record<string, number>): BoxPoolRow {
  const row: BoxPoolRow = { type };
  // Object.entries follows the order in which the keys are written, so that order fixes the
  // numbers. A key that is a plain integer would jump to the front.
  Object.entries(weights).forEach(([entry, weight], i) => {
    row[`item${i + 1}`] = entry;
    row[`weight${i + 1}`] = weight;
  });
  return row;
}

const items = (weights: Record<string, number>) => pool('item', weights);
const pools = (weights: Record<string, number>) => pool('pool', weights);

/** Contents of the stage chests: `coin1` to `coin50` and `material1` to `material50`. */
function stagePools(): Record<string, BoxPoolRow> {
  // Replaces the cycle for stages 1 to 3, where it would give m_scale_1, m_horn_1 and m_bone_1.
  const first = ['m_skin_1', 'm_scale_1', 'm_skin_1'];
  const cycle = ['m_skin_1', 'm_scale_1', 'm_horn_1', 'm_bone_1'];
  const stages = Array.from({ length: 50 }, (_, i) => i + 1);
  // Coins grow by 10 a stage, from 'coin|30' at stage 1 to 'coin|520' at stage 50. For materials,
  // `first` runs out after stage 3 and the remainder picks from the cycle: stage 4 gives index 0,
  // m_skin_1, and stage 7 index 3, m_bone_1.
  return Object.fromEntries([...stages.map((stage) => [`coin${stage}`, items({ [`coin|${20 + 10 * stage}`]: 100 })]), ...stages.map((stage) => [`material${stage}`, items({ [first[stage - 1] ?? cycle[stage % 4]!]: 100 })])]);
}

/**
 * The stage rows are spread first, so a row below with the same key would replace one.
 */
export const BoxPoolConfig: Record<string, BoxPoolRow> = {
  ...stagePools(),
  exchangeCoinLittle: items({ 'exchangeCoin|46|55': 500 }),
  exchangeCoinLot: items({ 'exchangeCoin|200|300': 500, 'exchangeCoin|300|400': 1000, 'exchangeCoin|400|500': 500 }),
  gemLittle: items({ 'gem|46|55': 200 }),
  gemLot: items({ 'gem|20|25': 500, 'gem|26|30': 1000, 'gem|31|35': 500 }),
  gem50: items({ 'gem|50': 500 }),
  dailyTreasureOther: pools({ equipmentMaterial: 500, stone: 500 }),
  equipmentMaterial: items({ 'rewardMaterial|56|65|materialWeapon': 500 }),
  stone: items({ 'rewardMaterial|26|35|stone': 500 }),
  materialBoxDefault: items({ 'stone_tech|4|6': 150, 'mineral2|1|3': 100, 'treasure_material_white|1': 100, 'treasure_material_green|1': 50, 'gem|8|12': 100 }),
  materialBoxSuper: items({ 'treasure_material_green|1': 100 }),
  legendBoxDefault: items({ 'stone_tech|18|22': 250, 'mineral2|4|6': 300, 'gem|45|55': 300, 'treasure_material_green|1': 100, 'treasure_material_blue|1': 50 }),
  legendBoxSuper: items({ 'treasure_material_blue|1': 100 }),
  signWeapon: items({ 'equipment|1|1|SworD_univerSe_PhAntoM_1': 20, 'equipment|1|1|SWoRd_fiRe_maSteR_1': 100, 'equipment|1|1|SWOrD_icE_mastER_1': 100, 'equipment|1|1|sWOrD_ELEC_masTEr_1': 100 }),
  stone_tech: items({ stone_tech: 100 }),
  stone_equip: items({ stone_equip: 100 }),
  treasure_material: pools({ ore_material: 90, battle_material: 10 }),
  ore_material: pools({ ore_material_rare: 90, ore_material_epic: 10 }),
  ore_material_rare: items({ m_iron_1: 100, m_stone_red: 50, m_stone_yellow: 50, m_stone_blue: 50 }),
  ore_material_epic: items({ m_platinum_2: 100, m_gold_2: 100, m_star_2: 10 }),
  battle_material: pools({ battle_material_common: 90 }),
  battle_material_common: items({ m_skin_1: 100, m_scale_1: 100, m_horn_1: 100, m_bone_1: 100 }),
  white_material: items({ m_skin_1: 100, m_scale_1: 100, m_horn_1: 100, m_bone_1: 100, m_iron_1: 100, m_stone_red: 100, m_stone_yellow: 100, m_stone_blue: 100 }),
  green_material: items({ m_skin_2: 100, m_scale_2: 100, m_horn_2: 100, m_bone_2: 100, m_iron_2: 100, m_platinum_2: 100, m_gold_2: 100, m_star_2: 10 }),
  blue_material: items({ m_skin_3: 100, m_scale_3: 100, m_horn_3: 100, m_bone_3: 100, m_iron_3: 100, m_platinum_3: 100, m_gold_3: 100, m_star_3: 10 }),
  white_equipment: items({ 'equipment|1|1|swoRD_IROn_1': 100, 'equipment|1|1|aRmor_mAopIyIfU_1': 100, 'equipment|1|1|aRmor_JIANyIKaiJIa_1': 100, 'equipment|1|1|oRNamENt_tIejiezHi_1': 100, 'equipment|1|1|ORNaMenT_TiEXIaNGLIAN_1': 100 }),
  m_stone_red: items({ m_stone_red: 100 }),
  m_stone_yellow: items({ m_stone_yellow: 100 }),
  m_stone_blue: items({ m_stone_blue: 100 }),
  m_yuanguxiujian: items({ m_yuanguxiujian: 100 }),
  m_jvshouhexin: items({ m_jvshouhexin: 100 }),
  m_chilongzhigu: items({ m_chilongzhigu: 100 }),
  pool_drop_key: items({ superBoxKey: 100, boxKey: 900 }),
};
