// `npm run stages`: a simulated player plays the main stages, by hand and with auto-battle, and each run prints a line.
// Arguments select stages, ranges, the way of fighting, a player without videos, and the number of runs with different
// random numbers: npm run stages -- 4 13-16 auto thrifty 5x
import { inWorkers } from '../inWorkers.ts';
import type { StageLine, StageTask } from './playStage.ts';

const STAGES = 24;

const words = process.argv.slice(2);
/**
 * Each range becomes one or two numbers: "4" gives [4] and "13-16" gives [13, 16]. A word such as
 * "5x" contains a letter, so it doesn't count as a stage.
 */
const ranges = words.filter((word) => /^[\d-]+$/.test(word)).map((word) => word.split('-').map(Number));
/**
 * Both ends are included. A single number is its own upper end, so [4] matches only stage 4.
 */
const isWanted = (stage: number) => ranges.length === 0 || ranges.some(([a = 0, b = a]) => stage >= a && stage <= b);
/**
 * Naming neither way of fighting selects both, by hand first.
 */
const hows = (['hand', 'auto'] as const).filter((how) => words.includes(how) || !/hand|auto/.test(words.join()));
const times = Number.parseInt(words.find((word) => /^\d+x$/.test(word)) ?? '1', 10);
const upTo = (count: number) => Array.from({ length: count }, (_, i) => i);
/**
 * One task per way of fighting, stage and repetition, in that order. The arguments "4 13-16 auto
 * thrifty 5x" give 5 stages with 5 runs each, so 25 tasks, with `minute` going from 0 to 4 to tell
 * the repetitions apart.
 */
const tasks: StageTask[] = hows.flatMap((how) =>
  upTo(STAGES)
    .map((i) => i + 1)
    .filter(isWanted)
    .flatMap((stage) => upTo(times).map((minute) => ({ stage, how, videos: !words.includes('thrifty'), minute }))),
);

function describe(line: StageLine): string {
  const head = `${String(line.stage).padStart(2)} ${line.how}`;
  // The same error can come many times in a run, so each distinct text is printed once.
  const errors = [...new Set(line.errors)].map((error) => `\n     ! ${error}`).join('');
  // A failed run returns before the statistics, which it may lack.
  if (line.failure) return `${head} ${line.failure.replaceAll('\n', '\n     ')}${errors}`;
  const { time = 0, damage = {}, hurt = {}, pace = [] } = line;
  const dealt = sum(damage);
  return [
    `${head} ${line.result === 'won' ? `won ${'*'.repeat(line.stars ?? 0).padEnd(3)}` : 'LOST   '}`,
    `${String(line.strength).padStart(6)}`,
    `${time.toFixed(0).padStart(4)} s of ${line.seconds?.toFixed(0)} (${pace.join(' ')})`,
    `deaths ${line.deaths}`,
    `deals ${Math.round(dealt / time)}/s: ${shares(damage)}`,
    `takes ${line.hits} hits, ${line.lost}: ${shares(hurt)}`,
    `combo ${line.combo}`,
    `skills ${line.skills}, ultimate ${line.ults}`,
    `coins ${line.coins}${line.paid === line.coins ? '' : `, but paid ${line.paid}`}`,
    `slowest frame ${line.slowestFrame?.toFixed(0)} ms`,
    `added ${line.components} components, ${line.listeners} listeners${errors}`,
  ].join('  ');
}

function sum(parts: Record<string, number>): number {
  return Object.values(parts).reduce((all, one) => all + one, 0);
}

/**
 * Lists the largest share first: { a: 10, b: 30 } becomes "b 75 %, a 25 %". An empty record gives
 * an empty text. Shares are rounded one by one, so they may not add up to 100.
 */
function shares(parts: Record<string, number>): string {
  const whole = sum(parts);
  return Object.entries(parts)
    .sort(([, a], [, b]) => b - a)
    .map(([source, one]) => `${source} ${Math.round((one / whole) * 100)} %`)
    .join(', ');
}

await inWorkers<StageTask, StageLine>('test/stages/worker.ts', tasks, (line) => console.log(describe(line)));
