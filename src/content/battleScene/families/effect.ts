// A battle effect: something to see for a moment, or for as long as whatever it belongs to lasts.
import { type Prefab, prefab } from '../../../engine/bundles';
import type { Clip } from '../../../engine/clip';
import { actor } from './actor';
import type { Parts } from './parts';

export interface EffectLook {
  /** Seconds of one round. */
  length: number;
  /** Goes on until it is taken away. */
  loops?: boolean;
  events?: Clip['events'];
  parts: Parts;
}

export function effect({ length, loops, events, parts }: EffectLook): Prefab {
  return prefab(() => actor('effect', parts, { play: { length, plays: loops ? 0 : 1, events: events ?? [] } }).root);
}
