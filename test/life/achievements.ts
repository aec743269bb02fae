// Lists everything that a player has reached so far.
import { SceneRoomMgr } from '../../src/base/scene/SceneRoomMgr';
import type { Building } from '../../src/base/types';
import { Utils } from '../../src/core/Utils';
import { director } from '../../src/engine/director';

/**
 * Detached from `Utils`, so each call here runs without `this`; `getRootModel` has to keep working
 * that way.
 */
const manager = Utils.getRootModel;

export function listAchievements(): string[] {
  return [...stages(), ...buildings(), ...looks(), ...research(), ...skills()];
}

const config = () => manager('ConfigMgr')!;
const nameOf = (building: Building) => config().getBuildUnitRoomUnlockConfig('1')![building.getIndex()]!.name;
const buildingsThatStand = () =>
  manager('NewUnitMgr')!
    .getAllLogicUnit()
    .filter((building) => building.getLevel() > 0);

function stages(): string[] {
  // `curr_stage` is the stage still to be won: at 4, the stages 1 to 3 are listed; at 1, none.
  const won = manager('AdventureMgr')!.curr_stage - 1;
  return Array.from({ length: won }, (_, i) => `won ${config().getStageName(i + 1)}`);
}

function buildings(): string[] {
  return buildingsThatStand().flatMap((building) => {
    // The main building counts only from level 2, and its line carries the level, so the text
    // changes with each upgrade. Other buildings give one line that stays the same at higher
    // levels.
    if (building.getUnitClass() !== 'main') return [`built ${nameOf(building)}`];
    return building.getLevel() > 1 ? [`${nameOf(building)} grew to ${building.getLevel()}`] : [];
  });
}

function looks(): string[] {
  const [room] = director.root.getAllBelow(SceneRoomMgr);
  const grown = buildingsThatStand().filter((building) => {
    // Without a room, a unit or its growth, `stage` is undefined and the building is left out. The
    // first entry of `stages` is the look it starts with, so only a different one counts.
    const { stage, stages = [] } = room?.units.get(building.getIndex())?.growth ?? {};
    return stage !== undefined && stage !== stages[0];
  });
  return grown.map((building) => `${nameOf(building)} has a new look`);
}

function research(): string[] {
  const learning = manager('NewTechnologyMgr')!;
  const names = config().getUnitTechnologyConfig();
  return [...learning.getTechnologies()].flatMap(([unitClass, ids]) => {
    const house = manager('NewUnitMgr')!.getUnitsByClass(unitClass)[0]?.getUnitName();
    // Level 0 means not learnt yet.
    const learnt = ids.filter((id) => learning.getTechnologyLv(unitClass, id) > 0);
    return learnt.map((id) => `learnt ${names[id]!.name} for ${house}`);
  });
}

function skills(): string[] {
  const heroes = manager('HeroMgr')!;
  const all = Object.entries(heroes.getHeroULTSkillList(heroes.curr_hero));
  return all
    .filter(([id]) => heroes.getHeroULTSkillUnlock(heroes.curr_hero, id))
    .map(([, { name }]) => `mastered ${name}`);
}
