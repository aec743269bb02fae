/*
 * Plays out warning marks, effects, afterimages and blade lights in a test battle and checks what
 * lies in the room's layers. Each test starts its own battle, asks a fighter for something, and
 * lets time pass with `seconds` so that loading and frames can happen. Where a check follows a
 * call without a wait, the change has to be there at once. Afterimages are counted twice: by the
 * `NEW_GHOST` requests on the global bus, and by the images still to be seen.
 */
import { expect, onTestFinished, test } from 'vitest';
import { startTestBattle } from '../../../test/help/testBattle';
import { CharacterState } from '../../core/GameEnum';
import { GlobalEvent } from '../../core/GlobalEvent';
import { Utils } from '../../core/Utils';
import { getAsset, loadBundle, registerBundle } from '../../engine/bundles';
import { Node } from '../../engine/node';
import { Figure } from '../../engine/visuals/Figure';
import type { Hero } from '../fighters/hero/Hero';
import type { BattleEffect } from './BattleEffect';
import { BladeEffect } from './BladeEffect';
import { BladeEffectComponent } from './BladeEffectComponent';
import { Ghost } from './Ghost';
import { RangeTip } from './RangeTip';

/** In front of the hero, who has walked in. */
const PLACE = { x: 600, y: 1300 };

test("an attack's warning mark lies where it will hit, and goes when it is interrupted or replaced", async () => {
  const { place, rooms, seconds, manager } = await startTestBattle({ room: 1 });
  const enemy = await place('enemy_mask_boxing', PLACE, { scale: 2, dir: { x: -1, y: 0 } });
  const marks = () => rooms.currRoom!.groundLayer.getAllBelow(RangeTip);
  enemy.addRangeTip('enemy_cycle_attack_1_tip');
  // Asked for before the first mark has had time to load: the later request wins, and the earlier
  // one must not turn up beside it.
  enemy.addRangeTip('test_enemy_4_attack_1_rangetip');
  await seconds(0.1);
  expect(marks().map(({ tipId }) => tipId)).toEqual(['test_enemy_4_attack_1_rangetip']);
  enemy.addRangeTip('enemy_cycle_attack_1_tip');
  await seconds(0.1);
  const [mark, ...others] = marks();
  expect(others).toEqual([]);
  // "rect|-50|-60|800|120" at double size, turned to the left, with half the depth.
  const corners = [mark!.spriteNode.toWorld(), mark!.spriteNode.toWorld({ x: 800, y: 120 })];
  // Across: 600 + 50 * 2 = 700 and 600 - 750 * 2 = -900. In depth, 1300 halves to 650, and 60 * 2
  // / 2 = 60 lies to either side. The turn to the left swaps the ends, so the first corner has the
  // larger y.
  expect(corners.map(({ x, y }) => [Math.round(x), Math.round(y)])).toEqual([
    [700, 710],
    [-900, 590],
  ]);
  enemy.beStiff(enemy, undefined, 1);
  expect(marks()).toEqual([]);
  // It finishes loading after its removal.
  enemy.addRangeTip('enemy_throw_attack_2_tip');
  enemy.removeRangeTip();
  // Gives the late load time to arrive; without this wait the check would pass even if the mark
  // still appeared.
  await seconds(0.1);
  expect([marks(), manager.isPause]).toEqual([[], false]);
});

test('a visual effect stays beside its owner, pauses with the fight, and always reports its end', async () => {
  const { hero, rooms, seconds, manager } = await startTestBattle();
  hero.stopMove();
  hero.setLogicPosition(200, 1300);
  const shown: BattleEffect[] = [];
  let ends = 0;
  const show = (templateId: string, more: object) =>
    hero.showBattleEffect(templateId, { ...more, initCallback: (effect) => shown.push(effect as BattleEffect) });
  show('battle_effect_uavmedic', { position: { x: 50, y: 0 }, duration: 1.5, removeCallback: () => ends++ });
  hero.dir = { x: -1, y: 0 };
  show('battle_effect_wave', { position: { x: 50, y: 0 }, dir: hero.getDir() });
  await seconds(0.1);
  const [drone, wave] = shown;
  // The first was placed while she faced right, 200 + 50; the second gets her new direction, which
  // mirrors its offset: 200 - 50.
  expect([drone!.node.x, wave!.node.x]).toEqual([250, 150]);
  expect(drone!.node.parent).toBe(rooms.currRoom!.groundLayer);
  hero.setLogicPosition(300, 1300);
  await seconds(0.1);
  expect(drone!.node.x).toBe(350);
  manager.pause();
  // Twice the effect's duration of 1.5, so an effect that ran on during the pause would have
  // reported its end by now.
  await seconds(3);
  expect(ends).toBe(0);
  manager.resume();
  // About 0.2 seconds had passed before the pause, so this takes it past 1.5.
  await seconds(1.5);
  expect([ends, drone!.valid]).toEqual([1, false]);
  // A template that doesn't exist still has to report its end, and at once, or whoever waits for
  // the callback would wait for ever.
  show('unknown', { removeCallback: () => ends++ });
  expect(ends).toBe(2);
});

