// Steps of the guide, in order. Rules for changes, or players get stuck:
// - To wait for something slow, use `triggerConditions`: a running step would suppress other messages meanwhile.
// - A step that asks for a payment also ends when the player can't pay (SHORT).
// - A step that asks for a building also ends when the player builds another one. The next step, which needs the
//   building, therefore has a `startStep` that leads back.
// - From the hero's house on, steps wait until no panel is open (LEISURE), so that they interrupt nothing. Steps that
//   wait for the village to open (HOME) start then, too.
// - A step that the player may do in advance has a start condition that skips it.
// - A step with a reward is never forced, and the next one waits until the reward has been seen.
import type { GameEvents } from '../../core/events';
import { later } from '../table';

export interface GuideRow {
  type?: 'branch';
  nextStep?: string;
  /** Step from which the lesson restarts after an interruption; default: the same step. */
  startStep?: string;
  /** The next step starts without its `triggerEvents`, if its `triggerConditions` hold. */
  isForceNext?: number;
  triggerEvents?: string;
  triggerConditions?: string;
  /** If they fail, the step is skipped. */
  startConditions?: string;
  finishEvents?: string;
  finishConditions?: string;
  /** Flag for conditions in other tables: "guideEnd:can_battle". */
  finishFlag?: string;
  /** "EVENT|EVENT;its argument" */
  onShowEvents?: string;
  onCloseEvents?: string;
  storyId?: string;
  guidePanel?: 'GuideMaskPanel' | 'GuideMaskPanelOld';
  /** "item|quantity|params"; further rewards in `reward2` and so on. */
  reward1?: string;
  reward2?: string;

  analyticsGuideId?: number;
  analyticsGuideName?: string;

  /** Names of the nodes to tap (see `target.ts`). Touches reach the game only there. */
  target?: string;
  /** "0|0" blocks all touches. */
  realMaskShape?: string;
  /** Only points, and lets all touches through. For steps in which the player may have to go elsewhere first. */
  isPointer?: number;
  isCatTip?: number;
  catTipText?: string;
}

type EventName = keyof GameEvents & string;

/** The type catches misspelt events, which would never come. */
const any = (...names: EventName[]): string => names.join('|');
const all = (...events: (EventName | `${EventName};${string}`)[]): string => events.join('|');

const HOME = 'MAIN_SCENE_OPEN_OVER';
const LEISURE = 'PLAYER_AT_LEISURE';
const TAP = 'ON_PRESSED_GUIDE_MASK';
/** The player can't pay, and is told so or shown where to get more. */
const SHORT = ['UI_PANEL_OPENED_ItemAccessPanel', 'UI_PANEL_OPENED_ExchangeCoinPanel', 'NO_ITEM_ACCESS'] as const;
const CLEAR = 'HIDE_ALL_UI_PANEL';

/** Camera position that shows the whole building above its panel: slightly below its place in the room. */
const look = (x: number, y: number) => `MAIN_CAMEA_LOOK;${x}:${y}:1.5` as const;
const HUT = look(-211, -172);
const TECHNOLOGY = look(155, -305);
const HERO = look(25, -480);
const STATUE = look(0, 20);
const MINE = look(-255, 295);
const WORKSHOP = look(255, 240);

const NEW = { guidePanel: 'GuideMaskPanel' } as const;
const OLD = { guidePanel: 'GuideMaskPanelOld' } as const;
const CATCHES_ALL = { realMaskShape: '0|0' };
const at = (target: string) => ({ target });
const place = (index: number) => at(`unit_${index}/InputArea`);
/** Main button of a building's panel, or the building if the player has closed the panel. */
const button = (panel: string, index: number) => at(`${panel}/mainButton|unit_${index}/InputArea`);
const build = (index: number) => button('UnitSmallBuildPanel', index);
const POINTS = { isPointer: 1 };
/** In the hero's panels, or at her house if the player has closed them. */
const TRAIN = at('HeroUpgradePanel/mainButton|HeroInfoPanel/mainButton|unit_1/InputArea');
/** Missing materials for the first sword, and then the button. */
const BENCH = at('ItemSynthesisPanel/m_iron_1|ItemSynthesisPanel/m_stone_red|ItemSynthesisPanel/mainButton');
/** In the list of equipment, or at the empty slot. */
const WEAR = at('EquipmentInfoPanel/wear|EquipmentChangePanel/wear|EquipmentChangePanel/item_0|HeroInfoPanel/item_0');
/** By position in the list of technologies. The first one also at its house, if the player has closed the panel. */
const BLESSING = at('TechnologyUpgradePanel/item_0/mainButton|unit_24/InputArea');
const AUTO_CUT = at('TechnologyUpgradePanel/item_6/mainButton');
/** Start, claim or close, because mining takes too long to wait for it. */
const DIG = at(['mainButton', 'claim', 'BtnClose'].map((name) => `UnitSmallDetailsOrePanel/${name}`).join('|'));
/** All cards, because the player chooses. The finger taps them in turn. */
const CARDS = at('BattleTcoPanel/cards|SkillTcoPanel/stones');
const ADVENTURE = at('BtnAdventure');
/** At the map button if the player has closed the map. */
const stage = (index: number) => at(`stage_${index}|BtnAdventure`);
const start = (index: number) => ({ ...at(`StageInfoPanel/start|stage_${index}|BtnAdventure`), ...POINTS });
const GOALS = at('BtnGrowAim');
/** At the button of the goals if the player has closed their panel. */
const CLAIM = at('GrowAimPanel/claim|BtnGrowAim');
const GO = at('GrowAimPanel/go');
const PRAY = at('BtnManualCollection');
const cat = (catTipText: string) => ({ isCatTip: 1, catTipText });

