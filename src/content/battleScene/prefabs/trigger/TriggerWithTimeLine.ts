import { EventTimeLine } from '../../../../character/triggers/EventTimeLine';
import { TriggerCommonEvents } from '../../../../character/triggers/TriggerCommonEvents';
import { TriggerEnemyEvents } from '../../../../character/triggers/TriggerEnemyEvents';
import { TriggerWithTimeLine } from '../../../../character/triggers/TriggerWithTimeLine';
import { trigger } from '../../families/trigger';

export default trigger({ type: TriggerWithTimeLine, with: [EventTimeLine, TriggerCommonEvents, TriggerEnemyEvents] });
