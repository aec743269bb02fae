/*
 * Checks the rules that fighters share: how buffs change attributes, which messages a hit sends,
 * and how knock-back, pauses, death and drawing order work. The first test needs just a
 * `Properties` object; the others start a battle, place enemies and act on them directly. `listen`
 * wraps a role's `emit`, so it has to be called after the preparations whose messages shouldn't
 * count.
 */
import { expect, test } from 'vitest';
import { startTestBattle } from '../../../test/help/testBattle';
import { GlobalEvent } from '../../core/GlobalEvent';
import { Utils } from '../../core/Utils';
import { director } from '../../engine/director';
import type { DamageResult } from '../types';
import type { Character } from './Character';
import { Properties } from './Properties';
import type { Role } from './Role';

const PLACE = { x: 300, y: 1300 };

/** Records the messages of several roles in order, until the end of the test. */
function listen(roles: Record<string, Role>, but: RegExp = /UPDATE|POSITION|SLIDE_ENERGY/): string[] {
  const messages: string[] = [];
  for (const [who, role] of Object.entries(roles)) {
    const emit = role.messages.emit.bind(role.messages);
    // Records a message before passing it on. Messages that a listener sends in response therefore
    // come later in the list, in the order in which they were caused.
    role.messages.emit = (name, ...args) => {
      if (!but.test(name)) messages.push(`${who} ${name}${typeof args[0] === 'number' ? ` ${args[0]}` : ''}`);
      emit(name, ...args);
    };
  }
  return messages;
}

// Percentages are added up and apply to the base, then the offset is added: 50 + 20 % + 5 = 65.
// The result is rounded, 60.5 to 61. On a base of 0 a percentage has no effect, which leaves the
// offset of 7.
test.each([
  [50, [[20, 5]], 65],
  [50, [[-20, 0]], 40],
  [55, [[10, 0]], 61],
  [0, [[50, 7]], 7],
  [
    50,
    [
      [20, 5],
      [20, 5],
      [-20, -5],
    ],
    65,
  ],
  [
    50,
    [
      [20, 5],
      [-20, -5],
    ],
    50,
  ],
])('an attribute of %s with the buffs %j is %s', (base, buffs, expected) => {
  const properties = new Properties();
  properties.setBase('attack', base);
  for (const [percent = 0, offset = 0] of buffs) {
    // All buffs share one sum per attribute, so taking a buff away means adding its negative
    // values, and 50 comes back exactly.
    const now = properties.getModifier('attack') ?? { percent: 0, offset: 0 };
    properties.setModifier('attack', { percent: now.percent + percent, offset: now.offset + offset });
  }
  expect(properties.get('attack')).toBe(expected);
  expect(properties.get('unheardOf', 5)).toBe(5);
});

test('more maximum health raises the health at once, unless it is 0', async () => {
  const { place } = await startTestBattle();
  const enemy = await place('enemy_beast_boar', PLACE, { maxHp: 100 });
  enemy.hp = 80;
  enemy.addBuffProperty('maxHp', 50);
  expect(enemy.hp).toBe(130);
  enemy.reduceBuffProperty('maxHp', 50);
  // The 50 gained aren't taken back; the health of 130 is merely cut to the maximum of 100.
  expect(enemy.hp).toBe(100);
  enemy.hp = 0;
  // A fighter without health must not come back to life through a buff.
  enemy.addBuffProperty('maxHp', 50);
  expect(enemy.hp).toBe(0);
});

const saves = (enemy: Character) =>
  enemy.onMessage('ON_HP_EMPTY', () => {
    // Works because the health is looked at again after `ON_HP_EMPTY`: if it is above 0 by then,
    // `ON_IMMORTAL` is sent in place of `ON_HP_OVER`.
    enemy.hp = 100;
  });
const cancels = (enemy: Character) =>
  enemy.onMessage('ON_BEFORE_RECEIVE_DAMAGE', (_, result) => {
    result.damage = 0;
  });

