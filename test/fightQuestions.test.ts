// Tests the questions during a fight: each is answered once, and nothing stays blocked.

import { beforeEach, expect, test, vi } from 'vitest';
import { BtnStageReward } from '../src/adventure/ui/BtnStageReward';
import { StageItem } from '../src/adventure/ui/StageItem';
import { GlobalEvent } from '../src/core/GlobalEvent';
import { Utils } from '../src/core/Utils';
import type { OpenParams } from '../src/core/ui';
import { director } from '../src/engine/director';
import { host } from '../src/engine/host/host';
import { nodeAt } from '../src/engine/input';
import { Button } from '../src/engine/widgets/Button';
import { BattleTcoItem } from '../src/fight/panels/BattleTcoItem';
import { SkillTcoItem } from '../src/fight/panels/SkillTcoItem';
import type { PhoneAnswers } from '../src/platform/pretend/PhoneAnswers';
import { TopMask } from '../src/ui/TopMask';
import { UiMgr } from '../src/ui/UiMgr';
import type { Play } from './driver/Play';
import { enter, start } from './start';

/**
 * Starts the whole game for a simulated player, opens an offer, taps through it and compares what
 * came out: callbacks, videos, currency and stars. `play` is the running game and `calls` the log
 * of callbacks, which starts empty before each test. A test first starts the game, with `begin` or
 * by hand, because `open`, `masks` and the managers all work on that running game. Waits in game
 * time stand between the steps, so that panels, videos and rewards can finish before the next tap
 * or check.
 */
let play: Play;
let calls: string[];

/**
 * `rewardVideo` is one answer for the videos or a list used up in order: with `['error',
 * 'finish']` the first video fails and the second one pays.
 */
async function begin(rewardVideo: PhoneAnswers['rewardVideo'] = 'finish') {
  play = await start({ storage: { yinsi_agree: 'true' }, answers: { rewardVideo } });
  await enter(play, 'main');
}

/**
 * Returns a callback instead of logging at once, so `calls` shows when and how often the game
 * really called it. An entry that appears twice means that an offer was answered twice.
 */
const record = (what: string) => () => {
  calls.push(what);
};

/**
 * The panel's name is also the name of its node, which is how the wait finds it. The further 1.3 s
 * are needed because a panel that has just appeared ignores taps for a moment; a test below checks
 * exactly that.
 */
async function open(name: string, params: OpenParams) {
  UiMgr.openPanel(name, params);
  await play.until(() => play.find(name));
  await play.seconds(1.3);
}

/**
 * One count per mask in the scene. `[0]` therefore means that there is a single mask and nothing
 * holds it any more.
 */
const masks = () => director.root.getAllBelow(TopMask).map(({ maskCount }) => maskCount);

beforeEach(() => {
  calls = [];
});

test("the hero's upgrades open in large when their row or the text below it is tapped, but not during the fight", async () => {
  play = await start({ storage: { yinsi_agree: 'true' } });
  await enter(play, 'main');
  Utils.loadSceneWithTransform('battle', 'battle', () => GlobalEvent.emit('START_BATTLE', 1, 'main', 0));
  await play.until(() => director.scene === 'battle', 20);
  await play.seconds(3);
  // The list needs at least one upgrade, or there would be no row to tap.
  for (const id of ['tco_skill_AttackUp', 'tco_skill_HealthUp']) Utils.getRootModel('TCOMgr')!.addTcoItem(id, 1);
  await play.seconds(0.2);
  // During the fight, a tap on the row must reach something outside the list. If nothing at all
  // lay there, the result would be `undefined`, and the check would fail too.
  expect(nodeAt(play.find('TcoChosenItem')!.toScreen())?.isBelow(play.find('BattleTcoList')!)).toBe(false);
  // With the choice of upgrades open, the same list has to react to taps.
  await open('BattleTcoPanel', { choices: [{ id: 'tco_skill_DefenceUp' }] });
  for (const what of ['TcoChosenItem', '当前持有能力', 'showListBtn']) {
    await play.tap(what);
    const large = await play.until(() => play.find('BattleTcoListPanel'));
    await play.seconds(1);
    await play.tap(large.findDeep('BtnClose')!);
    // Waits until the large list is gone and the small one is back, since the next round taps the
    // small one.
    await play.until(() => !large.running && play.find('TcoChosenItem'));
  }
});

