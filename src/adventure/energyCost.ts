// Stamina cost of entering or sweeping a stage.
import type { StageRow } from '../tables/stage/StageConfig';

const USUAL_COST = 5;

export function energyCostOf(row: StageRow | undefined): number {
  return row?.costEnergy || USUAL_COST;
}
