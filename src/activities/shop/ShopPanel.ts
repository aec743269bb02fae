// Shop: gem offers at the top; below them six items, which change every hour.
import { Define } from '../../core/Define';
import { ItemId, ShopCommodityType } from '../../core/GameEnum';
import { GlobalEvent } from '../../core/GlobalEvent';
import { Utils } from '../../core/Utils';
import type { Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import { watchVideo } from '../../ui/rewards/watchVideo';
import { UiComponent } from '../../ui/UiComponent';
import type { ChangeNumLabel } from '../../ui/widgets/ChangeNumLabel';
import type { TimerLabel } from '../../ui/widgets/TimerLabel';
import { ShopGemItem } from './ShopGemItem';
import { ShopVideoItem } from './ShopVideoItem';

/**
 * Fills the shop panel when it opens: the gem balance, one cell per video offer, the hourly items
 * and a countdown to the next full hour. The offer cells are built in `onInit` and then refresh
 * themselves, while the hourly items are thrown away and rebuilt at each full hour, on the daily
 * reset and after a refresh video. Stock and offers are read from the `ShopMgr` model each time,
 * so the panel keeps no copy. Closing stops the countdown and empties both lists.
 */
const REFRESH = 'ShopRefresh';

export class ShopPanel extends UiComponent {
  videoSpecialPrefab!: Need<() => Node>;
  videoCommodityPrefab!: Need<() => Node>;
  gemCommodityPrefab!: Need<() => Node>;
  videoTipNode!: Need<Node>;
  videoList!: Need<Node>;
  gemList!: Need<Node>;
  cdTimerLabel!: Need<TimerLabel>;
  gemNumLabel!: Need<ChangeNumLabel>;
  seller!: Need<{ wink(): void }>;

  /**
   * `this` is passed as the owner, which is how `offOwner` finds both handlers again in
   * `onDisable`. The daily reset redraws only the hourly items here, because each offer cell
   * listens for it on its own.
   */
  override onEnable(): void {
    GlobalEvent.on('DAILY_RESET', this.showGoods, this);
    GlobalEvent.on('UPDATE_ECONOMIC_VALUE', this.showGems, this);
  }

  override onDisable(): void {
    GlobalEvent.offOwner(this);
  }

  private get shop() {
    return Utils.getRootModel('ShopMgr')!;
  }

  override onInit(): void {
    this.showGems();
    this.showCommodities();
    this.showHour();
  }

  private showGems(): void {
    this.gemNumLabel.setTargetNum(Utils.getRootModel('Economic')!.getResource(ItemId.GEM));
  }

  private showCommodities(): void {
    this.clearCommodities();
    for (const commodity of this.shop.getAllCommodityConfig()) {
      const isTotal = commodity.config.type === ShopCommodityType.TOTAL_VIDEO;
      const cell = isTotal ? this.videoSpecialPrefab() : this.videoCommodityPrefab();
      (isTotal ? this.videoTipNode : this.videoList).attach(cell);
      cell.need(ShopVideoItem).init(commodity);
    }
    GlobalEvent.emit('FUNCTION_BTN_SHOW', REFRESH);
  }

  private clearCommodities(): void {
    this.videoTipNode.destroyChildren();
    this.videoList.destroyChildren();
  }

  private showGoods(): void {
    this.clearGoods();
    // `index` is the position in the whole stock list. Skipped entries still use up a number: if
    // entry 2 is empty, the next cell gets 3, not 2.
    for (const [index, { costStr, itemInfo }] of this.shop.getShopItemList().entries()) {
      if (!costStr || !itemInfo) continue;
      const item = this.gemList.attach(this.gemCommodityPrefab()).need(ShopGemItem);
      item.bought = () => this.seller.wink();
      item.init({ index, costStr, itemInfo });
    }
  }

  private clearGoods(): void {
    // Has to come before the children are destroyed, since the cells are found by searching below
    // `gemList`.
    for (const item of this.gemList.getAllBelow(ShopGemItem)) item.giveBack();
    this.gemList.destroyChildren();
  }

  /** Shows the current items, and again at every full hour. */
  private showHour(): void {
    // Comes before `showGoods`, which draws whatever stock the model holds at that moment.
    this.shop.checkConmodityRefresh();
    this.showGoods();
    const now = Utils.getRootModel('PlatformUtils')!.getDateTime();
    // Seconds to the next full hour. At 14:20:15 this is 60 * 39 + 45 = 2385, and at exactly
    // 14:00:00 it is 3600. The result is at least 1, so the timer never starts with nothing left.
    const left = 60 * (59 - now.getMinutes()) + (60 - now.getSeconds());
    // Each run starts the countdown for the next one, so the chain lasts until `stopTimer` in
    // `onClosed`.
    this.cdTimerLabel.startTimer(left, () => this.showHour());
  }

  /** Refreshes the items even if the panel is closed when the video ends. */
  onPressedRefreshBtn(): void {
    watchVideo(Define.EXTRA_REWARD_SCENE.SHOP_REFRESH, () => {
      this.shop.refreshCommodity();
      Utils.showTip('物资已刷新');
      if (this.running) this.showGoods();
    });
    GlobalEvent.emit('FUNCTION_BTN_CLICK', REFRESH);
  }

  override onClosed(): void {
    // A countdown left running would call `showHour` and fill the list again that is emptied here.
    this.cdTimerLabel.stopTimer();
    this.clearCommodities();
    this.clearGoods();
  }
}
