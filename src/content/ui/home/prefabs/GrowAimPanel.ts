// Growth goals along a vine: each goal is a leaf, the current one the bud.
import { GrowAimItem } from '../../../../activities/goals/GrowAimItem';
import { GrowAimPanel } from '../../../../activities/goals/GrowAimPanel';
import { prefab } from '../../../../engine/bundles';
import { Node } from '../../../../engine/node';
import { Shape } from '../../../../engine/visuals/Shape';
import { Sprite } from '../../../../engine/visuals/Sprite';
import { badge, bar, cell, Gap, Ink, popup, put, scrollList, smallButton, text } from '../../../../ui/kit';
import { onlooker } from '../../families/onlooker';
import { cardRect, veil } from '../../families/plates';
import { piece } from '../../families/scenePanel';

const CARD = { width: 530, height: 130 };
/**
 * Wider than the card to leave room for the vine: a card set 12 from the right edge starts at x =
 * 308 - 12 - 530 = -234, and the vine runs at -266, 32 to the left of it.
 */
const ROW = { width: 616, height: CARD.height };
/** Space for the border of the current goal. */
const MARGIN = 10;
/** Height of the fade at the list's lower end. */
const FADE = 40;
/**
 * Spread into the scroll list and also used to place the vine and the placeholders, so that these
 * stay in line with the list when a number changes.
 */
const LIST = { height: 856, top: -2, margin: MARGIN };
/** X of the vine, left of the cards. */
const VINE = -266;
const BUTTON = { width: 172, right: 12 };
/**
 * The count includes the place of the first real goal, so 6 gives five placeholders.
 */
const SLEEPING = { count: 6, opacity: 200, edge: 0xdcb983, paper: 0xeacb98 };
const HONEY = { rim: 0xffe066, card: 0xfff7dc, lip: 0xf5cf6a };

/**
 * Makes one row with the parts for all states at once: three buttons in the same place, stamp,
 * veil, rim, leaf and bud. Nothing is chosen here; the item component gets them all and has to
 * show those that fit the goal's state.
 */
function goal(): Node {
  const root = new Node('goal', ROW);
  const leaf = piece(root, 'vine/leaf', { x: VINE, scale: 0.92 }).node;
  const card = put(root, cell(CARD), { right: 12 });
  // Border of the current goal, drawn from the outside in. The first two shapes have negative
  // insets and reach up to 8 beyond the card, which is why the list keeps a margin of 10; a wider
  // border needs a larger margin.
  const rim = put(card, new Node('rim'));
  rim
    .add(Shape)
    .draw(
      cardRect(CARD, Ink.outline, -8),
      cardRect(CARD, HONEY.rim, -3.5),
      cardRect(CARD, HONEY.lip, 2),
      cardRect(CARD, HONEY.card, 2, 7),
    );
  const bud = piece(root, 'vine/bud', { x: VINE, y: 6, scale: 0.9 }).node;

  // Added before the texts and buttons, so it covers the card and the rim but leaves them on top.
  const sunken = veil(card, CARD);
  const descLabel = text(card, 'body', '', { x: -244, y: 26, align: 'left', width: 226, rich: true });
  descLabel.lineHeight = 27;
  const progress = bar(card, { width: 222, left: 22, bottom: 15 });
  const iconHolder = put(card, new Node('icon'), { x: 32, y: 3 });
  iconHolder.scale = 0.78;
  const normalBtn = smallButton(card, '前 往', {
    name: 'go',
    ...BUTTON,
    glaze: 'sky',
    press: () => logic.onPressedNormalBtn(),
  });
  const rewardBtn = smallButton(card, '领 取', { name: 'claim', ...BUTTON, press: () => logic.onPressedRewardBtn() });
  const doubleRewardBtn = smallButton(card, '额外领取', {
    ...BUTTON,
    glaze: 'violet',
    press: () => logic.onPressedDoubleRewardBtn(),
  });
  doubleRewardBtn.label.size = 24;
  const rewarded = put(card, new Node('rewarded'), { x: 172, y: 4 });
  piece(rewarded, 'map/stamp', { scale: 0.86 });
  // Assigned last, since it takes all the parts above; the button closures refer to it and so work
  // only from here on. The red badge hangs on the claim button, not on the card, and thus goes
  // where that button goes.
  const logic = root.add(GrowAimItem, {
    descLabel,
    progressLabel: progress.label,
    progressBar: progress.bar,
    fill: progress.bar.bar.need(Sprite),
    normalBtn,
    rewardBtn,
    doubleRewardBtn,
    rewarded,
    claimedOverlay: sunken,
    rim,
    leaf,
    bud,
    redPointTip: badge(rewardBtn.node),
    iconHolder,
  });
  return root;
}

/**
 * Draws a piece of vine from `top` down to 10 below the parent's lower edge. The green line of 8
 * lies on an outline of 16, so 4 of the outline show on each side.
 */
function stalk(parent: Node, top: number): void {
  const node = put(parent, new Node('stalk'), { x: VINE });
  const points = [
    { x: 0, y: top },
    { x: 0, y: -parent.height / 2 - 10 },
  ];
  node
    .add(Shape)
    .draw(
      { kind: 'line', points, line: Ink.outline, lineWidth: 16 },
      { kind: 'line', points, line: 0x7fb43c, lineWidth: 8 },
    );
}

/** Placeholders for later goals, each paler than the one before. */
function sleeping(parent: Node, top: number): void {
  // Starts at 1 because place 0 belongs to the first real goal. The opacity falls evenly: 200 *
  // 5/6 is about 167 for the first placeholder and 200 * 1/6 about 33 for the last.
  for (let i = 1; i < SLEEPING.count; i++) {
    const row = put(parent, new Node('sleeping', ROW), { y: top - i * (CARD.height + Gap.inGroup) });
    row.opacity = SLEEPING.opacity * (1 - i / SLEEPING.count);
    piece(row, 'vine/leaf', { x: VINE, scale: 0.92 });
    const place = put(row, new Node('place', CARD), { right: 12 });
    place.add(Shape).draw(cardRect(CARD, SLEEPING.edge, 2), cardRect(CARD, SLEEPING.paper, 2, -5));
  }
}

export default prefab(() => {
  const panel = popup({ title: '成长目标', width: 680, height: 1042 });
  onlooker(panel, 'folk/stand', { x: -230, up: -14 });
  // Upper edge of the list, counted from the body's middle. With a top of -2 it lies 2 above the
  // body's edge.
  const top = panel.body.height / 2 - LIST.top;
  // Middle of the first card: the margin of 10 and half a card, 65, put it 75 below the list's
  // upper edge. Placeholders and vine start from here.
  const first = top - MARGIN - CARD.height / 2;
  // Placeholders and vine come before the list so that real goals cover them. The placeholders
  // stay visible only where the list has no rows.
  sleeping(panel.body, first);
  stalk(panel.body, first);
  const list = scrollList(panel.body, { item: goal, width: ROW.width, ...LIST });
  // Continues the vine where the list fades out.
  stalk(panel.body, top - LIST.height + FADE);
  text(panel.body, 'note', '更多任务待解锁', { x: 28, bottom: 6 });
  panel.root.add(GrowAimPanel, { list });
  return panel.root;
});
