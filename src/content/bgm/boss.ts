// "A king wakes": boss music with heavy drums, low horns and a fast marimba. Its parts belong to the fight music, and
// are played while a boss is alive.
import type { Line } from '../../engine/sound/music';
import { bass, bigDrums, bowedStrings, handDrums, horns, marimba, reed } from './instruments';
import { sameNotes } from './themes';

/**
 * The letters are the keys under which `lines` holds its notes, so rename a section in both. K has
 * four bars, the others eight, and parts written out in full must match that. L, M and J end on
 * B7, which pulls back to the E minor that opens K, L and J.
 */
export const chords = {
  K: 'Em Em F Em',
  L: 'Em F Em F C Am B7 B7',
  M: 'Am Em F Em Am Em C B7',
  J: 'Em C F Em Am F B7 B7',
};

/**
 * The horns carry the tune in L and J. In M the reed takes over, while the other horn line holds
 * the root of each chord, from a2 for Am to b2 for B7. `sameNotes` puts one pattern under several
 * letters. The line with `g` writes out all its empty bars, four in K and eight in M, so that the
 * stroke falls once in a section; a pattern of one bar would bring it back in each.
 */
export const lines: readonly Line[] = [
  {
    play: horns,
    level: 0.3,
    notes: {
      K: 'e3! - - e3, g3 - f3 - | e3 - - - b2 - - - | f3! - - f3, a3 - g3 - | e3 - - - - - . .',
      M: 'a2 - - - - - - - | e3 - - - - - - - | f3 - - - - - - - | e3 - - - - - - - | a2 - - - - - - - | e3 - - - - - - - | c3 - - - - - - - | b2 - - - - - - -',
    },
  },
  {
    play: horns,
    level: 0.3,
    isTune: true,
    notes: {
      L: `e3! - - e3, g3 - b3 - | a3 - - g3 f3 - - - | e3! - - e3, g3 - b3 - | c4 - - b3 a3 - f3 - |
          g3 - - - e3 - - - | a3 - - - c4 - - - | b3 - - - - - a3 - | f#3 - - - d#3 - - -`,
      // The first theme of the forest with a flat second.
      J: `e3! - b2 e3 g3 - f3 e3 | c3 - - e3 g3 - - - | f3! - c3 f3 a3 - g3 f3 | e3 - - - b3 - - - |
          c4 - - b3 a3 - e3 - | a3 - - - c4 - a3 - | b3 - a3 - f#3 - d#3 - | f#3 - - - b2 - - -`,
    },
  },
  {
    play: reed,
    level: 0.2,
    isTune: true,
    notes: {
      M: `e5 - - d5 c5 - a4 - | b4 - - - g4 - - - | a4 - c5 - f5 - e5 - | e5 - - - - - . . |
          a5 - - g5 e5 - c5 - | b4 - e5 - g5 - - - | g5 - - f#5 e5 - c5 - | d#5 - - - f#5 - - -`,
    },
  },
  {
    play: marimba,
    level: 0.36,
    side: -0.3,
    from: 'e3',
    notes: {
      ...sameNotes('KLJ', '1 1, 3 1, 2 1, 3 2, 1 1, 3 1, 4 3, 2 1,'),
      M: '1 . 2, 3 . 2, 1 .',
    },
  },
  {
    play: bass,
    level: 0.5,
    from: 'e2',
    notes: { K: 'R R, . R R, . R .', ...sameNotes('LJ', 'R R, . R R, . V .'), M: 'R . . . R, . . .' },
  },
  {
    play: bowedStrings,
    level: 0.1,
    from: 'e4',
    side: 0.1,
    notes: sameNotes('LMJ', '123 - - - - - - -'),
  },
  {
    play: bigDrums,
    level: 0.45,
    notes: {
      K: 'd . . c d, . c . | d . . c d, c, c c',
      ...sameNotes('LJ', 'd . d, c . d c . | d . d, c . c, c c'),
      M: 'd . . . . . d, . | d . . . . . c, c',
    },
  },
  { play: bigDrums, level: 0.45, side: -0.2, notes: { K: 'g | . | . | .', M: 'g | . | . | . | . | . | . | .' } },
  {
    play: handDrums,
    level: 0.36,
    side: 0.4,
    notes: { K: '. . h, h', ...sameNotes('LJ', 'h h, h, h h, h, h h, h h, h, h h, h, h h,'), M: 'r . . . r . . .' },
  },
];
