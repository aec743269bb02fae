// For tests of speed that hold on any machine, however busy it is: how many times as long one piece of work takes as another.

const LEAST_ROUNDS = 20;
const MOST_ROUNDS = 2000;

/**
 * They take turns, and of each the quickest round counts: in the others somebody else had the processor, or it did not know
 * the code yet. Ends as soon as the answer is below what is allowed.
 */
export function timesAsLong(work: () => void, than: () => void, allowed: number): number {
  const least = { work: Number.POSITIVE_INFINITY, than: Number.POSITIVE_INFINITY };
  for (let round = 0; round < LEAST_ROUNDS || (round < MOST_ROUNDS && least.work >= allowed * least.than); round++) {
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
