// Functions that create rows of `BuffConfig`. Most buffs belong to families that differ by a number. Descriptions use
// the same numbers as the effects, so that they always match.
import type { BuffRow } from './BuffConfig';

export type Extra = Omit<BuffRow, 'component' | 'params'>;
export type Buffs = Record<string, BuffRow>;

/** Name of a property in descriptions, unit of a flat change (default: percent), and short name for titles. */
const WORDS: Record<string, [subject: string, unit?: string, title?: string]> = {
  attack: ['攻击力', '点', '攻击'],
  maxHp: ['最大生命', '点', '生命'],
  defence: ['防御力', '点', '防御'],
  crit: ['暴击率', '%', '暴击'],
  dodge: ['闪避率', '%', '闪避'],
  damageReduction: ['伤害减免', '%', '减伤'],
  damageDeepen: ['受到的伤害'],
  allDamageMulti: ['造成的所有伤害', '%', '伤害'],
  normalDamageMulti: ['普通攻击伤害', '%', '普攻'],
  bladeDamageMulti: ['刀刃伤害'],
  skillDamageMulti: ['技能伤害'],
  mgcDamageMulti: ['魔法伤害'],
  fireDamageMulti: ['火焰伤害'],
  iceDamageMulti: ['寒冰伤害'],
  elecDamageMulti: ['雷电伤害'],
  electricDamageMulti: ['雷电伤害'],
  windDamageMulti: ['飓风伤害'],
  drgDamageMulti: ['对龙族的伤害'],
  bossDamageMulti: ['对首领的伤害'],
  critDamageMulti: ['暴击伤害'],
  critDamageOffset: ['暴击伤害', '点'],
  bladeDamageReduction: ['刀刃抵抗'],
  skillDamageReduction: ['技能抵抗'],
  mgcDamageReduction: ['魔法抵抗'],
  fireDamageReduction: ['火焰抵抗'],
  iceDamageReduction: ['寒冰抵抗'],
  elecDamageReduction: ['雷电抵抗'],
  windDamageReduction: ['飓风抵抗'],
  healEnhance: ['治疗效果'],
  runVelocity: ['移动速度', '点', '移速'],
  fireDuration: ['火焰时间', '秒'],
  ultEnergyMulti: ['技能点获得速度', '%', '专注'],
  skillEnergyUnit: ['技能点所需能量'],
  ultDamageMulti: ['必杀技伤害'],
  ult01Multi: ['必杀技伤害'],
  ult03Multi: ['必杀技伤害'],
  ultAttackTimes02: ['必杀技攻击次数', '次'],
  ultDuration04: ['必杀技时间', '秒'],
  ultDuration08: ['必杀技时间', '秒'],
};

export const buff = (component: string, params: string, name: string, desc: string, extra: Extra = {}): BuffRow => ({ component, params, name, desc, ...extra });
/** Buff of equipment. Has no name, because the list of equipment only shows descriptions. */
export const worn = (component: string, params: string, desc: string, extra: Extra = {}): BuffRow => ({ component, params, desc, ...extra });
/** Internal part of another buff, never shown to the player. */
export const hidden = (component: string, params: string, extra: Extra = {}): BuffRow => ({ component, params, ...extra });

/** Verbs that depend on the unit; the default is "提升". */
const RAISED: Record<string, string> = { 秒: '延长', 次: '增加' };

/** Changes a property by a percentage or a flat amount while the buff lasts. */
export function wornChange(property: string, percent: number, flat: number, extra: Extra = {}): BuffRow {
  const [subject, unit = '%'] = WORDS[property]!;
  const amount = percent || flat;
  const verb = amount < 0 ? '降低' : (RAISED[unit] ?? '提升');
  const time = extra.duration ? `，持续${extra.duration}秒` : '';
  return worn('BuffProperty', `${property}|${percent}|${flat}`, `${subject}${verb}${Math.abs(amount)}${percent ? '%' : unit}${time}`, extra);
}

export function change(property: string, percent: number, flat: number, extra: Extra = {}): BuffRow {
  const [subject, , title = subject] = WORDS[property]!;
  return { name: `${title}${(percent || flat) < 0 ? '降低' : '提升'}`, ...wornChange(property, percent, flat, extra) };
}

/** Turns a state on while the buff lasts, such as invincible or unstoppable. */
export const state = (property: string, name: string, desc: string, extra: Extra = {}): BuffRow => buff('BuffProperty', `${property}|0|1`, name, extra.duration ? `${extra.duration}秒内${desc}` : desc, extra);

export const heal = (percent: number, extra: Extra = {}): BuffRow => buff('BuffHeal', `${percent}|0`, '治疗', `恢复${percent}%生命值`, { effectId: 'battle_effect_heal', ...extra });

export const wornHealEachSecond = (percent: number, extra: Extra = {}): BuffRow => worn('IntervalRecover', `1|${percent}|0|battle_effect_circulation`, `每秒恢复${percent}%生命值${extra.duration ? `，持续${extra.duration}秒` : ''}`, extra);
export const healEachSecond = (percent: number, extra: Extra = {}): BuffRow => ({ name: '自愈', ...wornHealEachSecond(percent, extra) });

/** Purely visual. */
export const look = (effectId: string, name: string): BuffRow => buff('BuffProperty', 'attack|0|0', name, `被${name}缠绕`, { effectId });

/** Creates buffs whose ids differ only by a number. */
export function family(id: string, numbers: number[], make: (n: number) => BuffRow, end = ''): Buffs {
  return Object.fromEntries(numbers.map((n) => [`${id}${n}${end}`, make(n)]));
}

export const ONCE = { maxCount: 1 };
export const FIVE = { maxCount: 5 };
export const RED = { effectId: 'battle_effect_powerup_r' };
export const YELLOW = { effectId: 'battle_effect_powerup_y' };
export const DEFEND_UP = { effectId: 'defend_up' };
export const DODGE_UP = { effectId: 'dodge_up' };
export const SPEED_UP = { effectId: 'speed_up' };
export const HEALTH_UP = { effectId: 'health_up' };
export const CRIT_UP = { effectId: 'crit_up' };
export const ATTACK_ICON = { icon: 'icon_attack' };
export const HP_ICON = { icon: 'icon_hp' };
export const HEAL_ICON = { icon: 'icon_healfull' };
export const SHIELD_ICON = { icon: 'buff/Tco_SkillGoldShield' };
export const SHIELD = { effectId: 'InvincibleSheildloop' };
export const TIMER = { isResetDuration: 1, maxCount: 1, showDuration: 1 };
