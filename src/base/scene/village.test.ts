// The village as players use it: the whole game from the login on, without rendering.
import { expect, it, onTestFinished, vi } from 'vitest';
import type { Play } from '../../../test/driver/Play';
import { enter, start } from '../../../test/start';
import { UnitState } from '../../core/GameEnum';
import { GlobalEvent } from '../../core/GlobalEvent';
import { Utils } from '../../core/Utils';
import { director } from '../../engine/director';
import type { Node } from '../../engine/node';
import { screen } from '../../engine/screen';
import { namedTables } from '../../tables';
import { UiMgr } from '../../ui/UiMgr';
import { UnitSmallDetailsPanel } from '../panels/UnitSmallDetailsPanel';
import { BeatClothes } from './events/BeatClothes';
import { EnergyTime } from './hud/EnergyTime';
import { SceneRoomMgr } from './SceneRoomMgr';
import type { Unit } from './view/Unit';

/**
 * Number of rows in the room's table. The tests compare it with the number of units, because each
 * row must get exactly one.
 */
const PLACES = Object.keys(namedTables.room_1_unit_config).length;

/**
 * Index of a woodcutter's hut. Its round takes 5 seconds and pays 5 coins at level 1, and several
 * tests below count on both numbers.
 */
const HUT = '2';

/**
 * This and the next helpers look things up on each call, because each test starts a game of its
 * own and a stored object would belong to an earlier one.
 */
const village = () => Utils.getRootModel('NewUnitMgr')!;
const coins = () => Utils.getRootModel('ItemMgr')!.getItemQuantity('coin');
const unitAt = (index: string): Unit => director.root.getAllBelow(SceneRoomMgr)[0]!.units.get(index)!;
const eye = () => director.root.find('MainSceneCamera')!;
const area = (index: string): Node => unitAt(index).node.find('InputArea')!;

async function startVillage(): Promise<Play> {
  const play = await start({ storage: { yinsi_agree: 'true' } });
  await enter(play, 'main');
  return play;
}

/** Adds a finished building; its first round starts now. */
async function stand(play: Play, index: string, level = 1): Promise<void> {
  const building = village().getLogicUnit(index)!;
  // Skips the conditions for unlocking, so that a test can use any building without playing up to
  // it.
  building.unlock();
  village().updateUnit(index, { unit_id: building.getUnitId(), level, state: UnitState.idle });
  Utils.getRootModel('UnitCollectMgr')!.checkAddCollectItem(building);
  // Makes the buildings update. The two frames after it let the view catch up before the test
  // looks at it.
  GlobalEvent.emit('UPDATE_ECONOMIC_VALUE');
  await play.frames(2);
}

it('the village sends its start events in order after each scene change', async () => {
  const events: string[] = [];
  const play = await start({ storage: { yinsi_agree: 'true' } });
  const order = [
    'SCENE_OPENED_main',
    'MAIN_SCENE_OPEN_OVER',
    'AFTER_MAIN_SCENE_OPEN',
    'CHECK_ACTIVITY_AUTO_OPEN',
    'CHECK_ONFFLINE_REWARD',
  ];
  // The listeners must be in place before `enter`, or the events of the first scene change would
  // be missed.
  for (const name of order) GlobalEvent.onText(name, () => events.push(name), events);
  await enter(play, 'main');
  expect(events).toEqual(order);
  expect(director.root.getAllBelow(SceneRoomMgr)[0]!.units.size).toBe(PLACES);
  Utils.loadSceneWithTransform('main', 'main');
  // Five events from the first scene change plus five from the second. The comparison below skips
  // the first five, so it sees the second change alone.
  await play.until(() => events.length === 2 * order.length, 10);
  expect(events.slice(order.length)).toEqual(order);
});

