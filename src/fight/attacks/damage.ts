// Formulas for damage, crits, dodging, knockback and hit stun. Pure except for random numbers.
import { Define } from '../../core/Define';
import { DamageType } from '../../core/GameEnum';
import { Utils } from '../../core/Utils';
import type { Body } from '../fighters/Body';
import type { Character } from '../fighters/Character';
import type { Role } from '../fighters/Role';
import type { AttackParams, DamageResult } from '../types';

/** Attacks with this tag can't be dodged. */
export const ULT_TAG = 'super';
const MAGIC_TAG = 'mgc';

/** Share of damage that passes a protection rating: 1 at 0, 0.5 at 50, 0.1 at 90, never 0. */
export function calcRedction(rating: number): number {
  if (rating <= 50) return 50 / (50 + rating);
  if (rating <= 60) return 20 / (rating - 10);
  if (rating <= 70) return 12 / (rating - 30);
  if (rating <= 80) return 6 / (rating - 50);
  if (rating <= 90) return 2 / (rating - 70);
  return 5 / (rating - 40);
}

/** True with a chance of `percent`. */
const rollChance = (percent: number): boolean => Utils.random(10000) < percent * 100;

export function isDodge(target: Role): boolean {
  const dodge = target.getProperty('dodge');
  return dodge > 0 && rollChance((1 - calcRedction(dodge)) * 100);
}

export function isCrit(attacker: Role, critMulti: number, tagList: readonly string[]): boolean {
  let crit = attacker.getProperty('crit');
  for (const tag of tagList) crit += attacker.getProperty(`${tag}Crit`);
  crit *= critMulti;
  return crit > 0.01 && (crit >= 100 || rollChance(crit));
}

export function calcDamage(attacker: Role, target: Role, damageType: string, params: AttackParams): DamageResult {
  const { tagList, critMulti = 1, realDamageMulti = 0, cantBeDodge } = params;
  const canDodge = !tagList.includes(ULT_TAG) && !(cantBeDodge && damageType !== DamageType.Physic);
  if (canDodge && isDodge(target)) return { damage: 0, isDodge: true };
  const attack = attacker.getProperty('attack');
  let damage = applyDefence(target, damageType, attack * attackMultiOf(attacker, target, params));
  const spread = Math.round(damage * Define.DAMAGE_RANDOM_RANGE);
  if (spread > 0) damage += Utils.random(0, 2 * spread) - spread;
  damage = Math.max(Define.ATTACK_MIN_DAMAGE, damage);
  const crit = isCrit(attacker, critMulti, tagList);
  if (crit) {
    damage *= Define.CRIT_DAMAGE_MULTI + attacker.getProperty('critDamageMulti') / 100;
    damage += attacker.getProperty('critDamageOffset');
  }
  damage = Math.round(
    damage * getDamageBonus(attacker, target, tagList) * getDamageReduction(target, damageType, tagList),
  );
  return { damage: Math.max(Define.ATTACK_MIN_DAMAGE, damage + realDamageMulti * attack), isCrit: crit };
}

/** Adds the attacker's damage bonus against the target's category. */
function attackMultiOf(attacker: Role, target: Role, { attackMulti = 1 }: AttackParams): number {
  const { category } = target as Partial<Character>;
  return category ? attackMulti + attacker.getProperty(`${category}DamageMulti`) / 100 : attackMulti;
}

function applyDefence(target: Role, damageType: string, damage: number): number {
  if (damageType !== DamageType.Magic) return damage - target.getProperty('defence');
  const defence = target.getProperty('magicDefence');
  return defence >= 100 ? 1 : (damage * (100 - defence)) / 100;
}

function getDamageBonus(attacker: Role, target: Role, tagList: readonly string[]): number {
  let factor = 1 + target.getProperty('damageDeepen') / 100;
  factor *= 1 + attacker.getProperty('allDamageMulti') / 100;
  for (const tag of tagList) factor *= 1 + attacker.getProperty(`${tag}DamageMulti`) / 100;
  return factor;
}

function getDamageReduction(target: Role, damageType: string, tagList: readonly string[]): number {
  let factor = calcRedction(target.getProperty('damageReduction'));
  // Magic resistance also applies to magic attacks without the `mgc` tag, such as those of enemies.
  if (damageType === DamageType.Magic && !tagList.includes(MAGIC_TAG)) {
    factor *= calcRedction(target.getProperty(`${MAGIC_TAG}DamageReduction`));
  }
  for (const tag of tagList) factor *= calcRedction(target.getProperty(`${tag}DamageReduction`));
  return factor;
}

// Launch, knockback, hit stun and hit stop

export function isStrikeFly(attacker: Role, target: Role, strikeMulti = 1): boolean {
  return attacker.getProperty('strike') * strikeMulti > target.getProperty('antiStrike');
}

/** Knockback distance. The rest of the attacker's dash is added to it. */
export function calcRepelDistance(attacker: Role, target: Role, repelMulti = 1): number {
  const { dashDistance = 0 } = attacker as Partial<Body>;
  const power = attacker.getProperty('repel') * repelMulti + dashDistance;
  const rest = power - target.getProperty('antiRepel');
  if (rest < 0) return 0;
  const range = Define.REPEL_RANDOM_RANGE;
  return rest * (1 - range + Utils.random(200 * range) / 100);
}

/** Hit stun in seconds. */
export function calcStiffTime(attacker: Role, target: Role, stiffMulti = 1): number {
  const power = attacker.getProperty('stiff') * (stiffMulti || 1);
  const rest = power - target.getProperty('antiStiff');
  return rest > 0 ? (Define.STANDARD_STIFF_TIME * rest) / power : 0;
}

/**
 * Hit stop in seconds for attacker and targets. Targets with their own `pauseTime` lengthen it, up to `maxPauseTime`.
 */
export function getPauseTime(pauseTime = 0, maxPauseTime = 0, targets: readonly Role[] = []): number {
  if (maxPauseTime <= 0 || targets.length === 0) return 0;
  const longest = Math.max(...targets.map((target) => (target as Partial<Character>).pauseTime ?? 0));
  return Math.min(pauseTime + longest, maxPauseTime);
}
