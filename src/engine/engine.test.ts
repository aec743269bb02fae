import { beforeEach, expect, test } from 'vitest';
import { timesAsLong } from '../../test/timesAsLong';
import { loadBundle, registerBundle } from './bundles';
import { Component, type Need } from './component';
import { director } from './director';
import { figure } from './figure/FigureData';
import { HeadlessHost } from './host/headless';
import { setHost } from './host/host';
import { input, type Touch } from './input';
import { log } from './log';
import { named } from './names';
import { Node } from './node';
import { Pool } from './pool';
import { schedule, timerCount } from './scheduler';
import { Signals } from './signals';
import { stopTweens, tween, tweenCount } from './tween';
import { Figure } from './visuals/Figure';
import { ClipPlayer } from './widgets/ClipPlayer';

const heard: string[] = [];
const say = (text: string) => heard.push(text);
const told = () => heard.splice(0).join(' ');

class Speaker extends Component {
  id!: Need<string>;
  more?: () => void;
  override onLoad() {
    say(`load:${this.id}`);
    this.more?.();
  }
  override onEnable() {
    say(`on:${this.id}`);
  }
  override start() {
    say(`start:${this.id}`);
  }
  override update() {
    say(`update:${this.id}`);
  }
  override onDisable() {
    say(`off:${this.id}`);
  }
  override onDestroy() {
    say(`end:${this.id}`);
  }
  tick() {
    say(`tick:${this.id}`);
  }
}

function speaker(id: string, more?: () => void): Node {
  const node = new Node(id);
  node.add(Speaker, { id, more });
  return node;
}

let host: HeadlessHost;

beforeEach(() => {
  host = new HeadlessHost();
  setHost(host);
  log.clear();
  director.run(() => {});
  heard.length = 0;
});

const play = async (frames: number, seconds?: number) => {
  for (let i = 0; i < frames; i++) await host.frame(seconds);
};

test('a subtree loads parents first, each node sees the others, and hooks come in pairs', async () => {
  const parent = speaker('a', () => say(director.root.find('a/b') ? 'sees-b' : 'alone'));
  parent.attach(speaker('b', () => parent.attach(speaker('late'))));
  director.root.attach(parent);
  expect(told()).toBe('load:a sees-b load:b load:late on:late on:a on:b');
  await play(1);
  expect(told()).toBe('start:a start:b start:late update:a update:b update:late');
  parent.active = false;
  parent.active = true;
  expect(told()).toBe('off:a off:b off:late on:a on:b on:late');
  parent.destroy();
  expect(told()).toBe('off:a end:a off:b end:b off:late end:late');
  await play(1);
  expect(told()).toBe('');
});

test('a component starts before its first call, which comes in the next frame', async () => {
  const node = speaker('a', () => node.need(Speaker).scheduleOnce(node.need(Speaker).tick));
  director.root.attach(speaker('first')).need(Speaker).start = () => director.root.attach(node);
  await play(1);
  told();
  await play(1);
  expect(told()).toBe('start:a tick:a update:first update:a');
});

test('what is hidden before its first frame starts when it is shown', async () => {
  const node = speaker('a');
  director.root.attach(node);
  node.active = false;
  await play(2);
  node.active = true;
  told();
  await play(1);
  expect(told()).toBe('start:a update:a');
});

test('who is found by name is the first of that name that is still there', () => {
  named({ Speaker });
  const node = director.root.attach(new Node('a'));
  const find = () => (node.get('Speaker' as never) as Speaker | undefined)?.id;
  expect(find()).toBeUndefined();
  const first = node.add(Speaker, { id: 'first' });
  expect(find()).toBe('first');
  node.add(Speaker, { id: 'second' });
  expect(find()).toBe('first');
  first.destroy();
  expect(find()).toBe('second');
  node.destroy();
  expect(find()).toBeUndefined();
});

