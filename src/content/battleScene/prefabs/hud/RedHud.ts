// The edges of the screen flash red when the hero takes a heavy blow.
import { prefab } from '../../../../engine/bundles';
import { screenBox } from '../../../../engine/screen';
import { ClipPlayer } from '../../../../engine/widgets/ClipPlayer';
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
      track: { opacity: seen(0, 0.45, 0.36) },
    },
  });
  root.add(ClipPlayer, { clips: { play: { length: 0.45, tracks } } });
  return root;
});
