// Instruments of the music: wood, reeds and strings, and a few heavy ones for bosses.
import type { Instrument } from '../../engine/sound/music';
import { at, louder, type Part, together } from '../../engine/sound/part';
import { plucked } from '../../engine/sound/plucked';
import { BAR, BELL, BLOCK, SKIN, struck } from '../../engine/sound/struck';
import { noise, tone } from '../../engine/sound/tone';
import { HOLLOW, SAW, SOFT } from '../../engine/sound/wave';

/**
 * Wraps a finished sound as an instrument. `play` takes no pitch or length, so each hit returns
 * the same part, built once when the module loads. The tuning of a drum is therefore fixed where
 * it is defined, and the notes of a drum line only choose the drum by its letter.
 */
const drum = (ring: number, part: Part): Instrument => ({ ring, play: () => part });

/**
 * `ring` is set on the struck and plucked instruments here and left out of the blown and bowed
 * ones.
 */
export const marimba: Instrument = {
  ring: 0.7,
  // Higher bars die away sooner. The factor stays 1 up to a pitch of about 460, is 0.85 at 600 and
  // 0.6 at 1200, and can't fall below 0.35. The noise of 0.02 seconds is the knock of the mallet,
  // and its band follows the pitch.
  play: (pitch, length) =>
    together(
      struck({ material: BAR, pitch, length: length * Math.min(1, 300 / pitch + 0.35) }),
      noise({ pass: 'band', corner: pitch * 4, length: 0.02, level: 0.12, attack: 0.001 }),
    ),
};

/** Thumb piano: softer than the marimba. */
export const thumbPiano: Instrument = {
  ring: 0.9,
  // The faint bell an octave higher gives the note its metallic start. Its length is fixed at
  // 0.25, so long notes end in the soft tone alone.
  play: (pitch, length) =>
    together(
      tone({ pitch, length, wave: SOFT, attack: 0.002, fall: 3, level: 0.8 }),
      struck({ material: BELL, pitch: pitch * 2, length: 0.25, level: 0.12 }),
    ),
};

export const bells: Instrument = {
  ring: 1.4,
  play: (pitch, length) => struck({ material: BELL, pitch, length, level: 0.8 }),
};

export const strings: Instrument = {
  ring: 1.1,
  // A higher `bright` than in the bass, 0.45 against 0.15, keeps the two plucked instruments
  // apart.
  play: (pitch, length) => plucked({ pitch, length, bright: 0.45 }),
};

export const bass: Instrument = {
  ring: 0.9,
  // The pluck gives the bass its edge and the soft tone its body. The tone lasts only 0.8 of the
  // note, so the pluck is what remains at the end.
  play: (pitch, length) =>
    together(
      plucked({ pitch, length, bright: 0.15, level: 0.8 }),
      tone({ pitch, length: length * 0.8, wave: SOFT, attack: 0.004, fall: 2, level: 0.7 }),
    ),
};

export const flute: Instrument = {
  // Three layers: the tone itself, quiet breath around twice the pitch for the whole note, and a
  // puff of 0.05 seconds around three times the pitch that marks the start. Both bands are tied to
  // the pitch, so the breath fits low and high notes alike.
  play: (pitch, length) =>
    together(
      tone({
        pitch,
        length,
        wave: SOFT,
        attack: 0.035,
        fall: 0.45,
        vibrato: [5.2, 0.18],
      }),
      noise({ length, pass: 'band', corner: pitch * 2, sharp: 4, attack: 0.02, fall: 0.6, level: 0.06 }),
      noise({ length: 0.05, pass: 'band', corner: pitch * 3, sharp: 2, attack: 0.01, level: 0.12 }),
    ),
};

/** Reed pipe with a sharp tone, for fights. */
export const reed: Instrument = {
  // The corners are multiples of the pitch, so the reed keeps its colour over its whole range. For
  // a note at 440 they are 1320, 2640 and 1760: it opens up after the start and then darkens a
  // little.
  play: (pitch, length) =>
    tone({
      pitch,
      length,
      wave: HOLLOW,
      pass: 'low',
      corner: [pitch * 3, pitch * 6, pitch * 4],
      attack: 0.02,
      fall: 0.4,
      vibrato: [5.8, 0.2],
    }),
};

/** Sounds an octave lower than written. */
export const lowReed: Instrument = {
  // The corners are counted from the written pitch, not from the halved one. A note written at 440
  // sounds at 220 with corners at 660, 1760 and 1100, which is 3, 8 and 5 times what is heard.
  play: (pitch, length) =>
    tone({
      pitch: pitch / 2,
      length,
      wave: HOLLOW,
      pass: 'low',
      corner: [pitch * 1.5, pitch * 4, pitch * 2.5],
      attack: 0.035,
      fall: 0.4,
      vibrato: [4.6, 0.15],
    }),
};

/** Three low horns, slightly out of tune. */
export const horns: Instrument = {
  // The small differences make the horns beat against each other: at 200 they sound at 199.2, 200
  // and 201. The level of 0.45 applies to each of the three, and they add up, so another horn
  // would need a lower one.
  play: (pitch, length) =>
    together(
      ...[0.996, 1, 1.005].map((off) =>
        tone({
          pitch: pitch * off,
          length,
          wave: SAW,
          pass: 'low',
          corner: [pitch * 2, pitch * 7, pitch * 4, pitch * 3],
          attack: 0.03,
          fall: 0.5,
          level: 0.45,
        }),
      ),
    ),
};

