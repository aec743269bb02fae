// Magic units: short-lived objects in a room that trigger attack effects during their animation, such as a thrown
// stone, a poison pool, a falling nail or a generator of further units.
import { keyed } from '../table';

/**
 * Turns short cell rows into a keyed table of magic units. A unit names a prefab and the attack
 * effects it triggers, one group per attack. An effect id may be that of a row in
 * SummonEffectConfig, whose `summonRole1` leads back to a unit here, so units can start further
 * units. For example, `summon_skilleffect_bonenail_generator` triggers the effect
 * `summon_skilleffect_bonenail`, which summons the unit of that same name, and that unit triggers
 * `summon_fallsword_damage`.
 */
export interface MagicUnitRow {
  /**
   * Matched by `summonRole1` of the summon effects. A unit and an effect may carry the same
   * string, as with `summon_skilleffect_fire`, so check which table a reference means before
   * renaming it.
   */
  id: string;
  modelScale: number;
  /**
   * Neither unique nor derivable from the id: `summon_skilleffect_chiying_blade_fire` and
   * `summon_skilleffect_darkshadow_fire` share `skilleffect_fire4` and differ in their effects.
   */
  prefab: string;
  /** Groups of effect ids, one per attack: groups are joined by "|", ids by "&". The last group repeats. */
  attackEffectList?: string;
  animationName?: string;
  isGround?: number;
  followLauncher?: number;
  zIndexOffset?: number;
  tags?: string;
  pauseOnHit?: number;
  /** For fire: seconds between attacks, seconds of burning, and the buff for burning targets, joined by "|". */
  params?: string;
}

/**
 * The `map` puts the scale 1 behind the id, so the second cell of a short row is the prefab and
 * the third the effects. `null` keeps the place of an unset column before a later one: in
 * `summon_skilleffect_fire` six nulls skip `animationName` to `pauseOnHit`, so '0.5|2' lands in
 * `params`. A column added anywhere but at the end shifts the cells behind it. The BlastBlade list
 * has ten damage groups and a wave as the eleventh; the chiying blade has five pairs of damage and
 * fire, then five fires, 15 groups.
 */
export const MagicUnitConfig = keyed<MagicUnitRow>(['id', 'modelScale', 'prefab', 'attackEffectList', 'animationName', 'isGround', 'followLauncher', 'zIndexOffset', 'tags', 'pauseOnHit', 'params'], () =>
  [
    ['magicunit_stone_lock', 'magicunit_stone_lock', 'enemy_stone_magicunit_damage'],
    ['magicunit_poisonball_lock', 'magicunit_poisonball_lock', 'enemy_poisonball_magicunit_damage'],
    ['magicunit_poisonball_lock_poisoncrow', 'magicunit_poisonball_lock_poisoncrow', 'enemy_poisonball_magicunit_damage'],
    ['magicunit_crowball_lock_poisoncrow', 'magicunit_crowball_lock_poisoncrow', 'enemy_poisonball_magicunit_damage'],
    ['magicunit_poisonmire', 'magicunit_poisonmire', 'enemy_poisonmire_magicunit_damage', 'ground_short', 1, null, -999],
    ['magicunit_poisonmire_2', 'magicunit_poisonmire_2', 'enemy_poisonmire_2_magicunit_damage', 'ground_long', 1, null, -999],
    ['enemy_magicunittip_1', 'enemy_magicunittip_1'],
    ['summon_skilleffect_bonenail', 'skilleffect_bonenail', 'summon_fallsword_damage'],
    ['summon_skilleffect_bonenail_generator', 'skilleffect_fallsword_generator_lv3', 'summon_skilleffect_bonenail'],
    ['summon_skilleffect_landnail', 'skilleffect_landnail', 'summon_landnail_damage'],
    ['summon_skilleffect_landnail_generator', 'skilleffect_fallsword_generator_lv3', 'summon_skilleffect_landnail'],
    ['summon_skilleffect_landnail_8anl_generator', 'skilleffect_landnail_8anl_generator', 'summon_skilleffect_landnail_8anl_1|summon_skilleffect_landnail_8anl_2|summon_skilleffect_landnail_8anl_3|summon_skilleffect_landnail_8anl_4'],
    ['summon_skilleffect_whirlblade_lv4', 'skilleffect_whirlblade_lv4', 'skilleffect_whirlblade_damage', null, null, 1, -1, 'whirlblade'],
    ['skilleffect_MeteoriteStele', 'skilleffect_MeteoriteStele', 'skilleffect_MeteoriteStele_damage|summon_skilleffect_fire_piece|skilleffect_MeteoriteStele_wave_damage', 'newAnimation'],
    ['skilleffect_BlastBlade', 'skilleffect_BlastBlade', `${'skilleffect_BlastBlade_damage|'.repeat(10)}skilleffect_BlastBlade_wave_damage`, 'newAnimation', null, null, null, 'saw'],
    ['skilleffect_IcePoetry', 'skilleffect_IcePoetry', 'skilleffect_IcePoetry_damage', 'newAnimation'],
    ['skilleffect_IcePoetry_generator', 'skilleffect_IcePoetry_generator', 'summon_skilleffect_IcePoetry'],
    ['summon_skilleffect_lightball_small', 'skilleffect_lightball', 'summon_lightball_small_damage'],
    ['summon_skilleffect_chiying_blade', 'skilleffect_chiyingblade', `${'hero_1_chiying_blade_damage_1|summon_skilleffect_chiying_blade_fire|'.repeat(5)}${Array(5).fill('summon_skilleffect_chiying_blade_fire').join('|')}`, null, null, null, null, null, 1],
    ['summon_skilleffect_chiying_blade_fire', 'skilleffect_fire4', 'hero_1_chiying_blade_fire_damage_1'],
    ['summon_skilleffect_darkshadow_fire', 'skilleffect_fire4', 'skilleffect_fire_damage2'],
    ['summon_skilleffect_meteoriterain_generator', 'skilleffect_meteoriterain_generator', 'summon_skilleffect_meteoriterain', null, null, 1],
    ['summon_skilleffect_meteorite', 'skilleffect_meteorite', 'summon_meteorite_damage'],
    ['summon_skilleffect_fivelighting_generator', 'skilleffect_fivelighting_generator', 'summon_skilleffect_fivelighting', null, null, 1],
    ['summon_skilleffect_lighting', 'skilleffect_lighting', 'summon_lighting_damage'],
    ['summon_skilleffect_swordspray_fire', 'skilleffect_swordspray_fire', 'skilleffect_fire_swordspray_damage', null, null, null, null, null, 1],
    ['summon_skilleffect_fire', 'skilleffect_fire', 'skilleffect_fire_damage&attachFireFlag', null, null, null, null, null, null, '0.5|2'],
    ['summon_skilleffect_fire_generator', 'skilleffect_fire_generator', 'summon_skilleffect_fire', null, null, 1],
    ['summon_skilleffect_fire2', 'skilleffect_fire2', 'skilleffect_fire_damage2&attachFireFlag'],
    // The rows leave out the `modelScale`, which is always 1.
  ].map(([id, ...cells]) => [id!, 1, ...cells]),
);
