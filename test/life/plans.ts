// Decisions of a simulated player in the village: what he can afford, collect or save for. Only reads the managers,
// without calls that open panels.
import type { Building } from '../../src/base/types';
import { UnitState } from '../../src/core/GameEnum';
import type { ItemRecord } from '../../src/core/helpers/lists';
import { Utils } from '../../src/core/Utils';
import { parseItems } from '../../src/data/cells';
import { canWork } from '../players/Villager';
import { freeFolk, nextHeroPrice, wantedBuilding, wantsHero } from './goal';

const MINE = '21';
const WORKSHOP = '22';
/** Maximum days for which he saves for a purchase. */
const PATIENCE = { building: 0.25, goal: 8 };
/** Share of his coins that a pickaxe may cost. */
const PICKAXES_SHARE = 0.1;
/** Share of a visit's coins that he always spends on the hero, so that she progresses while he saves. */
const HEROS_SHARE = 0.4;

const canPay = (costs: Parameters<ReturnType<typeof items>['canDeductItems']>[0]) => items().canDeductItems(costs);
const items = () => Utils.getRootModel('ItemMgr')!;
export const village = () => Utils.getRootModel('NewUnitMgr')!.getAllLogicUnit();
export const mine = () => village().find((building) => building.getIndex() === MINE)!;
export const workshop = () => village().find((building) => building.getIndex() === WORKSHOP)!;

/** Order: new buildings, the tree, the building of his goal, then the lowest one. */
export function nextToBuild(coinsADay: number): Building | undefined {
  const able = village().filter(canWork);
  const wanted = wantedBuilding();
  // The last folk without work are reserved for the building of his goal.
  const isKept = wanted?.getLevel() === 0 && freeFolk() <= 1;
  const priority = able.find((one) => isNew(one) && (!isKept || one === wanted)) ?? able.find(isTree);
  if (priority || isSaving(coinsADay) || isSavingForHero(coinsADay)) return priority;
  const [lowest] = [...able].sort((a, b) => a.getLevel() - b.getLevel());
  return able.find((building) => building === wanted) ?? lowest;
}

const isNew = (building: Building) => building.getLevel() === 0 || building.getState() === UnitState.worn;
const isTree = (building: Building) => building.getUnitClass() === 'main';

/** Whether he earns the missing coins within this many days. */
function isNear(price: readonly ItemRecord[], days: number, coinsADay: number): boolean {
  const cost = price.find(({ id }) => id === 'coin')?.quantity ?? 0;
  const coins = Utils.getRootModel('Economic')!.getResource('coin');
  return cost > coins && cost < coins + days * coinsADay;
}

/**
 * He saves for buildings that he can afford soon, and longer for that of his goal and for the tree, which unlocks most.
 */
function isSaving(coinsADay: number): boolean {
  const places = Utils.getRootModel('ConfigMgr')!.getBuildUnitRoomUnlockConfig('1')!;
  const goal = wantedBuilding();
  return village().some((building) => {
    const { unlockPopul, unlockResoure } = places[building.getIndex()]!;
    const isGoal = building === goal;
    const folk = [{ id: 'popul', quantity: Number(unlockPopul ?? 0) }];
    if (building.canBuild(undefined, folk)) {
      return isNear(parseItems(unlockResoure), isGoal ? PATIENCE.goal : PATIENCE.building, coinsADay);
    }
    const level = building.getLevelConfig()[building.getLevel() - 1];
    const isWorthIt = isTree(building) && building.canUpgrade(undefined, []);
    return isWorthIt && isNear(parseItems(level?.upgradeUseResource), PATIENCE.goal, coinsADay);
  });
}

const isSavingForHero = (coinsADay: number) => wantsHero() && isNear(nextHeroPrice() ?? [], PATIENCE.goal, coinsADay);

