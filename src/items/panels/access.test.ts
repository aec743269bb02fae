// Players who can't pay are told where to get more, and led there.
import { afterEach, expect, test, vi } from 'vitest';
import { startPanels } from '../../../test/help/testPanels';
import { GlobalEvent } from '../../core/GlobalEvent';
import { ui } from '../../core/ui';
import { Component } from '../../engine/component';
import { openItemAccess } from '../../ui/openItemAccess';
import { UiMgr } from '../../ui/UiMgr';

// Checks the way from a missing item to the places that offer it, and what links do to the panels
// already open. The first test asks for items while more and more places are locked; the second
// follows links and global events one by one. Where only the request to open a panel matters,
// ui.openPanel is replaced by a mock that does nothing. The mocks are undone after each test, so
// that none reaches the next.
afterEach(() => {
  vi.restoreAllMocks();
});

test('the panel of a missing item lists the unlocked places that have it, and going there closes all panels', async () => {
  // Read at each call of checkUnlock, so a tag pushed later locks its place at once, without a new
  // start.
  const locked: string[] = [];
  class UiUnlockMgr extends Component {
    checkUnlock = (tag: string) => !locked.includes(tag);
  }
  const { play, open, close, top } = await startPanels({ UiUnlockMgr });
  // Picks the known place names out of all texts on screen, so that other labels don't matter.
  const places = () => play.texts().filter((text) => ['集市购买', '战斗获取', '通关奖励', '祈祷'].includes(text));
  const askFor = async (id: string) => {
    openItemAccess({ id, quantity: 3 });
    await play.seconds(0.5);
  };
  await open('SettingPanel', { zIndex: 1202 });
  await askFor('stone_tech');
  expect(places()).toEqual(['集市购买', '战斗获取', '通关奖励']);
  await close();

  locked.push('treasureBox');
  await askFor('stone_tech');
  expect(places()).toEqual(['战斗获取', '通关奖励']);
  // From here on, the target panel is recorded but not opened. An undefined top below therefore
  // shows that the panels from before are gone.
  const opened = vi.spyOn(ui, 'openPanel').mockImplementation(() => {});
  await play.tap('前 往');
  await play.seconds(0.5);
  expect([opened.mock.calls, top()]).toEqual([[['AdventurePanel']], undefined]);

  // Ends the mock, so that panels can open again for the next item.
  vi.restoreAllMocks();
  await askFor('coin');
  expect(places()).toEqual(['祈祷']);
  await close();
  // The ring would have no target.
  locked.push('manualCollection');
  await askFor('coin');
  // The only place that offers coins is now locked, so a message appears instead of a panel.
  expect([top(), play.sees('金币不足！')]).toEqual([undefined, true]);
  expect(play.errors()).toEqual([]);
});

test('links in tables open panels, and some close all others first', async () => {
  const { play, get, open, top } = await startPanels();
  const opened = vi.spyOn(ui, 'openPanel').mockImplementation(() => {});
  // Follows one link and returns the last request to open a panel, or undefined if there was none,
  // and whether SettingPanel is still open.
  const follow = async (go: () => void) => {
    // Opens SettingPanel again if the step before closed it. The record is cleared afterwards, so
    // that it holds only what the link itself causes.
    if (!top()) await open('SettingPanel');
    opened.mockClear();
    go();
    await play.seconds(0.5);
    return [opened.mock.lastCall, UiMgr.isUiOpened('SettingPanel')];
  };
  const links = get('GotoMgr');
  const spot = 'bottom:360:170';
  expect(await follow(() => links.goto('dance|SettingPanel'))).toEqual([undefined, true]);
  expect(await follow(() => links.goto(`FocusUI|${spot}`))).toEqual([
    ['FcocusUiPanel', { param: spot, zIndex: 2000 }],
    true,
  ]);
  expect(await follow(() => GlobalEvent.emit('OPEN_PANEL_TECH', 'room:auto_cut'))).toEqual([
    ['TechnologyUpgradePanel', { techClass: 'room', techId: 'auto_cut' }],
    true,
  ]);
  expect(await follow(() => GlobalEvent.emit('ACHIEVEMENT_OPEN_PANEL', 'HeroUpgradePanel'))).toEqual([
    ['HeroUpgradePanel'],
    true,
  ]);
  expect(await follow(() => links.goto('closePanel'))).toEqual([undefined, false]);
  // Same target as above, but the added ":1" closes the other panels first. It stays part of the
  // param that the panel receives.
  expect(await follow(() => links.goto(`FocusUI|${spot}:1`))).toEqual([
    ['FcocusUiPanel', { param: `${spot}:1`, zIndex: 2000 }],
    false,
  ]);
  expect(await follow(() => GlobalEvent.emit('OPEN_PANEL_ADVENTURE'))).toEqual([
    ['AdventurePanel', { zIndex: 1100 }],
    false,
  ]);
  expect(play.errors()).toEqual([]);
});
