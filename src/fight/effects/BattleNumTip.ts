// A number over a head: damage or healing. So that it can be read in a crowd, only some stand near each other, none covers
// another or the hero, and what comes on top is added to the nearest one.
import type { Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { Label } from '../../engine/visuals/Label';
import type { EffectRequest } from '../types';
import { BattleEffect } from './BattleEffect';
import { HERO_BOX, wayOffHero } from './besideHero';

/** So many at most within this distance. */
const MAX = 4;
const NEAR = 240;
/** Seconds in which others are added to it. Later there would be no time left to read the sum. */
const OPEN = 0.35;
/** How large it jumps then, and how fast it shrinks again, a second. */
const JUMP = { scale: 1.2, speed: 1.4 };
/** As it jumps out. */
export const LARGEST = 1.3;
/** Of a line of numbers. */
const LINE = 34;
/** Between two on one line, so that they are not read as one. */
const APART = 12;
/** Sideways, a second. */
const SPEED = 900;

export class BattleNumTip extends BattleEffect {
  private static readonly all = new Set<BattleNumTip>();
  numLabel!: Need<Label>;
  /** Is moved aside and made larger, whatever its clip does to what lies below. */
  whole!: Need<Node>;
  /** Jumps out and rises with the clip. */
  tip!: Need<Node>;
  isCrit = false;
  heals = false;
  private value = 0;
  private age = 0;
  private isGone = false;

  override onEnable(): void {
    BattleNumTip.all.add(this);
  }

  override onDisable(): void {
    BattleNumTip.all.delete(this);
  }

  get isSeen(): boolean {
    return this.node.running && !this.isGone;
  }

  override joinsOther({ launcher, position, value = 0 }: EffectRequest): boolean {
    this.launcher = launcher;
    Object.assign(this.node, launcher?.node.toWorld(position));
    this.age = 0;
    this.isGone = false;
    Object.assign(this.whole, { x: 0, y: 0, scale: 1, opacity: 255 });
    Object.assign(this.tip, { y: 0, scale: LARGEST });
    this.value = 0;
    this.add(value);
    this.keepOffHero(Number.POSITIVE_INFINITY);
    const near = [...BattleNumTip.all].filter((other) => other.isLike(this) && this.wayTo(other) < NEAR);
    near.sort((a, b) => this.wayTo(a) - this.wayTo(b));
    const inTheWay = near.find((other) => this.covers(other)) ?? (near.length >= MAX ? near[0] : undefined);
    if (inTheWay) this.join(inTheWay);
    return this.isGone;
  }

  /** One of both stays, with the sum; a critical blow keeps its star. */
  private join(other: BattleNumTip): void {
    if (other.age > OPEN) {
      other.vanish();
      return;
    }
    const [stays, goes] = this.isCrit && !other.isCrit ? [this, other] : [other, this];
    stays.add(goes.value);
    stays.whole.scale = JUMP.scale;
    goes.vanish();
  }

  private add(value: number): void {
    this.value += value;
    this.numLabel.text = String(Math.round(this.value));
  }

  /** Its node goes back with the next frame: it may only just be on its way out. */
  private vanish(): void {
    this.isGone = true;
    this.whole.opacity = 0;
  }

  /** Damage to enemies, damage to the hero and healing are never merged. */
  private isLike(other: BattleNumTip): boolean {
    return this.isSeen && this.heals === other.heals && this.launcher?.group === other.launcher?.group;
  }

  private get x(): number {
    return this.node.x + this.whole.x;
  }

  private get y(): number {
    return this.node.y + this.whole.y + this.tip.y;
  }

  private get width(): number {
    return this.numLabel.node.width * this.tip.scaleX * this.whole.scaleX;
  }

  private wayTo(other: BattleNumTip): number {
    return Math.hypot(this.x - other.x, this.node.y - other.node.y);
  }

  covers(other: BattleNumTip): boolean {
    const width = (this.width + other.width) / 2 + APART;
    return Math.abs(this.x - other.x) < width && Math.abs(this.y - other.y) < LINE;
  }

  protected override _update(dt: number): void {
    super._update(dt);
    if (this.isGone) {
      this.removeSelf();
      return;
    }
    this.age += dt;
    this.whole.scale = Math.max(1, this.whole.scaleX - JUMP.speed * dt);
    this.keepOffHero(SPEED * dt);
  }

  /** They have moved, each in its own way: two that meet become one. */
  protected override _lateUpdate(): void {
    for (const other of BattleNumTip.all) {
      if (other === this || other.age < this.age || !other.isLike(this) || !this.covers(other)) continue;
      this.join(other);
      return;
    }
  }

  private keepOffHero(most: number): void {
    const hero = this.launcher?.BattleMgr?.getHero();
    if (!hero) return;
    const { x, y } = this.node;
    // Her own begin above her.
    if (this.launcher === hero) {
      this.whole.y = Math.max(0, HERO_BOX.height - (y - hero.node.y));
      return;
    }
    const way = wayOffHero(hero.node, { x: x + this.whole.x, y }, this.numLabel.node.width / 2, LINE);
    this.whole.x += Math.sign(way) * Math.min(Math.abs(way), most);
  }
}
