// All attacks that deal damage: area, targets, strength, visual effects and sounds.
import { enemyAttacks } from './enemyAttacks';

/**
 * The finished form of an attack, as toRow returns it. Optional fields that neither a base nor the
 * attack sets are missing from the row rather than 0, so code that reads them has to supply its
 * own default.
 */
export interface DamageEffectRow {
  /**
   * Tells these rows apart from those of BuffEffectConfig, which carry 'buff' in the same field.
   */
  effectType: 'damage';
  /**
   * Seen from the attacker: attacks of heroes, enemies and bosses all carry 'enemy', so it means
   * the other side and not the enemy characters.
   */
  targetType: 'enemy';
  /** Relative to the attacker; x points forward. */
  range: string;
  damageType?: 'physic' | 'magic';
  /** Whether the attack also hits targets in the air, on the ground, and without health. */
  floatTarget?: number;
  downTarget?: number;
  deadTarget?: number;
  /** Knockback in the direction the attacker faces, instead of away from the attacker. */
  isFixDir?: number;
  /**
   * Hero attacks that spread LIGHT set this to 0 explicitly. Leaving it out there would bring back
   * the 1 from BASIC.
   */
  resetRepel?: number;
  /**
   * The one multiplier that is required. BASIC, SKILL and BURN don't contain it, so each attack
   * built on them has to choose its own strength, while ENEMY and BOSS start from 1.
   */
  attackMulti: number;
  critMulti?: number;
  repelMulti?: number;
  strikeMulti?: number;
  stiffMulti?: number;
  /**
   * Among the hero's attacks, the combo hits set it and the ult hits leave it out, so an ult has
   * no energy value of its own.
   */
  ultEnergy?: number;
  hitEffect?: string;
  effectAngleMin?: number;
  effectAngleMax?: number;
  soundEffect?: string;
  pauseTime?: number;
  maxPauseTime?: number;
  /**
   * Filled in by toRow, with 0 or not at all.
   */
  blurTime?: number;
  /** Screen shake: above 0 horizontal, below 0 vertical. */
  shake?: number;
  damageNumEffect?: string;
  /**
   * Filled in by toRow from damageNumEffect, so it can't be set for a single attack.
   */
  damageCritEffect?: string;
  tags?: string;
  /**
   * Attacks with the same label belong to one source: the falling stele and its wave share one,
   * and so do all combo and ult hits through BASIC.
   */
  damagesStatisticsTag?: string;
  realDamageMulti?: number;
  cantBeDodge?: number;
  ignoreBarrier?: number;
}

/**
 * Leaves out the four fields that toRow adds. Writing one of them directly in an attack is a
 * compile error, which matters because toRow spreads the attack after its own constants.
 */
type Attack = Omit<DamageEffectRow, 'effectType' | 'targetType' | 'blurTime' | 'damageCritEffect'>;

// Common visual effects and sounds.
const LIGHT = { hitEffect: 'battle_effect_hit_3', effectAngleMin: 30, effectAngleMax: 60, pauseTime: 0.02, tags: 'normal' };
/**
 * For attacks of enemies. The narrow angles from 80 to 100 come with it, unlike in THUD.
 */
const PUNCH = { hitEffect: 'battle_effect_hit_4', soundEffect: 'hit_fist_1', effectAngleMin: 80, effectAngleMax: 100 };
/**
 * PUNCH without the angles, so that the full circle from SKILL survives when this is spread after
 * it. SLASH leaves them out for the same reason.
 */
const THUD = { hitEffect: 'battle_effect_hit_4', soundEffect: 'hit_fist_1' };
const SLASH = { hitEffect: 'battle_effect_hit_1', soundEffect: 'hit_cut_mid_3' };
/**
 * Burning ground and flames. The factors of 0.001 make knockback and stagger negligible without
 * being zero. There is no floatTarget, hit effect or sound, and attackMulti comes from each
 * attack, from 0.1 to 1.
 */
const BURN = { range: 'rect|-75|-50|150|100', downTarget: 1, resetRepel: 1, repelMulti: 0.001, strikeMulti: 0.001, stiffMulti: 0.001, pauseTime: 0, maxPauseTime: 0 };
/**
 * Turns on all three target flags. Attacks without it set the flags they need one by one, and
 * mostly leave out deadTarget.
 */
const ANYONE = { floatTarget: 1, downTarget: 1, deadTarget: 1 };

/**
 * All hero attacks start from this. It has no pauseTime, so LIGHT or the attack itself provides
 * one. LIGHT has to follow it: it then replaces the hit effect, the angles and the tags, turning
 * 'normal|super' into 'normal', while the sound, maxPauseTime 1 and strikeMulti 10 remain.
 */
