// All items that can be granted, spent, dropped or shown as an icon. The type determines how an item is stored and
// used. The order is that of the list in the developer panel.
import { later } from '../table';
import type { Quality } from './quality';

/**
 * A row with a type outside this union does not compile. The names are stored as plain text and
 * compared letter by letter, so 'Fomula' and 'PopulItem' have to be written just like this
 * wherever a type is checked.
 */
export type ItemTypeName = 'Economic' | 'Warehouse' | 'RandomItem' | 'Exp' | 'Energy' | 'BattleBuff' | 'BattleSummon' | 'EventItem' | 'PopulItem' | 'ULTSkillItem' | 'Equipment' | 'OwnedEquipment' | 'Fomula' | 'Unknown' | 'ExchangeCoin' | 'RewardMaterial' | 'SkillItem';

/**
 * Only the type is required. The row `buff` consists of nothing else, so code that shows an item
 * must be ready for a missing name, icon or quality.
 */
export interface ItemRow {
  type: ItemTypeName;
  /** If missing, the item type derives them from the buff or equipment in the parameters. */
  name?: string;
  desc?: string;
  icon?: string;
  /**
   * Set for the technology cards alone. It carries their visible rarity, because their quality is
   * 'grey' throughout.
   */
  iconBg?: string;
  quality?: Quality;
  /**
   * Groups items within a type: key, stone, pickaxe, mineral, materail and card all occur on
   * 'Warehouse' rows. Unlike the type it is a free string, so the compiler does not notice a tag
   * that differs by a letter. Materials are found under 'materail', as written here.
   */
  tag?: string;
  /** Default parameters for grants, costs and counts. */
  params?: string;
  /** Sources of the item: "action;target;label;unlock key", joined by "|". */
  giveAccess?: string;
  /** Sort order on the synthesis bench. */
  weight?: number;
  isShow?: number;
  sellType?: string;
  sellValue?: number;
}

/**
 * Used as the return type of the mapping functions below. Without it `type: 'Warehouse'` would
 * widen to string and no longer fit ItemRow.
 */
type Entry = [id: string, row: ItemRow];

/**
 * The keys are the item ids. In giveAccess ";" separates the parts of a source, so a target with
 * several values joins them by ":" as in 'bottom:360:170:1' for coins. The last part may be
 * missing: the third source of stone_tech has no unlock key. Ids need not match pictures either,
 * as pickaxe3 and pickaxe4 both show 'item/pickaxe3'.
 */
