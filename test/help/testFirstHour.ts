// Simulates the first hour of a player who does what the guide waits for, or what is missing for it. The managers are
// real; fights and panels are replaced by their events, in the right order.
import { classesOfAdventure } from '../../src/adventure/adventure.names';
import { classesOfBase } from '../../src/base/base.names';
import '../../src/fight/fight.names';
import { classesOfActivities } from '../../src/activities/activities.names';
import { Define } from '../../src/core/Define';
import { UnitState } from '../../src/core/GameEnum';
import { GlobalEvent } from '../../src/core/GlobalEvent';
import type { ItemRecord } from '../../src/core/helpers/lists';
import { provideUi } from '../../src/core/ui';
import { parseItems, parseNames } from '../../src/data/cells';
import { ActiveSkillMgr } from '../../src/fight/skills/ActiveSkillMgr';
import { itemHandlers } from '../../src/items/handlers';
import { classesOfItems } from '../../src/items/items.names';
import { namedTables, tables } from '../../src/tables';
import { openItemAccess } from '../../src/ui/openItemAccess';
import { startTestGame, type TestGame } from './testGame';
import { endRun, passStage } from './testRun';

/**
 * Indices of the buildings in `places`. They are strings because they serve as keys there, in
 * SEATS and for `getLogicUnit`.
 */
const [TREE, HERO_HOUSE, HUT, MINE, WORKSHOP, STATUE, TECHNOLOGY] = ['0', '1', '2', '21', '22', '23', '24'] as const;
/**
 * Positions of the buildings that the camera can show. `look` adds the panel offset of the
 * building's kind to them, so a building that moves in the scene has to move here too.
 */
const SEATS: Record<string, [x: number, y: number]> = {
  [TREE]: [0, 275],
  [HERO_HOUSE]: [25, -380],
  [HUT]: [-211.6, -132.6],
  [MINE]: [-255, 345],
  [WORKSHOP]: [255, 340],
  [STATUE]: [0, 70],
  [TECHNOLOGY]: [155, -245],
};
/** Coins from the chests of a won run, by stage. */
const COINS_OF_STAGE = [0, 180, 360, 600, 900];
/**
 * Rooms count from 0, so a run through the first stage has four of them.
 */
const LAST_ROOM = 3;
/**
 * Entering this room also queues the start of the skill lesson and the cast that ends it.
 */
const ROOM_OF_THE_SKILL_LESSON = 2;
/** The only lesson during fights that doesn't block touches. */
const LESSON_WITHOUT_MASK = 'new_guide_start_battle_4';
/**
 * Has two roles: `goHome` sends this event on arrival, and `follow` falls back to it when the
 * player can cause no other event, which starts a fight.
 */
const HOME = 'MAIN_SCENE_OPEN_OVER';
/** Panels that cover everything until closed. */
const ON_TOP = ['CommonRewardPanel', 'UpMainUnlockTipPanel', 'ItemAccessPanel', 'ExchangeCoinPanel'];
const GLOVES = 'pickaxe0';
/** Seconds between closing and opening the game; everything in progress has finished by then. */
const AWAY = 30;
/** Seconds that the player pauses after each action. */
const A_MOMENT = 0.2;

const places = namedTables.room_1_unit_config;
/**
 * A place only names its unit; class and panel offset are in the table of units.
 */
const kindOf = (index: string) => tables.MainSceneUnitConfig[places[index]!.unitId]!;

/** All skills are learned, as after the altar. */
class LearnedSkills extends ActiveSkillMgr {
  /**
   * The constructor of FirstHour sets this to false for a player who is ahead.
   */
  isUntried = true;

  /**
   * Left empty so that the loading of the real manager doesn't run; the answer below needs none of
   * its data.
   */
  override onLoad(): void {}

  override hasUntriedSkill(): boolean {
    return this.isUntried;
  }
}

/**
 * ItemMgr is taken out of the rest because it shares one node with its handlers; `startTestGame`
 * puts an array of components on a single node.
 */
