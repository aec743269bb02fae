// Parts of the panels of buildings. These are low and open at the lower edge of the screen, so that the building stays
// visible. All have their main button at the same place.
import type { UnitSteps } from '../../../base/panels/UnitSteps';
import type { UnitUpgradePanel } from '../../../base/panels/UnitUpgradePanel';
import type { UnitWorkPanel } from '../../../base/panels/UnitWorkPanel';
import { VillageBehind } from '../../../base/panels/VillageBehind';
import { picture } from '../../../engine/bundles';
import { BlockTouches } from '../../../engine/input';
import { Node } from '../../../engine/node';
import { pin } from '../../../engine/screen';
import type { Label } from '../../../engine/visuals/Label';
import { Fill } from '../../../engine/visuals/Shape';
import { Sprite } from '../../../engine/visuals/Sprite';
import {
  bar,
  card,
  glazes,
  Ink,
  icon,
  iconButton,
  type Place,
  type Popup,
  popup,
  put,
  row,
  type TextButton,
  text,
  textButton,
} from '../../../ui/kit';
import { PanelAnim } from '../../../ui/UiPanel';
import { onlooker } from './onlooker';
import { backdrop } from './scenePanel';

/**
 * Supplies the pieces from which a building's panel is put together. The sheet comes first; the
 * views for upgrading and for running work then fill a parent and return their nodes under the
 * field names of the panel classes. Buttons get the logic as a function and call it only when
 * pressed, so a view can be built before its panel component exists.
 */
const WIDTH = 688;
/** Background of tags with white text. */
export const TAG = 0x3b7f36;
/** Distance from the frame's sides to its content. */
const SIDE = 40;
/** `bottom` counts from the frame's lower edge. */
const BUTTON = { width: 304, bottom: 106 };
/**
 * Fits beside the main button: in a sheet 688 wide the card spans 40 to 330 from the left and the
 * button starts at 344, which leaves a gap of 14.
 */
const COSTS = { width: 290, height: 152, bottom: 80 };

/** `folk` is the picture of the figure that looks over the upper edge. */
export function unitSheet(height: number, folk: string): Popup & { title: Label } {
  const panel = { openAnim: PanelAnim.Rise, closeAnim: PanelAnim.Rise, isShowBanner: false };
  const made = popup({ title: '', width: WIDTH, height, panel, closeOn: 'button' });
  const dim = made.root.find('dim')!;
  // Only the fill is switched off. The node itself has to stay, because it carries VillageBehind
  // and the spot picture added below.
  dim.need(Fill).enabled = false;
  dim.add(VillageBehind, { panel: made.panel });
  // Keeps taps on the frame from reaching what lies behind it.
  made.frame.add(BlockTouches);
  backdrop(dim, new Node('spot')).add(Sprite, { picture: picture('ui', 'sheet/spot') });
  // Holder of the same size as the frame. It is the holder that gets pinned 14 units above the
  // lower edge, so the frame's own position stays relative to it.
  const stand = put(made.root, new Node('stand', { width: WIDTH, height }));
  pin(stand, { bottom: 14 }).attach(made.frame);
  // The negative `up` puts the feet 12 units below the upper edge, where the frame hides them,
  // since the figure stands behind it.
  onlooker(made, `folk/${folk}`, { x: -256, up: -12 });
  return { ...made, title: made.title! };
}

export interface Tag {
  node: Node;
  label: Label;
}

/**
 * The label starts empty and the colour is just a default; callers get both node and label to
 * change them.
 */
export function stateTag(parent: Node, at: Place = { top: 64 }): Tag {
  const node = put(parent, new Node('tag', { width: 132, height: 40 }), at);
  node.color = TAG;
  node.add(Fill, { radius: 20 });
  return { node, label: text(node, 'body', '', { color: 0xffffff, size: 24 }) };
}

