// Stages: 24 on the adventure map, one for tests and one for the guide. A stage is an ordered list of rooms with its
// price, star conditions and rewards.
import { type Cell, list } from '../table';

/**
 * `index` alone does not identify a stage, since it starts again for each type: a main, a test and
 * a guide stage all have index 1. A lookup needs `stageType` as well.
 */
export interface StageRow {
  /** Index within the stage type, from 1. */
  index: number;
  name: string;
  /**
   * The same text as `name` in every row; `MAIN` holds it once and the table writes it into both
   * columns.
   */
  title: string;
  stageType: 'main' | 'test' | 'guide';
  /** Room ids in the order of play, joined by ";". A room may occur more than once. */
  roomListStr: string;
  /**
   * Null for the guide stage.
   */
  prefab?: string;
  /**
   * Text, not a number: the last two main stages show question marks, which would become NaN in a
   * calculation.
   */
  fightPoint?: string;
  /**
   * 5 for every main stage; the test and guide stages have no price.
   */
  costEnergy?: number;
  /**
   * The three conditions are a word, or a word and a value after a colon. Main stages use "pass",
   * "time:5" and "revive:1"; the guide stage has "time:10", and the test stage has none.
   */
  star1?: string;
  star2?: string;
  star3?: string;
  /** Duration of a sweep in seconds. */
  sweepTime?: number;
  /**
   * "item;quantity", joined by "|": "stone_tech;3|boxKey;1" is three `stone_tech` and one
   * `boxKey`. The first three main stages give no `boxKey`.
   */
  passReward?: string;
  /**
   * Same format as `passReward`, with a single item: 10 `stone_tech` in the first area, 20 in the
   * second, 30 in the last two.
   */
  extraReward?: string;
  /**
   * Item ids without quantities, joined by "|", so it cannot be parsed like the rewards.
   */
  dropRewardDisplay?: string;
  /**
   * Only the first two main stages have one, from `FIRST_STAGES`.
   */
  passStory?: string;
  /**
   * Set only for the second main stage.
   */
  unlockConditions?: string;
  hero?: string;
}

/**
 * "stage2_1" gives "special_skill_1;stage2_1_1;" and so on to "stage2_1_10;", eleven rooms with
 * the altar first. The list ends with ";", so splitting it leaves an empty last part to drop. It
 * fits only stages with ten attack values in `STRENGTH`, because `RoomConfig` creates one room per
 * value; `stage1_1`, with three, would get ids without a room. That is why shorter stages write
 * out their lists.
 */
const tenRooms = (stage: string) => `special_skill_1;${Array.from({ length: 10 }, (_, i) => `${stage}_${i + 1};`).join('')}`;

