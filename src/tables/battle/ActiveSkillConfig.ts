// Skills that the hero picks up during a run and casts by button. Offers are drawn by position, so the order matters.
import { later } from '../table';

/**
 * A finished row as the game reads it, with three numbered fields for effects and texts instead of
 * the lists that the table below is written in. toRow makes the conversion and fills in the fields
 * that are equal for all skills.
 */
export interface ActiveSkillRow {
  name: string;
  /** Frame colour of the card and the button. */
  color: string;
  /** Only offered after this main stage has been cleared. */
  unlockStage?: number;
  /** Picking it requires a reward video. */
  isVideo?: number;
  /** 0: never offered at random. */
  valid: number;
  /**
   * 0 for three of the four trial skills and 1 for every other skill.
   */
  costPoint: number;
  cd: number;
  icon: string;
  /**
   * Does not say whom the effect hurts: act_skill_LightBall and act_skill_IcePoetry use 'self'
   * although their texts promise damage to enemies, since they are cast around the hero.
   */
  targetType: 'enemy' | 'self';
  skillAnim: string;
  isAimTarget?: number;
  /**
   * Set to 3 by toRow, to match the three numbered effect and text fields. A higher value would
   * need further fields here and in toRow.
   */
  maxLevel: number;
  /**
   * Id of the effect cast at level 1. If a skill lists a single effect, all three fields hold the
   * same id.
   */
  attackEffect1: string;
  attackEffect2: string;
  attackEffect3: string;
  /**
   * May contain rich text colour tags, as in the texts of the trial skills, so it is not plain
   * text to measure or cut.
   */
  desc1: string;
  desc2: string;
  desc3: string;
  floatTarget: number;
  /**
   * The same for every skill, act_skill_Invincible included, so it cannot be used to tell damaging
   * skills from protective ones.
   */
  effectType: 'damage';
  /**
   * A shape name, then x, y, width and height relative to the caster, separated by bars.
   */
  range: string;
  /**
   * Element or kind of the damage. Skills whose texts name no element, such as act_skill_BoneNail,
   * leave it out.
   */
  damageTags?: string;
}

/** Effects and texts by level. The last entry also applies to higher levels. */
type Skill = Omit<ActiveSkillRow, 'maxLevel' | 'floatTarget' | 'effectType' | `${'attackEffect' | 'desc'}${1 | 2 | 3}`> & { effects: string[]; descs: string[] };

/**
 * Shared start of the a_test_ skills; valid 0 keeps them out of the random offers. The range
 * reaches from 30 to 170 in x and from -75 to 75 in y, so it lies on one side of the caster. It is
 * spread first, so a skill can override any of these values.
 */
const TRIAL = { valid: 0, unlockStage: 1, range: 'rect|30|-75|140|150' };
/**
 * Shared start of the skills that can be offered. The range is a square of 400 by 400 centred on
 * the caster, from -200 to 200 on both axes, so it covers both sides, unlike that of TRIAL.
 */
const SKILL = { valid: 1, unlockStage: 0, range: 'rect|-200|-200|400|400' };

/**
 * The order of the keys here becomes the order of the rows, because Object.entries and
 * Object.fromEntries keep insertion order for such ids. An id made of digits alone would break
 * this, since JavaScript puts integer keys first. Inserting or moving a skill shifts the position
 * of those after it.
 */
