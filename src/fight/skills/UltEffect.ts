// The card of the cut-in, with the name of the great skill. The fight stands still until it has played.
import { Utils } from '../../core/Utils';
import { load } from '../../engine/bundles';
import { Component, type Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import { screen } from '../../engine/screen';
import type { Label } from '../../engine/visuals/Label';
import type { Sprite } from '../../engine/visuals/Sprite';
import type { ClipPlayer } from '../../engine/widgets/ClipPlayer';

const KNOWN_SPEED = 2;
/** From the top of the screen, as a share of its height. */
const HEIGHT = 0.16;
/** From the bottom: on a low screen the name stands higher in the card, lest heads at the rear of the field hide it. */
const ABOVE_FIELD = 1152;

export class UltEffect extends Component {
  animation!: Need<ClipPlayer>;
  /** All that is seen of it. */
  card!: Need<Node>;
  /** What looks to the side to which the hero looks. */
  turned!: Need<Node>;
  /** What stands on her free side, and can be read on either: the name, and who stands on it. */
  beside!: Need<Node>;
  /** Gives it the pictures of a skill. */
  wear!: Need<(ultId: string) => void>;
  skinSprite: Sprite | undefined;
  nameLabel: Label | undefined;
  /** The name was read before: nobody wants to wait for it again. */
  private isKnown = false;
  private callback: (() => void) | undefined;

  override onLoad(): void {
    this.animation.events.on('END', this.onAnimationFinished, this);
  }

  /** The picture is one of the battle's own. */
  init(picturePath?: string, name?: string, ultId?: string): void {
    if (picturePath && this.skinSprite) {
      load(this, 'battleScene', picturePath, 'picture', (_, picture) => {
        this.skinSprite!.picture = picture;
      });
    }
    if (name && this.nameLabel) this.nameLabel.text = name;
    if (ultId) this.wear(ultId);
  }

  playEffect(callback: () => void, facing = 1): void {
    this.callback = callback;
    const speed = this.isKnown ? KNOWN_SPEED : 1;
    this.hang(speed);
    this.turned.scaleX = facing;
    for (const node of this.beside.children) node.x = Math.abs(node.x) * facing;
    this.animation.play(undefined, { speed });
    this.isKnown = true;
  }

  /** On the backdrop, so that fighters stand before it, and always at the same place of the screen. */
  private hang(speed: number): void {
    const { card } = this;
    const backdrop = Utils.fieldMgr('RoomMgr')?.currRoom?.utlEffectPanel;
    if (backdrop) backdrop.animation.timeScale = speed;
    const parent = backdrop?.node ?? this.node;
    parent.attach(card);
    const y = screen.height * (1 - HEIGHT);
    Object.assign(card, parent.fromScreen({ x: screen.width / 2, y }));
    this.beside.y = Math.max(0, ABOVE_FIELD - y);
  }

  private onAnimationFinished(): void {
    const { callback } = this;
    this.callback = undefined;
    // The room and its backdrop will go.
    this.node.attach(this.card);
    callback?.();
  }
}
