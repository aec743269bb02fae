import { expect, test } from 'vitest';
import { Utils } from '../../src/core/Utils';
import { playHour } from './playHour';

/** Results that the guide leads to, in addition to its flags. */
const DONE = ['equipEquipment:weapon', 'buildLevel:ore-1', 'techLevel:kindWood-auto_cut', 'buildLevel:main-3'];

test('a player who only follows the screen finishes the guide, and never waits long for something to do', async () => {
  const { firstFight, waits, ...line } = await playHour({});
  expect(line).toMatchObject({ failure: '', problems: [], errors: [] });
  const conditions = Utils.getRootModel('GameConditionMgr')!;
  expect(DONE.filter((condition) => !conditions.checkCondition(condition))).toEqual([]);
  expect(firstFight).toBeLessThan(60);
  expect(waits[0]!.seconds, waits[0]!.step).toBeLessThan(40);
});
