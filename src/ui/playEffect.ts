import { Utils } from '../core/Utils';
import { attempt } from '../engine/log';

/** Through the audio manager, which knows the player's switches. A sound that fails stops nothing else. */
export function playEffect(key: string): void {
  if (key) attempt(() => Utils.getRootModel('AudioMgr')?.playEffect(key));
}
