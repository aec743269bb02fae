// For tests: the village with all managers that it asks for something, and no scene.
import { classesOfActivities } from '../../activities/activities.names';
import { classesOfAdventure } from '../../adventure/adventure.names';
import { startTestGame, type TestGame } from '../../data/testGame';
import { named } from '../../engine/names';
import { itemHandlers } from '../../items/handlers';
import { classesOfItems } from '../../items/items.names';
import { Ads } from '../../platform/game/Ads';
import type { RewardCallbacks } from '../../platform/game/RewardCallbacks';
import { tables } from '../../tables';
import { classesOfBase } from '../base.names';

/** Those that were asked for and have not ended; each test ends them as it likes. */
export const videos: Required<RewardCallbacks>[] = [];

class Phone extends Ads {
  override showVideoAd(callbacks: RewardCallbacks): void {
    videos.push(callbacks as Required<RewardCallbacks>);
  }
}

const { ItemMgr, ...keepers } = classesOfItems;
const managers = {
  ItemMgr: [ItemMgr, ...itemHandlers],
  ...keepers,
  ...classesOfAdventure,
  ...classesOfActivities,
  ...classesOfBase,
  ...named({ Ads: Phone }),
};

/** With a time, the game is opened then. */
export async function startVillage(storage: Record<string, string> = {}, now?: number): Promise<TestGame> {
  videos.length = 0;
  return startTestGame({ storage: { ...storage }, ...(now && { now }) }, managers);
}

/** The guide is through with all its lessons. */
export function endGuide(game: TestGame): void {
  for (const { finishFlag } of Object.values(tables.GuideConfig))
    if (finishFlag) game.get('GuideMgr').setFlag(finishFlag, 1);
  game.get('GuideMgr').main_step = '';
}

/** Moves the clock on, and lets what is due happen. */
export async function pass(game: TestGame, seconds: number): Promise<void> {
  game.host.setNow(game.host.now() + seconds * 1000);
  await game.frames(2);
}
