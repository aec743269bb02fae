/*
 * Lets simulated players act on what the screen shows and checks how far they get. The first test
 * plays the whole guide through playHour() and then examines both its report and the game that is
 * still loaded. The second skips the guide by setting its flags and watches a single goal.
 */
import { expect, test } from 'vitest';
import { setPlayer } from '../../gallery/samples/parts/samplePlayer';
import { GlobalEvent } from '../../src/core/GlobalEvent';
import { Utils } from '../../src/core/Utils';
import { tables } from '../../src/tables';
import { UiMgr } from '../../src/ui/UiMgr';
import { Newcomer } from '../players/Newcomer';
import { enter, start } from '../start';
import { playHour } from './playHour';

/** Results that the guide leads to, in addition to its flags. */
const DONE = ['equipEquipment:weapon', 'buildLevel:ore-1', 'techLevel:kindWood-auto_cut', 'buildLevel:main-3'];
const WORKSHOP = '22';

test('a player who only follows the screen finishes the guide, and never waits long for something to do', async () => {
  // The rest, line, keeps the failure, problems and errors, which must all be empty.
  const { firstFight, waits, ...line } = await playHour({});
  expect(line).toMatchObject({ failure: '', problems: [], errors: [] });
  const conditions = Utils.getRootModel('GameConditionMgr')!;
  expect(DONE.filter((condition) => !conditions.checkCondition(condition))).toEqual([]);
  expect(firstFight).toBeLessThan(60);
  // The waits are sorted with the longest first, so this limits all of them. The step is printed
  // on failure.
  expect(waits[0]!.seconds, waits[0]!.step).toBeLessThan(40);
});

test('a player who follows his goal starts to make a pickaxe, and leaves the workshop meanwhile', async () => {
  const play = await start({ storage: { yinsi_agree: 'true' } });
  await enter(play, 'main');
  setPlayer({ village: { [WORKSHOP]: { level: 1 } }, goals: [['make_tools', 0, 0]] });
  const guide = Utils.getRootModel('GuideMgr')!;
  for (const { finishFlag } of Object.values(tables.GuideConfig)) if (finishFlag) guide.setFlag(finishFlag, 1);
  GlobalEvent.emit('ON_GUIDE_FINISHED', 'new_guide_build_room');
  const isMaking = () => Utils.getRootModel('NewWorkShopBuildMgr')!.getPickaxeMakeId(WORKSHOP) !== undefined;
  // Both must hold at once: a pickaxe is in the making and its panel is closed.
  await new Newcomer(play).live(() => isMaking() && !UiMgr.isUiOpened('UnitSmallDetailsKeyPanel'), 1);
  expect(play.errors()).toEqual([]);
});
