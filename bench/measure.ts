// Benchmarks that run in the browser. `run.ts` calls them through `window.measure`.
import characters from 'virtual:pictures/character';
import { loadBundle, picture, registerBundle } from '../src/engine/bundles';
import { director } from '../src/engine/director';
import { BrowserHost } from '../src/engine/host/browser';
import { setHost } from '../src/engine/host/host';
import { Renderer } from '../src/engine/render/Renderer';
import { screen } from '../src/engine/screen';
import { busyBattle } from './busyBattle';

const FRAME = 1 / 60;
const WARM_UP = 200;
const ROUNDS = 11;
const FRAMES = 60;
const SHEET_ROUNDS = 5;

export interface Measured {
  /** Median script time of a frame in milliseconds, one value per round. */
  times: number[];
  stats: Renderer['stats'];
}

/**
 * What `round` needs: `frame` does the script work of one frame, and `gl` lets it wait for the
 * graphics card afterwards.
 */
interface Runner {
  gl: WebGL2RenderingContext;
  frame(): void;
}

function newCanvas(): HTMLCanvasElement {
  const canvas = document.createElement('canvas');
  canvas.width = screen.width * screen.sharpness;
  canvas.height = screen.height * screen.sharpness;
  document.body.append(canvas);
  return canvas;
}

/**
 * Sets up the whole engine on the page, with the character pictures as a bundle of their own, and
 * fills it with the busy scene. The host is never told to play, so frames happen only when `frame`
 * is called.
 */
async function newRunner(): Promise<Runner & { renderer: Renderer }> {
  const host = new BrowserHost(document.body.appendChild(document.createElement('canvas')));
  setHost(host);
  registerBundle('character', async () => ({ default: { modules: {}, pictures: characters } }));
  director.run(() => {});
  await new Promise<void>((done, fail) => {
    loadBundle('character', (error) => (error ? fail(error) : done()));
    // Since nothing else drives the director, this steps it every 50 ms until the picture of the
    // hand can be looked up. The scene below needs that picture.
    const wait = () => {
      director.frame(FRAME);
      if (!picture('character', 'hero/hand')) setTimeout(wait, 50);
    };
    wait();
  });
  director.root.attachAll(busyBattle(picture('character', 'hero/hand')));
  const { renderer } = host;
  return {
    renderer,
    gl: renderer.canvas.getContext('webgl2')!,
    // The scene moves first and is drawn then, so the measured time covers both.
    frame() {
      director.frame(FRAME);
      renderer.draw(director.root);
    },
  };
}

/** Median script time of a frame. `readPixels` waits for the graphics card outside the measured time. */
function round({ gl, frame }: Runner, frames: number): number {
  const times: number[] = [];
  const pixel = new Uint8Array(4);
  for (let i = 0; i < frames; i++) {
    const start = performance.now();
    frame();
    times.push(performance.now() - start);
    // Without this wait, work left over in the card could slow down the script of the next frame.
    gl.readPixels(0, 0, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, pixel);
  }
  // Of 60 sorted times this takes number 31; with an even count it is the upper of the two in the
  // middle. A few slow frames hardly move it.
  return times.sort((a, b) => a - b)[frames >> 1]!;
}

async function scripts(): Promise<Measured> {
  const runner = await newRunner();
  // 200 frames whose times are dropped, so that compiling and first uploads do not count.
  round(runner, WARM_UP);
  const measured: Measured = { times: [], stats: runner.renderer.stats };
  for (let i = 0; i < ROUNDS; i++) {
    measured.times.push(round(runner, FRAMES));
    // Gives the browser a turn between the rounds, so that its waiting work does not pile up in
    // the next one.
    await new Promise((go) => setTimeout(go));
  }
  return measured;
}

/** Milliseconds until all sheets of the character bundle are uploaded, each time with a new renderer. */
async function sheets(): Promise<number[]> {
  const times: number[] = [];
  for (let i = 0; i < SHEET_ROUNDS; i++) {
    // A new renderer has a new context without any textures, so every sheet has to be uploaded
    // again.
    const renderer = new Renderer(newCanvas());
    const start = performance.now();
    await renderer.prepare(characters, true);
    const gl = renderer.canvas.getContext('webgl2')!;
    // Here, unlike in `round`, the wait lies inside the measured time: an upload counts only when
    // the card has finished it.
    gl.readPixels(0, 0, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, new Uint8Array(4));
    times.push(performance.now() - start);
    // Browsers keep only a limited number of contexts alive, so each is given up at once instead
    // of waiting for the garbage collector.
    gl.getExtension('WEBGL_lose_context')?.loseContext();
    renderer.canvas.remove();
  }
  return times;
}

const measure = { scripts, sheets };
/**
 * `run.ts` imports only this type, which lets it check the names and results of the benchmarks
 * without loading the browser code.
 */
export type Measure = typeof measure;
Object.assign(window, { measure });
