// Parts of an AI in isolation: beats, waits, commands and attack slots.
import { expect, test } from 'vitest';
import { Breather } from './Breather';
import type { AIEnemy } from './enemy/AIEnemy';
import { CommandPool } from './enemy/CommandPool';
import { TimeWaiter } from './TimeWaiter';
import { ArrowTeam } from './teams/ArrowTeam';
import { SquareTeam } from './teams/SquareTeam';
import { WorkerQueue } from './teams/WorkerQueue';

// The timer starts with a full interval saved up, so even a step of 0 gives a beat.
test('a timer ticks in the first frame, and catches up on the ticks that a long frame has missed', () => {
  const breather = new Breather(0.2);
  expect([0, 0.1, 0.1].map((dt) => breather.breathe(dt))).toEqual([true, false, true]);
  expect(breather.getCount()).toBe(1);
  // 0.41 holds two beats, but a call returns one at most: 0.21 is left for the second call and
  // 0.01 for the third.
  expect([0.41, 0, 0].map((dt) => breather.breathe(dt))).toEqual([true, true, false]);
});

test('a wait of two ticks holds back one tick, and a new wait replaces the old one', () => {
  const waiter = new TimeWaiter();
  const done: string[] = [];
  waiter.wait(5, () => done.push('first'));
  waiter.wait(2, () => done.push('second'));
  // The second step brings the wait to 0, so it calls the callback and returns false at once. The
  // third finds no wait and calls nothing.
  expect([1, 1, 1].map((step) => waiter.isNeedWait(step))).toEqual([true, false, false]);
  expect(done).toEqual(['second']);
});

test('commands run one after the other; the fixed command runs when no other is left', () => {
  const pool = new CommandPool();
  const done: number[] = [];
  pool.setFixedCmd('Attack', 1);
  // `insertCmd` puts a command at the front and `pushCmd` at the end, so the queue becomes 2, 1,
  // 3. After that the fixed command, also with 1, repeats.
  pool.insertCmd('Wait', 1);
  pool.insertCmd('Wait', 2, () => done.push(2));
  pool.pushCmd('Wait', 3);
  const begun: unknown[] = [];
  for (let i = 0; i < 5; i++) {
    const next = pool.getNextCmd();
    begun.push(next !== 'busy' && next?.params);
    // Until `onCmdComplete` is called, the running command blocks the next.
    expect(pool.getNextCmd()).toBe('busy');
    pool.onCmdComplete();
  }
  expect(begun).toEqual([2, 1, 3, 1, 1]);
  expect(done).toEqual([2]);
});

test('only a limited number of enemies may attack; when one leaves, the last in the queue takes its slot', () => {
  const messages: string[] = [];
  const enemy = (name: string) =>
    ({
      startWork: (slot: number) => messages.push(`${name} ${slot}`),
      endWork: (slot: number) => messages.push(`${name} off ${slot}`),
    }) as unknown as AIEnemy;
  const [a, b, c, d] = ['a', 'b', 'c', 'd'].map(enemy) as [AIEnemy, AIEnemy, AIEnemy, AIEnemy];
  const queue = new WorkerQueue(2);
  // c and d are accepted too, but wait without a slot. Registering again returns false, whether
  // the enemy works or waits.
  expect([a, b, c, d, a, d].map((ai) => queue.regist(ai))).toEqual([true, true, true, true, false, false]);
  // a frees slot 1 for d, the last to join, then b frees slot 2 for c.
  expect([a, b, a].map((ai) => queue.unRegist(ai))).toEqual([true, true, false]);
  expect(messages).toEqual(['a 1', 'b 2', 'a off 1', 'd 1', 'b off 2', 'c 2']);
  const most = new WorkerQueue(10);
  for (let i = 0; i < 10; i++) most.regist(enemy(`${i}`));
  // No more than 8 work at once, even if the limit is higher. A limit that isn't a number gives no
  // slots, but enemies can still queue.
  expect(most.workingCount).toBe(8);
  const none = new WorkerQueue(Number.NaN);
  expect([none.regist(a), none.workingCount]).toEqual([true, 0]);
});

test('a formation fills up from the front and the middle, and closes its gaps when an enemy leaves', () => {
  const team = new SquareTeam({ x: 0, y: 0, cell_width: 100, cell_height: 100, row_count: 20, half_column_count: 3 });
  // The sign of `logicPosY` decides on which side of the middle an enemy is placed.
  const enemy = (logicPosY: number) => ({ role: { logicPosY }, endWork() {}, enterTeam() {} }) as unknown as AIEnemy;
  const enemies = [1, 1, -1, 1, -1, 1].map(enemy);
  for (const ai of enemies) expect(team.regist(ai)).toBe(true);
  const places = () => enemies.map((ai) => team.getTeamPos(ai)).map((at) => at && [at.x, at.y]);
  // The sixth member opens a second row, which is now at the formation's position.
  expect(places()).toEqual([
    [-100, 0],
    [-100, 100],
    [-100, -100],
    [-100, 200],
    [-100, -200],
    [0, 0],
  ]);
  // The sixth member moves into the gap in the middle. One row is left, so it stands at the
  // formation's own x of 0 again.
  expect([team.unRegist(enemies[0]!), team.unRegist(enemies[0]!)]).toEqual([true, false]);
  expect(places()).toEqual([undefined, [0, 100], [0, -100], [0, 200], [0, -200], [0, 0]]);
  const arrow = new ArrowTeam();
  const wedge = [1400, 1400, 1400, 1200].map(enemy);
  for (const ai of wedge) arrow.regist(ai);
  // The first two take the middle at 1300. The others stand 150 to the side they come from: 1400
  // is above the middle, 1200 below.
  expect(wedge.map((ai) => arrow.getTeamPos(ai)!.y)).toEqual([1300, 1300, 1450, 1150]);
});
