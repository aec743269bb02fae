// Sends the events of a run without playing it, for tests.
import { BattleResult, StageType } from '../../src/core/GameEnum';
import { GlobalEvent } from '../../src/core/GlobalEvent';
import type { StageEndRecord } from '../../src/fight/types';

const HERO = { heroId: '', heroFightPoint: 0 };

export const passStage = (stageIndex: number) => GlobalEvent.emit('STAGE_PASS', stageIndex, StageType.MAIN, {}, HERO);

/** Ends the run, by default with a win. */
export const endRun = (stageIndex: number, more: Partial<StageEndRecord> = {}) =>
  GlobalEvent.emit('ON_STAGE_END', {
    ...HERO,
    result: BattleResult.SUCCESS,
    stageIndex,
    stageType: StageType.MAIN,
    stageRecord: 0,
    skillTimes: 0,
    totalTime: 0,
    killCount: 0,
    starList: [],
    rescueCount: 0,
    ...more,
  });