const skills = (): Record<string, Skill> => ({
  a_test_01: {
    ...TRIAL,
    name: '旋转刀刃',
    color: 'green',
    icon: 'test01',
    isVideo: 0,
    costPoint: 0,
    cd: 5,
    skillAnim: 'attack_1',
    targetType: 'enemy',
    damageTags: 'blade',
    effects: ['tcoSummonWhirlBlade'],
    descs: ['召唤一个<color=#FF4545>1级</color>旋转刀刃', '召唤一个<color=#FF4545>2级</color>旋转刀刃', '召唤一个<color=#FF4545>3级</color>旋转刀刃'],
  },
  a_test_02: { ...TRIAL, name: '飞锯', color: 'red', icon: 'test02', isVideo: 0, costPoint: 0, cd: 5, skillAnim: 'attack_1', targetType: 'enemy', effects: ['tcoSummonSaw'], descs: ['召唤一个<color=#FF4545>1级</color>飞锯', '召唤一个<color=#FF4545>2级</color>飞锯', '召唤一个<color=#FF4545>3级</color>飞锯'] },
  a_test_03: {
    ...TRIAL,
    name: '陨石雨',
    color: 'yellow',
    icon: 'test03',
    costPoint: 1,
    cd: 2,
    skillAnim: 'attack_1',
    targetType: 'enemy',
    damageTags: 'fire',
    effects: ['tcoSummonMeteoriteRain_generator'],
    descs: ['召唤一个<color=#FF4545>1级</color>陨石雨', '召唤一个<color=#FF4545>2级</color>陨石雨', '召唤一个<color=#FF4545>3级</color>陨石雨'],
  },
  a_test_04: { ...TRIAL, name: '无敌护盾', color: 'blue', icon: 'test04', costPoint: 0, cd: 5, skillAnim: 'attack_1', targetType: 'enemy', effects: ['invincible5s'], descs: ['召唤一个<color=#FF4545>1级</color>无敌护盾', '召唤一个<color=#FF4545>2级</color>无敌护盾', '召唤一个<color=#FF4545>3级</color>无敌护盾'] },
  act_skill_MeteoriteRain: {
    ...SKILL,
    name: '陨石雨',
    color: 'red',
    icon: 'skill/act_MeteoriteRain',
    isVideo: 1,
    costPoint: 1,
    cd: 8,
    skillAnim: 'castspell_3',
    targetType: 'enemy',
    damageTags: 'fire',
    effects: ['tcoSummonMeteoriteRain_generator'],
    descs: ['短时间内召唤出大量陨石雨轰击敌人造成火系伤害，并留下持续燃烧的火焰'],
  },
  act_skill_LightningStorm: { ...SKILL, name: '雷电风暴', color: 'purple', icon: 'skill/act_LightningStorm', isVideo: 1, costPoint: 1, cd: 6, skillAnim: 'castspell_3', targetType: 'enemy', damageTags: 'electric', effects: ['tcoSummonFiveLighting_generator'], descs: ['在身边接连降下落雷，轰击周围的敌人造成雷系伤害'] },
  act_skill_BoneNail: { ...SKILL, name: '白骨之刺', color: 'brown', icon: 'skill/act_BoneNail', isVideo: 0, costPoint: 1, cd: 6, skillAnim: 'castspell_3', targetType: 'enemy', effects: ['summon_skilleffect_bonenail_generator'], descs: ['召唤大量骨刺接连坠落，刺穿前方的敌人'] },
  act_skill_Invincible: { ...SKILL, name: '无敌', color: 'brown', icon: 'skill/act_Invincible', isVideo: 0, costPoint: 1, cd: 5, skillAnim: 'castspell_3', targetType: 'self', effects: ['invincible2s'], descs: ['释放一个无敌护盾，在接下来的2秒内免疫一切物理伤害', '释放一个无敌护盾，在接下来的5秒内免疫一切物理伤害'] },
  act_skill_FireWindblade: { ...SKILL, name: '烈焰风刃', color: 'red', icon: 'skill/act_FireWindblade', isVideo: 1, costPoint: 1, cd: 3, skillAnim: 'castspell_2', targetType: 'enemy', damageTags: 'fire', effects: ['tcoSummonSwordWind_ud_fire'], descs: ['向前挥出三道燃烧的风刃，对沿途的敌人造成火系伤害'] },
  act_skill_WheelBlade: { ...SKILL, name: '旋风刀轮', color: 'brown', icon: 'skill/act_WheelBlade', isVideo: 0, costPoint: 1, cd: 3, skillAnim: 'castspell', targetType: 'self', effects: ['tcoSummonWhirlBlade_lv4'], descs: ['召唤环绕自身的旋转刀轮，持续切割靠近的敌人'] },
  act_skill_LandNail: { ...SKILL, name: '裂地尖刺', color: 'brown', icon: 'skill/act_BoneNail', isVideo: 0, costPoint: 1, cd: 4, skillAnim: 'castspell_3', targetType: 'enemy', effects: ['summon_skilleffect_landnail_8anl_generator', 'summon_skilleffect_landnail_generator'], descs: ['大量尖刺破土而出，击穿四周的敌人'] },
  act_skill_LightBall: { ...SKILL, name: '雷光球', color: 'purple', icon: 'skill/act_LightBall', isVideo: 1, costPoint: 1, cd: 6, skillAnim: 'castspell_3', targetType: 'self', damageTags: 'electric', effects: ['summon_skilleffect_lightball_6'], descs: ['在身边布下六颗雷光球，敌人靠近时爆炸并造成雷系伤害'] },
  act_skill_MeteoriteStele: { ...SKILL, name: '陨火石碑', color: 'red', icon: 'skill/act_MeteoriteStele', isVideo: 1, costPoint: 1, cd: 8, skillAnim: 'castspell_3', targetType: 'self', damageTags: 'fire', effects: ['summon_skilleffect_MeteoriteStele'], descs: ['召唤一座燃烧的石碑砸向前方，造成火系伤害并点燃地面'] },
  act_skill_BlastBlade: { ...SKILL, name: '疾风爆刃', color: 'green', icon: 'skill/act_BlastBlade', isVideo: 1, costPoint: 1, cd: 6, skillAnim: 'castspell_3', targetType: 'self', damageTags: 'wind', effects: ['summon_skilleffect_BlastBlade'], descs: ['放出旋转的风刃持续切割敌人，最后猛烈爆开，造成风系伤害'] },
  act_skill_IcePoetry: { ...SKILL, name: '冰之诗', color: 'blue', icon: 'skill/act_IcePoetry', isVideo: 1, costPoint: 1, cd: 8, skillAnim: 'castspell_3', targetType: 'self', damageTags: 'ice', effects: ['summon_skilleffect_IcePoetry_generator'], descs: ['召唤寒冰接连落在四周，对砸中的敌人造成冰系伤害'] },
});

