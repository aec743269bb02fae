// The driver's machine with pictures: real pointer and key events on the page, frames one by one by a stepped clock.
import { pendingLoads } from '../../src/engine/answers';
import { director } from '../../src/engine/director';
import { BrowserHost } from '../../src/engine/host/browser';
import { BrowserSound } from '../../src/engine/host/browserSound';
import { sameChance } from '../../src/engine/host/chance';
import { FRAME } from '../../src/engine/host/headless';
import { SteppedClock } from '../../src/engine/host/SteppedClock';
import type { TouchPhase } from '../../src/engine/input';
import type { Point } from '../../src/engine/node';
import { screen } from '../../src/engine/screen';
import type { Machine } from '../driver/Play';
import { MARKS } from '../frameCost';

declare global {
  interface Window {
    /** Set by whoever films the page; the game waits for it. */
    onPicture?: (scene: string) => Promise<void>;
  }
}

const POINTER = { begin: 'pointerdown', move: 'pointermove', end: 'pointerup', cancel: 'pointercancel' } as const;

/** Only some browsers tell. */
const heap = () => (performance as { memory?: { usedJSHeapSize: number } }).memory?.usedJSHeapSize ?? 0;

/**
 * The page has one for all its machines. Sounds are rendered when they are first heard here, while the game has them
 * rendered beside it before: whoever measures plays once before that.
 */
const loudspeaker = new BrowserSound();

/** Seconds. */
const TICK = 0.02;

const { port1: ahead, port2: now } = new MessageChannel();

/** Whatever the browser has to do comes first. A timeout would last 4 ms each time. */
const letOthers = () =>
  new Promise<unknown>((done) => {
    now.onmessage = done;
    ahead.postMessage(0);
  });

class SteppedBrowserHost extends BrowserHost {
  readonly clock = new SteppedClock();
  override random = sameChance();

  override now(): number {
    return this.clock.now();
  }

  override after(ms: number, f: () => void): () => void {
    return this.clock.after(ms, f);
  }

  /** From now on the clock goes by itself, too. */
  override play(): void {
    setInterval(() => this.clock.step(TICK), TICK * 1000);
    super.play();
  }
}

export class BrowserMachine implements Machine {
  readonly host: SteppedBrowserHost;

  /** Draws only every n-th frame, and tells who films the page. */
  drawEvery = 1;
  /** Milliseconds of script that the last frame took. */
  script = 0;
  /** And then its pixels. */
  drawing = 0;
  /** Bytes that it left to be collected. */
  garbage = 0;
  private frames = 0;

  constructor(private readonly canvas: HTMLCanvasElement) {
    this.host = new SteppedBrowserHost(canvas, loudspeaker);
    // Events made by a script have no finger that could be captured.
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

  /** Else a later frame would wait for those of this one. */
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
