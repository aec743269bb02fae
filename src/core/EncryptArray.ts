// List of holders of one type. Their encryption keys depend on the index, so removing an item copies the later values
// down instead of moving holders.
import { EncryptData, type KeyOwner } from './EncryptData';

type ValueOf<H extends EncryptData<any>> = ReturnType<H['getValue']>;

/**
 * An item asks this list for its key on each read or write and gets the list's key plus its index:
 * with list key 100, the item at index 2 uses 102. The methods here keep
 * `dataList[i].placeInOwner` equal to `i`, and `keyOf` depends on that.
 */
export class EncryptArray<H extends EncryptData<any>> extends EncryptData<ValueOf<H>[]> implements KeyOwner {
  private dataList: H[] = [];

  constructor(
    dataName: string,
    owner: KeyOwner,
    private itemType: new (name: string, owner: KeyOwner) => H,
  ) {
    super(dataName, owner);
  }

  /**
   * Items already in the list keep their old type; only holders created later use the new one.
   */
  setItemType(itemType: new (name: string, owner: KeyOwner) => H): void {
    this.itemType = itemType;
  }

  get length(): number {
    return this.dataList.length;
  }

  /** The list then holds only this value, or nothing. */
  override initData(value?: unknown): void {
    this.dataList = [];
    if (value !== undefined && value !== null) this.push(value as ValueOf<H>);
  }

  /**
   * Builds new holders, so an item fetched earlier no longer belongs to the list afterwards.
   */
  setValue(values?: readonly ValueOf<H>[] | null): void {
    this.dataList = [];
    for (const value of values ?? []) this.push(value);
  }

  getValue(): ValueOf<H>[] {
    return this.dataList.map((item) => item.getValue());
  }

  loadData(saved: unknown): void {
    this.dataList = [];
    if (!Array.isArray(saved)) return;
    // `this.length` grows with each placed item, so every entry is decoded under the index it had
    // when it was saved.
    for (const entry of saved) this.placeNew(this.length).loadData(entry);
  }

  getSaveData(): unknown[] {
    return this.dataList.map((item) => item.getSaveData());
  }

  override copyAdded(other: EncryptArray<H>): void {
    for (const [i, item] of other.dataList.entries()) this.dataList[i]?.copyAdded(item);
  }

  push(value?: ValueOf<H>): H {
    const item = this.placeNew(this.length);
    item.initData(value);
    return item;
  }

  addItem(value?: ValueOf<H>): H {
    return this.push(value);
  }

  /** Replaces the item at `index`; past the end it appends. */
  addItemByIndex(value: ValueOf<H>, index: number): H {
    // The clamp prevents holes: in a list of 3, index 7 becomes 3 and appends, and index -2
    // becomes 0 and replaces the first item.
    const item = this.placeNew(Math.min(Math.max(index, 0), this.length));
    item.initData(value);
    return item;
  }

  /**
   * Read the item's value before this call. Once removed, `keyOf` no longer finds it and gives it
   * the list's own key without the index.
   */
  pop(): H | undefined {
    return this.dataList.pop();
  }

  forEach(fn: (item: H, index: number) => void): void {
    this.dataList.forEach(fn);
  }

  getIndexByFunc(test: (item: H) => boolean): number {
    return this.dataList.findIndex(test);
  }

  getAllIndexByFunc(test: (item: H) => boolean): number[] {
    return this.dataList.flatMap((item, i) => (test(item) ? [i] : []));
  }

  getObjByFunc(test: (item: H) => boolean): H | null {
    return this.getItemByFunc(test) ?? null;
  }

  getItemByFunc(test: (item: H) => boolean): H | undefined {
    return this.dataList.find(test);
  }

  /**
   * Compares with `===`, so it suits numbers and text. A record builds a new object on each
   * `getValue` and never matches; search with a function instead.
   */
  getIndexByValue(value: ValueOf<H>): number {
    return this.getIndexByFunc((item) => item.getValue() === value);
  }

  getAllIndexByValue(value: ValueOf<H>): number[] {
    return this.getAllIndexByFunc((item) => item.getValue() === value);
  }

  /**
   * Removes the first match only. Without a match the index is -1, which `fastRemoveAt` ignores.
   */
  removeByFunc(test: (item: H) => boolean): void {
    this.fastRemoveAt(this.getIndexByFunc(test));
  }

  removeByValue(value: ValueOf<H>): void {
    this.fastRemoveAt(this.getIndexByValue(value));
  }

  removeAllByFunc(test: (item: H) => boolean): void {
    // Goes from the highest index down, because each removal pulls the last item forward. Removing
    // 1 and 3 from [a, b, c, d] gives [a, b, c], then [a, c]. Upwards, d would move to index 1 and
    // survive.
    for (const index of this.getAllIndexByFunc(test).reverse()) this.fastRemoveAt(index);
  }

  removeAllByValue(value: ValueOf<H>): void {
    this.removeAllByFunc((item) => item.getValue() === value);
  }

  removeByObj(item: H): void {
    this.fastRemoveAt(this.dataList.indexOf(item));
  }

  /** Moves the last item into the gap, which changes the order. An index past the end removes the last item. */
  fastRemoveAt(index: number): void {
    if (index < 0) return;
    const last = this.dataList.at(-1);
    // Copying encodes the value again under the key of `index`. The holder stays and only its
    // value changes, so a reference to it now shows the former last value.
    if (index < this.length - 1) this.dataList[index]!.copyFrom(last!);
    this.dataList.pop();
  }

  /** Keeps the order. */
  removeAt(index: number): void {
    if (index < 0) return;
    // Runs upwards so that each value is read before it is overwritten: removing index 1 from [5,
    // 6, 7, 8] gives [5, 7, 8, 8], and the pop drops the duplicate.
    for (let i = index; i < this.length - 1; i++) this.dataList[i]!.copyFrom(this.dataList[i + 1]!);
    this.dataList.pop();
  }

  setValueByIndex(index: number, value: ValueOf<H>): void {
    const item = this.dataList[index];
    if (item) item.setValue(value);
    else this.addItemByIndex(value, index);
  }

  getValueByIndex(index: number): ValueOf<H> | null {
    return this.dataList[index]?.getValue() ?? null;
  }

  getItemByIndex(index: number): H | undefined {
    return this.dataList[index];
  }

  getLastItem(): H | undefined {
    return this.dataList.at(-1);
  }

  getLastValue(): ValueOf<H> | undefined {
    return this.getLastItem()?.getValue();
  }

  override getEncryptKey(child?: EncryptData<any>): number {
    return this.keyOf(child, this.dataList);
  }

  // Adds the holder before it gets its value, because the value's encryption key depends on the index.
  private placeNew(index: number): H {
    const item = new this.itemType(`${this.dataName}_${index}`, this);
    // Must come before any value is set or loaded, as does the next line: `keyOf` adds the index
    // only if it finds the item in that slot.
    item.placeInOwner = index;
    this.dataList[index] = item;
    return item;
  }
}
