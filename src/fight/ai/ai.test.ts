// Parts of an AI in isolation: beats, waits, commands and attack slots.
import { expect, test } from 'vitest';
import { Breather } from './Breather';
import type { AIEnemy } from './enemy/AIEnemy';
import { CommandPool } from './enemy/CommandPool';
import { TimeWaiter } from './TimeWaiter';
import { ArrowTeam } from './teams/ArrowTeam';
import { SquareTeam } from './teams/SquareTeam';
import { WorkerQueue } from './teams/WorkerQueue';

test('the first frame is a beat, and beats that a long frame has missed follow', () => {
  const breather = new Breather(0.2);
  expect([0, 0.1, 0.1].map((dt) => breather.breathe(dt))).toEqual([true, false, true]);
  expect(breather.getCount()).toBe(1);
  expect([0.41, 0, 0].map((dt) => breather.breathe(dt))).toEqual([true, true, false]);
});

test('a wait of two holds back one beat, and a new one forgets the old', () => {
  const waiter = new TimeWaiter();
  const done: string[] = [];
  waiter.wait(5, () => done.push('first'));
  waiter.wait(2, () => done.push('second'));
  expect([1, 1, 1].map((step) => waiter.isNeedWait(step))).toEqual([true, false, false]);
  expect(done).toEqual(['second']);
});

test('orders come one after the other, the standing one when nothing else is left', () => {
  const pool = new CommandPool();
  const done: number[] = [];
  pool.setFixedCmd('Attack', 1);
  pool.insertCmd('Wait', 1);
  pool.insertCmd('Wait', 2, () => done.push(2));
  pool.pushCmd('Wait', 3);
  const begun: unknown[] = [];
  for (let i = 0; i < 5; i++) {
    const next = pool.getNextCmd();
    begun.push(next !== 'busy' && next?.params);
    expect(pool.getNextCmd()).toBe('busy');
    pool.onCmdComplete();
  }
  expect(begun).toEqual([2, 1, 3, 1, 1]);
  expect(done).toEqual([2]);
});

test('only so many may attack; whoever came last takes the place of one who leaves', () => {
  const said: string[] = [];
  const mind = (name: string) =>
    ({
      startWork: (slot: number) => said.push(`${name} ${slot}`),
      endWork: (slot: number) => said.push(`${name} off ${slot}`),
    }) as unknown as AIEnemy;
  const [a, b, c, d] = ['a', 'b', 'c', 'd'].map(mind) as [AIEnemy, AIEnemy, AIEnemy, AIEnemy];
  const queue = new WorkerQueue(2);
  expect([a, b, c, d, a, d].map((ai) => queue.regist(ai))).toEqual([true, true, true, true, false, false]);
  expect([a, b, a].map((ai) => queue.unRegist(ai))).toEqual([true, true, false]);
  expect(said).toEqual(['a 1', 'b 2', 'a off 1', 'd 1', 'b off 2', 'c 2']);
  const most = new WorkerQueue(10);
  for (let i = 0; i < 10; i++) most.regist(mind(`${i}`));
  expect(most.workingCount).toBe(8);
  const none = new WorkerQueue(Number.NaN);
  expect([none.regist(a), none.workingCount]).toEqual([true, 0]);
});

test('a team fills from the front and the middle, and closes up when somebody falls', () => {
  const team = new SquareTeam({ x: 0, y: 0, cell_width: 100, cell_height: 100, row_count: 20, half_column_count: 3 });
  const mind = (logicPosY: number) => ({ role: { logicPosY }, endWork() {}, enterTeam() {} }) as unknown as AIEnemy;
  const minds = [1, 1, -1, 1, -1, 1].map(mind);
  for (const ai of minds) expect(team.regist(ai)).toBe(true);
  const places = () => minds.map((ai) => team.getTeamPos(ai)).map((at) => at && [at.x, at.y]);
  // The sixth member opens a second row, which is now at the formation's position.
  expect(places()).toEqual([
    [-100, 0],
    [-100, 100],
    [-100, -100],
    [-100, 200],
    [-100, -200],
    [0, 0],
  ]);
  expect([team.unRegist(minds[0]!), team.unRegist(minds[0]!)]).toEqual([true, false]);
  expect(places()).toEqual([undefined, [0, 100], [0, -100], [0, 200], [0, -200], [0, 0]]);
  const arrow = new ArrowTeam();
  const wedge = [1400, 1400, 1400, 1200].map(mind);
  for (const ai of wedge) arrow.regist(ai);
  expect(wedge.map((ai) => arrow.getTeamPos(ai)!.y)).toEqual([1300, 1300, 1450, 1150]);
});
