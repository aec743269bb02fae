// Scripts in a real room.
import { expect, test } from 'vitest';
import { startTestBattle } from '../../../test/help/testBattle';
import { GlobalEvent } from '../../core/GlobalEvent';
import { Utils } from '../../core/Utils';
import { input } from '../../engine/input';
import { log } from '../../engine/log';
import { TriggerConfig } from '../../tables/stage/TriggerConfig';
import type { TriggerRequest } from '../types';
import { parsePlainEvents, parseTimedEvents } from './eventList';
import type { Trigger } from './Trigger';
import { WaveEnemyGenerator } from './WaveEnemyGenerator';

/**
 * Places triggers in a running test battle and follows their scripts through the verb
 * dispatchEvent, whose texts A to D are gathered in received. Most tests call start, place
 * triggers with play, let frames or seconds pass and compare what has arrived. The others check
 * the parser alone, or a generator without a trigger. Unless a test passes its own config, play
 * uses this one, a trigger with a time line.
 */
const SCRIPT = { prefab: 'TriggerWithTimeLine' };

async function start() {
  const battle = await startTestBattle({ plays: true });
  const { manager, rooms, until } = battle;
  // Waits for the room to run before its state is changed below, so that the start of the room
  // can't overwrite it.
  await until(() => rooms.state === 'running');
  // The room with the altar; it must not end during the test.
  rooms.state = 'init';
  const triggers = manager.node.get('TriggerMgr')!;
  const enemies = manager.node.get('EnemyMgr')!;
  triggers.resetData();
  const received: string[] = [];
  /** Runs a script that reports its progress with the verb `dispatchEvent`. */
  const play = async (request: Partial<TriggerRequest> & { events?: string }) => {
    const { events = '', config = SCRIPT, ...more } = request;
    let placed: Trigger | undefined;
    // The script goes into the config, where triggers read it. The other fields come last, so a
    // test can replace the position as well.
    const whole = { position: { x: 300, y: 1300 }, config: { ...config, events }, ...more };
    GlobalEvent.emit('DEFAULT_TRIGGER', whole, (trigger) => (placed = trigger as Trigger));
    // The trigger arrives through the callback, perhaps some frames later, so play waits for it.
    await until(() => placed);
    return placed!;
  };
  for (const name of ['A', 'B', 'C', 'D']) GlobalEvent.onText(name, () => received.push(name), received);
  return { ...battle, triggers, enemies, received, play };
}

// In the second script b and c both get 2.1, because -1 adds 0.1 to the last real time without
// moving it; d is therefore at 2 + 1 = 3, not 3.1. The third is sorted by time. In the fourth
// "verb" is no number, so parsing stops there and only a is kept.
test.each([
  ['0;a;|+0.5;b;|+0.5;c;', [0, 0.5, 1]],
  ['2;a|-1;b|-1;c|+1;d', [2, 2.1, 2.1, 3]],
  ['1;late|0.5;early|', [0.5, 1]],
  ['0;a|verb;1;2|3;b', [0]],
])('the entries of the script %s start at the seconds %j', (events, times) => {
  expect(parseTimedEvents(events, {}).map(({ time }) => time)).toEqual(times);
});

test("a script inserts its trigger's parameters, and leaves unknown groups as they are", async () => {
  await start();
  // The second parameter looks like a group, but a value inserted for "$2" isn't resolved again
  // and stays "#raw". There is no third, so "$3" gives undefined, while an empty field stays an
  // empty string.
  const context = { params: ['boar', '#raw'], randomSeed: 5 };
  expect(parsePlainEvents('add;$1;$2;$3;;7', context)[0]).toEqual({
    verb: 'add',
    params: ['boar', '#raw', undefined, '', '7'],
    time: 0,
  });
  expect(parsePlainEvents('add;#no such group', context)[0]!.params).toEqual(['#no such group']);
});

