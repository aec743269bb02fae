// Watches for one thing, and tells its trigger whether it holds.
import { BaseModule } from '../../core/BaseModule';
import { Utils } from '../../core/Utils';
import type { BattleMgr } from '../run/BattleMgr';
import type { Trigger } from './Trigger';

export abstract class TriggerCondition extends BaseModule {
  trigger!: Trigger;

  protected get BattleMgr(): BattleMgr | undefined {
    return Utils.fieldMgr('BattleMgr');
  }

  /** The fields behind its kind, as the script has them. */
  init(trigger: Trigger, ..._params: string[]): void {
    this.trigger = trigger;
  }

  protected report(holds: boolean): void {
    if (holds) this.trigger.onTriggered();
    else this.trigger.onNotTrigger();
  }
}
