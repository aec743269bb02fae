/*
 * Tests the login by sending it the start-up events by hand instead of loading a whole game. It
 * covers the moment when the next scene is opened, the touch mask when that scene can't be loaded,
 * and the loading bar. Masks are counted through their global events, since they go along with
 * each change of scene.
 */
import { expect, test } from 'vitest';
import { startTestGame } from '../../test/help/testGame';
import { BaseModule } from '../core/BaseModule';
import { GlobalEvent } from '../core/GlobalEvent';
import { loadBundle, registerBundle } from '../engine/bundles';
import { director } from '../engine/director';
import { log } from '../engine/log';
import { named } from '../engine/names';
import { Node } from '../engine/node';
import { Label } from '../engine/visuals/Label';
import { ProgressBar } from '../engine/widgets/ProgressBar';
import { AssetMgr } from '../ui/AssetMgr';
import './boot.names';
import { Login } from './Login';
import { LoginUI } from './LoginUI';

/**
 * Reports a saved run, which makes the login wait for all bundles instead of only the necessary
 * ones.
 */
class StageMgr extends BaseModule {
  getStageTempData = () => 'a run';
}
named({ StageMgr });

const data = () => GlobalEvent.emit('PLAYER_DATA_LOADED');
const necessary = () => GlobalEvent.emit('NESSASERY_BUNDLES_LOADED');
const all = () => GlobalEvent.emit('ALL_BUNDLES_LOADED');

// The numbers are the scene changes counted after each step. The village opens as soon as both
// data and necessary bundles are there, in either order. The unfinished run needs `all` as well.
// In each row a further event must not open the scene a second time.
test.each([
  ['the village', {}, [data, necessary, all], [0, 1, 1]],
  ['the village, with the saved data last', {}, [necessary, data, data], [0, 1, 1]],
  ['an unfinished run', { StageMgr }, [data, necessary, all, all], [0, 0, 1, 1]],
])(
  'the login opens the next scene once, as soon as its files and data are there: %s',
  async (_, managers, steps, expected) => {
    const { host } = await startTestGame({}, managers);
    director.root.attach(new Node('Login')).add(Login);
    let changes = 0;
    GlobalEvent.on('SHOW_MASK_ALL', () => changes++, {});
    const seen = steps.map((step) => {
      step();
      return changes;
    });
    expect(seen).toEqual(expected);
    expect(host.requests).toEqual(['wait for files', 'files came']);
  },
);

test("the screen can be touched again if the scene doesn't load", async () => {
  // Only these two bundles are registered, so the main scene can't be found and the change has to
  // fail.
  registerBundle('start', () => import('../content/start'));
  registerBundle('ui', () => import('../content/ui'));
  const game = await startTestGame();
  for (const bundle of ['start', 'ui']) loadBundle(bundle, () => {});
  await game.frames(2);
  // Counts up and down, so 0 at the end means that the mask shown was also taken away.
  let masks = 0;
  GlobalEvent.on('SHOW_MASK_ALL', () => masks++, {});
  GlobalEvent.on('HIDE_MASK_ALL', () => masks--, {});
  director.root.attach(new Node('Login')).add(Login);
  data();
  necessary();
  expect(masks).toBe(1);
  await game.frames(240);
  expect([masks, director.root.find('TransformScene')]).toEqual([0, undefined]);
  expect(log.lines.some(({ text }) => text.includes('There is no scene main'))).toBe(true);
  log.clear();
});

test('the loading bar moves at limited speed and stops before its end, and texts change at once', async () => {
  // Six invented bundles, and a `start` that loads none of them, so the bar depends only on the
  // events sent below.
  class Assets extends AssetMgr {
    override nessaseryBundleList = ['a', 'b', 'c', 'd'];
    override delayLoadBundleList = ['e', 'f'];
    override start(): void {}
  }
  const game = await startTestGame({}, { AssetMgr: Assets });
  const node = new Node('LoginUI');
  const progressBar = node.add(ProgressBar, { bar: new Node('bar', { width: 100 }) });
  const tipLabel = node.add(Label);
  node.add(LoginUI, { progressBar, tipLabel });
  director.root.attach(node);
  await game.frames(1);
  GlobalEvent.emit('ON_SERVER_TIME_LOADED');
  data();
  for (const bundle of ['a', 'b', 'c', 'd', 'e', 'f']) GlobalEvent.emit('BUNDLE_LOADED', bundle);
  GlobalEvent.emit('SET_LOGIN_TIP', 'soon');
  // All events came within one frame: the text has changed, but the bar hasn't moved yet.
  expect([tipLabel.text, progressBar.progress]).toEqual(['soon', 0]);
  await game.frames(30);
  // Half the bar in 30 frames is 1/60 for each frame.
  expect(progressBar.progress).toBeCloseTo(0.5);
  await game.frames(60);
  // At that speed 60 more frames would pass the end, so here the target is the limit. Eight events
  // were reported, namely server time, player data and six bundles, and the bar stops at eight
  // ninths.
  expect(progressBar.progress).toBeCloseTo(8 / 9);
});
