/*
 * Checks how `UiMgr` opens, queues, refills and closes panels and tips, with small panels built in
 * code and a headless host. Hook calls, sounds, global events and callbacks pass through `write`
 * into the shared list `events`, from which a test takes them with `calls()` to compare their
 * order. Before each test there is a new host with a touch mask and an audio node, but the bundle
 * "ui" is only registered. A test therefore calls `loadUi` before its panels can open, and then
 * lets time pass with `frames`.
 */
import { beforeEach, expect, test } from 'vitest';
import { GlobalEvent } from '../core/GlobalEvent';
import type { OpenParams } from '../core/ui';
import { loadBundle, registerBundle } from '../engine/bundles';
import { Component } from '../engine/component';
import { director } from '../engine/director';
import { HeadlessHost } from '../engine/host/headless';
import { setHost } from '../engine/host/host';
import { input } from '../engine/input';
import { log } from '../engine/log';
import { named } from '../engine/names';
import { Node } from '../engine/node';
import { screenBox } from '../engine/screen';
import { Label } from '../engine/visuals/Label';
import { ClipPlayer } from '../engine/widgets/ClipPlayer';
import { CommonTip } from './dialogs/CommonTip';
import { TopMask } from './TopMask';
import { UiComponent } from './UiComponent';
import { UiMgr } from './UiMgr';
import { PanelAnim, UiPanel } from './UiPanel';

let host: HeadlessHost;
let events: string[] = [];
/** The step, as recorded in `events`, that throws an error. */
let failAt = '';
/**
 * Returns the steps recorded so far and empties the list, so that the next comparison sees only
 * what happened since.
 */
const calls = () => events.splice(0);

/**
 * Records the step before it may throw. A run with a failing step therefore gives the same list as
 * a run without one, if everything after the failure still happens.
 */
function write(step: string): void {
  events.push(step);
  if (step === failAt) throw new Error(`${step} fails`);
}

/** Records the calls that a panel makes. */
class CallRecorder extends UiComponent {
  private params: OpenParams = {};

  override onInit(params: OpenParams): void {
    // Stored before the first `write`, so that `onInit` itself already carries the note, as in
    // "onInit first".
    this.params = params;
    this.write('onInit');
  }

  override onOpened(): void {
    this.write('onOpened');
  }

  override onClosed(): void {
    this.write('onClosed');
  }

  private write(step: string): void {
    write(this.params.note ? `${step} ${this.params.note}` : step);
  }
}

/**
 * Turns a sound into a step such as "sound ui_panel_open", which can also be chosen to fail
 * through `failAt`.
 */
class AudioMgr extends Component {
  playEffect(key: string): void {
    write(`sound ${key}`);
  }
}

named({ AudioMgr });

/**
 * Returns a function, not a node, so that a panel that is created again gets a new tree. The
 * `settings` come after `panel` and can replace it.
 */
function panelPrefab(settings: Partial<UiPanel> = {}) {
  return () => {
    const root = new Node('', { width: 720, height: 1280 });
    const panel = root.attach(new Node('frame', { width: 400, height: 400 }));
    root.add(UiPanel, { panel, ...settings } as object);
    root.add(CallRecorder);
    return root;
  };
}

function tipPrefab() {
  const root = new Node('tip');
  root.add(CommonTip, {
    tipLabel: root.add(Label),
    animation: root.add(ClipPlayer, { clips: { rise: { length: 1.5 } } }),
  });
  return root;
}

/**
 * The last four names are built for the panel Shop, for example "UI_PANEL_OPENED_Shop". The same
 * events of other panels aren't recorded.
 */
const BUS = [
  'SHOW_MASK_ALL',
  'HIDE_MASK_ALL',
  'UI_PANEL_OPENED',
  'UI_PANEL_START_CLOSE',
  'UI_PANEL_CLOSED',
  'SHOW_BANNER_ADS',
  'HIDE_BANNER_ADS',
  ...['START_OPEN_UI_', 'UI_PANEL_OPENED_', 'UI_PANEL_START_CLOSE_', 'UI_PANEL_CLOSED_'].map((event) => `${event}Shop`),
];

/**
 * Adds the events of `BUS` to the record, together with their arguments, as in "SHOW_MASK_ALL
 * true". Because the listeners use `write`, they can be made to fail, too. Without this call a
 * test records only hooks, callbacks and sounds.
 */
const listen = () => {
  for (const name of BUS) GlobalEvent.onText(name, (...args) => write([name, ...args].join(' ')), {});
};
const callbacks: OpenParams = {
  openCallback: () => write('openCallback'),
  closeCallback: () => write('closeCallback'),
};

/**
 * Waits for each frame before it starts the next one, so that loading, which is asynchronous, can
 * go on in between.
 */
