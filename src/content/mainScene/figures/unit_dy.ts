// Fisher's hut on the lake.
import { buildingFigure, FOLK_SCALE, show, showBetween } from '../families/buildingFigure';

/**
 * The jetty bone holds place and scale, so the folk's keys start from zero. In the catch, the fish
 * appears at 0.12 and is hidden again at 0.95, just after its last key at 0.9 and before the cycle
 * of 1 second ends, so its return to the start is out of sight.
 */
export default buildingFigure('fisher', {
  bones: { jetty: [null, 70, 32, 0, FOLK_SCALE], folk: ['jetty', 0, 0], fish: [null, 118, 4, 60] },
  slots: [
    { name: 'fish', picture: 'work/fish', hidden: true },
    { name: 'folk', picture: 'folk/folk', hidden: true },
  ],
  skins: { up: { house: 'fisher-up' } },
  motions: {
    fishing_idle: {
      length: 1.6,
      plays: 0,
      keys: { 0: { folk: 0 }, 0.8: { folk: { y: 8, sy: 1.04 } } },
      slots: { folk: show('folk/folk-glad') },
    },
    fishing_fishing: {
      length: 1,
      plays: 0,
      keys: { 0: { folk: 0 }, 0.5: { folk: { angle: 2, sy: 1.02 } } },
      slots: { folk: show('folk/folk-fish') },
    },
    fishing_fish: {
      length: 1,
      plays: 0,
      keys: {
        0: { folk: 0, fish: 0 },
        0.3: { folk: 14 },
        0.45: { fish: { x: -10, y: 70 } },
        0.9: { fish: { x: -40, y: 10, angle: 140 } },
      },
      slots: { folk: show('folk/folk-fish'), fish: showBetween(0.12, 0.95) },
    },
  },
});
