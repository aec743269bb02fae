// The small folk in masks: each has a body and a mask of his own, and all have the same arms and legs.
import type { FigureSource, Slot } from '../../../engine/figure/FigureData';
import { shadow } from './common';

export const tribeLimb = (name: string): Slot => ({ name, picture: `tribe/${name}` });

/** What lies behind whatever he carries. */
export const tribeBody: readonly (string | Slot)[] = [
  shadow,
  ...['arm-far', 'leg-far', 'foot-far', 'leg-near', 'foot-near'].map(tribeLimb),
  'torso',
];

/** Legs so far from the middle, turned out by so much, with the feet flat on the ground; the near arm ends in a hand. */
export const tribeBones = (apart: number, angle: number): NonNullable<FigureSource['bones']> => ({
  hip: ['root', 0, 32],
  torso: ['hip', 0, 4],
  'hand-near': ['arm-near', 0, -32],
  'leg-far': ['hip', apart, 0, angle],
  'foot-far': ['leg-far', 0, -21, -angle],
  'leg-near': ['hip', -apart, 0, -angle],
  'foot-near': ['leg-near', 0, -21, angle],
});
