/** Qualities of items and equipment, from common to rare. */
export const QUALITIES = ['grey', 'green', 'blue', 'purple', 'orange'] as const;

export type Quality = (typeof QUALITIES)[number];
