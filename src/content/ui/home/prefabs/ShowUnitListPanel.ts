/*
 * Builds the overview popup: a picture with a total at the top, and below it a scrolling column of
 * groups that can unfold into rows of buildings. Factories are nested: `ShowUnitListPanel` gets
 * `group`, and each group's `ShowUnitListItem` gets `buildingRow`. Groups and rows share
 * `pressAnywhere`, which turns the whole row into one large button. The popup is as high as the
 * screen, so the picture and list are placed again when the body changes size.
 */
import { ShowUnitListChildItem } from '../../../../base/panels/ShowUnitListChildItem';
import { ShowUnitListItem } from '../../../../base/panels/ShowUnitListItem';
import { ShowUnitListPanel } from '../../../../base/panels/ShowUnitListPanel';
import { picture, prefab } from '../../../../engine/bundles';
import { Node } from '../../../../engine/node';
import { Fill } from '../../../../engine/visuals/Shape';
import { Button } from '../../../../engine/widgets/Button';
import { Layout } from '../../../../engine/widgets/Layout';
import {
  card,
  cell,
  Ink,
  icon,
  popup,
  put,
  row,
  scrollArea,
  smallButton,
  sprite,
  type TextButton,
  text,
} from '../../../../ui/kit';
import { TAG } from '../../families/unitSheet';

const WIDTH = 584;
const GROUP = { width: WIDTH, height: 104 };
const ROW = { width: WIDTH - 44, height: 100 };
const GAP = 8;
/**
 * Height reserved for the picture, which is 164 high and so keeps 6 free above and below.
 */
const OUTLOOK = 176;

/** The whole row takes the taps for its buttons, of which at most one is visible. `locked` is called if none is. */
function pressAnywhere(row: Node, buttons: readonly TextButton[], locked = () => {}): void {
  // The buttons must not take touches themselves, or a tap on one would miss the row's handler.
  for (const { node } of buttons) node.touchable = false;
  // Looked up anew at each press or change of look, because the component may switch which button
  // is active. If several were active, the first in the list would win.
  const shown = () => buttons.find(({ node }) => node.active);
  const press = () => {
    const button = shown();
    if (button) button.click();
    else locked();
  };
  // Passes the row's pressed look on to the visible button, so that it reacts although it gets no
  // touch; with none visible nothing changes.
  row.add(Button, { press, look: (state) => shown()?.look?.(state) });
}

function buildingRow(): Node {
  const node = cell(ROW);
  const iconSprite = icon(put(node, new Node('icon'), { x: 50 - ROW.width / 2 }), undefined, 56);
  const title = text(node, 'body', '', { left: 92 });
  const time = text(node, 'note', '', { x: 40, color: Ink.hint });
  const btnGoto = smallButton(node, '前 往', { glaze: 'sky', width: 150, right: 10, y: 3 });
  // Has no `locked` callback, so a tap does nothing while the button is hidden.
  pressAnywhere(node, [btnGoto]);
  node.add(ShowUnitListChildItem, { title, iconSprite, time, btnGoto });
  return node;
}

/**
 * The head card stays in place while `unitLayout`, the container for the building rows, lies under
 * it in the same column. `item` is assigned after the buttons whose handlers use it.
 */
function group(): Node {
  const node = new Node('group', { width: WIDTH });
  const head = card(node, GROUP);
  const iconSprite = icon(put(head, new Node('icon'), { x: 54 - WIDTH / 2 }), undefined, 68);
  // Added after the card and icon but before the texts and buttons, so it tints the former and
  // leaves the latter clear.
  const maskNode = put(head, new Node('mask', GROUP));
  Object.assign(maskNode, { color: 0x7a6658, opacity: 80 });
  maskNode.add(Fill, { radius: 24 });
  const title = text(head, 'heading', '', { left: 104, size: 30 });
  const time = text(head, 'note', '', { x: 60, color: Ink.hint });
  const button = (words: string, press: () => void) =>
    smallButton(head, words, { glaze: 'sky', width: 150, right: 12, y: 3, press });
  const unlockTip = text(head, 'body', '(未解锁)', { right: 28 }).node;
  // Anchored at its upper edge, so it grows downwards as rows are added.
  const unitLayout = put(node, new Node('units', { width: WIDTH, anchorY: 1 }));
  node.add(Layout, { kind: 'column', gapY: GAP });
  const btnOpen = button('展 开', () => item.onOpenPanel());
  const btnOff = button('收 起', () => item.onOffPanel());
  const btnGoto = button('前 往', () => item.onGoto());
  pressAnywhere(head, [btnOpen, btnOff, btnGoto], () => item.onPressedLocked());
  const item: ShowUnitListItem = node.add(ShowUnitListItem, {
    title,
    iconSprite,
    time,
    btnOpen,
    btnOff,
    btnGoto,
    unlockTip,
    maskNode,
    unitLayout,
    unitChildItem: buildingRow,
    gap: GAP,
  });
  return node;
}

export default prefab(() => {
  const { root, body } = popup({ title: '总 览', width: 680, height: 'screen' });
  const outlook = put(body, new Node('outlook', { width: 592, height: 164 }));
  sprite(outlook, picture('ui', 'work/outlook'));
  const sum = put(outlook, new Node('sum', { width: 210, height: 52 }), { bottom: -4 });
  sum.color = TAG;
  sum.add(Fill, { radius: 26 });
  const words = row(sum, { gap: 6 });
  icon(words, 'coin', 44);
  const time = text(words, 'wallet');

  const view = put(body, new Node('view', { width: WIDTH }));
  view.color = body.color;
  // Keeps the picture at the top and gives the rest to the list. With a body 900 high the
  // picture's middle is at 362, and the list is 900 - 176 - 12 = 712 high at y -94, so it reaches
  // from 262 down to the body's lower edge at -450.
  const follow = () => {
    outlook.y = (body.height - OUTLOOK) / 2;
    view.height = body.height - OUTLOOK - 12;
    view.y = (view.height - body.height) / 2;
  };
  body.on('SIZE_CHANGED', follow, view);
  // The listener covers later changes; this call sets the first positions.
  follow();
  const scrollView = scrollArea(view);
  scrollView.content.add(Layout, { kind: 'column', gapY: GAP });
  root.add(ShowUnitListPanel, { scrollView, item: group, time, timeNode: sum });
  return root;
});
