// Manual blessings: a tap draws energy from a pool, and enough energy pays out coins. The button stays at level 1;
// technologies of the tree of life raise the payout.

export interface ManualCollectionRow {
  /** Size of the pool, and the energy that it regains every `recoverTime` seconds. */
  TotalCount: number;
  recoverTime: number;
  recoverCount: number;
  /** Energy per tap and energy per reward. */
  consumeCount: number;
  collectionTotalCount: number;
  reward1: string;
}

export const ManualCollectionConfig: Record<string, ManualCollectionRow> = Object.fromEntries(Array.from({ length: 20 }, (_, i) => [i + 1, { TotalCount: 9000, recoverTime: 1, recoverCount: 5, consumeCount: 15, collectionTotalCount: 15, reward1: `coin|${i + 1}` }]));
