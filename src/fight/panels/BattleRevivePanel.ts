// Offers to revive the hero for a video or gems before a countdown ends. Accepts only one answer.
import { Define } from '../../core/Define';
import { EncryptUtils } from '../../core/EncryptUtils';
import { GlobalEvent } from '../../core/GlobalEvent';
import { Utils } from '../../core/Utils';
import { type OpenParams, ui } from '../../core/ui';
import type { Need } from '../../engine/component';
import { quadOut, stopTweens, tween } from '../../engine/tween';
import type { Label } from '../../engine/visuals/Label';
import type { ProgressBar } from '../../engine/widgets/ProgressBar';
import { UiComponent } from '../../ui/UiComponent';

/**
 * Runs a countdown in which the player can pay for a revival by video or by items. While a payment
 * is pending the countdown stands still, and a failure lets it go on. The first final answer,
 * revival or giving up, closes the panel and blocks later ones. Giving up is reported after
 * closing, revival before.
 */
interface ReviveParams extends OpenParams {
  reviveCallback?: () => void;
  giveUpCallback?: () => void;
}

const SECONDS = Define.REVIVE_COUNT_DOWN_TIME;
const SCENE = Define.EXTRA_REWARD_SCENE.BATTLE_REVIVE;
const FUNCTION = 'BattleRevive';

export class BattleRevivePanel extends UiComponent {
  countLabel!: Need<Label>;
  countBar!: Need<ProgressBar>;
  /**
   * Also the lock for both buttons: false until the panel has opened, while a payment is pending,
   * and after the answer.
   */
  isCounting = false;
  private secondsLeft = SECONDS;
  private reviveCallback: (() => void) | undefined;
  private giveUpCallback: (() => void) | undefined;
  private chosen: (() => void) | undefined;
  private isAnswered = false;

  get closeCount(): number {
    return this.secondsLeft;
  }

  set closeCount(seconds: number) {
    this.secondsLeft = seconds;
    const shown = String(Math.max(0, Math.floor(seconds)));
    // Compares whole seconds, so the label beats once per number: from 3.01 to 2.99 it does, from
    // 2.6 to 2.5 it doesn't.
    if (shown !== this.countLabel.text) this.beat();
    this.countLabel.text = shown;
    // Runs from 0 at the start to 1 at the end; with half of the time left it is 0.5.
    this.countBar.progress = 1 - seconds / SECONDS;
  }

  override onInit({ reviveCallback, giveUpCallback }: ReviveParams): void {
    this.isCounting = false;
    this.isAnswered = false;
    this.reviveCallback = reviveCallback;
    this.giveUpCallback = giveUpCallback;
    // Closing the panel without an answer counts as giving up.
    this.chosen = giveUpCallback;
    // Uses the setter, so label and bar are reset too.
    this.closeCount = SECONDS;
  }

  override onOpened(): void {
    // The opening itself costs the player no time.
    this.isCounting = true;
    GlobalEvent.emit('ON_VIDEO_BTN_SHOW', SCENE);
    GlobalEvent.emit('FUNCTION_BTN_SHOW', FUNCTION);
  }

  override update(dt: number): void {
    if (!this.isCounting) return;
    this.closeCount -= dt;
    if (this.closeCount <= 0) this.onPressedGiveUp();
  }

  onPressedReviveFree(): void {
    if (!this.isCounting) return;
    // Without this, time could run out during the video, and a second press could start another
    // payment.
    this.isCounting = false;
    const { reviveCallback } = this;
    Utils.getRootModel('ExtraRewardMgr')?.getExtraReward({
      rewardScene: SCENE,
      rewardMode: Define.EXTRA_REWARD_MODE.VIDEO,
      success: () => {
        // A late video may end when the panel is open in another run.
        if (reviveCallback === this.reviveCallback) this.onRevive();
      },
      fail: (reason) => this.goOn(reason),
    });
    GlobalEvent.emit('FUNCTION_BTN_CLICK', FUNCTION);
  }

  onPressedReviveByCost(): void {
    if (!this.isCounting) return;
    this.isCounting = false;
    const prices = Define.BATTLE_REVIVE_COST.map(({ id, quantity }) => ({
      id,
      quantity: EncryptUtils.quickDecodeInt(quantity),
    }));
    // Takes the first price in the list that the player can afford. If there is none, the last one
    // is still tried, so that the failure of `deductItems` supplies the message for `goOn`.
    const price =
      prices.find(({ id, quantity }) => Utils.getRootModel('ItemMgr')!.getItemQuantity(id) >= quantity) ??
      prices.at(-1)!;
    Utils.getRootModel('ItemMgr')!.deductItems(
      [price],
      { success: () => this.onRevive(), fail: (reason) => this.goOn(reason) },
      Define.ITEM_CONSUME_WAY.BATTLE_REVIVE,
    );
  }

  /** Revives before the panel closes, so that the paid revival can't be lost. */
  onRevive(): void {
    if (this.isAnswered) return;
    this.reviveCallback?.();
    // The callback has already run, so `chosen` is cleared; otherwise `onClosed` would report
    // giving up after a revival.
    this.answer(undefined);
  }

  /** Called at the end of the countdown; there is no button. */
  onPressedGiveUp(): void {
    this.answer(this.giveUpCallback);
  }

  override onClosed(): void {
    this.isCounting = false;
    this.chosen?.();
  }

  private beat(): void {
    const { node } = this.countLabel;
    // A beat may still be running when the next begins; two tweens would pull at the same scale.
    stopTweens(node);
    node.scale = 1.25;
    tween(node).to(0.3, { scaleX: 1, scaleY: 1 }, quadOut).start();
  }

  private goOn(reason: string): void {
    ui.showTip(reason);
    // A failure that arrives after the answer must not start the countdown again.
    this.isCounting = !this.isAnswered;
  }

  private answer(chosen: (() => void) | undefined): void {
    if (this.isAnswered) return;
    this.isAnswered = true;
    this.isCounting = false;
    this.chosen = chosen;
    this.closePanel();
  }
}
