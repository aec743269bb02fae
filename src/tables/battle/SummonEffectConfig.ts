// Attack effects that summon a magic unit or a character instead of dealing damage.

export interface SummonEffectRow {
  /**
   * Repeats the key under which the row is stored. Skills and magic units refer to it in their
   * effect lists.
   */
  id: string;
  effectType: string;
  /** "self": summons appear around the caster; "enemy": around the caster's enemies. */
  targetType: string;
  /**
   * A shape around the caster in the notation of `summonRange`. It is separate from that field,
   * which places the summons once the target is known.
   */
  range: string;
  floatTarget: number;
  downTarget: number;
  ignoreBarrier?: number;
  /**
   * Limits targets, not summons. The magic rows set it to 1, yet `summon_skilleffect_fire_piece`
   * still yields seven units, one for each point of its `summonRange`.
   */
  targetCount?: number;
  /**
   * Set on the rows whose `range` is the single point `point|0|0`, and absent on the others.
   */
  isRandomTarget?: number;
  /**
   * Either "magic" or "character", which decides what kind of id `summonRole1` holds.
   */
  summonType: string;
  /**
   * For "magic" this is an id of MagicUnitConfig and must exist there. For "character" it names a
   * character, such as `summon_hero_1`.
   */
  summonRole1: string;
  /** Points and circles relative to the target, joined by "&". Each gets one summon. */
  summonRange: string;
  /**
   * Written as a fraction, not out of 100 like `hp` in SkillSeriesConfig: magic units have 1, the
   * illusion of the hero 0.1.
   */
  attackPercent?: number;
  critPercent?: number;
  repelPercent?: number;
  strikePercent?: number;
  stiffPercent?: number;
  /**
   * A fraction as well, given for the slime tentacle as 0.2. The magic rows have none.
   */
  maxHpPercent?: number;
  /**
   * Set to 6 for the hero illusion. The magic rows leave it out, since such a unit acts during its
   * animation.
   */
  lifeTime?: number;
  summonCount?: number;
  summonAnchor?: string;
  levelKey?: string;
  buffList?: string;
  comeOutAnim?: string;
}

/**
 * Builds a record with a single entry, ready to be spread into the table. Taking the key and the
 * `id` field from the same argument keeps the two equal. The parameters are the parts that differ
 * between magic rows; the rest is fixed in the body, so a row that needs another value there has
 * to be written out as an object.
 */
function magic(id: string, targetType: string, range: string, summonRole1: string, summonRange: string, isRandomTarget?: number): Record<string, SummonEffectRow> {
  // Floating and downed targets are accepted and barriers ignored, and the attack, critical and
  // repel factors are 1. `strikePercent`, `stiffPercent` and `lifeTime` stay unset.
  const row: SummonEffectRow = { id, effectType: 'summon', targetType, range, floatTarget: 1, downTarget: 1, ignoreBarrier: 1, targetCount: 1, summonType: 'magic', summonRole1, summonRange, attackPercent: 1, critPercent: 1, repelPercent: 1 };
  // Added only when given, so that the other rows lack the property instead of holding it as
  // undefined.
  if (isRandomTarget) row.isRandomTarget = isRandomTarget;
  return { [id]: row };
}

/**
 * Later entries win in an object literal, so a repeated id would silently replace the earlier row.
 * The two "character" rows are written out because they set fields that `magic` does not. A boss
 * attack runs through here as follows: `boss_beast_poisoncrow_attack_2` names
 * `summon_magicunit_crowball_lock_poisoncrow`, which places the unit
 * `magicunit_crowball_lock_poisoncrow` within 400 of an enemy of the caster. In the landnail rings
 * `_2` to `_4` the diagonal points use 0.7 of the radius: 140 and 140 lie about 198 from the
 * centre, close to the 200 on the axes.
 */
