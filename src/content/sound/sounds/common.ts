// Sounds without a folder: steps, falls, pickups, and the voices of stories.
import {
  at,
  BLOCK,
  bell,
  boom,
  bubble,
  crumbs,
  effects,
  HOLLOW,
  knock,
  marimba,
  noise,
  pipe,
  repeat,
  run,
  rush,
  SKIN,
  type Sound,
  snap,
  string,
  takes,
  thump,
  together,
  tone,
  voice,
} from '../kit';

/**
 * The second argument is the loudness in decibels, and the sound test has a range for each group:
 * -26 to -19 for Steps. Steps have the lowest rank and the widest random change of pitch, 0.06,
 * because they repeat so often.
 */
const step = effects('Steps', -25);
/**
 * Things, like the three groups below, has no entry in GROUPS, so `makeEffects` gets neither rank
 * nor stray for it. The test allows -19 to -17 dB.
 */
const thing = effects('Things', -18);
/**
 * The quietest of these makers after the steps; the range is -22.5 to -20 dB.
 */
const ui = effects('Interface', -21);
/**
 * 4 dB above the interface, so that a reward stands out from a click. The range is -18 to -16 dB.
 */
const reward = effects('Rewards', -17);
const story = effects('Story', -18);

/**
 * Voice shared by `npctalk`, `storydoubt` and `storyscream`. Each spreads it first and adds its
 * own syllables, pitch and length; the scream also adds vibrato and breath.
 */
const MOSS = { small: 1.6, attack: 0.015, fall: 0.5, stray: 0.15 } as const;
/** Syllables of moss folk, and their pitch in Hz. */
const BABBLE = [
  ['mau', 390],
  ['ime', 530],
  ['oa', 450],
  ['iaa', 590],
  ['mu', 400],
  ['uei', 480],
  ['moa', 430],
] as const;

/**
 * The keys become paths directly under `./sounds/`. `bodyfall` makes its own maker, as the only
 * sound here of the group Falls. `npctalk` starts a syllable every 0.19 s, plus 0, 0.02 or 0.04 s
 * in turn, so that the talk isn't mechanical: 0, 0.21, 0.42, 0.57 and so on. The seventh starts at
 * 1.14 s and ends at 1.29 s of 1.4 s. In `win` the start times follow the lengths of the notes:
 * `g5` sounds from 0.54 to 0.88 s, where the next chord begins, and the last chord ends at 2.24 s
 * of 2.3 s.
 */
