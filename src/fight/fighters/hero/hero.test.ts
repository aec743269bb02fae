/*
 * Plays the hero in a battle from `startTestBattle`: the tests press keys or send global events,
 * let battle time pass with `seconds`, and then check her state, position and effects. The later
 * tests compare her strength rating in three ways: in a fight, in a panel and from bare numbers
 * passed to `calcFightPoint`. Keys, listeners and the ui functions are shared by the whole
 * program, so a test that replaces `openPanel` puts it back, and listeners are registered with an
 * owner.
 */
import { expect, onTestFinished, test } from 'vitest';
import { startTestBattle } from '../../../../test/help/testBattle';
import { startTestGame } from '../../../../test/help/testGame';
import { GlobalEvent } from '../../../core/GlobalEvent';
import { provideUi, ui } from '../../../core/ui';
import { director } from '../../../engine/director';
import { input } from '../../../engine/input';
import { Figure } from '../../../engine/visuals/Figure';
import { classesOfItems } from '../../../items/items.names';
import { EquipmentNewConfig } from '../../../tables/items/EquipmentNewConfig';
import { BattleEffect } from '../../effects/BattleEffect';
import { calcFightPoint } from './calcFightPoint';
import type { Hero } from './Hero';
import { strengthOf } from './strengthOf';

test('the keys move the hero in all directions at full speed, and she stops when they are released', async () => {
  const { hero, seconds } = await startTestBattle();
  hero.stopMove();
  hero.setLogicPosition(600, 1300);
  input.reportKey('KeyA', true);
  input.reportKey('KeyW', true);
  await seconds(0.1);
  // On a diagonal the way is split between both axes, so that she isn't faster than in a straight
  // line. At a speed of 300, for example, 0.1 seconds give 30 in all and about 21.2 on each axis.
  const way = hero.getProperty('runVelocity') * 0.1 * Math.SQRT1_2;
  const mark = hero.node.findDeep('dirFlag')!;
  expect([hero.state, hero.dir.x, mark.active]).toEqual(['run', -1, true]);
  expect(hero.node.x).toBeCloseTo(600 - way);
  // Up on the keyboard means a larger `logicPosY`, which is further back in the room.
  expect(hero.logicPosY).toBeCloseTo(1300 + way);
  input.reportKey('KeyA', false);
  input.reportKey('KeyW', false);
  await seconds(0.1);
  expect([hero.state, mark.active]).toEqual(['idle', false]);
  input.reportKey('KeyA', true);
  await seconds(0.1);
  // The key is still down here: losing control must hide the direction mark without waiting for a
  // release.
  GlobalEvent.emit('DISABLE_CTRL');
  await seconds(0.1);
  expect(mark.active).toBe(false);
  input.reportKey('KeyA', false);
});

test("the hero keeps a distance from the screen's edges so that her targets are visible, until she may leave the room", async () => {
  const { hero, rooms, seconds } = await startTestBattle({ room: 1 });
  rooms.setCharacterRange();
  const runTo = async (key: string) => {
    input.reportKey(key, true);
    await seconds(4);
    input.reportKey(key, false);
    // The limits apply to the screen, so the position is converted from the room's coordinates.
    return hero.node.toScreen().x;
  };
  expect(await runTo('KeyA')).toBeGreaterThanOrEqual(160);
  expect(await runTo('KeyD')).toBeLessThanOrEqual(720 - 160);
  rooms.state = 'left';
  // Once the room's state is `left`, the limit of 720 - 160 = 560 no longer holds, and she can run
  // past the edge at 720.
  expect(await runTo('KeyD')).toBeGreaterThan(800);
});

test.each(['KeyA', 'KeyW'])('the hero comes into the room, without a jump, while the player holds %s', async (key) => {
  const { hero, seconds } = await startTestBattle({ room: 1, plays: true });
  input.reportKey(key, true);
  const steps: number[] = [];
  // `last` is renewed after each pass, so a step is the way covered in one tenth of a second. Ten
  // steps cover the first second in the room.
  for (let last = hero.node.x; steps.length < 10; last = hero.node.x) {
    await seconds(0.1);
    steps.push(hero.node.x - last);
  }
  expect(hero.node.x).toBeGreaterThanOrEqual(hero.getMinX());
  // Running covers 0.1 times the speed in one step. Twice that leaves room for uneven frames but
  // not for a jump to the allowed area.
  expect(Math.max(...steps)).toBeLessThan(hero.getProperty('runVelocity') * 0.2);
});

