// Tables parsed from CSV text, with simple queries.
import { PlatformService } from './PlatformService';
import { type CsvRow, readCsv } from './readCsv';

type KeyedTable = Record<string, CsvRow>;
type Conditions = Record<string, unknown>;

/**
 * Keeps each table twice: by key for lookups and as an array in the order of the text. Both hold
 * the same row objects, so a change to a row shows in both.
 */
export class QV_ExcelMgr extends PlatformService {
  static Instance: QV_ExcelMgr | undefined;
  protected readonly home = QV_ExcelMgr;
  readonly csvTables = new Map<string, KeyedTable>();
  readonly csvTableForArr = new Map<string, CsvRow[]>();

  addTable(name: string, text: string, replace = false): void {
    if (this.csvTables.has(name) && !replace) return;
    // No prototype, so that a row can have any key.
    const table: KeyedTable = Object.create(null);
    const rows: CsvRow[] = [];
    readCsv(text, (row, keyColumn) => {
      // A repeated key replaces the earlier row here, while the array below keeps both.
      table[row[keyColumn]!] = row;
      rows.push(row);
    });
    this.csvTables.set(name, table);
    this.csvTableForArr.set(name, rows);
  }

  getTable(name: string): KeyedTable | undefined {
    return this.csvTables.get(name);
  }

  getTableArr(name: string): CsvRow[] | undefined {
    return this.csvTableForArr.get(name);
  }

  /** Without `field`, `value` is the row's key. */
  queryOne(name: string, field: string, value: unknown): CsvRow | undefined {
    // Only this lookup by key converts the value, so 10 and "10" find the same row.
    if (!field) return this.getTable(name)?.[String(value)];
    return this.queryOneByCondition(name, { [field]: value });
  }

  queryByID(name: string, key: unknown): CsvRow | undefined {
    return this.queryOne(name, '', key);
  }

  queryAll(name: string, field: string, value: unknown): KeyedTable | undefined {
    return this.queryIn(name, field, [value]);
  }

  queryIn(name: string, field: string, values: readonly unknown[]): KeyedTable | undefined {
    // `includes` compares strictly, so values must be strings: "2" matches a cell, 2 doesn't. An
    // empty field gives undefined, not the whole table.
    return field ? this.select(name, (row) => values.includes(row[field])) : undefined;
  }

  queryByCondition(name: string, conditions?: Conditions): KeyedTable | undefined {
    // An empty conditions object matches every row; missing conditions give undefined.
    return isRecord(conditions) ? this.select(name, (row) => matches(row, conditions)) : undefined;
  }

  queryOneByCondition(name: string, conditions?: Conditions): CsvRow | undefined {
    if (!isRecord(conditions)) return undefined;
    // Searches the keyed table, so rows replaced by a later duplicate aren't found. If several
    // match, the first in key order wins: integer keys ascending, then the others as added.
    return Object.values(this.getTable(name) ?? {}).find((row) => matches(row, conditions));
  }

  private select(name: string, test: (row: CsvRow) => boolean): KeyedTable | undefined {
    const table = this.getTable(name);
    // Builds a new record, but its rows are those of the table itself.
    return table && Object.fromEntries(Object.entries(table).filter(([, row]) => test(row)));
  }
}

/** Strict comparison: a number never matches, because all cells are strings. */
function matches(row: CsvRow, conditions: Conditions): boolean {
  return Object.entries(conditions).every(([field, value]) => row[field] === value);
}

/**
 * Shuts out null and arrays, which `typeof` also reports as objects.
 */
function isRecord(value: unknown): value is Conditions {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}
