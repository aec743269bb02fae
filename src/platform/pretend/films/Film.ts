// Base class of the stories in simulated reward videos: a few seconds of animation with subtitles.
import { Component } from '../../../engine/component';

export abstract class Film extends Component {
  /** Subtitles; `from` is the share of the video at which each begins, 0 to 1. */
  abstract readonly story: readonly { from: number; words: string }[];

  /** `at` is the share of the video that has passed, 0 to 1. */
  abstract show(at: number, seconds: number): void;
}

/** Progress within the range `from` to `until`, 0 to 1. */
export function share(at: number, [from, until]: readonly [number, number]): number {
  return Math.min(1, Math.max(0, (at - from) / (until - from)));
}