const TREE_ASLEEP = 'buildLevelLess:main-1:1';
const TREE_SMALL = 'buildLevelLess:main-2:1';
const NO_HUT = `${TREE_SMALL}|buildLevelLess:kindWood-1:1`;
const NO_HERO_HOUSE = 'buildLevelLess:hero-1:1';
const NO_STATUE = 'buildLevelLess:synthesis-1:1';
const NO_MINE = 'buildLevelLess:ore-1:1';
const NO_WORKSHOP = 'buildLevelLess:key-1:1';
const NO_BLESSING = 'techLevelLess:main-bless-1:1';
const SECOND_VICTORY = 'mainStagePass:2-6:1';
const THIRD_VICTORY = 'mainStagePass:3-8:1';
const AT_HOME = 'isInBattle:no:1';
const SECOND_FIGHT = `${AT_HOME}|mainStageLess:2:1`;
/** Holds until the player has claimed the reward of a goal. */
const before = (goal: string) => `antitarget:${goal}:1`;
const HUT_GOAL = before('upgrade_1_kindWood_2');
const HUT_SMALL = `${HUT_GOAL}|buildLevelLess:kindWood-3:1`;
const BLESS_GOAL = before('bless_20');
const NO_TECHNOLOGY = `${BLESS_GOAL}|buildLevelLess:technology-1:1`;
const NO_AUTO_CUT = 'techLevelLess:kindWood-auto_cut-1:1';
const HERO_NEW = 'heroLevelLess:test_hero_1-2:1';
const UNWORN = 'unequipEquipment:weapon:1';

/** Reported by the start-up, never run. */
const START_UP: Record<string, GuideRow> = {
  load_game: { analyticsGuideId: 1 },
  load_over: { analyticsGuideId: 2 },
  click_start_game: { analyticsGuideId: 3 },
  enter_game: { analyticsGuideId: 4 },
};

/** Earlier beginning of the guide. No step leads to it, but it leads to the current ones. */
const EARLIER: Record<string, GuideRow> = {
  guide_battle: { finishEvents: any('ON_BATTLE_READY'), nextStep: 'guide_move', isForceNext: 1 },
  guide_move: { finishEvents: any('GUIDE_MOVE_COMPLETE'), nextStep: 'new_guide_start', startStep: 'guide_battle' },
  new_guide_start: { ...NEW, ...CATCHES_ALL, ...cat('欢迎来到苔苔的山谷，我来给你带路！'), triggerEvents: HOME, finishEvents: TAP, nextStep: 'new_guide_saving_start', isForceNext: 1, analyticsGuideId: 5 },
  new_guide_saving_start: { ...NEW, ...CATCHES_ALL, ...cat('坏蛋抓走了我们的伙伴，请你救救他们！'), triggerEvents: any('UI_PANEL_CLOSED_GrowAimPanel', HOME), finishEvents: TAP, startConditions: TREE_ASLEEP, nextStep: 'new_guide_start_battle_1', isForceNext: 1, onShowEvents: CLEAR, analyticsGuideId: 6 },
  new_guide_start_battle_1: { ...NEW, ...ADVENTURE, ...cat('点这里打开地图，我们马上就出发！'), triggerEvents: HOME, finishEvents: any('UI_PANEL_OPENED_AdventurePanel'), startConditions: TREE_ASLEEP, nextStep: 'new_guide_start_battle_2', analyticsGuideId: 7 },
  new_guide_start_battle_2: { ...NEW, ...stage(1), finishEvents: any('START_OPEN_STAGE_INFO'), startConditions: TREE_ASLEEP, nextStep: 'new_guide_start_battle_3', startStep: 'new_guide_start_battle_1', onShowEvents: all('DISABLE_ADVENTER_PANEL_SCROLL'), analyticsGuideId: 8 },
  new_guide_start_battle_3: { ...NEW, ...start(1), triggerEvents: any('STAGE_INFO_OPENED'), finishEvents: any('START_BATTLE'), startConditions: TREE_ASLEEP, nextStep: 'new_guide_start_battle_skill_1', startStep: 'new_guide_start_battle_1', onCloseEvents: all('ENABLE_ADVENTER_PANEL_SCROLL'), analyticsGuideId: 9 },
};

