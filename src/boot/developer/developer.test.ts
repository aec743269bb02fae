/*
 * Plays the real game through its developer panels, from the main scene into battles and back to
 * the login. Each test starts its own game with one stored entry and waits for the battle files
 * where it needs a battle or a fighter. Buttons are then found by their words, and the outcome is
 * read from open panels, flags in `Define`, storage and the list of errors. Panels take time to
 * open and close, which is why the steps are separated by waits.
 */
import { expect, onTestFinished, test } from 'vitest';
import type { Play } from '../../../test/driver/Play';
import { enter, start } from '../../../test/start';
import { Define } from '../../core/Define';
import { director } from '../../engine/director';
import { Node } from '../../engine/node';
import { Sprite } from '../../engine/visuals/Sprite';
import { Button } from '../../engine/widgets/Button';
import { AssetMgr } from '../../ui/AssetMgr';
import { UiMgr } from '../../ui/UiMgr';
import { UiPanel } from '../../ui/UiPanel';
import { GM_input_Area } from './GM_input_Area';

/**
 * The sprite is handed over together with the component, so the area can already hide it while
 * loading.
 */
function touchArea(): Sprite {
  const node = director.root.attach(new Node('area'));
  const showSprite = node.add(Sprite);
  node.add(GM_input_Area, { showSprite });
  return showSprite;
}

async function openPanel(play: Play): Promise<void> {
  UiMgr.openPanel('GMPanel');
  await play.seconds(0.5);
}

/** Also finds buttons outside the scrolled area. */
async function press(play: Play, words: string): Promise<void> {
  // Many actions close the panel, while the switches leave it open, so it is opened only when it
  // has gone.
  if (!UiMgr.isUiOpened('GMPanel')) await openPanel(play);
  director.root.find('GMPanel')!.findDeep(words)!.need(Button).press!();
}

/**
 * Passes over panels in motion. One that was just closed remains in the tree for a while and would
 * otherwise be taken for the next.
 */
const shownPanel = () =>
  director.root.getAllBelow(UiPanel).find(({ running, isOpening, isClosing }) => running && !isOpening && !isClosing);

test('the developer panel starts a test stage and switches debug functions', async () => {
  const play = await start({ storage: { yinsi_agree: 'true' } });
  await enter(play, 'main');
  await play.until(AssetMgr.isBattleReady);
  const { loadedBundleList } = director.root.find('AssetMgr')!.need(AssetMgr);
  // Done only after the battle was ready, or loading could enter the bundle again. Without this
  // entry the battle counts as not loaded, so the first tap must show the tip and keep the panel
  // open. The entry is put back before the second tap.
  delete loadedBundleList.battleScene;
  await openPanel(play);

  await play.tap('测试关卡');
  await play.until(() => play.sees('资源加载中，请稍后重试'));
  expect(UiMgr.isUiOpened('GMPanel')).toBe(true);

  await play.tap('打开战斗调试');
  expect([Define.SHOW_BATTLE_DEBUG_FUNCTION, play.sees('关闭战斗调试')]).toEqual([true, true]);
  await play.tap('关闭战斗调试');
  expect([Define.SHOW_BATTLE_DEBUG_FUNCTION, play.sees('打开战斗调试')]).toEqual([false, true]);

  // This area exists when the event is sent and is switched on by it. The one made afterwards
  // starts hidden, because the state isn't shared.
  const early = touchArea();
  await play.tap('触摸区域');
  const late = touchArea();
  expect([early.enabled, late.enabled]).toEqual([true, false]);

  loadedBundleList.battleScene = true;
  await play.tap('测试关卡');
  await enter(play, 'battle');
  expect(UiMgr.isUiOpened('GMPanel')).toBe(false);
  expect(play.errors()).toEqual([]);
});

test('clearing the save asks first, and then starts a new game', async () => {
  const play = await start({ storage: { yinsi_agree: 'true' } });
  await enter(play, 'main');
  // Remembered for comparison: a different account at the end shows that the new game didn't
  // continue with the old storage.
  const account = play.machine.host.store.entries.miniAccount;
  await openPanel(play);
  await play.tap('清除存档');
  await play.until(() => play.sees('确定清除存档？'));
  await play.seconds(0.5);
  await play.tap('确定');
  await enter(play, 'login');
  await enter(play, 'main');
  expect(play.machine.host.store.entries.miniAccount).not.toBe(account);
});

test("every piece of equipment and every upgrade restores the hero's attributes when it is removed", async () => {
  const play = await start({ storage: { yinsi_agree: 'true' } });
  await enter(play, 'main');
  await play.until(AssetMgr.isBattleReady);
  UiMgr.openPanel('TestPanel');
  // The hero appears when its prefab has loaded. Before that the buttons would do nothing and no
  // tip would come.
  await play.until(() => director.root.find('TestPanel/frame')?.findDeep('hero')?.children.length);
  await play.seconds(0.5);
  for (const kind of ['装 备', '能 力']) {
    await play.tap(kind);
    // The tips for success and failure both end in these words, so the wait ends either way; the
    // next line tells which it was.
    await play.until(() => play.sees('请查看打印'));
    expect([play.sees('测试完毕'), play.errors()]).toEqual([true, []]);
    // Lets the tip disappear, or the wait of the second round would be met by the tip of the
    // first.
    await play.seconds(3);
  }
});

test('the developer panel opens the panels that no screen leads to', async () => {
  const play = await start({ storage: { yinsi_agree: 'true' } });
  await enter(play, 'main');
  await play.until(AssetMgr.isBattleReady);
  for (const [words, panel] of [
    ['打开矿场', 'UnitSmallDetailsKeyPanel'],
    ['打开回收', 'RecyclePanel'],
    ['玩家信息', 'PlayerInfoPanel'],
    ['增益说明', 'BuffShowPanel'],
  ] as const) {
    await press(play, words);
    await play.until(() => shownPanel()?.node.name === panel);
    shownPanel()!.close();
  }
  const edge = director.root.find('HUD/left')!;
  await press(play, '左方HUD');
  expect(edge.active).toBe(false);
  await press(play, '左方HUD');
  expect(edge.active).toBe(true);

  await press(play, '战斗数据');
  // `Define` outlives the game of this test, so the flag is set back even when an expectation
  // below fails.
  onTestFinished(() => {
    Define.DEBUG_BATTLE_HELPER = false;
  });
  await press(play, '各种猫咪');
  await enter(play, 'battle');
  expect(play.sees('随机种子')).toBe(true);
  const met: string[] = [];
  // Closing a panel lets its event call back, which starts the next one in `meetCats`. The buff
  // panel comes last there and so ends the loop.
  while (!met.includes('EnemyBattleBuffPanel')) {
    const panel = await play.until(shownPanel);
    met.push(panel.node.name);
    panel.close();
  }
  // Compared as sets, since neither the order nor a panel met twice matters: five kinds of event
  // panel and the final buff panel.
  expect(new Set(met)).toEqual(
    new Set([
      'SpecialEventsDialog',
      'SpecialEventsBuff',
      'TurntablePanel',
      'SpecialEventsClimbTowerPassRoom',
      'SpecialEventsExperience',
      'EnemyBattleBuffPanel',
    ]),
  );
  expect(play.errors()).toEqual([]);
});
