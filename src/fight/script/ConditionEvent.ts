// "event;NAME": the event was sent on the global bus.
import { GlobalEvent } from '../../core/GlobalEvent';
import type { Trigger } from './Trigger';
import { TriggerCondition } from './TriggerCondition';

export class ConditionEvent extends TriggerCondition {
  eventName = '';

  override init(trigger: Trigger, eventName = ''): void {
    super.init(trigger);
    this.eventName = eventName;
    // Only events sent after this call count.
    GlobalEvent.onText(eventName, this.onEvent, this);
  }

  private onEvent(): void {
    if (this.trigger.isTriggerCountOver()) return;
    // Removed before the report, so that an event sent by the trigger's own actions can't come
    // back here. Nothing here reports false later.
    GlobalEvent.off(this.eventName, this.onEvent, this);
    this.report(true);
  }
}
