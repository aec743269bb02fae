/*
 * Runs fighters in a test battle and checks the messages they send, the states they reach and
 * where they stop. `startTestBattle` supplies the hero and helpers: `place` adds a fighter,
 * `seconds` lets battle time pass, and `until` waits for a condition up to a limit. The tests act
 * on a fighter directly, let time pass, then compare. Where the order of messages matters,
 * `listen` must be called before the actions to be recorded.
 */
import { expect, test } from 'vitest';
import { startTestBattle } from '../../../../test/help/testBattle';
import { CharacterState } from '../../../core/GameEnum';
import { Utils } from '../../../core/Utils';
import { CharacterConfig } from '../../../tables/battle/CharacterConfig';
import { SkillConfig } from '../../../tables/battle/SkillConfig';
import type { BattleBarrier } from '../../objects/BattleBarrier';
import type { FieldShape } from '../../types';
import type { Character } from '../Character';

const PLACE = { x: 600, y: 1300 };
/**
 * Leaves out messages such as `ON_HIT_COMPLETE`, so the end of a hit appears below as `ON_HIT_END`
 * alone.
 */
const WATCHED = /INTERRUPT|_OVER$|_START$|_END$|_FAILED$|_OUT$|DOWN|STAND|FLY|^ON_DEAD$|^ON_IDLE$/;

/** Records the messages of a role, without its AI. */
function listen(role: Character): string[] {
  role.aiComponent?.destroy();
  const messages: string[] = [];
  const emit = role.messages.emit.bind(role.messages);
  role.messages.emit = (name, ...args) => {
    // Recorded before it is passed on, so messages that listeners send in response come after
    // their cause.
    if (WATCHED.test(name)) messages.push(name);
    emit(name, ...args);
  };
  return messages;
}

test('states end with their motions, report interruptions, and refuse forbidden changes', async () => {
  const { place, seconds } = await startTestBattle();
  const enemy = await place('enemy_mask_boxing', PLACE);
  const messages = listen(enemy);
  // Empties the list as it returns it, so each check sees only the messages since the previous
  // one.
  const events = () => messages.splice(0);
  enemy.runToAimPostion({ x: 900, y: 1300 });
  enemy.run();
  // The second run is refused because the enemy already runs, and `move` reports that as a
  // failure.
  expect(events()).toEqual(['ON_RUN_START', 'ON_MOVE_FAILED']);
  enemy.beStiff(enemy, undefined, 1);
  expect(events()).toEqual(['ON_MOVE_INTERRUPT', 'ON_RUN_OVER']);
  await seconds(0.5);
  expect(events()).toEqual(['ON_HIT_END']);
  enemy.beStrikeFly();
  enemy.hp = 0;
  enemy.checkDead();
  expect([enemy.state, events()]).toEqual(['float', ['ON_BE_STRIKE_FLY']]);
  await seconds(0.7);
  expect([enemy.state, events()]).toEqual(['down', ['ON_FALL_DOWN', 'ON_HIT_DOWN']]);
  // It lies on the ground already, and doesn't fall again.
  enemy.checkDead();
  // Entering `dead` interrupts `down` first. Then `StateComponent` calls `onDead` directly,
  // without a death animation.
  expect([enemy.state, events()]).toEqual(['dead', ['ON_DOWN_INTERRUPT', 'ON_DEAD']]);
});

test("a fighter without health in a state that can't die, such as a dash, dies after it", async () => {
  const { hero } = await startTestBattle();
  hero.emitMessage('CHANGE_STATE', CharacterState.PURSUE, 100, Utils.getRightDir());
  hero.hp = 0;
  expect([hero.checkDead(), hero.state]).toEqual([true, 'pursue']);
  // Leaving the dash for idle lets `StateComponent` check for death again, which now succeeds.
  hero.idle();
  expect(hero.state).toBe('dead');
});