const frames = async (count: number, seconds?: number) => {
  for (let i = 0; i < count; i++) await host.frame(seconds);
};
const mask = () => director.root.find('TopMask')!;
const panelOf = (name: string) => UiMgr.getUIPanel(name)!.need(UiPanel);

async function tapMask(times: number): Promise<void> {
  for (let i = 0; i < times; i++) {
    input.report('begin', [{ id: 1, x: 300, y: 300 }]);
    input.report('end', [{ id: 1, x: 300, y: 300 }]);
    await frames(1);
  }
}

// `events` and `failAt` belong to the module, so they would otherwise carry over from one test to
// the next. The mask and the audio node hang directly below the root, where the tests still find
// the mask after a scene change.
beforeEach(async () => {
  host = new HeadlessHost();
  setHost(host);
  log.clear();
  events = [];
  failAt = '';
  director.run(() => {
    const top = screenBox('TopMask');
    top.add(TopMask);
    const audio = new Node('AudioMgr');
    audio.add(AudioMgr);
    director.root.attachAll([top, audio]);
  });
  registerBundle('ui', async () => ({
    default: {
      modules: {
        './prefabs/Shop.ts': panelPrefab(),
        './prefabs/Fading.ts': panelPrefab({
          openAnim: PanelAnim.Fade,
          closeAnim: PanelAnim.Fade,
          isShowBanner: false,
        }),
        './prefabs/CommonDialog.ts': panelPrefab(),
        './prefabs/Bare.ts': () => new Node('bare'),
        './prefabs/Broken.ts': () => {
          // One of three ways to fail: "Broken" throws while it is created, "Bare" is created but
          // has no `UiPanel`, and "Missing" has no entry here at all.
          throw new Error('no such picture');
        },
        './prefabs/CommonTip.ts': tipPrefab,
        './scenes/next.ts': () => [new Node('floor')],
      },
      later: { './prefabs/Distant.ts': () => fetchDistant() },
    },
  }));
});

/**
 * The bundle calls this through an arrow function, which reads the variable at each call. A test
 * can therefore put a failing function here and restore it later.
 */
let fetchDistant = async () => panelPrefab();

/**
 * Panels open only after `onUiBundleLoaded` has run. The two frames give the bundle time to
 * arrive.
 */
const loadUi = async () => {
  loadBundle('ui', () => UiMgr.onUiBundleLoaded());
  await frames(2);
};

test("a panel's hooks, events and sounds come in order, and the next request is opened after it", async () => {
  await loadUi();
  listen();
  UiMgr.openPanel('Shop', { note: 'first', ...callbacks });
  // The same panel is requested while the first request is still under way. It has to wait:
  // "onInit second" comes only after "UI_PANEL_CLOSED_Shop".
  UiMgr.openPanel('Shop', { note: 'second' });
  // The touch mask is requested at once, before the panel exists, and only once for both requests.
  expect(calls()).toEqual(['SHOW_MASK_ALL true']);
  await frames(30);
  expect(calls()).toEqual([
    'onInit first',
    'START_OPEN_UI_Shop',
    'UI_PANEL_OPENED Shop',
    'UI_PANEL_OPENED_Shop',
    'sound ui_panel_open',
    'onOpened first',
    'openCallback',
    'HIDE_MASK_ALL',
    'SHOW_BANNER_ADS',
  ]);
  expect(mask().active).toBe(false);

  panelOf('Shop').close();
  // A second close has no effect, so each closing step is expected only once below.
  panelOf('Shop').close();
  expect(calls()).toEqual([
    'SHOW_MASK_ALL true',
    'UI_PANEL_START_CLOSE Shop',
    'UI_PANEL_START_CLOSE_Shop',
    'HIDE_BANNER_ADS',
  ]);
  // Long enough for the panel to close and the next request to start, but too short for that one
  // to finish opening. The list therefore ends with "START_OPEN_UI_Shop".
  await frames(14);
  expect(calls()).toEqual([
    'HIDE_MASK_ALL',
    'sound ui_panel_close',
    'onClosed first',
    'closeCallback',
    'UI_PANEL_CLOSED Shop',
    'UI_PANEL_CLOSED_Shop',
    'SHOW_MASK_ALL true',
    'onInit second',
    'START_OPEN_UI_Shop',
  ]);
});

