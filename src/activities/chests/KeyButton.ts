// Button that opens chests with keys. Shows the keys owned and the keys needed.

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
  /** Two leaves that mark the recommended button. */
  sprout: Node | undefined;

  /** With too few keys the button only looks disabled: a tap says what is missing. */
  show(picture: string, owned: number, needed: number): void {
    const isEnough = owned >= needed;
    showIcon(this.keyIcon, ICON, picture);
    this.ownedLabel.text = String(owned);
    this.neededLabel.text = `/${needed}`;
    this.button.disabled = !isEnough;
    // The button has just set its label's outline for the new state; the other labels copy it.
    const { outline } = this.button.label;
    this.neededLabel.outline = outline;
    this.ownedLabel.outline = isEnough ? outline : Short.outline;
    this.ownedLabel.node.color = (isEnough ? Enough : Short).color;
    this.redPoint.active = isEnough;
    if (this.sprout) this.sprout.active = isEnough;
  }
}
