/*
 * Plays a new player's first fight on auto-battle, then lets a Pupil follow the guide until its
 * battle_again flag is 1, which must happen without any logged error.
 */
import { expect, test } from 'vitest';
import { Utils } from '../../src/core/Utils';
import { enter, start } from '../start';
import { Fighter } from './Fighter';
import { Pupil } from './Pupil';

test('from his first fight to his second one a new player needs only the finger', async () => {
  const play = await start({ storage: { yinsi_agree: 'true' } });
  await enter(play, 'battle');
  await new Fighter(play, { auto: true }).fight();
  const pupil = new Pupil(play);
  await pupil.follow(() => Utils.getRootModel('GuideMgr')!.getFlag('battle_again') === 1, 300);
  expect(play.errors()).toEqual([]);
});
