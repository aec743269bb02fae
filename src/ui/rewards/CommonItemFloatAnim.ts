// Floating text such as "+5" at the place where something was earned.
import { Component, type Need } from '../../engine/component';
import type { Label } from '../../engine/visuals/Label';
import type { Sprite } from '../../engine/visuals/Sprite';
import type { ClipPlayer } from '../../engine/widgets/ClipPlayer';
import { showIcon, showItemPicture } from '../itemPicture';

export interface Gain {
  quantity: number;
  /** The icon: an item id, or a path in the bundle "ui". Without both there is no icon. */
  id?: string;
  params?: string;
  path?: string;
  fontColor?: number;
  fontSize?: number;
  enableBold?: boolean;
  isOutline?: boolean;
  isShadow?: boolean;
}

const BOX = 56;
const OUTLINE = { color: 0x3a2a35, width: 4 };
const SHADOW = { color: 0x3a2a35, x: 0, y: -4 };

/**
 * Shows one gain and then ends itself: `init` fills in the icon and text and starts the clip,
 * whose "END" event leads to `onFinished`.
 */
export class CommonItemFloatAnim extends Component {
  icon!: Need<Sprite>;
  label!: Need<Label>;
  animation!: Need<ClipPlayer>;
  private callback: (() => void) | undefined;

  override onLoad(): void {
    this.animation.events.on('END', this.onFinished, this);
  }

  /**
   * An `id` takes precedence over `path`. A quantity of 5 gives the text "+5".
   */
  init(gain: Gain, callback?: () => void): void {
    const { label } = this;
    this.callback = callback;
    if (gain.id) showItemPicture(this.icon, BOX, gain.id, gain.params);
    else showIcon(this.icon, BOX, gain.path);
    label.text = `+${gain.quantity}`;
    // Compared with undefined because 0 is a valid colour, black. A font size of 0, however,
    // leaves the label's size as it is.
    if (gain.fontColor !== undefined) label.node.color = gain.fontColor;
    if (gain.fontSize) label.size = gain.fontSize;
    // Bold, outline and shadow are switched off if the gain doesn't ask for them, whereas colour
    // and size keep their present values.
    label.bold = gain.enableBold ?? false;
    label.outline = gain.isOutline ? OUTLINE : undefined;
    label.shadow = gain.isShadow ? SHADOW : undefined;
    this.animation.play();
  }

  private onFinished(): void {
    // Called before the node is destroyed, so the callback still finds it.
    this.callback?.();
    this.node.destroy();
  }
}
