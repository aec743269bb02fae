// Node of the scene tree. Plain data that works without a renderer.
import type { Camera } from './camera';
import type { Component, Props } from './component';
import { disable, enable, end, load, wake } from './life';
import { log } from './log';
import { type Classes, type ComponentType, classOf, nameOf } from './names';
import { Signals } from './signals';
import { type FrameHooks, hasNoFrameHooks, tree } from './tree';

export interface Point {
  x: number;
  y: number;
}

/** Events that bubble from a node up through its parents: name -> detail. Folders add theirs by declaration merging. */
export interface NodeEvents {
  SIZE_CHANGED: undefined;
}

type Handlers = { [K in keyof NodeEvents]: [event: NodeEvent<NodeEvents[K]>] };

export class NodeEvent<D = unknown> {
  /** Node whose listeners are being called. */
  current: Node;
  stopped = false;

  constructor(
    readonly target: Node,
    readonly detail: D,
  ) {
    this.current = target;
  }

  /** Stops bubbling. */
  stop(): void {
    this.stopped = true;
  }
}

/** What a node shows. The renderer has a draw function for each kind. */
export interface Visual {
  readonly visualKind: string;
}

/** Limits touches and drawing to a part of a node's box. */
export interface Mask {
  readonly inverted: boolean;
  /** Whether a point, in the mask node's space, is visible. */
  shows(point: Point): boolean;
}

export class Node {
  x = 0;
  y = 0;
  scaleX = 1;
  scaleY = 1;
  /** Degrees, counter-clockwise. */
  angle = 0;
  anchorX = 0.5;
  anchorY = 0.5;
  /** Tint of the node's own picture. */
  color = 0xffffff;
  /** 0 to 255; also applies to the children. */
  opacity = 255;
  /** Free text for game code; the engine ignores it. */
  group = '';
  visual: Visual | undefined;
  mask: Mask | undefined;
  /** When false, touches pass through this node and everything below it. */
  touchable = true;
  /** Camera that shows this subtree; the camera sets it. */
  camera: Camera | undefined;

  /** False once destroyed. */
  valid = true;
  /** In the running scene, and neither this node nor one above it is inactive. */
  running = false;
  /** Incremented when the node returns to a pool, so that earlier load requests are ignored. */
  life = 0;
  /** @internal Cache of `tree.ts`; cleared when something changes here or below. */
  frameHooks: FrameHooks | undefined;
  /** @internal The same for the node's own components only. */
  ownHooks: FrameHooks | undefined;

  private parentNode: Node | undefined;
  private childList: Node[] = [];
  private componentList: Component[] = [];
  /** Cache of lookups by name. New components don't affect it, because `get` returns the first match. */
  private named: Map<string, Component> | undefined;
  private sorted: Node[] | undefined;
  private z = 0;
  private isActive = true;
  private w = 0;
  private h = 0;
  private signals: Signals<Handlers> | undefined;

  constructor(
    public name = '',
    at?: Partial<Pick<Node, 'x' | 'y' | 'width' | 'height' | 'anchorX' | 'anchorY' | 'zIndex' | 'active'>>,
  ) {
    if (at) Object.assign(this, at);
  }

  get parent(): Node | undefined {
    return this.parentNode;
  }

  /** In attach order, which is also the update order. */
  get children(): readonly Node[] {
    return this.childList;
  }

  /** Sorted by `zIndex`, then by attach order. */
  get drawOrder(): readonly Node[] {
    if (!this.sorted) {
      this.sorted = this.childList;
      if (this.childList.some((child, i) => i > 0 && child.z < this.childList[i - 1]!.z)) {
        this.sorted = [...this.childList].sort((a, b) => a.z - b.z);
      }
    }
    return this.sorted;
  }

  get components(): readonly Component[] {
    return this.componentList;
  }

  get zIndex(): number {
    return this.z;
  }

  set zIndex(z: number) {
    if (z === this.z) return;
    this.z = z;
    if (this.parentNode) this.parentNode.sorted = undefined;
  }

  get width(): number {
    return this.w;
  }

  set width(width: number) {
    if (width === this.w) return;
    this.w = width;
    this.sizeChanged();
  }

  get height(): number {
    return this.h;
  }

  set height(height: number) {
    if (height === this.h) return;
    this.h = height;
    this.sizeChanged();
  }

  setSize(width: number, height: number): void {
    if (width === this.w && height === this.h) return;
    this.w = width;
    this.h = height;
    this.sizeChanged();
  }

  get scale(): number {
    return this.scaleX;
  }

  set scale(scale: number) {
    this.scaleX = scale;
    this.scaleY = scale;
  }

  get active(): boolean {
    return this.isActive;
  }

  set active(on: boolean) {
    if (on === this.isActive) return;
    this.isActive = on;
    // Nodes without per-frame hooks don't change the cache. Most nodes that clips toggle are of this kind.
    if (this.parentNode?.frameHooks && !hasNoFrameHooks(this)) this.parentNode.clearFrameHooks();
    if (!this.parentNode?.running && this !== tree.root) return;
    if (on) wake([this]);
    else this.deactivate();
  }

