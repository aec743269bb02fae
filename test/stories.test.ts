// Tests stories between fights and the animations of the stage map: all callbacks come, and no mask stays.
import { beforeEach, expect, test } from 'vitest';
import { CartoonStory } from '../src/activities/stories/CartoonStory';
import { AdventurePanel } from '../src/adventure/ui/AdventurePanel';
import { StageItem } from '../src/adventure/ui/StageItem';
import { Utils } from '../src/core/Utils';
import { director } from '../src/engine/director';
import { screen } from '../src/engine/screen';
import { TopMask } from '../src/ui/TopMask';
import { UiMgr } from '../src/ui/UiMgr';
import { endRun, passStage } from './help/testRun';
import { enter, start } from './start';

const SKIP = '跳过';
/**
 * Replaced by a new game before each test, and again for each save in the last test. Helpers
 * therefore look up models when called instead of keeping them.
 */
let play: Awaited<ReturnType<typeof start>>;
let calls: string[];

/**
 * Makes a callback that notes its name, so `calls` shows which callbacks came, how often and in
 * which order.
 */
const record = (what: string) => () => {
  calls.push(what);
};
/**
 * One count per `TopMask` in the tree. The expected [0] means that there is exactly one and that
 * nothing holds it any more.
 */
const masks = () => director.root.getAllBelow(TopMask).map(({ maskCount }) => maskCount);
const stories = () => Utils.getRootModel('StoryMgr')!;
const cartoon = () => director.root.getAllBelow(CartoonStory)[0];

beforeEach(async () => {
  calls = [];
  play = await start({ storage: { yinsi_agree: 'true' } });
  await enter(play, 'main');
});

test('a cartoon can be tapped through to its end, and skipped the second time', async () => {
  stories().playStory('story_1', record('ended'));
  // The cartoon counts as played as soon as it starts, not when it ends.
  expect(stories().getPlayTimes('story_1')).toBe(1);
  await play.until(() => cartoon()?.animState);
  expect(play.sees(SKIP)).toBe(false);
  // Taps the centre nine times. The check below still expects a single "ended", so surplus taps
  // must not repeat the callback.
  for (let tap = 0; tap < 9; tap++) await play.tap({ x: screen.width / 2, y: screen.height / 2 });
  await play.seconds(0.3);
  expect([calls, cartoon(), masks()]).toEqual([['ended'], undefined, [0]]);

  stories().playStory('story_1', record('skipped'));
  await play.until(() => cartoon()?.animState);
  await play.tap(SKIP);
  await play.seconds(0.3);
  expect([calls, cartoon(), masks()]).toEqual([['ended', 'skipped'], undefined, [0]]);
});

test('a dialog types out its text, continues with each tap, and ends after its last line', async () => {
  stories().playStory('guide_attack', record('ended'));
  const first = '哼哼！谁敢踩我的蘑菇地？';
  // The first character is enough to know that typing has begun, while the whole line must still
  // be absent.
  await play.until(() => play.sees('哼'));
  expect(play.sees(first)).toBe(false);
  // Allows 0.1 s per character, which is 1.2 s for the 12 characters of this line.
  await play.seconds(first.length * 0.1);
  expect(play.sees(first)).toBe(true);
  for (let line = 1; line <= 4; line++) {
    // The story may end only with the fourth tap, so no callback has come before any of the four.
    // The line number is included to show in a failure where it happened.
    expect([line, calls]).toEqual([line, []]);
    await play.tap(SKIP);
  }
  await play.seconds(0.5);
  // Unlike the cartoon above, this dialog leaves its play count at 0.
  expect([calls, masks(), stories().getPlayTimes('guide_attack')]).toEqual([['ended'], [0], 0]);
});

test("a missing story still calls its callbacks, and the screen isn't blocked", async () => {
  stories().playStory('nowhere', record('ended'), record('missing'));
  stories().playCartoonStory('Nowhere', false, record('loaded'), record('closed'));
  UiMgr.openPanel('ChapterDialogPanel', { dialogId: 'nobody', closeCallback: record('said') });
  await play.seconds(1.5);
  // Sorted, because the order of the callbacks doesn't matter. "ended" must be absent: for a
  // missing story, only the second callback is called.
  expect([calls.sort(), masks()]).toEqual([['closed', 'loaded', 'missing', 'said'], [0]]);
});

