// All data tables of the game, by name.

import { activitiesTables } from './activities';
import { baseNamed, baseTables } from './base';

export const tables = {
  ...activitiesTables,
  ...baseTables,
};

/** Tables that a cell of another table names: building levels, room contents and their like. */
export const namedTables = {
  ...baseNamed,
};
