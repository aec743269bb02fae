// Timed ult: the hero fights as the red shadow.
import { Define } from '../../core/Define';
import { Utils } from '../../core/Utils';
import { TimedUltSkill } from './TimedUltSkill';

const SWORD = 'weapon_redshadow_7_1';
const BLADE = 'BladeEffect_wp_s';

export class UltSkill15 extends TimedUltSkill {
  protected readonly buffs = [...[1, 2, 3, 4, 5, 6].map((n) => `wChiyingUltBuff_${n}`), 'wXueyaUlt'];
  protected readonly extraTime = 'ultDuration15';

  /** Changes only the sword, not her look. */
  protected override onChange(isOn: boolean): void {
    const own = this.role.weapon?.id;
    const row = Utils.getRootModel('ConfigMgr')?.getEquipmentConfig(own ?? '');
    this.emitMessage('ON_WEAPON_CHANGED', isOn ? SWORD : own);
    this.emitMessage('INIT_BLADE_EFFECT', isOn ? BLADE : (row?.bladeEffect ?? Define.DEFAULT_BLADE_EFFECT));
  }
}
