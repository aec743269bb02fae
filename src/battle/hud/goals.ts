// What is left to do in a room when there is nobody to fight.
import type { Character } from '../../character/role/Character';
import type { Trigger } from '../../character/triggers/Trigger';
import { Utils } from '../../core/Utils';
import type { Node } from '../../engine/node';
import type { RoomMgr } from '../run/RoomMgr';

/** How near the hero's blows reach a chest or a cage, on the screen. */
const REACH = { x: 150, y: 60 };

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

/** The chest that waits for blows, and after it a cage. */
export function findLocked(): Character | undefined {
  const chests = Utils.getRootModel('BattleBoxMgr');
  return chests?.isAllOpened() ? Utils.getRootModel('BattleRescueMgr')?.getWaiting() : chests?.getWaiting();
}

export function isInReach(hero: Node, { x, y }: Node): boolean {
  return Math.abs(hero.x - x) < REACH.x && Math.abs(hero.y - y) < REACH.y;
}
