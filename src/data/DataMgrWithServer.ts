// Save manager with a cloud save: keeps a copy on the game server and binds the account to the platform login. No
// platform uses it yet. Requests and answers are signed; an answer with a wrong signature counts as a failure.
import { Define } from '../core/Define';
import { EncryptUtils } from '../core/EncryptUtils';
import { LogicTimer } from '../core/LogicTimer';
import { store } from '../core/store';
import { Utils } from '../core/Utils';
import { type QuestionParams, ui } from '../core/ui';
import { CLEARED, DataMgr } from './DataMgr';
import { type Answer, NetworkUtils } from './NetworkUtils';

/**
 * A result above 0 means success for both platform login events below; the handlers answer 0,
 * negative numbers and NaN with a tip to try again.
 */
declare module '../core/events' {
  interface GameEvents {
    SET_LOGIN_TIP: [text: string];
    BIND_ACCOUNT_SUCCESS: [result: number];
    CHANGE_ACCOUNT_SUCCESS: [result: number];
    SERVER_BIND_ACCOUNT_SUCCESS: [];
    /** Uploads the save now; the callback runs after success. */
    SERVER_ARCHIVE: [uploaded?: () => void];
  }
}

type Fields = Record<string, string | number>;

/**
 * Has no account id in its name, so the one stored value applies to whichever account is current.
 */
const GUEST_KEY = 'isGuestAccount';
/** Debounce of uploads, in seconds. */
const UPLOAD_DELAY = 5;
/**
 * Seconds until a download that failed its check is requested again.
 */
const RETRY_DELAY = 5;

export class DataMgrWithServer extends DataMgr {
  /**
   * Decides what a retry repeats: the download if the server's version is already known, otherwise
   * the request for that version.
   */
  isServerVersionLoaded = false;
  /**
   * Server time at which the last upload started, or at which the time was loaded. The upload
   * interval counts from here.
   */
  lastServerSaveTime: number | undefined;
  /** 1 until the account is bound to a platform login. */
  isGuestAccount = 1;
  /** The player chose to play without the cloud save, until the next start. */
  isStandAlone = false;
  /**
   * Blocks all local saves from the moment `account` names the new account, because the modules
   * still hold the old account's records and would write them under the new id.
   */
  isSwitchingAccount = false;
  private serverVersion = 0;

  override onLoad(): void {
    super.onLoad();
    this.on('BIND_ACCOUNT_SUCCESS', this.onBindAccount);
    this.on('CHANGE_ACCOUNT_SUCCESS', this.onChangeAccount);
    this.on('SERVER_ARCHIVE', this.saveDataToServer);
  }

  private get now(): number {
    return this.PlatformUtils.getServerTime();
  }

  override getUserId(): string {
    const listed = Define.PLATFORM_LIST[this.platform];
    return listed ? `${listed}-${this.account}` : this.platform + this.account;
  }

  // Startup

  override onSdkInitComplete(): void {
    if (!this.hotUpdateOver || !this.PlatformUtils.isSupportLogin()) return;
    this.PlatformUtils.autoLogin();
    this.emit('SET_LOGIN_TIP', '正在登录...');
  }

  /**
   * Starts loading without waiting for the SDK, unlike the base class; here the SDK event only
   * triggers the login. The flag lets a repeated call return before it could request a second
   * account.
   */
  override onHotUpdateCheckOver(): void {
    if (this.hotUpdateOver) return;
    this.hotUpdateOver = true;
    this.PlatformUtils.loadServerTime();
    this.loadAccount();
    if (!this.account && this.PlatformUtils.getServerHost()) {
      this.requestAccount();
      return;
    }
    if (!this.account) this.initAccount();
    this.onAccountLoaded();
  }

  /**
   * Takes the stored id as it is, without the base class's format check and search for a lost
   * account. A missing id and a cleared one both become empty, which makes the caller get a new
   * account.
   */
  override loadAccount(): void {
    this.isGuestAccount = Utils.parseIntParams(store.read(GUEST_KEY)) ?? 1;
    const account = store.read(this.PlatformUtils.getAccountSaveKey()) ?? '';
    this.account = account === CLEARED ? '' : account;
  }

  /** Asks the server for a new account id; creates one locally if that fails. */
  private requestAccount(): void {
    const time = this.now;
    // Shared by both network failure callbacks and by an answer without an account or a valid
    // signature, so that startup goes on in each case.
    const make = () => {
      this.initAccount();
      this.onAccountLoaded();
    };
    const url = `${this.PlatformUtils.getServerHost()}/600?time=${time}&sig=${Utils.getSig(String(time))}`;
    const onAnswer = (text: string) => {
      const answer = NetworkUtils.readAnswer(text);
      if (!answer.account || !NetworkUtils.isSigned(answer, 'account', 'time')) return make();
      this.takeTime(answer);
      this.setAccount(String(answer.account));
      this.onAccountLoaded();
    };
    NetworkUtils.sendXhrGet(url, Define.SERVER_RESPONSE_TIME_OUT, onAnswer, make, make);
  }

