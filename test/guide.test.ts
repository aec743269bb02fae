// The guide must never block the player: if its target is missing or a tap has no effect, it ends at once or soon
// after.
import { beforeAll, beforeEach, expect, test } from 'vitest';
import { GuideMaskPanel } from '../src/activities/guide/GuideMaskPanel';
import { MainSceneCamera } from '../src/base/scene/camera/MainSceneCamera';
import { BattleResult, StageType } from '../src/core/GameEnum';
import { GlobalEvent } from '../src/core/GlobalEvent';
import { Utils } from '../src/core/Utils';
import { director } from '../src/engine/director';
import { UiMgr } from '../src/ui/UiMgr';
import { UiPanel } from '../src/ui/UiPanel';
import { isOnScreen } from './driver/onScreen';
import { beginLesson } from './guideStates';
import { enterStage } from './players/enterStage';
import { enter, start } from './start';

/**
 * Index of the building where the last part of the mining test works; `guideStates` uses the same
 * index for its mine.
 */
const MINE = '21';

/**
 * The tests share this one game and run in order, so the player's data and the guide's progress
 * carry over from test to test. `comeHome` and the restart test replace it, so read it when it's
 * needed rather than keeping a copy.
 */
let play: Awaited<ReturnType<typeof start>>;

/**
 * Starts a new game and walks into the village. Tests whose outcome depends on earlier progress,
 * such as what is already built or paid, call this again instead of relying on the game that the
 * previous test left behind.
 */
async function comeHome(): Promise<void> {
  play = await start({ storage: { yinsi_agree: 'true' } });
  await enter(play, 'main');
  GlobalEvent.emit('UI_MODULE_UNLOCK', 'growAim');
  GlobalEvent.emit('MANUAL_COLLECTION_BTN_UNLOCK');
}

beforeAll(comeHome);

// Closes the panels that the previous test left open and gives them a second to disappear. This
// doesn't reset the guide: a lesson that was running may go on until the test starts its own.
beforeEach(async () => {
  GlobalEvent.emit('HIDE_ALL_UI_PANEL');
  await play.seconds(1);
});

/**
 * Looked up on each call instead of being stored once, so that it also works after `comeHome` has
 * started another game.
 */
const guide = () => Utils.getRootModel('GuideMgr')!;
/**
 * Undefined while no mask panel is running. Polls therefore use `?.`, while a plain `!` is for
 * places where an earlier wait or check has made sure that the overlay is there.
 */
const overlay = () => director.root.getAllBelow(GuideMaskPanel).find(({ node }) => node.running);

/** Starts a step, ignoring its trigger and conditions. */
function begin(step: string): void {
  // This is the live row of the configuration, not a copy. Its three start fields are blanked just
  // for the assignment of `main_step`, which is what starts the step, and are put back right after
  // it so that later tests meet the real conditions.
  const row = guide().getGuideConfig(step)!;
  const { startConditions, triggerConditions, triggerEvents } = row;
  Object.assign(row, { startConditions: undefined, triggerConditions: undefined, triggerEvents: undefined });
  // A step that is still running has to be dropped first, so that the new one takes its place.
  guide().currGuideId = undefined;
  guide().main_step = step;
  Object.assign(row, { startConditions, triggerConditions, triggerEvents });
}

// `begin` ignores the trigger, so these steps start in the village although `guideStates` lists
// the open map as their normal surroundings.
test.each(['new_guide_start_battle_4_pre_2', 'new_guide_start_battle_4_pre_3'])(
  'in %s, a player who has closed the map is shown the way back to it',
  async (step) => {
    begin(step);
    // Comparing the id matters, because the overlay of an earlier step may still be running when
    // the poll starts.
    await play.until(() => overlay()?.guideId === step && overlay()?.fingerNode.running, 5);
    await play.seconds(0.5);
    // The centre of the mask is where the target lies, so this is a tap on whatever the finger
    // points at.
    await play.tap(overlay()!.mask.toScreen());
    await play.seconds(1);
    expect(play.find('AdventurePanel')).toBeDefined();
  },
);

