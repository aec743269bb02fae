// "Through the thicket": the fight. It runs on hands and wood, so that blows are heard through it.
import { music } from '../../engine/sound/music';
import { bass, bows, flute, great, hands, marimba, reed, strings } from './instruments';
import * as king from './king';
import * as snow from './snow';

export const fight = music('Through the thicket', {
  tempo: 138,
  moods: {
    forest: 'ABCDbd',
    'forest won': 'Abcd',
    snow: 'ASCDsd',
    'snow won': 'Ascd',
    king: 'KLMlm',
  },
  room: { length: 0.9, level: 0.16 },
  level: 0.4,
  chords: {
    A: 'Em Em C D',
    B: 'Em Em C D Em G C B7',
    C: 'Am Am Em Em C D B7 B7',
    D: 'C D Em Em C D B7 B7',
    ...snow.chords,
    ...king.chords,
  },
  lines: [
    {
      play: reed,
      level: 0.2,
      isTune: true,
      notes: {
        B: `e5 - b4 e5 g5 - f#5 e5 | b5 - - a5 g5 - e5 - | e5 - c5 e5 g5 - a5 g5 | f#5 - - - d5 - - - |
            e5 - b4 e5 g5 - a5 b5 | d6 - - b5 g5 - b5 - | c6 - b5 a5 g5 - e5 - | f#5 - - - d#5 - b4 -`,
        D: `e5 - - - g5 - - - | f#5 - - - a5 - - - | b5 - - - - - a5 g5 | e5 - - - - - . . |
            c6 - - - b5 - g5 - | a5 - - - f#5 - d5 - | d#5 - - - f#5 - - - | a5 - - - b5 - - -`,
      },
    },
    {
      play: flute,
      level: 0.2,
      isTune: true,
      notes: {
        C: `a5 - e5 a5 c6 - b5 a5 | e5 - - - - - . . | g5 - e5 g5 b5 - a5 g5 | e5 - - - - - . . |
            c6 - b5 c6 e6 - d6 c6 | d6 - a5 - f#5 - a5 - | b5 - - - a5 - f#5 - | d#5 - - - f#5 - b5 -`,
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
      },
    },
    {
      play: bows,
      level: 0.08,
      from: 'b3',
      notes: { B: '123 - - - - - - -', C: '123 - - - - - - -', D: '123 - - - - - - -' },
    },
    {
      play: hands,
      level: 0.4,
      side: 0.1,
      notes: {
        A: 'b, . . t, . . t, . | b, . . t, . t, . t,',
        B: 'b t, . t, s t, b . | b t, b, t, s . t, t,',
        C: 'b . t, b, s . t, . | b . t, b, s t, t s,',
        D: 'b . . t, s . . t, | b . b, t, s . s, s',
      },
    },
    {
      play: hands,
      level: 0.32,
      side: -0.4,
      notes: { A: 'h, . h, .', B: 'h, h h, h h, h h, h', C: 'r . h, h r . h, h', D: 'h h, h h,' },
    },
    {
      play: great,
      level: 0.42,
      notes: { B: 'd . . . . . . . | . . . . . . . . | d . . . . . . . | . . . . . . c, c', D: 'd . . . . . d, .' },
    },
    ...snow.lines,
    ...king.lines,
  ],
});
