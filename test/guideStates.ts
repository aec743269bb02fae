// Game states for each lesson of the guide: what the player has, and which panel is open.
import { setPlayer } from '../gallery/samples/parts/samplePlayer';
import { GuideMaskPanel } from '../src/activities/guide/GuideMaskPanel';
import { Define } from '../src/core/Define';
import { UnitState } from '../src/core/GameEnum';
import { GlobalEvent } from '../src/core/GlobalEvent';
import { Utils } from '../src/core/Utils';
import { parseNames } from '../src/data/cells';
import { director } from '../src/engine/director';
import { tables } from '../src/tables';
import { UiMgr } from '../src/ui/UiMgr';
import type { Play } from './driver/Play';

/**
 * Taken from the parameter of `setPlayer`, so a change of its signature shows up here as a type
 * error.
 */
type Player = NonNullable<Parameters<typeof setPlayer>[0]>;

/**
 * `goals` is left out because a state names just its current goal; `beginLesson` works out the
 * finished ones before it.
 */
export interface GuideState extends Omit<Player, 'goals'> {
  goal?: readonly [id: string, progress: number];
  /**
   * Stage that the player has reached, 1 if omitted. It also decides which `stage_…` button
   * `beginLesson` taps on the map.
   */
  stage?: number;
  /** Panel with the target, and the building for which it opens. */
  panel?: string;
  /**
   * Passed to the panel as `unitIndex`, so it has to be a key of the village states below.
   */
  building?: string;
  /** Number of required taps, and the step that follows. */
  taps?: number;
  /**
   * Handed to `play.tap` once the taps on the target are done, so it names a button such as
   * 'BtnClose' and not the id of a step.
   */
  next?: string;
}

/**
 * The keys are building indexes. From the hut at level 3 on, each state spreads an earlier one and
 * adds or raises one building, so `mine` ends up with 0 at level 2, 2 at level 3, and 1, 21, 23
 * and 24 at level 1.
 */
const damagedTree = { 0: { state: UnitState.worn } };
const hutBuilt = { 2: { level: 1 } };
const hutAtLevel3 = { 2: { level: 3 } };
const research = { ...hutAtLevel3, 24: { level: 1 } };
const treeAtLevel2 = { ...research, 0: { level: 2 } };
const heroHouse = { ...treeAtLevel2, 1: { level: 1 } };
const statue = { ...heroHouse, 23: { level: 1 } };
const mine = { ...statue, 21: { level: 1 } };

/**
 * `as const` keeps the goal a pair of id and progress. Without it TypeScript would widen it to an
 * array of strings and numbers, which doesn't fit `GuideState`.
 */
const collected = { village: hutBuilt, goal: ['collect_coin', 1] } as const;
const upgradingHut = { village: hutBuilt, goal: ['upgrade_1_kindWood_2', 1] } as const;
const upgradedHut = { village: hutAtLevel3, goal: ['upgrade_1_kindWood_2', 3] } as const;
const beforeResearch = { village: hutAtLevel3, goal: ['bless_20', 0] } as const;
/**
 * Spreading is shallow: a new `village` or `items` replaces the old one as a whole. That is why
 * the 300 coins are repeated here beside the core, although they are the default.
 */
const withResearch = { ...beforeResearch, village: research, items: { coin: 300, stone_tech: 1 } };
const blessing = { ...withResearch, learnt: { 'main-bless': 1 } };
const blessed = { ...blessing, goal: ['bless_20', 20] } as const;
const upgradingTree = { ...blessing, goal: ['upgrade_tree', 0] } as const;
const upgradedTree = { ...blessing, village: treeAtLevel2, goal: ['upgrade_tree', 1] } as const;
const withHeroHouse = { ...upgradedTree, village: heroHouse };
const atStage2 = { ...withHeroHouse, stage: 2 };
const atStage3 = { ...withHeroHouse, stage: 3 };
const withStatue = { ...atStage3, village: statue };
/**
 * The annotation does the work of `as const` here: it makes the compiler read the inner array as a
 * pair.
 */
const withSword: GuideState = { ...withStatue, carries: [['swoRD_IROn_1', 1]] };
/**
 * Replaces all items of the earlier state, so the core from `withResearch` is gone and just the
 * coins remain.
 */
const savingCoins: GuideState = { ...withStatue, items: { coin: 1000 } };
const withMine: GuideState = { ...savingCoins, village: mine, goal: ['collect_mineral', 0] };

