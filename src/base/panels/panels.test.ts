// The village's panels, operated by taps, without the main scene.
import { expect, test } from 'vitest';
import { startPanels, type TestPanels } from '../../../test/help/testPanels';
import { endGuide, pass } from '../../../test/help/testVillage';
import { classesOfActivities } from '../../activities/activities.names';
import { findTarget } from '../../activities/guide/target';
import technologyCell from '../../content/ui/home/prefabs/technologyItem';
import { UnitState } from '../../core/GameEnum';
import { GlobalEvent } from '../../core/GlobalEvent';
import { parseIds } from '../../data/cells';
import { registerBundle } from '../../engine/bundles';
import { director } from '../../engine/director';
import type { Node } from '../../engine/node';
import { tables } from '../../tables';
import { classesOfBase } from '../base.names';
import { ConditionItem } from './ConditionItem';
import { ShowUnitListChildItem } from './ShowUnitListChildItem';
import { technologyInfoItem } from './technologyInfoItem';
import { technologyItem } from './technologyItem';
import { technologyTagItem } from './technologyTagItem';
import { UnitSmallDetails2Panel } from './UnitSmallDetails2Panel';
import { UnitWorkshopItem } from './UnitWorkshopItem';

/**
 * Opens the village's panels in a test environment, taps them by visible text or by node, and
 * compares what is on screen, which panel is on top and what the models hold. `startVillagePanels`
 * gives a test its own start with known coins and gems, and `build` then puts buildings straight
 * into the state that the test needs. Time moves only as far as a test asks, so waits separate
 * taps from the closing of panels and from the end of timed work. No main scene listens for
 * ON_CLICK_UNIT; `clicks` records which building would open.
 */
const { GameConditionMgr, GuideMgr } = classesOfActivities;

/**
 * Ends the guide first, so that it doesn't interfere with the taps. The gem checks below count
 * down from the 100 set here; coins can be lowered to test a shortage.
 */
async function startVillagePanels(coins = 10_000): Promise<TestPanels> {
  registerBundle('mainScene', () => import('../../content/mainScene'));
  const panels = await startPanels({ GameConditionMgr, GuideMgr, ...classesOfBase });
  endGuide(panels);
  panels.get('Economic').setResource('coin', coins);
  panels.get('Economic').setResource('gem', 100);
  return panels;
}

const stateOf = ({ get }: TestPanels, index: string) => {
  const unit = get('NewUnitMgr').getLogicUnit(index)!;
  return [unit.getState(), unit.getLevel()];
};

/**
 * Writes the building's record directly, so no cost is paid and no working time passes. The unit
 * id is taken over from the existing record.
 */
function build({ get }: TestPanels, index: string, level = 1): void {
  const village = get('NewUnitMgr');
  village.updateUnit(index, {
    unit_id: village.getLogicUnit(index)!.getUnitId(),
    level,
    state: UnitState.idle,
  });
}

/** Records which buildings the panels open from now on. */
function clicks(): string[] {
  // The array doubles as the owner of the listener. Clicks made before this call are missing from
  // it, so call it just before the taps that matter.
  const seen: string[] = [];
  GlobalEvent.on('ON_CLICK_UNIT', (index) => seen.push(index), seen);
  return seen;
}

test('the tree is repaired, and a hut is built and upgraded, by taps; the building panel closes when the hut is finished', async () => {
  const panels = await startVillagePanels();
  const { play, open, top, get } = panels;
  await open('UnitSmallRepairPanel', { unitIndex: '0' });
  expect(play.sees('生命之树')).toBe(true);
  await play.tap('修 复');
  await play.seconds(0.5);
  // `top()` is undefined when no panel is open: this one closed as soon as the repair began, while
  // the repair itself still runs.
  expect([stateOf(panels, '0'), top()]).toEqual([[UnitState.repair, 1], undefined]);
  await pass(panels, 5);

  await open('UnitSmallBuildPanel', { unitIndex: '2' });
  expect([play.sees('未建造'), play.sees('立即完成')]).toEqual([true, false]);
  await play.tap('建 造');
  await play.seconds(0.1);
  expect([play.sees('建造中'), play.sees('剩余时间：00:01')]).toEqual([true, true]);
  await play.seconds(1.5);
  // The wait of 1.5 seconds outlasts the countdown of 00:01, and the panel has closed without a
  // tap.
  expect([stateOf(panels, '2'), top()]).toEqual([[UnitState.idle, 1], undefined]);

  await open('UnitSmallDetailsPanel', { unitIndex: '2' });
  const coins = get('Economic').getResource('coin');
  await play.tap('升 级');
  // Unlike the build panel, this one stays open and shows the new level right after the tap.
  expect([play.sees('等级 2'), top()]).toEqual([true, 'UnitSmallDetailsPanel']);
  expect(get('Economic').getResource('coin')).toBeLessThan(coins);
  expect(play.errors()).toEqual([]);
});

