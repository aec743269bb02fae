// Staggers the animations of buildings that change at the same moment, as after a break.
import { host } from '../../../engine/host/host';
import { eachRun } from '../../../engine/run';

const APART = 150;
/** Milliseconds. A longer wait means that the clock was set back. */
const MAX_WAIT = 5000;

let next = 0;

eachRun(() => {
  next = 0;
});

/** Seconds until the caller may start; 0 if it is the first. */
export function takeTurn(): number {
  const now = host().now();
  const ahead = next - now;
  const wait = ahead > 0 && ahead < MAX_WAIT ? ahead : 0;
  next = now + wait + APART;
  return wait / 1000;
}
