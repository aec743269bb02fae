// The two forms that a data table can have. A module lists its columns once and then a line a row;
// an empty cell (null) is absent from the row, so that code can ask `row.cell === undefined`.
//
// Tables are made when somebody first looks into them: the start doesn't wait for what only a later scene needs.

export type Cell = string | number | null;

/** A column without a name is the key alone and stays out of the rows. */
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

/** Rows by position from 0. */
export function list<Row>(columns: Columns<Row>, lines: Lines): Row[] {
  return laterList(() => lines().map((cells) => toRow(columns, cells)));
}

/** Rows by the text in their first column, in the order given. */
export function keyed<Row>(columns: Columns<Row>, lines: Lines): Record<string, Row> {
  return later(() => Object.fromEntries(lines().map((cells) => [String(cells[0]), toRow(columns, cells)])));
}

/** For tables that make their rows themselves. */
export const laterList = <Row>(make: () => Row[]): Row[] => later(make, []);

const LOOKS = ['get', 'set', 'has', 'ownKeys', 'getOwnPropertyDescriptor'] as const;

/** The first look of any kind fills the table; from then on it is like any other object. */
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
