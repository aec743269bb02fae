import { Utils } from '../../core/Utils';
import type { Figure } from '../../engine/visuals/Figure';

const BLOW = 'onAttackEffect|';

/** Length of an animation, including the hit stop if each of its attacks hits. */
export function secondsOf(figure: Figure | undefined, name = ''): number {
  const { length = 0, events = [] } = figure?.data?.motions[name] ?? {};
  const config = Utils.getRootModel('ConfigMgr');
  return events.reduce((sum, [, text]) => {
    const row = text.startsWith(BLOW) ? config?.getAttackEffectConfig(text.slice(BLOW.length)) : undefined;
    return sum + ((row && 'pauseTime' in row && row.pauseTime) || 0);
  }, length);
}