test("the hero's shield is also visible through a crowd, for as long as she has it", async () => {
  const { hero, rooms, seconds } = await startTestBattle();
  // Counts the effects below the overlay, not the ones on the hero herself, because the overlay is
  // what shows through a crowd.
  const shields = () => rooms.currRoom!.node.findDeep('heroOverlay')!.getAllBelow(BattleEffect).length;
  hero.addBuff('invincible2s');
  await seconds(0.2);
  expect(shields()).toBe(1);
  await seconds(2);
  expect(shields()).toBe(0);
  hero.addBuff('invincible2s');
  await seconds(0.01);
  // The buff ends almost as soon as it began. Its effect must not turn up, or stay behind, after
  // that.
  hero.removeBuff('invincible2s');
  await seconds(0.2);
  expect(shields()).toBe(0);
});

test('a slide uses up its energy, which is back a moment later', async () => {
  const { hero, seconds } = await startTestBattle();
  hero.stopMove();
  hero.setLogicPosition(600, 1300);
  await seconds(0.5);
  // A direction of 0, 0 makes the slide use the direction she faces. She faces right, so she ends
  // at 600 + 200 = 800. The energy of 0 shows that one slide costs all of it.
  GlobalEvent.emit('PLAYER_CTRL_SLIDE', { x: 0, y: 0 });
  expect([hero.state, (hero as Hero).slideEnergy]).toEqual(['slide', 0]);
  await seconds(0.15);
  expect(hero.node.x).toBeCloseTo(800);
  // Ends the slide, so that the next request is refused for lack of energy and not because she is
  // still sliding. Another 0.1 seconds refill enough.
  hero.idle();
  GlobalEvent.emit('PLAYER_CTRL_SLIDE', { x: -1, y: 0 });
  expect(hero.state).toBe('idle');
  await seconds(0.1);
  GlobalEvent.emit('PLAYER_CTRL_SLIDE', { x: -1, y: 0 });
  expect(hero.state).toBe('slide');
});

// `aside` is the sideways distance from the hero. The boss must count as covering her even when it
// stands 120 away.
test.each([
  ['enemy_beast_boar', 0],
  ['summon_hero_1', 0],
  ['boss_beast_boarking', 120],
])('the hero is visible behind %s', async (id, aside) => {
  const { hero, place, seconds } = await startTestBattle();
  hero.stopMove();
  const overlay = director.root.findDeep('heroOverlay')!;
  // A smaller depth is nearer to the viewer, so at -40 the other fighter stands in front of her.
  // At +40, further down, it stands behind her and the overlay has to vanish.
  const other = await place(id, { x: hero.node.x + aside, y: hero.logicPosY - 40 });
  await seconds(0.3);
  expect(overlay.opacity).toBeGreaterThan(200);
  expect(overlay.toScreen()).toEqual(hero.spriteNode.toScreen());
  other.setLogicPosition(hero.node.x + aside, hero.logicPosY + 40);
  await seconds(0.3);
  expect(overlay.opacity).toBe(0);
});

test('the hero flinches when a hit pushes her, and returns to idle', async () => {
  const { hero, seconds } = await startTestBattle();
  hero.stopMove();
  const figure = hero.spriteNode.need(Figure);
  hero.beRepel(300, { x: -1, y: 0 });
  // The flinch is an animation and not a state: she stays idle while the figure plays `hit`.
  expect([hero.state, figure.current]).toEqual(['idle', 'hit']);
  await seconds(0.5);
  expect([hero.state, figure.current]).toEqual(['idle', 'idle']);
});

