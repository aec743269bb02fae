/*
 * Gives bundles, loads, scenes, figures, signals and audio something that fails, then compares
 * three records: the answers the caller got, the lines in the log and the number of updates
 * `Clock` counted. Each test begins in a fresh run with the bundle `here` loaded and the records
 * reset. Answers to loads arrive only during frames, so tests first act, then step some frames and
 * check at the end.
 */
import { beforeEach, expect, test } from 'vitest';
import { audio } from './audio';
import { load, loadBundle, registerBundle } from './bundles';
import { Component } from './component';
import { director } from './director';
import { figure } from './figure/FigureData';
import { HeadlessHost } from './host/headless';
import { setHost } from './host/host';
import { log } from './log';
import { Node } from './node';
import { Signals } from './signals';
import { Figure } from './visuals/Figure';

// Missing or broken content: the log gets one line, the caller gets an error, and the game continues.

let host: HeadlessHost;
/**
 * Equals the number of frames stepped as long as no failure cuts a frame short before its updates.
 */
let frames = 0;

class Clock extends Component {
  override update(): void {
    frames++;
  }
}

// The bundles are registered before `director.run`, whose start function already loads `here`. It
// has no modules, so each asset asked of it is missing. Two frames let it arrive; only then are
// the log and the counter reset, so tests count from zero.
beforeEach(async () => {
  host = new HeadlessHost();
  setHost(host);
  registerBundle('here', async () => ({ default: { modules: {} } }));
  registerBundle('lost', () => Promise.reject(new Error('connection lost')));
  director.run(() => {
    director.root.attach(new Node('clock')).add(Clock);
    loadBundle('here', () => {});
  });
  await host.frame();
  await host.frame();
  log.clear();
  frames = 0;
});

const owner = {};
/**
 * A load answers with an error and the asset; only the error is passed on, since these cases
 * expect no asset.
 */
const answer = (record: (error?: Error) => void) => (error?: Error) => record(error);

test.each<[string, (record: (error?: Error) => void) => void, RegExp]>([
  ['a missing prefab', (record) => load(owner, 'here', 'prefabs/Nobody', 'prefab', answer(record)), /prefabs\/Nobody/],
  ['a missing picture', (record) => load(owner, 'here', 'icon/none', 'picture', answer(record)), /icon\/none/],
  ['a missing sound', (record) => load(owner, 'here', 'sounds/hush', 'sound', answer(record)), /sounds\/hush/],
  ['a bundle that fails to load', (record) => loadBundle('lost', record), /connection lost/],
  ['an unknown bundle', (record) => loadBundle('nowhere', record), /nowhere/],
  ['a missing scene', (record) => director.loadScene('nowhere', record), /nowhere/],
])('%s is logged and reported to the caller, and the game continues', async (_, act, line) => {
  const calls: (Error | undefined)[] = [];
  // The callback throws after noting its answer, which adds a second log line and shows that a
  // failing caller doesn't stop the frame either.
  act((error) => {
    calls.push(error);
    throw new Error('and the listener throws too');
  });
  // Even a failure that is known at once is not reported inside the request itself, but in a later
  // frame.
  expect(calls).toEqual([]);
  for (let i = 0; i < 3; i++) await host.frame();
  expect(calls).toEqual([expect.any(Error)]);
  expect(log.lines.map(({ text }) => text)).toEqual([
    expect.stringMatching(line),
    expect.stringContaining('throws too'),
  ]);
  expect(frames).toBe(3);
  log.clear();
});

test('an unknown motion, a failing listener and an unplayable sound are logged, and the game continues', async () => {
  const node = director.root.attach(new Node('actor'));
  const actor = node.add(Figure, {
    data: figure({ bones: { root: [null, 0, 0] }, motions: { idle: { length: 1, plays: 0 } } }),
  });
  expect(actor.play('dance')).toBe(false);
  const signals = new Signals<{ GO: [] }>();
  let events = 0;
  signals.on(
    'GO',
    () => {
      throw new Error('deaf');
    },
    owner,
  );
  // Same event and same owner as the failing listener before it; it must still be called.
  signals.on(
    'GO',
    () => {
      events++;
    },
    owner,
  );
  signals.emit('GO');
  // The host's sound output is replaced on this instance only, and `beforeEach` makes a new host
  // for the next test.
  host.sound.play = () => {
    throw new Error('no loudspeaker');
  };
  audio.play({ length: 1, render: () => [] });
  await host.frame();
  expect([events, frames]).toEqual([1, 1]);
  expect(log.lines.map(({ text }) => text)).toEqual([
    expect.stringContaining('dance'),
    expect.stringContaining('deaf'),
    expect.stringContaining('no loudspeaker'),
  ]);
  log.clear();
});

test("a slow bundle doesn't delay assets of loaded ones", async () => {
  let arrive = () => {};
  // The promise stays open until `arrive` is called. The real function is set only when the loader
  // runs, hence the empty one above.
  registerBundle('slow', () => new Promise((done) => (arrive = () => done({ default: { modules: {} } }))));
  registerBundle('near', async () => ({ default: { modules: { './prefabs/Leaf.ts': () => new Node('leaf') } } }));
  const calls: string[] = [];
  loadBundle('slow', () => calls.push('slow'));
  loadBundle('near', () => {
    load(owner, 'near', 'prefabs/Leaf', 'prefab', () => calls.push('leaf'));
  });
  // Waiting for `setImmediate` lets pending promise callbacks finish between two frames.
  const letPromisesRun = () => new Promise(setImmediate);
  for (let i = 0; i < 3; i++) {
    director.frame(0.1);
    await letPromisesRun();
  }
  // `slow` was requested first and is still open, yet the prefab from `near` has already been
  // answered.
  expect(calls).toEqual(['leaf']);
  arrive();
  await host.frame();
  await host.frame();
  expect(calls).toEqual(['leaf', 'slow']);
});

test("a room whose pictures don't load is reported as loaded, and they are drawn later", async () => {
  const pictures = { sheets: [], pictures: {}, layers: { room: { sheets: [], pictures: {} } } };
  registerBundle('land', async () => ({ default: { modules: {}, pictures } }));
  loadBundle('land', () => {});
  await host.frame();
  await host.frame();
  // Replaced only after the bundle has arrived, so the failure hits the pictures of the room and
  // not the bundle.
  host.prepare = () => Promise.reject(new Error('no network'));
  let layers: ReadonlyMap<string, unknown> | undefined;
  load(owner, 'land', 'room', 'layers', (_, found) => {
    layers = found;
  });
  await host.frame();
  await host.frame();
  expect(layers).toBeDefined();
  expect(log.lines.map(({ text }) => text)).toEqual([expect.stringContaining('no network')]);
  log.clear();
});
