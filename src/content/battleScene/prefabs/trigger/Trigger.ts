import { Trigger } from '../../../../character/triggers/Trigger';
import { TriggerCommonEvents } from '../../../../character/triggers/TriggerCommonEvents';
import { TriggerEnemyEvents } from '../../../../character/triggers/TriggerEnemyEvents';
import { trigger } from '../../families/trigger';

export default trigger({ type: Trigger, with: [TriggerEnemyEvents, TriggerCommonEvents] });
