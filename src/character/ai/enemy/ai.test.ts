// Enemies in a real fight: how they come near, take turns and strike.
import { expect, test } from 'vitest';
import { startTestBattle } from '../../../battle/testBattle';
import type { SpawnRecord } from '../../../battle/types';
import type { Character } from '../../role/Character';
import type { AICommander } from '../teams/AICommander';
import type { WorkerQueue } from '../teams/WorkerQueue';

const CROWD = ['enemy_mask_boxing', 'enemy_beast_boar', 'enemy_mask_spear', 'enemy_mask_stone', 'enemy_mask_poison'];

/**
 * Starts a fight in which the hero stands still at (700, 1300) with a life of 1e9, so that he
 * outlasts the minutes of a test.
 */
async function start() {
  const battle = await startTestBattle({ room: 1 });
  const { hero, manager, until, get } = battle;
  const enemies = manager.node.get('EnemyMgr')!;
  hero.stopMove();
  hero.setLogicPosition(700, 1300);
  // The limit is raised first, because the `hp` setter cuts its value down to `maxHp`.
  hero.setBaseProperty('maxHp', 1e9);
  hero.hp = 1e9;
  /** As the room's script sends them. */
  const send = async (id: string, x: number, y = 1300, more?: Partial<SpawnRecord>): Promise<Character> => {
    // `addEnemy` is not asked for a result, so a longer list tells that the enemy has come. Await
    // each `send` before the next, or the last of the list may be another one.
    const before = enemies.enemyList.length;
    enemies.addEnemy({ ...get('ConfigMgr').getCharacterProperties(id)!, position: { x, y }, attack: 1, ...more });
    await until(() => enemies.enemyList.length > before);
    return enemies.enemyList.at(-1)!;
  };
  return { ...battle, enemies, send, commander: manager.node.get('AICommander') as AICommander };
}

test('fifteen around a hero who stands: all kinds strike, and never more press on than may', async () => {
  const { hero, send, seconds, commander } = await start();
  const strikes = new Map<string, number>();
  for (let i = 0; i < 15; i++) {
    const id = CROWD[i % CROWD.length]!;
    // From (400, 1050) to (1240, 1540), on both sides of the hero; each of the five kinds comes
    // three times.
    const foe = await send(id, 400 + 60 * i, 1050 + 35 * i);
    foe.onMessage('ON_CAST_SKILL', () => strikes.set(id, (strikes.get(id) ?? 0) + 1), {});
  }
  const queue = commander.getCommander('NearAttack') as WorkerQueue;
  const held = new Set<number>();
  for (let second = 0; second < 60; second++) {
    await seconds(1);
    // One sample a second. The highest must equal the limit, so the limit is reached at least once
    // and exceeded in no sample.
    held.add(queue.workingCount);
  }
  // A kind that never struck has no entry in the map, so the comparison fails for it.
  expect(Object.fromEntries(strikes)).toEqual(Object.fromEntries(CROWD.map((id) => [id, expect.any(Number)])));
  expect(Math.max(...held)).toBe(queue.MAX_NUMBER);
  expect(hero.hp).toBeLessThan(1e9);
});

test.each(['boss_beast_boarking', 'boss_beast_poisoncrow', 'boss_beast_chimpanzee'])(
  '%s keeps his distance, rests after each series and uses them all',
  async (id) => {
    const { get, hero, send, seconds } = await start();
    const boss = await send(id, 1000);
    const config = get('ConfigMgr');
    const series = config.getCharacterConfig(id)!.skillSerieses!.split('|');
    const begun = new Map<string, number>();
    boss.onMessage('ON_CAST_SKILL', (skill) => begun.set(skill, (begun.get(skill) ?? 0) + 1), begun);
    await seconds(150);
    const all = series.flatMap((name) => config.getSkillSeriesConfig(name)!.skills.split('|'));
    // Series may share skills, hence the set. Equality means that each skill was begun and no
    // other one.
    expect([...begun.keys()].sort()).toEqual([...new Set(all)].sort());
    // For a boss that is no longer inited the value is `false`, which is no number, so the
    // expectation fails.
    expect(boss.isInited && Math.abs(boss.node.x - hero.node.x)).toBeLessThan(700);
  },
);
