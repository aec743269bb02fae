// Phones spare little memory for pictures: the game keeps to it, and shows no panel before all its pictures are there.
import { rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, expect } from 'vitest';
import { buildGame } from './browser/builtGame.ts';
import { MOST_MEMORY, PHONES, watchPictures } from './browser/memory.ts';
import { testInBrowser } from './inBrowser';

const outDir = join(tmpdir(), `textures-${process.pid}`);
afterAll(() => rm(outDir, { recursive: true, force: true }));

testInBrowser('panels open whole, and textures stay small, in a late village and in a fight', async () => {
  await buildGame(outDir, { forVisits: true });
  const watched = await Promise.all(PHONES.map((phone) => watchPictures(outDir, phone)));
  for (const { memory, incomplete } of watched) {
    expect(incomplete).toEqual([]);
    expect(memory).toBeGreaterThan(40e6);
    expect(memory).toBeLessThan(MOST_MEMORY);
  }
});
