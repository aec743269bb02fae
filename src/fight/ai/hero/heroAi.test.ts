// Hero AI in a real fight: attacks on a press, and auto attack.
import { expect, test } from 'vitest';
import { startTestBattle } from '../../../../test/help/testBattle';
import { CharacterState } from '../../../core/GameEnum';
import { GlobalEvent } from '../../../core/GlobalEvent';
import { director } from '../../../engine/director';
import type { Character } from '../../fighters/Character';
import { BattleBox } from '../../objects/BattleBox';

async function start(room = 1) {
  const battle = await startTestBattle({ room });
  const { hero, place } = battle;
  hero.stopMove();
  hero.setLogicPosition(700, 1300);
  const skills: string[] = [];
  hero.onMessage('ON_CAST_SKILL', (id) => skills.push(id.replace('test_hero_1_', '')), skills);
  const enemyAt = (x: number, y = 1300): Promise<Character> => place('enemy_beast_boar', { x, y }, { maxHp: 1e6 });
  const press = () => GlobalEvent.emit('ON_PRESSED_ATTACK');
  return { ...battle, skills, enemyAt, press };
}

test('a press strikes the air at once, and the chain goes on when the next follows soon', async () => {
  const { skills, press, seconds } = await start();
  for (let i = 0; i < 40; i++) {
    press();
    await seconds(0.05);
  }
  expect(skills.slice(0, 6)).toEqual([1, 2, 1, 2, 3, 1].map((n) => `attack_${n}`));
  await seconds(2);
  skills.length = 0;
  press();
  await seconds(1);
  press();
  expect(skills).toEqual(['attack_1', 'attack_1']);
});

test('a press takes whom she can reach: before her, a dash away, then behind', async () => {
  const { hero, enemyAt, press, seconds } = await start();
  const struck: Character[] = [];
  const enemy = async (x: number) => {
    const one = await enemyAt(x);
    one.onMessage('ON_RECEIVE_DAMAGE', () => struck.push(one), one);
    return one;
  };
  const behind = await enemy(600);
  press();
  await seconds(1);
  expect([hero.dir.x, struck]).toEqual([-1, [behind]]);
  hero.turnBack();
  struck.length = 0;
  const before = await enemy(850);
  press();
  expect(hero.state).toBe('pursue');
  await seconds(0.03);
  // A second tap doesn't change the target.
  press();
  await seconds(1);
  expect(struck).toEqual([before]);
});

test('where a press reaches nobody, it goes towards the nearest', async () => {
  const { hero, enemyAt, press, seconds } = await start();
  await enemyAt(1200);
  await enemyAt(300);
  press();
  await seconds(0.1);
  expect([hero.state, hero.dir.x]).toEqual(['skill', -1]);
});

test('wherever a foe stands near her, no more than two presses miss', async () => {
  const { hero, enemyAt, press, seconds } = await start();
  const enemy = await enemyAt(700);
  const misses: Record<string, number> = {};
  for (const dx of [-250, -120, -30, 0, 30, 120, 250]) {
    for (const dy of [-250, -130, -60, 0, 60, 130, 250]) {
      hero.setLogicPosition(700, 1300);
      enemy.setLogicPosition(700 + dx, 1300 + dy);
      const { hp } = enemy;
      let presses = 0;
      for (; enemy.hp === hp && presses < 9; presses++) {
        press();
        await seconds(0.35);
      }
      if (presses > 3) misses[`${dx} ${dy}`] = presses - 1;
      await seconds(1);
    }
  }
  expect(misses).toEqual({});
});

test('a press sends her to a cage, wherever it stands, and the next ones break it', async () => {
  const { hero, press, seconds, until } = await start(3);
  const rescue = director.root.find('BattleRescueMgr')!.get('BattleRescueMgr')!;
  await until(() => rescue.prisoners.length > 0);
  hero.setLogicPosition(1200, 1100);
  GlobalEvent.emit('ON_ROOM_OVER');
  await seconds(1);
  director.root.getAllBelow(BattleBox)[0]!.removeSelf();
  press();
  await seconds(2.5);
  expect(rescue.prisoners[0]!.hp).toBe(2);
  for (let i = 0; i < 2; i++) {
    press();
    await seconds(0.5);
  }
  await until(() => rescue.rescueCount === 1, 2);
});

test('of a chest and a cage she strikes the one she stands at, with one press', async () => {
  const { hero, press, seconds, until } = await start(3);
  const rescue = director.root.find('BattleRescueMgr')!.get('BattleRescueMgr')!;
  await until(() => rescue.prisoners.length > 0);
  GlobalEvent.emit('ON_ROOM_OVER');
  await seconds(1);
  const cage = rescue.prisoners[0]!;
  const chest = director.root.getAllBelow(BattleBox)[0]!;
  const { x, y } = cage.getLogicPosition();
  chest.setLogicPosition(x + 350, y - 150);
  hero.setLogicPosition(x + 80, y - 150);
  press();
  await seconds(0.5);
  expect([cage.hp, chest.hp]).toEqual([2, 3]);
});

