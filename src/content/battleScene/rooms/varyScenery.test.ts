import { expect, test } from 'vitest';
import { startTestBattle } from '../../../../test/help/testBattle';
import { Scenery } from './Scenery';

/** Land, sky and objects of a room. */
async function see(stage: number, room: number) {
  const { rooms } = await startTestBattle({ stage, room });
  const { look } = rooms.currRoom!.node.need(Scenery);
  return { land: look.layers, sky: look.far[0]!.picture, things: look.mid };
}

test('each stage has a time of day, each room has different objects, and the last stages are in the ice', async () => {
  const noon = await see(13, 2);
  const next = await see(13, 3);
  const night = await see(15, 2);
  const end = await see(23, 2);
  expect([noon, next, night, end].map(({ land, sky }) => `${land}: ${sky}`)).toEqual([
    'snow: sky',
    'snow: sky',
    'snow: light/sky-night',
    'ice: sky',
  ]);
  expect(next.things).not.toEqual(noon.things);
});
