// Animates numbers over game time: `tween(node).to(0.2, { opacity: 0 }).call(done).start()`.
import { attempt } from './log';
import { isGone, isInactive } from './owner';
import { eachRun, run } from './run';

export type Easing = (t: number) => number;

export const linear: Easing = (t) => t;
export const sineOut: Easing = (t) => Math.sin((t * Math.PI) / 2);
export const sineInOut: Easing = (t) => (1 - Math.cos(t * Math.PI)) / 2;
export const quadIn: Easing = (t) => t * t;
export const quadOut: Easing = (t) => t * (2 - t);
export const quadInOut: Easing = (t) => (t < 0.5 ? 2 * t * t : 1 - 2 * (1 - t) ** 2);
export const backOut: Easing = (t) => 1 + 2.70158 * (t - 1) ** 3 + 1.70158 * (t - 1) ** 2;
/** Starts fast and slows down; a higher rate makes it stronger. */
export const easeOut =
  (rate: number): Easing =>
  (t) =>
    t ** (1 / rate);

type Numbers<T> = { [K in keyof T as T[K] extends number ? K : never]?: number };

interface Step<T> {
  begin(target: T): void;
  /** Advances by `dt`. Returns the unused time, or −1 while it is running. */
  advance(target: T, dt: number): number;
}

class Change<T extends object> implements Step<T> {
  private passed = 0;
  private from: number[] = [];
  private last: number[] = [];
  private readonly keys: (keyof T)[];
  private readonly values: number[];

  constructor(
    private readonly seconds: number,
    change: Numbers<T>,
    private readonly easing: Easing,
    private readonly relative: boolean,
  ) {
    this.keys = Object.keys(change) as (keyof T)[];
    this.values = Object.values(change) as number[];
  }

  begin(target: T): void {
    this.passed = 0;
    this.from = this.keys.map((key) => target[key] as number);
    this.last = this.keys.map(() => 0);
  }

  advance(target: T, dt: number): number {
    this.passed += dt;
    const t = this.seconds > 0 ? Math.min(1, this.passed / this.seconds) : 1;
    const eased = t === 1 ? 1 : this.easing(t);
    for (let i = 0; i < this.keys.length; i++) {
      const key = this.keys[i]!;
      if (this.relative) {
        // Applied as differences, so that a shake adds to other movements of the node.
        const now = this.values[i]! * eased;
        (target[key] as number) += now - this.last[i]!;
        this.last[i] = now;
      } else {
        const from = this.from[i]!;
        (target[key] as number) = t === 1 ? this.values[i]! : from + (this.values[i]! - from) * eased;
      }
    }
    return this.passed >= this.seconds ? this.passed - this.seconds : -1;
  }
}

class Delay implements Step<unknown> {
  private left = 0;
  constructor(private readonly seconds: number) {}
  begin(): void {
    this.left = this.seconds;
  }
  advance(_: unknown, dt: number): number {
    this.left -= dt;
    return this.left <= 0 ? -this.left : -1;
  }
}

class Call implements Step<unknown> {
  constructor(private readonly f: () => void) {}
  begin(): void {}
  advance(_: unknown, dt: number): number {
    attempt(this.f);
    return dt;
  }
}

class Parallel<T extends object> implements Step<T> {
  private open: Tween<T>[] = [];
  constructor(private readonly parts: Tween<T>[]) {}
  begin(): void {
    this.open = this.parts;
    for (const part of this.parts) part.rewind();
  }
  advance(_: T, dt: number): number {
    let unused = dt;
    this.open = this.open.filter((part) => {
      const left = part.advance(dt);
      if (left < 0) return true;
      unused = Math.min(unused, left);
      return false;
    });
    return this.open.length === 0 ? unused : -1;
  }
}

export class Tween<T extends object> {
  private readonly steps: Step<T>[] = [];
  private rounds = 1;
  private round = 0;
  private at = 0;
  private begun = false;
  private whole: Tween<any> | undefined;
  /** Frame in which it was started. */
  private since = -1;
  /** False once it has ended or was stopped. */
  live = false;

  constructor(readonly target: T) {}

  to(seconds: number, change: Numbers<T>, easing: Easing = linear): this {
    this.steps.push(new Change(seconds, change, easing, false));
    return this;
  }

  /** Changes values by an amount. Can run together with other tweens of the same node. */
  by(seconds: number, change: Numbers<T>, easing: Easing = linear): this {
    this.steps.push(new Change(seconds, change, easing, true));
    return this;
  }

  set(change: Numbers<T>): this {
    return this.to(0, change);
  }

  delay(seconds: number): this {
    this.steps.push(new Delay(seconds));
    return this;
  }

  call(f: () => void): this {
    this.steps.push(new Call(f));
    return this;
  }

  /** Runs tweens in parallel; continues when all have ended. */
  together(...parts: Tween<T>[]): this {
    for (const part of parts) part.whole = this;
    this.steps.push(new Parallel(parts));
    return this;
  }

  repeat(times: number): this {
    this.rounds = times;
    return this;
  }

  forever(): this {
    return this.repeat(Number.POSITIVE_INFINITY);
  }

  /** Starts from the beginning, even while running. */
  start(): this {
    this.rewind();
    this.live = true;
    this.since = run.frame;
    running.add(this);
    return this;
  }

  stop(): void {
    this.live = false;
  }

  /** Stopped, started only in this frame, or without its target. One of its own callbacks may be the cause. */
  private get halted(): boolean {
    return this.whole ? this.whole.halted : !this.live || this.since === run.frame || isGone(this.target);
  }

  /** @internal */
  step(dt: number): void {
    if (this.halted || isInactive(this.target)) return;
    if (this.advance(dt) >= 0) this.live = false;
  }

  /** @internal */
  rewind(): void {
    this.round = 0;
    this.at = 0;
    this.begun = false;
  }

  /** @internal Returns the unused time at its end, or −1 while it is running. */
  advance(dt: number): number {
    let time = dt;
    while (this.round < this.rounds) {
      const before = time;
      while (this.at < this.steps.length) {
        const step = this.steps[this.at]!;
        if (!this.begun) {
          step.begin(this.target);
          this.begun = true;
        }
        time = step.advance(this.target, time);
        if (time < 0 || this.halted) return -1;
        this.at++;
        this.begun = false;
      }
      this.at = 0;
      this.round++;
      // A round that takes no time runs once a frame, to avoid an endless loop.
      if (time === before && this.round < this.rounds) return -1;
    }
    return time;
  }
}

let running = new Set<Tween<any>>();

eachRun(() => {
  running = new Set();
});

export function tween<T extends object>(target: T): Tween<T> {
  return new Tween(target);
}

export function stopTweens(target: object): void {
  stopTweensOf((one) => one === target);
}

export function stopTweensOf(stops: (target: object) => boolean): void {
  for (const one of running) if (stops(one.target)) one.stop();
}

export function tweenCount(): number {
  return running.size;
}

/** Tweens pause while their node is inactive or out of the scene. */
export function runTweens(dt: number): void {
  for (const one of running) {
    if (dt > 0) one.step(dt);
    if (!one.live || isGone(one.target)) running.delete(one);
  }
}
