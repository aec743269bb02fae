// Cases that must not block a run, or end it twice.
import { expect, onTestFinished, test } from 'vitest';
import { startTestBattle } from '../../../test/help/testBattle';
import { GlobalEvent } from '../../core/GlobalEvent';
import { Utils } from '../../core/Utils';
import { provideUi, ui } from '../../core/ui';
import { log } from '../../engine/log';
import { Figure } from '../../engine/visuals/Figure';
import type { Character } from '../fighters/Character';
import { BattleBox } from '../objects/BattleBox';

/**
 * Starts a battle in the given room and replaces the room's script with `events`. The returned
 * `received` keeps growing while the test runs, so its order and length show which ends were
 * announced, and whether one came twice.
 */
async function start(events: string, room = 0) {
  const battle = await startTestBattle({ plays: true, room });
  const { manager, rooms, until } = battle;
  await until(() => rooms.state === 'running');
  const received: string[] = [];
  // Listens before the new script starts, because a script without enemies can end the room very
  // soon.
  for (const name of ['ON_ROOM_OVER', 'ON_ROOM_FINISHED', 'ON_STAGE_END'] as const) {
    GlobalEvent.on(name, () => received.push(name), received);
  }
  // Drops the room's own triggers first, so that the outcome depends on `events` alone.
  manager.node.get('TriggerMgr')!.resetData();
  GlobalEvent.emit('DEFAULT_TRIGGER', { position: { x: 0, y: 0 }, config: { prefab: 'TriggerWithTimeLine', events } });
  return { ...battle, received };
}

// Script entries are separated by "|" and begin with their time. None of these scripts brings an
// enemy, so no kill can ever end the room.
test.each([
  ['without a script', ''],
  ['with a wave of an unknown enemy', '0;addEnemyWave;wave_3_line_r_walk;nobody'],
  ['with an unknown wave, trigger and verb', '0;addEnemyWave;none;enemy_beast_boar|0;addTrigger;none|0;none'],
])('a room %s ends', async (_, events) => {
  const { received, until } = await start(events);
  // The limit makes a blocked room fail here instead of hanging.
  await until(() => received.length === 2, 3);
  expect(received).toEqual(['ON_ROOM_OVER', 'ON_ROOM_FINISHED']);
});

test("a room ends even if its enemies, its chest and its prisoner can't be loaded", async () => {
  const battle = await startTestBattle({ room: 3, plays: true });
  const config = battle.get('ConfigMgr');
  const { getCharacterProperties } = config;
  // Every character keeps its properties except for the prefab, which doesn't exist. The original
  // method was taken off its object, so it needs `config` passed as `this`.
  config.getCharacterProperties = (id) => ({ ...getCharacterProperties.call(config, id)!, prefab: 'enemy/none' });
  const { rooms, until } = battle;
  const finished: string[] = [];
  GlobalEvent.on('ON_ROOM_FINISHED', (_type, _index, room) => finished.push(room), finished);
  // Enters room 3 again, because its first start came before the change above.
  rooms.gotoRoom(rooms.roomList[3]!, () => rooms.startRoom());
  await until(() => finished.length, 60);
  log.clear();
});

test("a won room with a dead hero isn't finished until she is revived", async () => {
  const { openPanel } = ui;
  onTestFinished(() => provideUi({ openPanel }));
  // Keeps the panel's callback, so that the test decides when she is revived.
  let revive: (() => void) | undefined;
  provideUi({
    openPanel: (_, params) => {
      revive = params!.reviveCallback as () => void;
    },
  });
  const { received, hero, until, seconds } = await start('');
  await until(() => received.length === 1);
  // Set directly instead of by damage, so the death starts only when the game next checks her hit
  // points.
  hero.hp = 0;
  await until(() => revive);
  // Leaves enough time for the room to finish wrongly while the panel is still open.
  await seconds(2);
  expect(received).toEqual(['ON_ROOM_OVER']);
  revive!();
  await seconds(2);
  expect(received).toEqual(['ON_ROOM_OVER', 'ON_ROOM_FINISHED']);
});

