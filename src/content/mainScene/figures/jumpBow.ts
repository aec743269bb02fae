// Village event: one of the folk tries to lift a heavy weight.
import { figure } from '../../../engine/figure/FigureData';

export default figure({
  pictures: 'folk',
  bones: { body: [null, 0, 0] },
  slots: [{ name: 'body', picture: 'folk-sleep' }],
  motions: {
    idle: { length: 2, plays: 0, keys: { 0: { body: 0 }, 1: { body: { sy: 1.05 } } } },
    idle_3: {
      length: 1,
      plays: 0,
      keys: { 0: { body: 0 }, 0.5: { body: { y: 14, sy: 1.1, sx: 0.94 } } },
      slots: { body: [[0, 'folk-lift']] },
    },
  },
});
