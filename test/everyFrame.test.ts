// Whatever is paid or watched for: the game may end in any frame, and at the next start either nothing has happened yet, or all
// of it has.
import { expect, test } from 'vitest';
import { become } from '../gallery/samples/parts/samplePlayer';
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
import { EquipXpItem } from '../src/items/equipment/panels/EquipXpItem';
import { SynthieseItemIcon } from '../src/items/synthesis/panels/SynthieseItemIcon';
import { SoundButton, TextButton } from '../src/ui/kit';
import { UiMgr } from '../src/ui/UiMgr';
import type { Play } from './driver/Play';
import { chooseStage } from './players/enterStage';
import { startHome } from './runs';
import { start } from './start';

type Storage = Record<string, string>;

/**
 * Asked again at each use, because the test starts the game several times and a manager kept from
 * before may belong to an earlier one.
 */
const manager = Utils.getRootModel;

/**
 * A string goes to Play.tap, which looks for a path, a name or a shown text. A function gets the
 * panel and returns the node to tap, or does its work itself and returns no node.
 */
type Press = string | ((panel: Node, play: Play) => Node | Promise<void>);

/**
 * One case of the test: the player to begin with, the panel to open and the taps in it. Only the
 * last tap is recorded; all else is preparation.
 */
interface Deed {
  player?: Parameters<typeof become>[0];
  /** Done before it counts. */
  prepare?: (play: Play) => Promise<void> | void;
  /**
   * Without a panel, the taps go to whatever the scene shows.
   */
  panel?: string;
  /**
   * A function, because some values only exist after `prepare`, such as the offline reward in
   * `away`.
   */
  params?: () => OpenParams;
  /** One after the other; the last one pays. */
  press: Press[];
}

/**
 * Buildings by unit index. The deeds below use 0 as the tree, 21 for digging and 22 for pickaxes.
 */
const village = { 0: { level: 3 }, 2: { level: 5 }, 3: { level: 4 }, 21: { level: 1 }, 22: { level: 1 } };
/**
 * Given to each player whose deed doesn't bring its own items; those replace this list and aren't
 * added to it.
 */
const items = { coin: 1e6, gem: 5000, stone_tech: 500, boxKey: 20, superBoxKey: 20, pickaxe1: 2, mineral3: 20 };
/**
 * Just enough for one synthesis: the deeds put in m_iron_1 twice and m_stone_red once.
 */
const materials = { m_iron_1: 2, m_stone_red: 1 };
const at = (unitIndex: string) => () => ({ unitIndex });
const piece: [string, number] = ['swoRD_IROn_1', 3];

/**
 * Places count from 0 among the video items, in the order in which getAllBelow returns them.
 */
const offer = (place: number, button: 'Btn_reward' | 'Btn_normal') => (panel: Node) =>
  panel.getAllBelow(ShopVideoItem)[place]![button].node;
/**
 * Searches only below `low`, so that an icon with the same id elsewhere in the panel isn't tapped.
 */
const pick = (id: string) => (panel: Node) =>
  panel
    .find('low')!
    .getAllBelow(SynthieseItemIcon)
    .find(({ data }) => data!.id === id)!.node;
/**
 * The village with one building replaced: for index 0 and the state `upgrade`, the tree has level
 * 3 and is being raised, while 2, 3, 21 and 22 stay as they are.
 */
const working = (index: string, state: UnitState) => ({ ...village, [index]: { level: 3, state } });

/** On the map, where the first stage has been won with all stars. */
function sweep(begun: number | undefined, button: string): Deed {
  return {
    player: { stages: [2] },
    async prepare(play) {
      const now = manager('PlatformUtils')!.getServerTime();
      // `begun` tells how long ago the sweep started: 0 is just now, so it can still be ended
      // early, and with 1e5 the deeds expect it to be over. The time is set before the stage is
      // chosen, so that what opens there already finds the sweep. Undefined leaves the stage
      // without one, and the first tap then has to ask for it.
      if (begun !== undefined) manager('AdventureMgr')!.setSweepingStartTime('main', 1, now - begun);
      await chooseStage(play, 1);
    },
    press: begun === undefined ? ['扫 荡', button] : [button],
  };
}

