// From the player's consent to the login scene: splash ad, login to the phone's account and the mandatory health
// notice.
import { BundleName } from '../../core/GameEnum';
import { loadBundles } from '../../engine/bundles';
import { Component } from '../../engine/component';
import { director } from '../../engine/director';
import { host } from '../../engine/host/host';
import { log } from '../../engine/log';
import type { Node } from '../../engine/node';
import { tween } from '../../engine/tween';
import { Label } from '../../engine/visuals/Label';
import { isOnPhone } from '../phone/common/phone';
import { QV_GlobalAdMgr } from '../phone/QV_GlobalAdMgr';
import { later } from '../phone/tools/later';
import { VivoLoginPayMgr } from '../phone/vivo/VivoLoginPayMgr';
import type { JsonMissOrder, LoginUserData } from '../phone/vivo/VivoPayBean';
import { QV_GlobalConfig } from './QV_GlobalConfig';

/** Timing of the health notice, in seconds. */
const FADE = 0.85;
const FADE_OUT_AFTER = 1;
const LEAVE_AFTER = 2.5;

/** Milliseconds. Keeps the whole start under a minute, together with the splash ad. */
const LONGEST_LOGIN = 25_000;

/** Placeholder: the phone's service requires player data before the game has any. */
const USER: LoginUserData = {
  user_id: '123',
  user_name: '用户名',
  server_id: '1',
  server_name: '服务器名',
  user_level: '1',
};

export class Launcher extends Component {
  isInited = false;
  private healthLabels: Node[] = [];

  override start(): void {
    this.initLable();
  }

  initLable(): void {
    if (this.isInited) return;
    this.isInited = true;
    const { REGISTER_NUMBER, CORPORATION_NAME } = QV_GlobalConfig;
    const info = this.part('Label_Info');
    info.need(Label).text = [REGISTER_NUMBER, CORPORATION_NAME].filter(Boolean).join(' ');
    info.active = QV_GlobalConfig.SHOW_CORPORATION_NAME;
    this.part('AgeTips').active = QV_GlobalConfig.SHOW_AGE_TIPS;
    this.healthLabels = [this.part('Label_HealthTille'), this.part('Label_HealthTips')];
    for (const label of this.healthLabels) {
      label.active = QV_GlobalConfig.SHOW_JIANKANG_TIPS;
      label.opacity = 0;
    }
  }

  private part(name: string): Node {
    return this.node.findDeep(name)!;
  }

  enterGame(): void {
    this.showThatItGoesOn();
    QV_GlobalAdMgr.initCheckAndShowSplash(() => this.logIn());
  }

  /** The game starts without a login too, because nothing in it needs the account. */
  private logIn(): void {
    if (!isOnPhone()) {
      log.info('非vivo平台，直接进入游戏');
      this.loadGame();
      return;
    }
    let isGoingOn = false;
    const goOn = () => {
      if (!isGoingOn) this.loadGame();
      isGoingOn = true;
    };
    later(LONGEST_LOGIN, goOn);
    VivoLoginPayMgr.init();
    VivoLoginPayMgr.login();
    VivoLoginPayMgr.waitLogin(() => {
      VivoLoginPayMgr.setUserInfo(USER);
      VivoLoginPayMgr.onGetMissOrder(this.onGetMissOrder);
      goOn();
    }, goOn);
  }

  onGetMissOrder(orders?: JsonMissOrder): void {
    if (orders?.missOrderList?.length) log.info('缺失订单信息：', orders);
    else log.info('缺失订单信息为空');
  }

  loadGame(): void {
    this.initLable();
    if (!QV_GlobalConfig.SHOW_JIANKANG_TIPS) {
      this.openNextScene();
      return;
    }
    for (const label of this.healthLabels) {
      tween(label)
        .to(FADE, { opacity: 255 })
        .delay(FADE_OUT_AFTER - FADE)
        .to(FADE, { opacity: 0 })
        .start();
    }
    this.scheduleOnce(this.openNextScene, LEAVE_AFTER);
  }

  /** Shows a pulsing loading label, so that nobody looks for a start button. */
  private showThatItGoesOn(): void {
    const sign = this.part('Label_Loading');
    sign.active = true;
    tween(sign).to(0.5, { opacity: 150 }).to(0.5, { opacity: 255 }).forever().start();
  }

  private openNextScene(): void {
    const filesCame = host().waitForFiles();
    const open = () => {
      filesCame();
      director.loadScene(QV_GlobalConfig.NEXT_SCENE);
    };
    loadBundles(['start', BundleName.LOGIN_SCENE], open, this);
  }
}
