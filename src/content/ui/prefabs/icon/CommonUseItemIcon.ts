/*
 * Builds an item tile whose amount area shows two numbers with a slash between them, and hands all
 * the labels to `CommonUseItemIcon`.
 */
import { prefab } from '../../../../engine/bundles';
import type { Node } from '../../../../engine/node';
import { Layout } from '../../../../engine/widgets/Layout';
import { CommonUseItemIcon } from '../../../../ui/icons/CommonUseItemIcon';
import { text } from '../../../../ui/kit';
import { amountOf, itemTile } from '../../families/itemTile';

export default prefab((): Node => {
  const tile = itemTile('CommonUseItemIcon', () => icon);
  const amount = amountOf(tile);
  const ownedLabel = text(amount.amountBg, 'count');
  const separator = text(amount.amountBg, 'count', '/');
  // Attached after the two new texts, so that the row reads owned, slash, amount, as in 3/5.
  amount.amountBg.attach(amount.amountLabel.node);
  // Keeps the slash's dark outline off the digits.
  amount.amountBg.need(Layout).gapX = 5;
  const icon = tile.root.add(CommonUseItemIcon, { ...tile.parts, ...amount, separator, ownedLabel });
  return tile.root;
});
