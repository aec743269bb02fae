// Tall buttons below a treasure chest.
import { FreeButton } from '../../../activities/chests/FreeButton';
import { KeyButton } from '../../../activities/chests/KeyButton';
import { Node } from '../../../engine/node';
import {
  badge,
  type Glaze,
  glazes,
  icon,
  kitPicture,
  type Place,
  put,
  row,
  sprite,
  TextButton,
  text,
} from '../../../ui/kit';
import { TimerLabel } from '../../../ui/widgets/TimerLabel';

/**
 * Makes tall buttons for paying with keys and for opening free of charge. Both start from the same
 * base, a glazed face with a content node on it, and add their own rows to that content. The
 * finished parts go to a `KeyButton` or `FreeButton` component on the same node as the
 * `TextButton`.
 */
const HEIGHT = 138;
/** Offset of the face above the button's lower edge when it isn't pressed. */
const REST = 6;

interface Look extends Place {
  width: number;
  glaze: Glaze;
  press: () => void;
}

/**
 * Takes the button's own settings out of the look; what remains in `at` is its place in the
 * parent.
 */
function tallButton(parent: Node, words: string, { width, glaze, press, ...at }: Look): TextButton {
  const node = new Node('button', { width, height: HEIGHT });
  const face = sprite(node, kitPicture(`button/${glaze}`), { width, height: HEIGHT });
  const content = put(node, new Node('content'), { y: REST });
  const iconSprite = icon(content, undefined, 64);
  // The icon starts hidden, and the builders below add icons of their own in rows.
  iconSprite.node.active = false;
  const label = text(content, 'smallButton', words, { y: 26 });
  put(parent, node, at);
  return node.add(TextButton, { face, content, iconSprite, label, rest: REST, glaze, press });
}

export function keyButton(parent: Node, words: string, look: Look): KeyButton {
  const button = tallButton(parent, words, look);
  const line = row(button.content, { y: -25, gap: 4 });
  const keyIcon = icon(line, undefined, 54);
  // Each call adds another label to the row. The properties below are evaluated in order, so the
  // row reads key, owned count, needed count.
  const count = () => text(line, 'smallButton', '', { size: 28, outline: glazes[look.glaze] });
  return button.node.add(KeyButton, {
    button,
    keyIcon,
    ownedLabel: count(),
    neededLabel: count(),
    redPoint: badge(button.node),
  });
}

export function freeButton(parent: Node, look: Look): FreeButton {
  // No words, because `offer` and `rest` take the place of the label.
  const button = tallButton(parent, '', look);
  const offer = row(button.content, { gap: 8 });
  icon(offer, 'video', 66);
  text(offer, 'smallButton', '免 费', { outline: glazes.violet });
  // Shares the middle of the content with `offer`, so the two would overlap if both were visible.
  // `FreeButton` receives both.
  const rest = put(button.content, new Node('rest'));
  text(rest, 'smallButton', '冷却中', { y: 24, outline: glazes.stone });
  const time = text(rest, 'wallet', '', { y: -24, size: 30 });
  return button.node.add(FreeButton, {
    button,
    offer,
    rest,
    timer: time.node.add(TimerLabel, { timerLabel: time }),
    redPoint: badge(button.node),
  });
}
