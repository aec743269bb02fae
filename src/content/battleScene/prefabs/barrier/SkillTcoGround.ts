/*
 * Rune on the ground that turns slowly.
 */
import { barrier } from '../../families/barrier';
import { HEAL } from '../../families/colors';
import { turn } from '../../families/tracks';

/**
 * The parent is flattened, not the rune: the rune turns inside a fixed ellipse instead of a
 * tumbling one.
 */
export default barrier(
  { floor: { scaleY: 0.5, parts: { rune: { picture: 'fx/rune', color: HEAL[0], track: turn(60, 0, 4) } } } },
  { idle: { length: 4, plays: 0 } },
);