const FIRST_FIGHT: Record<string, GuideRow> = {
  // Only after a lost fight.
  new_guide_start_battle_4_pre_1: { ...NEW, ...ADVENTURE, ...cat('谷里的伙伴还被困着，快去冒险救他们吧！'), triggerEvents: HOME, finishEvents: any('UI_PANEL_OPENED_AdventurePanel'), startConditions: AT_HOME, nextStep: 'new_guide_start_battle_4_pre_2' },
  new_guide_start_battle_4_pre_2: { ...NEW, ...stage(1), finishEvents: any('START_OPEN_STAGE_INFO'), startConditions: AT_HOME, nextStep: 'new_guide_start_battle_4_pre_3', startStep: 'new_guide_start_battle_4_pre_1', onShowEvents: all('DISABLE_ADVENTER_PANEL_SCROLL') },
  new_guide_start_battle_4_pre_3: { ...NEW, ...start(1), triggerEvents: any('STAGE_INFO_OPENED'), finishEvents: any('START_BATTLE'), startConditions: AT_HOME, nextStep: 'new_guide_start_battle_4', startStep: 'new_guide_start_battle_4_pre_1', isForceNext: 1, onCloseEvents: all('ENABLE_ADVENTER_PANEL_SCROLL') },

  new_guide_start_battle_skill_1: { ...OLD, ...CARDS, triggerEvents: any('BATTLE_TCO_PANEL_OPENED'), finishEvents: any('SKILL_TCO_ITEM_CHOSEN'), nextStep: 'new_guide_start_battle_skill_2', analyticsGuideId: 10 },
  // After an interruption, the choice of a skill comes again. This step then ends with it.
  new_guide_start_battle_skill_2: { ...OLD, ...CARDS, triggerEvents: any('BATTLE_TCO_PANEL_OPENED'), finishEvents: any('SKILL_TCO_ITEM_CHOSEN', 'BATTLE_TCO_ITEM_CHOSEN'), nextStep: 'new_guide_start_battle_skill_3', onShowEvents: all('GUIDE_FREE_TCO'), analyticsGuideId: 11 },
  new_guide_start_battle_skill_3: { ...OLD, ...CARDS, triggerEvents: any('BATTLE_TCO_PANEL_OPENED'), finishEvents: any('BATTLE_TCO_ITEM_CHOSEN'), nextStep: 'new_guide_start_battle_useskill', onShowEvents: all('GUIDE_FREE_TCO'), analyticsGuideId: 12 },
  // The fight is paused until a skill is cast, so the hero must have one. A player who has already cast one skips the
  // lesson; the flag of the first victory is then set on returning to the village.
  new_guide_start_battle_useskill: {
    ...OLD,
    ...at('ActiveSkill'),
    triggerEvents: any('START_SKILL_GUIDE'),
    triggerConditions: 'untriedSkill',
    finishEvents: any('CAST_ACTIVE_SKILL'),
    nextStep: 'new_guide_start_battle_4',
    onShowEvents: all('PAUSE_BATTLE', 'ACTIVE_SKILL_GUIDE'),
    onCloseEvents: all('RESUME_BATTLE'),
    analyticsGuideId: 99,
  },
  new_guide_start_battle_4: { ...NEW, finishEvents: any('STAGE_PASS'), startConditions: TREE_ASLEEP, nextStep: 'new_guide_repair_tree_1', finishFlag: 'new_guide_battle', analyticsGuideId: 13 },
};

