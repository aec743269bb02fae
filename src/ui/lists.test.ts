/*
 * Runs `ListView` with a real `ScrollView` and `ListAdapter` on a headless host, and checks which
 * cells exist, where they are and which records they show. The `list` helper builds the node tree
 * and returns its parts with two shortcuts, one to load new records and one to read the shown
 * ones. Cells log their creation and binding in module variables, which are reset before each
 * test. Tests advance time by awaiting frames; checks without such a wait require the change to be
 * immediate.
 */
import { beforeEach, expect, test } from 'vitest';
import { director } from '../engine/director';
import { HeadlessHost } from '../engine/host/headless';
import { setHost } from '../engine/host/host';
import { input } from '../engine/input';
import { log } from '../engine/log';
import { Node } from '../engine/node';
import { RectMask } from '../engine/visuals/RectMask';
import { ScrollView } from '../engine/widgets/ScrollView';
import { ListAdapter } from './ListAdapter';
import { ListItem } from './ListItem';
import { ListView } from './ListView';

let host: HeadlessHost;
/**
 * Cells created by the template, as opposed to `bound`, which holds the row index of each
 * `setData` call. Together they tell reuse from creation.
 */
let made = 0;
let bound: number[] = [];

class Cell extends ListItem<string> {
  shown = '';

  override setData(data: string, index: number): void {
    this.shown = data;
    bound.push(index);
  }
}

function cell(): Node {
  made++;
  // With the spacing of 10, rows are 100 apart, and columns 110. The expected positions below rest
  // on this.
  const node = new Node('', { width: 100, height: 90 });
  node.add(Cell);
  return node;
}

beforeEach(() => {
  host = new HeadlessHost();
  setHost(host);
  director.run(() => {});
  made = 0;
  bound = [];
});

const frames = async (count: number) => {
  for (let i = 0; i < count; i++) await host.frame();
};

/**
 * The view is 400 high, so it spans four row steps. `settings` come last and replace the defaults;
 * a given margin replaces the whole object.
 */
function list(count: number, settings: Partial<Pick<ListView, 'column' | 'margin'>> = {}, horizontal = false) {
  const node = new Node('list', { x: 360, y: 640, width: 320, height: 400 });
  const content = node.attach(new Node('content', { width: 320, height: 400 }));
  node.add(RectMask);
  const scroll = node.add(ScrollView, { content, horizontal, vertical: !horizontal });
  const view = node.add(ListView, {
    itemTemplate: cell,
    scrollView: scroll,
    spacing: { x: 10, y: 10 },
    margin: { x: 0, y: 20, width: 0, height: 30 },
    ...settings,
  });
  const adapter = node.add(ListAdapter<string>);
  const show = (length: number, position?: string) => {
    adapter.setDataSet(Array.from({ length }, (_, i) => `record ${i}`));
    view.setAdapter(adapter, position);
  };
  // The same as a call in `onLoad` of a panel, which runs before that of its children.
  show(count);
  director.root.attach(node);
  // Follows child order, which need not be row order once cells are reused.
  const rows = () => content.children.map((child) => child.need(Cell).shown);
  return { view, adapter, scroll, content, show, rows };
}

test('a list of 1,000 rows uses at most ten cells, and scrolling by one row updates only one', async () => {
  const { scroll, content, rows } = list(1000);
  // 1000 cells of 90, 999 gaps of 10 and margins of 20 and 30 make 100040.
  expect(content.height).toBe(1000 * 100 - 10 + 50);
  await frames(2);
  expect(rows()[0]).toBe('record 0');
  bound = [];
  scroll.scrollTo({ y: 110 });
  await frames(2);
  // Row 0 spans 20 to 110 and has just left the view. Cells that stay in use must not be bound
  // again.
  expect(bound).toHaveLength(1);
  // Steps of 730 exceed the view's height, so no row stays visible from one step to the next.
  for (let y = 0; y <= 99000; y += 730) {
    scroll.scrollTo({ y });
    await frames(1);
    // A row surely in view: at 730 it is row 9, which spans 920 to 1010 in a view from 730 to
    // 1130.
    expect(rows()).toContain(`record ${Math.min(999, Math.ceil(y / 100) + 1)}`);
  }
  // Four visible rows, and two spare ones on each side.
  expect(made).toBeLessThanOrEqual(10);
});

