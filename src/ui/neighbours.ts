// The managers of other folders that the interface asks for something. They may be missing, as in a test of one part.
import type { ExtraRewards } from '../activities/types';
import { Utils } from '../core/Utils';
import { attempt } from '../engine/log';
import type { Equipment, Items } from '../items/types';

export const audioMgr = () => Utils.getRootModel('AudioMgr');
export const itemMgr = () => Utils.findManager<Items>('ItemMgr')!;
export const equipmentMgr = () => Utils.findManager<Equipment>('EquipmentMgr')!;
export const extraRewardMgr = () => Utils.findManager<ExtraRewards>('ExtraRewardMgr');

/** Through the audio manager, which knows the player's switches. A sound that fails stops nothing else. */
export function playEffect(key: string): void {
  if (key) attempt(() => audioMgr()?.playEffect(key));
}
