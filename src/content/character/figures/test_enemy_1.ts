// Training dummy that swings when it is hit.
import { figure, type Motion } from '../../../engine/figure/FigureData';
import { attackMotion, entrances, shadow } from '../rigs/common';

/**
 * Knocks the straw over by `far`, back by 0.6 of it and forward again by a quarter. With 0.4 and
 * 26 that gives 26 at 0.06, -15.6 at about 0.18 and 6.5 at about 0.29. `length` must stay above
 * about 0.134, or the second key would no longer come after the first.
 */
function swing(length: number, far: number): Motion {
  return {
    length,
    fade: 0,
    events: [[0.06, 'checkPause']],
    keys: {
      0.06: { straw: far, sack: far * 0.6 },
      [length * 0.45]: { straw: -far * 0.6, sack: -far * 0.6 },
      [length * 0.72]: { straw: far * 0.25 },
    },
  };
}

/**
 * `sack` is a child of `straw`, so its own angle comes on top of the straw's.
 */
export default figure({
  pictures: 'things',
  bones: {
    ground: [null, 0, 0],
    root: [null, 0, 0],
    post: ['root', 0, 0],
    straw: ['post', 0, 32],
    sack: ['straw', 0, 60],
  },
  slots: [shadow, 'post', 'straw', 'sack'],
  motions: {
    ...entrances,
    idle: { length: 2, plays: 0, keys: { 1: { straw: 1.5 } } },
    walk: {
      length: 0.5,
      plays: 0,
      keys: { 0.12: { root: { y: 14, angle: 4 } }, 0.25: { root: { y: 0 } }, 0.37: { root: { y: 14, angle: -4 } } },
    },
    hit: swing(0.4, 26),
    float: swing(0.6, 60),
    stand: { length: 0.3 },
    dead: {
      length: 0.7,
      events: [[0.5, 'playSound|wood_down']],
      keys: { 0.5: { post: 86 }, 0.56: { post: 78 }, 0.7: { post: 86 } },
    },
    attack_1: attackMotion({ length: 0.8, at: 0.4, keys: { 0.3: { straw: 20 }, 0.4: { straw: -34 } } }),
  },
});
