// Glazed button with text, an icon or both. All its properties can change while it is visible.
import type { Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { Label } from '../../engine/visuals/Label';
import type { Sprite } from '../../engine/visuals/Sprite';
import type { ButtonLook } from '../../engine/widgets/Button';
import { type Glaze, glazes, Ink } from './look';
import { kitPicture } from './pictures';
import { SoundButton } from './SoundButton';

export type ButtonSize = 'button' | 'small-button';

const PRESS_DEPTH = 8;

export class TextButton extends SoundButton {
  face!: Need<Sprite>;
  /** Icon and text, side by side. */
  content!: Need<Node>;
  iconSprite!: Need<Sprite>;
  label!: Need<Label>;
  /** Leaves on the main button of a screen, hidden while it can't be used. */
  sprout: Node | undefined;
  size: ButtonSize = 'button';
  /** `y` of the content while the button isn't pressed. */
  rest = 0;
  private ownGlaze: Glaze = 'honey';
  private isExpensive = false;
  private off = false;
  private state: ButtonLook = { pressed: false, interactable: true };

  get text(): string {
    return this.label.text;
  }

  set text(text: string) {
    this.label.text = text;
    this.label.node.active = text !== '';
  }

  get width(): number {
    return this.node.width;
  }

  set width(width: number) {
    this.node.width = width;
    this.face.node.width = width;
  }

  get glaze(): Glaze {
    return this.ownGlaze;
  }

  set glaze(glaze: Glaze) {
    this.ownGlaze = glaze;
    this.updateLook();
  }

  /** Looks disabled but still reacts, so that it can say why. */
  get disabled(): boolean {
    return this.off;
  }

  set disabled(off: boolean) {
    this.off = off;
    this.updateLook();
  }

  /** The player can't afford the price on the button. */
  get isTooExpensive(): boolean {
    return this.isExpensive;
  }

  set isTooExpensive(isOn: boolean) {
    this.isExpensive = isOn;
    this.updateLook();
  }

  override onLoad(): void {
    this.look = (state) => {
      this.state = state;
      this.updateLook();
    };
    super.onLoad();
  }

  updateLook(): void {
    const { pressed, interactable } = this.state;
    const glaze = this.off || this.isExpensive || !interactable ? 'stone' : this.ownGlaze;
    this.face.picture = kitPicture(`${this.size}/${glaze}${pressed ? '-down' : ''}`);
    if (this.sprout) this.sprout.active = glaze !== 'stone';
    this.content.y = this.rest - (pressed ? PRESS_DEPTH : 0);
    this.label.node.color = this.isExpensive ? Ink.tooExpensive : 0xffffff;
    this.label.outline = this.isExpensive ? undefined : { color: glazes[glaze], width: 4 };
  }
}
