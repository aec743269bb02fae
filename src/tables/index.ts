// All data tables of the game, by name.

import { activitiesTables } from './activities';
import { baseNamed, baseTables } from './base';
import { battleTables } from './battle';
import { commonTables } from './common';
import { itemsNamed, itemsTables } from './items';
import { stageTables } from './stage';

export const tables = {
  ...activitiesTables,
  ...baseTables,
  ...battleTables,
  ...commonTables,
  ...stageTables,
  ...itemsTables,
};

/** Tables that a cell of another table names: building levels, room contents and their like. */
export const namedTables = {
  ...baseNamed,
  ...itemsNamed,
};