const money: Record<string, ItemRow> = {
  coin: { type: 'Economic', name: '金币', desc: '最常用的货币，升级英雄和建设家园都离不开它', icon: 'common/gold', quality: 'grey', giveAccess: 'FocusUI;bottom:360:170:1;祈祷' },
  gem: { type: 'Economic', name: '钻石', desc: '珍贵的钻石，可以兑换金币，也能让建造立刻完成', icon: 'common/diam', quality: 'grey', giveAccess: 'openPanel;TreasureBoxPanel;开启宝箱;treasureBox' },
  wood: { type: 'Warehouse', name: '木头', desc: '家园附近砍来的木头，带着淡淡的清香', icon: 'common/wood', quality: 'grey' },
  boxKey: { type: 'Warehouse', name: '普通钥匙', desc: '用于开启普通宝箱', icon: 'common/key', quality: 'grey', tag: 'key', giveAccess: 'openPanel;AdventurePanel;战斗获取;adventure' },
  superBoxKey: { type: 'Warehouse', name: '高级钥匙', desc: '用于开启高级宝箱', icon: 'common/key2', quality: 'grey', tag: 'key', giveAccess: 'openPanel;AdventurePanel;战斗获取;adventure' },
  ticket: { type: 'Warehouse', name: '电影票', desc: '获取视频的凭证，超过10张后将无法获取更多', icon: 'icon_ticket', quality: 'grey' },
  exp: { type: 'Exp', name: '经验值', desc: '用于提升游玩等级，等级提升后钻石可兑换的金币也会变多哦', icon: 'icon_exp', quality: 'grey' },
  energy: { type: 'Energy', name: '体力', desc: '出发战斗需要消耗体力，会随时间慢慢恢复', icon: 'item/icon_energy', quality: 'grey' },
  stone_holy: { type: 'Warehouse', name: '英雄石碑', desc: '刻着英雄事迹的石碑，静静守护着这片森林', icon: 'item/hero_stone', quality: 'grey', tag: 'stone', giveAccess: 'openPanel;AdventurePanel;战斗获取;adventure' },
  stone_myth: { type: 'Warehouse', name: '神秘雕像', desc: '来历不明的雕像，总觉得它在看着你', icon: 'item/mask', quality: 'grey', tag: 'stone', giveAccess: 'openPanel;AdventurePanel;战斗获取;adventure' },
  stone_tech: { type: 'Warehouse', name: '灵核', desc: '蕴含自然之力的灵核，用于研究建筑科技', icon: 'common/stone_tech', quality: 'grey', tag: 'stone', giveAccess: 'openPanel;ShopPanel;集市购买;treasureBox|openPanel;AdventurePanel;战斗获取;adventure|openPanel;StageRewardPanel;通关奖励' },
  stone_equip: { type: 'Warehouse', name: '陨铁', desc: '从天外落下的铁块，坚硬无比', icon: 'common/stone_equip', quality: 'grey', tag: 'stone', giveAccess: 'openPanel;ShopPanel;集市购买;treasureBox|openPanel;AdventurePanel;战斗获取;adventure' },
  stone_hero: { type: 'Warehouse', name: '魂石', desc: '凝聚了英雄意志的石头，用于提升英雄星级', icon: 'common/stone_hero', quality: 'grey', tag: 'stone', giveAccess: 'openPanel;ShopPanel;集市购买;treasureBox|openPanel;AdventurePanel;战斗获取;adventure' },
  signWeapon: { type: 'RandomItem', name: '签到武器', desc: '随机一件紫色装备', icon: 'common/unknown', quality: 'purple', params: 'signWeapon' },
  pickaxe0: { type: 'Warehouse', name: '手套', desc: '徒手挖矿也没问题，就是慢了点', icon: 'item/hand', quality: 'grey', tag: 'pickaxe' },
  pickaxe1: { type: 'Warehouse', name: '铁镐', desc: '简单打造的镐子，可以带去矿洞采集', icon: 'item/pickaxe1', quality: 'grey', tag: 'pickaxe' },
  pickaxe2: { type: 'Warehouse', name: '强化铁镐', desc: '加固过的镐子，能在矿洞里挖得更久', icon: 'item/pickaxe2', quality: 'grey', tag: 'pickaxe' },
  pickaxe3: { type: 'Warehouse', name: '黄金镐', desc: '闪闪发光的黄金镐，矿洞深处的晶石也逃不掉', icon: 'item/pickaxe3', quality: 'grey', tag: 'pickaxe' },
  pickaxe4: { type: 'Warehouse', name: '超级黄金镐', desc: '传说中的镐子，只有最了不起的矿工才见过', icon: 'item/pickaxe3', quality: 'grey', tag: 'pickaxe' },
};

// Ores for upgrading equipment, and the experience that each gives.
const minerals: [id: string, name: string, quality: Quality, icon: string, worth: number, desc: string][] = [
  ['mineral1', '紫晶碎片', 'grey', 'item/mineral1', 10, '细小的紫晶碎片'],
  ['mineral2', '小颗紫晶', 'green', 'item/mineral2', 100, '小巧的紫晶'],
  ['mineral3', '大颗紫晶', 'blue', 'item/mineral4', 500, '沉甸甸的紫晶'],
  ['mineral4', '无暇紫晶', 'purple', 'item/mineral5', 2000, '毫无杂质的紫晶'],
  ['mineral5', '完美紫晶', 'orange', 'item/mineral6', 10000, '完美无缺的紫晶'],
];