export function canMine(): boolean {
  const mines = Utils.getRootModel('MiningBuildMgr')!;
  return mine().getLevel() > 0 && (!mines.getMiningPickaxeId(MINE) || mines.getCompleteLeftTime(MINE)! <= 0);
}

export function canMakePickaxe(): boolean {
  const workshops = Utils.getRootModel('NewWorkShopBuildMgr')!;
  if (workshop().getLevel() === 0) return false;
  const isFree = !workshops.checkIsMaking(WORKSHOP);
  const isPayable = ({ id }: { id: string }) => canPay(workshops.getCostItem(id));
  return workshops.getRewardList(WORKSHOP).length > 0 || (isFree && workshops.getPickaxeDrawingList().some(isPayable));
}

/** Index of the best drawing that he can afford; the last one is the best. */
export function bestDrawing(): number {
  const workshops = Utils.getRootModel('NewWorkShopBuildMgr')!;
  const most = PICKAXES_SHARE * Utils.getRootModel('Economic')!.getResource('coin');
  const prices = workshops.getPickaxeDrawingList().map(({ id }) => workshops.getCostItem(id)[0]?.quantity ?? 0);
  return Math.max(
    0,
    prices.findLastIndex((price) => price <= most),
  );
}

export function canUpgradeHero(coinsADay: number): boolean {
  const price = nextHeroPrice();
  if (!price || !canPay(price)) return false;
  const building = nextToBuild(coinsADay);
  const isLater = isSaving(coinsADay) || (building !== undefined && (isNew(building) || isTree(building)));
  return wantsHero() || !isLater;
}

export function canSpareForHero(coinsAVisit: number): boolean {
  const price = nextHeroPrice()?.find(({ id }) => id === 'coin')?.quantity ?? Number.POSITIVE_INFINITY;
  return canPay(nextHeroPrice()) && price <= HEROS_SHARE * coinsAVisit;
}

/** Slot of the most expensive goods in the market that his gems can pay. */
export function nextToBuy(): number | undefined {
  const shop = Utils.getRootModel('ShopMgr')!;
  const slots = [...shop.getShopItemList().keys()].filter((slot) => !shop.isItemPurchased(slot));
  const priceOf = (slot: number) => shop.getCostByIndex(slot)?.[0]?.quantity ?? 0;
  return slots.filter((slot) => canPay(shop.getCostByIndex(slot))).sort((a, b) => priceOf(b) - priceOf(a))[0];
}

/** Furthest first. */
function wonStages(): readonly number[] {
  const { curr_stage } = Utils.getRootModel('AdventureMgr')!;
  return Array.from({ length: curr_stage - 1 }, (_, i) => curr_stage - 1 - i);
}

export function sweptStage(): number | undefined {
  const adventure = Utils.getRootModel('AdventureMgr')!;
  return wonStages().find(
    (stage) => adventure.getStageStartSweepingTime('main', stage) > 0 && adventure.isStageSweepingOver('main', stage),
  );
}

/** Stage that can be swept, which requires three stars. */
export function stageToSweep(): number | undefined {
  const adventure = Utils.getRootModel('AdventureMgr')!;
  return wonStages().find(
    (stage) => adventure.canSweepStage('main', stage) && adventure.getStageStartSweepingTime('main', stage) <= 0,
  );
}

export function nextResearch(): readonly [unitClass: string, id: string] | undefined {
  const learning = Utils.getRootModel('NewTechnologyMgr')!;
  // Automatic collection in huts is most valuable, so he saves his cores for it.
  const wish = ['kindWood', 'auto_cut'] as const;
  if (Utils.getRootModel('GuideMgr')!.getFlag('tech_upgrade') && learning.getTechnologyLv(...wish) === 0) {
    return learning.canTechnologyUpgrade(...wish) ? wish : undefined;
  }
  const all = [...learning.getTechnologies()].flatMap(([unitClass, ids]) => ids.map((id) => [unitClass, id] as const));
  return all.find(([unitClass, id]) => learning.canTechnologyUpgrade(unitClass, id));
}
