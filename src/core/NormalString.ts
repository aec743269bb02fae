// Text, saved unchanged. `initData` turns an empty text into null.
import { EncryptData } from './EncryptData';

export class NormalString extends EncryptData<string | null> {
  private text: string | null = null;

  loadData(saved: unknown): void {
    // A saved value that is not text, such as the number 7, resets the field to null instead of
    // leaving the previous text in place.
    this.text = typeof saved === 'string' ? saved : null;
  }

  initData(value?: string | null): void {
    this.text = value || null;
  }

  getValue(): string | null {
    return this.text;
  }

  setValue(value: string | null): void {
    this.text = value;
  }

  getSaveData(): string | null {
    return this.text;
  }
}
