/*
 * Builds a plain trigger in the shape of the shared gate, with the animation events as its only
 * module.
 */
import { Trigger } from '../../../../fight/script/Trigger';
import { TriggerAnimationEvents } from '../../../../fight/script/TriggerAnimationEvents';
import { GATE, GATE_CLIPS } from '../../families/gate';
import { triggerWithBody } from '../../families/trigger';

export default triggerWithBody({ type: Trigger, modules: [TriggerAnimationEvents], parts: GATE, clips: GATE_CLIPS });
