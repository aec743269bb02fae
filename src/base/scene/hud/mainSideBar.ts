// Side bar on the left, with buttons that are rarely needed.
import { BaseModule } from '../../../core/BaseModule';
import { Utils } from '../../../core/Utils';
import type { Need } from '../../../engine/component';
import type { Node } from '../../../engine/node';
import { quadOut, stopTweens, tween } from '../../../engine/tween';
import { Layout } from '../../../engine/widgets/Layout';
import { playEffect } from '../../../ui/playEffect';

/** Events that may change a red dot. */
const CHANGES = [
  'DAILYSIGN_REWARDED_CHANGED',
  'DAILYTASK_ITEM_REWARDED_CHANGED',
  'DAILY_TASK_PROGRESS_ADDED',
  'DAILY_SIGNIN_STATE_CHANGED',
  'DAILY_TASK_RESET',
  'ON_GUIDE_FINISHED',
] as const;

/** Distance between the buttons and the ends of the bar. */
const MARGIN = 12;

export class mainSideBar extends BaseModule {
  sideNodes!: Need<readonly Node[]>;
  /** Darkens the village while the bar is open; a tap on it closes the bar. */
  bgEvent!: Need<Node>;
  buttons!: Need<Node>;
  /** Points to where the bar moves next. */
  arrow!: Need<Node>;
  redPoint!: Need<Node>;
  signinRedPoint!: Need<Node>;
  dailyRedPoint!: Need<Node>;
  /** Only shown if the platform supports them. */
  btnJoinGroup!: Need<Node>;
  btnPrivacy!: Need<Node>;
  btnRedeemCode!: Need<Node>;
  /** Distance by which the bar slides out. */
  minDistance = 0;
  moveTime = 0.3;
  maskOpactiy = 187;
  maskChangeTime = 0.3;
  openSound = 'ui_panel_open';
  closeSound = 'ui_panel_close';

  private isOpen = false;
  private rest: number[] = [];

  override start(): void {
    this.rest = this.sideNodes.map(({ x }) => x);
    this.bgEvent.active = false;
    const platform = Utils.getRootModel('PlatformUtils');
    this.btnJoinGroup.active = !!platform?.isSupportJoinGroup();
    this.btnPrivacy.active = !!platform?.isSupportPrivacy();
    this.btnRedeemCode.active = !!platform?.isSupportRedeemCode();
    this.buttons.need(Layout).refresh();
    this.minDistance = this.buttons.width * this.buttons.scaleX + 2 * MARGIN;
    for (const event of CHANGES) this.on(event, this.checkRedPoint);
    // The bar covers the village, where the guide may point at something.
    this.on('HIDE_ALL_UI_PANEL', this.onClickSideMask);
    this.checkRedPoint();
  }

  onClickSideBtn(): void {
    this.isOpen = !this.isOpen;
    playEffect(this.isOpen ? this.openSound : this.closeSound);
    for (const [i, node] of this.sideNodes.entries()) {
      const x = this.rest[i]! + (this.isOpen ? this.minDistance : 0);
      stopTweens(node);
      tween(node).to(this.moveTime, { x }, quadOut).start();
    }
    this.arrow.scaleX = this.isOpen ? -1 : 1;
    this.fadeMask();
    this.emit(this.isOpen ? 'UI_PANEL_OPENED' : 'UI_PANEL_CLOSED');
  }

  onClickSideMask(): void {
    if (this.isOpen) this.onClickSideBtn();
  }

  private fadeMask(): void {
    const { bgEvent: mask, isOpen } = this;
    stopTweens(mask);
    if (isOpen && !mask.active) mask.opacity = 0;
    mask.active = true;
    tween(mask)
      .to(this.maskChangeTime, { opacity: isOpen ? this.maskOpactiy : 0 }, quadOut)
      .call(() => {
        mask.active = isOpen;
      })
      .start();
  }

  private checkRedPoint(): void {
    const hasReward = !!Utils.getRootModel('DailySigninMgr')?.hasRedPoint();
    const isTaskDone = !!Utils.getRootModel('DailyTaskMgr')?.hasRedPoint();
    this.signinRedPoint.active = hasReward;
    this.dailyRedPoint.active = isTaskDone;
    this.redPoint.active = hasReward || isTaskDone;
  }
}
