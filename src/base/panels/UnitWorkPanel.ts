// Base class of building panels that turn into a countdown while work is in progress. Gems finish it at once.
import type { UnitState } from '../../core/GameEnum';
import { Utils } from '../../core/Utils';
import type { Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { Label } from '../../engine/visuals/Label';
import type { ProgressBar } from '../../engine/widgets/ProgressBar';
import { UnitPanel, type UnitParams } from './UnitPanel';

export abstract class UnitWorkPanel extends UnitPanel {
  idleNode!: Need<Node>;
  workingNode!: Need<Node>;
  progressBar!: Need<ProgressBar>;
  timeTipLabel!: Need<Label>;
  btnAddGem!: Need<Label>;
  btnAddSpeed!: Need<Node>;
  /** Elapsed and total seconds; `endTime` is 0 while there is no countdown. */
  tempTime = 0;
  endTime = 0;
  protected abstract readonly workState: UnitState;

  override onInit(params: UnitParams): void {
    this.endTime = 0;
    super.onInit(params);
  }

  override onClosed(): void {
    super.onClosed();
    this.endTime = 0;
  }

  protected get isWorking(): boolean {
    return this.lgUnit.getState() === this.workState;
  }

  override updatePanel(): void {
    super.updatePanel();
    this.checkState();
  }

  protected checkState(): void {
    const { isWorking } = this;
    this.idleNode.active = !isWorking;
    this.workingNode.active = isWorking;
    if (!isWorking) return;
    this.endTime = this.lgUnit.getWorkTime();
    this.count();
  }

  override update(): void {
    if (this.endTime > 0) this.count();
  }

  /** Closes the panel when the work has finished. */
  private count(): void {
    const left = (this.isWorking && this.lgUnit.getLeftTime()) || 0;
    this.tempTime = this.endTime - left;
    const { tempTime, endTime } = this;
    this.progressBar.progress = tempTime / endTime;
    // Finished work can't be sped up while the panel is closing.
    this.btnAddSpeed.active = tempTime < endTime;
    if (tempTime >= endTime) {
      this.timeTipLabel.text = '剩余时间：0';
      this.endTime = 0;
      this.closePanel();
      return;
    }
    this.timeTipLabel.text = `剩余时间：${Utils.getTimerStr(Math.floor(endTime - tempTime + 1))}`;
    this.btnAddGem.text = String(Math.max(this.lgUnit.getAddSpeedGem(), 0));
  }

  onClickAddSpeed(): void {
    this.lgUnit.stateAddSpeed({
      success: () => {
        this.endTime = 0;
        this.onSpedUp();
      },
      fail: (reason) => Utils.showTip(reason),
      failGoto: this.failGoto,
    });
  }

  protected abstract onSpedUp(): void;
}
