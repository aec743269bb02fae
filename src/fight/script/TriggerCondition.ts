// Base class of conditions. Tells its trigger whether the condition holds.
import { BaseModule } from '../../core/BaseModule';
import { Utils } from '../../core/Utils';
import type { BattleMgr } from '../run/BattleMgr';
import type { Trigger } from './Trigger';

export abstract class TriggerCondition extends BaseModule {
  trigger!: Trigger;

  protected get BattleMgr(): BattleMgr | undefined {
    return Utils.fieldMgr('BattleMgr');
  }

  /** `_params`: the fields after the name of the condition. */
  init(trigger: Trigger, ..._params: string[]): void {
    this.trigger = trigger;
  }

  protected report(holds: boolean): void {
    if (holds) this.trigger.onTriggered();
    else this.trigger.onNotTrigger();
  }
}
