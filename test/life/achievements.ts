// All that somebody can be glad of once. What he has today and had on no day before is the day's news.
import { Utils } from '../../src/core/Utils';

const manager = Utils.getRootModel;

export function listAchievements(): string[] {
  return [...stages(), ...buildings(), ...research(), ...things(), ...skills()];
}

const config = () => manager('ConfigMgr')!;

function stages(): string[] {
  const won = manager('AdventureMgr')!.curr_stage - 1;
  return Array.from({ length: won }, (_, i) => `won ${config().getStageName(i + 1)}`);
}

function buildings(): string[] {
  const places = config().getBuildUnitRoomUnlockConfig('1')!;
  return manager('NewUnitMgr')!
    .getAllLogicUnit()
    .flatMap((building) => {
      const { name } = places[building.getIndex()]!;
      const level = building.getLevel();
      if (building.getUnitClass() === 'main') return level > 1 ? [`${name} grew to ${level}`] : [];
      return level > 0 ? [`built ${name}`] : [];
    });
}

function research(): string[] {
  const learning = manager('NewTechnologyMgr')!;
  const names = config().getUnitTechnologyConfig();
  return [...learning.getTechnologies()].flatMap(([unitClass, ids]) => {
    const house = manager('NewUnitMgr')!.getUnitsByClass(unitClass)[0]?.getUnitName();
    const learnt = ids.filter((id) => learning.getTechnologyLv(unitClass, id) > 0);
    return learnt.map((id) => `learnt ${names[id]!.name} for ${house}`);
  });
}

function things(): string[] {
  const pieces = manager('EquipmentMgr')!.getEquipmentItemList();
  const goods = manager('WarehouseMgr')!.getItemList();
  return [
    ...pieces.map(({ params }) => `got ${config().getEquipmentConfig(params!)!.name}`),
    ...goods.map(({ id }) => `found ${manager('ItemMgr')!.getItemName(id)}`),
  ];
}

function skills(): string[] {
  const heroes = manager('HeroMgr')!;
  const all = Object.entries(heroes.getHeroULTSkillList(heroes.curr_hero));
  return all
    .filter(([id]) => heroes.getHeroULTSkillUnlock(heroes.curr_hero, id))
    .map(([, { name }]) => `mastered ${name}`);
}
