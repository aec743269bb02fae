/*
 * Builds a gate that runs on a timeline and can handle enemy events. It shares its parts and clips
 * with the other gates, so a change to those reaches them too.
 */
import { EventTimeLine } from '../../../../fight/script/EventTimeLine';
import { TriggerAnimationEvents } from '../../../../fight/script/TriggerAnimationEvents';
import { TriggerEnemyEvents } from '../../../../fight/script/TriggerEnemyEvents';
import { TriggerWithTimeLine } from '../../../../fight/script/TriggerWithTimeLine';
import { GATE, GATE_CLIPS } from '../../families/gate';
import { triggerWithBody } from '../../families/trigger';

export default triggerWithBody({
  type: TriggerWithTimeLine,
  modules: [EventTimeLine, TriggerAnimationEvents, TriggerEnemyEvents],
  parts: GATE,
  clips: GATE_CLIPS,
});