test('a first win unlocks the next stage on the map, and locked stages show their condition', async () => {
  const adventure = Utils.getRootModel('AdventureMgr')!;
  // Stores the win and its stars before opening the map, which has to show the result.
  const win = async (index: number) => {
    passStage(index);
    adventure.updateStageStarCount('main', index, [1, 1, 1]);
    endRun(index, { stageRecord: 3, starList: [1, 1] });
    UiMgr.openPanel('AdventurePanel');
    await play.until(() => play.find('AdventurePanel'));
    await play.seconds(0.5);
  };
  const stage = (index: number) => director.root.getAllBelow(StageItem).find(({ data }) => data?.stageIndex === index)!;
  // Distance from the middle of the screen, so 0 means that the map is centred on this stage.
  const height = (index: number) => Math.round(stage(index).node.toScreen().y - screen.height / 2);
  const leave = async () => {
    await play.tap('BtnClose');
    await play.seconds(0.5);
  };
  adventure.curr_stage = 3;
  Utils.getRootModel('GuideMgr')!.setFlag('can_battle', 1);
  await win(3);
  const { confetti, next } = director.root.getAllBelow(AdventurePanel)[0]!;
  // The map first shows stage 4 still locked, and the lock disappears during the following second.
  // Checking both moments proves that the unlocking is animated.
  expect([height(4), stage(4).lock.active]).toEqual([0, true]);
  expect([next.node.active, next.node.y]).toEqual([true, stage(4).node.y]);
  await play.seconds(1);
  expect([stage(4).lock.active, stage(4).lockMask.active, confetti.node.active]).toEqual([false, false, true]);
  await play.tap('毒池-1');
  await play.until(() => play.sees('通关森林-4后开放'));
  // The stage below is mostly covered by the info panel, but its top can still be tapped.
  await play.tap('森林-4');
  await play.seconds(1);
  await play.tap(stage(3).node.toScreen({ x: 0, y: 120 }));
  // Selecting another stage hides the marker of the next one.
  expect([stage(3).isSelected, next.node.active]).toEqual([true, false]);
  await leave();

  // Repeated win: the map shows the same stage, nothing new opens, and no star is lost.
  await win(1);
  expect([height(1), stage(4).lock.active, adventure.getStageStarCount('main', 1)]).toEqual([0, false, 3]);
});

test('the rewards of a stage and of its sweep are paid once, whenever the game is closed', async () => {
  // Looks up the models on each call, because every restart below creates new ones.
  const owned = () => [
    Utils.getRootModel('ItemMgr')!.getItemQuantity('stone_tech'),
    Utils.getRootModel('Economic')!.getResource('coin'),
  ];
  const claim = () => {
    const adventure = Utils.getRootModel('AdventureMgr')!;
    adventure.claimStageReward('main', 1);
    adventure.claimStageSweepingReward('main', 1);
  };
  const adventure = Utils.getRootModel('AdventureMgr')!;
  adventure.curr_stage = 2;
  adventure.updateStageStarCount('main', 1, [1, 1, 1]);
  adventure.setSweepingStartTime('main', 1, 1);
  await play.frames(3);
  // The amounts before claiming, against which every reopened game is measured.
  const [stones, coins] = owned();
  const { entries } = play.machine.host.store;
  claim();
  // Copies the storage right after the claim, before another frame runs. With the two copies
  // below, this covers closing the game 0, 1 or 2 frames after claiming.
  const saves = [{ ...entries }];
  for (let frame = 1; frame <= 2; frame++) {
    await play.frames(1);
    saves.push({ ...entries });
  }
  for (const storage of saves) {
    play = await start({ storage });
    await enter(play, 'main');
    // Claims again in the reopened game. If the save already holds the payment, this must add
    // nothing; if not, it must pay in full. Either way the total grows by 2 stones and 540 coins.
    claim();
    expect(owned()).toEqual([stones! + 2, coins! + 540]);
  }
});
