// Combat power: rates a hero's strength with a single number.
import { calcRedction } from '../../attacks/damage';

/** A held buff: the `fightPoint` cell of its row, such as "attack|3" or "hp|5", and its stacks. */
export interface RatedBuff {
  fightPoint: string | undefined;
  count: number;
}

const PROTECTIONS = [
  ['damageReduction', 1],
  ['mgcDamageReduction', 1.5],
  ['fireDamageReduction', 1],
  ['elecDamageReduction', 1],
  ['windDamageReduction', 1],
  ['iceDamageReduction', 1],
  ['dodge', 1],
] as const;

/** `property` returns the current value with all buffs, or 0. The result isn't rounded; round it down for display. */
export function calcFightPoint(
  property: (name: string) => number,
  baseRunVelocity: number,
  buffs: Iterable<RatedBuff>,
): number {
  const more = (name: string) => 1 + property(name) / 100;
  const bonus = { attack: 0, hp: 0 };
  for (const { fightPoint, count } of buffs) {
    const [kind, worth] = fightPoint?.split('|') ?? [];
    if (count > 0 && (kind === 'attack' || kind === 'hp')) bonus[kind] += Number.parseInt(worth ?? '', 10) * count;
  }

  const plain = property('attack');
  const attack = Math.round(plain * more('allDamageMulti') * more('normalDamageMulti') * (1 + bonus.attack / 100));
  const crit = Math.round(((attack * property('crit')) / 100) * more('critDamageMulti'));
  let ult = Math.round((0.375 * attack * property('ultEnergyMulti')) / 100);
  if (property('ult01Multi') > 0) ult *= more('ult01Multi');
  if (property('ultAttackTimes02') > 0) ult *= 1 + 0.1 * property('ultAttackTimes02');
  if (property('ult03Multi') > 0) ult *= more('ult03Multi');
  if (property('ultDuration04') > 0) ult *= 1 + 0.1 * property('ultDuration04');
  const element = (name: string) => Math.round((plain * property(`${name}DamageMulti`)) / 100);
  const elements = 3 * element('mgc') + element('fire') + element('elec') + element('wind') + element('ice');
  const offence = attack + crit + ult + 0.75 * elements;

  const hp = Math.round(property('maxHp') * (1 + bonus.hp / 100));
  let defence = 10 * property('defence');
  for (const [name, weight] of PROTECTIONS) {
    defence += Math.round(hp * (1 / calcRedction(property(name)) - 1) * weight);
  }
  const speed = baseRunVelocity > 0 ? 0.2 * (property('runVelocity') / baseRunVelocity - 1) * hp : 0;
  return hp + defence + speed + 5 * offence;
}
