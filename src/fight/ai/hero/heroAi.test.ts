// Hero AI in a real fight: attacks on a press, and auto attack.
import { expect, test } from 'vitest';
import { startTestBattle } from '../../../../test/help/testBattle';
import { CharacterState } from '../../../core/GameEnum';
import { GlobalEvent } from '../../../core/GlobalEvent';
import { director } from '../../../engine/director';
import type { Character } from '../../fighters/Character';
import { BattleBox } from '../../objects/BattleBox';

/**
 * Puts the hero at (700, 1300) in the middle of her own coordinates for the tests, so an enemy at
 * 850 stands 150 to her right. `skills` collects the ids of cast skills without their common
 * prefix, in the order of casting.
 */
async function start(room = 1) {
  const battle = await startTestBattle({ room });
  const { hero, place } = battle;
  hero.stopMove();
  hero.setLogicPosition(700, 1300);
  const skills: string[] = [];
  hero.onMessage('ON_CAST_SKILL', (id) => skills.push(id.replace('test_hero_1_', '')), skills);
  // With a million hit points an enemy survives these fights, and `hp < 1e6` is enough to tell
  // that it was hit.
  const enemyAt = (x: number, y = 1300): Promise<Character> => place('enemy_beast_boar', { x, y }, { maxHp: 1e6 });
  const press = () => GlobalEvent.emit('ON_PRESSED_ATTACK');
  return { ...battle, skills, enemyAt, press };
}

test('an attack starts at once even without a target, and quick presses continue the combo', async () => {
  const { skills, press, seconds } = await start();
  // Forty presses 0.05 s apart are two seconds of steady tapping.
  for (let i = 0; i < 40; i++) {
    press();
    await seconds(0.05);
  }
  // The combo isn't a plain 1, 2, 3: it returns to the first attack once after the second, and
  // gets to the third only in the next round.
  expect(skills.slice(0, 6)).toEqual([1, 2, 1, 2, 3, 1].map((n) => `attack_${n}`));
  await seconds(2);
  // Emptied in place, because the listener from `start` keeps pushing to this same array.
  skills.length = 0;
  press();
  // A pause of one second ends the combo, so the next press starts with attack 1 again instead of
  // 2. The check follows that press without waiting, which also proves that the attack starts at
  // once.
  await seconds(1);
  press();
  expect(skills).toEqual(['attack_1', 'attack_1']);
});

test('an attack picks a target in reach in front of the hero, then one that a dash reaches, then one behind her', async () => {
  const { hero, enemyAt, press, seconds } = await start();
  const hit: Character[] = [];
  const enemy = async (x: number) => {
    const one = await enemyAt(x);
    // Every enemy reports itself, so `hit` shows who was hit and in which order.
    one.onMessage('ON_RECEIVE_DAMAGE', () => hit.push(one), one);
    return one;
  };
  // The only target is 100 to the left, so she has to turn, and `dir.x` becomes -1.
  const behind = await enemy(600);
  press();
  await seconds(1);
  expect([hero.dir.x, hit]).toEqual([-1, [behind]]);
  // Turns her to the right again: the enemy at 600 is behind her once more, and the next one
  // appears in front.
  hero.turnBack();
  hit.length = 0;
  const before = await enemy(850);
  press();
  // The enemy in front needs a dash but is still preferred to the one behind her, which was
  // attacked last. In `manualAttackStrategyOrder`, the order for nearest targets also has
  // PURSUE_FRONT before LAST_BACK.
  expect(hero.state).toBe('pursue');
  await seconds(0.03);
  // A second tap doesn't change the target.
  press();
  await seconds(1);
  expect(hit).toEqual([before]);
});

test('if no enemy is in reach, the hero attacks towards the nearest one', async () => {
  const { hero, enemyAt, press, seconds } = await start();
  // The distances are 500 to the right and 400 to the left, so the nearest enemy is the one behind
  // her. She attacks in its direction from where she stands instead of running to it.
  await enemyAt(1200);
  await enemyAt(300);
  press();
  await seconds(0.1);
  expect([hero.state, hero.dir.x]).toEqual(['skill', -1]);
});

