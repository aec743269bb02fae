// Integer from 0 up, saved encoded. Negative values read as 0.
import { EncryptData } from './EncryptData';
import { EncryptUtils } from './EncryptUtils';

export class NormalInt extends EncryptData<number> {
  private stored: number | undefined;

  loadData(saved: unknown): void {
    // Saved numbers are already encoded, so they are taken over as they are; anything else, such
    // as text or null, leaves the current value in place, which is unset in a new object.
    if (Number.isFinite(saved)) this.stored = saved as number;
  }

  initData(value?: number | null): void {
    this.setValue(value ?? 0);
  }

  getValue(): number {
    return EncryptUtils.decodeInt(this.stored, this.selfKey, 0);
  }

  setValue(value: number): void {
    this.stored = EncryptUtils.encodeInt(value, this.selfKey);
  }

  getSaveData(): number {
    return this.stored ?? 0;
  }
}
