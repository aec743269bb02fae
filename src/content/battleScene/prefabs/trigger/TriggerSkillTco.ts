/*
 * Builds the SkillTcoTrigger with the idle_tianshi cat, without event modules.
 */
import { SkillTcoTrigger } from '../../../../fight/script/SkillTcoTrigger';
import { trigger } from '../../families/trigger';

export default trigger({ type: SkillTcoTrigger, cat: 'idle_tianshi', behind: 80 });
