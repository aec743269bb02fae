/*
 * Plays through the life of a goal in a test village: progress, completion, reward, extra reward
 * and the step to the next goal. Game events and changed units drive the goals, and the events
 * they send are collected as short texts and compared in order. The parts build on each other,
 * since they share one game until the end, where a second one starts from its storage.
 */
import { expect, test } from 'vitest';
import { endGuide, startVillage } from '../../../test/help/testVillage';
import { GlobalEvent } from '../../core/GlobalEvent';

test("goals count the player's actions, pay once, and lead to the next goal", async () => {
  let game = await startVillage();
  // Reads `game` at each call, so it follows the switch to the second game.
  const goals = () => game.get('GrowAimMgr');
  const items = () => game.get('ItemMgr');
  const calls: string[] = [];
  for (const event of [
    'NEW_GROW_AIM_ADDED',
    'GROW_AIM_PROGRESS_CHANGED',
    'GROW_AIM_COMPLETE',
    'GROW_AIM_REWARD_CLAIMED',
  ]) {
    // Shortens the names: NEW_GROW_AIM_ADDED for collect_coin is noted as "NEW_ADDED
    // collect_coin".
    GlobalEvent.onText(event, (id) => calls.push(`${event.replace('GROW_AIM_', '')} ${id}`), calls);
  }
  // Returns the notes and empties the list, so each check sees only what happened since the
  // previous one.
  const record = () => calls.splice(0);
  expect([goals().getCurrGrowAimId(), goals().isCurrGrowAimUnlocked(), goals().canClaimCurrGrowAimReward()]).toEqual([
    'collect_coin',
    0,
    0,
  ]);
  expect(goals().claimGrowAimReward('collect_coin')).toBeUndefined();

  // A counted goal.
  GlobalEvent.emit('COLLECT_RESOURCE_SUCCESS');
  // Both events together may cause just one change of progress.
  GlobalEvent.emit('BLESS_SUCCESS');
  expect(record()).toEqual(['PROGRESS_CHANGED collect_coin', 'COMPLETE collect_coin']);

  // The next goal is measured, and already reached when it starts.
  game.get('NewUnitMgr').updateUnit('2', { unit_id: 'kindWoodBuilding1', level: 3, state: 1 });
  // Taken before the claim, so that the difference is the reward alone.
  const coins = items().getItemQuantity('coin');
  expect(goals().claimGrowAimReward('collect_coin')).toEqual([{ id: 'coin', quantity: 100 }]);
  expect(goals().claimGrowAimReward('collect_coin')).toBeUndefined();
  expect([items().getItemQuantity('coin') - coins, record()]).toEqual([
    100,
    [
      'REWARD_CLAIMED collect_coin',
      'PROGRESS_CHANGED upgrade_1_kindWood_2',
      'COMPLETE upgrade_1_kindWood_2',
      'NEW_ADDED upgrade_1_kindWood_2',
    ],
  ]);
  // A reached goal stays reached, and the previous one no longer listens.
  game.get('NewUnitMgr').updateUnit('2', { unit_id: 'kindWoodBuilding1', level: 1 });
  GlobalEvent.emitText('UPDATE_BUILD_LEVEL');
  GlobalEvent.emit('COLLECT_RESOURCE_SUCCESS');
  expect([record(), goals().isCurrGrowAimComplete()]).toEqual([[], 1]);

  // The extra reward can be claimed once, and only after the reward.
  const list = [{ id: 'upgrade_tree_11', progress: 1, reward_state: 0, is_tipped: 0 }];
  goals().setDataByKey('aim_list', list);
  // Refused with 0 while `reward_state` is 0. After both claims the state is 2.
  expect(goals().claimGrowAimExtraReward('upgrade_tree_11')).toBe(0);
  goals().claimGrowAimReward('upgrade_tree_11');
  expect(goals().claimGrowAimExtraReward('upgrade_tree_11')).toEqual([{ id: 'gem', quantity: 110 }]);
  expect(goals().claimGrowAimExtraReward('upgrade_tree_11')).toBe(0);
  expect([goals().isCurrGrowAimRewarded(), goals().getAllGrowAimList().length]).toEqual([2, 1]);

  // A player at the end of a shorter list gets the goals added since.
  goals().setDataByKey('aim_list', [{ id: 'stage_clear_2', progress: 1, reward_state: 1, is_tipped: 1 }], true);
  endGuide(game);
  await game.frames(1);
  // Loading the saved list is what adds the missing goal.
  game = await startVillage(game.storage);
  expect([goals().getCurrGrowAimId(), goals().isUnlock()]).toEqual(['collect_mineral', true]);
});