test('whichever step of a panel fails, the screen can be touched afterwards and the panel opens again', async () => {
  await loadUi();
  listen();
  // Opens and closes Shop while the given step fails, checks the mask and the panel's state after
  // both, and returns the recorded steps. The empty string matches no step, so nothing fails then.
  const lifeOf = async (step: string) => {
    failAt = step;
    UiMgr.openPanel('Shop', callbacks);
    await frames(30);
    expect([mask().active, UiMgr.isUiOpened('Shop')], step).toEqual([false, true]);
    panelOf('Shop').close();
    await frames(30);
    expect([mask().active, UiMgr.isUiOpened('Shop')], step).toEqual([false, false]);
    return calls();
  };
  const steps = await lifeOf('');
  // The steps of the undisturbed run serve twice: each of them fails once, and the whole list is
  // what every such run must still produce.
  for (const step of steps) expect(await lifeOf(step), step).toEqual(steps);
  for (const name of ['Missing', 'Broken', 'Bare']) {
    UiMgr.openPanel(name);
    await frames(30);
    expect([mask().active, UiMgr.isUiOpened(name)], name).toEqual([false, false]);
  }
  log.clear();
});

test("if a panel's file doesn't load, the player is told, then asked to restart, and the panel opens once it loads", async () => {
  await loadUi();
  const arrive = fetchDistant;
  // Loading fails twice: the first time only a tip about the network appears, the second time
  // CommonDialog opens.
  fetchDistant = () => Promise.reject(new Error('no network'));
  UiMgr.openPanel('Distant');
  await frames(5);
  expect(director.root.find('CommonTip')?.need(Label).text).toContain('网络');
  expect(UiMgr.isUiOpened('CommonDialog')).toBe(false);
  UiMgr.openPanel('Distant');
  await frames(30);
  expect(panelOf('CommonDialog').node.running).toBe(true);
  // Restored before the last opening, which must now succeed although two attempts have failed.
  fetchDistant = arrive;
  UiMgr.openPanel('Distant');
  await frames(30);
  expect(panelOf('Distant').node.running).toBe(true);
  log.clear();
});

test.each([
  ['while it opens', 5],
  ['while it is open', 30],
])('a scene change under a panel %s removes the touch mask and the banner', async (_, opened) => {
  await loadUi();
  // Shows minus hides. It must end at 0, so that no banner stays behind and none is hidden twice.
  let banners = 0;
  GlobalEvent.onText('SHOW_BANNER_ADS', () => banners++, {});
  GlobalEvent.onText('HIDE_BANNER_ADS', () => banners--, {});
  UiMgr.openPanel('Shop', { note: 'old' });
  UiMgr.openPanel('Shop', { note: 'new' });
  await frames(opened);
  director.loadScene('next');
  // Drops what the old panel recorded up to the scene change. "onInit new" must then come from the
  // waiting request, which survives the change.
  calls();
  await frames(30);
  expect(calls()).toContain('onInit new');
  expect(mask().active).toBe(false);
  panelOf('Shop').close();
  await frames(30);
  expect([mask().active, banners]).toEqual([false, 0]);
});

test('a panel told to close while opening opens first, and a close event closes only the innermost panel', async () => {
  await loadUi();
  UiMgr.openPanel('Fading');
  await frames(5);
  // After five frames the panel is still fading in. The request to close is kept until it has
  // opened, which is why "onOpened" still comes before the closing sound.
  panelOf('Fading').close();
  await frames(40);
  expect(calls()).toEqual(['onInit', 'sound ui_panel_open', 'onOpened', 'sound ui_panel_close', 'onClosed']);

  UiMgr.openPanel('Fading');
  await frames(30);
  const outer = UiMgr.getUIPanel('Fading')!;
  expect(outer.opacity).toBe(255);
  // Shop now lies inside Fading. Closing it from one of its own components must leave the outer
  // panel open.
  UiMgr.openPanel('Shop', { parent: outer });
  await frames(30);
  UiMgr.getUIPanel('Shop')!
    .need(CallRecorder)
    .closePanel({ closePosition: { x: 100, y: 50 } });
  await frames(11);
  // During closing the frame moves towards `closePosition`, so its x has left 0 on the way to 100.
  expect(panelOf('Shop').panel!.x).toBeGreaterThan(0);
  await frames(20);
  expect([UiMgr.isUiOpened('Shop'), UiMgr.isUiOpened('Fading')]).toEqual([false, true]);
  GlobalEvent.emit('HIDE_ALL_UI_PANEL');
  await frames(30);
  expect(UiMgr.isUiOpened('Fading')).toBe(false);
});

