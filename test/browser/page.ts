// Runs a test script in this page: /test/browser/?script=smallScene. `&chance=N` seeds the random numbers.
import font from 'virtual:font';
import { director } from '../../src/engine/director';
import { setHost } from '../../src/engine/host/host';
import { seededRandom } from '../../src/engine/host/seededRandom';
import { log } from '../../src/engine/log';
import { Play } from '../driver/Play';
import type { Script } from '../scripts/Script';
import { BrowserMachine } from './BrowserMachine';

/**
 * Maps each script's path, relative to this file, to a function that imports it on demand and
 * yields its default export. `run` has to build exactly the same key, so `smallScene` becomes
 * `../scripts/smallScene.ts`.
 */
const scripts = import.meta.glob<Script>('../scripts/*.ts', { import: 'default' });

const address = new URLSearchParams(location.search);

let machine: BrowserMachine;

log.sink = ({ level, text }) => level === 'error' && console.error(text);

async function run(name: string): Promise<unknown> {
  const script = await scripts[`../scripts/${name}.ts`]!();
  machine = new BrowserMachine(document.querySelector('canvas')!);
  machine.drawEvery = Number(address.get('drawEvery') ?? 1);
  machine.host.random = seededRandom(Number(address.get('chance') ?? 1));
  setHost(machine.host);
  // Both functions look up `machine` when they are called, so after `again` they report on the new
  // one.
  globalThis.measureMemory = async () => {
    const { textures, memory, views } = machine.host.renderer.stats;
    return { textures, memory, views };
  };
  globalThis.lastFrameCost = () => {
    const { script, drawing, garbage, host } = machine;
    return { script, drawing, garbage, drawCalls: host.renderer.stats.drawCalls };
  };
  // The fonts are loaded before the script begins, so its first frame can already draw with them.
  // An empty URL is skipped.
  for (const url of [font.url, font.nextUrl, font.lateUrl]) {
    if (url) document.fonts.add(await new FontFace(font.family, `url(${url})`, { weight: '100 900' }).load());
  }
  director.run(script.begin);
  return script.play(new Play(machine));
}

/** Runs the script again on a new machine, with code that the browser has already optimised. */
function again(): Promise<unknown> {
  // The second run must start like the first, so saved data goes. A canvas keeps its WebGL context
  // for life, even a lost one. The new machine therefore gets a clone, which copies the attributes
  // but no context.
  localStorage.clear();
  const canvas = document.querySelector('canvas')!;
  canvas.getContext('webgl2')!.getExtension('WEBGL_lose_context')!.loseContext();
  canvas.replaceWith(canvas.cloneNode());
  return run(address.get('script')!);
}

/** Runs the game in real time for `seconds` and returns its frame rate. */
async function live(seconds: number): Promise<number> {
  const before = director.frames;
  const start = performance.now();
  machine.host.play();
  await new Promise((done) => setTimeout(done, seconds * 1000));
  // Divides by the time measured, since the timer may fire late: 120 frames in 2000 ms give 60.
  return ((director.frames - before) * 1000) / (performance.now() - start);
}

Object.assign(window, { result: run(address.get('script')!), again, live });
