// "Breath of frost": what the fight plays on snow and ice, with bells over the drums.
import type { Line } from '../../engine/sound/music';
import { bass, bells, bows, flute, hands, marimba, thumbs } from './instruments';

export const chords = { S: 'Bm G D A Bm G Em B7' };

export const lines: readonly Line[] = [
  {
    play: bells,
    level: 0.24,
    side: 0.25,
    notes: {
      S: `f#5, . . . d6, . . . | d5, . . . b5, . . . | f#5, . . . d6, . . . | e5, . a5, . c#6, . e6, . |
          f#5, . . . d6, . . . | d5, . . . b5, . . . | e5, . . . b5, . . . | f#5, . b5, . d#6, . f#6, .`,
    },
  },
  {
    play: flute,
    level: 0.2,
    isTune: true,
    notes: {
      S: `f#5 - b5 - c#6 - d6 - | b5 - - - g5 - - - | a5 - d6 - c#6 - a5 - | e5 - - - - - . . |
          f#5 - b5 - c#6 - d6 - | e6 - d6 - b5 - g5 - | g5 - - - b5 - e5 - | f#5 - - - d#5 - - -`,
    },
  },
  { play: thumbs, level: 0.3, side: 0.35, from: 'f#4', notes: { S: '1 3, 2, 3, 4 3, 2, 3,' } },
  { play: marimba, level: 0.36, side: -0.35, from: 'b3', notes: { S: '1 . 3, 1 . 3, 1 .' } },
  { play: bass, level: 0.45, from: 'e2', notes: { S: 'R . R, R . V, R .' } },
  { play: bows, level: 0.08, from: 'b3', notes: { S: '123 - - - - - - -' } },
  { play: hands, level: 0.38, notes: { S: 'b t, . t, s . b, t,' } },
  { play: hands, level: 0.32, side: 0.45, notes: { S: 'h, h h, h h, h h, h' } },
];