test('the guide stops blocking the player if its target is missing or taps have no effect', async () => {
  // A missing overlay counts as not blocking. The mask can also stop while the overlay stays,
  // which is how the finger remains visible without holding up the player.
  const isBlocked = () => overlay()?.mask.running ?? false;
  // The target doesn't exist.
  begin('new_guide_claim_bless_4');
  await play.seconds(0.2);
  expect(isBlocked()).toBe(false);
  // The target exists but is locked; the finger stays.
  begin('new_guide_build_tech_1');
  await play.seconds(0.3);
  expect(isBlocked()).toBe(true);
  await play.tap(overlay()!.mask.toScreen());
  // The tap on the locked target changed nothing, so after these 3.5 s the mask must have gone
  // while the finger still shows the way.
  await play.seconds(3.5);
  expect([isBlocked(), overlay()?.fingerNode.running]).toEqual([false, true]);
  // The step waits for an event that doesn't come.
  begin('new_guide_start_work_1');
  await play.seconds(5);
  expect(isBlocked()).toBe(true);
  // The step still blocks after 5 s and must be gone after 9 s in all, so its time limit has to
  // lie between the two.
  await play.seconds(4);
  expect(overlay()).toBeUndefined();
});

test('while a step only shows something, the cat answers a tap by repeating her words', async () => {
  begin('new_guide_start_work_1');
  // The words appear letter by letter, and 1.5 s is long enough for the whole text. Its length
  // then serves as the measure: shorter right after the tap, because the text starts again, and
  // back to full length a second later.
  await play.seconds(1.5);
  const said = () => overlay()!.catTipTextLabel.text.length;
  const all = said();
  await play.tap({ x: 100, y: 100 });
  expect(said()).toBeLessThan(all);
  await play.seconds(1);
  // The id is checked too, since a tap that ended the step would also change the text.
  expect([said(), guide().currGuideId]).toEqual([all, 'new_guide_start_work_1']);
});

test("a player who can't pay for a step of the guide is told so, and the guide ends until he can", async () => {
  await comeHome();
  await beginLesson(play, 'new_guide_build_tech_2');
  // The coins are taken away after `beginLesson`, because that function hands out 300 of them by
  // default.
  Utils.getRootModel('Economic')!.setResource('coin', 0);
  await play.until(() => overlay()?.fingerNode.running, 5);
  await play.tap(overlay()!.mask.toScreen());
  await play.seconds(0.5);
  expect([play.sees('金币不足！'), guide().checkIsGuideNow(), overlay()]).toEqual([true, false, undefined]);
});

test('the first research is skipped if the player has spent the core, but not if he looks at a dearer one', async () => {
  await beginLesson(play, 'new_guide_tech_5');
  await play.until(() => overlay()?.fingerNode.running, 5);
  await play.seconds(0.5);
  // The position is taken before the first tap, while the list is certain to be visible.
  const dearer = UiMgr.getUIPanel('TechnologyUpgradePanel')!.findDeep('item_1')!.findDeep('mainButton')!.toScreen();
  // Two taps beside the target switch the mask off, so the third is the one that can reach the
  // dearer item. It opens the panel about missing items, and the lesson must survive that.
  for (let taps = 0; taps < 3; taps++) {
    await play.tap(dearer);
    await play.seconds(0.6);
  }
  expect([UiMgr.isUiOpened('ItemAccessPanel'), guide().currGuideId]).toEqual([true, 'new_guide_tech_5']);
  // The state of this lesson holds exactly one `stone_tech`, so this leaves none. Starting the
  // step again must then move straight on to `new_guide_tech_6`, within the assignment itself and
  // without waiting for a frame.
  Utils.getRootModel('ItemMgr')!.deductItem('stone_tech', 1);
  guide().currGuideId = undefined;
  guide().main_step = 'new_guide_tech_5';
  expect(guide().currGuideId).toBe('new_guide_tech_6');
});

test("the first tap shows the cat's whole text, the second continues", async () => {
  begin('new_guide_build_hero_1');
  // After 0.15 s the text is still being written. The first tap must complete it, which the check
  // for its last characters proves, and the second tap must move on to the next step.
  await play.seconds(0.15);
  await play.tap({ x: 100, y: 100 });
  expect([guide().currGuideId, play.sees('啦！')]).toEqual(['new_guide_build_hero_1', true]);
  await play.tap({ x: 100, y: 100 });
  expect(guide().main_step).toBe('new_guide_build_hero_2');
});