/** Returns the row for the price. */
export function costCard(parent: Node): Node {
  // Placed from the parent's left and lower edges, so the parent must be as wide as the sheet and
  // end at its lower edge.
  const node = card(parent, { ...COSTS, left: SIDE });
  text(node, 'body', '升级材料', { left: 24, top: 12, size: 23 });
  return row(node, { left: 20, y: -20, gap: 10 });
}

/**
 * Measured from the parent's right and lower edges. The place is the same in all sheets only if
 * each parent reaches those edges of its sheet.
 */
export function mainButton(parent: Node, words: string, press: () => void): TextButton {
  return textButton(parent, words, { name: 'mainButton', ...BUTTON, right: SIDE, sprout: true, press });
}

/**
 * Builds both states, the price with its button and the notice for the highest level, over the
 * same lower part of the parent. Neither is hidden here, so whoever uses the returned nodes has to
 * show just one.
 */
export function upgradeView(
  parent: Node,
  logic: () => UnitUpgradePanel,
): Pick<UnitUpgradePanel, 'upgradeNode' | 'maxLevelNode' | 'itemLayout' | 'btnUpgrade'> {
  // Takes the parent's full height, so that the `bottom` distances of the card and the button
  // count from the parent's own lower edge.
  const upgradeNode = put(parent, new Node('upgrade', { width: WIDTH, height: parent.height }));
  const itemLayout = costCard(upgradeNode);
  const btnUpgrade = mainButton(upgradeNode, '升 级', () => logic().onClickUpgrade());
  const maxLevelNode = put(parent, new Node('highest', { width: 608, height: 96 }), { bottom: 106 });
  maxLevelNode.color = 0xd8f3a0;
  maxLevelNode.add(Fill, { radius: 24 });
  text(maxLevelNode, 'heading', '等级已满', { color: Ink.gain, size: 38 });
  return { upgradeNode, maxLevelNode, itemLayout, btnUpgrade };
}

/** Countdown, and the price in gems to finish at once. */
export function workView(
  parent: Node,
  words: string,
  logic: () => UnitWorkPanel,
): Pick<UnitWorkPanel, 'workingNode' | 'progressBar' | 'timeTipLabel' | 'btnAddGem' | 'btnAddSpeed'> {
  // Has a fixed height and sits at the parent's lower edge, so the `top` distances inside don't
  // depend on the sheet's height. The button's upper edge, for example, is 392 - 238 = 154 above
  // the bottom.
  const workingNode = put(parent, new Node('working', { width: WIDTH, height: 392 }), { bottom: 0 });
  const sheet = card(workingNode, { width: 608, height: 112, top: 110 });
  text(sheet, 'heading', words, { left: 24, top: 14, size: 30 });
  const timeTipLabel = text(sheet, 'body', '', { right: 24, top: 14 });
  // 560 in a card of 608 leaves 24 on both sides, in line with the texts above.
  const { bar: progressBar } = bar(sheet, { fill: 'honey', width: 560, bottom: 16 });
  const button = textButton(workingNode, '立即完成', {
    glaze: 'leaf',
    width: 328,
    top: 238,
    isGuarded: true,
    press: () => logic().onClickAddSpeed(),
  });
  icon(button.content, 'gem', 48);
  const btnAddGem = text(button.content, 'button', '', { outline: glazes.leaf });
  // `btnAddGem` is the label with the price, not a button; `btnAddSpeed` is the node of the only
  // button.
  return { workingNode, progressBar, timeTipLabel, btnAddGem, btnAddSpeed: button.node };
}

/** Arrows to the previous and next building, above the frame. */
export function stepArrows(frame: Node, logic: () => UnitSteps): Node {
  // Reads the frame's height once: at 600 the arrows sit at y = 422, and they don't follow if the
  // frame changes its height later.
  const arrows = put(frame, new Node('arrows'), { y: frame.height / 2 + 122 });
  const shown = (name: string) => picture('ui', `sheet/${name}`)!;
  iconButton(arrows, shown('previous'), { x: -304, press: () => logic().onClickPreUnit() });
  iconButton(arrows, shown('next'), { x: 304, press: () => logic().onClickNextUnit() });
  return arrows;
}