  /** Creates a component, sets its fields and, in a running scene, loads it before returning. */
  // biome-ignore lint/complexity/noBannedTypes: asks whether every field may be left out
  add<C extends Component>(type: new () => C, ...[props]: {} extends Props<C> ? [Props<C>?] : [Props<C>]): C {
    const component = new type();
    component.node = this;
    if (props) Object.assign(component, props);
    this.componentList = [...this.componentList, component];
    this.clearOwnHooks();
    if (this.running) {
      load(component);
      enable(component);
    }
    return component;
  }

  /** First component of that class or of a subclass. */
  get<C extends Component>(type: abstract new () => C): C | undefined;
  get<K extends keyof Classes & string>(name: K): Classes[K] | undefined;
  get(name: string): Component | undefined;
  get(type: ComponentType | string): Component | undefined {
    if (typeof type === 'string') return this.named?.get(type) ?? this.getNamed(type);
    for (const component of this.componentList) if (isOf(component, type)) return component;
    return undefined;
  }

  private getNamed(name: string): Component | undefined {
    const type = classOf(name);
    const component = type && this.get(type);
    if (component) {
      this.named ??= new Map();
      this.named.set(name, component);
    }
    return component;
  }

  /** Like `get`, but throws when the component is missing. */
  need<C extends Component>(type: abstract new () => C): C {
    const found = this.get(type);
    if (!found) throw new Error(`Node ${this.path} has no ${nameOf(type)}`);
    return found;
  }

  getAll<C extends Component>(type: abstract new () => C): C[] {
    return this.componentList.filter((component): component is C => isOf(component, type));
  }

  /** All components of that class on this node and below it, parents first. */
  getAllBelow<C extends Component>(type: abstract new () => C, found: C[] = []): C[] {
    for (const component of this.componentList) if (isOf(component, type)) found.push(component);
    for (const child of this.childList) child.getAllBelow(type, found);
    return found;
  }

  remove(component: Component): void {
    if (!this.componentList.includes(component)) return;
    this.componentList = this.componentList.filter((one) => one !== component);
    this.named = undefined;
    this.clearOwnHooks();
    end([component]);
  }

  /** In a running scene, the child is loaded before this call returns. */
  attach<N extends Node>(child: N, at?: number): N {
    this.attachAll([child], at);
    return child;
  }

  /** Attaches all children before the first one loads. */
  attachAll(children: readonly Node[], at = Number.POSITIVE_INFINITY): this {
    for (const child of children) child.detach();
    const attached = children.filter((child) => {
      if (child.valid && this.valid) return true;
      log.error(`Node ${child.name} cannot be attached to ${this.name}: one of them is destroyed`);
      return false;
    });
    // Copied instead of changed, so that loops over the old list are not disturbed.
    this.childList = this.childList.slice();
    this.childList.splice(at, 0, ...attached);
    this.sorted = undefined;
    this.clearFrameHooks();
    for (const child of attached) child.parentNode = this;
    if (this.running) wake(attached.filter((child) => child.isActive));
    return this;
  }

  detach(): void {
    this.leave();
    if (this.running) this.deactivate();
  }

  /** Takes effect at once: the whole subtree is invalid and without listeners before the first `onDestroy` runs. */
  destroy(): void {
    if (!this.valid) return;
    this.leave();
    const components: Component[] = [];
    this.finish(components);
    end(components);
  }

  destroyChildren(): void {
    for (const child of this.childList) child.destroy();
  }

  private leave(): void {
    const parent = this.parentNode;
    if (!parent) return;
    parent.childList = parent.childList.slice();
    parent.childList.splice(parent.childList.indexOf(this), 1);
    parent.sorted = undefined;
    parent.clearFrameHooks();
    this.parentNode = undefined;
  }

  private finish(components: Component[]): void {
    this.valid = false;
    this.running = false;
    this.signals?.clear();
    for (const component of this.componentList) components.push(component);
    this.componentList = [];
    this.named = undefined;
    for (const child of this.childList) child.finish(components);
  }

  /** Path from this node, such as `Canvas/panel/title`. */
  find(path: string): Node | undefined {
    const end = path.indexOf('/');
    if (end < 0) return path === '' ? this : this.findChild(path);
    const next = end === 0 ? this : this.findChild(path.slice(0, end));
    return next?.find(path.slice(end + 1));
  }

  private findChild(name: string): Node | undefined {
    for (const child of this.childList) if (child.name === name) return child;
    return undefined;
  }

  findDeep(name: string): Node | undefined {
    for (const child of this.childList) {
      const found = child.name === name ? child : child.findDeep(name);
      if (found) return found;
    }
    return undefined;
  }

  get path(): string {
    return this.parentNode && this.parentNode !== tree.root ? `${this.parentNode.path}/${this.name}` : this.name;
  }

  isBelow(node: Node): boolean {
    for (let at: Node | undefined = this; at; at = at.parentNode) if (at === node) return true;
    return false;
  }

  on<K extends keyof NodeEvents & string, O extends object>(
    name: K,
    fn: (this: O, event: NodeEvent<NodeEvents[K]>) => void,
    owner: O,
  ): void {
    this.signals ??= new Signals<Handlers>();
    this.signals.onText(name, fn as (event: NodeEvent) => void, owner);
  }

