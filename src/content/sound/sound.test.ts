/*
 * Renders the sounds without a browser and measures the samples. The setup installs a headless
 * host and loads the two bundles, which both tests then share. The first test checks the table
 * against the bundles and each sound by itself; the second plays many sounds in the same frame
 * through the real audio code and checks what the host heard.
 */
import { beforeAll, expect, test } from 'vitest';
import { listen, mixed } from '../../../test/driver/listen';
import { audio } from '../../engine/audio';
import { allAssets, getAsset, isBundleReady, loadBundle, registerBundle } from '../../engine/bundles';
import { HeadlessHost } from '../../engine/host/headless';
import { setHost } from '../../engine/host/host';
import { Filter } from '../../engine/sound/Filter';
import { loudness } from '../../engine/sound/finish';
import { SoundConfig } from '../../tables/common/SoundConfig';

const RATE = 32000;

/** Range of loudness of each group, in decibels below full level, before the volumes of the table. */
const LOUDNESS: Record<string, readonly [number, number]> = {
  Blade: [-20, -18],
  Hits: [-15, -13],
  Bosses: [-18, -12],
  Enemies: [-19, -14],
  Voices: [-17, -10],
  Skills: [-17, -15],
  Steps: [-26, -19],
  Falls: [-17, -15],
  Things: [-19, -17],
  Rewards: [-18, -16],
  Interface: [-22.5, -20],
  Story: [-19, -17],
  Base: [-25, -17],
  Music: [-26, -18],
};

/** Music that no room uses: the music of the fight has its own parts for bosses and snow. */
const UNUSED = ['battle_bgm_0', 'battle_bgm_2', 'boss_bgm'];

/** Frequency in Hz below which phone speakers are almost silent, and how many decibels a sound may lose there. */
const MIN_AUDIBLE = 300;
/**
 * A loss of 4.5 dB means that about 35 % of the power must remain above 300 Hz.
 */
const MAX_LOSS = 4.5;

const power = (samples: Float32Array) => samples.reduce((sum, sample) => sum + sample ** 2, 0);

const host = new HeadlessHost();

// The host must be set before anything loads. Loading is asynchronous, so the loop steps frames
// until both bundles are ready.
beforeAll(async () => {
  setHost(host);
  registerBundle('sound', () => import('./index'));
  registerBundle('bgm', () => import('../bgm/index'));
  for (const name of ['sound', 'bgm']) loadBundle(name, () => {});
  while (!isBundleReady('sound') || !isBundleReady('bgm')) await host.frame();
});

test('every row of the table has a sound, and all sounds are equally loud, without clicks or clipping', () => {
  for (const [key, { url, loop }] of Object.entries(SoundConfig)) {
    if (UNUSED.includes(key)) continue;
    // Looping rows are music and come from `bgm`, the others from `sound`.
    expect(getAsset(loop ? 'bgm' : 'sound', `sounds/${url}`, 'sound'), key).toBeDefined();
  }

  // Faults are collected rather than thrown, so that one run names all sounds that need work.
  const faults: string[] = [];
  for (const { path, asset } of allAssets('sound')) {
    const isMusic = asset.group === 'Music';
    const channels = asset.render(RATE);
    // A group without a range in LOUDNESS throws here, so a new group needs a row there.
    const [least, most] = LOUDNESS[asset.group!]!;
    const loud = loudness(channels, RATE, isMusic);
    // Written as a negation so that NaN counts as a fault too; so is the check of the peak below.
    if (!(loud >= least && loud <= most)) faults.push(`${path} has ${loud.toFixed(1)} dB`);
    // Renders a second time and compares the bytes: a sound that uses noise must get the same
    // noise again on each render.
    if (!isMusic && !Buffer.from(channels[0]!.buffer).equals(Buffer.from(asset.render(RATE)[0]!.buffer))) {
      faults.push(`${path} differs from time to time`);
    }
    if (!isMusic) {
      // The filter works in place, so it gets a copy; the original is still needed for the ratio
      // and the checks below.
      const onPhone = channels[0]!.slice();
      new Filter('high', RATE).run(onPhone, MIN_AUDIBLE);
      const lost = 10 * Math.log10(power(channels[0]!) / power(onPhone));
      if (lost > MAX_LOSS) faults.push(`${path} loses ${lost.toFixed(1)} dB on a phone`);
    }
    for (const samples of channels) {
      const { length } = samples;
      let peak = 0;
      for (let i = 0; i < length; i++) peak = Math.max(peak, Math.abs(samples[i]!));
      // The last sample above a hundredth of the peak, that is 40 dB below it. In a sound of 1 s,
      // 32000 samples, it must not come before sample 12800. A silent sound gives -1 and is
      // reported.
      const heard = samples.findLastIndex((sample) => Math.abs(sample) > peak / 100);
      if (Math.abs(length - asset.length * RATE) > 1) faults.push(`${path} is not as long as it says`);
      if (samples[0] !== 0 || samples[length - 1] !== 0) faults.push(`${path} clicks at its ends`);
      if (!(peak < 1)) faults.push(`${path} is beyond full level`);
      if (heard < length * 0.4) faults.push(`${path} ends long before its end`);
    }
  }
  expect(faults).toEqual([]);
});

test('when fifteen enemies are hit at once, each sound plays only once, and the mix does not clip', async () => {
  const heard = listen(host);
  const play = (key: string) => {
    const { url, volume } = SoundConfig[key]!;
    audio.play(getAsset('sound', `sounds/${url}`, 'sound')!, { volume });
  };
  // Each set is requested fifteen times within one frame, as when one swing hits a whole crowd.
  for (const keys of [['hit_cut_mid_1', 'voice_hit_enemy_1_1'], ['hero_walk'], ['bodyfall', 'hit_cut_heavy_1']]) {
    for (let i = 0; i < 15; i++) for (const key of keys) play(key);
    await host.frame();
  }
  const begun = heard.map(({ sound, from }) => [sound.name, from] as const);
  for (const [name, from] of begun) {
    // The filter also finds the entry itself, so exactly 1 means that no other start of the same
    // name lies within 70.
    expect(begun.filter(([other, then]) => other === name && Math.abs(then - from) < 70)).toHaveLength(1);
  }
  const loudest = mixed(heard).reduce((most, sample) => Math.max(most, Math.abs(sample)), 0);
  expect(loudest).toBeLessThan(1);
});
