// Random input: three fingers anywhere on the screen, with a preference for buttons, and all keys.
import { director } from '../../src/engine/director';
import { seededRandom } from '../../src/engine/host/seededRandom';
import type { Point } from '../../src/engine/node';
import { screen } from '../../src/engine/screen';
import { Button } from '../../src/engine/widgets/Button';
import type { Play } from '../driver/Play';

const FINGERS = [1, 2, 3];
const KEYS = ['KeyW', 'KeyA', 'KeyS', 'KeyD', 'KeyJ', 'KeyK', 'KeyL'];
/** Probability of each action per frame. */
const OFTEN = { touches: 0.05, moves: 0.4, lifts: 0.12, key: 0.05 };
/** Share of touches that hit a button. */
const BUTTONS = 0.35;
/**
 * Largest change of x or y in a single move.
 */
const FAR = 60;

export class RandomTouches {
  /**
   * Holds a finger exactly while it is down, with the point of its last touch event.
   */
  private readonly fingers = new Map<number, Point>();
  private readonly chance: () => number;

  constructor(
    private readonly play: Play,
    seed: number,
    /** Name of a button that is never touched. */
    private readonly forbidden: string,
  ) {
    // Every random choice draws from this one sequence, so adding, removing or reordering a draw
    // changes all that follow for the same seed.
    this.chance = seededRandom(seed * 7919);
  }

  /**
   * Counts 60 frames to a second and asks `isOver` before each one.
   */
  async playFor(seconds: number, isOver: () => boolean): Promise<void> {
    for (let frame = 0; frame < seconds * 60 && !isOver(); frame++) {
      for (const finger of FINGERS) this.move(finger);
      // Whether a key is down isn't tracked, so it may go down twice or up without having been
      // down.
      if (this.happens(OFTEN.key)) this.play.machine.key(this.oneOf(KEYS), this.happens(0.5));
      await this.play.frames(1);
    }
    // Lifts what is still down, so that no finger or key stays held after the run.
    for (const [finger, place] of this.fingers) this.play.machine.touch('end', place, finger);
    for (const key of KEYS) this.play.machine.key(key, false);
    this.fingers.clear();
    await this.play.frames(2);
  }

  /**
   * Sends at most one event per finger and frame. A lift is drawn before a move, so a resting
   * finger moves in 0.88 * 0.4, about 35 % of frames.
   */
  private move(finger: number): void {
    const { machine } = this.play;
    const place = this.fingers.get(finger);
    if (!place) {
      if (!this.happens(OFTEN.touches)) return;
      const aim = this.aim();
      this.fingers.set(finger, aim);
      machine.touch('begin', aim, finger);
    } else if (this.happens(OFTEN.lifts)) {
      this.fingers.delete(finger);
      machine.touch(this.happens(0.1) ? 'cancel' : 'end', place, finger);
    } else if (this.happens(OFTEN.moves)) {
      // Changes the point stored in `fingers`, so moves add up. Nothing keeps it on the screen.
      place.x += (2 * this.chance() - 1) * FAR;
      place.y += (2 * this.chance() - 1) * FAR;
      machine.touch('move', place, finger);
    }
  }

  private aim(): Point {
    const buttons = director.root
      .getAllBelow(Button)
      .filter(({ node }) => node.running && node.name !== this.forbidden)
      .map(({ node }) => node.toScreen())
      .filter(({ x, y }) => x > 0 && x < screen.width && y > 0 && y < screen.height);
    if (buttons.length > 0 && this.happens(BUTTONS)) return this.oneOf(buttons);
    return { x: this.chance() * screen.width, y: this.chance() * screen.height };
  }

  private happens(share: number): boolean {
    return this.chance() < share;
  }

  private oneOf<T>(things: readonly T[]): T {
    // The list must not be empty; `aim` checks that before it calls this.
    return things[Math.floor(this.chance() * things.length)]!;
  }
}
