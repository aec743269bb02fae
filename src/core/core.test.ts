/*
 * Exercises the core classes and helpers on a headless host whose clock and frames the tests move
 * by hand. `beforeEach` supplies a new host and starts a new run; a test then acts, lets time pass
 * where it matters, and compares what came out. Encoded data is mostly checked by saving it and
 * loading it into a second object, because a value encoded with one key may not be readable with
 * another. Many cases are kept in tables, so a new case usually needs just one more row.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { director } from '../engine/director';
import { HeadlessHost } from '../engine/host/headless';
import { setHost } from '../engine/host/host';
import { input } from '../engine/input';
import { log } from '../engine/log';
import { Node } from '../engine/node';
import { BaseModule } from './BaseModule';
import { Define } from './Define';
import type { EncryptArray } from './EncryptArray';
import type { EncryptData, KeyOwner } from './EncryptData';
import { EncryptInt } from './EncryptInt';
import { EncryptObject } from './EncryptObject';
import { EncryptString } from './EncryptString';
import { EncryptUtils } from './EncryptUtils';
import { FixRandomHelper } from './FixRandomHelper';
import { GlobalEvent } from './GlobalEvent';
import { LogicTimer } from './LogicTimer';
import { NormalInt } from './NormalInt';
import { NormalString } from './NormalString';
import { ScreenTouchHelper } from './ScreenTouchHelper';
import { settings } from './settings';
import { Utils } from './Utils';

let host: HeadlessHost;

// The new host is set before the run starts, because code such as the timers reads the clock
// through `host()`. Clearing the log keeps lines of an earlier test out of the checks on the last
// line.
beforeEach(() => {
  host = new HeadlessHost();
  setHost(host);
  log.clear();
  director.run(() => {});
});

/**
 * Stands in for the parent of a value in the data tree. Its 50 is the start of the sum from which
 * the keys below it are made.
 */
const owner = { getEncryptKey: () => 50 };

describe('encoded values', () => {
  test('every whole number up to 10^12 is decoded to itself', () => {
    for (const value of [0, 1, 9, 10, 99, 12345, 2 ** 31, 1e12]) {
      for (const key of [1, 7, 96, 97, 5000])
        expect(EncryptUtils.decodeInt(EncryptUtils.encodeInt(value, key), key)).toBe(value);
      // Repeated because the encoded form differs from call to call; a single round would try just
      // one form of each value. The check on 50 encodings of 40 below proves that variety.
      for (let i = 0; i < 90; i++) expect(EncryptUtils.quickDecodeInt(EncryptUtils.quickEncodeInt(value))).toBe(value);
    }
    expect(new Set(Array.from({ length: 50 }, () => EncryptUtils.quickEncodeInt(40))).size).toBeGreaterThan(10);
    // Input that cannot be decoded gives the default: a missing value gives 0 without one, while a
    // negative number, null and a value encoded with key 3 but read with key 50 give the 8 that
    // was passed in.
    expect([
      EncryptUtils.quickDecodeInt(undefined),
      EncryptUtils.decodeInt(-1, 3, 8),
      EncryptUtils.decodeInt(null, 3, 8),
      EncryptUtils.decodeInt(EncryptUtils.encodeInt(30, 3), 50, 8),
    ]).toEqual([0, 8, 8, 8]);
    expect(EncryptUtils.quickDecodeInt(Define.BATTLE_REVIVE_COST[0]!.quantity)).toBe(50);
    expect(EncryptUtils.decodeStringData(EncryptUtils.encodeStringData('moss', 12), 12)).toBe('moss');
  });

  // The columns are the type, its value before anything is set, what it saves in that state, and a
  // sample value. An unset `EncryptInt` reads as undefined but saves null, whereas an unset
  // `NormalInt` gives 0 for both.
  test.each([
    [NormalInt, 0, 0, 7],
    [EncryptInt, undefined, null, 7],
    [NormalString, null, null, 'moss'],
    [EncryptString, undefined, null, 'moss'],
  ])(
    '%o is empty at first, and returns what was set, also after saving and loading',
    (type, empty, savedEmpty, value) => {
      const holder: EncryptData<any> = new type('holder', owner);
      expect([holder.getValue(), holder.getSaveData()]).toEqual([empty, savedEmpty]);
      holder.setValue(value);
      const again: EncryptData<any> = new type('again', owner);
      // Going through JSON makes sure that the saved form is plain data that survives being
      // written as text.
      again.loadData(JSON.parse(JSON.stringify(holder.getSaveData())));
      expect(again.getValue()).toBe(value);
      const damaged: EncryptData<any> = new type('damaged', owner);
      // Number types get a text here and text types get a number. Both must then read as empty;
      // `?? undefined` on both sides lets null and undefined count as the same.
      damaged.loadData(typeof value === 'number' ? 'text' : 7);
      expect(damaged.getValue() ?? undefined).toBe(empty ?? undefined);
      if (typeof value === 'number') {
        holder.setValue(-1);
        expect(holder.getValue()).toBe(0);
      }
    },
  );
});

