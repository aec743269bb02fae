/*
 * Builds a cell with an icon above a number, both blank until collectItem fills them. SIZE is
 * shared, so the root and the card inside it match.
 */
import { collectItem } from '../../../../activities/rewards/collectItem';
import { prefab } from '../../../../engine/bundles';
import { Node } from '../../../../engine/node';
import { cell, icon, text } from '../../../../ui/kit';

const SIZE = { width: 120, height: 136 };

export default prefab(() => {
  const root = new Node('collectItem', SIZE);
  const card = cell(SIZE);
  root.attach(card);
  const iconSprite = icon(card, undefined, 84, { y: 14 });
  root.add(collectItem, { iconSprite, numLabel: text(card, 'body', '', { bottom: 8 }) });
  return root;
});
