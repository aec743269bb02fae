// Particle emitter. Purely visual: no game rule depends on it.
import { Component } from '../component';
import type { Point, Visual } from '../node';
import type { Picture } from '../pictures';

/** A value, or a minimum and a maximum. */
export type Range = number | readonly [number, number];

export interface ParticleSettings {
  pictures: readonly Picture[];
  /** New particles per second, and their number at the start. */
  rate: number;
  burst: number;
  /** Seconds during which new particles appear; 0 is forever. */
  duration: number;
  /** Lifetime of a particle in seconds. */
  life: Range;
  /** Half the size of the area in which particles appear. */
  spread: Point;
  speed: Range;
  /** Degrees, counter-clockwise from the right. */
  direction: Range;
  gravity: Point;
  startScale: Range;
  endScale: Range;
  startAngle: Range;
  spin: Range;
  startOpacity: number;
  endOpacity: number;
  startColor: number;
  endColor: number;
  add: boolean;
}

export class Particles extends Component implements Visual, ParticleSettings {
  readonly visualKind = 'particles';
  pictures: readonly Picture[] = [];
  rate = 10;
  burst = 0;
  duration = 0;
  life: Range = 1;
  spread: Point = { x: 0, y: 0 };
  speed: Range = 100;
  direction: Range = [0, 360];
  gravity: Point = { x: 0, y: 0 };
  startScale: Range = 1;
  endScale: Range = 0;
  startAngle: Range = 0;
  spin: Range = 0;
  startOpacity = 255;
  endOpacity = 0;
  startColor = 0xffffff;
  endColor = 0xffffff;
  add = false;
  /** Seconds since the last start. The renderer starts again when this decreases. */
  age = 0;
  playing = true;

  override onLoad(): void {
    this.node.visual = this;
  }

  restart(): void {
    this.age = 0;
    this.playing = true;
  }

  /** Creates no more particles; existing ones finish. */
  stop(): void {
    this.playing = false;
  }

  override animate(dt: number): void {
    this.age += dt;
  }

  override onPooled(): void {
    this.restart();
  }
}