/**
 * The order of the `add...Key` calls is part of the saved format: records are saved as arrays by
 * position, and the position also enters the key. Moving a call would make existing data
 * unreadable or put it in the wrong field.
 */
class Task extends EncryptObject<{ id: string; steps: number[] }> {
  constructor(name: string, taskOwner: { getEncryptKey(): number }) {
    super(name, taskOwner);
    this.addStringDataKey('id');
    this.addArrayDataKey('steps', NormalInt);
  }
}

test('lists of records: after each kind of removal the others are readable, also after a reload', () => {
  const tasks = ['a', 'b', 'c', 'd', 'e'].map((id, i) => ({ id, steps: [i, 10 * i] }));
  // Writes a list as text, for example "b1,10" for id b with steps 1 and 10. The steps are
  // included because they lie one level deeper, and their keys change too when their record moves.
  const ids = (list: EncryptArray<Task>) =>
    list
      .getValue()
      .map(({ id, steps }) => `${id}${steps.join(',')}`)
      .join(' ');
  // The expected texts fix how each method treats order and range. `removeAt` keeps the order,
  // while `fastRemoveAt` and `removeByObj` move the last item into the gap. Index 9 in a list of
  // five removes the last item, and setting index 20 appends. `addItemByIndex` at 2 replaces c
  // instead of shifting it, and `initData` with a single record makes a list of one.
  const removals: [(list: EncryptArray<Task>) => void, string][] = [
    [(list) => list.removeAt(1), 'a0,0 c2,20 d3,30 e4,40'],
    [(list) => list.fastRemoveAt(1), 'a0,0 e4,40 c2,20 d3,30'],
    [(list) => list.removeAt(9), 'a0,0 b1,10 c2,20 d3,30'],
    [(list) => list.removeByObj(list.getItemByIndex(0)!), 'e4,40 b1,10 c2,20 d3,30'],
    [(list) => list.removeByFunc(() => false), 'a0,0 b1,10 c2,20 d3,30 e4,40'],
    [(list) => list.removeAllByFunc((task) => task.getDataValue('id') !== 'd'), 'd3,30'],
    [(list) => list.removeAllByFunc(() => true), ''],
    [(list) => list.setValueByIndex(20, { id: 'f', steps: [] }), 'a0,0 b1,10 c2,20 d3,30 e4,40 f'],
    [(list) => list.addItemByIndex({ id: 'f', steps: [1, 2, 3] }, 2), 'a0,0 b1,10 f1,2,3 d3,30 e4,40'],
    [(list) => list.initData({ id: 'f', steps: [8] }), 'f8'],
  ];
  for (const [remove, left] of removals) {
    const list = Utils.newEncryptArray('tasks', owner, Task);
    list.setValue(tasks);
    remove(list);
    expect(ids(list)).toBe(left);
    const reloaded = Utils.newEncryptArray('tasks', owner, Task);
    // The second list works out its keys from the new positions, so this fails if a removal left
    // an item encoded for its old place, even where the first list still read it correctly.
    reloaded.loadData(JSON.parse(JSON.stringify(list.getSaveData())));
    expect(ids(reloaded)).toBe(left);
  }
});

