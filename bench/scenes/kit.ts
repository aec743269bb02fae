// The interface kit on two pages: /bench/?scene=kit and &page=2
import { loadBundle, registerBundle } from '../../src/engine/bundles';
import { Node } from '../../src/engine/node';
import { screenBox } from '../../src/engine/screen';
import { Fill } from '../../src/engine/visuals/Shape';
import * as kit from '../../src/ui/kit';
import { ListItem } from '../../src/ui/ListItem';
import { loadFont } from '../loadFont';

// Only registers the bundle; its content is imported when `loadBundle` asks for it.
registerBundle('start', () => import('../../src/content/start/index'));

/**
 * The bundle and the font are awaited before the first widget is made, because the kit draws its
 * pictures and texts from them.
 */
export default async function scene(): Promise<Node[]> {
  await new Promise<void>((resolve) => loadBundle('start', () => resolve()));
  await loadFont();
  const canvas = screenBox();
  // Put in first, so it lies behind everything else, and made so large that it reaches far beyond
  // the edges.
  const ground = kit.put(canvas, new Node('ground', { width: 4000, height: 4000 }));
  ground.color = 0x9ccf8f;
  ground.add(Fill);
  if (new URLSearchParams(location.search).get('page') === '2') secondPage(canvas);
  else firstPage(canvas);
  return [canvas];
}

/**
 * Shows the small widgets once in each look. The rows go from y 580 at the top down to -400, and
 * each container places what is put into it.
 */
function firstPage(canvas: Node): void {
  const purses = kit.row(canvas, { y: 580, gap: 24 });
  kit.walletPill(purses, { icon: 'coin', press() {} }).text = '12.5万';
  kit.walletPill(purses, { icon: 'gem', press() {} }).text = '320';
  // Without `press`, to show the pill that cannot be tapped beside the two that can.
  kit.walletPill(purses, { icon: 'energy' }).text = '38/40';

  const buttons = kit.grid(canvas, { width: 640, y: 380 });
  kit.textButton(buttons, '开始战斗', { sprout: true });
  kit.textButton(buttons, '返 回', { glaze: 'sky' });
  kit.textButton(buttons, '免费领取', { glaze: 'violet' });
  kit.textButton(buttons, '1200', { glaze: 'leaf', icon: 'coin' });
  // The same button as the one before except for this flag, so the two looks can be compared side
  // by side.
  kit.textButton(buttons, '1200', { glaze: 'leaf', icon: 'coin' }).isTooExpensive = true;
  kit.textButton(buttons, '已领取').interactable = false;

  const small = kit.row(canvas, { y: 160 });
  // The badge goes on the node of the button, and is switched on here to be seen.
  kit.badge(kit.smallButton(small, '领取').node).active = true;
  kit.smallButton(small, '升级', { glaze: 'sky' });
  kit.smallButton(small, '50', { glaze: 'leaf', icon: 'gem' });

  const bars = kit.column(canvas, { y: -130 });
  kit.bar(bars, { fill: 'berry', width: 420, progress: 0.7 }).label.text = '700/1000';
  kit.bar(bars, { fill: 'sky', width: 420, progress: 0.4 });
  // 4 percent of 420 is just under 17 units, which shows the rounded ends of a bar that is almost
  // empty.
  kit.bar(bars, { width: 420, progress: 0.04 });

  const round = kit.row(canvas, { y: -270, gap: 24 });
  for (const name of ['bag', 'heart', 'tree']) kit.iconButton(round, name);
  // One switch turned on, and beside it one as it starts.
  kit.switchButton(round).checked = true;
  kit.switchButton(round);

  kit.tipBanner(canvas, '金币不足！', { y: -400 });
}

/**
 * Connects a cell to the list, which hands it an entry through `setData`. The node needs a child
 * called `text` with a label, which is looked up at each call.
 */
class Row extends ListItem<string> {
  words = '';

  override setData(data: string): void {
    this.node.find('text')!.get('Label');
    this.words = data;
  }
}

/**
 * Shows the large widgets together: a popup, with tabs and a scrolling list on a page inside it
 * and two buttons at its bottom edge. Everything goes into `panel.body`, while only `panel.root`
 * is attached to the canvas.
 */
function secondPage(canvas: Node): void {
  const panel = kit.popup({ title: '商 店', width: 664, height: 1000 });
  canvas.attach(panel.root);
  const page = kit.page(panel.body, { top: 80, width: panel.body.width, height: 640 });
  kit.tabs(page, [
    { value: 'bag', words: '物品', icon: 'bag' },
    { value: 'heart', words: '任务', icon: 'heart' },
    { value: 'tree', words: '建筑', icon: 'tree' },
  ]);
  // Makes one new cell per call and is handed to the list as its pattern, so it must not keep
  // anything between calls.
  const item = () => {
    // A card wants a parent, so it gets an empty node and is then taken off it again; the list
    // receives a cell that hangs nowhere.
    const cell = kit.card(new Node(), { width: 530, height: 130 });
    cell.detach();
    kit.icon(cell, 'key', 98, { left: 8 });
    kit.text(cell, 'body', '黄金钥匙', { left: 140, top: 22, size: 28 });
    kit.text(cell, 'note', '可以打开一个宝箱', { left: 140, bottom: 26 });
    kit.smallButton(cell, '50', { glaze: 'leaf', icon: 'gem', right: 14 });
    cell.add(Row);
    return cell;
  };
  const list = kit.scrollList(page, { item, height: 612, width: 562 });
  // 40 cells of 130 would need 5200 units, far more than the 612 of the list, so there is
  // something to scroll.
  list.adapter.setDataSet(Array.from({ length: 40 }, (_, i) => `${i}`));
  // Runs only after `scene` has given back its canvas, so the view gets the adapter when the
  // building of the page is over.
  setTimeout(() => list.view.setAdapter(list.adapter), 100);
  // The two buttons are 282 wide each and hold on to opposite edges of the body, so they share one
  // line.
  kit.textButton(panel.body, '免费刷新', { glaze: 'violet', bottom: 0, left: 0, width: 282 });
  kit.textButton(panel.body, '全部领取', { sprout: true, bottom: 0, right: 0, width: 282 });
}
