// Repeated taps at one place, six a second, must only press the button that the first tap has pressed. Neither buttons
// that appear there meanwhile nor those behind may react or start a video.
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { become } from '../gallery/samples/parts/samplePlayer';
import { StageItem } from '../src/adventure/ui/StageItem';
import { Define } from '../src/core/Define';
import { Utils } from '../src/core/Utils';
import type { OpenParams } from '../src/core/ui';
import { loadLater } from '../src/engine/bundles';
import { director } from '../src/engine/director';
import { host } from '../src/engine/host/host';
import { nodeAt } from '../src/engine/input';
import type { Node, Point } from '../src/engine/node';
import { screenBox } from '../src/engine/screen';
import { Label } from '../src/engine/visuals/Label';
import { Button } from '../src/engine/widgets/Button';
import { PretendPromotion } from '../src/platform/pretend/PretendPromotion';
import { setChatApp } from '../src/platform/wechat/runtime';
import { UiMgr } from '../src/ui/UiMgr';
import type { Play } from './driver/Play';
import { type PanelState, panelStates } from './help/panelStates';
import { enter, start } from './start';

/** Seconds; simulated as a single frame. */
const BETWEEN_TAPS = 1 / 6;
/**
 * Six taps at six a second last one second.
 */
const TAPS = 6;
/**
 * Seconds without a tap, after which a tap counts as meant for what is now on the screen.
 */
const PAUSE = 1.5;
/**
 * Seconds between slow taps. The last test subtracts the frame that tapOn has already waited: 1.1
 * - 1/6 = 0.93 s is rounded up to 6 frames, so its taps are 7 frames or about 1.17 s apart.
 */
const SLOW = 1.1;
const VIDEO = 0.5;

let play: Play;
let videos = 0;
/** Pressed buttons since the last check, with their text without numbers. */
const presses: { node: Node; words: string }[] = [];
/**
 * Children of the root before any panel opens. Whatever joins them later is destroyed by clear().
 */
let home: Set<Node>;

beforeAll(async () => {
  play = await start({ storage: { yinsi_agree: 'true' } });
  await enter(play, 'main');
  loadLater('ui');
  await play.frames(2);
  home = new Set(director.root.children);
  // Replaces other games and scene changes, because some buttons lead away from the village.
  setChatApp(undefined, new PretendPromotion());
  // Without the real scene changes, the nodes in `home` stay valid for all tests.
  vi.spyOn(director, 'loadScene').mockReturnValue();
  vi.spyOn(director, 'restart').mockReturnValue();
  // Must be read before the spy takes its place, otherwise the replacement would call itself
  // without end.
  const { click } = Button.prototype;
  vi.spyOn(Button.prototype, 'click').mockImplementation(function (this: Button) {
    const { node, isAnywhere, interactable } = this;
    // Notes the words before the real click runs, because the click may change the labels or
    // remove the node.
    if (interactable && !isAnywhere) presses.push({ node, words: wordsOn(node) });
    click.call(this);
  });
  Utils.getRootModel('Ads')!.showVideoAd = ({ success }) => {
    // Counts at the request, not at the success half a second later, so that tapOn() can assign
    // the video to its tap.
    videos++;
    host().after(VIDEO * 1000, () => success?.());
  };
});

async function wait(seconds: number): Promise<void> {
  // Rounds up to whole frames: 1.1 s become 7 frames of 1/6 s.
  for (let left = seconds; left > 0; left -= BETWEEN_TAPS) await play.machine.frame(BETWEEN_TAPS);
}

/**
 * Drops digits, separators and 万, so that a button keeps its words when its price changes: "升级
 * 1.2万" and "升级 3万" both give "升级".
 */
function wordsOn(node: Node): string {
  const labels = node.getAllBelow(Label).filter((label) => label.node.running);
  return labels.map(({ text }) => text.replace(/[\d.,/万\s]+/g, '')).join('');
}

/** Presses of other buttons than the first one. */
function unasked(): string[] {
  // Empties the list, so the next call sees only later presses. Without any press `others` is
  // empty too, and `first` is never read.
  const [first, ...others] = presses.splice(0);
  // A button that was rebuilt as another node still counts as the first one if its words are the
  // same.
  return others.flatMap(({ node, words }) => (node === first!.node || words === first!.words ? [] : node.path + words));
}