// `LaterTask` begins with the same two fields as `Task` and appends two more, so `Task` can read
// its data without knowing `pay` and `helpers`. Those unknown fields must still be encoded anew
// when their record moves.
test('fields added by a newer version stay with their record when others are removed', () => {
  class LaterTask extends EncryptObject {
    constructor(name: string, itsOwner: KeyOwner) {
      super(name, itsOwner);
      this.addStringDataKey('id');
      this.addArrayDataKey('steps', NormalInt);
      this.addIntDataKey('pay');
      this.addArrayDataKey('helpers', LaterTask);
    }
  }
  // Wraps either task type in the same plan, so that one saved tree can be opened by both versions
  // and the unknown fields lie two lists deep.
  const plans = (task: typeof Task | typeof LaterTask) =>
    class extends EncryptObject {
      constructor(name: string, itsOwner: KeyOwner) {
        super(name, itsOwner);
        this.addArrayDataKey('tasks', task);
      }
    };
  const later = Utils.newEncryptArray('plans', owner, plans(LaterTask));
  const taskOf = (id: string, pay: number) => ({ id, steps: [pay], pay, helpers: [] as unknown[] });
  // Each plan holds task a with the given pay, and task b whose helper c gets one more. The
  // numbers thus show which plan a nested value came from.
  const planOf = (pay: number) => ({
    tasks: [taskOf('a', pay), { ...taskOf('b', 0), helpers: [taskOf('c', pay + 1)] }],
  });
  later.setValue([10, 20, 30, 40].map(planOf));
  const list = Utils.newEncryptArray('plans', owner, plans(Task));
  list.loadData(later.getSaveData());
  // Starting from plans 10, 20, 30 and 40, `removeAt(0)` leaves 20, 30, 40, and `fastRemoveAt(0)`
  // then puts 40 in the place of 20, which leaves 40, 30. Both ways of moving a record are
  // covered.
  list.removeAt(0);
  list.fastRemoveAt(0);
  later.loadData(list.getSaveData());
  expect(later.getValue()).toEqual([planOf(40), planOf(30)]);
});

test("a value's key is the sum of its positions in the tree", () => {
  const root = new EncryptObject('root', owner);
  for (let i = 0; i < 7; i++) root.addIntDataKey(`field${i}`);
  root.addArrayDataKey('list', NormalInt);
  root.setDataValue('list', [1, 2, 3, 4, 5, 6]);
  // The list is the eighth field, at position 7, and the number 6 is its sixth item, at position
  // 5. With the owner's 50 the key is 62. Changing this sum would make saved games unreadable.
  expect((root.getSaveData()[7] as number[])[5]).toBe(EncryptUtils.encodeInt(6, 50 + 7 + 5));
});

test('times and amounts are formatted as the player reads them', () => {
  // Each pair holds the actual and the wanted text. The limits are exclusive, so exactly 3600
  // seconds still shows as 60 minutes and exactly 86400 as 24 hours. Rounding comes after the unit
  // is chosen: 99999 becomes 9.9999 and then "10万", and 9999999 stays at "1000万" rather than
  // moving up a unit. With a threshold of 1000, 5000 passes it but has only four digits, so it
  // gets no unit.
  const cases: [string, string][] = [
    ...[
      [0, '00:00'],
      [3600, '60:00'],
      [3601, '01:00:01'],
      [7200, '02:00:00'],
      [360000, '100:00:00'],
    ].map(([s, text]): [string, string] => [Utils.getTimerStr(s as number), text as string]),
    ...[
      [45, '45秒'],
      [60, '60秒'],
      [125, '02分 05秒'],
      [3600, '60分 00秒'],
      [7200, '2时 0分'],
      [86400, '24时 0分'],
      [90061, '1天 1时'],
    ].map(([s, text]): [string, string] => [Utils.getAdvanceTimerStr(s as number), text as string]),
    ...[
      [120, '02分钟'],
      [3600, '60分钟'],
      [7200, '2小时'],
      [86400, '24小时'],
      [172800, '2天'],
    ].map(([s, text]): [string, string] => [Utils.getAdvanceTimerStr(s as number, true), text as string]),
    ...[
      [9999, '9999'],
      [10000, '1万'],
      [12345, '1.2万'],
      [99999, '10万'],
      [9999999, '1000万'],
      [123456789, '1.2亿'],
      [-25000, '-2.5万'],
      [12.5, '12.5'],
      [1e12, '1兆'],
      [3e19, '3000京'],
    ].map(([n, text]): [string, string] => [Utils.getNumStrWithUnit(n as number), text as string]),
    [Utils.getNumStrWithUnit(5000, 1, 1000), '5000'],
    [Utils.getTimeStr1(125.9), "2'5"],
  ];
  expect(cases.map(([text]) => text)).toEqual(cases.map(([, wanted]) => wanted));
});

