// Helpers for arrays and plain objects.

/** An amount of one item: a price, a reward, a drop. */
export interface ItemRecord {
  id: string;
  quantity: number;
  params?: string | undefined;
}

/** Adds the values of `source` to those of `target`. Values of 0 and '' are replaced. */
export function mergeTable<T extends object>(target: T, source?: object): T {
  const to = target as Record<string, any>;
  for (const [key, value] of Object.entries(source ?? {})) to[key] = to[key] ? to[key] + value : value;
  return target;
}

export function getCloneArray<T>(list: readonly T[]): T[] {
  return [...list];
}

export function getCloneTable<T extends object>(table: T): T {
  return { ...table };
}

export function isArrayEqual(a?: readonly unknown[] | null, b?: readonly unknown[] | null): boolean {
  if (!a || !b) return !a && !b;
  return a.length === b.length && a.every((value, i) => value === b[i]);
}

/** Whether the list contains all wanted values in the same order; others may lie between them. */
export function isSortedArrayContain(list: readonly unknown[], wanted: readonly unknown[]): boolean {
  let found = 0;
  for (const value of list) if (found < wanted.length && value === wanted[found]) found++;
  return found === wanted.length;
}

/** Adds to the quantity of an equal item, or appends the item. */
export function addItemToItemList(list: ItemRecord[], item: ItemRecord): void {
  const same = list.find(({ id, params }) => id === item.id && params === item.params);
  if (same) same.quantity += item.quantity;
  else list.push(item);
}

/** Keeps the order of the rest. */
export function fastRemoveAt(list: unknown[], index: number): void {
  if (index >= 0 && index < list.length) list.splice(index, 1);
}

export function fastRemove<T>(list: T[], value: T): void {
  fastRemoveAt(list, list.indexOf(value));
}
