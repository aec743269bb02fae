// Measures the mixed sound of a fight: loudness, balance of music and effects, and whether falling enemies are audible on
// a phone.
import { common } from '../../src/content/sound/sounds/common';
import { host } from '../../src/engine/host/host';
import { Filter } from '../../src/engine/sound/Filter';
import { limit } from '../../src/engine/sound/finish';
import { takesOf } from '../../src/engine/sound/sound';
import { type Heard, isMusic, mixed } from '../driver/listen';
import { loudnessOf, truePeak } from './loudness';
import type { Measured } from './Measure';

const RATE = 32000;

export function measureMix(heard: readonly Heard[]): Measured[] {
  const begin = Math.min(...heard.map(({ from }) => from));
  // Leaves out the village's music after the fight.
  const end = host().now();
  const span = { samplesASecond: RATE, begin, end };
  const effects = mixed(
    heard.filter((one) => !isMusic(one)),
    span,
  );
  const music = ([0, 1] as const).map((side) => mixed(heard.filter(isMusic), { ...span, side }));
  const whole = music.map((side) => side.map((sample, i) => limit(sample + effects[i]!)));
  const loud = loudnessOf(whole, RATE);
  const room = loudnessOf([effects, effects], RATE) - loudnessOf(music, RATE);
  const falls = heard.filter(({ sound }) => takesOf(common.bodyfall!).includes(sound));
  return [
    { what: 'loudness', value: loud, unit: 'LUFS', limit: -15 },
    { what: 'loudness', value: loud, unit: 'LUFS', limit: -18, least: true },
    { what: 'true peak', value: Math.max(...whole.map(truePeak)), unit: 'dB', limit: -1 },
    { what: 'effects above the music', value: room, unit: 'dB', limit: 6, least: true },
    { what: 'effects above the music', value: room, unit: 'dB', limit: 10 },
    { what: 'enemy deaths inaudible on a phone', value: hidden(falls, effects, music[0]!, begin), unit: '%', limit: 0 },
  ];
}

/** Hertz; bands of an octave, all of which a phone's loudspeaker can play. */
const BANDS = [425, 850, 1700, 3400, 6800];
/** Seconds. */
const MOMENT = 0.02;
/** Decibels by which a sound may be softer than the rest of its band and still be audible. */
const UNDER = 4;

/** Share of falls that are inaudible. A fall is audible if it stands out in any band at any moment. */
function hidden(falls: readonly Heard[], effects: Float32Array, music: Float32Array, begin: number): number {
  const found = new Set<Heard>();
  const step = MOMENT * RATE;
  for (const hz of BANDS) {
    const all = effects.map((sample, i) => sample + music[i]!);
    filter(all, hz);
    for (const fall of falls) {
      const own = mixed([fall], { samplesASecond: RATE, begin: fall.from, end: fall.to });
      filter(own, hz);
      const start = Math.round(((fall.from - begin) / 1000) * RATE);
      for (let at = 0; at + step <= own.length; at += step) {
        let mine = 0;
        let others = 0;
        for (let i = at; i < at + step; i++) {
          mine += own[i]! ** 2;
          others += ((all[start + i] ?? 0) - own[i]!) ** 2;
        }
        if (mine / step > 1e-6 && mine > others * 10 ** (-UNDER / 10)) found.add(fall);
      }
    }
  }
  return falls.length > 0 ? 100 * (1 - found.size / falls.length) : 0;
}

function filter(samples: Float32Array, hz: number): void {
  new Filter('band', RATE, 1.4).run(samples, hz);
}
