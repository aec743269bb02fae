// Attacks of the hero's combo, of enemies and of bosses: the caster's animation, the attack effects of its attack
// frames, and the range.
import { keyed } from '../table';
import { enemyAttacks } from './enemyAttacks';

/**
 * Combines written rows for test characters and bosses with rows computed from `enemyAttacks`, and
 * passes them all through one `map` that adds the shared cells. SkillSeriesConfig refers to these
 * ids in `skills`, so a renamed boss attack must be renamed there too. An id in `attackEffect` may
 * in turn be that of a row in SummonEffectConfig, which is how the poisoncrow boss attacks by
 * summoning.
 */
export interface SkillRow {
  id: string;
  targetType: string;
  /**
   * Holds "damage" in every row, even in `boss_beast_poisoncrow_attack_1`, whose attack effect is
   * a summon. It therefore does not tell what the attack effects do.
   */
  effectType: string;
  /** Only the first of several names, joined by "|", is played. */
  skillAnim: string;
  /** Groups of effect ids, one per attack frame: groups are joined by "|", ids by ";". */
  attackEffect: string;
  /**
   * Shape, corner and size joined by "|": `rect|30|-75|140|150` spans x from 30 to 170 and y from
   * -75 to 75.
   */
  range: string;
  /**
   * Set to 1 for the four `test_hero_1` attacks; the enemy and boss rows leave it out.
   */
  floatTarget?: number;
  downTarget?: number;
  deadTarget?: number;
  ignoreBarrier?: number;
  isAimTarget?: number;
}

/**
 * The `map` inserts "enemy" and "damage" behind the id, so a short row holds id, animation,
 * effects, range and perhaps `floatTarget`. For an entry of `enemyAttacks`, a string in `effect`
 * is used as it is; otherwise the id plus "_damage" is taken, so an attack `x_attack_1` needs an
 * effect `x_attack_1_damage`. In `test_hero_1_attack_3` four groups serve four attack frames, the
 * first two with one effect and the last two with another.
 */
export const SkillConfig = keyed<SkillRow>(['id', 'targetType', 'effectType', 'skillAnim', 'attackEffect', 'range', 'floatTarget'], () =>
  [
    ['test_hero_1_attack_1', 'attack_1', 'test_hero_1_attack_1_damage', 'rect|30|-75|140|150', 1],
    ['test_hero_1_attack_2', 'attack_2', 'test_hero_1_attack_2_damage', 'rect|30|-75|140|150', 1],
    ['test_hero_1_attack_3', 'attack_3', 'test_hero_1_attack_3_damage|test_hero_1_attack_3_damage|test_hero_1_attack_3_3_damage|test_hero_1_attack_3_3_damage', 'rect|30|-75|140|150', 1],
    ['test_hero_1_attack_1_s', 'attack_1_s', 'test_hero_1_attack_3_2_damage', 'rect|30|-75|140|150', 1],
    ['test_enemy_5_attack_1', 'attack_1', 'test_enemy_5_attack_1_damage', 'rect|0|-50|50|100'],
    ['test_enemy_5_attack_2', 'attack_2', 'test_enemy_5_attack_2_1_damage', 'rect|0|-50|50|100'],
    ['test_enemy_5_attack_3_1', 'attack_3_1', 'test_enemy_5_attack_2_1_damage', 'rect|0|-50|50|100'],
    ['test_enemy_5_attack_3_1_2', 'attack_3_1_2', 'test_enemy_5_attack_2_1_damage', 'rect|0|-50|50|100'],
    ['test_enemy_5_attack_3_2', 'attack_3_2', 'test_enemy_5_attack_3_1_damage', 'rect|0|-50|50|100'],
    ['test_enemy_5_attack_3_3', 'attack_3_3', 'test_enemy_5_attack_2_2_damage', 'rect|0|-50|50|100'],
    ['test_enemy_5_attack_4', 'attack_4', 'test_enemy_5_attack_2_2_damage', 'rect|0|-50|50|100'],
    ...Object.entries(enemyAttacks).map(([id, { motion, effect, reach }]) => [id, motion, typeof effect === 'string' ? effect : `${id}_damage`, reach]),
    ['boss_beast_boarking_attack_1', 'attack_1', 'boss_beast_boarking_attack_1_damage', 'rect|0|-50|50|100'],
    ['boss_beast_boarking_attack_2', 'attack_2', 'boss_beast_boarking_attack_2_1_damage', 'rect|0|-50|50|100'],
    ['boss_beast_boarking_attack_3_1', 'attack_3_1', 'boss_beast_boarking_attack_2_1_damage', 'rect|0|-50|50|100'],
    ['boss_beast_boarking_attack_3_1_2', 'attack_3_1_2', 'boss_beast_boarking_attack_2_1_damage', 'rect|0|-50|50|100'],
    ['boss_beast_boarking_attack_3_2', 'attack_3_2', 'boss_beast_boarking_attack_3_1_damage', 'rect|0|-50|50|100'],
    ['boss_beast_boarking_attack_3_3', 'attack_3_3', 'boss_beast_boarking_attack_2_2_damage', 'rect|0|-50|50|100'],
    ['boss_beast_boarking_attack_4', 'attack_4', 'boss_beast_boarking_attack_2_2_damage', 'rect|0|-50|50|100'],
    ['boss_beast_chimpanzee_attack_1', 'attack_1', 'boss_beast_chimpanzee_attack_1_damage', 'rect|0|-50|50|100'],
    ['boss_beast_chimpanzee_attack_2', 'attack_2', 'boss_beast_chimpanzee_attack_2_damage', 'rect|0|-50|50|100'],
    ['boss_beast_chimpanzee_attack_3_1', 'attack_3_1', 'boss_beast_chimpanzee_attack_3_damage', 'rect|0|-50|50|100'],
    ['boss_beast_chimpanzee_attack_3_2', 'attack_3_2', 'boss_beast_chimpanzee_attack_3_damage', 'rect|0|-50|50|100'],
    ['boss_beast_poisoncrow_attack_1', 'attack_1', 'summon_magicunit_poisonball_lock_poisoncrow', 'rect|0|-50|50|100'],
    ['boss_beast_poisoncrow_attack_2', 'attack_2', 'summon_magicunit_crowball_lock_poisoncrow', 'rect|0|-50|50|100'],
  ].map(([id, ...cells]) => [id!, 'enemy', 'damage', ...cells]),
);
