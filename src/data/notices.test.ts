// Warnings about the save appear while the login scene shows and must survive its end.
import { expect, test } from 'vitest';
import { enter, start } from '../../test/start';

test('a notice about a damaged save stays until the player has closed it, also through scene changes', async () => {
  const account = 'Moss5folk7Save01';
  const play = await start({
    storage: { yinsi_agree: 'true', miniAccount: account, [`${account}_PlayerMgr`]: '{"0":' },
  });
  await enter(play, 'main');
  await play.seconds(2);
  expect(play.sees('原存档已保留')).toBe(true);
  await play.tap('确定');
  await play.until(() => !play.sees('原存档已保留'));
});
