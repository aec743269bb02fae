// Closes the game in every frame after a purchase or a video. At the next start, either nothing has happened or
// everything has. Also tests videos that end late or never.
import { expect, test } from 'vitest';
import { setPlayer } from '../gallery/samples/parts/samplePlayer';
import { ShopGemItem } from '../src/activities/shop/ShopGemItem';
import { ShopVideoItem } from '../src/activities/shop/ShopVideoItem';
import { technologyInfoItem } from '../src/base/panels/technologyInfoItem';
import { UnitWorkshopItem } from '../src/base/panels/UnitWorkshopItem';
import { UnitState } from '../src/core/GameEnum';
import { GlobalEvent } from '../src/core/GlobalEvent';
import { Utils } from '../src/core/Utils';
import type { OpenParams } from '../src/core/ui';
import { director } from '../src/engine/director';
import type { Node } from '../src/engine/node';
import { BattleTcoPanel } from '../src/fight/panels/BattleTcoPanel';
import { ChoicePanel } from '../src/fight/panels/ChoicePanel';
import { EquipXpItem } from '../src/items/equipment/panels/EquipXpItem';
import { SynthieseItemIcon } from '../src/items/synthesis/panels/SynthieseItemIcon';
import { SoundButton, TextButton } from '../src/ui/kit';
import type { RewardCallbacks } from '../src/ui/rewards/RewardCallbacks';
import { UiMgr } from '../src/ui/UiMgr';
import type { Play } from './driver/Play';
import { goWithoutVideo } from './help/goWithoutVideo';
import { pickCard } from './help/testBattle';
import { chooseStage } from './players/enterStage';
import { field, fight, resumeRun, run, startHome } from './runs';
import { start } from './start';

type Storage = Record<string, string>;

const manager = Utils.getRootModel;

/**
 * Either words or a node name for `play.tap`, or a function that finds the node in the action's
 * panel.
 */
type Press = string | ((panel: Node) => Node);
type Player = Parameters<typeof setPlayer>[0];

/**
 * One row of `ACTIONS`. `begin` applies the fields in order: it sets up the player, runs
 * `prepare`, opens `panel` with `params`, then presses all buttons but the last. An action that
 * presses through a function needs a `panel`, because the function receives that panel.
 */
interface Action {
  player?: Player;
  /** Runs before the test starts counting. */
  prepare?: (play: Play) => Promise<void> | void;
  panel?: string;
  /**
   * A function, so that it is evaluated after `player` and `prepare` have taken effect. The
   * offline reward, for example, doesn't exist before.
   */
  params?: () => OpenParams;
  /** Buttons to press in order; the last one pays. */
  press: Press[];
}

/**
 * What a player owns unless the action says otherwise. `begin` spreads the player over it, so an
 * action with its own `items` replaces the whole list and has no coins unless it names them.
 */
const items = { coin: 1e6, gem: 5000, stone_tech: 500, boxKey: 20, superBoxKey: 20, pickaxe1: 2, mineral3: 20 };
const village = { 0: { level: 3 }, 2: { level: 5 }, 3: { level: 4 }, 21: { level: 1 }, 22: { level: 1 } };
const upgrading = { 0: { level: 3, state: UnitState.upgrade } };
const damaged = { 0: { level: 1, state: UnitState.worn } };
const ready = { 2: { level: 5 }, 24: { level: 1 } };
const sword = ['swoRD_IROn_1', 3] as const;

/**
 * An action in a panel that belongs to one building, chosen by its index in the village. Passing
 * `{}` as the player leaves out the default village, as building a hut needs.
 */
const building = (panel: string, unitIndex: string, press: Press[], player: Player = { village }): Action => ({
  player,
  panel,
  params: () => ({ unitIndex }),
  press,
});
const tree = (press: string, player: Player) => building('UnitSmallDetails2Panel', '0', [press], player);
/**
 * The village is always included, and the player adds the rest, such as a dig already under way.
 */
