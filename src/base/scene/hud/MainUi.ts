/*
 * Opens panels from the village's HUD and hides the two buttons whose feature the platform doesn't
 * support. The shop and sign-in handlers ask a manager first and show a tip instead while the
 * feature is locked; the other panels open without a check.
 */
import { BaseModule } from '../../../core/BaseModule';
import { Define } from '../../../core/Define';
import { Utils } from '../../../core/Utils';
import type { OpenParams } from '../../../core/ui';
import type { Need } from '../../../engine/component';
import type { Node } from '../../../engine/node';
import { UiMgr } from '../../../ui/UiMgr';

export class MainUi extends BaseModule {
  btnHotGame!: Need<Node>;
  btnExcitationAd!: Need<Node>;

  override onLoad(): void {
    const platform = Utils.getRootModel('PlatformUtils');
    // Without platform information both buttons stay hidden.
    this.btnHotGame.active = platform?.isSupportHotGame() ?? false;
    this.btnExcitationAd.active = platform?.isSupportExcitationAd() ?? false;
    // The event runs the same handler as the button, so it can't get round the unlock check.
    this.on('OPEN_SIGN_PANEL', this.onPressedSignInBtn);
  }

  openSettingPanel(): void {
    UiMgr.openPanel('SettingPanel', { zIndex: Define.UI_MAX_ZINDEX + 2 });
  }

  onPressedShopBtn(): void {
    if (Utils.getRootModel('UiUnlockMgr')?.checkUnlock('shop')) {
      UiMgr.openPanel('ShopPanel', { zIndex: Define.UI_MAX_ZINDEX });
    } else Utils.showTip('集市功能尚未解锁');
  }

  openBoxPanel(): void {
    UiMgr.openPanel('TreasureBoxPanel', { zIndex: Define.UI_MAX_ZINDEX });
  }

  onPressedSignInBtn(params: OpenParams = {}): void {
    if (Utils.getRootModel('DailySigninMgr')?.isUnlock()) {
      // `params` is spread last, so whoever sends the event can replace the default `zIndex`.
      UiMgr.openPanel('DailySignInPanel', { zIndex: Define.UI_MAX_ZINDEX, ...params });
    } else Utils.showTip('签到暂时未解锁');
  }

  openHotGame(): void {
    UiMgr.openPanel('HotGamePanel');
  }

  openExcitationPanel(): void {
    UiMgr.openPanel('ExcitationPanel');
  }

  joinGroup(): void {
    Utils.getRootModel('PlatformUtils')?.joinGroup();
  }
}