test('shapes intersect, with or without their border', () => {
  const at = (x: number, y = 0) => ({ x, y });
  const circle = { position: at(0), radius: 5 };
  const square = { x: 0, y: 0, xMax: 10, yMax: 10 };
  const corners = Utils.cornersOf(square);
  // Borders count differently by shape: a point on a circle is a hit, touching circles are not.
  // The triangle past a corner has a bounding box that overlaps the square, yet its nearest edge
  // runs along x + y = 22 while the corner has 20. The segment from 12 to 15 lies on the line of
  // the bottom edge, so only the comparison of bounding boxes can reject it.
  const cases: [string, boolean, boolean][] = [
    ['a point on a circle', Utils.intersectPointCircle(at(5), circle), true],
    ['touching circles', Utils.intersectCircleCircle(circle, { position: at(10), radius: 5 }), false],
    ['overlapping circles', Utils.intersectCircleCircle(circle, { position: at(9.9), radius: 5 }), true],
    ['a point on an edge', Utils.intersectPointRect(at(0, 4), square), true],
    ['a point on a slanted edge', Utils.intersectPointPolygon(at(1, 1), [at(0), at(2, 2), at(4)]), true],
    ['a point outside', Utils.intersectPointPolygon(at(0.9, 1), [at(0), at(2, 2), at(4)]), false],
    ['a circle beside a square', Utils.intersectRectCircle(square, { position: at(-5, 5), radius: 5 }), false],
    ['a circle in a square', Utils.intersectRectCircle(square, { position: at(5, 5), radius: 1 }), true],
    ['a square around a triangle', Utils.intersectPolygonPolygon(corners, [at(4, 4), at(5, 5), at(6, 4)]), true],
    [
      'a triangle around a square',
      Utils.intersectPolygonPolygon(corners, [at(-50, -50), at(5, 90), at(60, -50)]),
      true,
    ],
    ['a triangle past a corner', Utils.intersectPolygonPolygon(corners, [at(14, 8), at(20, 20), at(8, 14)]), false],
    ['a line past a circle', Utils.intersectLineCircle([at(6), at(9)], circle), true],
    ['a segment that ends before it', Utils.intersectLineCircle([at(6), at(9)], circle, true), false],
    ['a segment through a square', Utils.intersectLineRect([at(-1, 5), at(20, 5)], square), true],
    ['a segment inside', Utils.intersectLineRect([at(2, 2), at(3, 3)], square), true],
    ['a segment beside, on the line of an edge', Utils.intersectLineRect([at(12), at(15)], square), false],
  ];
  // The name stands on both sides so that a failure shows which case it was.
  for (const [name, found, wanted] of cases) expect([name, found]).toEqual([name, wanted]);
  expect([Utils.calcRadian(at(1), at(1)), Utils.calcRadian(at(1), at(0)), Utils.calcRadian(at(0), at(0, -1))]).toEqual([
    0,
    Math.PI,
    -Math.PI / 2,
  ]);
});

