import { Trigger } from '../../../../character/triggers/Trigger';
import { TriggerAnimationEvents } from '../../../../character/triggers/TriggerAnimationEvents';
import { GATE, GATE_CLIPS } from '../../families/gate';
import { triggerWithBody } from '../../families/trigger';

export default triggerWithBody({ type: Trigger, with: [TriggerAnimationEvents], parts: GATE, clips: GATE_CLIPS });
