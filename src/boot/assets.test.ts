/*
 * Loads small made-up bundle lists through the real asset manager and checks order, retries,
 * readiness and error reports. `load` registers bundles that fail a set number of times, starts a
 * game with the shortened lists and records the loading events. The tests then advance the game by
 * frames, since loading and its reports are spread over frames, and compare what has been recorded
 * or shown by then.
 */
import { expect, test, vi } from 'vitest';
import { startTestGame } from '../../test/help/testGame';
import { GlobalEvent } from '../core/GlobalEvent';
import { ui } from '../core/ui';
import { type BundleContent, registerBundle } from '../engine/bundles';
import { log } from '../engine/log';
import { Node } from '../engine/node';
import { Sprite } from '../engine/visuals/Sprite';
import { AssetMgr } from '../ui/AssetMgr';
import './boot.names';

const empty: BundleContent = { modules: {} };

class Assets extends AssetMgr {
  override nessaseryBundleList = ['ui', 'mainScene'];
  override delayLoadBundleList = ['character', 'battleScene'];
  override soundBundleList = ['bgm'];
}

/** `failures`: how often each bundle fails before it loads. */
async function load(failures: Record<string, number> = {}) {
  for (const name of ['ui', 'mainScene', 'character', 'battleScene', 'bgm']) {
    // Each bundle has its own countdown: with 2, the first two attempts fail and the third
    // succeeds. Infinity never runs out, so that bundle fails for good.
    let left = failures[name] ?? 0;
    registerBundle(name, async () => {
      if (left-- > 0) throw new Error('no network');
      return { default: empty };
    });
  }
  // The bundles have to be registered before this, because the game's manager starts loading them
  // by itself.
  const game = await startTestGame({}, { AssetMgr: Assets });
  const events: string[] = [];
  for (const name of ['BUNDLE_LOADED', 'NESSASERY_BUNDLES_LOADED', 'ALL_BUNDLES_LOADED']) {
    // `BUNDLE_LOADED` carries the bundle's name and the two list events carry nothing, so one
    // array shows where each list ended among its bundles.
    GlobalEvent.onText(name, (bundle?: string) => events.push(bundle ?? name), {});
  }
  return { game, events };
}

test('bundles load in two lists with retries, each list is reported once, and missing music blocks nothing', async () => {
  // Two failures in the first list and one in the second must change neither the order nor the
  // number of reports. The music fails forever and still doesn't hold back `ALL_BUNDLES_LOADED`.
  const { game, events } = await load({ mainScene: 2, battleScene: 1, bgm: Number.POSITIVE_INFINITY });
  await game.frames(40, 0.1);
  expect(events).toEqual([
    'ui',
    'mainScene',
    'NESSASERY_BUNDLES_LOADED',
    'character',
    'battleScene',
    'ALL_BUNDLES_LOADED',
  ]);
  // Bounds the log, so that retries can't fill it with the same error.
  expect(log.lines.filter((line) => line.text.startsWith('loadMainSceneBundle error')).length).toBeLessThan(9);
  // Counts all three lists, 2 + 2 + 1, including the music that never loads.
  expect(AssetMgr.getBundleCount()).toBe(5);
});

test('a battle can start one frame before its last bundle is reported', async () => {
  const { game, events } = await load();
  // Advances by single frames to stop at the very first one in which a battle is possible; larger
  // steps would miss the gap before the report.
  while (!AssetMgr.isBattleReady()) await game.frames(1);
  expect(events).not.toContain('battleScene');
  await game.frames(1);
  expect(events).toContain('battleScene');
});

test('a fight before its files have loaded asks to wait; if they keep failing, the player can restart', async () => {
  const { game } = await load({ battleScene: Number.POSITIVE_INFINITY });
  const tip = vi.spyOn(ui, 'showTip');
  // Replaced, so that no real dialog opens and its confirm button can be pressed from here.
  const question = vi.spyOn(ui, 'openDialog').mockImplementation(() => {});
  await game.frames(10);
  // Early on, the answer is only a tip. The dialog with the restart comes after the repeated
  // failures of the next twenty frames.
  expect([AssetMgr.checkBattleReady(), tip.mock.lastCall, question.mock.calls.length]).toEqual([
    false,
    ['资源加载中，请稍后重试'],
    0,
  ]);
  await game.frames(20, 0.1);
  AssetMgr.checkBattleReady();
  question.mock.lastCall![0].confirmCallback!();
  expect(game.host.requests).toContain('reload');
  vi.restoreAllMocks();
});

test('missing assets are reported in a later frame, with an error', async () => {
  const { game } = await load({ battleScene: Number.POSITIVE_INFINITY });
  await game.frames(10);
  const errors: (string | undefined)[] = [];
  AssetMgr.loadPrefab('battleScene', 'prefabs/room', (error) => errors.push(error?.message));
  // Begins with a picture, so that the last check proves that a failed load removes the old one.
  const sprite = new Node('icon').add(Sprite, { picture: { width: 9, height: 9 } as Sprite['picture'] });
  AssetMgr.loadIconTexture(sprite, 'nothing', (error) => errors.push(error?.message));
  // Still empty right after both calls: callers can rely on the callback never running before the
  // call returns.
  expect(errors).toEqual([]);
  await game.frames(2);
  expect(errors).toEqual(['bundle not found', 'there is none of that name']);
  expect(sprite.picture).toBeUndefined();
});
