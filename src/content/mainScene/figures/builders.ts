// Two builders in a cloud of dust, shown while a house is built.
import { figure } from '../../../engine/figure/FigureData';
import { FOLK_SCALE, showBetween } from '../families/buildingFigure';

/**
 * Length of one cycle in seconds; the key times and spark windows below have to stay within it.
 */
const STROKE = 0.8;

/**
 * Each builder hangs from a place bone that holds position and scale, so the keys only swing him
 * around his own zero. The right builder repeats sx: -1 in each key, which keeps him mirrored
 * through the whole stroke. Both sparks are gone by 0.78, before the cycle of 0.8 ends.
 */
export default figure({
  pictures: 'folk',
  bones: {
    'left-place': [null, -62, -12, 0, FOLK_SCALE],
    'right-place': [null, 60, -14, 0, FOLK_SCALE],
    left: ['left-place', 0, 0],
    right: ['right-place', 0, 0],
    dust: [null, 0, -10, 0, 0.9],
    spark: [null, -22, 44],
    ember: [null, 26, 52, 0, 0.8],
  },
  slots: [
    { name: 'left', picture: 'folk-build' },
    { name: 'right', picture: 'folk-build' },
    { name: 'dust', picture: 'tip/dust' },
    { name: 'spark', picture: 'tip/spark', hidden: true },
    { name: 'ember', picture: 'tip/spark', hidden: true },
  ],
  motions: {
    idle: {
      length: STROKE,
      plays: 0,
      keys: {
        0: { left: 10, right: { angle: 12, sx: -1 }, dust: 0 },
        0.2: { left: -14, right: { angle: 0, sx: -1 } },
        0.4: { left: 0, right: { angle: -12, sx: -1 }, dust: { scale: 1.12 } },
        0.6: { left: 12, right: { angle: 14, sx: -1 } },
      },
      slots: { spark: showBetween(0.2, 0.45), ember: showBetween(0.6, 0.78) },
    },
  },
});
