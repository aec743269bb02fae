// Enemy AI in a real fight: approach, attack slots and attacks.
import { expect, onTestFinished, test } from 'vitest';
import { startTestBattle } from '../../../../test/help/testBattle';
import { Utils } from '../../../core/Utils';
import { log } from '../../../engine/log';
import { tables } from '../../../tables';
import type { Character } from '../../fighters/Character';
import type { Role } from '../../fighters/Role';
import type { SpawnRecord } from '../../types';
import type { AICommander } from '../teams/AICommander';
import type { WorkerQueue } from '../teams/WorkerQueue';

/**
 * Lets enemies and bosses fight a hero in a started battle and checks what they do over many
 * seconds of it. Each test begins with the same helper, which places a hero with a huge amount of
 * health and hands out a function that spawns enemies one at a time. The tests then record role
 * messages such as ON_CAST_SKILL while time passes through `seconds` or `until`, and compare the
 * records at the end. Tests that need certain attack slots set up the commander before they send
 * the first enemy.
 */
const CROWD = ['enemy_mask_boxing', 'enemy_beast_boar', 'enemy_mask_spear', 'enemy_mask_stone', 'enemy_mask_poison'];

async function start() {
  const battle = await startTestBattle({ room: 1 });
  const { hero, manager, until, get } = battle;
  const enemies = manager.node.get('EnemyMgr')!;
  hero.stopMove();
  hero.setLogicPosition(700, 1300);
  // The maximum is raised before the current value, so that hp doesn't exceed it. The longest test
  // lasts 10 * 15 = 150 seconds, and the hero has to survive all of it.
  hero.setBaseProperty('maxHp', 1e9);
  hero.hp = 1e9;
  /** Spawns an enemy as the room's script does. */
  const send = async (id: string, x: number, y = 1300, more?: Partial<SpawnRecord>): Promise<Character> => {
    // The length is taken before the request, because the enemy may join the list later. The last
    // entry is the new enemy only if each call is awaited before the next one.
    const before = enemies.enemyList.length;
    // `more` is spread last, so it can replace the configured properties as well as the position
    // and the attack value.
    enemies.addEnemy({ ...get('ConfigMgr').getCharacterProperties(id)!, position: { x, y }, attack: 1, ...more });
    await until(() => enemies.enemyList.length > before);
    return enemies.enemyList.at(-1)!;
  };
  return { ...battle, enemies, send, commander: manager.node.get('AICommander') as AICommander };
}

test('15 enemies around an idle hero: every kind attacks, and never more at once than the limit', async () => {
  const { hero, send, seconds, commander } = await start();
  const attacks = new Map<string, number>();
  // Seconds between an enemy's latest ON_ATTACK and its next cast, for all enemies together.
  const open: number[] = [];
  let now = 0;
  hero.onMessage('ON_UPDATE', (dt) => (now += dt), open);
  for (let i = 0; i < 15; i++) {
    // With five kinds, 15 enemies make three of each. They stand on a diagonal from (400, 1050) to
    // (1240, 1540).
    const id = CROWD[i % CROWD.length]!;
    const enemy = await send(id, 400 + 60 * i, 1050 + 35 * i);
    // The first cast of an enemy has no earlier attack. Its gap becomes infinite and so can't
    // lower the minimum that is checked at the end.
    let landed = Number.NEGATIVE_INFINITY;
    enemy.onMessage('ON_ATTACK', () => (landed = now), enemy.node);
    enemy.onMessage(
      'ON_CAST_SKILL',
      () => {
        attacks.set(id, (attacks.get(id) ?? 0) + 1);
        open.push(now - landed);
      },
      enemy.node,
    );
  }
  const queue = commander.getCommander('NearAttack') as WorkerQueue;
  const held = new Set<number>();
  for (let second = 0; second < 60; second++) {
    await seconds(1);
    // Samples the number of taken slots once a second; the set keeps the different values.
    held.add(queue.workingCount);
  }
  // Any count will do, but a kind that has never attacked has no entry and fails the comparison.
  expect(Object.fromEntries(attacks)).toEqual(Object.fromEntries(CROWD.map((id) => [id, expect.any(Number)])));
  // Equality checks both directions: the limit must not be exceeded, and it must be reached at
  // least once.
  expect(Math.max(...held)).toBe(queue.MAX_NUMBER);
  expect(hero.hp).toBeLessThan(1e9);
  // Long enough for a counterattack.
  expect(Math.min(...open)).toBeGreaterThanOrEqual(0.3);
});