const mine = (press: string[], player?: Player) =>
  building('UnitSmallDetailsOrePanel', '21', press, { village, ...player });
const workshop = (press: Press, player?: Player) =>
  building('UnitSmallDetailsKeyPanel', '22', [press], { village, ...player });

/**
 * `place` counts from 0 in the order in which the panel holds its video items.
 */
const offer = (place: number, button: 'Btn_reward' | 'Btn_normal') => (panel: Node) =>
  panel.getAllBelow(ShopVideoItem)[place]![button].node;
/**
 * Looks only below the node `low`, because an icon of the same kind may also be elsewhere in the
 * panel.
 */
const itemIcon = (kind: string) => (panel: Node) =>
  panel.getAllBelow(SynthieseItemIcon).find(({ tid, node }) => tid === kind && node.isBelow(panel.find('low')!))!.node;
/**
 * Serves two kinds of panel: it takes the label of the first workshop item, or that of the first
 * technology item if there is none.
 */
const gems = (panel: Node) =>
  (panel.getAllBelow(UnitWorkshopItem)[0]?.addSpeedGemLabel ?? panel.getAllBelow(technologyInfoItem)[0]!.gemLabel).node;

/** Sweeps the first stage on the map, which is completed with three stars. */
function sweep(begun: number | undefined, button: string): Action {
  // `begun` tells how long ago the sweep started. Undefined means not at all, so the test first
  // presses the button that opens the sweep. With 0 it has just started and can be finished early;
  // with 1e5 its start lies 100,000 before now and the reward is waiting.
  return {
    player: { stages: [2] },
    async prepare(play) {
      const now = manager('PlatformUtils')!.getServerTime();
      if (begun !== undefined) manager('AdventureMgr')!.setSweepingStartTime('main', 1, now - begun);
      await chooseStage(play, 1);
    },
    press: begun === undefined ? ['扫 荡', button] : [button],
  };
}

function earn(): void {
  for (const building of manager('NewUnitMgr')!.getAllLogicUnit())
    manager('UnitCollectMgr')!.checkAddCollectItem(building);
}

/** Earnings of huts that auto-collect. */
const offlineEarnings: Pick<Action, 'player' | 'prepare' | 'panel' | 'params'> = {
  player: { village, learnt: { 'kindWood-auto_cut': 1 } },
  // Lets the huts earn, then moves the clock on by 400,000 ms and tells the game that it is
  // visible again, as if the player had been away. The reward in `params` is read only after this.
  async prepare(play) {
    earn();
    await play.seconds(1);
    play.machine.setNow(play.machine.now() + 400_000);
    GlobalEvent.emit('ON_GAME_SHOW');
  },
  panel: 'OfflineCollectPanel',
  params: () => ({ reward: manager('UnitCollectMgr')!.getOfflineReward() }),
};

async function enterRoom(play: Play): Promise<void> {
  manager('AdventureMgr')!.startBattle('main', 1);
  // Cards may be offered before the fight, so each check tries to pick one until the run is under
  // way.
  await play.until(() => {
    pickCard();
    return run()?.state === 'running';
  }, 20);
  await play.seconds(1);
}

const deadHero: Pick<Action, 'prepare'> = {
  async prepare(play) {
    await enterRoom(play);
    // Setting the health isn't enough by itself; `checkDead` makes the game notice it and offer
    // the revival.
    run()!.hero!.hp = 0;
    run()!.hero!.checkDead();
    await play.until(() => play.find('BattleRevivePanel'));
    await play.seconds(1.3);
  },
};

const offered = (panel: string, offer: () => void): Pick<Action, 'prepare'> => ({
  // The room must be running before the offer is made. The test goes on only after the panel has
  // appeared and had 1.3 seconds to settle.
  async prepare(play) {
    await enterRoom(play);
    offer();
    await play.until(() => play.find(panel));
    await play.seconds(1.3);
  },
});
const meets = (event: string, panel: string) =>
  offered(panel, () => GlobalEvent.emit('START_SPECIAL_EVENT', event, () => {}));

