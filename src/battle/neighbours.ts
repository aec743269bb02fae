// The managers of other folders that a fight asks for something. They may be missing, as in a test of one part.
import { Utils } from '../core/Utils';
import type { SpawnRecord } from './types';

interface HeroMgr {
  /** The hero as the player has raised and dressed him. */
  getHeroProperties(heroId: string): SpawnRecord;
}

/** As the tables have him, while nobody keeps the player's heroes. */
export function heroProperties(heroId: string): SpawnRecord {
  const own = Utils.findManager<HeroMgr>('HeroMgr')?.getHeroProperties(heroId);
  return own ?? Utils.getRootModel('ConfigMgr')?.getCharacterProperties(heroId) ?? {};
}