it('a tapped hut pays once for each round, and not before its end', async () => {
  const play = await startVillage();
  await stand(play, HUT);
  await play.seconds(3);
  // After 3 of the 5 seconds there must be no bubble yet. The wait below then gives it up to 5
  // more seconds to appear.
  expect(unitAt(HUT).tips.node.find('tipCollect')).toBeUndefined();
  await play.until(() => unitAt(HUT).tips.node.find('tipCollect'), 5);
  const before = coins();
  unitAt(HUT).onClickUnit();
  // The second call comes in the same frame, when the round is already paid. It must neither pay
  // again nor fall through to opening the panel, which is checked half a second later.
  unitAt(HUT).onClickUnit();
  expect(coins()).toBe(before + 5);
  await play.seconds(0.5);
  expect(UiMgr.isUiOpened('UnitSmallDetailsPanel')).toBe(false);
  expect(unitAt(HUT).tips.node.find('tipCollect')).toBeUndefined();
  // One payment shows one `gain`, so a second one would reveal a hidden double payment.
  expect(unitAt(HUT).tips.node.children.filter(({ name }) => name === 'gain')).toHaveLength(1);
  await play.until(() => unitAt(HUT).tips.node.find('tipCollect'), 8);
  // The tap may land on the house or on its bubble.
  await play.tap(area(HUT).toScreen({ x: 0, y: 50 }));
  // Two rounds of 5 coins, although the first was collected with two clicks.
  expect(coins()).toBe(before + 10);
});

it.each([
  ['a woodcutter', HUT, 5],
  ['a gatherer', '12', 20],
])(
  "%s returns when the round's time is over, and then the building pays, round after round",
  async (_, index, seconds) => {
    // For the woodcutter, 4.7 seconds and two frames pass without a bubble. Another 0.6 seconds
    // lead to about 5.3, just past the end of the round, where a click has to pay.
    const play = await startVillage();
    await stand(play, index);
    for (let round = 0; round < 2; round++) {
      await play.seconds(seconds - 0.3);
      // Income from elsewhere makes all buildings update.
      GlobalEvent.emit('UPDATE_ECONOMIC_VALUE');
      await play.frames(2);
      expect(unitAt(index).tips.node.find('tipCollect')).toBeUndefined();
      await play.seconds(0.6);
      const before = coins();
      unitAt(index).onClickUnit();
      // The second pass counts its time from this collection, so the next round must begin here
      // too. If it began at the end of the last round, its bubble would already be up at the check
      // for `undefined`.
      expect(coins()).toBeGreaterThan(before);
    }
  },
);

it('a new hut starts work at once, and shows no upgrade arrow while the guide blocks it', async () => {
  const play = await startVillage();
  const guide = Utils.getRootModel('GuideMgr')!;
  const hut = village().getLogicUnit(HUT)!;
  const canBeRaised = () => unitAt(HUT).tips.tipState === 'upgrade';
  // Enough coins and `popul` for an upgrade, so that nothing but the guide can hold back the sign.
  Utils.getRootModel('ItemMgr')!.addItem('coin', 1000);
  Utils.getRootModel('ItemMgr')!.addItem('popul', 5);
  hut.unlock();
  // A start time of 0 lies far in the past, so the building work is already over when
  // `checkStateTime` looks at it.
  village().updateUnit(HUT, { unit_id: hut.getUnitId(), level: 0, state: UnitState.build, start_time: 0 });
  guide.main_step = 'new_guide_build_wood_3';
  GlobalEvent.emit('MAIN_SCENE_OPEN_OVER');
  hut.checkStateTime();
  await play.seconds(1);
  expect([guide.currGuideId, unitAt(HUT).anim.current]).toEqual(['new_guide_start_work_1', 'wood_farm']);
  // The hut itself could be upgraded, yet the sign is missing. Checking both shows that the guide
  // is the reason, and not a lack of coins.
  expect([hut.canUpgrade(), canBeRaised()]).toEqual([true, false]);
  await play.until(() => guide.currGuideId === 'new_guide_introduce_reward_1', 6);
  await play.frames(2);
  // The same sign appears once the guide has moved on, without any further change to the hut.
  expect(canBeRaised()).toBe(true);
});

it('many huts together play at most two chopping sounds a second', async () => {
  const play = await startVillage();
  for (const index of [HUT, '3', '4', '5', '6', '7']) {
    await stand(play, index);
    // Spreads the starts of the six huts over almost a second, so that their chops don't fall
    // together and pass as one sound.
    await play.seconds(0.15);
  }
  Object.assign(eye(), { x: -140, y: -160 });
  // Set up after the huts stand, so only the sounds of the next 3 seconds are counted.
  const sound = vi.spyOn(Utils.getRootModel('AudioMgr')!, 'playEffectByTag');
  onTestFinished(() => sound.mockRestore());
  await play.seconds(3);
  const sounds = sound.mock.calls.filter(([key]) => key === 'wood_cut').length;
  // The lower limit keeps the test from passing in a silent village. The upper one is two sounds a
  // second for 3 seconds.
  expect(sounds).toBeGreaterThan(2);
  expect(sounds).toBeLessThanOrEqual(6);
});

