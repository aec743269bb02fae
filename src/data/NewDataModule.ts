// A saved manager whose record is a tree of holders: every whole number in it is bent, and each under a key of its own.
import { Define } from '../core/Define';
import type { EncryptData, KeyOwner } from '../core/EncryptData';
import { EncryptObject } from '../core/EncryptObject';
import { CommonDataKey } from '../core/GameEnum';
import { SavedModule } from './SavedModule';

export class NewDataModule extends SavedModule implements KeyOwner {
  /** None before the player's data is loaded. */
  dataObj: EncryptObject | undefined;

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

  addIntDataKey(name: string): void {
    this.dataObj!.addIntDataKey(name);
  }

  addStringDataKey(name: string): void {
    this.dataObj!.addStringDataKey(name);
  }

  addArrayDataKey(name: string, itemType: new (name: string, owner: KeyOwner) => EncryptData<any>): void {
    this.dataObj!.addArrayDataKey(name, itemType);
  }

  /** A list field becomes a list of this one value; without a value, an empty one. */
  initDataByKey(name: string, value?: unknown): void {
    this.dataObj!.initDataByKey(name, value);
  }

  getDataObj<H extends EncryptData<any>>(name: string): H | undefined {
    return this.dataObj?.getDataObj(name) as H | undefined;
  }

  getDataByKey<T>(name: string, fallback?: T): T {
    return this.dataObj?.getDataValue(name) ?? fallback;
  }

  setDataByKey(name: string, value: unknown, save = false): void {
    this.dataObj?.setDataValue(name, value);
    if (save) this.save();
  }

  getSaveData(): unknown[] {
    return this.dataObj?.getSaveData() ?? [];
  }
}
