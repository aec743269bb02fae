// The map of all stages under a thumb, from the last stage down to the first and up again: what its frames cost. The same
// way is gone again while some of its frames have been slow each time, since others may keep the processor busy.
import { Utils } from '../../src/core/Utils';
import { screen } from '../../src/engine/screen';
import { UiMgr } from '../../src/ui/UiMgr';
import { enter } from '../start';
import firstFight from './firstFight';
import type { Script } from './Script';

const LAST = 24;
const PULLS = 7;
const MOST_ROUNDS = 10;
/** Milliseconds of script. */
export const SLOW = 3;

export interface MapCost {
  /** Of each frame in its best round. */
  scripts: number[];
  drawCalls: number;
  /** Bytes that a usual frame leaves to be collected. */
  garbage: number;
}

/** Only some browsers tell. */
const heap = () => (performance as unknown as { memory: { usedJSHeapSize: number } }).memory.usedJSHeapSize;

export default {
  begin: firstFight.begin,
  async play(play) {
    await play.until(() => play.texts().length > 0);
    await enter(play, 'main');
    const adventure = Utils.getRootModel('AdventureMgr')!;
    adventure.curr_stage = LAST;
    for (let stage = 1; stage < LAST; stage++) adventure.updateStageStarCount('main', stage, [1, 1, stage % 2]);
    UiMgr.openPanel('AdventurePanel');
    await play.until(() => play.find('AdventurePanel'));
    await play.seconds(1);
    const scripts: number[] = [];
    let drawCalls = 0;
    let garbage: number[] = [];
    let at = 0;
    const { frame } = play.machine;
    play.machine.frame = async (seconds) => {
      const before = heap();
      await frame.call(play.machine, seconds);
      garbage.push(heap() - before);
      const cost = globalThis.lastFrameCost!();
      scripts[at] = Math.min(scripts[at] ?? cost.script, cost.script);
      drawCalls = Math.max(drawCalls, cost.drawCalls);
      at++;
    };
    for (let round = 0; round < MOST_ROUNDS && (round === 0 || Math.max(...scripts) > SLOW); round++) {
      at = 0;
      garbage = [];
      for (const way of [1, -1]) {
        for (let pull = 0; pull < PULLS; pull++) {
          const from = { x: screen.width * 0.94, y: screen.height * (0.5 - 0.3 * way) };
          await play.drag(from, { x: 0, y: 0.6 * way * screen.height }, 0.2);
          await play.seconds(0.4);
        }
        if (!play.sees(way > 0 ? '森林-1' : '冰原-2')) throw new Error(`The map does not follow: ${play.texts()}`);
      }
    }
    return { scripts, drawCalls, garbage: garbage.sort((a, b) => a - b)[garbage.length >> 1]! };
  },
} satisfies Script<MapCost>;
