// Kinds of trigger conditions, by the first field of an entry.
import { ConditionEnemyLess } from './ConditionEnemyLess';
import { ConditionEvent } from './ConditionEvent';
import { ConditionRange } from './ConditionRange';
import { ConditionTime } from './ConditionTime';
import type { Trigger } from './Trigger';
import type { TriggerCondition } from './TriggerCondition';

/**
 * Maps the kind of a condition to its component class, which addCondition adds to the trigger's
 * node and starts with the remaining fields. A kind that isn't listed gives undefined and adds no
 * component.
 */
const KINDS: Readonly<Record<string, new () => TriggerCondition>> = {
  range: ConditionRange,
  enemy_less: ConditionEnemyLess,
  time: ConditionTime,
  event: ConditionEvent,
};

export function addCondition(
  trigger: Trigger,
  [kind = '', ...params]: readonly string[],
): TriggerCondition | undefined {
  const type = KINDS[kind];
  if (!type) return undefined;
  const condition = trigger.node.add(type, { trigger });
  // The fields stay strings: range, 0, 100, 300 adds a ConditionRange and passes on "0", "100" and
  // "300".
  condition.init(trigger, ...params);
  return condition;
}