test("new cards for a video, then a pick: the upgrade works before the fight continues, and the screen isn't blocked", async () => {
  await begin(['error', 'finish']);
  const upgrades = Utils.getRootModel('TCOMgr')!;
  GlobalEvent.emit('START_TCO', undefined, record('continues'));
  // Logs the chosen upgrade in the same array as the callback, so that the check below also covers
  // their order.
  GlobalEvent.on('ON_TCO_ITEM_CHOSEN', (id) => calls.push(id), calls);
  await play.until(() => play.find('BattleTcoPanel'));
  await play.seconds(1.3);
  // The first video fails, and the same cards can still be picked.
  await play.tap('换一批');
  await play.seconds(1);
  await play.tap('换一批');
  await play.seconds(2.5);
  // Looked up only after the second video, because the new cards may differ from the ones offered
  // before.
  const card = play.find('BattleTcoItem')!;
  const { tcoId } = card.need(BattleTcoItem);
  await play.tap(card);
  await play.seconds(1.2);
  // The upgrade comes first, then the fight continues, and each happens once. Level 1 confirms
  // that the upgrade was added a single time.
  expect(calls).toEqual([tcoId, 'continues']);
  expect([upgrades.getTcoLevel(tcoId), masks()]).toEqual([1, [0]]);
});

test("the note below the button brings new cards, too, and a rare card's crown belongs to the card", async () => {
  await begin();
  GlobalEvent.emit('START_TCO', undefined, record('continues'));
  await play.until(() => play.find('BattleTcoPanel'));
  await play.tap('一定包含稀有能力');
  // Several cards may exist, some still invisible. Only a visible one whose first rare effect is
  // active will do.
  const rare = await play.until(() =>
    director.root
      .getAllBelow(BattleTcoItem)
      .find(({ node, rareEffects }) => node.opacity > 0 && rareEffects[0]!.active),
  );
  await play.seconds(0.6);
  // Taps 250 units away from the card's origin, on the crown instead of the middle. The pick must
  // count all the same.
  await play.tap(rare.node.toScreen({ x: 0, y: 250 }));
  await play.seconds(1.5);
  expect(calls).toEqual(['continues']);
});

test('while a video for new cards is loading, no card can start another video', async () => {
  // The first video keeps loading for a while and is then cancelled, which leaves the old cards in
  // place.
  await begin(['wait', 'wait', 'cancel']);
  await open('SkillTcoPanel', {
    choices: ['act_skill_MeteoriteRain', 'act_skill_BoneNail'],
    canRefresh: true,
    closeCallback: record('continues'),
  });
  // Relies on the order of the cards: the first one needs a video, the second is free.
  const [forVideo, free] = director.root.getAllBelow(SkillTcoItem);
  await play.tap('换一批');
  // The tap has to fail with an error that names `VideoWait`, the node in the way while the video
  // loads. If it reached the card, a second video could start.
  await expect(play.tap(forVideo!.node)).rejects.toThrow('VideoWait');
  await play.seconds(2);
  await play.tap(free!.node);
  await play.seconds(1.2);
  expect(calls).toEqual(['continues']);
});

test.each([
  ['BattleTcoPanel', { choices: ['tco_skill_DefenceUp', 'tco_skill_FireDamageUp'].map((id) => ({ id })) }],
  ['SkillTcoPanel', { choices: ['act_skill_BoneNail', 'act_skill_MeteoriteRain'] }],
  ['SpecialEventsDialog', { choices: [{ id: 'coin', quantity: 10 }], needWatchVideo: 1, videoPosition: 'test' }],
])('a card of %s that needs a video is given after it, wherever it was tapped', async (panel, params) => {
  await begin();
  const videos = () => Utils.getRootModel('ExtraRewardMgr')!.video_total_times;
  // Both rounds run in the same game, so videos are counted as a difference and the panel is
  // opened afresh each time.
  for (const where of ['card', 'mark']) {
    const before = videos();
    await open(panel, { ...params, closeCallback: record(where) });
    // The mark is the nearest button at or above the video label. The card is the next button
    // further up, found by starting from the mark's parent.
    const mark = play.find('看视频')!.pathToRoot.find((node) => node.get(Button))!;
    await play.tap(where === 'mark' ? mark : mark.parent!.pathToRoot.find((node) => node.get(Button))!);
    await play.seconds(3);
    // `splice(0)` returns the log and empties it for the second round. One video and one callback
    // show that a tap on the mark, which lies inside the card, isn't handled by both buttons.
    expect([videos() - before, calls.splice(0)]).toEqual([1, [where]]);
  }
});