  /**
   * The encode key is computed from the account id, so it has to be set before `loadData` decodes
   * anything with it.
   */
  private onAccountLoaded(): void {
    this.loadEncodeKey();
    this.loadData();
    this.PlatformUtils.setUserId(this.account);
  }

  /**
   * Guests, and platforms without a cloud save or server host, use the local save alone.
   */
  override loadData(): void {
    const isServed = this.PlatformUtils.isSupportServerArchive() && this.PlatformUtils.getServerHost() !== '';
    if (!isServed || this.isGuestAccount) {
      this.loadLocalData();
      return;
    }
    // Needed before the server answers, because `chooseSave` compares against it. The local path
    // reads it in `claimSave`.
    this.loadDataVersion();
    this.loadServerInfo();
  }

  private loadServerInfo(): void {
    this.emit('SET_LOGIN_TIP', '正在加载云存档...');
    this.requestSaveInfo(
      (answer) => this.onServerInfo(answer),
      () => this.askAfterFailure(),
    );
  }

  private onServerInfo({ version, msg, errCode }: Answer): void {
    this.isServerVersionLoaded = true;
    // A missing or unreadable version becomes 0, which can't exceed the local one, so the local
    // save is used.
    this.serverVersion = toWhole(version);
    if (!msg) {
      this.chooseSave();
      return;
    }
    // The message holds up loading until it is closed. Code 1 leads to the app store, code 2 drops
    // the stored id and starts another login, and any other code only shows the message and
    // continues.
    this.tell(String(msg), () => {
      if (errCode === 1) {
        this.PlatformUtils.jumpToAppStore();
        this.PlatformUtils.exitGame();
      } else if (errCode === 2) {
        store.remove(this.PlatformUtils.getAccountSaveKey());
        // With an empty id, `onChangeAccount` can't take the returned account for the one already
        // in use, so it switches even to the same account.
        this.account = '';
        this.PlatformUtils.changeAccount();
      } else this.chooseSave();
    });
  }

  private chooseSave(): void {
    // Only a strictly newer server save is downloaded. Server 120 against local 100 downloads; 100
    // against 100 stays local.
    if (this.serverVersion > this.dataVersion) this.download();
    else this.loadLocalData();
  }

  private download(): void {
    const isValid = (answer: Answer) =>
      answer.account === this.account &&
      this.PlatformUtils.isAboutNow(answer.time) &&
      NetworkUtils.isSigned(answer, 'account', 'data', 'time');
    this.post(
      '/102',
      this.describeSave(),
      (answer) => {
        // `takeDownload` writes to the store, so it must run only after the answer has passed
        // `isValid`. Either failure repeats the whole request after the delay.
        if (!isValid(answer) || !this.takeDownload(String(answer.data ?? ''))) {
          Utils.showTip('云存档数据校验错误，正在重试！');
          LogicTimer.startTimer(this.download, this, RETRY_DELAY);
          return;
        }
        this.takeTime(answer);
        this.emit('SET_LOGIN_TIP', '正在进入游戏...');
        // Skips `checkAllDataLoaded`, which would replace the downloaded records in `dataCache`
        // with entries read from the store.
        this.onDataLoaded();
      },
      () => this.askAfterFailure(),
    );
  }

  /**
   * Stores the downloaded save locally before use; otherwise the next start would find a newer, nearly empty local
   * save.
   */
  private takeDownload(data: string): boolean {
    let records: Record<string, unknown> = {};
    try {
      if (data) EncryptUtils.decodeSaveData(data, this.encodeKey, (read) => (records = read as typeof records));
    } catch {
      return false;
    }
    this.emit('SET_LOGIN_TIP', '正在载入数据...');
    this.dataCache = { ...records };
    // Also reloads `dataVersion` from the store, so it must come before the server's version is
    // assigned below.
    this.claimSave();
    const write = ([name, record]: [string, unknown]) =>
      store.write(this.getModuleSaveKey(name), JSON.stringify(record));
    // Stops at the first write that fails. The version entry then keeps its old value, while the
    // game still continues with the records in `dataCache`.
    if (Object.entries(this.dataCache).every(write)) {
      this.dataVersion = this.serverVersion;
      this.saveDataVersion(this.dataVersion);
    }
    return true;
  }

