/*
 * Builds a trigger that runs on a timeline: TriggerWithTimeLine is the main component, and
 * EventTimeLine joins the common and enemy events as a module.
 */
import { EventTimeLine } from '../../../../fight/script/EventTimeLine';
import { TriggerCommonEvents } from '../../../../fight/script/TriggerCommonEvents';
import { TriggerEnemyEvents } from '../../../../fight/script/TriggerEnemyEvents';
import { TriggerWithTimeLine } from '../../../../fight/script/TriggerWithTimeLine';
import { trigger } from '../../families/trigger';

export default trigger({
  type: TriggerWithTimeLine,
  modules: [EventTimeLine, TriggerCommonEvents, TriggerEnemyEvents],
});
