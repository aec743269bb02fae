// Keeps signs and texts above the field from covering the hero: they move to her side.
import type { Point } from '../../engine/node';
import type { Role } from '../fighters/Role';

/** Area of the hero and her health bar with its value, from her feet up. */
export const HERO_BOX = { halfWidth: 60, height: 250 };
/** How far the hero's head moves forward while she attacks. Her health bar stays above her feet. */
const LEAN = 30;

/**
 * Horizontal offset that moves an object beside the hero; 0 if it doesn't cover her. `below`: distance under her feet
 * that still counts as covering.
 */
export function offsetBesideHero(hero: Point, { x, y }: Point, halfWidth: number, below = 0): number {
  const room = HERO_BOX.halfWidth + halfWidth;
  const beside = x - hero.x;
  const up = y - hero.y;
  if (up < -below || up > HERO_BOX.height || Math.abs(beside) >= room) return 0;
  return (beside < 0 ? -room : room) - beside;
}

/** The same for what appears while she attacks: keeps a larger distance in front of her. */
export function offsetBesideAttack({ node, dir }: Role, at: Point, halfWidth: number, below: number): number {
  const isInFront = (at.x - node.x) * dir.x > 0;
  return offsetBesideHero(node, at, isInFront ? halfWidth + LEAN : halfWidth, below);
}
