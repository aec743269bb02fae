// A run of the game lasts from a start to the next restart, which happens in the same process.

export const run = {
  /** The number of the frame that is played. What starts in one frame counts time from the next. */
  frame: 0,
};

const resets: (() => void)[] = [];

/** For state that lives outside nodes: called now and again at every restart. */
export function eachRun(reset: () => void): void {
  resets.push(reset);
  reset();
}

export function resetRun(): void {
  run.frame = 0;
  for (const reset of resets) reset();
}
