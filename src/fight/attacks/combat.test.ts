// Attacks in a real fight, from the press to the enemy's death.
import { expect, test } from 'vitest';
import { startTestBattle } from '../../../test/help/testBattle';
import { CharacterState } from '../../core/GameEnum';
import { GlobalEvent } from '../../core/GlobalEvent';
import { Utils } from '../../core/Utils';
import { log } from '../../engine/log';
import { AudioMgr } from '../../ui/AudioMgr';
import type { Character } from '../fighters/Character';
import type { Role } from '../fighters/Role';
import type { SpawnRecord } from '../types';

const IN_FRONT = { x: 100, y: 1300 };

/**
 * Shared by the tests of this file, so whoever reads it must empty it first, as `soundsOf` does.
 */
const events: string[] = [];

/**
 * Records the key of each sound effect and doesn't call the base class, so nothing is played.
 */
class Ears extends AudioMgr {
  override playEffect(key: string): void {
    events.push(key);
  }
}

/**
 * Starts a battle in room 1 with the hero standing at (0, 1300). `enemyAt` puts a boar at the same
 * height, so x is its distance from her. Its 1000 HP outlast the test hits unless `more` says
 * otherwise.
 */
async function start() {
  const battle = await startTestBattle({ room: 1, managers: { AudioMgr: Ears } });
  const { hero, manager, place } = battle;
  hero.stopMove();
  hero.setLogicPosition(0, 1300);
  const enemyAt = (x: number, more?: Partial<SpawnRecord>) =>
    place('enemy_beast_boar', { x, y: IN_FRONT.y }, { maxHp: 1000, ...more });
  return { ...battle, attacks: manager.node.get('AttackMgr')!, enemyAt };
}

/**
 * Messages that don't match are still delivered, but they don't appear in the list. A new message
 * whose name contains one of these words changes the expected lists below.
 */
const SAID = /ATTACK_EFFECT|HIT|HP|DAMAGE|DYING|DEAD|KILL|CAST|SKILL_END|STATE_CHANGED/;

/**
 * Wraps `emit` of each role and returns an array that goes on growing. A message is noted before
 * it is passed on, so messages sent by its handlers come after it in the list. `bind` is needed
 * because the original is called without its object.
 */
function listen(roles: Record<string, Role>): string[] {
  const messages: string[] = [];
  for (const [who, role] of Object.entries(roles)) {
    const emit = role.messages.emit.bind(role.messages);
    role.messages.emit = (name, ...args) => {
      if (SAID.test(name)) messages.push(`${who} ${name}${name === 'ON_STATE_CHANGED' ? ` ${args[1]}` : ''}`);
      emit(name, ...args);
    };
  }
  return messages;
}

/**
 * The start and end that both cases share. The middle differs, since a kill adds the dying
 * messages and ends in `dead` instead of `hit`.
 */
const BEFORE = ['hero CAST_SKILL', 'hero ON_STATE_CHANGED skill', 'hero ON_CAST_SKILL', 'enemy BE_ATTACK_EFFECT'];
const AFTER = ['enemy ON_BE_HIT', 'hero ON_HIT_TARGET_OVER', 'hero HIT_COMBO_CHANGED', 'hero ON_ROLE_ATTACK_EFFECT'];

test.each([
  [
    'that hurts',
    1000,
    [
      ...BEFORE,
      'enemy ON_BEFORE_RECEIVE_DAMAGE',
      'enemy ON_HP_CHANGED',
      'enemy ON_RECEIVE_DAMAGE',
      'hero ON_HIT_TARGET',
      'enemy ON_STATE_CHANGED hit',
      ...AFTER,
    ],
  ],
  [
    'that kills',
    1,
    [
      ...BEFORE,
      'enemy ON_BEFORE_RECEIVE_DAMAGE',
      'enemy ON_DYING',
      'enemy ON_HP_CHANGED',
      'enemy ON_HP_EMPTY',
      'enemy ON_HP_OVER',
      'hero ON_HIT_TARGET_DYING',
      'enemy ON_RECEIVE_DAMAGE',
      'hero ON_HIT_TARGET',
      'enemy ON_STATE_CHANGED dead',
      ...AFTER,
    ],
  ],
])('an attack %s sends its messages in the right order', async (_, maxHp, expected) => {
  const { hero, enemyAt, seconds } = await start();
  const enemy = await enemyAt(100, { maxHp });
  // Rules out a random critical hit, so that each run takes the same path.
  hero.setBaseProperty('crit', 0);
  const effects: string[] = [];
  GlobalEvent.on('NEW_BATTLE_EFFECT', ({ templateId }) => effects.push(templateId), effects);
  // Starts after the enemy is placed, which keeps the messages of the set-up out of the list.
  const messages = listen({ hero, enemy });
  hero.castSkill('test_hero_1_attack_1');
  // Long enough for the hit, but too short for `ON_SKILL_END`, which would match `SAID` and isn't
  // expected.
  await seconds(0.15);
  expect(messages).toEqual(expected);
  expect(effects).toEqual(['DamageNum', 'battle_effect_hit_3']);
  await seconds(2);
  // The enemy with 1000 HP must still be there after two seconds, and the one with 1 HP must be
  // gone.
  expect(enemy.isInited, 'still there').toBe(maxHp > 1);
  expect(log.lines.filter(({ level }) => level === 'error')).toEqual([]);
});