const { ItemMgr, ...keepers } = classesOfItems;
/**
 * Later entries win over earlier ones with the same name, so LearnedSkills has to stay last.
 */
export const managers = {
  ItemMgr: [ItemMgr, ...itemHandlers],
  ...keepers,
  ...classesOfBase,
  ...classesOfAdventure,
  ...classesOfActivities,
  ActiveSkillMgr: LearnedSkills,
};

export interface Habits {
  /** Rooms of the first stage in which he is defeated, one per run. */
  defeats?: readonly number[];
  /** Does everything as early as possible, before the guide explains it. */
  isAhead?: boolean;
}

/**
 * Plays the game turn by turn. A test calls `act` repeatedly; each call performs one queued event
 * or lets the player decide once. Player actions mostly don't wait for their results but queue
 * them in `soon`, so the guide can react in between. When the simulation gets stuck, it throws an
 * error with the output of `describe`.
 */
export class FirstHour {
  /** Pauses of the fight that haven't ended. */
  pauses = 0;
  /**
   * Defeats still to come. The first one is removed when it happens.
   */
  private readonly defeats: number[];
  /** State at each time he couldn't afford something. */
  readonly shortages: string[] = [];
  /**
   * Open panels in the order of opening. Real panels don't exist here, so this set is the only
   * record of them.
   */
  private readonly panels = new Set<string>();
  /** Queue of events that happen without the player. */
  private readonly soon: (() => void)[] = [];
  /** Building that the camera last showed. */
  private shown: string = TREE;

  /**
   * Needs a game started with `managers`, since LearnedSkills is expected among them. The
   * listeners are registered before `enter`, so they are in place for the first events.
   */
  private constructor(
    readonly game: TestGame,
    private readonly habits: Habits,
  ) {
    // Copied because `enterRoom` removes entries, and the caller's list has to stay as it is.
    this.defeats = [...(habits.defeats ?? [])];
    (game.get('ActiveSkillMgr') as LearnedSkills).isUntried = !habits.isAhead;
    GlobalEvent.on('HIDE_ALL_UI_PANEL', this.closeAll, this);
    GlobalEvent.on('MAIN_CAMEA_LOOK', this.look, this);
    GlobalEvent.on('UPDATE_BUILD_LEVEL', (index) => index === TREE && this.open('UpMainUnlockTipPanel'), this);
    GlobalEvent.on('PAUSE_BATTLE', () => this.pauses++, this);
    // A resume without a pause is ignored. Otherwise the count would drop to -1 and hide the next
    // pause from the check in `enterRoom`.
    GlobalEvent.on('RESUME_BATTLE', () => (this.pauses = Math.max(0, this.pauses - 1)), this);
    // Panels that game code opens through the ui land in the same set as those the player opens.
    provideUi({ openPanel: (name) => this.open(name) });
    this.enter();
  }

  /**
   * With a saved game, the clock starts AWAY seconds after its data version, which is read as a
   * time in seconds: "1000" gives (1000 + 30) * 1000 = 1030000 ms. Without one, the host chooses
   * the time. The storage is copied before the game gets it.
   */
  static async start(storage: Record<string, string> = {}, habits: Habits = {}): Promise<FirstHour> {
    const closed = Object.entries(storage).find(([key]) => key.endsWith('-dataVersion'))?.[1];
    const now = closed && { now: (Number(closed) + AWAY) * 1000 };
    return new FirstHour(await startTestGame({ storage: { ...storage }, ...now }, managers), habits);
  }

  /** Performs the next event or, if there is none, an action of the player. */
  async act(): Promise<void> {
    // Queued events come first, so the player never acts between a cause and its results. After
    // that one thing happens per turn: closing a panel that covers everything, else something
    // early if he is ahead, else what the guide wants.
    const next = this.soon.shift();
    if (next) next();
    else if (!this.closeTopPanel() && !(this.habits.isAhead && this.goAhead())) this.follow();
    // Runs in either case, so the managers get a frame after each event.
    await this.game.frames(1, A_MOMENT);
  }