const wonStage: Pick<Action, 'prepare'> = {
  async prepare(play) {
    // The listener is added before the battle starts, so the end of the stage can't be missed. The
    // battle itself begins in the callback of `loadScene`, once the scene is there.
    let isOver = false;
    GlobalEvent.on('ON_STAGE_END', () => (isOver = true), play);
    director.loadScene('battle', () => GlobalEvent.emit('START_BATTLE', 1, 'main', 3));
    await fight(play, () => isOver);
    await play.until(() => play.find('BattleSettlePanel'));
    await play.seconds(1.3);
    await play.tap('结束');
    await play.until(() => play.find('BattleSettleExtraReward'));
    await play.seconds(1.3);
  },
};

/**
 * The names matter: the last test in this file picks the actions whose name contains `video` but
 * not `for videos`. Renaming one can drop it from that test.
 */
const ACTIONS: Record<string, Action> = {
  'buying goods': { panel: 'ShopPanel', press: [(panel) => panel.getAllBelow(ShopGemItem)[0]!.buyBtn.node] },
  'new goods for a video': { panel: 'ShopPanel', press: ['立即刷新'] },
  'free gems': { panel: 'ShopPanel', press: [offer(4, 'Btn_reward')] },
  'a video that counts for gems': { panel: 'ShopPanel', press: [offer(1, 'Btn_normal')] },
  'gems for videos': {
    panel: 'ShopPanel',
    // Counts one video in advance, so that the button pays out gems instead of asking for a video.
    prepare: () => manager('ShopMgr')!.addVideoTimes('gem_20', 1),
    press: ['领 取'],
  },
  'a chest for a video': { panel: 'TreasureBoxPanel', press: ['免 费'] },
  'a chest for a key': { panel: 'TreasureBoxPanel', press: ['抽 1 次'] },
  'ten chests for keys': { panel: 'TreasureBoxPanel', press: ['抽 10 次'] },
  'coins for a video': { prepare: earn, player: { village }, panel: 'ExchangeCoinPanel', press: ['领 取'] },
  'stamina for a video': { panel: 'ExchangeEnergyPanel', press: ['领 取'] },

  'building a hut': building('UnitSmallBuildPanel', '2', ['建 造'], {}),
  'upgrading a hut': building('UnitSmallDetailsPanel', '2', ['升 级']),
  'repairing the tree': building('UnitSmallRepairPanel', '0', ['修 复'], { village: damaged }),
  'upgrading the tree': tree('升 级', { village: ready }),
  'finishing the tree for gems': tree('立即完成', { village: upgrading }),
  research: { panel: 'TechnologyUpgradePanel', press: ['升 级'] },
  'finishing research for gems': { panel: 'TechnologyUpgradePanel', press: ['升 级', '升 级', gems] },
  'making a pickaxe': workshop('打 造'),
  'finishing a pickaxe for a video': workshop('立即完成', { makes: ['pickaxe1'] }),
  'finishing a pickaxe for gems': workshop(gems, { makes: ['pickaxe1'] }),
  'collecting pickaxes': workshop('领 取', { made: { pickaxe1: 2 } }),
  mining: mine(['采 矿']),
  'finishing mining for gems': mine(['立即完成'], { digs: 'pickaxe0' }),
  'collecting minerals': mine(['立即完成', '收 获'], { digs: 'pickaxe0' }),

  'crafting a sword': {
    player: { items: { m_iron_1: 2, m_stone_red: 1 } },
    panel: 'ItemSynthesisPanel',
    press: [itemIcon('m_iron_1'), itemIcon('m_iron_1'), itemIcon('m_stone_red'), '合 成'],
  },
  'crafting with an upgraded sword': {
    player: { items: { m_iron_1: 1, m_stone_red: 1 }, carries: [sword] },
    panel: 'ItemSynthesisPanel',
    press: [itemIcon('equipment|swoRD_IROn_1'), itemIcon('m_iron_1'), itemIcon('m_stone_red'), '合 成'],
  },
  'a formula for a video': { panel: 'SynthesisFomulaListPanel', press: ['获得线索'] },
  'upgrading a sword': {
    player: { wears: { weapon: sword } },
    panel: 'EquipmentNewUpgradePanel',
    params: () => ({ equipmentId: 'e_1' }),
    press: [(panel) => panel.getAllBelow(EquipXpItem)[0]!.node.getAllBelow(SoundButton)[0]!.node, '确 认'],
  },
  'recycling a sword': {
    player: { carries: [sword] },
    panel: 'RecyclePanel',
    press: ['装 备', (panel) => panel.getAllBelow(TextButton).find(({ text }) => text === '回 收')!.node],
  },
  'levelling up the hero': { panel: 'HeroUpgradePanel', press: ['mainButton'] },

  'the reward of a goal': { player: { goals: [['upgrade_tree', 1, 0]] }, panel: 'GrowAimPanel', press: ['领 取'] },
  'the extra reward of a goal for a video': {
    player: { goals: [['collect_mineral', 1, 1]] },
    panel: 'GrowAimPanel',
    press: ['额外领取'],
  },
  'the reward of a daily task': { player: { tasks: [['sweep1', 1, 0]] }, panel: 'DailyTaskPanel', press: ['领取'] },
  'the calendar reward for a video': { panel: 'DailySignInPanel', press: ['领 取'] },
  'the second calendar reward for a video': { player: { signed: 1 }, panel: 'DailySignInPanel', press: ['再次领取'] },
  'a blessing': {
    prepare: () => GlobalEvent.emit('MANUAL_COLLECTION_BTN_UNLOCK'),
    press: ['BtnManualCollection'],
  },
  'the offline reward': { ...offlineEarnings, press: ['领 取'] },
  'the triple offline reward for a video': { ...offlineEarnings, press: ['三 倍'] },

  'starting a sweep': sweep(undefined, '确定'),
  'finishing a sweep for a video': sweep(0, '立即完成'),
  'the reward of a sweep': sweep(1e5, '领取奖励'),
  'the triple reward of a sweep for a video': sweep(1e5, '三倍领取'),
  'the reward of a stage': { player: { stages: [0] }, panel: 'StageRewardPanel', press: ['领 取'] },
  'a revival for gems': { ...deadHero, press: ['50'] },
  'a revival for a video': { ...deadHero, press: ['免费复活'] },
  'a lent sword for a video': { ...meets('WeaponTrial', 'SpecialEventsExperience'), press: ['试 用'] },
  'healing for a video': { ...meets('catAngel', 'SpecialEventsBuff'), press: ['接受'] },
  'the wheel for a video': { ...meets('wheelGemStage2', 'TurntablePanel'), press: ['开 始'] },
  'new cards for a video': {
    ...offered('BattleTcoPanel', () => GlobalEvent.emit('START_TCO', undefined, () => {})),
    press: ['换一批'],
  },
  'a skill for a video': {
    ...offered('SkillTcoPanel', () => UiMgr.openPanel('SkillTcoPanel', { choices: ['act_skill_MeteoriteRain'] })),
    press: ['看视频'],
  },
  'thirty times the coins for a video': { ...wonStage, press: ['收 下'] },
  'the extra reward of a stage for a video': {
    player: { stages: [1] },
    panel: 'StageRewardPanel',
    press: ['额外领取'],
  },
};

