// Integer with a checksum. Undefined until it is first set.
import { EncryptData } from './EncryptData';
import { EncryptUtils } from './EncryptUtils';

/**
 * The number is kept encoded and decoded on each read with the key of the current position. Value
 * 10 under key 58 is stored as (10 + 58) * 7 + 58 + 1013 = 1547; read under key 59 it would come
 * out as 9.
 */
export class EncryptInt extends EncryptData<number | undefined> {
  private stored: number | undefined;
  private check: string | undefined;

  loadData(saved: unknown): void {
    if (!Array.isArray(saved) || !Number.isFinite(saved[0])) return;
    this.stored = saved[0];
    this.check = String(saved[1]);
  }

  initData(value?: number | null): void {
    this.setValue(value ?? 0);
  }

  getValue(): number | undefined {
    // An unset holder is tested first, because `decodeInt` would turn undefined into 0.
    return this.stored === undefined ? undefined : EncryptUtils.decodeInt(this.stored, this.selfKey, 0);
  }

  /**
   * Meant for whole numbers from 0 up: decoding rounds fractions and gives 0 for negatives.
   */
  setValue(value = 0): void {
    const key = this.selfKey;
    this.stored = EncryptUtils.encodeInt(value, key);
    this.check = EncryptUtils.getCheckText(value, key);
  }

  getSaveData(): [number, string] | null {
    return this.stored === undefined ? null : [this.stored, this.check!];
  }
}
