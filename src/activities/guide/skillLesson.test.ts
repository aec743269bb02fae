import { expect, test } from 'vitest';
import { ActiveSkill } from '../../battle/hud/ActiveSkill';
import { startTestBattle } from '../../battle/testBattle';
import { GlobalEvent } from '../../core/GlobalEvent';
import { director } from '../../engine/director';
import { classesOfActivities } from '../activities.names';

const { GameConditionMgr, GuideMgr } = classesOfActivities;

test('the lesson on skills can be done right after one was cast, and is left out for who knows none', async () => {
  const { get, manager, seconds } = await startTestBattle({ room: 1, managers: { GameConditionMgr, GuideMgr } });
  const guide = get('GuideMgr');
  guide.main_step = 'new_guide_start_battle_useskill';
  GlobalEvent.emit('START_SKILL_GUIDE');
  expect([guide.currGuideId, manager.isPause]).toEqual([undefined, false]);

  const skills = get('ActiveSkillMgr');
  skills.addActiveSkill('act_skill_BoneNail');
  await seconds(0.1);
  const [button] = director.root.getAllBelow(ActiveSkill);
  skills.skillPoint = 1;
  button!.onClickBtn();
  await seconds(0.1);
  expect([button!.canCastSkill(), skills.skillPoint]).toEqual([false, 0]);

  GlobalEvent.emit('START_SKILL_GUIDE');
  button!.onClickBtn();
  await seconds(0.1);
  expect([guide.main_step, manager.isPause]).toEqual(['new_guide_start_battle_4', false]);
});
