import { Define } from '../core/Define';
import { ItemId } from '../core/GameEnum';
import type { ItemRecord } from '../core/helpers/lists';
import { Utils } from '../core/Utils';
import { ui } from '../core/ui';

export function openItemAccess(item: ItemRecord): void {
  const isOffered = item.id === ItemId.COIN && Utils.getRootModel('ShopMgr')?.canExchangeCoin();
  if (isOffered) ui.openPanel('ExchangeCoinPanel', { zIndex: Define.UI_TIP_ZINDEX + 1 });
  else {
    // Above whatever asks for more, and below the tips and the guide.
    const zIndex = Utils.clamp(ui.topZIndex() + 1, Define.UI_POP_PANEL_ZINDEX, Define.UI_TIP_ZINDEX + 1);
    ui.openPanel('ItemAccessPanel', { ...item, zIndex });
  }
}
