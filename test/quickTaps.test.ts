// Panels that the player opens react at once, so a second tap at the same place must never start a video or spend gems.
import { afterEach, expect, test, vi } from 'vitest';
import { Utils } from '../src/core/Utils';
import { loadLater } from '../src/engine/bundles';
import { director } from '../src/engine/director';
import { nodeAt } from '../src/engine/input';
import type { Node, Point } from '../src/engine/node';
import { Button } from '../src/engine/widgets/Button';
import { PretendPromotion } from '../src/platform/pretend/PretendPromotion';
import { setChatApp } from '../src/platform/wechat/runtime';
import { UiMgr } from '../src/ui/UiMgr';
import { middleOf } from './driver/onScreen';
import { panelStates } from './help/panelStates';
import { enter, start } from './start';

const TAPS = 6;
/** Seconds. */
const BETWEEN_TAPS = 1 / 6;
const OPENING = 0.8;
/**
 * Waiting goes by whole frames, so a pause of 1/6 second takes four of them, which puts the taps
 * 0.2 seconds apart.
 */
const FRAME = 0.05;
const GEMS = 5000;

afterEach(() => vi.restoreAllMocks());

/** Buttons that nothing covers, with their middle. */
function buttonsOf(panel: Node): { name: string; place: Point }[] {
  // A button whose middle belongs to another node is left out, because a tap there would reach
  // that node instead.
  return panel.getAllBelow(Button).flatMap(({ node }) => {
    const place = middleOf(node);
    return nodeAt(place) === node ? [{ name: node.path, place }] : [];
  });
}

test('quick taps on any button start a video or spend gems only if the first tap does', async () => {
  const play = await start({ storage: { yinsi_agree: 'true' } });
  await enter(play, 'main');
  loadLater('ui');
  await play.frames(2);
  // Taken before any panel opens: closeAll destroys each root child that isn't in this set, so a
  // panel that was already open would stay for the whole test.
  const village = new Set(director.root.children);
  setChatApp(undefined, new PretendPromotion());
  // Buttons that change the scene or restart the game must do nothing here, or the village would
  // be gone for the buttons after them.
  vi.spyOn(director, 'loadScene').mockReturnValue();
  vi.spyOn(director, 'restart').mockReturnValue();
  const video = vi.spyOn(Utils.getRootModel('Ads')!, 'showVideoAd').mockReturnValue();
  const economic = Utils.getRootModel('Economic')!;

  const wait = async (seconds: number) => {
    for (let left = seconds; left > 0; left -= FRAME) await play.machine.frame(FRAME);
  };
  const closeAll = async () => {
    for (const node of [...director.root.children]) if (!village.has(node)) node.destroy();
    UiMgr.clearUI();
    await wait(FRAME);
  };
  const tapOnce = (place: Point) => {
    play.machine.touch('begin', place, 1);
    play.machine.touch('end', place, 1);
  };
  /** Number of the first tap that starts a video or spends gems; 0 if none does. */
  const findPayingTap = async (place: Point) => {
    // Both signs of paying start afresh for each button; otherwise a video or a purchase from an
    // earlier one would be counted at the first tap here.
    video.mockClear();
    economic.setResource('gem', GEMS);
    for (let tap = 1; tap <= TAPS; tap++) {
      tapOnce(place);
      await wait(BETWEEN_TAPS);
      if (video.mock.calls.length > 0 || economic.getResource('gem') < GEMS) return tap;
    }
    return 0;
  };

  const problems: string[] = [];
  let paying = 0;
  for (const { path, open, panel } of panelStates()) {
    open();
    await wait(OPENING);
    // The places are measured on one opened panel, which is then closed, since each button gets a
    // newly opened panel of its own.
    const buttons = buttonsOf(panel()!);
    await closeAll();
    for (const { name, place } of buttons) {
      open();
      await wait(OPENING);
      const tap = await findPayingTap(place);
      // Paying at the first tap is what the button is for, and 0 means that it never paid. A
      // result of 3, for example, means that two taps changed what lies at this place, and the
      // third one hit something that costs.
      if (tap > 1) problems.push(`${path}: tap ${tap} on ${name}`);
      if (tap === 1) paying++;
      await closeAll();
      if (tap !== 1 || !path.includes('UnitSmall')) continue;
      // A building can be anywhere on the screen, also where its panel then has this button.
      tapOnce(place);
      await wait(FRAME);
      open();
      if ((await findPayingTap(place)) > 0) problems.push(`${path}: quick taps on the building, at ${name}`);
      await closeAll();
    }
  }
  expect(problems).toEqual([]);
  // Without this, the test would also pass if no panel opened or no button reacted.
  expect(paying).toBeGreaterThan(20);
});

test('quick taps that close a panel over the market buy nothing there and start no video, even with two thumbs', async () => {
  const play = await start({ storage: { yinsi_agree: 'true' } });
  await enter(play, 'main');
  const video = vi.spyOn(Utils.getRootModel('Ads')!, 'showVideoAd').mockReturnValue();
  const economic = Utils.getRootModel('Economic')!;
  economic.setResource('gem', GEMS);
  const open = async (name: string, params = {}) => {
    UiMgr.openPanel(name, params);
    await play.seconds(OPENING);
  };
  await open('ShopPanel');
  const buttons = buttonsOf(UiMgr.getUIPanel('ShopPanel')!);
  const paying: string[] = [];
  for (const { name, place } of buttons) {
    await open('ShopPanel');
    await open('ItemInfoPanel', { iconData: { id: 'gem' }, zIndex: 1300 });
    for (let tap = 0; tap < TAPS; tap++) {
      // The index serves as the finger: finger 0 taps the place of the market's button, finger 1
      // the left edge of the screen. Six rounds make twelve taps, 1/12 second apart.
      for (const [finger, at] of [place, { x: 1, y: 640 }].entries()) {
        play.machine.touch('begin', at, finger);
        play.machine.touch('end', at, finger);
        await play.seconds(BETWEEN_TAPS / 2);
      }
    }
    if (video.mock.calls.length > 0 || economic.getResource('gem') < GEMS) paying.push(name);
    video.mockClear();
    economic.setResource('gem', GEMS);
    UiMgr.hideAllUI();
    await play.seconds(OPENING);
  }
  // Guards against an empty list of buttons, with which the loop would check nothing.
  expect(buttons.length).toBeGreaterThan(10);
  expect(paying).toEqual([]);
});

test('a tap beside the frame closes a panel, but quick taps on the button that opens it do not', async () => {
  const play = await start({ storage: { yinsi_agree: 'true' } });
  await enter(play, 'main');
  // A fixed point instead of the button, so that later taps go to the same place on the screen
  // even when the panel lies over it.
  const place = play.find('BtnShowUnitList')!.toScreen();
  const tap = async () => {
    await play.tap(place);
    await play.seconds(0.2);
  };
  // The first tap opens the panel and the other four follow within about a second, too quickly to
  // close it. After a pause of half a second, the same tap does close it.
  for (let i = 0; i < 5; i++) await tap();
  expect(UiMgr.isUiOpened('ShowUnitListPanel')).toBe(true);
  await play.seconds(0.5);
  await tap();
  await play.seconds(0.5);
  expect(UiMgr.isUiOpened('ShowUnitListPanel')).toBe(false);
});
