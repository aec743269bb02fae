// Dark pill with the amount of a currency.
import { Node } from '../../../engine/node';
import { icon, kitPicture, type Place, put, rollingNumber, sprite } from '../../../ui/kit';
import { Purse } from '../../../ui/rewards/Purses';

/**
 * The icon's centre sits 24 units in from the left edge, so a width of 160 puts it at x = -56. The
 * number stays at x = 18 for every width.
 */
export function purse(parent: Node, id: string, width: number, at: Place): Purse {
  const node = put(parent, new Node(id, { width, height: 56 }), at);
  sprite(node, kitPicture('purse'), { width, height: 56 });
  const { node: picture } = icon(node, id, 62, { x: 24 - width / 2 });
  return node.add(Purse, { id, icon: picture, amount: rollingNumber(node, 'wallet', { x: 18 }) });
}
