// The saved game as a whole: one text for each module in the device's store. At the start every text is read, then all
// modules restore themselves, then everybody hears that the player's data is ready. Nothing that was saved is ever
// written over unless it has been understood; what can't be used is kept beside the new text. Modules that changed are
// written together or not at all: the price lies in one and the goods in another.
import { BaseModule } from '../core/BaseModule';
import { Define } from '../core/Define';
import { EncryptUtils } from '../core/EncryptUtils';
import { CommonDataKey, SceneName } from '../core/GameEnum';
import { GlobalEvent } from '../core/GlobalEvent';
import { LogicTimer } from '../core/LogicTimer';
import { store } from '../core/store';
import { Utils } from '../core/Utils';
import { ui } from '../core/ui';
import { director } from '../engine/director';
import { log } from '../engine/log';
import { AccountHelper } from './AccountHelper';
import { OldTexts } from './OldTexts';
import type { PlatformUtils } from './PlatformUtils';
import type { SavedModule } from './SavedModule';

declare module '../core/events' {
  interface GameEvents {
    /** Every saved module restores itself; nobody else listens. */
    LOAD_ALL_MODULE_DATA: [];
    /** Every module has its data: whoever needs several of them may begin. Once a run. */
    PLAYER_DATA_LOADED: [];
    HOT_UPDATE_CHECK_OVER: [];
    SET_RESCOURCE_VERSION: [version: string];
    CLEAR_SAVE_DATA: [];
    RESTART_GAME: [];
  }
}

const DEFAULT_SAVE_KEY = 87;
/** Stands in place of the account id after clearing, or an older save would be taken for a lost one. */
export const CLEARED = 'cleared';
const HAS_TOLD_FORGETS = 'hasToldForgets';
/** Seconds until a text that the device refused is offered again. */
const WRITE_AGAIN_AFTER = 10;

const TEXTS = {
  newer: '存档版本高于客户端版本！\n请把游戏更新到最新版本。',
  broken: '部分存档已损坏，无法读取。\n原存档已保留，这部分进度将重新开始。',
  unread: '部分存档暂时无法读取。\n原存档仍在，请重新打开游戏！\n在此之前，这部分进度不会保存。',
  forgets: '当前浏览器不允许保存数据，\n关闭页面后进度将会丢失！\n请退出无痕模式后再玩。',
  full: '设备存储空间不足，\n最近的进度还没有保存！\n请清理空间后继续游戏。',
  elsewhere: '游戏已在另一个窗口中打开，\n本窗口的进度不再保存。',
};

export class DataMgr extends BaseModule {
  /** In the order of registration, in which they load. */
  moduleNameList: string[] = [];
  waitLoadModules: string[] = [];
  moduleList: Record<string, SavedModule<any>> = {};
  /** What was read, until the modules have taken it. */
  dataCache: Record<string, unknown> = {};
  account = '';
  encodeKey = DEFAULT_SAVE_KEY;
  /** When anything was last written. */
  dataVersion = 0;
  platform = '';
  resourceVersion = '';
  resourceVersionTime = 0;
  backgroundStartTime = 0;
  isDataLoaded = false;
  hotUpdateOver = false;
  PlatformUtils!: PlatformUtils;

  /** From the moment all modules have restored themselves until the save is cleared or in another window's hands. */
  protected canWrite = false;
  /** Marks whose save it is when the game is open twice. */
  private session = '';
  private readonly oldTexts = new OldTexts();
  /** Those that the device doesn't have yet as they are now. */
  private readonly changedModules = new Set<string>();
  /** Modules whose text could not be read. It may be whole, so nothing is written over it in this run. */
  protected readonly unreadModules = new Set<string>();
  private hasStarted = false;
  private hasBrokenEntry = false;
  private hasToldBroken = false;
  private hasToldFull = false;

  override onLoad(): void {
    director.persist(this.node);
    // Its notices hang here: no scene takes them away, and no guide lies over them.
    this.node.zIndex = Define.UI_GUIDE_INDEX + 10;
    this.PlatformUtils = Utils.getRootModel('PlatformUtils')!;
    this.platform = this.PlatformUtils.getChannelId();
    this.on('SDK_INIT_COMPLETE', this.onSdkInitComplete);
    this.on('ON_SERVER_TIME_LOADED', this.onServerTimeLoaded);
    this.on('SET_RESCOURCE_VERSION', this.setResourceVersion);
    this.on('CLEAR_SAVE_DATA', this.clearSaveData);
    this.on('RESTART_GAME', this.restartGame);
    this.on('ON_STAGE_END', () => store.keep());
    if (this.PlatformUtils.isSupportReGeng()) this.on('HOT_UPDATE_CHECK_OVER', this.onHotUpdateCheckOver);
    else this.scheduleOnce(this.onHotUpdateCheckOver);
  }