/**
 * Turns the two lists into numbered fields and adds the constants. act_skill_LandNail has two
 * effects and one text: level 1 gets the _8anl_ effect, levels 2 and 3 both get the second one,
 * and all three descriptions are the same text.
 */
function toRow({ effects, descs, ...skill }: Skill): ActiveSkillRow {
  // Levels count from 1, and the minimum holds a high level at the last entry: level 3 of a list
  // of two reads index 1. An empty list would read index -1 and give undefined, which the
  // exclamation mark hides from the type checker, so each skill needs at least one effect and one
  // text.
  const at = (texts: string[], level: number): string => texts[Math.min(level, texts.length) - 1]!;
  // The lists were taken out by the destructuring above, so they don't appear in the row.
  return {
    ...skill,
    maxLevel: 3,
    floatTarget: 1,
    effectType: 'damage',
    attackEffect1: at(effects, 1),
    attackEffect2: at(effects, 2),
    attackEffect3: at(effects, 3),
    desc1: at(descs, 1),
    desc2: at(descs, 2),
    desc3: at(descs, 3),
  };
}

/**
 * The rows are built inside the callback, so nothing here runs until later calls it. The id exists
 * only as the key; a row does not carry it.
 */
export const ActiveSkillConfig: Record<string, ActiveSkillRow> = later(() => Object.fromEntries(Object.entries(skills()).map(([id, skill]) => [id, toRow(skill)])));
