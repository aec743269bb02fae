// Levels of the mine. Unused, because the mine stays at level 1.

export interface MineUnitRow {
  mineLevel: number;
  completeTime: number;
  yield: number;
  reward1: string;
  reward2?: string;
  reward3?: string;
}

/** Ores and their share of the yield in percent. */
const shares = [{ reward1: 'mineral1:100' }, { reward1: 'mineral1:50', reward2: 'mineral2:50' }, { reward1: 'mineral1:25', reward2: 'mineral2:25', reward3: 'mineral3:50' }];

export const MineUnitConfig: MineUnitRow[] = Array.from({ length: 7 }, (_, i) => ({
  mineLevel: i + 1,
  completeTime: 50,
  yield: 30 + 10 * i,
  ...shares[Math.min(i, 2)]!,
}));
