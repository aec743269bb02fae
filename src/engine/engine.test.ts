/*
 * Drives the engine through a headless host, one frame at a time, and checks the order in which
 * things happen. Hooks, listeners, timers and tweens append short words to the shared `events`
 * list, and `calls()` drains it into one string to compare. `Speaker` records its hooks with an
 * id, and tests replace single hooks on an instance to act at a precise moment of the frame.
 * Before each test the host, the log, the run and the list are set up anew, so expectations start
 * from an empty record.
 */
import { beforeEach, expect, test } from 'vitest';
import { timesAsLong } from '../../test/timesAsLong';
import { loadBundle, registerBundle } from './bundles';
import { Component, type Need } from './component';
import { director } from './director';
import { figure } from './figure/FigureData';
import { HeadlessHost } from './host/headless';
import { setHost } from './host/host';
import { BlockTouches, input, type Touch } from './input';
import { log } from './log';
import { named } from './names';
import { Node } from './node';
import { Pool } from './pool';
import { schedule, timerCount } from './scheduler';
import { Signals } from './signals';
import { stopTweens, tween, tweenCount } from './tween';
import { Figure } from './visuals/Figure';
import { ClipPlayer } from './widgets/ClipPlayer';

const events: string[] = [];
const record = (text: string) => events.push(text);
/**
 * Taking the words also empties the list, so each expectation covers only what happened since the
 * previous call. A bare `calls()` in a test throws away the words of its setup.
 */
const calls = () => events.splice(0).join(' ');

class Speaker extends Component {
  id!: Need<string>;
  /**
   * Runs inside `onLoad`, after the word is recorded, so a test can change the tree or throw while
   * a subtree is still loading.
   */
  more?: () => void;
  override onLoad() {
    record(`load:${this.id}`);
    this.more?.();
  }
  override onEnable() {
    record(`on:${this.id}`);
  }
  override start() {
    record(`start:${this.id}`);
  }
  override update() {
    record(`update:${this.id}`);
  }
  override onDisable() {
    record(`off:${this.id}`);
  }
  override onDestroy() {
    record(`end:${this.id}`);
  }
  /**
   * Not a hook: tests hand it to timers, which must call it with the component as `this` for the
   * id to be right.
   */
  tick() {
    record(`tick:${this.id}`);
  }
}

/**
 * The node is returned unattached, so `load` and `on` are recorded only when a test attaches it to
 * the running tree.
 */
function speaker(id: string, more?: () => void): Node {
  const node = new Node(id);
  node.add(Speaker, { id, more });
  return node;
}

let host: HeadlessHost;

// `director.run` makes a new root and resets the speed, which a test may leave at 0. The list is
// emptied last, after everything that might still record.
beforeEach(() => {
  host = new HeadlessHost();
  setHost(host);
  log.clear();
  director.run(() => {});
  events.length = 0;
});

const play = async (frames: number, seconds?: number) => {
  for (let i = 0; i < frames; i++) await host.frame(seconds);
};

test('a subtree loads parents first with all nodes present, and each hook has its counterpart', async () => {
  const parent = speaker('a', () => record(director.root.find('a/b') ? 'sees-b' : 'alone'));
  // `b` adds a sibling from its own `onLoad`, so the tree grows while the loading pass is under
  // way.
  parent.attach(speaker('b', () => parent.attach(speaker('late'))));
  director.root.attach(parent);
  // `late` is loaded and enabled at once inside the hook of `b`; the outer pass enables `a` and
  // `b` only after both are loaded.
  expect(calls()).toBe('load:a sees-b load:b load:late on:late on:a on:b');
  await play(1);
  // Starts don't follow the enabling order: `late` was enabled first but starts last, as the last
  // child.
  expect(calls()).toBe('start:a start:b start:late update:a update:b update:late');
  parent.active = false;
  parent.active = true;
  expect(calls()).toBe('off:a off:b off:late on:a on:b on:late');
  parent.destroy();
  expect(calls()).toBe('off:a end:a off:b end:b off:late end:late');
  await play(1);
  expect(calls()).toBe('');
});

