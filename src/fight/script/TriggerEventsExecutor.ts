// A set of verbs for the scripts of triggers: each method is one, and takes its parameters as texts.
import { BaseModule } from '../../core/BaseModule';
import type { Trigger } from './Trigger';

export abstract class TriggerEventsExecutor extends BaseModule {
  /** Whose script runs. */
  launcher: Trigger | undefined;

  init(trigger: Trigger): void {
    this.launcher = trigger;
  }
}
