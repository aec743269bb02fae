// What it costs to enter a stage, or to sweep it.
import type { StageRow } from '../tables/stage/StageConfig';

const USUAL_COST = 5;

export function energyCostOf(row: StageRow | undefined): number {
  return row?.costEnergy || USUAL_COST;
}