test('a component starts before its first timer, which runs in the next frame', async () => {
  // The tick is deferred in `onLoad`, before the component has started. The callback may use
  // `node` because it runs only on attaching, when the constant is set.
  const node = speaker('a', () => node.need(Speaker).scheduleOnce(node.need(Speaker).tick));
  // Attaching from a `start` hook means that `a` arrives while new components are being started.
  // It has to wait for the next frame, where its start comes before the deferred tick.
  director.root.attach(speaker('first')).need(Speaker).start = () => director.root.attach(node);
  await play(1);
  calls();
  await play(1);
  expect(calls()).toBe('start:a tick:a update:first update:a');
});

test('a node hidden before its first frame starts when it is shown', async () => {
  const node = speaker('a');
  director.root.attach(node);
  node.active = false;
  // Two frames pass while the node is hidden, so the pending start must outlast the frame in which
  // it was first due.
  await play(2);
  node.active = true;
  calls();
  await play(1);
  expect(calls()).toBe('start:a update:a');
});

test('a node that is shown again while it is being hidden goes on', async () => {
  const node = speaker('a');
  node.add(Speaker, { id: 'b' });
  director.root.attach(node);
  await play(1);
  // This replaces the recording hook, so no `off:a` appears. Showing the node here interrupts the
  // hiding: `a` is already disabled and gets `on:a`, while `b` was not reached yet and gets
  // neither `off` nor `on`.
  node.need(Speaker).onDisable = () => {
    node.active = true;
  };
  calls();
  node.active = false;
  await play(1);
  expect(calls()).toBe('on:a update:a update:b');
});

