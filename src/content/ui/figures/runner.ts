// One of the moss folk, always on the way.
import { figure } from '../../../engine/figure/FigureData';

const STEP = 0.22;

export default figure({
  pictures: 'loading',
  bones: {
    root: [null, 0, 0],
    ground: [null, 0, 0],
    body: ['root', 0, 7],
    sprout: ['body', 0, 48],
    'foot-near': ['root', -9, 7],
    'foot-far': ['root', 9, 7],
  },
  slots: ['ground', 'foot-far', 'foot-near', 'sprout', 'body'],
  motions: {
    idle: {
      length: 2 * STEP,
      plays: 0,
      keys: {
        0: { body: -6, 'foot-near': { x: 14, y: 4, angle: 20 }, 'foot-far': { x: -14, y: 8, angle: -50 }, sprout: 26 },
        [STEP / 2]: { body: { angle: -6, y: 9 }, ground: { scale: 0.86 }, sprout: 8 },
        [STEP]: {
          body: -6,
          'foot-near': { x: -14, y: 8, angle: -50 },
          'foot-far': { x: 14, y: 4, angle: 20 },
          sprout: 26,
        },
        [STEP * 1.5]: { body: { angle: -6, y: 9 }, ground: { scale: 0.86 }, sprout: 8 },
      },
    },
  },
});
