// Progress bar for the work on a building.
import { UnitState } from '../../../core/GameEnum';
import { Utils } from '../../../core/Utils';
import { Component, type Need } from '../../../engine/component';
import type { ProgressBar } from '../../../engine/widgets/ProgressBar';
import type { Building } from '../../types';

/** Seconds between updates from the server's clock. */
const CHECK = 10;

export class UnitPrecccess extends Component {
  preccess!: Need<ProgressBar>;
  private lgUnit: Building | undefined;
  private tempTime = 0;
  private endTime = 1;

  init({ lgUnit }: { lgUnit: Building }): void {
    this.lgUnit = lgUnit;
    const state = lgUnit.getState();
    if (state === UnitState.build) this.endTime = lgUnit.getBuildTime();
    else if (state === UnitState.repair) this.endTime = lgUnit.getReapirTime();
    else this.endTime = lgUnit.getUpgradeTime();
    // Read before `show`, so that the bar of half-done work doesn't start empty.
    this.readClock();
    this.schedule(this.readClock, CHECK);
    this.show();
  }

  private readClock(): void {
    const now = Utils.getRootModel('PlatformUtils')?.getServerHighPrecisionTime() ?? 0;
    // Milliseconds become seconds: a start at 12,000 and a clock at 19,500 give 7.5. A start in
    // the future, or none, gives 0.
    this.tempTime = Math.max(0, now - (this.lgUnit?.getStartTime() ?? now)) / 1000;
  }

  override update(dt: number): void {
    // Frame times fill the gap between clock readings. Each reading replaces the sum, so errors
    // don't add up.
    this.tempTime += dt;
    this.show();
  }

  private show(): void {
    // A duration of 0 counts as 0.001, which avoids a division by zero.
    this.preccess.progress = Math.min(1, this.tempTime / Math.max(this.endTime, 0.001));
  }
}
