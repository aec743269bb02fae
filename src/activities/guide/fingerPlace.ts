// Places the finger that taps the target, and the ring that shows where.
import { screen } from '../../engine/screen';
import { quadInOut } from '../../engine/tween';
import type { Span } from './catPlace';
import type { Box } from './target';

/** Height from which a target counts as a card with text: the finger stays at its lower edge. */
const HIGH = 300;
const LOW_SPOT = 76;
/** Width from which a target counts as a row of three choices: the finger taps them in turn. */
const WIDE = 500;
const IN_ROW = 3;
const RING = { width: 168, least: 1.1, most: 1.8, room: 100, low: 0.65 };
/** The finger is slanted, so that it doesn't cover the middle of the target. */
const FINGER = { slant: 30, length: 210, aside: 60, below: 40, tap: 14 };
/** Share of a beat in which the finger moves to the next choice. */
const MOVE_SHARE = 0.25;
/** After a tap beside the target, the ring closes in on it: scale added at first, and seconds. */
const CLOSING_IN = { scale: 2, seconds: 0.35 };

/**
 * The finger comes from the side with more room. `beats`: its taps so far; `strayAge`: seconds since the last tap beside
 * the target. The cat must not cover the returned `span`.
 */
export function fingerPlace({ x: middle, y, width, height }: Box, beats: number, strayAge: number) {
  const beat = beats % 1;
  const isRow = width > WIDE;
  const placeOf = (tap: number) => middle + (isRow ? ((Math.floor(tap) % IN_ROW) - 1) * (width / IN_ROW) : 0);
  const x = placeOf(beats);
  const onward = quadInOut(Math.max(0, 1 - (1 - beat) / MOVE_SHARE));
  const isHigh = height > HIGH;
  const spot = isHigh ? y - height / 2 + LOW_SPOT : y;

  const side = x > 120 && !isRow ? -1 : 1;
  const isFromAbove = spot - FINGER.length < -screen.height / 2 - FINGER.length / 4;
  const angle = side * (isFromAbove ? 180 - FINGER.slant : FINGER.slant);
  const turn = (angle * Math.PI) / 180;
  const back = FINGER.tap * Math.sin(beat * Math.PI);
  const aside = isHigh ? 0 : Math.min(FINGER.aside, width / 4);
  const off = isHigh ? 0 : Math.min(FINGER.below, height / 5);
  const finger = {
    x: x + (placeOf(beats + 1) - x) * onward + side * aside + back * Math.sin(turn),
    y: (isFromAbove ? spot + off : spot - off) - back * Math.cos(turn),
    scaleX: side,
    angle,
  };

  const size = isHigh ? RING.low : ringSize(width, height);
  const wider = CLOSING_IN.scale * Math.max(0, 1 - strayAge / CLOSING_IN.seconds);
  const ring = { x, y: spot, scale: size * (1 + beat / 4 + wider), opacity: 255 * (1 - beat ** 2) };

  const above = Math.max(height / 2, isFromAbove ? FINGER.length : 0);
  const below = Math.max(height / 2, isFromAbove ? 0 : FINGER.length);
  const span: Span = [y - below, y + above];
  return { finger, ring, span };
}

/** Scale at which the ring fits around a target. */
function ringSize(width: number, height: number): number {
  const fit = (Math.min(width, height) + RING.room) / RING.width;
  return Math.min(Math.max(fit, RING.least), RING.most);
}
