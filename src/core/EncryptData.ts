// One saved value. Its encryption key depends on its position in the tree of holders, so holders never move.

export interface KeyOwner {
  getEncryptKey(child?: EncryptData<any>): number;
}

export abstract class EncryptData<V = unknown> {
  /** Index in the list or record that owns it; set by the owner. */
  placeInOwner = 0;

  constructor(
    readonly dataName: string,
    readonly owner: KeyOwner,
  ) {}

  /** Reads the saved form. Invalid data counts as missing. */
  abstract loadData(saved: unknown): void;
  /** Sets the first value of a new holder. */
  abstract initData(value?: V | null): void;
  abstract getValue(): V;
  abstract setValue(value: V): void;
  abstract getSaveData(): unknown;

  copyFrom(other: EncryptData<V>): void {
    this.setValue(other.getValue());
    this.copyAdded(other);
  }

  /** Copies saved fields of a newer version that this one doesn't know. */
  copyAdded(_other: EncryptData<V>): void {}

  /** Lists and records return the key of a child here. */
  getEncryptKey(_child?: EncryptData<any>): number | undefined {
    return undefined;
  }

  /** A child's key is the own key plus its index. Any other holder gets the own key. */
  protected keyOf(child: EncryptData<any> | undefined, children: readonly EncryptData<any>[]): number {
    const isOwn = child !== undefined && children[child.placeInOwner] === child;
    return this.selfKey + (isOwn ? child.placeInOwner : 0);
  }

  protected get selfKey(): number {
    return this.owner.getEncryptKey(this);
  }
}
