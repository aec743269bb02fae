// Offers of the cats during a run: a weapon trial, a card, a blessing or a wheel of fortune.
import { type Cell, keyed } from '../table';

/**
 * `type` decides how the options are read, so a row moved to another type needs other options. The
 * conditions and `rate` are separate: `catAngelFree` has the conditions of its kind and a rate of
 * 100, `catAngel` the same kind with 50.
 */
export interface SpecialEventsRow {
  id: string;
  type: 'dialog' | 'wheelSurf' | 'experience' | 'experienceNew' | 'buff' | 'climbTowerPassRoom';
  catIcon?: string;
  content: string;
  /** 1: the reward requires a reward video. */
  needWatchVideo?: number;
  /** Chance in percent. Default: always. */
  rate?: number;
  /** Conditions joined by "|". All must hold. */
  conditions?: string;
  /**
   * Filled only in rows with `needWatchVideo` 1, but not in all of them: `WeaponTrial` requires
   * the video and still has null here. Code that reads it must expect the gap.
   */
  videoPosition?: string;
  // For weapon trials: skin, weapon with level, number of rooms. For cards, blessings and wheels: pools.
  option1?: string;
  /**
   * For the `wheelStage` rows this is the id of another event, not a pool: `wheelStage5` leads on
   * to `wheelGemStage5`. For weapon trials the level follows a colon, so "SWOrD_elEc_1:3" is level
   * 3.
   */
  option2?: string;
  /**
   * A number kept as text. The "99" of the `WeaponTrial_New` rows exceeds the eleven rooms of the
   * longest stage, so such a trial cannot run out within one.
   */
  option3?: string;
  option4?: string;
  option5?: string;
  option6?: string;
  /**
   * Not a key: rows of one kind share it. Both sorts of wheel have 1, and the weapon trials have 6
   * or 7.
   */
  analysisIndex?: number;
}

const ANGEL = 'head/cat_angel';

/**
 * The position selects the stage, starting at 3: the first value belongs to stage 3, the last of
 * the 14 to stage 16, and 80 is reached at stage 11. A value inserted in the middle moves all
 * later ones to the next stage.
 */
const TRIAL_LEVELS = [5, 10, 20, 30, 40, 50, 60, 70, 80, 80, 80, 80, 80, 80];
/**
 * Stages 2 to 16. Each number becomes part of a pool name, so it needs an entry in `WHEEL_COINS`
 * of the pool table; a stage added only here would point to a pool that does not exist.
 */
const WHEEL_STAGES = Array.from({ length: 15 }, (_, i) => i + 2);

/**
 * Called through `map`, which supplies the position as `i`. Level 20 at position 2 gives
 * `experienceEquipmentStage5` with the weapon cell "weApOn_rEd_gHOst:20".
 */
const stageTrial = (level: number, i: number): Cell[] => {
  // Built first because it is needed twice: as the key of the row and inside its own
  // `eventInterval` condition. Both must stay the same text.
  const id = `experienceEquipmentStage${i + 3}`;
  // Last number of the `eventInterval` condition: 4 for stages 3 and 4, 8 from stage 5 on.
  const rest = i < 2 ? 4 : 8;
  return [id, 'experience', ANGEL, '前路凶险，需要它助你一臂之力吗？喵~', 1, 30, `videoTimesLess:200|eventInterval:${id}:${rest}`, 'experirence_equipment', 'hero1Experience', `weApOn_rEd_gHOst:${level}`, '1', 7];
};

/**
 * Cells are matched to the columns by position, so an empty cell in the middle needs an explicit
 * null. Names here are used elsewhere: the room scripts start the `WeaponTrial` events by id, and
 * the options of cards, blessings and wheels must be ids in `SpecialEventsPoolConfig`.
 */
