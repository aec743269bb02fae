// How common foes strike. A line makes a row of SkillConfig, which says when he strikes, and one of DamageEffectConfig, which
// says whom the stroke reaches: the two have to fit.
import type { DamageEffectRow } from './DamageEffectConfig';

interface FoeBlow {
  /** One of his figure's. */
  motion: string;
  /** He strikes when the hero stands here. */
  reach: string;
  /** What his hit has beside what all foes' hits have, or the name of another attack effect, as of what he throws. */
  effect: (Pick<DamageEffectRow, 'range'> & Partial<DamageEffectRow>) | string;
}

export const foeBlows: Record<string, FoeBlow> = {
  enemy_mask_boxing_attack_1: { motion: 'attack_1', reach: 'rect|0|-50|100|100', effect: { range: 'rect|0|-50|150|100', repelMulti: 1 } },
  enemy_beast_boar_attack_1: { motion: 'attack_1', reach: 'rect|0|-50|50|100', effect: { range: 'rect|0|-50|150|100', repelMulti: 1 } },
  enemy_mask_spear_attack_1: { motion: 'attack_1', reach: 'rect|0|-50|100|100', effect: { range: 'rect|0|-50|200|100', repelMulti: 1.5, hitEffect: 'battle_effect_hit_3_2' } },
  enemy_mask_spear_attack_2: { motion: 'attack_2', reach: 'rect|200|-50|300|100', effect: { range: 'rect|0|-50|200|100', repelMulti: 1.5, hitEffect: 'battle_effect_hit_3_2' } },
  enemy_mask_stone_attack_1: { motion: 'attack_1', reach: 'rect|200|-300|400|600', effect: 'summon_magicunit_stone_lock' },
  enemy_slime_tentacle_attack_1: { motion: 'attack_1', reach: 'rect|0|-50|100|100', effect: { range: 'rect|0|-50|150|100', repelMulti: 2 } },
  enemy_mask_monkey_attack_1: { motion: 'attack_1', reach: 'rect|0|-50|100|100', effect: { range: 'rect|0|-50|150|100', repelMulti: 1 } },
  enemy_mask_poison_attack_1: { motion: 'attack_1', reach: 'rect|200|-300|400|600', effect: 'summon_magicunit_poisonball_lock' },
};