export const SummonEffectConfig: Record<string, SummonEffectRow> = {
  ...magic('summon_magicunit_stone_lock', 'self', 'circle|0|0|1000', 'magicunit_stone_lock', 'point|50|0'),
  ...magic('summon_magicunit_poisonball_lock', 'self', 'circle|0|0|1000', 'magicunit_poisonball_lock', 'point|50|0'),
  ...magic('summon_magicunit_poisonball_lock_poisoncrow', 'self', 'circle|0|0|1000', 'magicunit_poisonball_lock_poisoncrow', 'circle|150|0|200'),
  ...magic('summon_magicunit_crowball_lock_poisoncrow', 'enemy', 'circle|0|0|1000', 'magicunit_crowball_lock_poisoncrow', 'circle|0|0|400'),
  ...magic('summon_magicunit_poisonmire', 'self', 'circle|0|0|1000', 'magicunit_poisonmire', 'point|0|0'),
  ...magic('summon_magicunit_poisonmire_2', 'self', 'circle|0|0|1000', 'magicunit_poisonmire_2', 'point|0|0'),
  ...magic('summon_enemy_magicunittip_1', 'self', 'circle|0|0|1000', 'enemy_magicunittip_1', 'point|0|0'),
  ...magic('summon_enemy_magicunittip_2', 'enemy', 'circle|0|0|1000', 'enemy_magicunittip_1', 'point|0|0'),
  summon_enemy_summon_slime_tentacle: { id: 'summon_enemy_summon_slime_tentacle', effectType: 'summon', targetType: 'self', range: 'circle|0|0|500', floatTarget: 1, downTarget: 1, summonType: 'character', summonRole1: 'enemy_summon_slime_tentacle', summonRange: 'circle|0|0|10', repelPercent: 1, maxHpPercent: 0.2 },
  ...magic('summon_skilleffect_bonenail', 'self', 'point|0|0', 'summon_skilleffect_bonenail', 'circle|100|0|100', 1),
  ...magic('summon_skilleffect_bonenail_generator', 'self', 'circle|0|0|500', 'summon_skilleffect_bonenail_generator', 'point|0|0'),
  ...magic('summon_skilleffect_landnail', 'self', 'point|0|0', 'summon_skilleffect_landnail', 'circle|0|0|250', 1),
  ...magic('summon_skilleffect_landnail_generator', 'self', 'circle|0|0|500', 'summon_skilleffect_landnail_generator', 'point|0|0'),
  ...magic('summon_skilleffect_landnail_8anl_1', 'self', 'point|0|0', 'summon_skilleffect_landnail', 'point|100|0&point|-100|0&point|100|0&point|-100|0&point|-70|70&point|-70|-70&point|70|70&point|70|-70', 1),
  ...magic('summon_skilleffect_landnail_8anl_2', 'self', 'point|0|0', 'summon_skilleffect_landnail', 'point|200|0&point|-200|0&point|0|200&point|0|-200&point|-140|140&point|-140|-140&point|140|140&point|140|-140', 1),
  ...magic('summon_skilleffect_landnail_8anl_3', 'self', 'point|0|0', 'summon_skilleffect_landnail', 'point|300|0&point|-300|0&point|0|300&point|0|-300&point|-210|210&point|-210|-210&point|210|210&point|210|-210', 1),
  ...magic('summon_skilleffect_landnail_8anl_4', 'self', 'point|0|0', 'summon_skilleffect_landnail', 'point|400|0&point|-400|0&point|0|400&point|0|-400&point|-280|280&point|-280|-280&point|280|280&point|280|-280', 1),
  ...magic('summon_skilleffect_landnail_8anl_generator', 'self', 'circle|0|0|500', 'summon_skilleffect_landnail_8anl_generator', 'point|0|0'),
  ...magic('tcoSummonWhirlBlade_lv4', 'self', 'circle|0|0|500', 'summon_skilleffect_whirlblade_lv4', 'point|0|0'),
  ...magic('summon_skilleffect_lightball_6', 'self', 'circle|0|0|500', 'summon_skilleffect_lightball_small', 'point|150|0&point|-150|0&point|-100|100&point|-100|-100&point|100|100&point|100|-100'),
  ...magic('summon_skilleffect_MeteoriteStele', 'self', 'point|0|0', 'skilleffect_MeteoriteStele', 'point|200|0', 1),
  ...magic('summon_skilleffect_BlastBlade', 'self', 'circle|0|0|500', 'skilleffect_BlastBlade', 'point|50|0'),
  ...magic('summon_skilleffect_IcePoetry', 'self', 'point|0|0', 'skilleffect_IcePoetry', 'circle|0|0|400&circle|0|0|400', 1),
  ...magic('summon_skilleffect_IcePoetry_generator', 'self', 'circle|0|0|500', 'skilleffect_IcePoetry_generator', 'point|0|0'),
  summon_skilleffect_illusion_1: {
    id: 'summon_skilleffect_illusion_1',
    effectType: 'summon',
    targetType: 'self',
    range: 'circle|0|0|500',
    floatTarget: 1,
    downTarget: 1,
    summonType: 'character',
    summonRole1: 'summon_hero_1',
    summonRange: 'circle|0|0|200',
    attackPercent: 0.1,
    critPercent: 1,
    repelPercent: 1,
    strikePercent: 1,
    stiffPercent: 1,
    lifeTime: 6,
  },
  ...magic('summon_skilleffect_chiying_blade', 'self', 'circle|0|0|500', 'summon_skilleffect_chiying_blade', 'circle|70|0|100'),
  ...magic('summon_skilleffect_chiying_blade_fire', 'self', 'circle|0|0|500', 'summon_skilleffect_chiying_blade_fire', 'circle|0|0|20'),
  ...magic('summon_skilleffect_darkshadow_fire', 'self', 'circle|0|0|500', 'summon_skilleffect_darkshadow_fire', 'circle|0|0|150'),
  ...magic('tcoSummonMeteoriteRain_generator', 'self', 'circle|0|0|1000', 'summon_skilleffect_meteoriterain_generator', 'point|0|0'),
  ...magic('summon_skilleffect_meteoriterain', 'self', 'circle|0|0|500', 'summon_skilleffect_meteorite', 'circle|0|0|500'),
  ...magic('tcoSummonFiveLighting_generator', 'self', 'circle|0|0|1000', 'summon_skilleffect_fivelighting_generator', 'point|0|0'),
  ...magic('summon_skilleffect_fivelighting', 'self', 'circle|0|0|500', 'summon_skilleffect_lighting', 'circle|0|0|250'),
  ...magic('tcoSummonSwordWind_ud_fire', 'self', 'circle|0|0|500', 'summon_skilleffect_swordspray_fire', 'point|-50|100&point|0|0&point|-50|-100'),
  ...magic('summon_skilleffect_fire', 'self', 'circle|0|0|500', 'summon_skilleffect_fire', 'point|0|0'),
  ...magic('summon_skilleffect_fire_generator', 'self', 'circle|0|0|500', 'summon_skilleffect_fire_generator', 'point|0|0'),
  ...magic('summon_skilleffect_fire_piece', 'self', 'circle|0|0|500', 'summon_skilleffect_fire', 'point|0|0&point|-100|0&point|100|0&point|-50|-50&point|50|-50&point|-50|50&point|50|50'),
  ...magic('summon_skilleffect_fire_piece_s', 'self', 'circle|0|0|500', 'summon_skilleffect_fire', 'point|0|-25&point|-50|0&point|50|0'),
  ...magic('summon_skilleffect_fire2', 'self', 'circle|0|0|500', 'summon_skilleffect_fire2', 'point|0|0'),
};
