import type { Point } from '../../engine/node';

const CELL = 60;
const MAX_COLUMNS = 18;

/** Offsets of `count` items around one point: a grid, row by row from the top. */
export function getDropOffsetList(count: number): Point[] {
  if (count <= 1) return [{ x: 0, y: 0 }];
  let columns = 2;
  while (columns <= MAX_COLUMNS && count >= columns * columns) columns++;
  if (columns > MAX_COLUMNS) columns = 2;
  const rows = Math.ceil(count / columns);
  return Array.from({ length: count }, (_, i) => ({
    x: CELL * ((i % columns) - (columns - 1) / 2),
    y: CELL * ((rows - 1) / 2 - Math.floor(i / columns)),
  }));
}
