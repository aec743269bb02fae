/*
 * Builds an item tile with an amount and a highlight picture, and hands their nodes to
 * `CommonBagItemIcon` on the tile's root.
 */
import { picture, prefab } from '../../../../engine/bundles';
import type { Node } from '../../../../engine/node';
import { CommonBagItemIcon } from '../../../../ui/icons/CommonBagItemIcon';
import { sprite } from '../../../../ui/kit';
import { amountOf, itemTile } from '../../families/itemTile';

export default prefab((): Node => {
  // `icon` is declared further down, so this callback must not run before the component is added.
  const tile = itemTile('CommonBagItemIcon', () => icon);
  const { node: selectNode } = sprite(tile.face, picture('ui', 'glow/choice'), { name: 'select' });
  const icon = tile.root.add(CommonBagItemIcon, { ...tile.parts, ...amountOf(tile), selectNode });
  return tile.root;
});