test('small helpers handle their edge cases', () => {
  // 0 counts as an empty text but not as null, and a configured 0 is kept instead of being
  // replaced by the default 5.
  expect([Utils.isStringNull(0), Utils.isNull(0), Utils.getConfigValue(0, 5)]).toEqual([true, false, 0]);
  expect([Utils.parseIntParams('12ab'), Utils.parseIntParams('ab'), Utils.parseIntParams(7.9)]).toEqual([
    12,
    undefined,
    7.9,
  ]);
  // Numbers under the same name are added and texts are joined. Where the types differ, as for
  // `a`, the second table wins, and names found only there are copied.
  expect(Utils.mergeTable({ a: 0, b: 2, c: 'x' }, { a: 'new', b: 3, c: 'y', d: 4 })).toEqual({
    a: 'new',
    b: 5,
    c: 'xy',
    d: 4,
  });
  // The searched values must appear in the same order as in the list, so [3, 1] is not found in
  // [1, 2, 3] although both numbers are there.
  expect([Utils.isSortedArrayContain([1, 2, 3], [1, 3]), Utils.isSortedArrayContain([1, 2, 3], [3, 1])]).toEqual([
    true,
    false,
  ]);
  expect([Utils.getAppName('一二三四五六'), Utils.getAppName('一二三四五')]).toEqual(['一二三四...', '一二三四五']);
  // A placeholder without an argument stays in the text, and a Chinese character counts as two in
  // the length.
  expect([Utils.stringFormat('{0}/{1} {0} {2}', 3, 5), Utils.getStrRealLength('a苔')]).toEqual(['3/5 3 {2}', 3]);
  for (const key of [0, 7, 10, 99])
    expect(Utils.decodeString(Utils.encodeString('device 7', key), key)).toBe('device 7');
  expect(Utils.encodeString('b', 0)).toBe('a');
  expect(Utils.unzipData(Utils.zipData('{"a":["苔苔"]}'))).toEqual({ a: ['苔苔'] });
});

test('a signature is accepted only if it matches and a salt is set', () => {
  expect(Utils.checkSig('text', Utils.getSig('text'))).toBe(false);
  settings.signatureSalt = 'salt';
  expect([Utils.checkSig('text', Utils.getSig('text')), Utils.checkSig('texts', Utils.getSig('text'))]).toEqual([
    true,
    false,
  ]);
  settings.signatureSalt = '';
});

test('random numbers from a seed never change', () => {
  expect([Utils.randomBySeed(0, 0, 9), Utils.random(0)]).toEqual([2, 0]);
  const weighted = [{ weight: 0 }, { weight: 5 }, { weight: 5 }];
  // Five hundred seeds are enough for both entries with weight 5 to turn up, while index 0 with
  // its weight of 0 must not be picked.
  const picks = new Set(Array.from({ length: 500 }, (_, seed) => Utils.getRandomIndexByWeight(seed * 97, weighted)));
  expect([...picks].sort()).toEqual([1, 2]);
  const list = [1, 2, 3, 4];
  // The same seed gives the same choice and leaves the source list whole. `getRandomListByCount`
  // below differs: it shortens the list it is given, from four items to two.
  expect(Utils.getRandomListBySeed(5, list, 2)).toEqual(Utils.getRandomListBySeed(5, list, 2));
  expect(list).toHaveLength(4);
  Utils.getRandomListByCount(list, 2);
  expect(list).toHaveLength(2);
  // Setting seed 0 already advances the generator once, to (9301 * 0 + 49297) % 233280 = 49297.
  // The next step gives 165494, and scaled to the ten values from 0 to 9 that is 7.
  FixRandomHelper.setSeed(0);
  expect([FixRandomHelper.seed, FixRandomHelper.random(0, 9)]).toEqual([
    49297,
    Math.trunc((10 * ((9301 * 49297 + 49297) % 233280)) / 233280),
  ]);
});

