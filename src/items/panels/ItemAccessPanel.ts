// Shows where the player can get an item.
import { IconType } from '../../core/GameEnum';
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import type { OpenParams } from '../../core/ui';
import type { Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import { openAbove } from '../../ui/openAbove';
import { UiComponent } from '../../ui/UiComponent';
import type { ItemAccess, ItemIcon } from '../types';
import { AccessItem } from './AccessItem';

/** Quantity of an icon that shows no amounts. */
const PICTURE_ONLY = -1;

export class ItemAccessPanel extends UiComponent {
  iconHolder!: Need<Node>;
  layout!: Need<Node>;
  accessItem!: Need<() => Node>;
  private icon: ItemIcon | undefined;

  override onInit({ id = '', params }: OpenParams & Partial<ItemRecord>): void {
    this.showIcon({ id, quantity: PICTURE_ONLY, params });
    this.showPlaces(Utils.getRootModel('ItemMgr')!.getOpenAccess(id));
  }

  /**
   * Clearing the field keeps a later showIcon from removing the same icon a second time.
   */
  override onClosed(): void {
    this.icon?.removeSelf();
    this.icon = undefined;
  }

  private showIcon(item: ItemRecord): void {
    // An icon from an earlier call goes first, so that the holder never has two.
    this.icon?.removeSelf();
    const tell = ({ id, params }: ItemRecord) => openAbove(this.node, 'ItemInfoPanel', { iconData: { id, params } });
    this.icon = Utils.getRootModel('ItemMgr')!.generateItemIcon(item, tell, IconType.COMMON_USE_ITEM_WIDTH);
    if (this.icon) this.iconHolder.attach(this.icon.node);
  }

  private showPlaces(places: readonly ItemAccess[]): void {
    // Rows aren't reused: each call drops the old ones and builds one for each place, in the given
    // order.
    this.layout.destroyChildren();
    for (const { text, link } of places) {
      const row = this.layout.attach(this.accessItem());
      // A place without a link passes no callback, and the row then hides its button.
      row.need(AccessItem).init(text, link ? () => this.go(link) : undefined);
    }
    // With no places at all, the whole layout is hidden.
    this.layout.active = places.length > 0;
  }

  /**
   * Hands the link over first and closes the panel afterwards. The panel closes even if there is
   * no GotoMgr to follow the link.
   */
  private go(link: string): void {
    Utils.getRootModel('GotoMgr')?.goto(link);
    this.closePanel();
  }
}