// Materials for synthesis, in the order of the synthesis bench.
const materials: [id: string, name: string, quality: Quality, icon: string, desc: string][] = [
  ['m_stone_red', '红色原石', 'grey', 'item/hongseyuanshi', '像火苗一样温热的原石'],
  ['m_stone_yellow', '黄色原石', 'grey', 'item/huangseyuanshi', '像阳光一样明亮的原石'],
  ['m_stone_blue', '蓝色原石', 'grey', 'item/lanseyuanshi', '像湖水一样清凉的原石'],
  ['m_skin_1', '动物毛皮', 'grey', 'item/m_skin_1', '柔软厚实的毛皮，适合缝制衣物'],
  ['m_scale_1', '怪物鳞片', 'grey', 'item/m_scale_1', '怪物身上脱落的鳞片，又轻又硬'],
  ['m_horn_1', '野兽的角', 'grey', 'item/m_horn_1', '野兽的断角，尖端依然锋利'],
  ['m_bone_1', '风化之骨', 'grey', 'item/m_bone_1', '在风沙中埋了很久的骨头'],
  ['m_skin_2', '魔兽之皮', 'green', 'item/m_skin_2', '魔兽的皮革，普通刀剑很难划破'],
  ['m_scale_2', '魔兽之鳞', 'green', 'item/m_scale_2', '魔兽的鳞片，泛着幽幽绿光'],
  ['m_horn_2', '魔兽之角', 'green', 'item/m_horn_2', '魔兽的弯角，摸起来微微发烫'],
  ['m_bone_2', '魔兽之骨', 'green', 'item/m_bone_2', '魔兽的骨头，比石头还要坚硬'],
  ['m_skin_3', '邪能魔皮', 'blue', 'item/m_skin_3', '被邪能浸染的皮革，会自己慢慢愈合'],
  ['m_scale_3', '邪能魔鳞', 'blue', 'item/m_scale_3', '被邪能浸染的鳞片，能弹开法术'],
  ['m_horn_3', '邪能魔角', 'blue', 'item/m_horn_3', '被邪能浸染的尖角，轻轻一碰就会留下伤口'],
  ['m_bone_3', '邪能魔骨', 'blue', 'item/m_bone_3', '被邪能浸染的骨头，夜里会发出低鸣'],
  ['m_iron_1', '铁屑', 'grey', 'item/m_iron_1', '矿洞里随处可见的铁屑，积少成多'],
  ['m_iron_2', '玄铁碎片', 'green', 'item/m_iron_2', '黑色的玄铁碎片，比看上去重得多'],
  ['m_platinum_2', '白金碎片', 'green', 'item/m_platinum_2', '永不生锈的白金碎片'],
  ['m_gold_2', '黄金碎片', 'green', 'item/m_gold_2', '亮闪闪的黄金碎片'],
  ['m_star_2', '星尘碎片', 'green', 'item/m_star_2', '夜空落下的星尘凝成的碎片'],
  ['m_iron_3', '大块玄铁', 'blue', 'item/m_iron_3', '一大块玄铁，铁匠见了都会眼前一亮'],
  ['m_platinum_3', '大块白金', 'blue', 'item/m_platinum_3', '一大块白金，映得出人影'],
  ['m_gold_3', '大块黄金', 'blue', 'item/m_gold_3', '一大块黄金，舍不得拿去打造装备'],
  ['m_star_3', '星尘石', 'blue', 'item/m_star_3', '星尘凝成的石头，黑暗中会闪烁'],
  ['m_iron_4', '百炼精铁', 'purple', 'item/m_iron_4', '经过百次锤炼的精铁，再没有一丝杂质'],
  ['m_platinum_4', '永恒白金', 'purple', 'item/m_platinum_4', '历经千年依旧光亮的白金'],
  ['m_gold_4', '不朽黄金', 'purple', 'item/m_gold_4', '烈火也无法熔化的黄金'],
  ['m_star_4', '星尘圣晶', 'purple', 'item/m_star_4', '星尘凝成的圣晶，仿佛装着整片夜空'],
  ['m_yuanguxiujian', '远古锈剑', 'purple', 'item/m_yuanguxiujian', '锈迹斑斑的古剑，似乎在等待重铸的那一天'],
  ['m_jvshouhexin', '巨兽核心', 'purple', 'item/m_jvshouhexin', '远古巨兽的核心，至今仍在跳动'],
  ['m_chilongzhigu', '赤龙之骨', 'purple', 'item/m_chilongzhigu', '赤龙留下的骨头，余温从未散去'],
];

/**
 * Rows that mostly need parameters from the place of use to mean something. buffHeal is a `buff`
 * with its parameter already filled in. The weights of equipment, 1000, and ownedEquipment,
 * 100000, lie far above those of the materials, which end at 31, so there is room for new
 * materials before equipment loses its place behind them.
 */
const special: Record<string, ItemRow> = {
  firecrackers: { type: 'Warehouse', name: '鞭炮', icon: 'icon_firecrackers', quality: 'grey' },
  buff: { type: 'BattleBuff' },
  buffHeal: { type: 'BattleBuff', name: '治愈', params: 'testHeal100' },
  summon: { type: 'BattleSummon', name: '召唤' },
  pardon: { type: 'EventItem', name: '特赦令', desc: '让一切重新开始的凭证', icon: 'common/unknown', quality: 'grey', params: 'ON_PARDON' },
  popul: { type: 'PopulItem', name: '人口', desc: '苔苔们的住处，解救更多苔苔就能增加', icon: 'common/popul', quality: 'grey', giveAccess: 'openPanel;AdventurePanel;战斗解救更多苔苔;adventure' },
  ultSkill: { type: 'ULTSkillItem', name: '大招卡', desc: '使用后可以学会一个大招', quality: 'grey' },
  equipment: { type: 'Equipment', quality: 'grey', weight: 1000 },
  ownedEquipment: { type: 'OwnedEquipment', quality: 'grey', weight: 100000 },
  fomula: { type: 'Fomula', quality: 'grey' },
  unknown: { type: 'Unknown', name: '未知', icon: 'common/unknown', quality: 'grey' },
};

