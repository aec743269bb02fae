// The two formats of data tables. A module lists the columns once, followed by one line per row. Empty cells (null) are
// omitted from the row, so that code can test `row.cell === undefined`.
//
// Tables are created on first access, so that the start doesn't wait for tables of later scenes.

export type Cell = string | number | null;

/** A column without a name holds the key and is omitted from the rows. */
type Columns<Row> = readonly ((keyof Row & string) | '')[];
type Lines = () => readonly (readonly Cell[])[];

function toRow<Row>(columns: Columns<Row>, cells: readonly Cell[]): Row {
  const row: Record<string, Cell> = {};
  columns.forEach((column, i) => {
    const cell = cells[i];
    if (column && cell !== null && cell !== undefined) row[column] = cell;
  });
  return row as Row;
}

export function list<Row>(columns: Columns<Row>, lines: Lines): Row[] {
  return laterList(() => lines().map((cells) => toRow(columns, cells)));
}

/** Rows by the text in the first column, in the given order. */
export function keyed<Row>(columns: Columns<Row>, lines: Lines): Record<string, Row> {
  return later(() => Object.fromEntries(lines().map((cells) => [String(cells[0]), toRow(columns, cells)])));
}

/** For tables that generate their rows. */
export const laterList = <Row>(make: () => Row[]): Row[] => later(make, []);

const LOOKS = ['get', 'set', 'has', 'ownKeys', 'getOwnPropertyDescriptor'] as const;

/** Proxy that creates the table on first access and then behaves like a normal object. */
export function later<T extends object>(make: () => T, table = {} as T): T {
  const handler: ProxyHandler<T> = {};
  for (const look of LOOKS) {
    handler[look] = (...args: unknown[]) => {
      Object.assign(table, make());
      for (const done of LOOKS) delete handler[done];
      return (Reflect[look] as (...args: unknown[]) => never)(...args);
    };
  }
  return new Proxy(table, handler);
}
