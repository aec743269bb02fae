// Checks the limit of texture memory, and that no panel shows before all its pictures are ready.
import { expect } from 'vitest';
import { built } from './browser/builds';
import { MAX_MEMORY, PHONES, watchPictures } from './browser/memory.ts';
import { testInBrowser } from './inBrowser';

testInBrowser(
  'panels appear with all their pictures, and textures stay within their memory limit, in the village and in a fight',
  async () => {
    const outDir = await built('visited');
    const watched = await Promise.all(PHONES.map((phone) => watchPictures(outDir, phone)));
    for (const { memory, incomplete } of watched) {
      expect(incomplete).toEqual([]);
      expect(memory).toBeGreaterThan(40e6);
      expect(memory).toBeLessThan(MAX_MEMORY);
    }
  },
);
