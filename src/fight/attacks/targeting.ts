// Who can be hit by an attack, and who is in its range. Pure functions.
import { CharacterState } from '../../core/GameEnum';
import { Utils } from '../../core/Utils';
import type { Range } from '../../data/cells';
import type { Point } from '../../engine/node';
import type { Character } from '../fighters/Character';
import type { Role } from '../fighters/Role';
import type { FieldShape } from '../types';

/** Cells of skill and attack effect rows that decide who can be hit. */
export interface TargetRule {
  targetType?: string;
  effectType?: string;
  ignoreBarrier?: number;
  deadTarget?: number;
  /** Hits targets in the air. */
  floatTarget?: number;
  /** Hits targets that lie on the ground. */
  downTarget?: number;
}

export function canHit(target: Role, rule: TargetRule): boolean {
  if (target.isDead() && rule.effectType === 'damage' && !rule.deadTarget) return false;
  if (!target.canBeTarget(rule.effectType, rule.targetType)) return false;
  const { state, isFallDown } = target as Partial<Character>;
  if (state === CharacterState.FLOAT && !isFallDown) return !!rule.floatTarget;
  return (state !== CharacterState.FLOAT && state !== CharacterState.DOWN) || !!rule.downTarget;
}

/** Moves an attack range from the tables to its owner's position, direction and scale. */
export function placeRange(range: Range, owner: Role, dir: Point): FieldShape | undefined {
  const { x, y, radius = 0, width = 0, height = 0 } = range;
  const { modelScale } = owner;
  const at = owner.getLogicPosition();
  const radian = Utils.calcRadian({ x: 0, y: 0 }, dir);
  const cos = Math.cos(radian);
  const sin = Math.sin(radian);
  const place = (px: number, py: number): Point => ({
    x: at.x + (px * cos - py * sin) * modelScale,
    y: at.y + (px * sin + py * cos) * modelScale,
  });
  switch (range.shape) {
    case 'circle':
      return { shape: 'circle', circle: { position: place(x, y), radius: radius * modelScale } };
    case 'rect': {
      const corners = Utils.cornersOf({ x, y, xMax: x + width, yMax: y + height });
      return { shape: 'polygon', polygon: corners.map((corner) => place(corner.x, corner.y)) };
    }
    case 'point':
      return { shape: 'point', point: place(x, y) };
    default:
      return undefined;
  }
}

export function isInRange(body: FieldShape, reach: FieldShape): boolean {
  const a = withCorners(body);
  const b = withCorners(reach);
  if (a.shape === 'circle') {
    if (b.shape === 'circle') return Utils.intersectCircleCircle(a.circle, b.circle);
    if (b.shape === 'polygon') return Utils.intersectPolygonCircle(b.polygon, a.circle);
    return b.shape === 'point' && Utils.intersectPointCircle(b.point, a.circle);
  }
  if (a.shape !== 'polygon') return false;
  if (b.shape === 'circle') return Utils.intersectPolygonCircle(a.polygon, b.circle);
  if (b.shape === 'polygon') return Utils.intersectPolygonPolygon(a.polygon, b.polygon);
  return b.shape === 'point' && Utils.intersectPointPolygon(b.point, a.polygon);
}

function withCorners(shape: FieldShape): FieldShape {
  return shape.shape === 'rect' ? { shape: 'polygon', polygon: Utils.cornersOf(shape.rect) } : shape;
}

/** The `count` nearest roles, nearest first; unsorted if there are no more than `count`. */
export function nearestOf(roles: readonly Role[], place: Point, count: number): readonly Role[] {
  if (count >= roles.length) return roles;
  return roles
    .map((role) => ({ role, far: Utils.getDistancePow(place, role.getLogicPosition()) }))
    .sort((a, b) => a.far - b.far)
    .slice(0, count)
    .map(({ role }) => role);
}
