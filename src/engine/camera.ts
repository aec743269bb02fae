// Camera for a subtree: the battlefield, the ground of the base.
import { Node, type Point } from './node';
import { screen } from './screen';

export class Camera {
  /** Above 1 the scene appears larger. */
  zoom = 1;

  /**
   * @param shows subtree seen through the camera; other nodes keep their place on the screen
   * @param eye   node whose x and y are the point of the scene shown at `at`
   * @param at    position on the screen as fractions of its size; 0, 0 is the lower left corner
   */
  constructor(
    readonly shows: Node,
    readonly eye: Node = new Node('eye'),
    readonly at: Point = { x: 0, y: 0 },
  ) {
    shows.camera = this;
  }

  toScreen({ x, y }: Point): Point {
    return {
      x: (x - this.eye.x) * this.zoom + this.at.x * screen.width,
      y: (y - this.eye.y) * this.zoom + this.at.y * screen.height,
    };
  }

  fromScreen({ x, y }: Point): Point {
    return {
      x: (x - this.at.x * screen.width) / this.zoom + this.eye.x,
      y: (y - this.at.y * screen.height) / this.zoom + this.eye.y,
    };
  }

  release(): void {
    if (this.shows.camera === this) this.shows.camera = undefined;
  }
}
