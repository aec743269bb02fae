// Frame costs of the village while nothing moves, with and without a full-screen panel, compared to a crowded fight.
import { director } from '../../src/engine/director';
import { UiMgr } from '../../src/ui/UiMgr';
import type { Play } from '../driver/Play';
import { costOfFrame, type FrameCost } from '../frameCost';
import { enter } from '../start';
import { fightCrowd, meetCrowd } from './crowdedFight';
import firstFight from './firstFight';
import type { Script } from './Script';

const FRAMES = 60;
const FIGHT = 2;

export interface IdleVillage {
  home: FrameCost[];
  fight: FrameCost[];
  /** Draw calls of a frame in which only hidden nodes have changed. */
  drawCalls: number;
}

export default {
  begin: firstFight.begin,
  async play(play) {
    await enter(play, 'main');
    await play.seconds(1);
    const home = await standStill(play, FRAMES);
    UiMgr.openPanel('ShopPanel');
    await play.seconds(2);
    await standStill(play, 2);
    // If these nodes were still drawn, the change would cause a new picture.
    for (const node of director.root.children) if (node.name === 'scene' || node.name === 'HUD') node.opacity = 200;
    const [{ drawCalls }] = (await standStill(play, 1)) as [FrameCost];
    UiMgr.hideAllUI();
    await play.seconds(1);

    await meetCrowd(play);
    const fight: FrameCost[] = [];
    await fightCrowd(play, FIGHT, () => fight.push(costOfFrame()));
    return { home, fight, drawCalls };
  },
} satisfies Script<IdleVillage>;

async function standStill(play: Play, frames: number): Promise<FrameCost[]> {
  const costs: FrameCost[] = [];
  director.speed = 0;
  for (let i = 0; i < frames; i++) {
    await play.frames(1);
    costs.push(costOfFrame());
  }
  director.speed = 1;
  return costs;
}
