// Layout tests of the village's HUD and of all panels with the gallery's sample data, on a short and a tall phone:
// touch targets are large enough, nothing overlaps or leaves the screen, and all texts are legible, also in a fight.
import { beforeAll, expect, test } from 'vitest';
import fightSamples from '../gallery/samples/battleScene';
import { setPlayer } from '../gallery/samples/parts/samplePlayer';
import { MainUi } from '../src/base/scene/hud/MainUi';
import { getAsset, loadBundle, loadLater } from '../src/engine/bundles';
import type { Component } from '../src/engine/component';
import { director } from '../src/engine/director';
import { BlockTouches } from '../src/engine/input';
import { Node } from '../src/engine/node';
import { screen } from '../src/engine/screen';
import { Label } from '../src/engine/visuals/Label';
import { Sprite } from '../src/engine/visuals/Sprite';
import { Button } from '../src/engine/widgets/Button';
import { ScrollView } from '../src/engine/widgets/ScrollView';
import { card, Ink, kitPicture, MIN_TOUCH_SIZE, text } from '../src/ui/kit';
import { UiPanel } from '../src/ui/UiPanel';
import type { Play } from './driver/Play';
import { LegibilityChecker } from './help/LegibilityChecker';
import { panelStates } from './help/panelStates';
import { enter, start } from './start';

const SCREENS = { short: [360, 640], long: [390, 844] } as const;
/** Allowed overlap, because texts don't fill their boxes. */
const SLACK = 6;

/**
 * Edges in whole screen pixels. `high` is the edge with the larger y. `what` names the box in the
 * messages.
 */
interface Box {
  what: string;
  node: Node;
  left: number;
  right: number;
  low: number;
  high: number;
}

/**
 * Shared by the tests of this file, which therefore depend on their order: each continues with the
 * game and the screen size that the previous one left. The last test replaces `play`.
 */
let play: Play;
let reader: LegibilityChecker;

beforeAll(async () => {
  play = await start({ storage: { yinsi_agree: 'true' } });
  await enter(play, 'main');
  loadLater('ui');
  await play.frames(2);
  reader = new LegibilityChecker();
});

/**
 * Node coordinates start at the anchor: a node 100 wide with anchorX 0.5 reaches from -50 to 50.
 * Rounding avoids faults from fractions of a pixel.
 */
function boxOf(node: Node, what: string): Box {
  const { width, height, anchorX, anchorY } = node;
  const a = node.toScreen({ x: -width * anchorX, y: -height * anchorY });
  const b = node.toScreen({ x: width * (1 - anchorX), y: height * (1 - anchorY) });
  const round = Math.round;
  return { what, node, left: round(a.x), right: round(b.x), low: round(a.y), high: round(b.y) };
}

/** Visible and not cut off by a scroll view. */
function isSeen({ node, left, right, low, high }: Box): boolean {
  if (!node.running) return false;
  for (let at = node.parent; at; at = at.parent) {
    const { mask } = at;
    // Both the lower and the upper edge must show, tested at the middle of the width. So a row
    // that is half scrolled out isn't checked at all.
    if (mask && ![low, high].every((y) => mask.shows(at.fromScreen({ x: (left + right) / 2, y })))) return false;
  }
  return true;
}

/** The full-screen map that contains the node. Its content can be moved away from under other nodes. */
function mapOf(node: Node): Node | undefined {
  // Starts with the node itself, so a map is its own map. Narrower scroll views don't count, and
  // their content is compared with what surrounds them.
  let at: Node | undefined = node;
  while (at && !(at.get(ScrollView) && at.width >= screen.width)) at = at.parent;
  return at;
}

function overlap(a: Box, b: Box): boolean {
  // A label on its button is no overlap, so parents and descendants are skipped. Nodes of
  // different maps, or one inside and one outside a map, are skipped too; two nodes without a map
  // are compared.
  if (a.node.isBelow(b.node) || b.node.isBelow(a.node) || mapOf(a.node) !== mapOf(b.node)) return false;
  // Both directions must exceed the slack. Boxes from 0 to 50 and from 44 to 90 share 6 and pass;
  // if the second starts at 43, they share 7 and overlap, provided that their heights do too.
  return (
    Math.min(a.right, b.right) - Math.max(a.left, b.left) > SLACK &&
    Math.min(a.high, b.high) - Math.max(a.low, b.low) > SLACK
  );
}