const VILLAGE: Record<string, GuideRow> = {
  new_guide_repair_tree_1: { ...NEW, ...place(0), ...cat('生命之树枯萎了，点一点它，让它醒过来！'), triggerEvents: HOME, finishEvents: any('START_OPEN_UI_UnitSmallRepairPanel'), startConditions: TREE_ASLEEP, nextStep: 'new_guide_repair_tree_2', onShowEvents: all(look(0, 175), CLEAR), analyticsGuideId: 14 },
  new_guide_repair_tree_2: { ...NEW, ...button('UnitSmallRepairPanel', 0), triggerEvents: any('UI_PANEL_OPENED_UnitSmallRepairPanel'), finishEvents: any('UNIT_REPAIR_START'), startConditions: TREE_ASLEEP, nextStep: 'new_guide_repair_tree_3', startStep: 'new_guide_repair_tree_1', analyticsGuideId: 15 },
  new_guide_repair_tree_3: { ...NEW, ...CATCHES_ALL, ...cat('太好了！生命之树正在慢慢恢复生机！'), finishEvents: any('START_OPEN_UI_UpMainUnlockTipPanel'), startConditions: TREE_ASLEEP, nextStep: 'new_guide_build_wood_1', finishFlag: 'new_guide_repair_tree', analyticsGuideId: 16 },

  new_guide_build_wood_1: {
    ...NEW,
    ...place(2),
    ...cat('苔苔们需要一个家，先盖一座小木屋吧！'),
    triggerEvents: any('UI_PANEL_CLOSED_UpMainUnlockTipPanel', HOME),
    triggerConditions: 'resource:coin:100',
    finishEvents: any('START_OPEN_UI_UnitSmallBuildPanel'),
    startConditions: NO_HUT,
    nextStep: 'new_guide_build_wood_2',
    onShowEvents: all(look(-211.6, -172.6)),
    analyticsGuideId: 17,
  },
  new_guide_build_wood_2: { ...NEW, ...build(2), triggerEvents: any('UI_PANEL_OPENED_UnitSmallBuildPanel'), finishEvents: any('UNIT_BUILD_START', ...SHORT), startConditions: NO_HUT, nextStep: 'new_guide_build_wood_3', startStep: 'new_guide_build_wood_1', isForceNext: 1, analyticsGuideId: 18 },
  // If the game is closed in the second in which the hut is finished, the event never comes; the start condition then
  // skips the step.
  new_guide_build_wood_3: { triggerEvents: HOME, finishEvents: any('UNIT_BUILD_OVER'), startConditions: NO_HUT, nextStep: 'new_guide_start_work_1', startStep: 'new_guide_build_wood_1', isForceNext: 1, finishFlag: 'new_guide_build_room', analyticsGuideId: 19 },
  new_guide_start_work_1: { ...NEW, ...CATCHES_ALL, ...cat('看，苔苔开工了！等他砍完这一趟木头。'), triggerEvents: HOME, finishEvents: any('POLLET_FINISH_WORK'), startConditions: TREE_SMALL, nextStep: 'new_guide_introduce_reward_1', isForceNext: 1, onShowEvents: all(HUT, CLEAR), analyticsGuideId: 20 },
  new_guide_introduce_reward_1: { ...NEW, ...at('tipCollect'), ...cat('木头砍好了！点一下金币，把它收走。'), triggerEvents: HOME, finishEvents: any('COLLECT_RESOURCE_SUCCESS'), startConditions: TREE_SMALL, nextStep: 'new_guide_claim_reward_1', isForceNext: 1, onShowEvents: all(HUT, CLEAR), analyticsGuideId: 21 },

  new_guide_claim_reward_1: { ...OLD, ...GOALS, ...cat('第一个目标完成了，点这里去领奖励吧！'), triggerEvents: HOME, finishEvents: any('START_OPEN_UI_GrowAimPanel'), startConditions: HUT_GOAL, nextStep: 'new_guide_claim_reward_2', onShowEvents: CLEAR, analyticsGuideId: 22 },
  new_guide_claim_reward_2: { ...OLD, ...CLAIM, triggerEvents: any('UI_PANEL_OPENED_GrowAimPanel'), finishEvents: any('GROW_AIM_REWARD_CLAIMED'), startConditions: HUT_GOAL, nextStep: 'new_guide_claim_reward_3', startStep: 'new_guide_claim_reward_1', analyticsGuideId: 23 },
  new_guide_claim_reward_3: { finishEvents: any('UI_PANEL_CLOSED_CommonRewardPanel'), startConditions: HUT_GOAL, nextStep: 'new_guide_upgrade_wood_room_1', startStep: 'new_guide_claim_reward_4_pre', isForceNext: 1, analyticsGuideId: 24 },
  new_guide_claim_reward_4_pre: { ...OLD, ...GOALS, triggerEvents: HOME, finishEvents: any('START_OPEN_UI_GrowAimPanel'), startConditions: HUT_GOAL, nextStep: 'new_guide_upgrade_wood_room_1', onShowEvents: CLEAR },

  new_guide_upgrade_wood_room_0: { ...OLD, ...GOALS, triggerEvents: HOME, finishEvents: any('START_OPEN_UI_GrowAimPanel'), startConditions: HUT_GOAL, nextStep: 'new_guide_upgrade_wood_room_1', onShowEvents: CLEAR },
  new_guide_upgrade_wood_room_1: {
    ...OLD,
    ...GO,
    ...cat('屋顶有橙色花苞，就能升级。点前往试试！'),
    triggerEvents: any('UI_PANEL_OPENED_GrowAimPanel'),
    finishEvents: any('UI_PANEL_START_CLOSE_GrowAimPanel'),
    startConditions: HUT_SMALL,
    nextStep: 'new_guide_upgrade_wood_room_3',
    startStep: 'new_guide_upgrade_wood_room_0',
    analyticsGuideId: 25,
  },
  new_guide_upgrade_wood_room_3: {
    ...NEW,
    ...button('UnitSmallDetailsPanel', 2),
    ...POINTS,
    triggerEvents: any('UI_PANEL_OPENED_UnitSmallDetailsPanel', LEISURE),
    finishEvents: any('GROW_AIM_COMPLETE'),
    startConditions: HUT_SMALL,
    nextStep: 'new_guide_claim_upgrade_wood_1',
    startStep: 'new_guide_upgrade_wood_room_0',
    isForceNext: 1,
    analyticsGuideId: 26,
  },
  new_guide_claim_upgrade_wood_1: { ...OLD, ...GOALS, triggerEvents: HOME, triggerConditions: 'target:upgrade_1_kindWood_2', finishEvents: any('START_OPEN_UI_GrowAimPanel'), startConditions: BLESS_GOAL, nextStep: 'new_guide_claim_upgrade_wood_2', onShowEvents: CLEAR, analyticsGuideId: 27 },
  new_guide_claim_upgrade_wood_2: {
    ...OLD,
    ...CLAIM,
    triggerEvents: any('UI_PANEL_OPENED_GrowAimPanel'),
    finishEvents: any('GROW_AIM_REWARD_CLAIMED'),
    startConditions: `${HUT_GOAL}|${BLESS_GOAL}`,
    nextStep: 'new_guide_claim_upgrade_wood_3',
    startStep: 'new_guide_claim_upgrade_wood_1',
    isForceNext: 1,
    analyticsGuideId: 28,
  },
  new_guide_claim_upgrade_wood_3: { finishEvents: any('UI_PANEL_CLOSED_CommonRewardPanel'), startConditions: BLESS_GOAL, nextStep: 'new_guide_build_tech_1', startStep: 'new_guide_build_tech_1', isForceNext: 1 },

  new_guide_build_tech_1: {
    ...NEW,
    ...place(24),
    ...cat('有了木屋，再盖一座研究所来学本领吧！'),
    triggerEvents: HOME,
    triggerConditions: 'resource:coin:100',
    finishEvents: any('START_OPEN_UI_UnitSmallBuildPanel'),
    startConditions: NO_TECHNOLOGY,
    nextStep: 'new_guide_build_tech_2',
    onShowEvents: all(CLEAR, TECHNOLOGY),
    analyticsGuideId: 29,
  },
  new_guide_build_tech_2: { ...NEW, ...build(24), triggerEvents: any('UI_PANEL_OPENED_UnitSmallBuildPanel'), finishEvents: any('UNIT_BUILD_START', ...SHORT), startConditions: NO_TECHNOLOGY, nextStep: 'new_guide_tech_1', startStep: 'new_guide_build_tech_1', isForceNext: 1, analyticsGuideId: 30 },
  new_guide_tech_1: {
    ...NEW,
    ...place(24),
    ...cat('研究所盖好了，快进去看看能学什么！'),
    triggerEvents: any(HOME, 'UNIT_BUILD_OVER'),
    triggerConditions: 'buildLevel:technology-1:1',
    finishEvents: any('START_OPEN_UI_TechnologyUpgradePanel'),
    startConditions: NO_BLESSING,
    nextStep: 'new_guide_tech_2',
    startStep: 'new_guide_build_tech_1',
    onShowEvents: all(CLEAR, TECHNOLOGY),
    analyticsGuideId: 31,
  },
  new_guide_tech_2: { ...NEW, ...CATCHES_ALL, ...cat('在这里研究科技，村子会变得越来越强。'), triggerEvents: any('UI_PANEL_OPENED_TechnologyUpgradePanel'), finishEvents: TAP, startConditions: NO_BLESSING, nextStep: 'new_guide_tech_3', startStep: 'new_guide_tech_1', isForceNext: 1, analyticsGuideId: 32 },
  new_guide_tech_3: { ...NEW, ...CATCHES_ALL, ...cat('研究需要灵核，这一颗先送给你用！'), finishEvents: TAP, startConditions: NO_BLESSING, nextStep: 'new_guide_tech_4', startStep: 'new_guide_tech_1', reward1: 'stone_tech|1', analyticsGuideId: 33 },
  new_guide_tech_4_pre: { ...NEW, ...place(24), ...cat('灵核准备好了，回到研究所继续研究！'), triggerEvents: HOME, finishEvents: any('START_OPEN_UI_TechnologyUpgradePanel'), startConditions: NO_BLESSING, nextStep: 'new_guide_tech_4', onShowEvents: all(CLEAR, TECHNOLOGY) },
  new_guide_tech_4: {
    ...OLD,
    ...CATCHES_ALL,
    ...cat('先学祈祷吧，它能随时为你带来金币！'),
    triggerEvents: any('UI_PANEL_CLOSED_CommonRewardPanel', 'UI_PANEL_OPENED_TechnologyUpgradePanel'),
    finishEvents: TAP,
    startConditions: NO_BLESSING,
    nextStep: 'new_guide_tech_5',
    startStep: 'new_guide_tech_4_pre',
    analyticsGuideId: 34,
  },
  // Skipped if the player has spent his core on another research.
  new_guide_tech_5: { ...NEW, ...BLESSING, finishEvents: any('UPGRADE_TECHNOLOGY_OVER'), startConditions: `${NO_BLESSING}|item:stone_tech:1`, nextStep: 'new_guide_tech_6', startStep: 'new_guide_tech_4_pre', isForceNext: 1, finishFlag: 'tech_upgrade', analyticsGuideId: 35 },
  new_guide_tech_6: { ...NEW, ...PRAY, ...cat('祈祷学会了！点下面的按钮试一试吧。'), triggerEvents: HOME, finishEvents: any('UPDATE_ECONOMIC_VALUE'), startConditions: BLESS_GOAL, nextStep: 'new_guide_tech_7', isForceNext: 1, onShowEvents: CLEAR, analyticsGuideId: 36 },
  new_guide_tech_7: { ...OLD, ...CATCHES_ALL, ...cat('每次祈祷都有收获，偶尔还有惊喜哦！'), triggerEvents: HOME, finishEvents: TAP, startConditions: BLESS_GOAL, nextStep: 'new_guide_tech_8', isForceNext: 1, analyticsGuideId: 37 },
  new_guide_tech_8: { ...NEW, ...PRAY, triggerEvents: HOME, finishEvents: any('GROW_AIM_COMPLETE'), startConditions: BLESS_GOAL, nextStep: 'new_guide_claim_bless_1', isForceNext: 1, onShowEvents: CLEAR, analyticsGuideId: 38 },
  new_guide_claim_bless_1: { ...OLD, ...GOALS, triggerEvents: HOME, triggerConditions: 'target:bless_20', finishEvents: any('UI_PANEL_OPENED_GrowAimPanel'), startConditions: BLESS_GOAL, nextStep: 'new_guide_claim_bless_2', isForceNext: 1, onShowEvents: CLEAR, analyticsGuideId: 39 },
  new_guide_claim_bless_2: { ...OLD, ...CLAIM, finishEvents: any('GROW_AIM_REWARD_CLAIMED'), startConditions: BLESS_GOAL, nextStep: 'new_guide_claim_bless_3', startStep: 'new_guide_claim_bless_1', isForceNext: 1, analyticsGuideId: 40 },
  new_guide_claim_bless_3: { finishEvents: any('UI_PANEL_CLOSED_CommonRewardPanel'), nextStep: 'new_guide_claim_bless_4', startStep: 'new_guide_claim_bless_4_pre', isForceNext: 1, analyticsGuideId: 41 },
  new_guide_claim_bless_4_pre: { ...OLD, ...GOALS, triggerEvents: HOME, finishEvents: any('START_OPEN_UI_GrowAimPanel'), nextStep: 'new_guide_claim_bless_4', onShowEvents: all(look(-211, -132)) },
  new_guide_claim_bless_4: { ...OLD, ...GO, triggerEvents: any('UI_PANEL_OPENED_GrowAimPanel'), finishEvents: any('UI_PANEL_START_CLOSE_GrowAimPanel'), nextStep: 'new_guide_upgrade_tree_1', startStep: 'new_guide_claim_bless_4_pre', analyticsGuideId: 42 },

  new_guide_upgrade_tree_1: {
    ...NEW,
    ...button('UnitSmallDetails2Panel', 0),
    triggerEvents: any('UI_PANEL_OPENED_UnitSmallDetails2Panel', LEISURE),
    triggerConditions: 'resource:coin:200',
    finishEvents: any('UNIT_UPGRADE_START', ...SHORT),
    startConditions: TREE_SMALL,
    nextStep: 'new_guide_build_hero_1',
    analyticsGuideId: 43,
  },
  new_guide_build_hero_1: {
    ...NEW,
    ...CATCHES_ALL,
    ...cat('大树长大了！更多的屋子可以盖起来啦！'),
    triggerEvents: any('UI_PANEL_CLOSED_UpMainUnlockTipPanel', HOME),
    triggerConditions: 'buildLevel:main-2:1|resource:coin:50',
    finishEvents: TAP,
    startConditions: NO_HERO_HOUSE,
    nextStep: 'new_guide_build_hero_2',
    isForceNext: 1,
    onShowEvents: CLEAR,
    analyticsGuideId: 44,
  },
  new_guide_build_hero_2: { ...NEW, ...place(1), ...cat('先为勇士盖一座训练所，让她变得更强！'), finishEvents: any('START_OPEN_UI_UnitSmallBuildPanel'), startConditions: NO_HERO_HOUSE, nextStep: 'new_guide_build_hero_3', startStep: 'new_guide_build_hero_1', onShowEvents: all(HERO, CLEAR), analyticsGuideId: 45 },
  new_guide_build_hero_3: { ...NEW, ...build(1), triggerEvents: any('UI_PANEL_OPENED_UnitSmallBuildPanel'), finishEvents: any('UNIT_BUILD_START', ...SHORT), startConditions: NO_HERO_HOUSE, nextStep: 'new_guide_hero_1', startStep: 'new_guide_build_hero_1', analyticsGuideId: 46 },
};

