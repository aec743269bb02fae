// Evaluates the conditions in tables, such as "buildLevel:kindWood-3:2|guideEnd:can_battle".
import { StageType } from '../../core/GameEnum';
import { Utils } from '../../core/Utils';
import { ui } from '../../core/ui';
import { parseNames } from '../../data/cells';
import { DataModule } from '../../data/DataModule';
import { director } from '../../engine/director';

/** Parsed condition: "buildLevel:kindWood-3:2" means two huts of level 3 or higher. */
export interface ConditionInfo {
  /**
   * Key into `COUNTS`. A type that isn't listed there counts as 0.
   */
  type: string;
  params: string;
  /**
   * Count that must be reached, at least 1 when the table gives none or 0.
   */
  aimCount: number;
}

/**
 * These are looked up on each use, not once at load, because a manager may not exist yet or may
 * exist only for a while.
 */
const heroes = () => Utils.getRootModel('HeroMgr');
const village = () => Utils.getRootModel('NewUnitMgr');
const technology = () => Utils.getRootModel('NewTechnologyMgr');
const guide = () => Utils.getRootModel('GuideMgr');
const goals = () => Utils.getRootModel('GrowAimMgr');

/**
 * Yes-or-no conditions give a boolean, which becomes 1 or 0 and so fits the default aim of 1.
 */
type Count = number | boolean | undefined;

/** Current count for each condition type, from its parameters. Undefined counts as 0. */
const COUNTS: Record<string, (a: string, b: string, c: string) => Count> = {
  // Here the level is a parameter and the aim is a number of buildings. For `maxBuildLevel`,
  // `techLevel` and `heroLevel` the count is the level itself, so the required level is written as
  // the aim.
  buildLevel: (unitClass, level) => village()?.getUnitNum(unitClass, Number(level)),
  maxBuildLevel: (unitClass) => village()?.getUnitMaxLevel(unitClass),
  // The "less" types compare by themselves and give a boolean, since a count can only be tested
  // for being high enough. A missing manager counts as level 0, so they hold for any positive
  // level.
  buildLevelLess: (unitClass, level) => (village()?.getUnitMaxLevel(unitClass) ?? 0) < Number(level),
  unitLevel: (index, level) => village()?.isUnitTargetLevel(index, Number(level)),
  techLevel: (unitClass, id) => technology()?.getTechnologyLv(unitClass, id),
  techLevelLess: (unitClass, id, level) => (technology()?.getTechnologyLv(unitClass, id) ?? 0) < Number(level),
  tecUnitLv: () => technology()?.getTechnologyUnitLevel(),
  mainStagePass: (stage, room) =>
    Utils.getRootModel('AdventureMgr')?.isRoomPassed(StageType.MAIN, Number(stage), Number(room)),
  // The negated types, this one, `untriedMine` and `antitarget`, hold while their manager is
  // missing, because `!undefined` is true.
  mainStageLess: (stage) => !Utils.getRootModel('AdventureMgr')?.isStagePassed(StageType.MAIN, Number(stage)),
  uiOpened: (panel) => ui.isUiOpened(panel),
  resource: (id) => Utils.getRootModel('Economic')?.getResource(id),
  item: (id) => Utils.getRootModel('ItemMgr')?.getItemQuantity(id),
  itemLess: (id, count) => (Utils.getRootModel('ItemMgr')?.getItemQuantity(id) ?? 0) < Number(count),
  heroLevel: (hero) => heroes()?.getHeroLevel(hero),
  heroLevelLess: (hero, level) => (heroes()?.getHeroLevel(hero) ?? 0) < Number(level),
  /** Prosperity (繁荣) isn't in the game, so this condition never holds. */
  fanRong: () => 0,
  /** `ActiveSkillMgr` only exists during a fight. */
  untriedSkill: () => Utils.getRootModel('ActiveSkillMgr')?.hasUntriedSkill(),
  untriedMine: () => !Utils.getRootModel('MiningBuildMgr')?.hasDug(),
  guide: (step) => guide()?.isCurrGuide(step),
  guideEnd: (flag) => guide()?.getFlag(flag),
  target: (goal) => goals()?.isGrowAimComplete(goal),
  targetCanReward: (goal) => goals()?.getGrowAimRewardState(goal),
  antitarget: (goal) => !goals()?.getGrowAimRewardState(goal),
  currScene: (scene) => director.scene === scene,
  moduleUnlock: (name) => Utils.getRootModel('DataMgr')?.getModule(name)?.isUnlock(),
  hasEquip: (type, id) => Utils.getRootModel('EquipmentMgr')?.getHasEquip(type, id),
  equipEquipment: (box) => heroes()?.getEquipEquipment(box),
  unequipEquipment: (box) => heroes()?.getUnEquipEquipment(box),
  isInBattle: (answer) => {
    const hasRun = Boolean(Utils.getRootModel('StageMgr')?.getStageTempData());
    return answer === (hasRun ? 'yes' : 'no');
  },
};

/**
 * Every check comes down to a count compared with an aim: parseConditionInfo() splits the text,
 * `COUNTS` supplies the current number, and the methods for whole lists combine the results,
 * either as "all hold" or as sums for a progress display.
 */
export class GameConditionMgr extends DataModule {
  override moduleEncodeKey = 67;

  /** Returns 1 if all conditions hold. */
  checkConditions(conditions: string | undefined): number {
    // An empty list holds, as there is nothing that could fail.
    return parseNames(conditions).every((condition) => this.checkCondition(condition)) ? 1 : 0;
  }

  checkCondition(condition: string | undefined): number {
    if (!condition) return 1;
    // The count is capped at the aim, so it can equal the aim but not exceed it.
    return this.getConditionCompleteCount(condition) >= this.parseConditionInfo(condition).aimCount ? 1 : 0;
  }

  /** Capped at `aimCount`. */
  getConditionCompleteCount(condition: string): number {
    const { type, params, aimCount } = this.parseConditionInfo(condition);
    // Parameters are separated by dashes, so "kindWood-3" gives a = "kindWood" and b = "3".
    // Missing ones become empty strings, and anything after the third is ignored.
    const [a = '', b = '', c = ''] = params.split('-');
    return Math.min(Number(COUNTS[type]?.(a, b, c) ?? 0), aimCount);
  }

  getConditionsAimCount(conditions: string | undefined): number {
    return parseNames(conditions).reduce((sum, condition) => sum + this.parseConditionInfo(condition).aimCount, 0);
  }

  getConditionTotalCompleteCount(conditions: string | undefined): number {
    // The cap keeps a surplus in one condition from hiding a gap in another. For
    // "buildLevel:kindWood-3:2|guideEnd:can_battle" with five such huts and the flag unset, the
    // sum is 2 of 3, not 5.
    return parseNames(conditions).reduce((sum, condition) => sum + this.getConditionCompleteCount(condition), 0);
  }

  parseConditionInfo(condition: string): ConditionInfo {
    const [type = '', params = '', aim] = condition.split(':');
    return { type, params, aimCount: Utils.parseIntParams(aim) || 1 };
  }
}