test('the finger hides while the side bar covers its target', async () => {
  begin('new_guide_claim_reward_4_pre');
  const isPointing = () => overlay()?.fingerNode.running;
  await play.until(isPointing, 3);
  await play.seconds(0.3);
  // Two taps beside the target remove the mask; otherwise it would swallow the tap on the side
  // bar's button.
  for (let taps = 0; taps < 2; taps++) await play.tap({ x: 300, y: 700 });
  await play.tap(play.find('side')!.find('bar/btn')!);
  await play.seconds(0.5);
  expect(isPointing()).toBe(false);
  // This tap lands beside the open bar and closes it, which uncovers the target again.
  await play.tap({ x: 300, y: 700 });
  await play.seconds(0.5);
  expect(isPointing()).toBe(true);
});

test('a player who upgrades the tree before the lesson about it is led on once all panels are closed', async () => {
  await beginLesson(play, 'new_guide_claim_bless_4');
  await play.until(() => guide().currGuideId === 'new_guide_claim_bless_4', 3);
  // Sets the level directly, as if the player had upgraded the tree on his own. That is the very
  // thing this lesson leads to, so the guide must go on to the hero's house instead of asking for
  // it again.
  Utils.getRootModel('NewUnitMgr')!.getUnit('0')!.setDataValue('level', 2);
  GlobalEvent.emit('HIDE_ALL_UI_PANEL');
  await play.until(() => guide().currGuideId === 'new_guide_build_hero_1', 3);
});

/**
 * The first two taps lie beside the target and make the mask let touches through. Without them the
 * drag would hit the mask and the map wouldn't move.
 */
async function moveMap(): Promise<void> {
  for (let taps = 0; taps < 2; taps++) await play.tap({ x: 30, y: 400 });
  await play.drag({ x: 360, y: 640 }, { x: 0, y: -500 });
}

// `leave` is what the player does in the middle of the lesson, and `next` is the step expected
// afterwards, the same one by default. Rows with an empty `leave` need nothing more, because the
// body closes all open panels anyway.
test.each<[what: string, step: string, leave: () => unknown, next?: string]>([
  ['closes the panel of a new house', 'new_guide_build_hero_3', () => {}],
  ['closes the panel of his goals', 'new_guide_claim_reward_2', () => {}],
  ['closes the map', 'new_guide_battle_again_3', () => {}],
  ["doesn't follow his goal", 'new_guide_upgrade_wood_room_1', () => {}, 'new_guide_upgrade_wood_room_3'],
  ['looks for coins', 'new_guide_build_hero_3', () => UiMgr.openPanel('ExchangeCoinPanel'), 'new_guide_build_hero_1'],
  ['follows a link', 'new_guide_hero_1', () => moveMap().then(() => GlobalEvent.emit('OPEN_PANEL_ADVENTURE'))],
  ['visits another building', 'new_guide_tech_1', () => GlobalEvent.emit('ON_CLICK_UNIT', '0')],
  ['moves the map away', 'new_guide_repair_tree_1', moveMap],
  ['has already closed his reward', 'new_guide_build_tech_1', () => begin('new_guide_claim_upgrade_wood_3')],
])('a player who %s during a lesson is led on', async (_, step, leave, next = step) => {
  await beginLesson(play, step);
  await play.until(() => guide().currGuideId === step && overlay(), 3);
  await play.seconds(1);
  await leave();
  await play.seconds(1);
  // Panels are closed one by one through their own `close`, as a player would do it. The guide's
  // own panel is left out, since the test is about whether the guide recovers by itself.
  for (const name of UiMgr.currOpenedUiList) {
    if (name !== 'GuideMaskPanel') UiMgr.getUIPanel(name)?.need(UiPanel).close();
  }
  await play.seconds(0.5);
  // Either sign will do: some steps begin with the cat's words before the finger appears.
  const isLed = () => overlay()?.fingerNode.running || overlay()?.catNode.running;
  await play.until(() => guide().currGuideId === next && isLed(), 6);
});

test("the map doesn't jump back to the guide's target while the player holds it", async () => {
  await beginLesson(play, 'new_guide_repair_tree_1');
  await play.until(() => overlay()?.fingerNode.running, 3);
  await play.seconds(1);
  // As in `moveMap`, two taps beside the target switch the mask off, so that the touch below
  // reaches the map.
  for (let taps = 0; taps < 2; taps++) await play.tap({ x: 30, y: 400 });
  const isPointing = () => overlay()?.fingerNode.running;
  // The touch is sent by hand in separate parts because it has to stay down for 6 s. The frame in
  // between lets the game see where it begins before it moves by 800 pixels.
  play.machine.touch('begin', { x: 360, y: 1000 }, 1);
  await play.frames(1);
  play.machine.touch('move', { x: 360, y: 200 }, 1);
  await play.seconds(6);
  // The finger stays hidden as long as the touch lasts, since its target has been moved away. It
  // may come back within 6 s of the release.
  expect(isPointing()).toBe(false);
  play.machine.touch('end', { x: 360, y: 200 }, 1);
  await play.until(isPointing, 6);
});

