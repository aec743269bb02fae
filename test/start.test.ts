import { expect, it } from 'vitest';
import { director } from '../src/engine/director';
import { start } from './start';

it('x', async () => {
  const play = await start();
  console.log(play.texts());
  await play.tap('同意并继续使用');
  for (let i = 0; i < 14; i++) {
    await play.seconds(1);
    console.log(director.scene, play.texts());
  }
  console.log(play.errors());
  expect(1).toBe(1);
}, 60000);
