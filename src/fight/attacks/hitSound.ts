// Selects the sound of a hit. In the tables, nearly all hits of the hero share one sound, and her falling stones share
// one with the enemies' fists. Here, her hits get different sounds for different materials, and for critical, heavy
// and deadly hits.
import { Define } from '../../core/Define';
import type { AttackEffectRow } from '../../data/preparedTables';
import type { DamageEffectRow } from '../../tables/battle/DamageEffectConfig';
import type { Role } from '../fighters/Role';

export interface HitOutcome {
  target: Role;
  isCrit: boolean;
  /** At least one target died. */
  isDeadly: boolean;
}

/** Default sound in the tables. It fits the wooden masks of most enemies. */
const WOOD = 'hit_cut_mid_1';
const FUR = 'hit_cut_light_2';
const FEATHERS = 'hit_cut_light_3';
const SLIME = 'hit_blood_2';
const IRON = 'hit_cut_light_1';
const HEAVY = 'hit_cut_heavy_1';
const CRITICAL = 'hit_cut_mid_2';
const LAST = 'hit_cut_mid_4';

/** By the target's prefab. */
const MATERIALS: readonly (readonly [RegExp, string])[] = [
  [/boar|chimpanzee/, FUR],
  [/crow/, FEATHERS],
  [/slime/, SLIME],
  [/chest|cage|clonebox|statue|barrier|battlebox/i, IRON],
];

/** Hit stop (seconds) from which a hit counts as heavy. */
const HEAVY_STOP = 0.1;

export function hitSoundOf(sound: string, row: AttackEffectRow, attacker: Role, outcome: HitOutcome): string {
  if (attacker.group !== Define.ROLE_GROUP.HERO) return sound;
  if (sound === 'hit_fist_1') return 'hit_fist_2';
  if (sound !== WOOD) return sound;
  if (outcome.isDeadly) return LAST;
  if (outcome.isCrit) return CRITICAL;
  if (((row as DamageEffectRow).pauseTime ?? 0) >= HEAVY_STOP) return HEAVY;
  return MATERIALS.find(([prefab]) => prefab.test(outcome.target.prefab))?.[1] ?? WOOD;
}
