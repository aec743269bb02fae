/*
 * Runs widgets on a headless host: a test builds nodes, advances frames by hand, reports touches
 * or the mouse wheel to `input`, then checks positions, sizes and recorded callbacks. Callbacks
 * push texts to `received`, and `calls` takes them out as one line, so their order is checked too.
 * The host and this list are shared, and renewed before each test. Layouts and touches take effect
 * when a frame runs, so a test waits for `play` or `finger` before it looks. Coordinates grow
 * upwards.
 */
import { beforeEach, expect, test } from 'vitest';
import type { Clip } from '../clip';
import { director } from '../director';
import { figure } from '../figure/FigureData';
import { HeadlessHost } from '../host/headless';
import { setHost } from '../host/host';
import { BlockTouches, input } from '../input';
import { Node } from '../node';
import { Figure } from '../visuals/Figure';
import { Label } from '../visuals/Label';
import { RectMask } from '../visuals/RectMask';
import { Button } from './Button';
import { ClipPlayer } from './ClipPlayer';
import { Layout } from './Layout';
import { ScrollView } from './ScrollView';
import { Toggle, ToggleGroup } from './Toggle';

let host: HeadlessHost;
const received: string[] = [];
/**
 * Empties the list while reading it, so each check covers only what was called since the one
 * before.
 */
const calls = () => received.splice(0).join(' ');

beforeEach(() => {
  host = new HeadlessHost();
  setHost(host);
  director.run(() => {});
  // Emptied rather than replaced, because `calls` and the callbacks share this array. A failed
  // test may have left entries.
  received.length = 0;
});

const play = async (frames: number, seconds?: number) => {
  for (let i = 0; i < frames; i++) await host.frame(seconds);
};

/**
 * Every report has id 1, so begin, moves and end form one touch. The frame lets widgets react
 * before the next report.
 */
const finger = async (phase: 'begin' | 'move' | 'end', x: number, y: number) => {
  input.report(phase, [{ id: 1, x, y }]);
  await play(1);
};

/**
 * The view covers y 490 to 790 and the first cell 700 to 790, with another every 100 below. Ten
 * rows are 10 * 100 - 10 = 990 high, which leaves 990 - 300 = 690 to scroll.
 */
function list(rows: number) {
  const view = new Node('view', { x: 360, y: 640, width: 400, height: 300 });
  const content = view.attach(new Node('content', { width: 400 }));
  content.add(Layout, { kind: 'column', gapY: 10 });
  for (let i = 0; i < rows; i++) {
    const cell = content.attach(new Node(`cell${i}`, { width: 400, height: 90 }));
    cell.add(Button, { press: () => received.push(`tap${i}`) });
  }
  view.add(RectMask);
  const scroll = view.add(ScrollView, { content });
  director.root.attach(view);
  return { scroll, content };
}

test('a list: taps reach visible cells, a drag scrolls without tapping, and the list springs back at its end', async () => {
  const { scroll, content } = list(10);
  await play(1);
  expect(content.height).toBe(990);
  await finger('begin', 360, 780);
  await finger('end', 360, 780);
  // y 850 is above the view's upper edge at 790, so only the tap before it counts.
  await finger('begin', 360, 850);
  await finger('end', 360, 850);
  expect(calls()).toBe('tap0');

  await finger('begin', 360, 700);
  for (let y = 720; y <= 800; y += 20) await finger('move', 360, y);
  expect(scroll.offset.y).toBeGreaterThan(50);
  await finger('end', 360, 800);
  // The list may still move after the release. Once it rests, ten more frames must not change the
  // offset.
  await play(240);
  const rest = scroll.offset.y;
  await play(10);
  expect(scroll.offset.y).toBe(rest);
  expect(calls()).toBe('');

  scroll.scrollToBottom(0.2);
  await play(20);
  expect(scroll.offset.y).toBe(690);
  await finger('begin', 360, 600);
  // The list is already at its end, so this drag pulls it beyond 690. After the release it must
  // return to exactly 690.
  for (let y = 620; y <= 780; y += 20) await finger('move', 360, y);
  expect(scroll.offset.y).toBeGreaterThan(690);
  await finger('end', 360, 780);
  await play(240);
  expect(scroll.offset.y).toBe(690);
});

