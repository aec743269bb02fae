// The village's panels under a player's finger, without the scene behind them.
import { expect, test } from 'vitest';
import { classesOfActivities } from '../../activities/activities.names';
import { UnitState } from '../../core/GameEnum';
import { GlobalEvent } from '../../core/GlobalEvent';
import { startPanels, type TestPanels } from '../../items/testPanels';
import { classesOfBase } from '../base.names';
import { endGuide, pass } from '../model/testVillage';
import { technologyInfoItem } from './technologyInfoItem';

const { GameConditionMgr, GuideMgr } = classesOfActivities;

async function startVillagePanels(coins = 10_000): Promise<TestPanels> {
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

test('the tree is repaired, a hut is built and raised by taps alone; a finished hut closes its own building panel', async () => {
  const panels = await startVillagePanels();
  const { play, open, top, get } = panels;
  await open('UnitSmallRepairPanel', { unitIndex: '0' });
  expect(play.sees('生命之树')).toBe(true);
  await play.tap('修 复');
  await play.seconds(0.5);
  expect([stateOf(panels, '0'), top()]).toEqual([[UnitState.repair, 1], undefined]);
  await pass(panels, 5);

  await open('UnitSmallBuildPanel', { unitIndex: '2' });
  expect([play.sees('未建造'), play.sees('立即完成')]).toEqual([true, false]);
  await play.tap('建 造');
  await play.seconds(0.1);
  expect([play.sees('建造中'), play.sees('剩余时间：00:01')]).toEqual([true, true]);
  await play.seconds(1.5);
  expect([stateOf(panels, '2'), top()]).toEqual([[UnitState.idle, 1], undefined]);

  await open('UnitSmallDetailsPanel', { unitIndex: '2' });
  const coins = get('Economic').getResource('coin');
  await play.tap('升 级');
  expect([play.sees('等级 2'), top()]).toEqual([true, 'UnitSmallDetailsPanel']);
  expect(get('Economic').getResource('coin')).toBeLessThan(coins);
  expect(play.errors()).toEqual([]);
});

test('who has too few coins is led on, and the panel waits below', async () => {
  const { play, open, top } = await startVillagePanels(3);
  await open('UnitSmallRepairPanel', { unitIndex: '0' });
  await play.tap('修 复');
  await play.seconds(0.5);
  expect(top()).toMatch(/ExchangeCoinPanel|ItemAccessPanel/);
  expect(play.sees('修 复')).toBe(true);
});

test('a technology is learnt by a tap, and one that runs is ended for gems', async () => {
  const { play, open, get } = await startVillagePanels();
  get('ItemMgr').addItem('stone_tech', 100);
  const technologies = get('NewTechnologyMgr');
  const panel = await open('TechnologyUpgradePanel');
  await play.tap('升 级');
  expect(technologies.getTechnologyLv('main', 'bless')).toBe(1);
  await play.tap('升 级');
  expect([technologies.getTechnologyLv('main', 'bless'), play.sees('00:10')]).toEqual([1, true]);
  await play.tap(panel.getAllBelow(technologyInfoItem)[0]!.gemLabel.node);
  expect([technologies.getTechnologyLv('main', 'bless'), get('Economic').getResource('gem')]).toEqual([2, 99]);
  expect(play.errors()).toEqual([]);
});

test('arrows lead to the next open place of the kind, in a ring', async () => {
  const panels = await startVillagePanels();
  const { open, play, get } = panels;
  const village = get('NewUnitMgr');
  for (const index of ['0', '2', '4', '21']) {
    const unit_id = village.getLogicUnit(index)!.getUnitId();
    village.updateUnit(index, { unit_id, level: 1, state: UnitState.idle });
  }
  // Open are the huts 2, 3 and 5.
  const seen: string[] = [];
  const listener = {};
  GlobalEvent.on('ON_CLICK_UNIT', (index) => seen.push(index), listener);
  for (const step of [304, -304]) {
    const panel = await open('UnitSmallDetailsPanel', { unitIndex: '2' });
    await play.tap(panel.findDeep('arrows')!.children.find(({ x }) => x === step)!);
    await play.seconds(0.5);
  }
  GlobalEvent.offOwner(listener);
  expect(seen).toEqual(['3', '5']);
});
