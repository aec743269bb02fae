/*
 * Runs buffs in a test battle and checks what they do to the hero and her enemies. `start` puts a
 * test's own rows in front of the shipped table, stops the hero at a fixed spot and returns
 * helpers that read the stacks she holds. The tests then add buffs, send messages or deal damage,
 * let battle time pass where a duration or cooldown matters, and compare stacks, hit points and
 * properties. Some use shipped rows, so changes to the tables can change their expected numbers.
 */
import { expect, test } from 'vitest';
import { startTestBattle } from '../../../test/help/testBattle';
import { GlobalEvent } from '../../core/GlobalEvent';
import { log } from '../../engine/log';
import { tables } from '../../tables';
import type { BuffRow } from '../../tables/battle/BuffConfig';
import type { Character } from '../fighters/Character';

/**
 * On the hero's line and 100 to her right, as `start` puts her at x 0. Enemies placed here have to
 * face left to hit her.
 */
const PLACE = { x: 100, y: 1300 };

/** `rows`: additional buffs for the test, as "kind|settings" or as whole rows. */
async function start(rows: Record<string, string | Partial<BuffRow>> = {}) {
  const battle = await startTestBattle();
  const config = battle.get('ConfigMgr');
  // Taken before the lookup is replaced below, as the fallback would otherwise call itself
  // forever.
  const shipped = config.getBuffConfig;
  const own = Object.fromEntries(
    Object.entries(rows).map(([id, row]) => {
      // Unless the row says otherwise, each stack adds 1 to a property called 'none', which makes
      // stacks countable through `getProperty`.
      if (typeof row !== 'string') return [id, { component: 'BuffProperty', params: 'none|0|1', ...row }];
      // Only the first field is split off: "DrainLife|100|10" becomes the component DrainLife with
      // the params "100|10".
      const [component = '', ...params] = row.split('|');
      return [id, { component, params: params.join('|') }];
    }),
  );
  Object.assign(config, { getBuffConfig: (id: string) => own[id] ?? shipped(id) });
  // Stacks by buff id. A buff whose stacks are used up but which is still attached shows up with
  // 0.
  const held = (role: Character = battle.hero) => {
    const buffs = [...role.node.get('BuffComponent')!.buffComponents];
    return Object.fromEntries(buffs.map(([id, { count }]) => [id, count]));
  };
  const buff = (id: string) => battle.hero.node.get('BuffComponent')!.buffComponents.get(id)!;
  const { hero } = battle;
  hero.stopMove();
  hero.setLogicPosition(0, 1300);
  return { ...battle, held, buff };
}

test("every buff in the table restores the hero's attributes when it is removed", async () => {
  const { hero, seconds, held } = await start();
  // The properties to compare: these two, and those that BuffProperty rows in the table name.
  const names = new Set(['attack', 'crit']);
  for (const { component, params } of Object.values(tables.BuffConfig)) {
    if (component === 'BuffProperty') names.add(params.split('|')[0]!);
  }
  const look = () => Object.fromEntries([...names].map((name) => [name, hero.getProperty(name)]));
  const before = look();
  // Drops what starting the battle logged, so that the check at the end sees only errors from the
  // buffs.
  log.clear();
  for (const [id, { duration }] of Object.entries(tables.BuffConfig)) {
    hero.addBuff(id, 2);
    await seconds(0.05);
    // Stacks add up their durations, so two stacks of a 1 s buff last 2 s. Short buffs thus get
    // the time to run out by themselves; longer ones are only removed by hand.
    if (duration && duration < 3) await seconds(2 * duration);
    // Reads the held buffs again, because the tested buff may have given others, which have to go
    // as well.
    for (const other of Object.keys(held())) hero.removeBuff(other, 999);
    // A soft check lets the loop go on to the other rows, and the id tells which one failed.
    expect.soft(look(), id).toEqual(before);
    expect.soft(held(), id).toEqual({});
  }
  // Some rows cast effects that don't exist.
  const faults = log.lines.filter(
    ({ level, text }) => level === 'error' && !/attack effect config|no attackEffectId|No prefab/i.test(text),
  );
  expect(faults).toEqual([]);
});

