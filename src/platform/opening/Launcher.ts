// Between the player's consent and the login scene: the opening advert, the login to the phone's account, and the
// health notice that every game has to show.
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

/** Of the health notice, in seconds. */
const FADE = 0.85;
const FADE_OUT_AFTER = 1;
const LEAVE_AFTER = 2.5;

/** Milliseconds for which the game waits for a login. With the opening advert it is less than a minute. */
const LONGEST_LOGIN = 25_000;

/** The phone wants to hear of a player before the game knows one. */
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

  /** Who does not want to log in plays all the same: nothing in the game needs the account. */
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

  /** Nobody shall look for a button to begin with. */
  private showThatItGoesOn(): void {
    const sign = this.part('Label_Loading');
    sign.active = true;
    tween(sign).to(0.5, { opacity: 150 }).to(0.5, { opacity: 255 }).forever().start();
  }

  /** By now its bundles are there, or the network is slow. */
  private openNextScene(): void {
    const filesCame = host().waitForFiles();
    const open = () => {
      filesCame();
      director.loadScene(QV_GlobalConfig.NEXT_SCENE);
    };
    loadBundles(['start', BundleName.LOGIN_SCENE], open, this);
  }
}