/** Returns the storage at the beginning, and after each frame that changed it. */
async function record(
  play: Awaited<ReturnType<typeof startHome>>['play'],
  act: () => Promise<void>,
): Promise<Storage[]> {
  // Snapshots are copies, because the store goes on changing. The first one is the state before
  // the action.
  const { store } = play.machine.host;
  const saves = [{ ...store.entries }];
  const { machine } = play;
  const { frame } = machine;
  let { writes } = store;
  // Wraps the machine's `frame` and compares the number of writes after each one. Several writes
  // in one frame give one snapshot, which holds their combined result. So data that belongs
  // together has to be saved within the same frame.
  machine.frame = async (seconds) => {
    await frame.call(machine, seconds);
    if (store.writes !== writes) saves.push({ ...store.entries });
    writes = store.writes;
  };
  await act();
  // Goes on for two seconds, so that saves made some time after the last press are recorded too.
  await play.seconds(2);
  machine.frame = frame;
  return saves;
}

/**
 * Data of all managers after a start with this storage. Times are left out, because they depend on when the game was
 * closed.
 */
async function owned(storage: Storage, now: number): Promise<Record<string, string>> {
  // The storage is copied, so the new game can't change the recorded save. All saves are opened at
  // the same `now`, so differences don't come from the clock.
  const play = await start({ storage: { ...storage }, now });
  let isReady = false;
  await play.until(() => manager('DataMgr'));
  // `DataMgr` appears before the player's data is loaded. Reading it without waiting for this
  // event could give the data of a fresh player.
  GlobalEvent.on('PLAYER_DATA_LOADED', () => (isReady = true), play);
  await play.until(() => isReady);
  const data = manager('DataMgr')!;
  // Numbers above 1e9 count as times. Smaller ones, such as the 1e6 coins from `items`, are
  // compared exactly.
  const withoutTimes = (_: string, value: unknown) => (typeof value === 'number' && value > 1e9 ? 'a time' : value);
  const records = data.moduleNameList.map((name) => [name, JSON.stringify(data.getModuleSaveData(name), withoutTimes)]);
  // Leaving out times also hides whether the dig in building 21 is over, so that is added as a
  // plain yes or no.
  const isDug = manager('MiningBuildMgr')!.getCompleteLeftTime('21')! <= 0;
  return { ...Object.fromEntries(records), isDug: String(isDug) };
}