test.each([0, 0.4])(
  'a finger that only points lets the player move the map %s s after he has closed a panel',
  async (wait) => {
    await beginLesson(play, 'new_guide_build_ore_1');
    // Opens the panel of the hut, which isn't the target of this lesson, so the guide has a reason
    // to lead the player back.
    GlobalEvent.emit('ON_CLICK_UNIT', '2');
    await play.seconds(1.5);
    // Without a wait, the drag itself closes the panel.
    if (wait > 0) UiMgr.getUIPanel('UnitSmallDetailsPanel')!.need(UiPanel).close();
    await play.seconds(wait);
    await play.drag({ x: 360, y: 700 }, { x: 0, y: 400 }, 0.4);
    await play.seconds(2);
    // The target must be off the screen 2 s after the drag. If the guide had pulled the camera
    // back, it would be visible again.
    expect([play.find('UnitSmallDetailsPanel'), isOnScreen(overlay()!.mask.toScreen())]).toEqual([undefined, false]);
  },
);

test("a player who can't pay for the first hut may leave for a fight", async () => {
  await comeHome();
  await beginLesson(play, 'new_guide_build_wood_1');
  await play.until(() => overlay()?.fingerNode.running, 3);
  // Reduced after `beginLesson`, which would otherwise reset the coins to 300. The step after the
  // build button is reached even though the player can't pay.
  Utils.getRootModel('Economic')!.setResource('coin', 60);
  await play.seconds(0.5);
  await play.tap(overlay()!.mask.toScreen());
  await play.tap('建 造');
  await play.until(() => guide().main_step === 'new_guide_build_wood_3');
  UiMgr.getUIPanel('UnitSmallBuildPanel')!.need(UiPanel).close();
  await play.seconds(1);
  // This tap gets through only if the guide no longer holds a mask over the village.
  await play.tap('BtnAdventure');
  await play.until(() => play.find('AdventurePanel'), 2);
});

test("quick taps on a button all count, although the cat's words come between", async () => {
  await beginLesson(play, 'new_guide_tech_6');
  await play.until(() => overlay()?.fingerNode.running, 5);
  await play.seconds(0.5);
  // Kept from the start, because a player who taps quickly stays in one place even when the guide
  // moves on to another step.
  const at = overlay()!.mask.toScreen();
  const blessings = () => Utils.getRootModel('GrowAimMgr')!.getGrowAimProgress('bless_20');
  const before = blessings();
  for (let i = 0; i < 6; i++) {
    await play.tap(at);
    await play.seconds(0.1);
  }
  // Six taps 0.1 s apart give six blessings, although the guide has gone on to `new_guide_tech_7`
  // and its words meanwhile. So quick taps must neither be lost nor skip those words.
  expect([blessings() - before, guide().currGuideId]).toEqual([6, 'new_guide_tech_7']);
  // Slower taps go on.
  for (let i = 0; i < 2; i++) {
    await play.seconds(0.6);
    await play.tap(at);
  }
  expect(guide().currGuideId).not.toBe('new_guide_tech_7');
});

test('quick taps on an upgrade that closes its panel press nothing behind the next lesson', async () => {
  await beginLesson(play, 'new_guide_upgrade_wood_room_3');
  await play.until(() => overlay()?.fingerNode.running, 5);
  await play.seconds(0.5);
  // Two taps are enough for this upgrade, as `guideStates` says. The other eight land on the same
  // spot after the panel has closed, where they could press something in the village.
  const at = overlay()!.mask.toScreen();
  for (let i = 0; i < 10; i++) {
    await play.tap(at);
    await play.seconds(0.16);
  }
  // The open panel would show that a tap got through to the hut behind it. The running mask shows
  // that the next lesson has taken over.
  expect([play.find('UnitSmallDetailsPanel'), overlay()!.mask.running]).toEqual([undefined, true]);
});

