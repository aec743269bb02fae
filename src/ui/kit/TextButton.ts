// A glazed button with words, a picture or both. Everything about it may change while it is on the screen.
import type { Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { Label } from '../../engine/visuals/Label';
import type { Sprite } from '../../engine/visuals/Sprite';
import type { ButtonLook } from '../../engine/widgets/Button';
import { type Glaze, glazes, Ink } from './look';
import { kitPicture } from './pictures';
import { SoundButton } from './SoundButton';

export type ButtonSize = 'button' | 'small-button';

/** How far the face goes down under a finger. */
const PRESS_DEPTH = 8;

export class TextButton extends SoundButton {
  face!: Need<Sprite>;
  /** Holds icon and words, side by side. */
  content!: Need<Node>;
  iconSprite!: Need<Sprite>;
  label!: Need<Label>;
  /** Grows on the screen's main button, and only while it can be used. */
  sprout: Node | undefined;
  size: ButtonSize = 'button';
  /** Where the content stands when the button is up. */
  rest = 0;
  private ownGlaze: Glaze = 'honey';
  private dear = false;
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
    this.dress();
  }

  /** Looks as if it could not be used, and still answers: it can say why. */
  get disabled(): boolean {
    return this.off;
  }

  set disabled(off: boolean) {
    this.off = off;
    this.dress();
  }

  /** The price on it is more than the player has. */
  get tooDear(): boolean {
    return this.dear;
  }

  set tooDear(dear: boolean) {
    this.dear = dear;
    this.dress();
  }

  override onLoad(): void {
    this.look = (state) => {
      this.state = state;
      this.dress();
    };
    super.onLoad();
  }

  dress(): void {
    const { pressed, interactable } = this.state;
    const glaze = this.off || this.dear || !interactable ? 'stone' : this.ownGlaze;
    this.face.picture = kitPicture(`${this.size}/${glaze}${pressed ? '-down' : ''}`);
    if (this.sprout) this.sprout.active = glaze !== 'stone';
    this.content.y = this.rest - (pressed ? PRESS_DEPTH : 0);
    this.label.node.color = this.dear ? Ink.tooDear : 0xffffff;
    this.label.outline = this.dear ? undefined : { color: glazes[glaze], width: 4 };
  }
}