  /**
   * Choosing to play alone loads the local save and, through `isStandAlone`, stops uploads and
   * freezes the save version for this run.
   */
  private askAfterFailure(): void {
    this.ask({
      content: '加载云存档失败！\n请保证网络畅通后重试！',
      confirmText: '重试',
      cancelText: '单机',
      confirmCallback: () => (this.isServerVersionLoaded ? this.download() : this.loadServerInfo()),
      cancelCallback: () => {
        this.isStandAlone = true;
        this.loadLocalData();
      },
    });
  }

  override onDataLoaded(): void {
    store.write('localaccount', this.account);
    super.onDataLoaded();
  }

  override onServerTimeLoaded(): void {
    this.lastServerSaveTime = this.now;
    super.onServerTimeLoaded();
  }

  // Saving

  override saveModuleData(...names: string[]): boolean {
    if (this.isSwitchingAccount) return false;
    const isWritten = super.saveModuleData(...names);
    this.lastServerSaveTime ??= this.now;
    if (this.now - this.lastServerSaveTime >= Define.SERVER_ARCHIVE_INTERVAL) {
      // Each further save restarts the delay. With the interval already over, saves at 0 and 3
      // seconds lead to one upload at 8 seconds.
      LogicTimer.cancelTimer(this.uploadInTime, this);
      LogicTimer.startTimer(this.uploadInTime, this, UPLOAD_DELAY);
    }
    return isWritten;
  }

  /** Unchanged while the player plays without the cloud save, because that may be newer. */
  override updateDataVersion(): void {
    // Suppose the local version is 100 and the cloud has 120. Raising the local one to the current
    // time would make the next start skip the cloud save. Left at 100, the cloud save still wins
    // and replaces the progress made alone.
    if (this.account && !this.isStandAlone) super.updateDataVersion();
  }

  override clearSaveData(): void {
    super.clearSaveData();
    // Clearing has set the version to 0 and removed its entry. This stores a current one again
    // under the old id, which `account` still holds.
    this.updateDataVersion();
  }

  private uploadInTime(): void {
    this.saveDataToServer();
  }

  /**
   * The callback is not called if the upload is skipped or fails. A failed upload isn't repeated
   * by itself; a later save triggers the next one once the interval has passed again.
   */
  saveDataToServer(uploaded?: () => void): void {
    LogicTimer.cancelTimer(this.uploadInTime, this);
    // Modules with unread entries started without their records, so an upload would replace their
    // good cloud copy with nearly empty data.
    if (!this.ownsSave() || this.isGuestAccount || this.isStandAlone || this.unreadModules.size > 0) return;
    this.lastServerSaveTime = this.now;
    // Raised before sending, so that the local and the uploaded save carry the same version and
    // the next start stays local.
    this.updateDataVersion();
    // Takes the records from the running modules, not from the store, so changes that are not yet
    // written are included.
    const records = Object.fromEntries(this.moduleNameList.map((name) => [name, this.getModuleSaveData(name)]));
    const { platform, account, dataVersion: version } = this;
    EncryptUtils.encodeSaveData(records, this.encodeKey, (data) => {
      const signed: Fields = { platform, account, version, data, clientVersion: Define.PLAYER_DATA_VERSION };
      this.post('/103', this.sign(signed, version), () => uploaded?.());
    });
  }

  // Binding the account

  override checkBindAccountTip(callback: () => void): void {
    if (!this.PlatformUtils.isSupportLogin() || !this.isGuestAccount) {
      super.checkBindAccountTip(callback);
      return;
    }
    this.ask({
      content: '未绑定的帐号如果存档丢失将无法找回！\n是否绑定帐号？',
      // Doesn't wait for the binding, whose result arrives later as `BIND_ACCOUNT_SUCCESS`.
      confirmCallback: () => {
        this.PlatformUtils.bindAccount();
        callback();
      },
      cancelCallback: callback,
    });
  }

  setIsGuestAccount(isGuest: number): void {
    this.isGuestAccount = isGuest;
    store.write(GUEST_KEY, String(isGuest));
  }

  private onBindAccount(result: number): void {
    if (!(result > 0)) {
      Utils.showTip('绑定失败，请重试');
      return;
    }
    const { platform, account } = this;
    const fail = () => Utils.showTip('绑定失败，请检查网络后重试');
    const fields: Fields = { platform, account, time: this.now, code: this.PlatformUtils.getLoginCode() ?? '' };
    const onAnswer = (answer: Answer) => {
      if (!NetworkUtils.isSigned(answer, 'errCode', 'time')) return fail();
      this.takeTime(answer);
      if (answer.errCode === 1) return Utils.showTip('绑定失败，该微信已经绑定过其他账号');
      if (answer.errCode === 2) return Utils.showTip('绑定失败，请稍后重试');
      // Must precede the upload, which returns at once for guests.
      this.setIsGuestAccount(0);
      this.saveDataToServer();
      Utils.showTip('绑定成功');
      this.emit('SERVER_BIND_ACCOUNT_SUCCESS');
    };
    this.post('/801', this.sign(fields), onAnswer, fail);
  }