test('a player with too few coins is led to where to get more, and the panel stays open below', async () => {
  const { play, open, top } = await startVillagePanels(3);
  await open('UnitSmallRepairPanel', { unitIndex: '0' });
  await play.tap('修 复');
  await play.seconds(0.5);
  // Either panel will do; what matters is that the player is led to a source of coins.
  expect(top()).toMatch(/ExchangeCoinPanel|ItemAccessPanel/);
  // The repair button is still visible, so the panel below was not closed by the failure.
  expect(play.sees('修 复')).toBe(true);
});

test('research starts with a tap, and a tap on the gems finishes it; a double tap spends no gems', async () => {
  const { play, open, get } = await startVillagePanels();
  get('ItemMgr').addItem('stone_tech', 100);
  const technologies = get('NewTechnologyMgr');
  const panel = await open('TechnologyUpgradePanel');
  await play.tap('升 级');
  expect(technologies.getTechnologyLv('main', 'bless')).toBe(1);
  const item = panel.getAllBelow(technologyInfoItem)[0]!;
  // Taken before the first tap, because that tap changes the item from its idle to its running
  // look, and the second tap must hit the same spot.
  const begins = item.btnUpgrade.node.toScreen();
  await play.tap(begins);
  // The level is still 1: the tap only started the 10 seconds of research.
  expect([technologies.getTechnologyLv('main', 'bless'), play.sees('00:10')]).toEqual([1, true]);
  // A second tap on the same spot spends no gems.
  await play.tap(begins);
  expect(get('Economic').getResource('gem')).toBe(100);
  await play.tap(item.gemLabel.node);
  // One gem, from 100 to 99, completes the level from 1 to 2.
  expect([technologies.getTechnologyLv('main', 'bless'), get('Economic').getResource('gem')]).toEqual([2, 99]);
  expect(play.errors()).toEqual([]);
});

test('locked research is unlocked at exactly the research level that it shows', async () => {
  const { open, get } = await startVillagePanels();
  const panel = await open('TechnologyUpgradePanel');
  const locked = panel.getAllBelow(technologyInfoItem).find(({ conditionNode }) => conditionNode.running)!;
  // The level is read from the label, so the test follows the configured value instead of
  // repeating it.
  const asked = Number(/\d+/.exec(locked.conditionLabel.text));
  // Replaces the stored research with one entry at the given level, then sends the event that
  // makes the open item check its condition again.
  const isLockedAt = (level: number) => {
    const research = { tech_id: 'technology-technology_upgrade', level, start_time: 0 };
    get('NewTechnologyMgr').setDataByKey('tech', [{ room_id: '1', tech_arr: [research] }]);
    GlobalEvent.emitText('UPGRADE_TECHNOLOGY_OVER');
    return locked.conditionNode.active;
  };
  // Tests both sides of the limit: if the label asks for level 3, the item is locked at 2 and open
  // at 3.
  expect([isLockedAt(asked - 1), isLockedAt(asked)]).toEqual([true, false]);
});

test("the tree's panel closes after an upgrade that ends by itself, and stays open after one finished for gems", async () => {
  const panels = await startVillagePanels(1e6);
  const { open, play, top } = panels;
  // High levels everywhere meet the tree's conditions on other buildings; the tree itself is put
  // back to level 3 in `grow`.
  for (let index = 0; index < 25; index++) build(panels, String(index), 12);
  // Both runs start from level 3, so they differ only in how the upgrade ends.
  const grow = async (isPaid: boolean) => {
    build(panels, '0', 3);
    await open('UnitSmallDetails2Panel', { unitIndex: '0' });
    await play.tap('升 级');
    await play.seconds(1);
    if (isPaid) await play.tap('立即完成');
    // Long enough for the unpaid upgrade to end by itself. In the paid run it proves that no
    // leftover countdown closes the panel later.
    await play.seconds(60);
    return [...stateOf(panels, '0'), top()];
  };
  expect(await grow(false)).toEqual([UnitState.idle, 4, undefined]);
  expect(await grow(true)).toEqual([UnitState.idle, 4, 'UnitSmallDetails2Panel']);
});

