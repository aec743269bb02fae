// Common panels with their real prefabs, as a player sees them.
import { expect, test, vi } from 'vitest';
import { HeadlessMachine } from '../../test/driver/headless';
import { Play } from '../../test/driver/Play';
import { startTestGame } from '../../test/help/testGame';
import clickEffect from '../content/start/prefabs/ClickEffect';
import { GlobalEvent } from '../core/GlobalEvent';
import type { ItemRecord } from '../core/helpers/lists';
import { loadBundle, registerBundle } from '../engine/bundles';
import { Component } from '../engine/component';
import { director } from '../engine/director';
import { named } from '../engine/names';
import { Node } from '../engine/node';
import { Button } from '../engine/widgets/Button';
import { UiMgr } from './UiMgr';
import { ClickEffect } from './visual/ClickEffect';
import { ShowTouch } from './visual/ShowTouch';

/**
 * Sounds and answers share one list, so that their order can be compared. `startGame` empties it
 * for each test.
 */
const calls: string[] = [];

/**
 * The switches start with different values, so that the settings test sees both directions of
 * change: from 0 and 1 to 1 and 0.
 */
class AudioMgr extends Component {
  bgmSwitch = 0;
  effectSwitch = 1;

  playEffect(key: string): void {
    calls.push(key);
  }
}

/**
 * Makes each icon a button whose node is named after the item's id, so that a test can tap "gem".
 */
class ItemMgr extends Component {
  generateItemIcon(item: ItemRecord, pressed: (item: ItemRecord) => void) {
    const node = new Node(item.id, { width: 120, height: 120 });
    node.add(Button, { press: () => pressed(item) });
    return { node, removeSelf: () => node.detach() };
  }
}

/**
 * Starts a game with the real bundles "start" and "ui" and returns once both have loaded, which
 * `left` counts down from 2. The returned `settled` lets 0.4 seconds pass for animations and then
 * fails the test if an error was logged.
 */
async function startGame() {
  calls.length = 0;
  registerBundle('start', () => import('../content/start'));
  registerBundle('ui', () => import('../content/ui'));
  const game = await startTestGame({}, named({ AudioMgr, ItemMgr }));
  const play = new Play(new HeadlessMachine(game.host));
  let left = 2;
  for (const name of ['start', 'ui']) loadBundle(name, () => left--);
  await play.until(() => left === 0);
  const settled = async () => {
    await play.seconds(0.4);
    expect(play.errors()).toEqual([]);
  };
  return { game, play, settled };
}

/**
 * Builds callbacks that record which dialog was answered and how, for example "yes to one" or "one
 * closed".
 */
const question = (name: string) => ({
  content: name,
  confirmCallback: () => calls.push(`yes to ${name}`),
  cancelCallback: () => calls.push(`no to ${name}`),
  closeCallback: () => calls.push(`${name} closed`),
});

test('a dialog answers after it has closed, and then the next one opens', async () => {
  const { play, settled } = await startGame();
  UiMgr.openDialog(question('one'));
  UiMgr.openDialog({ ...question('two'), confirmText: '好 的', cancelText: '算 了' });
  await settled();
  expect(play.texts()).toEqual(['提示', 'one', '取消', '确定']);
  calls.length = 0;
  await play.tap('确定');
  // So far there is only the click: the answer waits until the dialog has closed.
  expect(calls).toEqual(['ui_btn_click']);
  await settled();
  // Skips the click at index 0 and takes the next three steps. What the second dialog records
  // while it opens is left out.
  expect(calls.slice(1, 4)).toEqual(['ui_panel_close', 'yes to one', 'one closed']);
  expect(play.sees('好 的')).toBe(true);

  calls.length = 0;
  GlobalEvent.emit('HIDE_ALL_UI_PANEL');
  await settled();
  // Closed by the event, the dialog gives no answer: neither "yes to two" nor "no to two" appears,
  // only its `closeCallback`.
  expect(calls).toEqual(['ui_panel_close', 'two closed']);
});

test('a notice shows its rewards, opens above panels, and confirms before it closes', async () => {
  const { play, settled } = await startGame();
  const rewardList = [
    { id: 'coin', quantity: 5 },
    { id: 'gem', quantity: 1 },
  ];
  UiMgr.openDialogTip({ ...question('news'), rewardList });
  await settled();
  const notice = director.root.find('CommonDialogTip')!;
  expect(notice.zIndex).toBe(1100);
  const height = notice.find('frame')!.height;
  // Replaces one call only, so that the info panel doesn't really open and just its arguments are
  // checked. Later calls reach the real method again.
  const openPanel = vi.spyOn(UiMgr, 'openPanel').mockImplementationOnce(() => {});
  await play.tap('gem');
  // One above the notice: 1100 + 1. With a lower value the info panel could open unseen behind it.
  expect(openPanel).toHaveBeenLastCalledWith('ItemInfoPanel', { iconData: { id: 'gem' }, zIndex: 1101 });
  await play.tap('确定');
  // Unlike the dialog, the notice answers at the tap itself, before "news closed".
  expect(calls.at(-1)).toBe('yes to news');
  await settled();
  expect(calls.at(-1)).toBe('news closed');

  UiMgr.openDialogTip({ content: 'no gifts', zIndex: 1210 });
  await settled();
  // `notice` is still the node of the first opening. It is reused, so the new `zIndex` must be
  // applied and the old rewards must be gone.
  expect([notice.zIndex, play.find('gem')]).toEqual([1210, undefined]);
  // The panel fits its content.
  expect(notice.find('frame')!.height).toBeLessThan(height - 100);
  // Notices also open by themselves, so that a tap beside them is meant for something else.
  await play.tap({ x: 360, y: 60 });
  await settled();
  expect(UiMgr.isUiOpened('CommonDialogTip')).toBe(true);
  await play.tap('BtnClose');
  await settled();
  expect(UiMgr.isUiOpened('CommonDialogTip')).toBe(false);
});

test('the settings panel shows the stored values and stores changes', async () => {
  const { game, play, settled } = await startGame();
  const audio = director.root.find('AudioMgr')!.need(AudioMgr);
  UiMgr.openPanel('SettingPanel');
  await settled();
  expect(play.sees('自助修复')).toBe(false);
  for (const words of ['音 乐', '音 效']) await play.tap(words);
  expect([audio.bgmSwitch, audio.effectSwitch]).toEqual([1, 0]);
  await play.tap('低');
  // The storage holds the frame rate as text, while the director gets a number.
  expect([game.storage.gameFrameRate, director.frameRate]).toEqual(['30', 30]);
  await play.tap('高');
  expect(director.frameRate).toBe(60);
});

test('every touch shows a star, and the stars are reused', async () => {
  const { play, settled } = await startGame();
  const layer = director.root.attach(new Node('ShowTouch'));
  layer.add(ShowTouch, { effectPrefab: clickEffect });
  await play.tap({ x: 100, y: 200 });
  // The first star is still visible, so this touch needs a second one.
  await play.tap({ x: 300, y: 400 });
  const stars = layer.getAllBelow(ClickEffect);
  expect(stars.map(({ node }) => [node.x, node.y])).toEqual([
    [100, 200],
    [300, 400],
  ]);
  await settled();
  await settled();
  // Finished stars leave the layer, but the next touch brings back one of the same two components
  // instead of creating a third.
  expect(layer.children).toEqual([]);
  await play.tap({ x: 500, y: 600 });
  expect(stars).toContain(layer.getAllBelow(ClickEffect)[0]);
});
