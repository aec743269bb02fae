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

// A row is found only under its own name, never under "constructor".
for (const table of [tables, namedTables, ...Object.values(tables), ...Object.values(namedTables)]) {
  if (!Array.isArray(table)) Object.setPrototypeOf(table, null);
}
