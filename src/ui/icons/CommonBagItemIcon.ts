// Item icon of the bag. Can be selected; equipment shows its level, and a glow if it is rare.
import type { IconType } from '../../core/GameEnum';
import { Utils } from '../../core/Utils';
import type { Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import { showChosen } from '../visual/showChosen';
import { AmountIcon } from './AmountIcon';
import type { IconOptions, IconRecord } from './IconBase';

const SHORT_FROM = 1000;
const EQUIPMENT = 'equipment';

export class CommonBagItemIcon extends AmountIcon {
  selectNode!: Need<Node>;

  override init(iconType: IconType, data: IconRecord, options?: IconOptions): void {
    super.init(iconType, data, options);
    // An icon from the pool may still be marked as selected.
    this.unactiveSytle();
    // Other items pass undefined, which removes a glow left from an earlier use.
    this.glow?.show(
      data.id === EQUIPMENT ? Utils.getRootModel('EquipmentMgr')!.getEquipmentConfigId(data.equipId ?? '') : undefined,
    );
  }

  /**
   * Equipment of level 3 reads "lv 3". A level or quantity that is zero or missing gives an empty
   * text, which hides the amount.
   */
  updateQuantity(): void {
    const { id, quantity = 0, level } = this.data ?? {};
    if (id === EQUIPMENT) this.showAmount(level ? `lv ${level}` : '');
    else this.showAmount(quantity ? Utils.getNumStrWithUnit(quantity, 1, SHORT_FROM) : '');
  }

  activeSytle(): void {
    showChosen(this.selectNode);
  }

  unactiveSytle(): void {
    this.selectNode.active = false;
  }

  /**
   * Hands over the icon itself in place of the options, so the receiver can select it through
   * `activeSytle`.
   */
  override onPressed(): void {
    if (this.data) this.pressedCallback?.(this.data, this);
  }
}
