// Base class of saved managers whose fields are plain values. The save stores each field by its index in `keyList`.
import { EncryptUtils } from '../core/EncryptUtils';
import { CommonDataKey } from '../core/GameEnum';
import { Utils } from '../core/Utils';
import { log } from '../engine/log';
import { type FieldOf, type Saved, SavedModule } from './SavedModule';

/**
 * Holds a module's fields in one record under numeric positions, as plain values or as integers
 * encoded with a key per position. Names must be registered before a field is read or written,
 * because each access by name first looks up the position; an unregistered name is logged and
 * leaves the record alone. Reading can also write: a missing or unusable value is replaced in the
 * record by the fallback.
 */
type IntPair = [encoded: number, check: string];

/**
 * Names whose saved type isn't a number map to `never`, which vanishes from the union, so passing
 * one to `getIntData` fails to compile.
 */
type IntFieldOf<R extends object> = { [K in FieldOf<R>]: Saved<R, K> extends number ? K : never }[FieldOf<R>];

export abstract class DataModule<R extends object = object> extends SavedModule<R> {
  _data: Record<number, unknown> = {};
  keyList: string[] = [];
  dataKey: Record<string, number> = {};
  encodeKey = 0;
  private hasGivenUp = false;

  override onLoad(): void {
    // Positions come first, so that whatever the base class reads or writes while loading already
    // finds them.
    this.initDataKey();
    super.onLoad();
  }

  initDataKey(): void {
    this.keyList = [];
    this.dataKey = {};
    for (const name of Object.values(CommonDataKey)) this.addDataKey(name);
  }

  addDataKey(name: FieldOf<R>): void {
    // `push` returns the new length, so the first name gets 0 and the second 1. A repeated name
    // keeps its position. Records hold positions, not names, so inserting a name before others
    // would make their old values appear under the wrong names.
    if (!(name in this.dataKey)) this.dataKey[name] = this.keyList.push(name) - 1;
  }

  getDataKey(name: FieldOf<R>): number | undefined {
    return this.dataKey[name];
  }

  protected startRecord(): void {
    this.encodeKey = this.DataMgr.getEncodeKey() + this.moduleEncodeKey;
    this._data = {};
    this.hasGivenUp = false;
  }

  protected takeRecord(saved: unknown): boolean {
    if (typeof saved !== 'object' || saved === null || Array.isArray(saved)) return false;
    this.setData(saved as Record<number, unknown>);
    return true;
  }

  override initData(): void {
    this._data = {};
    super.initData();
    this.DataMgr.setModuleData(this.moduleName, this._data);
  }

  setData(record: Record<number, unknown>): void {
    this._data = record;
  }

  getSaveData(): Record<number, unknown> {
    return this._data;
  }

  /**
   * Returns the saved value. If it is missing or of another shape (list, map, value) than the fallback, the fallback
   * replaces it.
   */
  getDataByKey<K extends FieldOf<R>>(name: K, fallback?: Saved<R, K>): Saved<R, K> {
    const position = this.slotOf(name);
    if (position === undefined) return fallback as Saved<R, K>;
    const value = this._data[position];
    // Without a fallback, the shape isn't checked. A saved 5 with the fallback [] is 'value'
    // against 'list' and gets replaced.
    if (!Utils.isNull(value) && (Utils.isNull(fallback) || shapeOf(value) === shapeOf(fallback)))
      return value as Saved<R, K>;
    this.backUpOnce(name, value);
    // A copy, because callers may change the returned list or map.
    this._data[position] = structuredClone(fallback);
    return this._data[position] as Saved<R, K>;
  }

  setDataByKey<K extends FieldOf<R>>(name: K, value: Saved<R, K>, save = false): void {
    const position = this.slotOf(name);
    if (position === undefined) return;
    this._data[position] = value;
    if (save) this.save();
  }

  /**
   * Backs up the saved entry when a field holds an unusable value. Only once per load, or a bug could fill the device's
   * storage with backups.
   */
  private backUpOnce(name: string, value: unknown): void {
    // Missing values, 0 and '' are not backed up and don't use up the one attempt, which
    // `startRecord` renews.
    if (!value || this.hasGivenUp) return;
    this.hasGivenUp = true;
    log.error('Saved entry of', this.moduleName, 'cannot be read:', name, 'is', value);
    this.DataMgr.backUpEntry(this.moduleName);
  }

  private slotOf(name: string): number | undefined {
    const position = this.dataKey[name];
    if (position === undefined) log.error(this.moduleName, 'has no saved key', name);
    return position;
  }

  // Encoded integers

  getEncodeKey(position: number): number {
    // With `encodeKey` 1000, position 3 uses key 1003, so a pair must be decoded with the key of
    // the position it was written to.
    return this.encodeKey + position;
  }

  encodeIntData(value: number, key: number): IntPair {
    return [EncryptUtils.encodeInt(value, key), EncryptUtils.getCheckText(value, key)];
  }

  decodeIntData(pair: IntPair, key: number): number {
    return EncryptUtils.decodeInt(pair[0], key, 0);
  }

  getIntData(name: IntFieldOf<R>, fallback = 0): number {
    const position = this.slotOf(name);
    // Position 0 is valid, hence the comparison with undefined instead of a truth test.
    const pair = position !== undefined && this._data[position];
    if (Array.isArray(pair)) return this.decodeIntData(pair as IntPair, this.getEncodeKey(position!));
    this.initIntData(name, fallback);
    return fallback;
  }

  initIntData(name: IntFieldOf<R>, value: number): void {
    const position = this.slotOf(name);
    if (position === undefined) return;
    // An existing pair is overwritten without a backup, as happens on each `setIntData`; other
    // values go through `backUpOnce` first.
    if (!Array.isArray(this._data[position])) this.backUpOnce(name, this._data[position]);
    this._data[position] = this.encodeIntData(value, this.getEncodeKey(position));
  }

  setIntData(name: IntFieldOf<R>, value: number, save = false): void {
    this.initIntData(name, value);
    if (save) this.save();
  }
}

function shapeOf(value: unknown): 'list' | 'map' | 'value' {
  if (Array.isArray(value)) return 'list';
  return typeof value === 'object' ? 'map' : 'value';
}
