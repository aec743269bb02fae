// The managers of other folders that characters ask for something. They may be missing, as in a test of one part.
import type { ItemRecord } from '../core/helpers/lists';
import { Utils } from '../core/Utils';
import type { Point } from '../engine/node';
import type { Equipment, Items } from '../items/types';

interface CtrlPanel {
  canCtrl: boolean;
  /** Where the stick or the keys point; only its direction counts. */
  getCtrlDir(): Point;
}

interface BattleBoxMgr {
  /** What is in it this time. */
  openBattleBox(boxId: string): ItemRecord[];
}

interface ItemDropMgr {
  addDropItems(items: readonly ItemRecord[]): void;
}

interface ActiveSkillMgr {
  readonly skillPoint: number;
}

interface BattleStatistics {
  getReviveTimes(): number;
}

interface RoomEventExecutor {
  addTrigger(triggerId: string, x: number, y: number): void;
}

/** The developer's overlay. */
interface BattleHelper {
  onHPCost(amount: number): void;
}

const ofField = <M>(name: string) => Utils.getRootModel('BattleField', 'BattleMgr')?.node.get(name) as M | undefined;

export const ctrlPanel = () => Utils.findManager<CtrlPanel>('CtrlPanel');
export const battleBoxMgr = () => Utils.findManager<BattleBoxMgr>('BattleBoxMgr');
export const itemDropMgr = () => Utils.findManager<ItemDropMgr>('ItemDropMgr');
export const itemMgr = () => Utils.findManager<Items>('ItemMgr');
export const activeSkillMgr = () => Utils.findManager<ActiveSkillMgr>('ActiveSkillMgr');
export const equipmentMgr = () => Utils.findManager<Equipment>('EquipmentMgr');
export const battleStatistics = () => ofField<BattleStatistics>('BattleStatistics');
export const roomEventExecutor = () => ofField<RoomEventExecutor>('RoomEventExecutor');
export const battleHelper = () => Utils.findManager<BattleHelper>('BattleHelper');
