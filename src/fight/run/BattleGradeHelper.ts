// Stars of a run. Conditions are cells of the stage table: "pass", "time:5" (minutes), "revive:1" (fewer revivals than
// that).
import { BattleResult } from '../../core/GameEnum';

export interface Outcome {
  result: BattleResult;
  /** Seconds. */
  totalTime: number;
  reviveTimes: number;
}

/**
 * Both functions get the number after the colon, which is NaN if the cell has none.
 */
interface Condition {
  holds(outcome: Outcome, limit: number): boolean;
  describe(limit: number): string;
}

const CONDITIONS = new Map<string, Condition>([
  ['pass', { holds: () => true, describe: () => '通关关卡' }],
  [
    'time',
    {
      // The limit itself still counts: "time:5" holds up to 300 seconds. A time of 0 doesn't earn
      // the star.
      holds: ({ totalTime }, minutes) => totalTime > 0 && totalTime <= minutes * 60,
      describe: (minutes) => `${minutes}分钟内通关`,
    },
  ],
  ['revive', { holds: ({ reviveTimes }, limit) => reviveTimes < limit, describe: (limit) => `复活次数小于${limit}` }],
]);

/**
 * Splits "time:5" into the time condition and 5. "pass" has no number and yields NaN, which its
 * condition ignores. An unknown name yields undefined instead of a condition.
 */
function read(text: string | undefined): [condition: Condition | undefined, limit: number] {
  const [name = '', limit = ''] = (text ?? '').split(':');
  return [CONDITIONS.get(name), Number.parseInt(limit, 10)];
}

/** True for a star without a condition. */
export function checkStarCondition(text: string | undefined, outcome: Outcome): boolean {
  // Comes before the check of the result, so a star without a condition is granted even for a lost
  // run.
  if (!text) return true;
  const [condition, limit] = read(text);
  // Other stars need a victory. An unknown condition fails, and so does "revive" without a number,
  // since comparisons with NaN are false.
  return outcome.result === BattleResult.SUCCESS && (condition?.holds(outcome, limit) ?? false);
}

/**
 * Keeps the order of the conditions. A victory after 320 seconds without revival turns "pass",
 * "time:5" and "revive:1" into 1, 0, 1.
 */
export function getBattleGrade(conditions: readonly (string | undefined)[], outcome: Outcome): number[] {
  return conditions.map((text) => (checkStarCondition(text, outcome) ? 1 : 0));
}

/**
 * Empty for a missing or unknown condition.
 */
export function getStarConditionDesc(text: string | undefined): string {
  const [condition, limit] = read(text);
  return condition?.describe(limit) ?? '';
}

export function getStarConditionDescs(conditions: readonly (string | undefined)[]): string[] {
  return conditions.map(getStarConditionDesc);
}
