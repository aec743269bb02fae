/*
 * Builds the screen-high window for researching technologies, with a column of tags on the left
 * and a scrolling list of cells on the right. Both start blank: technologyCell and tag are
 * factories, passed on uncalled to the list and to TechnologyUpgradePanel. A cell or tag carries
 * its own component, which holds references to its labels and icons, and a cell's buttons call
 * back into that component.
 */
import { TechnologyUpgradePanel } from '../../../../base/panels/TechnologyUpgradePanel';
import { technologyInfoItem } from '../../../../base/panels/technologyInfoItem';
import { technologyTagItem } from '../../../../base/panels/technologyTagItem';
import { picture, prefab } from '../../../../engine/bundles';
import { Node } from '../../../../engine/node';
import { Fill } from '../../../../engine/visuals/Shape';
import { Toggle } from '../../../../engine/widgets/Toggle';
import {
  bar,
  cell,
  column,
  cover,
  glazes,
  Ink,
  icon,
  Paper,
  popup,
  pressable,
  put,
  row,
  SoundButton,
  scrollList,
  smallButton,
  text,
} from '../../../../ui/kit';
import { onlooker } from '../../families/onlooker';

const TAG = { width: 112, height: 118, gap: 8 };
const CELL = { width: 464, height: 206, gap: 10 };
/**
 * Width of the list's view: a cell plus 16 units of room, so 464 + 16 = 480.
 */
const PAGE = CELL.width + 16;
const OFF = 0xe8bd86;

/** Lower part of a cell, with the buttons. */
const area = (parent: Node) => put(parent, new Node('area', { width: CELL.width - 24, height: 90 }), { bottom: 8 });

/**
 * Builds one list cell with blank texts and icons. The blocks for full level, condition, running
 * research and upgrade share the same strip at the bottom. None of them is hidden here;
 * technologyInfoItem receives all four and has to choose between them.
 */
function technologyCell(): Node {
  const node = cell(CELL);
  const medal = put(node, new Node('medal', { width: 84, height: 84 }), { left: 14, top: 12 });
  medal.add(Fill, { radius: 42 });
  const iconSprite = icon(medal, undefined, 64);
  const tagSprite = icon(medal, undefined, 40, { x: 34, y: -32 });
  const title = text(node, 'heading', '', { left: 112, top: 10, size: 28 });
  const level = text(node, 'note', '', { right: 16, top: 14 });
  const power = text(node, 'note', '', { left: 112, top: 46, width: 344, rich: true, color: 0x6b4a3a });

  // Here and for the condition, the node handed to the component is a child of the area, while
  // research and upgrade hand over the area itself. Hiding any of the four therefore hides its
  // whole visible content.
  const fullNode = put(area(node), new Node('full', { width: 164, height: 60 }), { right: 0 });
  fullNode.color = 0xd8f3a0;
  fullNode.add(Fill, { radius: 20 });
  text(fullNode, 'body', '已满级', { color: Ink.gain });

  const conditionNode = put(area(node), new Node('condition', { width: 340, height: 88 }), { right: 0 });
  const strip = put(conditionNode, new Node('strip', { width: 340, height: 60 }));
  strip.color = Paper.panel;
  strip.add(Fill, { radius: 20 });
  const words = row(strip, { gap: 10 });
  text(words, 'note', '需要');
  // Icon of a technology, as in the list, because the condition is a researched level and not the building's.
  icon(words, picture('ui', 'icon/tech/research_level'), 44);
  const conditionLabel = text(words, 'body', '', { color: Ink.link });
  pressable(conditionNode, () => item.gotoConditionTech());

  const researchNode = area(node);
  const { bar: progressBar, label: timeLabel } = bar(researchNode, { fill: 'sky', width: 250, right: 16 });
  // Away from the button that starts the research, so that a second tap there spends no gems.
  const speedUp = smallButton(researchNode, '', {
    glaze: 'leaf',
    left: 0,
    isGuarded: true,
    press: () => item.onClickAddSpeedGem(),
  });
  icon(speedUp.content, 'gem', 46);
  const gemLabel = text(speedUp.content, 'smallButton', '', { outline: glazes.leaf });

  const upgradeNode = area(node);
  text(upgradeNode, 'note', '升级材料', { left: 40 });
  const itemLayout = row(upgradeNode, { left: 178 });
  const btnUpgrade = smallButton(upgradeNode, '升 级', {
    name: 'mainButton',
    right: 0,
    press: () => item.onClickUpgrade(),
  });

  // The type is written out because the buttons above mention item in their handlers and are also
  // arguments here, a circle that TypeScript's inference cannot resolve. The handlers run after
  // this assignment.
  const item: technologyInfoItem = node.add(technologyInfoItem, {
    medal,
    iconSprite,
    tagSprite,
    title,
    level,
    power,
    fullNode,
    conditionNode,
    researchNode,
    upgradeNode,
    conditionLabel,
    progressBar,
    timeLabel,
    gemLabel,
    itemLayout,
    btnUpgrade,
  });
  return node;
}

/**
 * Builds one tag, with the icon above its title. The toggle's look callback repaints just the
 * back, so icon and title keep their colours in both states.
 */
function tag(): Node {
  const node = new Node('tag', TAG);
  const back = cover(node, new Node('back'));
  back.add(Fill, { radius: 20 });
  const iconSprite = icon(node, undefined, 64, { y: 16 });
  const title = text(node, 'note', '', { bottom: 8, color: 0x6b4a3a });
  node.add(SoundButton, { sound: 'ui_tag_change' });
  const toggle = node.add(Toggle, {
    look: (isOn) => {
      back.color = isOn ? Paper.card : OFF;
    },
  });
  node.add(technologyTagItem, { iconSprite, title, toggle });
  return node;
}

export default prefab(() => {
  const panel = popup({ title: '研究所', width: 692, height: 'screen' });
  const { root, body } = panel;
  onlooker(panel, 'folk/cheer', { x: -250, up: -14 });
  const tagLayout = column(body, { left: 0, top: 0, gap: TAG.gap });
  const view = put(body, new Node('view', { width: PAGE }), { right: 0 });
  view.color = Paper.panel;
  // Refits both columns to the body, whose height depends on the screen. Positions count from the
  // centre, so a body 1000 high puts the tags at y = 1000 / 2 - 6 = 494, just under the upper
  // edge, and makes the view 1000 high.
  const follow = () => {
    tagLayout.y = body.height / 2 - 6;
    view.height = body.height;
  };
  body.on('SIZE_CHANGED', follow, view);
  // The listener reports later changes of size, so the first fit has to be made by hand, before
  // the list is built in the view.
  follow();
  const list = scrollList(view, { item: technologyCell, spacing: CELL.gap });
  // The pitch is the distance from one cell to the next, 206 + 10 = 216. It must agree with the
  // spacing given to the list, which is why both use CELL.gap.
  root.add(TechnologyUpgradePanel, { list, pitch: CELL.height + CELL.gap, tagLayout, tagItem: tag });
  return root;
});
