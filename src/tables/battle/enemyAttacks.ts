// Attacks of common enemies. Each entry creates a row of `SkillConfig` (when the enemy attacks) and, unless it names
// another effect, one of `DamageEffectConfig` (which targets the attack hits).
import type { DamageEffectRow } from './DamageEffectConfig';

interface EnemyAttack {
  /** Animation of the enemy's figure. */
  motion: string;
  /** The enemy attacks when the hero is in this area. */
  reach: string;
  /**
   * Additions to the default effect of enemy attacks, or the id of another attack effect, such as that of a thrown
   * object.
   */
  effect: (Pick<DamageEffectRow, 'range'> & Partial<DamageEffectRow>) | string;
}

export const enemyAttacks: Record<string, EnemyAttack> = {
  enemy_mask_boxing_attack_1: { motion: 'attack_1', reach: 'rect|0|-50|100|100', effect: { range: 'rect|0|-50|150|100', repelMulti: 1 } },
  enemy_beast_boar_attack_1: { motion: 'attack_1', reach: 'rect|0|-50|50|100', effect: { range: 'rect|0|-50|150|100', repelMulti: 1 } },
  enemy_mask_spear_attack_1: { motion: 'attack_1', reach: 'rect|0|-50|100|100', effect: { range: 'rect|0|-50|200|100', repelMulti: 1.5 } },
  enemy_mask_spear_attack_2: { motion: 'attack_2', reach: 'rect|200|-50|300|100', effect: { range: 'rect|0|-50|200|100', repelMulti: 1.5 } },
  enemy_mask_stone_attack_1: { motion: 'attack_1', reach: 'rect|200|-300|400|600', effect: 'summon_magicunit_stone_lock' },
  enemy_slime_tentacle_attack_1: { motion: 'attack_1', reach: 'rect|0|-50|100|100', effect: { range: 'rect|0|-50|150|100', repelMulti: 2 } },
  enemy_mask_monkey_attack_1: { motion: 'attack_1', reach: 'rect|0|-50|100|100', effect: { range: 'rect|0|-50|150|100', repelMulti: 1 } },
  enemy_mask_poison_attack_1: { motion: 'attack_1', reach: 'rect|200|-300|400|600', effect: 'summon_magicunit_poisonball_lock' },
};
