// "Where the water listens": fight music for the swamp. Thumb pianos and a low reed, with bubbles instead of drums.
import type { Line } from '../../engine/sound/music';
import { bass, bowedStrings, bubbles, handDrums, lowReed, marimba, thumbPiano } from './instruments';
import { sameNotes, themes } from './themes';

/**
 * Merged into the chords of the fight music, so the letters must stay unique among all lands. Each
 * part has eight chords and closes on B7, which leads back to Em. The chords fix single notes of
 * the tunes: P and Q contain A, so their melodies have c# in those bars, while the C that follows
 * in Q needs a plain c.
 */
export const chords = {
  P: 'Em A Em A C G A B7',
  Q: 'Em G A C Em G C B7',
  R: 'Am Em Am Em C G F#o B7',
  T: 'Em D Em D C D Em B7',
  X: themes.thicket.chords,
  Y: themes.clearing.chords,
  Z: themes.heights.chords,
};

/**
 * In T two tune lines answer each other, and both have to keep eight bars or they drift apart. A
 * lone dot fills a whole bar: the reed plays bar 1 and rests in bar 2, where the thumb piano
 * replies. In bar 5 the reed stops after six steps and the thumb piano enters on the seventh. The
 * other parts have one tune line each. Bubbles carry the beat in every part, and the hand drums
 * add only shaker or rattle. Q and T do without the bowed strings, which leaves their short,
 * broken notes in the open.
 */
export const lines: readonly Line[] = [
  {
    play: lowReed,
    level: 0.26,
    isTune: true,
    notes: {
      P: `g5 - - e5 b4 - e5 - | a5 - - g5 e5 - - - | g5 - - e5 g5 - b5 - | c#6 - - b5 a5 - - - |
          c6 - - b5 g5 - e5 - | d5 - - g5 b5 - d6 - | c#6 - - a5 e5 - a5 - | b5 - - a5 f#5 - d#5 -`,
      R: `a5 - - - c6 - - - | b5 - - - - - g5 - | a5 - - - e5 - a5 - | g5 - - - - - . . |
          c6 - - - g5 - c6 - | d6 - - - b5 - g5 - | a5 - - - c6 - a5 - | f#5 - - - b5 - a5 -`,
      T: `e5 . e5 g5 a5 . g5 . | . | e5 . e5 g5 b5 . a5 . | . |
          c6 . b5 g5 e5 - . . | d5 . f#5 a5 . . . . | g5 - f#5 - e5 - b4 - | d#5 - - - f#5 - - -`,
      X: themes.thicket.tune,
      Z: themes.heights.tune,
    },
  },
  {
    play: thumbPiano,
    level: 0.37,
    isTune: true,
    notes: {
      Q: `e5 . g5 b5 . a5 g5 . | d5 . g5 b5 . a5 g5 . | c#5 . e5 a5 . g5 e5 . | c5 . e5 g5 . . . . |
          b4 . e5 g5 . a5 b5 . | g5 . b5 d6 . b5 a5 . | g5 . e5 c5 . e5 g5 . | b5 . a5 f#5 . d#5 . .`,
      T: `. | . . a5 f#5 d5 . a5 . | . | . . d6 a5 f#5 . a5 . | . . . . . . g5 c6 | . . . . d6 . a5 . | . | . . b5 a5 f#5 . . .`,
      Y: themes.clearing.tune,
    },
  },
  {
    play: thumbPiano,
    level: 0.34,
    side: 0.35,
    from: 'b3',
    notes: {
      ...sameNotes('PX', '1 . 3, 4 . 3, 2, .'),
      ...sameNotes('QY', '. . 2, . 3, . 2, .'),
      ...sameNotes('RZ', '1 2, 3, 4, 5 4, 3, 2,'),
      T: '1 3, . 1, 3 . 2, .',
    },
  },
  {
    play: marimba,
    level: 0.4,
    side: -0.35,
    from: 'e3',
    notes: { ...sameNotes('PX', '1 . . 3 . . 2 .'), ...sameNotes('QTY', '1 . 3, 1 . . 3 .') },
  },
  {
    play: bass,
    level: 0.48,
    from: 'e2',
    notes: { ...sameNotes('PXQY', 'R . . R . . V, .'), ...sameNotes('RZ', 'R . . . . . V, .'), T: 'R . R, . R . . V,' },
  },
  { play: bowedStrings, level: 0.08, from: 'b3', notes: sameNotes('PRXYZ', '123 - - - - - - -') },
  {
    play: bubbles,
    level: 0.5,
    side: -0.1,
    notes: {
      ...sameNotes('PX', 'b . . p s . d, . | b . p, . s . d, p,'),
      ...sameNotes('QY', 'b . p b, s . p, d, | b . p b, s d, p d,'),
      ...sameNotes('RZ', 'b . . . . . p, d, | . . . . s, . . .'),
      T: 'b . p, b s . b, . | b . p, b s . d, p',
    },
  },
  {
    play: handDrums,
    level: 0.26,
    side: 0.45,
    notes: { ...sameNotes('PQTXY', 'h, . h h, h, . h h,'), ...sameNotes('RZ', 'r . . . r, . . .') },
  },
];
