// Rig of the masked tribe: each figure has its own body and mask; arms and legs are shared.
import type { FigureSource, Slot } from '../../../engine/figure/FigureData';
import { shadow } from './common';

export const tribeLimb = (name: string): Slot => ({ name, picture: `tribe/${name}` });

/** Slots behind the carried object. */
export const tribeBody: readonly (string | Slot)[] = [
  shadow,
  ...['arm-far', 'leg-far', 'foot-far', 'leg-near', 'foot-near'].map(tribeLimb),
  'torso',
];

/** Legs at a distance from the middle (`apart`), turned out by `angle`, with flat feet. The near arm ends in a hand. */
export const tribeBones = (apart: number, angle: number): NonNullable<FigureSource['bones']> => ({
  hip: ['root', 0, 32],
  torso: ['hip', 0, 4],
  'hand-near': ['arm-near', 0, -32],
  'leg-far': ['hip', apart, 0, angle],
  'foot-far': ['leg-far', 0, -21, -angle],
  'leg-near': ['hip', -apart, 0, -angle],
  'foot-near': ['leg-near', 0, -21, angle],
});
