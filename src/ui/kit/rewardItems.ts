// Items that a panel grants, on light paper: three per row, or four smaller ones.
import { Node } from '../../engine/node';
import { ItemRow } from '../rewards/ItemRow';
import { grid } from './parts';
import { kitPicture, sprite } from './pictures';
import { put } from './place';
import type { Popup } from './popup';

const PAD = 28;
const ROW = 400;

export function rewardItems({ root, body }: Popup): ItemRow {
  const paper = put(body, new Node('items', { width: body.width }));
  const back = sprite(paper, kitPicture('card'));
  const items = grid(paper, { width: ROW });
  const follow = () => {
    paper.height = Math.max(items.height, 120) + 2 * PAD;
    back.node.setSize(paper.width, paper.height);
  };
  items.on('SIZE_CHANGED', follow, paper);
  follow();
  return items.add(ItemRow, { panel: root });
}
