// Upgrades offered during a run: appearance, chance, and the buffs of each level. The buffs of a level replace those of
// the previous one.
import type { BuffRow } from '../battle/BuffConfig';
import { ATTACK_ICON, type Buffs, buff, CRIT_UP, change, DEFEND_UP, DODGE_UP, type Extra, family, HEALTH_UP, HP_ICON, healEachSecond, hidden, ONCE, RED, SHIELD_ICON, SPEED_UP, YELLOW } from '../battle/buffRows';
import { type Cell, keyed } from '../table';

/**
 * Names of the numbered cells. The generated column list below needs this type, as plain strings
 * would not match the keys of the row.
 */
type LevelCell = `level${number}` | `desc${number}`;

/**
 * The level cells come from the mapped type instead of being listed. They are optional, since a
 * row fills only as many pairs as its `maxLevel`.
 */
export interface TCORow extends Partial<Record<LevelCell, string>> {
  /**
   * Also used in the `tcoPool` of rooms: the first room of the game names three of these upgrades,
   * so renaming one means changing that pool too.
   */
  id: string;
  name: string;
  icon: string;
  /**
   * "red", "blue", "green" or "purple" in this table.
   */
  color: string;
  /**
   * "property" or "skill".
   */
  type: string;
  /** 1: only in the rare slot of an offer. */
  isRare?: number;
  /** 1: only in the slot that requires a reward video. */
  isVideo?: number;
  /**
   * Filled only for the four upgrades of elemental damage: electric, fire, wind and ice.
   */
  damageTags?: string;
  /** 999: never offered. */
  unlockStage: number;
  /**
   * Relative chance within an offer. `tco_skill_DrainSoul`, `tco_skill_BloodBoil` and
   * `tco_skill_Circulation` have 30 and all others 500, so each of the three comes up about 17
   * times less often than another upgrade it competes with.
   */
  weight: number;
  /**
   * 180 except for the three upgrades with the low weight, which have 280, 280 and 300.
   */
  expendClimbTower: number;
  /**
   * Decides how many pairs of level and description are generated. The table has columns for ten
   * levels, so a higher value would still produce only ten pairs.
   */
  maxLevel: number;
  /**
   * Not unique: the four elemental upgrades share 23, for example. The two skill point upgrades
   * have none, so their rows are one cell shorter.
   */
  analysisIndex?: number;
  battleInterval?: number;
  conditions1?: string;
  conditions2?: string;
  conditions3?: string;
  conditions4?: string;
  notRecord?: number;
}

/** Buffs and description of level n, from 1. */
type Level = (n: number) => [buffs: string, desc: string];

/**
 * For upgrades whose levels are further stacks of one buff. Level 1 writes the bare id, level 3
 * writes "Wbuff_Crit_5:3". The number is the total, not an addition, because a level replaces the
 * previous one: level 3 means 15 % and not 5 + 10 + 15. The description multiplies on its own, so
 * its factor has to agree with the buff.
 */
const stacks =
  (buff: string, desc: (n: number) => string): Level =>
  (n) => [n === 1 ? buff : `${buff}:${n}`, desc(n)];

