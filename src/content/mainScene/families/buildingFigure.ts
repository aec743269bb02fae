// The figure of a building: the house, which changes as a whole, and round it what its folk work with.
import { type FigureData, type FigureSource, figure, type SlotKey } from '../../../engine/figure/FigureData';

/**
 * The size of the folk beside their houses. It belongs to the bone on which they stand, so that theirs can turn round with
 * `sx: -1`.
 */
export const FOLK = 0.68;

/** Its pictures are `unit/hut`, `unit/hut-worn` and `unit/hut-site`. Slots of `more` stand before it. */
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

/** One of the folk, or a thing that they need: there only in the motions that show it. */
export const seen = (picture?: string): readonly (readonly [number, SlotKey])[] => [
  [0, picture ? { alpha: 1, picture } : 1],
];

/** There for a moment, from one second to another. */
export const flash = (from: number, to: number): readonly (readonly [number, SlotKey])[] => [
  [0, 0],
  [from - 0.01, 0],
  [from, 1],
  [to, 0],
];
