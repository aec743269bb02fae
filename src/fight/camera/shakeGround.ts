import { GlobalEvent } from '../../core/GlobalEvent';
import { Utils } from '../../core/Utils';

/** Shakes the screen for something heavy that lands. Not during an ultimate skill, whose hits already shake it. */
export function shakeGround(strength: number): void {
  const ult = Utils.fieldMgr('BattleMgr')?.getHero()?.ultSkillComponent;
  if (!ult?.shareLeft) GlobalEvent.emit('SHAKE_SCREEN', strength);
}