it('the coin sounds of huts collected one after the other rise and fall in pitch', async () => {
  const play = await startVillage();
  // Ten huts, because the scale has eight steps: the ninth and tenth sounds show that it starts
  // again.
  const huts = village()
    .getAllLogicUnit()
    .filter((one) => one.getUnitId().startsWith('kindWood'))
    .map((one) => one.getIndex())
    .slice(0, 10);
  for (const index of huts) await stand(play, index);
  // All bubbles must be up before the first tap. Waiting for one in between could take more than
  // the second after which `playCollectSound` returns to the base pitch.
  await play.until(() => huts.every((index) => unitAt(index).tips.node.find('tipCollect')), 10);
  const sound = vi.spyOn(Utils.getRootModel('AudioMgr')!, 'playEffectByTag');
  onTestFinished(() => sound.mockRestore());
  for (const index of huts) {
    // Moves the camera to the building.
    Object.assign(eye(), { x: unitAt(index).node.x, y: unitAt(index).node.y });
    await play.frames(1);
    const before = coins();
    // Computed after the camera has moved, because the same building is now at another place on
    // the screen.
    const place = area(index).toScreen({ x: 0, y: 50 });
    // Begin and end at the same point give a finger movement of 0, which `UnitInputArea` accepts
    // as a tap.
    play.machine.touch('begin', place, 1);
    await play.frames(1);
    play.machine.touch('end', place, 1);
    await play.frames(2);
    expect(coins(), `hut ${index}`).toBeGreaterThan(before);
    // With the frames above, the taps are about a quarter of a second apart, well within the limit
    // of one second.
    await play.seconds(0.2);
  }
  // Turns the playback rate back into semitones, the reverse of `2 ** (step / 12)`: a rate of
  // about 1.189 gives 3, and a rate of 2 gives 12. A call without a rate counts as 0.
  const steps = sound.mock.calls
    .filter(([key]) => key === 'coin')
    .map(([, , rate = 1]) => Math.round(12 * Math.log2(rate)));
  expect(steps).toEqual([0, 3, 5, 10, 12, 10, 5, 3, 0, 3]);
});

it('buildings upgraded at the same moment show it one after the other, with one sound', async () => {
  const play = await startVillage();
  const huts = [HUT, '3', '4'];
  for (const index of huts) await stand(play, index);
  await play.seconds(1);
  const sound = vi.spyOn(Utils.getRootModel('AudioMgr')!, 'playEffect');
  onTestFinished(() => sound.mockRestore());
  // All three events come in one frame, so the three buildings ask for their turns at practically
  // the same time.
  for (const index of huts) GlobalEvent.emitText('UPDATE_BUILD_LEVEL', index);
  const begun: (number | undefined)[] = huts.map(() => undefined);
  for (let frame = 0; frame < 30; frame++) {
    huts.forEach((index, i) => {
      // `??=` keeps the first frame in which the body is out of shape. Later frames of the same
      // animation don't overwrite it.
      if (unitAt(index).body.scaleY !== 1) begun[i] ??= frame;
    });
    await play.frames(1);
  }
  // `takeTurn` hands out waits of 0, 150 and 300 milliseconds. At 60 frames a second, that is 0, 9
  // and 18 frames.
  expect(begun).toEqual([0, 9, 18]);
  expect(sound.mock.calls.filter(([key]) => key === 'upgrade')).toHaveLength(1);
  // A clock that is set back by an hour causes no wait.
  play.machine.setNow(play.machine.now() - 3_600_000);
  // The reserved turn now lies about 3,600,000 milliseconds ahead. That is over the limit of 5000,
  // so `takeTurn` returns 0 and two frames are enough to see the animation.
  GlobalEvent.emitText('UPDATE_BUILD_LEVEL', HUT);
  await play.frames(2);
  expect(unitAt(HUT).body.scaleY).not.toBe(1);
});

