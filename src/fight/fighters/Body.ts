// Body of a fighter: size, knockback, dashes, hit stop and shaking. Only stores its movement; `MoveComponent` applies
// it.
import { Define } from '../../core/Define';
import { Utils } from '../../core/Utils';
import type { Point } from '../../engine/node';
import { stopTweens, tween } from '../../engine/tween';
import type { FieldShape } from '../types';
import { Role } from './Role';

/** Seconds between two moves of a shaking body. */
const SHAKE_STEP = 0.01;
/** Seconds for which a hit body stays shifted, and in which it returns. */
const JOLT_SECONDS = 0.07;
const JOLT_RETURN_SECONDS = 0.16;
/** Lower opacity of a blinking body. */
const BLINK = 215;

export abstract class Body extends Role {
  /** In field units, before scaling. */
  bodyRadius = 30;
  /** Height of the picture, before scaling. */
  bodyHeight = 80;
  /** Relative to a normal body. Effects on the body are scaled by it. */
  bodySize = 1;

  realBodyRadius = 0;
  realBodyHeight = 0;
  realBodySize = 0;

  /** Hit stop in seconds that starts at the marked frame of the hit animation. */
  needPauseTime = 0;

  // Knockback: slows down on the ground, or lasts as long as the flight through the air
  repelDistance = 0;
  repelVelocity = 0;
  repelDir: Point = Utils.getRightDir();

  // Movement that is part of an animation
  forceMoveDir: Point = Utils.getRightDir();
  forceMoveTime = 0;
  forceMoveVelocityX = 0;
  forceMoveVelocityY = 0;

  // Dash of a skill, shortened by targets that resist knockback
  dashDistance = 0;
  dashVelocity = 0;

  private isBodyShake = false;
  private shakeX = 0;
  private shakeCd = 0;
  private joltX = 0;
  private joltTime = 0;

  protected abstract isInAir(): boolean;

  protected resetBody(): void {
    this.realBodyRadius = this.bodyRadius * this.modelScale;
    this.realBodyHeight = this.bodyHeight * this.rootNode.scale;
    this.realBodySize = this.bodySize * this.modelScale;
    this.needPauseTime = 0;
    this.stopRepel();
    this.stopForceMove();
    this.stopSkillDash();
    this.stopBodyShake();
    this.jolt(0);
    stopTweens(this.spriteNode);
    this.spriteNode.opacity = 255;
  }

  override getBodyShape(position = this.getLogicPosition()): FieldShape {
    return { shape: 'circle', circle: { position, radius: this.realBodyRadius } };
  }

  getBodyRadius(): number {
    return this.realBodyRadius;
  }

  getCenterWorldPosition(): Point {
    return this.node.toWorld({ x: 0, y: this.realBodyHeight / 2 });
  }

  // Knockback and dashes

  /** Adds to a remaining knockback in the same direction, or subtracts from one in the opposite direction. */
  beRepel(distance: number, dir: Point, reset = false): void {
    const rest = this.repelDistance;
    if (reset || rest <= 0) this.setRepel(distance, dir);
    else if (this.repelDir.x === dir.x) this.setRepel(rest + distance, dir);
    else if (rest >= distance) this.setRepel(rest - distance, this.repelDir);
    else this.setRepel(distance - rest, dir);
  }

  setRepel(distance: number, dir: Point): void {
    this.repelDistance = distance;
    this.repelVelocity = this.calcRepelVelocity(distance);
    this.repelDir = dir;
  }

  stopRepel(): void {
    this.repelDistance = 0;
    this.repelVelocity = 0;
  }

  calcRepelVelocity(distance: number): number {
    if (this.isInAir()) return distance / Define.CHARACTER_FLOAT_TIME;
    return Math.sqrt(2 * Define.REPEL_ACCELERATION * distance);
  }

  /** Default direction: that of the last movement. `unscaled`: the distance doesn't depend on the model's scale. */
  forceMove(milliseconds: number, distance: number, dir?: Point, unscaled = false): void {
    if (!(milliseconds > 0) || !distance) return;
    if (dir) this.setForceMoveDir(dir);
    const way = unscaled ? distance : distance * this.modelScale;
    this.forceMoveTime = milliseconds / 1000;
    this.forceMoveVelocityX = (way * this.forceMoveDir.x) / this.forceMoveTime;
    this.forceMoveVelocityY = (way * this.forceMoveDir.y) / this.forceMoveTime;
  }

  setForceMoveDir({ x, y }: Point): void {
    const length = Math.hypot(x, y) || 1;
    this.forceMoveDir = { x: x / length, y: y / length };
  }

  stopForceMove(): void {
    this.forceMoveTime = 0;
  }

  skillDash(seconds: number, distance: number): void {
    this.dashDistance = distance;
    this.dashVelocity = distance / seconds;
  }

  reduceSkillDash(distance: number): void {
    const rest = this.dashDistance - distance;
    if (rest > 0) this.skillDash(this.dashDistance / this.dashVelocity, rest);
    else this.stopSkillDash();
  }

  stopSkillDash(): void {
    this.dashDistance = 0;
    this.dashVelocity = 0;
  }

  // Hit stop and shaking

  /** Called by the frame of the hit animation at which the hit stop starts. */
  checkPause(): void {
    if (this.needPauseTime <= 0) return;
    this.pauseForTime(this.needPauseTime);
    this.needPauseTime = 0;
    this.startBodyShake();
  }

  override onResume(): void {
    super.onResume();
    this.stopBodyShake();
  }

  startBodyShake(): void {
    this.isBodyShake = true;
  }

  stopBodyShake(): void {
    this.isBodyShake = false;
    this.shakeX = 0;
    this.placeBody();
  }

  /** Shifts only the picture for a moment; the position on the field stays the same. */
  jolt(x: number): void {
    this.joltX = x;
    this.joltTime = 0;
    this.placeBody();
  }

  private placeBody(): void {
    const back = Math.max(0, this.joltTime - JOLT_SECONDS) / JOLT_RETURN_SECONDS;
    this.spriteNode.x = this.shakeX + this.joltX * Math.max(0, 1 - back) ** 2;
  }

  protected checkBodyShake(dt: number): void {
    if (!this.isBodyShake) return;
    this.shakeCd -= dt;
    if (this.shakeCd <= 0) {
      this.shakeCd = SHAKE_STEP;
      this.shakeX = this.shakeX <= 0 ? 1 : -1;
    }
    this.placeBody();
  }

  override update(dt: number): void {
    this.returnFromJolt(dt);
    super.update(dt);
  }

  /** Also while the fight is paused. */
  private returnFromJolt(dt: number): void {
    if (!this.joltX) return;
    this.joltTime += dt;
    if (this.joltTime >= JOLT_SECONDS + JOLT_RETURN_SECONDS) this.joltX = 0;
    this.placeBody();
  }

  blinkBody(seconds: number, times: number): void {
    const { spriteNode } = this;
    stopTweens(spriteNode);
    spriteNode.opacity = 255;
    const half = seconds / times / 2;
    tween(spriteNode).set({ opacity: BLINK }).delay(half).set({ opacity: 255 }).delay(half).repeat(times).start();
  }
}
