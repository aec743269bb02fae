// Card of an ult's cut-in, with its name. The battle is paused until it has played.
import { Utils } from '../../core/Utils';
import { load } from '../../engine/bundles';
import { Component, type Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import { screen } from '../../engine/screen';
import type { Label } from '../../engine/visuals/Label';
import type { Sprite } from '../../engine/visuals/Sprite';
import type { ClipPlayer } from '../../engine/widgets/ClipPlayer';

const KNOWN_SPEED = 2;
/** Distance from the top of the screen, as a share of its height. */
const HEIGHT = 0.16;
/**
 * Minimum height of the name above the bottom of the screen. On low screens it moves up, so that fighters at the rear
 * of the field don't cover it.
 */
const ABOVE_FIELD = 1152;

export class UltEffect extends Component {
  animation!: Need<ClipPlayer>;
  /** Contains everything visible. */
  card!: Need<Node>;
  /** Mirrored with the hero's direction. */
  turned!: Need<Node>;
  /** On the side that the hero leaves free, but not mirrored: the name, and the figure on it. */
  beside!: Need<Node>;
  /** Sets the pictures of an ult. */
  setPictures!: Need<(ultId: string) => void>;
  skinSprite: Sprite | undefined;
  nameLabel: Label | undefined;
  /** Plays faster when the player has seen it before. */
  private isKnown = false;
  private callback: (() => void) | undefined;

  override onLoad(): void {
    this.animation.events.on('END', this.onAnimationFinished, this);
  }

  /** `picturePath` is a picture of the bundle `battleScene`. */
  init(picturePath?: string, name?: string, ultId?: string): void {
    if (picturePath && this.skinSprite) {
      load(this, 'battleScene', picturePath, 'picture', (_, picture) => {
        this.skinSprite!.picture = picture;
      });
    }
    if (name && this.nameLabel) this.nameLabel.text = name;
    if (ultId) this.setPictures(ultId);
  }

  playEffect(callback: () => void, facing = 1): void {
    this.callback = callback;
    const speed = this.isKnown ? KNOWN_SPEED : 1;
    this.attachToBackdrop(speed);
    this.turned.scaleX = facing;
    for (const node of this.beside.children) node.x = Math.abs(node.x) * facing;
    this.animation.play(undefined, { speed });
    this.isKnown = true;
  }

  /** Attaches the card to the backdrop, so that fighters are in front of it, at a fixed position of the screen. */
  private attachToBackdrop(speed: number): void {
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
    // The backdrop is destroyed with its room.
    this.node.attach(this.card);
    callback?.();
  }
}
