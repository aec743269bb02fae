// Blessing button: each tap pays coins out of a pool, which refills while the player pauses.
import { BaseModule } from '../../core/BaseModule';
import { BundleName } from '../../core/GameEnum';
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import { load, type Prefab } from '../../engine/bundles';
import type { Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import { quadOut, stopTweens, tween } from '../../engine/tween';
import type { Sprite } from '../../engine/visuals/Sprite';
import { ClipPlayer } from '../../engine/widgets/ClipPlayer';
import { SoundDefine } from '../../tables/common/SoundDefine';
import { playEffect } from '../../ui/playEffect';
import { CommonItemFloatAnim } from '../../ui/rewards/CommonItemFloatAnim';

const LEVEL = 1;
const FADED = 100;
const FADE_TIME = 0.5;
/** Seconds without a tap after which the button may fade. */
const PAUSE = 5;
const MAX_FLOATS = 8;
const FLOAT_SPEED = 2;
const CRIT_SIZE = 1.5;

/**
 * Switches between two states. A tap stops the refilling and starts a repeated check for a pause;
 * once the button has faded, the check ends and the refilling starts again.
 */
export class BtnManualCollection extends BaseModule {
  /** Ring-shaped bars: progress to the next reward, and what is left in the pool. */
  collectionProgressBar!: Need<Sprite>;
  totalProgressBar!: Need<Sprite>;
  /** Fades while nobody taps. */
  manualCollectionNode!: Need<Node>;
  rewardNode!: Need<Node>;
  private rewardAnimPrefab: Prefab | undefined;
  /** Seconds between two checks whether the button may fade. */
  btnFadeTime = 5;
  /**
   * True while checkFade is scheduled, so that quick taps do not schedule it again.
   */
  private isFadeChecked = false;
  /** Server time in seconds. */
  private lastTap = 0;

  private get manager() {
    return Utils.getRootModel('ManualCollectionMgr');
  }

  override onLoad(): void {
    // Stays hidden without a manager or before the unlocking. The event below shows it later
    // without a reload.
    this.node.active = !!this.manager?.isUnlock();
    this.on('MANUAL_COLLECTION_BTN_UNLOCK', () => {
      this.node.active = true;
    });
    // Taps may come before this has loaded; float then shows nothing, but the reward is still
    // handled.
    load(this, BundleName.UI, 'prefabs/CommonItemFloatAnim', 'prefab', (_, prefab) => {
      this.rewardAnimPrefab = prefab;
    });
    this.showState();
    this.startRecovery();
  }

  private showState(): void {
    const { manager } = this;
    if (!manager) return;
    const { TotalCount, collectionTotalCount } = manager.getCollectionConfigByLevel(LEVEL);
    // The two rings run in opposite directions: 3 of 10 collected fills this one to 0.3, while 30
    // of 100 consumed leaves the other at 0.7.
    this.collectionProgressBar.filled = manager.getCurrCollectionCount() / collectionTotalCount;
    this.totalProgressBar.filled = 1 - manager.getConsumeTotalCount() / TotalCount;
  }

  private startRecovery(): void {
    if (this.manager) this.schedule(this.recover, this.manager.getCollectionConfigByLevel(LEVEL).recoverTime);
  }

  private recover(): void {
    // Once the manager reports nothing more to recover, the schedule ends itself. The next one
    // starts after a fade.
    if (this.manager?.recoveryTotalProgress()) this.showState();
    else this.unschedule(this.recover);
  }

  onPressedBtn(): void {
    this.unschedule(this.recover);
    // A fade still running would go on lowering the opacity set next, and at its end would restart
    // the refilling in the middle of tapping.
    stopTweens(this.manualCollectionNode);
    this.manualCollectionNode.opacity = 255;
    this.lastTap = this.now;
    // Later taps only move lastTap and leave the rhythm of the checks alone. With taps at 0 and 3
    // seconds, the check at 5 sees a pause of 2 and waits; the one at 10 sees 7 and fades.
    if (!this.isFadeChecked) this.schedule(this.checkFade, this.btnFadeTime);
    this.isFadeChecked = true;
    const blessing = this.manager?.onPressedCollectionBtn();
    // Without a manager or with any other state, the tap has still woken the button and put off
    // the fade, but there is no sound or reward.
    if (blessing?.state !== 'success') return;
    playEffect(SoundDefine.BLESS_SOUND);
    if (blessing.reward?.length) {
      for (const item of blessing.reward) this.float(item, blessing.isCrit === 1);
      playEffect(SoundDefine.DROP_MONEY);
    }
    this.showState();
  }

  private get now(): number {
    // Falls back to the local clock when there is no platform object or it has no time. Both must
    // be in the same unit, as PAUSE is compared with their difference.
    return Utils.getRootModel('PlatformUtils')?.getServerTime() ?? Utils.getUnxTimestamp();
  }

  private checkFade(): void {
    // The difference is negative if the clock was set back.
    if (Math.abs(this.now - this.lastTap) < PAUSE) return;
    // The check stays scheduled until the fade is over, so a tap during the fade finds it still
    // running and need not start it again.
    tween(this.manualCollectionNode)
      .to(FADE_TIME, { opacity: FADED }, quadOut)
      .call(() => {
        this.unschedule(this.checkFade);
        this.isFadeChecked = false;
        this.startRecovery();
      })
      .start();
  }

  private float({ id, quantity }: ItemRecord, isCrit: boolean): void {
    if (!this.rewardAnimPrefab) return;
    const floats = this.rewardNode.children;
    // Makes room before the new one is attached by removing the first child, which is the one
    // attached longest ago.
    if (floats.length >= MAX_FLOATS) floats[0]!.destroy();
    const node = this.rewardAnimPrefab();
    Object.assign(node, { x: 30 - 0.6 * Utils.random(100), y: 10 - 0.2 * Utils.random(100) });
    node.scale = isCrit ? CRIT_SIZE : 1;
    this.rewardNode.attach(node);
    node.need(ClipPlayer).timeScale = FLOAT_SPEED;
    node.need(CommonItemFloatAnim).init({ id, quantity, isOutline: true, enableBold: true });
  }
}