test('an enemy near the hero is hit by the third press at the latest, wherever it stands', async () => {
  const { hero, enemyAt, press, seconds } = await start();
  const enemy = await enemyAt(700);
  // Collects failures by offset, so that one run reports every bad position instead of ending at
  // the first.
  const misses: Record<string, number> = {};
  for (const dx of [-250, -120, -30, 0, 30, 120, 250]) {
    for (const dy of [-250, -130, -60, 0, 60, 130, 250]) {
      hero.setLogicPosition(700, 1300);
      enemy.setLogicPosition(700 + dx, 1300 + dy);
      // Damage adds up over the positions, so each one compares with the hit points at its own
      // start.
      const { hp } = enemy;
      let presses = 0;
      // Stops at the first press that costs the enemy hit points, and gives up after nine.
      for (; enemy.hp === hp && presses < 9; presses++) {
        press();
        await seconds(0.35);
      }
      // `presses` includes the one that hit, so a hit by the fourth press is noted as 3 misses.
      if (presses > 3) misses[`${dx} ${dy}`] = presses - 1;
      // Long enough for the combo to end, so the next position starts with the first attack.
      await seconds(1);
    }
  }
  expect(misses).toEqual({});
});

test('pressing attack leads the hero to a cage anywhere in the room, and the next presses break it', async () => {
  const { hero, press, seconds, until } = await start(3);
  const rescue = director.root.find('BattleRescueMgr')!.get('BattleRescueMgr')!;
  // The prisoners aren't there at once when the battle starts.
  await until(() => rescue.prisoners.length > 0);
  hero.setLogicPosition(1200, 1100);
  GlobalEvent.emit('ON_ROOM_OVER');
  await seconds(1);
  // Without the chest, the cage is what the press has to lead her to.
  director.root.getAllBelow(BattleBox)[0]!.removeSelf();
  press();
  await seconds(2.5);
  // One press covers both the way and the first hit. The cage then has 2 hit points left, one for
  // each of the two presses below.
  expect(rescue.prisoners[0]!.hp).toBe(2);
  for (let i = 0; i < 2; i++) {
    press();
    await seconds(0.5);
  }
  await until(() => rescue.rescueCount === 1, 2);
});

test('between a chest and a cage, one press hits the one that the hero stands at', async () => {
  const { hero, press, seconds, until } = await start(3);
  const rescue = director.root.find('BattleRescueMgr')!.get('BattleRescueMgr')!;
  await until(() => rescue.prisoners.length > 0);
  GlobalEvent.emit('ON_ROOM_OVER');
  await seconds(1);
  const cage = rescue.prisoners[0]!;
  const chest = director.root.getAllBelow(BattleBox)[0]!;
  const { x, y } = cage.getLogicPosition();
  // The chest is level with the hero and 270 to her right. The cage is 80 to her left and 150 away
  // in y, which makes about 170, so the cage is nearer.
  chest.setLogicPosition(x + 350, y - 150);
  hero.setLogicPosition(x + 80, y - 150);
  press();
  await seconds(0.5);
  // The cage has lost one hit point, the chest none.
  expect([cage.hp, chest.hp]).toEqual([2, 3]);
});

test('auto-battle attacks until no enemy is left, stops during a touch and continues soon after it', async () => {
  const { hero, manager, skills, enemyAt, seconds, until } = await start();
  const far = await enemyAt(1300, 1450);
  await seconds(1);
  // While auto-battle is off, an enemy in the room doesn't make her attack.
  expect(skills).toEqual([]);
  // A drag before auto-battle is switched on doesn't hold it back: she runs within half a second.
  // A drag while it is on makes her wait, as a later test shows.
  GlobalEvent.emit('PLAYER_TOUCH_MOVE');
  manager.autoAttack = 1;
  await until(() => hero.state === 'run', 0.5);
  await until(() => far.hp < 1e6, 4);
  GlobalEvent.emit('ON_SCREEN_TOUCH_BEGIN', []);
  await seconds(1);
  // An attack that was under way may still finish in the first second of the touch, so only casts
  // after it count.
  skills.length = 0;
  await seconds(1);
  expect(skills).toEqual([]);
  GlobalEvent.emit('ON_SCREEN_TOUCH_END', []);
  await seconds(0.42);
  expect(skills.length).toBeGreaterThan(0);
  // The next hit kills this enemy, and she then has to go on to the other one, which is on the
  // opposite side.
  far.hp = 1;
  const next = await enemyAt(400, 1100);
  await until(() => !far.isInited, 10);
  await until(() => next.hp < 1e6, 10);
});

