// Frame costs of the bag with every kind of item.
import { setPlayer } from '../../gallery/samples/parts/samplePlayer';
import { Utils } from '../../src/core/Utils';
import { UiMgr } from '../../src/ui/UiMgr';
import { costOfFrame, type FrameCost } from '../frameCost';
import { enter } from '../start';
import firstFight from './firstFight';
import type { Script } from './Script';

const THINGS = 300;
const FRAMES = 120;

/**
 * Shared by the bag and the crafting bench, which differ only in the panel to open.
 */
export const lookInto = (panel: string): Script<FrameCost[]> => ({
  begin: firstFight.begin,
  async play(play) {
    await enter(play, 'main');
    const kinds = Object.keys(Utils.getRootModel('ConfigMgr')!.getEquipmentAllConfig());
    // Kinds repeat once the list is used up, and quantities run from 1 to 9: entry 8 carries 9,
    // entry 9 carries 1 again.
    setPlayer({ carries: Array.from({ length: THINGS }, (_, i) => [kinds[i % kinds.length]!, 1 + (i % 9)]) });
    UiMgr.openPanel(panel);
    await play.until(() => play.find(panel));
    // Lets the opening pass, so that its frames are not among the measured ones.
    await play.seconds(2);
    const costs: FrameCost[] = [];
    for (let frame = 0; frame < FRAMES; frame++) {
      await play.frames(1);
      costs.push(costOfFrame());
    }
    return costs;
  },
});

export default lookInto('PlayerBagPanel');
