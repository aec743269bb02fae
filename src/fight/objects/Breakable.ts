// Chests and cages: each hit takes one hit point, whatever its damage.
import { CharacterState } from '../../core/GameEnum';
import type { Point } from '../../engine/node';
import { Enemy } from '../fighters/enemies/Enemy';
import type { Role } from '../fighters/Role';
import type { AttackParams, DamageResult } from '../types';

export abstract class Breakable extends Enemy {
  override receiveDamage(_attacker: Role, _result: DamageResult, params?: AttackParams): void {
    if (this.hp <= 0) return;
    this.hp -= 1;
    if (this.hp <= 0) this.onHpOver();
    this.showDamageTip(1, false, params?.damageNumEffect, params?.damageCritEffect);
  }

  /** Doesn't turn to the attacker. */
  override beStiff(_attacker: Role, _dir: Point | undefined, seconds: number): void {
    this.emitMessage('CHANGE_STATE', CharacterState.HIT, seconds);
  }
}
