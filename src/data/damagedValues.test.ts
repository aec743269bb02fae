// Loads saves with a single absurd value, in the managers most at risk from it.
import { expect, test } from 'vitest';
import { endRun, passStage } from '../../test/help/testRun';
import { startVillage } from '../../test/help/testVillage';
import type { SavedModule } from './SavedModule';

// `as const` keeps the manager names as literal types, which the typed `get` needs.
test.each([
  ['an unknown hero', 'HeroMgr', 'curr_hero', 'nobody'],
  ['a stage number that is too high', 'AdventureMgr', 'curr_stage', 1e14],
  ['a stage number of 0', 'AdventureMgr', 'curr_stage', 0],
  ['a version with decimals', 'ShopMgr', 'module_version', 3.5],
  ['a version that is too low', 'ItemSynthesisMgr', 'module_version', 0],
] as const)(
  'one damaged value resets nothing else, and the damaged text is backed up: %s',
  async (_, name, field, value) => {
    const game = await startVillage();
    // Gives four managers progress of their own, so that a reset of any of them shows up in the
    // checks after the reload.
    game.get('HeroMgr').getHeroData('test_hero_1')!.level = 5;
    passStage(1);
    endRun(1, { starList: [1] });
    game.get('ShopMgr').addVideoTimes('gem_40', 1);
    game.get('ItemSynthesisMgr').unlockRandomFomula(['SWORd_stEEl_1_8']);
    (game.get(name) as SavedModule<Record<string, unknown>>).setDataByKey(field, value);
    game.get('DataMgr').saveAllModuleData();
    // Taken before the reload, because loading may replace the damaged record.
    const damaged = game.storage[`${game.storage.miniAccount}_${name}`];
    const { get, storage, frames } = await startVillage(game.storage);
    await frames(2);
    const known = get('ItemSynthesisMgr').getFormulaList().length;
    const map = get('AdventureMgr');
    expect([get('HeroMgr').getCurrHeroLevel(), get('ShopMgr').getVideoTimesById('gem_40'), known]).toEqual([5, 1, 1]);
    // Also holds where `curr_stage` itself was damaged: with stage 1 passed, 1e14 and 0 both end
    // up as 2.
    expect([map.curr_stage, map.getCanClaimRewardStageCount()]).toEqual([2, 1]);
    // Exactly one backup may exist, with the damaged text unchanged. A second one would mean that
    // another manager was treated as damaged too.
    expect(Object.entries(storage).filter(([key]) => key.includes('-kept'))).toEqual([
      [`${storage.miniAccount}_${name}-kept`, damaged],
    ]);
  },
);
