// What is left to do in a room when there is nobody to fight.
import type { Character } from '../../character/role/Character';
import type { Trigger } from '../../character/triggers/Trigger';
import { CharacterState } from '../../core/GameEnum';
import { Utils } from '../../core/Utils';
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

/** The chest that waits for blows, once it has come down, and after it a cage. */
export function findLocked(): Character | undefined {
  const chests = Utils.getRootModel('BattleBoxMgr');
  const next = chests?.isAllOpened() ? Utils.getRootModel('BattleRescueMgr')?.getWaiting() : chests?.getWaiting();
  return next?.state === CharacterState.COME_OUT ? undefined : next;
}
