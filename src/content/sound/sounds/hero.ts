// Sounds of the hero: sword shouts, steps, slide.
import { at, BLADE, bell, crumbs, effects, knock, run, rush, type Sound, snap, takes, thump, voice } from '../kit';

/**
 * For the three sword shouts only. The swing of the sword itself has its own maker inside its
 * entry, under 'Blade'.
 */
const shout = effects('Voices', -13);
const hurt = effects('Voices', -16);
/**
 * Handed to `takes` and not called directly, because walking has six versions. The slide has the
 * same label but a higher number, -20.
 */
const step = effects('Steps', -25);
const move = effects('Steps', -20);
const reward = effects('Rewards', -17);

/**
 * The shouts in voice.ts have a separate HERO with the same `small` and `stray` but another attack
 * and fall. To change the girl's voice everywhere, change both.
 */
const HERO = { small: 1.3, attack: 0.015, fall: 0.7, stray: 0.25 };

/** Heel and toe; `high` is the pitch factor that tells the feet apart. */
const footfall = (high: number, grass: number, toe: number) => [
  snap(0.05, [1100 * high, 450 * high]),
  thump(0.07, 210 * high, 95 * high, 0.5),
  at(toe, snap(0.06, grass, 0.35)),
];

/**
 * For the footsteps, `high` scales the heel but not the toe: footfall(1.5, 3600, 0.035) gives a
 * snap from 1650 to 675, a thump from 315 to 142.5, and a toe at 3600 that starts at 0.035. The
 * low and high factors take turns in the list, so keep that order when you add steps, and add them
 * in pairs. The latest toe starts at 0.04 and lasts 0.06, which just fits into 0.11.
 */
export const hero: Record<string, Sound> = {
  hero_longsword_voice_1: shout(
    'Hero: hey-ya!',
    0.34,
    voice({ ...HERO, say: 'heiaaa', pitch: [290, 340, 440, 390, 300], length: 0.33 }),
  ),
  hero_longsword_voice_2: shout(
    'Hero: hoo-ah!',
    0.36,
    voice({ ...HERO, say: 'huuaaa', pitch: [280, 300, 400, 370, 280], length: 0.35 }),
  ),
  hero_longsword_voice_3: shout(
    'Hero: toh!',
    0.26,
    voice({ ...HERO, say: 'hooo', pitch: [450, 410, 340, 310], length: 0.25 }),
  ),
  hero_longsword_hit_1: hurt(
    'Hero hit hard',
    0.3,
    voice({ ...HERO, say: 'aauh', pitch: [510, 440, 290, 220], length: 0.29, breath: 0.25 }),
  ),
  hero_longsword_dead: hurt(
    'Hero falls',
    0.9,
    voice({
      ...HERO,
      say: 'aaaouuh',
      pitch: [490, 530, 440, 320, 230, 180],
      length: 0.88,
      vibrato: [6, 0.5],
      breath: 0.15,
    }),
  ),
  hero_longsword_attack_1: takes(
    effects('Blade', -19),
    'Long sword',
    0.34,
    [rush(0.3, [1100, 4200, 2000, 1100], 1, 2.4), at(0.1, knock(BLADE, 640, 0.22, 0.05))],
    [rush(0.32, [1400, 3400, 2500, 900], 1, 2.4), at(0.12, knock(BLADE, 730, 0.2, 0.05))],
  ),
  // Six different steps, alternately left and right.
  hero_walk: takes(
    step,
    'Step on earth',
    0.11,
    footfall(1, 2400, 0.02),
    footfall(1.5, 3600, 0.035),
    footfall(0.85, 2900, 0.03),
    footfall(1.35, 2100, 0.015),
    footfall(1.1, 3300, 0.04),
    footfall(1.6, 2700, 0.025),
  ),
  hero_slide: move(
    'Slide',
    0.34,
    snap(0.32, [1500, 600], 1, 0.7),
    crumbs(0.3, 9, 1500, 0.3),
    thump(0.08, 210, 110, 0.4),
  ),
  hero_getcard: reward(
    'Card taken',
    0.7,
    rush(0.14, [1400, 3600], 0.25),
    at(
      0.08,
      run('d5 g5 b5 d6', 0.06, (note) => bell(note, 0.45)),
    ),
  ),
};
