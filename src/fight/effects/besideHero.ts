// Nothing that hangs in the air may hide the hero: it stands beside her.
import type { Point } from '../../engine/node';

/** She and her bar, from her feet up. */
export const HERO_BOX = { halfWidth: 60, height: 215 };

/** How far something must go aside, when its middle is here and half of it is so wide. */
export function wayOffHero(hero: Point, { x, y }: Point, halfWidth: number, below = 0): number {
  const room = HERO_BOX.halfWidth + halfWidth;
  const beside = x - hero.x;
  const up = y - hero.y;
  if (up < -below || up > HERO_BOX.height || Math.abs(beside) >= room) return 0;
  return (beside < 0 ? -room : room) - beside;
}