  getFlags(): string[] {
    return Object.keys(this.guide.getDataByKey('flag_list'));
  }

  /** Description of the progress without the amount of coins; undefined while events are pending. */
  get place(): string | undefined {
    return this.soon.length > 0 ? undefined : this.describe();
  }

  /**
   * The buildings are sorted, so their order in the data makes no difference when two descriptions
   * are compared. Panels keep their order of opening.
   */
  describe(): string {
    const { currGuideId, main_step } = this.guide;
    const units = this.village.getRoomData(1)!.getDataValue('units');
    const buildings = units.map(({ index, level, state }) => `${index} at ${level}, ${state}`);
    const { id, progress } = this.goal.getValue();
    const goal = `${id} at ${progress}`;
    const parts = [currGuideId ? 'runs' : 'waits for', main_step, goal, ...buildings.sort(), ...this.panels];
    return `${parts.join('; ')}; ${this.game.get('AdventureMgr').curr_stage}; ${this.getFlags().length} flags`;
  }

  get coins(): number {
    return this.items.getItemQuantity('coin');
  }

  private get guide() {
    return this.game.get('GuideMgr');
  }

  private get items() {
    return this.game.get('ItemMgr');
  }

  private get village() {
    return this.game.get('NewUnitMgr');
  }

  private getBuilding(index: string) {
    return this.village.getLogicUnit(index)!;
  }

  private get goal() {
    return this.game.get('GrowAimMgr').getCurrGrowAimDataObj()!;
  }

  private holds(conditions: string | undefined): boolean {
    return Boolean(this.game.get('GameConditionMgr').checkConditions(conditions));
  }

  // From the login on

  private enter(): void {
    // A run that was interrupted by closing the game continues in its saved room. Without one, a
    // new player goes straight into the first fight, and everyone else starts at home.
    const run = this.game.get('StageMgr').getStageTempData();
    if (run) this.enterRoom(...(JSON.parse(run) as [number, number]));
    else if (this.guide.main_step === Define.MAIN_GUIDE_START_STEP) this.enterRoom(1, 0);
    else this.goHome();
  }

  private goHome(): void {
    // The panels vanish with the scene, without the events of closing.
    this.panels.clear();
    this.say('SCENE_OPENED_main', HOME, 'AFTER_MAIN_SCENE_OPEN', 'CHECK_ONFFLINE_REWARD');
  }

  private say(...events: string[]): void {
    // One queue entry per event, so each is sent in a turn of its own with a frame after it.
    for (const event of events) this.soon.push(() => GlobalEvent.emitText(event));
  }

  // Fights

  private fight(): void {
    const stages = this.game.get('AdventureMgr');
    const next = stages.getCurrStage();
    // If the next stage is still locked, he repeats the one before: with stage 3 locked, he plays
    // stage 2.
    const stage = stages.isMainStageUnlocked(next) ? next : next - 1;
    GlobalEvent.emit('START_BATTLE', stage, 'main');
    this.enterRoom(stage, 0);
  }

  private enterRoom(stage: number, room: number): void {
    // Saved before anything happens in the room, so that `enter` can resume here after a restart.
    this.game.get('StageMgr').setStageTempData(JSON.stringify([stage, room]));
    // Only the first stage is played room by room. Later ones are won in a single event.
    if (stage > 1) {
      this.soon.push(() => this.win(stage));
      return;
    }
    this.say('BATTLE_TCO_PANEL_OPENED', room === 0 ? 'SKILL_TCO_ITEM_CHOSEN' : 'BATTLE_TCO_ITEM_CHOSEN');
    if (room === ROOM_OF_THE_SKILL_LESSON) this.say('START_SKILL_GUIDE', 'CAST_ACTIVE_SKILL');
    // Queued after the events of the room, so the guide has had its turns to start and finish
    // lessons. A lesson that still blocks touches, or a pause without a resume, would stop a real
    // fight for good.
    this.soon.push(() => {
      const { currGuideId } = this.guide;
      const isInTheWay = currGuideId !== undefined && currGuideId !== LESSON_WITHOUT_MASK;
      if (isInTheWay || this.pauses > 0) throw new Error(`The fight can't continue: ${this.describe()}`);
      // Only the first entry is compared, so one run uses up at most one defeat. With [2, 0] the
      // first run ends in room 2 and the second in room 0. A defeat sends no event for the end of
      // the run.
      if (this.defeats[0] === room) {
        this.defeats.shift();
        this.leaveFight();
      } else if (room < LAST_ROOM) this.enterRoom(stage, room + 1);
      else this.win(stage);
    });
  }

