// The card of the cut-in, with the name of the great skill. The fight stands still until it has played.
import { load } from '../../engine/bundles';
import { Component, type Need } from '../../engine/component';
import type { Label } from '../../engine/visuals/Label';
import type { Sprite } from '../../engine/visuals/Sprite';
import type { ClipPlayer } from '../../engine/widgets/ClipPlayer';

const KNOWN_SPEED = 2;

export class UltEffect extends Component {
  animation!: Need<ClipPlayer>;
  skinSprite: Sprite | undefined;
  nameLabel: Label | undefined;
  /** The name was read before: nobody wants to wait for it again. */
  private isKnown = false;
  private callback: (() => void) | undefined;

  override onLoad(): void {
    this.animation.events.on('END', this.onAnimationFinished, this);
  }

  /** The picture is one of the battle's own. */
  init(picturePath?: string, name?: string): void {
    if (picturePath && this.skinSprite) {
      load(this, 'battleScene', picturePath, 'picture', (_, picture) => {
        this.skinSprite!.picture = picture;
      });
    }
    if (name && this.nameLabel) this.nameLabel.text = name;
  }

  playEffect(callback: () => void): void {
    this.callback = callback;
    this.animation.play(undefined, { speed: this.isKnown ? KNOWN_SPEED : 1 });
    this.isKnown = true;
  }

  private onAnimationFinished(): void {
    const { callback } = this;
    this.callback = undefined;
    callback?.();
  }
}