test('by herself she goes for foes until none is left, stops under a finger and is back soon after it', async () => {
  const { hero, manager, skills, enemyAt, seconds, until } = await start();
  const far = await enemyAt(1300, 1450);
  await seconds(1);
  expect(skills).toEqual([]);
  GlobalEvent.emit('PLAYER_TOUCH_MOVE');
  manager.autoAttack = 1;
  await until(() => hero.state === 'run', 0.5);
  await until(() => far.hp < 1e6, 4);
  GlobalEvent.emit('ON_SCREEN_TOUCH_BEGIN', []);
  await seconds(1);
  skills.length = 0;
  await seconds(1);
  expect(skills).toEqual([]);
  GlobalEvent.emit('ON_SCREEN_TOUCH_END', []);
  await seconds(0.42);
  expect(skills.length).toBeGreaterThan(0);
  far.hp = 1;
  const next = await enemyAt(400, 1100);
  await until(() => !far.isInited, 10);
  await until(() => next.hp < 1e6, 10);
});

test('by herself she goes to the cat for whom the room waits, when no foe is left', async () => {
  const { hero, manager, enemyAt, seconds, until } = await start();
  const offers: string[] = [];
  GlobalEvent.on('START_SPECIAL_EVENT', (id) => offers.push(id), offers);
  manager.node.get('RoomEventExecutor')!.addTrigger('cat_super_trial_1', 1000, 1450);
  const enemy = await enemyAt(300);
  enemy.hp = 500;
  manager.autoAttack = 1;
  await until(() => enemy.isDead());
  expect([hero.node.x < 700, offers]).toEqual([true, []]);
  GlobalEvent.emit('ON_SCREEN_TOUCH_BEGIN', []);
  await seconds(3);
  const { x } = hero.node;
  await seconds(1);
  expect(hero.node.x).toBe(x);
  GlobalEvent.emit('ON_SCREEN_TOUCH_END', []);
  await until(() => offers.length, 5);
});

test('after a drag she strikes whom she reaches, but walks nowhere by herself for two seconds', async () => {
  const { hero, manager, enemyAt, seconds } = await start();
  manager.autoAttack = 1;
  await seconds(1);
  GlobalEvent.emit('PLAYER_TOUCH_MOVE');
  await enemyAt(1300);
  await seconds(1.7);
  expect([hero.state, hero.node.x]).toEqual(['idle', 700]);
  await seconds(0.6);
  expect(hero.state).toBe('run');
});

test('a blow on the way to somebody who waits for her does not leave her standing there', async () => {
  const { hero, manager, enemyAt, seconds, until } = await start();
  const far = await enemyAt(1300, 1450);
  manager.autoAttack = 1;
  await until(() => hero.state === 'run');
  await seconds(0.2);
  hero.emitMessage('CHANGE_STATE', CharacterState.HIT, 0.2);
  await until(() => far.hp < 1e6, 5);
});

test.each([
  [0, [false, false, false]],
  [1, [true, false, false]],
  [2, [true, true, false]],
  [3, [true, true, true]],
])('a helper of level %i strikes whom she reaches, whom a dash reaches, everybody: %j', async (level, expected) => {
  const { hero, place, enemyAt, seconds } = await start();
  const more = { aiInfo: `HeroSummonAi|${level}`, group: 'hero', lifeTime: 99 };
  const helper = await place('summon_hero_1', { x: 700, y: 1300 }, more);
  hero.setLogicPosition(50, 1050);
  const struck: boolean[] = [];
  for (const x of [780, 1000, 1350]) {
    helper.setLogicPosition(700, 1300);
    const enemy = await enemyAt(x);
    await seconds(5);
    struck.push(enemy.hp < 1e6);
    enemy.removeSelf();
  }
  expect(struck).toEqual(expected);
});

test('her heaviest stroke shakes the screen, that of a helper does not', async () => {
  const { hero, place, enemyAt } = await start();
  const helper = await place('summon_hero_1', { x: 700, y: 1300 }, { group: 'hero', lifeTime: 99 });
  await enemyAt(750);
  const shakes: Character[] = [];
  for (const one of [helper, hero]) {
    GlobalEvent.once('SHAKE_SCREEN', () => shakes.push(one), one);
    one.onAttackEffect('test_hero_1_attack_3_3_damage');
    GlobalEvent.offOwner(one);
  }
  expect(shakes).toEqual([hero]);
});
