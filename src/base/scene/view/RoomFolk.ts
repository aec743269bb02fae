// Villagers on the paths, about as many as have work. They walk to the end of their path, rest and turn back.
import { BaseModule } from '../../../core/BaseModule';
import { UnitClass } from '../../../core/GameEnum';
import { Utils } from '../../../core/Utils';
import type { Prefab } from '../../../engine/bundles';
import type { Need } from '../../../engine/component';
import type { Node, Point } from '../../../engine/node';

const MIN = 3;
const MAX = 22;
/**
 * Units per second along the path.
 */
const SPEED = 24;
/** Seconds of rest at the end of a path. */
const REST = 2.4;
/**
 * Height of a hop, in units.
 */
const HOP = 5;
const HOPS_A_SECOND = 3;
/** Step of the z-order, in units, because each change sorts all siblings again. */
const DEPTH_STEP = 8;

/**
 * One villager; `place` derives the node's position from these values alone.
 */
interface Walker {
  node: Node;
  way: readonly Point[];
  /** Distance along the path, and direction. */
  at: number;
  /**
   * 1 walks from the first point of the path to the last, -1 walks back.
   */
  turn: 1 | -1;
  /**
   * Seconds of rest left; the villager walks while this is 0 or less.
   */
  rest: number;
  /**
   * Drives the hops. It grows only while walking, so a rest doesn't advance them.
   */
  age: number;
}

export class RoomFolk extends BaseModule {
  folkPrefab!: Need<Prefab>;
  ways!: Need<readonly (readonly Point[])[]>;
  /** Lanterns, one more for each level of the tree from level 2 on. */
  posts!: Need<readonly Node[]>;
  private walkers: Walker[] = [];

  override onLoad(): void {
    this.on('UPDATE_ECONOMIC_VALUE', this.check);
    this.on('UPDATE_BUILD_LEVEL', this.check);
    this.check();
  }

  private check(): void {
    const village = Utils.getRootModel('NewUnitMgr');
    const treeLevel = village?.getUnitMaxLevel(UnitClass.MAIN) ?? 0;
    for (const [i, post] of this.posts.entries()) post.active = i + 2 <= treeLevel;
    // A population of 0 still gives 3 villagers, and one of 40 gives 22.
    const count = Math.min(Math.max(village?.getPopul() ?? 0, MIN), MAX);
    while (this.walkers.length < count) this.walkers.push(this.addWalker(this.walkers.length));
    // `splice(count)` cuts off the surplus, newest first to go, and returns it for removal. It's
    // empty if the loop above has just added some.
    for (const { node } of this.walkers.splice(count)) node.destroy();
  }

  private addWalker(i: number): Walker {
    const way = this.ways[i % this.ways.length]!;
    const node = this.node.attach(this.folkPrefab());
    // Spreads the villagers out: numbers 0 to 3 start at 0, 37, 74 and 11 percent of their path,
    // and odd numbers walk forwards, even ones back.
    const walker: Walker = { node, way, at: ((i * 0.37) % 1) * lengthOf(way), turn: i % 2 ? 1 : -1, rest: 0, age: i };
    // Without this the villager would stand at the prefab's own position until the next update.
    this.place(walker);
    return walker;
  }

  override update(dt: number): void {
    for (const walker of this.walkers) {
      if (walker.rest > 0) {
        walker.rest -= dt;
        continue;
      }
      walker.age += dt;
      walker.at += SPEED * walker.turn * dt;
      const end = lengthOf(walker.way);
      if (walker.at < 0 || walker.at > end) {
        // Back onto the path before turning: at 101 of 100 it becomes 100, so the next step leads
        // inwards and can't turn it again.
        walker.at = Math.min(Math.max(walker.at, 0), end);
        walker.turn = walker.turn === 1 ? -1 : 1;
        walker.rest = REST;
      }
      // Also needed in the frame of arrival: `rest` is now set, which puts the villager on the
      // ground, and no further call follows until the rest is over.
      this.place(walker);
    }
  }

  private place({ node, way, at, turn, rest, age }: Walker): void {
    let left = at;
    let from = way[0]!;
    for (const to of way.slice(1)) {
      const length = Math.hypot(to.x - from.x, to.y - from.y);
      // On segments of 30 and 40, a distance of 50 skips the first and lies halfway along the
      // second. The last segment takes whatever is left, so a rounding error can't leave the
      // villager unplaced.
      if (left <= length || to === way.at(-1)) {
        // Two equal points give a length of 0, which must not be divided by.
        const share = length ? left / length : 0;
        const y = from.y + (to.y - from.y) * share;
        node.x = from.x + (to.x - from.x) * share;
        node.y = y + (rest > 0 ? 0 : Math.abs(Math.sin(age * Math.PI * HOPS_A_SECOND)) * HOP);
        // Faces the walking direction; on a vertical segment the sign would be 0 and flatten the
        // figure, hence the 1.
        node.scaleX = Math.abs(node.scaleY) * Math.sign((to.x - from.x) * turn || 1);
        // Uses the height without the hop, so hopping doesn't change the order. A `y` of 97 gives
        // -96; a smaller `y` gives a larger value.
        node.zIndex = -Math.round(y / DEPTH_STEP) * DEPTH_STEP;
        return;
      }
      left -= length;
      from = to;
    }
  }
}

/**
 * Length of the whole path; 0 for a single point.
 */
function lengthOf(way: readonly Point[]): number {
  return way.reduce((sum, { x, y }, i) => (i === 0 ? 0 : sum + Math.hypot(x - way[i - 1]!.x, y - way[i - 1]!.y)), 0);
}