/** The cells are those of `COLUMNS`, in this order. */
const upgrades = (): [Cell[], Level][] => [
  [['tco_skill_AttackUp', '物理攻击', 'buff/Tco_AttackUp', 'red', 'property', null, null, null, 1, 500, 180, 10, 3], stacks('Wbuff_Damage_5', (n) => `造成的所有伤害提升${5 * n}%`)],
  [['tco_skill_CritUp', '暴击概率', 'buff/Tco_CritUp', 'red', 'property', 1, null, null, 1, 500, 180, 3, 1], stacks('Wbuff_Crit_5', (n) => `获得${5 * n}%暴击率`)],
  [['tco_skill_DefenceUp', '攻击抵抗', 'buff/Tco_DefenceUp', 'blue', 'property', null, null, null, 1, 500, 180, 3, 2], stacks('Wbuff_DmgReduction_5', (n) => `获得${5 * n}%伤害减免`)],
  [['tco_skill_DodgeUp', '躲闪', 'buff/Tco_DodgeUp', 'green', 'property', null, null, null, 1, 500, 180, 3, 8], stacks('Wbuff_Dodge_5', (n) => `获得${5 * n}%闪避概率`)],
  [['tco_skill_HealthUp', '体质', 'buff/Tco_HealthUp', 'green', 'property', null, null, null, 1, 500, 180, 10, 9], stacks('Wbuff_MaxHp_10', (n) => `获得${10 * n}%最大生命提升`)],
  [['tco_skill_MoveSpeedUp', '移动速度', 'buff/Tco_MoveSpeedUp', 'purple', 'property', null, null, null, 1, 500, 180, 3, 12], stacks('Wbuff_Speed_20', (n) => `获得${20 * n}%移动速度提升`)],
  [['tco_skill_CritDamageUp', '暴击伤害', 'buff/Tco_CritDamageUp', 'red', 'property', 1, null, null, 1, 500, 180, 10, 21], stacks('Wbuff_CritDamage_10', (n) => `获得${10 * n}%暴击伤害提升`)],
  [['tco_skill_MgcDefenseUp', '法术抵抗', 'buff/Tco_MgcDefenseUp', 'blue', 'property', 1, null, null, 1, 500, 180, 10, 22], stacks('Wbuff_MgcDefense_5', (n) => `获得${5 * n}%魔法抵抗提升`)],
  [['tco_skill_ElecDamageUp', '雷系掌握', 'buff/Tco_ElecDamageUp', 'purple', 'property', null, 1, 'electric', 1, 500, 180, 10, 23], stacks('Wbuff_ElecDamage_10', (n) => `获得${10 * n}%雷电伤害提升`)],
  [['tco_skill_FireDamageUp', '火系掌握', 'buff/Tco_FireDamageUp', 'red', 'property', null, 1, 'fire', 1, 500, 180, 10, 23], stacks('Wbuff_FireDamage_10', (n) => `获得${10 * n}%火焰伤害提升`)],
  [['tco_skill_WindDamageUp', '风系掌握', 'buff/Tco_WindDamageUp', 'green', 'property', null, 1, 'wind', 1, 500, 180, 10, 23], stacks('Wbuff_WindDamage_10', (n) => `获得${10 * n}%飓风伤害提升`)],
  [['tco_skill_IceDamageUp', '冰系掌握', 'buff/Tco_IceDamageUp', 'blue', 'property', null, 1, 'ice', 1, 500, 180, 10, 23], stacks('Wbuff_IceDamage_10', (n) => `获得${10 * n}%寒冰伤害提升`)],
  [['tco_skill_FireDurationUp', '火焰操控', 'buff/Tco_FireDurationUp', 'red', 'property', 1, null, null, 1, 500, 180, 10, 27], stacks('Wbuff_FireDuration_10', (n) => `获得${10 * n}%火焰时间提升`)],
  [['tco_skill_EnergyUp', '精神专注', 'buff/Tco_EnergyUp', 'blue', 'property', 1, null, null, 1, 500, 180, 10, 29], stacks('Wbuff_Energy_10', (n) => `技能点获得速度提升${10 * n}%`)],
  [['tco_skill_DrainSoul', '噬魂', 'buff/Tco_SkillDrainSoul', 'purple', 'skill', 1, null, null, 1, 30, 280, 1, 29], () => ['tcoSkillDrainSoul', '击败敌人后可恢复少量生命']],
  [['tco_skill_BloodBoil', '战意', 'buff/Tco_SkillBloodBoil', 'purple', 'skill', 1, null, null, 1, 30, 280, 1, 47], () => ['tcoSkillBloodBoil', '生命低于50%后，生命值越低攻击越高']],
  [['tco_skill_Circulation', '治愈之术', 'buff/Tco_SkillCirculation', 'green', 'skill', 1, null, null, 1, 30, 300, 3, 20], (n) => [n === 1 ? 'tcoSkillCirculation' : `tcoSkillCirculationLv${n}`, `生命低于${10 + 10 * n}%时获得缓慢的生命回复效果`]],
  [['tco_skill_DivineBless', '神之庇佑', 'buff/Tco_SkillDivineBless', 'purple', 'skill', 1, 1, null, 1, 500, 180, 1, 28], () => ['Wbuff_MaxHpDown_30|Wbuff_Resurrection', '降低30%最大生命，提供一次复活的机会']],
  [['tco_skill_CastInvincible', '施法无敌', 'buff/Tco_CastDmgReduction', 'purple', 'skill', 1, null, null, 999, 500, 180, 3, 28], (n) => [`Wbuff_CastInvincible_${n}`, `释放技能时获得${n}秒无敌`]],
  [['tco_skill_CastDmgReduction', '施法护罩', 'buff/Tco_CastDmgReduction', 'purple', 'skill', 1, 1, null, 1, 500, 180, 3, 28], (n) => [`Wbuff_CastDmgReduction90_${n}`, `释放技能时获得${n}秒减伤护罩`]],
  [['tco_skill_CastRecover', '施法治愈', 'buff/Tco_CastRecover', 'purple', 'skill', 1, null, null, 1, 500, 180, 3, 28], (n) => [`Wbuff_CastRecover_${n + 2}`, `释放技能时获得${n + 2}秒1%/s的治愈`]],
  [['tco_skill_CastSpeed', '施法迅捷', 'buff/Tco_CastSpeed', 'purple', 'skill', 1, 1, null, 1, 500, 180, 3, 28], (n) => [`Wbuff_CastSpeed_${n}`, `释放技能后获得${n}秒移速提升30%`]],
  [['tco_skill_AddHp', '治疗', 'buff/Tco_AddHp', 'green', 'property', null, null, null, 1, 500, 180, 1, 30], () => ['Wbuff_AddHp_20', '回复20%生命']],
  [['tco_skill_AddSkillPoint', '技能点', 'buff/Tco_AddSkillPoint', 'blue', 'property', null, null, null, 1, 500, 180, 1], () => ['Wbuff_AddSkillPoint_3p', '立即获得3点技能点']],
  [['tco_skill_AddSkillPointPlus', '技能点', 'buff/Tco_AddSkillPoint', 'blue', 'property', 1, 1, null, 1, 500, 180, 1], () => ['Wbuff_AddSkillPoint_5p', '立即获得5点技能点']],
  [['tco_skill_Test', '测试提升', 'skill/tco_skill_0', 'purple', 'property', null, null, null, 999, 500, 180, 9, 3], (n) => [`tcoAddAttack${10 * n}`, `造成的所有伤害提升${10 * n}%`]],
];

