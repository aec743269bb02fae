// Base class of all managers with saved data: registers with `DataMgr`, loads its record, saves at most once per frame
// and knows whether it is unlocked. Its name is that of its node.
import { BaseModule } from '../core/BaseModule';
import { Define } from '../core/Define';
import { CommonDataKey } from '../core/GameEnum';
import { GlobalEvent } from '../core/GlobalEvent';
import { Utils } from '../core/Utils';
import { director } from '../engine/director';
import { log } from '../engine/log';
import type { ConfigMgr } from './ConfigMgr';
import type { DataMgr } from './DataMgr';
import type { PlatformUtils } from './PlatformUtils';

declare module '../core/events' {
  interface GameEvents {
    /** Followed by the module's own event, `<moduleName>_UNLOCK`. */
    MODULE_UNLOCK: [moduleName: string];
  }
}

const LOCK = { shown: 0, locked: 1, notYetShown: -1 };

/** Field names of a module, including the common ones. */
export type FieldOf<R extends object> = (keyof R & string) | CommonDataKey;
export type Saved<R extends object, K> = K extends CommonDataKey ? number : K extends keyof R ? R[K] : never;

export abstract class SavedModule<R extends object = object> extends BaseModule {
  moduleName = '';
  /** Encoding key, unique per module. Part of the save format: never change it. */
  abstract moduleEncodeKey: number;
  initLock = false;
  DataMgr!: DataMgr;
  PlatformUtils!: PlatformUtils;
  ConfigMgr!: ConfigMgr;

  override onLoad(): void {
    if (!Number.isInteger(this.moduleEncodeKey)) throw new Error(`${this.node.name} has no moduleEncodeKey`);
    this.DataMgr = Utils.getRootModel('DataMgr')!;
    this.PlatformUtils = Utils.getRootModel('PlatformUtils')!;
    this.ConfigMgr = Utils.getRootModel('ConfigMgr')!;
    this.moduleName = this.node.name;
    this.DataMgr.registDataModule(this.moduleName, this);
    director.persist(this.node);
    this.on('LOAD_ALL_MODULE_DATA', this.loadData);
  }

  /** Increase it when a field changes its meaning, and migrate old records in `onModuleVersionChanged`. */
  getModuleVersion(): number {
    return 1;
  }

  /** Declares the fields, the common ones first. Their order is the save format: append new ones at the end. */
  abstract initDataKey(): void;
  abstract getDataByKey<K extends FieldOf<R>>(name: K, fallback?: Saved<R, K>): Saved<R, K>;
  abstract setDataByKey<K extends FieldOf<R>>(name: K, value: Saved<R, K>, save?: boolean): void;
  abstract getSaveData(): unknown;
  protected abstract startRecord(): void;
  /** Returns false if the saved value can't be a record of this module. */
  protected abstract takeRecord(saved: unknown): boolean;

  /** Sets the initial values of a new player; subclasses add theirs. */
  initData(): void {
    this.setDataByKey(CommonDataKey.DataVersion, Define.PLAYER_DATA_VERSION);
    this.setDataByKey(CommonDataKey.ModuleVersion, this.getModuleVersion());
    this.setDataByKey(CommonDataKey.Timestamp, this.PlatformUtils.getServerTime());
    this.setDataByKey(CommonDataKey.IsLocked, this.initLock ? LOCK.locked : LOCK.shown);
  }

  loadData(): void {
    const saved = this.DataMgr.getModuleData(this.moduleName) ?? null;
    this.startRecord();
    if (saved === null) this.resetRecord();
    else if (!this.accepts(saved)) {
      this.DataMgr.backUpEntry(this.moduleName);
      this.startRecord();
      this.resetRecord();
    } else if (!containsAll(this.getSaveData(), saved)) this.DataMgr.backUpEntry(this.moduleName);
    // An error in these hooks is a bug and must not cost the player the record.
    this.tryHook(this.checkVersions);
    this.tryHook(this.onDataLoaded);
  }

