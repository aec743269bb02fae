/*
 * Checks in a running test battle where summoned units appear, what strength and kind they get,
 * and which attacks an active skill casts. The tests drive the hero through the same messages and
 * methods as the game and record what is sent in reply. Rows come from the real tables, with cells
 * replaced where a result needs known numbers.
 */
import { expect, test } from 'vitest';
import { startTestBattle } from '../../../test/help/testBattle';
import { GlobalEvent } from '../../core/GlobalEvent';
import { tables } from '../../tables';
import type { UnitRequest } from '../types';
import { getRandomPosition } from './ExecuteEffectComponent';

const RIGHT = { x: 1, y: 0 };
const LEFT = { x: -1, y: 0 };

// The range lies at (50, -20) from a place at (0, 100), so its origin is (50, 80). `LEFT` mirrors
// x but not y: the rectangle spans 51 to 60 on the right and -59 to -50 on the left, at the same
// heights.
test.each([
  ['circle', { radius: 7 }, RIGHT, [46, 55], [76, 85]],
  ['circle', { radius: 1 }, LEFT, [-50, -50], [80, 80]],
  ['rect', { width: 10, height: 3 }, RIGHT, [51, 60], [81, 83]],
  ['rect', { width: 10, height: 3 }, LEFT, [-59, -50], [81, 83]],
  ['point', {}, LEFT, [-50, -50], [80, 80]],
])('summons with the range %s %j appear inside it', async (shape, size, dir, xs, ys) => {
  await startTestBattle();
  // The expected spans are exact, so enough draws are needed for both ends to turn up; with few,
  // the test would fail at random.
  const places = Array.from({ length: 2000 }, () =>
    getRandomPosition({ x: 0, y: 100 }, { shape, x: 50, y: -20, ...size }, dir),
  );
  const span = (values: number[]) => [Math.min(...values), Math.max(...values)];
  expect([span(places.map((place) => place!.x)), span(places.map((place) => place!.y))]).toEqual([xs, ys]);
});

test("summoned units get a share of their owner's strength, and their kind depends on the owner's level", async () => {
  const { hero, get } = await startTestBattle();
  hero.stopMove();
  hero.setLogicPosition(300, 1300);
  hero.setBaseProperty('attack', 61);
  hero.setBaseProperty('nails', 3);
  hero.dir = LEFT;
  const row = {
    ...tables.SummonEffectConfig.summon_skilleffect_landnail_8anl_1!,
    attackPercent: 0.5,
    levelKey: 'nails',
  };
  // With `nails` at 3, `summonRole3` decides the kind. The two points lie 100 before and behind
  // the hero, who looks left from 300, so x is 200 and 400. Attack is 61 * 0.5 + 2 = 32.5, which
  // comes out as 33, and a `repelPercent` of 0 leaves the owner's full `repel`.
  const more = { summonRange: 'point|100|0&point|-100|0', summonRole3: 'long', attackValue: 2, repelPercent: 0 };
  get('ConfigMgr').AttackEffectConfig.own = { ...row, ...more };
  const units: UnitRequest[] = [];
  // Drops the listeners already there, so the requests are only recorded.
  GlobalEvent.offName('NEW_MAGIC_UNIT');
  GlobalEvent.on('NEW_MAGIC_UNIT', (unit) => units.push(unit), units);
  hero.onAttackEffect('own');
  expect(units.map(({ templateId, position, attack, repel }) => [templateId, position.x, attack, repel])).toEqual([
    ['long', 200, 33, hero.getProperty('repel')],
    ['long', 400, 33, hero.getProperty('repel')],
  ]);
  expect(units[0]).toMatchObject({ launcher: hero, group: 'hero', dir: LEFT });
});

test("an active skill uses the attacks of its level, at its owner's speed, and only while it is cast", async () => {
  const { hero, seconds } = await startTestBattle();
  hero.stopMove();
  const cast: string[] = [];
  hero.onMessage('ON_ROLE_ATTACK_EFFECT', (id) => cast.push(id), cast);
  const speeds: unknown[] = [];
  hero.onMessage('PLAY_ANIMATION', (_, options) => speeds.push(options?.speed), speeds);
  const [id, row] = Object.entries(tables.ActiveSkillConfig).find(([, { valid }]) => valid)!;
  hero.setBaseProperty('attackSpeed', 150);
  hero.emitMessage('CAST_ACTIVE_SKILL', id);
  // The hero doesn't have the skill yet, so the cast must change nothing.
  expect(hero.state).toBe('idle');
  // The steps stand for levels 2, 3 and 4; level 4 still uses the attacks of level 3.
  for (const [level, effects] of [row.attackEffect2, row.attackEffect3, row.attackEffect3].entries()) {
    const message = level ? 'ON_ACTIVE_SKILL_LEVEL_CHANGED' : 'ON_ADD_ACTIVE_SKILL';
    hero.emitMessage(message, id, level + 2);
    hero.emitMessage('CAST_ACTIVE_SKILL', id);
    expect([hero.state, speeds.at(-1)]).toEqual(['active_skill', 1.5]);
    await seconds(3);
    // `splice(0)` also empties the record, so each level is checked by its own casts alone.
    expect(cast.splice(0)[0]).toBe(effects.split(/[|;]/)[0]);
  }
  // Ults attack by themselves, although their animations have the same events.
  hero.emitMessage('ON_ATTACK');
  expect(cast).toEqual([]);
});