test('an afterimage trail runs until all who started it have ended it', async () => {
  const { hero, rooms, seconds } = await startTestBattle();
  const images = () => rooms.currRoom!.charaterLayer.getAllBelow(Ghost).length;
  let made = 0;
  GlobalEvent.on('NEW_GHOST', () => made++, {});
  hero.startGhost();
  hero.startGhost();
  // Two starts and one end leave one start open, so the trail has to go on through the next
  // second.
  hero.endGhost();
  await seconds(1);
  expect(made).toBeGreaterThan(45);
  expect(images()).toBeGreaterThan(5);
  expect(images()).toBeLessThan(12);
  hero.endGhost();
  await seconds(0.3);
  expect(images()).toBe(0);
  made = 0;
  // An end without an open start counts against the start that follows, so together they make no
  // trail.
  hero.endGhost();
  hero.startGhost();
  await seconds(0.1);
  expect(made).toBe(0);
});

test('an interrupted motion or dash ends its trail, and the next trail ends too', async () => {
  const { hero, seconds } = await startTestBattle();
  let made = 0;
  GlobalEvent.on('NEW_GHOST', () => made++, {});
  const madeIn = async (time: number) => {
    // Counts anew for each stretch, so that ghosts from an earlier one can't make a later check
    // pass.
    made = 0;
    await seconds(time);
    return made > 0;
  };
  hero.emitMessage('PLAY_ANIMATION', 'attack_ult_1');
  expect(await madeIn(0.2)).toBe(true);
  hero.dead();
  await seconds(0.1);
  expect(await madeIn(0.2)).toBe(false);
  // A balanced pair must leave nothing running. If the interrupted motion had kept its start open,
  // this end would close only one of two and ghosts would go on.
  hero.startGhost();
  hero.endGhost();
  expect(await madeIn(0.2)).toBe(false);
  const right = Utils.getRightDir();
  for (const start of [() => (hero as Hero).pursue(400, right), () => (hero as Hero).slide(right)]) {
    // The hero has died above, and the first dash leaves her in `ACTIVE_SKILL`, so each dash
    // begins from `IDLE`. The change of state further down is what interrupts it; it must also
    // take back `throughBarrier`.
    hero.state = CharacterState.IDLE;
    start();
    expect(await madeIn(0.05)).toBe(true);
    hero.state = CharacterState.ACTIVE_SKILL;
    expect([await madeIn(0.2), hero.getProperty('throughBarrier')]).toEqual([false, 0]);
  }
});

test("a blade's light shows at its owner's position, and only during an attack", async () => {
  const { hero, rooms, seconds } = await startTestBattle();
  // Fetched before `character` is registered anew below with nothing but the blade's module in it.
  const data = getAsset('character', 'figures/test_hero_1', 'figure')!;
  const blade = () => {
    const root = new Node('blade');
    const rootNode = root.attach(new Node('rootNode'));
    const spriteNode = rootNode.attach(new Node('spriteNode'));
    const armatureDisplay = spriteNode.add(Figure, { data });
    root.add(BladeEffect, { rootNode, spriteNode, armatureDisplay });
    return root;
  };
  const modules = { './prefabs/character/hero/Blade.ts': blade };
  registerBundle('character', async () => ({ default: { modules } }));
  // Puts the real content back even if a check fails, so that later tests in this file find it.
  onTestFinished(() => registerBundle('character', () => import('../../content/character')));
  loadBundle('character', () => {});
  hero.node.add(BladeEffectComponent, {}).initRole(hero);
  await seconds(0.1);
  hero.emitMessage('INIT_BLADE_EFFECT', 'Blade');
  await seconds(0.1);
  const [effect] = rooms.currRoom!.topEffectLayer.getAllBelow(BladeEffect);
  expect([effect!.node.active, effect!.node.x]).toEqual([false, hero.node.x]);
  hero.emitMessage('PLAY_BLADE_EFFCT', 'idle');
  expect(effect!.node.active).toBe(true);
  hero.emitMessage('ON_SKILL_INTERRUPT');
  expect(effect!.node.active).toBe(false);
  hero.emitMessage('INIT_BLADE_EFFECT', '');
  expect(effect!.valid).toBe(false);
});
