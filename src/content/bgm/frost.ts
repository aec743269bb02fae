// "Breath of frost": a fight on snow and ice, with bells over the drums.
import { music } from '../../engine/sound/music';
import { bass, bells, bows, flute, hands, marimba, thumbs } from './instruments';

/**
 * The form ABAC runs through 4, 8, 4 and 8 chords, 24 bars before it repeats. Bells lead in A,
 * where the flute is silent, and stay silent in B, where the flute has the tune. The bells of A
 * are written as pitches that spell its chords, such as f#5 b5 d6 over Bm and e5 a5 c#6 over A, so
 * a new chord there needs new notes. Patterns of digits name no pitch and serve every chord of
 * their part. The a#5 near the ends of B and C belongs to F#7 and would clash with a plain Bm.
 */
export const frost = music('Breath of frost', {
  tempo: 132,
  form: 'ABAC',
  room: { length: 1.8, level: 0.28 },
  loud: -24,
  chords: { A: 'Bm G D A', B: 'Bm G D A Bm G Em F#7', C: 'G A Bm Bm G A F#7 F#7' },
  lines: [
    {
      play: bells,
      level: 0.24,
      side: 0.25,
      from: 'f#4',
      notes: {
        A: 'f#5 . b5 . d6 . b5 . | d5 . g5 . b5 . g5 . | f#5 . a5 . d6 . a5 . | e5 . a5 . c#6 . e6 .',
        C: '4 . . . 5 . . .',
      },
    },
    {
      play: flute,
      level: 0.2,
      side: -0.15,
      notes: {
        B: `f#5 - b5 - c#6 - d6 - | b5 - - - g5 - - - | a5 - d6 - c#6 - a5 - | e5 - - - - - . . |
            f#5 - b5 - c#6 - d6 - | e6 - d6 - b5 - g5 - | g5 - - - b5 - e5 - | f#5 - - - a#5 - - -`,
        C: `d6 - - - b5 - - - | c#6 - - - a5 - - - | b5 - - - - - c#6 d6 | f#5 - - - - - . . |
            b5 - - - d6 - - - | e6 - - - c#6 - - - | a#5 - - - - - - - | c#6 - - - f#5 - - -`,
      },
    },
    {
      play: thumbs,
      level: 0.3,
      side: 0.35,
      from: 'f#4',
      notes: { A: '. . 12, . . 23, . .', B: '1 3, 2, 3, 4 3, 2, 3,', C: '1 2, 3, 4, 5 4, 3, 2,' },
    },
    {
      play: marimba,
      level: 0.36,
      side: -0.35,
      from: 'b3',
      notes: { A: '1 3, 1 . 3, 1 . 3', B: '1 . 3, 1 . 3, 1 .', C: '12 . 12, . 23 . 23, .' },
    },
    {
      play: bass,
      level: 0.45,
      from: 'e2',
      notes: { A: 'R . R, R . R, O, .', B: 'R . R, R . V, R .', C: 'R . . . R, . V .' },
    },
    {
      play: bows,
      level: 0.08,
      from: 'b3',
      notes: { A: '123 - - - - - - -', B: '123 - - - - - - -', C: '123 - - - - - - -' },
    },
    { play: hands, level: 0.38, notes: { A: 'b . t, . s . t, b', B: 'b t, . t, s . b, t,', C: 'b . . t, s . t, t,' } },
    {
      play: hands,
      level: 0.32,
      side: 0.45,
      notes: { A: 'h h, h h, h h, h h,', B: 'h, h h, h h, h h, h', C: 'r . h, h r . h, h' },
    },
  ],
});
