// For tests of tables: checks that no rows or cells got lost, while new ones are allowed.

type Counts = Readonly<Record<string, number>>;

/** Number of rows in a table, and of rows with a value in each column. */
export function filled(table: object): Counts {
  const rows = Object.values(table);
  const counts: Record<string, number> = { rows: rows.length };
  for (const row of rows) for (const column of Object.keys(row)) counts[column] = (counts[column] ?? 0) + 1;
  return counts;
}

/** Lists counts below their minimum, as "crit: 3 of 5". */
export const lost = (counts: Counts, least: Counts): string[] =>
  Object.entries(least).flatMap(([name, count]) =>
    (counts[name] ?? 0) < count ? [`${name}: ${counts[name] ?? 0} of ${count}`] : [],
  );
