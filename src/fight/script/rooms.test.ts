/*
 * Plays the 24 stages in turn with a hero who kills at once, and checks that the rooms finish in
 * the order of the room list. The set of played scripts is passed from stage to stage, so later
 * stages play mainly what is new.
 */
import { expect, test } from 'vitest';
import { pickCard, startTestBattle } from '../../../test/help/testBattle';
import { GlobalEvent } from '../../core/GlobalEvent';
import { findWaitingTrigger } from '../run/goals';

const STAGES = Array.from({ length: 24 }, (_, i) => i + 1);
/** Maximum step of a script, in seconds. */
const FRAME = 0.05;
/**
 * 12000 frames of 0.05 seconds, or 600 seconds of battle per stage. A room that never ends thus
 * fails the comparison of the lists instead of looping for ever.
 */
const MAX_FRAMES = 20 * 60 * 10;

/**
 * Enemies die at once, and the hero is put wherever a trigger waits for her. Rooms whose script was played before are
 * skipped.
 */
async function playStage(stage: number, played: Set<string>): Promise<void> {
  const { manager, rooms, hero, frames, get } = await startTestBattle({ stage, plays: true });
  const [first = '', ...others] = rooms.roomList;
  const isNew = (room: string) => {
    const script = get('ConfigMgr').getRoomConfig(room)!.defaultTrigger;
    // Set.add returns the set, which is truthy, so a new script is recorded and accepted in one
    // step.
    return !played.has(script) && played.add(script);
  };
  rooms.roomList = [first, ...others.filter(isNew)];
  const enemies = manager.node.get('EnemyMgr')!;
  const finished: string[] = [];
  GlobalEvent.on('ON_ROOM_FINISHED', (_type, _index, room) => finished.push(room), finished);
  for (let frame = 0; frame < MAX_FRAMES && !manager.isOver; frame++) {
    await frames(1, FRAME);
    // Loops over a copy, because enemies may leave the list as they die.
    for (const enemy of [...enemies.enemyList]) {
      if (enemy.state === 'come_out') enemy.idle();
      else if (!enemy.isDead()) enemy.receiveDamage(hero, { damage: 1e12 });
      if (!enemy.isDeadState()) enemy.checkDead();
    }
    const waiting = findWaitingTrigger(rooms);
    if (waiting) hero.setLogicPosition(waiting.node.x, waiting.logicPosY);
    pickCard();
  }
  expect(finished).toEqual(rooms.roomList);
}

test('every room of the 24 stages ends when its enemies are dead, and leads to the next', async () => {
  const played = new Set<string>();
  for (const stage of STAGES) await playStage(stage, played);
  expect(played.size).toBeGreaterThan(40);
});
