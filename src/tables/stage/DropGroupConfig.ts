// Items that a stage can drop on top of its coins. No stage has any yet.

export interface DropGroupRow {
  /** Stages joined by ";", each a stage type and a stage index joined by "|". */
  stageList: string;
  dropTag: string;
  /** Drop tags of the characters whose death rolls this group, joined by "|". */
  typeList: string;
  dropPool: string;
  loopCount: number;
  /** Chance of one roll, of 100000. */
  dropRate: number;
  addRate: number;
  maxCount: number;
  startDate?: number;
  endDate?: number;
}

export const DropGroupConfig: DropGroupRow[] = [];
