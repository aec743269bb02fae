/*
 * Builds an item tile and adds `IconBase` to its root, wired to the tile's parts.
 */
import { prefab } from '../../../../engine/bundles';
import type { Node } from '../../../../engine/node';
import { IconBase } from '../../../../ui/icons/IconBase';
import { itemTile } from '../../families/itemTile';

export default prefab((): Node => {
  const tile = itemTile('BaseIcon', () => icon);
  const icon = tile.root.add(IconBase, { ...tile.parts });
  return tile.root;
});
