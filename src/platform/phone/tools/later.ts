// Waits by the real clock, whatever the game's speed; what waits ends with the run that asked for it.
import { host } from '../../../engine/host/host';
import { eachRun } from '../../../engine/run';

let run = 0;
eachRun(() => {
  run++;
});

/** Returns what cancels it. */
export function later(ms: number, f: () => void): () => void {
  const asked = run;
  return host().after(ms, () => {
    if (asked === run) f();
  });
}
