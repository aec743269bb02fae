// Many small pictures that fly, turn, shrink and fade. They live for the eye only: no game rule looks at them.
import { Component } from '../component';
import type { Point, Visual } from '../node';
import type { Picture } from '../pictures';

/** A value, or a least and a greatest. */
export type Range = number | readonly [number, number];

export interface ParticleSettings {
  pictures: readonly Picture[];
  /** New ones a second, and how many at once at the start. */
  rate: number;
  burst: number;
  /** Seconds for which new ones appear; 0: for ever. */
  duration: number;
  /** Seconds that one lives. */
  life: Range;
  /** Half the size of the area in which they appear. */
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
  /** Seconds since the last start; a renderer that sees it go back begins anew. */
  age = 0;
  playing = true;

  override onLoad(): void {
    this.node.visual = this;
  }

  /** From the beginning. */
  restart(): void {
    this.age = 0;
    this.playing = true;
  }

  /** No new ones; those that fly finish. */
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