test('a script runs in battle time, waits for events, and ends one frame after its last entry', async () => {
  const { play, received, triggers, frames, seconds } = await start();
  const trigger = await play({
    events: '0;dispatchEvent;A|0;dispatchEvent;B|+0.2;waitForEvent;GO|+0;dispatchEvent;C|+0.2;dispatchEvent;D',
  });
  // The wait stands at 0.2 seconds and C at the same time after it, so only the two entries at 0
  // have run.
  expect(received).toEqual(['A', 'B']);
  await seconds(1);
  GlobalEvent.emitText('GO');
  // Paused directly after GO, before a frame can pass, so C must hold back until the battle
  // resumes.
  GlobalEvent.emit('PAUSE_BATTLE');
  await seconds(1);
  expect(received).toEqual(['A', 'B']);
  GlobalEvent.emit('RESUME_BATTLE');
  await frames(1);
  expect(received).toEqual(['A', 'B', 'C']);
  // D is due 0.2 seconds after C; the rest of the 0.3 leaves room for the frame in which the
  // script ends.
  await seconds(0.3);
  expect([received.at(-1), trigger.isTriggerOver, triggers.isAllTriggered()]).toEqual(['D', true, true]);
});

test('a verb that is delayed twice runs twice, and the room waits for both', async () => {
  const { play, received, manager, seconds } = await start();
  const executor = manager.node.get('RoomEventExecutor')!;
  // The delays start together, so A is due at 0.2 and B at 0.4 seconds. The checks at 0.3 and 0.5
  // fall after each of them.
  await play({ target: executor, events: '0;delayExeFunc;0.2;dispatchEvent;A|0;delayExeFunc;0.4;dispatchEvent;B' });
  await seconds(0.3);
  expect([received, executor.isExeOver()]).toEqual([['A'], false]);
  await seconds(0.2);
  expect([received, executor.isExeOver()]).toEqual([['A', 'B'], true]);
});

test('a script that waits for its own enemies ignores those of others', async () => {
  const { play, received, enemies, until, frames } = await start();
  await play({ events: '0;addEnemy;enemy_beast_boar;100;1300' });
  await play({
    events:
      '0;_tLineEnemy;enemy_beast_boar;2;200|0;waitSpawnLess;1|0;dispatchEvent;A|0;waitSpawnLess;0|0;dispatchEvent;B',
  });
  await until(() => enemies.enemyList.length === 3);
  // The list keeps the order of appearance, so the first boar is the one from the other script.
  const [other, first, second] = enemies.enemyList;
  const fall = async (enemy = other!) => {
    GlobalEvent.emit('ENEMY_HP_OVER', enemy);
    await frames(1);
    return received.join('');
  };
  // The calls run one after another. The foreign boar changes nothing; the first of its own leaves
  // one, which satisfies waitSpawnLess;1, so the limit itself counts; the second leaves none and
  // releases B.
  expect([await fall(), await fall(first), await fall(second)]).toEqual(['', 'A', 'AB']);
});

test('a trigger fires each time the hero enters it, up to its limit', async () => {
  const { play, received, hero, frames } = await start();
  hero.stopMove();
  hero.setLogicPosition(0, 1300);
  const config = { prefab: 'Trigger', conditions: 'range;0;100;300', repeatTimes: 3 };
  await play({ events: 'dispatchEvent;A', config });
  // Moving her by one unit, from y 1450 to 1451, is enough to leave the range, so each round
  // enters it anew. Four rounds are more than the limit of 3 allows.
  for (let i = 0; i < 4; i++) {
    hero.setLogicPosition(350, 1450);
    await frames(2);
    hero.setLogicPosition(350, 1451);
    await frames(2);
  }
  // One of them was fired manually.
  expect(received).toEqual(['A', 'A', 'A']);
});