const BASIC = { floatTarget: 1, resetRepel: 1, strikeMulti: 10, hitEffect: 'battle_effect_hit_2', effectAngleMin: 50, effectAngleMax: 70, soundEffect: 'hit_cut_mid_1', maxPauseTime: 1, tags: 'normal|super', damagesStatisticsTag: '普通攻击' };
/**
 * Both pause times are 0, so these hits don't freeze the attacker. The zero still counts as set in
 * toRow. Poison attacks replace the damage number but keep the rest.
 */
const ENEMY = { floatTarget: 1, resetRepel: 1, attackMulti: 1, pauseTime: 0, maxPauseTime: 0, damageNumEffect: 'HeroDamageNum' };
/**
 * A complete attack by itself, so the rows below state just what differs.
 * boss_beast_chimpanzee_attack_1_damage is the exception to the zero pause: it sets 0.1 with a
 * maximum of 1.
 */
const BOSS = { range: 'rect|-150|-100|300|200', floatTarget: 1, resetRepel: 1, attackMulti: 1, repelMulti: 1, hitEffect: 'battle_effect_hit_4', effectAngleMin: 80, effectAngleMax: 100, soundEffect: 'hit_fist_1', pauseTime: 0, maxPauseTime: 0, shake: 10, damageNumEffect: 'HeroDamageNum' };
// Objects created by skills: nails, flames, falling stones.
const SKILL = { critMulti: 0.001, effectAngleMin: 0, effectAngleMax: 360 };

/**
 * Later spreads win, so bases go from general to specific and the attack's own values come last:
 * the first combo hit gets strikeMulti 10 from BASIC and ends with 1. The rows for enemyAttacks
 * are generated with "_damage" added to the id; entries whose effect is a string get no row here.
 * By the same rule, a generated row would replace one of the same id above it, and be replaced by
 * one below it.
 */