test('a dead hero at the start of a room is offered a revival before the cards', async () => {
  const { openPanel } = ui;
  onTestFinished(() => provideUi({ openPanel }));
  const { hero, rooms, until } = await startTestBattle({ room: 1 });
  const asked: string[] = [];
  provideUi({
    openPanel: (name, params) => {
      asked.push(name);
      // Answers at once. The revival lets onRoomReady go on to the cards, which it holds back
      // until ON_HERO_REVIVE.
      (params!.reviveCallback as () => void)();
    },
  });
  // Without a listener for START_TCO, the choice would be skipped and nothing recorded.
  GlobalEvent.on('START_TCO', () => asked.push('cards'), asked);
  hero.hp = 0;
  rooms.onRoomReady();
  await until(() => asked.length === 2);
  expect(asked).toEqual(['BattleRevivePanel', 'cards']);
});

test('a missing room ends the run with its reward', async () => {
  const { received, rooms, until } = await start('');
  // The battle is in room 0, so this is the next one. gotoRoom finds no row for it and gives up,
  // which sends PLAYER_SURRENDER; onBattleFailed then opens the result, and ON_STAGE_END follows.
  rooms.roomList[1] = 'none';
  await until(() => received.includes('ON_STAGE_END'));
  expect(received).toEqual(['ON_ROOM_OVER', 'ON_ROOM_FINISHED', 'ON_STAGE_END']);
});

test('a finished room waits until an open question is answered, and then continues', async () => {
  const { received, rooms, until, seconds } = await start('', 1);
  await until(() => received.includes('ON_ROOM_FINISHED'));
  GlobalEvent.on('SHOW_MASK_ALL', () => received.push('mask'), received);
  // Stands for the open question. The mask that would hide the change of rooms must not come
  // before the battle resumes.
  GlobalEvent.emit('PAUSE_BATTLE');
  await seconds(3);
  expect(received).not.toContain('mask');
  GlobalEvent.emit('RESUME_BATTLE');
  // The test began in room 1, so index 2 is the room after it.
  await until(() => rooms.currRoomIndex === 2);
});

// The second value is the number of seconds between ON_ROOM_OVER and the act that could disturb
// the hero's departure.
test.each([
  ['an attack', 0.95, () => GlobalEvent.emit('ON_PRESSED_ATTACK')],
  ['a fall', 0.8, (hero: Character) => hero.beStrikeFly()],
])(
  'when a room is won, the arrow appears and the hero walks on without waiting for the banner, also after %s',
  async (_, at, act) => {
    const { received, hero, rooms, until, seconds } = await start('', 1);
    await until(() => received.includes('ON_ROOM_OVER'));
    await seconds(at);
    act(hero);
    // Checked right after the act and before ON_ROOM_FINISHED: the way is open before the banner
    // comes. The same check below still holds in the later phase.
    expect(rooms.hasReached('wayFree')).toBe(true);
    await until(() => received.includes('ON_ROOM_FINISHED'));
    expect(rooms.hasReached('wayFree')).toBe(true);
    const from = hero.node.x;
    await until(() => hero.state === 'run', 1.8);
    await seconds(0.4);
    // The index is still 1, so the distance was covered in the won room and not after a change of
    // rooms.
    expect(rooms.currRoomIndex).toBe(1);
    expect(hero.node.x).toBeGreaterThan(from + 100);
  },
);

// The first value is inserted into the script between the first enemy and the wait for the kills;
// the others are the phases before and after the kill. In the second case another boar is due
// after 3 seconds, so about one second in, the room is still "running" and the kill changes
// nothing.
test.each([
  ['', 'lastWave', 'wayFree'],
  ['+3;addEnemy;enemy_beast_boar;300;1300|', 'running', 'running'],
])(
  'the exit arrow appears with the last kill, unless more enemies are still to come: "%s"',
  async (more, before, after) => {
    const { hero, rooms, until, seconds } = await start(
      `0;addEnemy;enemy_beast_boar;300;1300|${more}+0.1;waitUntilEnemyClear|+0.1;resetCharacterRange`,
      1,
    );
    const { enemyList } = rooms.node.get('EnemyMgr')!;
    await until(() => enemyList[0]);
    await seconds(1);
    expect(rooms.phase).toBe(before);
    // Far more damage than the boar has hit points, so one hit kills.
    enemyList[0]!.receiveDamage(hero, { damage: 1e6 });
    await seconds(0.1);
    expect(rooms.phase).toBe(after);
  },
);

