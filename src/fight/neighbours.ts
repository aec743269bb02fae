import { Utils } from '../core/Utils';
import type { SpawnRecord } from './types';

/** As the player has raised and dressed her; without a manager, as the tables have her. */
export function heroProperties(heroId: string): SpawnRecord {
  const own = Utils.getRootModel('HeroMgr')?.getHeroProperties(heroId);
  return own ?? Utils.getRootModel('ConfigMgr')?.getCharacterProperties(heroId) ?? {};
}

/** No chest is waiting. */
export const isAllOpened = () => Utils.getRootModel('BattleBoxMgr')?.isAllOpened() ?? true;
export const isAllRescued = () => Utils.getRootModel('BattleRescueMgr')?.isAllRescued() ?? true;

export function canStartSpeicalEvent(eventId: string): boolean {
  return Utils.getRootModel('BattleField', 'SpecialEventMgr')?.canStartSpeicalEvent(eventId) ?? false;
}
