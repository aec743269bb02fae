// Skeletal figure on a node. Time, ends and frame events work without a renderer.
import { Component, type Need } from '../component';
import type { FigureData } from '../figure/FigureData';
import { FigurePlayer, type Look, type PlayOptions } from '../figure/FigurePlayer';
import { log } from '../log';
import type { Visual } from '../node';
import { run } from '../run';
import { Signals } from '../signals';

/** Outline around the whole figure. Its width on the screen doesn't depend on the figure's size. */
export interface Rim {
  color: number;
  width: number;
}

interface FigureEvents {
  EVENT: [text: string];
  /** Sent after each play; `over` is true after the last. */
  END: [name: string, over: boolean];
}

export class Figure extends Component implements Visual {
  readonly visualKind = 'figure';
  readonly events = new Signals<FigureEvents>();
  bundle = 'character';
  /** Colour added to the whole figure, e.g. when it is hit, and its strength from 0 to 1. */
  glow = 0xffffff;
  glowStrength = 0;
  rim: Rim | undefined;
  player: FigurePlayer | undefined;
  /** Motion requested before the figure was loaded. */
  private wanted: [name: string, options: PlayOptions | undefined] | undefined;
  private scaleOfTime = 1;
  /** Frame in which a motion was last started. */
  private since = -1;

  get data(): FigureData | undefined {
    return this.player?.figure;
  }

  set data(data: FigureData | undefined) {
    if (data === this.data) return;
    this.player?.reset();
    this.player = data && new FigurePlayer(data);
    if (!this.player) return;
    this.player.timeScale = this.scaleOfTime;
    if (this.wanted) this.play(...this.wanted);
  }

  get timeScale(): number {
    return this.scaleOfTime;
  }

  set timeScale(scale: number) {
    this.scaleOfTime = scale;
    if (this.player) this.player.timeScale = scale;
  }

  override onLoad(): void {
    this.node.visual = this;
  }

  /** Returns false when the figure has no such motion. While the figure is loading, the request is kept. */
  play(name: string, options?: PlayOptions): boolean {
    if (!this.player) {
      this.wanted = [name, options];
      return true;
    }
    this.wanted = undefined;
    this.since = run.frame;
    const known = this.player.play(name, options);
    if (!known) log.warn(`Figure of ${this.node.path} has no motion ${name}`);
    return known;
  }

  get current(): string {
    return this.player?.current ?? this.wanted?.[0] ?? '';
  }

  /** Seconds at normal speed; 0 for an unknown motion. */
  lengthOf(name: string): number {
    return this.data?.motions[name]?.length ?? 0;
  }

  override animate(dt: number): void {
    if (this.since !== run.frame) this.player?.advance(dt, this.onEvent, this.onEnd);
  }

  override onPooled(): void {
    this.glowStrength = 0;
    this.timeScale = 1;
    this.wanted = undefined;
    this.player?.reset();
  }

  override onDestroy(): void {
    this.events.clear();
  }

  private readonly onEvent = (text: string): void => this.events.emit('EVENT', text);
  private readonly onEnd = (name: string, over: boolean): void => this.events.emit('END', name, over);
}

/** Draws a figure a second time, at another place in the tree. */
export class FigureTwin extends Component implements Visual {
  readonly visualKind = 'figure';
  figure!: Need<Figure>;
  rim: Rim | undefined;

  get bundle(): string {
    return this.figure.bundle;
  }

  get player(): FigurePlayer | undefined {
    return this.figure.player;
  }

  get glow(): number {
    return this.figure.glow;
  }

  get glowStrength(): number {
    return this.figure.glowStrength;
  }

  override onLoad(): void {
    this.node.visual = this;
  }
}

/** Frozen pose of a figure, which fades away behind a fast one. */
export class Afterimage extends Component implements Visual {
  readonly visualKind = 'afterimage';
  bundle = 'character';
  look: Look | undefined;

  take(figure: Figure): void {
    this.bundle = figure.bundle;
    this.look = figure.player?.freeze();
  }

  override onLoad(): void {
    this.node.visual = this;
  }
}
