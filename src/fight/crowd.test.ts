// Readability of crowded fights.
import { expect, test } from 'vitest';
import { startTestBattle } from '../../test/help/testBattle';
import { GlobalEvent } from '../core/GlobalEvent';
import { director } from '../engine/director';
import type { Node } from '../engine/node';
import { Figure } from '../engine/visuals/Figure';
import { BattleNumTip } from './effects/BattleNumTip';
import { HERO_BOX } from './effects/besideHero';
import { HitSpark } from './effects/HitSpark';
import type { Character } from './fighters/Character';
import { ATTACK_WARNING } from './fighters/enemies/AttackWarning';
import { HpBar } from './hud/HpBar';

const HERO = { x: 600, y: 1300 };

/**
 * Enemies are placed one after another, so that enemies[i] stands at places[i]. Their health of a
 * million keeps ordinary hits from killing them; tests about death lower hp themselves. The
 * numbers and sparks are functions because they have to be looked up again after each step.
 */
async function startCrowd(places: readonly { x: number; y: number }[]) {
  const battle = await startTestBattle({ room: 1 });
  const { hero, rooms, place } = battle;
  hero.stopMove();
  hero.setLogicPosition(HERO.x, HERO.y);
  const enemies = [];
  for (const at of places) enemies.push(await place('enemy_mask_boxing', at, { maxHp: 1e6 }));
  const numbers = () => rooms.currRoom!.topEffectLayer.getAllBelow(BattleNumTip).filter(({ isSeen }) => isSeen);
  const sparks = () => rooms.currRoom!.topEffectLayer.getAllBelow(HitSpark);
  return { ...battle, enemies, numbers, sparks };
}

test('damage to a crowd is shown as at most four numbers with the right sum, and none covers the hero', async () => {
  // Twelve enemies from 110 left to 110 right of the hero, 20 apart, by turns 60 below and 60
  // above her. The first is at -110, -60 and the last at 110, 60.
  const ring = Array.from({ length: 12 }, (_, i) => ({ x: HERO.x - 110 + 20 * i, y: HERO.y + (i % 2 ? 60 : -60) }));
  const { hero, enemies, numbers, seconds, frames } = await startCrowd(ring);
  for (const enemy of enemies) enemy.receiveDamage(hero, { damage: 10 });
  await frames(3);
  const sum = () => numbers().reduce((total, { numLabel }) => total + Number(numLabel.text), 0);
  expect(numbers().length).toBeLessThanOrEqual(4);
  // Twelve hits of 10. Numbers may be merged to stay within four, but no damage may get lost or be
  // counted twice.
  expect(sum()).toBe(120);
  for (const { numLabel } of numbers()) {
    // Measures from the hero to the near edge of the label, not to its middle: a label 40 wide
    // whose middle is 80 away leaves 60.
    expect(Math.abs(numLabel.node.toWorld().x - hero.node.x) - numLabel.node.width / 2).toBeGreaterThanOrEqual(59);
  }
  // The hero's damage is shown separately.
  hero.receiveDamage(enemies[0]!, { damage: 3 });
  await frames(3);
  expect(numbers().map(({ numLabel }) => numLabel.text)).toContain('3');
  await seconds(1);
  expect(numbers()).toEqual([]);
});

test('damage numbers never overlap so that they read as one', async () => {
  const { hero, enemies, numbers, frames } = await startCrowd([
    { x: HERO.x + 20, y: HERO.y },
    { x: HERO.x + 150, y: HERO.y },
    { x: HERO.x + 60, y: HERO.y + 60 },
  ]);
  // Eight volleys, at frames 0, 16 and so on to 112, so that new numbers appear while older ones
  // may still be visible. The damage grows from 96 to 208 and thus from two digits to three, which
  // changes the width of the labels. The hero moves one unit a frame, so that places beside her
  // shift too.
  for (let frame = 0; frame < 120; frame++) {
    if (frame % 16 === 0) for (const enemy of enemies) enemy.receiveDamage(hero, { damage: 96 + frame });
    hero.setLogicPosition(HERO.x + frame, HERO.y);
    await frames(1);
    const seen = numbers().map(({ numLabel: { node, text } }) => ({ text, ...node.toWorld(), half: node.width / 2 }));
    const isOneWith = (a: (typeof seen)[0], b: (typeof seen)[0]) =>
      a !== b && Math.abs(a.x - b.x) < a.half + b.half && Math.abs(a.y - b.y) < 16;
    // Compares the texts and not just a count, so that a failure shows which numbers overlapped.
    expect(seen.filter((a) => seen.some((b) => isOneWith(a, b))).map(({ text }) => text)).toEqual([]);
  }
});

