// "Under the great tree": village music. Slow, because players listen to it for long.
import { music } from '../../engine/sound/music';
import { bass, bells, birds, flute, handDrums, marimba, strings, thumbPiano } from './instruments';

/**
 * Sections are joined by letter: `moods` gives their order, `chords` the harmony, and each line
 * its notes under the same letter. A section has eight chords, one for each bar; `C-D` puts two
 * into one bar. Notes written out in full, such as the flute's, need eight bars to match, while
 * patterns like the bass's have one or two. The tune passes from the flute in A to the marimba in
 * B, back to the flute in C, and to the thumb piano in D. Lines written in figures or with R and V
 * need `from`; those written in pitches don't.
 */
export const base = music('Under the great tree', {
  tempo: 104,
  swing: 0.16,
  moods: { home: 'ABCDac' },
  room: { length: 1.3, level: 0.22 },
  level: 0.36,
  chords: {
    A: 'G Em7 C D G Em7 Am7 D',
    B: 'G Em7 C D G Bm C-D G',
    C: 'C D Bm Em C G Am7 Dsus-D',
    D: 'Em7 C G D Em7 C Am7 D7',
  },
  lines: [
    {
      play: flute,
      level: 0.2,
      isTune: true,
      notes: {
        A: `d5 - g5 a5 b5 - a5 g5 | e5 - - - g5 - d5 - | e5 . e5 g5 a5 - g5 e5 | d5 - - - - - . . |
            d5 - g5 a5 b5 - d6 b5 | a5 - g5 - e5 - - - | c5 - e5 - a5 g5 e5 c5 | d5 - - - - - . .`,
        C: `e5 - - - g5 - e5 - | f#5 - - e5 d5 - - - | d5 - - - f#5 - d5 - | e5 - - d5 b4 - - - |
            c5 - d5 - e5 - g5 - | d5 - - - b4 - - - | c5 - - b4 a4 - c5 - | d5 - - - - - . .`,
      },
    },
    {
      // The marimba repeats the tune an octave lower, with a skipping rhythm.
      play: marimba,
      level: 0.55,
      side: 0.25,
      from: 'b4',
      notes: {
        A: '. . 12, . . 13, . . | . . 12, . 23, . . .',
        B: `d5 . g5 a5 b5 . a5 g5 | e5 . g5 . b5 a5 g5 . | e5 . e5 g5 a5 . g5 e5 | d5 . a4 . d5 . . . |
            d5 . g5 a5 b5 . d6 b5 | a5 . f#5 . d5 . f#5 . | g5 . e5 . f#5 . a5 . | g5 . d5 . g5 . . .`,
        C: '. . 12, . . 13, . . | . . 12, . 23, . . .',
        D: 'b4, . e5 . b4, . g5 . | c5, . e5 . c5, . g5 . | b4, . d5 . b4, . g5 . | a4, . d5 . a4, . f#5 .',
      },
    },
    {
      play: thumbPiano,
      level: 0.4,
      side: -0.3,
      notes: {
        B: '. . . . . . . . | . . . . . . b5, d6, | . . . . . . . . | . . . . f#5, a5, d6, . | %| . . . . . . a5, d6, | . . . . . . . . | . . . d6, b5, g5, . .',
        D: `b5 - - a5 g5 - - - | e5 - - g5 - - . . | d5 - - g5 b5 - - - | a5 - - - - - . . |
            b5 - - a5 g5 - d6 - | e6 - - d6 b5 - . . | a5 - g5 - e5 - c5 - | d5 - - f#5 a5 - c6 -`,
      },
    },
    {
      play: strings,
      level: 0.55,
      side: 0.35,
      from: 'g3',
      strum: 0.02,
      notes: {
        A: '1 3, 2, 3, 4 3, 2, 3,',
        B: '1 3, 2, 3, 4 3, 2, 3,',
        C: '1 2, 3, 4, 5 4, 3, 2,',
        D: '123 . . 234, . . 123, .',
      },
    },
    {
      play: bass,
      level: 0.5,
      from: 'e2',
      notes: {
        A: 'R . . . V . . R,',
        B: 'R . . . V . R .',
        C: 'R . . . . . V .',
        D: 'R . . . . . . . | R . . . V . . .',
      },
    },
    {
      play: handDrums,
      level: 0.42,
      side: 0.1,
      notes: {
        A: 'b . . t, . b, t . | b . . t, . b, t t,',
        B: 'b . k, t . b, t k, | b . k, t, . b, t t,',
        C: 'b . . . t, . . . | b . . . t, . t, .',
        D: '. . . . k, . . . | . . k, . k, . . .',
      },
    },
    {
      play: handDrums,
      level: 0.3,
      side: -0.4,
      notes: { A: 'h, . h . h, . h h,', B: 'h h, h h, h h, h h,', C: 'r . . . r, . . .', D: '. . h, . . . h, .' },
    },
    {
      play: bells,
      level: 0.28,
      side: 0.5,
      notes: {
        C: '. . . . . . . . | . . . . . . a6, . | . . . . . . . . | . . . . e6, . b6, .',
        D: 'd6, . . . . . . . | . . . . . . . . | . . . . b6, . . . | . . . . . . . .',
      },
    },
    {
      play: birds,
      level: 0.16,
      side: -0.6,
      notes: {
        A: '. | . | . | . . . c | . | . | . | . . w .',
        D: '. . . c | . | . . w . | . | . c, . . | . | . | . . . w,',
      },
    },
  ],
});