test("after the last kill, the stick interrupts the hero's attack", async () => {
  const { hero, rooms, until } = await start(
    '0;addEnemy;enemy_beast_boar;700;1300|+0.1;waitUntilEnemyClear|+0.1;resetCharacterRange',
    1,
  );
  const { enemyList } = rooms.node.get('EnemyMgr')!;
  await until(() => enemyList[0]);
  GlobalEvent.emit('ON_PRESSED_ATTACK');
  await until(() => hero.state === 'skill');
  hero.run();
  // While the enemy lives, the running attack wins over the stick. The same call after the kill
  // must succeed, with no frame in between.
  expect(hero.state).toBe('skill');
  enemyList[0]!.receiveDamage(hero, { damage: 1e6 });
  hero.run();
  expect(hero.state).toBe('run');
});

test('in a won room, a chest can be hit while the player holds the stick', async () => {
  const { get, hero, rooms, until, frames } = await startTestBattle({ room: 3 });
  const { enemyList } = rooms.node.get('EnemyMgr')!;
  get('BattleBoxMgr').addBattleBox('s1_boss');
  await until(() => enemyList[0]?.state === 'idle');
  const chest = enemyList[0]!;
  // Set by hand, so that the chest can be hit without a fight being won first.
  rooms.state = 'over';
  hero.setLogicPosition(800, 1300);
  chest.setLogicPosition(900, 1300);
  GlobalEvent.emit('ON_PRESSED_ATTACK');
  // Calls run() in each frame, as a held stick does. The attack must still reach the chest, which
  // stands 100 to the right of the hero.
  for (let frame = 0; frame < 30; frame++) {
    hero.run();
    await frames(1);
  }
  expect(chest.hp).toBe(2);
});

test('an attack after the last kill opens the cage for hits at once, and brings the chest', async () => {
  const { hero, rooms, until, seconds } = await start(
    '0;addEnemy;enemy_beast_boar;300;1300|+0.1;waitUntilEnemyClear|+0.1;resetCharacterRange',
    3,
  );
  const { enemyList } = rooms.node.get('EnemyMgr')!;
  await until(() => enemyList[0]);
  await seconds(0.5);
  // The same input twice: with a living enemy it leaves the room running, and after the kill it
  // moves the room to "over" without waiting for the enemy to fade.
  GlobalEvent.emit('ON_PRESSED_ATTACK');
  expect(rooms.state).toBe('running');
  enemyList[0]!.receiveDamage(hero, { damage: 1e6 });
  await seconds(0.1);
  GlobalEvent.emit('ON_PRESSED_ATTACK');
  expect(rooms.state).toBe('over');
  await until(() => enemyList.some((one) => one instanceof BattleBox), 0.2);
  // Prisoners are found among the enemies once their cages can be hit.
  expect(enemyList).toEqual(expect.arrayContaining(Utils.getRootModel('BattleRescueMgr')!.prisoners));
});

test('a hero who runs against the exit when the room is won leaves at once, and skips no room', async () => {
  const { received, hero, rooms, until, seconds } = await start('', 1);
  // She stands 5 before the limit and aims 200 beyond it, so she is pressed against the exit when
  // the room is won.
  hero.node.x = hero.getMaxX() - 5;
  hero.runToAimPostion({ x: hero.getMaxX() + 200, y: hero.logicPosY });
  await until(() => received.includes('ON_ROOM_OVER'));
  await seconds(0.1);
  expect(received).toEqual(['ON_ROOM_OVER', 'ON_ROOM_FINISHED']);
  await until(() => rooms.currRoomIndex === 2 && rooms.state === 'running');
  // Time for a second, wrong departure to show: it would raise the index above 2 or add to the
  // three values compared below.
  await seconds(1);
  expect([rooms.state, rooms.currRoomIndex, received.length]).toEqual(['running', 2, 2]);
});