// From here on, most steps only point at the target and block nothing.
const STRONGER: Record<string, GuideRow> = {
  new_guide_hero_1: {
    ...NEW,
    ...TRAIN,
    ...POINTS,
    ...cat('训练所盖好了！让我们的勇士变得更强吧！'),
    triggerEvents: LEISURE,
    triggerConditions: 'buildLevel:hero-1:1',
    finishEvents: any('START_OPEN_UI_HeroInfoPanel'),
    startConditions: HERO_NEW,
    nextStep: 'new_guide_hero_2',
    startStep: 'new_guide_build_hero_1',
    onShowEvents: HERO,
    analyticsGuideId: 47,
  },
  new_guide_hero_2: { ...NEW, ...TRAIN, ...POINTS, triggerEvents: any('UI_PANEL_OPENED_HeroInfoPanel'), finishEvents: any('START_OPEN_UI_HeroUpgradePanel'), startConditions: HERO_NEW, nextStep: 'new_guide_hero_3', startStep: 'new_guide_hero_1', analyticsGuideId: 48 },
  new_guide_hero_3: {
    ...NEW,
    ...TRAIN,
    ...POINTS,
    triggerEvents: any('UI_PANEL_OPENED_HeroUpgradePanel'),
    finishEvents: any('HERO_LEVEL_UP', ...SHORT),
    startConditions: HERO_NEW,
    nextStep: 'new_guide_battle_again_1',
    startStep: 'new_guide_hero_1',
    finishFlag: 'hero_upgrade',
    analyticsGuideId: 49,
  },

  // The hero's second level unlocks stage 2. The guide leads there once the player has spent what he wants on her.
  new_guide_battle_again_1: { finishEvents: any('HERO_LEVEL_UP', LEISURE), startConditions: HERO_NEW, nextStep: 'new_guide_battle_again_2', finishFlag: 'can_battle', analyticsGuideId: 50 },
  new_guide_battle_again_2: {
    ...NEW,
    ...ADVENTURE,
    ...POINTS,
    ...cat('更多伙伴还困在远方，去救他们回来吧！'),
    triggerEvents: LEISURE,
    finishEvents: any('UI_PANEL_OPENED_AdventurePanel'),
    startConditions: SECOND_FIGHT,
    nextStep: 'new_guide_battle_again_3',
    analyticsGuideId: 51,
  },
  new_guide_battle_again_3: { ...NEW, ...stage(2), finishEvents: any('START_OPEN_STAGE_INFO'), startConditions: SECOND_FIGHT, nextStep: 'new_guide_battle_again_4', startStep: 'new_guide_battle_again_2', onShowEvents: all('DISABLE_ADVENTER_PANEL_SCROLL'), analyticsGuideId: 52 },
  new_guide_battle_again_4: {
    ...NEW,
    ...start(2),
    triggerEvents: any('STAGE_INFO_OPENED'),
    finishEvents: any('START_BATTLE'),
    startConditions: SECOND_FIGHT,
    nextStep: 'new_guide_build_bird_1',
    startStep: 'new_guide_battle_again_2',
    finishFlag: 'battle_again',
    onCloseEvents: all('ENABLE_ADVENTER_PANEL_SCROLL'),
    analyticsGuideId: 53,
  },

  new_guide_build_bird_1: {
    ...NEW,
    ...place(23),
    ...POINTS,
    ...cat('这尊神像里睡着一只会合成的鸟，去唤醒它！'),
    triggerEvents: LEISURE,
    triggerConditions: 'resource:coin:50',
    finishEvents: any('START_OPEN_UI_UnitSmallBuildPanel'),
    startConditions: NO_STATUE,
    nextStep: 'new_guide_build_bird_2',
    onShowEvents: STATUE,
    analyticsGuideId: 54,
  },
  new_guide_build_bird_2: { ...NEW, ...build(23), triggerEvents: any('UI_PANEL_OPENED_UnitSmallBuildPanel'), finishEvents: any('UNIT_BUILD_START', ...SHORT), startConditions: NO_STATUE, nextStep: 'new_guide_bird_1', startStep: 'new_guide_build_bird_1', analyticsGuideId: 55 },
  new_guide_bird_1: {
    ...NEW,
    ...CATCHES_ALL,
    ...cat('送你一些材料，试着合成第一把武器吧！'),
    triggerEvents: LEISURE,
    triggerConditions: 'buildLevel:synthesis-1:1',
    finishEvents: TAP,
    nextStep: 'new_guide_bird_2',
    startStep: 'new_guide_build_bird_1',
    finishFlag: 'guide_bird',
    reward1: 'm_iron_1|2',
    reward2: 'm_stone_red|1',
    analyticsGuideId: 56,
  },
  new_guide_bird_2: { ...NEW, ...at('BtnBoid'), ...POINTS, triggerEvents: LEISURE, finishEvents: any('START_OPEN_UI_ItemSynthesisPanel'), startConditions: UNWORN, nextStep: 'new_guide_bird_3', analyticsGuideId: 57 },
  new_guide_bird_3: {
    ...NEW,
    ...BENCH,
    ...POINTS,
    ...cat('放入两份铁屑和一块红色原石，再点合成！'),
    triggerEvents: any('UI_PANEL_OPENED_ItemSynthesisPanel'),
    finishEvents: any('ON_ITEM_SYNTHESIS_SUCCESS', 'UI_PANEL_START_CLOSE_ItemSynthesisPanel'),
    startConditions: UNWORN,
    nextStep: 'new_guide_equip_weapon_1',
    startStep: 'new_guide_bird_2',
    analyticsGuideId: 58,
  },
  // Leads out of the workbench, because its materials are used up.
  new_guide_equip_weapon_1: {
    ...NEW,
    // The portrait, if the player hasn't built the hero's house.
    ...at('BtnHero|BtnHeroInfo'),
    ...POINTS,
    ...cat('新武器要拿在手里才有用，去装备它吧！'),
    triggerEvents: any('UI_PANEL_CLOSED_SynthesisResultPanel', LEISURE),
    finishEvents: any('START_OPEN_UI_HeroInfoPanel'),
    startConditions: `hasEquip:weapon-*:1|${UNWORN}`,
    nextStep: 'new_guide_equip_weapon_2',
    onShowEvents: CLEAR,
    analyticsGuideId: 59,
  },
  new_guide_equip_weapon_2: {
    ...NEW,
    ...WEAR,
    ...POINTS,
    triggerEvents: any('UI_PANEL_OPENED_HeroInfoPanel'),
    finishEvents: any('CHANGE_HERO_EQUIPMENT', 'UI_PANEL_START_CLOSE_HeroInfoPanel'),
    startConditions: `hasEquip:weapon-*:1|${UNWORN}`,
    nextStep: 'new_guide_core_1',
    startStep: 'new_guide_equip_weapon_1',
    analyticsGuideId: 60,
  },
};

