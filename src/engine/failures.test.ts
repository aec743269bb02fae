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

// Missing or broken content: the log gets one line, the caller gets an error, and the game goes on.

let host: HeadlessHost;
let frames = 0;

class Clock extends Component {
  override update(): void {
    frames++;
  }
}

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
const answer = (tell: (error?: Error) => void) => (error?: Error) => tell(error);

test.each<[string, (tell: (error?: Error) => void) => void, RegExp]>([
  ['a missing prefab', (tell) => load(owner, 'here', 'prefabs/Nobody', 'prefab', answer(tell)), /prefabs\/Nobody/],
  ['a missing picture', (tell) => load(owner, 'here', 'icon/none', 'picture', answer(tell)), /icon\/none/],
  ['a missing sound', (tell) => load(owner, 'here', 'sounds/hush', 'sound', answer(tell)), /sounds\/hush/],
  ['a bundle that does not come', (tell) => loadBundle('lost', tell), /connection lost/],
  ['a bundle that is not there', (tell) => loadBundle('nowhere', tell), /nowhere/],
  ['a missing scene', (tell) => director.loadScene('nowhere', tell), /nowhere/],
])('%s', async (_, act, line) => {
  const told: (Error | undefined)[] = [];
  act((error) => {
    told.push(error);
    throw new Error('and the listener throws too');
  });
  expect(told).toEqual([]);
  for (let i = 0; i < 3; i++) await host.frame();
  expect(told).toEqual([expect.any(Error)]);
  expect(log.lines.map(({ text }) => text)).toEqual([
    expect.stringMatching(line),
    expect.stringContaining('throws too'),
  ]);
  expect(frames).toBe(3);
  log.clear();
});

test('an unknown motion, a listener that throws and a sound that cannot be made stop nothing', async () => {
  const node = director.root.attach(new Node('actor'));
  const actor = node.add(Figure, {
    data: figure({ bones: { root: [null, 0, 0] }, motions: { idle: { length: 1, plays: 0 } } }),
  });
  expect(actor.play('dance')).toBe(false);
  const signals = new Signals<{ GO: [] }>();
  let heard = 0;
  signals.on(
    'GO',
    () => {
      throw new Error('deaf');
    },
    owner,
  );
  signals.on(
    'GO',
    () => {
      heard++;
    },
    owner,
  );
  signals.emit('GO');
  host.sound.play = () => {
    throw new Error('no loudspeaker');
  };
  audio.play({ length: 1, render: () => [] });
  await host.frame();
  expect([heard, frames]).toEqual([1, 1]);
  expect(log.lines.map(({ text }) => text)).toEqual([
    expect.stringContaining('dance'),
    expect.stringContaining('deaf'),
    expect.stringContaining('no loudspeaker'),
  ]);
  log.clear();
});

test('a bundle that travels slowly holds up nothing that is here', async () => {
  let arrive = () => {};
  registerBundle('slow', () => new Promise((done) => (arrive = () => done({ default: { modules: {} } }))));
  registerBundle('near', async () => ({ default: { modules: { './prefabs/Leaf.ts': () => new Node('leaf') } } }));
  const told: string[] = [];
  loadBundle('slow', () => told.push('slow'));
  loadBundle('near', () => {
    load(owner, 'near', 'prefabs/Leaf', 'prefab', () => told.push('leaf'));
  });
  const letPromisesRun = () => new Promise(setImmediate);
  for (let i = 0; i < 3; i++) {
    director.frame(0.1);
    await letPromisesRun();
  }
  expect(told).toEqual(['leaf']);
  arrive();
  await host.frame();
  await host.frame();
  expect(told).toEqual(['leaf', 'slow']);
});

test('a place whose pictures do not come is there all the same: they are drawn once they come', async () => {
  const pictures = { sheets: [], pictures: {}, layers: { room: { sheets: [], pictures: {} } } };
  registerBundle('land', async () => ({ default: { modules: {}, pictures } }));
  loadBundle('land', () => {});
  await host.frame();
  await host.frame();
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
