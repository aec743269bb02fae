// Shows a subtree as seen from a moving point: the field of a battle, the ground of the base.
import { Node, type Point } from './node';
import { screen } from './screen';

export class Camera {
  /** How large the world is shown; above 1 is nearer. */
  zoom = 1;

  /**
   * @param shows the subtree; what hangs elsewhere stays on the screen
   * @param eye   its x and y are the point of the scene that is shown at `at`
   * @param at    a place on the screen as fractions of its size: 0, 0 is the lower left corner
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