export const common: Record<string, Sound> = {
  // Wood that cracks and rattles. It tells the player of a defeated enemy, so it must be audible in a crowd.
  bodyfall: takes(
    effects('Falls', -16),
    'Body falls',
    0.42,
    [
      knock(BLOCK, 620, 0.14, 1.2),
      snap(0.06, [1900, 600], 0.4),
      thump(0.22, 200, 78, 0.7),
      at(0.07, crumbs(0.34, 7, 1200, 1, BLOCK)),
    ],
    [
      knock(BLOCK, 520, 0.15, 1.2),
      snap(0.08, [1600, 500], 0.4),
      thump(0.22, 230, 86, 0.7),
      at(0.09, knock(BLOCK, 690, 0.12, 0.7), crumbs(0.32, 6, 1400, 1, BLOCK)),
    ],
  ),
  feet_stone: step(
    'Step on stone',
    0.08,
    snap(0.03, 2600, 0.8),
    knock(BLOCK, 520, 0.06, 0.5),
    thump(0.06, 240, 120, 0.4),
  ),
  feet_snow: step(
    'Step in snow',
    0.18,
    ...[0, 0.025, 0.045, 0.075].map((time, i) => at(time, snap(0.06, 1900 - 250 * i, 0.7))),
  ),
  buy: reward('Coins spent', 0.36, bell('e6', 0.25, 0.7), at(0.07, bell('b6', 0.28, 0.7)), snap(0.02, 5000, 0.2)),
  click: ui('Click', 0.07, knock(BLOCK, 820, 0.06)),
  coin: reward('Coin', 0.3, bell('b5', 0.07, 0.6), at(0.06, bell('e6', 0.23))),
  gem: reward('Gem', 0.55, bell('d6', 0.4, 0.6), at(0.05, bell('a6', 0.45, 0.6)), at(0.1, bell('d7', 0.4, 0.4))),
  noammo: ui('Nothing left', 0.12, snap(0.02, 3200), at(0.04, knock(BLOCK, 330, 0.07, 0.7))),
  warning: thing(
    'Danger',
    1.2,
    ...[0, 0.6].map((time) =>
      at(
        time,
        thump(0.4, 180, 70),
        tone({
          pitch: [310, 330, 330, 320],
          length: 0.5,
          wave: HOLLOW,
          pass: 'low',
          corner: [700, 1900, 1000],
          attack: 0.05,
          fall: 0.5,
          vibrato: [5, 0.2],
        }),
      ),
    ),
  ),
  effect_powerup: thing(
    'Power gathers',
    0.46,
    tone({
      pitch: [196, 294, 392, 587],
      length: 0.44,
      wave: HOLLOW,
      pass: 'low',
      corner: [500, 3200],
      attack: 0.2,
      fall: 0.7,
      vibrato: [14, 0.3],
    }),
    rush(0.44, [700, 3600], 0.3),
  ),
  effect_heal: thing(
    'Healed',
    0.8,
    run('g5 b5 d6 g6', 0.08, (note) => bell(note, 0.5, 0.5)),
    pipe('g5', 0.6, 0.35),
    bubble(500, 0.1, 0.3),
  ),
  win: reward(
    'Victory',
    2.3,
    repeat([0, 0.18, 0.36], together(thump(0.16, 230, 100, 0.7), knock(SKIN, 190, 0.12, 0.4))),
    run('d5 d5 d5', 0.18, (note) => pipe(note, 0.17)),
    at(0.54, pipe('g5', 0.34), pipe('b4', 0.34, 0.5)),
    at(0.88, pipe('e5', 0.17), pipe('c5', 0.17, 0.5)),
    at(1.06, pipe('a5', 0.17), pipe('f#5', 0.17, 0.5)),
    at(
      1.24,
      pipe('b5', 1),
      pipe('g5', 1, 0.6),
      pipe('d5', 1, 0.5),
      thump(0.3, 220, 90, 0.7),
      run('g4 b4 d5 g5 b5 d6', 0.06, (note) => marimba(note, 0.5, 0.6)),
    ),
  ),
  battlebox_break: thing(
    'Crate breaks',
    0.5,
    knock(BLOCK, 240, 0.16),
    snap(0.12, [2600, 900], 0.8),
    thump(0.16, 260, 100, 0.7),
    crumbs(0.45, 11, 560, 0.5, BLOCK),
  ),
  ui_unlock: reward(
    'Unlocked',
    0.9,
    knock(BLOCK, 640, 0.05),
    at(0.07, knock(BLOCK, 480, 0.08)),
    at(
      0.18,
      run('d5 g5 d6', 0.08, (note) => bell(note, 0.55)),
    ),
  ),
  ui_cleantip: reward(
    'Friends fly home',
    0.6,
    run('g5 a5 b5 d6 e6', 0.055, (note) => marimba(note, 0.22)),
    noise({ length: 0.5, pass: 'high', corner: 6000, level: 0.06, attack: 0.2 }),
  ),
  smoke: thing(
    'Puff of smoke',
    0.45,
    noise({ length: 0.42, pass: 'band', corner: [500, 1500, 700], sharp: 0.6, attack: 0.03, fall: 2 }),
    thump(0.12, 260, 130, 0.5),
  ),
  npctalk: story(
    'Moss folk talk',
    1.4,
    ...BABBLE.map(([say, pitch], i) =>
      at(i * 0.19 + (i % 3) * 0.02, voice({ ...MOSS, say, pitch: [pitch, pitch * 1.15, pitch * 0.95], length: 0.15 })),
    ),
  ),
  storynext: story('Story goes on', 0.2, knock(BLOCK, 760, 0.05, 0.6), at(0.04, string('g5', 0.16))),
  storydoubt: story('Hm?', 0.42, voice({ ...MOSS, say: 'muum', pitch: [330, 320, 400, 560], length: 0.4 })),
  storyscream: story(
    'Aah!',
    0.7,
    voice({ ...MOSS, say: 'iaaaaa', pitch: [560, 880, 900, 860, 780], length: 0.68, vibrato: [11, 0.8], breath: 0.15 }),
  ),
  newyearstart: reward(
    'Rocket rises',
    0.9,
    tone({ pitch: [500, 1400, 2300], length: 0.85, level: 0.4, attack: 0.1, fall: 0.5, vibrato: [17, 0.3] }),
    noise({ length: 0.85, pass: 'high', corner: 3500, level: 0.15, attack: 0.1, fall: 0.6 }),
  ),
  newyearend: reward(
    'Rocket bursts',
    1.3,
    boom(0.5),
    snap(0.25, [5000, 1200], 0.8),
    at(0.12, crumbs(1.1, 26, 3600, 0.7)),
    at(
      0.1,
      run('b6 g6 d6 b5', 0.07, (note) => bell(note, 0.5, 0.35)),
    ),
  ),
};