test('after two taps beside the target the guide lets touches through, and the finger stays', async () => {
  begin('new_guide_build_tech_1');
  await play.until(() => overlay()?.mask.running, 3);
  await play.seconds(0.3);
  // The bag's button serves as a place beside the target. The first tap on it is swallowed, the
  // second switches the mask off, and the third opens the bag.
  const bag = play.find('背包')!.toScreen();
  await play.tap(bag);
  expect(overlay()!.mask.running).toBe(true);
  await play.tap(bag);
  await play.frames(2);
  expect([overlay()!.mask.running, overlay()!.fingerNode.running]).toEqual([false, true]);
  await play.tap(bag);
  await play.until(() => play.find('PlayerBagPanel'), 2);
});

test("a player who goes on tapping the house that he has opened gets through the cat's words", async () => {
  await beginLesson(play, 'new_guide_tech_1');
  await play.until(() => overlay()?.fingerNode.running, 5);
  await play.seconds(0.5);
  const at = overlay()!.mask.toScreen();
  // Fifteen taps at 0.2 s intervals take 3 s. They all go to the place of the house, and must
  // carry the guide through the words to the next target.
  for (let i = 0; i < 15; i++) {
    await play.tap(at);
    await play.seconds(0.2);
  }
  expect(guide().main_step).toBe('new_guide_tech_4');
});

test("the guide waits until the hero's panels have closed, and then points without the cat's text", async () => {
  await comeHome();
  await beginLesson(play, 'new_guide_hero_3');
  const items = Utils.getRootModel('ItemMgr')!;
  // Added after `beginLesson`, which sets the items of the lesson's state. They pay for the
  // upgrade that the next tap buys.
  items.addItem('coin', 5000);
  items.addItem('stone_tech', 9);
  await play.until(() => overlay()?.fingerNode.running, 3);
  await play.tap(overlay()!.mask.toScreen());
  await play.seconds(2);
  const isBusy = () => [guide().currGuideId, Boolean(play.find('HeroUpgradePanel'))];
  // The step is over, but its panel is still open, so the guide has to pause without a current
  // step.
  expect(isBusy()).toEqual([undefined, true]);
  // This event can start a lesson that is due, as the test with the open bag shows. Here it must
  // have no effect until the panels are closed.
  GlobalEvent.emit('COLLECT_RESOURCE_SUCCESS');
  expect(isBusy()).toEqual([undefined, true]);
  GlobalEvent.emit('HIDE_ALL_UI_PANEL');
  await play.until(() => guide().currGuideId === 'new_guide_battle_again_2', 2);

  await beginLesson(play, 'new_guide_equip_weapon_2');
  // Nine cores and stage 3 make `new_guide_auto_1` due as soon as the weapon is in place. The
  // guide still has to wait for the hero's panel to close.
  items.addItem('stone_tech', 9);
  Utils.getRootModel('AdventureMgr')!.curr_stage = 3;
  const heroes = Utils.getRootModel('HeroMgr')!;
  // Follows the finger until the weapon is equipped, however many taps that takes. The mask's
  // place is read anew for each tap, because the target changes.
  while (!heroes.getEquipEquipment('weapon')) {
    await play.until(() => overlay()?.fingerNode.running, 2);
    await play.tap(overlay()!.mask.toScreen());
    await play.seconds(0.6);
  }
  expect([guide().currGuideId, Boolean(play.find('HeroInfoPanel'))]).toEqual([undefined, true]);
  GlobalEvent.emit('HIDE_ALL_UI_PANEL');
  await play.until(() => guide().currGuideId === 'new_guide_auto_1' && overlay()?.catNode.running, 3);
  await play.seconds(0.5);
  // A single tap beside the target removes the cat's words and must leave the finger where it is.
  await play.tap({ x: 200, y: 300 });
  await play.frames(2);
  expect([overlay()!.catNode.running, overlay()!.fingerNode.running]).toEqual([false, true]);
});

