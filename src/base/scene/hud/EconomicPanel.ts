// Counters for coins, gems and folk.
import { BaseModule } from '../../../core/BaseModule';
import { ItemId } from '../../../core/GameEnum';
import { Utils } from '../../../core/Utils';
import type { Need } from '../../../engine/component';
import type { ChangeNumLabel } from '../../../ui/widgets/ChangeNumLabel';

/**
 * Each label is given a target number, either read from the managers or taken straight from the
 * event.
 */
export class EconomicPanel extends BaseModule {
  coinNumLabel!: Need<ChangeNumLabel>;
  gemNumLabel!: Need<ChangeNumLabel>;
  populNumLabel!: Need<ChangeNumLabel>;

  override onLoad(): void {
    this.on('UPDATE_ECONOMIC_VALUE', this.updateValue);
    // Called without an id to fill all three counters at the start.
    this.updateValue();
  }

  /**
   * With an id, the event's `value` is shown as it is and the other currency stays untouched.
   * Without one, both are read from the wallet. The folk counter is refreshed on each call,
   * whatever the id.
   */
  private updateValue(id?: string, value = 0): void {
    const wallet = Utils.getRootModel('Economic');
    if (!id && wallet) {
      this.coinNumLabel.setTargetNum(wallet.getResource(ItemId.COIN));
      this.gemNumLabel.setTargetNum(wallet.getResource(ItemId.GEM));
    } else if (id === ItemId.COIN) this.coinNumLabel.setTargetNum(value);
    else if (id === ItemId.GEM) this.gemNumLabel.setTargetNum(value);
    const village = Utils.getRootModel('NewUnitMgr');
    if (village) this.populNumLabel.setTargetNum(village.getPopul(), village.getMaxPopul());
  }
}
