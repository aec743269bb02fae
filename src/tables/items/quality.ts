/** The grades that items and equipment of these tables have, from common to rare. */
export const QUALITIES = ['grey', 'green', 'blue', 'purple', 'orange'] as const;

export type Quality = (typeof QUALITIES)[number];
