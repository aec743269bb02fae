// Time until the next point of stamina; hidden while none is recovering.
import { GlobalEvent } from '../../../core/GlobalEvent';
import { Utils } from '../../../core/Utils';
import { Component, type Need } from '../../../engine/component';
import type { Node } from '../../../engine/node';
import type { TimerLabel } from '../../../ui/widgets/TimerLabel';

export class EnergyTime extends Component {
  energyTimer!: Need<Node>;
  timerLabel!: Need<TimerLabel>;

  override onEnable(): void {
    GlobalEvent.on('PLAY_POINT_CHANGED', this.updateTime, this);
    this.refresh();
  }

  override onDisable(): void {
    GlobalEvent.offOwner(this);
  }

  /** Updates `Energy` first, because it counts frames, which fall behind the clock on a busy phone. */
  private refresh(): void {
    Utils.getRootModel('Energy')?.checkEnergy();
    this.updateTime();
  }

  private updateTime(): void {
    const stamina = Utils.getRootModel('Energy');
    if (!stamina || stamina.isEnergyFull()) {
      this.timerLabel.setStr('00:00');
      this.timerLabel.stopTimer();
      this.energyTimer.active = false;
      return;
    }
    const seconds = stamina.getNextEnergyTime();
    if (seconds <= 0) return;
    this.energyTimer.active = true;
    this.timerLabel.startTimer(seconds, () => this.refresh());
  }
}
