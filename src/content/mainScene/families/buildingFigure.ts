// Figure of a building: the house, which is a single picture, and the folk and tools around it.
import { type FigureData, type FigureSource, figure, type SlotKey } from '../../../engine/figure/FigureData';

/**
 * Scale of the folk beside their houses. Set it on their parent bone, so that `sx: -1` on their own bone can turn them
 * round.
 */
export const FOLK_SCALE = 0.68;

/**
 * Uses the pictures `unit/LOOK`, `unit/RUIN-worn` and `unit/RUIN-site`. Slots of `more` are drawn in front of the
 * house.
 */
export function buildingFigure(look: string, more: FigureSource = {}, ruin = look): FigureData {
  const house = (picture: string) => ({ length: 1, plays: 0, slots: { house: [[0, picture]] as const } });
  return figure({
    pictures: 'unit',
    bones: { house: [null, 0, 0], ...more.bones },
    slots: [{ name: 'house', picture: look }, ...(more.slots ?? [])],
    skins: more.skins ?? {},
    motions: {
      idle: { length: 1, plays: 0 },
      build: house(`${ruin}-site`),
      worn: house(`${ruin}-worn`),
      ...more.motions,
    },
  });
}

/** Keys of a slot that only this motion shows, such as one of the folk or a tool. */
export const show = (picture?: string): readonly (readonly [number, SlotKey])[] => [
  [0, picture ? { alpha: 1, picture } : 1],
];

/** Keys of a slot that shows between two seconds of the motion. */
export const showBetween = (from: number, to: number): readonly (readonly [number, SlotKey])[] => [
  [0, 0],
  [from - 0.01, 0],
  [from, 1],
  [to, 0],
];
