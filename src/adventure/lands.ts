/** The lands of the main stages, each with its last stage. */
export const LANDS = [
  { land: 'forest', last: 4 },
  { land: 'swamp', last: 12 },
  { land: 'snow', last: 22 },
  { land: 'ice', last: 24 },
] as const;

export type Land = (typeof LANDS)[number]['land'];

export const landOfStage = (stage: number): Land => LANDS.find(({ last }) => stage <= last)?.land ?? 'ice';
