// A month in the village, three visits a day. The test keeps its own accounts and compares them after each action,
// however the game was left in between.
import { expect, test } from 'vitest';
import type { TestGame } from '../../../test/help/testGame';
import { endRun, passStage } from '../../../test/help/testRun';
import { endGuide, pass, startVillage, videos } from '../../../test/help/testVillage';
import { UnitState } from '../../core/GameEnum';
import { GlobalEvent } from '../../core/GlobalEvent';
import { log } from '../../engine/log';
import { namedTables } from '../../tables';

const DAYS = 30;
/**
 * A visit takes 80 actions with a wait of 0 to 19 seconds after each, so about 13 minutes of game
 * time on average and never more than 1,520 seconds.
 */
const ACTIONS_PER_VISIT = 80;
const HOUR = 3600;
const MINE = '21';
const WORKSHOP = '22';
const places = namedTables.room_1_unit_config;

class Villager {
  readonly done: Record<string, number> = {};
  private readonly expected: Record<string, number> = {};
  /**
   * The fixed seed makes the whole month repeatable. One draw more or fewer shifts all later ones,
   * so a new action can change the counts that the test expects at its end.
   */
  private seed = 1;

  constructor(public game: TestGame) {
    this.trackWallet();
  }

  /**
   * Begins the accounts at the wallet's present balance and then follows the events alone, so a
   * change of the wallet without its event shows up in `check`. An event for anything but coins
   * and gems would add a third key and fail the comparison too.
   */
  private trackWallet(): void {
    for (const id of ['coin', 'gem']) this.expected[id] = this.game.get('Economic').getResource(id);
    GlobalEvent.on('ON_RESOURCE_OBTAIN', (id, amount) => (this.expected[id]! += amount), this);
    GlobalEvent.on('ON_RESOURCE_CONSUME', (id, amount) => (this.expected[id]! -= amount), this);
  }

  /**
   * Multiplicative generator modulo the prime 2^31 - 1. The product stays far below 2^53, so it is
   * exact, and the seed never becomes 0. The first draw is 48271; with 14 actions, 48271 % 14 is
   * 13, so the month begins with `train`. `end` must be at least 1.
   */
  private randomBelow(end: number): number {
    this.seed = (this.seed * 48271) % 2147483647;
    return this.seed % end;
  }

  private pick<T>(list: readonly T[]): T | undefined {
    // An empty list still uses up one draw and gives undefined, because `% 0` would be NaN.
    return list[this.randomBelow(list.length || 1)];
  }

  private get buildings() {
    return this.game.get('NewUnitMgr').getAllLogicUnit();
  }

  /** Each returns whether it was done. */
  readonly actions: Record<string, () => boolean> = {
    build: () => this.pick(this.buildings.filter((unit) => unit.canBuild()))?.build({}) ?? false,
    upgrade: () => this.pick(this.buildings.filter((unit) => unit.canUpgrade()))?.upgrade({}) ?? false,
    repair: () => this.buildings.some((unit) => unit.repair({})),
    hurry: () => {
      const [mines, workshop] = [this.game.get('MiningBuildMgr'), this.game.get('NewWorkShopBuildMgr')];
      // `accelerateByGem` is judged by its effect: it worked if more finished pickaxes lie in the
      // workshop afterwards.
      const making = workshop.getRewardList(WORKSHOP).length;
      workshop.accelerateByGem(WORKSHOP, {});
      const isBuilt = this.buildings.some((unit) => unit.stateAddSpeed({}));
      // `gemMining` stands first in the condition, so all three kinds of work are tried on each
      // call, whichever of them succeeds.
      return mines.gemMining(MINE) === 1 || isBuilt || workshop.getRewardList(WORKSHOP).length > making;
    },
    // `filter` instead of `some`, because `some` would stop at the first building that pays.
    collect: () => this.buildings.filter((unit) => unit.onCollect() === 1).length > 0,
    bless: () => this.game.get('ManualCollectionMgr').onPressedCollectionBtn().state === 'success',
    rest: () => this.game.get('ManualCollectionMgr').recoveryTotalProgress(),
    research: () => {
      const technology = this.game.get('NewTechnologyMgr');
      // Flattened to pairs of class and technology, so that `pick` gives each technology the same
      // chance, not each class.
      const all = [...technology.getTechnologies()].flatMap(([unitClass, ids]) =>
        ids.map((id) => [unitClass, id] as const),
      );
      const next = this.pick(all.filter(([unitClass, id]) => technology.canTechnologyUpgrade(unitClass, id)));
      return next !== undefined && technology.onTechnologyUpgrade(...next);
    },
    make: () => {
      const workshop = this.game.get('NewWorkShopBuildMgr');
      const isThere = this.game.get('NewUnitMgr').isUnitTargetLevel(WORKSHOP, 1) === 1;
      // `startMaking` returns the place in the queue, and the first place is 0; -1 means refused.
      return isThere && workshop.startMaking(WORKSHOP, this.pick(workshop.getPickaxeDrawingList())!.id) >= 0;
    },
    fetch: () => this.game.get('NewWorkShopBuildMgr').rewardPickaxe(WORKSHOP).length > 0,
    dig: () => {
      const mines = this.game.get('MiningBuildMgr');
      const isThere = this.game.get('NewUnitMgr').isUnitTargetLevel(MINE, 1) === 1;
      return isThere && mines.startMining(this.pick(mines.getPickaxeList())!.id, MINE) === 1;
    },
    // Both answers without a reward are falsy: 0 while the dig is still going on, undefined if
    // there is none.
    claimDig: () => Boolean(this.game.get('MiningBuildMgr').rewardMine(MINE)),
    claimGoal: () => {
      const goals = this.game.get('GrowAimMgr');
      const id = goals.getCurrGrowAimId();
      return goals.claimGrowAimReward(id) !== undefined && goals.claimGrowAimExtraReward(id) !== 0;
    },
    train: () => {
      const heroes = this.game.get('HeroMgr');
      const level = heroes.getCurrHeroLevel();
      heroes.upgradeHero(heroes.curr_hero);
      return heroes.getCurrHeroLevel() > level;
    },
  };