export const SpecialEventsConfig = keyed<SpecialEventsRow>(['id', 'type', 'catIcon', 'content', 'needWatchVideo', 'rate', 'conditions', 'videoPosition', 'option1', 'option2', 'option3', 'analysisIndex'], () => [
  ['WeaponTrial', 'experience', ANGEL, '屠龙宝刀！点击就用！喵~', 1, 100, null, null, 'hero1Experience', 'sword_EXDragonkiIler_1:3', '3', 6],
  ['WeaponTrial_free', 'experience', ANGEL, '屠龙宝刀！点击就用！喵~', null, 100, null, null, 'hero1Experience', 'sword_EXDragonkiIler_1:3', '3', 6],
  ['WeaponTrial_New', 'experienceNew', ANGEL, '屠龙宝刀！点击就用！喵~', 1, 100, null, null, 'hero1Experience', 'sword_EXDragonkiIler_2:1', '99', 6],
  ['WeaponTrial_New2', 'experienceNew', ANGEL, '屠龙宝刀！点击就用！喵~', 1, 100, null, null, 'hero1Experience', 'sword_EXDragonkiIler_3:1', '99', 6],
  ['WeaponTrial_New3', 'experienceNew', ANGEL, '屠龙宝刀！点击就用！喵~', 1, 100, null, null, 'hero1Experience', 'sword_EXDragonkiIler_4:1', '99', 6],
  ['luckyChose', 'dialog', 'head/cat_dialog', 'Lucky！挑选你的幸运礼物吧！喵~', null, null, null, null, 'recoverPercent50', 'addProperty5', null, 0],
  ...WHEEL_STAGES.map((n): Cell[] => [`wheelStage${n}`, 'wheelSurf', 'head/cat_wheel', '快来试试运气吧！喵~', null, null, null, null, `poolWheelStage${n}`, `wheelGemStage${n}`, null, 1]),
  ...WHEEL_STAGES.map((n): Cell[] => [`wheelGemStage${n}`, 'wheelSurf', 'head/cat_wheel', '幸运！超级转盘！要再来一次吗？喵~', 1, 50, 'videoTimesLess:200', 'turntable_reward', `poolWheelSurfGemStage${n}`, null, null, 1]),
  ['catAngel', 'buff', 'head/cat_cure', '你好像受了重伤，需要帮忙吗？喵~', 1, 50, 'videoTimesLess:200|hpLower:60|eventInterval:catAngel:5', 'battle_cure', 'catAngel', null, null, 2],
  ['catAngelFree', 'buff', 'head/cat_cure', '你好像受了重伤，需要帮忙吗？喵~', null, 100, 'videoTimesLess:200|hpLower:60|eventInterval:catAngelFree:5', null, 'catAngel', null, null, 3],
  ['beginBless', 'buff', 'head/cat_angel', '猫猫的祝福能让旅程更加顺利哦，喵~', 1, 100, 'videoTimesLess:200', 'battle_bless', 'beginBless', null, null, 4],
  ['beginBlessFree', 'buff', 'head/cat_angel', '接受猫猫善意的祝福吧！喵~', null, 100, null, null, 'beginBless', null, null, 5],
  ['experienceEquipmentFree1', 'experience', ANGEL, '来不及解释了，前面很危险，快穿上吧！喵~', null, 100, null, null, 'hero1Experience', 'weApOn_rEd_gHOst:1', '1', 6],
  ['experienceEquipmentFree', 'experience', ANGEL, '来不及解释了，前面很危险，快穿上吧！喵~', null, 100, null, null, 'hero1Experience', 'SWOrD_elEc_1:3', '2', 6],
  ['experienceEquipmentZGFree', 'experience', ANGEL, '试试这把逐光吧，非常适合对付零散的敌人！喵~', null, 100, null, null, 'hero1Shadowassassin', 'weapon_2_4:10', '2', 6],
  ['experienceEquipmentHYFree', 'experience', ANGEL, '面对扎堆聚集的敌人，黑月非常适合哦！喵~', null, 100, null, null, 'hero1Shadowassassin', 'weapon_3_4:10', '2', 6],
  ['experienceEquipment', 'experience', ANGEL, '前路凶险，需要它助你一臂之力吗？喵~', 1, 100, 'stagePassed:0', 'experirence_equipment', 'hero1Experience', 'SWOrD_elEc_1:3', '1', 7],
  ...TRIAL_LEVELS.map(stageTrial),
  ['climbTowerPassRoom', 'climbTowerPassRoom', 'head/cat_ghost', '阿飘可以带你飞一程哦~喵~', 1, 100, null, null, 'confirmClimbTowerPassRoom', 'canclemClimbTowerPassRoom', null, 8],
]);