describe('wall-clock timers', () => {
  const events: string[] = [];
  const target = {
    tick(left: number) {
      events.push(`tick${left}`);
    },
    /** Restarts its own timer while it fires, as the check for a new day does. */
    again() {
      events.push('again');
      // During a check, both calls only change the list, because the nested `checkTimers` returns
      // at once. The new timer starts from the current time, so it fires again one second later
      // and not in the same check.
      LogicTimer.cancelTimer(target.again, target);
      LogicTimer.startTimer(target.again, target, 1);
    },
  };
  // Advances the clock in frames of one second and empties `events`, so each call returns only
  // what was recorded since the previous one.
  const pass = async (seconds: number) => {
    for (let i = 0; i < seconds; i++) await host.frame(1);
    return events.splice(0).join(' ');
  };

  test('a timer that fell due in the background fires once for each missed time', async () => {
    LogicTimer.startTimer(target.tick, target, 1, 3);
    // The clock jumps 10 seconds, which would cover ten intervals, but the timer has three calls
    // left. They all come in the one check, counting down from 3, and the frames afterwards add
    // nothing.
    host.setNow(host.now() + 10000);
    LogicTimer.checkTimers();
    expect(await pass(3)).toBe('tick3 tick2 tick1');
  });

  test('starting a timer twice leaves one, counted from the second start', async () => {
    LogicTimer.startTimer(target.tick, target, 2);
    await pass(1);
    LogicTimer.startTimer(target.tick, target, 2);
    // The second start at second 1 moves the due time from 2 to 3. So second 2 stays silent,
    // second 3 fires, and nothing follows.
    expect([await pass(1), await pass(1), await pass(3)]).toEqual(['', 'tick1', '']);
    expect(log.lines.at(-1)!.text).toContain('timer has been started');
  });

  test('timers work when they restart themselves, in slow motion, after the clock was set back, and over months', async () => {
    director.speed = 0;
    // Spied on before the first timer starts, so that the delays of all waits are recorded for the
    // last check. The 100 days would be 8.64e9 milliseconds in one wait, beyond 2 ** 31.
    const wait = vi.spyOn(host, 'after');
    LogicTimer.startTimer(target.tick, target, 100 * 24 * 3600);
    LogicTimer.startTimer(target.again, target, 1);
    expect(await pass(3)).toBe('again again again');
    // About eleven and a half days back. The check moves both start times to the new now, so
    // `again` is due after one second instead of after all those days, and the long timer begins
    // its 100 days anew.
    host.setNow(host.now() - 1e9);
    LogicTimer.checkTimers();
    expect(await pass(1)).toBe('again');
    for (let day = 0; day < 101; day++) await host.frame(24 * 3600);
    expect(events.splice(0).filter((text) => text !== 'again')).toEqual(['tick1']);
    // `setTimeout` fires at once when it gets a longer delay.
    expect(Math.max(...wait.mock.calls.map(([ms]) => ms))).toBeLessThan(2 ** 31);
  });
});

test('the event bus passes at most five arguments, logs on demand, and is empty after a restart', async () => {
  const events: unknown[][] = [];
  const listener = { hear: (...args: unknown[]) => events.push(args) };
  GlobalEvent.onText('TEST', listener.hear, listener);
  GlobalEvent.debugEvent('TEST');
  GlobalEvent.emitText('TEST', 1, 2, 3, 4, 5, 6);
  expect(events).toEqual([[1, 2, 3, 4, 5]]);
  expect(log.lines.at(-1)!.text).toBe('GlobalEvent: TEST 1 2 3 4 5');
  GlobalEvent.debugList.clear();
  // Registers with itself as the target, so destroying its node must take its listener off the
  // bus. The next event then reaches only `listener`, which records an empty argument list.
  class Module extends BaseModule {
    override onLoad(): void {
      GlobalEvent.onText('TEST', () => events.push(['module']), this);
    }
  }
  const node = director.root.attach(new Node('module'));
  node.add(Module);
  node.destroy();
  GlobalEvent.emitText('TEST');
  expect(events.splice(1)).toEqual([[]]);
  director.restart();
  await host.frame();
  GlobalEvent.emitText('TEST');
  expect(events).toHaveLength(1);
});

test('a touch reaches the node first, then the touch counter, then the event bus', async () => {
  const events: string[] = [];
  const record = (who: string) => events.push(`${who} ${ScreenTouchHelper.getTouchCount()}`);
  const node = director.root.attach(new Node('button', { x: 100, y: 100, width: 50, height: 50 }));
  node.on('TOUCH_START', () => record('node'), node);
  GlobalEvent.on('ON_SCREEN_TOUCH_BEGIN', (touches) => record(`begin of ${touches.length}:`), node);
  GlobalEvent.on('ON_SCREEN_TOUCH_CANCEL', () => record('cancel'), node);
  input.report('begin', [
    { id: 1, x: 100, y: 100 },
    { id: 2, x: 300, y: 300 },
  ]);
  input.report('cancel', [{ id: 1, x: 100, y: 100 }]);
  await host.frame();
  // Only the first finger lies on the node. The node still sees a count of 0, since the counter is
  // updated after it; the bus then sees 2, and 1 once one finger has been cancelled.
  expect(events).toEqual(['node 0', 'begin of 2: 2', 'cancel 1']);
});