  private accepts(saved: unknown): boolean {
    try {
      return this.takeRecord(saved);
    } catch (error) {
      log.error(this.moduleName, 'cannot load its record:', error);
      return false;
    }
  }

  private tryHook(hook: () => void): void {
    try {
      hook.call(this);
    } catch (error) {
      log.caught(`${this.moduleName} failed after loading its record:`, error);
      // The next save may be half migrated.
      this.DataMgr.backUpEntry(this.moduleName, 'failed');
    }
  }

  private resetRecord(): void {
    this.initData();
    this.save();
  }

  private checkVersions(): void {
    const dataVersion = this.getDataByKey(CommonDataKey.DataVersion, Define.PLAYER_DATA_VERSION);
    if (dataVersion !== Define.PLAYER_DATA_VERSION) {
      this.DataMgr.backUpEntry(this.moduleName, isVersion(dataVersion) ? `data${dataVersion}` : undefined);
      this.onDataVersionChanged(dataVersion, Define.PLAYER_DATA_VERSION);
    }
    const current = this.getModuleVersion();
    const moduleVersion = this.getDataByKey(CommonDataKey.ModuleVersion, current);
    if (moduleVersion === current) return;
    if (!isVersion(moduleVersion)) {
      // Only the version number is damaged; keep the other fields.
      this.DataMgr.backUpEntry(this.moduleName);
      this.setDataByKey(CommonDataKey.ModuleVersion, current, true);
      return;
    }
    // Saved by a newer version of the game, in which fields may mean something else.
    if (moduleVersion > current) this.DataMgr.backUpEntry(this.moduleName, `module${moduleVersion}`);
    this.onModuleVersionChanged(moduleVersion, current);
  }

  /** Resets a record with an older data version. */
  onDataVersionChanged(saved: number, current: number): void {
    if (saved >= current) return;
    this.startRecord();
    this.initData();
  }

  onModuleVersionChanged(saved: number, current: number): void {
    if (saved < current) this.setDataByKey(CommonDataKey.ModuleVersion, current);
  }

  /** Other modules may not be loaded yet; to use them, wait for `PLAYER_DATA_LOADED`. */
  onDataLoaded(): void {}

  /** Saves in the next frame, together with all other changed modules. */
  save(): void {
    this.setDataByKey(CommonDataKey.Timestamp, this.PlatformUtils.getServerTime());
    this.DataMgr.saveSoon(this.moduleName);
  }

  get is_locked(): number {
    return this.getDataByKey(CommonDataKey.IsLocked, LOCK.shown);
  }

  set is_locked(state: number) {
    this.setDataByKey(CommonDataKey.IsLocked, state, true);
  }

  isUnlock(): boolean {
    return this.is_locked !== LOCK.locked;
  }

  getUnlockTip(): string {
    return '稍后解锁';
  }

  unlock(): void {
    if (this.isUnlock()) return;
    this.is_locked = LOCK.notYetShown;
    this.emit('MODULE_UNLOCK', this.moduleName);
    GlobalEvent.emitText(`${this.moduleName}_UNLOCK`);
  }

  onModulePanelOpened(): void {
    if (this.needShowUnlockTip()) this.is_locked = LOCK.shown;
  }

  needShowUnlockTip(): boolean {
    return this.is_locked === LOCK.notYetShown;
  }

  /** Above 0: the module's button shows a red dot. */
  hasRedPoint(): number {
    return 0;
  }

  hasNewFlag(): boolean {
    return false;
  }
}

const isVersion = (version: number): boolean => version > 0 && Number.isInteger(version);

/** Whether `record` contains everything in `saved`. Ignores empty values and zeros. */
function containsAll(record: unknown, saved: unknown): boolean {
  if (!saved || typeof saved !== 'object') return !saved || record === saved;
  const found = Object(record) as Record<string, unknown>;
  return Object.entries(saved).every(([place, value]) => containsAll(found[place], value));
}