test('a list works when cells are removed during a touch, keeps its range, and scrolls to new cells', async () => {
  const { scroll, content } = list(10);
  await play(1);
  const cell = content.children[0]!;
  // The cell is destroyed inside its own callback, while its touch is still being handled.
  cell.need(Button).press = () => cell.destroy();
  await finger('begin', 360, 780);
  await finger('end', 360, 780);
  expect(cell.valid).toBe(false);
  await finger('begin', 360, 700);
  // This time a cell goes between the begin and the end of a touch.
  content.children[0]!.destroy();
  await finger('end', 360, 700);

  for (let i = 0; i < 5; i++) content.attach(new Node('more', { width: 400, height: 90 }));
  // 8 cells are left and 5 are new. No frame has run since they were attached, so `scrollToBottom`
  // itself must take their height into account.
  scroll.scrollToBottom();
  expect(scroll.offset.y).toBe(13 * 100 - 10 - 300);
  // `slice` copies the children, so destroying them doesn't disturb the loop. The 5 that stay are
  // 490 high, so the offset must drop from 990 to 490 - 300 = 190.
  for (const old of content.children.slice(5)) old.destroy();
  await play(2);
  expect(scroll.offset.y).toBe(190);
  await finger('begin', 360, 700);
  for (let y = 680; y >= 500; y -= 20) await finger('move', 360, y);
  expect(scroll.offset.y).toBeLessThan(50);
  await finger('end', 360, 500);
});

test('with two nested lists the inner one scrolls, and a dialog blocks touches and the mouse wheel', async () => {
  const { scroll: outer, content } = list(10);
  await play(1);
  // Index 0 puts the window at the top, y 700 to 790, so a drag from 750 begins inside both lists.
  const window = content.attach(new Node('window', { width: 400, height: 90 }), 0);
  const inner = window.add(ScrollView, { content: window.attach(new Node('long', { width: 400, height: 900 })) });
  await play(1);
  await finger('begin', 360, 750);
  for (let y = 760; y <= 800; y += 10) await finger('move', 360, y);
  await finger('end', 360, 800);
  expect([inner.offset.y > 20, outer.offset.y]).toEqual([true, 0]);

  const dialog = director.root.attach(new Node('dialog', { x: 360, y: 640, width: 720, height: 1280 }));
  dialog.add(BlockTouches);
  const turnWheel = async () => {
    // y 550 is in the outer list but below the window, so the inner list doesn't get the wheel.
    input.reportWheel({ x: 360, y: 550, amount: -1 });
    await play(1);
    return outer.offset.y;
  };
  expect(await turnWheel()).toBe(0);
  dialog.destroy();
  // One notch is a visible step, about a cell.
  expect(await turnWheel()).toBeGreaterThan(80);
});

test('a layout updates for replaced children, a new order, and changes in nested layouts', async () => {
  const box = () => new Node('box', { width: 50, height: 50 });
  const outer = director.root.attach(new Node('outer'));
  outer.add(Layout, { kind: 'column' });
  const middle = outer.attach(new Node('middle'));
  middle.add(Layout, { kind: 'row' });
  const inner = middle.attach(new Node('inner'));
  inner.add(Layout, { kind: 'column' });
  inner.attachAll([box(), box()]);
  await play(1);
  expect(outer.height).toBe(100);
  // The new boxes have the same number and sizes as the old, so no height changes, but they still
  // need positions.
  inner.destroyChildren();
  inner.attachAll([box(), box()]);
  await play(1);
  expect(inner.children.map(({ y }) => y)).toEqual([25, -25]);
  // Attaching the first child again moves it to the end. With the third box the column is 150
  // high, and centres run from 50 down to -50.
  inner.attach(inner.children[0]!);
  inner.attach(box());
  await play(1);
  expect(inner.children.map(({ y }) => y)).toEqual([50, 0, -50]);
  expect(outer.height).toBe(150);
  inner.children[0]!.destroy();
  // A single frame must carry the new height from the innermost layout through both outer ones.
  await play(1);
  expect([inner, middle, outer].map(({ height }) => height)).toEqual([100, 100, 100]);
});

test('a layout puts a child back in its place after it was removed, moved and added again', async () => {
  const row = director.root.attach(new Node('row'));
  row.add(Layout, { kind: 'row' });
  const child = row.attach(new Node('child', { width: 40, height: 40, anchorX: 0 }));
  await play(1);
  const { x } = child;
  // No frame runs before the child is back, so the layout finds the same children as before and
  // must still undo the shift of 30.
  child.detach();
  child.x = x + 30;
  row.attach(child);
  await play(1);
  expect(child.x).toBe(x);
});

