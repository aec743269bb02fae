/*
 * Builds an item tile with a golden light, a quantity pill and a dark cover, and adds a player for
 * the item clips. `SynthieseItemIcon` on the root receives all of these and controls them from
 * there.
 */
import { picture, prefab } from '../../../../engine/bundles';
import { Node } from '../../../../engine/node';
import { Fill } from '../../../../engine/visuals/Shape';
import { ClipPlayer } from '../../../../engine/widgets/ClipPlayer';
import { SynthieseItemIcon } from '../../../../items/synthesis/panels/SynthieseItemIcon';
import { put, sprite } from '../../../../ui/kit';
import { itemClips } from '../../families/craftingClips';
import { itemTile, pill } from '../../families/itemTile';

const GOLD = { rim: 0xffe066, glow: 0xffc440 };

export default prefab((): Node => {
  const tile = itemTile('SynthesisItemIcon', () => icon);
  const { root, face } = tile;
  // The negative z-index puts the light behind the face's other children. The halo, 204 wide,
  // reaches 37 beyond the 130 wide rim on both sides.
  const light = put(face, new Node('light', { zIndex: -1 }));
  const glow = sprite(light, picture('ui', 'glow/halo'), { width: 204, height: 204 }).node;
  glow.color = GOLD.glow;
  const rim = put(light, new Node('rim', { width: 130, height: 132 }));
  rim.color = GOLD.rim;
  rim.add(Fill, { radius: 33 });

  const { amountBg: quantityNode, amountLabel: quantityLabel } = pill(face);
  const mask = put(face, new Node('mask', { width: 110, height: 110 }), { y: 1 });
  // Opacity 150 of 255 is about 59 %, so the item stays visible through the cover.
  Object.assign(mask, { color: 0x54404d, opacity: 150 });
  mask.add(Fill, { radius: 26 });
  const animation = root.add(ClipPlayer, { clips: itemClips });
  const icon = root.add(SynthieseItemIcon, { ...tile.parts, quantityNode, quantityLabel, mask, light, animation });
  return root;
});