it('dragging moves the view and opens nothing; a tapped building is centred and opens its panel', async () => {
  const play = await startVillage();
  await stand(play, '24');
  const opened: string[] = [];
  const { openPanel } = UiMgr;
  // Records the name and opens nothing, so no panel can get in the way of the next drag or tap.
  UiMgr.openPanel = (name) => void opened.push(name);
  const { y } = eye();
  // 60 units are more than `MAX_TAP_MOVEMENT`, so letting go over the building must not count as a
  // tap.
  await play.drag(area('24'), { x: 0, y: 60 });
  // The camera moves against the finger: dragging up by 60 lowers it by nearly as much.
  expect(eye().y).toBeLessThan(y - 55);
  expect(opened).toEqual([]);
  await play.seconds(2);
  await play.tap(area('24'));
  await play.seconds(0.5);
  expect(opened).toEqual(['TechnologyUpgradePanel']);
  expect(eye()).toMatchObject({ x: 155, y: -305 });
  UiMgr.openPanel = openPanel;
});

it('a tap counts if the finger trembles, and if the camera moves the building away from under it', async () => {
  const play = await startVillage();
  await stand(play, '24');
  // Closes each panel at once through its callback, so that the second tap meets the village in
  // the same state as the first.
  const opened = vi.spyOn(UiMgr, 'openPanel').mockImplementation((_, params) => params?.closeCallback?.());
  onTestFinished(() => opened.mockRestore());
  // 30 units stay below the limit of 36, so this short drag is still a tap.
  await play.drag(area('24'), { x: 0, y: 30 });
  expect(opened).toHaveBeenCalledTimes(1);
  await play.seconds(1);
  const at = area('24').toScreen({ x: 0, y: 20 });
  play.machine.touch('begin', at, 1);
  await play.frames(1);
  // Moves the view while the finger is down. The touch then ends away from the house, but it is
  // still the touch that began there, and without any finger movement of its own.
  GlobalEvent.emit('MAIN_CAMEA_LOOK', '-300:-600:1.5:1');
  await play.seconds(0.3);
  play.machine.touch('end', at, 1);
  await play.frames(2);
  expect(opened).toHaveBeenCalledTimes(2);
});

it("taps on the tree's crown open its panel at any size, and taps beside the trunk open the buildings there", async () => {
  const play = await startVillage();
  for (const index of ['21', '22', '24']) await stand(play, index, 5);
  const opened: string[] = [];
  const { openPanel } = UiMgr;
  onTestFinished(() => {
    UiMgr.openPanel = openPanel;
  });
  // Each panel is closed as soon as it is recorded, because the next tap needs the village without
  // one.
  UiMgr.openPanel = (name, params) => {
    opened.push(name);
    params?.closeCallback?.();
  };
  for (const level of [1, 4, 11]) {
    await stand(play, '0', level);
    const { x, y } = unitAt('0').node;
    // The crown rises with the scale of the tree, so the first tap follows it. The three other
    // points are fixed, and a large tree must not cover them.
    const height = unitAt('0').armature.scale * 380;
    for (const at of [
      { x, y: y + height },
      { x: -255, y: 380 },
      { x: 255, y: 440 },
      { x: 155, y: -135 },
    ]) {
      // Brings the point to the middle of the view, since a tap on something off the screen would
      // reach nothing.
      Object.assign(eye(), { x: 0, y: at.y });
      await play.frames(1);
      await play.tap(unitAt('0').node.parent!.toScreen(at));
      await play.seconds(0.5);
    }
  }
  // In the order of the points above. The comparison of the whole list also fails if a tap opens
  // two panels or none.
  const all = [
    'UnitSmallDetails2Panel',
    'UnitSmallDetailsOrePanel',
    'UnitSmallDetailsKeyPanel',
    'TechnologyUpgradePanel',
  ];
  expect(opened).toEqual([...all, ...all, ...all]);
});

