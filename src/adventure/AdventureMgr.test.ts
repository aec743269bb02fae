/*
 * Plays finished runs against an `AdventureMgr` in a test game and checks what it keeps: best
 * results, the newest stage, rescued folk, reward claims and sweep times. Each test gets its own
 * manager from `startMap` and then compares what the getters return.
 */
import { expect, test } from 'vitest';
import { startTestGame } from '../../test/help/testGame';
import { endRun, passStage } from '../../test/help/testRun';
import { GlobalEvent } from '../core/GlobalEvent';
import { AdventureMgr } from './AdventureMgr';
import './adventure.names';

async function startMap() {
  const game = await startTestGame({}, { AdventureMgr });
  const map = game.get('AdventureMgr');
  // The order matters: the manager's handlers for the second event already read the loaded
  // progress.
  GlobalEvent.emit('LOAD_ALL_MODULE_DATA');
  GlobalEvent.emit('PLAYER_DATA_LOADED');
  return map;
}

test('a stage keeps its best result, and only the first win of the newest stage unlocks the next', async () => {
  const map = await startMap();
  const opened: number[] = [];
  GlobalEvent.on('ON_STAGE_FIRST_PASS', (_, index) => opened.push(index), opened);
  endRun(1, { starList: [0, 1, 1], stageRecord: 2, rescueCount: 1 });
  // Worse in stars and rooms, so those stay at 2, while the rescues add up to 1 + 2 = 3. The three
  // stars of the "test" run below must not reach the main record.
  endRun(1, { starList: [0, 0, 1], stageRecord: 1, rescueCount: 2 });
  endRun(1, { stageType: 'test', starList: [1, 1, 1] });
  expect(map.getAllMainStageData()[1]).toMatchObject({ star: 2, record: 2, rescue_count: 3 });
  // The first win of 1 opens 2, the second is a replay, 3 is ahead of the newest stage and is
  // ignored, and 2 opens 3.
  for (const index of [1, 1, 3, 2]) passStage(index);
  expect([opened, map.curr_stage, map.isStagePassed('main', 2)]).toEqual([[1, 2], 3, 1]);

  // Stage 8 gets a record although the stages before it have none. The gap is filled with empty
  // records, so stage 3 reads 0 stars.
  map.curr_stage = 9;
  endRun(8, { starList: [1] });
  expect([map.getStageStarCount('main', 8), map.getStageStarCount('main', 3)]).toEqual([1, 0]);
});

test('moss folk wait in rooms that no run has cleared yet', async () => {
  const map = await startMap();
  const rooms = map.ConfigMgr.getStageRoomList(1).map((id) => map.ConfigMgr.getRoomConfig(id)!);
  expect(rooms.filter(({ rescueInfo }) => rescueInfo)).toHaveLength(1);
  expect(map.getWaitRescuePolletCount('main', 1)).toBe(1);
  // Two cleared rooms still leave the cage shut and three open it, so the caged folk sit in the
  // third normal room.
  endRun(1, { stageRecord: 2 });
  expect(map.getWaitRescuePolletCount('main', 1)).toBe(1);
  endRun(1, { stageRecord: 3 });
  expect(map.getWaitRescuePolletCount('main', 1)).toBe(0);
});

test('each won stage pays its reward once, then its extra reward once', async () => {
  const map = await startMap();
  const messages: string[] = [];
  const callbacks = { success: () => messages.push('paid'), fail: (reason: string) => messages.push(reason) };
  map.claimStageReward('main', 1, callbacks);
  passStage(1);
  expect(map.getCanClaimRewardStageCount()).toBe(1);
  // The extra reward is asked for too early here and is refused with the same message as a second
  // claim.
  map.claimStageExtraReward('main', 1, callbacks);
  map.claimStageReward('main', 1, callbacks);
  map.claimStageReward('main', 1, callbacks);
  // Still 1, because the extra reward is open after the first one was taken.
  expect(map.getCanClaimRewardStageCount()).toBe(1);
  map.claimStageExtraReward('main', 1, callbacks);
  map.claimStageExtraReward('main', 1, callbacks);
  expect(messages).toEqual(['尚未通关关卡', '已领取过奖励', 'paid', '已领取过奖励', 'paid', '已领取过奖励']);
  expect(map.getCanClaimRewardStageCount()).toBe(0);
});

test('a sweep takes its normal time, even if the clock was a year ahead at its start', async () => {
  const map = await startMap();
  const now = map.PlatformUtils.getServerTime();
  // Taken as it is, this start would add a year to the time left. The expected start is the
  // current time instead.
  map.setSweepingStartTime('main', 1, now + 365 * 24 * 3600);
  expect(map.getStageSweepingLeftTime('main', 1)).toBe(map.getStageSweepingTotalTime('main', 1));
  expect(map.getStageStartSweepingTime('main', 1)).toBe(now);
});