// The enemy has 30 health, so a hit of 50 takes just 30. If a listener sets the health to 100
// meanwhile, the loss is 30 - 100 = -70. A cancelled hit sends nothing after its first message and
// leaves `realDamage` undefined.
test.each<[string, DamageResult, (enemy: Character) => void, string[], number | undefined]>([
  [
    'normal',
    { damage: 20, isCrit: true },
    () => {},
    ['enemy ON_HP_CHANGED -20', 'enemy ON_RECEIVE_DAMAGE 20', 'hero ON_HIT_TARGET', 'hero ON_HIT_TARGET_CRIT'],
    20,
  ],
  [
    'deadly',
    { damage: 50 },
    () => {},
    [
      'enemy ON_DYING',
      'enemy ON_HP_CHANGED -30',
      'enemy ON_HP_EMPTY',
      'enemy ON_HP_OVER',
      'hero ON_HIT_TARGET_DYING',
      'enemy ON_RECEIVE_DAMAGE 30',
      'hero ON_HIT_TARGET',
    ],
    30,
  ],
  [
    'survived by a buff',
    { damage: 50 },
    saves,
    [
      'enemy ON_DYING',
      'enemy ON_HP_CHANGED -30',
      'enemy ON_HP_EMPTY',
      'enemy ON_HP_CHANGED 100',
      'enemy ON_IMMORTAL',
      'enemy ON_RECEIVE_DAMAGE -70',
      'hero ON_HIT_TARGET',
    ],
    -70,
  ],
  ['cancelled by a buff', { damage: 50 }, cancels, [], undefined],
])('a hit sends its messages in the right order: %s', async (_, result, prepare, expected, lost) => {
  const { hero, place } = await startTestBattle();
  const enemy = await place('enemy_beast_boar', PLACE, { maxHp: 100 });
  enemy.hp = 30;
  prepare(enemy);
  const numbers: unknown[] = [];
  GlobalEvent.on('NEW_BATTLE_EFFECT', ({ templateId, value }) => numbers.push([templateId, value]), numbers);
  const messages = listen({ enemy, hero });
  enemy.receiveDamage(hero, result);
  expect(messages).toEqual(['enemy ON_BEFORE_RECEIVE_DAMAGE', ...expected]);
  expect(result.realDamage).toBe(lost);
  // The number on the screen is the damage of the hit, 50, and not the 30 that were lost.
  expect(numbers).toEqual(lost === undefined ? [] : [[result.isCrit ? 'CritDamageNum' : 'DamageNum', result.damage]]);
});

// The first push is 60 to the right. Another 100 to the right gives 160, 100 to the left leaves 40
// to the left, and 30 to the left leaves 30 to the right. With `reset` the first push is dropped.
test.each([
  ['in the same direction adds up', 100, 1, false, 160, 1],
  ['in the opposite direction wins if it is stronger', 100, -1, false, 40, -1],
  ['in the opposite direction is subtracted if it is weaker', 30, -1, false, 30, 1],
  ['can replace the first', 100, -1, true, 100, -1],
])('a second knock-back %s', async (_, distance, way, reset, left, leftWay) => {
  const { hero } = await startTestBattle();
  hero.beRepel(60, Utils.getRightDir());
  hero.beRepel(distance, { x: way, y: 0 }, reset);
  expect([hero.repelDistance, hero.repelDir.x]).toEqual([left, leftWay]);
  // The speed follows from the distance left, not from the two pushes: 40 gives about 283 and 160
  // about 566.
  expect(hero.repelVelocity).toBeCloseTo(Math.sqrt(2000 * left));
});

test("the freeze of a hit doesn't run during a pause, and fighters that appear during a pause are paused", async () => {
  const { manager, hero, place, seconds } = await startTestBattle();
  hero.pauseForTime(0.3);
  await seconds(0.1);
  manager.pause();
  const enemy = await place('enemy_mask_boxing', PLACE);
  // Far longer than the freeze, of which 0.2 seconds are left. After the battle resumes, 0.1
  // seconds aren't enough to end it, but another 0.2 are.
  await seconds(5);
  expect([hero.isPause, enemy.isPause]).toEqual([true, true]);
  manager.resume();
  await seconds(0.1);
  expect([hero.isPause, enemy.isPause]).toEqual([true, false]);
  await seconds(0.2);
  expect(hero.isPause).toBe(false);
});

test('a dead enemy fades, is removed once, and its killer gets a message', async () => {
  const { hero, place, seconds } = await startTestBattle();
  const enemy = await place('enemy_mask_boxing', PLACE);
  const over: Role[] = [];
  GlobalEvent.on('ENEMY_OVER', (role) => over.push(role), over);
  enemy.receiveDamage(hero, { damage: 9999 });
  // Starts after the deadly hit, so its messages aren't in the list.
  const messages = listen({ hero });
  enemy.onDead();
  await seconds(0.6);
  // By now the enemy has faded and removed itself. A second removal must not send `ENEMY_OVER`
  // again.
  enemy.removeSelf();
  expect(over).toEqual([enemy]);
  expect(messages).toEqual(['hero ON_KILL_TARGET']);
});

test('fighters further to the front are drawn in front, and all are removed before the scene changes', async () => {
  const { hero, place } = await startTestBattle();
  const enemy = await place('enemy_mask_boxing', { x: 300, y: 1001 });
  // The height on the screen is half the depth, 1001 / 2 = 500.5, without rounding.
  expect([enemy.node.y, enemy.node.zIndex]).toEqual([500.5, 1499]);
  const messages = listen({ hero, enemy });
  GlobalEvent.emit('READY_TO_TRANSFORM_SCENE', director.scene);
  expect(messages).toEqual(['hero ON_REMOVE', 'enemy ON_REMOVE']);
});
