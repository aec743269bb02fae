// Panels of `items` for tests, with their real prefabs, managers and pictures. The test decides when and how videos
// end.
import { classesOfActivities } from '../../src/activities/activities.names';
import { BundleName } from '../../src/core/GameEnum';
import { Utils } from '../../src/core/Utils';
import type { OpenParams } from '../../src/core/ui';
import { registerBundle } from '../../src/engine/bundles';
import type { Component } from '../../src/engine/component';
import { director } from '../../src/engine/director';
import { named } from '../../src/engine/names';
import type { Node } from '../../src/engine/node';
import { itemHandlers } from '../../src/items/handlers';
import { classesOfItems } from '../../src/items/items.names';
import { Ads } from '../../src/platform/game/Ads';
import { AssetMgr } from '../../src/ui/AssetMgr';
import { IconHelper } from '../../src/ui/icons/IconHelper';
import type { RewardCallbacks } from '../../src/ui/rewards/RewardCallbacks';
import { UiMgr } from '../../src/ui/UiMgr';
import { HeadlessMachine } from '../driver/headless';
import { Play } from '../driver/Play';
import { startTestGame, type TestGame } from './testGame';

/**
 * Limits loading to the two bundles that `startPanels` registers.
 */
class TwoBundles extends AssetMgr {
  override nessaseryBundleList = ['start', BundleName.UI];
  override delayLoadBundleList = ['start'];
}

export interface TestPanels extends TestGame {
  play: Play;
  /** Requested videos in order. */
  videos: Required<RewardCallbacks>[];
  /**
   * Resolves half a second of play after the request, with the node named like the panel.
   */
  open(panel: string, params?: OpenParams): Promise<Node>;
  /** Taps the close button of the top panel. */
  close(): Promise<void>;
  /** Name of the panel that was opened last. */
  top(): string | undefined;
}

/**
 * Starts the game with everything the panels need and returns once the icons are loaded. Entries
 * in `managers` replace those with the same name, even Ads or AssetMgr.
 */
export async function startPanels(managers: Record<string, new () => Component> = {}): Promise<TestPanels> {
  const videos: Required<RewardCallbacks>[] = [];
  // Declared inside the function so that each game fills its own list. A requested video stays
  // open until the test calls one of its callbacks.
  class Phone extends Ads {
    override showVideoAd(callbacks: RewardCallbacks): void {
      // The cast only satisfies the compiler; a callback that the caller left out is still
      // missing.
      videos.push(callbacks as Required<RewardCallbacks>);
    }
  }
  // Registered before the game starts, because its first frames already run inside
  // `startTestGame`.
  registerBundle('start', () => import('../../src/content/start'));
  registerBundle('ui', () => import('../../src/content/ui'));
  const { ItemMgr, ...keepers } = classesOfItems;
  const { ExtraRewardMgr, ShopMgr, GotoMgr } = classesOfActivities;
  const others = named({ Ads: Phone, AssetMgr: TwoBundles, IconHelper, ...managers });
  const game = await startTestGame(
    {},
    { ItemMgr: [ItemMgr, ...itemHandlers], ...keepers, ExtraRewardMgr, ShopMgr, GotoMgr, ...others },
  );
  const play = new Play(new HeadlessMachine(game.host));
  // An IconHelper that is missing or still has an empty list keeps this waiting.
  await play.until(() => Utils.getRootModel('IconHelper')?._prefabList.size);
  // Read anew at each call; undefined while no panel is open.
  const top = () => [...UiMgr.currOpenedUiList].at(-1);
  return {
    ...game,
    play,
    videos,
    top,
    async open(panel, params) {
      UiMgr.openPanel(panel, params);
      await play.seconds(0.5);
      return director.root.find(panel)!;
    },
    async close() {
      // Taps the real button, so the panel's own closing code runs. Needs an open panel with a
      // node named BtnClose.
      await play.tap(director.root.find(top()!)!.findDeep('BtnClose')!);
      await play.seconds(0.5);
    },
  };
}
