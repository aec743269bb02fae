// "Through the thicket": fight music. Played on hand drums and wood, so that hits stay audible.
import { music } from '../../engine/sound/music';
import * as boss from './boss';
import { bass, bigDrums, bowedStrings, flute, handDrums, marimba, reed, strings } from './instruments';
import * as snow from './snow';
import * as swamp from './swamp';
import { sameNotes, themes } from './themes';

/**
 * Parts of each land in playing order. All lands open with E, which has no drums. If a part is listed with and without
 * its tune, the first letter decides which comes first.
 */
const LANDS = {
  forest: 'EAbCDFgeBdG',
  swamp: 'EPQxRtYzeXrTZ',
  snow: 'ESWuNVoHeUnOh',
  ice: 'EIUoVsWneOvSN',
};

/**
 * Letters are shared across all lands, and `swamp.chords`, `snow.chords` and `boss.chords` are
 * spread after A to G, so a letter used twice would silently replace the chords here. A lower-case
 * letter plays a part without its tune: 'EAbCDFgeBdG' becomes 'eabcdfgebdg' for `forest won`, so a
 * won fight goes on with the same parts in the same order and no melody. Reed and flute divide the
 * tunes, B, D and G against C, E and F, and A has none. B, C, D and G take chords and tune from
 * one theme, so neither can be swapped alone.
 */
export const fight = music('Through the thicket', {
  tempo: 138,
  moods: {
    ...LANDS,
    ...Object.fromEntries(Object.entries(LANDS).map(([land, parts]) => [`${land} won`, parts.toLowerCase()])),
    /** While a boss is alive. */
    boss: 'KLMJlmj',
  },
  room: { length: 0.9, level: 0.16 },
  level: 0.42,
  chords: {
    A: 'Em Em C D',
    B: themes.thicket.chords,
    C: themes.clearing.chords,
    D: themes.heights.chords,
    E: 'Em Em C G Am Em C B7',
    F: 'G D Em C G D Am B7',
    G: themes.chase.chords,
    ...swamp.chords,
    ...snow.chords,
    ...boss.chords,
  },
  lines: [
    {
      play: reed,
      level: 0.2,
      isTune: true,
      notes: {
        B: themes.thicket.tune,
        D: themes.heights.tune,
        G: themes.chase.tune,
      },
    },
    {
      play: flute,
      level: 0.2,
      isTune: true,
      notes: {
        C: themes.clearing.tune,
        E: `b4 - - - e5 - - - | g5 - - f#5 e5 - - - | e5 - - - g5 - a5 - | b5 - - - - - . . |
            c6 - - b5 a5 - - - | b5 - - g5 e5 - - - | e5 - - f#5 g5 - a5 - | f#5 - - - d#5 - - -`,
        // The tune of the village music.
        F: `d5 - g5 a5 b5 - a5 g5 | f#5 - - a5 d5 - - - | e5 - g5 a5 b5 - d6 b5 | e5 - g5 - e5 - . . |
            d5 - g5 a5 b5 - d6 b5 | d6 - - a5 f#5 - a5 - | c6 - b5 a5 e5 - a5 - | b5 - a5 - f#5 - d#5 -`,
      },
    },
    {
      play: marimba,
      level: 0.36,
      side: 0.3,
      from: 'e4',
      notes: {
        A: '1 3, 4, . 3, 4, . 3, | 1 3, 4, . 5, 4, 3, .',
        B: '1! 3, 4 . 3, 4 1, 3 | 1! 3, 4 . 5 4, 3 .',
        C: '1 . 3, 1 . 3, 4 . | 1 . 3, 1 . 4, 3 .',
        D: '12 . 23, . 12, . 23 .',
        E: '1 . 3, . 2 . 3, .',
        F: '1 . 3, 4 . 3, 5 .',
        G: '1! 3, . 1 3, . 2 .',
      },
    },
    {
      play: strings,
      level: 0.55,
      side: -0.35,
      from: 'b3',
      strum: 0.012,
      notes: {
        A: '. . . . . . . . | . . . . . . . . | . . 123, . . 123, . . | . . 123, . 123, . 123, .',
        B: '. . 123, . . 123, . . | . . 123, . . 123, 234, .',
        C: '123 . . 123, . . 123, .',
        D: '1 2, 3, 4, 5 4, 3, 2,',
        E: '1 2, 3, 4, 5 4, 3, 2,',
        F: '123 . . 123, . . 234, .',
        G: '. . 123, . 123, . 123, .',
      },
    },
    {
      play: bass,
      level: 0.45,
      from: 'e2',
      notes: {
        A: 'R . . R, . . O, . | R . . R, . V, . .',
        B: 'R . R, R . R, O, . | R . R, R . V, O .',
        C: 'R . . R . . V . | R . . R . V, R .',
        D: 'R . . . R, . V .',
        E: 'R . . . . . V, .',
        F: 'R . R, . V . R, .',
        G: 'R . R, R . O, V .',
      },
    },
    {
      play: bowedStrings,
      level: 0.08,
      from: 'b3',
      notes: sameNotes('BCDEFG', '123 - - - - - - -'),
    },
    {
      play: handDrums,
      level: 0.4,
      side: 0.1,
      notes: {
        A: 'b, . . t, . . t, . | b, . . t, . t, . t,',
        B: 'b t, . t, s t, b . | b t, b, t, s . t, t,',
        C: 'b . t, b, s . t, . | b . t, b, s t, t s,',
        D: 'b . . t, s . . t, | b . b, t, s . s, s',
        F: 'b . t, b, s . b, t,',
        G: 'b t, . b, s t, b . | b t, . b, s t, s t,',
      },
    },
    {
      play: handDrums,
      level: 0.32,
      side: -0.4,
      notes: {
        A: 'h, . h, .',
        B: 'h, h h, h h, h h, h',
        C: 'r . h, h r . h, h',
        D: 'h h, h h,',
        F: 'h, h h, h',
        G: 'h, h h, h h, h h, h',
      },
    },
    {
      play: bigDrums,
      level: 0.42,
      notes: { B: 'd . . . . . . . | . . . . . . . . | d . . . . . . . | . . . . . . c, c', D: 'd . . . . . d, .' },
    },
    ...swamp.lines,
    ...snow.lines,
    ...boss.lines,
  ],
});
