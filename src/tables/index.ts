// All data tables of the game, by name.

import { activitiesTables } from './activities';
import { baseNamed, baseTables } from './base';
import { battleTables } from './battle';
import { commonTables } from './common';

export const tables = {
  ...activitiesTables,
  ...baseTables,
  ...battleTables,
  ...commonTables,
};

/** Tables that a cell of another table names: building levels, room contents and their like. */
export const namedTables = {
  ...baseNamed,
};