/** Number of videos started by each tap. */
async function tapOn(place: Point, taps = TAPS): Promise<number[]> {
  const started: number[] = [];
  for (let tap = 0; tap < taps; tap++) {
    const before = videos;
    play.machine.touch('begin', place, 1);
    play.machine.touch('end', place, 1);
    // Comes before the count, so that a video requested during this frame still belongs to this
    // tap.
    await wait(BETWEEN_TAPS);
    started.push(videos - before);
  }
  return started;
}

function buttonsOf(panel: Node): Point[] {
  return panel.getAllBelow(Button).flatMap(({ node }) => {
    const { width, height, anchorX, anchorY } = node;
    // Local coordinates start at the anchor: with a width of 200, the middle is at x = 100 for
    // anchorX 0 and at x = 0 for anchorX 0.5.
    const middle = node.toScreen({ x: (0.5 - anchorX) * width, y: (0.5 - anchorY) * height });
    // Leaves out buttons whose middle is covered by another node, since a tap there wouldn't reach
    // them.
    return nodeAt(middle) === node ? [middle] : [];
  });
}

/** Opens something by a tap anywhere in the village. */
async function openByTap(open: () => void): Promise<void> {
  // Only lays the opener over the village. The caller's next tap presses it, so tapOn() has to
  // follow.
  const opener = screenBox('opener');
  // Just below the panels, so that the opened panel covers the opener, which stays until clear().
  opener.zIndex = Define.UI_PANEL_ZINDEX - 1;
  opener.add(Button, { press: open });
  director.root.attach(opener);
  await wait(BETWEEN_TAPS);
}

async function clear(): Promise<void> {
  // Loops over a copy, because destroying a node may change the list of children.
  for (const node of [...director.root.children]) if (!home.has(node)) node.destroy();
  UiMgr.clearUI();
  await wait(BETWEEN_TAPS);
}

/** The map with a selected stage that is being swept; `begun` is the time of its start. */
function sweeping(begun: () => number): PanelState {
  const panel = () => UiMgr.getUIPanel('AdventurePanel');
  const choose = () => panel()!.findDeep('stage_3')!.need(StageItem).onPressedItem();
  const open = () => {
    become({ stages: [2, 2, 2] });
    // Calls `begun` at each opening, so a sweep that starts "now" doesn't age while other panels
    // are tested.
    Utils.getRootModel('AdventureMgr')!.setSweepingStartTime('main', 3, begun());
    UiMgr.openPanel('AdventurePanel', { openCallback: choose });
  };
  return { path: 'the map while somebody sweeps', name: 'AdventurePanel', open, panel };
}

/**
 * Functions instead of times, because this line runs before beforeAll() has started the game and
 * its models.
 */
const sweeps = [sweeping(() => Utils.getRootModel('PlatformUtils')!.getServerTime()), sweeping(() => 1)];

/** Yields each button of each panel, right after a tap at the same position has opened the panel. */
async function* buttonsOfAllPanels() {
  for (const { path, open, panel } of [...panelStates(), ...sweeps]) {
    // This first opening only measures where the buttons are. The panel is then closed and opened
    // again by a tap for each of them.
    open();
    await wait(PAUSE);
    const places = buttonsOf(panel()!);
    await clear();
    for (const place of places) {
      const where = `${path} at ${Math.round(place.x)}, ${Math.round(place.y)}`;
      await openByTap(open);
      // The test's loop body runs here, with the opener in place and the panel still closed.
      // Clearing follows when the body has ended.
      yield { place, where };
      await clear();
    }
  }
}

beforeEach(() => {
  // Emptied in place, because the spy on click() keeps adding to this same array.
  presses.length = 0;
});

const hero = () => Utils.getRootModel('HeroMgr')!.getHeroLevel(Define.DEFAULT_HERO);

