// Rune stones for equipment sockets. `options` is the buff that a stone grants.
import { keyed } from '../table';

export interface EquipmentGemRow {
  /**
   * The mixed case follows no pattern, as `ToTEMRiNg1_5` and `TOtEMring2_5` show, so references
   * must copy an id exactly.
   */
  id: string;
  /**
   * `EquipmentConfig` takes the part after the dot to find a ring's picture, so a new kind of rune
   * needs an entry there too.
   */
  name: string;
  desc: string;
  /**
   * `EquipmentConfig` picks its rings by the prefix `wTotemRing` and reads the number that follows
   * it.
   */
  options: string;
  sortWeight: number;
  icon: string;
  quality: string;
}

/**
 * The cells that all stones share, in the order of the last three columns: `sortWeight`, `icon`
 * and `quality`.
 */
const looks = [1, 'equipment/gem/tt', 'grey'] as const;

/**
 * Each list gives the first four cells and `looks` adds three, which makes the seven columns. The
 * order of the runes matters: `EquipmentConfig` derives quality and links from it, so the entries
 * ending in 5, 6 and 7 of one kind must stay together and ascend. The test stones do not disturb
 * this, as they are filtered out first.
 */
export const EquipmentGemConfig = keyed<EquipmentGemRow>(['id', 'name', 'desc', 'options', 'sortWeight', 'icon', 'quality'], () =>
  [
    ['test_gem', '测试符石1', '描述测试1', 'tcoSkillDrainSoul'],
    ['test_gem3', '测试符石4', '描述测试2', 'tcoSkillCirculation'],
    ['test_gem_a1', '测试符石1', '描述测试1', 'tcoSkillDrainSoul'],
    ['test_gem_a2', '测试符石2', '描述测试2', 'tcoSkillDrainSoul'],
    ['test_gem_a3', '测试符石3', '描述测试3', 'tcoSkillDrainSoul'],
    ['test_gem_a4', '测试符石4', '描述测试4', 'tcoSkillDrainSoul'],
    ['test_gem_a5', '测试符石5', '描述测试5', 'tcoSkillDrainSoul'],
    ['test_gem_a6', '测试符石6', '描述测试6', 'tcoSkillDrainSoul'],
    ['test_gem_a7', '测试符石7', '描述测试7', 'tcoSkillDrainSoul'],
    ['test_gem_a8', '测试符石8', '描述测试8', 'tcoSkillDrainSoul'],
    ['test_gem_a9', '测试符石9', '描述测试9', 'tcoSkillDrainSoul'],
    ['ToTEMRiNg1_5', '符文·祝福', '所有伤害增加9%', 'wTotemRing1_5'],
    ['ToTEMRiNg1_6', '符文·祝福', '所有伤害增加12%', 'wTotemRing1_6'],
    ['ToTEMRiNg1_7', '符文·祝福', '所有伤害增加15%', 'wTotemRing1_7'],
    ['TOtEMring2_5', '符文·狂暴', '暴击率+10%', 'wTotemRing2_5'],
    ['TOtEMring2_6', '符文·狂暴', '暴击率+15%', 'wTotemRing2_6'],
    ['TOtEMring2_7', '符文·狂暴', '暴击率+20%', 'wTotemRing2_7'],
    ['totemrINg3_5', '符文·生命', '最大生命+15%', 'wTotemRing3_5'],
    ['totemrINg3_6', '符文·生命', '最大生命+20%', 'wTotemRing3_6'],
    ['totemrINg3_7', '符文·生命', '最大生命+25%', 'wTotemRing3_7'],
    ['totEmrInG11_5', '符文·暴伤', '暴击伤害增加30%', 'wTotemRing11_5'],
    ['totEmrInG11_6', '符文·暴伤', '暴击伤害增加40%', 'wTotemRing11_6'],
    ['totEmrInG11_7', '符文·暴伤', '暴击伤害增加50%', 'wTotemRing11_7'],
    ['tOtemrING14_5', '符文·守护', '伤害减免+9%', 'wTotemRing14_5'],
    ['tOtemrING14_6', '符文·守护', '伤害减免+12%', 'wTotemRing14_6'],
    ['tOtemrING14_7', '符文·守护', '伤害减免+15%', 'wTotemRing14_7'],
    ['TOtemrinG16_5', '符文·神行', '移动速度+30%', 'wTotemRing16_5'],
    ['TOtemrinG16_6', '符文·神行', '移动速度+40%', 'wTotemRing16_6'],
    ['TOtemrinG16_7', '符文·神行', '移动速度+50%', 'wTotemRing16_7'],
    ['TotEmRINg17_5', '符文·武者', '普通攻击伤害增加18%', 'wTotemRing17_5'],
    ['TotEmRINg17_6', '符文·武者', '普通攻击伤害增加24%', 'wTotemRing17_6'],
    ['TotEmRINg17_7', '符文·武者', '普通攻击伤害增加30%', 'wTotemRing17_7'],
    ['TotEMrING18_5', '符文·灵巧', '闪避率+9%', 'wTotemRing18_5'],
    ['TotEMrING18_6', '符文·灵巧', '闪避率+12%', 'wTotemRing18_6'],
    ['TotEMrING18_7', '符文·灵巧', '闪避率+15%', 'wTotemRing18_7'],
  ].map((cells) => [...cells, ...looks]),
);
