// Barriers, drawn to fit their collider: its lower left corner is the barrier's position, and depth is drawn at half
// height. Walls are thickets of any length and depth.
import { type Prefab, prefab } from '../../../engine/bundles';
import type { Clip } from '../../../engine/clip';
import { SpriteFramsAnimation } from '../../../fight/fighters/body/SpriteFramsAnimation';
import { BarrierEffectComponent } from '../../../fight/objects/BarrierEffectComponent';
import { BattleBarrier } from '../../../fight/objects/BattleBarrier';
import { actor } from './actor';
import { EARTH } from './colors';
import type { Part, Parts, SparkLook } from './parts';
import { visible } from './tracks';

/**
 * Sizes by which the thicket decides how many bushes it needs. The actual spacing comes from
 * dividing the collider evenly, so a width of 300 gives round(300 / 108) = 3 columns of 100 each.
 */
const BUSH = { width: 108, depth: 46 };
const NIGHT_COLOR = 0x8f9ed6;

/**
 * Shared base of the barrier prefabs here. The parts come from the caller, and the battle
 * components are added to the root once the actor's nodes exist, because they are given those
 * nodes.
 */
export function barrier(parts: Parts = {}, clips: Readonly<Record<string, Clip>> = {}): Prefab {
  return prefab(() => {
    const { root, rootNode, spriteNode, animation } = actor('barrier', parts, clips);
    // Playback at loading depends only on whether a clip has the key "idle". A barrier without
    // such a clip, like the thicket, doesn't start one by itself.
    animation.playOnLoad = 'idle' in clips;
    root.add(BattleBarrier, { rootNode, spriteNode });
    root.add(BarrierEffectComponent);
    // Player and component refer to each other: the component is given the player, and becomes its
    // receiver in the same step.
    animation.receiver = root.add(SpriteFramsAnimation, { animation });
    return root;
  });
}

/** Thicket over a collider of this width and depth, in field units. */
export function thicket(width: number, depth: number, night = false): Prefab {
  // Depth is halved before the rows are counted. A depth of 184 gives a height of 92 and so two
  // rows, at y 0 and 46.
  const high = depth / 2;
  // A collider narrower than half a bush would round to no columns, so at least one is kept, and
  // the same holds for rows. Otherwise a small barrier would be invisible.
  const columns = Math.max(1, Math.round(width / BUSH.width));
  const rows = Math.max(1, Math.round(high / BUSH.depth));
  const parts: Record<string, Part> = {};
  // Rear rows are added first, so that the bushes of nearer rows are drawn over them.
  for (let row = rows - 1; row >= 0; row--) {
    for (let column = 0; column < columns; column++) {
      // Each bush is centred in its column, then even rows move by -4 and odd rows by 8, so that
      // the columns don't line up. At width 216 row 0 has bushes at x 50 and 158, row 1 at 62 and
      // 170. Mirroring and height also follow from row and column, so the same size gives the same
      // thicket.
      parts[`bush${row}-${column}`] = {
        picture: 'barrier/bramble',
        x: ((column + 0.5) * width) / columns + (row % 2 ? 8 : -4),
        y: (row * high) / rows,
        scaleX: (width / columns / 116) * ((row + column) % 2 ? -1 : 1),
        scaleY: 0.95 + ((row * 3 + column * 5) % 4) * 0.05,
        ...(night && { color: NIGHT_COLOR }),
      };
    }
  }
  return barrier(parts);
}

/**
 * The strings init, hit and broken become keys of one clip table. They must differ, or one clip
 * replaces another.
 */
export interface BreakableLook {
  picture: string;
  width: number;
  /** Picture of the remains; without one nothing is left. */
  rest?: string;
  /**
   * Tints the body and the remains, but not the chips or the dust.
   */
  night?: boolean;
  chips?: SparkLook['colors'];
  init: string;
  /**
   * Without this name no clip for shaking is made.
   */
  hit?: string;
  broken: string;
}

