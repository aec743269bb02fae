import { Define } from '../core/Define';
import { ItemId } from '../core/GameEnum';
import { GlobalEvent } from '../core/GlobalEvent';
import type { ItemRecord } from '../core/helpers/lists';
import { Utils } from '../core/Utils';
import { ui } from '../core/ui';

/**
 * For an item that the player can't afford: opens a way to get more of it or, if there is none yet, shows a message.
 */
export function openItemAccess(item: ItemRecord): void {
  const items = Utils.getRootModel('ItemMgr')!;
  const isOffered = item.id === ItemId.COIN && Utils.getRootModel('ShopMgr')?.canExchangeCoin();
  if (isOffered) ui.openPanel('ExchangeCoinPanel', { isUnasked: true, zIndex: Define.UI_TIP_ZINDEX + 1 });
  else if (items.getOpenAccess(item.id).length === 0) {
    ui.showTip(items.tellShort(item));
    GlobalEvent.emit('NO_ITEM_ACCESS');
  } else {
    // Above the current panel, but below the tips and the guide.
    const zIndex = Utils.clamp(ui.topZIndex() + 1, Define.UI_POP_PANEL_ZINDEX, Define.UI_TIP_ZINDEX + 1);
    ui.openPanel('ItemAccessPanel', { ...item, zIndex });
  }
}
