// Purchases that block a player's progress: the next level of the tree, the goal's building or hero level, and the hero
// levels for the next stage.
import type { Building } from '../../src/base/types';
import { UnitClass, UnitState } from '../../src/core/GameEnum';
import { Utils } from '../../src/core/Utils';
import { parseItems, parseNames } from '../../src/data/cells';
import type { BuildingLevelRow } from '../../src/tables/base/BuildingLevelRow';
import { nextHeroPrice, wantedBuilding, wantsHero } from './goal';

interface BlockedPurchase {
  what: string;
  /** Coins. */
  price: number;
}

const village = () => Utils.getRootModel('NewUnitMgr')!;
const coinsOf = (cell: string | null | undefined) => parseItems(cell).find(({ id }) => id === 'coin')?.quantity ?? 0;

/** `heroLevel`: the level at which he tries a lost stage again. */
export function describeBlockedPurchases(coinsADay: number, heroLevel: number | undefined): string[] {
  const coins = Utils.getRootModel('Economic')!.getResource('coin');
  return [tree(), hero(heroLevel) ?? nextOfHero(), house()].flatMap((purchase) => {
    if (!purchase || purchase.price <= coins) return [];
    const missing = purchase.price - coins;
    const days = coinsADay > 0 ? (missing / coinsADay).toFixed(1) : 'many';
    return [
      `${purchase.what} costs ${purchase.price}, ${missing} are missing: ${days} days at ${Math.round(coinsADay)} a day`,
    ];
  });
}

/** Price of the tree's next level, including the houses that it requires. */
function tree(): BlockedPurchase | undefined {
  const [building] = village().getUnitsByClass(UnitClass.MAIN);
  const price = coinsOf(treeRow()?.upgradeUseResource);
  // The tree has its last level, or the next one is already paid.
  if (price === 0 || building!.getState() === UnitState.upgrade) return undefined;
  const before = requiredByTree().reduce((sum, { house, level }) => sum + priceUpTo(house, level), 0);
  const what = `${building!.getUnitName()} ${building!.getLevel() + 1}`;
  return { what: before > 0 ? `${what} with the buildings that it requires` : what, price: price + before };
}

/** Price and conditions of the tree's next level. The last level has no price. */
function treeRow(): BuildingLevelRow | undefined {
  const [tree] = village().getUnitsByClass(UnitClass.MAIN);
  return tree!.getLevelConfig()[tree!.getLevel() - 1];
}

/** Houses that are still too low for the tree's next level. "buildLevel:kindWood-10:6" means the six highest huts. */
function requiredByTree(): { house: Building; level: number }[] {
  return parseNames(treeRow()?.upgradeCondition).flatMap((condition) => {
    const { params, aimCount } = Utils.getRootModel('GameConditionMgr')!.parseConditionInfo(condition);
    const [unitClass = '', level] = params.split('-');
    return [...village().getUnitsByClass(unitClass)]
      .sort((one, other) => other.getLevel() - one.getLevel())
      .slice(0, aimCount)
      .filter((house) => house.getLevel() < Number(level))
      .map((house) => ({ house, level: Number(level) }));
  });
}

function priceUpTo(house: Building, level: number): number {
  const places = Utils.getRootModel('ConfigMgr')!.getBuildUnitRoomUnlockConfig('1')!;
  const first = house.getLevel() === 0 ? coinsOf(places[house.getIndex()]!.unlockResoure) : 0;
  const rows = house.getLevelConfig().slice(Math.max(house.getLevel() - 1, 0), level - 1);
  return rows.reduce((sum, { upgradeUseResource }) => sum + coinsOf(upgradeUseResource), first);
}

function house(): BlockedPurchase | undefined {
  const building = wantedBuilding();
  if (!building || building.getUnitClass() === UnitClass.MAIN) return undefined;
  const level = building.getLevel() + 1;
  return { what: `${building.getUnitName()} ${level}`, price: priceUpTo(building, level) };
}

function nextOfHero(): BlockedPurchase | undefined {
  const price = wantsHero() ? nextHeroPrice()?.find(({ id }) => id === 'coin')?.quantity : undefined;
  return price ? { what: 'the next level of the hero', price } : undefined;
}

function hero(level: number | undefined): BlockedPurchase | undefined {
  const heroes = Utils.getRootModel('HeroMgr')!;
  const now = heroes.getCurrHeroLevel();
  if (level === undefined || level <= now) return undefined;
  const levels = Array.from({ length: level - now }, (_, i) => now + 1 + i);
  const prices = levels.flatMap((one) => heroes.getUpgradeItem(heroes.curr_hero, one, 'upgradeUseResource') ?? []);
  return { what: `hero ${level} for the next stage`, price: prices.reduce((sum, { quantity }) => sum + quantity, 0) };
}
