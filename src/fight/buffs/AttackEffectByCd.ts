// Casts an attack effect whenever its cooldown is over and a target is in range: "10|summonSword".
import { Utils } from '../../core/Utils';
import type { AttackEffectRow } from '../../data/preparedTables';
import { log } from '../../engine/log';
import type { AttackMgr } from '../attacks/AttackMgr';
import { BuffWithCd } from './BuffWithCd';
import { numberOf } from './params';

interface Settings {
  cd: number;
  attackEffectId: string;
  /** Role message on which it checks for targets; without one it checks every frame. */
  triggerEvent: string | undefined;
}

export class AttackEffectByCd extends BuffWithCd<Settings> {
  private attackEffectConfig: AttackEffectRow | undefined;
  private AttackMgr: AttackMgr | undefined;

  protected parseParamList([cd, attackEffectId, triggerEvent]: readonly string[]): Settings | undefined {
    return cd && attackEffectId ? { cd: numberOf(cd), attackEffectId, triggerEvent } : undefined;
  }

  protected override onInit(): void {
    const { attackEffectId, triggerEvent } = this.params;
    this.AttackMgr = Utils.fieldMgr('AttackMgr');
    this.attackEffectConfig = Utils.getRootModel('ConfigMgr')?.getAttackEffectConfig(attackEffectId);
    // Without its row the buff remains, but `checkAttack` returns early each time.
    if (!this.attackEffectConfig) log.error('buff init error, no attackEffectId:', this.buffId);
    if (triggerEvent) this.listen(triggerEvent, this.checkAttack);
  }

  protected override _update(dt: number): void {
    super._update(dt);
    // `valid` is read after the base update, so a buff that is no longer valid by then doesn't
    // attack.
    if (this.valid && this.hasValidParams && !this.params.triggerEvent) this.checkAttack();
  }

  private checkAttack(): void {
    const { role, attackEffectConfig: row, AttackMgr: attacks } = this;
    if (!this.isReady || !row || !attacks || role.isDead()) return;
    const range = Utils.getRootModel('ConfigMgr')?.getAttackRangeInfo(row);
    // The cooldown restarts only once a target is found, so a finished one waits instead of being
    // wasted. With a `cd` of 10 and the first target 4 seconds after it ended, the cast comes at
    // once and the next one 10 seconds later at the earliest.
    if (!range || !attacks.hasTargetInRange(role, row, range)) return;
    this.resetCd();
    // The role gets the id, not the row; the row fetched in `onInit` serves only for the range and
    // target check.
    role.onAttackEffect(this.params.attackEffectId);
  }
}
