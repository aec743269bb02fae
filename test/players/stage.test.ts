/*
 * Wins the first stage with a Fighter, once by hand and once with auto-battle, and checks that all
 * four rooms were counted and that the guide then moves on to its tree step.
 */
import { expect, test } from 'vitest';
import { Utils } from '../../src/core/Utils';
import { enter, start } from '../start';
import { Fighter } from './Fighter';

test.each([
  ['by hand', {}],
  ['with auto-battle', { auto: true }],
])('a new player wins the first stage %s, and the guide continues in the village', async (_, habits) => {
  const play = await start({ storage: { yinsi_agree: 'true' } });
  await enter(play, 'battle');
  const line = await new Fighter(play, habits).fight();
  expect(line).toMatchObject({ result: 'won', rooms: 4 });
  await play.until(() => Utils.getRootModel('GuideMgr')!.main_step === 'new_guide_repair_tree_1');
});
