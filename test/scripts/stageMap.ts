// Frame costs of dragging the stage map from the last stage to the first and back.
import { Utils } from '../../src/core/Utils';
import { screen } from '../../src/engine/screen';
import { UiMgr } from '../../src/ui/UiMgr';
import { costOfFrame, type FrameCost } from '../frameCost';
import { enter } from '../start';
import firstFight from './firstFight';
import type { Script } from './Script';

const LAST = 24;
const PULLS = 7;

export default {
  begin: firstFight.begin,
  async play(play) {
    await enter(play, 'main');
    const adventure = Utils.getRootModel('AdventureMgr')!;
    adventure.curr_stage = LAST;
    // Gives all stages before the last two stars, and a third to those with odd numbers.
    for (let stage = 1; stage < LAST; stage++) adventure.updateStageStarCount('main', stage, [1, 1, stage % 2]);
    UiMgr.openPanel('AdventurePanel');
    await play.until(() => play.find('AdventurePanel'));
    await play.seconds(1);
    const costs: FrameCost[] = [];
    const { frame } = play.machine;
    // A drag runs its frames itself, so the costs are collected inside the machine's frame
    // function. It is wrapped only now, to leave out the opening of the panel.
    play.machine.frame = async (seconds) => {
      await frame.call(play.machine, seconds);
      costs.push(costOfFrame());
    };
    for (const way of [1, -1]) {
      for (let pull = 0; pull < PULLS; pull++) {
        // The first way pulls from 0.2 of the screen's height up to 0.8, the second from 0.8 down
        // to 0.2.
        const from = { x: screen.width * 0.94, y: screen.height * (0.5 - 0.3 * way) };
        await play.drag(from, { x: 0, y: 0.6 * way * screen.height }, 0.2);
        await play.seconds(0.4);
      }
      // Checks that an end of the map was reached; otherwise the costs would describe a map that
      // stood still.
      if (!play.sees(way > 0 ? '森林-1' : '冰原-2')) throw new Error(`The map does not follow: ${play.texts()}`);
    }
    return costs;
  },
} satisfies Script<FrameCost[]>;