test('damage numbers and hit sparks appear at the enemy and disappear', async () => {
  const { hero, rooms, enemyAt, seconds } = await start();
  const enemy = await enemyAt(100);
  hero.castSkill('test_hero_1_attack_1');
  await seconds(0.2);
  const { topEffectLayer } = rooms.currRoom!;
  // Compares rough places instead of exact ones: less than 60 to the side of the enemy and above
  // its feet. The two entries are the damage number and the spark.
  const places = topEffectLayer.children.map(({ x, y }) => [Math.abs(x - enemy.node.x) < 60, y > enemy.node.y]);
  expect(places).toEqual([
    [true, true],
    [true, true],
  ]);
  await seconds(1);
  expect(topEffectLayer.children).toEqual([]);
});

test("a combo's last attack freezes both fighters, throws the enemy up and repeats its last effects", async () => {
  const { hero, enemyAt, seconds, until } = await start();
  const enemy = await enemyAt(100);
  const effects: string[] = [];
  hero.onMessage('ON_ROLE_ATTACK_EFFECT', (id) => effects.push(id), effects);
  hero.castSkill('test_hero_1_attack_3');
  // Both conditions must hold in the same moment: the fourth effect has been applied while the
  // hero is frozen. Checked one after the other, the short pause could be over.
  await until(() => hero.isPause && effects.length === 4);
  await until(() => enemy.state === CharacterState.FLOAT);
  // Leaves time for further effects, which would make the list longer than four, and for the pause
  // to end.
  await seconds(3);
  expect(effects.map((id) => id.replace('test_hero_1_attack_', ''))).toEqual([
    '3_damage',
    '3_damage',
    '3_3_damage',
    '3_3_damage',
  ]);
  expect(hero.isPause).toBe(false);
});

test('the sound of a hit tells what was hit, how hard, and whether it was the last hit', async () => {
  const { hero, place, enemyAt, seconds } = await start();
  // Applies the effect directly, without a cast or an animation, so the sounds are there as soon
  // as the call returns. The list is emptied in place because `Ears` keeps pushing into the same
  // array.
  const soundsOf = (by: Role, attack: string) => {
    events.length = 0;
    by.onAttackEffect(`${attack}_damage`);
    return events.filter((key) => /^(hit|voice_hit)_/.test(key));
  };
  const mask = await place('enemy_mask_spear', { x: 60, y: IN_FRONT.y }, { maxHp: 1000 });
  expect(soundsOf(hero, 'test_hero_1_attack_1')).toEqual(['hit_cut_mid_1']);
  // With 1 HP left the next hit kills, and the same attack must sound different. It also clears
  // the way for the boar, which is placed afterwards.
  mask.hp = 1;
  expect(soundsOf(hero, 'test_hero_1_attack_1')).toEqual(['hit_cut_mid_4']);
  const boar = await enemyAt(60);
  expect(soundsOf(hero, 'test_hero_1_attack_1')).toEqual(['hit_cut_light_2']);
  expect(soundsOf(hero, 'test_hero_1_attack_3_3')).toEqual(['hit_cut_heavy_1']);
  hero.setBaseProperty('crit', 100);
  expect(soundsOf(hero, 'test_hero_1_attack_3_3')).toEqual(['hit_cut_mid_2']);
  expect(soundsOf(hero, 'summon_meteorite')).toEqual(['hit_fist_2']);
  expect(soundsOf(boar, 'enemy_stone_magicunit')).toEqual(['voice_hit_1_1', 'hit_fist_1']);
  // The cry has a waiting time: it is missing 0.6 seconds after the first one and back after 0.8.
  // The sound of the blow itself isn't held back.
  await seconds(0.6);
  expect(soundsOf(boar, 'enemy_stone_magicunit'), 'too soon for another cry').toEqual(['hit_fist_1']);
  await seconds(0.2);
  expect(soundsOf(boar, 'enemy_stone_magicunit')).toEqual(['voice_hit_1_2', 'hit_fist_1']);
});