it("the camera returns to its previous position when a building's panel closes", async () => {
  const play = await startVillage();
  await stand(play, HUT);
  // Length of 100 village units on the screen, which serves as a measure of the zoom.
  const width = () => area(HUT).toScreen({ x: 100, y: 0 }).x - area(HUT).toScreen().x;
  const before = { place: eye().y, width: width() };
  await play.tap(area(HUT).toScreen({ x: 0, y: 50 }));
  await play.until(() => UiMgr.getUIPanel('UnitSmallDetailsPanel')?.running, 3);
  await play.seconds(0.5);
  expect(eye().y).toBeCloseTo(-172.6);
  // Opening the panel enlarges the village by half. Closing it must undo both the zoom and the
  // move.
  expect(width()).toBeCloseTo(before.width * 1.5);
  await play.tap(UiMgr.getUIPanel('UnitSmallDetailsPanel')!.findDeep('BtnClose')!);
  await play.seconds(1);
  expect(eye().y).toBeCloseTo(before.place);
  expect(width()).toBeCloseTo(before.width);
});

it('the overview moves the camera to a building without a panel, and it stays there', async () => {
  const play = await startVillage();
  // Starts far from the goal, so that the final position can only come from the overview's button.
  eye().y = -500;
  UiMgr.openPanel('ShowUnitListPanel');
  await play.seconds(1);
  await play.tap('前 往');
  await play.seconds(1);
  expect(UiMgr.currOpenedUiList.size).toBe(0);
  expect(eye().y).toBeCloseTo(175);
  // 100 units measure 100 on the screen, so the camera is back at normal zoom and hasn't kept the
  // close-up of a panel.
  expect(area('0').toScreen({ x: 100, y: 0 }).x - area('0').toScreen().x).toBeCloseTo(100);
});

it.each([
  ['9:16', 720, 1280],
  ['9:20', 720, 1600],
])('each building that the guide points to can be centred, on a %s screen', async (_, width, height) => {
  const play = await startVillage();
  screen.fit(width, height);
  // Tree, hero's house, first hut, research, statue, mine, workshop.
  for (const index of ['0', '1', HUT, '24', '23', '21', '22']) {
    // The row is private to the unit, hence the cast. `panelAnchorPos` is an offset from the foot
    // of the building.
    const { row } = unitAt(index) as unknown as { row: { panelAnchorPos: string } };
    const [x = 0, y = 0] = row.panelAnchorPos.split('|').map(Number);
    const { node } = unitAt(index);
    // Looks at the anchor, not at the foot, with a zoom of 1.5.
    GlobalEvent.emit('MAIN_CAMEA_LOOK', `${node.x + x}:${node.y + y}:1.5:1`);
    await play.seconds(0.4);
    expect(node.toScreen().x).toBeCloseTo(width / 2, 0);
    // The foot is `y` units below the centred anchor, enlarged 1.5 times: with an offset of 40 on
    // a screen 1280 high, it has to be at 640 - 60 = 580. A precision of 0 allows half a pixel.
    expect(node.toScreen().y).toBeCloseTo(height / 2 - 1.5 * y, 0);
  }
});

it.each([
  ['9:16', 1280],
  ['9:20', 1600],
])('each building is visible above its panel, on a %s screen', async (_, height) => {
  const play = await startVillage();
  screen.fit(720, height);
  UiMgr.openPanel('UnitSmallDetailsPanel', { unitIndex: HUT });
  await play.seconds(1);
  const frame = UiMgr.getUIPanel('UnitSmallDetailsPanel')!.findDeep('frame')!;
  // Upper edge of the panel: the frame's position is its middle, so half its height is added.
  // Screen positions grow upwards.
  const top = frame.toScreen({ x: 0, y: frame.height / 2 }).y;
  for (const building of village().getAllLogicUnit()) {
    // Goes from one building to the next without closing the panel by hand, so each one has to be
    // moved into view from wherever the last one left the camera.
    GlobalEvent.emit('ON_CLICK_UNIT', building.getIndex());
    await play.seconds(0.3);
    expect(unitAt(building.getIndex()).node.toScreen().y, building.getIndex()).toBeGreaterThan(top);
  }
});

it('the overview leads to the invisible tree of a player without a victory, and says what unlocks it', async () => {
  const play = await startVillage();
  // Makes the tree locked for this player, while the rest of the village stays as it is.
  vi.spyOn(village().getLogicUnit('0')!, 'getUnitUnlock').mockReturnValue(false);
  await play.tap('总览');
  await play.tap('永恒之树');
  // The text says that clearing the first forest stage unlocks the tree.
  await play.until(() => play.sees('通关[森林-1]后解锁'), 2);
});

