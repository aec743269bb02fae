/*
 * Repeats a short loop of three light streaks at different heights, with puffs of dust near the
 * ground that drift to the left.
 */
import { streak } from '../../families/auras';
import { WHITE, WIND } from '../../families/colors';
import { effect } from '../../families/effect';

/**
 * The streaks get 0, 0.12 and 0.22, so they are spread over the loop of 0.36 and don't flash
 * together.
 */
export default effect({
  length: 0.36,
  loops: true,
  parts: {
    high: { picture: 'light/tail', x: -30, y: 118, scaleX: 0.9, scaleY: 0.36, color: WHITE[0], track: streak(0) },
    middle: { picture: 'light/tail', x: -40, y: 74, scaleX: 1.2, scaleY: 0.5, color: WIND[0], track: streak(0.12) },
    low: { picture: 'light/tail', x: -26, y: 30, scaleX: 0.8, scaleY: 0.34, color: WHITE[0], track: streak(0.22) },
    dust: {
      x: -30,
      y: 8,
      sparks: {
        of: ['fx/puff'],
        rate: 16,
        speed: [40, 90],
        direction: [140, 180],
        life: 0.34,
        startScale: [0.16, 0.3],
        endScale: 0.4,
        startOpacity: 190,
        endOpacity: 0,
      },
    },
  },
});