/**
 * The order is a contract with the rows of `upgrades`, which carry no names: a new column in the
 * middle needs a new cell at the same place in every row. `as const` keeps the exact names, so
 * that they can be checked against the keys of the row.
 */
const COLUMNS = ['id', 'name', 'icon', 'color', 'type', 'isRare', 'isVideo', 'damageTags', 'unlockStage', 'weight', 'expendClimbTower', 'maxLevel', 'analysisIndex'] as const;
/**
 * Position 11 at present. Looking it up by name keeps it right when columns are moved, and a
 * renamed column becomes a type error instead of a silent -1.
 */
const MAX_LEVEL = COLUMNS.indexOf('maxLevel');
/**
 * Levels count from 1 and end at 10. This one list creates both the columns and the cells, so the
 * two cannot drift apart. It has to stand before the table, which reads it while the module loads.
 */
const LEVELS = Array.from({ length: 10 }, (_, i) => i + 1);

/**
 * Each row is first padded with null to all 13 columns. Without that, the skill point upgrades,
 * which have 12 cells, would get their first buff in `analysisIndex`. Then `flatMap` calls the
 * level function for 1 to `maxLevel` and lays the pairs side by side. `tco_skill_Circulation` has
 * three levels and so 13 + 6 cells; its second pair starts with "tcoSkillCirculationLv2".
 * `flatMap` also passes the index as a second argument, so a level function must not gain an
 * optional second parameter.
 */
export const TCOConfig = keyed<TCORow>([...COLUMNS, ...LEVELS.flatMap((n): LevelCell[] => [`level${n}`, `desc${n}`])], () => upgrades().map(([cells, level]) => [...COLUMNS.map((_, i) => cells[i] ?? null), ...LEVELS.slice(0, Number(cells[MAX_LEVEL])).flatMap(level)]));

/** The smallest buff of a family can stack; the others count only once. */
const picked = (n: number): Extra => ({ maxCount: n === 5 ? 999 : 1 });

/**
 * Shared by the two inner buffs ending in `_buff`, whose effect grows as health falls. They are
 * not granted by an upgrade directly: the outer buff waits for health below 50 % and then adds
 * them. `upgradeBuffs` reads this constant and the ones below when it is called, so it must not be
 * called before this module has loaded.
 */
const LOW_HP = { ...ONCE, effectId: 'battle_effect_boilingblood', showCount: 1 };
/**
 * Used by both the outer buff and the one it adds, so that the pair shows the same icon.
 */
const BLOOD_BOIL = { icon: 'buff/Tco_SkillBloodBoil' };
const BLOOD_MAD = { icon: 'buff/Tco_SkillBloodMad' };
/**
 * Common to four buffs: the three levels and the healing they all add.
 */
const CIRCULATION = { icon: 'buff/Tco_SkillCirculation' };

/**
 * `level` only selects the effect, such as "12|skillGoldShield_lv1". `seconds` goes into the
 * description alone, so changing it does not change how long the shield lasts; text and effect
 * must be kept in step by hand. The same holds for the 12 seconds, which stand in both the
 * parameter and the text.
 */
