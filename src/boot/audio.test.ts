/*
 * Checks music and sound effects by watching which clips the host is playing. `start` registers
 * silent clips, starts a game with the real audio manager and replaces the host's `play` by one
 * that keeps a list of names. The tests request sounds by key, advance some frames so that bundles
 * load and requests take effect, and compare the list. The last test records volumes instead.
 */
import { beforeEach, expect, test } from 'vitest';
import { startTestGame, type TestGame } from '../../test/help/testGame';
import { GlobalEvent } from '../core/GlobalEvent';
import { registerBundle } from '../engine/bundles';
import { SILENCE } from '../engine/host/host';
import type { Sound } from '../engine/sound/sound';
import { AssetMgr } from '../ui/AssetMgr';
import { AudioMgr } from '../ui/AudioMgr';
import './boot.names';

/**
 * Renders nothing; the tests need only the name, to recognise a clip, and the length, to know when
 * it should end.
 */
const clip = (name: string, length: number): Sound => ({ name, length, render: () => [] });
const clips = (sounds: Record<string, number>) => ({
  default: {
    modules: Object.fromEntries(
      Object.entries(sounds).map(([path, length]) => [`./sounds/${path}.ts`, clip(path, length)]),
    ),
  },
});

class Assets extends AssetMgr {
  override nessaseryBundleList = ['sound', 'bgm'];
  override delayLoadBundleList = [];
}

let game: TestGame;
let manager: AudioMgr;
/**
 * Names of the clips that sound at this moment, with one entry for each playing copy.
 */
let playing: string[];

async function start(storage: Record<string, string> = {}) {
  registerBundle('bgm', async () => clips({ menu_bgm: 60, game_bgm: 60 }));
  registerBundle('sound', async () => clips({ bodyfall: 1, 'ui/ui_btn_click': 0.1 }));
  game = await startTestGame({ storage }, { AssetMgr: Assets, AudioMgr });
  manager = AudioMgr.getInstance()!;
  playing = [];
  game.host.sound.play = ({ name }) => {
    playing.push(name!);
    // Removes one entry, so a second copy of the same clip stays listed. Pausing counts as
    // silence, and resuming adds the name again.
    const stop = () => playing.splice(playing.indexOf(name!), 1);
    return { setVolume() {}, pause: stop, resume: () => playing.push(name!), stop };
  };
}

beforeEach(async () => {
  await start();
});

test('music waits for its bundle, and only the last requested piece plays', async () => {
  manager.playBGM('battle_bgm');
  // Both requests come before the bundle has loaded, and the later one replaces the earlier. The
  // key "main_bgm" stands for the clip "menu_bgm".
  manager.playBGM('main_bgm');
  await game.frames(9);
  expect(playing).toEqual(['menu_bgm']);
  // Switching away and back within one frame must leave a single copy playing, neither two nor
  // none.
  manager.playBGM('battle_bgm');
  manager.playBGM('main_bgm');
  await game.frames(3);
  expect(playing).toEqual(['menu_bgm']);
});

test('the music switch stops and restarts the music, and is saved', async () => {
  await game.frames(9);
  manager.playBGM('main_bgm');
  await game.frames(2);
  manager.bgmSwitch = 0;
  expect([playing, game.storage.bgmSwitch]).toEqual([[], '0']);
  manager.bgmSwitch = 1;
  expect([playing, game.storage.bgmSwitch]).toEqual([['menu_bgm'], '1']);
  // Starts a second game from given storage, to show that a saved "0" is read back as the number
  // 0.
  await start({ effectSwitch: '0', bgmSwitch: '' });
  expect([manager.effectSwitch, manager.bgmSwitch]).toEqual([0, 1]);
});

test('sounds overlap themselves only where the table allows it, and end by themselves', async () => {
  await game.frames(9);
  // The second "bodyfall" comes two frames after the first, which lasts a second, and is dropped.
  // The second click comes just as soon and is played beside the first.
  for (const key of ['bodyfall', 'bodyfall', 'ui_btn_click', 'ui_btn_click']) {
    manager.playEffect(key);
    await game.frames(2);
  }
  expect(manager.playingEffects.map(({ key }) => key)).toEqual(['bodyfall', 'ui_btn_click', 'ui_btn_click']);
  // Long enough for the longest clip, of one second. The host's list empties only when something
  // is stopped, so the manager has to stop finished sounds itself.
  await game.frames(70);
  expect([manager.playingEffects, playing]).toEqual([[], []]);
});

test('a group of sounds plays only after every pause has been resumed', async () => {
  await game.frames(9);
  manager.pauseEffectByTag('worker');
  manager.pauseEffectByTag('worker');
  // One resume against two pauses: the group stays silent, because pauses are counted. Two owners
  // can thus pause it without undoing each other.
  manager.resumeEffectByTag('worker');
  manager.playEffectByTag('bodyfall', 'worker');
  await game.frames(2);
  expect(playing).toEqual([]);
  manager.resumeEffectByTag('worker');
  manager.playEffectByTag('bodyfall', 'worker');
  await game.frames(2);
  expect(playing).toEqual(['bodyfall']);
});

test('ads and the background stop the music, and it continues afterwards', async () => {
  await game.frames(9);
  manager.playBGM('main_bgm');
  await game.frames(2);
  GlobalEvent.emit('VIDEO_AD_START');
  // Requested during the ad, this sound is neither played nor made up for: after the ad, only the
  // music is in the list.
  manager.playEffect('bodyfall');
  await game.frames(2);
  expect(playing).toEqual([]);
  GlobalEvent.emit('VIDEO_AD_CLOSE');
  expect(playing).toEqual(['menu_bgm']);
  GlobalEvent.emit('ON_GAME_HIDE');
  expect(playing).toEqual([]);
  GlobalEvent.emit('ON_GAME_SHOW');
  expect(playing).toEqual(['menu_bgm']);
});

test('lowered music stays quiet until it is raised again, also after an ad', async () => {
  const volumes: number[] = [];
  // Collects the volume at the start and every later change in one list, so their order can be
  // compared too.
  game.host.sound.play = (_, { volume }) => {
    volumes.push(volume);
    return { ...SILENCE, setVolume: (now) => volumes.push(now) };
  };
  await game.frames(9);
  manager.playBGM('battle_bgm');
  await game.frames(2);
  // The first argument is in decibels: 20 lower is a tenth, so 0.50 becomes 0.05. The ad that
  // follows must not reset this, and 0 brings back 0.50.
  manager.duckMusic(20, 0.1);
  GlobalEvent.emit('VIDEO_AD_START');
  GlobalEvent.emit('VIDEO_AD_CLOSE');
  manager.duckMusic(0, 0.6);
  // Rounded, because the conversion from decibels needn't give exact decimals.
  expect(volumes.map((volume) => volume.toFixed(2))).toEqual(['0.50', '0.05', '0.05', '0.50']);
});
