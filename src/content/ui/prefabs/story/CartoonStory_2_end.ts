/*
 * Tells a story ending in three captioned pictures, in list order: a cage opens, the valley gains
 * another household's smoke, and the hero is called back to the forest. Each `draw` fills the
 * scene it is given with figures.
 */
import { cartoon } from '../../families/cartoon';
import { actor, piece } from '../../families/scenePanel';

export default cartoon([
  {
    words: '又一只笼子打开了。',
    color: 0xbfe6f2,
    draw: (scene) => {
      piece(scene, 'map/node-free', { x: 130, y: -120, scale: 1.7 });
      piece(scene, 'folk/cheer', { x: -130, y: -170, scale: 1.6 });
    },
  },
  {
    words: '山谷里的炊烟，比昨天多了一缕。',
    color: 0xffe3a8,
    draw: (scene) => {
      piece(scene, 'folk/smith', { x: -130, y: -180, scale: 1.7 });
      piece(scene, 'folk/carry', { x: 130, y: -180, scale: 1.7 });
    },
  },
  {
    words: '休息好了吗？森林深处还在等着你。',
    color: 0xc9e8a4,
    draw: (scene) => {
      actor(scene, 'test_hero_1', { plays: 'idle', x: -60, y: -170, scale: 1.6, weapon: 'weapon1' });
      piece(scene, 'folk/stand', { x: 150, y: -180, scale: 1.3 });
    },
  },
]);
