/*
 * Checks that lazy tables run their row function on first access only, then act like plain objects
 * and arrays.
 */
import { expect, it, vi } from 'vitest';
import { keyed, laterList } from './table';

it('a table is created at its first use, and only once', () => {
  const lines = vi.fn(() => [
    ['b', 1],
    ['a', null],
  ]);
  const table = keyed<{ id: string; cell?: number }>(['id', 'cell'], lines);
  expect(lines).not.toHaveBeenCalled();
  // `in` is the first access: its trap fills the table, then removes all traps.
  expect('a' in table).toBe(true);
  expect(table).toEqual({ b: { id: 'b', cell: 1 }, a: { id: 'a' } });
  expect(Object.keys(table)).toEqual(['b', 'a']);
  expect(lines).toHaveBeenCalledOnce();
});

it('a list that is created later is a real array', () => {
  const rows = laterList(() => [1, 2, 3]);
  // Inspects only the proxy's target, so no rows are created yet.
  expect(Array.isArray(rows)).toBe(true);
  expect(rows.length).toBe(3);
  expect([rows.at(-1), ...rows]).toEqual([3, 1, 2, 3]);
});
