// Number that rolls to its new value, while the difference flies up beside it.
import { Utils } from '../../core/Utils';
import type { Node } from '../../engine/node';
import { Label } from '../../engine/visuals/Label';
import { ClipPlayer } from '../../engine/widgets/ClipPlayer';

/** Shortest roll in seconds; avoids a division by 0. */
const AT_ONCE = 0.001;

export class ChangeNumLabel extends Label {
  /** Shortens large numbers: 12345 becomes 1.2万. */
  isTransKMG = false;
  format = (amount: number): string => (this.isTransKMG ? Utils.getNumStrWithUnit(amount) : String(amount));
  /** Seconds per roll, whatever the difference. */
  changeTime = 0.5;
  /** Labels for the difference, used in turn. Each has a label and a clip. */
  flyLabelList: Node[] = [];

  displayNum = 0;
  targetNum = 0;
  /** Maximum, shown after a slash. */
  maxNum: number | undefined;
  private changeSpeed = 0;
  private isInited = false;
  private flyIndex = 0;
  private flyChangeValue = 0;

  /** Rolls to a new value. The first one appears at once. */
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

  /** Sets the value without any animation. */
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
    // Whole steps, at least 1 per frame.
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
