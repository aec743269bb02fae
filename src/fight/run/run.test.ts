/*
 * Drives a whole test battle and checks what reaches the outside: callbacks, global events, the
 * engine's speed and positions. Each test gets its own battle from startTestBattle and moves it on
 * with the helpers returned there, so each wait has to be awaited before the next check. Requests
 * go in through GlobalEvent or directly through the managers. The bus is shared, so spies on it
 * must be removed again.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { startTestBattle } from '../../../test/help/testBattle';
import { GlobalEvent } from '../../core/GlobalEvent';
import { director } from '../../engine/director';
import { findWaitingTrigger } from './goals';

test('a fight and its timers stay paused until each pause has been ended', async () => {
  const { manager, seconds } = await startTestBattle();
  const events: string[] = [];
  for (const name of ['ON_BATTLE_PAUSE', 'ON_BATTLE_RESUME'] as const) {
    GlobalEvent.on(name, () => events.push(name), events);
  }
  const calls: unknown[] = [];
  const call = (what: string) => calls.push(what);
  manager.startTimer(call, 0.2, events, 3, ['tick'], () => calls.push('over'));
  // Has the handler and target of the next timer, which therefore replaces it: "for ever" is
  // missing from the calls although 0.25 seconds would be enough for two of them.
  manager.startTimer(call, 0.1, calls, -1, ['for ever']);
  manager.startTimer(call, 5, calls, 1, ['much later']);
  await seconds(0.25);
  expect(calls).toEqual(['tick']);

  // A resume without a pause must not count in advance. After it, two pauses and one resume still
  // leave one pause open, so the second that follows brings no tick.
  GlobalEvent.emit('RESUME_BATTLE');
  GlobalEvent.emit('PAUSE_BATTLE');
  GlobalEvent.emit('PAUSE_BATTLE');
  GlobalEvent.emit('RESUME_BATTLE');
  await seconds(1);
  expect([calls, events]).toEqual([['tick'], ['ON_BATTLE_PAUSE']]);

  // Ends the last pause. Ticks two and three are due 0.4 and 0.6 seconds after the start, 0.25 of
  // which have passed, so one second is enough.
  GlobalEvent.emit('RESUME_BATTLE');
  await seconds(1);
  expect(calls).toEqual(['tick', 'tick', 'tick', 'over']);
  expect(events).toEqual(['ON_BATTLE_PAUSE', 'ON_BATTLE_RESUME']);
});

test("slow motion ends by itself, doesn't slow down pauses, and never outlasts the fight", async () => {
  const { manager, seconds, frames } = await startTestBattle();
  // The 0.2 seconds pass in slowed time, which takes 0.4 seconds at half speed. The 0.3 before the
  // pause are too few; with the 0.2 after it they are enough. The second spent in the pause
  // doesn't count.
  manager.setTimeScaleForTime(0.5, 0.2);
  await seconds(0.3);
  expect(director.speed).toBe(0.5);
  manager.pause();
  await seconds(1);
  expect(director.speed).toBe(1);
  manager.resume();
  expect(director.speed).toBe(0.5);
  await seconds(0.2);
  expect(director.speed).toBe(1);
  // Without a duration nothing ends the slow motion but the change of scene.
  manager.setTimeScaleForTime(0.5);
  director.loadScene('battle');
  await frames(2);
  expect(director.speed).toBe(1);
});

test("the next room takes over the hero, and the old room's listeners are removed", async () => {
  const { rooms, hero, until, place } = await startTestBattle();
  const old = rooms.currRoom!;
  const enemy = await place('enemy_beast_boar', { x: 300, y: 1200 });
  // Counted while the old room and its enemy are still listening.
  const listeners = GlobalEvent.count;
  let done = false;
  rooms.gotoRoom(rooms.roomList[1]!, () => {
    done = true;
  });
  await until(() => done);
  expect(old.node.valid).toBe(false);
  expect(enemy.node.valid).toBe(false);
  expect(hero.node.parent).toBe(rooms.currRoom!.charaterLayer);
  expect(hero.getLogicPosition()).toEqual({ x: 0, y: 1300 });
  expect(GlobalEvent.count).toBeLessThan(listeners);
});

test('fighters stay inside the range that the script sets, and may leave the room once the exit is open', async () => {
  const { rooms, place } = await startTestBattle();
  const enemy = await place('enemy_mask_boxing', { x: 600, y: 1300 });
  const aim = (x: number) => {
    enemy.aimPosition = { x, y: 9999 };
    return enemy.aimPosition;
  };
  const radius = enemy.getBodyRadius();
  expect(aim(9999)).toEqual({ x: 1340 - radius, y: 1600 - radius });
  // The left bound lies outside the room, so the room's own edge at 0 stays in force and the
  // smallest x is the radius.
  GlobalEvent.emit('SET_CHARACTER_RANGE', -50, 750);
  expect([aim(9999)!.x, aim(-100)!.x]).toEqual([750 - radius, radius]);
  rooms.state = 'left';
  GlobalEvent.emit('RESET_CHARACTER_RANGE');
  expect(aim(9999)!.x).toBe(1340 + 300 + 400);
});

test("the guide's stage reports its steps, and is won when the hero walks through the gate", async () => {
  const emit = vi.spyOn(GlobalEvent, 'emit');
  // The spy passes calls on to the real bus, which other tests use too, so it must go even if this
  // test fails.
  onTestFinished(() => emit.mockRestore());
  const WANTED = ['ON_STAGE_START', 'ON_GUIDE_ANALITICS', 'GUIDE_BATTLE_START', 'ON_STAGE_END'];
  const events = () => emit.mock.calls.filter(([name]) => WANTED.includes(name));
  const { rooms, hero, until } = await startTestBattle({ type: 'guide', plays: true });
  await until(() => rooms.state === 'running');
  // Fields of the objects may be left out here, but the length of the list must match: exactly
  // three events so far.
  expect(events()).toMatchObject([
    ['ON_STAGE_START', { stageType: 'guide' }],
    ['ON_GUIDE_ANALITICS', 'enter_game'],
    ['GUIDE_BATTLE_START'],
  ]);
  await until(() => findWaitingTrigger(rooms));
  const gate = findWaitingTrigger(rooms)!;
  // Puts the hero on the gate instead of steering her there.
  hero.setLogicPosition(gate.node.x, gate.logicPosY);
  await until(() => events().length > 4);
  expect(events().slice(3)).toMatchObject([
    ['ON_GUIDE_ANALITICS', 'complete_move'],
    ['ON_STAGE_END', { result: 1, stageType: 'guide' }],
  ]);
});
