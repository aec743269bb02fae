// Rig of the moss folk: big heads, short feet, and a sprout that shows their mood.
import type { FigureSource } from '../../../engine/figure/FigureData';
import { twoLegged } from './twoLegged';

export const moss: FigureSource = {
  base: twoLegged,
  pictures: 'moss',
  bones: {
    ground: [null, 0, 0, 0, 0.72],
    hip: ['root', 0, 22],
    torso: ['hip', 0, -10],
    head: ['torso', 0, 24],
    face: ['head', 0, 0],
    sprout: ['head', 3, 54],
    'arm-far': ['torso', 16, 21, 60],
    'arm-near': ['torso', -18, 20, -40],
    'leg-near': ['hip', -11, 0],
    'foot-near': ['leg-near', 0, -13],
    'leg-far': ['hip', 11, 0],
    'foot-far': ['leg-far', 0, -13],
  },
};
