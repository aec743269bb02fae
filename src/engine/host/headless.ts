// Host for tests: clock, random numbers, storage and responses are set from outside, and time runs as fast as possible.
import { pendingLoads } from '../answers';
import { director } from '../director';
import { attempt } from '../log';
import { page } from '../page';
import type { EditOptions, Host, HttpAnswer, HttpRequest, SoundOutput } from './host';
import { SILENCE } from './host';
import { MemoryStore } from './MemoryStore';
import { SteppedClock } from './SteppedClock';
import { seededRandom } from './seededRandom';

export interface HeadlessOptions {
  storage?: Record<string, string>;
  /** Start time in milliseconds since 1970. */
  now?: number;
  /** Numbers from 0 to below 1; by default a repeatable generator. */
  random?: () => number;
  http?: (request: HttpRequest) => { status: number; text: string } | Error | Promise<{ status: number; text: string }>;
  language?: string;
  userAgent?: string;
}

export const FRAME = 1 / 60;

export class HeadlessHost implements Host {
  readonly kind = 'headless';
  readonly language: string;
  readonly userAgent: string;
  readonly store: MemoryStore;
  readonly sound: SoundOutput;
  /** Requests to the host: "open https://…", "copy …", "wait for files", "end" and the like. */
  readonly requests: string[] = [];
  ended = false;

  private readonly clock: SteppedClock;
  private readonly chance: () => number;

  constructor(private readonly options: HeadlessOptions = {}) {
    this.store = new MemoryStore(options.storage);
    this.clock = new SteppedClock(options.now);
    const { clock } = this;
    this.sound = {
      get time() {
        return clock.now() / 1000;
      },
      play: () => SILENCE,
      isReady: () => true,
      forget() {},
    };
    this.chance = options.random ?? seededRandom();
    this.language = options.language ?? 'zh_CN';
    this.userAgent = options.userAgent ?? '';
  }

  now(): number {
    return this.clock.now();
  }

  /** Timers that are due fire in the next frame. */
  setNow(ms: number): void {
    this.clock.setNow(ms);
  }

  random(): number {
    return this.chance();
  }

  after(ms: number, f: () => void): () => void {
    return this.clock.after(ms, f);
  }

  http(request: HttpRequest, done: HttpAnswer): () => void {
    let live = true;
    const answer = this.options.http?.(request) ?? new Error('There is no network');
    Promise.resolve(answer).then(
      (result) => {
        if (!live) return;
        if (result instanceof Error) attempt(() => done(result, 0, ''));
        else attempt(() => done(undefined, result.status, result.text));
      },
      (error: Error) => live && attempt(() => done(error, 0, '')),
    );
    return () => {
      live = false;
    };
  }

  waitForFiles(): () => void {
    this.requests.push('wait for files');
    return () => this.requests.push('files came');
  }

  async prepare(): Promise<void> {}

  canShow(): boolean {
    return true;
  }

  async fetch(): Promise<void> {}

  /** Only data URLs load without a network. */
  async loadImage(url: string): Promise<{ width: number; height: number; source: unknown }> {
    if (!url.startsWith('data:')) throw new Error('There is no network');
    return { width: 1, height: 1, source: undefined };
  }

  /** Types text into the field that was tapped last. */
  typing: ((text: string) => void) | undefined;

  editText(_: EditOptions, changed: (text: string) => void): void {
    this.typing = changed;
  }

  openUrl(url: string): void {
    this.requests.push(`open ${url}`);
  }

  showPage(url: string): () => void {
    this.requests.push(`show ${url}`);
    return () => this.requests.push(`hide ${url}`);
  }

  copyText(text: string): void {
    this.requests.push(`copy ${text}`);
  }

  saveFile(name: string, text: string): void {
    this.requests.push(`save ${name} ${text.length}`);
  }

  reload(): void {
    this.requests.push('reload');
  }

  end(): void {
    this.ended = true;
    this.requests.push('end');
  }

  /** Simulates the page going to the background. */
  hide(): void {
    page.emit('hide');
  }

  show(): void {
    page.emit('show');
  }

  /** Runs one frame, then lets promises settle as a browser does between frames. */
  async frame(seconds = FRAME): Promise<void> {
    this.clock.step(seconds);
    if (!this.ended) director.frame(seconds);
    const loads = pendingLoads();
    if (loads.size > 0) await Promise.all(loads);
    await new Promise(setImmediate);
  }
}