/** Presses all buttons but the last, which `pressLast` presses. */
async function begin({ player, prepare, panel, params, press }: Action) {
  const { play } = await startHome();
  // The scene can already be `main` while the transition still covers it, so both are checked
  // before anything is opened.
  await play.until(() => director.scene === 'main' && !director.root.find('TransformScene'));
  setPlayer({ items, ...player });
  await prepare?.(play);
  if (panel) {
    UiMgr.openPanel(panel, params?.());
    await play.until(() => UiMgr.getUIPanel(panel)?.running);
  }
  await play.seconds(0.7);
  // A function is evaluated only when its turn comes, so it can find nodes that an earlier press
  // has created.
  const act = (what: Press) => play.tap(typeof what === 'string' ? what : what(UiMgr.getUIPanel(panel!)!));
  // With a single button, the slice is empty and nothing is pressed here.
  for (const what of press.slice(0, -1)) {
    await act(what);
    await play.seconds(0.5);
  }
  // The last press is handed back as a function, so the caller can first start recording or
  // replace the videos.
  return { play, pressLast: () => act(press.at(-1)!) };
}

test.each(Object.entries(ACTIONS))(
  'whenever the game is closed, everything or nothing of it is saved: %s',
  async (_, action) => {
    const { play, pressLast } = await begin(action);
    // Saves what `begin` has set up, so the first snapshot is complete and later changes come from
    // the last press.
    manager('DataMgr')!.saveAllModuleData();
    const saves = await record(play, pressLast);
    const now = play.machine.now();
    const states = [];
    // One after the other, because the managers and the director are shared by the whole process
    // and can't serve two games at once.
    for (const save of saves) states.push(await owned(save, now));
    const [before, after] = [states[0]!, states.at(-1)!];
    // Without this, an action that does nothing would pass, as all its states would be equal.
    expect(after).not.toEqual(before);
    // Finds the first state that differs from the beginning; from there on, each must equal the
    // end. For states A, A, B, B this holds. A, C, B fails at C, where the price might be paid but
    // the goods are missing.
    const half = states.findIndex((state) => JSON.stringify(state) !== JSON.stringify(before));
    for (const state of states.slice(half)) expect(state).toEqual(after);
  },
);

