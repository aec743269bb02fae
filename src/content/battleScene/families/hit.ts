// What flashes up where a blow lands: a stroke along the blow's way, or the star and ring of a thud.
import { type Prefab, prefab } from '../../../engine/bundles';
import { Component, type Need } from '../../../engine/component';
import type { Node } from '../../../engine/node';
import { BattleEffect } from '../../../fight/effects/BattleEffect';
import { actor } from './actor';
import { type Tones, WHITE } from './colors';
import { shown } from './effect';
import type { Parts } from './parts';
import { flash, seen, spread } from './tracks';

const LIFE = 0.24;

export interface HitLook {
  kind: 'cut' | 'slash' | 'thud';
  tones?: Tones;
  size?: number;
}

export function hit({ kind, tones = WHITE, size = 1 }: HitLook): Prefab {
  const [light, middle, deep] = tones;
  const sparks = (burst: number, speed: [number, number], direction: [number, number]) => ({
    of: ['fx/star4', 'light/dot'],
    burst,
    speed,
    direction,
    life: [0.12, 0.26] as const,
    startScale: [0.35, 0.85] as const,
    colors: [light, middle] as const,
  });
  const strokes: Record<HitLook['kind'], Parts> = {
    cut: {
      glow: { picture: 'light/glow', color: middle, track: flash(1.1, 0, LIFE) },
      edge: { picture: 'fx/cut', color: deep, track: stroke(0.92, 3.2) },
      cut: { picture: 'fx/cut', color: light, track: stroke(0.86, 2) },
      rays: { picture: 'fx/burst', color: deep, angle: 20, track: flash(0.72, 0, 0.15) },
      star: { picture: 'fx/burst', color: light, angle: 20, track: flash(0.58, 0, 0.15) },
      sparks: { sparks: sparks(8, [260, 620], [-30, 30]) },
    },
    slash: {
      glow: { picture: 'light/glow', color: middle, track: flash(1.7, 0, 0.3) },
      ring: { picture: 'fx/ring', color: middle, track: spread(0.3, 1.15, 0.03, 0.26, 200) },
      edge: { picture: 'fx/slash', color: deep, track: swing(1.3) },
      slash: { picture: 'fx/slash', color: light, x: -4, y: 4, track: swing(1.12) },
      star: { picture: 'fx/burst', color: light, angle: 12, track: flash(0.7, 0, 0.16) },
      sparks: { sparks: sparks(10, [300, 700], [-34, 34]) },
    },
    thud: {
      ring: { picture: 'fx/ring', color: light, track: spread(0.25, 0.95, 0.02, 0.24, 220) },
      star: { picture: 'fx/burst', color: deep, track: flash(1, 0, 0.2) },
      core: { picture: 'fx/burst', color: light, angle: 15, track: flash(0.68, 0, 0.17) },
      sparks: { sparks: sparks(8, [220, 460], [0, 360]) },
    },
  };
  const length = kind === 'slash' ? 0.32 : 0.26;
  // Each in a group of its own, since the clip itself switches sparks on.
  const parts = Object.fromEntries(
    Object.entries(strokes[kind]).map(([name, part]) => [name, GLITTER.includes(name) ? { parts: { part } } : part]),
  );
  return prefab(() => {
    const all = { scale: size, parts };
    const spark = actor('effect', { all }, { play: { length, events: [[0, 'makeRoom']] } });
    const glitter = GLITTER.flatMap((name) => spark.spriteNode.find(`all/${name}`) ?? []);
    const root = shown(spark);
    spark.spriteNode.add(HitCrowd, { glitter, whole: spark.spriteNode.find('all')!, effect: root.need(BattleEffect) });
    return root;
  });
}

/** What a hit can do without. */
const GLITTER = ['glow', 'ring', 'rays', 'sparks'];
/** So many are seen whole. */
const MANY = 5;

/**
 * All hits that are seen now. In a crowd only the strokes are left, and on one body only the newest, so that the foes can
 * still be seen.
 */
export class HitCrowd extends Component {
  private static readonly all = new Set<HitCrowd>();
  glitter!: Need<readonly Node[]>;
  whole!: Need<Node>;
  effect!: Need<BattleEffect>;

  /** With all its sparks. */
  get isWhole(): boolean {
    return this.whole.opacity > 0 && this.glitter.some((node) => node.running);
  }

  override onEnable(): void {
    HitCrowd.all.add(this);
    this.whole.opacity = 255;
    for (const node of this.glitter) node.active = HitCrowd.all.size <= MANY;
  }

  override onDisable(): void {
    HitCrowd.all.delete(this);
  }

  /** Called by the clip as it begins: only then the hit knows whom it struck. */
  makeRoom(): void {
    const { launcher } = this.effect;
    for (const other of HitCrowd.all) if (other !== this && other.effect.launcher === launcher) other.whole.opacity = 0;
  }
}

/** Drawn in a flash from end to end, then closing. */
function stroke(long: number, thick: number, life = 0.2) {
  return {
    scaleX: [
      [0, long * 0.6],
      [0.04, long * 1.1],
      [life, long * 1.2],
    ] as const,
    scaleY: [
      [0, thick],
      [0.05, thick],
      [life, 0],
    ] as const,
    opacity: seen(0, life, life * 0.3),
  };
}

/** A crescent that opens at once and widens while it fades. */
function swing(size: number) {
  return {
    scale: [
      [0, size * 0.75],
      [0.04, size],
      [0.28, size * 1.12],
    ] as const,
    opacity: seen(0, 0.28, 0.16),
  };
}