  private win(stage: number): void {
    // Only the first win of a stage gives this item; repeated wins just give coins. The comparison
    // comes before `passStage`, since listeners of its event may change the current stage.
    if (stage === this.game.get('AdventureMgr').curr_stage) this.items.addItem('popul', 1);
    passStage(stage);
    // The table is indexed by stage, with an unused 0 in front: stage 2 gives 360. It needs an
    // entry for each stage that a test reaches.
    this.items.addItem('coin', COINS_OF_STAGE[stage]!);
    endRun(stage);
    this.leaveFight();
  }

  private leaveFight(): void {
    // Without this, the next start would put him back into the finished run.
    this.game.get('StageMgr').clearStageTempData();
    this.goHome();
  }

  // Panels

  private open(name: string): void {
    // Opening an open panel sends no events. `do` closes it first when the events are needed.
    if (this.panels.has(name)) return;
    // The guide must not send the player to an empty list of buildings.
    if (name === 'UnitSmallBuildPanel' && !Object.keys(places).some((index) => this.isFree(index))) {
      throw new Error(`There is nothing to build: ${this.describe()}`);
    }
    // Added before the event, so a listener that opens the same panel again changes nothing. The
    // start is announced at once, the end in a later turn.
    this.panels.add(name);
    GlobalEvent.emit(`START_OPEN_UI_${name}`);
    this.say(`UI_PANEL_OPENED_${name}`);
  }

  private close(name: string): void {
    // A panel that isn't open sends no events of closing.
    if (!this.panels.delete(name)) return;
    GlobalEvent.emit(`UI_PANEL_START_CLOSE_${name}`);
    this.say(`UI_PANEL_CLOSED_${name}`);
  }

  private closeAll(): void {
    // `close` removes entries during the loop, which a Set allows: the remaining ones are still
    // visited.
    for (const name of this.panels) this.close(name);
  }

  /**
   * Tells `act` whether this turn is used up. With several such panels open, the order in ON_TOP
   * decides, not the order of opening.
   */
  private closeTopPanel(): boolean {
    const name = ON_TOP.find((panel) => this.panels.has(panel));
    if (name) this.close(name);
    return name !== undefined;
  }

  private look(place: string): void {
    // The place comes as "x:y", the offset in the table as "x|y". With an offset of "10|-20", the
    // mine at -255, 345 is recognized from "-245:325". Deviations below 2 are accepted.
    const [x = 0, y = 0] = place.split(':').map(Number);
    const found = Object.entries(SEATS).find(([index, seat]) => {
      const [dx = 0, dy = 0] = kindOf(index).panelAnchorPos!.split('|').map(Number);
      return Math.hypot(seat[0] + dx - x, seat[1] + dy - y) < 2;
    });
    // One step of the guide shows the hut itself, not the position for its panel.
    this.shown = found?.[0] ?? HUT;
  }

  // What the player does

  private follow(): void {
    // While a lesson runs, he causes the first event that finishes it. Between lessons, he works
    // on the first unmet condition of the next one, and once all hold, he causes an event that
    // triggers it. One call rarely completes this; the next turns come back here until the guide
    // moves on.
    const { currGuideId, main_step } = this.guide;
    const row = this.guide.getGuideConfig(currGuideId ?? main_step)!;
    if (currGuideId) {
      this.do(parseNames(row.finishEvents)[0]!);
      return;
    }
    const missing = parseNames(row.triggerConditions).find((condition) => !this.holds(condition));
    if (missing) this.workTowards(missing);
    else this.do(parseNames(row.triggerEvents).find((event) => this.canDo(event)) ?? HOME);
  }