test('buffs stack up to their limit, and stacks of a timed buff extend its duration', async () => {
  const { hero, held, buff, seconds } = await start({
    some: { maxCount: 5 },
    timed: { duration: 2 },
    fresh: { duration: 2, isResetDuration: 1, maxCount: 1 },
  });
  const removed: string[] = [];
  GlobalEvent.on('ON_BUFF_REMOVED', (id) => removed.push(id), removed);
  hero.addBuff('some', 3);
  hero.addBuff('some', 4);
  hero.addBuff('some', 4);
  hero.addBuff('timed', 3);
  hero.addBuff('fresh', 3);
  // `some` is capped at 5, and the other two hold one stack each despite being added three times.
  // At 1 per stack, 'none' is 5 + 1 + 1 = 7.
  expect([held(), hero.getProperty('none')]).toEqual([{ some: 5, timed: 1, fresh: 1 }, 7]);
  // Three stacks of 2 s make 6 s for `timed`, while `fresh` restarts at 2 s instead of adding up.
  expect([buff('timed').duration, buff('fresh').duration]).toEqual([6, 2]);
  await seconds(1);
  hero.addBuff('timed', 1);
  hero.addBuff('fresh');
  // One of the 6 s has passed, and the new stack adds 2: 6 - 1 + 2 = 7.
  expect(buff('timed').duration).toBeCloseTo(7, 1);
  expect(buff('fresh').duration).toBe(2);
  hero.removeBuff('some');
  hero.removeBuff('some', 2);
  // Without a number one stack is removed, then two more: 5 - 1 - 2 = 2.
  expect(held().some).toBe(2);
  await seconds(2.1);
  // `fresh` has run out and `timed` has about 5 s left. Losing some of its stacks didn't announce
  // `some` as removed; only losing the last one does.
  expect([held(), removed]).toEqual([{ some: 2, timed: 1 }, ['fresh']]);
  hero.removeBuff('some', 9);
  expect(removed).toEqual(['fresh', 'some']);
});

test("two stacks halve a buff's cooldown, and only the hero's cooldowns are shown", async () => {
  const { hero, place, buff, seconds } = await start({
    shield: { component: 'IntervalAttackEffect', params: '10|invincible2s', showCd: 1 },
  });
  const enemy = await place('enemy_mask_boxing', PLACE);
  const shown: number[] = [];
  GlobalEvent.on('ON_SHOWN_BUFF_CD_CHANGED', (_, share) => shown.push(share), shown);
  enemy.addBuff('shield', 2);
  await seconds(0.2);
  // The enemy's shield is cooling down as well, but nothing was sent for it.
  expect(shown).toEqual([]);
  hero.addBuffProperty('buffCdReduce', 0, 20);
  hero.addBuff('shield', 2);
  // The 10 s are cut by 20 percent to 8 s, and two stacks halve that.
  expect((buff('shield') as unknown as { cdTime: number }).cdTime).toBe(4);
  await seconds(2);
  // 2 of 4 s have passed, so half of the cooldown is left to show.
  expect(shown.at(-1)).toBeCloseTo(0.5, 1);
  expect(hero.isInvincible()).toBe(false);
  // Brings the total to 4.1 s, just past the cooldown.
  await seconds(2.1);
  expect(hero.isInvincible()).toBe(true);
});

test('the hero keeps her buffs when she dies, an enemy loses them', async () => {
  const { hero, place, held, buff, seconds } = await start({ timed: { duration: 9 } });
  const enemy = await place('enemy_mask_boxing', PLACE);
  enemy.addBuff('tcoAddAttack5', 2);
  enemy.onDead();
  // The property is checked too, so that the effect has to go along with the stacks.
  expect([held(enemy), enemy.getProperty('allDamageMulti')]).toEqual([{}, 0]);
  hero.addBuff('timed');
  hero.hp = 0;
  hero.checkDead();
  await seconds(1);
  // A second has passed since her death, yet the duration is still the full 9 s: it doesn't run
  // down while she is dead.
  expect([held(), buff('timed').duration]).toEqual([{ timed: 1 }, 9]);
});

// In the first two rows each message gives two stacks of x, so two make 4, and the third takes
// away both x and the buff itself. With 5 as the last field, three messages in a row give a single
// x; with another message named after it, each gives one. The flag rows give as many stacks as the
// flag has, here 4.
test.each([
  // Buff, how often the hero sends the message, and the buffs that she holds then.
  ['AddBuffOnEvent|ON_IDLE|x:2|3|1', 2, { b: 1, x: 4 }],
  ['AddBuffOnEvent|ON_IDLE|x:2|3|1', 3, {}],
  ['AddBuffOnEvent|ON_IDLE|x|0|0|5', 3, { b: 1, x: 1 }],
  ['AddBuffOnEvent|ON_IDLE|x|0|0|5|100|ON_IDLE', 3, { b: 1, x: 3 }],
  ['AddBuffByBuffFlag|ON_IDLE|kills|x;y', 1, { b: 1, x: 4, y: 4 }],
  ['AddBuffByBuffFlag|ON_IDLE|kills|x|ON_IDLE', 1, { b: 1 }],
])('buff %s after %s messages', async (row, times, expected) => {
  const { hero, held } = await start({ b: row, x: {}, y: {} });
  hero.addBuffFlag('kills', 4);
  hero.addBuff('b');
  // No time passes between the messages, so a cooldown started by the first still blocks the next.
  for (let i = 0; i < times; i++) hero.emitMessage('ON_IDLE');
  expect(held()).toEqual(expected);
});

