/*
 * Checks how enemies, chests and cages end, and what they leave behind: drops, messages and health
 * bars. Apart from the layout of drops, which needs no battle, each test starts its own, places a
 * character and hits or ends it directly. Events are mostly gathered in one array, so that a
 * comparison covers their order as well as their number. Time passes only through `seconds`, which
 * has to be awaited before delayed results can be expected.
 */
import { expect, test } from 'vitest';
import { startTestBattle } from '../../../../test/help/testBattle';
import { GlobalEvent } from '../../../core/GlobalEvent';
import { HpBar } from '../../hud/HpBar';
import { getDropOffsetList } from '../../loot/dropOffsets';
import type { Enemy } from './Enemy';

const PLACE = { x: 300, y: 1300 };

// Neighbours are 60 apart and the grid is centred on the origin. Nine items in four columns fill
// rows of 4, 4 and 1, so the last one is at the left of the third row. 400 items in two columns
// make 200 rows, and the first is at 199 * 60 / 2 = 5970.
test.each([
  [1, 1, [0, 0], [0, 0]],
  [2, 2, [-30, 0], [30, 0]],
  [3, 2, [-30, 30], [-30, -30]],
  [5, 3, [-60, 30], [0, -30]],
  [9, 4, [-90, 60], [-90, -60]],
  [400, 2, [-30, 5970], [30, -5970]],
])('%s dropped items are arranged in %s columns', (count, columns, first, last) => {
  const offsets = getDropOffsetList(count).map(({ x, y }) => [x, y]);
  expect(new Set(offsets.map(([x]) => x)).size).toBe(columns);
  expect([offsets[0], offsets.at(-1)]).toEqual([first, last]);
});

test('a chest opens at the third hit, however hard the hits are, and drops its contents once', async () => {
  const { hero, place, seconds } = await startTestBattle();
  const box = await place('enemy_battle_chest_1', PLACE, { maxHp: 3, boxId: 's1_small' });
  await seconds(1);
  const messages: unknown[] = [];
  GlobalEvent.on('NEW_DROP_ITEM', ({ itemData, dropOffset }) => messages.push([itemData.id, dropOffset?.x]), messages);
  GlobalEvent.on('BATTLE_BOX_OPENED', () => messages.push('opened'), messages);
  GlobalEvent.on('ENEMY_HP_OVER', () => messages.push('over'), messages);
  // Each hit takes one of the 3 points, whatever its damage. The fourth and fifth hit must add no
  // message.
  for (let i = 0; i < 5; i++) box.receiveDamage(hero, { damage: 500, isCrit: true });
  expect(messages).toEqual(['over', ['coin', -30], ['coin', 30], ['coin', -30]]);
  box.idle();
  box.checkDead();
  await seconds(2);
  // Opening is reported only after `checkDead` and some time. Being the sole new message, it also
  // shows that nothing dropped twice.
  expect(messages.slice(4)).toEqual(['opened']);
});

test('an enemy that blows itself up counts as killed, once', async () => {
  const { place } = await startTestBattle();
  const enemy = (await place('enemy_mask_boxing', PLACE)) as Enemy;
  let killed = 0;
  GlobalEvent.on('ENEMY_HP_OVER', () => killed++, {});
  enemy.selfBlast();
  enemy.selfBlast();
  expect([enemy.state, killed]).toEqual(['dead', 1]);
});

test('a prisoner freed from a cage stays in the room', async () => {
  const { hero, place, seconds } = await startTestBattle();
  const cage = await place('enemy_battle_cage_1', PLACE, { maxHp: 3 });
  const messages: unknown[] = [];
  GlobalEvent.on('ENEMY_OVER', (_, keep) => messages.push(['over', keep]), messages);
  GlobalEvent.on('PRISONER_RESCUED', () => messages.push('rescued'), messages);
  cage.comeOut();
  await seconds(1.5);
  cage.idle();
  for (let i = 0; i < 3; i++) cage.receiveDamage(hero, { damage: 1 });
  cage.checkDead();
  await seconds(2);
  // The `true` sent with the event goes with keeping the node, which must still be valid two
  // seconds later.
  expect(messages).toEqual([['over', true], 'rescued']);
  expect(cage.node.valid).toBe(true);
});

test('each fighter has one health bar in all rooms; it hides at death and is removed with the fighter', async () => {
  const { hero, rooms, place, seconds } = await startTestBattle();
  const bars = () => rooms.currRoom!.hpBarLayer.getAllBelow(HpBar);
  await seconds(0.1);
  expect(bars()).toHaveLength(1);
  const enemy = await place('enemy_beast_boar', PLACE, { maxHp: 100 });
  await seconds(0.1);
  // The first bar is the hero's, so the enemy's is the second.
  const bar = bars()[1]!;
  expect([bar.node.x, bar.node.active]).toEqual([enemy.node.x, true]);
  enemy.hp = 40;
  // The front bar jumps to 40 / 100 at once, while the one behind it starts from full and shrinks
  // over time.
  expect([bar.hpBar.progress, bar.hpBgBar?.progress]).toEqual([0.4, 1]);
  await seconds(0.3);
  expect(bar.hpBgBar?.progress).toBeCloseTo(0.92, 1);
  enemy.setBaseProperty('maxHp', 50);
  // The health stays 40 when the maximum changes, so the bar shows 40 / 50.
  expect(bar.hpBar.progress).toBe(0.8);
  enemy.emitMessage('ON_DEAD');
  expect(bar.node.active).toBe(false);
  enemy.removeSelf();
  expect(bars()).toHaveLength(1);

  let ready = false;
  for (let i = 0; i < 3; i++) {
    rooms.gotoRoom(rooms.roomList[1]!, () => {
      ready = true;
    });
    // Clears the flag after the call, which relies on the callback coming during the later steps.
    for (ready = false; !ready; ) await seconds(0.1);
  }
  hero.hp -= 50;
  await seconds(0.1);
  expect(bars()).toHaveLength(1);
  expect(bars()[0]!.hpLabel?.text).toBe(String(hero.hp));
});
