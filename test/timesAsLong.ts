// Compares the speed of two pieces of work, for performance tests that hold on any machine.

const MIN_ROUNDS = 20;
const MAX_ROUNDS = 2000;

/**
 * Returns how many times as long `work` takes as `than`. They run alternately, and the fastest round of each counts,
 * because other programs and compilation slow some rounds. Stops early once the result is below `allowed`.
 */
export function timesAsLong(work: () => void, than: () => void, allowed: number): number {
  const least = { work: Number.POSITIVE_INFINITY, than: Number.POSITIVE_INFINITY };
  for (let round = 0; round < MIN_ROUNDS || (round < MAX_ROUNDS && least.work >= allowed * least.than); round++) {
    least.work = Math.min(least.work, time(work));
    least.than = Math.min(least.than, time(than));
  }
  return least.work / least.than;
}

function time(work: () => void): number {
  const begin = performance.now();
  work();
  return performance.now() - begin;
}