test('a buff that was given earlier in the run is restored at once, and its limit still counts', async () => {
  const again = { component: 'AddBuffOnAttack', params: 'ON_IDLE|x|2|0|5', overFlag: 'given' };
  const { hero, held, seconds } = await start({ again, x: {} });
  hero.addBuffFlag('given');
  hero.addBuff('again');
  hero.emitMessage('ON_IDLE');
  // A single x after both adding the buff and sending the message.
  expect(held()).toEqual({ again: 1, x: 1 });
  // Just longer than the 5 s cooldown in the row, so that the next message counts again.
  await seconds(5.1);
  hero.emitMessage('ON_IDLE');
  expect(held()).toEqual({ again: 1, x: 2 });
  hero.removeBuff('again');
  hero.addBuffFlag('given');
  hero.addBuff('again');
  // No message was sent this time: adding the buff was enough to raise x from 2 to 3, and `again`
  // is already gone.
  expect(held()).toEqual({ x: 3 });
});

// AddBuffByCombo gives its 5 stacks once the combo reaches the limit and takes them back at 0.
// HolySword keeps what it gave: its last row ends higher than the one before, although the combo
// was broken in between.
test.each([
  ['AddBuffByCombo|x|5', [3, 8], { x: 5 }],
  ['AddBuffByCombo|x|5', [8, 0], {}],
  ['HolySword|x', [9, 25], { x: 10 }],
  ['HolySword|x', [25, 60], { x: 31 }],
  ['HolySword|x', [60, 0, 10], { x: 36 }],
])('buff %s with a combo of %j', async (row, combos, expected) => {
  const { hero, held } = await start({ b: row, x: {} });
  hero.addBuff('b');
  for (const combo of combos) hero.emitMessage('HIT_COMBO_CHANGED', combo);
  expect(held()).toEqual({ b: 1, ...expected });
});

// The limit is strict: at exactly 50 percent nothing happens. Below it, each full percent missing
// from 50 adds one point to an attack of 100: 30 percent gives 20, 49.5 gives 0 and 0.5 gives 49.
test.each([
  [60, {}, 0],
  [50, {}, 0],
  [49.5, { tcoSkillBloodBoil_buff: 1 }, 0],
  [30, { tcoSkillBloodBoil_buff: 1 }, 20],
  [0.5, { tcoSkillBloodBoil_buff: 1 }, 49],
])('the berserk buff at %s %% health', async (percent, more, bonus) => {
  const { hero, held } = await start();
  hero.setBaseProperty('maxHp', 1000);
  hero.setBaseProperty('attack', 100);
  hero.addBuff('tcoSkillBloodBoil');
  // With 1000 hit points, 10 of them are one percent.
  hero.hp = 10 * percent;
  expect([held(), hero.getProperty('attack')]).toEqual([{ tcoSkillBloodBoil: 1, ...more }, 100 + bonus]);
  hero.hp = 1000;
  expect([held(), hero.getProperty('attack')]).toEqual([{ tcoSkillBloodBoil: 1 }, 100]);
});

test.each([
  // Buff, percent of hit points, and whether her death is announced.
  ['tcoResurrection', 100, true],
  ['Wbuff_Resurrection', 100, false],
  ['autoRevive80', 80, true],
])('%s revives the hero once in a run', async (id, percent, isHeard) => {
  const { hero, place, held } = await start();
  const enemy = await place('enemy_mask_boxing', PLACE);
  const over: Character[] = [];
  GlobalEvent.on('HERO_HP_OVER', (one) => over.push(one), over);
  hero.addBuff(id);
  hero.receiveDamage(enemy, { damage: 99999 });
  expect([hero.hp / hero.getProperty('maxHp'), over.length]).toEqual([percent / 100, isHeard ? 1 : 0]);
  expect(hero.isInvincible()).toBe(true);
  // As in a continued run, where only the flag is left.
  hero.removeBuff(id, 9);
  hero.addBuff(id);
  hero.receiveDamage(enemy, { damage: 99999 });
  // The second blow has to leave her at 0, and adding the buff again must not have brought the
  // revival back.
  expect([hero.hp, Object.keys(held()).includes('tcoResurrection')]).toEqual([0, false]);
});

test('thorns return damage and can kill the attacker', async () => {
  const { hero, place, until } = await start();
  const enemy = await place('enemy_beast_boar', PLACE, { maxHp: 1, attack: 50 });
  enemy.dir = { x: -1, y: 0 };
  hero.addBuff('Wbuff_Cijia', 2);
  hero.hp = 200;
  const returned: unknown[] = [];
  enemy.onMessage('ON_BEFORE_RECEIVE_DAMAGE', (_, { damage }) => returned.push(damage), returned);
  enemy.onAttackEffect('enemy_beast_boar_attack_1_damage');
  // Two stacks return twice the loss each, so 4 times in all. The loss is read from her hit
  // points, whatever her defence left of the attack. The single entry also shows that the damage
  // went back only once.
  expect(returned).toEqual([4 * (200 - hero.hp)]);
  // The enemy has 1 hit point, but its removal takes a while after the deadly hit.
  await until(() => !enemy.isInited);
});

