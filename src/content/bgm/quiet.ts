// "Eyes in the leaves": before anything has happened. Tiptoes, with holes between the steps.
import { music } from '../../engine/sound/music';
import { bass, bells, flute, hands, marimba, strings } from './instruments';

/**
 * The form AAB gives 4, 4 and 8 chords, 16 bars in all. The flute waits for B, and the bells have
 * a single note in the four bars of A, so A stays nearly empty. The marimba of A is written as
 * pitches that follow its chords, with d#5 and f#5 over B7, and must be rewritten if those chords
 * change. In B it uses digits, which fit each chord.
 */
export const quiet = music('Eyes in the leaves', {
  tempo: 112,
  swing: 0.26,
  form: 'AAB',
  room: { length: 1.5, level: 0.26 },
  loud: -19,
  chords: { A: 'Em Em Am B7', B: 'C D Em Em Am Em B7 B7' },
  lines: [
    {
      play: strings,
      level: 0.6,
      side: -0.2,
      from: 'e3',
      notes: { A: '1 . 3, . 2 . 3, . | 1 . 3, . 4 3, . .', B: '1 . 3, . 2 . 3, .' },
    },
    { play: bass, level: 0.5, from: 'e2', notes: { A: 'R . . . . . V, .', B: 'R . . . V . . .' } },
    {
      play: marimba,
      level: 0.5,
      side: 0.3,
      notes: {
        A: '. . e5 . g5, . . . | . . f#5 . e5, . b4 . | . . e5 . c5, . . . | . . d#5 . f#5, . . .',
        B: '. . 4, . . 5, . .',
      },
    },
    {
      play: flute,
      level: 0.16,
      notes: {
        B: 'g5 - - - e5 - - - | a5 - - - f#5 - - - | b5 - - - - - a5 g5 | e5 - - - - - . . | c6 - - b5 a5 - - - | g5 - - - e5 - - - | f#5 - - - - - - - | d#5 - - - - - . .',
      },
    },
    { play: hands, level: 0.5, notes: { A: 'b, . . k, . . t, . | . . k, . . t, . .', B: 'b . . t, . . t, .' } },
    {
      play: bells,
      level: 0.3,
      side: 0.5,
      notes: { A: '. . . . . . . . | . . . . . . b6, . | . . . . . . . . | . . . . . . . .' },
    },
  ],
});
