import { figure } from '../../../engine/figure/FigureData';

export default figure({
  pictures: 'weapon',
  bones: { weapon: [null, 0, 0] },
  slots: [{ name: 'weapon', picture: 'weapon/weapon1' }],
});
