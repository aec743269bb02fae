/*
 * Checks the formulas for damage, dodging, knockback, stun, launch and pause on their own, without
 * a battle. The fighters are stubs that answer `getProperty` from a table of numbers, so a case
 * names just the stats that matter to it. Random results are drawn many times and judged by their
 * minimum and maximum, or by their share. A headless host is set once before the tests run.
 */
import { beforeAll, expect, test } from 'vitest';
import { HeadlessHost } from '../../engine/host/headless';
import { setHost } from '../../engine/host/host';
import type { Role } from '../fighters/Role';
import type { AttackParams } from '../types';
import { calcDamage, calcRedction, calcRepelDistance, calcStiffTime, getPauseTime, isStrikeFly } from './damage';

beforeAll(() => setHost(new HeadlessHost()));

type Numbers = Record<string, number>;

/**
 * Stats that aren't listed read as 0. `more` adds plain fields such as `category` or `pauseTime`.
 * The cast hides that the other methods of `Role` are missing, so a formula that starts to call
 * one will throw here.
 */
function role(numbers: Numbers, more: object = {}): Role {
  return { getProperty: (name: string) => numbers[name] ?? 0, ...more } as unknown as Role;
}

/** Minimum and maximum of many tries. */
function span(draw: () => number): [number, number] {
  // So many draws that both ends of a small range of whole numbers practically always turn up. A
  // result without any spread gives the same number twice.
  const values = Array.from({ length: 3000 }, draw);
  return [Math.min(...values), Math.max(...values)];
}

const ATTACK = { attack: 50 };

// The columns are name, attacker, target, params, damage type, and the expected minimum and
// maximum. Most cases use an attack of 8, because 5 % of it is 0.4, too little to show after
// rounding. Bonuses multiply: the tag `ice` with 100 % counted twice gives 8 * 2 * 2 = 32, not 24.
// For critical hits, `critDamageMulti` raises the factor 2 to 2.5 and the offset is added at the
// end: 8 * 2.5 + 3 = 23.
test.each<[string, Numbers, Numbers, Partial<AttackParams>, string, [number, number]]>([
  ['varies by 5 %', ATTACK, { defence: 1 }, {}, 'physic', [47, 51]],
  ['is at least 1', ATTACK, { defence: 80 }, {}, 'physic', [1, 1]],
  ['of magic ignores armour', { attack: 8 }, { defence: 5, magicDefence: 50 }, {}, 'magic', [4, 4]],
  ['of magic against full magic defence is 1', ATTACK, { magicDefence: 100 }, {}, 'magic', [1, 1]],
  [
    'of a critical hit doubles, and grows with its bonuses',
    { attack: 8, crit: 100, critDamageMulti: 50, critDamageOffset: 3 },
    {},
    {},
    'physic',
    [23, 23],
  ],
  ['of an ultimate skill is always critical', { attack: 8, crit: 1 }, {}, { critMulti: 999999 }, 'physic', [16, 16]],
  ['of a spell is never critical', { attack: 8, crit: 10 }, {}, { critMulti: 0.001 }, 'physic', [8, 8]],
  [
    'includes the bonuses of its tag',
    { attack: 8, fireDamageMulti: 50, fireCrit: 100 },
    {},
    { tagList: ['fire'] },
    'physic',
    [24, 24],
  ],
  [
    'includes the bonus of a repeated tag twice',
    { attack: 8, iceDamageMulti: 100 },
    {},
    { tagList: ['ice', 'ice'] },
    'physic',
    [32, 32],
  ],
  [
    'is reduced by general and magic reduction',
    { attack: 8 },
    { damageReduction: 50, mgcDamageReduction: 50 },
    { tagList: ['mgc'] },
    'physic',
    [2, 2],
  ],
  [
    'of magic is reduced by magic reduction even without the tag',
    { attack: 8 },
    { mgcDamageReduction: 50 },
    {},
    'magic',
    [4, 4],
  ],
  [
    'of magic with the tag is reduced only once',
    { attack: 8 },
    { mgcDamageReduction: 50 },
    { tagList: ['mgc'] },
    'magic',
    [4, 4],
  ],
  [
    "grows with the attacker's bonus and the target's weakness",
    { attack: 8, allDamageMulti: 100 },
    { damageDeepen: 50 },
    {},
    'physic',
    [24, 24],
  ],
  ["has a share that defence doesn't reduce", ATTACK, { defence: 80 }, { realDamageMulti: 0.5 }, 'physic', [26, 26]],
])('damage %s', (_, attacker, target, params, type, expected) => {
  // The case's params come last and replace the empty lists.
  const all = { targetList: [], tagList: [], ...params };
  expect(span(() => calcDamage(role(attacker), role(target), type, all).damage)).toEqual(expected);
});

