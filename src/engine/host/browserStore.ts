// Store in the browser's `localStorage`, or in memory where that is blocked.
import { log } from '../log';
import type { Store } from './host';
import { MemoryStore } from './MemoryStore';

export function browserStore(): Store {
  let storage: Storage;
  try {
    storage = window.localStorage;
    storage.getItem('');
  } catch {
    log.warn('No local storage: progress will be lost when the page closes');
    return Object.assign(new MemoryStore(), { isTemporary: true });
  }
  let hasAsked = false;
  return {
    keep: () => {
      // Pages loaded over plain HTTP have no `navigator.storage`.
      if (!hasAsked) navigator.storage?.persist().catch((error: Error) => log.info('Not persistent:', error.message));
      hasAsked = true;
    },
    get: (key) => storage.getItem(key),
    set: (key, text) => storage.setItem(key, text),
    remove: (key) => storage.removeItem(key),
    keys: () => Object.keys(storage),
  };
}
