// Village event: one of the folk beats dust out of his clothes.
import { figure } from '../../../engine/figure/FigureData';

export default figure({
  pictures: 'folk',
  bones: { body: [null, 0, 0], dust: [null, 0, -6] },
  slots: [
    { name: 'body', picture: 'folk' },
    { name: 'dust', picture: 'tip/dust' },
  ],
  motions: {
    idle: { length: 2, plays: 0, keys: { 0: { body: 0, dust: 0 }, 1: { body: { sy: 1.04 }, dust: { scale: 1.1 } } } },
    idle_2: {
      length: 0.4,
      plays: 0,
      keys: { 0: { body: -6, dust: { scale: 1.2 } }, 0.2: { body: 6, dust: { scale: 0.9 } } },
      slots: { body: [[0, 'folk-glad']] },
    },
  },
});
