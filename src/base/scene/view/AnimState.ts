/**
 * What a building's figure is showing, as numbers with a matching type.
 */
export const AnimState = { none: 0, idle: 1, build: 2, upgrade: 3, worn: 4, repair: 5, work: 6 } as const;
export type AnimState = (typeof AnimState)[keyof typeof AnimState];
