// Workshop that makes pickaxes.
import { buildingFigure, FOLK_SCALE, show, showBetween } from '../families/buildingFigure';

/**
 * Seconds for one hammer stroke, which all key times and spark windows of the working motion must
 * fit.
 */
const STROKE = 0.6;

/**
 * The smith leans back to 18 at 0.22 and strikes at 0.32, the moment the spark appears; the ember
 * follows at 0.34. Moving the blow means moving both windows too. The last of them closes at 0.58,
 * before the stroke ends.
 */
export default buildingFigure('smithy', {
  bones: {
    yard: [null, 48, -14, 0, FOLK_SCALE],
    folk: ['yard', 0, 0],
    spark: [null, 92, 46],
    ember: [null, 108, 58, 0, 0.7],
  },
  slots: [
    { name: 'folk', picture: 'folk/folk', hidden: true },
    { name: 'spark', picture: 'tip/spark', hidden: true },
    { name: 'ember', picture: 'tip/spark', hidden: true },
  ],
  skins: { up: { house: 'smithy-up' } },
  motions: {
    idle: {
      length: 3,
      plays: 0,
      keys: { 0: { folk: 0 }, 1.5: { folk: { sy: 1.05 } } },
      slots: { folk: show('folk/folk-sleep') },
    },
    working: {
      length: STROKE,
      plays: 0,
      keys: {
        0: { folk: 4, spark: 0, ember: 0 },
        0.22: { folk: 18 },
        0.32: { folk: -14 },
        0.42: { folk: -10 },
        0.58: { spark: { x: 14, y: 18 }, ember: { x: 24, y: 6 } },
      },
      slots: { folk: show('folk/folk-smith'), spark: showBetween(0.32, 0.55), ember: showBetween(0.34, 0.58) },
    },
  },
});
