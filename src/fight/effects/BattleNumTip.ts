// Number above a fighter: damage or healing. Numbers never cover each other or the hero, and only a few are shown
// close together. A new one that has no room is added to the nearest one.
import type { Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import { eachRun } from '../../engine/run';
import type { Label } from '../../engine/visuals/Label';
import type { EffectRequest } from '../types';
import { BattleEffect } from './BattleEffect';
import { HERO_BOX, offsetBesideAttack } from './besideHero';

/** Maximum number within this distance. */
const MAX = 4;
const NEAR = 240;
/**
 * Seconds for which others can be added to a number. An older one is replaced instead, because its sum would disappear
 * too soon.
 */
const MERGE_SECONDS = 0.35;
/** Scale of a number when another one is added, and by how much it shrinks per second. */
const JUMP = { scale: 1.2, speed: 1.4 };
/** Scale at the start of the clip. */
export const START_SCALE = 1.3;
/** Height of a line. */
const LINE = 34;
/** Minimum gap between two numbers on one line, so that they aren't read as one. */
const APART = 12;
/** Speed at which numbers move aside from the hero, in units per second. */
const SPEED = 900;

export class BattleNumTip extends BattleEffect {
  private static readonly all = new Set<BattleNumTip>();

  static {
    eachRun(() => BattleNumTip.all.clear());
  }

  numLabel!: Need<Label>;
  /** Moved and scaled by this component. The clip animates the nodes below it. */
  whole!: Need<Node>;
  /** Moved and scaled by the clip. */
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

  override mergeIntoShown(request: EffectRequest): boolean {
    this.restart(request);
    const near = [...BattleNumTip.all].filter((other) => other.canMergeWith(this) && this.distanceTo(other) < NEAR);
    near.sort((a, b) => this.distanceTo(a) - this.distanceTo(b));
    const inTheWay = near.find((other) => this.covers(other)) ?? (near.length >= MAX ? near[0] : undefined);
    if (inTheWay) this.join(inTheWay);
    return this.isGone;
  }

  private restart({ launcher, position, value = 0 }: EffectRequest): void {
    this.launcher = launcher;
    Object.assign(this.node, launcher?.node.toWorld(position));
    this.age = 0;
    this.isGone = false;
    Object.assign(this.whole, { x: 0, y: 0, scale: 1, opacity: 255 });
    Object.assign(this.tip, { y: 0, scale: START_SCALE });
    this.value = 0;
    this.add(value);
    this.keepOffHero(Number.POSITIVE_INFINITY);
  }

  /** Merges two numbers into one with their sum. A critical hit keeps its star. */
  private join(other: BattleNumTip): void {
    if (other.age > MERGE_SECONDS) {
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

  /** Hides the number. Its node is removed one frame later, because it may not be in the room yet. */
  private vanish(): void {
    this.isGone = true;
    this.whole.opacity = 0;
  }

  /** Damage to enemies, damage to the hero and healing are never merged. */
  private canMergeWith(other: BattleNumTip): boolean {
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

  private distanceTo(other: BattleNumTip): number {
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

  /** Merges numbers that have moved onto each other. */
  protected override _lateUpdate(): void {
    if (this.isGone) return;
    for (const other of BattleNumTip.all) {
      if (other === this || other.age < this.age || !other.canMergeWith(this) || !this.covers(other)) continue;
      this.join(other);
      return;
    }
  }

  private keepOffHero(most: number): void {
    const hero = this.launcher?.BattleMgr?.getHero();
    if (!hero) return;
    const { x, y } = this.node;
    // The hero's own numbers start above her head.
    if (this.launcher === hero) {
      this.whole.y = Math.max(0, HERO_BOX.height - (y - hero.node.y));
      return;
    }
    const way = offsetBesideAttack(hero, { x: x + this.whole.x, y }, this.numLabel.node.width / 2, LINE);
    this.whole.x += Math.sign(way) * Math.min(Math.abs(way), most);
  }
}
