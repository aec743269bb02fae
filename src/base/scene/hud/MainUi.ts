// What the buttons over the village open.
import type { DailySignin, Unlocks } from '../../../activities/types';
import { BaseModule } from '../../../core/BaseModule';
import { Define } from '../../../core/Define';
import { Utils } from '../../../core/Utils';
import { UiMgr } from '../../../ui/UiMgr';

export class MainUi extends BaseModule {
  override onLoad(): void {
    this.on('OPEN_SIGN_PANEL', this.onPressedSignInBtn);
  }

  openSettingPanel(): void {
    UiMgr.openPanel('SettingPanel', { zIndex: Define.UI_MAX_ZINDEX + 2 });
  }

  onPressedShopBtn(): void {
    if (Utils.findManager<Unlocks>('UiUnlockMgr')?.checkUnlock('shop')) {
      UiMgr.openPanel('ShopPanel', { zIndex: Define.UI_MAX_ZINDEX });
    } else Utils.showTip('集市功能尚未解锁');
  }

  openBoxPanel(): void {
    UiMgr.openPanel('TreasureBoxPanel', { zIndex: Define.UI_MAX_ZINDEX });
  }

  onPressedSignInBtn({ closeCallback }: { closeCallback?: () => void } = {}): void {
    if (Utils.findManager<DailySignin>('DailySigninMgr')?.isUnlock()) {
      UiMgr.openPanel('DailySignInPanel', { zIndex: Define.UI_MAX_ZINDEX, closeCallback });
    } else Utils.showTip('签到暂时未解锁');
  }

  joinGroup(): void {
    Utils.getRootModel('PlatformUtils')?.joinGroup();
  }
}
