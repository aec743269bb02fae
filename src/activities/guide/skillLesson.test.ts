/*
 * Checks when START_SKILL_GUIDE opens the skill lesson in a running battle, and that the battle is
 * paused only while the lesson lasts. Both tests share a setup that puts the guide at the lesson's
 * step; they then give the hero a skill, let time pass and read the guide's step together with the
 * pause.
 */
import { expect, test } from 'vitest';
import { startTestBattle } from '../../../test/help/testBattle';
import { GlobalEvent } from '../../core/GlobalEvent';
import { director } from '../../engine/director';
import type { Hero } from '../../fight/fighters/hero/Hero';
import { ActiveSkill } from '../../fight/hud/ActiveSkill';
import { classesOfActivities } from '../activities.names';

const { GameConditionMgr, GuideMgr } = classesOfActivities;

async function startBeforeLesson() {
  const battle = await startTestBattle({ room: 1, managers: { GameConditionMgr, GuideMgr } });
  const guide = battle.get('GuideMgr');
  guide.main_step = 'new_guide_start_battle_useskill';
  // Returns the state right after the event, so a test can try once without a skill and again with
  // one.
  const lesson = () => {
    GlobalEvent.emit('START_SKILL_GUIDE');
    return [guide.currGuideId, battle.manager.isPause];
  };
  return { ...battle, guide, lesson, skills: battle.get('ActiveSkillMgr') };
}

test('the skill lesson starts only when the player has a skill, and a cast finishes it', async () => {
  const { guide, lesson, skills, manager, seconds } = await startBeforeLesson();
  expect(lesson()).toEqual([undefined, false]);
  skills.addActiveSkill('act_skill_BoneNail');
  skills.skillPoint = 0;
  await seconds(0.1);
  expect(lesson()).toEqual(['new_guide_start_battle_useskill', true]);
  director.root.getAllBelow(ActiveSkill)[0]!.onClickBtn();
  await seconds(0.1);
  // The cast has to do both: move the guide on and let the battle continue.
  expect([guide.main_step, manager.isPause]).toEqual(['new_guide_start_battle_4', false]);
});

test("a player who has just cast a skill gets no skill lesson, and the ultimate skill isn't interrupted", async () => {
  const { lesson, skills, hero, seconds } = await startBeforeLesson();
  skills.addActiveSkill('act_skill_BoneNail');
  (hero as Hero).ultSkill = 'hero_ultskill_a2';
  await seconds(0.5);
  (hero as Hero).castUltSkill();
  await seconds(0.1);
  // `lesson()` runs before `hero.state` is read, so 'ult' shows that the event left the cast
  // going.
  expect([...lesson(), hero.state]).toEqual([undefined, false, 'ult']);
});
