// Measures how many times faster than real time the busy scene runs without drawing.
import { director } from '../src/engine/director';
import { FRAME, HeadlessHost } from '../src/engine/host/headless';
import { setHost } from '../src/engine/host/host';
import type { Picture } from '../src/engine/pictures';
import { busyBattle } from './busyBattle';

const FRAMES = 3000;
const ROUNDS = 9;

/**
 * Builds the scene once and plays all rounds in it, so each round goes on where the last one
 * stopped. Gives one speed per round.
 */
export async function headlessSpeed(): Promise<number[]> {
  const host = new HeadlessHost();
  setHost(host);
  director.run(() => {
    const sheet = { url: '', width: 64, height: 64 };
    const flyer: Picture = { name: 'flyer', width: 24, height: 24, anchorX: 0.5, anchorY: 0.5, sheet, x: 0, y: 0 };
    director.root.attachAll(busyBattle(flyer));
  });
  const play = async () => {
    const start = performance.now();
    for (let i = 0; i < FRAMES; i++) await host.frame();
    // Played milliseconds divided by real ones: 50 s of the scene in a quarter of a second would
    // give 200.
    return (FRAMES * FRAME * 1000) / (performance.now() - start);
  };
  // The first round is thrown away, because the engine that runs the script is still compiling the
  // code then.
  await play();
  const speeds: number[] = [];
  for (let i = 0; i < ROUNDS; i++) speeds.push(await play());
  return speeds;
}
