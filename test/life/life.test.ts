// Simulates two days; `npm run life` simulates thirty.
import { expect, test } from 'vitest';
import { NO_GOAL } from './goal';
import { habits } from './habits';
import { type DayLine, live } from './live';

/** Minutes of a visit; enough for a fight and all chores. */
const MINUTES = 5;

test.each(habits.filter(({ name }) => name !== 'eager'))(
  'two days of a $name player cause no problems, and each brings something new',
  async (own) => {
    const days: DayLine[] = [];
    for await (const line of live({ ...own, minutes: MINUTES }, 2)) days.push(line);
    expect(days.flatMap(({ problems }) => problems)).toEqual([]);
    expect(days.filter(({ news, goal }) => news.length === 0 || goal === NO_GOAL)).toEqual([]);
    const grown = days.map(({ tree, stage, hero }) => tree + stage + hero);
    expect(days[0]!.stage).toBeGreaterThanOrEqual(1);
    expect(grown[1]).toBeGreaterThan(grown[0]!);
  },
);
