// What all saved managers share, whatever their record looks like: they register, restore themselves when told to, save
// once a frame however much was changed, and know whether they are unlocked. Each hangs on a node of its own name.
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
    /** The module's own event follows: its name and "_UNLOCK". */
    MODULE_UNLOCK: [moduleName: string];
  }
}

const LOCK = { shown: 0, locked: 1, notYetShown: -1 };

/** A module's own fields, as its class names them, and those that every module has. */
export type FieldOf<R extends object> = (keyof R & string) | CommonDataKey;
export type Saved<R extends object, K> = K extends CommonDataKey ? number : K extends keyof R ? R[K] : never;

export abstract class SavedModule<R extends object = object> extends BaseModule {
  moduleName = '';
  /** Part of the saved format: each module sets its own, once and for ever. */
  abstract moduleEncodeKey: number;
  /** A new player finds it locked. */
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

  /** Raised when the module's own fields change meaning; `onModuleVersionChanged` then brings old records up to date. */
  getModuleVersion(): number {
    return 1;
  }

  /** Declares the fields, the common ones first. Their order is the file format: new ones go to the end. */
  abstract initDataKey(): void;
  abstract getDataByKey<K extends FieldOf<R>>(name: K, fallback?: Saved<R, K>): Saved<R, K>;
  abstract setDataByKey<K extends FieldOf<R>>(name: K, value: Saved<R, K>, save?: boolean): void;
  abstract getSaveData(): unknown;
  protected abstract startRecord(): void;
  /** False when what was saved can't be this module's record. */
  protected abstract takeRecord(saved: unknown): boolean;

  /** First values of a new player; a subclass adds its own. */
  initData(): void {
    this.setDataByKey(CommonDataKey.DataVersion, Define.PLAYER_DATA_VERSION);
    this.setDataByKey(CommonDataKey.ModuleVersion, this.getModuleVersion());
    this.setDataByKey(CommonDataKey.Timestamp, this.PlatformUtils.getServerTime());
    this.setDataByKey(CommonDataKey.IsLocked, this.initLock ? LOCK.locked : LOCK.shown);
  }

  loadData(): void {
    const saved = this.DataMgr.getModuleData(this.moduleName) ?? null;
    this.startRecord();
    if (saved === null) this.startAnew();
    else if (!this.accepts(saved)) {
      this.DataMgr.keepOldText(this.moduleName);
      this.startRecord();
      this.startAnew();
    } else if (!holds(this.getSaveData(), saved)) this.DataMgr.keepOldText(this.moduleName);
    // Whatever these throw is our mistake: it costs nobody his record.
    this.tryHook(this.checkVersions);
    this.tryHook(this.onDataLoaded);
  }

  private accepts(saved: unknown): boolean {
    try {
      return this.takeRecord(saved);
    } catch (error) {
      log.error(this.moduleName, 'cannot take its record:', error);
      return false;
    }
  }

  private tryHook(hook: () => void): void {
    try {
      hook.call(this);
    } catch (error) {
      log.caught(`${this.moduleName} failed with its record:`, error);
      // What it writes next may be half made over.
      this.DataMgr.keepOldText(this.moduleName, 'failed');
    }
  }

  private startAnew(): void {
    this.initData();
    this.save();
  }

  private checkVersions(): void {
    const dataVersion = this.getDataByKey(CommonDataKey.DataVersion, Define.PLAYER_DATA_VERSION);
    if (dataVersion !== Define.PLAYER_DATA_VERSION) {
      this.DataMgr.keepOldText(this.moduleName, isVersion(dataVersion) ? `data${dataVersion}` : undefined);
      this.onDataVersionChanged(dataVersion, Define.PLAYER_DATA_VERSION);
    }
    const current = this.getModuleVersion();
    const moduleVersion = this.getDataByKey(CommonDataKey.ModuleVersion, current);
    if (moduleVersion === current) return;
    if (!isVersion(moduleVersion)) {
      // The number alone is damaged, and must not cost the rest.
      this.DataMgr.keepOldText(this.moduleName);
      this.setDataByKey(CommonDataKey.ModuleVersion, current, true);
      return;
    }
    // Written by a newer program, to which some fields mean something else.
    if (moduleVersion > current) this.DataMgr.keepOldText(this.moduleName, `module${moduleVersion}`);
    this.onModuleVersionChanged(moduleVersion, current);
  }

  /** A record of an older layout starts anew. */
  onDataVersionChanged(saved: number, current: number): void {
    if (saved >= current) return;
    this.startRecord();
    this.initData();
  }

  onModuleVersionChanged(saved: number, current: number): void {
    if (saved < current) this.setDataByKey(CommonDataKey.ModuleVersion, current);
  }

  /** Other modules may not have their data yet: what needs them waits for `PLAYER_DATA_LOADED`. */
  onDataLoaded(): void {}

  /** With the next frame, together with whatever else has changed until then. */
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

  /** Above 0: the module's button wears a red badge. */
  hasRedPoint(): number {
    return 0;
  }

  hasNewFlag(): boolean {
    return false;
  }
}

/** No record was ever written with version 0, or with one that isn't whole. */
const isVersion = (version: number): boolean => version > 0 && Number.isInteger(version);

/** Whether all that was saved is in the record too. What is empty or 0 may have any form. */
function holds(record: unknown, saved: unknown): boolean {
  if (!saved || typeof saved !== 'object') return !saved || record === saved;
  const found = Object(record) as Record<string, unknown>;
  return Object.entries(saved).every(([place, value]) => holds(found[place], value));
}
