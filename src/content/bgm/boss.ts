// "A king wakes": heavy feet, low horns, and wood that hurries after them.
import { music } from '../../engine/sound/music';
import { bass, bows, great, hands, horns, marimba, reed } from './instruments';

export const boss = music('A king wakes', {
  tempo: 126,
  form: 'ABACB',
  room: { length: 1.7, level: 0.24 },
  loud: -23,
  chords: {
    A: 'Em Em F Em',
    B: 'Em F Em F C Am B7 B7',
    C: 'Am Em F Em Am Em C B7',
  },
  lines: [
    {
      play: horns,
      level: 0.3,
      notes: {
        A: 'e3! - - e3, g3 - f3 - | e3 - - - b2 - - - | f3! - - f3, a3 - g3 - | e3 - - - - - . .',
        B: `e3! - - e3, g3 - b3 - | a3 - - g3 f3 - - - | e3! - - e3, g3 - b3 - | c4 - - b3 a3 - f3 - |
            g3 - - - e3 - - - | a3 - - - c4 - - - | b3 - - - - - a3 - | f#3 - - - d#3 - - -`,
        C: 'a2 - - - - - - - | e3 - - - - - - - | f3 - - - - - - - | e3 - - - - - - - | a2 - - - - - - - | e3 - - - - - - - | c3 - - - - - - - | b2 - - - - - - -',
      },
    },
    {
      play: reed,
      level: 0.2,
      side: 0.2,
      notes: {
        C: `e5 - - d5 c5 - a4 - | b4 - - - g4 - - - | a4 - c5 - f5 - e5 - | e5 - - - - - . . |
            a5 - - g5 e5 - c5 - | b4 - e5 - g5 - - - | g5 - - f#5 e5 - c5 - | d#5 - - - f#5 - - -`,
      },
    },
    {
      play: marimba,
      level: 0.36,
      side: -0.3,
      from: 'e3',
      notes: {
        A: '1 1, 3 1, 2 1, 3 2, 1 1, 3 1, 4 3, 2 1,',
        B: '1 1, 3 1, 2 1, 3 2, 1 1, 3 1, 4 3, 2 1,',
        C: '1 . 2, 3 . 2, 1 .',
      },
    },
    {
      play: bass,
      level: 0.5,
      from: 'e2',
      notes: { A: 'R R, . R R, . R .', B: 'R R, . R R, . V .', C: 'R . . . R, . . .' },
    },
    {
      play: bows,
      level: 0.1,
      from: 'e4',
      side: 0.1,
      notes: { B: '123 - - - - - - -', C: '123 - - - - - - -' },
    },
    {
      play: great,
      level: 0.45,
      notes: {
        A: 'd . . c d, . c . | d . . c d, c, c c',
        B: 'd . d, c . d c . | d . d, c . c, c c',
        C: 'd . . . . . d, . | d . . . . . c, c',
      },
    },
    { play: great, level: 0.45, side: -0.2, notes: { A: 'g | . | . | .', C: 'g | . | . | . | . | . | . | .' } },
    {
      play: hands,
      level: 0.36,
      side: 0.4,
      notes: { A: '. . h, h', B: 'h h, h, h h, h, h h, h h, h, h h, h, h h,', C: 'r . . . r . . .' },
    },
  ],
});
