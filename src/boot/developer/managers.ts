// Access to managers for the developer panel.
import { Utils } from '../../core/Utils';
import { log } from '../../engine/log';
import type { Classes } from '../../engine/names';

/**
 * `K` ties the name to its class, so the callback receives a typed manager. Without a manager
 * `use` isn't called.
 */
export function withManager<K extends keyof Classes & string>(name: K, use: (manager: Classes[K]) => void): void {
  const manager = Utils.getRootModel(name);
  if (manager) use(manager);
  else log.warn('There is no manager', name);
}
