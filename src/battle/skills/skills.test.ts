/*
 * Puts the active-skill manager of a running test battle through its energy arithmetic, its
 * offers, and the learning, casting and saving of skills. Each test gets the manager from
 * `startSkills`, which finds it in the director's tree after the battle has started. Energy and
 * the random seed reach it through global events, while the rest is done by direct calls and read
 * back from its fields.
 */
import { expect, test } from 'vitest';
import { GlobalEvent } from '../../core/GlobalEvent';
import { director } from '../../engine/director';
import { startTestBattle } from '../testBattle';

async function startSkills() {
  const battle = await startTestBattle({ room: 1 });
  const skills = director.root.find('ActiveSkillMgr')!.get('ActiveSkillMgr')!;
  return { ...battle, skills };
}

test('blows and wounds fill up energy, and energy makes points, up to the most that he may hold', async () => {
  const { skills } = await startSkills();
  const after = (skillPoint: number, skillEnergy: number, amount: number) => {
    skills.init({ skillPoint, skillEnergy });
    GlobalEvent.emit('ADD_ACTIVE_SKILL_ENERGY', amount);
    return [skills.skillPoint, skills.skillEnergy];
  };
  // Must come before the first `after`, whose `init` overwrites the points that a new battle
  // begins with.
  expect(skills.skillPoint).toBe(2);
  // A point takes 2000 energy: 1500 + 2700 = 4200 makes two points and leaves 200.
  expect(after(3, 1500, 2700)).toEqual([5, 200]);
  expect(after(3, 1500, 499)).toEqual([3, 1999]);
  // Only one more point fits below the maximum of 10, so the remaining 2200 energy is dropped, not
  // kept.
  expect(after(9, 1500, 2700)).toEqual([10, 0]);
  expect(after(10, 300, 2700)).toEqual([10, 300]);
});

test('an offer begins with the one skill that takes a video, and comes again with the same seed', async () => {
  const { skills } = await startSkills();
  const pool = ['act_skill_BoneNail', 'act_skill_MeteoriteRain', 'act_skill_WheelBlade'];
  const draw = (from?: readonly string[]) => {
    // Seeding before each draw makes two draws comparable; otherwise the second would continue the
    // random sequence.
    GlobalEvent.emit('BATTLE_RANDOM_SEED_CHANGED', 77);
    return skills.drawOffer(from ?? skills.skillOptions);
  };
  expect(draw(pool)).toEqual([pool[1], pool[0], pool[2]]);
  expect(draw()).toEqual(draw());
});

test('a skill is learned once and then rises; it costs points, and a run that goes on still knows it', async () => {
  const { skills, hero, until } = await startSkills();
  const id = 'act_skill_WheelBlade';
  skills.onChosenActiveSkill(id);
  skills.onChosenActiveSkill(id);
  expect([skills.getSkillLevel(id), skills.skillList.length]).toEqual([2, 1]);
  // Three points are asked for and two are held, so the cast returns 0 and spends nothing. The
  // next cast can therefore still pay one and leave one.
  expect(skills.castActiveSkill(id, 3)).toBe(0);
  expect([skills.castActiveSkill(id, 1), skills.skillPoint, hero.state]).toEqual([1, 1, 'active_skill']);
  await until(() => hero.state === 'idle', 3);
  // The round trip through JSON leaves only what a stored save can hold, and shares no objects
  // with the manager that is reset next.
  const saved = JSON.parse(JSON.stringify(skills.getSaveData()));
  skills.init();
  expect(skills.getSkillLevel(id)).toBe(0);
  skills.init(saved);
  expect([skills.getSkillLevel(id), skills.skillPoint]).toEqual([2, 1]);
});
