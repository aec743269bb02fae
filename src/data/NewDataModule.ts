// A saved manager whose record is a tree of holders: every whole number in it is encoded, and each under a key of its own.
import { Define } from '../core/Define';
import type { EncryptData, KeyOwner } from '../core/EncryptData';
import { EncryptObject } from '../core/EncryptObject';
import { CommonDataKey } from '../core/GameEnum';
import { type FieldOf, type Saved, SavedModule } from './SavedModule';

/** What a field begins with: a list takes its first item. */
type First<V> = V extends readonly (infer Item)[] ? Item : V;

export abstract class NewDataModule<R extends object = object> extends SavedModule<R> implements KeyOwner {
  /** None before the player's data is loaded. */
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
    // Another module's numbers read wrongly here. A version from the future that the save as a whole doesn't share
    // gives them away.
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

  /** A list field becomes a list of this one value; without a value, an empty one. */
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
