/*
 * Shows the account, the real-name status and the game version, each read from the root models
 * once in `onInit`, so later changes don't appear while the panel stays open. Copying reads the
 * account afresh from the model.
 */
import { Utils } from '../../core/Utils';
import type { Need } from '../../engine/component';
import type { Label } from '../../engine/visuals/Label';
import { UiComponent } from '../UiComponent';

export class UserInfoPanel extends UiComponent {
  accountLabel!: Need<Label>;
  realNameLabel!: Need<Label>;
  gameVersionLabel!: Need<Label>;

  private get platform() {
    return Utils.getRootModel('PlatformUtils')!;
  }

  private get account(): string {
    return Utils.getRootModel('DataMgr')!.account;
  }

  override onInit(): void {
    this.accountLabel.text = this.account;
    this.realNameLabel.text = this.platform.isRealNamed() ? '已实名' : '未实名';
    this.gameVersionLabel.text = this.platform.getGameVersion();
  }

  copyAccount(): void {
    this.platform.copyContentToClipboard(this.account);
  }
}
