// `npm run hours`: simulates the first hour of new players and prints a line for each. One follows the guide; others
// lose their first fights in all combinations, tap at random, or have the game closed at every step. `npm run hours --
// 40`: only 40 players who tap at random.
import { inWorkers } from '../inWorkers.ts';
import type { HourLine, HourTask } from './playHour.ts';

const LONGEST_SHOWN = 3;

const MOMENT = 5;
const NIGHT = 40_000;

const DEFAULT_RANDOM = 10;

const [wanted] = process.argv.slice(2);
const losses = Array.from({ length: 8 }, (_, i) => [1, 2, 3].filter((stage) => i & (1 << (stage - 1))));
const planned = losses.flatMap((loses): HourTask[] => [{ loses }, { loses, away: MOMENT }, { loses, away: NIGHT }]);
const random = Array.from(
  { length: Number(wanted ?? DEFAULT_RANDOM) },
  (_, i): HourTask => ({ seed: i + 1, away: [undefined, MOMENT, NIGHT][i % 3] }),
);
const tasks = wanted ? random : [...planned, ...random];

function nameOf({ loses = [], seed, away }: HourTask): string {
  const parts = [
    loses.length > 0 && `loses in stage ${loses.join(' ')}`,
    seed && `taps at random (seed ${seed})`,
    away && `closed at every step for ${away} s`,
  ];
  return parts.filter(Boolean).join(', ') || 'follows the guide';
}

function describe(task: HourTask, { flags, firstFight, waits, starts, problems, errors, failure }: HourLine): string {
  const minutes = Object.entries(flags).map(
    ([flag, minute]) => `${flag.replace('new_guide_', '')} ${minute.toFixed(1)}`,
  );
  const longest = waits.slice(0, LONGEST_SHOWN).map(({ seconds, step }) => `${seconds.toFixed(0)} s at ${step}`);
  return [
    `${nameOf(task)}: first fight after ${firstFight.toFixed(0)} s, ${starts} starts`,
    `minutes: ${minutes.join(', ')}`,
    `longest waits: ${longest.join(', ')}`,
    ...new Set([...problems, ...errors].map((problem) => `! ${problem}`)),
    failure && `! ${failure}`,
  ]
    .filter(Boolean)
    .join('\n   ');
}

await inWorkers<HourTask, HourLine>('test/hours/worker.ts', tasks, (line, task) => console.log(describe(task, line)));