test('the finger comes back after a link to another panel has closed everything, and the camera with it', async () => {
  // Moves the camera far from the building first, so that the last check can tell whether the
  // guide has brought it back.
  director.root.getAllBelow(MainSceneCamera)[0]!.setCameraPosition({ x: 0, y: -2000 });
  await beginLesson(play, 'new_guide_build_bird_1');
  await play.until(() => overlay()?.fingerNode.running);
  GlobalEvent.emit('HIDE_ALL_UI_PANEL');
  UiMgr.openPanel('ShopPanel');
  await play.seconds(1);
  expect(overlay()).toBeUndefined();
  GlobalEvent.emit('HIDE_ALL_UI_PANEL');
  await play.until(() => overlay()?.fingerNode.running, 3);
  await play.seconds(0.5);
  expect(isOnScreen(overlay()!.mask.toScreen())).toBe(true);
});

test('a lesson waits until the player has closed the open panel', async () => {
  guide().currGuideId = undefined;
  // Nothing is running and no condition is bypassed here, unlike in `begin`, so the step waits for
  // its trigger.
  guide().main_step = 'new_guide_popul_1';
  UiMgr.openPanel('PlayerBagPanel');
  await play.seconds(0.5);
  // A hut that auto-collects.
  GlobalEvent.emit('COLLECT_RESOURCE_SUCCESS');
  expect(guide().currGuideId).toBeUndefined();
  GlobalEvent.emit('HIDE_ALL_UI_PANEL');
  await play.seconds(0.5);
  // The same event as before, but now without an open panel, so this time it starts the lesson.
  GlobalEvent.emit('COLLECT_RESOURCE_SUCCESS');
  expect(guide().currGuideId).toBe('new_guide_popul_1');
});

test('the guide continues from where the player is, even if he came another way', async () => {
  // Taps whatever the finger points at until the guide leaves the step. A step that stops pointing
  // before it has ended fails here with its name in the message.
  const follow = async (step: string) => {
    while (guide().isCurrGuide(step)) {
      await play.until(() => overlay()?.fingerNode.running, 2, `${step} points at something`);
      await play.tap(overlay()!.mask.toScreen());
      await play.seconds(0.5);
    }
  };
  await beginLesson(play, 'new_guide_equip_weapon_2');
  // The player opens the weapon slot himself, so the guide has to continue from there instead of
  // pointing at a tap that is already done.
  await play.tap('HeroInfoPanel/room/weapon');
  await play.seconds(0.5);
  await follow('new_guide_equip_weapon_2');
  const heroes = Utils.getRootModel('HeroMgr')!;
  expect(heroes.getHeroData(heroes.curr_hero)!.equipments.weapon).toBeTruthy();

  // The miner is already at work, or has even finished.
  for (const seconds of [0, 3600]) {
    await beginLesson(play, 'new_guide_ore_2');
    const mines = Utils.getRootModel('MiningBuildMgr')!;
    mines.rewardMine(MINE);
    mines.startMining('pickaxe0', MINE);
    // With 0 the miner has just begun, and with 3600 an hour has passed and his work is over. Both
    // must lead to the same end of the lesson.
    await play.later(seconds);
    UiMgr.forceOpenPanel('UnitSmallDetailsOrePanel', { unitIndex: MINE });
    await play.seconds(0.5);
    await follow('new_guide_ore_2');
    // `beginLesson` replaces the whole flag list in each round, so flags aren't simply kept from
    // the round before.
    expect(guide().getFlag('guide_speedup')).toBe(1);
  }
});

test('a lesson interrupted by a fight starts again in the village', async () => {
  await comeHome();
  await beginLesson(play, 'new_guide_upgrade_wood_room_3');
  await play.tap('UnitSmallDetailsPanel/stand/frame/BtnClose');
  await play.seconds(0.5);
  // Closing the panel doesn't end the lesson. It's the fight that ends it and sets the guide back
  // to step 0 of the lesson, because the panel for step 3 won't be open on return.
  expect(guide().currGuideId).toBe('new_guide_upgrade_wood_room_3');
  await enterStage(play, 1);
  expect([guide().currGuideId, guide().main_step]).toEqual([undefined, 'new_guide_upgrade_wood_room_0']);
  await enter(play, 'battle');
  expect(overlay()).toBeUndefined();
});

