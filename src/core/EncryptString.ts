// Text with a checksum.
import { EncryptData } from './EncryptData';
import { EncryptUtils } from './EncryptUtils';

/**
 * The text is kept as given and only the checksum uses the key. `copyFrom` goes through
 * `setValue`, so a copy gets a checksum for its new position.
 */
export class EncryptString extends EncryptData<string | null | undefined> {
  private text: string | null | undefined;
  private check: string | null = null;

  loadData(saved: unknown): void {
    const [text, check] = Array.isArray(saved) ? saved : [];
    // Unusable data resets the text to null, whereas `EncryptInt` keeps its earlier value.
    this.text = typeof text === 'string' ? text : null;
    this.check = typeof check === 'string' ? check : null;
  }

  initData(value?: string | null): void {
    this.setValue(value);
  }

  getValue(): string | null | undefined {
    return this.text;
  }

  setValue(value: string | null | undefined): void {
    this.text = value;
    if (typeof value === 'string') this.check = EncryptUtils.getCheckText(value, this.selfKey);
  }

  getSaveData(): [string, string | null] | null {
    // Null and undefined both save as null, so undefined comes back as null after loading.
    return typeof this.text === 'string' ? [this.text, this.check] : null;
  }
}