const goldShield = (level: number, seconds: number): BuffRow => buff('IntervalAttackEffect', `12|skillGoldShield_lv${level}`, '金刚护盾', `每12秒获得一个护盾，${seconds}秒内不会受到伤害`, { ...YELLOW, ...SHIELD_ICON, showCd: 1, ...ONCE });
/**
 * The levels differ only in the threshold: all of them add the same `tcoSkillCirculation_buff`, so
 * a higher level heals earlier, not faster. The thresholds 20, 30 and 40 must agree with the
 * description of the upgrade, which computes 10 + 10 * n for level n. `CIRCULATION` is spread
 * after `HEALTH_UP`, so its icon takes precedence.
 */
const circulation = (hp: number): BuffRow => buff('AddBuffOnCondition', `tcoSkillCirculation_buff|hpLower:${hp}`, '治愈之术', `生命低于${hp}%时获得缓慢的生命回复效果`, { ...HEALTH_UP, ...CIRCULATION, ...ONCE });

/** Buffs that only upgrades grant. They are part of `BuffConfig`. */
export const upgradeBuffs = (): Buffs => ({
  ...family('tcoAddAttack', [5, 10, 20, 30, 40, 50, 60, 70, 80, 90], (n) => change('allDamageMulti', 0, n, { ...RED, ...ATTACK_ICON, ...picked(n) })),
  ...family('tcoAddDefence', [5, 10, 20, 30, 40, 50], (n) => change('damageReduction', 0, n, { ...DEFEND_UP, ...picked(n) })),
  ...family('tcoAddCrit', [5, 10, 15, 20, 30, 40, 50], (n) => change('crit', 0, n, { ...CRIT_UP, ...ATTACK_ICON, ...picked(n) })),
  ...family('tcoAddMaxHp', [5, 10, 20, 30, 40, 50, 60, 80, 100, 120, 140, 160, 180], (n) => change('maxHp', n, 0, { ...HEALTH_UP, ...HP_ICON, ...picked(n) })),
  ...family('tcoAddDodge', [10, 15, 20, 5], (n) => change('dodge', 0, n, { ...DODGE_UP, ...ONCE })),
  ...family('tcoSpeed', [50, 100, 150], (n) => change('runVelocity', 0, n, { ...SPEED_UP, ...ONCE })),
  tcoSkillSummonSowrd: buff('AttackEffectByCd', '5|summon_skilleffect_sword2', '飞剑', '每5秒召唤一把飞剑攻击敌人', { ...RED, ...ONCE }),
  tcoSkillDrainSoul: buff('AttackEffectOnEvent', 'ON_KILL_TARGET|skillDrainSoul|100', '噬魂', '击败敌人后可恢复少量生命', { ...RED, ...ONCE }),
  tcoSkillBloodSuck: buff('DrainLife', '5|5|1|normal|skillDrainSoul', '吸血', '普通攻击有5%概率将5%的伤害转化为生命值', ONCE),
  tcoSkillGoldShield: goldShield(1, 1.5),
  tcoSkillGoldShield_lv2: goldShield(2, 2),
  tcoSkillGoldShield_lv3: goldShield(3, 2.5),
  tcoSkillCirculation_buff: healEachSecond(0.5, { showCount: 1, ...CIRCULATION }),
  tcoSkillCirculation: circulation(20),
  tcoSkillCirculationLv2: circulation(30),
  tcoSkillCirculationLv3: circulation(40),
  tcoSkillBloodBoil_buff: buff('AddPropertyByHpPercent', '50|1|attack|1|50|0|0', '战意', '生命值越低攻击越高', { ...LOW_HP, ...BLOOD_BOIL }),
  tcoSkillBloodBoil: buff('AddBuffOnCondition', 'tcoSkillBloodBoil_buff|hpLower:50', '战意', '生命低于50%后，生命值越低攻击越高', { ...RED, ...BLOOD_BOIL, ...ONCE }),
  tcoSkillBloodMad_buff: buff('AddPropertyByHpPercent', '50|1|crit|0|0|1|50', '狂血', '生命值越低暴击率越高', { ...LOW_HP, ...BLOOD_MAD }),
  tcoSkillBloodMad: buff('AddBuffOnCondition', 'tcoSkillBloodMad_buff|hpLower:50', '狂血', '生命低于50%后，生命值越低暴击率越高', { ...RED, ...BLOOD_MAD, ...ONCE }),
  tcoAttackSkillSpeedUp: buff('AddUltEnergyOnEvent', 'ON_HIT_TARGET_CRIT|0.5', '聚能', '暴击时恢复0.5%能量', { ...RED, ...ONCE }),
  tcoResurrection: buff('AddBuffOnEvent', 'ON_HP_OVER|resurrection|1', '回生', '被击败时恢复100%生命值（使用一次后消失）', { ...ONCE, overFlag: 'tcoResurrection', showCount: 1, icon: 'buff/Tco_Resurrection' }),
  tcoOnStart: hidden('BuffProperty', 'tcoOnStart|0|1', ONCE),
});