test.each<[what: string, panel: string, offer: () => void]>([
  ['an upgrade', 'BattleTcoPanel', () => GlobalEvent.emit('START_TCO', undefined, () => {})],
  ['a gift', 'SpecialEventsDialog', () => Utils.fieldMgr('SpecialEventMgr')!.startSpecialEvent('luckyChose')],
  ['a revival', 'BattleRevivePanel', () => Utils.fieldMgr('RoomMgr')!.hero!.dead()],
])("taps meant for the fight don't answer the offer of %s, and the next tap does", async (_, name, offer) => {
  // A player who is tapping quickly to attack must not accept or pay for an offer that suddenly
  // appears under the finger.
  await begin();
  Utils.getRootModel('GuideMgr')!.setFlag('can_battle', 1);
  Utils.getRootModel('AdventureMgr')!.startBattle('main', 1);
  await play.until(() => Utils.fieldMgr('RoomMgr')?.state === 'running', 30);
  // The left thumb rests on the stick all the time.
  play.machine.touch('begin', { x: 200, y: 350 }, 2);
  await play.frames(1);
  offer();
  const panel = await play.until(() => play.find(name));
  // Taps where the panel's first running button is, looked up anew each time because the panel may
  // still be moving or building up.
  const attack = () =>
    play.tap(
      panel
        .getAllBelow(Button)
        .find(({ node }) => node.running)!
        .node.toScreen(),
    );
  for (let tap = 0; tap < 4; tap++) {
    await attack();
    await play.frames(2);
  }
  await play.seconds(0.2);
  // After four quick taps the offer must still be open, and no video may have started.
  expect([UiMgr.isUiOpened(name), Utils.getRootModel('ExtraRewardMgr')!.video_total_times]).toEqual([true, 0]);
  await attack();
  await play.until(() => !UiMgr.isUiOpened(name), 3);
});

test('cards whose pictures come late can only be picked once the player has seen them', async () => {
  await begin();
  // As long as `canShow` returns false, the pictures count as not ready, although the panel is
  // already open.
  const canShow = vi.spyOn(host(), 'canShow').mockReturnValue(false);
  UiMgr.openPanel('SkillTcoPanel', { choices: ['act_skill_BoneNail'], closeCallback: record('continues') });
  await play.seconds(1);
  canShow.mockReturnValue(true);
  // Sends raw touches to a fixed point where the only card appears, so it works even before there
  // is a card to find.
  const quickTap = async () => {
    play.machine.touch('begin', { x: 360, y: 640 }, 1);
    play.machine.touch('end', { x: 360, y: 640 }, 1);
    await play.seconds(0.1);
  };
  // Five taps in about half a second, right after the pictures become ready. None of them may pick
  // the card; after one more second, a single tap does.
  for (let tap = 0; tap < 5; tap++) await quickTap();
  await play.seconds(1);
  expect(calls).toEqual([]);
  await quickTap();
  await play.seconds(1);
  expect(calls).toEqual(['continues']);
});

test("an offer without cards doesn't hold up the fight", async () => {
  await begin();
  // Without a card there is nothing to tap, so the panel has to call back by itself and release
  // the mask.
  await open('SkillTcoPanel', { choices: [], closeCallback: record('continues') });
  expect([calls, masks()]).toEqual([['continues'], [0]]);
});

test('after a failed video the time for a revival continues, and a double tap pays for it once', async () => {
  await begin(['cancel', 'finish']);
  // 100 gems would pay for two revivals. A double charge would therefore show up as 100 instead of
  // 50.
  Utils.getRootModel('ItemMgr')!.addItem('gem', 100);
  const gems = () => Utils.getRootModel('Economic')!.getResource('gem');
  const before = gems();
  const answers = { reviveCallback: record('revived'), giveUpCallback: record('given up') };
  await open('BattleRevivePanel', answers);
  await play.tap('免费复活');
  await play.seconds(1);
  // The cancelled video neither revives the hero nor gives up, and the offer is still there.
  expect([calls, play.sees('复活')]).toEqual([[], true]);
  const pay = play.find('50')!;
  // Both taps start together, before the first can close the panel.
  await Promise.all([play.tap(pay), play.tap(pay)]);
  // Longer than the whole countdown, which runs out in less time below. A countdown still running
  // after the revival would add 'given up' to the log.
  await play.seconds(8);
  expect([calls, before - gems()]).toEqual([['revived'], 50]);

  // This time nobody taps, so the time runs out and the offer gives up by itself.
  await open('BattleRevivePanel', answers);
  await play.seconds(6);
  expect(calls).toEqual(['revived', 'given up']);
});

