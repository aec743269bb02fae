// For tests. Tables grow, so they are only asked whether something has got lost.

type Counts = Readonly<Record<string, number>>;

/** How many rows a table has, and how many of them have each of the columns. */
export function filled(table: object): Counts {
  const rows = Object.values(table);
  const counts: Record<string, number> = { rows: rows.length };
  for (const row of rows) for (const column of Object.keys(row)) counts[column] = (counts[column] ?? 0) + 1;
  return counts;
}

/** "crit: 3 of 5" */
export const lost = (counts: Counts, least: Counts): string[] =>
  Object.entries(least).flatMap(([name, count]) =>
    (counts[name] ?? 0) < count ? [`${name}: ${counts[name] ?? 0} of ${count}`] : [],
  );
