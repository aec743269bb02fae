// Privacy settings: links to policies and data lists, and consent to personalised ads.
import { Utils } from '../../core/Utils';
import type { Need } from '../../engine/component';
import type { Toggle } from '../../engine/widgets/Toggle';
import { UiComponent } from '../UiComponent';
import { UiMgr } from '../UiMgr';

/**
 * The setting itself is the only state: the toggle is read from it at each opening, and each press
 * writes straight back without a confirm step.
 */
export class PrivacySettingPanel extends UiComponent {
  personalizedAdsToggle!: Need<Toggle>;

  private get platform() {
    return Utils.getRootModel('PlatformUtils')!;
  }

  private get setting() {
    return Utils.getRootModel('PlayerSetting')!;
  }

  override onOpened(): void {
    // An unset value counts as off, just like 0.
    this.personalizedAdsToggle.checked = !!this.setting.personalizedAds;
  }

  onPressedPersonalizedAds(isOn: boolean): void {
    // Stored as 1 or 0, not as a boolean.
    this.setting.personalizedAds = isOn ? 1 : 0;
  }

  openPrivacyProtocol(): void {
    this.platform.openPrivacyProtocol();
  }

  openUserProtocol(): void {
    this.platform.openUserProtocol();
  }

  openSdkList(): void {
    this.platform.openSdkList();
  }

  openSystemPriority(): void {
    this.platform.openSystemPriority();
  }

  openUserInfoCollect(): void {
    this.platform.openUserInfoCollect();
  }

  openUserInfoPanel(): void {
    // One layer higher, so that the user info appears above this panel, which stays open beneath
    // it.
    UiMgr.openPanel('UserInfoPanel', { zIndex: this.node.zIndex + 1 });
  }
}