/**
 * Together with the steps of the first fight, these keys must match the steps that have a target,
 * and a test compares the two lists. A new target in the configuration therefore needs an entry
 * here, even an empty one, which means an untouched village with 300 coins.
 */
export const guideStates: Record<string, GuideState> = {
  new_guide_start_battle_1: { village: damagedTree },
  new_guide_start_battle_2: { village: damagedTree, panel: 'AdventurePanel' },
  new_guide_start_battle_3: { village: damagedTree, panel: 'AdventurePanel' },
  new_guide_start_battle_4_pre_1: { village: damagedTree },
  new_guide_start_battle_4_pre_2: { village: damagedTree, panel: 'AdventurePanel' },
  new_guide_start_battle_4_pre_3: { village: damagedTree, panel: 'AdventurePanel' },
  new_guide_repair_tree_1: { village: damagedTree },
  new_guide_repair_tree_2: { village: damagedTree, panel: 'UnitSmallRepairPanel', building: '0' },
  new_guide_build_wood_1: {},
  new_guide_build_wood_2: { panel: 'UnitSmallBuildPanel', building: '2' },
  new_guide_introduce_reward_1: { village: hutBuilt },
  new_guide_claim_reward_1: collected,
  new_guide_claim_reward_2: { ...collected, panel: 'GrowAimPanel' },
  new_guide_claim_reward_4_pre: upgradingHut,
  new_guide_upgrade_wood_room_0: upgradingHut,
  new_guide_upgrade_wood_room_1: { ...upgradingHut, panel: 'GrowAimPanel' },
  new_guide_upgrade_wood_room_3: { ...upgradingHut, panel: 'UnitSmallDetailsPanel', building: '2', taps: 2 },
  new_guide_claim_upgrade_wood_1: upgradedHut,
  new_guide_claim_upgrade_wood_2: { ...upgradedHut, panel: 'GrowAimPanel' },
  new_guide_build_tech_1: beforeResearch,
  new_guide_build_tech_2: { ...beforeResearch, panel: 'UnitSmallBuildPanel', building: '24' },
  new_guide_tech_1: withResearch,
  new_guide_tech_4_pre: withResearch,
  new_guide_tech_5: { ...withResearch, panel: 'TechnologyUpgradePanel' },
  new_guide_tech_6: blessing,
  new_guide_tech_8: { ...blessing, taps: 20 },
  new_guide_claim_bless_1: blessed,
  new_guide_claim_bless_2: { ...blessed, panel: 'GrowAimPanel' },
  new_guide_claim_bless_4_pre: upgradingTree,
  new_guide_claim_bless_4: { ...upgradingTree, panel: 'GrowAimPanel' },
  new_guide_upgrade_tree_1: { ...upgradingTree, panel: 'UnitSmallDetails2Panel', building: '0' },
  new_guide_build_hero_2: upgradedTree,
  new_guide_build_hero_3: { ...upgradedTree, panel: 'UnitSmallBuildPanel', building: '1' },
  new_guide_hero_1: withHeroHouse,
  new_guide_hero_2: { ...withHeroHouse, panel: 'HeroInfoPanel' },
  new_guide_hero_3: { ...withHeroHouse, panel: 'HeroUpgradePanel' },
  new_guide_battle_again_2: atStage2,
  new_guide_battle_again_3: { ...atStage2, panel: 'AdventurePanel' },
  new_guide_battle_again_4: { ...atStage2, panel: 'AdventurePanel' },
  new_guide_build_bird_1: atStage3,
  new_guide_build_bird_2: { ...atStage3, panel: 'UnitSmallBuildPanel', building: '23' },
  new_guide_bird_2: withStatue,
  new_guide_bird_3: { ...withStatue, items: { m_iron_1: 4, m_stone_red: 2 }, panel: 'ItemSynthesisPanel', taps: 4 },
  new_guide_equip_weapon_1: withSword,
  new_guide_equip_weapon_2: { ...withSword, panel: 'HeroInfoPanel', next: '装 备' },
  new_guide_core_1: { ...withStatue, stages: [2, 2], stage: 3 },
  new_guide_auto_1: { ...withStatue, items: { stone_tech: 5 }, stage: 3, next: 'BtnClose' },
  new_guide_save_1: withStatue,
  new_guide_build_ore_1: savingCoins,
  new_guide_build_ore_2: { ...savingCoins, panel: 'UnitSmallBuildPanel', building: '21' },
  new_guide_ore_1: withMine,
  new_guide_core_2: { ...withMine, stages: [2, 2, 2], stage: 4 },
  new_guide_auto_2: { ...withMine, items: { stone_tech: 5 }, stage: 4, next: 'BtnClose' },
  new_guide_ore_2: { ...withMine, panel: 'UnitSmallDetailsOrePanel', building: '21' },
};

