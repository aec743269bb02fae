// The managers of other folders that a fight asks for something. They may be missing, as in a test of one part.
import type { Guide, Stories } from '../activities/types';
import type { Adventure, LeftRun, Upgrades } from '../adventure/types';
import { Utils } from '../core/Utils';
import type { Heroes, Items, Wallet } from '../items/types';
import type { SpawnRecord } from './types';

export const activeSkills = () => Utils.getRootModel('ActiveSkillMgr');
export const adventure = () => Utils.findManager<Adventure>('AdventureMgr');
export const heroes = () => Utils.findManager<Heroes>('HeroMgr');
export const itemMgr = () => Utils.findManager<Items>('ItemMgr');
export const guide = () => Utils.findManager<Guide>('GuideMgr');
export const leftRun = () => Utils.findManager<LeftRun>('StageMgr');
export const stories = () => Utils.findManager<Stories>('StoryMgr');
export const wallet = () => Utils.findManager<Wallet>('Economic');
export const upgrades = () => Utils.findManager<Upgrades>('TCOMgr');

/** As the player has raised and dressed him; without a manager, as the tables have him. */
export function heroProperties(heroId: string): SpawnRecord {
  const own = heroes()?.getHeroProperties(heroId);
  return own ?? Utils.getRootModel('ConfigMgr')?.getCharacterProperties(heroId) ?? {};
}

/** Gives the enemies of a room their posts. */
export const aiCommander = () => Utils.getRootModel('BattleField', 'AICommander');

/** No chest is waiting. */
export const isAllOpened = () => Utils.getRootModel('BattleBoxMgr')?.isAllOpened() ?? true;
export const isAllRescued = () => Utils.getRootModel('BattleRescueMgr')?.isAllRescued() ?? true;

export const specialEventMgr = () => Utils.getRootModel('BattleField', 'SpecialEventMgr');

export function canStartSpeicalEvent(eventId: string): boolean {
  return specialEventMgr()?.canStartSpeicalEvent(eventId) ?? false;
}