it('the village answers while the panel of a building is open', async () => {
  const play = await startVillage();
  const other = '3';
  for (const index of [HUT, other]) await stand(play, index);
  // Index of the building that the open panel is about. `isOpen` alone couldn't tell a panel that
  // stayed from one that changed its building.
  const titled = () => UiMgr.getUIPanel('UnitSmallDetailsPanel')?.need(UnitSmallDetailsPanel).lgUnit.getIndex();
  const isOpen = () => UiMgr.isUiOpened('UnitSmallDetailsPanel');
  const open = async () => {
    GlobalEvent.emit('ON_CLICK_UNIT', HUT);
    await play.seconds(1);
    expect([isOpen(), titled()]).toEqual([true, HUT]);
  };
  const tapHouse = (index: string) => play.tap(area(index).toScreen({ x: 0, y: 40 }));

  // Its bubble pays, although the panel is open.
  await open();
  await play.until(() => unitAt(HUT).tips.node.find('tipCollect'), 8);
  const before = coins();
  await play.tap(unitAt(HUT).tips.node.find('tipCollect')!.toScreen({ x: 0, y: 20 }));
  await play.seconds(1);
  // The bubble pays one round of 5 coins, and the tap on it also closes the panel.
  expect([coins() - before, isOpen()]).toEqual([5, false]);

  // The house itself closes its panel, also if the finger rests on it, and another house opens its own.
  for (const seconds of [0.05, 0.3]) {
    await open();
    // A drag over no distance: the finger rests for the given time. `UnitInputArea` measures
    // movement and not time, so both durations count as taps.
    await play.drag(area(HUT).toScreen({ x: 0, y: 40 }), { x: 0, y: 0 }, seconds);
    await play.seconds(1);
    expect(isOpen()).toBe(false);
  }
  await open();
  // A goal closes all panels, and leads to the same house again.
  GlobalEvent.emit('OPEN_PANEL_UNIT', 'kindWood;');
  await play.seconds(1);
  expect([isOpen(), titled()]).toEqual([true, HUT]);
  // Collects what the other house has ready. Otherwise the tap on it could take the coins and not
  // open its panel.
  unitAt(other).onCollect();
  await tapHouse(other);
  await play.seconds(1);
  expect([isOpen(), titled()]).toEqual([true, other]);

  // A drag closes it at once, and moves the village.
  const { y } = eye();
  await play.drag({ x: 360, y: 1000 }, { x: 0, y: -300 }, 0.8);
  // Checked without any wait after the drag, because the panel must not stay until an animation
  // ends.
  expect(isOpen()).toBe(false);
  expect(eye().y).toBeGreaterThan(y + 50);
});

it('the side bar stays open when the size of the screen changes', async () => {
  const play = await startVillage();
  await play.tap('HUD/side/bar/btn');
  await play.seconds(0.5);
  // Fits the screen to the size that it already has, so the layout has no reason of its own to
  // differ afterwards.
  screen.fit(screen.width, screen.height);
  expect(play.sees('签到')).toBe(true);
});

it("the village can't be dragged while a panel is open", async () => {
  const play = await startVillage();
  // Tells whether a drag moves the camera, and then puts it back to 0, so that each call starts
  // from the same place.
  const moves = async () => {
    const { y } = eye();
    await play.drag({ x: 360, y: 700 }, { x: 0, y: 40 });
    await play.seconds(2);
    const hasMoved = eye().y !== y;
    eye().y = 0;
    return hasMoved;
  };
  // Sends the events alone, without real panels. What is tested is how the camera keeps count of
  // the open ones.
  const record = (event: 'UI_PANEL_OPENED' | 'UI_PANEL_CLOSED', name?: string) => GlobalEvent.emit(event, name);
  record('UI_PANEL_OPENED', 'HeroInfoPanel');
  expect(await moves()).toBe(false);
  // The guide's overlay allows dragging, but the other panel is still open.
  GlobalEvent.emit('ENABLE_CAMERA_MOVE');
  record('UI_PANEL_OPENED', 'GuideMaskPanel');
  record('UI_PANEL_CLOSED', 'GuideMaskPanel');
  // Closing the guide's overlay must not release the camera, as `HeroInfoPanel` hasn't been
  // closed. A single flag, cleared by whichever panel closes, would fail here.
  expect(await moves()).toBe(false);
  record('UI_PANEL_CLOSED', 'HeroInfoPanel');
  expect(await moves()).toBe(true);
});

