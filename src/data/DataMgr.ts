// Loads and writes the save, one store entry per module. At startup it reads all entries, lets the modules load them
// and emits `PLAYER_DATA_LOADED`. Entries that can't be read are backed up before they are overwritten. Changed modules
// are written together or not at all, because a purchase changes several of them.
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
import type { PlatformUtils } from './PlatformUtils';
import { SaveBackups } from './SaveBackups';
import type { SavedModule } from './SavedModule';

declare module '../core/events' {
  interface GameEvents {
    /** Makes every saved module load its record. For saved modules only. */
    LOAD_ALL_MODULE_DATA: [];
    /** All modules are loaded. Emitted once per run. */
    PLAYER_DATA_LOADED: [];
    HOT_UPDATE_CHECK_OVER: [];
    SET_RESCOURCE_VERSION: [version: string];
    CLEAR_SAVE_DATA: [];
    RESTART_GAME: [];
  }
}

const DEFAULT_SAVE_KEY = 87;
/** Replaces the account id after clearing; otherwise an older save would be taken for a lost one and restored. */
export const CLEARED = 'cleared';
const HAS_WARNED_TEMPORARY = 'hasToldForgets';
/** Seconds until a failed write is retried. */
const RETRY_DELAY = 10;

const TEXTS = {
  newer: '存档版本高于客户端版本！\n请把游戏更新到最新版本。',
  broken: '部分存档已损坏，无法读取。\n原存档已保留，这部分进度将重新开始。',
  unread: '部分存档暂时无法读取。\n原存档仍在，请重新打开游戏！\n在此之前，这部分进度不会保存。',
  forgets: '当前浏览器不允许保存数据，\n关闭页面后进度将会丢失！\n请退出无痕模式后再玩。',
  full: '设备存储空间不足，\n最近的进度还没有保存！\n请清理空间后继续游戏。',
  elsewhere: '游戏已在另一个窗口中打开，\n本窗口的进度不再保存。',
};

export class DataMgr extends BaseModule {
  /** In order of registration, which is also the load order. */
  moduleNameList: string[] = [];
  waitLoadModules: string[] = [];
  moduleList: Record<string, SavedModule<any>> = {};
  /** Records read from the store, kept until the modules have loaded them. */
  dataCache: Record<string, unknown> = {};
  account = '';
  encodeKey = DEFAULT_SAVE_KEY;
  /** Time of the last write, in seconds. */
  dataVersion = 0;
  platform = '';
  resourceVersion = '';
  resourceVersionTime = 0;
  backgroundStartTime = 0;
  isDataLoaded = false;
  hotUpdateOver = false;
  PlatformUtils!: PlatformUtils;

  /** True from the end of loading until the save is cleared or another window takes it over. */
  protected canWrite = false;
  /** Random id of this window; detects a second window with the same save. */
  private session = '';
  private readonly backups = new SaveBackups();
  private readonly changedModules = new Set<string>();
  /** Modules whose entry could not be read. It may be intact, so this run never overwrites it. */
  protected readonly unreadModules = new Set<string>();
  private hasStarted = false;
  private hasBrokenEntry = false;
  private hasToldBroken = false;
  private hasToldFull = false;

  override onLoad(): void {
    director.persist(this.node);
    // Parent of the save warnings, which must survive scene changes and lie above the guide.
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

  // Startup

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
    // Every account has entries from its creation on. If there are none, the id is damaged.
    if (!isAccount || !store.keys().some((key) => key.startsWith(account))) this.findLostAccount();
    if (!this.account && isAccount) this.account = account;
  }

