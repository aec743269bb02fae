// One of the folk builds a tower of stones and jumps onto it.
import type { Need } from '../../../engine/component';
import type { Node, Point } from '../../../engine/node';
import { quadIn, sineInOut } from '../../../engine/tween';
import { Film, share } from './Film';

/** Shares of the video: start of the first stone, duration of each fall, and interval between stones. */
const FIRST = 0.1;
const FALL = 0.08;
const NEXT = 0.14;
const DROP = 620;
const LEAP = [0.76, 0.9] as const;
const LEAP_HEIGHT = 170;

export class TowerFilm extends Film {
  readonly story = [
    { from: 0, words: '一块，两块……' },
    { from: 0.38, words: '三块，四块……' },
    { from: 0.62, words: '别晃，别晃……' },
    { from: 0.84, words: '站得高，看得远！' },
  ];
  /** Its origin is the foot, around which it sways. */
  tower!: Need<Node>;
  stones!: Need<readonly Node[]>;
  folk!: Need<Node>;
  /** Place of the folk on the highest stone. */
  top!: Need<Point>;
  private places: readonly number[] = [];
  private ground: Point = { x: 0, y: 0 };

  override onLoad(): void {
    this.places = this.stones.map(({ y }) => y);
    this.ground = { x: this.folk.x, y: this.folk.y };
  }

  show(at: number, seconds: number): void {
    this.stones.forEach((stone, i) => {
      const from = FIRST + NEXT * i;
      const fallen = share(at, [from, from + FALL]);
      stone.active = fallen > 0;
      stone.y = this.places[i]! + DROP * (1 - quadIn(fallen));
    });
    const leapt = share(at, LEAP);
    this.tower.angle = 2.5 * Math.sin(seconds * 7) * share(at, [0.5, 0.62]) * (1 - leapt);
    const { ground, top } = this;
    this.folk.x = ground.x + (top.x - ground.x) * leapt;
    this.folk.y = ground.y + (top.y - ground.y) * sineInOut(leapt) + LEAP_HEIGHT * Math.sin(Math.PI * leapt);
    // The folk looks around from the top.
    this.folk.angle = leapt < 1 ? 0 : 7 * Math.sin(seconds * 5);
  }
}
