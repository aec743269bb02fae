/*
 * Builds the basic trigger, with the enemy events and the common events attached as modules and no
 * timeline.
 */
import { Trigger } from '../../../../fight/script/Trigger';
import { TriggerCommonEvents } from '../../../../fight/script/TriggerCommonEvents';
import { TriggerEnemyEvents } from '../../../../fight/script/TriggerEnemyEvents';
import { trigger } from '../../families/trigger';

export default trigger({ type: Trigger, modules: [TriggerEnemyEvents, TriggerCommonEvents] });