test('a dead hero can be revived, and loses the run if the player declines', async () => {
  const { hero, manager, place, seconds } = await startTestBattle();
  const enemy = await place('enemy_mask_boxing', { x: 900, y: 1300 });
  const messages: string[] = [];
  for (const name of ['ON_HERO_HP_OVER', 'ON_HERO_REVIVE', 'HERO_DEAD'] as const) {
    GlobalEvent.on(name, () => messages.push(name), messages);
  }
  const { openPanel } = ui;
  // Plays the part of the player: instead of opening a panel, it calls the chosen callback from
  // the panel's parameters at once.
  const answer = (which: string) => provideUi({ openPanel: (_, params) => (params![which] as () => void)() });
  // Registered as a clean-up, so the real `openPanel` returns even if an expectation fails.
  onTestFinished(() => provideUi({ openPanel }));
  const die = async () => {
    hero.idle();
    // The revival makes her invincible for a while. Without this line the second deadly hit could
    // be ignored.
    hero.invincibleTime = 0;
    hero.receiveDamage(enemy, { damage: 99999 });
    expect(hero.checkDead()).toBe(true);
    await seconds(1.2);
  };
  answer('reviveCallback');
  await die();
  expect(messages).toEqual(['ON_HERO_HP_OVER', 'ON_HERO_REVIVE']);
  expect([hero.getHpPercent(), hero.isInvincible(), manager.isPause]).toEqual([1, true, false]);
  await seconds(1);
  answer('failCallback');
  await die();
  // The first two messages belong to the revival above.
  expect(messages.slice(2)).toEqual(['ON_HERO_HP_OVER', 'HERO_DEAD']);
  expect(manager.isPause).toBe(false);
});

test('a revived hero is invincible for two seconds, and blinks as long', async () => {
  const { hero, seconds, frames } = await startTestBattle();
  hero.hp = 0;
  hero.dead();
  hero.revive();
  // The samples must end before the two seconds do. At 60 frames a second, 20 frames take about
  // 0.33 seconds, which makes 1.93 in all; the 0.2 seconds below then lead past the end.
  await seconds(1.6);
  const seen = new Set<number>();
  for (let i = 0; i < 20; i++) {
    await frames(1);
    seen.add(hero.spriteNode.opacity);
  }
  // The set must hold both opacities, which proves that she blinks and doesn't just stay faint.
  expect([hero.isInvincible(), seen]).toEqual([true, new Set([215, 255])]);
  await seconds(0.2);
  expect([hero.isInvincible(), hero.spriteNode.opacity]).toEqual([false, 255]);
});

test("the hero's strength in a panel is the same as in a fight, however often it is initialised", async () => {
  const { get, hero, place } = await startTestBattle();
  const shown = { group: 'hero', isInBattle: false };
  const figure = (await place('test_hero_1', { x: 0, y: 1300 }, shown)) as Hero;
  const record = get('ConfigMgr').getCharacterProperties('test_hero_1')!;
  // Compares first and initialises afterwards, so bonuses that pile up with each `init` would show
  // from the second pass on.
  for (let i = 0; i < 3; i++) {
    expect(figure.calcFightPoint()).toBe((hero as Hero).calcFightPoint());
    figure.init({ ...record, ...shown, position: { x: 0, y: 1300 } });
  }
});

// With 2 seconds, half is left after one, and the helper is gone after 2.1. With 0 there is no
// limit: the bar stays full, no message is sent and the node remains valid.
test.each([
  [2, 0.5, ['over']],
  [0, 1, []],
])(
  'a helper with a life time of %s s shows the remaining time and disappears after it',
  async (lifeTime, left, expected) => {
    const { place, seconds } = await startTestBattle();
    const helper = await place('summon_hero_1', { x: 300, y: 1300 }, { lifeTime, group: 'hero' });
    const messages: string[] = [];
    GlobalEvent.on('HERO_SUMMON_OVER', () => messages.push('over'), messages);
    await seconds(1);
    expect(helper.getHpPercent()).toBeCloseTo(left, 1);
    await seconds(1.1);
    expect([messages, helper.node.valid]).toEqual([expected, !lifeTime]);
  },
);

