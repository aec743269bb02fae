/*
 * Builds a row with a small item tile followed by two labels, for the owned count and the amount.
 * `CommonUseItemWidth` sits on the row's root and handles its presses.
 */
import { prefab } from '../../../../engine/bundles';
import { Node } from '../../../../engine/node';
import { Layout } from '../../../../engine/widgets/Layout';
import { CommonUseItemWidth } from '../../../../ui/icons/CommonUseItemWidth';
import { put, SoundButton, text } from '../../../../ui/kit';
import { itemTile } from '../../families/itemTile';

const TILE = 80;

export default prefab((): Node => {
  const root = new Node('CommonUseItemWidth', { height: 88 });
  const holder = put(root, new Node('tile', { width: TILE, height: TILE }));
  const tile = itemTile('item', () => icon);
  // The whole row is the button, not only the tile.
  tile.root.need(SoundButton).destroy();
  // Shrinks or enlarges the tile to the holder's width: a tile 160 wide would get the scale 80 /
  // 160 = 0.5.
  tile.root.scale = TILE / tile.root.width;
  holder.attach(tile.root);
  const ownedLabel = text(root, 'body', '', { size: 32 });
  const amountLabel = text(root, 'body', '', { size: 32 });
  root.add(Layout, { gapX: 4 });
  // `icon` is assigned on the next line, so the arrow function looks it up at the press, not now.
  root.add(SoundButton, { press: () => icon.onPressed() });
  const icon = root.add(CommonUseItemWidth, { ...tile.parts, tile: holder, ownedLabel, amountLabel });
  return root;
});
