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
    let left = failures[name] ?? 0;
    registerBundle(name, async () => {
      if (left-- > 0) throw new Error('no network');
      return { default: empty };
    });
  }
  const game = await startTestGame({}, { AssetMgr: Assets });
  const heard: string[] = [];
  for (const name of ['BUNDLE_LOADED', 'NESSASERY_BUNDLES_LOADED', 'ALL_BUNDLES_LOADED']) {
    GlobalEvent.onText(name, (bundle?: string) => heard.push(bundle ?? name), {});
  }
  return { game, heard };
}

test('bundles come in two lists, tried again each second, and each list is announced once; music holds up none', async () => {
  const { game, heard } = await load({ mainScene: 2, battleScene: 1, bgm: Number.POSITIVE_INFINITY });
  await game.frames(40, 0.1);
  expect(heard).toEqual([
    'ui',
    'mainScene',
    'NESSASERY_BUNDLES_LOADED',
    'character',
    'battleScene',
    'ALL_BUNDLES_LOADED',
  ]);
  expect(log.lines.filter((line) => line.text.startsWith('loadMainSceneBundle error')).length).toBeLessThan(9);
  expect(AssetMgr.getBundleCount()).toBe(5);
});

test('a battle is ready a frame before its last bundle is announced', async () => {
  const { game, heard } = await load();
  while (!AssetMgr.isBattleReady()) await game.frames(1);
  expect(heard).not.toContain('battleScene');
  await game.frames(1);
  expect(heard).toContain('battleScene');
});

test('who wants to fight before all has come waits a little; what fails twice is worth a new start', async () => {
  const { game } = await load({ battleScene: Number.POSITIVE_INFINITY });
  const tip = vi.spyOn(ui, 'showTip');
  const question = vi.spyOn(ui, 'openDialog').mockImplementation(() => {});
  await game.frames(10);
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

test('what is not there is answered later, with an error', async () => {
  const { game } = await load({ battleScene: Number.POSITIVE_INFINITY });
  await game.frames(10);
  const errors: (string | undefined)[] = [];
  AssetMgr.loadPrefab('battleScene', 'prefabs/room', (error) => errors.push(error?.message));
  const sprite = new Node('icon').add(Sprite, { picture: { width: 9, height: 9 } as Sprite['picture'] });
  AssetMgr.loadIconTexture(sprite, 'nothing', (error) => errors.push(error?.message));
  expect(errors).toEqual([]);
  await game.frames(2);
  expect(errors).toEqual(['bundle not found', 'there is none of that name']);
  expect(sprite.picture).toBeUndefined();
});
