import type { AnimationOptions } from '../messages';

/**
 * Playback rate of an animation: given directly, by its duration or by its maximum duration. 1 is the original speed.
 */
export function speedOf(length: number, { speed, duration, maxTime }: AnimationOptions): number {
  if (speed !== undefined) return speed;
  if (duration !== undefined) return length / duration;
  return maxTime !== undefined && length > maxTime ? length / maxTime : 1;
}
