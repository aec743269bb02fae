// Dialog that asks for consent to the privacy policy. Refusing ends the game.
import { load } from '../../engine/bundles';
import { Component } from '../../engine/component';
import { director } from '../../engine/director';
import { host } from '../../engine/host/host';
import { log } from '../../engine/log';
import { isOnPhone } from '../phone/common/phone';
import { HuaWeiManager } from '../phone/HuaWeiManager';
import { consent } from './consent';
import { QV_GlobalConfig } from './QV_GlobalConfig';

export class YinSiTiShiView extends Component {
  private isLoading = false;

  /** Opens the policy in the phone's browser, or inside the game if there is no phone. */
  openUserPolicy(): void {
    if (!isOnPhone()) {
      this.openPage('加载隐私协议内部页面失败');
      return;
    }
    const { Privacy_Policy_QV, Privacy_Policy_LM } = QV_GlobalConfig;
    const url = QV_GlobalConfig.isQVPrivacy() ? Privacy_Policy_QV : Privacy_Policy_LM;
    log.info('打开隐私政策链接：', url);
    host().openUrl(url);
  }

  openChildrenStatement(): void {
    this.openPage('加载隐私协议内部页面2失败');
  }

  refuse(): void {
    director.end();
  }

  agree(): void {
    consent.give();
    HuaWeiManager.getInstance().addYinSiTiShiSuccess();
    this.node.active = false;
  }

  private openPage(failure: string): void {
    if (this.isLoading) return;
    this.isLoading = true;
    load(this, 'yinsi', 'yinsi/yinsi_neizhi', 'prefab', (error, page) => {
      this.isLoading = false;
      if (page) this.node.parent!.attach(page());
      else log.error(failure, error?.message);
    });
  }
}
