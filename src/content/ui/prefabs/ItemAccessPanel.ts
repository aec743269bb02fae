/*
 * Builds the popup shown when a resource runs short. The upper part shows the missing item under a
 * tilted tag, and the column below is for the ways to get it. The panel logic receives the icon
 * holder, the empty column and `accessItem` as the maker of its rows.
 */
import { prefab } from '../../../engine/bundles';
import { Node } from '../../../engine/node';
import { AccessItem } from '../../../items/panels/AccessItem';
import { ItemAccessPanel } from '../../../items/panels/ItemAccessPanel';
import { cell, column, kitPicture, popup, put, smallButton, sprite, text } from '../../../ui/kit';
import { onlooker } from '../families/onlooker';

const ROW = { width: 528, height: 104 };
/** Scale of the tile, which is 80 wide by default. */
const TILE = 1.55;

/**
 * The button gets no press handler here; it is handed to AccessItem together with the label.
 */
function accessItem(): Node {
  const node = cell(ROW);
  sprite(node, kitPicture('sprout'), { left: 20 }).node.scale = 0.7;
  const desc = text(node, 'body', '', { left: 88 });
  const BtnGoto = smallButton(node, '前 往', { glaze: 'sky', right: 12, y: 4 });
  node.add(AccessItem, { desc, BtnGoto });
  return node;
}

export default prefab(() => {
  const panel = popup({ title: '提 示', width: 600, gap: 22 });
  const { root, body } = panel;
  onlooker(panel, 'folk/sad', { x: 0, up: -14, scale: 1.9 });
  text(body, 'body', '以下资源不足，点击前往获取吧');
  // The width follows from the enlarged tile: 80 * 1.55 = 124. Change it together with TILE.
  const short = put(body, new Node('short', { width: 124, height: 132 }));
  const iconHolder = short.attach(new Node('icon'));
  iconHolder.scale = TILE;
  // Hangs on `short` and not on `iconHolder`, so the scale of the tile does not enlarge it.
  const { node: tag } = sprite(short, kitPicture('tag'), { x: 84, y: 50, width: 92, height: 46 });
  tag.angle = 8;
  text(tag, 'count', '不足', { size: 26 });
  const layout = column(body);
  root.add(ItemAccessPanel, { iconHolder, layout, accessItem });
  return root;
});
