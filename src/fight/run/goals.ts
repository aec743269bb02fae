// Finds what is left to do in a room when no enemy is visible.
import { Utils } from '../../core/Utils';
import { screen } from '../../engine/screen';
import { nearestOf } from '../attacks/targeting';
import type { Role } from '../fighters/Role';
import { Breakable } from '../objects/Breakable';
import type { Trigger } from '../script/Trigger';
import type { RoomMgr } from './RoomMgr';

const MUCH_NEARER = 150;
/** Half the width of a small enemy. */
const HALF = 60;

/** The first trigger that keeps the room open until the hero comes to it. */
export function findWaitingTrigger({ currRoom }: RoomMgr): Trigger | undefined {
  return currRoom?.triggers.find(({ isAwaiting, config }) => isAwaiting && !config.notBlockRoom);
}

/** The nearest chest or cage that can be attacked now. */
export function findBreakable(): Role | undefined {
  return nearestToHero(findBreakables().filter((one) => !one.isCantBeTarget()));
}

/** Includes chests and cages that can't be attacked yet. Keeps `last` unless another one is much nearer. */
export function findNextBreakable(last?: Role): Role | undefined {
  const all: Role[] = [...findBreakables(), ...findCaged()];
  const nearest = nearestToHero(all);
  return last && nearest && all.includes(last) && distanceToHero(last) < distanceToHero(nearest) + MUCH_NEARER
    ? last
    : nearest;
}

/** The nearest enemy, if none is visible. */
export function findHiddenEnemy(): Role | undefined {
  const { enemyList = [] } = Utils.fieldMgr('EnemyMgr') ?? {};
  const enemies = enemyList.filter((one) => !(one instanceof Breakable) && !one.isDead());
  return enemies.some(isInSight) ? undefined : nearestToHero(enemies);
}

/** Includes characters that are half outside the screen. */
export function isInSight({ node }: Pick<Role, 'node'>): boolean {
  const { x } = node.toScreen();
  return x >= -HALF && x <= screen.width + HALF;
}

/** Prisoners count as soon as the fight is won, although their cages can't be attacked yet. */
function findCaged(): Role[] {
  const caged = (Utils.getRootModel('BattleRescueMgr')?.prisoners ?? []).filter((one) => !one.isDead());
  return caged.length > 0 && Utils.fieldMgr('RoomMgr')?.hasReached('won') ? caged : [];
}

function findBreakables(): Breakable[] {
  const { enemyList = [] } = Utils.fieldMgr('EnemyMgr') ?? {};
  return enemyList.filter((one): one is Breakable => one instanceof Breakable && !one.isDead());
}

const heroPlace = () => Utils.fieldMgr('BattleMgr')?.getHero()?.getLogicPosition();

function nearestToHero(all: readonly Role[]): Role | undefined {
  const place = heroPlace();
  return place && nearestOf(all, place, 1)[0];
}

const distanceToHero = (role: Role) => Utils.getDistance(role.getLogicPosition(), heroPlace()!);