  /** If the account id is damaged or missing, uses the account with the newest save on this device. */
  private findLostAccount(): void {
    const versionOf = (account: string) => Number(store.read(`${account}-dataVersion`)) || 0;
    // Every account has a `PlayerMgr` entry. Its version may be missing, too.
    const accounts = store
      .keys()
      .flatMap((key) => /^([a-zA-Z0-9]{16})_PlayerMgr$/.exec(key)?.[1] ?? [])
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
    this.claimSave();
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
        // Encodes the record again to detect damage such as duplicate keys, of which only the last is read.
        EncryptUtils.encodeSaveData(record, this.encodeKey, (again) => again !== text && this.backUpEntry(name));
      }
    } catch (error) {
      log.error('Saved entry of', name, 'cannot be read:', error);
      this.backUpEntry(name);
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
    // A single newer module is a damaged number. Repair it, because a second one would lock the player out.
    for (const module of newer) module.setDataByKey(CommonDataKey.DataVersion, Define.PLAYER_DATA_VERSION, true);
    this.off('ON_SERVER_TIME_LOADED', this.onServerTimeLoaded);
    this.on('ON_GAME_HIDE', this.onGameHide);
    this.on('ON_GAME_SHOW', this.onGameShow);
    this.emit('PLAYER_DATA_LOADED');
    this.tellBroken();
    if (this.unreadModules.size > 0) this.tell(TEXTS.unread);
    if (store.isTemporary && !store.read(HAS_WARNED_TEMPORARY)) {
      this.tell(TEXTS.forgets);
      // Stored, so that a restart within the same page doesn't warn again.
      store.write(HAS_WARNED_TEMPORARY, 'true');
    }
  }

  /** Whether a newer version of the game wrote the save. Only valid while modules load. */
  isDataNewer(): boolean {
    const player = this.dataCache.PlayerMgr as Record<number, unknown> | null | undefined;
    return Number(player?.[0]) > Define.PLAYER_DATA_VERSION;
  }

  private getNewerModules(): SavedModule[] {
    return Object.values(this.moduleList).filter(
      (module) => module.getDataByKey(CommonDataKey.DataVersion) > Define.PLAYER_DATA_VERSION,
    );
  }

  /** Asks the player to update. `canWrite` stays false, so that no module overwrites the newer save. */
  private refuseNewerData(): void {
    this.tell(TEXTS.newer, () => {
      this.PlatformUtils.jumpToAppStore();
      this.PlatformUtils.exitGame();
    });
  }

  // Saving

  /**
   * Saves in the next frame. In the background it saves at once, as a microtask, because the page may never come back.
   */
  saveSoon(name: string): void {
    this.changedModules.add(name);
    this.scheduleOnce(this.saveChangedModules);
    if (this.backgroundStartTime) queueMicrotask(() => this.saveChangedModules());
  }

  /** Saves now instead of in the next frame. Includes modules whose last write failed. */
  saveChangedModules(): void {
    if (this.changedModules.size > 0) this.saveModuleData(...this.changedModules);
  }

  /** Writes these modules, all or none. Returns false if nothing was written; failed writes are retried. */
  saveModuleData(...names: string[]): boolean {
    for (const name of names) this.changedModules.delete(name);
    if (!this.ownsSave()) return false;
    const before = new Map<string, string | null>();
    const isWritten = names.every((name) => this.unreadModules.has(name) || this.writeModule(name, before));
    if (isWritten) this.updateDataVersion();
    else {
      // Undo in reverse order, so that each step is sure to fit into the storage.
      for (const [key, text] of [...before].reverse()) {
        if (text) store.write(key, text);
        else store.remove(key);
      }
      for (const name of names) this.changedModules.add(name);
    }
    if (this.changedModules.size > 0) {
      LogicTimer.cancelTimer(this.saveChangedModules, this);
      LogicTimer.startTimer(this.saveChangedModules, this, RETRY_DELAY);
      this.tellFull();
    }
    return isWritten;
  }

  private writeModule(name: string, before: Map<string, string | null>): boolean {
    const key = this.getModuleSaveKey(name);
    if (!this.backups.backUp(key)) return false;
    let isWritten = true;
    try {
      EncryptUtils.encodeSaveData(this.getModuleSaveData(name), this.encodeKey, (text) => {
        const old = store.read(key);
        isWritten = old !== undefined && store.write(key, text);
        if (isWritten) before.set(key, old!);
      });
    } catch (error) {
      // A bug in one module must not stop the others from being saved.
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

  /** Uses the current time but never decreases, or an older cloud save would look newer than this one. */
  updateDataVersion(): void {
    const now = this.PlatformUtils.getServerTime();
    this.dataVersion = now >= this.dataVersion ? now : this.dataVersion + 1;
    this.saveDataVersion(this.dataVersion);
  }

  getDataVersion(): number {
    return this.dataVersion;
  }

  /** Backs up the module's entry before it is overwritten. For `mark`, see `SaveBackups`. */
  backUpEntry(name: string, mark?: string): void {
    this.backups.mark(this.getModuleSaveKey(name), mark);
    this.hasBrokenEntry ||= mark === undefined;
    if (this.canWrite) this.tellBroken();
  }

  // Second window

  private getSessionKey(): string {
    return `${this.account}-session`;
  }

  /** Claims the save for this window. Only the last window to do so may write. */
  protected claimSave(): void {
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
      this.rewriteSave();
      return true;
    }
    this.canWrite = false;
    this.tell(TEXTS.elsewhere, () => this.restartGame(), '在此继续');
    return false;
  }

  /** Writes the whole save again after the browser's data was cleared during the game. */
  private rewriteSave(): void {
    const session = this.session;
    // Disables the check for a second window until all is written.
    this.session = '';
    this.setAccount(this.account);
    this.saveAllModuleData();
    if (store.write(this.getSessionKey(), session)) this.session = session;
  }

  // Clearing, background, restart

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
    // Also before a restart: writes the save again if the browser's data was cleared meanwhile.
    this.ownsSave();
    // One frame later, because other listeners may still grant rewards for the time away.
    if (since && away >= Define.BACKGROUND_RESTART_INTERVAL) this.scheduleOnce(this.restartGame);
  }

  checkBindAccountTip(callback: () => void): void {
    this.scheduleOnce(callback);
  }

  restartGame(): void {
    this.saveChangedModules();
    // Don't restart while a write fails: the changes exist only in this run.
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
