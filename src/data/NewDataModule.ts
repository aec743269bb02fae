// Base class of saved managers with encoded fields: a tree of `EncryptData` in which each integer has its own key.
import { Define } from '../core/Define';
import type { EncryptData, KeyOwner } from '../core/EncryptData';
import { EncryptObject } from '../core/EncryptObject';
import { CommonDataKey } from '../core/GameEnum';
import { type FieldOf, type Saved, SavedModule } from './SavedModule';

/** Initial value of a field; of a list field, its first item. */
type First<V> = V extends readonly (infer Item)[] ? Item : V;

export abstract class NewDataModule<R extends object = object> extends SavedModule<R> implements KeyOwner {
  /** Undefined until the save is loaded. */
  dataObj: EncryptObject<{ [K in FieldOf<R>]: Saved<R, K> }> | undefined;

  getEncryptKey(): number {
    return this.DataMgr.getEncodeKey() + this.moduleEncodeKey;
  }

  initDataKey(): void {
    for (const name of Object.values(CommonDataKey)) this.addIntDataKey(name);
  }

  protected startRecord(): void {
    this.dataObj = new EncryptObject(this.moduleName, this);
    this.initDataKey();
  }

  protected takeRecord(saved: unknown): boolean {
    this.dataObj!.loadData(saved);
    // The record of another module decodes to wrong numbers. A version above the current one reveals it, unless the
    // whole save is newer.
    const version = this.getDataByKey(CommonDataKey.DataVersion, 0);
    return version <= Define.PLAYER_DATA_VERSION || this.DataMgr.isDataNewer();
  }

  override onDataVersionChanged(saved: number, current: number): void {
    super.onDataVersionChanged(saved, current);
    if (saved < current) this.save();
  }

  override onModuleVersionChanged(saved: number, current: number): void {
    super.onModuleVersionChanged(saved, current);
    if (saved < current) this.save();
  }

  addIntDataKey(name: FieldOf<R>): void {
    this.dataObj!.addIntDataKey(name);
  }

  addStringDataKey(name: FieldOf<R>): void {
    this.dataObj!.addStringDataKey(name);
  }

  addArrayDataKey(name: FieldOf<R>, itemType: new (name: string, owner: KeyOwner) => EncryptData<any>): void {
    this.dataObj!.addArrayDataKey(name, itemType);
  }

  /** A list field gets the value as its only item; without a value it starts empty. */
  initDataByKey<K extends FieldOf<R>>(name: K, value?: First<Saved<R, K>>): void {
    this.dataObj!.initDataByKey(name, value);
  }

  getDataObj<H extends EncryptData<any>>(name: FieldOf<R>): H | undefined {
    return this.dataObj?.getDataObj(name) as H | undefined;
  }

  getDataByKey<K extends FieldOf<R>>(name: K, fallback?: Saved<R, K>): Saved<R, K> {
    return this.dataObj?.getDataValue(name) ?? (fallback as Saved<R, K>);
  }

  setDataByKey<K extends FieldOf<R>>(name: K, value: Saved<R, K>, save = false): void {
    this.dataObj?.setDataValue(name, value);
    if (save) this.save();
  }

  getSaveData(): unknown[] {
    return this.dataObj?.getSaveData() ?? [];
  }
}
