// For tests: the village with all managers that it asks for something, and no scene.
import { classesOfActivities } from '../../src/activities/activities.names';
import { classesOfAdventure } from '../../src/adventure/adventure.names';
import { classesOfBase } from '../../src/base/base.names';
import { named } from '../../src/engine/names';
import { itemHandlers } from '../../src/items/handlers';
import { classesOfItems } from '../../src/items/items.names';
import { Ads } from '../../src/platform/game/Ads';
import { tables } from '../../src/tables';
import type { RewardCallbacks } from '../../src/ui/rewards/RewardCallbacks';
import { startTestGame, type TestGame } from './testGame';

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
