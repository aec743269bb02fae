// What the developer panel does with the managers of other folders.
import { director } from '../../engine/director';
import { log } from '../../engine/log';
import type { Classes } from '../../engine/names';

/** Does nothing where the manager is missing, and says so. */
export function withManager<K extends keyof Classes & string>(name: K, use: (manager: Classes[K]) => void): void {
  const manager = director.root.find(name)?.get(name) as Classes[K] | undefined;
  if (manager) use(manager);
  else log.warn('There is no manager', name);
}
