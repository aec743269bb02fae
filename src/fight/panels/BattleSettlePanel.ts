// Result of a run: stars, rewards and rescued folk. The rewards have already been granted; only a video on leaving can
// add coins.
import { Define } from '../../core/Define';
import { BattleResult } from '../../core/GameEnum';
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import { type OpenParams, ui } from '../../core/ui';
import type { Need } from '../../engine/component';
import { input } from '../../engine/input';
import type { Node } from '../../engine/node';
import { stopTweens, tween } from '../../engine/tween';
import type { Label } from '../../engine/visuals/Label';
import type { Particles } from '../../engine/visuals/Particles';
import type { ClipPlayer } from '../../engine/widgets/ClipPlayer';
import type { ItemRow } from '../../ui/rewards/ItemRow';
import { UiComponent } from '../../ui/UiComponent';
import type { BattleSettleStar } from './BattleSettleStar';
import type { BattleSettleStarCondition } from './BattleSettleStarCondition';

interface SettleParams extends OpenParams {
  result?: BattleResult;
  starConditions?: readonly string[];
  starList?: readonly number[];
  rescueCount?: number;
  dropItemList?: readonly ItemRecord[];
}

/** Seconds after a win until the first tile appears, between two tiles, and for all of them at most. */
const TILES = { from: 1.5, apart: 0.06, all: 0.6 };

/**
 * After a win, events in the clip drive the stars through `playStarAnim`, while the tiles run on
 * delays that `popTiles` sets in `onInit`. The two are not linked, so a clip with other timing
 * also needs another `TILES.from`.
 */
export class BattleSettlePanel extends UiComponent {
  animation!: Need<ClipPlayer>;
  winAnim = 'BattleWin';
  loseAnim = 'BattleLose';
  itemListPanel!: Need<ItemRow>;
  /** Sheet with the rewards. */
  shelf!: Need<Node>;
  rescueCountLabel!: Need<Label>;
  spendTimeLabel!: Need<Label>;
  hurtStatisticsBtn!: Need<Node>;
  starItemList!: Need<readonly BattleSettleStar[]>;
  conditionList!: Need<readonly BattleSettleStarCondition[]>;
  /** Nodes that are shown after a win, and after a defeat. */
  wonNodes!: Need<readonly Node[]>;
  lostNodes!: Need<readonly Node[]>;
  /**
   * Kept after `onInit`, because `onPressedContinue` looks up the coins in it.
   */
  dropItemList: readonly ItemRecord[] = [];
  /**
   * Number of stars won, whichever they were; `playStarAnim` lights no star from this index on.
   */
  starCount = 0;
  /** Shown for the third star. */
  confetti!: Need<Particles>;
  /**
   * Set by the first press on continue and cleared only by the next `onInit`, so further presses
   * can't open a second offer.
   */
  private isLeaving = false;

  /**
   * A missing `result` counts as a defeat, and missing lists count as empty.
   */
  override onInit(params: SettleParams): void {
    const { starConditions = [], starList = [], rescueCount = 0, dropItemList = [] } = params;
    const isWon = params.result === BattleResult.SUCCESS;
    this.isLeaving = false;
    this.dropItemList = dropItemList;
    // Pressing the button hides it, so it has to be brought back for each new result.
    this.hurtStatisticsBtn.active = true;
    // Has to run before `popTiles`, which animates the icons of this row.
    this.updateItemList(dropItemList);
    this.rescueCountLabel.text = `x${rescueCount}`;
    // Whole minutes and the seconds left over: 135.8 becomes 135, which is shown as 2'15. Without
    // statistics the time is 0.
    const seconds = Math.floor(this.statistics?.getTotalTime() ?? 0);
    this.spendTimeLabel.text = `${Math.floor(seconds / 60)}'${seconds % 60}`;
    this.confetti.node.active = false;
    for (const node of this.wonNodes) node.active = isWon;
    for (const node of this.lostNodes) node.active = !isWon;
    if (isWon) {
      this.updateStars(starList, starConditions);
      this.popTiles();
    }
    this.animation.play(isWon ? this.winAnim : this.loseAnim);
    const music = Utils.getRootModel('AudioMgr');
    music?.stopBGM();
    // The village comes next.
    music?.prepareBGM('main_bgm');
    input.multiTouch = false;
  }

  updateItemList(items: readonly ItemRecord[]): void {
    this.itemListPanel.show(items);
    this.shelf.active = items.length > 0;
  }

