// Record of named holders, saved as a list of values. The order of the fields is the save format: add new ones at the
// end. Subclasses declare their fields in the constructor. Unknown fields of a newer version are kept.
import { Define } from './Define';
import { EncryptArray } from './EncryptArray';
import { EncryptData, type KeyOwner } from './EncryptData';
import { EncryptInt } from './EncryptInt';
import { EncryptString } from './EncryptString';
import { EncryptUtils } from './EncryptUtils';
import { NormalInt } from './NormalInt';
import { NormalString } from './NormalString';

type HolderType = new (name: string, owner: KeyOwner) => EncryptData<any>;

/**
 * A field's index in `propertyList` is also its slot in `dataList`, its position in the save and
 * its key offset. Keys add up along the tree: in a record with key 100, a list in slot 2 has key
 * 102 and its item 3 has 105.
 */
export class EncryptObject<R extends object = Record<string, any>> extends EncryptData<R> implements KeyOwner {
  readonly propertyList: string[] = [];
  private readonly indexList = new Map<string, number>();
  /**
   * A name declared with `addDataKey` alone has no holder here yet, hence the optional access in
   * the methods below.
   */
  private readonly dataList: EncryptData<any>[] = [];
  /**
   * Saved entries beyond the known fields, still encoded under the keys of their positions.
   */
  private added: unknown[] = [];

  addDataKey(name: string): number {
    const known = this.indexList.get(name);
    // Declaring a name twice returns the first index, so later fields don't shift in the save.
    if (known !== undefined) return known;
    this.indexList.set(name, this.propertyList.length);
    return this.propertyList.push(name) - 1;
  }

  addIntDataKey(name: keyof R & string): void {
    this.place(name, Define.USE_ENHANCE_ENCRYPT_DATA ? EncryptInt : NormalInt);
  }

  addStringDataKey(name: keyof R & string): void {
    this.place(name, Define.USE_ENHANCE_ENCRYPT_DATA ? EncryptString : NormalString);
  }

  addArrayDataKey(name: keyof R & string, itemType: HolderType): void {
    this.addDataKey(name);
    // The list is owned by this record, so its key includes the slot that `setDataObj` assigns.
    // The name must be declared first, or the list would be dropped.
    this.setDataObj(name, new EncryptArray(name, this, itemType));
  }

  setDataObj(name: string, holder: EncryptData<any>): void {
    const index = this.getDataIndex(name);
    // A holder for an undeclared name is ignored, since it has no slot and thus no key.
    if (index === undefined) return;
    holder.placeInOwner = index;
    this.dataList[index] = holder;
  }

  getDataObj(name: string): EncryptData<any> | undefined {
    return this.dataList[this.getDataIndex(name) ?? -1];
  }

  getDataIndex(name: string): number | undefined {
    return this.indexList.get(name);
  }

  /** A list field then holds only this value. */
  initDataByKey(name: string, value?: unknown): void {
    this.getDataObj(name)?.initData(value);
  }

  getDataValue<K extends keyof R & string>(name: K): R[K] {
    return this.getDataObj(name)?.getValue();
  }

  setDataValue<K extends keyof R & string>(name: K, value: R[K]): void {
    this.getDataObj(name)?.setValue(value);
  }

  /** Sets the first values of a new record; missing fields start empty. */
  initData(value?: Partial<R> | null): void {
    const from = (value ?? {}) as Record<string, unknown>;
    for (const name of this.propertyList) {
      const holder = this.getDataObj(name);
      // `initData` of a list would take the whole array as one item; `setValue` makes one item per
      // element.
      if (holder instanceof EncryptArray) holder.setValue(from[name] as unknown[] | undefined);
      else holder?.initData(from[name]);
    }
  }

  setValue(value: Partial<R>): void {
    for (const name of this.propertyList) {
      // Fields absent from `value` keep their content, whereas a field present as undefined is
      // passed on to its holder.
      if (name in value) this.getDataObj(name)?.setValue((value as Record<string, unknown>)[name]);
    }
  }

  getValue(): R {
    return Object.fromEntries(this.propertyList.map((name) => [name, this.getDataObj(name)?.getValue()])) as R;
  }

  loadData(saved: unknown): void {
    if (!Array.isArray(saved)) return;
    // A shorter save from an older version leaves the remaining fields as they are.
    for (let i = 0; i < saved.length && i < this.dataList.length; i++) this.dataList[i]?.loadData(saved[i]);
    // With 3 known fields and 5 saved entries, entries 3 and 4 are kept here and written back by
    // `getSaveData`.
    this.added = saved.slice(this.propertyList.length);
  }

  getSaveData(): unknown[] {
    // A field without a holder saves null, so the entries after it keep their positions.
    return [...this.propertyList.map((_, i) => this.dataList[i]?.getSaveData() ?? null), ...this.added];
  }

  override copyAdded(other: EncryptObject<R>): void {
    for (const [i, holder] of other.dataList.entries()) this.dataList[i]?.copyAdded(holder);
    // The first unknown entry sits right after the known fields. With 3 fields, moving from record
    // key 100 to 110 changes its key from 103 to 113.
    const first = this.propertyList.length;
    this.added = reencode(other.added, other.selfKey + first, this.selfKey + first) as unknown[];
  }

  override getEncryptKey(child?: EncryptData<any>): number {
    return this.keyOf(child, this.dataList);
  }

  private place(name: string, type: HolderType): void {
    this.addDataKey(name);
    this.setDataObj(name, new type(name, this));
  }
}

/** Encodes saved data for another key. The key of a list's entry is the list's key plus the index. */
function reencode(saved: unknown, oldKey: number, key: number): unknown {
  // A saved integer is itself a list with the number at index 0, so its number gets the holder's
  // key unchanged.
  if (Array.isArray(saved)) return saved.map((entry, i) => reencode(entry, oldKey + i, key + i));
  return typeof saved === 'number' ? EncryptUtils.encodeInt(EncryptUtils.decodeInt(saved, oldKey), key) : saved;
}