  private canDo(event: string): boolean {
    // A panel can only be closed if it is open. The other two events are results that he can't
    // cause directly: HOME is the fallback anyway, and UNIT_BUILD_OVER has no entry in `actions`.
    const closed = /^UI_PANEL_CLOSED_(\w+)$/.exec(event);
    if (closed) return this.panels.has(closed[1]!);
    return event !== HOME && event !== 'UNIT_BUILD_OVER';
  }

  private do(event: string): void {
    // A capital followed by a small letter marks where the panel's name begins:
    // "UI_PANEL_CLOSED_GrowAimPanel" splits into "UI_PANEL_CLOSED" and "GrowAimPanel".
    // START_OPEN_STAGE_INFO doesn't match and is looked up in `actions`.
    const [, moment, panel] = /^(START_OPEN_UI|UI_PANEL_\w+?)_([A-Z][a-z]\w+)$/.exec(event) ?? [];
    if (panel && /CLOSE/.test(moment!)) {
      // A closed panel has to be opened before it can close. The guide still waits afterwards, so
      // a later turn gets here again and closes it.
      if (this.panels.has(panel)) this.close(panel);
      else this.open(panel);
    } else if (panel) {
      // Closed first because `open` ignores an open panel, and the awaited event would never come.
      this.close(panel);
      this.open(panel);
    } else {
      const action = this.actions[event];
      if (!action) throw new Error(`No action for ${event}`);
      action();
    }
  }

  /**
   * What the player does for each event that the guide may wait for. Some entries use the real
   * managers, which are expected to send the event; others just queue it. A new kind of event in
   * the guide's table needs an entry here, or `do` throws.
   */
  private readonly actions: Record<string, () => void> = {
    [HOME]: () => this.fight(),
    START_BATTLE: () => this.fight(),
    START_OPEN_STAGE_INFO: () => this.say('START_OPEN_STAGE_INFO', 'STAGE_INFO_OPENED'),
    STAGE_INFO_OPENED: () => this.say('STAGE_INFO_OPENED'),
    ON_PRESSED_GUIDE_MASK: () => this.say('ON_PRESSED_GUIDE_MASK'),
    UNIT_REPAIR_START: () => this.repairTree(),
    // The event doesn't tell which building is meant, so he builds the one that the camera showed
    // last.
    UNIT_BUILD_START: () => this.build(this.shown),
    UNIT_UPGRADE_START: () => this.upgrade(TREE),
    POLLET_FINISH_WORK: () => this.say('POLLET_FINISH_WORK'),
    COLLECT_RESOURCE_SUCCESS: () => this.collect(),
    PLAYER_AT_LEISURE: () => this.collect(),
    UPDATE_ECONOMIC_VALUE: () => this.bless(),
    GROW_AIM_COMPLETE: () => this.workTowardsGoal(),
    GROW_AIM_REWARD_CLAIMED: () => this.claim(),
    UPGRADE_TECHNOLOGY_OVER: () => this.research(),
    HERO_LEVEL_UP: () => this.game.get('HeroMgr').upgradeHero(Define.DEFAULT_HERO),
    ON_ITEM_SYNTHESIS_SUCCESS: () => this.makeSword(),
    CHANGE_HERO_EQUIPMENT: () => this.wearSword(),
    UNIT_MINING_START_WORK: () => this.dig(),
  };

