// Plain shapes drawn at run time: covers, debug outlines, lines.
import { Component } from '../component';
import type { Point, Visual } from '../node';

export type ShapeStep =
  | { kind: 'rect'; x: number; y: number; width: number; height: number; radius?: number }
  | { kind: 'circle'; x: number; y: number; radius: number }
  | { kind: 'ellipse'; x: number; y: number; radiusX: number; radiusY: number }
  | { kind: 'line'; points: readonly Point[]; closed?: boolean };

export interface Paint {
  fill?: number;
  fillAlpha?: number;
  line?: number;
  lineWidth?: number;
  lineAlpha?: number;
}

export class Shape extends Component implements Visual {
  readonly visualKind = 'shape';
  /** Shapes in node space. Replace the list to change them. */
  drawn: readonly (ShapeStep & Paint)[] = [];

  override onLoad(): void {
    this.node.visual = this;
  }

  draw(...steps: (ShapeStep & Paint)[]): void {
    this.drawn = steps;
  }

  clear(): void {
    this.drawn = [];
  }
}

/** Fills its node's box with the node's colour: dims, flashes, backdrops. */
export class Fill extends Component implements Visual {
  readonly visualKind = 'fill';
  /** Corner radius. */
  radius = 0;

  override onLoad(): void {
    this.node.visual = this;
  }
}
