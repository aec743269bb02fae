// A cat jumps into a basket and falls asleep.
import type { Need } from '../../../engine/component';
import type { Node } from '../../../engine/node';
import { sineInOut } from '../../../engine/tween';
import { Film, share } from './Film';

/**
 * With a video of 5 s, this leap lasts from 0.5 s to 1.2 s.
 */
const COMES = [0.1, 0.24] as const;
const TURNS = [0.3, 0.52] as const;
const NODS = [0.62, 0.76] as const;
const LEAP = { from: -520, height: 230 };
/** Distance by which the cat sinks until her chin lies on her paws. */
const SINKS = 42;
const SNORE = { aside: 70, rise: 170 };

export class CatFilm extends Film {
  readonly story = [
    { from: 0, words: '一只空篮子……' },
    { from: 0.24, words: '转一圈，' },
    { from: 0.54, words: '打个哈欠，' },
    { from: 0.76, words: '嘘，睡着啦！' },
  ];
  sun!: Need<Node>;
  cat!: Need<Node>;
  paws!: Need<Node>;
  /** Cover her open eyes. */
  shutEyes!: Need<Node>;
  snores!: Need<readonly Node[]>;
  private catY = 0;
  private sunY = 0;

  /**
   * Keeps the resting heights. `show` computes each position from them rather than from the last
   * frame, so nothing drifts.
   */
  override onLoad(): void {
    this.catY = this.cat.y;
    this.sunY = this.sun.y;
  }

  show(at: number, seconds: number): void {
    const come = share(at, COMES);
    const nodded = sineInOut(share(at, NODS));
    // The sun starts 260 above its resting place and sinks to it.
    this.sun.y = this.sunY + 260 * (1 - sineInOut(at));
    this.cat.x = LEAP.from * (1 - come);
    // The sine is 0 at both ends of the leap and 1 halfway, where the cat is 230 up. The nod comes
    // later and lowers her by 42.
    this.cat.y = this.catY + LEAP.height * Math.sin(Math.PI * come) - SINKS * nodded;
    // The cosine goes from 1 to -1 and back, so she narrows, is mirrored halfway and ends as she
    // began.
    this.cat.scaleX = this.cat.scaleY * Math.cos(2 * Math.PI * sineInOut(share(at, TURNS)));
    this.cat.angle = nodded * (4 + 2 * Math.sin(seconds * 3));
    this.paws.active = at > TURNS[1];
    this.shutEyes.active = nodded > 0.5;
    this.snores.forEach((snore, i) => {
      // Each snore rises for 2 s and then starts again. The index spreads them evenly: with two,
      // one is half a rise ahead.
      const risen = (seconds / 2 + i / this.snores.length) % 1;
      snore.active = nodded === 1;
      Object.assign(snore, { x: SNORE.aside * risen, y: SNORE.rise * risen, scale: 0.5 + risen });
      snore.opacity = 255 * (1 - risen);
    });
  }
}
