// For tests: the panels of what the player owns, with their real prefabs, managers and pictures, and a phone whose videos end
// when and how the test says.
import { HeadlessMachine } from '../../test/driver/headless';
import { Play } from '../../test/driver/Play';
import { classesOfActivities } from '../activities/activities.names';
import { AssetMgr } from '../boot/AssetMgr';
import { BundleName } from '../core/GameEnum';
import { Utils } from '../core/Utils';
import type { OpenParams } from '../core/ui';
import { startTestGame, type TestGame } from '../data/testGame';
import { registerBundle } from '../engine/bundles';
import type { Component } from '../engine/component';
import { director } from '../engine/director';
import { named } from '../engine/names';
import type { Node } from '../engine/node';
import { Ads } from '../platform/game/Ads';
import type { RewardCallbacks } from '../platform/game/RewardCallbacks';
import { IconHelper } from '../ui/icons/IconHelper';
import { UiMgr } from '../ui/UiMgr';
import { itemHandlers } from './handlers';
import { classesOfItems } from './items.names';

/**
 * Starts a test game with the item managers and some of the activity ones, and wraps it in helpers
 * that open and close panels by name. startPanels registers the bundles, replaces the video ads by
 * a recorder, starts the game and waits for the icon prefabs before it returns. Panels are opened
 * through UiMgr, but closed by a tap on their button, as a player would do it.
 */
class TwoBundles extends AssetMgr {
  override nessaseryBundleList = ['start', BundleName.UI];
  override delayLoadBundleList = ['start'];
}

export interface TestPanels extends TestGame {
  play: Play;
  /** Those that were asked for, in this order. */
  videos: Required<RewardCallbacks>[];
  open(panel: string, params?: OpenParams): Promise<Node>;
  /** By the close button of whichever lies on top. */
  close(): Promise<void>;
  /** The panel that was opened last. */
  top(): string | undefined;
}

export async function startPanels(managers: Record<string, new () => Component> = {}): Promise<TestPanels> {
  const videos: Required<RewardCallbacks>[] = [];
  class Phone extends Ads {
    /**
     * Nothing is played or answered here. The callbacks wait in the list until the test calls
     * success or fail on them.
     */
    override showVideoAd(callbacks: RewardCallbacks): void {
      videos.push(callbacks as Required<RewardCallbacks>);
    }
  }
  registerBundle('start', () => import('../content/start'));
  registerBundle('ui', () => import('../content/ui'));
  // ItemMgr is taken out because it is passed on in an array together with its handlers; the
  // others go in as they are.
  const { ItemMgr, ...keepers } = classesOfItems;
  const { ExtraRewardMgr, ShopMgr, GotoMgr } = classesOfActivities;
  // The caller's managers come last, so they can replace the ones named before them, such as Ads.
  const others = named({ Ads: Phone, AssetMgr: TwoBundles, IconHelper, ...managers });
  const game = await startTestGame(
    {},
    { ItemMgr: [ItemMgr, ...itemHandlers], ...keepers, ExtraRewardMgr, ShopMgr, GotoMgr, ...others },
  );
  const play = new Play(new HeadlessMachine(game.host));
  // The size is undefined or 0 until prefabs are there, and both keep the wait going.
  await play.until(() => Utils.getRootModel('IconHelper')?._prefabList.size);
  // A function, so that each call sees the current panels; it gives undefined if none is open.
  const top = () => [...UiMgr.currOpenedUiList].at(-1);
  return {
    ...game,
    play,
    videos,
    top,
    async open(panel, params) {
      UiMgr.openPanel(panel, params);
      // Gives the panel time to appear before its node is looked up.
      await play.seconds(0.5);
      return director.root.find(panel)!;
    },
    async close() {
      // Needs an open panel that has a node named BtnClose.
      await play.tap(director.root.find(top()!)!.findDeep('BtnClose')!);
      await play.seconds(0.5);
    },
  };
}
