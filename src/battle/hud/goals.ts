// What is left to do in a room when there is nobody to fight.
import { Breakable } from '../../character/enemy/Breakable';
import type { Role } from '../../character/role/Role';
import type { Trigger } from '../../character/triggers/Trigger';
import { Utils } from '../../core/Utils';
import { nearestOf } from '../combat/targeting';
import type { RoomMgr } from '../run/RoomMgr';

/** The first one that holds the room open until the hero comes to it. */
export function findWaiting({ currRoom }: RoomMgr): Trigger | undefined {
  return currRoom?.triggers.find(
    ({ isTriggered, isTriggerOver, config }) =>
      !isTriggered && !isTriggerOver && !config.notBlockRoom && config.conditions?.includes('range'),
  );
}

/** The nearest chest or cage that blows can break now. */
export function findLocked(): Role | undefined {
  return nearestToHero(findBreakables().filter((one) => !one.isCantBeTarget()));
}

/** One can go to them while they still fall or open, or while the last foe falls. The one chosen before stays the goal. */
export function findNextLocked(last: Role | undefined): Role | undefined {
  const all: Role[] = [...findBreakables(), ...findCaged()];
  return last && all.includes(last) ? last : nearestToHero(all);
}

/** As soon as the fight is won, though blows don't reach their cages yet. */
function findCaged(): Role[] {
  const isWon = Utils.getRootModel('BattleField', 'RoomMgr')?.isWon;
  const { prisoners = [] } = (isWon && Utils.getRootModel('BattleRescueMgr')) || {};
  return prisoners.filter((one) => !one.isDead());
}

function findBreakables(): Breakable[] {
  const { enemyList = [] } = Utils.getRootModel('BattleField', 'EnemyMgr') ?? {};
  return enemyList.filter((one): one is Breakable => one instanceof Breakable && !one.isDead());
}

function nearestToHero(all: readonly Role[]): Role | undefined {
  const place = Utils.getRootModel('BattleField', 'BattleMgr')?.getHero()?.getLogicPosition();
  return place && nearestOf(all, place, 1)[0];
}
