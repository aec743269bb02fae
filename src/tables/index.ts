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

/** Tables that cells of other tables refer to by name, such as building levels. */
export const namedTables = { ...namedByBase, ...namedByItems, ...equipmentLevelTables };

// Remove the prototype, so that a lookup of "constructor" finds no row.
for (const table of [tables, namedTables, ...Object.values(tables), ...Object.values(namedTables)]) {
  if (!Array.isArray(table)) Object.setPrototypeOf(table, null);
}
