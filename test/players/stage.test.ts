import { expect, test } from 'vitest';
import { GlobalEvent } from '../../src/core/GlobalEvent';
import { Utils } from '../../src/core/Utils';
import { director } from '../../src/engine/director';
import { enter, start } from '../start';
import { Fighter } from './Fighter';

test.each([
  ['by hand', {}],
  ['with the switch', { auto: true }],
])('a person wins the first stage %s', async (_, habits) => {
  const play = await start({ storage: { yinsi_agree: 'true' } });
  await enter(play, 'main');
  Utils.loadSceneWithTransform('battle', 'battle', () => GlobalEvent.emit('START_BATTLE', 1, 'main'));
  await play.until(() => director.scene === 'battle', 20);
  const line = await new Fighter(play, habits).fight();
  expect(line).toMatchObject({ result: 'won', rooms: 4 });
});