test('a tap on each tab of the research panel selects it, including the last one', async () => {
  const { play, open } = await startVillagePanels();
  const tags = (await open('TechnologyUpgradePanel')).getAllBelow(technologyTagItem);
  const classes = Object.values(tables.MainSceneUnitPublicConfig).flatMap(({ unitClass }) => parseIds(unitClass));
  // Several rows can name the same class, so the set leaves one tab per class.
  expect(tags).toHaveLength(new Set(classes).size);
  for (const tag of tags) {
    await play.tap(tag.node);
    await play.seconds(0.5);
    // Compares the whole list of checked tabs, so a tab that stayed checked from the previous tap
    // fails too.
    expect(tags.filter(({ toggle }) => toggle.checked)).toEqual([tag]);
  }
});

test('mining starts with the gloves, is finished for a gem, and its minerals can be collected', async () => {
  const panels = await startVillagePanels();
  const { play, open, top, get } = panels;
  build(panels, '21');
  await open('UnitSmallDetailsOrePanel', { unitIndex: '21' });
  expect(play.sees('时间：01:00')).toBe(true);
  // Target of a guide step.
  expect(findTarget('UnitSmallDetailsOrePanel/mainButton')).toBeDefined();
  await play.tap('采 矿');
  // The choice of tools disappears while mining runs, and comes back only after the minerals are
  // collected.
  expect([play.sees('采矿中...'), play.sees('工具选择')]).toEqual([true, false]);
  await play.seconds(0.7);
  await play.tap('立即完成');
  expect([play.sees('苔苔已完工'), get('Economic').getResource('gem')]).toEqual([true, 99]);
  await play.seconds(0.7);
  await play.tap('收 获');
  await play.seconds(0.5);
  // The reward panel lies on top, and the mine's panel below is ready for the next round.
  expect([top(), play.sees('工具选择')]).toEqual(['CommonRewardPanel', true]);
  expect(play.errors()).toEqual([]);
});

test('a pickaxe is made in the workshop, finished for gems and collected', async () => {
  const panels = await startVillagePanels();
  const { play, open, top, get } = panels;
  build(panels, '22');
  const panel = await open('UnitSmallDetailsKeyPanel', { unitIndex: '22' });
  expect([play.sees('打造中'), play.sees('领 取')]).toEqual([false, false]);
  await play.tap('打 造');
  // Starting costs 1000 of the 10000 coins, and the countdown begins at the full ten minutes.
  expect([play.sees('打造中'), play.sees('10:00'), get('Economic').getResource('coin')]).toEqual([true, true, 9000]);
  await play.tap(panel.getAllBelow(UnitWorkshopItem)[0]!.addSpeedGemLabel.node);
  // Ten gems are spent, from 100 to 90. Nothing else is queued, so the part that shows work in
  // progress is hidden.
  expect([play.sees('打造中'), get('Economic').getResource('gem')]).toEqual([false, 90]);
  await play.tap('领 取');
  await play.seconds(0.5);
  expect([top(), get('ItemMgr').getItemQuantity('pickaxe1')]).toEqual(['CommonRewardPanel', 1]);
  expect(play.errors()).toEqual([]);
});

test('the overview of buildings expands the huts and leads to one of them', async () => {
  const panels = await startVillagePanels();
  const { play, open, top } = panels;
  for (const index of ['0', '2', '21']) build(panels, index);
  const panel = await open('ShowUnitListPanel');
  const seen = clicks();
  // The whole row does what its button does.
  for (const place of ['小木屋', '收 起', '展 开']) {
    await play.tap(place);
    await play.seconds(0.6);
  }
  expect([play.sees('1级'), play.sees('未建造')]).toEqual([true, true]);
  // Takes the first hut that isn't built. Hut 2 is built, so this is hut 3, and the overview
  // closes on the way there.
  await play.tap(panel.getAllBelow(ShowUnitListChildItem).find(({ title }) => title.text === '未建造')!.btnGoto.node);
  await play.seconds(0.5);
  expect([seen, top()]).toEqual([['3'], undefined]);
  await open('ShowUnitListPanel');
  await play.tap('工坊');
  // The workshop is still locked, so the tap yields a tip with the missing tree level instead of a
  // building.
  await play.until(() => play.sees('生命之树等级3级后解锁'), 1);
});