test('a grid breaks into rows, skips hidden children and has its height at once', () => {
  // Three cells and two gaps fill the width: 3 * 100 + 2 * 10 = 320. The grid isn't in the scene,
  // so its size comes from `refresh` alone.
  const grid = new Node('grid', { width: 320 });
  const cells = [0, 1, 2, 3].map((i) => grid.attach(new Node(`${i}`, { width: 100, height: 50 })));
  cells[1]!.active = false;
  const layout = grid.add(Layout, { kind: 'grid', gapX: 10, gapY: 5, align: 'start' });
  layout.refresh();
  expect(grid.height).toBe(50);
  cells[1]!.active = true;
  layout.refresh();
  // The fourth visible cell opens a second row: 50 + 5 + 50 = 105. Measured from the grid's
  // centre, the first cell is at x -160 + 50 = -110 and y 52.5 - 25 = 27.5.
  expect(grid.height).toBe(105);
  expect(cells.map(({ x, y }) => [x, y])).toEqual([
    [-110, 27.5],
    [0, 27.5],
    [110, 27.5],
    [-110, -27.5],
  ]);
});

test('a guarded button ignores quick taps that began on something else, but not those that began just beside it', async () => {
  const at = { x: 360, y: 640, width: 300, height: 300 };
  const panel = director.root.attach(new Node('panel', at));
  panel.add(BlockTouches);
  const button = panel.attach(new Node('button', { width: 100, height: 100 }));
  button.add(Button, { isGuarded: true, press: () => received.push('pay') });
  const tap = async (x: number) => {
    await finger('begin', x, 640);
    await finger('end', x, 640);
  };
  // The button covers x 310 to 410, so 420 hits the panel just beside it and 400 the button.
  await tap(420);
  await tap(400);
  expect(calls()).toBe('pay');
  await play(30);
  const above = director.root.attach(new Node('above', at));
  above.add(Button, { press: () => above.destroy() });
  // The first tap removes the node above. The other two reach the guarded button, but continue a
  // quick series that began elsewhere.
  for (let i = 0; i < 3; i++) await tap(400);
  expect(calls()).toBe('');
  // Long frames delay the taps, but they were quick.
  director.root.attach(new Node('above', at)).add(Button);
  // By their own `time` the taps are only 200 apart, though 30 frames run after each. The guard
  // must go by that time, not by frames.
  for (const time of [0, 200, 400]) {
    for (const phase of ['begin', 'end'] as const) input.report(phase, [{ id: 1, x: 400, y: 640, time }]);
    await play(30);
    director.root.find('above')?.destroy();
  }
  expect(calls()).toBe('');
});

test('only one toggle of a group is on, and only a tap calls its listener', async () => {
  const group = new ToggleGroup();
  const toggles = ['a', 'b'].map((value) =>
    director.root
      .attach(new Node(value, { width: 10, height: 10 }))
      .add(Toggle, { group, change: (on) => received.push(`${value}:${on}`) }),
  );
  toggles[0]!.checked = true;
  // The first click turns b on, and a off through `switchTo`, which doesn't call `change`. The
  // second does nothing, because in a group a tap can't turn a toggle off.
  toggles[1]!.node.need(Button).click();
  toggles[1]!.node.need(Button).click();
  expect(calls()).toBe('b:true');
  expect(group.checked).toBe(toggles[1]);
});

test('only one toggle of a group is on, also before it is on the screen', () => {
  const group = new ToggleGroup();
  // A toggle joins the set as soon as `group` is assigned, and the setter of `checked` goes
  // through that set, so neither needs a parent node or a button.
  const [one, other] = [0, 1].map(() => new Node().add(Toggle, { group }));
  one!.checked = true;
  other!.checked = true;
  expect(group.checked).toBe(other);
  expect(one!.checked).toBe(false);
});

test('a clip calls methods in order, ends once, and leaves its node at its position', async () => {
  const jump: Clip = {
    length: 0.5,
    events: [[0.1, 'sing|la']],
    tracks: {
      '': {
        y: [
          [0, 0],
          [0.25, 40],
          [0.5, 0],
        ],
      },
    },
  };
  const node = director.root.attach(new Node('n', { y: 100 }));
  const player = node.add(ClipPlayer, {
    clips: { jump, spin: { length: 1, plays: 0 } },
    receiver: { sing: (text: string) => received.push(text) },
  });
  player.events.on('END', (name) => received.push(`end:${name}`), node);
  player.play();
  await play(1);
  await play(1, 0.2);
  // After 0.2 seconds the track is about 40 * 0.2 / 0.25 = 32 above the starting 100.
  expect(node.y).toBeGreaterThan(125);
  // Starting again must first put the node back at 100, or the jump would add to the height
  // already reached.
  player.play('jump');
  expect(node.y).toBeCloseTo(100);
  // The clip is at 0.3 after the first frame, past its event, and ends in the second. The third
  // must not report the end again.
  await play(3, 0.3);
  expect(calls()).toBe('la la end:jump');
  expect(node.y).toBeCloseTo(100);
  // With `plays: 0` the clip repeats without end, so five full lengths bring no `END`, and `stop`
  // brings none either.
  player.play('spin');
  await play(5, 1);
  player.stop();
  expect(calls()).toBe('');
});

