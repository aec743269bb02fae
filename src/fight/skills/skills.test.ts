/*
 * Runs active skills and ults in a real test battle and checks what a player would notice: points,
 * levels, damage, control and leftovers. Each test starts its own battle through `startSkills`,
 * then acts on the skill manager or the hero and lets battle time pass with `seconds` or `until`.
 * Two helpers make side effects comparable: one takes the names of all nodes in the room's layers,
 * the other records global events in their order. Enemies get huge health, so that they survive
 * and any hit shows as a loss.
 */
import { expect, test } from 'vitest';
import { startTestBattle } from '../../../test/help/testBattle';
import type { GameEvents } from '../../core/events';
import { GlobalEvent } from '../../core/GlobalEvent';
import { director } from '../../engine/director';
import { ActiveSkillConfig } from '../../tables/battle/ActiveSkillConfig';
import { UltSkillConfig } from '../../tables/battle/UltSkillConfig';
import type { RoomMgr } from '../run/RoomMgr';

async function startSkills() {
  const battle = await startTestBattle({ room: 1 });
  const skills = director.root.find('ActiveSkillMgr')!.get('ActiveSkillMgr')!;
  return { ...battle, skills };
}

/**
 * Names of the nodes in each layer of the room. Equal results before and after a skill mean that
 * it has left no node behind.
 */
const layersOf = ({ currRoom }: RoomMgr) =>
  currRoom!.node.children.map(({ children }) => children.map(({ name }) => name));

/**
 * The returned array grows with each event, in the order of emission. It also serves as the
 * listeners' owner.
 */
function listen(names: readonly (keyof GameEvents & string)[]): string[] {
  const events: string[] = [];
  for (const name of names) GlobalEvent.on(name, () => events.push(name), events);
  return events;
}

test('attacks and injuries give energy, and energy gives skill points up to the limit', async () => {
  const { skills } = await startSkills();
  const after = (skillPoint: number, skillEnergy: number, amount: number) => {
    skills.init({ skillPoint, skillEnergy });
    GlobalEvent.emit('ADD_ACTIVE_SKILL_ENERGY', amount);
    return [skills.skillPoint, skills.skillEnergy];
  };
  expect(skills.skillPoint).toBe(2);
  // A point takes 2000 energy: 1500 + 2700 = 4200 gives two points and leaves 200.
  expect(after(3, 1500, 2700)).toEqual([5, 200]);
  expect(after(3, 1500, 499)).toEqual([3, 1999]);
  // Only one point fits below the limit of 10, and the remaining energy is dropped. At the limit,
  // the next case shows, new energy is ignored and the old amount stays.
  expect(after(9, 1500, 2700)).toEqual([10, 0]);
  expect(after(10, 300, 2700)).toEqual([10, 300]);
});

test('each piece of equipment that makes skill points cheaper helps, also the last one', async () => {
  const { skills, hero } = await startSkills();
  const points = [1, 2, 3, 4, 5].map(() => {
    // The buffs add up over the rounds, while `init` resets points and energy. So the results
    // belong to one to five buffs.
    hero.addBuff('Wbuff_FocusSkillEnergy_20');
    skills.init();
    skills.addSkillEnergy(800);
    return skills.skillPoint;
  });
  // The fifth buff still counts: 8 points from 800 energy mean that a point then costs at most
  // 100, but not 0.
  expect(points).toEqual([0, 0, 1, 2, 8]);
});

test('an offer of skills starts with the one that takes a video, and is the same for the same seed', async () => {
  const { skills } = await startSkills();
  const pool = ['act_skill_BoneNail', 'act_skill_MeteoriteRain', 'act_skill_WheelBlade'];
  const draw = (from?: readonly string[]) => {
    // The same seed is set before each draw; otherwise the second draw would continue the random
    // sequence.
    GlobalEvent.emit('BATTLE_RANDOM_SEED_CHANGED', 77);
    return skills.drawOffer(from ?? skills.skillOptions);
  };
  // The unknown id is left out of the offer, and the meteorite rain moves to the front.
  expect(draw([...pool, 'unknown'])).toEqual([pool[1], pool[0], pool[2]]);
  expect(draw()).toEqual(draw());
});

test('a skill picked twice rises to level 2, costs points, and is restored in a resumed run', async () => {
  const { skills, hero, until } = await startSkills();
  const id = 'act_skill_WheelBlade';
  skills.onChosenActiveSkill(id);
  skills.onChosenActiveSkill(id);
  expect([skills.getSkillLevel(id), skills.skillList.length]).toEqual([2, 1]);
  // Three points are more than the two she has: the cast is refused and costs nothing, as the next
  // cast leaves 1 of 2.
  expect(skills.castActiveSkill(id, 3)).toBe(0);
  expect([skills.castActiveSkill(id, 1), skills.skillPoint, hero.state]).toEqual([1, 1, 'active_skill']);
  await until(() => hero.state === 'idle', 3);
  // Through JSON, as in a stored run, so only plain data can carry the level over.
  const saved = JSON.parse(JSON.stringify(skills.getSaveData()));
  // Clears the skills first, so that the level found below can only come from the saved data.
  skills.init();
  expect(skills.getSkillLevel(id)).toBe(0);
  skills.init(saved);
  expect([skills.getSkillLevel(id), skills.skillPoint]).toEqual([2, 1]);
});

const skillIds = Object.entries(ActiveSkillConfig).flatMap(([id, { valid }]) => (valid ? [id] : []));

