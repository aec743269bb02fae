// A seed grows into a flower.
import type { Need } from '../../../engine/component';
import type { Node } from '../../../engine/node';
import { backOut, sineInOut } from '../../../engine/tween';
import type { Sprite } from '../../../engine/visuals/Sprite';
import { Film, share } from './Film';

/** Growth of each part of the plant: start and end as shares of the video. */
const STEM = [0.2, 0.75] as const;
/**
 * One range for each leaf, in the order of `leaves`; a third leaf would need a third range.
 */
const LEAVES = [
  [0.4, 0.52],
  [0.52, 0.64],
] as const;
/**
 * Its start is also when the folk begins to hop.
 */
const FLOWER = [0.74, 0.92] as const;
const WATERING = [0.18, 0.5] as const;

const DROP_FALL = 120;

export class SeedFilm extends Film {
  readonly story = [
    { from: 0, words: '这里埋着一颗小种子……' },
    { from: 0.22, words: '浇一点水，' },
    { from: 0.5, words: '再晒晒太阳，' },
    { from: 0.8, words: '开花啦！' },
  ];
  sun!: Need<Node>;
  stem!: Need<Sprite>;
  leaves!: Need<readonly Node[]>;
  flower!: Need<Node>;
  can!: Need<Node>;
  drops!: Need<readonly Node[]>;
  folk!: Need<Node>;
  private folkY = 0;
  private sunY = 0;

  /**
   * `show` needs these resting heights, because it sets absolute positions in every frame.
   */
  override onLoad(): void {
    this.folkY = this.folk.y;
    this.sunY = this.sun.y;
  }

  show(at: number, seconds: number): void {
    this.sun.y = this.sunY + 260 * sineInOut(at);
    this.stem.filled = sineInOut(share(at, STEM));
    this.leaves.forEach((leaf, i) => {
      leaf.scaleY = backOut(share(at, LEAVES[i]!));
      // Follows the height just set, so the leaf keeps its proportions. The minus sign mirrors the
      // second leaf to the other side.
      leaf.scaleX = leaf.scaleY * (i === 0 ? 1 : -1);
    });
    this.flower.scale = backOut(share(at, FLOWER));
    this.flower.angle = 5 * Math.sin(seconds * 2);
    this.showWater(seconds, share(at, WATERING));
    // The absolute value turns the wave into hops that never go below the ground, up to 46 high
    // and about 0.63 s long.
    this.folk.y = this.folkY + (at > FLOWER[0] ? 46 * Math.abs(Math.sin(seconds * 5)) : 0);
  }

  private showWater(seconds: number, poured: number): void {
    const isPouring = poured > 0 && poured < 1;
    // Tips the can in the first sixth of the watering, holds it, and rights it in the last sixth:
    // 0.1 gives 0.6, 0.5 gives 1, and 0.95 gives 0.3.
    const tilt = Math.min(1, 6 * poured, 6 * (1 - poured));
    this.can.scale = backOut(tilt);
    this.can.angle = -24 * tilt;
    this.drops.forEach((drop, i) => {
      // A drop falls twice a second, and the index staggers the drops. The remainder keeps the
      // value below 1.
      const fallen = (seconds * 2 + i / this.drops.length) % 1;
      drop.active = isPouring;
      drop.y = -DROP_FALL * fallen;
      // The square keeps a drop visible for longer: halfway down it still has three quarters of
      // its opacity.
      drop.opacity = 255 * (1 - fallen * fallen);
    });
  }
}
