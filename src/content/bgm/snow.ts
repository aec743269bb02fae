// "Breath of frost": fight music for snow and ice, with bells over the drums. Part I has bells and bowed strings only.
import type { Line } from '../../engine/sound/music';
import { bass, bells, bowedStrings, flute, handDrums, marimba, strings, thumbPiano } from './instruments';
import { sameNotes, themes } from './themes';

/**
 * Merged into the chords of the fight music, so these letters must differ from those of the
 * forest, the swamp and the bosses. Each part has eight chords, one for each bar of its tune. All
 * of them close on B7, which pulls back to Em, the home chord of the piece, so they can follow one
 * another in different orders. W, N, O and H borrow a forest theme and need the matching tune in
 * `lines`.
 */
export const chords = {
  S: 'Bm G D A Bm G Em B7',
  U: 'Em Bm G D Em Bm C B7',
  V: 'G D Em Bm C G Am B7',
  W: themes.thicket.chords,
  N: themes.clearing.chords,
  O: themes.heights.chords,
  H: themes.chase.chords,
  I: 'Em Bm C G Am Em C B7',
};

export const lines: readonly Line[] = [
  {
    play: flute,
    level: 0.2,
    isTune: true,
    notes: {
      S: `f#5 - b5 - c#6 - d6 - | b5 - - - g5 - - - | a5 - d6 - c#6 - a5 - | e5 - - - - - . . |
          f#5 - b5 - c#6 - d6 - | e6 - d6 - b5 - g5 - | g5 - - - b5 - e5 - | f#5 - - - d#5 - - -`,
      U: `b5 - - - g5 - e5 - | f#5 - - - d5 - - - | g5 - - a5 b5 - d6 - | a5 - - - - - f#5 - |
          g5 - - f#5 e5 - b4 - | d5 - - e5 f#5 - b5 - | c6 - - b5 g5 - e5 - | d#5 - - - f#5 - - -`,
      O: themes.heights.tune,
    },
  },
  {
    play: bells,
    level: 0.42,
    isTune: true,
    notes: {
      V: `b5 - d6 - b5 - g5 - | a5 - - - f#5 - d5 - | g5 - b5 - g5 - e5 - | f#5 - - - d5 - b4 - |
          e5 - g5 - c6 - b5 - | b5 - - - g5 - d5 - | c5 - e5 - a5 - c6 - | b5 - - - a5 - f#5 -`,
      I: `e5 - - - b5 - - - | d6 - - - f#5 - - - | e5 - - - g5 - c6 - | b5 - - - - - - - |
          c6 - - - a5 - - - | b5 - - - g5 - - - | e5 - - - g5 - - - | f#5 - - - d#6 - - -`,
    },
  },
  {
    play: thumbPiano,
    level: 0.36,
    isTune: true,
    notes: { W: themes.thicket.tune, N: themes.clearing.tune, H: themes.chase.tune },
  },
  {
    play: bells,
    level: 0.24,
    side: 0.25,
    from: 'e5',
    notes: {
      S: `f#5, . . . b5, . . . | d5, . . . b5, . . . | f#5, . . . a5, . . . | e5, . a5, . c#6, . e6, . |
          f#5, . . . b5, . . . | d5, . . . b5, . . . | e5, . . . b5, . . . | f#5, . b5, . d#6, . f#6, .`,
      ...sameNotes('UWNOH', '1, . . . 2, . . .'),
      I: '. . . . . . 5, . | . . . 4, . . . .',
    },
  },
  {
    play: thumbPiano,
    level: 0.3,
    side: 0.35,
    from: 'f#4',
    notes: { ...sameNotes('SVO', '1 3, 2, 3, 4 3, 2, 3,'), U: '1 . 2, 3, . 2, 3, .' },
  },
  {
    play: strings,
    level: 0.5,
    side: 0.35,
    from: 'b3',
    strum: 0.012,
    notes: { ...sameNotes('WH', '. . 123, . . 123, . .'), N: '1 2, 3, 4, 5 4, 3, 2,' },
  },
  {
    play: marimba,
    level: 0.36,
    side: -0.35,
    from: 'b3',
    notes: { ...sameNotes('SWHV', '1 . 3, 1 . 3, 1 .'), N: '1 . 2, . 3 . 2, .' },
  },
  {
    play: bass,
    level: 0.45,
    from: 'e2',
    notes: {
      ...sameNotes('SVH', 'R . R, R . V, R .'),
      W: 'R . R, R . R, O, .',
      ...sameNotes('UNO', 'R . . . R, . V .'),
    },
  },
  { play: bowedStrings, level: 0.08, from: 'b3', notes: { ...sameNotes('SUNOVWH', '123 - - - - - - -') } },
  { play: bowedStrings, level: 0.28, from: 'e3', side: -0.2, notes: { I: 'R - - - - - - -' } },
  { play: bowedStrings, level: 0.22, from: 'b3', side: 0.2, notes: { I: '123 - - - - - - -' } },
  {
    play: handDrums,
    level: 0.38,
    notes: {
      ...sameNotes('SWH', 'b t, . t, s . b, t,'),
      ...sameNotes('UO', 'b . . t, s . . t,'),
      ...sameNotes('VN', 'b . t, b, s . t, .'),
    },
  },
  {
    play: handDrums,
    level: 0.32,
    side: 0.45,
    notes: {
      ...sameNotes('SWH', 'h, h h, h h, h h, h'),
      ...sameNotes('UO', 'r . h, h r . h, h'),
      ...sameNotes('VN', 'h h, h h,'),
    },
  },
];