test('rows are placed correctly in several columns and in a horizontal list', async () => {
  const grid = list(7, { column: 3 });
  expect(grid.content.height).toBe(3 * 100 - 10 + 50);
  const fifth = grid.content.find('item_4')!;
  // Index 4 is the middle cell of the second row. Its centre is 20 + 90 + 10 + 45 = 165 below the
  // top.
  expect([fifth.x, fifth.y]).toEqual([0, -(20 + 90 * 1.5 + 10)]);

  const line = list(30, { margin: { x: 5, y: 0, width: 5, height: 0 } }, true);
  expect(line.content.width).toBe(30 * 110 - 10 + 10);
  expect([line.content.find('item_1')!.x, line.content.find('item_1')!.y]).toEqual([5 + 150 + 10, 0]);
  line.view.scrollToItem(12);
  await frames(1);
  expect(line.rows()).toContain('record 12');
  // The margin isn't counted: item 12 starts at 1325, so 5 units stay free before it.
  expect(line.scroll.offset.x).toBe(12 * 110);
});

test('new data moves the list to the requested position and updates the cells, and an empty list shows nothing', async () => {
  const { view, adapter, show, rows, scroll } = list(50);
  show(40, 'bottom');
  await frames(2);
  expect(rows()).toContain('record 39');
  expect(scroll.offset.y).toBe(scroll.maxOffset.y);
  show(2);
  await frames(2);
  // Exactly two, so surplus cells must leave the content. Sorted, because child order isn't
  // guaranteed.
  expect(rows().sort()).toEqual(['record 0', 'record 1']);
  adapter.setDataSet(['new']);
  // Rebinds one cell without `setAdapter`, and the next line expects the result before any frame.
  view.updateItem(0);
  expect((view.getItemByIndex(0) as Cell).shown).toBe('new');
  show(0);
  await frames(2);
  expect(rows()).toEqual([]);
});

test('when records are added or removed, the list keeps its position and each cell its record', async () => {
  const { view, adapter, scroll, content, rows } = list(50);
  await frames(2);
  scroll.scrollTo({ y: 2000 });
  await frames(1);
  const cellOf = (record: string) => content.children.find((child) => child.need(Cell).shown === record)!;
  const seen = cellOf('record 21');
  const { y } = seen;
  adapter.setDataSet(['new', ...adapter.dataSet]);
  view.refresh();
  // The record moves from index 21 to 22, so its node must be kept, renamed and placed one step of
  // 100 lower while the offset stays.
  expect([scroll.offset.y, cellOf('record 21') === seen, seen.y, seen.name]).toEqual([2000, true, y - 100, 'item_22']);
  expect(new Set(rows()).size).toBe(rows().length);
  adapter.setDataSet(['left']);
  view.refresh();
  expect(rows()).toEqual(['left']);
  await frames(2);
  // One row makes the content 140 high, less than the view, so the old offset of 2000 must return
  // to 0.
  expect([rows(), scroll.offset.y]).toEqual([['left'], 0]);
});

test('pulling beyond the start is reported once per touch, and reaching the end is reported too', async () => {
  const { view, scroll, show } = list(0);
  let pulls = 0;
  let ends = 0;
  view.pullDown(() => pulls++);
  view.pullUp(() => ends++);
  await frames(2);
  expect([pulls, ends]).toEqual([0, 0]);
  show(20);
  const pull = async () => {
    input.report('begin', [{ id: 1, x: 360, y: 700 }]);
    await frames(1);
    // Fourteen moves of 10, one per frame, drag 140 units in a single touch, which must count as
    // one pull.
    for (let y = 690; y >= 560; y -= 10) {
      input.report('move', [{ id: 1, x: 360, y }]);
      await frames(1);
    }
    input.report('end', [{ id: 1, x: 360, y: 560 }]);
    // Lets the list come to rest before the next touch.
    await frames(90);
  };
  await pull();
  expect(pulls).toBe(1);
  await pull();
  expect([pulls, ends]).toEqual([2, 0]);
  scroll.scrollToBottom();
  await frames(2);
  expect(ends).toBe(1);
});

test('a cell without a size is reported in the log', () => {
  log.clear();
  const node = new Node('list');
  const scrollView = node.add(ScrollView, { content: node.attach(new Node('content')) });
  node.add(ListView, { itemTemplate: () => new Node('cell'), scrollView });
  director.root.attach(node);
  expect(log.lines.filter(({ level }) => level === 'error')).toHaveLength(1);
  // Removes the expected error from the shared log.
  log.clear();
});
