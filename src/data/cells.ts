// Parsers for table cells, which pack lists, items, shapes and conditions into short texts. Formats of a single column
// are parsed where they are used. Trailing fields are optional.
import type { ItemRecord } from '../core/helpers/lists';
import { isStringNull, parseFloatParams, parseIntParams } from '../core/helpers/values';

type Cell = string | null | undefined;

/** "a|b|c". Keeps order and duplicates. */
export function parseNames(cell: Cell): string[] {
  return isStringNull(cell) ? [] : cell.split('|');
}

/** "a;b;c;". The last ";" is optional. */
export function parseIds(cell: Cell): string[] {
  return (cell ?? '').split(';').filter((id) => id !== '');
}

export interface Range {
  shape: string;
  x: number;
  y: number;
  /** Circles only. */
  radius?: number;
  /** Rectangles only. */
  width?: number;
  height?: number;
}

/** "circle|x|y|radius", "rect|x|y|width|height", "point|x|y" */
export function parseRange(cell: Cell): Range | undefined {
  if (isStringNull(cell)) return undefined;
  const [shape = '', ...numbers] = cell.split('|');
  const [x = 0, y = 0, a = 0, b = 0] = numbers.map((text) => parseIntParams(text) ?? 0);
  if (shape === 'circle') return { shape, x, y, radius: a };
  if (shape === 'rect') return { shape, x, y, width: a, height: b };
  return { shape, x, y };
}

function toItem([id = '', quantity, params]: string[]): ItemRecord {
  return { id, quantity: parseIntParams(quantity)!, params };
}

/** One item: "id|quantity|params" */
export function parseItem(cell: string): ItemRecord {
  return toItem(cell.split('|'));
}

/** "id;quantity;params|id;quantity". Some tables separate the fields with ":". */
export function parseItems(cell: Cell, separator: ';' | ':' = ';'): ItemRecord[] {
  return parseNames(cell).map((entry) => toItem(entry.split(separator)));
}

/** "id;params", with quantity 1. */
export function parseKind(cell: Cell, separator: ';' | '|'): ItemRecord | undefined {
  const [id, params] = (cell ?? '').split(separator);
  return id ? { id, quantity: 1, params } : undefined;
}

/** Value of the first entry with this name: 100 for "UpgradeWorth;100". */
export function findNumber(entries: readonly string[], name: string): number | undefined {
  const entry = entries.find((text) => text.startsWith(`${name};`));
  return parseFloatParams(entry?.slice(name.length + 1));
}

const MAX_COLUMNS = 98;

/** Cells `name1`, `name2` … up to the first empty one. */
export function numberedCells(row: object, name: string): string[] {
  const cells: string[] = [];
  for (let i = 1; i <= MAX_COLUMNS; i++) {
    const cell = (row as Record<string, Cell>)[name + i];
    if (isStringNull(cell)) break;
    cells.push(cell);
  }
  return cells;
}

export interface PoolItem {
  id: string;
  min: number;
  /** 0: the quantity is always `min`. */
  max: number;
  params?: string | undefined;
}

/** "id|min|max|params" */
export function parsePoolItem(cell: string): PoolItem {
  const [id = '', min, max, params] = cell.split('|');
  return { id, min: parseIntParams(min) || 1, max: parseIntParams(max) || 0, params };
}

/** "id|5.7|params": quantity 5, or 6 with a chance of 0.7. `draw` returns 0 to 1. Undefined if the quantity is 0. */
export function parseSweepItem(cell: string, draw: () => number): ItemRecord | undefined {
  const [id = '', amount, params] = cell.split('|');
  const exact = parseFloatParams(amount) ?? 0;
  let quantity = Math.floor(exact);
  const rest = exact - quantity;
  if (rest > 0.001 && draw() < rest) quantity++;
  return quantity > 0 ? { id, quantity, params } : undefined;
}

export interface LevelCondition {
  id: string;
  level: number;
}

/** "upgrade:level|upgrade:level". All must be met. */
export function parseConditions(cell: string): LevelCondition[] {
  return parseNames(cell).map((pair) => {
    const [id = '', level] = pair.split(':');
    return { id, level: parseIntParams(level) ?? 0 };
  });
}

/** "buff|buff;count". Lists a buff `count` times. */
export function parseBuffs(cell: Cell): string[] {
  return parseNames(cell).flatMap((entry) => {
    const [id = '', count] = entry.split(';');
    return Array<string>(count === undefined ? 1 : (parseIntParams(count) ?? 0)).fill(id);
  });
}

export interface StageKey {
  stageType: string;
  stageIndex: number;
}

/** "main|1;main|2" */
export function parseStages(cell: Cell): StageKey[] {
  return parseIds(cell).map((entry) => {
    const [stageType = '', index] = entry.split('|');
    return { stageType, stageIndex: parseIntParams(index) ?? 0 };
  });
}

/** "hero/hero_1_level_config" gives "hero_1_level_config". */
export function parseTablePath(cell: Cell): string {
  return (cell ?? '').split('/').at(-1)!;
}

/** "#group" gives "group", which stands for any item of that tag group. */
export function parseTagReference(cell: string): string | undefined {
  return cell.startsWith('#') ? cell.slice(1) : undefined;
}
