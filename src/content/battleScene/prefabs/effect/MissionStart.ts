/*
 * Banner for the start of a battle, between two guards.
 */
import { banner, popUp } from '../../families/banner';
import type { Part } from '../../families/parts';

const length = 1.5;
/**
 * Mirrors one picture: side 1 stands at x -176, side -1 at 176 with a negative `scaleX`.
 */
const guard = (side: 1 | -1): Part => ({
  lazyPicture: 'folk/guard',
  x: -176 * side,
  y: 34,
  angle: 4 * side,
  scaleX: 1.05 * side,
  scaleY: 1.05,
  track: popUp(length),
});

export default banner({ text: '战斗开始', length, ribbon: 'leaf', behind: { left: guard(1), right: guard(-1) } });