test('a critical hit that meets another number adds it once', async () => {
  const { hero, enemies, numbers, seconds, frames } = await startCrowd([
    { x: HERO.x + 60, y: HERO.y },
    { x: HERO.x + 230, y: HERO.y },
  ]);
  const hit = () => {
    enemies[0]!.receiveDamage(hero, { damage: 100, isCrit: true });
    enemies[1]!.receiveDamage(hero, { damage: 20 });
  };
  // The first hits load both kinds of numbers, so that the next ones appear in the same frame.
  hit();
  await seconds(1);
  hit();
  await frames(1);
  expect(numbers().length).toBe(2);
  // The hero walks 152 to the right, past the first enemy and towards the second, which makes the
  // two numbers meet.
  for (let frame = 0; frame < 20; frame++) {
    hero.setLogicPosition(HERO.x + 8 * frame, HERO.y);
    await frames(1);
  }
  // 100 + 20. If the meeting were handled in two frames or from both sides, the result would be
  // more, such as 140.
  expect(numbers().map(({ numLabel }) => numLabel.text)).toEqual(['120']);
});

test("each enemy shows only the spark of the last hit, on the attacker's side and not over the hero", async () => {
  const { hero, enemies, sparks, frames } = await startCrowd([
    { x: HERO.x - 130, y: HERO.y },
    { x: HERO.x + 130, y: HERO.y },
    { x: HERO.x + 10, y: HERO.y },
  ]);
  const hit = { targetList: enemies, tagList: [], hitEffect: 'battle_effect_hit_3' };
  for (let i = 0; i < 3; i++) {
    for (const enemy of enemies) enemy.beAttackEffect(hero, 'test_hero_1_attack_2_damage', hit);
    await frames(2);
  }
  // The launcher of a spark is the enemy that was hit, not the attacker. The sign tells on which
  // side of that enemy the spark is: 1 is right, -1 is left.
  const side = ({ launcher, node }: HitSpark) => [
    enemies.indexOf(launcher as Character),
    Math.sign(node.x - launcher!.node.x),
  ];
  // The first two sparks are on the side that faces the hero. The third enemy stands only 10 to
  // her right, where a spark on that side would cover her, so it goes to the right instead. Three
  // volleys leave one spark for each enemy, not nine.
  expect(sparks().map(side)).toEqual([
    [0, 1],
    [1, -1],
    [2, 1],
  ]);
  for (const { node } of sparks()) expect(Math.abs(node.x - hero.node.x)).toBeGreaterThanOrEqual(120);
});

test('an enemy that is hit flashes and jolts away; one that is about to attack stays red', async () => {
  const { hero, enemies, place, seconds } = await startCrowd([{ x: HERO.x + 60, y: HERO.y }]);
  const boss = await place('boss_beast_boarking', { x: HERO.x - 60, y: HERO.y }, { maxHp: 1e6 });
  boss.addRangeTip('enemy_club_attack_5_tip');
  const [body, bosses] = [enemies[0]!, boss].map(({ spriteNode }) => spriteNode);
  const [figure, red] = [body!.need(Figure), bosses!.need(Figure).glow];
  const targetList = [...enemies, boss];
  // The second round pauses the battle right after the hit: the flash and the jolt have to run out
  // then as well, or the bodies would stay displaced while a choice is open.
  for (const isPaused of [false, true]) {
    for (const one of targetList) one.beAttackEffect(hero, 'test_hero_1_attack_2_damage', { targetList, tagList: [] });
    // Checked before any frame passes, so the hit itself has to set these values. The enemy stands
    // right of the hero and jolts right; the boss stands left and jolts left.
    expect([figure.glowStrength > 0.3, body!.x > 20, bosses!.x < 0]).toEqual([true, true, true]);
    // Compares identity: the hit must leave the red glow object of the warning in place, not swap
    // it for another one.
    expect(bosses!.need(Figure).glow).toBe(red);
    if (isPaused) GlobalEvent.emit('PAUSE_BATTLE');
    await seconds(0.4);
    expect([figure.glowStrength, body!.x, bosses!.x]).toEqual([0, 0, 0]);
  }
});

