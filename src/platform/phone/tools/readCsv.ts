// CSV parser. The first line names the columns; the first column is the key.

export type CsvRow = Record<string, string>;

const DELIMITERS = /[,;\t|^]/;

/** The first delimiter in the header is used for the whole table. Cells in double quotes may contain anything. */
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
      // A delimiter at the end of the text adds an empty last cell.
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
