// Closes the game at every place after the third fight. The next morning the player must see his offline earnings and
// what to do next.
import { expect, test } from 'vitest';
import { GuideMaskPanel } from '../src/activities/guide/GuideMaskPanel';
import { Utils } from '../src/core/Utils';
import { director } from '../src/engine/director';
import { UiMgr } from '../src/ui/UiMgr';
import type { Play } from './driver/Play';
import { Newcomer, type NewcomerHabits } from './players/Newcomer';
import { start } from './start';

/**
 * In seconds: ten hours, or 36000. The clock counts milliseconds, hence the factor 1000 where the
 * next morning starts.
 */
const NIGHT = 10 * 3600;
const CALENDAR = '签 到';
const GREETING = '离线奖励';
/** Minimum coins, compared to 600 from the third fight. */
const MIN_COINS = 300;
/** Frames between reaching a place and closing the game. */
const FRAMES_BEFORE_CLOSING = 10;

const isHome = () => director.scene === 'main' && !director.root.find('TransformScene');
const isTaught = () => Utils.getRootModel('GuideMgr')!.checkIsGuideNow();

/**
 * The conditions may hold at the same time, so one frame can count for several places. Each place
 * gets its own snapshot of the storage.
 */
const PLACES: Record<string, (play: Play) => unknown> = {
  'in the result of the fight': (play) => play.find('BattleSettlePanel'),
  'during the way home': () => director.root.find('TransformScene'),
  'on the map': () => isHome() && UiMgr.isUiOpened('AdventurePanel'),
  'in the village': () => isHome() && UiMgr.currOpenedUiList.size === 0,
  'in a lesson': () => isHome() && isTaught(),
};

/** Storage at each place where the game was closed. */
async function liveFirstEvening(habits: NewcomerHabits) {
  const play = await start();
  const saves = new Map<string, Record<string, string>>();
  const stays = new Map<string, number>();
  // Bound before it is replaced, because the replacement below still calls it to advance the game.
  const frame = play.machine.frame.bind(play.machine);
  // Looks at the places after each frame while the newcomer plays on. So one evening yields the
  // saves of all places, instead of one evening for each.
  play.machine.frame = async (seconds) => {
    await frame(seconds);
    // Until the third stage is won, no place counts, however often the player passes it.
    if (!Utils.getRootModel('AdventureMgr')?.isStagePassed('main', 3)) return;
    for (const [place, isThere] of Object.entries(PLACES)) {
      if (saves.has(place)) continue;
      // Counts frames in a row. Leaving the place resets it: after 9 frames there and one
      // elsewhere, the next visit starts at 1 again.
      stays.set(place, isThere(play) ? (stays.get(place) ?? 0) + 1 : 0);
      // A copy, so that what the game stores later doesn't change this snapshot.
      if (stays.get(place) === FRAMES_BEFORE_CLOSING) saves.set(place, { ...play.machine.host.store.entries });
    }
  };
  // Ends as soon as each place has its snapshot.
  await new Newcomer(play, habits).live(() => saves.size === Object.keys(PLACES).length);
  // The time is that of the end of the evening for all saves, so the places saved earlier get
  // slightly more than ten hours of absence.
  return { saves, now: play.machine.now() };
}

/** Whether the guide or a goal shows what to do. */
function isLedOn(play: Play): boolean {
  // An overlay alone isn't enough: its finger or cat must be showing. Otherwise the goal button
  // counts if one of its two looks is showing.
  const overlays = director.root.getAllBelow(GuideMaskPanel);
  const goal = play.find('BtnGrowAim');
  return (
    overlays.some(({ fingerNode, catNode }) => fingerNode.running || catNode.running) ||
    ['normal', 'complete'].some((look) => goal?.findDeep(look)?.running)
  );
}

test.each<[string, NewcomerHabits]>([
  ['has won all fights', {}],
  ['has lost a fight', { loses: new Set([2]) }],
])(
  'a player who %s gets offline earnings and sees what to do the next morning, wherever the game was closed',
  async (_, habits) => {
    const { saves, now } = await liveFirstEvening(habits);
    for (const [place, storage] of saves) {
      // A new game for each place, which knows the evening just from the snapshot.
      const play = await start({ storage, now: now + NIGHT * 1000 });
      await play.until(isHome, 30);
      await play.seconds(1);
      // The calendar may or may not appear. If it does, it's closed before the test looks for the
      // greeting.
      if (play.sees(CALENDAR)) await play.tap('BtnClose');
      await play.seconds(1);
      expect(play.sees(GREETING), `offline reward after closing the game ${place}`).toBe(true);
      const coins = () => Utils.getRootModel('Economic')!.getResource('coin');
      // Read after the game has started, so the difference leaves out coins that were credited
      // before the tap.
      const before = coins();
      await play.tap('领 取');
      await play.until(() => !play.sees(GREETING), 3);
      expect(coins() - before, `coins after closing the game ${place}`).toBeGreaterThan(MIN_COINS);
      // Waits up to 3 s, because the hint may appear some time after the greeting has gone.
      await play.until(() => isLedOn(play), 3, `sees what to do after closing the game ${place}`);
    }
  },
);
