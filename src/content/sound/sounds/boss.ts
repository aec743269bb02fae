// Sounds of the three bosses (boar, ape, crow). Their voices have three variants each.
import {
  at,
  BLADE,
  boom,
  crumbs,
  effects,
  HOLLOW,
  knock,
  noise,
  repeat,
  rush,
  SAW,
  SKIN,
  type Sound,
  STONE,
  snap,
  thump,
  together,
  tone,
  voice,
  withReverb,
} from '../kit';

/**
 * For voices and impacts. The sound test allows Bosses -18 to -12 dB, so both makers must stay in
 * that range.
 */
const boss = effects('Bosses', -13);
/**
 * For leaps and swings, which are 4 dB quieter than the blows and cries; same group, so the same
 * rank and stray.
 */
const air = effects('Bosses', -17);

/**
 * Basic settings of the boar's voice. They are spread first, so a sound can replace single values
 * after them: the squeal sets `small` to 0.95, the roar sets its own `growl`. `boss_hit` and
 * `boss_dead` use this voice as well, so a change here reaches them too.
 */
const BOAR = { small: 0.72, growl: [38, 0.75], stray: 0.6, breath: 0.25, attack: 0.03, fall: 0.6 } as const;
/**
 * Also the voice of `boss_wei`, which replaces only `small`.
 */
const APE = { small: 0.82, growl: [55, 0.45], stray: 0.4, breath: 0.15, attack: 0.02, fall: 0.6 } as const;
/**
 * The only one of the three that sets `wave`; the others leave it to `voice`.
 */
const CROW = { small: 1.15, growl: [95, 0.85], stray: 0.5, breath: 0.45, attack: 0.015, fall: 0.7, wave: SAW } as const;
/**
 * Passed after the parts of a sound. Sounds that use it are longer than their parts, to leave time
 * for the echo: the squeal's voice ends at 0.7 s of 0.8 s.
 */
const ECHO = withReverb(0.9, 0.22);

/** Swing of something heavy: a low tone and wind, unlike the swing of a blade. */
const heave = (length: number, level = 1) =>
  together(
    rush(length, [300, 950, 330], level * 0.7, 1.4),
    tone({ pitch: [240, 390, 220], length, level, wave: HOLLOW, pass: 'low', corner: 1000, attack: length * 0.4 }),
  );

/**
 * Start times and lengths must fit the total length. In `boss_huixvan2` the gaps shrink from 0.21
 * s to 0.13 s, so the whirl speeds up; the last swing starts at 0.99 s and ends at 1.27 s of 1.3
 * s. In `boss_dead` the boom starts at 1.2 s, just before the cry ends at 1.25 s. The deep thumps
 * count on the higher copy that `thump` adds: the one in `boss_hit` falls from 260 to 80 Hz, and
 * its copy from 1040 to 320 Hz, which a phone can play.
 */
