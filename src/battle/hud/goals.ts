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
  const place = Utils.getRootModel('BattleField', 'BattleMgr')?.getHero()?.getLogicPosition();
  const { enemyList = [] } = Utils.getRootModel('BattleField', 'EnemyMgr') ?? {};
  const waiting = enemyList.filter((one) => one instanceof Breakable && !one.isDead() && !one.isCantBeTarget());
  return place && nearestOf(waiting, place, 1)[0];
}