test('sparks of two hits in a row are each shown for the same time', async () => {
  const { hero, enemies, sparks, frames } = await startCrowd([{ x: HERO.x + 130, y: HERO.y }]);
  const hit = { targetList: enemies, tagList: [], hitEffect: 'battle_effect_hit_3' };
  // Each step lasts 10 frames. The spark of the second hit is still there 10 frames after it, so
  // it didn't inherit the time already used by the first; after 10 more frames without a hit it is
  // gone.
  for (const seen of [1, 1, 0]) {
    if (seen) enemies[0]!.beAttackEffect(hero, 'test_hero_1_attack_2_damage', hit);
    await frames(10);
    expect(sparks().length).toBe(seen);
  }
});

test('only the deadly hit breaks a mask: later ones on the body in the air are plain', async () => {
  const { hero, enemies, sparks, frames } = await startCrowd([{ x: HERO.x + 130, y: HERO.y }]);
  const [enemy] = enemies;
  const params = { targetList: enemies, tagList: [], hitEffect: 'battle_effect_hit_3' };
  enemy!.hp = 1;
  // Puts the enemy in the air before the deadly hit, so that it is dead but still floating when
  // the second one arrives.
  enemy!.beStrikeFly();
  for (const isDeadly of [true, false]) {
    enemy!.beAttackEffect(hero, 'test_hero_1_attack_2_damage', params);
    await frames(2);
    expect([enemy!.isDead(), enemy!.isFloat()]).toEqual([true, true]);
    expect(sparks().map(({ splinters }) => splinters.node.parent!.active)).toEqual([isDeadly]);
    // The spark ends before the body lands.
    await frames(15);
  }
});

test('a crowd that dies at once shows three cuts, and splinters of everyone but the hero', async () => {
  const places = Array.from({ length: 8 }, (_, i) => ({ x: HERO.x + 100 + 10 * i, y: HERO.y }));
  const { hero, enemies, sparks, frames } = await startCrowd(places);
  const params = { targetList: enemies, tagList: [], hitEffect: 'battle_effect_hit_3', attackMulti: 100 };
  // The hero gets 1 health too, so that her own death can be compared with those of the enemies.
  for (const one of [...enemies, hero]) one.hp = 1;
  for (const enemy of enemies) enemy.beAttackEffect(hero, 'test_hero_1_attack_2_damage', params);
  await frames(2);
  expect(sparks().filter(({ turned }) => turned.active).length).toBe(3);
  hero.beAttackEffect(enemies[0]!, 'boss_beast_boarking_attack_1_damage', params);
  await frames(2);
  const broken = sparks().filter(({ splinters }) => splinters.node.parent!.active);
  expect(broken.map(({ launcher }) => launcher)).toEqual(enemies);
  // Nine sparks are the eight of the enemies and the hero's own, which is shown but has no
  // splinters.
  expect([hero.isDead(), sparks().length]).toEqual([true, 9]);
});

test("an enemy's health bar is shown for two seconds after a hit, and never before the first", async () => {
  const { hero, enemies, rooms, seconds } = await startCrowd([
    { x: HERO.x + 90, y: HERO.y },
    { x: HERO.x + 200, y: HERO.y },
  ]);
  // Keeps only bars with a display time other than zero. They exist from the start, so whether one
  // is seen has to be read from its opacity.
  const bars = () => rooms.currRoom!.hpBarLayer.getAllBelow(HpBar).filter(({ seconds }) => seconds);
  const seen = () => bars().filter(({ node }) => node.opacity > 0).length;
  await seconds(0.1);
  expect([bars().length, seen()]).toEqual([2, 0]);
  enemies[0]!.receiveDamage(hero, { damage: 10 });
  // Checks at 1.9 and then at 2.1 seconds, just before and just after the bar is due to vanish.
  await seconds(1.9);
  expect(seen()).toBe(1);
  await seconds(0.2);
  expect(seen()).toBe(0);
});

