// Base class of components, which give nodes their behaviour. `life.ts` and `tree.ts` call the hooks.
import type { Node } from './node';
import { schedule, scheduleOnce, unschedule, unscheduleAll } from './scheduler';

declare const needed: unique symbol;

/** Marks a field that `node.add(Type, { … })` requires. */
export type Need<T> = T & { readonly [needed]?: never };

type NeededKeys<C> = { [K in keyof C]-?: typeof needed extends keyof NonNullable<C[K]> ? K : never }[keyof C];

/** Fields that `node.add(Type, { … })` accepts. */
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

  /** Called once, when first active in the running scene. */
  onLoad?(): void;
  onEnable?(): void;
  /** Called once, before the first update. */
  start?(): void;
  update?(dt: number): void;
  lateUpdate?(dt: number): void;
  /** For clips, figures and particles: called after the tweens. */
  animate?(dt: number): void;
  onDisable?(): void;
  onDestroy?(): void;
  /** Called when the node returns to a pool. Reset all state here. */
  onPooled?(): void;

  get enabled(): boolean {
    return this.switchedOn;
  }

  set enabled(on: boolean) {
    if (on === this.switchedOn) return;
    this.switchedOn = on;
    this.node.componentSwitched(this);
  }

  /** Enabled, and active in the running scene: updates and timers run. */
  get running(): boolean {
    return this.valid && this.switchedOn && this.node.running;
  }

  /** Calls a method repeatedly, in game time. Scheduling the same method again replaces its timer. */
  schedule(method: (this: this) => void, interval = 0, repeat = Number.POSITIVE_INFINITY, delay = interval): void {
    schedule(this, method, interval, repeat, delay);
  }

  /** Calls a method once; without a delay, at the start of the next frame. */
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
