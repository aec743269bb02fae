// Tests the save at the door of each room: a resumed run must be as it was left, and continue exactly like one without
// a break.
import { expect, test } from 'vitest';
import { EncryptUtils } from '../src/core/EncryptUtils';
import { Utils } from '../src/core/Utils';
import { director } from '../src/engine/director';
import { OfferPanel } from '../src/fight/panels/OfferPanel';
import { AGREED, field, fight, leftRun, resumeRun, run, startHome } from './runs';

/**
 * Names for `getProperty`. A resumed hero must have the same value for each of them.
 */
const PROPERTIES = [
  'maxHp',
  'attack',
  'defence',
  'crit',
  'critMulti',
  'dodge',
  'runVelocity',
  'attackSpeed',
  'rareTcoRate',
];

/** Everything that the player has won or lost in this run. */
function progress() {
  // Needs a run with a hero, so call it only after waiting for one.
  const hero = run()!.hero!;
  const upgrades = Utils.getRootModel('TCOMgr')!;
  const skills = Utils.getRootModel('ActiveSkillMgr')!;
  const { killCount, reviveTimes } = field()!.get('BattleStatistics')!;
  // Buffs are sorted, because their order in the map doesn't matter. Upgrades, skills and loot
  // keep their order, so a resumed run must list them in the same one.
  return {
    room: run()!.stageRecord,
    strength: run()!.heroFightPoint,
    properties: PROPERTIES.map((name) => hero.getProperty(name)),
    buffs: [...hero.node.get('BuffComponent')!.buffComponents].map(([id, { count }]) => `${id} ${count}`).sort(),
    weapon: hero.node.get('Hero')!.weapon,
    upgrades: upgrades.tcoChosenList.map((id) => `${id} ${upgrades.getTcoLevel(id)}`),
    skills: skills.skillList.map(({ id }) => `${id} ${skills.getSkillLevel(id)}`),
    loot: Utils.getRootModel('ItemDropMgr')!.getDropItemList(),
    folk: Utils.getRootModel('BattleRescueMgr')!.rescueCount,
    killCount,
    reviveTimes,
  };
}

/** Compared less strictly, because hits are random and time passes during the break. */
function condition() {
  // The time is rounded to whole seconds, so that the few frames spent on resuming make no
  // difference.
  const { skillPoint, skillEnergy } = Utils.getRootModel('ActiveSkillMgr')!;
  return {
    hp: run()!.hero!.hp,
    skillPoint,
    skillEnergy,
    time: Math.round(field()!.get('BattleStatistics')!.totalTime),
  };
}

/**
 * Undefined without a saved run, which equals no room number. At the end of a stage, `playRoom`
 * therefore has to stop because of `ends`.
 */
const roomOfSave = () => JSON.parse(leftRun() ?? '{}').currRoomIndex;

type Home = Awaited<ReturnType<typeof startHome>>;

/** Plays up to the next door or the end of the stage. The hero gets wounded on the way and accepts all offers. */
async function playRoom({ play, ends }: Home, room: number) {
  await play.until(() => run()?.hero);
  // Wounds the hero and gives energy, so that a save which forgot either of them would be noticed
  // when the run is resumed.
  run()!.hero!.hp -= 7;
  Utils.getRootModel('ActiveSkillMgr')!.addSkillEnergy(300);
  // Confirms the first offer whose panel is running, and does nothing in frames without one.
  const accept = () =>
    director.root
      .getAllBelow(OfferPanel)
      .find(({ node }) => node.running)
      ?.onPressedConfirm();
  // `room` counts from 0, and the save names the room to continue in. Room 0 is thus over once the
  // save says 1.
  await fight(play, () => roomOfSave() === room + 1 || ends.length, accept);
  // Empty at every door but the last, where the stage has ended.
  const result = ends.map(({ result, starList, rescueCount }) => ({ result, starList, rescueCount }));
  return { progress: { ...progress(), result }, condition: condition() };
}