test('quick taps on the same button all count', async () => {
  const hut = () => Utils.getRootModel('NewUnitMgr')!.getLogicUnit('2')!.getLevel();
  const upgrades: [panel: string, params: OpenParams, level: () => number][] = [
    ['UnitSmallDetailsPanel', { unitIndex: '2' }, hut],
    ['HeroUpgradePanel', {}, hero],
  ];
  for (const [name, params, level] of upgrades) {
    become({ items: { coin: 1e6, stone_hero: 1e6 }, village: { 0: { level: 11 }, 2: { level: 1 } } });
    // Uses up the first level, which is free.
    Utils.getRootModel('HeroMgr')!.upgradeHero(Define.DEFAULT_HERO);
    UiMgr.openPanel(name, params);
    await wait(PAUSE);
    const button = UiMgr.getUIPanel(name)!.findDeep('mainButton')!;
    // Read after the free level, so the difference consists of the ten paid levels alone.
    const before = level();
    await tapOn(button.toScreen(), 10);
    expect([name, level() - before]).toEqual([name, 10]);
    await clear();
  }
});

test('a thumb that taps on after a free level pays for no other, until it has rested', async () => {
  become({ items: { coin: 100 } });
  UiMgr.openPanel('HeroUpgradePanel');
  await wait(PAUSE);
  const button = UiMgr.getUIPanel('HeroUpgradePanel')!.findDeep('mainButton')!.toScreen();
  // The first of six taps takes the free level. The other five must change nothing, which leaves
  // the hero at level 2.
  await tapOn(button);
  expect(hero()).toBe(2);
  await wait(PAUSE);
  await tapOn(button, 1);
  expect(hero()).toBe(3);
  await clear();
});

test('quick taps press no button that appears there or was behind, and start no video', async () => {
  const faults: string[] = [];
  let wanted = 0;
  for await (const { place, where } of buttonsOfAllPanels()) {
    // Here even the first tap may start no video, as it only hits the opener.
    if ((await tapOn(place)).some((started) => started > 0)) faults.push(`${where}, when it opens`);
    faults.push(...unasked().map((pressed) => `${where}, when it opens: ${pressed}`));
    await wait(PAUSE);
    // After the pause the first tap may start a video, but none of the five that follow.
    const [first = 0, ...others] = await tapOn(place);
    if (others.some((started) => started > 0)) faults.push(where);
    faults.push(...unasked().map((pressed) => `${where}: ${pressed}`));
    wanted += first;
  }
  expect(faults).toEqual([]);
  // Guards against an empty success: if no button started videos any more, there would be no
  // faults either.
  expect(wanted).toBeGreaterThan(30);
});

test('a button that has come up under the thumb says how to get its video', async () => {
  const { open, panel } = panelStates().find(({ name }) => name === 'ExchangeCoinPanel')!;
  open();
  await wait(PAUSE);
  const button = buttonsOf(panel()!).find(({ y }) => y < 500)!;
  await clear();
  await openByTap(open);
  // Opens the panel, which puts the button under the resting thumb.
  await tapOn(button, 1);
  await wait(SLOW);
  // Although more than a second has passed since the opening tap, this one starts no video and
  // brings up the hint instead.
  expect(await tapOn(button, 1)).toEqual([0]);
  await wait(BETWEEN_TAPS);
  expect(play.sees('停一下再点')).toBe(true);
  await wait(PAUSE);
  expect(await tapOn(button, 1)).toEqual([1]);
});

test('slower taps start no video from a button that has appeared since the last tap', async () => {
  const faults: string[] = [];
  for await (const { place, where } of buttonsOfAllPanels()) {
    const started: number[] = [];
    for (let tap = 0; tap < 2; tap++) {
      started.push(...(await tapOn(place, 1)));
      await wait(SLOW - BETWEEN_TAPS);
    }
    // The first tap opens the panel, so the second is the first that can reach its buttons.
    if (started[1]) faults.push(`${where}, when it opens`);
    await wait(2);
    const [first] = await tapOn(place, 1);
    await wait(SLOW - BETWEEN_TAPS);
    const [second] = await tapOn(place, 1);
    // A video from the second tap alone means that its button appeared through the first. If the
    // first tap started one too, the button was there before.
    if (!first && second) faults.push(where);
  }
  expect(faults).toEqual([]);
});
