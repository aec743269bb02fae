// Steering of enemies: they walk around the hero, not through her, and face her.
import { CharacterState } from '../../../core/GameEnum';
import { Utils } from '../../../core/Utils';
import type { Point } from '../../../engine/node';
import type { Character } from '../../fighters/Character';
import { AICharacter } from '../AICharacter';

/** An enemy starts to run when its goal is farther than the first distance, and walks again below the second. */
const RUN_DISTANCE = 250;
const KEEP_RUNNING_DISTANCE = 150;
/** Difference in depth at which an enemy can pass the hero. */
const AVOID_DISTANCE = 150;

/** Attack slots around the hero, in multiples of the skill's range. */
const SLOTS: readonly Point[] = [
  { x: 1, y: 0 },
  { x: -1, y: 0 },
  { x: 1, y: 1 },
  { x: -1, y: -1 },
  { x: -1, y: 1 },
  { x: 1, y: -1 },
];

const isBetween = (value: number, a: number, b: number) => (a < value && value < b) || (b < value && value < a);
const around = (middle: number, spread: number) => Utils.random(middle - spread, middle + spread);

export abstract class EnemySteering extends AICharacter {
  /** Enemies only fight the hero. */
  get target(): Character | undefined {
    return this.RoomMgr?.hero;
  }

  /** Keeps facing the hero: walks backwards, or turns around if it is idle. */
  protected checkTargetDir(): void {
    const { role, target } = this;
    if (!target?.valid || (target.node.x - role.node.x) * role.dir.x >= 0) return;
    if (role.state === CharacterState.WALK || role.state === CharacterState.RUN) role.backAway();
    else if (role.state === CharacterState.BACK_AWAY) role.walk();
    else if (role.state === CharacterState.IDLE) role.turnBack();
  }

  smartMoveToPosition(point: Point): void {
    const { x, y } = this.role.getLogicPosition();
    const far = Math.max(Math.abs(point.x - x), Math.abs(point.y - y));
    const isRunning = this.role.state === CharacterState.RUN;
    if (far > (isRunning ? KEEP_RUNNING_DISTANCE : RUN_DISTANCE)) this.role.runToAimPostion(point);
    else this.walkToPosition(point);
  }

  walkToPosition(point: Point): void {
    if (this.target) this.role.smartWalkToAimPosition(point, this.target);
    else this.role.walkToAimPostion(point);
  }

  /** Depth at which to pass the hero: on its own side, unless the field ends there. */
  calcAvoidPointY(ownY: number, heroY: number): number {
    const aside = AVOID_DISTANCE + Utils.random(20);
    const near = heroY - aside;
    const far = heroY + aside;
    if (ownY < heroY) return near < this.role.getMinY() ? far : near;
    return far > this.role.getMaxY() ? near : far;
  }

  /**
   * Goes around the target if it is in the way. Heads for the first waypoint only; the next call continues from there.
   */
  safeMoveToPosition(target: Character, point: Point): void {
    const own = this.role.getLogicPosition();
    const at = target.getLogicPosition();
    let { x, y } = point;
    if (isBetween(at.x, own.x, x)) {
      const pointOff = y - at.y;
      const ownOff = own.y - at.y;
      if (pointOff * ownOff < 0 || Math.abs(pointOff) < AVOID_DISTANCE) {
        y = this.calcAvoidPointY(own.y, at.y);
        if (Math.abs(ownOff) < AVOID_DISTANCE) x = own.x;
      }
    }
    this.smartMoveToPosition({ x, y });
  }

  /** Waypoints around the target; empty if the direct way is free. */
  protected getRoute(target: Character, point: Point): Point[] {
    const own = this.role.getLogicPosition();
    const at = target.getLogicPosition();
    const pointOff = point.y - at.y;
    const ownOff = own.y - at.y;
    const passesBeside = pointOff * ownOff > 0 && Math.abs(pointOff) > AVOID_DISTANCE;
    if (!isBetween(at.x, own.x, point.x) || passesBeside) return [];
    const y = this.calcAvoidPointY(own.y, at.y);
    const aside = Math.abs(ownOff) < AVOID_DISTANCE ? [{ x: own.x, y }] : [];
    return [...aside, { x: point.x, y }, point];
  }

  disguiseWander(target: Character, rangeX: number, rangeY: number, least: number): true {
    const at = target.getLogicPosition();
    let x = around(at.x, rangeX);
    if (Math.abs(x - at.x) < least) x = x < at.x ? at.x - least : at.x + least;
    this.safeMoveToPosition(target, { x, y: around(at.y, rangeY) });
    return true;
  }

  stepback(distance: number, spread: number): void {
    const { x, y } = this.role.getLogicPosition();
    const isLeft = this.target !== undefined && x < this.target.node.x;
    this.smartMoveToPosition({ x: isLeft ? x - distance : x + distance, y: around(y, spread) });
  }

  /** `slot` starts at 1. */
  getFixedAttackPositionByIndex(skillId: string, target: Character, slot: number | undefined): Point {
    const { x, y } = target.getLogicPosition();
    const reach = this.getAttackRange4AI(skillId);
    const at = SLOTS[(slot ?? 0) - 1] ?? { x: 0, y: 0 };
    return { x: x + at.x * reach.x, y: y + at.y * reach.y };
  }

  /** Like `getNearlyAttackPosition`, but index 2 is farther back on the field, and 3 farther forward. */
  getNearlyAttackPositionByIndex(skillId: string, target: Character, index: number | undefined): Point {
    const point = this.getNearlyAttackPosition(skillId, target);
    const aside = 0.8 * this.getAttackRange4AI(skillId).y;
    if (index === 2) point.y += aside;
    else if (index === 3) point.y -= aside;
    return point;
  }
}