  /** Does something towards a condition such as "buildLevel:main-2:1". */
  private workTowards(condition: string): void {
    // The example gives type "buildLevel", class "main", level 2 and count 1. Missing parts become
    // empty, and a missing count becomes 1.
    const [type = '', params = '', count = '1'] = condition.split(':');
    const [unitClass = '', level = ''] = params.split('-');
    if (type === 'target') this.workTowardsGoal();
    else if (type === 'resource') this.collect(Number(count));
    else if (type === 'collectCoin') this.collect();
    else if (type === 'blessCount') this.bless();
    else if (type === 'mainStagePass') this.fight();
    else if (type === 'miningOver') this.dig();
    else if (type === 'buildLevel' || type === 'maxBuildLevel') {
      // Without a level after the class, the last number is the level and one building is enough:
      // "maxBuildLevel:main:3" asks for one "main" at level 3.
      this.improve(unitClass, Number(level || count), Number(level ? count : 1));
    } else throw new Error(`No action for the condition ${condition}`);
  }

  private workTowardsGoal(): void {
    // The aim of a goal is written like a condition, so both share the same actions.
    this.workTowards(this.game.get('ConfigMgr').getGrowAimConfig(this.goal.getDataValue('id'))!.aim);
  }

  private improve(unitClass: string, level: number, count: number): void {
    const indices = Object.keys(places).filter((index) => kindOf(index).unitClass === unitClass);
    // Only the first `count` places of the class matter. For two at level 2 with current levels 2
    // and 1, the second is chosen. If none is behind, the condition should have held already, so
    // repeating would never end.
    const next = indices.slice(0, count).find((index) => this.getBuilding(index).getLevel() < level);
    if (!next) throw new Error(`All ${count} of ${unitClass} already have level ${level}`);
    // Level 0 means that it isn't built yet.
    if (this.getBuilding(next).getLevel() > 0) this.upgrade(next);
    else this.build(next);
  }

  /**
   * Tries a reward first, then a new building he can pay for, then the hut. Returns false if
   * nothing is possible, and `act` goes on with the guide.
   */
  private goAhead(): boolean {
    const canClaim = this.guide.getFlag('new_guide_build_room') && this.isComplete(this.goal.getDataValue('id'));
    const open = [TECHNOLOGY, HERO_HOUSE, STATUE].find((index) => this.isFree(index) && this.coins >= priceOf(index));
    if (canClaim) this.useOnce('GrowAimPanel', () => this.claim());
    else if (open) this.useOnce('UnitSmallBuildPanel', () => this.build(open));
    else if (this.canUpgradeHut()) this.useOnce('UnitSmallDetailsPanel', () => this.upgrade(HUT));
    else return false;
    return true;
  }

  /**
   * `open` has already queued its own event, so the order is: panel opened, action, panel closed,
   * each in its own turn.
   */
  private useOnce(panel: string, action: () => void): void {
    this.open(panel);
    this.soon.push(action, () => this.close(panel));
  }

  /**
   * Says nothing about the price; `goAhead` checks that separately.
   */
  private isFree(index: string): boolean {
    return this.getBuilding(index).getState() === UnitState.none && this.holds(places[index]!.unlockCondition);
  }

  private canUpgradeHut(): boolean {
    return this.getBuilding(HUT).getLevel() < 3 && this.getBuilding(HUT).canUpgrade();
  }

  // What it does, and what it costs

  private readonly offers = {
    /** Called when an item is missing: opens the hint where to get it, and earns it. */
    failGoto: (item: ItemRecord) => {
      // Coins are collected in the quantity given; for any other item he goes to fight. This is
      // queued after the hint, so whatever the hint queues comes first. The purchase itself isn't
      // repeated here: he tries again when the guide or his habits lead him back to it.
      const { id, quantity } = item;
      this.shortages.push(this.guide.main_step);
      openItemAccess(item);
      this.soon.push(() => (id === 'coin' ? this.collect(quantity) : this.fight()));
    },
  };

  private wait(seconds: number): void {
    // Only moves the clock. The managers notice in the frame that `act` runs afterwards.
    this.game.host.setNow(this.game.host.now() + seconds * 1000);
  }

  private repairTree(): void {
    const tree = this.getBuilding(TREE);
    // The time passes in a later turn, so the guide sees the work in progress first. If the repair
    // doesn't start, no time passes.
    if (tree.repair(this.offers)) this.soon.push(() => this.wait(tree.getReapirTime()));
  }

