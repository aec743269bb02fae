// What somebody at home would find out by looking round: what he can pay, what is ripe, what to save for. Read from the
// managers, which are asked nothing that would open a panel.
import type { Building } from '../../src/base/types';
import { EquipmentTypeBox, UnitState } from '../../src/core/GameEnum';
import { Utils } from '../../src/core/Utils';
import { parseItems } from '../../src/data/cells';
import { canWork } from '../players/Villager';

const MINE = '21';
const WORKSHOP = '22';
/** Minutes of income that he saves for something. */
const PATIENCE = { building: 15, tree: 90 };

const canPay = (costs: Parameters<ReturnType<typeof items>['canDeductItems']>[0]) => items().canDeductItems(costs);
const items = () => Utils.getRootModel('ItemMgr')!;
export const village = () => Utils.getRootModel('NewUnitMgr')!.getAllLogicUnit();
export const mine = () => village().find((building) => building.getIndex() === MINE)!;
export const workshop = () => village().find((building) => building.getIndex() === WORKSHOP)!;

/** New buildings first, then the tree, then the lowest. */
export function nextToBuild(): Building | undefined {
  const able = village().filter(canWork);
  const isNew = (building: Building) => building.getLevel() === 0 || building.getState() === UnitState.worn;
  const [lowest] = [...able].sort((a, b) => a.getLevel() - b.getLevel());
  return able.find(isNew) ?? (isSaving() ? undefined : (able.find(isTree) ?? lowest));
}

const isTree = (building: Building) => building.getUnitClass() === 'main';

/** For a building that he could pay soon, or for the tree, which opens so much that he waits longer for it. */
function isSaving(): boolean {
  const coins = Utils.getRootModel('Economic')!.getResource('coin');
  const income = Utils.getRootModel('UnitCollectMgr')!.getAllUnitCollectVelocity();
  const isNear = (cell: string | undefined, minutes: number) => {
    const price = parseItems(cell).find(({ id }) => id === 'coin')?.quantity ?? 0;
    return price > coins && price < coins + minutes * income;
  };
  const places = Utils.getRootModel('ConfigMgr')!.getBuildUnitRoomUnlockConfig('1')!;
  return village().some((building) => {
    const { unlockPopul, unlockResoure } = places[building.getIndex()]!;
    const folk = [{ id: 'popul', quantity: Number(unlockPopul ?? 0) }];
    if (building.canBuild(undefined, folk)) return isNear(unlockResoure, PATIENCE.building);
    const level = building.getLevelConfig()[building.getLevel() - 1];
    return isTree(building) && building.canUpgrade(undefined, []) && isNear(level?.upgradeUseResource, PATIENCE.tree);
  });
}

export function canDig(): boolean {
  const mines = Utils.getRootModel('MiningBuildMgr')!;
  return mine().getLevel() > 0 && (!mines.getMiningPickaxeId(MINE) || mines.getCompleteLeftTime(MINE)! <= 0);
}

export function canForge(): boolean {
  const forge = Utils.getRootModel('NewWorkShopBuildMgr')!;
  if (workshop().getLevel() === 0) return false;
  const isFree = !forge.checkIsMaking(WORKSHOP);
  const isPayable = ({ id }: { id: string }) => canPay(forge.getCostItem(id));
  return forge.getRewardList(WORKSHOP).length > 0 || (isFree && forge.getPickaxeDrawingList().some(isPayable));
}

export function canRaiseHero(): boolean {
  if (isSaving()) return false;
  const heroes = Utils.getRootModel('HeroMgr')!;
  const next = heroes.getCurrHeroLevel() + 1;
  return (['upgradeUseResource', 'upgradeUseMaterial'] as const)
    .map((column) => heroes.getUpgradeItem(heroes.curr_hero, next, column))
    .every((price) => price && canPay(price));
}

export function nextResearch(): readonly [unitClass: string, id: string] | undefined {
  const learning = Utils.getRootModel('NewTechnologyMgr')!;
  // Huts that collect by themselves are worth more than all else, and he keeps his cores for it.
  const wish = ['kindWood', 'auto_cut'] as const;
  if (Utils.getRootModel('GuideMgr')!.getFlag('tech_upgrade') && learning.getTechnologyLv(...wish) === 0) {
    return learning.canTechnologyUpgrade(...wish) ? wish : undefined;
  }
  const all = [...learning.getTechnologies()].flatMap(([unitClass, ids]) => ids.map((id) => [unitClass, id] as const));
  return all.find(([unitClass, id]) => learning.canTechnologyUpgrade(unitClass, id));
}

/** Of materials alone, without a piece that he wears. */
export function canMake(): boolean {
  const has = (id: string, _: number, list: readonly string[]) =>
    !id.includes('|') && items().getItemQuantity(id) >= list.filter((other) => other === id).length;
  const formulas = Object.values(Utils.getRootModel('ConfigMgr')!.getSynthesisAllFomula());
  return formulas.some(({ materialList = [] }) => materialList.every(has));
}

/** One for which he has something. */
export function emptyBox(): string | undefined {
  const heroes = Utils.getRootModel('HeroMgr')!;
  const config = Utils.getRootModel('ConfigMgr')!;
  const carried = Utils.getRootModel('EquipmentMgr')!.getEquipmentList(heroes.curr_hero);
  const boxes = carried.flatMap(({ equipmentId }) => EquipmentTypeBox[config.getEquipmentConfig(equipmentId)!.type]);
  return boxes.find((box) => !heroes.getEquipEquipment(box));
}
