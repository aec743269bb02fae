// The current growth goal of a simulated player, as its button shows it, and what is missing for it.
import type { Building } from '../../src/base/types';
import { ItemId } from '../../src/core/GameEnum';
import type { ItemRecord } from '../../src/core/helpers/lists';
import { Utils } from '../../src/core/Utils';
import { recommendedStrength, strength } from './strength';

export const NO_GOAL = 'no goal';

const goals = () => Utils.getRootModel('GrowAimMgr')!;
const items = () => Utils.getRootModel('ItemMgr')!;

function aim(): { type: string; a: string; b: string } {
  const { type, params } = Utils.getRootModel('GameConditionMgr')!.parseConditionInfo(
    goals().getCurrGrowAimConfig()?.aim ?? '',
  );
  const [a = '', b = ''] = params.split('-');
  return { type, a, b };
}

/** False when the button shows no goal. */
const isInSight = (): boolean => !goals().isCurrGrowAimRewarded() && Boolean(goals().isCurrGrowAimUnlocked());

export const wantsHero = (): boolean => isInSight() && aim().type === 'heroLevel';

/** First building below the level that the goal asks for, if it exists or can be built. */
export function wantedBuilding(): Building | undefined {
  const { type, a, b } = aim();
  if (type !== 'buildLevel' || !isInSight()) return undefined;
  const buildings = Utils.getRootModel('NewUnitMgr')!.getUnitsByClass(a);
  return buildings.find((one) => one.getLevel() < Number(b) && (one.getLevel() > 0 || one.getUnitUnlock()));
}

export function describeGoal(): string {
  // Before that flag, the guide leads him.
  if (!isInSight()) return Utils.getRootModel('GuideMgr')!.getFlag('tech_upgrade') ? NO_GOAL : 'what the finger shows';
  const progress = `${goals().getCurrGrowAimProgress()}/${goals().getCurrGrowAimAimCount()}`;
  const missing = goals().isCurrGrowAimComplete() ? 'done' : describeMissing();
  return [goals().getCurrGrowAimConfig()!.title, progress, missing].filter(Boolean).join(', ');
}

function describeMissing(): string {
  const { type, a, b } = aim();
  if (type === 'mainStagePass') return `strength ${strength()} of ${recommendedStrength(Number(a))}`;
  let missing = 'nothing is missing';
  const tell = {
    fail: (reason: string) => {
      missing = reason;
    },
    failGoto: (item: ItemRecord) => {
      missing = `${ownedOf(item)} of ${item.quantity} ${items().getItemName(item.id)}`;
    },
  };
  const building = wantedBuilding();
  if (building?.getLevel() === 0) building.canBuild(tell);
  else building?.canUpgrade(tell);
  if (type === 'techLevel') Utils.getRootModel('NewTechnologyMgr')!.canTechnologyUpgrade(a, b, tell);
  if (type === 'heroLevel') items().canDeductItems(nextHeroPrice(), tell);
  return missing;
}

export function nextHeroPrice(): ItemRecord[] | undefined {
  const heroes = Utils.getRootModel('HeroMgr')!;
  return heroes.getUpgradeItem(heroes.curr_hero, heroes.getCurrHeroLevel() + 1, 'upgradeUseResource');
}

const ownedOf = ({ id }: ItemRecord): number => (id === ItemId.POPULATION ? freeFolk() : items().getItemQuantity(id));

/** Number of folk without work. */
export function freeFolk(): number {
  const village = Utils.getRootModel('NewUnitMgr')!;
  return village.getMaxPopul() - village.getPopul();
}

/** The goal is to win a stage, or needs folk that only a win can free. */
export const wantsStage = (): boolean =>
  isInSight() && (aim().type === 'mainStagePass' || (wantedBuilding()?.getLevel() === 0 && freeFolk() === 0));
