// `npm run life`: simulates thirty days of several players and prints a line for each day. Arguments select players and
// days: npm run life -- lazy 7
import { type ChildProcess, fork } from 'node:child_process';
import { buildForNode } from '../buildForNode.ts';
import type { DayLine } from './live.ts';

const DAYS = 30;
const NAMES = ['eager', 'lazy', 'clumsy'];

const words = process.argv.slice(2);
/**
 * The first argument made up of digits alone counts as the days: `lazy 7` gives 7, and `lazy`
 * gives 30.
 */
const days = Number(words.find((word) => /^\d+$/.test(word)) ?? DAYS);
/**
 * Without a known name among the arguments, all three players run. An unknown word is ignored, so
 * a misspelt name on its own starts everyone.
 */
const names = NAMES.filter((name) => words.includes(name) || !words.some((word) => NAMES.includes(word)));

/**
 * Built once before the forks, because all workers run this same file.
 */
const file = await buildForNode('test/life/worker.ts');

function describe(name: string, line: DayLine): string {
  const counts = new Map<string, number>();
  for (const action of line.actions) counts.set(action, (counts.get(action) ?? 0) + 1);
  const actions = [...counts].map(([action, count]) => (count > 1 ? `${action} x${count}` : action)).join(', ');
  const spent = Object.entries(line.spent)
    .sort(([, a], [, b]) => b - a)
    .map(([what, minutes]) => `${what} ${minutes.toFixed(1)}`)
    .join(', ');
  // Repeated problems are printed once per day, and each is cut to 600 characters.
  const rest = [...new Set(line.problems)].map((text) => `\n     ! ${text.slice(0, 600)}`).join('');
  const numbers = `${line.minutes.toFixed(0)} min  tree ${line.tree}  stage ${line.stage}  hero ${line.hero} (${line.strength})  coins ${line.coins} +${line.income}/min  saved ${line.saved}  ${line.seconds.toFixed(0)} s  ${line.heap.toFixed(0)} MB`;
  const blockedPurchases = line.blockedPurchases.map((purchase) => `\n     ${purchase}`).join('');
  return `${name} day ${line.day}: ${line.news.join(', ') || 'nothing new'}; next ${line.goal}${blockedPurchases}\n     ${numbers}\n     wears ${line.worn.join(', ') || 'nothing'}\n     ${actions}\n     minutes: ${spent}${rest}`;
}

function live(name: string): Promise<void> {
  // One process per player, so each has a game and a heap of its own. `--expose-gc` provides the
  // `globalThis.gc` that the simulation calls before it measures the heap; without it, that call
  // is skipped and the figure includes garbage.
  const worker: ChildProcess = fork(file, [name, String(days)], {
    execArgv: ['--enable-source-maps', '--expose-gc'],
  });
  worker.on('message', (line) => console.log(describe(name, line as DayLine)));
  return new Promise((done) =>
    worker.on('exit', (code) => {
      // The other players go on, but the command fails.
      if (code !== 0) process.exitCode = 1;
      done();
    }),
  );
}

// The players run at the same time, so their lines mix; that's why each line starts with the name.
await Promise.all(names.map(live));
