// Houses that change at the same moment, as after a break, jump one after the other.
import { host } from '../../../engine/host/host';
import { eachRun } from '../../../engine/run';

const APART = 150;
/** Whoever would wait longer sees a clock that was set back. */
const LONGEST = 5000;

let next = 0;

eachRun(() => {
  next = 0;
});

/** Seconds until it is the turn of whoever asks: none for the first one. */
export function takeTurn(): number {
  const now = host().now();
  const ahead = next - now;
  const wait = ahead > 0 && ahead < LONGEST ? ahead : 0;
  next = now + wait + APART;
  return wait / 1000;
}
