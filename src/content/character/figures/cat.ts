// The cat that makes offers in fights, with a costume for each kind. `in_…` are her entrances, `away_…` her exits.
import { figure, type Motion } from '../../../engine/figure/FigureData';
import { type Keys, type Motions, shadow } from '../rigs/common';

const sitting: Keys = {
  0: {},
  0.5: { tail: 10, head: 2 },
  0.9: { torso: { sy: 1.015 }, 'arm-far': 8 },
  1.4: { tail: -6, head: -2 },
};

/**
 * The eyes are shut from 1.2 to 1.3, once in each idle round of 1.8.
 */
const blink = [
  [0, 'eyes'],
  [1.2, 'eyes-shut'],
  [1.3, 'eyes'],
] as const;

/**
 * The names become part of the motion names, so `hushi` gives `in_hushi`, `idle_hushi` and
 * `away_hushi`. The listed things must match slot names in the figure below.
 */
const costumes = {
  tianshi: ['halo', 'wing'],
  zhuanpan: ['wheel'],
  zhaocai: ['coin'],
  hushi: ['cap'],
  apiao: ['sheet'],
};

/** Hides the coin in her paw, unless it belongs to the costume. */
function dressed(motion: Motion, things: readonly string[]): Motion {
  // For `['halo', 'wing']` this gives one track each, set to 1 from time 0, which shows slots that
  // are hidden by default.
  const shown = Object.fromEntries(things.map((name) => [name, [[0, 1]] as const]));
  // The order decides: the coin is switched off first, and `shown` comes last so that `zhaocai`
  // can switch it on again. The motion is copied because all costumes share the same three.
  return { ...motion, slots: { ...motion.slots, coin: [[0, 0]], ...shown } };
}

const idle: Motion = {
  length: 1.8,
  plays: 0,
  keys: { ...sitting, 0.6: { wheel: -240, halo: { y: 4 }, wing: 10 } },
  slots: { eyes: blink },
};
const appear: Motion = {
  length: 0.6,
  fade: 0,
  events: [[0.02, 'playSound|smoke']],
  keys: {
    0: { root: { scale: 0.1 } },
    0.24: { root: { sx: 0.86, sy: 1.18, y: 20 } },
    0.4: { root: { sx: 1.12, sy: 0.86, y: 0 } },
  },
};
/**
 * The ground bone has no parent, so the shadow doesn't shrink with the root and needs its own keys
 * down to 0.05.
 */
const away: Motion = {
  length: 0.7,
  events: [[0.3, 'playSound|smoke']],
  keys: {
    0.2: { root: { sx: 1.14, sy: 0.82 }, 'arm-far': 30 },
    0.45: { root: { sx: 0.8, sy: 1.24, y: 90 }, ground: { scale: 0.6 }, tail: -30 },
    0.7: { root: { scale: 0.05, y: 170 }, ground: { scale: 0.05 } },
  },
  slots: { eyes: [[0, 'eyes-shut']] },
};

/**
 * Makes three motions for each of the five costumes, fifteen in all.
 */
const occasions: Motions = Object.fromEntries(
  Object.entries(costumes).flatMap(([name, things]) => [
    [`in_${name}`, dressed(appear, things)],
    [`idle_${name}`, dressed(idle, things)],
    [`away_${name}`, dressed(away, things)],
  ]),
);

/**
 * The plain `idle`, `in` and `away` don't go through `dressed`, so the coin stays visible in them;
 * its slot isn't hidden by default.
 */
export default figure({
  pictures: 'cat',
  bones: {
    ground: [null, 0, 0],
    root: [null, 0, 0],
    torso: ['root', 0, 4],
    tail: ['root', -24, 12],
    shawl: ['torso', 0, 46],
    head: ['torso', 0, 48],
    eyes: ['head', 0, 0],
    'arm-far': ['torso', 22, 34],
    'hand-far': ['arm-far', 47, 27],
    coin: ['hand-far', 6, 17],
    wheel: ['hand-far', 8, 36],
    wing: ['torso', -20, 34],
    halo: ['head', 4, 76],
    cap: ['head', 4, 58],
    sheet: ['head', 0, 0],
  },
  slots: [
    shadow,
    { name: 'wing', hidden: true },
    'tail',
    'arm-far',
    'coin',
    { name: 'wheel', hidden: true },
    'hand-far',
    'torso',
    'shawl',
    'head',
    'eyes',
    { name: 'cap', hidden: true },
    { name: 'halo', hidden: true },
    { name: 'sheet', hidden: true },
  ],
  motions: { idle, in: appear, away, ...occasions },
});
