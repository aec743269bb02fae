// Building blocks of the sound effects. Sounds of the interface and of rewards use five notes (g a b d e) that also fit
// the music of village and fight.
import { type MakeEffect, effects as makeEffects } from '../../engine/sound/effect';
import { hzOf, pitchOf } from '../../engine/sound/notation';
import { at, type Curve, type Part, together } from '../../engine/sound/part';
import { plucked } from '../../engine/sound/plucked';
import type { Sound } from '../../engine/sound/sound';
import { BAR, BELL, type Material, SKIN, STONE, struck } from '../../engine/sound/struck';
import { noise, tone } from '../../engine/sound/tone';
import { SOFT } from '../../engine/sound/wave';

const hz = (note: string): number => hzOf(pitchOf(note));

/** Whoosh, loudest when it passes. `corner` is the filter frequency in Hz: the higher, the faster it sounds. */
export const rush = (length: number, corner: Curve, level = 1, sharp = 1.6): Part =>
  noise({ length, corner, level, sharp, pass: 'band', attack: length * 0.45, fall: 1.6 });

/** Short bright noise: the edge of a hit, a rustle, a spray. */
export const snap = (length: number, corner: Curve, level = 1, sharp = 0.9): Part =>
  noise({ length, corner, level, sharp, pass: 'band', attack: 0.001, fall: 2.5 });

const drop = (length: number, from: number, to: number, level: number): Part =>
  tone({ pitch: [from, to * 1.5, to * 1.15, to, to, to * 0.95], length, level, wave: SOFT, attack: 0.002, fall: 2 });

/** Frequency in Hz below which a phone's loudspeaker is almost silent. */
const MIN_AUDIBLE = 300;
const COPY_PITCH = 4;

/** Body of a hit: a falling tone. Deep ones get a short higher copy, because phones can't play them. */
export const thump = (length: number, from: number, to: number, level = 1): Part =>
  to * 2 > MIN_AUDIBLE
    ? drop(length, from, to, level)
    : together(drop(length, from, to, level * 0.8), drop(length / 2, from * COPY_PITCH, to * COPY_PITCH, level));

export const knock = (material: Material, pitch: number, length: number, level = 1): Part =>
  struck({ material, pitch, length, level });

/** Stones, splinters or sparks: many small knocks that become weaker and rarer. */
export const crumbs = (length: number, count: number, pitch: number, level = 0.4, material: Material = STONE): Part =>
  together(
    ...Array.from({ length: count }, (_, i) => {
      const place = (i + ((i * 7) % 5) * 0.2) / count;
      return at(
        place ** 1.4 * length * 0.85,
        knock(material, pitch * (0.7 + ((i * 13) % 9) * 0.11), length * 0.18, level * (1 - place * 0.7)),
      );
    }),
  );

export const bubble = (pitch: number, length = 0.07, level = 1): Part =>
  tone({ pitch: [pitch, pitch * 1.25, pitch * 2], length, level, attack: length * 0.2, fall: 1.4 });

export const boom = (length: number, level = 1): Part =>
  together(
    thump(length, 190, 52, level),
    knock(SKIN, 96, length * 0.7, level * 0.6),
    noise({
      length: length * 0.8,
      pass: 'low',
      corner: [1800, 600, 260],
      level: level * 0.7,
      attack: 0.003,
      fall: 2.4,
    }),
  );

/** Marimba, small bells and plucked strings are the instruments of the interface. */
export const marimba = (note: string, length = 0.35, level = 1): Part =>
  together(knock(BAR, hz(note), length, level), snap(0.012, 2400, level * 0.25));
export const bell = (note: string, length = 0.6, level = 0.7): Part => knock(BELL, hz(note), length, level);
export const string = (note: string, length = 0.6, level = 1, bright = 0.5): Part =>
  plucked({ pitch: hz(note), length, level, bright });
export const pipe = (note: string, length: number, level = 0.7): Part =>
  together(
    tone({
      pitch: hz(note),
      length,
      level,
      wave: SOFT,
      attack: 0.03,
      fall: 0.7,
      vibrato: [5.5, 0.2],
    }),
    noise({ length, pass: 'band', corner: hz(note) * 2, sharp: 3, level: level * 0.12, attack: 0.01, fall: 1 }),
  );

/** Successive notes, `step` seconds apart. */
export const run = (notes: string, step: number, play: (note: string) => Part): Part =>
  together(...notes.split(' ').map((note, i) => at(i * step, play(note))));

/**
 * Priority of each group when many sounds play, and its random change of pitch. Rewards and the interface always play
 * unchanged.
 */
const GROUPS: Record<string, Pick<Sound, 'rank' | 'stray'>> = {
  Steps: { rank: 1, stray: 0.06 },
  Blade: { rank: 2, stray: 0.03 },
  Enemies: { rank: 3, stray: 0.02 },
  Voices: { rank: 3, stray: 0.02 },
  Hits: { rank: 4, stray: 0.05 },
  Skills: { rank: 4, stray: 0.04 },
  Bosses: { rank: 4, stray: 0.04 },
};
export const effects = (group: string, loud: number): MakeEffect => makeEffects(group, loud, GROUPS[group]);

export { takes } from '../../engine/sound/effect';
export { at, type Curve, repeat, together } from '../../engine/sound/part';
export { withReverb } from '../../engine/sound/reverb';
export type { Sound } from '../../engine/sound/sound';
export { BAR, BELL, BLADE, BLOCK, SKIN, STONE } from '../../engine/sound/struck';
export { noise, tone } from '../../engine/sound/tone';
export { voice } from '../../engine/sound/voice';
export { HOLLOW, SAW, SOFT } from '../../engine/sound/wave';