test('a hero who stops just before a trigger is led to it, if the player has steered before and no enemy is in the way', async () => {
  const { play, received, hero, manager, rooms, place, seconds } = await start();
  const panel = Utils.getRootModel('CtrlPanel')!;
  await place('enemy_beast_boar', { x: 1100, y: 1300 });
  hero.stopMove();
  hero.setLogicPosition(420, 1450);
  const config = { prefab: 'Trigger', conditions: 'range;50;50;200', repeatTimes: 2 };
  const trigger = await play({ events: 'dispatchEvent;A', config });
  // As if it hadn't been fired manually.
  trigger.triggerCount = 0;
  // Being led shows in y, which stays at 1450 as long as nothing moves her towards the trigger.
  const isLed = async () => {
    await seconds(0.1);
    return hero.logicPosY !== 1450;
  };
  expect(await isLed()).toBe(false);
  // This short press is the steering that the player must have done before; the check above failed
  // without it.
  input.reportKey('KeyA', true);
  await seconds(0.1);
  input.reportKey('KeyA', false);

  // From here one obstacle at a time is set up and removed again, so each false has a single
  // cause: first locked controls, then a finished room without any to follow, then automatic
  // fighting.
  panel.canCtrl = false;
  expect(await isLed()).toBe(false);
  panel.canCtrl = true;

  const { roomList } = rooms;
  Object.assign(rooms, { state: 'over', roomList: [] });
  expect(await isLed()).toBe(false);
  Object.assign(rooms, { state: 'init', roomList });

  Object.assign(manager, { autoAttack: 1, isAiPause: true });
  expect(await isLed()).toBe(false);
  // isAiPause stays true, so the next check also shows that it doesn't prevent the leading by
  // itself.
  manager.autoAttack = 0;

  expect(await isLed()).toBe(true);
  await seconds(1);
  // One A came when the trigger was placed, the other when the hero was led to it.
  expect(received).toEqual(['A', 'A']);
});

test('enemies appear at intervals, and the room waits for the last; removing the trigger stops them', async () => {
  const { play, enemies, manager, seconds } = await start();
  const executor = manager.node.get('RoomEventExecutor')!;
  const trigger = await play({ events: '0;regularEnemy;enemy_beast_boar;3;1;100;200' });
  const state = () => [enemies.enemyTotal, executor.isExeOver()];
  expect(state()).toEqual([1, false]);
  // The first boar came at once and the others follow at intervals of one second, so they are due
  // shortly before the checks at 1.05 and 2.05 seconds.
  await seconds(1.05);
  expect(state()).toEqual([2, false]);
  await seconds(1);
  expect(state()).toEqual([3, true]);
  // Removed right after its first boar, the second trigger raises the total from 3 to 4 instead of
  // 6, and the room no longer waits for it.
  await play({ events: '0;regularEnemy;enemy_beast_boar;3;1;100;200' }).then((second) => second.removeSelf());
  trigger.removeSelf();
  await seconds(2);
  expect(state()).toEqual([4, true]);
});

test('an enemy generator keeps to its total and to its limit at one time', async () => {
  const { enemies, manager, until, seconds } = await start();
  let over = 0;
  const record = { templateId: 'enemy_beast_boar', quantity: 3, interval: 0.2, maxCount: 2 };
  manager.node.add(WaveEnemyGenerator).init(record, () => over++);
  await until(() => enemies.enemyList.length === 2);
  // Far longer than the interval of 0.2, so only the limit of two can be holding back the third.
  await seconds(1);
  expect([enemies.enemyTotal, over]).toEqual([2, 0]);
  GlobalEvent.emit('ENEMY_HP_OVER', enemies.enemyList[0]!);
  // The third appears within the event itself, without a frame between. The total is 3 less the
  // fallen one, and the callback has run because the quantity is reached.
  expect([enemies.enemyTotal, over]).toEqual([2, 1]);
});

test('every trigger in the table can be placed and fired, and all its verbs exist', async () => {
  const { triggers, seconds, rooms, until } = await start();
  const ids = Object.keys(TriggerConfig);
  let placed = 0;
  for (const triggerId of ids) {
    // All triggers get the same four parameters, whichever of them their scripts use.
    const params = ['enemy_beast_boar', 'enemy_beast_boar', '2', '100'];
    GlobalEvent.emit('EXECUTE_TRIGGER', { triggerId, position: { x: 300, y: 1300 }, params }, () => placed++);
  }
  await until(() => placed === ids.length);
  await seconds(1);
  // An unknown verb or prefab is only logged, so the test must search the log to notice it.
  const missing = log.lines.filter(
    ({ text }) => text.startsWith('No trigger func') || text.startsWith('No prefab prefabs/trigger'),
  );
  expect(missing.map(({ text }) => text)).toEqual([]);
  expect([triggers.nextTriggerIndex > ids.length, rooms.valid]).toEqual([true, true]);
});
