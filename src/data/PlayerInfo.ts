// What the panel about the player shows and does, without its looks.
import { Define } from '../core/Define';
import { GlobalEvent } from '../core/GlobalEvent';
import { settings } from '../core/settings';
import { Utils } from '../core/Utils';
import { ui } from '../core/ui';
import type { Point } from '../engine/node';
import { DataMgrWithServer } from './DataMgrWithServer';
import { currentStage } from './neighbours';

/** Seconds between two uploads by hand. */
const ARCHIVE_PAUSE = 60;
/**
 * The tip for lower stages tells the player to clear chapter 2, so this number and that text must
 * change together.
 */
const GIFT_CODES_FROM_STAGE = 3;

export class PlayerInfo {
  /**
   * Server time of the last accepted upload, kept in memory only. Starting at minus infinity makes
   * the first difference infinite, so the pause can't block the first upload.
   */
  private lastArchive = Number.NEGATIVE_INFINITY;

  /** `zIndex` of the panel: what it opens lies one above. */
  constructor(private readonly zIndex: number) {}

  private get platform() {
    return Utils.getRootModel('PlatformUtils')!;
  }

  private get dataMgr() {
    return Utils.getRootModel('DataMgr')!;
  }

  /** Undefined when the save manager has no server. */
  private get server(): DataMgrWithServer | undefined {
    // The `instanceof` check also narrows the type, so callers can read server fields such as
    // `isStandAlone` without a cast.
    return this.dataMgr instanceof DataMgrWithServer ? this.dataMgr : undefined;
  }

  /** Empty: there is nothing to show. */
  get userText(): string {
    const { resourceVersion } = this.dataMgr;
    // The filter drops a missing id or version, so one alone stands without an empty line, and
    // with neither the text is empty.
    return [this.dataMgr.getUserId(), resourceVersion].filter((text) => !!text).join('\n');
  }

  get level(): number {
    return Utils.getRootModel('PlayerMgr')!.level;
  }

  /** From 0 to 1; the label beside the bar shows the whole percent. */
  get expPercent(): number {
    return Utils.getRootModel('PlayerMgr')!.getExpPercent();
  }

  /** Which parts and buttons are shown. */
  get shown() {
    const { platform } = this;
    // Without login support both account buttons stay hidden, whatever the other checks say.
    const hasLogin = platform.isSupportLogin();
    return {
      joinGroup: platform.isSupportJoinGroup(),
      customerService: platform.isSupportCustomerService(),
      userPolicy: platform.isSupportUserPolicy(),
      serverArchive: platform.isSupportServerArchive(),
      redeemCode: platform.isSupportRedeemCode(),
      bindAccount: hasLogin && this.isGuest,
      changeAccount: hasLogin && platform.isSupportChangeAccount(),
      changeDeviceTip: false,
    };
  }

  /**
   * A save manager with a server decides this itself; the platform is asked only without one. The
   * bind button and the upload check both use this getter, so they agree on who is a guest.
   */
  private get isGuest(): boolean {
    return this.server ? !!this.server.isGuestAccount : this.platform.isGuestAccount();
  }

  openSettingPanel(rawPosition: Point): void {
    // Uses the common level for pop-up panels, not the one above this panel as the dialogs do.
    ui.openPanel('SettingPanel', { rawPosition, zIndex: Define.UI_POP_PANEL_ZINDEX });
  }

  joinGroup(): void {
    this.platform.joinGroup();
  }

  bindAccount(): void {
    this.platform.bindAccount();
  }

  changeAccount(): void {
    this.platform.changeAccount();
  }

  customsRepairClient(): void {
    ui.openDialog({
      content: '此操作会删除缓存的更新文件并重新下载，是否继续？',
      zIndex: this.zIndex + 1,
      // The repair runs only from this callback, so opening the dialog deletes nothing.
      confirmCallback: () => this.platform.customsRepairClient(),
    });
  }

  openCustomersService(): void {
    ui.openDialogTip({ content: `客服邮箱:\n${settings.supportMail}`, zIndex: this.zIndex + 1 });
  }

  openGameGiftCodePanel(): void {
    const zIndex = this.zIndex + 1;
    // At stage 2 the player gets the tip, at stage 3 the panel opens.
    if (currentStage() >= GIFT_CODES_FROM_STAGE) ui.openPanel('ExchangeGameGiftPanel', { zIndex });
    else ui.openDialogTip({ content: '通关第二章后解锁兑换码功能', zIndex });
  }

  openUserAgreement(): void {
    this.platform.openUserProtocol();
  }

  openPrivacyPolicy(): void {
    this.platform.openPrivacyProtocol();
  }

  /**
   * Reads the time once, so that the pause is checked against the same value that is then stored.
   * The success tip travels with the event as a callback, and it is up to the listener to call it.
   */
  serverArchive(): void {
    const now = this.platform.getServerTime();
    const refusal = this.findArchiveRefusal(now);
    if (refusal) {
      Utils.showTip(refusal);
      return;
    }
    // Set before the event goes out, so a second press during the upload is refused. Refused
    // presses return earlier and don't prolong the wait.
    this.lastArchive = now;
    GlobalEvent.emit('SERVER_ARCHIVE', () => Utils.showTip('数据云存档成功'));
  }

  /**
   * Undefined means that the upload may start. The reasons that waiting won't remove come first,
   * so a guest is told to bind the account and not to try again later.
   */
  private findArchiveRefusal(now: number): string | undefined {
    if (this.isGuest) return '绑定帐号以后才能使用云存档功能';
    if (this.server?.isStandAlone) return '单机模式下无法云存档';
    // The limit itself is still refused: after an upload at 1000, a press at 1060 gets the tip and
    // one at 1061 goes through.
    return now - this.lastArchive <= ARCHIVE_PAUSE ? '手动存档需间隔1分钟，请稍后重试' : undefined;
  }

  onPressedUserId(): void {
    const id = this.dataMgr.getUserId();
    // Without an id the clipboard keeps what it holds.
    if (id) this.platform.copyContentToClipboard(id);
  }
}
