/*
 * Builds an item tile with an amount and puts `CommonItemIcon` on its root, which gets the nodes
 * of both in one object.
 */
import { prefab } from '../../../../engine/bundles';
import type { Node } from '../../../../engine/node';
import { CommonItemIcon } from '../../../../ui/icons/CommonItemIcon';
import { amountOf, itemTile } from '../../families/itemTile';

export default prefab((): Node => {
  const tile = itemTile('CommonItemIcon', () => icon);
  const icon = tile.root.add(CommonItemIcon, { ...tile.parts, ...amountOf(tile) });
  return tile.root;
});
