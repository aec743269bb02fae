// The cat at the altar: offers a choice of skills, once, when the hero comes.
import { Utils } from '../../core/Utils';
import { Trigger } from './Trigger';

/** Seconds in which the hero stops, before the cards open. */
const DELAY = 0.1;

export class SkillTcoTrigger extends Trigger {
  override onTriggered(): void {
    if (this.isTriggered) return;
    this.isTriggered = true;
    this.emit('HIDE_GO_TIP');
    this.emit('HERO_STOP_MOVE');
    this.emit('DISABLE_CTRL');
    this.scheduleOnce(this.startChoice, DELAY);
  }

  override onNotTrigger(): void {}

  private startChoice(): void {
    Utils.fieldMgr('BattleMgr')
      ?.getRoomMgr()
      ?.startSkillTco(() => {
        this.emit('ENABLE_CTRL');
        this.onTriggerOver();
      });
  }
}
