// The cat's wheel of fortune, for a single spin. The prize is granted before the wheel moves.
import type { Need } from '../../engine/component';
import { input } from '../../engine/input';
import type { Node } from '../../engine/node';
import { easeOut, stopTweens, tween } from '../../engine/tween';
import type { Label } from '../../engine/visuals/Label';
import { SoundDefine } from '../../tables/common/SoundDefine';
import { playEffect } from '../../ui/playEffect';
import { takeOffer } from '../../ui/rewards/takeOffer';
import { UiComponent } from '../../ui/UiComponent';
import type { WheelEntry } from '../types';
import { type OfferParams, videoOf } from './OfferPanel';
import type { TurntableField } from './TurntableField';

interface TurntableParams extends OfferParams {
  itemList?: readonly WheelEntry[];
  /**
   * Is given a function through which it reports the index of the field to stop at.
   */
  startCallback?: (stopsAt: (index: number) => void) => void;
  /**
   * Is given a function that receives the granted item.
   */
  finnishCallback?: (granted: (item: WheelEntry) => void) => void;
}

/**
 * Full turns that the wheel makes before the offset of the drawn field is added.
 */
const TURNS = 4;
const SECONDS = 3.2;
/** Seconds for which the prize is shown. */
const REST = 1.3;

export class TurntablePanel extends UiComponent {
  contentLabel!: Need<Label>;
  wheel!: Need<Node>;
  /** Pointer in the centre; bends at each passing field. */
  hub!: Need<Node>;
  fieldList!: Need<readonly TurntableField[]>;
  videoNodes!: Need<readonly Node[]>;
  freeNodes!: Need<readonly Node[]>;
  params: TurntableParams = {};
  /**
   * Field position at the last frame, in whole fields; update compares against it.
   */
  private passed = 0;

  /**
   * Hidden fields count too, so the angle fits the drawn wheel and not the number of prizes. Eight
   * fields give 45 degrees.
   */
  private get fieldAngle(): number {
    return 360 / this.fieldList.length;
  }

  override onInit(params: TurntableParams): void {
    const { content = '', itemList = [] } = params;
    this.params = params;
    // Cancels the closing that onStopped may have scheduled. Left alone, it would close the panel
    // under a new offer. The tween below is stopped for the same reason, or it would go on turning
    // the reset wheel.
    this.unscheduleAll();
    stopTweens(this.wheel);
    this.passed = 0;
    this.wheel.angle = 0;
    this.contentLabel.text = content;
    this.fieldList.forEach((field, i) => {
      const item = itemList[i];
      field.node.active = !!item;
      if (item) field.init(item, i);
    });
    this.showButtons(true);
    input.multiTouch = false;
  }

  private showButtons(isShown: boolean): void {
    const isForVideo = !!this.params.needWatchVideo;
    for (const node of this.videoNodes) node.active = isShown && isForVideo;
    for (const node of this.freeNodes) node.active = isShown && !isForVideo;
  }

  onPressedStart(): void {
    // Settles the spin in one go and returns the field. startCallback has to report its index
    // before it returns, because `drawn` is read right after; without a report it stays 0.
    const draw = ({ startCallback, finnishCallback }: TurntableParams) => {
      let drawn = 0;
      startCallback?.((index) => {
        drawn = index;
      });
      // Called before the wheel turns, so the prize doesn't depend on the animation reaching its
      // end. The panel has no use for the granted item and passes an empty function.
      finnishCallback?.(() => {});
      return drawn;
    };
    // The index that draw returns is handed on to turnTo.
    takeOffer(this, videoOf(this.params), draw, (index) => this.turnTo(index));
  }

  private turnTo(index: number): void {
    // Hides the start buttons, so that a spin can't be started twice.
    this.showButtons(false);
    tween(this.wheel)
      .to(SECONDS, { angle: index * this.fieldAngle - 360 * TURNS }, easeOut(2.4))
      .call(() => this.onStopped(index))
      .start();
  }

  override update(): void {
    // Rounding moves the change to the border between two fields: with 45 degrees per field it
    // comes at 22.5. A frame that skips several fields still clicks once.
    const passed = Math.round(this.wheel.angle / this.fieldAngle);
    if (passed === this.passed) return;
    this.passed = passed;
    playEffect(SoundDefine.EQUIP_TAB_CHANGE);
    // Fields can pass faster than the pointer swings back, so the old swing is stopped before a
    // new one starts at 12 degrees.
    stopTweens(this.hub);
    tween(this.hub).set({ angle: 12 }).to(0.1, { angle: 0 }).start();
  }

  private onStopped(index: number): void {
    this.fieldList[index]?.flash();
    playEffect(SoundDefine.DROP_MONEY);
    // Leaves time for the flash. onInit cancels this if the panel is opened again first.
    this.scheduleOnce(this.closePanel, REST);
  }

  override onClosed(): void {
    input.multiTouch = true;
  }
}
