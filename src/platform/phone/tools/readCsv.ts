// Reads tables of comma-separated text. The first line names the columns, the first column names the rows.

export type CsvRow = Record<string, string>;

const DELIMITERS = /[,;\t|^]/;

/** Whichever delimiter stands first in the header is the table's; cells in double quotes may hold anything. */
export function readCsv(text: string, onRow: (row: CsvRow, keyColumn: string) => void): void {
  const delimiter = DELIMITERS.exec(text.split(/\r\n|\r|\n/, 1)[0]!)?.[0] ?? ',';
  const [header = [], ...lines] = toLines(text.replace(/^\uFEFF/, ''), delimiter);
  for (const cells of lines) {
    const row: CsvRow = {};
    header.forEach((column, i) => {
      row[column] = cells[i] ?? '';
    });
    onRow(row, header[0]!);
  }
}

function toLines(text: string, delimiter: string): string[][] {
  const lines: string[][] = [];
  let cells: string[] = [];
  const plainText = `[^\\r\\n\\${delimiter}]*`;
  const cell = new RegExp(`"((?:[^"]|"")*)"${plainText}|(${plainText})`, 'y');
  while (cell.lastIndex < text.length) {
    const [, quoted, plain = ''] = cell.exec(text)!;
    cells.push(quoted?.replaceAll('""', '"') ?? plain);
    let next = cell.lastIndex;
    if (text[next] === delimiter) {
      cell.lastIndex = next + 1;
      // A delimiter at the very end leaves one more cell, an empty one.
      if (cell.lastIndex === text.length) cells.push('');
      continue;
    }
    next += text.startsWith('\r\n', next) ? 2 : 1;
    if (cells.length > 1 || cells[0] !== '') lines.push(cells);
    cells = [];
    cell.lastIndex = next;
  }
  if (cells.length > 0) lines.push(cells);
  return lines;
}
