// Chest panel: shows one of the two chests, opens it for a video or with keys, and plays the animation.
import { Define } from '../../core/Define';
import { ItemId } from '../../core/GameEnum';
import { GlobalEvent } from '../../core/GlobalEvent';
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import type { Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { ClipPlayer } from '../../engine/widgets/ClipPlayer';
import type { Callbacks } from '../../items/types';
import { UiComponent } from '../../ui/UiComponent';
import type { ChestLoot } from './ChestLoot';
import type { FreeButton } from './FreeButton';
import type { KeyButton } from './KeyButton';
import type { ChestType, DrawMode } from './TreasureBoxMgr';

const Clips = {
  idle: 'TreasureBoxPanel_chest_init',
  in: 'TreasureBoxPanel_chest_in',
  open: 'TreasureBoxPanel_chest_open',
};

const CHESTS = {
  normal: { key: ItemId.boxKey, picture: 'common/key', scene: Define.EXTRA_REWARD_SCENE.NORMAL_BOX },
  super: { key: ItemId.superBoxKey, picture: 'common/key2', scene: Define.EXTRA_REWARD_SCENE.RARE_BOX },
} as const;

const OTHER = { normal: 'super', super: 'normal' } as const;

/**
 * Two fields drive the panel: `chestType` decides what the buttons show and open, and
 * `isAnimationOver` what a tap on the mask does. An opening goes through the manager, whose
 * `success` starts the animation; the mask then takes all taps until the items are collected, and
 * playInitAnim() brings the buttons back.
 */
export class TreasureBoxPanel extends UiComponent {
  animation!: Need<ClipPlayer>;
  /** Background in the colours of the current chest. */
  background!: Need<{ dress(type: ChestType): void }>;
  itemList!: Need<ChestLoot>;
  /** Buttons and texts, hidden during the opening animation. */
  switchBtnGroup!: Need<Node>;
  /** Catches taps during the opening animation. */
  animMask!: Need<Node>;
  arrowLeft!: Need<Node>;
  arrowRight!: Need<Node>;
  /** Red dots on the arrows: the other chest can be opened. */
  arrowRedPoints!: Need<readonly Node[]>;
  freeButton!: Need<FreeButton>;
  singleButton!: Need<KeyButton>;
  continuityButton!: Need<KeyButton>;

  private chestType: ChestType = 'normal';
  private isAnimationOver = false;

  override onLoad(): void {
    // Clips report their end here, which is how the entrance passes into the idle clip and how the
    // opening becomes ready to collect.
    this.animation.events.on('END', this.onAnimationFinished, this);
  }

  private get chests() {
    return Utils.getRootModel('TreasureBoxMgr')!;
  }

  /**
   * The order matters: updateChestUi() starts the entrance clip, which must replace the idle clip
   * begun by playInitAnim().
   */
  override onInit(): void {
    this.chestType = 'normal';
    this.playInitAnim();
    this.updateChestUi();
  }

  /**
   * Also cancels the flight's callback and timers, so nothing plays on in a closed panel.
   */
  override onClosed(): void {
    this.itemList.clear();
  }

  changeChest(): void {
    this.chestType = OTHER[this.chestType];
    this.updateChestUi();
  }

  private updateChestUi(): void {
    const { chestType } = this;
    this.background.dress(chestType);
    this.arrowLeft.active = chestType === 'super';
    this.arrowRight.active = chestType === 'normal';
    this.animation.play(Clips.in);
    this.updateBtnLabel();
  }

  /**
   * Reads keys and cooldowns afresh, so it must run after anything that changes them. The timer
   * calls it again when the cooldown ends, which turns the free button back on by itself.
   */
  private updateBtnLabel(): void {
    const { key, picture, scene } = CHESTS[this.chestType];
    const wait = this.getWait();
    this.freeButton.show(wait, () => this.updateBtnLabel());
    this.freeButton.redPoint.active = this.isRareFree(this.chestType);
    if (wait === 0) GlobalEvent.emit('ON_VIDEO_BTN_SHOW', scene);
    const keys = this.countKeys(key);
    this.singleButton.show(picture, keys, 1);
    this.continuityButton.show(picture, keys, 10);
    const other = OTHER[this.chestType];
    // One key is enough for the other chest to call for attention; a ready video counts only if
    // that chest is the super one.
    const waits = this.isRareFree(other) || this.countKeys(CHESTS[other].key) > 0;
    for (const point of this.arrowRedPoints) point.active = waits;
  }

  /** The normal chest is free every few minutes, so it gets no red dot. */
  private isRareFree(type: ChestType): boolean {
    return type === 'super' && this.chests.canExchangeRareBox();
  }

  private countKeys(key: string): number {
    return Utils.getRootModel('ItemMgr')!.getItemQuantity(key);
  }

  private getWait(): number {
    return this.chestType === 'normal' ? this.chests.getNormalBoxLastTime() : this.chests.getRareBoxLastTime();
  }

  openFreeBox(): void {
    // The type is fixed when the video is requested, as the player may have switched chests by the
    // time it ends.
    this.chests.openBoxByVideo('single', this.chestType, 1, this.show(this.chestType));
  }

  openSingleBox(): void {
    this.open('single');
  }

  openContinuityBox(): void {
    this.open('continuity');
  }

  private open(mode: DrawMode): void {
    this.chests.openBox(mode, this.chestType, 1, this.show(this.chestType));
  }

  private show(type: ChestType): Callbacks<ItemRecord[]> {
    return {
      success: (items) => {
        // The items are already in the bag, so a closed panel merely skips the animation.
        if (!this.running) return;
        // Returns to the chest that was opened. One toggle is enough with two chests.
        if (type !== this.chestType) this.changeChest();
        this.playOpenBoxAnim(items);
      },
      fail: (reason) => Utils.showTip(reason),
    };
  }

  private playOpenBoxAnim(items: readonly ItemRecord[]): void {
    this.isAnimationOver = false;
    this.switchBtnGroup.active = false;
    this.animMask.active = true;
    this.animation.play(Clips.open);
    // `landed` runs both after a full flight and after a skip. Playing the clip from its end makes
    // it finish, and that finish sets `isAnimationOver`.
    this.itemList.show(items, () => {
      // All items have landed: jump to the end of the clip.
      this.animation.play(Clips.open, { from: this.animation.lengthOf(Clips.open) });
    });
    // The keys or the cooldown were spent before the animation, so the hidden buttons are brought
    // up to date now.
    this.updateBtnLabel();
  }

  private onAnimationFinished(name: string): void {
    if (name === Clips.in) this.animation.play(Clips.idle);
    else if (name === Clips.open) this.isAnimationOver = true;
  }

  /** The first tap skips the animation, the next one collects the items. */
  onPressedAnimMask(): void {
    if (this.isAnimationOver) {
      // The buttons return while the icons still fly to the bag. Opening another chest meanwhile
      // is fine, as the next show() clears them.
      this.itemList.collect();
      this.playInitAnim();
    } else this.itemList.finishFlight();
  }

  private playInitAnim(): void {
    this.isAnimationOver = false;
    this.animMask.active = false;
    this.switchBtnGroup.active = true;
    this.animation.play(Clips.idle);
  }
}
