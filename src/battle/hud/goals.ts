// What is left to do in a room when there is nobody to fight.
import { Breakable } from '../../character/enemy/Breakable';
import type { Role } from '../../character/role/Role';
import type { Trigger } from '../../character/triggers/Trigger';
import { Utils } from '../../core/Utils';
import { nearestOf } from '../combat/targeting';
import type { RoomMgr } from '../run/RoomMgr';

/** The first one that holds the room open until the hero comes to it. */
export function findWaiting({ currRoom }: RoomMgr): Trigger | undefined {
  for (const layer of [currRoom?.charaterLayer, currRoom?.groundLayer]) {
    for (const node of layer?.children ?? []) {
      const trigger = node.get('Trigger');
      if (!trigger || trigger.isTriggered || trigger.isTriggerOver || trigger.config.notBlockRoom) continue;
      if (trigger.config.conditions?.includes('range')) return trigger;
    }
  }
  return undefined;
}

/** The nearest chest or cage that blows can break now. */
export function findLocked(): Role | undefined {
  return nearestToHero(findBreakables().filter((one) => !one.isCantBeTarget()));
}

/** One can go to them while they still fall or open. The one chosen before stays the goal. */
export function findNextLocked(last: Role | undefined): Role | undefined {
  const all: Role[] = findBreakables();
  return last && all.includes(last) ? last : nearestToHero(all);
}

function findBreakables(): Breakable[] {
  const { enemyList = [] } = Utils.getRootModel('BattleField', 'EnemyMgr') ?? {};
  return enemyList.filter((one): one is Breakable => one instanceof Breakable && !one.isDead());
}

function nearestToHero(all: readonly Role[]): Role | undefined {
  const place = Utils.getRootModel('BattleField', 'BattleMgr')?.getHero()?.getLogicPosition();
  return place && nearestOf(all, place, 1)[0];
}