test('new cards for a video are there again without another video after the game was closed in the room', async () => {
  let { play } = await startHome();
  manager('AdventureMgr')!.startBattle('main', 1);
  // Fights until the saved run, not just the one on screen, has reached the room with index 1. A
  // restart continues from this saved run.
  await fight(play, () => JSON.parse(manager('StageMgr')!.getStageTempData()!).currRoomIndex === 1);
  // A panel that can't be used yet doesn't count, so waiting for this also waits until the cards
  // can be chosen.
  const panel = () => director.root.getAllBelow(BattleTcoPanel).find(({ canChoose }) => canChoose);
  const videos: number[] = [];
  for (let visit = 0; visit < 3; visit++) {
    if (visit > 0) {
      // Starts a new game with a copy of the old one's storage, as if the player had closed it in
      // this room, and then continues the run.
      play = (await startHome({ ...play.machine.host.store.entries })).play;
      await resumeRun(play);
    }
    await play.until(panel);
    // Refreshes twice, once and twice on the three visits. That makes five presses, but the total
    // must stay at the two videos of the first visit.
    for (let refreshed = 0; refreshed < 2 - (visit % 2); refreshed++) {
      await play.until(panel);
      await play.tap('换一批');
      // `refreshTimes` starts at 0 again on each visit, so the first press must bring it to 1 even
      // when no new video is needed.
      await play.until(() => panel()?.refreshTimes === refreshed + 1);
    }
    videos.push(manager('ExtraRewardMgr')!.video_total_times);
  }
  expect(videos).toEqual([2, 2, 2]);
});

/** Managers that count videos or random numbers, or hold the run as it was at the door. */
const COUNTING = ['ExtraRewardMgr', 'DailyTaskMgr', 'ShopMgr', 'StageMgr', 'RandomMgr'];

/** The player's belongings, the market's offers, and the rewards of the current fight. */
function gains(): string {
  // Reads the managers in memory and not the storage, so a reward shows up at once, without
  // waiting for a save.
  const data = manager('DataMgr')!;
  const modules = data.moduleNameList.filter((name) => !COUNTING.includes(name));
  const shop = manager('ShopMgr')!;
  const hero = run()?.hero;
  const cards = director.root.getAllBelow(ChoicePanel);
  return JSON.stringify([
    modules.map((name) => data.getModuleSaveData(name)),
    [shop.getShopItemList(), shop.getAllCommodityConfig().map(({ id }) => shop.getVideoTimesById(id))],
    [hero?.hp, manager('ItemDropMgr')?.getDropItemList(), field()?.get('SpecialEventMgr')?.data],
    cards.map(({ chosenItem, refreshTimes }) => [chosenItem, refreshTimes]),
  ]);
}

test.each(Object.entries(ACTIONS).filter(([name]) => name.includes('video') && !name.includes('for videos')))(
  "a video that never ends doesn't block the game, and one that ends late pays at once and only once: %s",
  async (_, action) => {
    const { play, pressLast } = await begin(action);
    const videos: Required<RewardCallbacks>[] = [];
    // Keeps the callbacks and calls none of them. To the game, the video has started and never
    // ends, until the test calls `success` itself.
    manager('Ads')!.showVideoAd = (video) => videos.push(video as Required<RewardCallbacks>);
    // The second round shows that the button works again after the player has gone on without the
    // first video. During each wait, another press must fail with an error that names `VideoWait`.
    for (let asked = 0; asked < 2; asked++) {
      await pressLast();
      await expect(pressLast()).rejects.toThrow('VideoWait');
      await goWithoutVideo(play);
    }
    const before = gains();
    // The first video ends late, after a second one has been asked for. No frame runs before
    // `gains` is read again, so the reward has to be paid within the callback.
    videos[0]!.success();
    const after = gains();
    expect(after).not.toBe(before);
    // The same video reports success twice, and the second report must change nothing.
    videos[0]!.success();
    expect(gains()).toBe(after);
    await play.seconds(2);
    expect(play.errors()).toEqual([]);
  },
);
