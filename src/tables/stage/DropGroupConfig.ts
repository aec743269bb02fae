// Items that a stage can drop in addition to coins. None yet.

export interface DropGroupRow {
  /** "type|index" of each stage, joined by ";". */
  stageList: string;
  dropTag: string;
  /** Drop tags of the characters whose death triggers a draw, joined by "|". */
  typeList: string;
  dropPool: string;
  loopCount: number;
  /** Chance per draw, out of 100000. */
  dropRate: number;
  addRate: number;
  maxCount: number;
  startDate?: number;
  endDate?: number;
}

export const DropGroupConfig: DropGroupRow[] = [];