test('children may come, go and end while somebody walks them', () => {
  const field = director.root.attach(new Node('field'));
  const other = director.root.attach(new Node('other'));
  field.attachAll(['a', 'b', 'c'].map((id) => speaker(id)));
  told();
  for (const child of field.children) {
    if (child.name === 'a') field.attach(speaker('new'), 0);
    if (child.name === 'b') other.attachAll([child]);
    else child.destroy();
  }
  expect(told()).toBe('load:new on:new off:a end:a off:b on:b off:c end:c');
  expect([field, other].map((node) => node.children.map((child) => child.name))).toEqual([['new'], ['b']]);
});

test('an event reaches all nodes above, also when the first listener ends its node', () => {
  const above = director.root.attach(new Node('above'));
  const node = above.attach(new Node('node'));
  above.on('SIZE_CHANGED', () => say('above'), above);
  node.on('SIZE_CHANGED', () => node.destroy(), node);
  node.dispatch('SIZE_CHANGED');
  expect(told()).toBe('above');
});

test('what starts in one frame counts time from the next, in the order of the steps', async () => {
  const node = speaker('a');
  const clip = node.add(ClipPlayer, { clips: { hop: { length: 0.1 } } });
  const actor = node.add(Figure, {
    data: figure({ bones: { root: [null, 0, 0] }, motions: { hit: { length: 0.1 } } }),
  });
  clip.events.on('END', () => say('clip'), node);
  actor.events.on('END', () => say('figure'), node);
  director.root.attach(node);
  const one = node.need(Speaker);
  await play(1);
  one.update = () => {
    one.update = () => {};
    one.scheduleOnce(one.tick, 0.1);
    tween(node)
      .delay(0.1)
      .call(() => say('tween'))
      .start();
    clip.play();
    actor.play('hit');
  };
  told();
  await play(1, 0.5);
  expect(told()).toBe('');
  await play(1, 0.1);
  expect(told()).toBe('tick:a tween clip figure');
});

test('a scene takes with it what its end leaves behind; persistent nodes stay on top', async () => {
  const last = speaker('old');
  last.need(Speaker).onDestroy = () => director.root.attach(speaker('ghost'));
  const scenes = { './scenes/old.ts': () => [last], './scenes/new.ts': () => [speaker('new')] };
  registerBundle('scenes', async () => ({ default: { modules: scenes } }));
  loadBundle('scenes', () => director.loadScene('old'));
  director.persist(director.root.attach(speaker('kept')));
  await play(3);
  last.need(Speaker).update = () => director.loadScene('new', () => say('launched'));
  await play(1);
  expect(director.scene).toBe('old');
  told();
  await play(1);
  expect(told()).toContain('end:ghost load:new on:new launched start:new');
  expect(director.root.children.map((child) => child.name)).toEqual(['new', 'kept']);
});

test('timers: replaced, carried over, standing still with their node, and once at speed 0', async () => {
  const node = speaker('a');
  director.root.attach(node);
  const one = node.need(Speaker);
  one.update = undefined as never;
  await play(1);
  told();
  one.schedule(one.tick, 0.5);
  one.schedule(one.tick, 0.25);
  await play(1);
  await play(5, 0.2);
  expect(told()).toBe('tick:a tick:a tick:a tick:a');
  node.active = false;
  await play(5, 0.2);
  node.active = true;
  expect(told()).toBe('off:a on:a');
  one.unscheduleAll();
  director.speed = 0;
  one.scheduleOnce(one.tick);
  one.scheduleOnce(one.tick);
  await play(3);
  expect(told()).toBe('tick:a');
  node.destroy();
  await play(1);
  expect(timerCount()).toBe(0);
});

test('a timer faster than the frames makes up for one missed call at most', async () => {
  const counter = {
    count: 0,
    // Ignored: only components and nodes have this state.
    running: false,
    tick() {
      this.count++;
    },
  };
  schedule(counter, counter.tick, 0.01);
  await play(10, 0.1);
  await play(10, 0.001);
  expect(counter.count).toBe(12);
});