test('distant enemies are darker unless they were just hit or are about to attack', async () => {
  const { hero, enemies, seconds } = await startCrowd([
    { x: HERO.x + 200, y: HERO.y },
    { x: HERO.x + 300, y: HERO.y },
    { x: HERO.x, y: HERO.y - 300 },
  ]);
  const [near, far, nearer] = enemies;
  // White means that the sprite isn't tinted. The second enemy, 300 to the side, is the one that
  // gets darker; the third is also 300 away but straight below the hero, and stays plain.
  const isPlain = () => [near, far, nearer].map((enemy) => enemy!.spriteNode.color === 0xffffff);
  await seconds(0.3);
  expect(isPlain()).toEqual([true, false, true]);
  far!.addRangeTip('enemy_club_attack_5_tip');
  await seconds(0.3);
  expect(isPlain()).toEqual([true, true, true]);
  far!.removeRangeTip();
  await seconds(0.3);
  expect(isPlain()).toEqual([true, false, true]);
  far!.receiveDamage(hero, { damage: 10 });
  await seconds(0.3);
  expect(isPlain()).toEqual([true, true, true]);
});

test('the health bar and warning sign of an enemy hang over it, or beside the hero if she covers it', async () => {
  const { hero, enemies, rooms, frames } = await startCrowd([
    { x: HERO.x + 300, y: HERO.y },
    { x: HERO.x - 10, y: HERO.y + 10 },
    { x: HERO.x + 200, y: HERO.y },
  ]);
  const signs = () => rooms.currRoom!.hpBarLayer.children.filter(({ name }) => name === ATTACK_WARNING);
  const [far, hidden] = enemies;
  for (const enemy of [far, hidden]) enemy!.addRangeTip('enemy_club_attack_5_tip');
  await frames(2);
  const bars = rooms.currRoom!.hpBarLayer.getAllBelow(HpBar).filter(({ seconds }) => seconds);
  const beside = (node: Node) => node.x - hero.node.x;
  const above = expect.closeTo(beside(far!.node));
  // The second enemy stands 10 left of the hero and is covered by her, so its sign moves past the
  // left edge of her box. The sign of the far one keeps the x of its enemy.
  expect(signs().map(beside)).toEqual([above, expect.closeTo(-HERO_BOX.halfWidth - 30)]);
  expect(bars.slice(0, 2).map(({ node }) => beside(node))).toEqual([above, expect.closeTo(-HERO_BOX.halfWidth - 27)]);
  // A sign has to go in both cases: when the attack warning ends and when the enemy itself is
  // removed.
  far!.removeRangeTip();
  hidden!.removeSelf();
  await frames(2);
  expect(signs()).toEqual([]);
});

test('the hero is drawn over fighters that cover her', async () => {
  // The enemy stands 40 lower on the screen and is therefore drawn in front of the hero. The
  // overlay has to be fully opaque then, and invisible once she is 200 away.
  const { hero, rooms, seconds } = await startCrowd([{ x: HERO.x + 10, y: HERO.y - 40 }]);
  await seconds(0.3);
  const overlay = rooms.currRoom!.hpBarLayer.find('heroOverlay')!;
  expect(overlay.opacity).toBe(255);
  hero.setLogicPosition(HERO.x - 200, HERO.y);
  await seconds(0.3);
  expect(overlay.opacity).toBe(0);
  expect(hero.spriteNode.need(Figure).rim).toBeDefined();
});

test('heavy attacks blur only the background, for a quarter of a second and not all in a row', async () => {
  const { hero, rooms, frames } = await startCrowd([]);
  let blurred = 0;
  for (let frame = 0; frame < 600; frame++) {
    // Asks for a blur ten times, once every 60 frames. At 60 frames a second a quarter of a second
    // is 15 frames, so the limits below allow two blurs but neither one nor three.
    if (frame % 60 === 0) GlobalEvent.emit('CAMERA_RADIAL_BLUR', hero.getCenterWorldPosition(), 0.3);
    await frames(1);
    if (rooms.currRoom!.backdrop!.effect) blurred++;
    // The effect may be set on the backdrop alone. On the whole field it would blur the fighters
    // too.
    expect(director.root.find('BattleField')!.effect).toBeUndefined();
  }
  expect(blurred).toBeGreaterThan(20);
  expect(blurred).toBeLessThanOrEqual(30);
});