test('a hero at the exit leaves with the last kill, and the enemy still drops its loot', async () => {
  const { received, hero, rooms, until } = await start(
    '0;addEnemy;enemy_beast_boar;700;1300|+0.1;waitUntilEnemyClear|+0.1;resetCharacterRange',
    1,
  );
  const enemies = rooms.node.get('EnemyMgr')!;
  await until(() => enemies.enemyList[0]);
  hero.node.x = hero.getMaxX() - 5;
  hero.runToAimPostion({ x: hero.getMaxX() + 200, y: hero.logicPosY });
  // Notes the room in which the loot falls. The 1 expected below means that the drop came before
  // the next room was entered.
  const dropped: number[] = [];
  // An enemy that a dying one summons is left behind.
  const record = Utils.getRootModel('RoleDataHelper')!.getEnemyData('enemy_beast_boar', 700, 1300)!;
  enemies.enemyList[0]!.onMessage('ON_DEAD_DROP', () => enemies.addEnemy({ ...record, aiInfo: '' }), enemies);
  enemies.enemyList[0]!.onMessage('ON_DEAD_DROP', () => dropped.push(rooms.currRoomIndex), dropped);
  enemies.enemyList[0]!.receiveDamage(hero, { damage: 1e6 });
  // The short limit shows that she doesn't wait for the enemy to finish dying.
  await until(() => received.length === 2, 0.1);
  expect(received).toEqual(['ON_ROOM_OVER', 'ON_ROOM_FINISHED']);
  await until(() => rooms.currRoomIndex === 2 && rooms.state === 'running');
  // The empty list proves that the summoned enemy didn't follow into room 2.
  expect([dropped, received.length, enemies.enemyList]).toEqual([[1], 2, []]);
});

test('a won room waits for a hero who is on her way to a cat', async () => {
  const { received, hero, manager, until, seconds } = await start('', 1);
  const config = { prefab: 'Trigger', conditions: 'range;0;50;300', repeatTimes: 2 };
  hero.node.x = 900;
  GlobalEvent.emit('DEFAULT_TRIGGER', { position: { x: 100, y: 1300 }, config });
  manager.node.get('TriggerMgr')!.resetData();
  await until(() => received.includes('ON_ROOM_OVER'));
  hero.idle();
  hero.runToAimPostion({ x: 300, y: 1300 });
  await seconds(1.2);
  // The room has been won for over a second, yet it stays unfinished as long as she runs. Once she
  // stands still, it finishes.
  expect([hero.state, received]).toEqual(['run', ['ON_ROOM_OVER']]);
  hero.idle();
  await until(() => received.includes('ON_ROOM_FINISHED'), 1);
});

test("at the end of a stage the hero cheers until the result appears, and can't die or be moved behind it", async () => {
  const { received, hero, rooms, seconds, until } = await start('', 3);
  const figure = hero.spriteNode.need(Figure);
  await until(() => rooms.state === 'over');
  // The room is over, but the two targets awaited below, chest and prisoner, are still to be hit,
  // so it is too early to cheer.
  expect(figure.current).not.toBe('cheer');
  const waiting = rooms.node.get('EnemyMgr')!.enemyList;
  await until(() => waiting.length === 2);
  const foe = waiting[0]!;
  for (const one of waiting) {
    for (let hit = 0; hit < 3; hit++) one.receiveDamage(hero, { damage: 1 });
    one.dead();
  }
  await until(() => received.includes('ON_STAGE_END'), 5);
  expect(figure.current).toBe('cheer');
  // Also sent at the end of an ultimate skill.
  GlobalEvent.emit('ENABLE_CTRL');
  expect(Utils.getRootModel('CtrlPanel')!.canCtrl).toBe(false);
  const position = hero.getLogicPosition();
  // Deadly poison right under the hero. She survives because onStageOver has set cantBeTarget;
  // otherwise her death would offer a revival behind the result.
  GlobalEvent.emit('NEW_MAGIC_UNIT', { templateId: 'magicunit_poisonmire', launcher: foe, position, attack: 1e6 });
  await seconds(2);
  expect(hero.isDead()).toBe(false);
});
