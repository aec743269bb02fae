// Short message that rises and fades out. The next one in the queue follows half a second later.
import { Component, type Need } from '../../engine/component';
import { scheduleOnce } from '../../engine/scheduler';
import type { Label } from '../../engine/visuals/Label';
import type { ClipPlayer } from '../../engine/widgets/ClipPlayer';
import { SoundDefine } from '../../tables/common/SoundDefine';
import { playEffect } from '../playEffect';
import { UiMgr } from '../UiMgr';

const NEXT_TIP_AFTER = 0.5;

export class CommonTip extends Component {
  tipLabel!: Need<Label>;
  animation!: Need<ClipPlayer>;
  private isNextWaiting = false;

  override onLoad(): void {
    this.animation.events.on('END', this.onAnimFinished, this);
  }

  init(text: string): void {
    this.replaceSame(text);
    this.tipLabel.text = text;
    this.animation.play();
    playEffect(SoundDefine.ERROR_TIP);
    this.isNextWaiting = true;
    this.scheduleOnce(this.checkNextTip, NEXT_TIP_AFTER);
  }

  /** Removes an older tip with the same text. */
  private replaceSame(text: string): void {
    for (const node of [...(this.node.parent?.children ?? [])]) {
      if (node !== this.node && node.get(CommonTip)?.tipLabel.text === text) UiMgr.putCommonTip(node);
    }
  }

  checkNextTip(): void {
    this.isNextWaiting = false;
    UiMgr.checkShowUiTip();
  }

  onAnimFinished(): void {
    UiMgr.putCommonTip(this.node);
  }

  /** Keeps the queue running if the scene ends during a tip. */
  override onDestroy(): void {
    if (this.isNextWaiting) scheduleOnce(UiMgr, UiMgr.checkShowUiTip);
  }
}
