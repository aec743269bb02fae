// One saved value. A holder's key follows from its place in the tree of holders, so it is asked for each time and no
// holder ever moves.

export interface KeyOwner {
  getEncryptKey(child?: EncryptData<any>): number;
}

export abstract class EncryptData<V = unknown> {
  /** Where it stands in the list or record that owns it; set by that owner. */
  placeInOwner = 0;

  constructor(
    readonly dataName: string,
    readonly owner: KeyOwner,
  ) {}

  /** Takes what was saved. What cannot be its own saved form counts as missing. */
  abstract loadData(saved: unknown): void;
  /** First value of a new holder. */
  abstract initData(value?: V | null): void;
  abstract getValue(): V;
  abstract setValue(value: V): void;
  abstract getSaveData(): unknown;

  /** Becomes what the other is, a holder of the same kind in another place. */
  copyFrom(other: EncryptData<V>): void {
    this.setValue(other.getValue());
    this.copyAdded(other);
  }

  /** What a later program has added goes along with the values. */
  copyAdded(_other: EncryptData<V>): void {}

  /** Lists and records answer for what they hold. */
  getEncryptKey(_child?: EncryptData<any>): number | undefined {
    return undefined;
  }

  /** The holders of a list or a record differ by their places; a stranger gets the key of the whole. */
  protected keyOf(child: EncryptData<any> | undefined, children: readonly EncryptData<any>[]): number {
    const isOwn = child !== undefined && children[child.placeInOwner] === child;
    return this.selfKey + (isOwn ? child.placeInOwner : 0);
  }

  protected get selfKey(): number {
    return this.owner.getEncryptKey(this);
  }
}
