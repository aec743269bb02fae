/*
 * Plays the boss announcement in a test battle, once on a stage with a boss and once without. Time
 * is advanced in steps, to check the head's picture, the fit to the resized screen, the hidden
 * upgrades, the flight of the head and the removal at the end.
 */
import { expect, test } from 'vitest';
import { startTestBattle } from '../../../../test/help/testBattle';
import { GlobalEvent } from '../../../core/GlobalEvent';
import { director } from '../../../engine/director';
import { screen } from '../../../engine/screen';
import { Sprite } from '../../../engine/visuals/Sprite';

test.each([
  ['the boar', 4, 'avatar/boss_1'],
  ['no boss', 1, undefined],
])('%s is on the announcement in stage %i', async (_, stage, head) => {
  const { rooms, seconds } = await startTestBattle({ stage });
  // The window has been enlarged since the announcement was loaded.
  screen.fit(720, 1300);
  const room = rooms.roomList.at(-1)!;
  // The seconds run without being awaited, because the promise resolves only through the callback
  // of the room change.
  await new Promise<void>((done) => {
    rooms.gotoRoom(room, done);
    void seconds(1);
  });
  const held = director.root.find('BattleTcoList')!;
  // A list instead of a flag, so that a second call of the callback would fail the test.
  const removed: number[] = [];
  GlobalEvent.emit('NEW_BATTLE_EFFECT', {
    roleId: 'BossCome',
    templateId: 'BossCome',
    position: { x: 0, y: 0 },
    removeCallback: () => removed.push(1),
  });
  await seconds(1);
  const boss = director.root.findDeep('boss')!;
  expect(boss.need(Sprite).picture?.name).toBe(head);
  expect(director.root.findDeep('alarm')!.find('top')!.y).toBe(screen.height / 2);
  // Hidden, because this screen is low.
  expect(held.opacity).toBe(0);
  // Now 1.98 seconds after the start. Rounding to tens accepts x from 105 to 115, and about 125 to
  // 135 below the top.
  await seconds(0.98);
  const { x, y } = boss.toScreen();
  if (head) expect([Math.round(x / 10), Math.round((screen.height - y) / 10)]).toEqual([11, 13]);
  await seconds(0.2);
  expect([removed, held.opacity]).toEqual([[1], 255]);
});
