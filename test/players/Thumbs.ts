// Two thumbs on the screen: the left one moves the stick, the right one taps.
import type { Point } from '../../src/engine/node';
import { screen } from '../../src/engine/screen';
import type { Play } from '../driver/Play';

const LEFT = 1;
const RIGHT = 2;
/** Position of the left thumb, as a share of the screen. */
const REST = { x: 0.28, y: 0.28 };
/** Distance that the thumb must move until the stick appears. */
const BEGINNING = 15;
const PUSH = 90;

export class Thumbs {
  private left: Point | undefined;

  constructor(private readonly play: Play) {}

  get isSteering(): boolean {
    return this.left !== undefined;
  }

  async steer(way: Point): Promise<void> {
    const { machine } = this.play;
    if (!this.left) {
      machine.touch('begin', along(way, 0), LEFT);
      await this.play.frames(1);
      machine.touch('move', along(way, BEGINNING), LEFT);
      await this.play.frames(1);
    }
    this.left = along(way, PUSH);
    machine.touch('move', this.left, LEFT);
  }

  async letGo(): Promise<void> {
    if (!this.left) return;
    this.play.machine.touch('end', this.left, LEFT);
    this.left = undefined;
    await this.play.frames(1);
  }

  async tap(point: Point): Promise<void> {
    this.play.machine.touch('begin', point, RIGHT);
    await this.play.frames(2);
    this.play.machine.touch('end', point, RIGHT);
    await this.play.frames(1);
  }
}

function along({ x, y }: Point, distance: number): Point {
  const share = distance / (Math.hypot(x, y) || 1);
  return { x: screen.width * REST.x + x * share, y: screen.height * REST.y + y * share };
}
