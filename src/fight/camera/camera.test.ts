/*
 * Drives the battle camera through global events and battle time, and reads its offset from
 * `getOffset`, which includes the shake. The tests cover following, scripted movements and
 * shaking. Those for the last two switch following off first, as it would pull the camera back to
 * the hero.
 */
import { expect, test } from 'vitest';
import { startTestBattle } from '../../../test/help/testBattle';
import { GlobalEvent } from '../../core/GlobalEvent';
import { director } from '../../engine/director';

async function startCamera() {
  const battle = await startTestBattle();
  const camera = director.root.find('BattleCamera')!.get('BattleCamera')!;
  battle.hero.stopMove();
  const at = () => Math.round(camera.getOffset().x);
  return { ...battle, camera, at };
}

test('the camera follows the hero at limited speed and stays inside the room', async () => {
  const { camera, hero, at, frames, seconds } = await startCamera();
  camera.cameraFollowRange = 20;
  camera.followVelocity = 600;
  camera.place.x = 500;
  hero.setLogicPosition(1000, 1300);
  await frames(6);
  // 6 frames are 0.1 s, which at 600 per second moves it by 60.
  expect(at()).toBe(560);
  await seconds(1);
  // Half a screen is 360, so it aims at 1000 - 360 = 640 and stops 20 short.
  expect(at()).toBe(620);
  hero.setLogicPosition(990, 1300);
  await seconds(1);
  // The aim is now 630, and 620 lies within 20 of it.
  expect(at()).toBe(620);
  GlobalEvent.emit('SET_BATTLE_CAMERA_AREA', 100, 300);
  hero.setLogicPosition(0, 1300);
  await seconds(2);
  // This area is narrower than the screen, so the left limit wins.
  expect(at()).toBe(100);
});

test("a camera movement ends at its target or at the room's edge, returns, and reports its end once", async () => {
  const { at, seconds } = await startCamera();
  GlobalEvent.emit('SET_BATTLE_CAMERA_AREA', 0, 820);
  GlobalEvent.emit('CAMERA_STOP_FOLLOW');
  const ends: string[] = [];
  GlobalEvent.on('BATTLE_CAMERA_MOVE_OVER', () => ends.push('over'), ends);
  GlobalEvent.emit('MOVE_CAMERA_BY', { time: 1, offsetX: 300, callback: () => ends.push('edge') });
  await seconds(0.3);
  expect(ends).toEqual([]);
  await seconds(0.1);
  // The limit is 820 - 720 = 100, reached after a third of the planned second. The callback comes
  // before the event.
  expect([at(), ends]).toEqual([100, ['edge', 'over']]);
  GlobalEvent.emit('MOVE_CAMERA_TO', { time: 0.5, x: 400 });
  await seconds(0.6);
  expect(at()).toBe(40);
  GlobalEvent.emit('MOVE_CAMERA_BACK', 0.2);
  await seconds(0.3);
  expect(at()).toBe(100);
  GlobalEvent.emit('MOVE_CAMERA_BACK', 0.2);
  await seconds(0.3);
  // Going back stores the position it left, so a second return leads to 40 again.
  expect(at()).toBe(40);
});

test('a screen shake fades, freezes during a pause and leaves no offset', async () => {
  const { camera, frames, seconds } = await startCamera();
  GlobalEvent.emit('CAMERA_STOP_FOLLOW');
  const rest = camera.getOffset();
  GlobalEvent.emit('SHAKE_SCREEN', 20);
  await frames(2);
  const swung = camera.getOffset().x - rest.x;
  expect(swung).toBeGreaterThan(10);
  GlobalEvent.emit('PAUSE_BATTLE');
  await seconds(1);
  // Exactly equal, as a paused camera skips its whole update.
  expect(camera.getOffset().x - rest.x).toBe(swung);
  GlobalEvent.emit('RESUME_BATTLE');
  for (let i = 0; i < 100; i++) {
    GlobalEvent.emit('SHAKE_SCREEN', i % 2 ? -8 : 20);
    // At most 5 frames, so each shake cuts off the one before, in turns sideways and vertical.
    await frames(1 + (i % 5));
  }
  // The longest shake, of strength 20, takes 0.3 s.
  await seconds(0.4);
  expect(camera.getOffset()).toEqual(rest);
});