export const bosses: Record<string, Sound> = {
  boss_sound_1: boss(
    'Boar boss grunts',
    0.5,
    voice({ ...BOAR, say: 'muom', pitch: [95, 120, 88], length: 0.26 }),
    at(0.24, voice({ ...BOAR, say: 'muo', pitch: [110, 100, 76], length: 0.24 })),
  ),
  boss_sound_2: boss(
    'Boar boss squeals',
    0.8,
    voice({ ...BOAR, say: 'uiiiea', pitch: [240, 520, 610, 560, 330], length: 0.7, small: 0.95 }),
    ECHO,
  ),
  boss_sound_3: boss(
    'Boar boss roars',
    1.2,
    voice({ ...BOAR, say: 'moaaaou', pitch: [80, 130, 140, 125, 85], length: 1.05, growl: [30, 0.85] }),
    ECHO,
  ),
  boss_sound_4: boss(
    'Ape boss hoots',
    0.85,
    repeat([0, 0.2, 0.4], voice({ ...APE, say: 'uou', pitch: [210, 300, 230], length: 0.18, growl: [55, 0.15] }), 1.25),
    ECHO,
  ),
  boss_sound_5: boss(
    'Ape boss screams',
    0.9,
    voice({ ...APE, say: 'uaaaia', pitch: [260, 440, 520, 470, 300], length: 0.8 }),
    ECHO,
  ),
  boss_sound_6: boss(
    'Ape boss beats his chest',
    0.9,
    repeat([0, 0.11, 0.22, 0.33, 0.44, 0.55], thump(0.13, 260, 105), 1.05),
    at(0.05, voice({ ...APE, say: 'moaam', pitch: [130, 170, 120], length: 0.75, level: 0.6 })),
  ),
  boss_sound_7: boss('Crow boss caws', 0.45, voice({ ...CROW, say: 'eaa', pitch: [420, 470, 330], length: 0.4 }), ECHO),
  boss_sound_8: boss(
    'Crow boss scolds',
    0.8,
    repeat([0, 0.22, 0.44], voice({ ...CROW, say: 'eae', pitch: [460, 520, 360], length: 0.2 }), 1.1),
    ECHO,
  ),
  boss_sound_9: boss(
    'Crow boss shrieks',
    1.1,
    voice({ ...CROW, say: 'iieaaa', pitch: [500, 880, 820, 700, 420], length: 0.95, growl: [60, 0.6] }),
    ECHO,
  ),
  boss_wei: boss(
    'Boss calls: hey!',
    0.55,
    voice({ ...APE, say: 'ueeei', pitch: [120, 190, 230, 210], length: 0.48, small: 0.78 }),
    ECHO,
  ),
  boss_hit: boss(
    'Boss hit',
    0.32,
    snap(0.07, [2200, 700], 0.6),
    thump(0.2, 260, 80, 0.8),
    voice({ ...BOAR, say: 'uo', pitch: [160, 95], length: 0.28, level: 0.9 }),
  ),
  boss_dead: boss(
    'Boss falls',
    1.9,
    voice({ ...BOAR, say: 'aaaoouum', pitch: [230, 260, 190, 130, 90, 60], length: 1.25, vibrato: [7, 0.8] }),
    at(1.2, boom(0.6, 1.3), crumbs(0.5, 7, 420, 0.15)),
    ECHO,
  ),
  boss_jump: air('Boss leaps', 0.5, thump(0.1, 170, 90, 0.5), rush(0.46, [250, 700, 1500], 1, 1)),
  boss_erlian: air('Two heavy swings', 0.62, heave(0.28), at(0.28, heave(0.32, 1.3))),
  boss_huixvan: air('Boss whirls', 0.8, repeat([0, 0.19, 0.38, 0.54], heave(0.25), 1.12)),
  boss_huixvan2: air('Boss whirls on and on', 1.3, repeat([0, 0.21, 0.4, 0.57, 0.72, 0.86, 0.99], heave(0.28), 1.05)),
  boss_chadi: boss(
    'Stuck in the ground',
    0.6,
    rush(0.12, [800, 2600], 0.5),
    at(
      0.09,
      thump(0.2, 300, 85),
      snap(0.14, [1600, 400], 0.9),
      knock(BLADE, 310, 0.45, 0.12),
      crumbs(0.3, 5, 700, 0.1),
    ),
  ),
  boss_zadi: boss('Slam', 0.7, boom(0.55), snap(0.16, [2600, 500], 1.3), crumbs(0.55, 9, 900, 0.5)),
  boss_zadi2: boss(
    'Slam on stone',
    0.9,
    boom(0.6),
    knock(STONE, 170, 0.4, 0.5),
    snap(0.14, [3200, 700], 0.7),
    crumbs(0.8, 12, 640, 0.22),
  ),
  boss_zadi3: boss(
    'The earth shakes',
    1.5,
    boom(0.9, 1.2),
    at(
      0.12,
      knock(SKIN, 62, 0.9, 0.6),
      noise({ length: 1.2, pass: 'low', corner: [900, 380, 160], level: 0.8, attack: 0.05, fall: 1.6 }),
    ),
    crumbs(1.2, 16, 430, 0.2),
    tone({ pitch: [75, 48], length: 0.9, wave: SAW, pass: 'low', corner: 500, level: 0.3 }),
    ECHO,
  ),
};