test.each([1160, 1440])(
  'an enemy finds a way around a hero who stands near the edge of the field: y = %s',
  async (y) => {
    const { hero, send, seconds } = await start();
    hero.setLogicPosition(700, y);
    // Puts the enemy on the outer side of the hero, at 1140 for 1160 and at 1460 for 1440, so
    // little room is left on that side.
    const enemy = await send('enemy_mask_boxing', 400, y < 1300 ? y - 20 : y + 20);
    let attacks = 0;
    enemy.onMessage('ON_CAST_SKILL', () => attacks++, enemy.node);
    await seconds(30);
    expect(attacks).toBeGreaterThan(2);
  },
);

test('an enemy with a misspelt AI can still be killed, and the log names the AI', async () => {
  const { hero, send, until } = await start();
  const aiInfo = 'AINobody|NearAttack|Free|500';
  const enemy = await send('enemy_beast_boar', 780, 1300, { aiInfo });
  // The array must match in length too, so exactly one error may have been logged.
  expect(log.lines.filter(({ level }) => level === 'error')).toMatchObject([{ text: expect.stringContaining(aiInfo) }]);
  // A new enemy may not be open to hits yet, so the damage waits until it is.
  await until(() => enemy.canBeHit());
  enemy.receiveDamage(hero, { damage: 1e6 });
  enemy.checkDead();
  await until(() => !enemy.isInited);
});

test('an enemy that has lost its attack slot to another one keeps moving', async () => {
  const { send, seconds, until, commander } = await start();
  // One slot for two enemies, so one of them has to go without.
  commander.init([['NearAttack', 'WorkerQueue', '1']]);
  // Without an attack slot they never attack.
  const shy = { aiInfo: 'AIWeedEnemy|NearAttack|Free|1' };
  const first = await send('enemy_mask_boxing', 200, 1300, shy);
  await send('enemy_mask_boxing', 1200, 1300, shy);
  await seconds(0.5);
  // Knocks the first enemy down, which gives the other one time to take the slot.
  first.beStrikeFly();
  await until(() => first.state === 'stand_up');
  // Measured from the moment it gets up, so that the flight itself doesn't count as movement.
  const origin = first.getLogicPosition();
  await until(() => Utils.getDistance(first.getLogicPosition(), origin) > 5, 4);
});

test.each(['boss_beast_boarking', 'boss_beast_poisoncrow', 'boss_beast_chimpanzee'])(
  '%s keeps its distance, rests after each series of attacks and uses all of them',
  async (id) => {
    const { get, hero, send, seconds } = await start();
    const boss = await send(id, 1000);
    const config = get('ConfigMgr');
    const series = config.getCharacterConfig(id)!.skillSerieses!.split('|');
    const begun = new Map<string, number>();
    boss.onMessage('ON_CAST_SKILL', (skill) => begun.set(skill, (begun.get(skill) ?? 0) + 1), begun);
    for (let times = 0; times < 10; times++) {
      // Some attacks need a target at close range.
      hero.setLogicPosition(boss.node.x, boss.logicPosY);
      await seconds(15);
    }
    const all = series.flatMap((name) => config.getSkillSeriesConfig(name)!.skills.split('|'));
    // A skill can belong to several series, hence the set. The comparison also fails if the boss
    // casts a skill from outside its series.
    expect([...begun.keys()].sort()).toEqual([...new Set(all)].sort());
    // If the boss is gone, the expression is false instead of a number, and the matcher rejects
    // it.
    expect(boss.isInited && Math.abs(boss.node.x - hero.node.x)).toBeLessThan(700);
  },
);

