// Red edges of the screen after the hero took heavy damage. They last long enough that quick hits don't make them
// flicker.
import { prefab } from '../../../../engine/bundles';
import { screenBox } from '../../../../engine/screen';
import { ClipPlayer } from '../../../../engine/widgets/ClipPlayer';
import { RedHud } from '../../../../fight/camera/RedHud';
import { edgeGlow } from '../../families/edgeGlow';
import { build } from '../../families/parts';
import { visible } from '../../families/tracks';

export default prefab(() => {
  const root = screenBox('RedHud');
  const tracks = build(root, {
    flash: {
      parts: edgeGlow(0xf0303a),
      track: { opacity: visible(0, 0.64, 0.3, 170) },
    },
  });
  const player = root.add(ClipPlayer, { clips: { play: { length: 0.64, tracks } } });
  root.add(RedHud, { flash: root.find('flash')!, player });
  return root;
});
