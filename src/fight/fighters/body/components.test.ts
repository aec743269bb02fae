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
const WATCHED = /INTERRUPT|_OVER$|_START$|_END$|_FAILED$|_OUT$|DOWN|STAND|FLY|^ON_DEAD$|^ON_IDLE$/;

/** Records the messages of a role, without its AI. */
function listen(role: Character): string[] {
  role.aiComponent?.destroy();
  const said: string[] = [];
  const emit = role.messages.emit.bind(role.messages);
  role.messages.emit = (name, ...args) => {
    if (WATCHED.test(name)) said.push(name);
    emit(name, ...args);
  };
  return said;
}

test('states end with their motions, say what was cut short, and refuse what the table forbids', async () => {
  const { place, seconds } = await startTestBattle();
  const foe = await place('enemy_mask_boxing', PLACE);
  const said = listen(foe);
  const heard = () => said.splice(0);
  foe.runToAimPostion({ x: 900, y: 1300 });
  foe.run();
  expect(heard()).toEqual(['ON_RUN_START', 'ON_MOVE_FAILED']);
  foe.beStiff(foe, undefined, 1);
  expect(heard()).toEqual(['ON_MOVE_INTERRUPT', 'ON_RUN_OVER']);
  await seconds(0.5);
  expect(heard()).toEqual(['ON_HIT_END']);
  foe.beStrikeFly();
  foe.hp = 0;
  foe.checkDead();
  expect([foe.state, heard()]).toEqual(['float', ['ON_BE_STRIKE_FLY']]);
  await seconds(0.7);
  expect([foe.state, heard()]).toEqual(['down', ['ON_FALL_DOWN', 'ON_HIT_DOWN']]);
  // It lies on the ground already, and doesn't fall again.
  foe.checkDead();
  expect([foe.state, heard()]).toEqual(['dead', ['ON_DOWN_INTERRUPT', 'ON_DEAD']]);
});

test('who has lost all his life in a state that knows no death dies when he stands again', async () => {
  const { hero } = await startTestBattle();
  hero.emitMessage('CHANGE_STATE', CharacterState.PURSUE, 100, Utils.getRightDir());
  hero.hp = 0;
  expect([hero.checkDead(), hero.state]).toEqual([true, 'pursue']);
  hero.idle();
  expect(hero.state).toBe('dead');
});

test('a motion that never reports its end holds nobody for ever', async () => {
  const { place, seconds } = await startTestBattle();
  const foe = await place('enemy_mask_boxing', PLACE);
  foe.beStiff(foe, undefined, 1);
  foe.spriteNode.active = false;
  const said = listen(foe);
  await seconds(0.7);
  expect(said).toEqual([]);
  await seconds(0.2);
  expect(said).toEqual(['ON_HIT_END']);
});

/** One row per prefab. */
const FIGHTERS = Object.entries(CharacterConfig).filter(
  ([, { prefab, type }], place, all) =>
    type !== 'hero' && place === all.findIndex(([, other]) => other.prefab === prefab),
);

test.each(FIGHTERS)('%s comes out of every state by itself', async (id) => {
  const { hero, place, until } = await startTestBattle({ room: 1 });
  const one = await place(id, PLACE, { maxHp: 1e9 });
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

const wall = (from: number, to: number): BattleBarrier =>
  ({
    checkIsCollided: (shape: FieldShape) =>
      shape.shape === 'circle' && shape.circle.position.x > from && shape.circle.position.x < to,
  }) as unknown as BattleBarrier;

test('walks to its aim, around nothing and through nothing, and stops at the edges of the room', async () => {
  const { rooms, place, seconds, until } = await startTestBattle();
  const foe = await place('enemy_mask_boxing', PLACE, { walkVelocity: 200 });
  foe.walkToAimPostion({ x: 500, y: 1300 });
  expect(foe.dir.x).toBe(-1);
  await until(() => foe.state === 'idle', 1);
  expect(Math.abs(foe.node.x - 500)).toBeLessThan(2);

  const { battleBarrierList } = Utils.fieldMgr('BattleBarrierMgr')!;
  battleBarrierList.push(wall(600, 700));
  foe.runToAimPostion({ x: 900, y: 1400 });
  await seconds(2);
  expect(foe.node.x).toBeLessThanOrEqual(600);
  battleBarrierList.length = 0;

  foe.forceMove(500, 5000, Utils.getRightDir(), true);
  await seconds(0.6);
  expect(foe.node.x).toBe(rooms.getCharacterMaxX() - foe.getBodyRadius());
});

test('a push on the ground slows down to its distance, and a flight keeps its speed', async () => {
  const { place, seconds } = await startTestBattle();
  const foe = await place('enemy_mask_boxing', PLACE);
  foe.beRepel(80, Utils.getRightDir());
  await seconds(1);
  expect(foe.node.x).toBeGreaterThan(675);
  expect(foe.node.x).toBeLessThan(690);
  foe.setLogicPosition(600, 1300);
  foe.beStrikeFly();
  foe.beRepel(120, Utils.getLeftDir(), true);
  await seconds(0.3);
  expect(foe.node.x).toBeCloseTo(540, 0);
  await seconds(0.7);
  expect(foe.node.x).toBeCloseTo(480, -1);
});