  async visit(): Promise<void> {
    const reward = this.game.get('UnitCollectMgr').getOfflineReward();
    // The reward is taken before the first action. It is counted under a name that is not among
    // the actions, which matters for the number of names checked at the end.
    if (reward?.pay(1).length) this.count('offline');
    this.check('offline');
    for (let i = 0; i < ACTIONS_PER_VISIT; i++) {
      const name = this.pick(Object.keys(this.actions))!;
      if (this.actions[name]!()) this.count(name);
      this.check(name);
      // The random wait lets timed work fall due between any two actions.
      await pass(this.game, this.randomBelow(20));
    }
    this.check('a while');
  }

  private count(action: string): void {
    this.done[action] = (this.done[action] ?? 0) + 1;
  }

  /** Wins one more stage and adds its rewards. */
  fight(stage: number): void {
    const items = this.game.get('ItemMgr');
    items.addItem('popul', 1);
    items.addItem('coin', 150 * stage);
    items.addItem('stone_tech', 20 * stage);
    passStage(stage);
    endRun(stage, { stageRecord: 10 });
  }

  private check(after: string): void {
    const village = this.game.get('NewUnitMgr');
    const wallet = this.game.get('Economic');
    const balance = { coin: wallet.getResource('coin'), gem: wallet.getResource('gem') };
    // The action's name is compared along with the balance only so that a failure tells after
    // which action the accounts went wrong.
    expect([after, balance]).toEqual([after, this.expected]);
    expect(Math.min(...Object.values(balance))).toBeGreaterThanOrEqual(0);

    const housed = this.buildings.filter((unit) => unit.getState() !== UnitState.none);
    // A building takes up its folk as soon as work on it has begun, so the number in use must
    // follow from the buildings' states alone.
    const folk = housed.reduce((sum, unit) => sum + places[unit.getIndex()]!.unlockPopul, 0);
    expect([after, village.getPopul()]).toEqual([after, folk]);
    expect(folk).toBeLessThanOrEqual(village.getMaxPopul());
    expect(log.lines.filter(({ level }) => level === 'error')).toEqual([]);
  }

  /** Everything is saved: a restart at the same moment finds the same state. */
  async checkSave(): Promise<void> {
    // Reads through `this.game` when called, so the second call looks at the restarted game.
    const find = () => [
      this.game.get('NewUnitMgr').getDataByKey('room_data'),
      this.game.get('UnitCollectMgr').getDataByKey('collect_data'),
      this.game.get('NewTechnologyMgr').getDataByKey('tech'),
      this.game.get('NewWorkShopBuildMgr').getDataByKey('work_shop_list'),
      this.game.get('MiningBuildMgr').getDataByKey('mining_list'),
      this.game.get('GrowAimMgr').getDataByKey('aim_list'),
    ];
    this.game.host.setNow(1000 * Math.ceil(this.game.host.now() / 1000));
    // Research that is due ends at once when the game starts, but up to a second later while it runs.
    this.game.get('NewTechnologyMgr').checkAllTechnologyTime();
    this.game.host.hide();
    // Taken after hiding, so that whatever hiding changes or saves is part of the expected state.
    const left = find();
    this.game = await startVillage(this.game.storage, this.game.host.now());
    expect(find()).toEqual(left);
  }

  async leave(how: 'close' | 'kill' | 'hide', seconds: number): Promise<void> {
    const { host } = this.game;
    const later = host.now() + seconds * 1000;
    // A killed game gets no notice, so it comes back with only what was already saved by then.
    if (how !== 'kill') host.hide();
    if (how === 'hide') {
      host.setNow(later);
      host.show();
      // After a long absence, the game restarts by itself.
      await this.game.frames(4);
    } else this.game = await startVillage(this.game.storage, later);
    // The old handlers must go before `trackWallet` adds new ones, or amounts could be counted
    // twice.
    GlobalEvent.offOwner(this);
    this.trackWallet();
  }
}

test('in a month in the village, the wallet is right after each action and nothing is lost between visits', async () => {
  const villager = new Villager(await startVillage());
  endGuide(villager.game);
  await villager.game.frames(1);
  let stage = 0;
  for (let day = 1; day <= DAYS; day++) {
    // The last six days bring no new stage, so the village must get by on its own income.
    if (day <= 24) villager.fight(++stage);
    for (const how of ['hide', 'kill', 'close'] as const) {
      await villager.visit();
      await villager.checkSave();
      while (videos.length > 0) videos.pop()!.success();
      await villager.leave(how, how === 'hide' ? 200 : 8 * HOUR);
    }
  }
  // The player has done everything there is to do, and made progress.
  const { repair, build, ...often } = villager.done;
  // Only the tree starts out damaged, so there is one repair in the whole month.
  expect(repair).toBe(1);
  expect(build).toBeGreaterThanOrEqual(15);
  // 14 actions without `repair` and `build` are 12, and `offline` makes 13. A missing name means
  // that something could never be done.
  expect(Object.keys(often).length).toBe(Object.keys(villager.actions).length - 1);
  expect(Math.min(...Object.values(often))).toBeGreaterThan(30);
  expect(villager.game.get('NewUnitMgr').getUnitMaxLevel('main')).toBeGreaterThanOrEqual(5);
});
