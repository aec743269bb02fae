// A run of the game: from a start to the next restart, in the same process.

export const run = {
  /** Number of the current frame. Timers and animations started in a frame count time from the next one. */
  frame: 0,
};

const resets: (() => void)[] = [];

/** For state outside of nodes: calls `reset` now and at every restart. */
export function eachRun(reset: () => void): void {
  resets.push(reset);
  reset();
}

export function resetRun(): void {
  run.frame = 0;
  for (const reset of resets) reset();
}
