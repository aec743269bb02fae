// All data tables of the game, by name.
import * as activities from './activities';
import * as base from './base';
import * as namedByBase from './base/named';
import * as battle from './battle';
import * as common from './common';
import * as items from './items';
import { equipmentLevelTables } from './items/equipmentLevels';
import * as namedByItems from './items/named';
import * as stage from './stage';

export const tables = { ...activities, ...base, ...battle, ...common, ...stage, ...items };

/** Tables that a cell of another table names: building levels, room contents and their like. */
export const namedTables = { ...namedByBase, ...namedByItems, ...equipmentLevelTables };

// A row is found only under its own name, never under "constructor".
for (const table of [tables, namedTables, ...Object.values(tables), ...Object.values(namedTables)]) {
  if (!Array.isArray(table)) Object.setPrototypeOf(table, null);
}