test('a motion that never reports its end is ended after a while', async () => {
  const { place, seconds } = await startTestBattle();
  const enemy = await place('enemy_mask_boxing', PLACE);
  enemy.beStiff(enemy, undefined, 1);
  // With its sprite inactive, the hit animation can't report its end, so the state must end by
  // other means.
  enemy.spriteNode.active = false;
  const messages = listen(enemy);
  await seconds(0.7);
  expect(messages).toEqual([]);
  await seconds(0.2);
  expect(messages).toEqual(['ON_HIT_END']);
});

/** One row per prefab. */
const FIGHTERS = Object.entries(CharacterConfig).filter(
  ([, { prefab, type }], place, all) =>
    type !== 'hero' && place === all.findIndex(([, other]) => other.prefab === prefab),
);

test.each(FIGHTERS)('%s returns to idle from every state by itself', async (id) => {
  const { hero, place, until } = await startTestBattle({ room: 1 });
  const one = await place(id, PLACE, { maxHp: 1e9 });
  // `begin` must enter the state at once; the return to idle may take up to `seconds`.
  const ends = async (state: CharacterState, begin: () => void, seconds: number) => {
    begin();
    expect(one.state).toBe(state);
    await until(() => one.state === CharacterState.IDLE, seconds);
  };
  await ends(CharacterState.HIT, () => one.beStiff(hero, undefined, 1), 2);
  await ends(CharacterState.FLOAT, () => one.beStrikeFly(), 4);
  for (const skill of Object.keys(SkillConfig).filter((skill) => skill.startsWith(`${id}_`)))
    await ends(CharacterState.SKILL, () => one.castSkill(skill, hero), 8);
  one.hp = 0;
  one.checkDead();
  await until(() => !one.isInited, 5);
});

/**
 * Stands in for a barrier at any height. It blocks circles whose centre lies strictly between
 * `from` and `to`, so with 600 and 700 a fighter may still stand at exactly 600.
 */
const wall = (from: number, to: number): BattleBarrier =>
  ({
    checkIsCollided: (shape: FieldShape) =>
      shape.shape === 'circle' && shape.circle.position.x > from && shape.circle.position.x < to,
  }) as unknown as BattleBarrier;

test("a fighter walks to its target, and stops at barriers and at the room's edges", async () => {
  const { rooms, place, seconds, until } = await startTestBattle();
  const enemy = await place('enemy_mask_boxing', PLACE, { walkVelocity: 200 });
  enemy.walkToAimPostion({ x: 500, y: 1300 });
  expect(enemy.dir.x).toBe(-1);
  await until(() => enemy.state === 'idle', 1);
  expect(Math.abs(enemy.node.x - 500)).toBeLessThan(2);

  const { battleBarrierList } = Utils.fieldMgr('BattleBarrierMgr')!;
  battleBarrierList.push(wall(600, 700));
  enemy.runToAimPostion({ x: 900, y: 1400 });
  await seconds(2);
  expect(enemy.node.x).toBeLessThanOrEqual(600);
  // Removes the wall, so that only the room's edge can stop the forced move.
  battleBarrierList.length = 0;

  enemy.forceMove(500, 5000, Utils.getRightDir(), true);
  await seconds(0.6);
  expect(enemy.node.x).toBe(rooms.getCharacterMaxX() - enemy.getBodyRadius());
});

test('knock-back on the ground slows down over its distance; in the air it keeps its speed', async () => {
  const { place, seconds } = await startTestBattle();
  const enemy = await place('enemy_mask_boxing', PLACE);
  enemy.beRepel(80, Utils.getRightDir());
  await seconds(1);
  // A knock-back of 80 from 600 should end near 680.
  expect(enemy.node.x).toBeGreaterThan(675);
  expect(enemy.node.x).toBeLessThan(690);
  enemy.setLogicPosition(600, 1300);
  enemy.beStrikeFly();
  enemy.beRepel(120, Utils.getLeftDir(), true);
  await seconds(0.3);
  // Half of the 120 is covered after 0.3 seconds, as at constant speed over 0.6 seconds. The rest
  // ends near 480.
  expect(enemy.node.x).toBeCloseTo(540, 0);
  await seconds(0.7);
  expect(enemy.node.x).toBeCloseTo(480, -1);
});
