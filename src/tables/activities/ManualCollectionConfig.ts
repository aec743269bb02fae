// Blessings by hand: a tap draws energy from a pool, and enough energy pays coins. The button stays at level 1;
// technologies of the tree of life raise what it pays.

export interface ManualCollectionRow {
  /** Size of the pool, and what flows back every recoverTime seconds. */
  TotalCount: number;
  recoverTime: number;
  recoverCount: number;
  /** Energy of one tap, and energy of one reward. */
  consumeCount: number;
  collectionTotalCount: number;
  reward1: string;
}

export const ManualCollectionConfig: Record<string, ManualCollectionRow> = Object.fromEntries(Array.from({ length: 20 }, (_, i) => [i + 1, { TotalCount: 9000, recoverTime: 1, recoverCount: 5, consumeCount: 15, collectionTotalCount: 15, reward1: `coin|${i + 1}` }]));