it('the tree is repaired and the first hut built by taps alone', async () => {
  const play = await startVillage();
  // Taps a building, waits for the button with the given words, and presses it. The pause lets the
  // panel settle, so that the button is tapped where it comes to rest.
  const press = async (index: string, words: string) => {
    await play.tap(area(index).toScreen({ x: 0, y: 40 }));
    await play.until(() => play.sees(words), 3);
    await play.seconds(0.6);
    await play.tap(words);
  };
  const stateOf = (index: string) => village().getLogicUnit(index)!.getState();
  await press('0', '修 复');
  await play.until(() => stateOf('0') === UnitState.idle, 5);
  // The repair ends with a message that has to be confirmed before the village can be tapped
  // again.
  await play.until(() => play.sees('确 定'), 5);
  await play.seconds(1);
  await play.tap('确 定');
  await play.seconds(1);
  await press(HUT, '建 造');
  // The building work starts with the tap itself, so the state is checked before any time passes.
  expect(stateOf(HUT)).toBe(UnitState.build);
  await play.until(() => stateOf(HUT) === UnitState.idle, 3);
  await play.until(() => unitAt(HUT).tips.node.find('tipCollect'), 10);
});

it('the village shows the decorations of its table', async () => {
  const play = await startVillage();
  const pieces = vi.spyOn(Utils.getRootModel('ConfigMgr')!, 'getMainSceneRoomAddtionalConfig');
  onTestFinished(() => pieces.mockRestore());
  // Replaced only after the village has been entered, so the single piece can appear only if the
  // event below reads the table again.
  pieces.mockReturnValue([{ prefab: 'prefabs/units/eventPrefab/room_1_jumpBow' }]);
  GlobalEvent.emit('UNIT_LOAD_CURR_ROOM');
  await play.seconds(0.5);
  // Exactly one child: earlier decorations have to go when the room is loaded again. The name is
  // the last part of the prefab's path.
  expect(director.root.findDeep('Addtional')!.children.map(({ name }) => name)).toEqual(['room_1_jumpBow']);
  // Still one room with all its units, so loading again has neither doubled the village nor
  // emptied it.
  expect(director.root.getAllBelow(SceneRoomMgr).map(({ units }) => units.size)).toEqual([PLACES]);
});

it('sometimes one of the moss folk asks for help, and pays for it', async () => {
  const play = await startVillage();
  // The condition of this event (`fanRong`) never holds, so the test replaces it.
  const judge = Utils.getRootModel('GameConditionMgr')!;
  judge.checkConditions = () => 1;
  const folk = await play.until(() => director.root.findDeep('room_1_beatClothes'), 12);
  const before = coins();
  await play.tap(folk.toScreen({ x: 0, y: 40 }));
  await play.until(() => play.sees('帮助苔苔拍一拍衣服'), 3);
  await play.seconds(1);
  await play.tap('确定');
  await play.seconds(1);
  // Finds the position anew for each pat, so a figure that moves is still hit.
  const pat = () => play.tap(folk.toScreen({ x: 0, y: 40 }));
  for (let pats = 0; pats < 5; pats++) await pat();
  await play.seconds(0.2);
  // Five pats fill about half of the bar, give or take 0.05. Six more therefore take it past the
  // end.
  expect(folk.need(BeatClothes).cacheBar!.progress).toBeCloseTo(0.5, 1);
  for (let pats = 0; pats < 6; pats++) await pat();
  await play.until(() => !folk.valid, 2);
  expect(coins()).toBe(before + 1000);
});

it('a point of stamina arrives when its countdown ends, even if the countdown was paused', async () => {
  const play = await startVillage();
  const stamina = Utils.getRootModel('Energy')!;
  stamina.energy = 10;
  const { node } = director.root.getAllBelow(EnergyTime)[0]!;
  // While its node is inactive, the countdown gets no frames.
  node.active = false;
  await play.later(718);
  node.active = true;
  // Only these 3 seconds run with the countdown active. If it added up its own frames, it would
  // still be far from its end, so it has to go by the clock.
  await play.seconds(3);
  // Exactly one point: the return from the break must not grant a second.
  expect(stamina.energy).toBe(11);
});
