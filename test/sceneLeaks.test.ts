/*
 * Changes scenes many times and compares what is left early and late, headless for memory and in a
 * browser for textures.
 */
import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import { expect, test } from 'vitest';
import { startHeadless } from './driver/headless';
import { playInBrowser, testInBrowser } from './inBrowser';
import manyScenes, { type Leftovers, ROOM_TO_GROW } from './scripts/manyScenes';

test('a thousand scene changes leak no nodes, listeners or memory', async () => {
  setFlagsFromString('--expose-gc');
  // The flag must be set first: only contexts created afterwards have `gc`.
  const collect = runInNewContext('gc') as () => void;
  globalThis.measureMemory = async () => {
    collect();
    return process.memoryUsage().heapUsed;
  };
  const [early, late] = await manyScenes.play(startHeadless(manyScenes.begin));
  const growth = Number(late!.memory) - Number(early!.memory);
  // Memory is set to 0 on both sides, because it varies and has its own limit below.
  expect({ ...late, memory: 0 }).toEqual({ ...early, memory: 0 });
  expect(growth).toBeLessThan(ROOM_TO_GROW);
});

testInBrowser('a thousand scene changes leave no textures on the graphics card', async () => {
  const [early, late] = await playInBrowser<(Leftovers & { memory: unknown })[]>('manyScenes');
  expect(late).toEqual(early);
});