test('finding a component by name returns the first one that still exists', () => {
  named({ Speaker });
  const node = director.root.attach(new Node('a'));
  const find = () => (node.get('Speaker' as never) as Speaker | undefined)?.id;
  // Asking before the component exists matters: a lookup that remembered this miss would not find
  // `first` later.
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

test('children can be added, moved and destroyed while the list is iterated', () => {
  const field = director.root.attach(new Node('field'));
  const other = director.root.attach(new Node('other'));
  field.attachAll(['a', 'b', 'c'].map((id) => speaker(id)));
  calls();
  // The `else` belongs to the second condition, so `a` adds a node and is then destroyed as well.
  // `new` is not visited, though it is put at the front; a visit would destroy it. Moving `b`
  // gives `off` and `on` but no second load.
  for (const child of field.children) {
    if (child.name === 'a') field.attach(speaker('new'), 0);
    if (child.name === 'b') other.attachAll([child]);
    else child.destroy();
  }
  expect(calls()).toBe('load:new on:new off:a end:a off:b on:b off:c end:c');
  expect([field, other].map((node) => node.children.map((child) => child.name))).toEqual([['new'], ['b']]);
});

test('an event reaches all nodes above, even if the first listener destroys its node', () => {
  const above = director.root.attach(new Node('above'));
  const node = above.attach(new Node('node'));
  above.on('SIZE_CHANGED', () => record('above'), above);
  // The node is destroyed before the event moves on, so the way up must not depend on it still
  // being in the tree.
  node.on('SIZE_CHANGED', () => node.destroy(), node);
  node.dispatch('SIZE_CHANGED');
  expect(calls()).toBe('above');
});

test('timers, tweens, clips and figures started in a frame advance from the next, in this order', async () => {
  const node = speaker('a');
  const clip = node.add(ClipPlayer, { clips: { hop: { length: 0.1 } } });
  const actor = node.add(Figure, {
    data: figure({ bones: { root: [null, 0, 0] }, motions: { hit: { length: 0.1 } } }),
  });
  clip.events.on('END', () => record('clip'), node);
  actor.events.on('END', () => record('figure'), node);
  director.root.attach(node);
  const one = node.need(Speaker);
  await play(1);
  one.update = () => {
    // The hook replaces itself first, so everything below starts once and later frames record no
    // updates.
    one.update = () => {};
    one.scheduleOnce(one.tick, 0.1);
    tween(node)
      .delay(0.1)
      .call(() => record('tween'))
      .start();
    clip.play();
    actor.play('hit');
  };
  calls();
  // Half a second is longer than each of the 0.1-second items, so one that already advanced in
  // this frame would finish here and be recorded.
  await play(1, 0.5);
  expect(calls()).toBe('');
  await play(1, 0.1);
  expect(calls()).toBe('tick:a tween clip figure');
});

test("a scene change also removes nodes created during the old scene's end, and persistent nodes stay on top", async () => {
  const last = speaker('old');
  // `ghost` appears while the old nodes are being destroyed, so it takes the second pass in
  // `changeScene` to remove it.
  last.need(Speaker).onDestroy = () => director.root.attach(speaker('ghost'));
  const scenes = { './scenes/old.ts': () => [last], './scenes/new.ts': () => [speaker('new')] };
  registerBundle('scenes', async () => ({ default: { modules: scenes } }));
  loadBundle('scenes', () => director.loadScene('old'));
  director.persist(director.root.attach(speaker('kept')));
  await play(3);
  // The request comes from an update, after this frame's point for scene changes, so `old` stays
  // for the rest of the frame.
  last.need(Speaker).update = () => director.loadScene('new', () => record('launched'));
  await play(1);
  expect(director.scene).toBe('old');
  calls();
  await play(1);
  expect(calls()).toContain('end:ghost load:new on:new launched start:new');
  // `kept` was attached first, but scene nodes are inserted at index 0, which leaves it last.
  expect(director.root.children.map((child) => child.name)).toEqual(['new', 'kept']);
});

test('timers can be replaced, pause with their node, and run once at speed 0', async () => {
  const node = speaker('a');
  director.root.attach(node);
  const one = node.need(Speaker);
  // Without an update hook, only ticks and switching are recorded.
  one.update = undefined as never;
  await play(1);
  calls();
  one.schedule(one.tick, 0.5);
  one.schedule(one.tick, 0.25);
  await play(1);
  // One second in steps of 0.2 gives four ticks at 0.25. The replaced timer alone would give two,
  // and both together six.
  await play(5, 0.2);
  expect(calls()).toBe('tick:a tick:a tick:a tick:a');
  node.active = false;
  // A full second passes while the node is hidden, enough for four ticks, but none is recorded.
  await play(5, 0.2);
  node.active = true;
  expect(calls()).toBe('off:a on:a');
  one.unscheduleAll();
  director.speed = 0;
  // The same method deferred twice gives one tick, because the second request replaces the first.
  one.scheduleOnce(one.tick);
  one.scheduleOnce(one.tick);
  await play(3);
  expect(calls()).toBe('tick:a');
  node.destroy();
  await play(1);
  expect(timerCount()).toBe(0);
});

test('a timer that is faster than the frames repeats at most one missed call', async () => {
  const counter = {
    count: 0,
    // Ignored: only components and nodes have this state.
    running: false,
    tick() {
      this.count++;
    },
  };
  schedule(counter, counter.tick, 0.01);
  // The long frames last one second, enough for 100 calls at 0.01, but give only one each, so ten.
  // The short frames add up to 0.01 seconds and bring two more: the one missed call that is kept,
  // and the one newly due.
  await play(10, 0.1);
  await play(10, 0.001);
  expect(counter.count).toBe(12);
});

test('tweens carry time over to the next step, relative ones add up, and stopped ones never call back', async () => {
  const node = new Node('n');
  director.root.attach(node);
  tween(node)
    .to(0.1, { x: 10 })
    .call(() => record(`at ${node.x}`))
    .by(0.1, { x: 10, y: 1 })
    .start();
  tween(node).by(0.2, { y: 5 }).start();
  // The first step needs 0.1 of the 0.15 seconds. The remaining 0.05 is half of the next step, so
  // `x` is 10 + 5 = 15, while the callback between them still sees exactly 10.
  await play(1, 0.15);
  expect(node.x).toBeCloseTo(15);
  await play(1, 0.1);
  expect([node.x, node.y]).toEqual([20, 6]);
  expect(calls()).toBe('at 10');
  // Both branches are due at the same moment. The first stops the tweens of the node, so neither
  // the second branch nor the call after the group may run.
  tween(node)
    .together(
      tween(node)
        .delay(0.1)
        .call(() => stopTweens(node)),
      tween(node)
        .delay(0.1)
        .call(() => record('never')),
    )
    .call(() => record('never'))
    .start();
  await play(5, 0.1);
  expect(calls()).toBe('');
  expect(tweenCount()).toBe(0);
});

test('a restarted tween runs once per frame, and tweens end with their node', async () => {
  const node = director.root.attach(speaker('a'));
  const move = tween(node).by(1, { x: 10 }).start();
  await play(1, 0.1);
  // Stopping and starting between two frames must not leave the tween listed twice. One step of
  // 0.1 has moved `x` to 1, and two more give 3; a double entry would give 5.
  move.stop();
  move.start();
  await play(2, 0.1);
  expect(node.x).toBeCloseTo(3);
  // The target is the component, not the node, and this tween must end with the node too.
  tween(node.need(Speaker)).delay(9).start();
  tween(node)
    .call(() => node.destroy())
    .call(() => record('never'))
    .start();
  calls();
  await play(3);
  expect(calls()).toMatch(/off:a end:a$/);
  expect(tweenCount()).toBe(0);
});

test('a node from a pool has no old listeners, timers or tweens, but its own components stay connected', async () => {
  const pool = new Pool(() => {
    const node = speaker('a');
    const player = node.add(ClipPlayer, { clips: { hit: { length: 0.1 } } });
    // The owner is a component of the same node, which makes this one of the node's own
    // connections; it has to survive the pool.
    player.events.on('END', () => record('own'), node.need(Speaker));
    return node;
  });
  for (const owner of ['first', 'second']) {
    const node = director.root.attach(pool.get());
    const player = node.need(ClipPlayer);
    // A fresh object as owner makes this a listener from outside. If it stayed after the return to
    // the pool, the second round would also record `first`.
    player.events.on('END', () => record(owner), {});
    node.on('SIZE_CHANGED', () => record('size'), director.root);
    node.width++;
    player.play();
    calls();
    await play(12);
    // Words ending in `:a` are removed only when a space follows, so of all the updates just the
    // last one, at the end of the string, stays.
    expect(calls().replaceAll(/\S+:a /g, '')).toBe(`own ${owner} update:a`);
    // A timer of the component, a timer of the node and a tween are all left pending when the node
    // goes back.
    node.need(Speaker).schedule(node.need(Speaker).tick, 0.1);
    schedule(node, () => record('late'), 0.1);
    tween(node)
      .delay(0.1)
      .call(() => record('never'))
      .start();
    pool.put(node);
  }
  const node = director.root.attach(pool.get());
  node.width++;
  calls();
  // These 0.6 seconds would be enough for each of the pending 0.1-second items to fire.
  await play(3, 0.2);
  expect(calls()).toBe('update:a update:a update:a');
});

test('adding and removing a listener takes the same time with 10 and with 10,000 others', () => {
  const bullet = { hit: () => record('hit') };
  const comeAndGo = (others: number) => {
    const bus = new Signals<Record<string, unknown[]>>();
    for (let i = 0; i < others; i++) bus.onText(`name${i >> 1}`, () => {}, {});
    return () => {
      // Each round removes what it added, `GO` by itself and the other two through their owner, so
      // the bus keeps its size between measurements.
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

test('a listener added during an event gets only the next one, and a removed one gets nothing more', () => {
  const bus = new Signals<{ GO: [] }>();
  const late = { hear: () => record('late') };
  const gone = { hear: () => record('gone') };
  const first = {
    hear() {
      record('first');
      bus.offOwner(gone);
      // Removing and adding again makes `late` new in each event. Without the removal, the nested
      // `GO` from `once` would find it listed since the outer one and call it.
      bus.off('GO', late.hear, late);
      bus.on('GO', late.hear, late);
    },
  };
  const once = {
    hear() {
      record('once');
      // The nested event calls `first` a second time but must not reach this listener again, or it
      // would recurse without end.
      bus.emit('GO');
    },
  };
  bus.on('GO', first.hear, first);
  bus.on('GO', gone.hear, gone);
  bus.once('GO', once.hear, once);
  bus.emit('GO');
  expect(calls()).toBe('first once first');
  // `first` and `late` remain; `gone` was removed through its owner and `once` is used up.
  expect([bus.count, bus.has('GO')]).toEqual([2, true]);
  bus.clear();
  expect([bus.count, bus.has('GO')]).toEqual([0, false]);
});

test('a touch goes to the topmost node that listens, stays with it, and is then sent to the screen', async () => {
  const box = (name: string, z: number) => {
    const node = new Node(name, { x: 100, y: 100, width: 80, height: 80, zIndex: z });
    for (const event of ['TOUCH_START', 'TOUCH_END', 'TOUCH_CANCEL'] as const) {
      node.on(event, () => record(`${name}:${event}`), node);
    }
    return node;
  };
  // `high` is attached first, so its z-index and not the order of attaching puts it on top.
  director.root.attach(box('high', 2));
  director.root.attach(box('low', 1));
  input.events.on('begin', (touches) => record(`screen:${touches.length}`), host);
  input.report('begin', [{ id: 1, x: 120, y: 120 }]);
  input.report('move', [{ id: 1, x: 300, y: 120 }]);
  // The finger lifts at 300, outside the box that holds the touch, so the node gets a cancel
  // instead of an end.
  input.report('end', [{ id: 1, x: 300, y: 120 }]);
  await play(1);
  expect(calls()).toBe('high:TOUCH_START screen:1 high:TOUCH_CANCEL');
  input.events.clear();
});

test('a touch on a destroyed node continues with the nodes above it, and two fingers move in one event', async () => {
  const list = director.root.attach(new Node('list', { width: 200, height: 200 }));
  const cell = list.attach(new Node('cell', { width: 200, height: 50 }));
  cell.on('TOUCH_START', () => {}, cell);
  for (const event of ['TOUCH_MOVE', 'TOUCH_END', 'TOUCH_CANCEL'] as const) list.on(event, () => record(event), list);
  const pinch = (touches: Touch[]) => record(touches.map(({ id, x, previousX }) => `${id}:${x - previousX}`).join());
  input.events.on('move', pinch, host);
  const at = (id: number, x: number) => [{ id, x, y: 0 }];
  input.report('begin', at(1, 0));
  input.report('begin', at(2, 50));
  await play(1);
  cell.destroy();
  // The six moves within one frame shrink to one for each finger. Distances count from the last
  // frame, so finger 1 goes from 0 to -3 and finger 2 from 50 to 53, and the screen gets both in a
  // single event.
  for (const step of [1, 2, 3]) {
    input.report('move', at(1, -step));
    input.report('move', at(2, 50 + step));
  }
  input.report('end', at(1, -3));
  await play(1);
  expect(calls()).toBe('TOUCH_MOVE TOUCH_MOVE 1:-3,2:3 TOUCH_CANCEL');
  input.events.clear();
});

test('with multi-touch off, a second finger is ignored, unless the first was already down or is on a background', async () => {
  const [button, background] = [0, 50].map((x) => director.root.attach(new Node('a', { width: 10, height: 10, x })));
  button!.on('TOUCH_START', () => {}, host);
  background!.add(BlockTouches);
  input.events.on('begin', ([touch]) => record(`${touch!.id}`), host);
  const report = (phase: 'begin' | 'end', id: number, x = 0) => input.report(phase, [{ id, x, y: 0 }]);
  report('begin', 1);
  await play(1);
  input.multiTouch = false;
  // Finger 6 is on the background and doesn't count as the single finger. Finger 2 is accepted
  // because finger 1 was down before the switch, 3 is ignored while 2 is down, and 4 is accepted
  // once 2 has been lifted.
  report('begin', 6, 50);
  for (const id of [2, 3]) report('begin', id);
  report('end', 2);
  report('begin', 4);
  report('end', 4);
  // Where no node is, a single finger may drag the view; a second one would zoom it.
  report('begin', 7, 100);
  report('begin', 8);
  await play(1);
  input.multiTouch = true;
  report('begin', 5);
  await play(1);
  expect(calls()).toBe('1 6 2 4 7 5');
  // Only accepted fingers that are still down need lifting: 2 and 4 have already ended, and 3 and
  // 8 were ignored.
  for (const id of [1, 5, 6, 7]) report('end', id);
  await play(1);
  input.events.clear();
});

test('an error in a hook is logged once, and the frame continues', async () => {
  // The error comes from `onLoad`, after its word is recorded; the component still gets its
  // updates.
  const node = speaker('a', () => {
    throw new Error('broken');
  });
  director.root.attach(node);
  await play(1);
  expect(calls()).toContain('update:a');
  expect(log.lines.filter((line) => line.thrown)).toHaveLength(1);
  log.clear();
});

test('a restart destroys all nodes and runs the game again', async () => {
  let runs = 0;
  director.run(() => {
    runs++;
    director.root.attach(speaker(`run${runs}`));
  });
  await play(1);
  // This only sets a flag. The next frame destroys the old root, begins the new run and goes on to
  // start and update its node.
  director.restart();
  calls();
  await play(1);
  expect(calls()).toBe('off:run1 end:run1 load:run2 on:run2 start:run2 update:run2');
});