test('an open panel can be refilled, and a panel without cache is created at each opening', async () => {
  await loadUi();
  UiMgr.openPanel('Shop', { note: 'a' });
  await frames(30);
  UiMgr.forceOpenPanel('Shop', { note: 'b' });
  // Two refills in the same frame lead to one opening: with the one for "a" there are two
  // "onOpened" steps, not three.
  UiMgr.forceOpenPanel('Shop', { note: 'c' });
  await frames(30);
  expect(calls().filter((line) => line.startsWith('onOpened'))).toHaveLength(2);
  panelOf('Shop').close();
  await frames(30);
  expect(mask().active).toBe(false);

  UiMgr.openPanel('Fading', { do_not_cache: true });
  await frames(30);
  // A panel without cache can't be found through `getUIPanel`, even while it is open, so the test
  // searches the tree. After closing, its node is no longer valid.
  expect(UiMgr.getUIPanel('Fading')).toBeUndefined();
  const node = director.root.find('Fading')!;
  node.need(UiPanel).close();
  await frames(30);
  expect([node.valid, UiMgr.isUiOpened('Fading')]).toEqual([false, false]);
});

test('before the bundle has loaded, dialogs and tips wait for it, and other panels are dropped', async () => {
  UiMgr.openPanel('CommonDialog');
  UiMgr.openPanel('Shop');
  // A text that is already waiting isn't added again: "one", "one", "two" leaves two entries.
  for (const text of ['one', 'one', 'two']) UiMgr.showTip(text);
  expect(UiMgr.uiTipList).toEqual(['one', 'two']);
  await loadUi();
  await frames(30);
  expect([UiMgr.isUiOpened('CommonDialog'), UiMgr.isUiOpened('Shop')]).toEqual([true, false]);
  expect(tips()).toEqual(['one']);
});

/**
 * Lists the tips in the tree. Those that wait in the pool for their next use don't count.
 */
const tips = () => director.root.getAllBelow(CommonTip).map((tip) => tip.tipLabel.text);

test('tips appear every half second, also across a scene change, and their nodes are reused', async () => {
  await loadUi();
  // The empty text is skipped, so "three" follows "two" directly.
  for (const text of ['one', 'two', '', 'three']) UiMgr.showTip(text);
  await frames(3);
  expect(tips()).toEqual(['one']);
  await frames(30);
  expect(tips()).toEqual(['one', 'two']);
  director.loadScene('next');
  await frames(4);
  expect(tips()).toEqual(['three']);
  // Three frames of 0.6 seconds make 1.8 seconds, which is longer than the tip's clip of 1.5
  // seconds.
  await frames(3, 0.6);
  expect(tips()).toEqual([]);
  expect(UiMgr.commonTipPool.size).toBe(1);
  UiMgr.showTip('four');
  // With nothing waiting, a tip appears without any frame passing, and takes its node from the
  // pool, whose size falls from 1 to 0.
  expect([tips(), UiMgr.commonTipPool.size]).toEqual([['four'], 0]);
  await frames(30);
  UiMgr.showTip('four');
  expect(tips()).toEqual(['four']);
});

test('a panel that opens by itself ignores taps for a moment, and then always removes the touch mask', async () => {
  await loadUi();
  // Twenty frames after the request the mask is still there, and six taps don't remove it.
  const open = async () => {
    UiMgr.openPanel('Shop', { isUnasked: true });
    await frames(20);
    await tapMask(6);
    expect(mask().active).toBe(true);
  };
  await open();
  // Slow motion doesn't prolong it.
  director.speed = 0.1;
  // At a tenth of the speed these 20 frames are worth only two in game time, yet the mask goes.
  // The delay thus follows real time.
  await frames(20);
  expect(mask().active).toBe(false);
  director.speed = 1;
  panelOf('Shop').close();
  await frames(30);
  await open();
  // Closes the panel while it still ignores taps. The mask requests of both must balance, so the
  // count ends at 0.
  panelOf('Shop').close();
  await frames(10);
  expect(mask().active).toBe(true);
  await frames(30);
  expect([mask().active, mask().need(TopMask).maskCount]).toEqual([false, 0]);
});

test('the touch mask counts its requests, and five taps remove it only where that is allowed', async () => {
  const top = mask().need(TopMask);
  GlobalEvent.emit('SHOW_MASK_ALL');
  GlobalEvent.emit('SHOW_MASK_ALL');
  GlobalEvent.emit('HIDE_MASK_ALL');
  // Two requests and one release leave a count of 1. Neither request passed `true`, so taps change
  // nothing.
  await tapMask(6);
  expect([mask().active, top.maskCount]).toEqual([true, 1]);
  GlobalEvent.emit('SHOW_MASK_ALL', true);
  await tapMask(5);
  expect(top.maskCount).toBe(1);
  await tapMask(1);
  expect(mask().active).toBe(false);
  // The panel that has requested the mask hides it again, too.
  GlobalEvent.emit('HIDE_MASK_ALL');
  // If the release above had lowered the count from 0 to -1, this request would only bring it back
  // to 0 and the mask would stay hidden.
  GlobalEvent.emit('SHOW_MASK_ALL');
  expect(mask().active).toBe(true);
});
