// A run of the game lasts from a start to the next restart, which happens in the same process.

const resets: (() => void)[] = [];

/** For state that lives outside nodes: called now and again at every restart. */
export function eachRun(reset: () => void): void {
  resets.push(reset);
  reset();
}

export function resetRun(): void {
  for (const reset of resets) reset();
}
