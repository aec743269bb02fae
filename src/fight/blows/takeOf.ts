// The tables name one clip for a tap and for the blow that ends a series, and one for the hero's falling stones and the fist
// that strikes her. Who listens must tell them apart.
import { Define } from '../../core/Define';
import type { AttackEffectRow } from '../../data/preparedTables';
import type { DamageEffectRow } from '../../tables/battle/DamageEffectConfig';
import type { Role } from '../fighters/Role';

/** Seconds for which a blow holds her who strikes it, from which on it is a heavy one. */
const HEAVY = 0.1;

const heavyTakes: Record<string, string> = { hit_cut_mid_1: 'hit_cut_heavy_1' };
const herTakes: Record<string, string> = { hit_fist_1: 'hit_fist_2' };

export function takeOf(sound: string, row: AttackEffectRow, attacker: Role): string {
  if (attacker.group !== Define.ROLE_GROUP.HERO) return sound;
  const { pauseTime = 0 } = row as DamageEffectRow;
  return (pauseTime >= HEAVY && heavyTakes[sound]) || herTakes[sound] || sound;
}
