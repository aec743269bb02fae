// Timed ult: a sword with life steal.
import { Define } from '../../core/Define';
import { Utils } from '../../core/Utils';
import { TimedUltSkill } from './TimedUltSkill';

const SWORD = 'weapon_4_s';

export class UltSkill04 extends TimedUltSkill {
  protected readonly buffs = ['ultDrainLife05', 'wXueyaUlt'];
  protected readonly extraTime = 'ultDuration04';

  /**
   * Runs only when the ult turns on or off, not when a new cast restarts its time. At the end, the
   * blade effect is that of the weapon she has then, or the default without one.
   */
  protected override onChange(isOn: boolean): void {
    const id = isOn ? SWORD : this.role.weapon?.id;
    const row = Utils.getRootModel('ConfigMgr')?.getEquipmentConfig(id ?? '');
    this.emitMessage('INIT_BLADE_EFFECT', row?.bladeEffect ?? Define.DEFAULT_BLADE_EFFECT);
    this.emitMessage('ON_WEAPON_CHANGED', isOn ? SWORD : undefined);
  }
}
