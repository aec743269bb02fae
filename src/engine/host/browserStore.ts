// Saved texts in the browser's own storage.
import { log } from '../log';
import type { Store } from './host';

export function browserStore(): Store {
  let storage: Storage;
  try {
    storage = window.localStorage;
    storage.getItem('');
  } catch {
    log.warn('This browser keeps nothing: progress will be lost when the page closes');
    return memoryStore();
  }
  return {
    get: (key) => storage.getItem(key),
    set: (key, text) => storage.setItem(key, text),
    remove: (key) => storage.removeItem(key),
    keys: () => Object.keys(storage),
  };
}

function memoryStore(): Store {
  const entries = new Map<string, string>();
  return {
    get: (key) => entries.get(key) ?? null,
    set: (key, text) => void entries.set(key, text),
    remove: (key) => void entries.delete(key),
    keys: () => [...entries.keys()],
  };
}