  off<K extends keyof NodeEvents & string>(
    name: K,
    fn: (event: NodeEvent<NodeEvents[K]>) => void,
    owner: object,
  ): void {
    this.signals?.off(name, fn, owner);
  }

  offOwner(owner: object): void {
    this.signals?.offOwner(owner);
  }

  offOwners(leaves: (owner: object) => boolean): void {
    this.signals?.offOwners(leaves);
  }

  hasListener(name: keyof NodeEvents & string): boolean {
    return this.signals?.has(name) ?? false;
  }

  /** Calls the listeners of this node only. */
  emit<K extends keyof NodeEvents & string>(
    name: K,
    ...[detail]: undefined extends NodeEvents[K] ? [NodeEvents[K]?] : [NodeEvents[K]]
  ): void {
    this.signals?.emitText(name, new NodeEvent(this, detail));
  }

  /** Calls the listeners of this node, then those of each parent until one stops the event. */
  dispatch<K extends keyof NodeEvents & string>(
    name: K,
    ...[detail]: undefined extends NodeEvents[K] ? [NodeEvents[K]?] : [NodeEvents[K]]
  ): NodeEvent {
    const event = new NodeEvent(this, detail);
    for (const node of this.pathToRoot) {
      event.current = node;
      node.signals?.emitText(name, event);
      if (event.stopped) break;
    }
    return event;
  }

  /** This node and all above it. A copy, because a listener may detach the node. */
  get pathToRoot(): Node[] {
    const nodes: Node[] = [];
    for (let node: Node | undefined = this; node; node = node.parentNode) nodes.push(node);
    return nodes;
  }

  /** Converts a point from node space to scene space, without cameras. */
  toWorld(point: Point = ORIGIN): Point {
    let { x, y } = point;
    for (let node: Node | undefined = this; node; node = node.parentNode) {
      x *= node.scaleX;
      y *= node.scaleY;
      if (node.angle !== 0) ({ x, y } = turn(x, y, node.angle));
      x += node.x;
      y += node.y;
    }
    return { x, y };
  }

  fromWorld(point: Point): Point {
    let { x, y } = this.parentNode ? this.parentNode.fromWorld(point) : point;
    x -= this.x;
    y -= this.y;
    if (this.angle !== 0) ({ x, y } = turn(x, y, -this.angle));
    return { x: x / (this.scaleX || 1e-9), y: y / (this.scaleY || 1e-9) };
  }

  /** Position of a point of node space on the screen, in design units from the lower left. */
  toScreen(point: Point = ORIGIN): Point {
    const world = this.toWorld(point);
    return this.nearestCamera?.toScreen(world) ?? world;
  }

  fromScreen(point: Point): Point {
    return this.fromWorld(this.nearestCamera?.fromScreen(point) ?? point);
  }

  get nearestCamera(): Camera | undefined {
    for (let node: Node | undefined = this; node; node = node.parentNode) if (node.camera) return node.camera;
    return undefined;
  }

  /** Whether a point of node space lies in the node's box. */
  containsPoint({ x, y }: Point): boolean {
    const left = -this.anchorX * this.w;
    const bottom = -this.anchorY * this.h;
    return x >= left && x <= left + this.w && y >= bottom && y <= bottom + this.h;
  }

  /** @internal */
  componentSwitched(component: Component): void {
    this.clearOwnHooks();
    if (!this.running) return;
    if (component.enabled) enable(component);
    else disable(component);
  }

  /** @internal */
  markRunning(components: Component[]): void {
    this.running = true;
    for (const component of this.componentList) components.push(component);
    for (const child of this.childList) if (child.isActive) child.markRunning(components);
  }

  private clearOwnHooks(): void {
    this.ownHooks = undefined;
    this.clearFrameHooks();
  }

  private clearFrameHooks(): void {
    for (let node: Node | undefined = this; node?.frameHooks; node = node.parentNode) node.frameHooks = undefined;
  }

  private deactivate(): void {
    const components: Component[] = [];
    this.markInactive(components);
    for (const component of components) if (!component.node.running) disable(component);
  }

  private markInactive(components: Component[]): void {
    if (!this.running) return;
    this.running = false;
    for (const component of this.componentList) components.push(component);
    for (const child of this.childList) child.markInactive(components);
  }

  private sizeChanged(): void {
    this.signals?.emitText('SIZE_CHANGED', new NodeEvent(this, undefined));
  }
}

const ORIGIN: Point = { x: 0, y: 0 };

/** Rotates around the origin, counter-clockwise. */
function turn(x: number, y: number, degrees: number): Point {
  const radians = (degrees * Math.PI) / 180;
  const cos = Math.cos(radians);
  const sin = Math.sin(radians);
  return { x: x * cos - y * sin, y: x * sin + y * cos };
}

/** Same as `instanceof`, but three times as fast when the class differs from call to call. */
function isOf<C extends Component>(component: Component, type: ComponentType<C>): component is C {
  return Object.prototype.isPrototypeOf.call(type.prototype, component);
}