  updateStars(stars: readonly number[], conditions: readonly string[]): void {
    // Counts the entries that aren't 0. For [1, 0, 1] the count is 2, so the first two stars light
    // up, while the first and third conditions are marked as met.
    this.starCount = stars.filter(Boolean).length;
    for (const star of this.starItemList) star.init();
    // A line without an entry of its own is shown as unmet and without text, so nothing remains
    // from an earlier result.
    for (const [i, line] of this.conditionList.entries()) line.init(stars[i] ?? 0, conditions[i] ?? '');
  }

  /** Called by events of the win's clip. Stars light up from the left, whichever were won. */
  playStarAnim(index: number | string): void {
    // The index may arrive as text, hence `Number`. An index at or above the count yields false,
    // and the event is ignored.
    const star = Number(index) < this.starCount && this.starItemList[Number(index)];
    if (!star) return;
    star.playAnim();
    // Only the last star of the list sets off the confetti, so it needs as many stars won as the
    // list holds.
    if (star !== this.starItemList.at(-1)) return;
    this.confetti.node.active = true;
    this.confetti.restart();
  }

  onPressedHurtStatisticsBtn(): void {
    const { hurtStatisticsBtn } = this;
    hurtStatisticsBtn.active = false;
    // Serves both closing and failing, so the button comes back even if the statistics can't be
    // opened.
    const show = () => {
      hurtStatisticsBtn.active = true;
    };
    ui.openPanel('BattleHurtStatisticsPanel', {
      zIndex: this.node.zIndex + 1,
      statisticsList: this.statistics?.getDamageList() ?? [],
      closeCallback: show,
      failCallback: show,
    });
  }

  /**
   * Without coins there is nothing to multiply, and the panel closes at once. Otherwise it stays
   * open below the offer, and cancelling or a failure closes it.
   */
  onPressedContinue(): void {
    if (this.isLeaving) return;
    this.isLeaving = true;
    // Takes the first coin record only; further ones would not be added up.
    const coins = this.dropItemList.find(({ id }) => id === 'coin')?.quantity ?? 0;
    if (coins <= 0) {
      this.closePanel();
      return;
    }
    const multi = Define.BATTLE_SETTLE_EXTRA_REWARD_MULTI;
    ui.openPanel('BattleSettleExtraReward', {
      isUnasked: true,
      zIndex: this.node.zIndex + 1,
      content: `恭喜获得<size=46><color=#AA2200>${multi}倍</c></size>金币奖励福利！`,
      coinCount: coins,
      cancelCallback: () => this.closePanel(),
      confirmCallback: () => this.claimExtraReward(coins),
      failCallback: () => this.closePanel(),
    });
  }

  /**
   * Adds the coins at once and returns a function that shows them. With a multiplier of 3, 20
   * coins add 60. The result panel closes after the reward panel has closed or failed to open.
   */
  claimExtraReward(coins: number): () => void {
    const quantity = coins * Define.BATTLE_SETTLE_EXTRA_REWARD_MULTI;
    const itemList = Utils.getRootModel('ItemMgr')!.addItems([{ id: 'coin', quantity }]);
    const close = () => this.closePanel();
    return () =>
      ui.openPanel('CommonRewardPanel', {
        zIndex: this.node.zIndex + 1,
        itemList,
        closeCallback: close,
        failCallback: close,
      });
  }

  override onClosed(): void {
    // Tiles are reused, even if they have not appeared yet.
    for (const { node } of this.itemListPanel.icons) Object.assign(node, { opacity: 255, scale: 1 });
    this.itemListPanel.clear();
  }

  /**
   * Looked up at each use and possibly undefined, so callers supply a fallback.
   */
  private get statistics() {
    return Utils.fieldMgr('BattleStatistics');
  }

  private popTiles(): void {
    const { icons } = this.itemListPanel;
    // Up to 10 tiles keep the full 0.06 s. With 20 tiles the gap shrinks to 0.6 / 20 = 0.03 s, so
    // the last one appears after 1.5 + 19 * 0.03 = 2.07 s. An empty row gives Infinity here, which
    // `Math.min` discards.
    const apart = Math.min(TILES.apart, TILES.all / icons.length);
    icons.forEach(({ node }, i) => {
      // The scale at rest, read before the tween changes it. A tile at 0.8 starts at 0.4,
      // overshoots to 0.92 and settles at 0.8.
      const size = node.scaleX;
      stopTweens(node);
      node.opacity = 0;
      tween(node)
        .delay(TILES.from + i * apart)
        .set({ opacity: 255, scaleX: size * 0.5, scaleY: size * 0.5 })
        .to(0.1, { scaleX: size * 1.15, scaleY: size * 1.15 })
        .to(0.06, { scaleX: size, scaleY: size })
        .start();
    });
  }
}
