import { Utils } from '../../core/Utils';
import type { Figure } from '../../engine/visuals/Figure';

const ATTACK_EVENT = 'onAttackEffect|';

/** Length of an animation, including the hit stop if each of its attacks hits. */
export function secondsOf(figure: Figure | undefined, name = ''): number {
  const { length = 0, events = [] } = figure?.data?.motions[name] ?? {};
  const config = Utils.getRootModel('ConfigMgr');
  return events.reduce((sum, [, text]) => {
    const row = text.startsWith(ATTACK_EVENT)
      ? config?.getAttackEffectConfig(text.slice(ATTACK_EVENT.length))
      : undefined;
    return sum + ((row && 'pauseTime' in row && row.pauseTime) || 0);
  }, length);
}
