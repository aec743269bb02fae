// Sounds of work in the forest and in the village's rooms.
import {
  at,
  BLOCK,
  boom,
  crumbs,
  effects,
  HOLLOW,
  knock,
  noise,
  pipe,
  repeat,
  type Sound,
  snap,
  thump,
  tone,
  voice,
} from '../kit';

/**
 * Work in the forest and the small units share this maker. The growing building has its own with
 * -18, under the same 'Base' label.
 */
const work = effects('Base', -21);
/**
 * Same label as the work sounds but a lower number, for the machines in the rooms.
 */
const room = effects('Base', -24);

/**
 * One puff of steam, whose corner sinks to 0.6 of its start: 1100 falls to 660. The train comes
 * with 1100, stops with 900 and waits with 700, so the corner tells its states apart.
 */
const puff = (corner: number) =>
  noise({ length: 0.16, pass: 'band', corner: [corner, corner * 0.6], attack: 0.02, fall: 1.6 });
/**
 * Used for the three giggles of the moss folk, which add their own pitch and length.
 */
const MOSS = { small: 1.6, attack: 0.02, fall: 0.7, vibrato: [8, 0.3] } as const;

/**
 * The falling tree is told in order: cracks up to 0.28, the rustle from 0.3 to 0.9, and the impact
 * at 0.8, so that the crown still rustles when the trunk lands.
 */
export const life: Record<string, Sound> = {
  wood_cut: work(
    'Axe in wood',
    0.17,
    knock(BLOCK, 380, 0.14),
    thump(0.1, 300, 130, 0.6),
    snap(0.05, [2600, 1100], 0.6),
  ),
  wood_down: work(
    'Tree falls',
    1.3,
    repeat([0, 0.09, 0.2, 0.28], knock(BLOCK, 520, 0.07, 0.5), 1.1),
    at(0.3, noise({ length: 0.6, pass: 'band', corner: [1800, 900], attack: 0.4, fall: 1, level: 0.5 })),
    at(0.8, boom(0.45), crumbs(0.4, 8, 900, 0.2)),
  ),
};

/**
 * The two idle sounds are spaced so that they can follow themselves without a limp. The whirligig
 * beats every 0.125, and its last beat at 0.875 leaves the same gap before 1; the waiting train
 * alternates puff and knock every 0.25. Keep the beats and the length in step.
 */
export const rooms: Record<string, Sound> = {
  room_train_come: room(
    'Little train comes',
    1.6,
    at(
      0.1,
      tone({ pitch: [590, 587], length: 0.35, wave: HOLLOW, level: 0.4, attack: 0.04, fall: 0.4 }),
      tone({ pitch: [740, 740], length: 0.35, wave: HOLLOW, level: 0.3, attack: 0.04, fall: 0.4 }),
    ),
    repeat([0.5, 0.8, 1.07, 1.32], puff(1100), 1.1),
  ),
  room_train_idle: room(
    'Little train waits',
    1,
    repeat([0, 0.5], puff(700)),
    repeat([0.25, 0.75], knock(BLOCK, 210, 0.08, 0.4)),
  ),
  room_train_stop: room(
    'Little train stops',
    1.3,
    tone({ pitch: [2100, 1900, 1500], length: 0.6, level: 0.12, attack: 0.2, fall: 0.6, stray: 0.3 }),
    at(0.5, noise({ length: 0.75, pass: 'high', corner: [1500, 3000], attack: 0.03, fall: 1.6, level: 0.8 })),
    repeat([0, 0.24], puff(900), 0.7),
  ),
  room_building_helicopter_idle: room(
    'Whirligig turns',
    1,
    repeat(
      [0, 0.125, 0.25, 0.375, 0.5, 0.625, 0.75, 0.875],
      noise({ length: 0.11, pass: 'band', corner: [380, 800, 380], attack: 0.04, fall: 1 }),
    ),
  ),
};

/**
 * Index `i` raises each stroke: the hammer knocks at 560, 630 and 700. The giggles start at 560,
 * 620 and 680, yet all end at 620, so the first one rises overall and the last one falls.
 */
export const units: Record<string, Sound> = {
  upgrade: effects('Base', -18)(
    'Building grows',
    1.1,
    repeat([0, 0.13, 0.26], knock(BLOCK, 470, 0.1, 0.7), 1.1),
    at(0.4, pipe('g5', 0.14)),
    at(0.53, pipe('b5', 0.14)),
    at(0.66, pipe('d6', 0.42)),
  ),
  unit_repair: work(
    'Hammering',
    0.62,
    ...[0, 0.17, 0.42].map((time, i) => at(time, knock(BLOCK, 560 + 70 * i, 0.12), snap(0.02, 3600, 0.5))),
  ),
  clickTaiTai: work(
    'Moss folk: hihi!',
    0.42,
    ...[0, 0.12, 0.25].map((time, i) =>
      at(time, voice({ ...MOSS, say: 'hii', pitch: [560 + 60 * i, 700 + 60 * i, 620], length: 0.13 })),
    ),
  ),
};
