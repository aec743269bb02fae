// The managers of other folders that a fight asks for something. They may be missing, as in a test of one part.
import { Utils } from '../core/Utils';
import type { Heroes } from '../items/types';
import type { SpawnRecord } from './types';

/** As the player has raised and dressed him; without a manager, as the tables have him. */
export function heroProperties(heroId: string): SpawnRecord {
  const own = Utils.findManager<Heroes>('HeroMgr')?.getHeroProperties(heroId);
  return own ?? Utils.getRootModel('ConfigMgr')?.getCharacterProperties(heroId) ?? {};
}
