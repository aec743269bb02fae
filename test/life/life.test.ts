// Two days with the game; `npm run life` lives thirty.
import { expect, test } from 'vitest';
import { habits } from './habits';
import { type DayLine, live } from './live';

test.each(habits.filter(({ name }) => name !== 'eager'))(
  'two days of a $name player pass without a complaint',
  async (own) => {
    const days: DayLine[] = [];
    for await (const line of live(own, 2)) days.push(line);
    expect(days.flatMap(({ troubles }) => troubles)).toEqual([]);
    const grown = days.map(({ tree, stage, hero }) => tree + stage + hero);
    expect(days[0]!.stage).toBeGreaterThanOrEqual(1);
    expect(grown[1]).toBeGreaterThan(grown[0]!);
  },
  300_000,
);