test('tweens: steps carry time over, differences add up, a stopped one never calls back', async () => {
  const node = new Node('n');
  director.root.attach(node);
  tween(node)
    .to(0.1, { x: 10 })
    .call(() => say(`at ${node.x}`))
    .by(0.1, { x: 10, y: 1 })
    .start();
  tween(node).by(0.2, { y: 5 }).start();
  await play(1, 0.15);
  expect(node.x).toBeCloseTo(15);
  await play(1, 0.1);
  expect([node.x, node.y]).toEqual([20, 6]);
  expect(told()).toBe('at 10');
  tween(node)
    .together(
      tween(node)
        .delay(0.1)
        .call(() => stopTweens(node)),
      tween(node)
        .delay(0.1)
        .call(() => say('never')),
    )
    .call(() => say('never'))
    .start();
  await play(5, 0.1);
  expect(told()).toBe('');
  expect(tweenCount()).toBe(0);
});

test('a tween started anew runs once a frame, and none outlives what it moves', async () => {
  const node = director.root.attach(speaker('a'));
  const move = tween(node).by(1, { x: 10 }).start();
  await play(1, 0.1);
  move.stop();
  move.start();
  await play(2, 0.1);
  expect(node.x).toBeCloseTo(3);
  tween(node.need(Speaker)).delay(9).start();
  tween(node)
    .call(() => node.destroy())
    .call(() => say('never'))
    .start();
  told();
  await play(3);
  expect(told()).toMatch(/off:a end:a$/);
  expect(tweenCount()).toBe(0);
});

test('what comes out of a pool knows nothing of its former life, but its parts still hear each other', async () => {
  const pool = new Pool(() => {
    const node = speaker('a');
    const player = node.add(ClipPlayer, { clips: { hit: { length: 0.1 } } });
    player.events.on('END', () => say('own'), node.need(Speaker));
    return node;
  });
  for (const shooter of ['first', 'second']) {
    const node = director.root.attach(pool.get());
    const player = node.need(ClipPlayer);
    player.events.on('END', () => say(shooter), {});
    node.on('SIZE_CHANGED', () => say('size'), director.root);
    node.width++;
    player.play();
    told();
    await play(12);
    expect(told().replaceAll(/\S+:a /g, '')).toBe(`own ${shooter} update:a`);
    node.need(Speaker).schedule(node.need(Speaker).tick, 0.1);
    schedule(node, () => say('late'), 0.1);
    tween(node)
      .delay(0.1)
      .call(() => say('never'))
      .start();
    pool.put(node);
  }
  const node = director.root.attach(pool.get());
  node.width++;
  told();
  await play(3, 0.2);
  expect(told()).toBe('update:a update:a update:a');
});

test('a listener that comes and goes costs the same, however many others there are', () => {
  const bullet = { hit: () => say('hit') };
  const comeAndGo = (others: number) => {
    const bus = new Signals<Record<string, unknown[]>>();
    for (let i = 0; i < others; i++) bus.onText(`name${i >> 1}`, () => {}, {});
    return () => {
      for (let i = 0; i < 50; i++) {
        for (const name of ['PAUSE', 'OVER', 'GO']) bus.onText(name, bullet.hit, bullet);
        bus.off('GO', bullet.hit, bullet);
        bus.offOwner(bullet);
      }
    };
  };
  // A linear search would take hundreds of times as long.
  expect(timesAsLong(comeAndGo(10_000), comeAndGo(10), 10)).toBeLessThan(10);
});

test('who starts to listen while an event is sent hears the next one, who leaves hears it no more', () => {
  const bus = new Signals<{ GO: [] }>();
  const late = { hear: () => say('late') };
  const gone = { hear: () => say('gone') };
  const first = {
    hear() {
      say('first');
      bus.offOwner(gone);
      bus.off('GO', late.hear, late);
      bus.on('GO', late.hear, late);
    },
  };
  const once = {
    hear() {
      say('once');
      bus.emit('GO');
    },
  };
  bus.on('GO', first.hear, first);
  bus.on('GO', gone.hear, gone);
  bus.once('GO', once.hear, once);
  bus.emit('GO');
  expect(told()).toBe('first once first');
  expect([bus.count, bus.has('GO')]).toEqual([2, true]);
  bus.clear();
  expect([bus.count, bus.has('GO')]).toEqual([0, false]);
});

