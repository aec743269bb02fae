// The machine of a test: its clock, chance, storage and answers are set from outside, and time runs as fast as it can.
import { pendingLoads } from '../bundles';
import { director } from '../director';
import { attempt } from '../log';
import type { EditOptions, Host, HttpAnswer, HttpRequest, PlayingSound, SoundOutput, Store } from './host';

export interface HeadlessOptions {
  storage?: Record<string, string>;
  /** Milliseconds since 1970 at the start. */
  now?: number;
  /** Numbers from 0 up to 1; a plain repeatable generator by default. */
  random?: () => number;
  http?: (request: HttpRequest) => { status: number; text: string } | Error | Promise<{ status: number; text: string }>;
  language?: string;
}

export const FRAME = 1 / 60;

interface WallTimer {
  at: number;
  f: () => void;
  live: boolean;
}

export class MemoryStore implements Store {
  /** When set, every write fails with it. */
  failure: Error | undefined;
  writes = 0;

  constructor(readonly entries: Record<string, string> = {}) {}

  get(key: string): string | null {
    return this.entries[key] ?? null;
  }

  set(key: string, text: string): void {
    if (this.failure) throw this.failure;
    this.writes++;
    this.entries[key] = text;
  }

  remove(key: string): void {
    delete this.entries[key];
  }

  keys(): string[] {
    return Object.keys(this.entries);
  }
}

const SILENCE: PlayingSound = { setVolume() {}, pause() {}, resume() {}, stop() {} };

export class HeadlessHost implements Host {
  readonly kind = 'headless';
  readonly language: string;
  readonly store: MemoryStore;
  readonly sound: SoundOutput = { play: () => SILENCE };
  /** What the game asked the machine to do: "open https://…", "copy …", "save …", "end". */
  readonly requests: string[] = [];
  ended = false;

  private time: number;
  private seed = 1;
  private timers: WallTimer[] = [];

  constructor(private readonly options: HeadlessOptions = {}) {
    this.store = new MemoryStore(options.storage);
    this.time = options.now ?? Date.UTC(2026, 0, 5, 4);
    this.language = options.language ?? 'zh_CN';
  }

  now(): number {
    return this.time;
  }

  /** Moves the clock without playing the time between; timers that are due fire in the next frame. */
  setNow(ms: number): void {
    this.time = ms;
  }

  random(): number {
    if (this.options.random) return this.options.random();
    this.seed = (this.seed * 16807) % 2147483647;
    return this.seed / 2147483647;
  }

  after(ms: number, f: () => void): () => void {
    const timer = { at: this.time + ms, f, live: true };
    this.timers.push(timer);
    return () => {
      timer.live = false;
    };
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

  async prepare(): Promise<void> {}

  async loadImage(): Promise<never> {
    throw new Error('There is no network');
  }

  /** What a test types goes to the field tapped last. */
  typing: ((text: string) => void) | undefined;

  editText(_: EditOptions, changed: (text: string) => void): void {
    this.typing = changed;
  }

  openUrl(url: string): void {
    this.requests.push(`open ${url}`);
  }

  copyText(text: string): void {
    this.requests.push(`copy ${text}`);
  }

  saveFile(name: string, text: string): void {
    this.requests.push(`save ${name} ${text.length}`);
  }

  end(): void {
    this.ended = true;
    this.requests.push('end');
  }

  /** Plays one frame, and lets promises go on afterwards as a browser does between frames. */
  async frame(seconds = FRAME): Promise<void> {
    this.time += seconds * 1000;
    this.fireTimers();
    if (!this.ended) director.frame(seconds);
    const loads = pendingLoads();
    if (loads.size > 0) await Promise.all(loads);
    await new Promise(setImmediate);
  }

  private fireTimers(): void {
    if (this.timers.length === 0) return;
    const due = this.timers.filter((timer) => timer.at <= this.time).sort((a, b) => a.at - b.at);
    if (due.length === 0) return;
    this.timers = this.timers.filter((timer) => timer.at > this.time && timer.live);
    for (const timer of due) if (timer.live) attempt(timer.f);
  }
}