const CORES: GuideRow = {
  ...NEW,
  ...at('StageRewardPanel/claim|StageRewardPanel/BtnClose'),
  ...POINTS,
  ...cat('通关奖励里有研究用的灵核，都领走吧！'),
  triggerEvents: LEISURE,
  finishEvents: any('UI_PANEL_START_CLOSE_StageRewardPanel'),
  startConditions: `${NO_AUTO_CUT}|itemLess:stone_tech-5:1`,
  onShowEvents: all('ACHIEVEMENT_OPEN_PANEL;StageRewardPanel'),
};
const COLLECTING: GuideRow = {
  ...NEW,
  ...AUTO_CUT,
  ...POINTS,
  ...cat('研究自动收集，小木屋就会自己收好金币！'),
  triggerEvents: LEISURE,
  finishEvents: any('UI_PANEL_START_CLOSE_TechnologyUpgradePanel', 'UPGRADE_TECHNOLOGY_OVER', ...SHORT),
  startConditions: NO_AUTO_CUT,
  onShowEvents: all('OPEN_PANEL_TECH;kindWood:auto_cut'),
};

const FREER: Record<string, GuideRow> = {
  // The second victory brings the fifth core. Only huts that auto-collect earn offline, so the guide teaches it before
  // the third fight; after that, the player may close the game at any time.
  new_guide_core_1: { ...CORES, triggerConditions: SECOND_VICTORY, nextStep: 'new_guide_auto_1', analyticsGuideId: 61 },
  new_guide_auto_1: { ...COLLECTING, triggerConditions: SECOND_VICTORY, nextStep: 'new_guide_save_1', analyticsGuideId: 62 },
  new_guide_save_1: {
    ...OLD,
    ...GOALS,
    ...POINTS,
    ...cat('领了大树的奖励，攒够一千金币就能建矿场！'),
    triggerEvents: LEISURE,
    finishEvents: any('START_OPEN_UI_GrowAimPanel'),
    startConditions: `${before('upgrade_tree')}|${NO_MINE}`,
    nextStep: 'new_guide_build_ore_1',
    analyticsGuideId: 63,
  },
  new_guide_build_ore_1: {
    ...NEW,
    ...place(21),
    ...POINTS,
    ...cat('金币够了，快去山里建一座矿场挖材料吧！'),
    triggerEvents: LEISURE,
    triggerConditions: 'resource:coin:1000',
    finishEvents: any('START_OPEN_UI_UnitSmallBuildPanel'),
    startConditions: NO_MINE,
    nextStep: 'new_guide_build_ore_2',
    onShowEvents: MINE,
    analyticsGuideId: 64,
  },
  new_guide_build_ore_2: { ...NEW, ...build(21), triggerEvents: any('UI_PANEL_OPENED_UnitSmallBuildPanel'), finishEvents: any('UNIT_BUILD_START', ...SHORT), startConditions: NO_MINE, nextStep: 'new_guide_ore_1', startStep: 'new_guide_build_ore_1', analyticsGuideId: 65 },
  new_guide_ore_1: {
    ...NEW,
    ...place(21),
    ...POINTS,
    ...cat('矿场建好了，选一件工具让矿工开工吧！'),
    triggerEvents: LEISURE,
    triggerConditions: 'buildLevel:ore-1:1',
    finishEvents: any('START_OPEN_UI_UnitSmallDetailsOrePanel'),
    startConditions: 'untriedMine',
    nextStep: 'new_guide_ore_2',
    startStep: 'new_guide_build_ore_1',
    onShowEvents: MINE,
    analyticsGuideId: 66,
  },
  new_guide_ore_2: {
    ...NEW,
    ...DIG,
    ...POINTS,
    triggerEvents: any('UI_PANEL_OPENED_UnitSmallDetailsOrePanel'),
    finishEvents: any('UNIT_MINING_START_WORK', 'UNIT_MINING_CLAIM_WORK', 'UI_PANEL_START_CLOSE_UnitSmallDetailsOrePanel'),
    startConditions: 'untriedMine',
    nextStep: 'new_guide_popul_1',
    startStep: 'new_guide_ore_1',
    finishFlag: 'guide_speedup',
    analyticsGuideId: 67,
  },
  new_guide_popul_1: { ...NEW, ...CATCHES_ALL, ...cat('每座新屋都需要一位居民，快去救出更多苔苔吧！'), triggerEvents: LEISURE, finishEvents: TAP, nextStep: 'new_guide_core_2', finishFlag: 'new_guide_popluation', analyticsGuideId: 68 },
  // For players who have closed the panel without it, or had already spent their cores.
  new_guide_core_2: { ...CORES, triggerConditions: THIRD_VICTORY, nextStep: 'new_guide_auto_2', analyticsGuideId: 69 },
  new_guide_auto_2: { ...COLLECTING, triggerConditions: THIRD_VICTORY, nextStep: 'new_guide_craft_1', analyticsGuideId: 70 },
  new_guide_craft_1: {
    ...NEW,
    ...CATCHES_ALL,
    ...cat('工坊要一万金币和一位居民，攒够就来建吧！'),
    triggerEvents: LEISURE,
    triggerConditions: 'buildLevel:main-3:1',
    finishEvents: TAP,
    startConditions: NO_WORKSHOP,
    finishFlag: 'build_craft',
    onShowEvents: WORKSHOP,
    analyticsGuideId: 71,
  },
};

/** Analytics report each step under its own name. */
const reported = ([id, row]: [string, GuideRow]): [string, GuideRow] => [id, row.analyticsGuideId ? { ...row, analyticsGuideName: id } : row];

export const GuideConfig: Record<string, GuideRow> = later(() => Object.fromEntries(Object.entries({ ...START_UP, ...EARLIER, ...FIRST_FIGHT, ...VILLAGE, ...STRONGER, ...FREER }).map(reported)));