  private build(index: string): void {
    const building = this.getBuilding(index);
    // An unmet condition takes the whole turn. The building is tried again in a later one.
    const missing = parseNames(places[index]!.unlockCondition).find((condition) => !this.holds(condition));
    if (missing) this.workTowards(missing);
    else if (building.build(this.offers)) this.soon.push(() => this.wait(building.getBuildTime()));
  }

  private upgrade(index: string): void {
    const building = this.getBuilding(index);
    // Levels start at 1 and the list at 0: a building at level 2 reads entry 1. It must therefore
    // be built already, which `improve` ensures by its check for level 0.
    const { upgradeCondition } = building.getLevelConfig()[building.getLevel() - 1]!;
    const missing = parseNames(upgradeCondition).find((condition) => !this.holds(condition));
    if (missing) this.workTowards(missing);
    else if (building.upgrade(this.offers)) this.soon.push(() => this.wait(building.getUpgradeTime()));
  }

  /** Collects until the player has this many coins. Skips the rounds and only plays the last one. */
  private collect(coins = 0): void {
    // The coins are added to what he has: with 120, `collect(500)` makes 620 before the last round
    // pays.
    this.items.addItem('coin', coins);
    // The time of a full collection has to pass before its result is taken.
    this.wait(this.getBuilding(HUT).getCollectTotalTime());
    this.getBuilding(HUT).onCollect();
  }

  private bless(): void {
    // Trying this before the flag is set means that the guide asks for something the player can't
    // reach yet.
    if (!this.guide.getFlag('tech_upgrade')) throw new Error(`There is no blessing yet: ${this.describe()}`);
    this.game.get('ManualCollectionMgr').onPressedCollectionBtn();
  }

  private research(): void {
    this.game.get('NewTechnologyMgr').onTechnologyUpgrade('main', 'bless', this.offers);
  }

  private dig(): void {
    const mines = this.game.get('MiningBuildMgr');
    // Takes two calls: the first starts the work; the next can't start it again, so it lets the
    // time pass and takes the reward.
    if (mines.startMining(GLOVES, MINE)) this.say('UNIT_MINING_START_WORK');
    else {
      this.wait(mines.getPickaxeMiningTime(GLOVES));
      mines.rewardMine(MINE);
      this.say('UNIT_MINING_CLAIM_WORK');
    }
  }

  private makeSword(): void {
    const materials = ['m_iron_1', 'm_iron_1', 'm_stone_red'].map((id) => ({ id, quantity: 1 }));
    // Without a result, the panel is closed, and the guide can ask for it again.
    if (this.game.get('ItemSynthesisMgr').synthesis(materials)) this.open('SynthesisResultPanel');
    else this.close('ItemSynthesisPanel');
  }

  private wearSword(): void {
    // Takes the first piece he owns, which is expected to be the sword.
    const [piece] = Object.keys(this.game.get('EquipmentMgr').getDataByKey('equipment_list', {}));
    this.game.get('HeroMgr').setHeroEquipment(Define.DEFAULT_HERO, 'weapon', piece);
  }

  // Goals

  private isComplete(id: string): boolean {
    // The result is a number, and only 1 counts as complete.
    return this.game.get('GrowAimMgr').isGrowAimComplete(id) === 1;
  }

  private claim(): void {
    const goals = this.game.get('GrowAimMgr');
    // If there is nothing to claim yet, he works on the goal instead, so a later call can succeed.
    // The reward panel is in ON_TOP and gets closed without the guide asking.
    if (goals.claimGrowAimReward(goals.getCurrGrowAimId())) this.open('CommonRewardPanel');
    else this.workTowardsGoal();
  }
}

function priceOf(index: string): number {
  // Only the first item of the price counts. `goAhead` compares it with the coins, so that item
  // has to be the coins.
  return parseItems(places[index]!.unlockResoure)[0]!.quantity;
}
