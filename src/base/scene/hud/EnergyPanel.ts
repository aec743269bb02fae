// Stamina counter: current value, and the limit of its recovery.
import { GlobalEvent } from '../../../core/GlobalEvent';
import { Utils } from '../../../core/Utils';
import { Component, type Need } from '../../../engine/component';
import type { ChangeNumLabel } from '../../../ui/widgets/ChangeNumLabel';

export class EnergyPanel extends Component {
  valueLabel!: Need<ChangeNumLabel>;

  /**
   * The panel listens only while enabled, so it must read the value again here to catch up on
   * changes it missed.
   */
  override onEnable(): void {
    GlobalEvent.on('PLAY_POINT_CHANGED', this.updateValue, this);
    this.updateValue();
  }

  override onDisable(): void {
    GlobalEvent.offOwner(this);
  }

  private updateValue(): void {
    const stamina = Utils.getRootModel('Energy');
    // Recovery stops at `max_energy`, which is passed as the label's second number. Without the
    // model the label stays as it is.
    if (stamina) this.valueLabel.setTargetNum(stamina.energy, stamina.max_energy);
  }
}