test.each([
  ['new_guide_build_wood_2', 'new_guide_build_wood_1'],
  ['new_guide_build_tech_2', 'new_guide_build_tech_1'],
  ['new_guide_build_hero_3', 'new_guide_build_hero_1'],
  ['new_guide_build_bird_2', 'new_guide_build_bird_1'],
  ['new_guide_build_ore_2', 'new_guide_build_ore_1'],
])("a player who couldn't pay in %s, or built something else, is led back when he comes home", async (step, start) => {
  await comeHome();
  await beginLesson(play, step);
  await play.until(() => guide().currGuideId === step);
  // Building 3 isn't the target of any step in the table, so this stands for a player who builds
  // something else.
  GlobalEvent.emit('UNIT_BUILD_START', Utils.getRootModel('NewUnitMgr')!.getLogicUnit('3')!);
  expect(guide().main_step).not.toBe(step);
  // The event alone is enough for the guide to check where it stands, so the test doesn't need a
  // real fight.
  GlobalEvent.emit('SCENE_OPENED_main');
  expect(guide().main_step).toBe(start);
});

test.each(['new_guide_tech_1', 'new_guide_hero_1'])(
  '%s only starts again once the player is back from a fight',
  async (step) => {
    await comeHome();
    await beginLesson(play, step);
    await play.until(() => guide().currGuideId === step);
    GlobalEvent.emit('READY_TO_TRANSFORM_SCENE', 'battle');
    // Both steps are the first of their lessons, so the guide stops them but has no earlier step
    // to go back to.
    expect([guide().currGuideId, guide().main_step]).toEqual([undefined, step]);
    // The result of the fight arrives before the village is open, so it mustn't start the lesson
    // yet.
    GlobalEvent.emit('BACK_FROM_BATTLE', 2, StageType.MAIN, BattleResult.FAIL);
    expect([guide().currGuideId, guide().main_step]).toEqual([undefined, step]);
    GlobalEvent.emit('SCENE_OPENED_main');
    await play.until(() => guide().currGuideId === step, 1);
  },
);

test('a lesson that became due while the game was closed waits until the village is open', async () => {
  await comeHome();
  // He already has the cores that the previous step leads to, and has won the stages for the next one.
  Utils.getRootModel('ItemMgr')!.addItem('stone_tech', 9);
  Utils.getRootModel('AdventureMgr')!.curr_stage = 4;
  guide().setFlag('new_guide_battle', 1);
  guide().currGuideId = undefined;
  guide().setDataByKey('main_step', 'new_guide_core_1', true);
  // The restart below takes its storage from this game, so the progress has to be saved by the
  // time the game is hidden.
  play.machine.host.hide();
  await play.frames(2);
  play = await start({ storage: { ...play.machine.host.store.entries } });
  await play.until(() => {
    // Checked on each poll, so a lesson that starts for just a moment at login would be caught
    // too. The model may not exist that early, hence the `?.`.
    if (director.scene === 'login') expect(guide()?.currGuideId).toBeUndefined();
    return director.scene === 'main';
  }, 30);
  await play.until(() => guide().currGuideId === 'new_guide_auto_1', 10);
  await play.until(() => play.find('TechnologyUpgradePanel'), 3);
  expect(play.errors()).toEqual([]);
});

test('after a fight the map opens, but not if a lesson is waiting in the village', async () => {
  await comeHome();
  // Goes through a real change of scene to the fight and back, and returns whether the map is open
  // in the village. The wait for `TransformScene` keeps the exit from overlapping with the entry.
  const comeBack = async () => {
    Utils.loadSceneWithTransform('battle', 'battle', () => GlobalEvent.emit('START_BATTLE', 1, StageType.MAIN));
    await enter(play, 'battle');
    await play.until(() => !director.root.find('TransformScene'));
    Utils.getRootModel('StageMgr')!.clearStageTempData();
    GlobalEvent.emit('EXIT_BATTLE', 1, StageType.MAIN, BattleResult.FAIL);
    await play.until(() => director.scene === 'main');
    await play.frames(2);
    return Boolean(play.find('AdventurePanel'));
  };
  // With no step left to wait for, the map opens after the fight. With `new_guide_popul_1` pending
  // it must stay closed, so that the lesson can start instead.
  guide().main_step = '';
  expect(await comeBack()).toBe(true);
  guide().main_step = 'new_guide_popul_1';
  expect(await comeBack()).toBe(false);
  await play.until(() => guide().currGuideId === 'new_guide_popul_1', 5);
  // Without this flag the guide falls back to the lesson about the fight, which also keeps the map
  // closed and begins with its own first step.
  guide().setFlag('new_guide_battle', 0);
  expect(await comeBack()).toBe(false);
  await play.until(() => guide().currGuideId === 'new_guide_start_battle_4_pre_1', 5);
});
