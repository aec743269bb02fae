// Village for tests, with all managers it needs but without a scene.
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

/** Requested videos that haven't ended; tests end them. */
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

/** `now`: time of the start. */
export async function startVillage(storage: Record<string, string> = {}, now?: number): Promise<TestGame> {
  videos.length = 0;
  return startTestGame({ storage: { ...storage }, ...(now && { now }) }, managers);
}

export function endGuide(game: TestGame): void {
  for (const { finishFlag } of Object.values(tables.GuideConfig))
    if (finishFlag) game.get('GuideMgr').setFlag(finishFlag, 1);
  game.get('GuideMgr').main_step = '';
}

/** Moves the clock forward and runs what is due. */
export async function pass(game: TestGame, seconds: number): Promise<void> {
  game.host.setNow(game.host.now() + seconds * 1000);
  await game.frames(2);
}
