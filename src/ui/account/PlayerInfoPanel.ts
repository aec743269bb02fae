// The player's level and account, with buttons for the services of the platform.
import { Define } from '../../core/Define';
import { GlobalEvent } from '../../core/GlobalEvent';
import { settings } from '../../core/settings';
import { Utils } from '../../core/Utils';
import { DataMgrWithServer } from '../../data/DataMgrWithServer';
import type { Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { Label } from '../../engine/visuals/Label';
import type { ProgressBar } from '../../engine/widgets/ProgressBar';
import { askToRepair } from '../dialogs/askToRepair';
import { UiComponent } from '../UiComponent';
import { UiMgr } from '../UiMgr';

/** Seconds between two manual uploads of the save. */
const ARCHIVE_PAUSE = 60;
/**
 * Compared with the highest unlocked stage, so stage 3 means that chapter two has been passed.
 */
const GIFT_CODES_FROM_STAGE = 3;

/** Buttons and rows that only some platforms or accounts have. */
export interface PlatformParts {
  joinGroup: Node;
  customerService: Node;
  customerRepair: Node;
  userPolicy: Node;
  serverArchive: Node;
  redeemCode: Node;
  bindAccount: Node;
  changeAccount: Node;
  userId: Node;
}

/**
 * What the platform supports is read once in `onLoad`. Level, experience and stage are refreshed
 * at each opening, and the account row also when binding succeeds while the panel exists.
 */
export class PlayerInfoPanel extends UiComponent {
  nameLabel!: Need<Label>;
  levelLabel!: Need<Label>;
  expBar!: Need<ProgressBar>;
  expLabel!: Need<Label>;
  recordLabel!: Need<Label>;
  idLabel!: Need<Label>;
  parts!: Need<PlatformParts>;
  /**
   * Server time of the last upload request. Negative infinity lets the first one through, since
   * the difference is then infinite. The value outlasts closing as long as the panel is cached.
   */
  private lastArchive = Number.NEGATIVE_INFINITY;

  private get platform() {
    return Utils.getRootModel('PlatformUtils')!;
  }

  private get dataMgr() {
    return Utils.getRootModel('DataMgr')!;
  }

  /**
   * With `DataMgrWithServer` its own flag decides, and an unset flag means no guest. Otherwise the
   * platform is asked.
   */
  private get isGuest(): boolean {
    const { dataMgr } = this;
    return dataMgr instanceof DataMgrWithServer ? !!dataMgr.isGuestAccount : this.platform.isGuestAccount();
  }

  override onLoad(): void {
    const { platform, parts, dataMgr } = this;
    parts.joinGroup.active = platform.isSupportJoinGroup();
    parts.customerService.active = platform.isSupportCustomerService();
    parts.customerRepair.active = platform.isSupportCustomerRepair();
    parts.userPolicy.active = platform.isSupportUserPolicy();
    parts.serverArchive.active = platform.isSupportServerArchive();
    parts.redeemCode.active = platform.isSupportRedeemCode();
    const userId = dataMgr.getUserId();
    // User ID and resource version on separate lines; a missing one leaves no blank line. With
    // neither, the text is empty and the row is hidden below.
    this.idLabel.text = [userId && `用户ID：${userId}`, dataMgr.resourceVersion].filter(Boolean).join('\n');
    parts.userId.active = this.idLabel.text !== '';
    GlobalEvent.on('SERVER_BIND_ACCOUNT_SUCCESS', this.refreshAccount, this);
  }

  override onDestroy(): void {
    GlobalEvent.offOwner(this);
  }

  override onInit(): void {
    const player = Utils.getRootModel('PlayerMgr')!;
    const share = player.getExpPercent();
    this.levelLabel.text = `${player.level}`;
    this.expBar.progress = share;
    // Rounded down, so that 100 doesn't appear before the level is full: a share of 0.999 shows
    // 99.
    this.expLabel.text = `${Math.floor(share * 100)}`;
    this.recordLabel.text = `已到达第${this.stage}章`;
    this.refreshAccount();
  }

  /**
   * Binding is offered only to guests, and both buttons need a platform with login. Changing
   * accounts must also be supported.
   */
  private refreshAccount(): void {
    const { platform, parts, isGuest } = this;
    const hasLogin = platform.isSupportLogin();
    this.nameLabel.text = isGuest ? '游客' : '玩家';
    parts.bindAccount.active = hasLogin && isGuest;
    parts.changeAccount.active = hasLogin && platform.isSupportChangeAccount();
  }

  openSettingPanel(button: Node): void {
    // The button's world position becomes the point from which a scaled panel grows.
    UiMgr.openPanel('SettingPanel', { rawPosition: button.toWorld(), zIndex: Define.UI_POP_PANEL_ZINDEX });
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
    askToRepair(this.node.zIndex + 1);
  }

  openCustomersService(): void {
    UiMgr.openDialogTip({ content: `客服邮箱:\n${settings.supportMail}`, zIndex: this.node.zIndex + 1 });
  }

  /** Highest unlocked main stage. */
  private get stage(): number {
    // Without an `AdventureMgr` the stage counts as 1, which keeps gift codes locked.
    return Utils.getRootModel('AdventureMgr')?.curr_stage ?? 1;
  }

  openGameGiftCodePanel(): void {
    const zIndex = this.node.zIndex + 1;
    // Both panels open one layer above this one, so that they aren't covered by it.
    if (this.stage >= GIFT_CODES_FROM_STAGE) UiMgr.openPanel('ExchangeGameGiftPanel', { zIndex });
    else UiMgr.openDialogTip({ content: '通关第二章后解锁兑换码功能', zIndex });
  }

  openUserAgreement(): void {
    this.platform.openUserProtocol();
  }

  openPrivacyPolicy(): void {
    this.platform.openPrivacyProtocol();
  }

  serverArchive(): void {
    const now = this.platform.getServerTime();
    const refusal = this.findArchiveRefusal(now);
    if (refusal) {
      Utils.showTip(refusal);
      return;
    }
    // Noted when the upload is requested, not when it succeeds, so an upload without an answer
    // also starts the pause. The success tip appears only when the receiver of the event calls
    // back.
    this.lastArchive = now;
    GlobalEvent.emit('SERVER_ARCHIVE', () => Utils.showTip('数据云存档成功'));
  }

  /**
   * Guest and stand-alone refusals come first, because waiting wouldn't help there.
   */
  private findArchiveRefusal(now: number): string | undefined {
    const { dataMgr } = this;
    if (this.isGuest) return '绑定帐号以后才能使用云存档功能';
    if (dataMgr instanceof DataMgrWithServer && dataMgr.isStandAlone) return '单机模式下无法云存档';
    // Exactly 60 seconds is still refused: after an upload at 100, a try at 160 fails and one at
    // 161 passes.
    return now - this.lastArchive <= ARCHIVE_PAUSE ? '手动存档需间隔1分钟，请稍后重试' : undefined;
  }

  /**
   * Copies the bare ID, without the prefix and version that the label shows. Without an ID nothing
   * happens.
   */
  onPressedUserId(): void {
    const id = this.dataMgr.getUserId();
    if (id) this.platform.copyContentToClipboard(id);
  }
}
