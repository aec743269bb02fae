// Base class of buffs that can't be gained again in the same run once lost, if their row has an `overFlag`.
import { BuffBase } from './BuffBase';

export abstract class BuffOncePerRun<P extends object> extends BuffBase<P> {
  protected override getCanAddCount(wanted: number): number {
    const { overFlag } = this.config;
    return overFlag && this.role.getBuffFlag(overFlag) ? 0 : super.getCanAddCount(wanted);
  }

  protected override onRemove(count: number): void {
    if (this.config.overFlag) this.role.addBuffFlag(this.config.overFlag, count);
  }
}
