// What the developer panel does with the managers of other folders.
import type { Stories } from '../../activities/types';
import { director } from '../../engine/director';
import { log } from '../../engine/log';
import type { Classes } from '../../engine/names';

type Managers = Omit<Classes, 'StoryMgr'> & { StoryMgr: Stories };

/** Does nothing where the manager is missing, and says so. */
export function withManager<K extends keyof Managers & string>(name: K, use: (manager: Managers[K]) => void): void {
  const manager = director.root.find(name)?.get(name) as Managers[K] | undefined;
  if (manager) use(manager);
  else log.warn('There is no manager', name);
}