  loadServerInfoOnBindAccount(): void {
    this.requestSaveInfo(
      () => this.saveDataToServer(),
      () =>
        this.ask({
          content: '连接云存档服务器失败！\n是否重新连接？',
          confirmCallback: () => this.loadServerInfoOnBindAccount(),
        }),
    );
  }

  // Switching accounts

  private onChangeAccount(result: number): void {
    if (!(result > 0)) {
      Utils.showTip('切换帐号失败，请重试');
      return;
    }
    const fail = () => Utils.showTip('登录失败，请检查网络后重试');
    const fields: Fields = { platform: this.platform, time: this.now, code: this.PlatformUtils.getLoginCode() ?? '' };
    const onAnswer = (answer: Answer) => {
      if (!NetworkUtils.isSigned(answer, 'account', 'time')) return fail();
      this.takeTime(answer);
      if (!answer.account) Utils.showTip('该微信未绑定游戏帐号');
      else if (answer.account === this.account) Utils.showTip('已登录帐号，无需切换');
      else this.switchAccount(String(answer.account));
    };
    this.post('/800', this.sign(fields), onAnswer, fail);
  }

  /** The old account's save stays on the device, under its own id. */
  private switchAccount(account: string): void {
    // Both saves must run before the lines below, while `account` and `canWrite` still belong to
    // the old account.
    this.saveChangedModules();
    this.saveDataToServer();
    this.isSwitchingAccount = true;
    // Also lets `restartGame` through: changes left unsaved by the switch would otherwise make it
    // return without restarting.
    this.canWrite = false;
    this.setAccount(account);
    this.setIsGuestAccount(0);
    this.tell('切换账号成功，\n需要重新进入游戏', () => {
      this.emit('SHOW_MASK_ALL');
      Utils.showTip('正在切换账号，请稍候');
      LogicTimer.startTimer(this.restartAfterSwitch, this, 3);
    });
  }

  private restartAfterSwitch(): void {
    this.emit('HIDE_MASK_ALL');
    this.restartGame();
  }

  private requestSaveInfo(onAnswer: (answer: Answer) => void, onFail: () => void): void {
    // An answer for another account or with a wrong signature takes the same path as a network
    // failure.
    const check = (answer: Answer) => {
      if (answer.account !== this.account || !NetworkUtils.isSigned(answer, 'account', 'version', 'time'))
        return onFail();
      this.takeTime(answer);
      onAnswer(answer);
    };
    this.post('/101', this.describeSave(), check, onFail);
  }

  private describeSave(): Fields {
    // Reads the clock once, so that the time sent and the key for the device id are the same
    // number.
    const { platform, account, now: time } = this;
    // Here `version` is the data format of this client. In the upload, `version` is that of the
    // save and the format goes into `clientVersion`.
    return this.sign({ platform, account, time, version: Define.PLAYER_DATA_VERSION }, time);
  }

  /** Adds a signature over all values in their order. With `deviceKey`, also adds the encoded device id. */
  private sign(fields: Fields, deviceKey?: number): Fields {
    const device = deviceKey === undefined ? undefined : this.PlatformUtils.getDeviceId();
    const signed: Fields = device ? { ...fields, sig1: Utils.encodeString(device, deviceKey!) } : fields;
    // Joins the values without a separator, so `{ platform: 'a', account: 'b', time: 5 }` is
    // signed as "ab5". Reordering or adding fields in a caller changes the signature. `sig1` is
    // covered, too.
    return { ...signed, sig: Utils.getSig(Object.values(signed).join('')) };
  }

  /**
   * Hands over the parsed answer without checking its signature; that is up to `onAnswer`.
   */
  private post(path: string, fields: Fields, onAnswer: (answer: Answer) => void, onFail: () => void = () => {}): void {
    const url = this.PlatformUtils.getServerHost() + path;
    const onText = (text: string) => onAnswer(NetworkUtils.readAnswer(text));
    NetworkUtils.sendXhrPost(url, Define.SERVER_RESPONSE_TIME_OUT, fields, onText, onFail, onFail);
  }

  private takeTime({ time }: Answer): void {
    // A missing, zero or unreadable time leaves the clock alone. Callers check the signature
    // first, because this moves the time used for save versions.
    if (toWhole(time)) this.PlatformUtils.setStartServerTime(toWhole(time));
  }

  private ask(params: QuestionParams): void {
    // `params` comes last, so a caller can replace the default `zIndex`.
    ui.openDialog({ zIndex: Define.UI_MAX_ZINDEX + 10, ...params });
  }
}

function toWhole(value: unknown): number {
  // '12.7' gives 12; undefined and 'abc' give NaN and therefore 0.
  return Math.floor(Number(value)) || 0;
}
