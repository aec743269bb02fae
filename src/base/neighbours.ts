// The managers of other folders that the village asks for something. They may be missing, as in a test of one part.
import type { Conditions, ExtraRewards, Guide } from '../activities/types';
import { Utils } from '../core/Utils';
import type { Items, Wallet } from '../items/types';

export const itemMgr = () => Utils.findManager<Items>('ItemMgr');
export const wallet = () => Utils.findManager<Wallet>('Economic');
export const conditions = () => Utils.findManager<Conditions>('GameConditionMgr');
export const extraRewards = () => Utils.findManager<ExtraRewards>('ExtraRewardMgr');
export const guide = () => Utils.findManager<Guide>('GuideMgr');
