// A level of a building. Row n (from 1) is level n, its prices lead to the next one, and the last row is the highest
// level. Numbers in quotes are texts in every table of this kind.

export interface BuildingLevelRow {
  level: number;
  /** What one collection brings: "item;quantity;seconds". The seconds are only a note, the worker's timing counts. */
  collect?: string;
  fanRonValue: number;
  addPopul?: string;
  upgradeUseResource?: string;
  /** Moss folk who live here; an upgrade needs room for those that the next level adds. */
  upgradeUsePopul?: string;
  upgradeUseTime?: string;
  upgradeCondition?: string;
  repairTime?: string;
  repairUseResource?: string;
  workSpeed?: number;
}