const attacks: Record<string, Attack> = {
  test_hero_1_attack_1_damage: { ...BASIC, ...LIGHT, range: 'rect|-30|-150|250|300', damageType: 'physic', isFixDir: 1, resetRepel: 0, attackMulti: 1, repelMulti: 1, strikeMulti: 1, ultEnergy: 100 },
  test_hero_1_attack_2_damage: { ...BASIC, range: 'rect|-30|-150|250|300', damageType: 'physic', isFixDir: 1, attackMulti: 1, repelMulti: 4, ultEnergy: 100, hitEffect: 'battle_effect_hit_3', effectAngleMin: 120, effectAngleMax: 150, pauseTime: 0.02, tags: 'normal' },
  test_hero_1_attack_3_damage: { ...BASIC, ...LIGHT, range: 'rect|-30|-150|250|300', damageType: 'physic', isFixDir: 1, resetRepel: 0, attackMulti: 0.25, repelMulti: 1, ultEnergy: 30 },
  test_hero_1_attack_3_2_damage: { ...BASIC, ...ANYONE, range: 'rect|-30|-150|250|300', damageType: 'physic', isFixDir: 1, attackMulti: 1.5, repelMulti: 6, ultEnergy: 100, pauseTime: 0.1 },
  test_hero_1_attack_3_3_damage: { ...BASIC, ...ANYONE, range: 'rect|-30|-150|300|300', damageType: 'physic', isFixDir: 1, attackMulti: 1, repelMulti: 6, ultEnergy: 40, pauseTime: 0.2, shake: 20 },
  test_hero_1_attack_ult_1_1_damage: { ...BASIC, ...LIGHT, ...ANYONE, range: 'rect|-150|-100|300|200', isFixDir: 1, resetRepel: 0, attackMulti: 1, repelMulti: 1 },
  test_hero_1_attack_ult_1_2_damage: { ...BASIC, ...ANYONE, range: 'rect|-30|-100|500|200', isFixDir: 1, attackMulti: 4, repelMulti: 4, pauseTime: 0.2, shake: 20 },
  test_hero_1_attack_ult_2_1_damage: { ...BASIC, ...LIGHT, ...ANYONE, range: 'rect|-300|-200|600|400', resetRepel: 0, attackMulti: 1, repelMulti: 1, shake: 10 },
  test_hero_1_attack_ult_2_2_damage: { ...BASIC, ...ANYONE, range: 'rect|-400|-300|800|600', attackMulti: 4, repelMulti: 10, pauseTime: 0.5, shake: 20 },
  test_hero_1_attack_ult_3_1_damage: { ...BASIC, ...ANYONE, range: 'rect|-30|-300|1000|600', isFixDir: 1, attackMulti: 15, critMulti: 999999, repelMulti: 10, pauseTime: 0.6, shake: 20 },
  test_hero_1_attack_ult_3_2_damage: { ...BASIC, ...ANYONE, range: 'rect|-30|-300|1000|600', isFixDir: 1, attackMulti: 1.2, repelMulti: 10, pauseTime: 0.1, shake: 10 },
  summon_landnail_damage: { ...SKILL, ...THUD, range: 'circle|0|0|100', floatTarget: 1, attackMulti: 3, repelMulti: 5, strikeMulti: 10, shake: 10, tags: 'mgc', damagesStatisticsTag: '裂地尖刺' },
  skilleffect_MeteoriteStele_damage: { ...SKILL, ...THUD, ...ANYONE, range: 'circle|0|0|150', attackMulti: 1, repelMulti: 2, strikeMulti: 10, shake: 10, damageNumEffect: 'SkillDamageNum_fire', tags: 'mgc|fire', damagesStatisticsTag: '陨火石碑' },
  skilleffect_MeteoriteStele_wave_damage: { ...SKILL, ...THUD, ...ANYONE, range: 'circle|0|0|320', attackMulti: 1, repelMulti: 3, strikeMulti: 10, shake: 10, damageNumEffect: 'SkillDamageNum_fire', tags: 'mgc|fire', damagesStatisticsTag: '陨火石碑' },
  skilleffect_BlastBlade_damage: { ...SKILL, ...SLASH, ...ANYONE, range: 'circle|0|0|200', damageType: 'magic', attackMulti: 0.4, repelMulti: 4, strikeMulti: 1, shake: 10, damageNumEffect: 'SkillDamageNum_wind', tags: 'mgc|wind', damagesStatisticsTag: '疾风爆刃' },
  skilleffect_BlastBlade_wave_damage: {
    ...SKILL,
    ...ANYONE,
    range: 'circle|0|0|400',
    damageType: 'magic',
    attackMulti: 0.8,
    repelMulti: 5,
    strikeMulti: 10,
    hitEffect: 'battle_effect_hit_2',
    soundEffect: 'hit_cut_mid_1',
    shake: 10,
    damageNumEffect: 'SkillDamageNum_wind',
    tags: 'mgc|wind',
    damagesStatisticsTag: '疾风爆刃',
  },
  skilleffect_IcePoetry_damage: { ...SKILL, ...THUD, ...ANYONE, range: 'circle|0|0|150', damageType: 'magic', attackMulti: 3, repelMulti: 5, strikeMulti: 10, shake: 10, damageNumEffect: 'SkillDamageNum_ice', tags: 'mgc|ice', damagesStatisticsTag: '冰之诗' },
  ...Object.fromEntries(Object.entries(enemyAttacks).flatMap(([id, { effect }]) => (typeof effect === 'string' ? [] : [[`${id}_damage`, { ...ENEMY, ...PUNCH, ...effect }]]))),
  enemy_stone_magicunit_damage: { ...ENEMY, ...PUNCH, range: 'circle|0|0|80', repelMulti: 1.5 },
  enemy_poisonball_magicunit_damage: { ...ENEMY, ...PUNCH, range: 'circle|0|0|80', repelMulti: 0.1, damageNumEffect: 'SkillDamageNum_poison' },
  enemy_poisonmire_magicunit_damage: { ...ENEMY, range: 'circle|0|0|80', damageType: 'magic', attackMulti: 0.1, repelMulti: 0.1, damageNumEffect: 'SkillDamageNum_poison' },
  enemy_poisonmire_2_magicunit_damage: { ...ENEMY, range: 'circle|0|0|120', damageType: 'magic', attackMulti: 0.1, repelMulti: 0.1, damageNumEffect: 'SkillDamageNum_poison' },
  boss_beast_boarking_attack_1_damage: { ...BOSS, range: 'rect|-100|-100|300|200' },
  boss_beast_boarking_attack_2_1_damage: { ...BOSS, attackMulti: 0.6 },
  boss_beast_boarking_attack_2_2_damage: { ...BOSS, shake: 20 },
  boss_beast_boarking_attack_3_1_damage: { ...BOSS, attackMulti: 0.3 },
  boss_beast_boarking_attack_3_2_damage: { ...BOSS, shake: 20 },
  boss_beast_chimpanzee_attack_1_damage: { ...BOSS, range: 'rect|0|-100|200|200', isFixDir: 1, repelMulti: 4, pauseTime: 0.1, maxPauseTime: 1 },
  boss_beast_chimpanzee_attack_2_damage: { ...BOSS, range: 'rect|-100|-100|500|200', attackMulti: 0.5, repelMulti: 2 },
  boss_beast_chimpanzee_attack_3_damage: { ...BOSS, range: 'circle|0|0|150', attackMulti: 1.5, repelMulti: 2 },
  hero_1_chiying_blade_damage_1: { ...SKILL, ...SLASH, range: 'rect|50|-50|100|100', floatTarget: 1, downTarget: 1, isFixDir: 1, resetRepel: 1, attackMulti: 0.05, repelMulti: 4, strikeMulti: 10, tags: 'mgc', damagesStatisticsTag: '赤影之刃' },
  hero_1_chiying_blade_fire_damage_1: { ...SKILL, ...BURN, attackMulti: 0.1, tags: 'mgc', damagesStatisticsTag: '赤影余焰' },
  skilleffect_fire_damage: { ...SKILL, ...BURN, attackMulti: 0.5, damageNumEffect: 'SkillDamageNum_fire', tags: 'mgc|fire|natureFire', damagesStatisticsTag: '燃烧' },
  skilleffect_fire_swordspray_damage: { ...SKILL, ...SLASH, range: 'rect|50|-50|100|100', floatTarget: 1, downTarget: 1, isFixDir: 1, resetRepel: 1, attackMulti: 1.5, repelMulti: 4, strikeMulti: 10, damageNumEffect: 'SkillDamageNum_fire', tags: 'mgc|fire', damagesStatisticsTag: '烈焰风刃' },
  skilleffect_whirlblade_damage: { ...SKILL, ...SLASH, range: 'circle|0|0|200', floatTarget: 1, downTarget: 1, isFixDir: 1, resetRepel: 1, attackMulti: 0.25, strikeMulti: 10, damageNumEffect: 'SkillDamageNum_blood', tags: 'mgc', damagesStatisticsTag: '旋风刀轮' },
  summon_lighting_damage: { ...SKILL, ...THUD, range: 'circle|0|0|100', floatTarget: 1, downTarget: 1, attackMulti: 6, repelMulti: 0.001, shake: -5, damageNumEffect: 'SkillDamageNum_lighting', tags: 'mgc|elec', damagesStatisticsTag: '雷电风暴' },
  summon_meteorite_damage: { ...SKILL, ...THUD, range: 'circle|0|0|100', floatTarget: 1, downTarget: 1, attackMulti: 4, repelMulti: 0.001, strikeMulti: 3, shake: -5, damageNumEffect: 'SkillDamageNum_fire', tags: 'mgc|fire', damagesStatisticsTag: '陨石雨' },
  summon_lightball_damage: { ...SKILL, ...THUD, range: 'circle|0|0|100', floatTarget: 1, attackMulti: 6, repelMulti: 0.001, shake: -5, damageNumEffect: 'SkillDamageNum_lighting', tags: 'mgc|elec', damagesStatisticsTag: '雷光球' },
  summon_lightball_small_damage: { ...SKILL, ...THUD, range: 'circle|0|0|80', floatTarget: 1, attackMulti: 8, repelMulti: 0.001, shake: -5, damageNumEffect: 'SkillDamageNum_lighting', tags: 'mgc|elec', damagesStatisticsTag: '雷光球' },
  summon_fallsword_damage: { ...SKILL, ...THUD, range: 'circle|0|0|100', floatTarget: 1, attackMulti: 1, repelMulti: 0.001, shake: -5, tags: 'mgc', damagesStatisticsTag: '白骨之刺' },
  skilleffect_fire_damage2: { ...SKILL, ...BURN, attackMulti: 1, damageNumEffect: 'SkillDamageNum_fire', tags: 'fire' },
};