test('a damage bonus against bosses is a percentage', () => {
  const boss = role({}, { category: 'boss' });
  const params = { targetList: [], tagList: [] };
  // 4 * 1.5 = 6. An added value of 50 would give 54 instead.
  expect(calcDamage(role({ attack: 4, bossDamageMulti: 50 }), boss, 'physic', params).damage).toBe(6);
});

// From 0 to 90 the listed values follow 1 - rating / 100. A negative rating increases the damage,
// and at 140 a remainder of 5 % is left, so defence can't block everything.
test.each([
  [0, 1],
  [-10, 1.25],
  [50, 0.5],
  [60, 0.4],
  [70, 0.3],
  [80, 0.2],
  [90, 0.1],
  [140, 0.05],
])('with a defence of %s, %s of the damage remains', (rating, factor) =>
  expect(calcRedction(rating)).toBeCloseTo(factor, 9),
);

// The attack in the first row can be dodged, and adding the tag `super` prevents it. `cantBeDodge`
// has an effect on magic, but not on physical attacks.
test.each([
  [{ tagList: ['normal'] }, 'physic', 0.9],
  [{ tagList: ['normal', 'super'] }, 'physic', 0],
  [{ cantBeDodge: 1 }, 'magic', 0],
  [{ cantBeDodge: 1 }, 'physic', 0.9],
])('with 90 % dodge, an attack %j of type %s is dodged at a rate of %s', (params, type, share) => {
  const all = { targetList: [], tagList: [], ...params };
  const dodges = () => calcDamage(role(ATTACK), role({ dodge: 90 }), type, all).isDodge;
  const count = Array.from({ length: 2000 }, dodges).filter(Boolean).length;
  // One digit means a tolerance of 0.05. With 2000 tries at 90 % the usual deviation is below
  // 0.01, so chance alone won't fail the test.
  expect(count / 2000).toBeCloseTo(share, 1);
});

test("knock-back, stagger, throw-up and freeze depend on the attacker's strength and the target's resistance", () => {
  // 40 * 4 = 160 against a resistance of 100 leaves 60, and the results spread around that.
  // Without the factor 4 the resistance is greater, and the next check expects 0 instead of a
  // negative distance.
  const [least, most] = span(() => calcRepelDistance(role({ repel: 40 }), role({ antiRepel: 100 }), 4));
  expect([least.toFixed(1), most.toFixed(1)]).toEqual(['48.6', '72.0']);
  expect(calcRepelDistance(role({ repel: 40 }), role({ antiRepel: 100 }))).toBe(0);
  // (100 - 60) / 100 = 0.4 seconds. A resistance above the strength gives 0, not a negative time.
  expect(calcStiffTime(role({ stiff: 100 }), role({ antiStiff: 60 }))).toBeCloseTo(0.4);
  expect(calcStiffTime(role({ stiff: 100 }), role({ antiStiff: 200 }))).toBe(0);
  expect(calcStiffTime(role({}), role({}))).toBe(0);
  // 100 * 10 beats 300, but equal values of 100 aren't enough for a launch.
  expect(isStrikeFly(role({ strike: 100 }), role({ antiStrike: 300 }), 10)).toBe(true);
  expect(isStrikeFly(role({ strike: 100 }), role({ antiStrike: 100 }))).toBe(false);
  // The target's own 0.1 is added to the attack's 0.1, and a target without `pauseTime` adds
  // nothing. With 0 as the second argument there is no pause, whatever the targets bring along.
  const targets = [role({}, { pauseTime: 0.1 }), role({})];
  expect(getPauseTime(0.1, 1, targets)).toBeCloseTo(0.2);
  expect(getPauseTime(0.1, 0, targets)).toBe(0);
});
