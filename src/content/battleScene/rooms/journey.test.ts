/*
 * Starts test battles and compares the `look` of each current room's `Scenery`, which is data, not
 * drawn pictures.
 */
import { expect, test } from 'vitest';
import { startTestBattle } from '../../../../test/help/testBattle';
import { Scenery } from './Scenery';

/** What stands and lies in a room, and the sky over it. */
async function see(stage: number, room: number) {
  const { rooms } = await startTestBattle({ stage, room });
  const { look } = rooms.currRoom!.node.need(Scenery);
  return { land: look.layers, sky: look.far[0]!.picture, things: look.mid };
}

test('the way goes through the hours of the day, past other things in each room, and ends in the ice', async () => {
  const noon = await see(13, 2);
  const next = await see(13, 3);
  const night = await see(15, 2);
  const end = await see(23, 2);
  // Four hours repeat: stage 13 gives (13 - 1) % 4 = 0, noon, and stage 15 gives 2, night. Stage
  // 23 would be night too, but the ice has its own light.
  expect([noon, next, night, end].map(({ land, sky }) => `${land}: ${sky}`)).toEqual([
    'snow: sky',
    'snow: sky',
    'snow: light/sky-night',
    'ice: sky',
  ]);
  expect(next.things).not.toEqual(noon.things);
});