/** Selects components in front of the last cover of the panel; those behind can't be used. */
function inFront(panel: Node): (component: Component) => boolean {
  // Numbers the nodes depth first, a parent before its children and siblings in their order. A
  // higher number is taken as further in front.
  const order = new Map<Node, number>();
  const number = (node: Node) => {
    order.set(node, order.size);
    node.children.forEach(number);
  };
  number(panel);
  // Covers narrower than the panel don't hide all of it, so they don't count.
  const covers = panel.getAllBelow(BlockTouches).filter(({ node }) => node.running && node.width >= panel.width);
  // Without a cover, the maximum of nothing is -Infinity, and everything counts as in front. With
  // several, the last one decides, for example that of a dialog above the panel's own content.
  const first = Math.max(...covers.map(({ node }) => order.get(node)!));
  return ({ node }) => order.get(node)! >= first;
}

function problemsOf(panel: Node): string[] {
  const whole = boxOf(panel, 'screen');
  const isInFront = inFront(panel);
  // Buttons as wide as the whole panel are left out, since they would overlap with everything on
  // it. A button without a text is reported by its node's name.
  const buttons = panel
    .getAllBelow(Button)
    .filter(isInFront)
    .map(({ node }) => boxOf(node, `button ${node.getAllBelow(Label)[0]?.text || node.name}`))
    .filter((box) => isSeen(box) && box.right - box.left < whole.right - whole.left);
  const texts = panel
    .getAllBelow(Label)
    .filter((label) => label.text !== '' && isInFront(label))
    .map(({ node, text }) => boxOf(node, `text ${text}`))
    .filter(isSeen);
  // The picture belongs to a child of the card, so the box is that of its parent.
  const cards = panel
    .getAllBelow(Sprite)
    .filter(({ picture }) => picture === kitPicture('card'))
    .map(({ node }) => boxOf(node.parent!, 'card'));
  const all = [...buttons, ...texts];
  // One message for each fault, and an empty list if all is well. Each pair is compared once,
  // because a box is only matched with those after it in the list.
  return [
    ...buttons
      .filter(({ left, right, low, high }) => Math.min(right - left, high - low) < MIN_TOUCH_SIZE)
      .map(({ what, left, right, low, high }) => `${what} is only ${right - left} x ${high - low}`),
    ...all
      .filter(({ left, right, low, high }) => left < 0 || low < 0 || right > screen.width || high > screen.height)
      .map(({ what }) => `${what} leaves the screen`),
    ...all.flatMap((a, i) => all.slice(i + 1).flatMap((b) => (overlap(a, b) ? `${a.what} and ${b.what} overlap` : []))),
    // A text must not be wider than its button or card.
    ...texts.flatMap((text) => {
      // Buttons come first in the search, so a text on a button inside a card is measured against
      // the button. Only the sides are compared, not the height.
      const holder = [...buttons, ...cards].find(({ node }) => text.node.isBelow(node));
      return holder && (text.left < holder.left || text.right > holder.right)
        ? `${text.what} leaves its ${holder.what}`
        : [];
    }),
  ];
}

/** Checks again after 2 s if there are faults, because some texts may still be fading in. */
async function unreadable(within: Node): Promise<string[]> {
  if (reader.faults(within).length > 0) await play.seconds(2);
  return reader.faults(within);
}

test.each(Object.entries(SCREENS))('the buttons in the village fit a %s screen', async (_, [width, height]) => {
  screen.fit(width, height);
  const hud = director.root.find('HUD')!;
  // These two buttons only exist on some platforms.
  const { btnHotGame, btnExcitationAd } = hud.need(MainUi);
  for (const button of [btnHotGame, btnExcitationAd]) button.active = true;
  // The side bar is outside the screen.
  hud.find('side')!.active = false;
  // Lets the layout adapt to the new size and the changed buttons before it is measured.
  await play.frames(2);
  expect(problemsOf(hud)).toEqual([]);
});