test.each([1, 5, 13])(
  'a run of stage %i that is left at any door continues exactly like one without a break',
  async (stage) => {
    const home = await startHome();
    const adventure = Utils.getRootModel('AdventureMgr')!;
    adventure.curr_stage = stage;
    Utils.getRootModel('GuideMgr')!.setFlag('can_battle', 1);
    adventure.startBattle('main', stage);
    const doors = [];
    while (home.ends.length === 0) {
      const door = await playRoom(home, doors.length);
      // Gives the save two frames to reach the storage. The entries go on changing during the run,
      // so each door keeps a copy of its own.
      await home.play.frames(2);
      doors.push({ ...door, storage: { ...home.play.machine.host.store.entries } });
    }
    // Each room must have led to one entry. The last one is the end of the stage, not a door, so
    // the loop below leaves it out.
    expect(doors.length).toBe(run()!.roomList.length);
    for (const [i, { storage, ...left }] of doors.slice(0, -1).entries()) {
      const again = await startHome(storage);
      await resumeRun(again.play);
      // Directly after resuming, even the condition must be as it was left. The result is empty,
      // since the loop above ended with the first result.
      expect({ progress: { ...progress(), result: [] }, condition: condition() }).toEqual(left);
      // Having left at door 0, the player plays room 1 and must arrive with the progress of
      // `doors[1]`. The condition isn't compared here, because the fights in between differ.
      expect((await playRoom(again, i + 1)).progress).toEqual(doors[i + 1]!.progress);
    }
  },
);

/** Players have such runs in their saves, so no key may change. Quantities and levels are encoded. */
const SAVED_RUN = {
  stageIndex: 2,
  stageType: 'main',
  stageRecord: 3,
  currRoomIndex: 4,
  randomSeed: 1767647602,
  heroHp: 332,
  heroId: 'test_hero_1',
  skillTimes: 4,
  buffFlag: { shield: 1 },
  tcoChosenList: ['tco_skill_DodgeUp', 'tco_skill_AttackUp'],
  tcoLevelList: { tco_skill_DodgeUp: 1882, tco_skill_AttackUp: 1929 },
  dropBuffList: [{ id: 'buff', quantity: 1929, params: 'Wbuff_Damage_5' }],
  dropItemList: [{ id: 'coin', quantity: 36415 }],
  specialEventData: {
    chosenBuffList: ['Wbuff_Damage_5'],
    eventInterval: { WeaponTrial_New: 3 },
    experienceData: { skin: 'hero1Experience', weapon: { id: 'sword_EXDragonkiIler_1', level: 3 }, canUseCount: 2 },
  },
  params: { test: 1 },
  activeSkill: {
    skillList: [{ id: 'act_skill_LandNail', level: 5696 }],
    skillPoint: 1,
    skillEnergy: 1282,
    skillPointMax: 10,
  },
  rescueData: [1701, '023e'],
  statisticsData: {
    damageList: [{ damageTag: '普通攻击', realDamage: 20204 }],
    ultSkillTimes: 2,
    killCountList: { normal: 87, elite: 1 },
    killCount: 88,
    totalTime: 62.5,
    reviveTimes: 1,
  },
  skipInitRoom: 0,
  heroFightPoint: 905,
};

test('a run saved by an earlier version of the game is resumed with everything in it', async () => {
  const miniAccount = 'k'.repeat(16);
  // `watched` is added only here and not in `SAVED_RUN`, because it's used up below before the run
  // is saved again.
  const text = JSON.stringify({ ...SAVED_RUN, watched: ['battle_revive'] });
  // The save is found by its key, which starts with the account, and the run is the text in field
  // 4.
  const { play } = await startHome({
    ...AGREED,
    miniAccount,
    [`${miniAccount}_StageMgr`]: JSON.stringify({ 0: 3, 1: 1, 2: 1767647602, 3: 0, 4: text }),
  });
  // The question is left unanswered: the run must be restored by the time it's asked.
  await play.until(() => play.sees('已重新回到战斗'));
  // Has to come before saving. Taking the entry removes it from the run, and the save expected
  // below has none.
  expect(run()!.takeWatched('battle_revive')).toBe(true);
  run()!.saveStageTempData();
  const resumed = JSON.parse(leftRun()!);
  // Encoded differently each time.
  const [skill] = resumed.activeSkill.skillList;
  // Only the skill's level gets a new code, so it's compared decoded, as 2. The other encoded
  // numbers must come back exactly as they were saved.
  skill.level = EncryptUtils.quickDecodeInt(skill.level);
  const activeSkill = { ...SAVED_RUN.activeSkill, skillList: [{ id: 'act_skill_LandNail', level: 2 }] };
  expect(resumed).toEqual({ ...SAVED_RUN, activeSkill });
});
