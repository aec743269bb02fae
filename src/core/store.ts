// Key-value store on the device. It may be full or blocked, so errors are logged instead of thrown.
import { host } from '../engine/host/host';
import { log } from '../engine/log';

export const store = {
  /** True when nothing is kept after the page closes. */
  get isTemporary(): boolean {
    return host().store.isTemporary ?? false;
  },

  /** Null when there is no such entry. Undefined when reading failed: then don't overwrite it. */
  read(key: string): string | null | undefined {
    try {
      return host().store.get(key);
    } catch (error) {
      log.error('Cannot read', key, error);
      return undefined;
    }
  },

  /** Returns false when writing failed; the old text stays. */
  write(key: string, text: string): boolean {
    try {
      host().store.set(key, text);
      return true;
    } catch (error) {
      log.error('Cannot write', key, error);
      return false;
    }
  },

  /** Asks the browser to keep the data. Call it once there is progress to lose. */
  keep(): void {
    host().store.keep?.();
  },

  keys(): string[] {
    try {
      return host().store.keys();
    } catch (error) {
      log.error('Cannot list the stored keys', error);
      return [];
    }
  },

  remove(key: string): void {
    try {
      host().store.remove(key);
    } catch (error) {
      log.error('Cannot remove', key, error);
    }
  },
};