// name, map item, recommended fight power, rooms, sweep seconds, reward, extra reward, displayed drops
const MAIN: Cell[][] = [
  ['森林-1', 'StageItem1', '750', 'special_skill_new;stage1_1_1;stage1_1_2;stage1_1_3;', 600, 'stone_tech;2', 'stone_tech;10', 'coin'],
  ['森林-2', 'StageItem1', '910', 'special_skill_1;stage1_2_1;stage1_2_3;stage1_2_5;stage1_2_6;', 1200, 'stone_tech;2', 'stone_tech;10', 'stone_tech'],
  ['森林-3', 'StageItem1', '1070', 'special_skill_1;stage1_3_1;stage1_3_3;stage1_3_5;stage1_3_6;stage1_3_7;stage1_3_8;', 1800, 'stone_tech;3', 'stone_tech;10', 'stone_tech'],
  ['森林-4', 'StageItemBoss', '1530', 'special_skill_1;stage1_4_1;stage1_4_3;stage1_4_5;stage1_4_6;stage1_4_7;stage1_4_8;stage1_4_9;stage1_4_10;', 1800, 'stone_tech;3|boxKey;1', 'stone_tech;10', 'stone_tech|m_skin_1'],
  ['毒池-1', 'StageItem1', '2010', tenRooms('stage2_1'), 1800, 'stone_tech;4|boxKey;1', 'stone_tech;20', 'stone_tech|m_scale_1'],
  ['毒池-2', 'StageItem1', '2490', tenRooms('stage2_2'), 1800, 'stone_tech;4|boxKey;1', 'stone_tech;20', 'stone_tech|m_horn_1'],
  ['毒池-3', 'StageItem1', '3210', tenRooms('stage2_3'), 1800, 'stone_tech;4|boxKey;1', 'stone_tech;20', 'stone_tech|m_bone_1'],
  ['毒池-4', 'StageItem1', '4100', tenRooms('stage2_4'), 1800, 'stone_tech;4|boxKey;1', 'stone_tech;20', 'stone_tech|m_skin_1'],
  ['毒池-5', 'StageItem1', '5080', tenRooms('stage2_5'), 1800, 'stone_tech;4|boxKey;1', 'stone_tech;20', 'stone_tech|m_scale_1'],
  ['毒池-6', 'StageItem1', '6390', tenRooms('stage2_6'), 1800, 'stone_tech;4|boxKey;1', 'stone_tech;20', 'stone_tech|m_horn_1'],
  ['毒池-7', 'StageItem1', '7950', tenRooms('stage2_7'), 1800, 'stone_tech;4|boxKey;1', 'stone_tech;20', 'stone_tech|m_bone_1'],
  ['毒池-8', 'StageItemBoss', '9620', tenRooms('stage2_8'), 1800, 'stone_tech;4|boxKey;1', 'stone_tech;20', 'stone_tech|m_skin_1'],
  ['雪地-1', 'StageItem1', '12720', tenRooms('stage3_1'), 1800, 'stone_tech;5|boxKey;1', 'stone_tech;30', 'stone_tech|m_scale_1'],
  ['雪地-2', 'StageItem1', '16110', tenRooms('stage3_2'), 1800, 'stone_tech;5|boxKey;1', 'stone_tech;30', 'stone_tech|m_horn_1'],
  ['雪地-3', 'StageItem1', '19720', tenRooms('stage3_3'), 1800, 'stone_tech;5|boxKey;1', 'stone_tech;30', 'stone_tech|m_bone_1'],
  ['雪地-4', 'StageItem1', '24380', tenRooms('stage3_4'), 1800, 'stone_tech;5|boxKey;1', 'stone_tech;30', 'stone_tech|m_skin_1'],
  ['雪地-5', 'StageItem1', '29440', tenRooms('stage3_5'), 1800, 'stone_tech;5|boxKey;1', 'stone_tech;30', 'stone_tech|m_scale_1'],
  ['雪地-6', 'StageItem1', '35280', tenRooms('stage3_6'), 1800, 'stone_tech;5|boxKey;1', 'stone_tech;30', 'stone_tech|m_horn_1'],
  ['雪地-7', 'StageItem1', '43340', tenRooms('stage3_7'), 1800, 'stone_tech;5|boxKey;1', 'stone_tech;30', 'stone_tech|m_bone_1'],
  ['雪地-8', 'StageItem1', '51870', tenRooms('stage3_8'), 1800, 'stone_tech;6|boxKey;1', 'stone_tech;30', 'stone_tech|m_skin_1'],
  ['雪地-9', 'StageItem1', '60880', tenRooms('stage3_9'), 1800, 'stone_tech;6|boxKey;1', 'stone_tech;30', 'stone_tech|m_scale_1'],
  ['雪地-10', 'StageItemBoss', '72200', tenRooms('stage3_10'), 1800, 'stone_tech;6|boxKey;1', 'stone_tech;30', 'stone_tech|m_horn_1'],
  ['冰原-1', 'StageItem1', '?????', tenRooms('stage4_1'), 1800, 'stone_tech;6|boxKey;1', 'stone_tech;30', 'stone_tech|m_bone_1'],
  ['冰原-2', 'StageItemBoss', '??????', tenRooms('stage4_2'), 1800, 'stone_tech;6|boxKey;1', 'stone_tech;30', 'stone_tech|m_skin_1'],
];

// Extra cells of the first stages: a story after the victory, and a guide condition.
const FIRST_STAGES: Cell[][] = [['CartoonStory_1_end'], ['CartoonStory_2_end', 'guideEnd:can_battle:1']];

/**
 * The position in `MAIN` becomes the index, so a stage inserted in the middle renumbers all later
 * ones. `rewards` takes the last four cells, from sweep time to displayed drops. All four must be
 * present, because the cells of `FIRST_STAGES` follow directly and would otherwise slide into the
 * wrong columns. From the third stage on there are no such cells, and the empty array keeps the
 * spread from failing on undefined.
 */
export const StageConfig = list<StageRow>(['index', 'stageType', 'name', 'title', 'prefab', 'fightPoint', 'roomListStr', 'costEnergy', 'star1', 'star2', 'star3', 'sweepTime', 'passReward', 'extraReward', 'dropRewardDisplay', 'passStory', 'unlockConditions'], () => [
  ...MAIN.map(([name, prefab, fightPoint, rooms, ...rewards], i): Cell[] => [i + 1, 'main', name!, name!, prefab!, fightPoint!, rooms!, 5, 'pass', 'time:5', 'revive:1', ...rewards, ...(FIRST_STAGES[i] ?? [])]),
  [1, 'test', '木桩关', '木桩关', 'StageItem3', '150', 'special_skill_0;special_skill_0;special_skill_0;test_stage0_2;test_stage0_1;test_stage0_2'],
  [1, 'guide', '引导关', '引导关', null, null, 'guide_1', null, 'pass', 'time:10', 'revive:1'],
]);
