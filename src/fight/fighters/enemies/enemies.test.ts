// Spawning of enemies: limit of the room, formations, stats.
import { expect, test } from 'vitest';
import { startTestBattle } from '../../../../test/help/testBattle';
import { GlobalEvent } from '../../../core/GlobalEvent';
import { Utils } from '../../../core/Utils';
import type { Character } from '../Character';

const BOAR = 'enemy_beast_boar';

async function start() {
  const battle = await startTestBattle({ room: 1 });
  const { manager, hero } = battle;
  hero.stopMove();
  const enemies = manager.node.get('EnemyMgr')!;
  const getData = (x: number) => Utils.getRootModel('RoleDataHelper')!.getEnemyData(BOAR, x, 1300)!;
  // Only reports the death. The enemy stays in `enemyList` until `removeSelf`, so the list can be
  // longer than `enemyCount`.
  const kill = (enemy: Character) => GlobalEvent.emit('ENEMY_HP_OVER', enemy);
  return { ...battle, enemies, getData, kill };
}

test("enemies beyond the room's limit wait, and then appear at their planned distance from the hero", async () => {
  const { enemies, getData, kill, hero, until } = await start();
  const events: string[] = [];
  for (const name of ['ON_ENEMY_COUNT_REDUCE_14', 'ON_ENEMY_COUNT_REDUCE_0', 'ON_ENEMY_COUNT_EMPTY'] as const) {
    GlobalEvent.on(name, () => events.push(name), events);
  }
  hero.setLogicPosition(100, 1300);
  // Two more than the 15 that fit. The last two are planned at 565 and 566, which is 465 and 466
  // away from the hero at 100.
  for (let i = 0; i < 17; i++) enemies.addEnemy(getData(550 + i));
  expect([enemies.enemyCount, enemies.enemyTotal, enemies.waitAddEnemy.length]).toEqual([15, 17, 2]);
  await until(() => enemies.enemyList.length === 15);
  hero.setLogicPosition(300, 1300);
  const late: number[] = [];
  GlobalEvent.on('ON_ADD_ENEMY', (_, { position }) => late.push(position!.x), late);
  for (const enemy of enemies.enemyList.slice(0, 2)) kill(enemy);
  // The distance is kept, not the place: with the hero now at 300, the two appear at 300 + 465 =
  // 765 and 766. Each kill lets one in, so the count is back at 15, while the total falls from 17
  // to 15.
  expect([late, enemies.enemyCount, enemies.enemyTotal]).toEqual([[765, 766], 15, 15]);
  await until(() => enemies.enemyList.length === 17);
  // Skips the two that are already reported dead but still listed.
  for (const enemy of enemies.enemyList.slice(2)) kill(enemy);
  expect(events.slice(-2)).toEqual(['ON_ENEMY_COUNT_REDUCE_0', 'ON_ENEMY_COUNT_EMPTY']);
  // The first two kills each bring the count to 14 before a waiting enemy refills it. The third
  // time is on the way from 15 down to 0.
  expect(events.filter((name) => name === 'ON_ENEMY_COUNT_REDUCE_14')).toHaveLength(3);

  let clear = 0;
  GlobalEvent.on('ON_ENEMY_CLEAR', () => clear++, events);
  // Loops over a copy, since removal changes the list. The clear event must wait for the last body
  // to go, not for the last kill.
  for (const enemy of [...enemies.enemyList]) {
    expect(clear).toBe(0);
    enemy.removeSelf();
  }
  expect(clear).toBe(1);
});

test('a wave keeps its formation while the camera moves, and uses its enemy types in turn', async () => {
  const { manager, until, frames, rooms } = await start();
  const waves = Utils.getRootModel('EnemyWaveMgr')!;
  const came: [string, number, number][] = [];
  GlobalEvent.on(
    'ON_ADD_ENEMY',
    (_, { templateId, position }) => came.push([templateId!, position!.x, position!.y]),
    came,
  );
  // Read anew at each use, because the middle of the screen can move during the test.
  const middle = () => rooms.getScreenCenter().x;
  const first = middle();
  waves.addEnemyWave('wave_3_line_r_walk_suc', 7, [BOAR, 'enemy_mask_boxing']);
  await frames(1);
  expect(came).toEqual([[BOAR, first + 450, 1500]]);
  // Changes the camera offset while two of the three enemies are still to come. They are expected
  // 450 from the middle as it is then, not from `first`.
  manager.getBattleCameraOffset = () => ({ x: 200, y: 0 });
  await until(() => waves.isAllWaveOver(), 2);
  expect(came.slice(1)).toEqual([
    ['enemy_mask_boxing', middle() + 450, 1100],
    [BOAR, middle() + 450, 1300],
  ]);
  waves.addEnemyWave('wave_3_line_l_walk', 7, [BOAR]);
  await frames(1);
  // Mirrored to the left side, and all three come within one frame. The slice skips the three of
  // the first wave.
  expect(came.slice(3)).toEqual([1500, 1300, 1100].map((y) => [BOAR, middle() - 450, y]));
  // Half of its positions use the second id.
  waves.addEnemyWave('test6', 7, [BOAR]);
  await until(() => waves.isAllWaveOver(), 7);
  // Only one id was passed, so the positions that ask for a second one must fall back to it. Six
  // entries of the two earlier waves are skipped.
  expect(came.slice(6).map(([id]) => id)).toEqual(Array(6).fill(BOAR));
});

// A row may leave out stats, because `toMatchObject` checks just the fields it is given.
test.each([
  ['stage1_1_1', BOAR, { maxHp: 176, attack: 13, defence: 0, coin: 20 }],
  ['stage1_1_2', 'enemy_mask_stone', { maxHp: 353, attack: 16, coin: 40 }],
  ['stage1_1_3', 'enemy_mask_spear', { maxHp: 500, attack: 18, coin: 60 }],
  ['stage2_4_10', 'boss_beast_poisoncrow_d', { attack: 51 }],
])('in %s, %s has the stats of its type and of the room', async (room, id, strength) => {
  const { rooms } = await start();
  rooms.currRoomId = room;
  // The depth of 9000 lies outside the room and is expected to be clamped to 1600, while `x` stays
  // 5.
  const record = Utils.getRootModel('RoleDataHelper')!.getEnemyData(id, 5, 9000);
  expect(record).toMatchObject({ ...strength, position: { x: 5, y: 1600 } });
});