test.each(skillIds)('%s hits an enemy in front of the hero at each level, and leaves nothing behind', async (id) => {
  const { skills, hero, rooms, place, seconds, until } = await startSkills();
  hero.stopMove();
  hero.setLogicPosition(600, 1300);
  const enemy = await place('enemy_beast_boar', { x: 720, y: 1300 }, { maxHp: 1e9, antiRepel: 1e9, antiStrike: 1e9 });
  const protects = id === 'act_skill_Invincible';
  await seconds(1);
  const before = layersOf(rooms);
  for (const level of [1, 2, 3]) {
    // Adding the skill again raises its level, so it matches `level` in each round.
    skills.addActiveSkill(id);
    skills.addSkillPoint(1);
    enemy.hp = 1e9;
    const works = () => (protects ? hero.isInvincible() : enemy.hp < 1e9);
    // Spells that fall from the sky land at random, and sometimes miss a single enemy.
    for (let casts = 1; !works(); casts++) {
      expect([skills.getSkillLevel(id), skills.castActiveSkill(id, 1)]).toEqual([level, 1]);
      await until(works, 6).catch((missed) => {
        // Up to three misses are forgiven, each with a new point for the next cast. The fourth
        // fails the test.
        if (casts === 4) throw missed;
        skills.addSkillPoint(1);
      });
    }
    // Time for the effects to run out before the layers are compared and the next level begins.
    await seconds(8);
    expect(layersOf(rooms)).toEqual(before);
  }
});

test('the meteorite rain leaves flames, and the fire wave hits an enemy more than once', async () => {
  const { skills, hero, place, seconds } = await startSkills();
  hero.stopMove();
  hero.setLogicPosition(500, 1300);
  const enemy = await place('enemy_beast_boar', { x: 650, y: 1300 }, { maxHp: 1e9, antiRepel: 1e9, antiStrike: 1e9 });
  let flames = 0;
  let hits = 0;
  GlobalEvent.on('ON_ROLE_ATTACK_EFFECT', (_, id) => id === 'skilleffect_fire_damage' && flames++, enemy);
  enemy.onMessage('ON_RECEIVE_DAMAGE', () => hits++, enemy);
  for (const id of ['act_skill_MeteoriteRain', 'act_skill_FireWindblade']) {
    skills.addActiveSkill(id);
    // Starts again for each skill, so the final count belongs to the fire wave alone. `flames`
    // isn't reset.
    hits = 0;
    skills.castActiveSkill(id, 1);
    await seconds(8);
  }
  expect(flames).toBeGreaterThan(14);
  expect(hits).toBeGreaterThan(1);
});

test("on her way out of a room, the hero can't cast or pay for skills", async () => {
  const { skills, hero, rooms } = await startSkills();
  hero.ultSkill = 'hero_ultskill_a1';
  const id = 'act_skill_WheelBlade';
  skills.addActiveSkill(id);
  rooms.state = 'finished';
  const answers = [
    skills.canCastUltSkill(2),
    skills.castUltSkill(2),
    skills.canCastActiveSkill(1),
    skills.castActiveSkill(id, 1),
  ];
  // Both the queries and the casts answer 0, and the two points from the start remain.
  expect([...answers, skills.skillPoint]).toEqual([0, 0, 0, 0, 2]);
});

test.each(Object.keys(UltSkillConfig))(
  '%s pauses the fight only during its cut-in, and hits enemies nearby',
  async (id) => {
    const { skills, hero, rooms, place, seconds, until } = await startSkills();
    hero.stopMove();
    hero.setLogicPosition(300, 1300);
    hero.ultSkill = id;
    const enemy = await place('enemy_beast_boar', { x: 800, y: 1300 }, { maxHp: 1e9, antiRepel: 1e9, antiStrike: 1e9 });
    await seconds(1);
    const before = layersOf(rooms);
    // Listening starts only now, so events from the battle's start don't count.
    const events = listen(['DISABLE_CTRL', 'ON_BATTLE_PAUSE', 'ON_BATTLE_RESUME', 'ULT_SKILL_END', 'ENABLE_CTRL']);
    expect([skills.castUltSkill(2), skills.skillPoint]).toEqual([1, 0]);
    await until(() => hero.state === 'idle' && events.includes('ULT_SKILL_END'), 8);
    // Exactly one pause and one resume, both before the end: the attacks themselves run in battle
    // time.
    expect(events).toEqual(['DISABLE_CTRL', 'ON_BATTLE_PAUSE', 'ON_BATTLE_RESUME', 'ULT_SKILL_END', 'ENABLE_CTRL']);
    expect(enemy.hp).toBeLessThan(1e9);
    await seconds(3);
    expect(layersOf(rooms)).toEqual(before);
  },
);

test('a hero who dies during her ultimate skill has control again after her revival', async () => {
  const { skills, hero, manager, seconds } = await startSkills();
  const events = listen(['DISABLE_CTRL', 'ULT_SKILL_END', 'ENABLE_CTRL']);
  hero.ultSkill = 'hero_ultskill_a1';
  skills.castUltSkill(2);
  await seconds(0.1);
  hero.hp = 0;
  hero.dead();
  // Gives `_update` time to notice that death has replaced the ult's state.
  await seconds(0.1);
  expect(events).toEqual(['DISABLE_CTRL', 'ULT_SKILL_END', 'ENABLE_CTRL']);
  hero.revive();
  await seconds(4);
  // Still three events: the revival neither ends the ult a second time nor leaves the battle
  // paused.
  expect([hero.state, manager.isPause, events.length]).toEqual(['idle', false, 3]);
});