const guide = () => Utils.getRootModel('GuideMgr')!;

export const overlay = (): GuideMaskPanel | undefined =>
  director.root.getAllBelow(GuideMaskPanel).find(({ node }) => node.running);

/** Sets up the player's data, closes all panels and starts the step. */
export async function beginLesson(play: Play, step: string): Promise<void> {
  // What remains in `player` after taking out these four goes to `setPlayer`. A step without an
  // entry in `guideStates` throws here.
  const { goal, stage = 1, panel, building, ...player } = guideStates[step]!;
  // The guide is silenced first. Otherwise closing the panels and changing the data could start a
  // lesson in the middle of the setup.
  guide().currGuideId = undefined;
  guide().main_step = '';
  // Repeated until the list is empty, because panels need time to close.
  while (UiMgr.currOpenedUiList.size > 0) {
    GlobalEvent.emit('HIDE_ALL_UI_PANEL');
    await play.seconds(0.4);
  }
  guide().setDataByKey('flag_list', Object.fromEntries(flagsBefore(step).map((flag) => [flag, 1])));
  // The order of the spreads matters: items of the state replace the 300 coins, and without a goal
  // no `goals` key is passed at all.
  setPlayer({ items: { coin: 300 }, ...player, ...(goal && { goals: goalsUpTo(goal) }) });
  const village = Utils.getRootModel('NewUnitMgr')!;
  // Has to follow `setPlayer`, since it goes through the buildings that the state has just put
  // into the village.
  for (const one of village.getAllLogicUnit()) Utils.getRootModel('UnitCollectMgr')!.checkAddCollectItem(one);
  Utils.getRootModel('GrowAimMgr')!.onDataLoaded();
  Utils.getRootModel('AdventureMgr')!.curr_stage = stage;
  Utils.getRootModel('Energy')!.addEnergy(5);
  GlobalEvent.emitText('ADD_BUILD_UNIT');
  GlobalEvent.emit('ON_GUIDE_FINISHED', '');
  await play.frames(2);

  // If the step is triggered by the opening of its own panel, `main_step` must be set before the
  // panel opens, or the event would pass unnoticed. Without a panel the name ends in "undefined"
  // and matches nothing.
  const isWaitedFor = parseNames(tables.GuideConfig[step]!.triggerEvents).includes(`UI_PANEL_OPENED_${panel}`);
  if (isWaitedFor) guide().main_step = step;
  if (panel) {
    UiMgr.openPanel(panel, { unitIndex: building });
    await play.seconds(0.8);
  }
  if (isWaitedFor) return;
  // Setting the step may start it at once. If not, it still needs a push: a tap on the stage's
  // button if a panel is open, for example `stage_2`, or else the events that tell the guide that
  // the village is ready and the player is idle.
  guide().main_step = step;
  if (guide().currGuideId) return;
  if (panel) await play.tap(`stage_${stage}`);
  else for (const event of ['MAIN_SCENE_OPEN_OVER', 'PLAYER_AT_LEISURE'] as const) GlobalEvent.emit(event);
}

/** Flags that the previous steps have set. */
function flagsBefore(step: string): string[] {
  const rows = tables.GuideConfig;
  const way: string[] = [];
  // Collects the main line of the guide by following `nextStep` until a step has none.
  for (let at: string | undefined = Define.MAIN_GUIDE_START_STEP; at; at = rows[at]!.nextStep) way.push(at);
  let goal = step;
  // A step off the main line is followed until it joins it. If the line is a, b, c and a side step
  // leads to c, the result holds the flags of a and b. A step that never joins would throw.
  while (!way.includes(goal)) goal = rows[goal]!.nextStep!;
  return way.slice(0, way.indexOf(goal)).flatMap((id) => rows[id]!.finishFlag ?? []);
}

/** All goals up to this one; the earlier ones are claimed. */
function goalsUpTo([id, progress]: readonly [string, number]): Player['goals'] {
  // Walks the chain of goals from the first one. For the third goal with progress 1 the result is
  // the first two at 99 and claimed, then the third at 1 and unclaimed. If the goal is itself the
  // first, the loop adds nothing.
  const done: [string, number, 0 | 1][] = [];
  for (let at = Define.FIRST_DEFAULT_ID; at !== id; at = tables.GrowAimConfig[at]!.next!) done.push([at, 99, 1]);
  return [...done, [id, progress, 0]];
}