/** Critical hits use the same damage number, and no attack blurs the screen. */
function toRow(attack: Attack): DamageEffectRow {
  // Builds a new object, so the fields added below don't end up in attacks.
  const row: DamageEffectRow = { effectType: 'damage', targetType: 'enemy', ...attack };
  // Without a damage number the key stays absent instead of holding undefined:
  // summon_landnail_damage gets no damageCritEffect, while skilleffect_IcePoetry_damage gets
  // 'SkillDamageNum_ice' in both fields.
  if (attack.damageNumEffect !== undefined) row.damageCritEffect = attack.damageNumEffect;
  // Compares with undefined because 0 is a valid pause: enemy attacks with pauseTime 0 get
  // blurTime 0 too, and a truthiness test would skip them. Attacks without a pauseTime, such as
  // summon_lighting_damage, get no blurTime.
  if (attack.pauseTime !== undefined) row.blurTime = 0;
  return row;
}

/**
 * Ids and their order are kept. This runs while the module loads, and attacks has read
 * enemyAttacks by then, so that module must not import this one back: in such a cycle its table
 * might not be initialized yet.
 */
export const DamageEffectConfig: Record<string, DamageEffectRow> = Object.fromEntries(Object.entries(attacks).map(([id, attack]) => [id, toRow(attack)]));
