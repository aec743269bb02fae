// `npm run feel`: how a fight feels, in numbers. A simulated person plays a stage, the first one unless another is named.
import { createServer } from 'vite';
import { holds, type Measured } from './Measure.ts';

const [stage = '1'] = process.argv.slice(2);

const server = await createServer({
  logLevel: 'error',
  appType: 'custom',
  server: { middlewareMode: true, hmr: false, ws: false, watch: null },
});
const module = (await server.ssrLoadModule('/test/feel/measureFeel.ts')) as typeof import('./measureFeel.ts');
const { fight, results, unfair } = await module.measureFeel(Number(stage));
await server.close();

const round = (value: number) => String(Math.round(value * 100) / 100);

function line(one: Measured): string {
  const { what, value, unit, limit, least } = one;
  const bound = `${least ? 'at least' : 'at most'} ${limit}`;
  return `${holds(one) ? '  ' : '! '}${what.padEnd(44)}${`${round(value)} ${unit}`.padEnd(10)}${bound}`;
}

console.log(`Stage ${stage}: ${fight.result} after ${round(fight.seconds)} s and ${fight.rooms} rooms`);
for (const one of results) console.log(line(one));
for (const [fault, times] of unfair) console.log(`  unfair ${times} times: ${fault}`);
