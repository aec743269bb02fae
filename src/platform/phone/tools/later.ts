// Timeout in real time, independent of the game speed. A restart of the game cancels it.
import { host } from '../../../engine/host/host';
import { eachRun } from '../../../engine/run';

let run = 0;
eachRun(() => {
  run++;
});

/** Returns a function that cancels the timeout. */
export function later(ms: number, f: () => void): () => void {
  const asked = run;
  return host().after(ms, () => {
    if (asked === run) f();
  });
}
