// Miner: goes into the mountain, digs, comes back and waits beside the minerals.
import { Utils } from '../../../core/Utils';
import type { Unit } from '../view/Unit';
import { UnitWork } from './UnitWork';

/** Seconds before the end of the dig at which the miner comes out. */
const WAY_BACK = 2;
/**
 * Seconds from the start of the dig during which the miner still walks in.
 */
const WAY_IN = 2.9;

export class UnitWorkOre extends UnitWork {
  idleAnim = 'idle_start';
  goAnim = 'go';
  workAnim = 'working';
  backAnim = 'back';
  overAnim = 'idle_finish';
  /**
   * Set once the way back has been played, so that the next loop end moves on to the waiting pose.
   */
  private isBack = false;
  private isPanelOpen = false;

  override init(unit: Unit): void {
    super.init(unit);
    this.anim.events.on('END', this.checkAnim, this);
    this.on('UNIT_MINING_START_WORK', this.onStartWork);
    this.on('UNIT_MINING_CLAIM_WORK', this.onStartWork);
    this.on('UNIT_MINING_ADD_SPEED_WORK', this.onStartWork);
    this.on('UI_PANEL_OPENED_UnitSmallDetailsOrePanel', () => {
      this.isPanelOpen = true;
    });
    this.on('UI_PANEL_CLOSED_UnitSmallDetailsOrePanel', () => {
      this.isPanelOpen = false;
      this.unit.checkTipState();
    });
  }

  private get mines() {
    return Utils.getRootModel('MiningBuildMgr');
  }

  private get pickaxe(): string | undefined {
    return this.mines?.getMiningPickaxeId(this.unit.getUnitIndex()) || undefined;
  }

  private get left(): number {
    return this.mines?.getCompleteLeftTime(this.unit.getUnitIndex()) ?? 0;
  }

  override onStartWork(): void {
    // A speed-up can end the dig at once; with the flag cleared, `checkAnim` still plays the way
    // back before the waiting pose.
    this.isBack = false;
    this.checkAnim();
  }

  /** Called at the end of each animation loop. */
  private checkAnim(): void {
    if (!this.isAtWork) return;
    const { pickaxe, left } = this;
    if (!pickaxe) {
      this.isBack = false;
      this.play(this.idleAnim);
      return;
    }
    // For a dig of 60 seconds: with 58 left, 2 have passed and he walks in; with 30 left he digs;
    // with 1 left he comes back.
    const since = (this.mines?.getPickaxeMiningTime(pickaxe) ?? 0) - left;
    if (since < WAY_IN) this.play(this.goAnim);
    else if (left >= WAY_BACK) this.play(this.workAnim);
    else if (!this.isBack) {
      this.isBack = true;
      this.play(this.backAnim);
    } else {
      this.play(this.overAnim);
      this.unit.checkTipState();
    }
  }

  /**
   * The pickaxe is checked too because `left` is also 0 when there is no manager. An open panel
   * holds collection back until its closing event, which checks the tip again.
   */
  override canCollect(): boolean {
    return !this.isPanelOpen && this.pickaxe !== undefined && this.left <= 0;
  }
}
