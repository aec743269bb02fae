// Casts an attack effect each time its cooldown ends: "12|goldShield" does so every 12 s.
import { BuffWithCd } from './BuffWithCd';
import { numberOf } from './params';

interface Settings {
  cd: number;
  attackEffectId: string;
}

export class IntervalAttackEffect extends BuffWithCd<Settings> {
  protected parseParamList([cd, attackEffectId]: readonly string[]): Settings | undefined {
    return cd && attackEffectId ? { cd: numberOf(cd), attackEffectId } : undefined;
  }

  protected override onAdd(): void {
    this.resetCd();
  }

  protected override onCdOver(): void {
    if (!this.role.isDeadState()) this.role.onAttackEffect(this.params.attackEffectId);
    if (this.valid) this.resetCd();
  }
}
