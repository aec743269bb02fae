// Objects in a room other than characters: walls, fences, the skill altar, and crates that drop items when broken.
import { keyed } from '../table';

/**
 * Most fields are optional because the rows may stop early. Left-out fields are missing or null,
 * so test them for truth and don't compare them with 0.
 */
export interface BattleBarrierRow {
  /**
   * Differs from the prefab where several objects share one look: Barrier_invisible and the three
   * Barrier_room_ rows all use BarrierInvisible, each with its own collider.
   */
  id: string;
  /** Name under prefabs/barrier/. */
  prefab: string;
  /** Collision shape relative to the object. Without one it blocks nobody. */
  collider?: string;
  /**
   * Independent of blocking: Barrier_invisible has it together with a solid collider and without
   * canThrough, while the fissures have it and let sliding characters pass.
   */
  isUnderGround?: number;
  /** Sliding characters can pass. */
  canThrough?: number;
  /**
   * Rows with 1 here also give hitCount and brokenAnim; keep the three together when adding a
   * breakable object.
   */
  canBroken?: number;
  /**
   * Hits needed to break it. The oil barrel takes 5 and the other breakable objects 1, which is
   * why only the barrel has an animation for hits that do not break it.
   */
  hitCount?: number;
  /** Without it the broken object stays and still blocks the way. */
  removeOnBroken?: number;
  initAnim?: string;
  brokenAnim?: string;
  hitAnims?: string;
  /**
   * Wooden boxes 1 to 3 share a prefab and differ only in this item, so they look alike until
   * broken.
   */
  dropItem?: string;
  dropRate?: number;
  /**
   * The three coin fields are given together or not at all: cartons and phone booths have them,
   * wooden boxes and the oil barrel do not.
   */
  dropCoinMulti?: number;
  dropCoinCount?: number;
  dropCoinRate?: number;
}

/**
 * Columns are read by position, so a null keeps later values in place: Barrier_carton needs three
 * nulls after its broken animation for 0.6, 5 and 5 to land in the coin columns. Trailing columns
 * may be left out. A polygon lists its corners as x;y pairs; the Barrier_room_ rows repeat the
 * first corner, so their four points describe a triangle. The _night rows repeat the colliders of
 * their day versions, and the phone booth also its animations, so a changed size has to be entered
 * twice.
 */
