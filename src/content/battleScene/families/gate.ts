// Gate of the tutorial: a lit circle on the ground that opens when the hero reaches it.
import type { Clip } from '../../../engine/clip';
import { HEAL } from './colors';
import type { Parts } from './parts';
import { turn, visible } from './tracks';

export const GATE: Parts = {
  floor: {
    scaleY: 0.5,
    parts: { rune: { picture: 'fx/rune', color: HEAL[0], track: turn(60, 0, 4) } },
  },
};

export const GATE_CLIPS: Readonly<Record<string, Clip>> = {
  trigger_guide_1_idle: { length: 4, plays: 0 },
  trigger_guide_1_open: {
    length: 0.5,
    tracks: {
      '': {
        scale: [
          [0, 1],
          [0.5, 1.6],
        ],
        opacity: visible(0, 0.5),
      },
    },
  },
};
