// Smith, who works while pickaxes are in the queue.
import { Utils } from '../../../core/Utils';
import type { Unit } from '../view/Unit';
import { UnitWork } from './UnitWork';

/**
 * Loops the working animation while the workshop manager names a pickaxe in the making for this
 * unit, and the idle one otherwise. The choice is made again whenever a make starts or ends;
 * rewards can be collected whichever loop plays.
 */
export class UnitWorkKey extends UnitWork {
  idleAnim = 'idle';
  workAnim = 'working';

  override init(unit: Unit): void {
    super.init(unit);
    this.on('UI_PANEL_CLOSED_UnitSmallDetailsKeyPanel', () => this.unit.checkTipState());
    this.on('WORK_SHOP_START_MAKE', this.goOn);
    this.on('WORK_SHOP_OVER_MAKE', this.goOn);
  }

  private get workshops() {
    return Utils.getRootModel('NewWorkShopBuildMgr');
  }

  override onStartWork(): void {
    const motion = this.workshops?.getPickaxeMakeId(this.unit.getUnitIndex()) ? this.workAnim : this.idleAnim;
    // Another pickaxe of the queue leaves the running loop alone.
    if (motion !== this.anim.current) this.play(motion);
  }

  private goOn(): void {
    if (this.isAtWork) this.onStartWork();
  }

  override canCollect(): boolean {
    return (this.workshops?.getRewardList(this.unit.getUnitIndex()).length ?? 0) > 0;
  }
}
