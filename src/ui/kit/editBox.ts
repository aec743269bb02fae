// Single-line text input.
import { Node } from '../../engine/node';
import { EditBox } from '../../engine/widgets/EditBox';
import { Ink } from './look';
import { kitPicture, sprite } from './pictures';
import { type Place, put } from './place';
import { text } from './text';

export interface EditOptions extends Place {
  width?: number;
  placeholder?: string;
  maxLength?: number;
}

const HEIGHT = 100;

export function editBox(parent: Node, options: EditOptions = {}): EditBox {
  // `at` keeps only the placement keys, which `put` uses below.
  const { width = 480, placeholder = '', maxLength = 100, ...at } = options;
  const node = new Node('editBox', { width, height: HEIGHT });
  sprite(node, kitPicture('page'), { width, height: HEIGHT });
  // Width and height together make the text shrink to fit instead of wrapping. The box is centred,
  // so 48 less leaves 24 units at each side: a 480 wide field gives 432.
  const label = text(node, 'body', '', { width: width - 48, height: 44, size: 30 });
  put(parent, node, at);
  return node.add(EditBox, { label, placeholder, maxLength, colors: { text: Ink.text, placeholder: Ink.note } });
}
