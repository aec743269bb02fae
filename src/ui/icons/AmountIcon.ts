// Base class of item icons with an amount in the corner, and a tag for rare offers.
import { Define } from '../../core/Define';
import type { IconType } from '../../core/GameEnum';
import type { Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { Label } from '../../engine/visuals/Label';
import { IconBase, type IconOptions, type IconRecord } from './IconBase';

const TAGS: Record<string, string> = { [Define.ITEM_TAG.LIMIT]: '限定！', [Define.ITEM_TAG.MYSTERY]: '神秘！' };

export abstract class AmountIcon extends IconBase {
  amountBg!: Need<Node>;
  amountLabel!: Need<Label>;
  tagLabel!: Need<Label>;

  /**
   * The base class must store `data` first, because `updateQuantity` takes no arguments and reads
   * it from there. A missing or unknown tag becomes an empty text, which hides the label.
   */
  override init(iconType: IconType, data: IconRecord, options?: IconOptions): void {
    super.init(iconType, data, options);
    this.tagLabel.text = TAGS[data.tag ?? ''] ?? '';
    this.tagLabel.node.active = this.tagLabel.text !== '';
    this.updateQuantity();
  }

  /**
   * Runs within `init`, before the subclass's own part of `init` continues. Implementations pass
   * their text to `showAmount`.
   */
  abstract updateQuantity(): void;

  protected showAmount(text: string): void {
    this.amountLabel.text = text;
    // An empty text hides the background too, so no bare patch is left in the corner.
    this.amountBg.active = text !== '';
  }
}
