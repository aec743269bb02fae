// What gives a node its behaviour. Its hooks are called by `life.ts` and `tree.ts`.
import type { Node } from './node';
import { schedule, scheduleOnce, unschedule, unscheduleAll } from './scheduler';

declare const needed: unique symbol;

/** A field that whoever adds the component must give. */
export type Need<T> = T & { readonly [needed]?: never };

type NeededKeys<C> = { [K in keyof C]-?: typeof needed extends keyof NonNullable<C[K]> ? K : never }[keyof C];

/** The fields that can be given with `node.add(Type, { … })`. */
export type Props<C extends Component> = { [K in NeededKeys<C>]: C[K] } & {
  [K in Exclude<keyof C, NeededKeys<C> | keyof Component>]?: C[K];
};

export abstract class Component {
  declare node: Node;
  /** False once destroyed. */
  valid = true;
  /** @internal */ loaded = false;
  /** @internal */ started = false;
  /** @internal Between `onEnable` and `onDisable`. */ awake = false;
  private switchedOn = true;

  /** Once, when first active in the running scene. */
  onLoad?(): void;
  onEnable?(): void;
  /** Once, one pass before the updates of its first frame. */
  start?(): void;
  update?(dt: number): void;
  lateUpdate?(dt: number): void;
  /** The engine's own pass for clips and figures, after the tweens. */
  animate?(dt: number): void;
  onDisable?(): void;
  onDestroy?(): void;
  /** The node goes back to a pool: forget what was under way. */
  onPooled?(): void;

  get enabled(): boolean {
    return this.switchedOn;
  }

  set enabled(on: boolean) {
    if (on === this.switchedOn) return;
    this.switchedOn = on;
    this.node.componentSwitched(this);
  }

  /** Whether updates and timers reach it now. */
  get running(): boolean {
    return this.valid && this.switchedOn && this.node.running;
  }

  /** Calls a method again and again, in game time; a call for the same method replaces its schedule. */
  schedule(method: (this: this) => void, interval = 0, repeat = Number.POSITIVE_INFINITY, delay = interval): void {
    schedule(this, method, interval, repeat, delay);
  }

  /** Calls a method once; without a time, at the beginning of the next frame. */
  scheduleOnce(method: (this: this) => void, seconds = 0): void {
    scheduleOnce(this, method, seconds);
  }

  unschedule(method: (this: this) => void): void {
    unschedule(this, method);
  }

  unscheduleAll(): void {
    unscheduleAll(this);
  }

  destroy(): void {
    this.node.remove(this);
  }
}
