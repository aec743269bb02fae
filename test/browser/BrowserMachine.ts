// Browser machine of the test driver: real pointer and key events on the page, and a stepped clock.
import { pendingLoads } from '../../src/engine/answers';
import { director } from '../../src/engine/director';
import { BrowserHost } from '../../src/engine/host/browser';
import { BrowserSound } from '../../src/engine/host/browserSound';
import { FRAME } from '../../src/engine/host/headless';
import { SoundRenderer } from '../../src/engine/host/SoundRenderer';
import { SteppedClock } from '../../src/engine/host/SteppedClock';
import { seededRandom } from '../../src/engine/host/seededRandom';
import type { TouchPhase } from '../../src/engine/input';
import type { Point } from '../../src/engine/node';
import { screen } from '../../src/engine/screen';
import type { Machine } from '../driver/Play';
import { MARKS } from '../frameCost';

declare global {
  interface Window {
    /** Set by scripts that record the page. The game waits for it after each drawn frame. */
    onPicture?: (scene: string) => Promise<void>;
  }
}

const POINTER = { begin: 'pointerdown', move: 'pointermove', end: 'pointerup', cancel: 'pointercancel' } as const;

/** Only Chromium reports the heap size. */
const heap = () => (performance as { memory?: { usedJSHeapSize: number } }).memory?.usedJSHeapSize ?? 0;

/**
 * Shared by all machines of the page. With a stepped clock it renders sounds when they first play, so measurements
 * need a warm-up run.
 */
const loudspeaker = new BrowserSound();

/** Seconds. */
const TICK = 0.02;

const { port1: ahead, port2: now } = new MessageChannel();

/** Lets pending browser tasks run first. A timeout would take at least 4 ms each time. */
const letOthers = () =>
  new Promise<unknown>((done) => {
    now.onmessage = done;
    ahead.postMessage(0);
  });

class SteppedBrowserHost extends BrowserHost {
  readonly clock = new SteppedClock();
  override random = seededRandom();

  override now(): number {
    return this.clock.now();
  }

  override after(ms: number, f: () => void): () => void {
    return this.clock.after(ms, f);
  }

  /** Lets the clock also run in real time from now on, and a worker render the music as in the game. */
  override play(): void {
    loudspeaker.soundRenderer = new SoundRenderer(
      () => new Worker(new URL('../../src/content/bgm/worker.ts', import.meta.url), { type: 'module' }),
    );
    setInterval(() => this.clock.step(TICK), TICK * 1000);
    super.play();
  }
}

export class BrowserMachine implements Machine {
  readonly host: SteppedBrowserHost;

  /** Draws and calls `onPicture` only every n-th frame. */
  drawEvery = 1;
  /** Script time of the last frame, in milliseconds. */
  script = 0;
  /** Time after that until all pixels are drawn, in milliseconds. */
  drawing = 0;
  /** Heap growth in bytes. */
  garbage = 0;
  private frames = 0;

  constructor(private readonly canvas: HTMLCanvasElement) {
    this.host = new SteppedBrowserHost(canvas, loudspeaker);
    // Would throw, because scripted events have no active pointer.
    canvas.setPointerCapture = () => {};
  }

  async frame(seconds = FRAME): Promise<void> {
    this.host.clock.step(seconds);
    const before = heap();
    performance.mark(MARKS.frame);
    const start = performance.now();
    director.frame(seconds);
    const isDrawn = this.frames++ % this.drawEvery === 0;
    if (isDrawn) this.host.renderer.draw(director.root);
    this.script = performance.now() - start;
    performance.mark(MARKS.drawn);
    this.garbage = heap() - before;
    const drawn = performance.now();
    if (isDrawn && this.host.renderer.stats.drawCalls > 0) this.awaitPixels();
    this.drawing = performance.now() - drawn;
    if (isDrawn) await window.onPicture?.(director.scene);
    const loads = pendingLoads();
    if (loads.size > 0) await Promise.all(loads);
    await letOthers();
  }

  /** Blocks until all pixels are drawn, so that their time doesn't count for a later frame. */
  private awaitPixels(): void {
    const gl = this.canvas.getContext('webgl2')!;
    gl.readPixels(0, 0, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, new Uint8Array(4));
  }

  touch(phase: TouchPhase, { x, y }: Point, pointerId: number): void {
    const box = this.canvas.getBoundingClientRect();
    const clientX = box.left + (x / screen.width) * box.width;
    const clientY = box.top + (1 - y / screen.height) * box.height;
    this.canvas.dispatchEvent(new PointerEvent(POINTER[phase], { pointerId, clientX, clientY, bubbles: true }));
  }

  key(code: string, down: boolean): void {
    window.dispatchEvent(new KeyboardEvent(down ? 'keydown' : 'keyup', { code }));
  }

  type(text: string): void {
    const field = document.querySelector('input')!;
    field.value = text;
    field.dispatchEvent(new Event('input'));
  }

  now(): number {
    return this.host.now();
  }

  setNow(ms: number): void {
    this.host.clock.setNow(ms);
  }
}