/**
 * Has each building checked for something to collect, so that the deeds about earnings don't begin
 * with nothing.
 */
function earn(): void {
  for (const building of manager('NewUnitMgr')!.getAllLogicUnit())
    manager('UnitCollectMgr')!.checkAddCollectItem(building);
}

/** In huts that collect by themselves. */
const away: Pick<Deed, 'player' | 'prepare' | 'panel' | 'params'> = {
  player: { village, learnt: { 'kindWood-auto_cut': 1 } },
  async prepare(play) {
    earn();
    await play.seconds(1);
    // 400 s pass at once, and the event reports the return to the game before another frame runs.
    // Play.later would play a frame in between.
    play.machine.setNow(play.machine.now() + 400_000);
    GlobalEvent.emit('ON_GAME_SHOW');
  },
  panel: 'OfflineCollectPanel',
  params: () => ({ reward: manager('UnitCollectMgr')!.getOfflineReward() }),
};

/**
 * The keys are the names of the tests. Each deed starts a game of its own, so none relies on
 * another. Texts have to match the labels including their spaces, as Play.find compares them as
 * they are.
 */
const DEEDS: Record<string, Deed> = {
  'goods are bought': { panel: 'ShopPanel', press: [(panel) => panel.getAllBelow(ShopGemItem)[0]!.buyBtn.node] },
  'other goods for a video': { panel: 'ShopPanel', press: ['立即刷新'] },
  'free gems': { panel: 'ShopPanel', press: [offer(4, 'Btn_reward')] },
  'a video for gems': { panel: 'ShopPanel', press: [offer(1, 'Btn_normal')] },
  'gems for videos': {
    panel: 'ShopPanel',
    // This video is counted before the recording starts, so the recorded tap is only the one that
    // collects the gems.
    prepare: () => manager('ShopMgr')!.addVideoTimes('gem_20', 1),
    press: ['领 取'],
  },
  'a chest for a video': { panel: 'TreasureBoxPanel', press: ['免 费'] },
  'a chest for a key': { panel: 'TreasureBoxPanel', press: ['抽 1 次'] },
  'ten chests for keys': { panel: 'TreasureBoxPanel', press: ['抽 10 次'] },
  'coins for a video': { prepare: earn, player: { village }, panel: 'ExchangeCoinPanel', press: ['领 取'] },
  'stamina for a video': { panel: 'ExchangeEnergyPanel', press: ['领 取'] },

  'a hut is built': { panel: 'UnitSmallBuildPanel', params: at('2'), press: ['建 造'] },
  'a hut is raised': { player: { village }, panel: 'UnitSmallDetailsPanel', params: at('2'), press: ['升 级'] },
  'the tree is repaired': {
    player: { village: { 0: { level: 1, state: UnitState.worn } } },
    panel: 'UnitSmallRepairPanel',
    params: at('0'),
    press: ['修 复'],
  },
  'the tree is raised': {
    player: { village: { 2: { level: 5 }, 24: { level: 1 } } },
    panel: 'UnitSmallDetails2Panel',
    params: at('0'),
    press: ['升 级'],
  },
  'the tree is raised at once': {
    player: { village: working('0', UnitState.upgrade) },
    panel: 'UnitSmallDetails2Panel',
    params: at('0'),
    press: ['立即完成'],
  },
  'a technology is learnt': { player: { village }, panel: 'TechnologyUpgradePanel', press: ['升 级'] },
  'a technology is learnt at once': {
    player: { village },
    panel: 'TechnologyUpgradePanel',
    press: ['升 级', '升 级', (panel) => panel.getAllBelow(technologyInfoItem)[0]!.gemLabel.node],
  },
  'a pickaxe is ordered': {
    player: { village },
    panel: 'UnitSmallDetailsKeyPanel',
    params: at('22'),
    press: ['打 造'],
  },
  'a pickaxe is made at once for a video': {
    player: { village, makes: ['pickaxe1'] },
    panel: 'UnitSmallDetailsKeyPanel',
    params: at('22'),
    press: ['立即完成'],
  },
  'a pickaxe is made at once for gems': {
    player: { village, makes: ['pickaxe1'] },
    panel: 'UnitSmallDetailsKeyPanel',
    params: at('22'),
    press: [(panel) => panel.getAllBelow(UnitWorkshopItem)[0]!.addSpeedGemLabel.node],
  },
  'pickaxes are taken': {
    player: { village, made: { pickaxe1: 2 } },
    panel: 'UnitSmallDetailsKeyPanel',
    params: at('22'),
    press: ['领 取'],
  },
  'somebody digs': { player: { village }, panel: 'UnitSmallDetailsOrePanel', params: at('21'), press: ['采 矿'] },
  'a dig is ended for gems': {
    player: { village, digs: 'pickaxe0' },
    panel: 'UnitSmallDetailsOrePanel',
    params: at('21'),
    press: ['立即完成'],
  },
  'minerals are taken': {
    player: { village, digs: 'pickaxe0' },
    panel: 'UnitSmallDetailsOrePanel',
    params: at('21'),
    press: ['立即完成', '收 获'],
  },

  'three things become a sword': {
    player: { items: materials },
    panel: 'ItemSynthesisPanel',
    press: [pick('m_iron_1'), pick('m_iron_1'), pick('m_stone_red'), '合 成'],
  },
  'a raised sword becomes a better one': {
    player: { items: materials, carries: [piece, piece] },
    panel: 'ItemSynthesisPanel',
    press: [pick('m_iron_1'), pick('m_iron_1'), pick('m_stone_red'), '合 成'],
  },
  'a formula for a video': { panel: 'SynthesisFomulaListPanel', press: ['获得线索'] },
  'a sword is raised': {
    player: { wears: { weapon: piece } },
    panel: 'EquipmentNewUpgradePanel',
    params: () => ({ equipmentId: 'e_1' }),
    press: [(panel) => panel.getAllBelow(EquipXpItem)[0]!.node.getAllBelow(SoundButton)[0]!.node, '确 认'],
  },
  'a sword is recycled': {
    player: { carries: [piece] },
    panel: 'RecyclePanel',
    press: ['装 备', (panel) => panel.getAllBelow(TextButton).find(({ text }) => text === '回 收')!.node],
  },
  'the hero is raised': { panel: 'HeroUpgradePanel', press: ['mainButton'] },

  'a goal is reached': { player: { goals: [['upgrade_tree', 1, 0]] }, panel: 'GrowAimPanel', press: ['领 取'] },
  'a goal pays again for a video': {
    player: { goals: [['collect_mineral', 1, 1]] },
    panel: 'GrowAimPanel',
    press: ['额外领取'],
  },
  'a task of the day is done': { player: { tasks: [['sweep1', 1, 0]] }, panel: 'DailyTaskPanel', press: ['领取'] },
  'a day is signed for a video': { panel: 'DailySignInPanel', press: ['领 取'] },
  'a day is signed again for a video': { player: { signed: 1 }, panel: 'DailySignInPanel', press: ['再次领取'] },
  'the tree blesses': {
    // The event comes before the tap on the button, which is sought by name in the whole scene
    // because this deed has no panel.
    prepare: () => GlobalEvent.emit('MANUAL_COLLECTION_BTN_UNLOCK'),
    press: ['BtnManualCollection'],
  },
  'what was earned meanwhile': { ...away, press: ['领 取'] },
  'what was earned meanwhile, threefold for a video': { ...away, press: ['三 倍'] },

  'a sweep begins': sweep(undefined, '确定'),
  'a sweep is ended for a video': sweep(0, '立即完成'),
  'a sweep pays': sweep(1e5, '领取奖励'),
  'a sweep pays threefold for a video': sweep(1e5, '三倍领取'),
  'a stage pays': { player: { stages: [0] }, panel: 'StageRewardPanel', press: ['领 取'] },
  'a stage pays again for a video': { player: { stages: [1] }, panel: 'StageRewardPanel', press: ['额外领取'] },
};

