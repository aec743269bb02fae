// Opens chests with keys: says how many it takes, and how many there are.

import { Component, type Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { Label } from '../../engine/visuals/Label';
import type { Sprite } from '../../engine/visuals/Sprite';
import { showIcon } from '../../ui/itemPicture';
import { Ink } from '../../ui/kit/look';
import type { TextButton } from '../../ui/kit/TextButton';

const Enough = { color: 0xffffff };
const Short = { color: Ink.short, outline: { color: 0xfff7e4, width: 3 } };
const ICON = 54;

export class KeyButton extends Component {
  button!: Need<TextButton>;
  keyIcon!: Need<Sprite>;
  ownedLabel!: Need<Label>;
  neededLabel!: Need<Label>;
  redPoint!: Need<Node>;
  /** Two leaves on the one that is the best to press. */
  sprout: Node | undefined;

  /** It still answers with too few: it says what is short. */
  show(picture: string, owned: number, needed: number): void {
    const isEnough = owned >= needed;
    showIcon(this.keyIcon, ICON, picture);
    this.ownedLabel.text = String(owned);
    this.neededLabel.text = `/${needed}`;
    this.button.disabled = !isEnough;
    // The button has just dressed its own words.
    const { outline } = this.button.label;
    this.neededLabel.outline = outline;
    this.ownedLabel.outline = isEnough ? outline : Short.outline;
    this.ownedLabel.node.color = (isEnough ? Enough : Short).color;
    this.redPoint.active = isEnough;
    if (this.sprout) this.sprout.active = isEnough;
  }
}
