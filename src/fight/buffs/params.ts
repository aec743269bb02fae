// Parses the `params` cells of buffs.
import { parseFloatParams } from '../../core/helpers/values';

/** `fallback` also replaces 0. */
export const numberOf = (field: string | undefined, fallback = 0): number => parseFloatParams(field) || fallback;

export interface BuffCount {
  id: string;
  count: number;
}

/** "a:2;b": two stacks of a, one of b. */
export function parseBuffCounts(field: string, separator = ':'): BuffCount[] {
  const entries = separator === ';' ? [field] : field.split(';').filter(Boolean);
  return entries.map((entry) => {
    const [id = '', count] = entry.split(separator);
    return { id, count: numberOf(count, 1) };
  });
}