  // What modules ask

  registDataModule(name: string, module: SavedModule<any>): void {
    this.moduleNameList.push(name);
    this.waitLoadModules.push(name);
    this.moduleList[name] = module;
  }

  getModule(name: string): SavedModule<any> | undefined {
    return this.moduleList[name];
  }

  getUserId(): string {
    return this.account;
  }

  getEncodeKey(): number {
    return this.encodeKey;
  }

  getModuleData(name: string): unknown {
    return this.dataCache[name];
  }

  setModuleData(name: string, record: unknown): void {
    this.dataCache[name] = record;
  }

  getModuleSaveData(name: string): unknown {
    return this.moduleList[name]?.getSaveData();
  }

  getModuleSaveKey(name: string): string {
    return `${this.account}_${name}`;
  }

  /** Whether this account sees the developer panel. */
  isGM(): boolean {
    return false;
  }

  // The start

  onHotUpdateCheckOver(): void {
    this.hotUpdateOver = true;
    this.PlatformUtils.loadServerTime();
    this.checkStartGame();
  }

  onSdkInitComplete(): void {
    this.checkStartGame();
  }

  checkStartGame(): void {
    if (this.hasStarted || !this.hotUpdateOver || !this.PlatformUtils.isSdkInited()) return;
    this.hasStarted = true;
    this.off('SDK_INIT_COMPLETE', this.onSdkInitComplete);
    this.startGame();
  }

  startGame(): void {
    this.loadAccount();
    if (!this.account) this.initAccount();
    this.loadEncodeKey();
    this.loadData();
    this.PlatformUtils.setUserId(this.account);
  }

  loadAccount(): void {
    const account = store.read(this.PlatformUtils.getAccountSaveKey()) ?? '';
    if (account === CLEARED) return;
    const isAccount = AccountHelper.isAccount(account);
    // Every account has entries from its first moment on: without any, a letter of the id is wrong.
    if (!isAccount || !store.keys().some((key) => key.startsWith(account))) this.findLostAccount();
    if (!this.account && isAccount) this.account = account;
  }

  /** The id is damaged or gone, but the save under it may still be there. */
  private findLostAccount(): void {
    const suffix = '-dataVersion';
    const versionOf = (account: string) => Number(store.read(account + suffix)) || 0;
    const accounts = store
      .keys()
      .filter((key) => key.endsWith(suffix))
      .map((key) => key.slice(0, -suffix.length))
      .filter(AccountHelper.isAccount)
      .sort((a, b) => versionOf(b) - versionOf(a));
    if (accounts[0]) this.setAccount(accounts[0]);
  }

  initAccount(): void {
    this.setAccount(AccountHelper.generateAccount());
  }

  setAccount(account: string): void {
    this.account = account;
    const key = this.PlatformUtils.getAccountSaveKey();
    if (store.read(key) !== undefined && !store.write(key, account)) this.tellFull();
  }

  loadEncodeKey(): void {
    if (this.account) this.encodeKey = Math.floor(Utils.getStrCharSum(this.account) / this.account.length);
  }

  loadData(): void {
    this.loadLocalData();
  }

  loadLocalData(): void {
    this.takeOver();
    this.checkAllDataLoaded();
  }

  checkAllDataLoaded(): void {
    for (const name of this.waitLoadModules.splice(0)) {
      this.loadModuleData(name, (record) => this.onLoadModuleData(name, record));
    }
    this.onDataLoaded();
  }

  loadModuleData(name: string, callback: (record: unknown) => void): void {
    const text = store.read(this.getModuleSaveKey(name));
    let record: unknown = null;
    if (text === undefined) this.unreadModules.add(name);
    try {
      if (typeof text === 'string') {
        EncryptUtils.decodeSaveData(text, this.encodeKey, (read) => (record = read));
        // Damage can give two fields one name, and only the last of them is read.
        EncryptUtils.encodeSaveData(record, this.encodeKey, (again) => again !== text && this.keepOldText(name));
      }
    } catch (error) {
      log.error('Saved entry of', name, 'cannot be read:', error);
      this.keepOldText(name);
    }
    callback(record);
  }

  onLoadModuleData(name: string, record: unknown): void {
    this.dataCache[name] = record;
  }

  onDataLoaded(): void {
    this.isDataLoaded = true;
    this.checkAllDataReady();
  }