// The first row adds 360 health, 10 * 1 defence and 5 * (50 attack + 1 crit) = 255, which makes
// 625; the crit part of 0.5 is rounded up to 1. A reduction of 50 doubles the worth of 100 health,
// and a dodge of 90 makes it ten times as much. For a magic reduction of 60 the extra 150 counts
// 1.5 times: 100 + 225 = 325. In the last row two stacks of 3 percent raise the attack to 106, and
// the buff without a rating adds nothing.
test.each([
  [{ attack: 50, crit: 1, maxHp: 360, defence: 1 }, [], 625],
  [{ maxHp: 100, damageReduction: 50 }, [], 200],
  [{ maxHp: 100, dodge: 90 }, [], 1000],
  [{ maxHp: 100, mgcDamageReduction: 60 }, [], 325],
  [{ maxHp: 100, runVelocity: 450 }, [], 110],
  [{ attack: 100, fireDamageMulti: 20, mgcDamageMulti: 10 }, [], 5 * (100 + 0.75 * 50)],
  [
    { attack: 100, maxHp: 100 },
    [
      { fightPoint: 'attack|3', count: 2 },
      { fightPoint: 'hp|5', count: 1 },
      { fightPoint: undefined, count: 9 },
    ],
    105 + 5 * 106,
  ],
])('the strength rating of %j with %j is %s', (own, buffs, expected) => {
  // The default speed equals the base speed passed below, so speed adds nothing unless a row sets
  // it: 450 gives 0.2 * 0.5 * 100 = 10.
  const properties: Record<string, number> = { runVelocity: 300, ...own };
  expect(calcFightPoint((name) => properties[name] ?? 0, 300, buffs)).toBeCloseTo(expected);
});

test("the hero's strength rating is the same without a fight, and calculating it leaves no listeners", async () => {
  const { HeroMgr, EquipmentMgr } = classesOfItems;
  const game = await startTestGame({}, { HeroMgr, EquipmentMgr });
  const [heroes, equipment] = [game.get('HeroMgr'), game.get('EquipmentMgr')];
  const data = heroes.getHeroData('test_hero_1')!;
  const messages: number[] = [];
  GlobalEvent.on('UPDATE_FIGHT_POINT', (fightPoint) => messages.push(fightPoint), messages);
  // Counted after the test's own listener was added, so the same count at the end means that
  // `strengthOf` removed all of its own.
  const listeners = GlobalEvent.count;
  const strength = (level: number) => {
    data.level = level;
    return strengthOf(heroes.getCurrHeroProperties()).fightPoint;
  };
  expect([strength(1), strength(2)]).toEqual([755, 905]);
  equipment.setDataByKey('equipment_list', { e_1: { equipmentId: 'swoRD_IROn_1', level: 1, exp: 0 } });
  data.equipments.weapon = 'e_1';
  // At level 2 the weapon raises the rating from 905 to 1020, a gain of 115.
  expect([strength(2), strength(5)]).toEqual([1020, 1475]);
  expect(messages).toEqual([755, 905, 1020, 1475]);
  expect(GlobalEvent.count).toBe(listeners);
});

test('no weapon takes all of the health', async () => {
  const { HeroMgr, EquipmentMgr } = classesOfItems;
  const game = await startTestGame({}, { HeroMgr, EquipmentMgr });
  const [heroes, equipment] = [game.get('HeroMgr'), game.get('EquipmentMgr')];
  heroes.getHeroData('test_hero_1')!.equipments.weapon = 'e_1';
  // Puts one piece of equipment after another under the id that the hero already wears. Other
  // types are sorted out before her strength is calculated.
  const deadly = Object.entries(EquipmentNewConfig).filter(([equipmentId, { type }]) => {
    equipment.setDataByKey('equipment_list', { e_1: { equipmentId, level: 1, exp: 0 } });
    return type === 'weapon' && strengthOf(heroes.getCurrHeroProperties()).maxHp <= 0;
  });
  // Compared with an empty list instead of a count, so that a failure names the weapons.
  expect(deadly).toEqual([]);
});
