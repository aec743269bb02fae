// Casts a second attack effect after a given one: "slash|slashEcho".
import { BuffBase } from './BuffBase';

interface Pair {
  triggerAttackEffect: string;
  attackEffectId: string;
}

export class AttackEffectOnAttackEffect extends BuffBase<Pair> {
  private isCasting = false;

  protected parseParamList([triggerAttackEffect, attackEffectId]: readonly string[]): Pair | undefined {
    return triggerAttackEffect && attackEffectId ? { triggerAttackEffect, attackEffectId } : undefined;
  }

  protected override onInit(): void {
    this.onMessage('ON_ROLE_ATTACK_EFFECT', this.onAttackEffect);
  }

  /** Ignores effects while casting its own, so that two such buffs can't trigger each other endlessly. */
  private onAttackEffect(effectId: string): void {
    if (effectId !== this.params.triggerAttackEffect || this.isCasting) return;
    this.isCasting = true;
    this.role.onAttackEffect(this.params.attackEffectId);
    this.isCasting = false;
  }
}
