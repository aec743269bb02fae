// Platform functions: links, login, ads, vibration and so on. This base class supports nothing; each platform overrides
// what it offers.
import { Define } from '../core/Define';
import { SceneName } from '../core/GameEnum';
import { LogicTimer } from '../core/LogicTimer';
import { settings } from '../core/settings';
import { ui } from '../core/ui';
import { director } from '../engine/director';
import { log } from '../engine/log';
import { page } from '../engine/page';
import { GameClock } from './GameClock';

/**
 * Ties page and game events to what the game does on the current platform, and answers questions
 * about that platform with cautious defaults. `onLoad` connects the events to methods that a
 * subclass may override, so a platform changes the reaction without touching the wiring. Hiding
 * the page saves, showing it checks the timers. A play-time check that falls due outside the main
 * scene is remembered in a flag until that scene has opened. The remaining methods mostly return
 * false or undefined, or do nothing, so callers must cope with a missing feature.
 */
export const FORCE_LOGOUT_TEXT =
  '【防沉迷提示】您当前的账号已绑定实名信息，根据监管要求，您将执行以下防沉迷策略：周五、周六、周日和法定节假日，每日20时-21时向未成年人提供1小时网络游戏服务，其他时间均不得以任何形式向未成年人提供网络游戏服务';

export class PlatformUtils extends GameClock {
  needCheckAntiAddiction = false;

  /**
   * An override must call `super.onLoad()`, or saving on hide and the play-time checks are lost.
   * The node has to outlast a scene change, because `needCheckAntiAddiction` is set in one scene
   * and used in another.
   */
  override onLoad(): void {
    director.persist(this.node);
    page.on('hide', this.onHide, this);
    page.on('show', this.onShow, this);
    this.on('ANTI_ADDICTIONFOECE_LOGOUT', this.forceLogout);
    this.on('ANTI_ADDICTION_ERR', this.onAntiAddictionErr);
    this.on('MAIN_SCENE_OPEN_OVER', this.onOpenMainScene);
    this.on('ON_PRESSED_BACK', this.onExitGame);
    this.on('TALENT_GUIDE_END', this.showAppStoreReview);
  }

  override onDestroy(): void {
    // Removes both listeners that `onLoad` registered with this object as owner; otherwise the
    // page could still call a destroyed component.
    page.offOwner(this);
    super.onDestroy();
  }

  private onHide(): void {
    // Sent before saving, so that changes which listeners make at once are still included.
    this.emit('ON_GAME_HIDE');
    // Save now: the page may be closed before the next frame.
    this.DataMgr?.saveChangedModules();
  }

  private onShow(): void {
    this.emit('ON_GAME_SHOW');
    // Browsers may slow down or suspend timers of a hidden page, so some can be overdue by now.
    LogicTimer.checkTimers();
  }

  // URLs

  getAccountSaveKey(): string {
    return 'miniAccount';
  }

  /**
   * The time, redeem and notice URLs are all built on this, so one override moves the three
   * together.
   */
  getServerHost(): string {
    return settings.serverHost;
  }

  /**
   * Supplies the address that `GameClock` asks for the time. It is requested only on platforms
   * whose `isSupportServerTime()` returns true.
   */
  getServerTimeUrl(): string {
    return `${this.getServerHost()}/time`;
  }

  getRedeemCodeUrl(): string {
    return `${this.getServerHost()}/redeem`;
  }

  getNoticeListUrl(): string {
    return `${this.getServerHost()}/noticeList`;
  }

  /**
   * The document pages below all open through here, so a platform with its own browser needs to
   * override only this method. The index lies 2 above `UI_MAX_ZINDEX`.
   */
  startBrowser(url: string, title = ''): void {
    ui.openPanel('BrowserPanel', { url, title, zIndex: Define.UI_MAX_ZINDEX + 2 });
  }

  openUserProtocol(): void {
    this.startBrowser(settings.userProtocolUrl, '用户协议');
  }

  openPrivacyProtocol(): void {
    this.startBrowser(settings.privacyProtocolUrl, '隐私政策');
  }

  openSystemPriority(): void {
    this.startBrowser(settings.systemPriorityUrl, '系统权限');
  }

  openSdkList(): void {
    this.startBrowser(settings.sdkListUrl, '第三方SDK列表');
  }

  openUserInfoCollect(): void {
    this.startBrowser(settings.userInfoCollectUrl, '个人信息收集清单');
  }

  // Play-time limits for minors

