// Effect at each touch: a widening ring, a star and sparks.
import { prefab } from '../../../engine/bundles';
import { clip } from '../../../engine/clip';
import { Node } from '../../../engine/node';
import { backOut, quadOut } from '../../../engine/tween';
import { Particles } from '../../../engine/visuals/Particles';
import { Shape } from '../../../engine/visuals/Shape';
import { ClipPlayer } from '../../../engine/widgets/ClipPlayer';
import { kitPicture, sprite } from '../../../ui/kit';
import { ClickEffect } from '../../../ui/visual/ClickEffect';

/**
 * Builds the effect as a small tree of nodes and one clip that moves two of them. The clip's
 * tracks find `ring` and `star` by node name, so a name changed in only one place leaves that part
 * still. The sparks have no track: their particles come as a burst of 6, with a rate of 0. Ring,
 * star and sparks are over by 0.45, the clip's length.
 */
const tap = clip({
  length: 0.45,
  tracks: {
    ring: {
      scale: [
        [0, 0.3, quadOut],
        [0.4, 1.3],
      ],
      opacity: [
        [0, 200],
        [0.4, 0],
      ],
    },
    star: {
      scale: [
        [0, 0, backOut],
        [0.15, 0.42],
        [0.45, 0],
      ],
      angle: [
        [0, -40],
        [0.45, 20],
      ],
    },
  },
});

export default prefab(() => {
  const root = new Node('ClickEffect');
  // One picture serves both the star and the sparks. Without it the sparks get an empty list.
  const star = kitPicture('star/on');
  root
    .attach(new Node('ring'))
    .add(Shape)
    .draw({ kind: 'circle', x: 0, y: 0, radius: 34, line: 0xfff7e4, lineWidth: 5 });
  root.attach(new Node('sparks')).add(Particles, {
    pictures: star ? [star] : [],
    rate: 0,
    burst: 6,
    life: [0.25, 0.4],
    speed: [110, 190],
    gravity: { x: 0, y: -200 },
    startScale: [0.1, 0.17],
  });
  sprite(root, star, { name: 'star' });
  // The inner `add` runs first, so the player already exists when `ClickEffect` receives it.
  root.add(ClickEffect, { animation: root.add(ClipPlayer, { clips: { tap } }) });
  return root;
});