/** Shakes when it is hit, and flies apart at the end. */
export function breakable(look: BreakableLook): Prefab {
  const { picture, width, rest, night, chips = [EARTH[0], EARTH[1]], init, hit, broken } = look;
  const x = width / 2;
  const tint = night ? { color: NIGHT_COLOR } : {};
  const thrown = { life: [0.35, 0.55], direction: [30, 150], speed: [220, 460], gravity: { x: 0, y: -1300 } } as const;
  // The picture lies one node below "body", so that the hit clip can move the outer node sideways
  // while it squeezes the inner one.
  const parts: Record<string, Part> = {
    body: { parts: { whole: { picture, ...tint } } },
    dust: {
      x,
      y: 30,
      active: false,
      sparks: {
        of: ['fx/puff'],
        burst: 7,
        speed: [40, 160],
        life: [0.3, 0.5],
        startScale: [0.3, 0.6],
        endScale: 0.9,
        endOpacity: 0,
      },
    },
    chips: {
      x,
      y: 40,
      active: false,
      sparks: { of: ['fx/chip', 'fx/cut'], burst: 12, ...thrown, startScale: [0.4, 1], endScale: 0.4, colors: chips },
    },
  };
  // The part exists only with a picture, and the clips below add their tracks for it under the
  // same condition, so that no track names a missing part.
  if (rest) parts.rest = { active: false, parts: { ruin: { picture: rest, ...tint } } };
  // Begins with off, so that sparks left on by an earlier run are switched off before they start
  // again.
  const burst = {
    active: [
      [0, false],
      [0.02, true],
    ],
  } as const;
  // The first clip restores what the second one changes: opacity and scale of the body, and the
  // switches of dust, chips and remains. A new track in the second clip needs its counterpart in
  // the first.
  const clips: Record<string, Clip> = {
    [init]: {
      length: 0.1,
      tracks: {
        'body/whole': { opacity: [[0, 255]], scale: [[0, 1]] },
        dust: { active: [[0, false]] },
        chips: { active: [[0, false]] },
        ...(rest && { rest: { active: [[0, false]] } }),
      },
    },
    [broken]: {
      length: 0.6,
      events: [[0, 'playSound|battlebox_break']],
      tracks: {
        'body/whole': {
          scale: [
            [0, 1],
            [0.04, 1.14],
            [0.08, 1.1],
          ],
          opacity: visible(0, 0.1, 0.03),
        },
        dust: burst,
        chips: burst,
        ...(rest && {
          rest: {
            active: [
              [0, false],
              [0.06, true],
            ],
          },
        }),
      },
    },
  };
  if (hit) {
    // Ends at x 0 and scaleY 1, so that the body rests in its normal place after a complete shake.
    clips[hit] = {
      length: 0.25,
      tracks: {
        body: {
          x: [
            [0, 0],
            [0.04, 7],
            [0.09, -6],
            [0.15, 4],
            [0.2, -2],
            [0.25, 0],
          ],
        },
        'body/whole': {
          scaleY: [
            [0, 0.9],
            [0.08, 1.06],
            [0.2, 1],
          ],
        },
      },
    };
  }
  return barrier(parts, clips);
}

/** Column around the skill altar, with a crystal floating above it. */
export function altarColumn(height: number, crystal: number): Prefab {
  // Only the share of 124 grows with the height, so glow and crystal stay at the top of the
  // column: at height 1 they are at y 180 and 146, at height 2 at 304 and 270. The idle clip has
  // the length of the crystal's track, which ends where it began, so repeating it shows no jump.
  return barrier(
    {
      column: { picture: 'barrier/column', x: 25, scaleY: height },
      glow: { picture: 'light/glow', x: 25, y: 124 * height + 56, scale: 0.9, color: crystal, opacity: 150 },
      crystal: {
        x: 25,
        y: 124 * height + 22,
        parts: { stone: { picture: 'barrier/column-crystal', color: crystal } },
        track: {
          y: [
            [0, 0],
            [0.8, 9],
            [1.6, 0],
          ],
        },
      },
    },
    { idle: { length: 1.6, plays: 0 } },
  );
}
