import { expect, onTestFinished, test, vi } from 'vitest';
import { startTestBattle } from '../../../test/help/testBattle';
import { GlobalEvent } from '../../core/GlobalEvent';
import { director } from '../../engine/director';
import { findWaitingTrigger } from '../hud/goals';

test('a battle stands still until everybody who paused it has gone on, and with it its timers', async () => {
  const { manager, seconds } = await startTestBattle();
  const heard: string[] = [];
  for (const name of ['ON_BATTLE_PAUSE', 'ON_BATTLE_RESUME'] as const) {
    GlobalEvent.on(name, () => heard.push(name), heard);
  }
  const calls: unknown[] = [];
  const call = (what: string) => calls.push(what);
  manager.startTimer(call, 0.2, heard, 3, ['tick'], () => calls.push('over'));
  manager.startTimer(call, 0.1, calls, -1, ['for ever']);
  manager.startTimer(call, 5, calls, 1, ['much later']);
  await seconds(0.25);
  expect(calls).toEqual(['tick']);

  GlobalEvent.emit('RESUME_BATTLE');
  GlobalEvent.emit('PAUSE_BATTLE');
  GlobalEvent.emit('PAUSE_BATTLE');
  GlobalEvent.emit('RESUME_BATTLE');
  await seconds(1);
  expect([calls, heard]).toEqual([['tick'], ['ON_BATTLE_PAUSE']]);

  GlobalEvent.emit('RESUME_BATTLE');
  await seconds(1);
  expect(calls).toEqual(['tick', 'tick', 'tick', 'over']);
  expect(heard).toEqual(['ON_BATTLE_PAUSE', 'ON_BATTLE_RESUME']);
});

test('a slow motion ends by itself, slows no panel, and ends with the battle at the latest', async () => {
  const { manager, seconds, frames } = await startTestBattle();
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
  manager.setTimeScaleForTime(0.5);
  director.loadScene('battle');
  await frames(2);
  expect(director.speed).toBe(1);
});

test('the next room takes the hero over and the old one hears nothing more', async () => {
  const { rooms, hero, until, place } = await startTestBattle();
  const old = rooms.currRoom!;
  const enemy = await place('enemy_beast_boar', { x: 300, y: 1200 });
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

test('characters may go as far as the script says, and beyond the edge once the way is free', async () => {
  const { rooms, place } = await startTestBattle();
  const enemy = await place('enemy_mask_boxing', { x: 600, y: 1300 });
  const aim = (x: number) => {
    enemy.aimPosition = { x, y: 9999 };
    return enemy.aimPosition;
  };
  const radius = enemy.getBodyRadius();
  expect(aim(9999)).toEqual({ x: 1340 - radius, y: 1600 - radius });
  GlobalEvent.emit('SET_CHARACTER_RANGE', -50, 750);
  expect([aim(9999)!.x, aim(-100)!.x]).toEqual([750 - radius, radius]);
  rooms.state = 'left';
  GlobalEvent.emit('RESET_CHARACTER_RANGE');
  expect(aim(9999)!.x).toBe(1340 + 300 + 400);
});

test('the stage of the guide reports its steps, and is won when the hero has walked through the gate', async () => {
  const emit = vi.spyOn(GlobalEvent, 'emit');
  onTestFinished(() => emit.mockRestore());
  const WANTED = ['ON_STAGE_START', 'ON_GUIDE_ANALITICS', 'GUIDE_BATTLE_START', 'ON_STAGE_END'];
  const heard = () => emit.mock.calls.filter(([name]) => WANTED.includes(name));
  const { rooms, hero, until } = await startTestBattle({ type: 'guide', plays: true });
  await until(() => rooms.state === 'running');
  expect(heard()).toMatchObject([
    ['ON_STAGE_START', { stageType: 'guide' }],
    ['ON_GUIDE_ANALITICS', 'enter_game'],
    ['GUIDE_BATTLE_START'],
  ]);
  await until(() => findWaitingTrigger(rooms));
  const gate = findWaitingTrigger(rooms)!;
  hero.setLogicPosition(gate.node.x, gate.logicPosY);
  await until(() => heard().length > 4);
  expect(heard().slice(3)).toMatchObject([
    ['ON_GUIDE_ANALITICS', 'complete_move'],
    ['ON_STAGE_END', { result: 1, stageType: 'guide' }],
  ]);
});
