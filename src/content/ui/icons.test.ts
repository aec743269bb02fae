// Checks the interface's pictures: missing icons would only show as a gap.
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { expect, test } from 'vitest';
import { buildPictures } from '../../../tools/sheets/buildPictures';
import { Define } from '../../core/Define';
import { namedTables, tables } from '../../tables';

/** Icons of test rows, which players never see. */
const UNSEEN = /^test\d+$/;
/**
 * Columns of a table row that can hold the name of an icon. A row without one of them gives
 * undefined, and the type check in the loop skips it.
 */
const COLUMNS = ['icon', 'iconBg', 'bgIcon', 'catIcon'];
const MAX_KILOBYTES = 120;

/**
 * Built once when the module loads. Both tests await this one promise, so the second doesn't build
 * the sheets again.
 */
const built = buildPictures(import.meta.dirname, join(import.meta.dirname, '../../../.cache/pictures'), true);

test('every icon that a table names exists', async () => {
  const { pictures } = await built;
  const named = new Set(Object.values(Define.ITEM_QUALITY_BG));
  // The spread merges by key: where both objects have a table of the same name, the one from
  // `namedTables` is scanned.
  for (const table of Object.values({ ...tables, ...namedTables }))
    for (const row of Object.values(table) as Record<string, unknown>[])
      for (const column of COLUMNS) {
        const name = row[column];
        if (typeof name === 'string' && name && !UNSEEN.test(name)) named.add(name);
      }
  // Without this lower bound, a scan that finds no names would let the next check pass on an empty
  // list.
  expect(named.size).toBeGreaterThan(250);
  // Comparing the list of missing names, instead of a count, makes a failure print them.
  expect([...named].filter((name) => !pictures[`icon/${name}`])).toEqual([]);
});

test('the compressed pictures of the interface stay below 120 KB', async () => {
  const { sheets } = await built;
  // Sheets are compressed one by one, and then their sizes are added up.
  const bytes = sheets.reduce((sum, { url }) => sum + gzipSync(readFileSync(url)).length, 0);
  expect(bytes / 1024).toBeLessThan(MAX_KILOBYTES);
});
