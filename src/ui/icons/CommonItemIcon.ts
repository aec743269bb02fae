// Item icon for rewards and goods.
import { Utils } from '../../core/Utils';
import { parseNames } from '../../data/cells';
import { AmountIcon } from './AmountIcon';

const SHORT_FROM = 10000;
const ENDLESS = { text: '∞', scale: 1.3 };

export class CommonItemIcon extends AmountIcon {
  /**
   * Params are entries of the form name;value. An entry such as "isInfinite;1" shows ∞ in place of
   * the quantity; otherwise zero hides the amount.
   */
  updateQuantity(): void {
    const { quantity = 0, params } = this.data ?? {};
    const [, isEndless] =
      parseNames(params)
        .map((entry) => entry.split(';'))
        .find(([name]) => name === 'isInfinite') ?? [];
    // Set in both cases, since a reused icon may still have the larger scale of ∞.
    this.amountLabel.node.scale = isEndless ? ENDLESS.scale : 1;
    if (isEndless) this.showAmount(ENDLESS.text);
    else this.showAmount(quantity ? Utils.getNumStrWithUnit(quantity, 1, SHORT_FROM) : '');
  }
}