test("the reach of an attack grows with the attacker's size and follows its direction", async () => {
  const { hero, attacks, enemyAt } = await start();
  hero.setLogicPosition(600, 1300);
  hero.modelScale = 2;
  const enemy = await enemyAt(600);
  const radius = enemy.getBodyRadius();
  // Doubled by the hero's scale, this covers 60 to 340 in front of her and 150 up and down. A
  // target counts as soon as the edge of its body is inside, hence the `radius` in the checks: at
  // 58 - radius its edge is at 58 and misses, at 62 - radius it reaches 62 and is hit.
  const range = { shape: 'rect', x: 30, y: -75, width: 140, height: 150 };
  const rule = { targetType: 'enemy', effectType: 'damage' };
  const reaches = (x: number, y: number, dir = Utils.getRightDir()) => {
    enemy.setLogicPosition(600 + x, 1300 + y);
    return attacks.hasTargetInRange(hero, rule, range, dir);
  };
  const left = Utils.getLeftDir();
  expect([
    reaches(58 - radius, 0),
    reaches(62 - radius, 0),
    reaches(338 + radius, 0),
    reaches(342 + radius, 0),
  ]).toEqual([false, true, true, false]);
  expect([reaches(100, 148 + radius), reaches(100, -152 - radius)]).toEqual([true, false]);
  // The enemy behind her is reached after turning the range to the left, and the one in front is
  // then out of it.
  expect([reaches(-100, 0), reaches(-100, 0, left), reaches(100, 0, left)]).toEqual([false, true, false]);
});

test('flying, lying, dead and arriving enemies are only hit by attacks meant for them', async () => {
  const { hero, attacks, enemyAt } = await start();
  const enemy = await enemyAt(100);
  const can = (rule: object) =>
    attacks.getCanAttackTargetList(hero, { targetType: 'enemy', effectType: 'damage', ignoreBarrier: 1, ...rule })
      .length;
  // Returns the number of targets for four rules in a fixed order: no flag, `floatTarget`,
  // `downTarget`, `deadTarget`. A standing enemy is hit by all four, so the flags widen a rule and
  // don't restrict it to their own state.
  const by = (prepare: (enemy: Character) => void) => {
    prepare(enemy);
    return [can({}), can({ floatTarget: 1 }), can({ downTarget: 1 }), can({ deadTarget: 1 })];
  };
  expect(by(() => {})).toEqual([1, 1, 1, 1]);
  expect(by((one) => one.beStrikeFly())).toEqual([0, 1, 0, 0]);
  expect(by((one) => one.onFallDown())).toEqual([0, 0, 1, 0]);
  // Brings the enemy back from lying to standing, so that the next line tests death alone.
  enemy.idle();
  enemy.state = CharacterState.IDLE;
  expect(by((one) => (one.hp = 0))).toEqual([0, 0, 0, 1]);
  // The HP are still 0 from the line before, yet even `deadTarget` finds nothing: arriving
  // outweighs being dead.
  expect(by((one) => (one.state = CharacterState.COME_OUT))).toEqual([0, 0, 0, 0]);
});

test('armour prevents staggering, and only an ultimate skill hits an invincible enemy', async () => {
  const { hero, enemyAt, seconds } = await start();
  const enemy = await enemyAt(100);
  const hits = async (skill: string) => {
    // Knockback may have moved the enemy in the previous round, so it is put back into reach
    // first.
    enemy.setLogicPosition(100, 1300);
    const { hp } = enemy;
    hero.castSkill(skill);
    await seconds(1.5);
    return enemy.hp < hp;
  };
  enemy.addBuffProperty('superArmor', 0, 1);
  const states: unknown[] = [];
  enemy.onMessage('ON_STATE_CHANGED', (_, now) => states.push(now));
  // The enemy loses HP, but its state doesn't change once, not even to `hit`.
  expect([await hits('test_hero_1_attack_1'), states]).toEqual([true, []]);
  enemy.addBuffProperty('invincible', 0, 1);
  expect(await hits('test_hero_1_attack_1')).toBe(false);
  expect(await hits('test_hero_1_attack_1_s')).toBe(true);
});
