// The device's store of texts. It may be full, or closed to the game: neither may stop anything.
import { host } from '../engine/host/host';
import { log } from '../engine/log';

export const store = {
  /** Whatever is written is gone when the page closes. */
  get forgets(): boolean {
    return host().store.forgets ?? false;
  },

  /** Null when there is no such entry; undefined when it can't be read now, so that nothing may be written over it. */
  read(key: string): string | null | undefined {
    try {
      return host().store.get(key);
    } catch (error) {
      log.error('Cannot read', key, error);
      return undefined;
    }
  },

  /** False when the text could not be kept; what was there before stays. */
  write(key: string, text: string): boolean {
    try {
      host().store.set(key, text);
      return true;
    } catch (error) {
      log.error('Cannot keep', key, error);
      return false;
    }
  },

  /** From now on there is something to lose. */
  keep(): void {
    host().store.keep?.();
  },

  keys(): string[] {
    try {
      return host().store.keys();
    } catch (error) {
      log.error('Cannot list what is stored', error);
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
