// Services and helpers of the platform layer.
import { beforeEach, expect, test, vi } from 'vitest';
import { registerBundle } from '../../engine/bundles';
import { director } from '../../engine/director';
import { HeadlessHost } from '../../engine/host/headless';
import { setHost } from '../../engine/host/host';
import { log } from '../../engine/log';
import { Node } from '../../engine/node';
import { QV_GlobalConfig } from '../opening/QV_GlobalConfig';
import { HuaWeiManager } from './HuaWeiManager';
import { QV_EventMgr } from './tools/QV_EventMgr';
import { QV_ExcelMgr } from './tools/QV_ExcelMgr';
import { QV_ResMgr } from './tools/QV_ResMgr';
import { QV_TimeMgr } from './tools/QV_TimerMgr';
import { QV_Util } from './tools/QV_Util';

let host: HeadlessHost;

// Each test gets a fresh host and an empty log. The services are added to nodes inside the run,
// because QV_EventMgr, QV_ExcelMgr and QV_ResMgr set their `Instance` in onLoad.
beforeEach(() => {
  host = new HeadlessHost();
  setHost(host);
  log.clear();
  director.run(() => {
    for (const type of [QV_EventMgr, QV_ExcelMgr, QV_ResMgr, QV_TimeMgr]) {
      director.root.attach(new Node(type.name)).add(type);
    }
  });
});

/**
 * Awaits the frames one by one, so promise callbacks can run between them. At the default length
 * ten frames make one second.
 */
const frames = async (count: number, seconds = 0.1) => {
  for (let i = 0; i < count; i++) await host.frame(seconds);
};

test('timers run the requested number of times, in game time, and never share an id', async () => {
  const thrice = vi.fn();
  const long = vi.fn();
  const first = QV_TimeMgr.setTimer(long, 100);
  QV_TimeMgr.setTimer(thrice, 0.2, 3);
  director.speed = 0.5;
  // Five frames of 0.1 s at half speed give 0.25 s of game time: enough for the first call at 0.2
  // s, too little for the second at 0.4 s.
  await frames(5);
  expect(thrice).toHaveBeenCalledTimes(1);
  director.speed = 1;
  await frames(20);
  expect(thrice).toHaveBeenCalledTimes(3);
  // The timer with three calls removed itself on its last one, so only the 100 s timer is left.
  expect(QV_TimeMgr._timerMap.size).toBe(1);

  // Jumps to the highest id to test the wrap. The next timer takes 10000 and the counter returns
  // to 0. That id still belongs to the 100 s timer, so the one after gets 1, which the finished
  // timer has freed.
  QV_TimeMgr.nextId = 10000;
  const [last, next] = [QV_TimeMgr.setTimer(undefined, 1), QV_TimeMgr.setTimer(undefined, 1)];
  expect([first, last, next]).toEqual([0, 10000, 1]);
  QV_TimeMgr.clearTimer(first);
  // Clearing an id twice is harmless, since the second call finds no entry.
  QV_TimeMgr.clearTimer(first);
  // 120 s in total, more than the 100 s after which the cleared timer would have fired.
  await frames(12, 10);
  expect(long).not.toHaveBeenCalled();
});

test('waiting ends in a later frame, or when it is cancelled', async () => {
  const seen: string[] = [];
  void QV_TimeMgr.delay().then(() => seen.push('delay'));
  void QV_Util.waitForCondition(() => true)[0].then(() => seen.push('condition'));
  const [given, cancel] = QV_Util.waitForCondition(() => true);
  // The handler is attached before cancel() rejects the promise, so the rejection is never
  // unhandled.
  given.catch((error: Error) => seen.push(error.message));
  cancel();
  // Lets waiting promise callbacks run without a frame. Even a delay of 0 seconds must not be over
  // yet.
  await Promise.resolve();
  expect(seen).not.toContain('delay');
  await frames(3);
  // Sorting makes the order of arrival irrelevant. Capitals sort before small letters, hence
  // "Condition" first.
  expect(seen.sort()).toEqual(['Condition wait canceled', 'condition', 'delay']);
});

// The first case fails if parts are compared as text, where "10" sorts before "9". In the second,
// only 1 and 2 are compared, and both are equal.
test.each([
  ['1.10.0', '1.9.0', true],
  ['1.2', '1.2.1', true],
  ['1.2.0', '1.2.1', false],
  ['1.2.0', '1.2.0', true],
])('version %s is at least %s: %s', (a, b, answer) => {
  expect(QV_Util.checkVersion(a, b)).toBe(answer);
});

