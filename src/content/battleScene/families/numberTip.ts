// A number that jumps out over a head: damage, healing. Its colour tells the kind, and so does its sign.
import { type Prefab, prefab } from '../../../engine/bundles';
import type { ClipTrack } from '../../../engine/clip';
import { Component, type Need } from '../../../engine/component';
import type { Node, Point } from '../../../engine/node';
import { easeOut, quadOut } from '../../../engine/tween';
import { Label } from '../../../engine/visuals/Label';
import { BattleNumTip } from '../../../fight/effects/BattleNumTip';
import { SpriteFramsAnimation } from '../../../fight/fighters/body/SpriteFramsAnimation';
import { actor } from './actor';
import type { Part } from './parts';
import { flash, seen } from './tracks';

/** Signs over a number, and how large they are. */
const MARKS = {
  'fx/flame': 0.32,
  'fx/drop': 0.75,
  'fx/zap': 0.42,
  'fx/flake': 0.7,
  'fx/leaf': 0.7,
  'fx/thorn': 0.36,
  'fx/plus': 0.6,
  'fx/heart': 0.5,
};

export interface NumberLook {
  color: number;
  size?: number;
  /** Larger, tilted, and with a star behind it. */
  crit?: boolean;
  /** A small sign over the number. */
  mark?: keyof typeof MARKS;
}

export function numberTip({ color, size = 40, crit, mark }: NumberLook): Prefab {
  const length = crit ? 0.85 : 0.7;
  const parts: Record<string, Part> = {};
  if (crit) parts.star = { picture: 'fx/burst', color: 0xee5f4c, scaleY: 0.7, track: flash(1, 0, 0.2) };
  const inner: Record<string, Part> = {
    number: { text: { text: '0', size, color, outline: [0x3a2a35, crit ? 6 : 5] }, angle: crit ? 8 : 0 },
  };
  if (mark) inner.mark = { picture: mark, y: size * 0.86, scale: MARKS[mark], color };
  parts.tip = { parts: inner, track: rise(crit ? 64 : 54, length, crit ? 1.7 : 1.4) };
  return prefab(() => {
    const whole = { parts };
    const clips = { play: { length, events: [[0, 'makeRoom'] as const] } };
    const { root, rootNode, spriteNode, animation } = actor('numberTip', { whole }, clips);
    const numLabel = spriteNode.findDeep('number')!.need(Label);
    const tip = root.add(BattleNumTip, { rootNode, spriteNode, numLabel });
    spriteNode.add(NumberCrowd, { whole: spriteNode.find('whole')!, tip });
    root.add(SpriteFramsAnimation, { animation });
    return root;
  });
}

/** Numbers that stand closer cover each other. */
const NEAR = { x: 50, y: 60 };
/** Seconds in which one leaves for a newer one. */
const LEAVE = 0.15;
/** So many can be read; further ones are small. */
const MANY = 12;
/** With more than these the oldest leaves. */
const MOST = 36;

/** All numbers that are seen now. Where one comes, older ones leave: in a quick series only the last can be read. */
export class NumberCrowd extends Component {
  private static readonly all = new Set<NumberCrowd>();
  whole!: Need<Node>;
  tip!: Need<BattleNumTip>;
  /** Where it stands, once its clip has begun. */
  private place: Point | undefined;
  private isLeaving = false;

  get isSeen(): boolean {
    return this.node.running && this.whole.opacity > 0;
  }

  override onEnable(): void {
    NumberCrowd.all.add(this);
    this.place = undefined;
    this.isLeaving = false;
    this.whole.opacity = 255;
  }

  override onDisable(): void {
    NumberCrowd.all.delete(this);
  }

  /** Called by the clip as it begins: only then the number has its place. */
  makeRoom(): void {
    const { x, y } = this.node.toWorld();
    let others = 0;
    // They are kept in the order in which they came.
    let oldest: NumberCrowd | undefined;
    for (const other of NumberCrowd.all) {
      if (!other.place || other.isLeaving) continue;
      other.isLeaving = Math.abs(other.place.x - x) < NEAR.x && Math.abs(other.place.y - y) < NEAR.y;
      if (other.isLeaving) continue;
      oldest ??= other;
      others++;
    }
    if (oldest && others >= MOST) oldest.isLeaving = true;
    this.place = { x, y };
    this.whole.scale = others < MANY ? 1 : 0.6;
  }

  override animate(dt: number): void {
    if (!this.isLeaving) return;
    this.whole.opacity = Math.max(0, this.whole.opacity - (255 * dt) / LEAVE);
    if (this.whole.opacity === 0) this.tip.removeSelf();
  }
}

/** Large at once, then up, slower and slower. */
export function rise(height: number, length: number, size = 1.4): ClipTrack {
  return {
    y: [
      [0, 0, easeOut(2.4)],
      [length, height],
    ],
    scale: [
      [0, size * 0.8],
      [0.05, size, quadOut],
      [0.17, 1],
      [length - 0.15, 1],
      [length, 0.7],
    ],
    opacity: seen(0, length, 0.15),
  };
}
