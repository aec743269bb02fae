import type { AnimationOptions } from '../messages';

/** The rate at which a motion of this length is wanted: by itself, by how long it shall or may take; 1 as drawn. */
export function speedOf(length: number, { speed, duration, maxTime }: AnimationOptions): number {
  if (speed !== undefined) return speed;
  if (duration !== undefined) return length / duration;
  return maxTime !== undefined && length > maxTime ? length / maxTime : 1;
}