test("the next clip continues from a node's original position, or from where it was moved since", async () => {
  const slide = (from: number, to: number, events: Clip['events'] = []): Clip => ({
    length: 0.1,
    events,
    tracks: {
      '': {
        x: [
          [0, from],
          [0.1, to],
        ],
      },
    },
  });
  const node = director.root.attach(new Node('door', { x: 100 }));
  const clips = { open: slide(0, 50), close: slide(50, 0), jam: slide(0, 20, [[0.05, 'stop']]) };
  const player = node.add(ClipPlayer, { clips });
  await play(1);
  const after = async (name: string) => {
    player.play(name);
    await play(3, 0.1);
    return node.x;
  };
  // Tracks add to the original x of 100, so close ends at 100 + 0. Counted from the 150 that open
  // reached, it would end at 150.
  expect([await after('open'), await after('close'), await after('open')]).toEqual([150, 100, 150]);
  // An event stops this clip halfway. The next one must still count from 100, not from where the
  // node was left.
  await after('jam');
  expect(await after('open')).toBe(150);
  // A position set from outside becomes the new origin, so close ends at 300 + 0.
  node.x = 300;
  expect(await after('close')).toBe(300);
});

test('a figure replaced during its own event reports nothing more of the old one', async () => {
  const figureOf = (name: string) =>
    figure({
      bones: { root: [null, 0, 0] },
      motions: {
        hit: {
          length: 1,
          events: [
            [0.1, `${name}1`],
            [0.2, `${name}2`],
          ],
        },
        still: { length: 0, plays: 0 },
      },
    });
  const actor = director.root.attach(new Node('actor')).add(Figure, { data: figureOf('old') });
  const hear = (text: string) => {
    received.push(text);
    if (text === 'old1') actor.data = figureOf('new');
  };
  actor.events.on('EVENT', hear, actor);
  actor.play('hit');
  // A frame of one second passes both events at once. The listener changes `data` during the
  // first, so the second must be dropped.
  await play(3, 1);
  expect(calls()).toBe('old1');
  // This motion has no length and no limit on its plays, but must count as finished rather than
  // repeat.
  actor.play('still');
  await play(2);
  expect(actor.player!.playing).toBe(false);
});

test('a label grows with its text, wraps at its width, or shrinks into its box', () => {
  const node = new Node('text');
  const label = node.add(Label, { size: 20, text: '一二三四五六' });
  const wide = node.width;
  expect(wide).toBeGreaterThan(40);
  label.text = '一二三';
  expect(node.width).toBeCloseTo(wide / 2);
  // From here the node keeps its width, three letters, and the text must fit into it. A comma may
  // not begin a line.
  label.fit = 'wrap';
  label.text = '一二三四，五六';
  const lines = new Set(label.layout.runs.map((run) => run.y));
  expect(lines.size).toBe(3);
  expect(label.layout.runs.every((run) => !run.text.startsWith('，'))).toBe(true);
  // Centred lines have similar lengths, and keep words and clauses whole rather than leaving one letter alone.
  const linesOf = (text: string, letters: number) => {
    // `wide` is the width of six letters, so this makes room for `letters` of them.
    node.width = (letters * wide) / 6;
    label.text = text;
    return label.layout.runs.map((run) => run.text);
  };
  // Filling the first line would leave one letter on the second, so the text is halved. In the
  // next case the comma outweighs equal lengths.
  expect(linesOf('一二三四五六七八', 7)).toEqual(['一二三四', '五六七八']);
  expect(linesOf('一二，三四五六七八', 7)).toEqual(['一二，', '三四五六七八']);
  expect(linesOf('马上获得3点技能点', 5)).toEqual(['马上获得', '3点技能点']);
  // Equal halves of five letters would split the word 最大, so the break comes after six.
  expect(linesOf('获得十分最大生命提升', 6)).toEqual(['获得十分最大', '生命提升']);
  // Text aligned left fills each line before breaking, even if one letter is left over.
  label.align = 'left';
  expect(linesOf('一二三四五六七\n一', 6)).toEqual(['一二三四五六', '七', '一']);
  // The box now holds one and a half letters, far less than the longest line, so the letters must
  // get smaller.
  node.setSize(wide / 4, 20);
  label.fit = 'shrink';
  expect(Math.max(...label.layout.runs.map((run) => run.x + run.width))).toBeLessThanOrEqual(wide / 4 + 0.1);
});
