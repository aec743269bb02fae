// An amount that rolls to its new value, while the difference flies up beside it.
import { Utils } from '../../core/Utils';
import type { Node } from '../../engine/node';
import { Label } from '../../engine/visuals/Label';
import { ClipPlayer } from '../../engine/widgets/ClipPlayer';

/** Seconds, for a label that is not to roll. */
const AT_ONCE = 0.001;

export class ChangeNumLabel extends Label {
  /** 12345 as 1.2万. */
  isTransKMG = false;
  /** What is written for an amount. */
  format = (amount: number): string => (this.isTransKMG ? Utils.getNumStrWithUnit(amount) : String(amount));
  /** Seconds that a roll takes, however far it goes. */
  changeTime = 0.5;
  /** Used in turn; each has a label and a clip. */
  flyLabelList: Node[] = [];

  displayNum = 0;
  targetNum = 0;
  /** Shown behind a slash. */
  maxNum: number | undefined;
  private changeSpeed = 0;
  private isInited = false;
  private flyIndex = 0;
  private flyChangeValue = 0;

  /** The first value stands there at once. */
  setTargetNum(value: number, max?: number): void {
    if (!this.isInited) {
      this._setTargetNum(value, max);
      return;
    }
    const change = value - this.targetNum;
    this.maxNum = max;
    this.displayNum = this.targetNum;
    this.targetNum = value;
    this.flyChangeValue = change;
    this.changeSpeed = change / Math.max(this.changeTime, AT_ONCE);
    this.showNum();
  }

  /** Neither rolls nor flies. */
  _setTargetNum(value: number, max?: number): void {
    this.maxNum = max;
    this.displayNum = value;
    this.targetNum = value;
    this.changeSpeed = 0;
    this.flyChangeValue = 0;
    this.isInited = true;
    this.showNum();
  }

  reset(): void {
    this._setTargetNum(0);
    this.isInited = false;
  }

  override update(dt: number): void {
    if (this.changeSpeed === 0) return;
    if (this.flyChangeValue !== 0) this.fly();
    const step = this.changeSpeed * dt;
    // Whole steps, at least one a frame.
    this.displayNum += step > 0 ? Math.ceil(step) : Math.floor(step);
    const isThere = this.changeSpeed > 0 ? this.displayNum >= this.targetNum : this.displayNum <= this.targetNum;
    if (isThere) {
      this.displayNum = this.targetNum;
      this.changeSpeed = 0;
    }
    this.showNum();
  }

  private fly(): void {
    const change = this.flyChangeValue;
    this.flyChangeValue = 0;
    const node = this.flyLabelList[this.flyIndex];
    if (!node) return;
    this.flyIndex = (this.flyIndex + 1) % this.flyLabelList.length;
    const text = Utils.getNumStrWithUnit(change);
    node.need(Label).text = change > 0 ? `+${text}` : text;
    node.need(ClipPlayer).play();
  }

  private showNum(): void {
    const text = this.format(this.displayNum);
    this.text = this.maxNum === undefined ? text : `${text}/${this.maxNum}`;
  }
}
