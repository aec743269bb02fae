// The game's clock and what it asks of the phone around it. The answers here are those of a phone that offers nothing;
// each platform has a class of its own that overrides what it can do.
import { BaseModule } from '../core/BaseModule';
import { Define } from '../core/Define';
import { SceneName } from '../core/GameEnum';
import { LogicTimer } from '../core/LogicTimer';
import { settings } from '../core/settings';
import { Utils } from '../core/Utils';
import { ui } from '../core/ui';
import { director } from '../engine/director';
import { log } from '../engine/log';
import { page } from '../engine/page';
import type { DataMgr } from './DataMgr';
import { type Answer, NetworkUtils } from './NetworkUtils';

/** How long the device's clock is trusted after a synchronisation. */
const LONGEST_TRUST = 600;
/** How far the clock of an answer may be off. */
const ANSWER_TOLERANCE = 60;

export const FORCE_LOGOUT_TEXT =
  '【防沉迷提示】您当前的账号已绑定实名信息，根据监管要求，您将执行以下防沉迷策略：周五、周六、周日和法定节假日，每日20时-21时向未成年人提供1小时网络游戏服务，其他时间均不得以任何形式向未成年人提供网络游戏服务';

const two = (value: number) => Utils.transFixedNum(value, 2);

export class PlatformUtils extends BaseModule {
  /** Trusted time at the last synchronisation, and the device's clock at that moment; whole seconds. */
  startServerTime: number | undefined;
  startClientTime = 0;
  /** The next synchronisation asks the public time service. */
  useInternetTime = false;
  isLoadingServerTime = false;
  needCheckAntiAddiction = false;
  private failedSyncs = 0;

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
    page.offOwner(this);
    super.onDestroy();
  }

  get DataMgr(): DataMgr | undefined {
    return Utils.getRootModel('DataMgr');
  }

  private onHide(): void {
    this.emit('ON_GAME_HIDE');
    // The page may be closed before its next frame.
    this.DataMgr?.saveChangedModules();
  }

  private onShow(): void {
    this.emit('ON_GAME_SHOW');
    LogicTimer.checkTimers();
  }

  // The clock

  isSupportServerTime(): boolean {
    return false;
  }

  isServerTimeLoaded(): boolean {
    return !this.isSupportServerTime() || this.startServerTime !== undefined;
  }

  loadServerTime(): void {
    if (!this.isSupportServerTime()) {
      this.emit('ON_SERVER_TIME_LOADED');
      return;
    }
    if (this.isLoadingServerTime) return;
    if (this.useInternetTime && Define.INTERNET_TIME_URL) this.requestRealServerTime();
    else this.requestGameServerTime();
  }

  setStartServerTime(seconds: number): void {
    this.startServerTime = seconds;
    this.startClientTime = this.getClientTime();
    this.failedSyncs = 0;
    this.emit('ON_SERVER_TIME_LOADED');
  }

  requestRealServerTime(): void {
    this.requestTime(Define.INTERNET_TIME_URL, (answer) => {
      const milliseconds = Number((answer.data as { t?: unknown } | undefined)?.t);
      if (milliseconds > 0) this.setStartServerTime(Math.floor(milliseconds / 1000));
      else this.onServerTimeFailed();
    });
  }

  private requestGameServerTime(): void {
    this.requestTime(this.getServerTimeUrl(), (answer) => {
      const time = Number(answer.time);
      if (time > 0 && NetworkUtils.isSigned(answer, 'time')) return this.setStartServerTime(time);
      Utils.showTip('网络连接错误，正在重新连接');
      this.loadServerTimeAgain();
    });
  }

  private requestTime(url: string, onAnswer: (answer: Answer) => void): void {
    this.isLoadingServerTime = true;
    const fail = () => this.onServerTimeFailed();
    const done = (text: string) => {
      this.isLoadingServerTime = false;
      onAnswer(NetworkUtils.readAnswer(text));
    };
    NetworkUtils.sendXhrGet(url, Define.SERVER_RESPONSE_TIME_OUT, done, fail, fail);
  }

  private onServerTimeFailed(): void {
    Utils.showTip('同步网络时间失败，时间相关功能将受到影响');
    this.useInternetTime = !this.useInternetTime;
    this.loadServerTimeAgain();
  }

  /** The other source is asked at once; when both have failed, they are left in peace for a while. */
  private loadServerTimeAgain(): void {
    // Still on its way, or whoever reads the clock meanwhile would ask once more.
    this.isLoadingServerTime = true;
    this.failedSyncs++;
    if (this.failedSyncs % 2 === 1) this.scheduleOnce(this.tryServerTimeAgain);
    else LogicTimer.startTimer(this.tryServerTimeAgain, this, Define.SERVER_RESPONSE_TIME_OUT);
  }

  private tryServerTimeAgain(): void {
    this.isLoadingServerTime = false;
    this.loadServerTime();
  }

  /** The game's clock, in whole seconds: countdowns, production, the change of days. */
  getServerTime(): number {
    return Math.floor(this.getServerHighPrecisionTime() / 1000);
  }

  getServerHighPrecisionTime(): number {
    return Math.max(this.readClock(), 1000 * (this.DataMgr?.resourceVersionTime || 0));
  }

  private readClock(): number {
    const now = this.getClientHighPrecisionTime();
    if (!this.isSupportServerTime()) return now;
    if (this.startServerTime === undefined) {
      this.loadServerTime();
      return now;
    }
    const passed = now / 1000 - this.startClientTime;
    // Below 0: the device's clock was set back.
    if (passed < 0 || passed >= LONGEST_TRUST) this.loadServerTime();
    return 1000 * (this.startServerTime + Utils.clamp(passed, 0, LONGEST_TRUST));
  }

  /** For signed answers: an old one could be sent again. */
  isAboutNow(seconds: unknown): boolean {
    return Math.abs(Number(seconds) - this.getServerTime()) <= ANSWER_TOLERANCE;
  }

  getClientTime(): number {
    return Utils.getUnxTimestamp();
  }

  getClientHighPrecisionTime(): number {
    return Utils.getTimestamp();
  }

  // Dates, by the game's clock in the device's time zone

  getDateTime(): Date {
    return new Date(this.getServerTime() * 1000);
  }

  /** 20260105 on the fifth of January 2026. */
  getDateNumber(): number {
    const date = this.getDateTime();
    return date.getFullYear() * 10000 + (date.getMonth() + 1) * 100 + date.getDate();
  }

  getTodayLeftTime(): number {
    return this.getDateLeftTime(this.getDateNumber());
  }

  /** 09_05_00 */
  getTimeNumber(): string {
    const date = this.getDateTime();
    return [date.getHours(), date.getMinutes(), date.getSeconds()].map(two).join('_');
  }

  getDateByTimestamp(seconds: number): string {
    const date = new Date(seconds * 1000);
    return `${date.getFullYear()}年${two(date.getMonth() + 1)}月${two(date.getDate())}日`;
  }

  /** Seconds until the end of that day. */
  getDateLeftTime(dateNumber?: number): number {
    return dateNumber ? this.secondsUntil(dateNumber, 1) : 0;
  }

  /** Seconds until that day begins. */
  getDateDisTime(dateNumber?: number): number {
    return dateNumber ? this.secondsUntil(dateNumber, 0) : 0;
  }

  private secondsUntil(dateNumber: number, daysLater: number): number {
    const [year, month, day] = splitDate(dateNumber);
    return Math.ceil(new Date(year, month - 1, day + daysLater).getTime() / 1000 - this.getServerTime());
  }

  /** 2026.1.5 */
  translateDateNum(dateNumber: number): string {
    return splitDate(dateNumber).join('.');
  }

  /** The device's date some days ago, as 2026/01/05. */
  getBeforeDate(days: number): string {
    const date = new Date(this.getClientHighPrecisionTime());
    date.setDate(date.getDate() - days);
    return `${date.getFullYear()}/${two(date.getMonth() + 1)}/${two(date.getDate())}`;
  }

  // Addresses

  getAccountSaveKey(): string {
    return 'miniAccount';
  }

  getServerHost(): string {
    return settings.serverHost;
  }

  getServerTimeUrl(): string {
    return `${this.getServerHost()}/time`;
  }

  getRedeemCodeUrl(): string {
    return `${this.getServerHost()}/redeem`;
  }

  getNoticeListUrl(): string {
    return `${this.getServerHost()}/noticeList`;
  }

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

  // Rules for the play time of minors

  forceLogout(): void {
    ui.openPanel('ForceLogoutDialog', { content: FORCE_LOGOUT_TEXT, confirmCallback: () => this.exitGame() });
  }

  onAntiAddictionErr(isDue: unknown): void {
    if (!isDue) return;
    if (director.scene === SceneName.MAIN) this.checkAntiAddiction();
    else this.needCheckAntiAddiction = true;
  }

  onOpenMainScene(): void {
    if (!this.needCheckAntiAddiction) return;
    this.needCheckAntiAddiction = false;
    this.checkAntiAddiction();
  }

  checkAntiAddiction(): void {}

  exitGame(): void {
    director.end();
  }

  // What this phone is and can do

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

  isSdkInited(): boolean {
    return true;
  }

  isSupportReGeng(): boolean {
    return false;
  }

  checkCanReGeng(callback: (can: boolean) => void): void {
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

  // Nothing happens on a phone that offers none of these.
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
  onExitGame(): void {}
  saveContentToFile(_content: string, _fileName: string): void {}
  error(..._parts: unknown[]): void {}
}

function splitDate(dateNumber: number): [year: number, month: number, day: number] {
  return [Math.floor(dateNumber / 10000), Math.floor(dateNumber / 100) % 100, dateNumber % 100];
}