test('order numbers are unique', () => {
  const [first, second] = [QV_GlobalConfig.createOderId(), QV_GlobalConfig.createOderId()];
  // Expects the host's time, two digits and a three-digit count. The count keeps two numbers apart
  // when they are made at the same time.
  expect(first).toMatch(new RegExp(`^${host.now()}\\d\\d001$`));
  expect(second).toMatch(/002$/);
});

test('events call their listeners in order, once or always', () => {
  const events = QV_EventMgr.Instance!;
  const received: unknown[] = [];
  const target = { name: 'a' };
  function listen(this: typeof target, ...args: unknown[]) {
    // Removes itself while the event is being sent, to prove that Emit isn't disturbed by changes
    // to its list.
    received.push([this.name, ...args]);
    events.RemoveEvent('go', listen, target);
  }
  events.AddListener('go', listen, target);
  // The same listener twice makes two entries. Emit(1) calls both, and each call removes one, so
  // Emit(2) reaches nobody.
  events.AddListener('go', listen, target);
  events.AddOnceListener('go', () => received.push('once'));
  events.Emit('go', 1);
  events.Emit('go', 2);
  events.EmitOnce('go');
  events.EmitOnce('go');
  const first = ['a', 'go', 1, undefined];
  expect(received).toEqual([first, first, 'once']);
});

test('tables are read from text and searched by key, by field and by several fields', () => {
  const tables = QV_ExcelMgr.Instance!;
  // Mixes line ends and includes a blank line, a quoted cell with the delimiter and doubled
  // quotes, and the key 10 twice.
  tables.addTable('pets', 'id;kind;legs\r\nb;cat;4\n10;bird;2\n\n9;"fish; ""cold""";0\n10;owl;2');
  // Ignored, because the name is taken and `replace` isn't set.
  tables.addTable('pets', 'id\nlost');
  expect(tables.getTableArr('pets')).toHaveLength(4);
  // The array keeps both rows with key 10, but the keyed table keeps the later one, the owl.
  expect(tables.queryByID('pets', 10)?.kind).toBe('owl');
  // Integer keys come first, in ascending order.
  expect(Object.keys(tables.queryByCondition('pets', {})!)).toEqual(['9', '10', 'b']);
  expect(tables.queryByID('pets', '9')?.kind).toBe('fish; "cold"');
  // The cell holds the text "2", so the number 2 finds nothing.
  expect(tables.queryOne('pets', 'legs', 2)).toBeUndefined();
  expect(Object.keys(tables.queryIn('pets', 'legs', ['0', '4'])!)).toEqual(['9', 'b']);
  expect(tables.queryOneByCondition('pets', { legs: '2', kind: 'owl' })?.id).toBe('10');
  // An unknown table gives undefined, a known one without a match an empty record.
  expect([tables.queryAll('none', 'id', '1'), tables.queryAll('pets', 'id', '1')]).toEqual([undefined, {}]);
});

test('loading an asset also loads its bundle, once', async () => {
  const make = () => new Node('made');
  const source = vi.fn(async () => ({ default: { modules: { './prefabs/A.ts': make } } }));
  registerBundle('toolsTest', source);
  const get = (path: string) => {
    const got = vi.fn();
    QV_ResMgr.Instance!.AwaitGetAsset('toolsTest', path).then(got, () => got('refused'));
    return got;
  };
  // Both requests start before the bundle is ready, yet its source may be called only once. The
  // missing asset must reject without affecting the other.
  const [first, missing] = [get('prefabs/A'), get('prefabs/B')];
  await frames(4);
  const second = get('prefabs/A');
  await frames(4);
  expect([first, second, missing].map((got) => got.mock.calls)).toEqual([[[make]], [[make]], [['refused']]]);
  expect(source).toHaveBeenCalledOnce();
});

// The name ends at the next "&" but may itself contain "=". A link without parameters is the name
// itself.
test.each([
  ['store://open?a=1&package=com.moss&b=2', 'com.moss'],
  ['store://open?id=com.moss=x', 'com.moss=x'],
  ['com.moss', 'com.moss'],
])('the package name in %s is %s', (app_link, name) => {
  const app = { app_link, app_name: 'Moss', app_image: 'moss.png', is_recommend: 1 };
  expect(HuaWeiManager.getInstance().decodeAppJson(app, 5)).toMatchObject({ _app_id: 5, _app_packname: name });
});
