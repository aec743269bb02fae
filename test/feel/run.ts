// `npm run feel`: measures how a fight feels, with a simulated player in the first stage or in the given one. Then
// measures frame costs of a crowded room, a full bag and the crafting bench. `npm run feel -- sound` measures the sound
// of three stages instead, or of the given ones.
import { pathToFileURL } from 'node:url';
import { findChromium, NO_CHROMIUM } from '../../tools/chromium.ts';
import { ScriptPage } from '../browser/ScriptPage.ts';
import { buildForNode } from '../buildForNode.ts';
import { type FrameCost, slowestOf, usual } from '../frameCost.ts';
import { inWorkers } from '../inWorkers.ts';
import type { IdleVillage } from '../scripts/idleVillage.ts';
import { holds, type Measured } from './Measure.ts';
import type { FightSounds } from './measureFeel.ts';
import { round, show } from './show.ts';

const [stage = '1', ...more] = process.argv.slice(2);
/** The first stage, a later one, and one in the snow. */
const SOUND_STAGES = ['1', '5', '13'];

/** Maximum number of rounds. Each frame's lowest cost counts, and on a busy machine that takes several rounds. */
const ROUNDS = 8;
const SLOWED = 4;
/** Seconds in real time. */
const SECONDS = 10;

const SMALL = { width: 180, height: 390, sharpness: 1 };

type Judge = (costs: FrameCost[]) => Measured[];

async function showCosts(script: string, judge: Judge, judgeSlowed?: Judge): Promise<void> {
  const page = await ScriptPage.open(script, SMALL);
  try {
    // Warm-up: lets the browser optimise the code.
    await page.result();
    const measure = async (by: Judge) => by(await page.costs(ROUNDS, (costs) => by(costs).every(holds)));
    show(await measure(judge));
    await page.slowDown(SLOWED);
    const slowed = judgeSlowed ? await measure(judgeSlowed) : [];
    const rate = await page.live(SECONDS);
    console.log(`The same with the processor slowed ${SLOWED} times`);
    show([...slowed, { what: 'frames per second', value: rate, unit: '', limit: 59, least: true }]);
  } finally {
    await page.close();
  }
}

/** Median frame cost, script and drawing together. */
const whole = (costs: FrameCost[]) => usual(costs, 'script') + usual(costs, 'drawing');

async function showIdleVillage(): Promise<void> {
  const page = await ScriptPage.open('idleVillage', SMALL);
  try {
    await page.result();
    const { home, fight, drawCalls } = await page.again<IdleVillage>();
    const share = (100 * whole(home)) / whole(fight);
    show([
      { what: 'frame time', value: share, unit: '% of a fight', limit: 10 },
      { what: 'draw calls for hidden nodes', value: drawCalls, unit: '', limit: 0 },
    ]);
  } finally {
    await page.close();
  }
}

const slowest = (costs: FrameCost[], limit: number): Measured => {
  return { what: 'slowest frame in a browser', value: slowestOf(costs), unit: 'ms', limit };
};

const ofCrowd: Judge = (costs) => [
  slowest(costs, 3),
  { what: 'draw calls per frame', value: Math.max(...costs.map(({ drawCalls }) => drawCalls)), unit: '', limit: 12 },
];

const ofList: Judge = (costs) => [
  { what: 'median frame in a browser', value: usual(costs, 'script'), unit: 'ms', limit: 1.5 },
  { what: 'garbage per frame', value: usual(costs, 'garbage') / 1000, unit: 'KB', limit: 300 },
];

async function showSound(stages: readonly string[]): Promise<void> {
  const tasks = stages.map((one) => ({ stage: Number(one) }));
  await inWorkers<{ stage: number }, FightSounds>('test/feel/soundWorker.ts', tasks, (heard, task) => {
    console.log(`Stage ${task.stage}: ${heard.result} after ${round(heard.seconds)} s`);
    show(heard.results);
  });
}

if (stage === 'sound') {
  await showSound(more.length > 0 ? more : SOUND_STAGES);
  process.exit();
}

const file = pathToFileURL(await buildForNode('test/feel/measureFeel.ts')).href;
const feel = (await import(file)) as typeof import('./measureFeel.ts');
const { fight, results, unfair } = await feel.measureFeel(Number(stage));
console.log(`Stage ${stage}: ${fight.result} after ${round(fight.seconds)} s and ${fight.rooms} rooms`);
show(results);
for (const [fault, times] of unfair) console.log(`  hit without enough warning, ${times} times: ${fault}`);

console.log('A hero and 15 enemies, all invincible');
show([
  { what: 'speed without graphics', value: await feel.measureSpeed(), unit: 'x real time', limit: 100, least: true },
]);
if (findChromium()) {
  await showCosts('crowdedFight', ofCrowd, (costs) => [slowest(costs, 1000 / 60)]);
  console.log('A bag with 300 items');
  await showCosts('fullBag', ofList);
  console.log('The same items at the crafting bench');
  await showCosts('fullBench', ofList);
  console.log('The idle village');
  await showIdleVillage();
} else console.log(NO_CHROMIUM);