/** Plays on, and returns each state of the storage that some frame left behind, the present one first. */
async function record(
  play: Awaited<ReturnType<typeof startHome>>['play'],
  act: () => Promise<void>,
): Promise<Storage[]> {
  const { store } = play.machine.host;
  // A copy, because later writes to the store must not change a state kept from an earlier frame.
  const saves = [{ ...store.entries }];
  const { machine } = play;
  const { frame } = machine;
  let { writes } = store;
  // Play runs all its frames through machine.frame, so this also sees those inside a tap or a
  // wait. Several writes in one frame give one state, the one left at its end; a frame without
  // writes gives none.
  machine.frame = async (seconds) => {
    await frame.call(machine, seconds);
    if (store.writes !== writes) saves.push({ ...store.entries });
    writes = store.writes;
  };
  await act();
  // Catches what is only stored after the tap has returned.
  await play.seconds(2);
  machine.frame = frame;
  return saves;
}

/** All that the managers know after a start from there. Times differ by when the game was closed. */
async function owned(storage: Storage, now: number): Promise<Record<string, string>> {
  // Starts from a copy, so that the new game can save without altering the recorded state. All
  // states of a deed get the same `now`, so differences come from the storage alone.
  const play = await start({ storage: { ...storage }, now });
  let isReady = false;
  await play.until(() => manager('DataMgr'));
  // Listens as soon as there is a DataMgr, because an event that fired earlier would be missed,
  // and the wait below would then fail after 10 s.
  GlobalEvent.on('PLAYER_DATA_LOADED', () => (isReady = true), play);
  await play.until(() => isReady);
  const data = manager('DataMgr')!;
  // Numbers above 1e9 count as times: 1.7e12 becomes 'a time', while the 1e6 coins of the player
  // are still compared exactly.
  const withoutTimes = (_: string, value: unknown) => (typeof value === 'number' && value > 1e9 ? 'a time' : value);
  const records = data.moduleNameList.map((name) => [name, JSON.stringify(data.getModuleSaveData(name), withoutTimes)]);
  // Asked separately, because the times in the records are masked above. Otherwise a dig that was
  // ended early could look the same as one still going on.
  const isDug = manager('MiningBuildMgr')!.getCompleteLeftTime('21')! <= 0;
  return { ...Object.fromEntries(records), isDug: String(isDug) };
}

