// Level of a building. Row n (from 1) is level n and holds the price of level n + 1; the last row is the level cap.
// Some numbers are strings in all tables of this type.

export interface BuildingLevelRow {
  level: number;
  /**
   * Yield of one collection: "item;quantity;seconds". The seconds are only informative; the worker's timing applies.
   */
  collect?: string;
  fanRonValue: number;
  addPopul?: string;
  upgradeUseResource?: string;
  /** Number of moss folk who live here. An upgrade needs room for those that the next level adds. */
  upgradeUsePopul?: string;
  upgradeUseTime?: string;
  upgradeCondition?: string;
  repairTime?: string;
  repairUseResource?: string;
  workSpeed?: number;
}