/**
 * The background stands before the description, and quality is no column, unlike in the lists of
 * ores and materials. Tag, quality and sources are the same for all cards and are added when the
 * table is built. Mind the ids: wood1 is a card, while `wood` is the building material.
 */
const cards: [id: string, name: string, icon: string, iconBg: string, desc: string][] = [
  ['wood1', '力量训练', 'publicIcon/llxl', 'card/board_common', '建筑科技卡，可提升力量训练科技'],
  ['wood2', '跑步训练', 'publicIcon/pbxl', 'card/board_common', '建筑科技卡，可提升跑步训练科技'],
  ['wood3', '栽培技术', 'publicIcon/zpjs', 'card/board_common', '建筑科技卡，可提升栽培技术科技'],
  ['wood4', '木材加工', 'publicIcon/mcjg', 'card/board_rare', '建筑科技卡，可提升木材加工科技'],
  ['wood5', '工具改进', 'publicIcon/gjgj', 'card/board_epic', '建筑科技卡，可提升工具改进科技'],
  ['wood6', '伐木工具', 'publicIcon/llxl', 'card/board_common', '占位'],
];

/**
 * The item id and the value in params are separate names: treasure_material_white refers to
 * 'white_material', not to its own id. Renaming one does not rename the other, so both sides have
 * to be checked.
 */
const pools: Record<string, ItemRow> = {
  treasure_material_white: { type: 'RandomItem', name: '宝箱掉落白色材料', icon: 'common/unknown', quality: 'grey', params: 'white_material' },
  treasure_material_green: { type: 'RandomItem', name: '宝箱掉落绿色材料', icon: 'common/unknown', quality: 'green', params: 'green_material' },
  treasure_material_blue: { type: 'RandomItem', name: '宝箱掉落蓝色材料', icon: 'common/unknown', quality: 'blue', params: 'blue_material' },
  randomOreMaterialAll: { type: 'RandomItem', name: '所有材料掉落池', desc: '随机获得一种合成材料', icon: 'common/unknown', quality: 'grey', params: 'ore_material' },
};

/**
 * Number of generated stage items. They count from 1, so 50 gives stage_material_1 with
 * 'material1' up to stage_material_50 with 'material50'. Lowering it removes ids from the end, and
 * raising it adds items that refer to 'material51' and onwards.
 */
const STAGE_MATERIALS = 50;

/**
 * Joins the groups in panel order, so moving a spread moves its whole group there. An id that
 * appeared in two groups would keep the place of the first but take the row of the last. The worth
 * of an ore goes into both its text and its parameters, which keeps them equal: mineral3 says
 * 500点经验 and carries 'UpgradeWorth;500'. The weight of a material is its position plus one, so
 * m_stone_red gets 1 and m_chilongzhigu 31. Inserting a material shifts the weights of those after
 * it.
 */
export const ItemConfig: Record<string, ItemRow> = later(
  (): Record<string, ItemRow> => ({
    ...money,
    ...Object.fromEntries(minerals.map(([id, name, quality, icon, worth, desc]): Entry => [id, { type: 'Warehouse', name, desc: `${desc}，用于强化装备，提供${worth}点经验`, icon, quality, tag: 'mineral', params: `UpgradeWorth;${worth}` }])),
    ...Object.fromEntries(materials.map(([id, name, quality, icon, desc], index): Entry => [id, { type: 'Warehouse', name, desc, icon, quality, tag: 'materail', weight: index + 1 }])),
    ...special,
    ...Object.fromEntries(cards.map(([id, name, icon, iconBg, desc]): Entry => [id, { type: 'Warehouse', name, desc, icon, iconBg, quality: 'grey', tag: 'card', giveAccess: 'openPanel;TreasureBoxPanel;开启宝箱;treasureBox|openPanel;AdventurePanel;战斗获取;adventure' }])),
    ...pools,
    ...Object.fromEntries(Array.from({ length: STAGE_MATERIALS }, (_, index): Entry => [`stage_material_${index + 1}`, { type: 'RandomItem', name: `掉落材料_关卡${index + 1}`, desc: '随机材料', icon: 'common/unknown', quality: 'grey', params: `material${index + 1}` }])),
    random_key: { type: 'RandomItem', name: '随机钥匙', desc: '普通钥匙？还是高级钥匙？', icon: 'common/key2', quality: 'grey', params: 'pool_drop_key' },
  }),
);