test('a touch goes to the uppermost node that listens, keeps it, and then to the screen', async () => {
  const box = (name: string, z: number) => {
    const node = new Node(name, { x: 100, y: 100, width: 80, height: 80, zIndex: z });
    for (const event of ['TOUCH_START', 'TOUCH_END', 'TOUCH_CANCEL'] as const) {
      node.on(event, () => say(`${name}:${event}`), node);
    }
    return node;
  };
  director.root.attach(box('high', 2));
  director.root.attach(box('low', 1));
  input.events.on('begin', (touches) => say(`screen:${touches.length}`), host);
  input.report('begin', [{ id: 1, x: 120, y: 120 }]);
  input.report('move', [{ id: 1, x: 300, y: 120 }]);
  input.report('end', [{ id: 1, x: 300, y: 120 }]);
  await play(1);
  expect(told()).toBe('high:TOUCH_START screen:1 high:TOUCH_CANCEL');
  input.events.clear();
});

test('a touch whose node ends goes on to the nodes above; two fingers move in one event', async () => {
  const list = director.root.attach(new Node('list', { width: 200, height: 200 }));
  const cell = list.attach(new Node('cell', { width: 200, height: 50 }));
  cell.on('TOUCH_START', () => {}, cell);
  for (const event of ['TOUCH_MOVE', 'TOUCH_END', 'TOUCH_CANCEL'] as const) list.on(event, () => say(event), list);
  const pinch = (touches: Touch[]) => say(touches.map(({ id, x, previousX }) => `${id}:${x - previousX}`).join());
  input.events.on('move', pinch, host);
  const at = (id: number, x: number) => [{ id, x, y: 0 }];
  input.report('begin', at(1, 0));
  input.report('begin', at(2, 50));
  await play(1);
  cell.destroy();
  for (const step of [1, 2, 3]) {
    input.report('move', at(1, -step));
    input.report('move', at(2, 50 + step));
  }
  input.report('end', at(1, -3));
  await play(1);
  expect(told()).toBe('TOUCH_MOVE TOUCH_MOVE 1:-3,2:3 TOUCH_CANCEL');
  input.events.clear();
});

test('a second finger is seen or not, but the thumb that still lies there from before bars nobody', async () => {
  input.events.on('begin', ([touch]) => say(`${touch!.id}`), host);
  const report = (phase: 'begin' | 'end', id: number) => input.report(phase, [{ id, x: 0, y: 0 }]);
  report('begin', 1);
  await play(1);
  input.multiTouch = false;
  for (const id of [2, 3]) report('begin', id);
  report('end', 2);
  report('begin', 4);
  await play(1);
  input.multiTouch = true;
  report('begin', 5);
  await play(1);
  expect(told()).toBe('1 2 4 5');
  for (const id of [1, 4, 5]) report('end', id);
  await play(1);
  input.events.clear();
});

test('a hook that throws is one line in the log, and the frame goes on', async () => {
  const node = speaker('a', () => {
    throw new Error('broken');
  });
  director.root.attach(node);
  await play(1);
  expect(told()).toContain('update:a');
  expect(log.lines.filter((line) => line.thrown)).toHaveLength(1);
  log.clear();
});

test('a restart ends every node and begins anew', async () => {
  let runs = 0;
  director.run(() => {
    runs++;
    director.root.attach(speaker(`run${runs}`));
  });
  await play(1);
  director.restart();
  told();
  await play(1);
  expect(told()).toBe('off:run1 end:run1 load:run2 on:run2 start:run2 update:run2');
});
