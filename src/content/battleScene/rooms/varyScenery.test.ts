/*
 * Starts real test battles and reads the pieces that the current room's `Scenery` was given. It
 * checks their data, not the drawn picture.
 */
import { expect, test } from 'vitest';
import { startTestBattle } from '../../../../test/help/testBattle';
import { Scenery } from './Scenery';

/** Land, sky and objects of a room. */
async function see(stage: number, room: number) {
  const { rooms } = await startTestBattle({ stage, room });
  const { look } = rooms.currRoom!.node.need(Scenery);
  // The sky is read from `far[0]`, so each land has to list its sky first.
  return { land: look.layers, sky: look.far[0]!.picture, far: look.far, things: look.mid };
}

test('each stage has a time of day, each room has different objects, and the last stages are in the ice', async () => {
  const altar = await see(13, 0);
  const noon = await see(13, 2);
  const next = await see(13, 3);
  const night = await see(15, 2);
  const end = await see(23, 2);
  expect([altar, noon, next, night, end].map(({ land, sky }) => `${land}: ${sky}`)).toEqual([
    'snow: sky',
    'snow: sky',
    'snow: sky',
    'snow: light/sky-night',
    'ice: sky',
  ]);
  expect(next.things).not.toEqual(noon.things);
});

test.each([2, 8])('in stage %i, another tree stands at the entrance of the next room', async (stage) => {
  const trees = [];
  for (const room of [1, 2, 3]) trees.push((await see(stage, room)).things.find(({ kind }) => kind === 'tall')!.x);
  // The shifts for rooms 1, 2 and 3 are 150, 420 and 270, so the same tree moves by 270 and then
  // by 150, both above 100.
  expect(Math.abs(trees[0]! - trees[1]!)).toBeGreaterThan(100);
  expect(Math.abs(trees[1]! - trees[2]!)).toBeGreaterThan(100);
});

test('the aurora reaches across the sky in every room', async () => {
  for (const room of [1, 2]) {
    const { x } = (await see(23, room)).far.find(({ picture }) => picture === 'aurora')!;
    // It is 1080 wide, and the sky is visible from -20 to 920.
    expect(x).toBeGreaterThan(380);
    // Half the width is 540. The left edge, x - 540, lies beyond -20 while x is below 520, and the
    // right edge, x + 540, beyond 920 while x is above 380.
    expect(x).toBeLessThan(520);
  }
});