test('buffs for life drain, damage resistance and stored healing work', async () => {
  const { hero, place, held, seconds } = await start({
    drain: 'DrainLife|100|10',
    resist: 'ResistDamage|100',
    charges: 'RecoverByCount|5|10',
  });
  const enemy = await place('enemy_mask_boxing', PLACE, { maxHp: 9999 });
  hero.setBaseProperty('maxHp', 1000);
  hero.hp = 500;
  const hit = (tag: string) => enemy.receiveDamage(hero, { damage: 57 }, { targetList: [], tagList: [tag] });
  hero.addBuff('drain');
  hit('mgc');
  expect(hero.hp).toBe(500);
  hit('normal');
  // 10 percent of 57 is 5.7, rounded to 6. The hit tagged 'mgc' before it drained nothing.
  expect(hero.hp).toBe(506);
  hero.removeBuff('drain');
  hero.addBuff('charges', 2);
  // The first of the two charges is used at once and heals 10 percent of 1000: 506 + 100.
  expect([hero.hp, held().charges]).toEqual([606, 1]);
  hero.receiveDamage(enemy, { damage: 6 });
  expect(hero.hp).toBe(600);
  await seconds(5.1);
  // After the 5 s between charges the second one heals too. The buff stays attached with 0 stacks.
  expect([hero.hp, held().charges]).toEqual([700, 0]);
  hero.addBuff('resist');
  // Kept in a variable because the buff clears the damage in this very object.
  const result = { damage: 50 };
  hero.receiveDamage(enemy, result);
  expect([hero.hp, result.damage]).toEqual([700, 0]);
});

test('healing that came at full health is applied after the next damage', async () => {
  const { hero, seconds } = await start({ heal: 'IntervalRecover|1|10' });
  hero.setBaseProperty('maxHp', 1000);
  hero.hp = 1000;
  hero.addBuff('heal');
  hero.hp = 500;
  await seconds(2.1);
  // Two heals of 10 percent, 100 each, on top of 500.
  expect(hero.hp).toBe(700);
});

test("two buffs that trigger each other's attacks don't loop", async () => {
  const { hero } = await start({ echo: 'AttackEffectOnAttackEffect|a|b', back: 'AttackEffectOnAttackEffect|b|a' });
  const cast: string[] = [];
  hero.onMessage('ON_ROLE_ATTACK_EFFECT', (id) => cast.push(id), cast);
  hero.addBuff('echo');
  hero.addBuff('back');
  hero.onAttackEffect('a');
  // An upper bound is enough: without a stop, a and b would go on casting each other.
  expect(cast.length).toBeLessThan(5);
});

test('the upgrades for speed, flames and magic defence have their effect', async () => {
  const { hero, place, seconds } = await start();
  const take = (id: string, times = 1) => {
    // An upgrade's first level can list several buffs, separated by "|".
    for (const buff of tables.TCOConfig[id]!.level1!.split('|')) hero.addBuff(buff, times);
  };
  const velocity = hero.getProperty('runVelocity');
  take('tco_skill_MoveSpeedUp');
  expect(hero.getProperty('runVelocity')).toBe(Math.round(velocity * 1.2));

  let burns = 0;
  GlobalEvent.on('ON_ROLE_ATTACK_EFFECT', (_, id) => id === 'skilleffect_fire_damage' && burns++, {});
  const burn = async () => {
    // The listener stays on for the whole test, so the count has to start over for each fire.
    burns = 0;
    hero.onAttackEffect('summon_skilleffect_fire');
    await seconds(5);
    return burns;
  };
  expect(await burn()).toBe(4);
  take('tco_skill_FireDurationUp', 10);
  expect(await burn()).toBe(8);

  const enemy = await place('enemy_mask_poison', PLACE, { attack: 500 });
  enemy.dir = { x: -1, y: 0 };
  hero.setBaseProperty('maxHp', 9999);
  const poison = () => {
    // Refills her hit points, so that each call measures the loss of one attack only.
    hero.initHp();
    enemy.onAttackEffect('enemy_poisonmire_magicunit_damage');
    return 9999 - hero.hp;
  };
  // Onto the hero's own spot, for the poison to reach her.
  enemy.setLogicPosition(0, 1300);
  expect(poison()).toBeGreaterThan(46);
  take('tco_skill_MgcDefenseUp', 10);
  expect(poison()).toBeLessThan(28);
});