test('the result shows the stars from the left, and a video pays thirty times the coins', async () => {
  await begin();
  const coins = () => Utils.getRootModel('Economic')!.getResource('coin');
  const before = coins();
  await open('BattleSettlePanel', {
    result: 1,
    starList: [1, 0, 1],
    starConditions: ['a', 'b', 'c'],
    dropItemList: [{ id: 'coin', quantity: 10 }],
    closeCallback: record('left'),
  });
  await play.seconds(1);
  const stars = play
    .find('BattleSettlePanel')!
    .findDeep('banner')!
    .children.filter(({ name }) => name === 'star');
  // Conditions 1 and 3 are met, which makes two stars. They fill the first two places, not places
  // 1 and 3.
  expect(stars.map((star) => star.find('yellow')!.active)).toEqual([true, true, false]);
  await play.tap('结束');
  await play.seconds(0.5);
  await play.tap('收 下');
  await play.until(() => play.find('CommonRewardPanel'));
  await play.seconds(0.5);
  // 10 coins times 30 are 300. The callback must wait until the reward panel is confirmed too.
  expect([coins() - before, calls]).toEqual([300, []]);
  await play.tap('确定');
  await play.seconds(1);
  expect(calls).toEqual(['left']);
});

test('a won stage pays its reward and an extra one for a video, and the map shows how many rewards are left', async () => {
  await begin();
  const adventure = Utils.getRootModel('AdventureMgr')!;
  const stones = () => Utils.getRootModel('ItemMgr')!.getItemQuantity('stone_tech');
  const before = stones();
  // Being at stage 2 means that stage 1 is won, so exactly one reward is waiting.
  adventure.curr_stage = 2;
  await open('AdventurePanel', {});
  const left = () => play.find('BtnStageReward')!.need(BtnStageReward);
  expect([left().countLabel.text, left().countNode.active]).toEqual(['1', true]);
  await play.tap('BtnStageReward');
  await play.seconds(0.5);
  // The reward of a stage not yet won only shows a hint and pays nothing.
  await play.tap('未通关');
  await play.until(() => play.sees('尚未通关关卡'), 1);
  await play.tap('领 取');
  await play.seconds(0.5);
  expect(stones() - before).toBe(2);
  await play.tap('确定');
  // The offer of a double reward opens by itself.
  await play.until(() => play.find('DoubleRewardPanel'));
  await play.seconds(0.5);
  await play.tap('领 取');
  await play.seconds(1);
  // 2 stones from the reward and 10 more for the video make 12. With no reward left, the count
  // disappears.
  expect([stones() - before, left().countNode.active]).toEqual([12, false]);
});

test('a stage with three stars can be swept for stamina, also while the game is closed, and pays once', async () => {
  await begin();
  const stamina = Utils.getRootModel('Energy')!;
  const adventure = Utils.getRootModel('AdventureMgr')!;
  await open('AdventurePanel', {});
  adventure.updateStageStarCount('main', 1, [1, 1]);
  // The lowest part of the stage; the whole stage is one button.
  await play.tap(play.find('stage_1')!.find('power')!);
  await play.seconds(1);
  // Two stars are not enough to sweep a stage.
  await play.tap('扫 荡');
  expect([stamina.energy, play.find('ChapterSweepConfirmPanel')]).toEqual([40, undefined]);
  adventure.updateStageStarCount('main', 1, [1, 1, 1]);
  GlobalEvent.emit('ON_GAME_SHOW');
  await play.tap('扫 荡');
  await play.seconds(0.5);
  // Without stamina, the game offers some first; the question stays open behind.
  stamina.decreaseEnergy(40);
  await play.tap('确定');
  await play.seconds(0.5);
  await play.tap(play.find('ExchangeEnergyPanel')!.findDeep('BtnClose')!);
  await play.seconds(0.5);
  stamina.addEnergy(40);
  await play.tap('确定');
  await play.seconds(0.5);
  // Of 40 stamina, 35 are left: the sweep costs 5, and the earlier attempt without stamina cost
  // nothing.
  expect([stamina.energy, play.sees('立即完成')]).toEqual([35, true]);
  const hasMark = () => play.find('stage_1')!.need(StageItem).sweptMark.active;
  await play.seconds(1);
  expect(hasMark()).toBe(false);
  // Claiming too early gives nothing, and the sweep goes on.
  expect(adventure.claimStageSweepingReward('main', 1)).toBe(undefined);
  // Lets time pass as if the game were closed; the event after it tells the game that it is
  // visible again.
  await play.later(600);
  GlobalEvent.emit('ON_GAME_SHOW');
  await play.seconds(1);
  expect(hasMark()).toBe(true);
  await play.tap('领取奖励');
  await play.until(() => play.find('CommonRewardPanel'));
  await play.seconds(1);
  expect(hasMark()).toBe(false);
  // A start time of 0 means that no sweep is running. The triple reward can't be claimed on top of
  // the normal one.
  expect(adventure.getStageStartSweepingTime('main', 1)).toBe(0);
  expect(adventure.claimStageSweeping3XReward('main', 1)).toBe(undefined);
});
