// Attack patterns of bosses: a series of skills, the conditions to start it, and its cooldown.
import { keyed } from '../table';

/**
 * Strings skills of SkillConfig together into boss attack patterns. A short row gives the skill
 * ids, the range, the cooldown and perhaps `enemyMax`, while the start conditions before them are
 * the same for the whole table. A skill may occur several times in one series, and each occurrence
 * is a separate cast.
 */
export interface SkillSeriesRow {
  id: string;
  targetType: string;
  floatTarget: number;
  downTarget: number;
  /** Health in percent at or below which the boss may start the series. */
  hp: number;
  defaultCd: number;
  faceToTarget: number;
  /**
   * The same 100 in every row, so the weights favour no series over another.
   */
  weight: number;
  /** Skill ids in casting order, joined by "|". */
  skills: string;
  /**
   * Area for the whole series, much larger than that of its single skills: `rect|-50|-100|600|200`
   * spans x from -50 to 550, while the boss skills have a width of 50.
   */
  range: string;
  /** Cooldown in seconds after the end of the series. */
  cd: number;
  /**
   * Set to 10 for `boss_beast_poisoncrow_skillser_1` and left out elsewhere.
   */
  enemyMax?: number;
}

/**
 * The `map` inserts seven cells behind the id, from `targetType` "enemy" to `weight` 100. With
 * `hp` at 100 the health condition holds from full health on. A row cannot set its own value for
 * these columns; to vary one, move it out of the `map` and into the cells of all rows. The fourth
 * boarking series casts nine skills: 3_1, 3_2 and 3_1_2 twice over, then 3_1, 3_2 and attack 4,
 * with a cooldown of 40 seconds.
 */
export const SkillSeriesConfig = keyed<SkillSeriesRow>(['id', 'targetType', 'floatTarget', 'downTarget', 'hp', 'defaultCd', 'faceToTarget', 'weight', 'skills', 'range', 'cd', 'enemyMax'], () =>
  [
    ['test_enemy_5_skillser_1', 'test_enemy_5_attack_1', 'rect|-50|-100|150|200', 1],
    ['test_enemy_5_skillser_2', 'test_enemy_5_attack_2', 'rect|-50|-100|600|200', 1],
    ['test_enemy_5_skillser_3', 'test_enemy_5_attack_3_1|test_enemy_5_attack_3_2|test_enemy_5_attack_3_3', 'rect|-50|-100|600|200', 1],
    ['test_enemy_5_skillser_4', 'test_enemy_5_attack_3_1|test_enemy_5_attack_3_2|test_enemy_5_attack_3_1_2|test_enemy_5_attack_3_1|test_enemy_5_attack_3_2|test_enemy_5_attack_3_1_2|test_enemy_5_attack_3_1|test_enemy_5_attack_3_2|test_enemy_5_attack_4', 'rect|-50|-100|600|200', 1],
    ['boss_beast_boarking_skillser_1', 'boss_beast_boarking_attack_1', 'rect|-50|-100|150|200', 3],
    ['boss_beast_boarking_skillser_2', 'boss_beast_boarking_attack_2', 'rect|-50|-100|600|200', 20],
    ['boss_beast_boarking_skillser_3', 'boss_beast_boarking_attack_3_1|boss_beast_boarking_attack_3_2|boss_beast_boarking_attack_3_3', 'rect|-50|-100|600|200', 30],
    [
      'boss_beast_boarking_skillser_4',
      'boss_beast_boarking_attack_3_1|boss_beast_boarking_attack_3_2|boss_beast_boarking_attack_3_1_2|boss_beast_boarking_attack_3_1|boss_beast_boarking_attack_3_2|boss_beast_boarking_attack_3_1_2|boss_beast_boarking_attack_3_1|boss_beast_boarking_attack_3_2|boss_beast_boarking_attack_4',
      'rect|-50|-100|600|200',
      40,
    ],
    ['boss_beast_chimpanzee_skillser_1', 'boss_beast_chimpanzee_attack_1', 'rect|-50|-100|150|200', 1],
    ['boss_beast_chimpanzee_skillser_2', 'boss_beast_chimpanzee_attack_2', 'rect|-50|-100|600|200', 1],
    ['boss_beast_chimpanzee_skillser_3', 'boss_beast_chimpanzee_attack_3_1|boss_beast_chimpanzee_attack_3_2', 'rect|-400|-400|800|800', 1],
    ['boss_beast_poisoncrow_skillser_1', 'boss_beast_poisoncrow_attack_1', 'rect|-400|-400|800|800', 1, 10],
    ['boss_beast_poisoncrow_skillser_2', 'boss_beast_poisoncrow_attack_2', 'rect|-400|-400|800|800', 1],
  ].map(([id, ...cells]) => [id!, 'enemy', 1, 0, 100, 0, 1, 100, ...cells]),
);
