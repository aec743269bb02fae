/*
 * Tests barriers in a running test battle: their collision edges, how the hero is kept out of
 * them, and how breakable ones react to hits. `startWith` adds one barrier to a room through the
 * same event that the manager listens to. The other tests use the barriers that the room brings
 * along.
 */
import { expect, test } from 'vitest';
import { startTestBattle } from '../../../test/help/testBattle';
import { GlobalEvent } from '../../core/GlobalEvent';
import type { BattleBarrier } from './BattleBarrier';

async function startWith(templateId: string, position = { x: 500, y: 1250 }) {
  const battle = await startTestBattle({ room: 1 });
  const barriers = battle.manager.node.get('BattleBarrierMgr')!;
  // Taken before the event, because the room may have barriers of its own. Growth of the list
  // shows that the spawn has finished.
  const count = barriers.battleBarrierList.length;
  GlobalEvent.emit('NEW_BATTLE_BARRIER', { templateId, position, roomConfig: battle.rooms.getCurrRoomConfig()! });
  await battle.until(() => barriers.battleBarrierList.length > count);
  battle.hero.stopMove();
  // `onSpawned` appends, so the newest barrier is the last.
  return { ...battle, barriers, barrier: barriers.battleBarrierList.at(-1) as unknown as BattleBarrier };
}

test("the altar's columns block the way, and are removed with their room", async () => {
  const { manager, rooms, until } = await startTestBattle({ room: 0 });
  const { battleBarrierList } = manager.node.get('BattleBarrierMgr')!;
  await until(() => battleBarrierList.length === 6, 1);
  const [first] = battleBarrierList as unknown as BattleBarrier[];
  expect(first!.node.isBelow(rooms.currRoom!.node)).toBe(true);
  const column = (battleBarrierList as unknown as BattleBarrier[]).find(({ collider }) => collider)!;
  const { x, y } = column.getLogicPosition();
  const at = (place: number) => ({ shape: 'circle', circle: { position: { x: place, y }, radius: 30 } }) as const;
  // The circle's radius is 30, so these places put its edge 1 short of the column's left side, on
  // it and 1 inside, then 1 inside the right side and on it. The column thus reaches from x to x +
  // 50 here, and mere touching doesn't count as a collision.
  expect([x - 31, x - 30, x - 29, x + 79, x + 80].map((place) => column.checkIsCollided(at(place)))).toEqual([
    false,
    false,
    true,
    true,
    false,
  ]);
  GlobalEvent.emit('CURR_ROOM_CHANGED', rooms.getCurrRoomConfig()!);
  // The array was taken at the start, so this sees only removals made in place, as in
  // `onBarrierOver`. `clearList` would leave this array full.
  expect(battleBarrierList).toEqual([]);
});

// Each row holds the start, the direction, the seconds until the slide is stopped, and the
// expected x. In the second row the slide runs along y only, yet x changes from 550 to 504: the
// hero is pushed out sideways.
test.each([
  ["at the room's edge", { x: 480, y: 1360 }, { x: 1, y: 0 }, 0.5, 590],
  ['when a skill interrupts it', { x: 550, y: 1300 }, { x: 0, y: 1 }, 0.03, 504],
])("a slide never ends inside the altar's column, where the hero couldn't move: %s", async (_, from, way, time, x) => {
  const { hero, seconds } = await startTestBattle({ plays: true });
  await seconds(0.5);
  hero.stopMove();
  hero.setLogicPosition(from.x, from.y);
  GlobalEvent.emit('PLAYER_CTRL_SLIDE', way);
  await seconds(time);
  hero.stopForceMove();
  hero.idle();
  expect([hero.node.x, hero.checkCollideBarrier(x, hero.logicPosY)]).toEqual([x, false]);
});

// The hero is placed 200 to the right of the barrier's origin, and the barrier is 220 wide. At 500
// he goes left to 500 - radius, although the right side is nearer. At 0 there is no room on the
// left, so he goes to 220 + radius.
test.each([
  ['on its left side', 500, (radius: number) => 500 - radius],
  ['on its right side, where the room ends', 0, (radius: number) => 220 + radius],
])('a hero placed inside a barrier is moved out %s', async (_, x, expected) => {
  const { hero } = await startWith('Barrier_worksite_short', { x, y: 1250 });
  hero.setLogicPosition(x + 200, 1300);
  hero.checkBarrierCollided();
  expect(hero.node.x).toBe(expected(hero.getBodyRadius()));
});

test('a crate breaks at the first hit and drops its contents', async () => {
  const { barrier, hero } = await startWith('battlebox_woodenbox_1');
  const dropped: string[] = [];
  GlobalEvent.on('NEW_DROP_ITEM', ({ itemData }) => dropped.push(itemData.id), dropped);
  hero.setLogicPosition(420, 1270);
  // The second hit shows that a broken crate neither counts further hits nor drops its contents
  // again.
  for (let hit = 1; hit <= 2; hit++) hero.onAttackEffect('test_hero_1_attack_1_damage');
  expect([barrier.hitCount, dropped]).toEqual([1, ['food_1']]);
});

test('a barrel shakes at four hits and breaks at the fifth', async () => {
  const { barrier, hero, barriers, until, seconds } = await startWith('Barrier_oilbarrel');
  const played: unknown[] = [];
  barrier.onMessage('PLAY_ANIMATION', (name) => played.push(name), played);
  hero.setLogicPosition(420, 1290);
  // One hit more than the barrel takes, so the list below also proves that the sixth plays
  // nothing.
  for (let hit = 1; hit <= 6; hit++) hero.onAttackEffect('test_hero_1_attack_1_damage');
  expect(played).toEqual([...Array(4).fill('Barrier_oilbarrel_hit'), 'Barrier_oilbarrel_break']);
  // Checked without waiting after the hits: the way is free before the barrel has to be gone from
  // the list.
  expect(barriers.checkIsCollided(hero.getBodyShape({ x: 540, y: 1290 }))).toBe(false);
  await until(() => !barriers.battleBarrierList.includes(barrier as never), 2);
  await seconds(0.1);
  expect(barrier.node.valid).toBe(false);
});