  forceLogout(): void {
    // Opening the dialog ends nothing yet; the game ends when the confirm callback runs, through
    // the platform's own `exitGame` if it has one.
    ui.openPanel('ForceLogoutDialog', { content: FORCE_LOGOUT_TEXT, confirmCallback: () => this.exitGame() });
  }

  onAntiAddictionErr(isDue: unknown): void {
    if (!isDue) return;
    // Outside the main scene the check waits for `onOpenMainScene`. Several events before that
    // lead to a single check, since the flag only says that one is due.
    if (director.scene === SceneName.MAIN) this.checkAntiAddiction();
    else this.needCheckAntiAddiction = true;
  }

  onOpenMainScene(): void {
    if (!this.needCheckAntiAddiction) return;
    // Cleared before the check, so that a request arriving while it runs isn't wiped out.
    this.needCheckAntiAddiction = false;
    this.checkAntiAddiction();
  }

  checkAntiAddiction(): void {}

  exitGame(): void {
    director.end();
  }

  // Device info and supported features

  getGameId(): number {
    return settings.gameId;
  }

  getGamePath(): string {
    return String(this.getGameId());
  }

  getGameVersion(): string {
    return '0.0.1';
  }

  getChannelId(): string {
    return 'none';
  }

  getRandomQQGroup(): string {
    return settings.playerGroup;
  }

  getDeviceId(): string | undefined {
    return undefined;
  }

  getHotUpdateStoragePath(): string | undefined {
    return undefined;
  }

  /**
   * True because this class starts no SDK that a caller would have to wait for.
   */
  isSdkInited(): boolean {
    return true;
  }

  isSupportReGeng(): boolean {
    return false;
  }

  checkCanReGeng(callback: (can: boolean) => void): void {
    // Answers before the method returns, so a caller must have ready whatever its callback uses.
    callback(false);
  }

  isSupportLogin(): boolean {
    return false;
  }

  isSupportChangeAccount(): boolean {
    return false;
  }

  isSupportServerArchive(): boolean {
    return false;
  }

  isSupportRedeemCode(): boolean {
    return false;
  }

  isSupportNotice(): boolean {
    return false;
  }

  isSupportPrivacy(): boolean {
    return false;
  }

  isSupportJoinGroup(): boolean {
    return false;
  }

  isSupportCustomerService(): boolean {
    return false;
  }

  isSupportCustomerRepair(): boolean {
    return false;
  }

  isSupportMoreGame(): boolean {
    return false;
  }

  isSupportHotGame(): boolean {
    return false;
  }

  isSupportRecommendGame(): boolean {
    return false;
  }

  isSupportExcitationAd(): boolean {
    return false;
  }

  supportNavigate(): boolean {
    return false;
  }

  /**
   * Unlike the feature flags above, this is true by default; a platform without it must override
   * it with false.
   */
  isSupportUserPolicy(): boolean {
    return true;
  }

  isGuestAccount(): boolean {
    return true;
  }

  isRealNamed(): boolean {
    return false;
  }

  getOpenId(): string | undefined {
    return undefined;
  }

  getLoginCode(): string | undefined {
    return undefined;
  }

  getClipboardData(): string | undefined {
    return undefined;
  }

  getAdUnitId(_name?: string): string | undefined {
    return undefined;
  }

  reportEvent(name: string, parameters?: unknown): void {
    log.info('--reportEvent:', name, parameters);
  }

  log(text: string): void {
    log.info(text);
  }

  // Not supported by default
  setUserId(_id: string): void {}
  setPersonalizedAds(_allowed: number): void {}
  autoLogin(): void {}
  bindAccount(): void {}
  changeAccount(): void {}
  jumpToAppStore(): void {}
  showAppStoreReview(): void {}
  joinGroup(): void {}
  openMoreGame(): void {}
  navigateToOtherProgram(_target?: unknown): void {}
  customsRepairClient(): void {}
  setClipboardData(_text: string): void {}
  copyContentToClipboard(_text: string): void {}
  showToast(_text: string): void {}
  showLoading(_text?: string): void {}
  hideLoading(): void {}
  vibrateShort(): void {}
  vibrateLong(): void {}
  queryUserInfo(): void {}
  openIdentifyProtocol(): void {}
  /**
   * Runs on `ON_PRESSED_BACK`, so by default that event has no effect here. `exitGame` is the
   * method that ends the game.
   */
  onExitGame(): void {}
  saveContentToFile(_content: string, _fileName: string): void {}
  /**
   * Drops its arguments, whereas `log` and `reportEvent` write to the engine's log.
   */
  error(..._parts: unknown[]): void {}
}