test("the arrows of a building's panel lead around all unlocked places of its kind", async () => {
  const panels = await startVillagePanels();
  const { open, play } = panels;
  for (const index of ['0', '2', '4', '21']) build(panels, index);
  // Huts 2, 3 and 5 are unlocked.
  const seen = clicks();
  // The arrows are told apart by their x position: 304 is the next building, -304 the previous
  // one.
  for (const step of [304, -304]) {
    // Starts from hut 2 both times, because the recorded click opens no other panel here.
    const panel = await open('UnitSmallDetailsPanel', { unitIndex: '2' });
    await play.tap(panel.findDeep('arrows')!.children.find(({ x }) => x === step)!);
    await play.seconds(0.5);
  }
  // Forward from hut 2 comes 3. Backward wraps around to the end of the list, skips the locked
  // places and stops at 5.
  expect(seen).toEqual(['3', '5']);
  const locked = await open('UnitSmallBuildPanel', { unitIndex: '6' });
  // Hut 6 is locked itself, so its panel offers no arrows.
  expect(locked.findDeep('arrows')!.active).toBe(false);
});

test('a research tile shows its level and reports a tap', async () => {
  const { play, get } = await startVillagePanels();
  get('ItemMgr').addItem('stone_tech', 1);
  // The tile is attached to the root directly, without its panel, so `init` has to be called by
  // hand.
  const cell = director.root.attach(technologyCell()).need(technologyItem);
  const entry = { unitClass: 'main', id: 'bless' };
  cell.init(entry);
  expect([cell.level.text, cell.upgradeTip.active]).toEqual(['等级: 待激活', true]);
  const chosen: string[] = [];
  // The tap is reported twice, as a global event and as a node event that reaches the root. Both
  // write to one array, hence the two equal entries.
  GlobalEvent.on('SELECT_TECH', (id) => chosen.push(id), chosen);
  director.root.on('selectTechnologyItem', ({ detail }) => chosen.push(detail), chosen);
  await play.seconds(0.1);
  await play.tap(cell.node.toScreen());
  expect(chosen).toEqual(['bless', 'bless']);
  get('NewTechnologyMgr').onTechnologyUpgrade(entry.unitClass, entry.id);
  // Initialised again so that the tile reads the level just raised in the model.
  cell.init(entry);
  expect([cell.level.text, cell.upgradeTip.active]).toEqual(['等级: 1', false]);
});

test("a condition for the tree's upgrade leads to a hut that counts, or can be upgraded, or to the next locked place", async () => {
  const panels = await startVillagePanels();
  const { open, play, top, get } = panels;
  for (const index of ['0', '2']) build(panels, index);
  const village = get('NewUnitMgr');
  const seen = clicks();
  // The tree needs one hut of level 3, and then four of level 5.
  for (const [tree, hut] of [
    [1, 3],
    [2, 1],
    [2, 5],
  ] as const) {
    village.updateUnit('0', { unit_id: 'mainBuilding1', level: tree });
    village.updateUnit('2', { unit_id: 'kindWoodBuilding1', level: hut });
    const panel = await open('UnitSmallDetails2Panel', { unitIndex: '0' });
    await play.tap(panel.getAllBelow(ConditionItem)[0]!.node);
    await play.seconds(0.5);
  }
  // Hut 2 at level 3 already counts for the first condition, and at level 1 it can be upgraded for
  // the second. At level 5 it is done but three more are needed, so the tap leads to hut 3,
  // although that is still locked.
  expect([seen, village.getLogicUnit('3')!.getUnitUnlock(), top()]).toEqual([['2', '2', '3'], false, undefined]);
});

test("income during a tap doesn't remove what the finger is on", async () => {
  const panels = await startVillagePanels();
  const { open, play, top, get } = panels;
  for (const index of ['0', '2']) build(panels, index);
  const earn = () => get('ItemMgr').addItem('coin', 5);
  // The income arrives between touch and release, with a frame on either side for the panel to
  // refresh. If the refresh replaced the touched node, the release would no longer count as a tap
  // on it.
  const tapWhileEarning = async (node: Node) => {
    const place = node.toScreen();
    play.machine.touch('begin', place, 1);
    await play.frames(1);
    earn();
    await play.frames(1);
    play.machine.touch('end', place, 1);
    await play.seconds(0.5);
  };
  const panel = await open('UnitSmallDetails2Panel', { unitIndex: '0' });
  await tapWhileEarning(panel.getAllBelow(UnitSmallDetails2Panel)[0]!.itemLayout.children[0]!);
  expect(top()).toBe('ItemInfoPanel');
  // The item's panel has to go before the condition below it can be tapped.
  await panels.close();
  const seen = clicks();
  await tapWhileEarning(panel.getAllBelow(ConditionItem)[0]!.node);
  expect(seen).toEqual(['2']);
});