test('auto-battle leads the hero to the cat that the room waits for once no enemy is left', async () => {
  const { hero, manager, enemyAt, seconds, until } = await start();
  const offers: string[] = [];
  GlobalEvent.on('START_SPECIAL_EVENT', (id) => offers.push(id), offers);
  manager.node.get('RoomEventExecutor')!.addTrigger('cat_super_trial_1', 1000, 1450);
  // The enemy is to the left and the cat to the right. If she is left of 700 with no offer made
  // when the enemy dies, she fought first.
  const enemy = await enemyAt(300);
  enemy.hp = 500;
  manager.autoAttack = 1;
  await until(() => enemy.isDead());
  expect([hero.node.x < 700, offers]).toEqual([true, []]);
  // The touch has to hold her: after three seconds for movement to end, her x must stay the same
  // for another second.
  GlobalEvent.emit('ON_SCREEN_TOUCH_BEGIN', []);
  await seconds(3);
  const { x } = hero.node;
  await seconds(1);
  expect(hero.node.x).toBe(x);
  // Phones cancel touches, for example when a call comes in.
  GlobalEvent.emit('ON_SCREEN_TOUCH_CANCEL', []);
  await until(() => offers.length, 5);
});

test("auto-battle leads the hero to the altar even from between its column and the room's edge", async () => {
  const { hero, manager, seconds, until } = await startTestBattle({ plays: true });
  const offers: string[] = [];
  GlobalEvent.on('START_SKILL_TCO', () => offers.push('skills'), offers);
  await seconds(0.3);
  hero.stopMove();
  // Puts her at the right end of the range in which she can walk, so the way to the altar leads
  // back to the left.
  hero.setLogicPosition(hero.getMaxX(), 1335);
  manager.autoAttack = 1;
  await until(() => offers.length, 5);
});

test("for two seconds after a drag, auto-battle attacks only enemies in reach and doesn't walk", async () => {
  const { hero, manager, enemyAt, seconds } = await start();
  manager.autoAttack = 1;
  await seconds(1);
  GlobalEvent.emit('PLAYER_TOUCH_MOVE');
  await enemyAt(1300);
  // The two checks enclose the limit of two seconds: about 1.7 s after the drag she still stands
  // at 700, and at about 2.3 s she runs.
  await seconds(1.7);
  expect([hero.state, hero.node.x]).toEqual(['idle', 700]);
  await seconds(0.6);
  expect(hero.state).toBe('run');
});

test('auto-battle continues to a distant enemy after the hero was hit on the way', async () => {
  const { hero, manager, enemyAt, seconds, until } = await start();
  const far = await enemyAt(1300, 1450);
  manager.autoAttack = 1;
  await until(() => hero.state === 'run');
  await seconds(0.2);
  // Interrupts the run for 0.2 s. Nothing else is sent to her afterwards, so she has to set off
  // again by herself.
  hero.emitMessage('CHANGE_STATE', CharacterState.HIT, 0.2);
  await until(() => far.hp < 1e6, 5);
});

test.each([
  [0, [false, false, false]],
  [1, [true, false, false]],
  [2, [true, true, false]],
  [3, [true, true, true]],
])(
  'a summoned helper of level %i hits enemies in reach, enemies within a dash, and distant enemies: %j',
  async (level, expected) => {
    const { hero, place, enemyAt, seconds } = await start();
    // The life time of 99 outlasts the three rounds of five seconds.
    const more = { aiInfo: `HeroSummonAi|${level}`, group: 'hero', lifeTime: 99 };
    const helper = await place('summon_hero_1', { x: 700, y: 1300 }, more);
    // Moves the hero out of the way. She gets no press and auto-battle is off, so the damage comes
    // from the helper.
    hero.setLogicPosition(50, 1050);
    const hit: boolean[] = [];
    // The distances from the helper are 80, 300 and 650, one for each column of the expected
    // values.
    for (const x of [780, 1000, 1350]) {
      // The helper may have moved towards the previous enemy, so each round starts from the same
      // place.
      helper.setLogicPosition(700, 1300);
      const enemy = await enemyAt(x);
      await seconds(5);
      hit.push(enemy.hp < 1e6);
      enemy.removeSelf();
    }
    expect(hit).toEqual(expected);
  },
);

test("the hero's heaviest attack shakes the screen, that of a helper doesn't", async () => {
  const { hero, place, enemyAt } = await start();
  const helper = await place('summon_hero_1', { x: 700, y: 1300 }, { group: 'hero', lifeTime: 99 });
  await enemyAt(750);
  const shakes: Character[] = [];
  for (const one of [helper, hero]) {
    GlobalEvent.once('SHAKE_SCREEN', () => shakes.push(one), one);
    one.onAttackEffect('test_hero_1_attack_3_3_damage');
    // If the helper's attack didn't shake the screen, its listener is still waiting. Without this
    // line the hero's shake would trigger it and be counted for the helper too.
    GlobalEvent.offOwner(one);
  }
  expect(shakes).toEqual([hero]);
});
