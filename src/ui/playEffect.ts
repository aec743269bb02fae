import { Utils } from '../core/Utils';
import { attempt } from '../engine/log';

/** Plays a sound effect if the player's settings allow it. Errors are caught. */
export function playEffect(key: string): void {
  if (key) attempt(() => Utils.getRootModel('AudioMgr')?.playEffect(key));
}
