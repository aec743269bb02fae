// Base class of verb sets for triggers. Each method is a verb; parameters are texts.
import { BaseModule } from '../../core/BaseModule';
import type { Trigger } from './Trigger';

export abstract class TriggerEventsExecutor extends BaseModule {
  /** Trigger whose script is running. */
  launcher: Trigger | undefined;

  init(trigger: Trigger): void {
    this.launcher = trigger;
  }
}
