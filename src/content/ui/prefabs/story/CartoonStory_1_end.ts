/*
 * Tells a story ending in three captioned pictures, in list order: the mask is broken, the
 * captives may go home, and more masks wait in the north. Each `draw` fills the scene it is given.
 */
import { cartoon } from '../../families/cartoon';
import { actor, piece } from '../../families/scenePanel';

export default cartoon([
  {
    words: '面具碎了，森林又听见了鸟叫。',
    color: 0xbfe6f2,
    draw: (scene) => {
      actor(scene, 'test_hero_1', { plays: 'idle', x: -110, y: -170, scale: 1.5, weapon: 'weapon1' });
      actor(scene, 'cat', { plays: 'idle_hushi', x: 150, y: -170, scale: 1.4 });
    },
  },
  {
    words: '被关起来的苔苔，终于可以回家了。',
    color: 0xffe3a8,
    draw: (scene) => {
      piece(scene, 'folk/cheer', { x: -150, y: -170, scale: 1.5 });
      piece(scene, 'folk/girl', { x: 30, y: -190, scale: 1.5 });
      piece(scene, 'folk/carry', { x: 190, y: -160, scale: 1.4 });
    },
  },
  {
    words: '可是北边的路上，还有更多的面具……',
    color: 0x8fa3cf,
    // The road is placed first, so that the boss marker and the sad figure come after it and can
    // overlap it.
    draw: (scene) => {
      piece(scene, 'map/road', { x: 60, y: -150, scale: 1.5 });
      piece(scene, 'map/node-boss', { x: 90, y: 40, scale: 1.1 });
      piece(scene, 'folk/sad', { x: -170, y: -190, scale: 1.3 });
    },
  },
]);
