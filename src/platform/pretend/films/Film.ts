// A story of a few seconds, told in pictures and four lines.
import { Component } from '../../../engine/component';

export abstract class Film extends Component {
  /** What is told, each line from a share of the film on. */
  abstract readonly story: readonly { from: number; words: string }[];

  /** `at` says how much of it has passed, 0 to 1. */
  abstract show(at: number, seconds: number): void;
}

/** How much of a stretch has passed, 0 to 1. */
export function share(at: number, [from, until]: readonly [number, number]): number {
  return Math.min(1, Math.max(0, (at - from) / (until - from)));
}
