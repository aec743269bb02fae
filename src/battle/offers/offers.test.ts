// What the cats of a run offer, and that the fight goes on whatever the player answers.
import { expect, test } from 'vitest';
import type { Hero } from '../../character/hero/Hero';
import { StageType } from '../../core/GameEnum';
import { GlobalEvent } from '../../core/GlobalEvent';
import { director } from '../../engine/director';
import { OfferPanel } from '../panels/OfferPanel';
import { startTestBattle } from '../testBattle';

/**
 * Starts a test battle, sets off a special event, answers its panel and checks that the fight runs
 * again. The helper logs three global events and counts the finished callbacks, and the test
 * compares both in one array. Rooms end by an emitted event, without a walk through them.
 */
const LENT = 'sword_EXDragonkiIler_1';

async function start() {
  const battle = await startTestBattle();
  const { manager, until, frames } = battle;
  const events = manager.node.get('SpecialEventMgr')!;
  const heard: string[] = [];
  for (const name of ['ENABLE_CTRL', 'DISABLE_CTRL', 'SPECIAL_EVENTS_END'] as const) {
    GlobalEvent.on(name, () => heard.push(name), heard);
  }
  let over = 0;
  /** Whether it stands still now. */
  const meet = (eventId: string) => {
    // The pause is read as soon as the emit returns, so the event must stop the battle at once,
    // not a frame later.
    GlobalEvent.emit('START_SPECIAL_EVENT', eventId, () => over++);
    return manager.isPause;
  };
  const panel = () => director.root.getAllBelow(OfferPanel).find(({ node }) => node.running);
  /** It has come, and is answered. */
  const answer = async (how: (panel: OfferPanel) => void) => {
    await until(panel);
    how(panel()!);
    await until(() => !manager.isPause);
    await frames(1);
  };
  // Only the last two events are compared, whatever was heard before them.
  const state = () => [manager.isPause, heard.at(-2), heard.at(-1), over];
  return { ...battle, events, heard, meet, answer, state };
}

test('a weapon is lent for some rooms, and the hero has his own again', async () => {
  const { hero, events, meet, answer, state, rooms } = await start();
  const held = () => (hero as Hero).weapon?.id;
  expect(meet('WeaponTrial_free')).toBe(true);
  await answer((panel) => panel.onPressedConfirm());
  expect(state()).toEqual([false, 'ENABLE_CTRL', 'SPECIAL_EVENTS_END', 1]);
  const finishRoom = () => {
    GlobalEvent.emit('ON_ROOM_FINISHED', StageType.MAIN, 1, rooms.currRoomId);
    return held();
  };
  // The entries are evaluated from left to right: the lent sword is there before a room ends and
  // after the first and second, and gone after the third.
  expect([held(), finishRoom(), finishRoom(), finishRoom()]).toEqual([LENT, LENT, LENT, undefined]);
  expect(events.data.experienceData).toBeUndefined();
});
