import { EventTimeLine } from '../../../../character/triggers/EventTimeLine';
import { TriggerAnimationEvents } from '../../../../character/triggers/TriggerAnimationEvents';
import { TriggerEnemyEvents } from '../../../../character/triggers/TriggerEnemyEvents';
import { TriggerWithTimeLine } from '../../../../character/triggers/TriggerWithTimeLine';
import { GATE, GATE_CLIPS } from '../../families/gate';
import { triggerWithBody } from '../../families/trigger';

export default triggerWithBody({
  type: TriggerWithTimeLine,
  with: [EventTimeLine, TriggerAnimationEvents, TriggerEnemyEvents],
  parts: GATE,
  clips: GATE_CLIPS,
});