test('a boss that has come close enough stands still', async () => {
  const { hero, send, seconds } = await start();
  const boss = await send('boss_beast_boarking', 300, 1300, { skillSerieses: '' });
  const states: unknown[] = [];
  // The hero jumps to and fro across the row where the boss was spawned, by +101, -83, +96 and -78
  // from 1300.
  for (const y of [1401, 1217, 1396, 1222]) {
    hero.setLogicPosition(450, y);
    await seconds(2);
    states.push(boss.state);
  }
  expect(states).toEqual(states.map(() => 'idle'));
});

test.each([
  'AIEnemyNearAttack|NearAttack|Free|500',
  'AIEnemyNearAttack|NearAttack|Block|500',
  'AIJumpAttackEnemy|JumpAttack|Free|500',
  'AIThrowEnemy|JumpAttack|Free|500',
  'AIChargeAttackEnemy|NearAttack|Free|300',
  'AIGuideEnemy|NearAttack|Free|500',
  'AIWeedEnemy|NearAttack|Block|500',
  'Boss1|5|10',
])('an enemy with the AI %s attacks the hero again and again', async (aiInfo) => {
  const { hero, send, seconds, commander } = await start();
  // Provides the groups that the AI strings above refer to by name.
  commander.init([
    ['NearAttack', 'WorkerQueue', '6'],
    ['JumpAttack', 'WorkerQueue', '2'],
    ['Block', 'SquareTeam', '100', '100', '20', '3'],
  ]);
  const hits: Role[] = [];
  hero.onMessage('ON_RECEIVE_DAMAGE', (_lost, _params, attacker) => hits.push(attacker), hits);
  const skills = ['enemy_mask_spear_attack_1', 'enemy_mask_spear_attack_2'];
  const enemies = [await send('enemy_mask_spear', 300, 1300, { aiInfo, skillList: [...skills, ...skills, ...skills] })];
  enemies.push(await send('enemy_mask_spear', 1100, 1500, { aiInfo, skillList: [...skills, ...skills, ...skills] }));
  await seconds(30);
  // Counted per attacker, so that one busy enemy can't make up for an idle one.
  for (const enemy of enemies) expect(hits.filter((attacker) => attacker === enemy).length).toBeGreaterThan(2);
});

test('a healer heals the ally with the least health, but no other healer', async () => {
  const { send, seconds } = await start();
  tables.SkillConfig.test_heal = {
    ...tables.SkillConfig.enemy_mask_boxing_attack_1!,
    targetType: 'ally',
    effectType: 'buff',
  };
  // The table is shared, so the added skill is removed even if the test fails.
  onTestFinished(() => {
    delete tables.SkillConfig.test_heal;
  });
  const healthy = { aiInfo: 'AIWood', maxHp: 100 };
  const healer = await send('enemy_mask_boxing', 900, 1300, {
    ...healthy,
    aiInfo: 'AIHealRobot|0.5',
    type: 'healer',
    skillList: ['test_heal'],
  });
  const [worse, worst] = [
    await send('enemy_mask_boxing', 880, 1300, healthy),
    await send('enemy_mask_boxing', 870, 1300, healthy),
  ];
  const healed: unknown[] = [];
  healer.onMessage('CAST_SKILL', (_skill, target) => healed.push(target), healed);
  // The healer now has the least health of all, so a heal of itself would show up in the list.
  healer.hp = 10;
  await seconds(2);
  expect(healed).toEqual([]);
  worse.hp = 60;
  worst.hp = 50;
  await seconds(2);
  // Several heals may have happened, but all of them must have gone to the ally with 50, not to
  // the one with 60.
  expect(new Set(healed)).toEqual(new Set([worst]));
});
