// Warning marks on the ground for the area of a coming charge, throw or slam.
import { keyed } from '../table';

/**
 * Describes warning marks by an area, a colour with alpha and a prefab. `range` begins with the
 * shape: `circle|x|y|radius` or `rect|x|y|width|height`, where x and y of a rectangle are its
 * corner with the smallest values, not its centre. So `rect|-50|-60|800|120` reaches from 50
 * behind the owner to 750 in front and 60 to either side, and `circle|450|0|90` covers 360 to 540
 * in front.
 */
export interface RangeTipRow {
  id: string;
  /** Relative to an owner who faces right. */
  range: string;
  /**
   * The three colour channels go up to 255. The rows use white except `enemy_dao_1_attack_1_tip`,
   * which is pure red.
   */
  r: number;
  g: number;
  b: number;
  /**
   * On the same scale as the colours, not 0 to 1: 200 is about 78 percent opaque and 80 about 31
   * percent.
   */
  a: number;
  /**
   * Shared between marks of different size: `SprintRangeTip2` goes with widths from 250 to 600, so
   * the size has to come from `range`. The name may also differ from the id, as in
   * `test_enemy_5_attack_2_rangetip`.
   */
  prefab: string;
  isFollow?: number;
  offsetX?: number;
  offsetY?: number;
}

/**
 * Unlike the neighbouring tables, these rows are written out in full column order with no defaults
 * filled in. Only the last cell, `isFollow`, may be left out, and `enemy_dao_1_attack_1_tip` is
 * the one row that sets it.
 */
export const RangeTipConfig = keyed<RangeTipRow>(['id', 'range', 'r', 'g', 'b', 'a', 'prefab', 'isFollow'], () => [
  ['test_enemy_4_attack_1_rangetip', 'circle|0|0|50', 255, 255, 255, 255, 'test_enemy_4_attack_1_rangetip'],
  ['test_enemy_3_attack_2_rangetip', 'rect|-50|0|700|150', 255, 255, 255, 255, 'test_enemy_3_attack_2_rangetip'],
  ['test_enemy_5_attack_2_rangetip', 'rect|-50|0|1000|150', 255, 255, 255, 255, 'test_enemy_3_attack_2_rangetip'],
  ['test_enemy_5_attack_3_rangetip', 'circle|0|0|400', 255, 255, 255, 255, 'test_enemy_5_attack_1_rangetip'],
  ['enemy_dao_1_attack_1_tip', 'rect|0|-50|100|100', 255, 0, 0, 80, 'RectRangeTip', 1],
  ['enemy_cycle_attack_1_tip', 'rect|-50|-60|800|120', 255, 255, 255, 200, 'SprintArrowRangeTip'],
  ['enemy_throw_attack_1_tip', 'rect|-50|-60|800|120', 255, 255, 255, 255, 'SprintArrowRangeTip'],
  ['enemy_throw_attack_2_tip', 'circle|450|0|90', 255, 255, 255, 255, 'CircleArrowRangeTip2'],
  ['enemy_boxing_attack_4_tip', 'rect|-50|-50|300|100', 255, 255, 255, 255, 'SprintRangeTip2'],
  ['enemy_club_attack_1_tip', 'rect|-50|-75|250|150', 255, 255, 255, 255, 'SprintRangeTip2'],
  ['enemy_club_attack_2_tip', 'rect|-50|-50|400|100', 255, 255, 255, 255, 'SprintRangeTip2'],
  ['enemy_club_attack_3_tip', 'rect|-50|-50|450|100', 255, 255, 255, 200, 'SprintArrowRangeTip2'],
  ['enemy_club_attack_5_tip', 'rect|-50|-50|250|100', 255, 255, 255, 255, 'SprintRangeTip2'],
  ['enemy_club_attack_7_tip', 'rect|-50|-50|450|100', 255, 255, 255, 200, 'SprintArrowRangeTip2'],
  ['enemy_club_attack_9_tip', 'rect|-50|-50|450|100', 255, 255, 255, 255, 'SprintArrowRangeTip4'],
  ['enemy_ram_attack_1_tip', 'rect|-50|-60|800|120', 255, 255, 255, 255, 'SprintArrowRangeTip'],
  ['skilleffect_dynamite_tip', 'circle|0|0|150', 255, 255, 255, 255, 'CircleArrowRangeTip'],
  ['skilleffect_dynamite_2_tip', 'circle|0|0|150', 255, 255, 255, 255, 'CircleArrowRangeTip0'],
  ['enemy_boxing_elite_1_attack_skill_1_tip', 'rect|0|-75|300|150', 255, 255, 255, 200, 'SprintRangeTip2'],
  ['enemy_boxing_elite_1_attack_skill_3_tip', 'rect|-50|-50|450|100', 255, 255, 255, 200, 'SprintArrowRangeTip2'],
  ['enemy_club_elite_1_attack_skill_1_tip', 'rect|-50|-50|450|100', 255, 255, 255, 200, 'SprintArrowRangeTip2'],
  ['enemy_club_elite_1_attack_skill_2_tip', 'rect|-50|-50|400|100', 255, 255, 255, 255, 'SprintRangeTip2'],
  ['enemy_club_elite_1_attack_skill_3_tip', 'rect|-50|-50|600|100', 255, 255, 255, 255, 'SprintRangeTip2'],
  ['boss_ceo_attack_1_tip', 'rect|0|-100|400|200', 255, 255, 255, 255, 'SprintRangeTip2'],
  ['boss_ceo_attack_2_tip', 'rect|0|-100|400|200', 255, 255, 255, 255, 'SprintRangeTip2'],
  ['boss_basket_attack_5_tip', 'circle|0|0|50', 255, 255, 255, 255, 'CircleArrowRangeTip3'],
  ['boss_be2_attack_5_tip', 'circle|0|0|50', 255, 255, 255, 255, 'CircleArrowRangeTip3'],
  ['boss_be2_attack_6_tip', 'circle|0|0|90', 255, 255, 255, 255, 'CircleArrowRangeTip2'],
  ['skilleffect_callcar_tip', 'rect|-50|-50|1000|100', 255, 255, 255, 255, 'SprintArrowRangeTip3'],
  ['boss_titan_attack_1_tip', 'circle|0|0|100', 255, 255, 255, 255, 'CircleArrowRangeTip4'],
  ['boss_titan_attack_2_tip', 'rect|0|-100|250|200', 255, 255, 255, 200, 'SprintRangeTip2'],
]);