// Plays one deed, then starts the game again from each state that its frames left in the storage.
// The states may switch only once, from all as before to all as after: before, before, after
// passes, but before, something else, after fails, for example if the gems are gone and the goods
// not there yet.
test.each(Object.entries(DEEDS))('%s', async (_, { player, prepare, panel, params, press }) => {
  const { play } = await startHome();
  await play.until(() => director.scene === 'main' && !director.root.find('TransformScene'));
  become({ items, ...player });
  await prepare?.(play);
  const shown = async () => {
    if (!panel) return director.root;
    // Opening may take some frames, and functions in `press` search this node, so it has to be
    // running first.
    await play.until(() => UiMgr.getUIPanel(panel)?.running);
    return UiMgr.getUIPanel(panel)!;
  };
  if (panel) UiMgr.openPanel(panel, params?.());
  const root = await shown();
  await play.seconds(0.7);
  const act = async (what: Press) => {
    // Functions are called right before their tap, so they find nodes that only the earlier taps
    // brought up.
    const target = typeof what === 'string' ? what : await what(root, play);
    if (target) await play.tap(target);
  };
  for (const what of press.slice(0, -1)) {
    await act(what);
    await play.seconds(0.5);
  }
  // Stores the player and the preparation first. Otherwise the first save after the tap would
  // bring them along, and the state before would lack them.
  manager('DataMgr')!.saveAllModuleData();
  const saves = await record(play, () => act(press.at(-1)!));
  // Read after the recording, so that no state is started at a time before it was saved.
  const now = play.machine.now();
  const states = [];
  // One after the other, because all games share one director and one GlobalEvent.
  for (const save of saves) states.push(await owned(save, now));
  const [before, after] = [states[0]!, states.at(-1)!];
  // Needed for the check below to mean anything: if no state differed, findIndex would return -1,
  // and slice(-1) would compare the last state only with itself.
  expect(after).not.toEqual(before);
  // Index of the first state that differs from the one before the tap. With before, before, after,
  // after it is 2, and the states 2 and 3 both have to equal the last one.
  const half = states.findIndex((state) => JSON.stringify(state) !== JSON.stringify(before));
  for (const state of states.slice(half)) expect(state).toEqual(after);
});
