import { expect, test } from 'vitest';
import { Utils } from '../../src/core/Utils';
import { type HourTask, playHour } from './playHour';

/** Which the guide leads to, beside its flags. */
const DONE = ['equipEquipment:weapon', 'buildLevel:ore-1', 'techLevel:kindWood-auto_cut', 'buildLevel:main-3'];

test('who does only what the screen tells him learns everything, and never waits long for something to do', async () => {
  const { firstFight, waits, ...line } = await playHour({});
  expect(line).toMatchObject({ failure: '', faults: [], errors: [] });
  const conditions = Utils.getRootModel('GameConditionMgr')!;
  expect(DONE.filter((deed) => !conditions.checkCondition(deed))).toEqual([]);
  expect(firstFight).toBeLessThan(60);
  expect(waits[0]!.seconds, waits[0]!.step).toBeLessThan(40);
});

test('so does who loses his first fights, taps at random, and sees the game end at every step', async () => {
  const task: HourTask = { loses: [1, 2, 3], seed: 1, away: 5 };
  expect(await playHour(task)).toMatchObject({ failure: '', faults: [] });
});