  onServerTimeLoaded(): void {
    this.checkAllDataReady();
  }

  checkAllDataReady(): void {
    if (this.isDataLoaded && this.PlatformUtils.isServerTimeLoaded()) this.loadAllModuleData();
  }

  loadAllModuleData(): void {
    this.isDataLoaded = false;
    this.emit('LOAD_ALL_MODULE_DATA');
    const newer = this.getNewerModules();
    if (newer.length > 1 && Utils.getRootModel('PlayerMgr')?.checkDataVersion() === false) {
      this.refuseNewerData();
      return;
    }
    this.dataCache = {};
    this.canWrite = true;
    // One alone is a damaged number. Left as it is, a second one would lock the player out.
    for (const module of newer) module.setDataByKey(CommonDataKey.DataVersion, Define.PLAYER_DATA_VERSION, true);
    this.off('ON_SERVER_TIME_LOADED', this.onServerTimeLoaded);
    this.on('ON_GAME_HIDE', this.onGameHide);
    this.on('ON_GAME_SHOW', this.onGameShow);
    this.emit('PLAYER_DATA_LOADED');
    this.tellBroken();
    if (this.unreadModules.size > 0) this.tell(TEXTS.unread);
    if (store.forgets && !store.read(HAS_TOLD_FORGETS)) {
      this.tell(TEXTS.forgets);
      // Once, not after every restart: the store lasts as long as the page.
      store.write(HAS_TOLD_FORGETS, 'true');
    }
  }

  /** Whether the save comes from a newer program. To be asked while the modules restore themselves. */
  isDataNewer(): boolean {
    const player = this.dataCache.PlayerMgr as Record<number, unknown> | null | undefined;
    return Number(player?.[0]) > Define.PLAYER_DATA_VERSION;
  }

  private getNewerModules(): SavedModule[] {
    return Object.values(this.moduleList).filter(
      (module) => module.getDataByKey(CommonDataKey.DataVersion) > Define.PLAYER_DATA_VERSION,
    );
  }

  /** The modules have restored themselves by now, but none of them may write what it didn't understand. */
  private refuseNewerData(): void {
    this.tell(TEXTS.newer, () => {
      this.PlatformUtils.jumpToAppStore();
      this.PlatformUtils.exitGame();
    });
  }

  // Writing

  /** With the next frame; while the game is out of sight, for it may never come back, as soon as all is changed. */
  saveSoon(name: string): void {
    this.changedModules.add(name);
    this.scheduleOnce(this.saveChangedModules);
    if (this.backgroundStartTime) queueMicrotask(() => this.saveChangedModules());
  }

  /** Now, in place of the next frame; with them what the device has refused. */
  saveChangedModules(): void {
    if (this.changedModules.size > 0) this.saveModuleData(...this.changedModules);
  }

  /** The texts of these modules, all or none; false when the device refused one, and all are tried again. */
  saveModuleData(...names: string[]): boolean {
    for (const name of names) this.changedModules.delete(name);
    if (!this.ownsSave()) return false;
    const before = new Map<string, string | null>();
    const isWritten = names.every((name) => this.unreadModules.has(name) || this.writeModule(name, before));
    if (isWritten) this.updateDataVersion();
    else {
      // Backwards, since each of these steps had room before.
      for (const [key, text] of [...before].reverse()) {
        if (text) store.write(key, text);
        else store.remove(key);
      }
      for (const name of names) this.changedModules.add(name);
    }
    if (this.changedModules.size > 0) {
      LogicTimer.cancelTimer(this.saveChangedModules, this);
      LogicTimer.startTimer(this.saveChangedModules, this, WRITE_AGAIN_AFTER);
      this.tellFull();
    }
    return isWritten;
  }

  private writeModule(name: string, before: Map<string, string | null>): boolean {
    const key = this.getModuleSaveKey(name);
    if (!this.oldTexts.putAside(key)) return false;
    let isWritten = true;
    try {
      EncryptUtils.encodeSaveData(this.getModuleSaveData(name), this.encodeKey, (text) => {
        const old = store.read(key);
        isWritten = old !== undefined && store.write(key, text);
        if (isWritten) before.set(key, old!);
      });
    } catch (error) {
      // Our mistake, and no reason to hold back the others.
      log.caught(`The record of ${name} cannot become text:`, error);
      this.changedModules.add(name);
    }
    return isWritten;
  }

  saveAllModuleData(callback?: () => void): void {
    this.saveModuleData(...this.moduleNameList);
    callback?.();
  }

  getDataVersionKey(): string {
    return `${this.account}-dataVersion`;
  }