/** Soft bowed strings for the background. */
export const bowedStrings: Instrument = {
  // The slow attack of 0.25 suits chords held for a whole bar; short notes would hardly be heard
  // before they end. The two tones are 0.7 percent apart, which gives about 1.4 beats a second at
  // a pitch of 200.
  play: (pitch, length) =>
    together(
      ...[0.997, 1.004].map((off) =>
        tone({
          pitch: pitch * off,
          length,
          wave: SAW,
          pass: 'low',
          corner: pitch * 3,
          attack: 0.25,
          fall: 0.4,
          level: 0.5,
        }),
      ),
    ),
};

/** Hand drum. The slap of the palm is loud, because small loudspeakers can't play the low tone of the drum. */
const skin = (pitch: number, length: number, snap: number): Part =>
  together(
    tone({ pitch: [pitch * 7, pitch * 4.2], length: 0.12, level: 0.8, fall: 2.4 }),
    tone({ pitch: [pitch * 1.6, ...Array(7).fill(pitch)], length, wave: SOFT, fall: 2.4 }),
    struck({ material: SKIN, pitch: pitch * 1.5, length: length * 0.5, level: 0.3 }),
    noise({ length: 0.03, pass: 'band', corner: 1800, level: snap, attack: 0.001 }),
  );

/** b: low drum, t: drum rim, s: slap, k: wood block, h: shaker, r: rattle. */
export const handDrums = {
  b: drum(0.35, skin(82, 0.33, 0.1)),
  t: drum(0.2, skin(205, 0.18, 0.2)),
  s: drum(
    0.14,
    together(
      skin(290, 0.1, 0.3),
      noise({ length: 0.1, pass: 'band', corner: 2600, level: 0.7, attack: 0.001, fall: 3 }),
    ),
  ),
  k: drum(0.12, struck({ material: BLOCK, pitch: 880, length: 0.1, level: 0.6 })),
  h: drum(0.08, noise({ length: 0.07, pass: 'high', corner: 6500, level: 1, attack: 0.015, fall: 2 })),
  r: drum(0.16, noise({ length: 0.15, pass: 'high', corner: 5500, level: 1, attack: 0.05, fall: 1.5 })),
};

/** d: large drum, c: smaller drum, g: gong. */
export const bigDrums = {
  d: drum(
    0.9,
    together(skin(58, 0.85, 0.25), noise({ length: 0.25, pass: 'low', corner: [900, 200], level: 0.6, fall: 3 })),
  ),
  c: drum(
    0.3,
    together(skin(150, 0.26, 0.4), noise({ length: 0.12, pass: 'band', corner: 1500, level: 0.5, fall: 3 })),
  ),
  g: drum(
    3,
    together(
      louder(
        0.5,
        struck({
          material: [
            [1, 1, 1],
            [1.48, 0.8, 0.9],
            [2.08, 0.8, 0.8],
            [2.74, 0.6, 0.6],
            [3.61, 0.5, 0.45],
            [4.9, 0.3, 0.3],
          ],
          pitch: 92,
          length: 3,
        }),
      ),
      at(0.02, noise({ length: 1.6, pass: 'band', corner: [1200, 3400, 1600], level: 0.35, attack: 0.15, fall: 2 })),
    ),
  ),
};

/**
 * A bubble is a tone that rises by an octave, slowly at first and then fast. `blub(95, 0.2)` goes
 * from 95 through 118.75 to 190, and swells for the first fifth of its length, 0.04 seconds, so
 * that it has no hard click.
 */
const blub = (pitch: number, length: number, level = 1): Part =>
  tone({ pitch: [pitch, pitch * 1.25, pitch * 2], length, level, attack: length * 0.2, fall: 1.4 });

/** Used like drums. b: deep bubble, p and d: small bubbles, s: bursting bubble. */
export const bubbles = {
  b: drum(0.24, together(blub(95, 0.2), at(0.02, blub(330, 0.13, 0.8)))),
  p: drum(0.1, blub(520, 0.09)),
  d: drum(0.07, blub(880, 0.06, 0.8)),
  s: drum(
    0.16,
    together(
      blub(260, 0.12),
      at(0.05, noise({ length: 0.1, pass: 'band', corner: [2600, 1400], level: 0.7, attack: 0.002, fall: 2.5 })),
    ),
  ),
};

/**
 * Goes to the second pitch and back to just below the first: `chirp(3300, 4300)` ends at 3135.
 * With `to` below `from` the call dips instead, as in the last note of bird c. A chirp lasts 0.07
 * seconds, the same as the spacing in bird w, so its five chirps follow each other without a gap.
 */
const chirp = (from: number, to: number): Part =>
  tone({ pitch: [from, to, from * 0.95], length: 0.07, attack: 0.02, fall: 1 });
/** c and w: calls of two birds. */
export const birds = {
  c: drum(0.4, together(chirp(3300, 4300), at(0.11, chirp(3300, 4300)), at(0.24, chirp(3900, 3100)))),
  w: drum(0.5, together(...[0, 0.07, 0.14, 0.21, 0.28].map((time) => at(time, chirp(2700, 3300))))),
};