export const BattleBarrierConfig = keyed<BattleBarrierRow>(['id', 'prefab', 'collider', 'isUnderGround', 'canThrough', 'canBroken', 'hitCount', 'removeOnBroken', 'initAnim', 'brokenAnim', 'hitAnims', 'dropItem', 'dropRate', 'dropCoinMulti', 'dropCoinCount', 'dropCoinRate'], () => [
  ['battlebox_carton', 'BattleBox_carton', 'polygon|0;0|90;0|75;50|0;50', null, 0, 1, 1, 1, 'battlebox_init', 'battlebox_break', null, 'food_1', 100, 0.6, 5, 5],
  ['barrier_fissure', 'BarrierFissure', 'polygon|0;0|90;0|-290;1000|-380;1000', 1, 1, 0],
  ['Barrier_worksite_short', 'Barrier_worksite_short', 'rect|0|0|220|150', 0, 0, 0],
  ['Barrier_worksite_long', 'Barrier_worksite_long', 'rect|0|0|350|150', 0, 0, 0],
  ['Barrier_worksite_long4', 'Barrier_worksite_long4', 'rect|0|0|1490|150', 0, 0, 0],
  ['Barrier_phonebooth', 'Barrier_phonebooth', 'rect|0|0|100|100', 0, 0, 1, 1, null, 'Barrier_phonebooth_init', 'Barrier_phonebooth_broken', null, null, 30, 0.6, 3, 5],
  ['Barrier_worksite_short4', 'Barrier_worksite_short4', 'rect|0|0|220|700', 0, 0, 0],
  ['Barrier_worksite_short_night', 'Barrier_worksite_short_night', 'rect|0|0|220|150', 0, 0, 0],
  ['Barrier_worksite_long_night', 'Barrier_worksite_long_night', 'rect|0|0|350|150', 0, 0, 0],
  ['Barrier_worksite_long4_night', 'Barrier_worksite_long4_night', 'rect|0|0|1490|150', 0, 0, 0],
  ['Barrier_phonebooth_night', 'Barrier_phonebooth_night', 'rect|0|0|100|100', 0, 0, 1, 1, null, 'Barrier_phonebooth_init', 'Barrier_phonebooth_broken', null, null, 30, 0.6, 3, 5],
  ['Barrier_worksite_short4_night', 'Barrier_worksite_short4_night', 'rect|0|0|220|700', 0, 0, 0],
  ['Barrier_carton', 'BattleBox_carton', 'rect|0|0|80|80', 0, 0, 1, 1, 1, 'battlebox_init', 'battlebox_break', null, null, null, 0.6, 5, 5],
  ['Barrier_bath_long', 'Barrier_bath_long', 'polygon|0;0|480;0|350;210|0;210', 0, 0, 0],
  ['Barrier_bath_short', 'Barrier_bath_short', 'polygon|0;0|320;0|200;210|0;210', 0, 0, 0],
  ['Barrier_oilbarrel', 'Barrier_oilbarrel', 'rect|0|0|80|80', 0, 0, 1, 5, 1, 'Barrier_oilbarrel_init', 'Barrier_oilbarrel_break', 'Barrier_oilbarrel_hit'],
  ['Barrier_invisible', 'BarrierInvisible', 'rect|0|-1000|100|2000', 1],
  ['Barrier_room_dianti_l', 'BarrierInvisible', 'polygon|0;0|0;0|100;900|0;900', 0, 0, 0],
  ['Barrier_room_dianti_r', 'BarrierInvisible', 'polygon|100;0|100;0|100;900|0;900', 0, 0, 0],
  ['Barrier_room_jidi_r', 'BarrierInvisible', 'polygon|500;0|500;0|500;1000|0;1000', 0, 0, 0],
  ['Barrier_crack', 'BarrierFissure', 'polygon|0;0|90;0|-290;1000|-380;1000', 1, 1, 0],
  ['battlebox_woodenbox_1', 'BattleBox_woodenbox', 'polygon|0;0|90;0|75;50|0;50', null, 0, 1, 1, 1, 'battlebox_init', 'battlebox_break', null, 'food_1', 100],
  ['battlebox_woodenbox_2', 'BattleBox_woodenbox', 'polygon|0;0|90;0|75;50|0;50', null, 0, 1, 1, 1, 'battlebox_init', 'battlebox_break', null, 'food_2', 100],
  ['battlebox_woodenbox_3', 'BattleBox_woodenbox', 'polygon|0;0|90;0|75;50|0;50', null, 0, 1, 1, 1, 'battlebox_init', 'battlebox_break', null, 'food_3', 100],
  ['Barrier_quantum_door1', 'Barrier_quantum_door1', 'rect|0|0|0|0'],
  ['SkillTcoGround', 'SkillTcoGround', null, 1, 1, 0],
  ['Barrier_skillaltar_carpet', 'Barrier_skillaltar_carpet', null, 1, 1, 0],
  ['Barrier_skillaltar_column_1', 'Barrier_skillaltar_column_1', 'rect|0|0|50|20', 0, 1, 0],
  ['Barrier_skillaltar_column_2', 'Barrier_skillaltar_column_2', 'rect|0|0|50|20', 0, 1, 0],
  ['Barrier_skillaltar_column_3', 'Barrier_skillaltar_column_3', 'rect|0|0|50|20', 0, 1, 0],
  ['Barrier_skillaltar_column_4', 'Barrier_skillaltar_column_4', 'rect|0|0|50|20', 0, 1, 0],
  ['Barrier_skillaltar_column_5', 'Barrier_skillaltar_column_5', 'rect|0|0|50|20', 0, 1, 0],
]);