test.each(Object.entries(SCREENS))(
  'all panels fit a %s screen, and their texts are legible',
  async (_, [width, height]) => {
    screen.fit(width, height);
    const states = panelStates();
    // With an empty list of states, the loop below would check nothing and the test would still
    // pass.
    expect(states.length).toBeGreaterThan(10);
    // Collected by path instead of failing at once, so one run shows the faults of all panels.
    const faults: Record<string, string[]> = {};
    for (const { path, name, open, panel } of states) {
      open();
      // Gives the panel time to finish opening; boxes measured earlier could be in motion.
      await play.seconds(0.6);
      const found = problemsOf(panel()!);
      // Legibility is checked on the long screen alone, while the layout is checked on both.
      if (width === 390) found.push(...(await unreadable(panel()!)));
      if (found.length > 0) faults[path] = found;
      panel()!.need(UiPanel).close();
      await play.seconds(0.4);
      // A panel that stayed open would remain under the next one and distort its check.
      expect(director.root.find(name), path).toBeUndefined();
    }
    expect(faults).toEqual({});
    expect(play.errors()).toEqual([]);
  },
);

test('the texts of a grown village and of a fight are legible', async () => {
  screen.fit(390, 844);
  setPlayer({ village: { 0: { level: 3 }, 2: { level: 5 }, 3: { level: 4 }, 21: { level: 1 }, 22: { level: 1 } } });
  await play.seconds(1);
  // Makes sure that there are texts to check, as an empty village would have no faults.
  expect(play.texts().length).toBeGreaterThan(5);
  expect(await unreadable(director.root)).toEqual([]);
  loadBundle('battleScene', () => {});
  await play.frames(2);
  // The samples also contain other things; this keeps the states of the fight's HUD.
  const states = Object.entries(fightSamples).filter(([path]) => path.startsWith('prefabs/hud/BattleHud'));
  for (const [path, show] of states) {
    // The key may carry a variant after a question mark, which isn't part of the prefab's path.
    const hud = director.root.attach(getAsset('battleScene', path.split('?')[0]!, 'prefab')!());
    hud.zIndex = 1;
    show(hud);
    await play.seconds(0.5);
    expect(await unreadable(hud), path).toEqual([]);
    // Removed before the next state, so that two HUDs don't lie on top of each other.
    hud.destroy();
  }
});

test('the legibility checker reports small texts and low contrast', async () => {
  const sheet = play.mount(card(new Node('sheet'), { width: 600, height: 300 }));
  const write = (color: number, size: number, outline?: number) => {
    // Each further label is 40 lower, because the sheet has one child more by then. So the samples
    // don't cover each other.
    const label = text(sheet, 'note', 'Ab', { color, size, y: 100 - 40 * sheet.children.length });
    if (outline !== undefined) label.outline = { color: outline, width: 4 };
  };
  write(Ink.text, 22);
  // Too small: the same colour passes at 22, so the size alone causes this fault.
  write(Ink.text, 18);
  write(0xff6f6f, 22);
  write(0xffffff, 22);
  // The same white as before, which has almost no contrast to the card. The outline makes it
  // legible, so it must not appear among the faults.
  write(0xffffff, 22, Ink.outline);
  await play.frames(2);
  const found = await unreadable(sheet);
  sheet.destroy();
  expect(found).toEqual([
    '"Ab" is 9.8 px high',
    '"Ab" has 2.6 to 1, #ff6f6f on #fffaf0',
    '"Ab" has 1.0 to 1, #ffffff on #fffaf0',
  ]);
});

test('all texts on the way into the first fight are legible', async () => {
  // Starts without a storage, so this is a new player. It replaces the shared game, and a test
  // added below would run in this one.
  play = await start();
  screen.fit(390, 844);
  // A set, because the same text is seen in several looks and should be reported once.
  const faults = new Set<string>();
  const look = async () => {
    for (const fault of reader.faults()) faults.add(fault);
  };
  await play.seconds(1);
  await look();
  await enter(play, 'battle');
  // Looks once a second, since texts come and go at the start of the fight.
  for (let second = 0; second < 6; second++) {
    await play.seconds(1);
    await look();
  }
  expect([...faults]).toEqual([]);
});