  loadDataVersion(): void {
    this.dataVersion = Utils.parseIntParams(store.read(this.getDataVersionKey())) ?? 0;
  }

  saveDataVersion(version: number): void {
    store.write(this.getDataVersionKey(), String(version));
  }

  /** The time of the write. It never goes back, or a copy elsewhere would look newer than what was played since. */
  updateDataVersion(): void {
    const now = this.PlatformUtils.getServerTime();
    this.dataVersion = now >= this.dataVersion ? now : this.dataVersion + 1;
    this.saveDataVersion(this.dataVersion);
  }

  getDataVersion(): number {
    return this.dataVersion;
  }

  // What could not be used

  /** The module's present text will be put aside before it is written over. With a mark it isn't broken: see `OldTexts`. */
  keepOldText(name: string, mark?: string): void {
    this.oldTexts.keep(this.getModuleSaveKey(name), mark);
    this.hasBrokenEntry ||= mark === undefined;
    if (this.canWrite) this.tellBroken();
  }

  // Two windows

  private getSessionKey(): string {
    return `${this.account}-session`;
  }

  /** The window that opened the save last may write it. */
  protected takeOver(): void {
    this.session = AccountHelper.getRandomCharStr(8);
    if (!store.write(this.getSessionKey(), this.session)) this.session = '';
    this.loadDataVersion();
  }

  protected ownsSave(): boolean {
    if (!this.canWrite || !this.account) return false;
    const owner = this.session && store.read(this.getSessionKey());
    if (owner === undefined || owner === this.session) return true;
    const account = store.read(this.PlatformUtils.getAccountSaveKey()) || this.account;
    if (!owner && account === this.account) {
      this.writeAnew();
      return true;
    }
    this.canWrite = false;
    this.tell(TEXTS.elsewhere, () => this.restartGame(), '在此继续');
    return false;
  }

  /** Somebody has cleared the browser's data while the game is open: the save stands here alone. */
  private writeAnew(): void {
    const session = this.session;
    // Until all is written nobody asks whose save it is.
    this.session = '';
    this.setAccount(this.account);
    this.saveAllModuleData();
    if (store.write(this.getSessionKey(), session)) this.session = session;
  }

  // Clearing, background and restart

  clearSaveData(): void {
    this.clearLocalData();
  }

  clearLocalData(): void {
    this.dataVersion = 0;
    this.dataCache = {};
    this.canWrite = false;
    for (const name of this.moduleNameList) store.remove(this.getModuleSaveKey(name));
    store.remove(this.getDataVersionKey());
    store.remove(this.getSessionKey());
    store.write(this.PlatformUtils.getAccountSaveKey(), CLEARED);
  }

  onGameHide(): void {
    this.backgroundStartTime = this.PlatformUtils.getServerTime();
  }

  onGameShow(): void {
    const since = this.backgroundStartTime;
    this.backgroundStartTime = 0;
    if (director.scene === SceneName.LOGIN) return;
    const away = this.PlatformUtils.getServerTime() - since;
    // Before a restart too: if the browser's data was cleared meanwhile, the save stands here alone.
    this.ownsSave();
    // A frame later: others hear only now that the player is back, and may have something to pay.
    if (since && away >= Define.BACKGROUND_RESTART_INTERVAL) this.scheduleOnce(this.restartGame);
  }

  checkBindAccountTip(callback: () => void): void {
    this.scheduleOnce(callback);
  }

  restartGame(): void {
    this.saveChangedModules();
    // What the device still refuses stands nowhere but in this run.
    if (this.canWrite && this.changedModules.size > 0) return;
    this.canWrite = false;
    ui.stopAllAudio();
    GlobalEvent.clear();
    ui.clearUI();
    LogicTimer.cancelAllTimes();
    director.restart();
  }

  setResourceVersion(version: string): void {
    this.resourceVersion = version;
    this.resourceVersionTime = 10 * (Utils.parseIntParams(version.split('.').at(-1)) ?? 0);
  }

  private tellBroken(): void {
    if (this.hasBrokenEntry && !this.hasToldBroken) this.tell(TEXTS.broken);
    this.hasToldBroken = this.hasBrokenEntry;
  }

  private tellFull(): void {
    if (!this.hasToldFull) this.tell(TEXTS.full);
    this.hasToldFull = true;
  }

  protected tell(content: string, closeCallback?: () => void, confirmText?: string): void {
    ui.openDialogTip({
      content,
      parent: this.node,
      zIndex: Define.UI_MAX_ZINDEX + 10,
      ...(closeCallback && { closeCallback }),
      ...(confirmText && { confirmText }),
    });
  }
}
