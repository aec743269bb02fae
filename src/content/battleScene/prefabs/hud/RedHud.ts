// The edges of the screen are red when the hero has taken a heavy blow. They stay so for long enough that quick blows
// give a steady light and no flicker.
import { prefab } from '../../../../engine/bundles';
import { screenBox } from '../../../../engine/screen';
import { ClipPlayer } from '../../../../engine/widgets/ClipPlayer';
import { RedHud } from '../../../../fight/camera/RedHud';
import { build } from '../../families/parts';
import { seen } from '../../families/tracks';

const edge = (x: number, y: number, scaleX: number, scaleY: number) => ({
  picture: 'light/glow',
  x,
  y,
  scaleX,
  scaleY,
  color: 0xf0303a,
});

export default prefab(() => {
  const root = screenBox('RedHud');
  const tracks = build(root, {
    flash: {
      parts: {
        left: edge(-370, 0, 1.7, 14),
        right: edge(370, 0, 1.7, 14),
        top: edge(0, 790, 7, 2),
        bottom: edge(0, -790, 7, 2),
      },
      track: { opacity: seen(0, 0.64, 0.3, 170) },
    },
  });
  const player = root.add(ClipPlayer, { clips: { play: { length: 0.64, tracks } } });
  root.add(RedHud, { flash: root.find('flash')!, player });
  return root;
});
