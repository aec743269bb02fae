// The two forms that a data table can have. A module lists its columns once and then a line a row;
// an empty cell (null) is absent from the row, so that code can ask `row.cell === undefined`.

export type Cell = string | number | null;

type Columns<Row> = readonly (keyof Row & string)[];

function toRow<Row>(columns: Columns<Row>, cells: readonly Cell[]): Row {
  const row: Record<string, Cell> = {};
  for (let i = 0; i < columns.length; i++) {
    const cell = cells[i];
    if (cell !== null && cell !== undefined) row[columns[i]!] = cell;
  }
  return row as Row;
}

/** Rows by position from 0. */
export function list<Row>(columns: Columns<Row>, rows: readonly (readonly Cell[])[]): Row[] {
  return rows.map((cells) => toRow(columns, cells));
}

/** Rows by the text in their first column, in the order given. */
export function keyed<Row>(columns: Columns<Row>, rows: readonly (readonly Cell[])[]): Record<string, Row> {
  return Object.fromEntries(rows.map((cells) => [String(cells[0]), toRow(columns, cells)]));
}
