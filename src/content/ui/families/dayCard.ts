// Cards of the sign-in calendar: six small ones, and a large one for the last day that shows its possible rewards.
import { DailySignInItem } from '../../../activities/daily/DailySignInItem';
import { Utils } from '../../../core/Utils';
import { Node, type Point } from '../../../engine/node';
import { Shape } from '../../../engine/visuals/Shape';
import { showItemPicture } from '../../../ui/itemPicture';
import { glazes, Ink, put, row, smallButton, sprite, text } from '../../../ui/kit';
import { ItemRow } from '../../../ui/rewards/ItemRow';
import { TimerLabel } from '../../../ui/widgets/TimerLabel';
import { pieceTile } from './pieceTile';
import { piece, rays } from './scenePanel';

/**
 * Builds each card as stacked backgrounds for a past, a coming and a current day, then lays the
 * shared controls over them. All of these nodes go to one DailySignInItem, which the buttons call
 * back when pressed. Shapes are drawn around the card's centre with y pointing up, and later ones
 * cover earlier ones. The order of the calls therefore decides what stays visible.
 */
const DAY = { width: 196, height: 258 };
const LAST = { width: 608, height: 206 };
/**
 * Height of the darker strip that stays visible along the lower edge.
 */
const LIP = 7;
const HEAD = 50;
const GOLD = 0xffc440;

/** Colours by the day's state. */
const dayColors = {
  past: { face: 0xecdcbc, lip: 0xd9be92, head: 0xcfae7e },
  coming: { face: 0xfffaf0, lip: 0xe3bd83, head: 0xd6975a },
  today: { face: 0xfff7dc, lip: 0xf5cf6a, head: GOLD },
};
/**
 * There is no entry for today: the large card reuses the coming colours inside the golden border.
 */
const lastDayColors = {
  past: { face: 0xcfae7e, lip: 0xd9be92, page: 0xecdcbc },
  coming: { face: 0xb288ec, lip: 0x7f57c4, page: 0xdcc4fb },
};

/** Rectangle around the origin, enlarged by `more` on all sides. */
const box = ({ width, height }: typeof DAY, fill: number, more = 0) => ({
  kind: 'rect' as const,
  x: -width / 2 - more,
  y: -height / 2 - more,
  width: width + 2 * more,
  height: height + 2 * more,
  radius: 24 + more,
  fill,
});

/** A tap on a reward opens its description above `panel`. */
export function signInDay(panel: Node): Node {
  const root = new Node('day', DAY);
  const past = dayBackground(root, dayColors.past);
  const coming = dayBackground(root, dayColors.coming);
  // The border comes first and the paper goes into the same node afterwards, so the paper covers
  // the middle and leaves just the rim and the outer glow.
  const today = todayBorder(root, DAY);
  dayBackground(today, dayColors.today);
  const light = rays(today, { size: 1.4, y: 22, seconds: 20 });
  Object.assign(light, { color: GOLD, opacity: 110 });
  const icon = row(root, { y: 22 });
  icon.scale = 0.87;
  const places = {
    outline: 0x7a4720,
    ink: Ink.note,
    title: { x: 0, y: 104 },
    answer: { x: 0, y: -81 },
    wait: { x: 0, y: -74 },
    time: { x: 0, y: -102 },
    stamp: { x: 0, y: -76, scale: 0.8 },
    mark: { x: 50, y: 118 },
  };
  // The controls are built before the component exists, so they get a function that reads the
  // variable later. Calling it while they are still being built would throw. The explicit type is
  // needed because the variable appears in its own initializer.
  const logic: DailySignInItem = root.add(DailySignInItem, {
    ...controls(root, places, () => logic),
    past,
    coming,
    today,
    icon: icon.add(ItemRow, { panel }),
  });
  return root;
}

export function signInLastDay(): Node {
  const root = new Node('lastDay', LAST);
  const past = lastDayBackground(root, lastDayColors.past);
  const coming = lastDayBackground(root, lastDayColors.coming);
  const today = todayBorder(root, LAST);
  lastDayBackground(today, lastDayColors.coming);
  // A past day shows its rewards at about half opacity (130 of 255), a coming one in full.
  for (const look of [past, coming])
    possibleRewards(look, { size: 90, x: -58, y: -5, pitch: 100 }).opacity = look === past ? 130 : 255;
  // Smaller tiles, moved up, leave the lower part of the card free for the buttons and the
  // countdown.
  possibleRewards(today, { size: 58, x: 65, y: 56, pitch: 62 });
  const places = {
    outline: glazes.violet,
    ink: glazes.violet,
    title: { x: -206, y: 68 },
    answer: { x: 98, y: -44 },
    wait: { x: 244, y: -70 },
    time: { x: 144, y: -70 },
    stamp: { x: -146, y: -44, scale: 1 },
    mark: { x: -250, y: 20 },
  };
  const logic: DailySignInItem = root.add(DailySignInItem, {
    ...controls(root, places, () => logic),
    past,
    coming,
    today,
  });
  return root;
}

/**
 * Positions are measured from the card's centre, except for the mark, which is measured from the
 * answer.
 */
interface Places {
  title: Point;
  /** Outline colour of the title. */
  outline: number;
  /** Text colour. */
  ink: number;
  answer: Point;
  /** Note shown instead of buttons while the day is still to come. */
  wait: Point;
  time: Point;
  stamp: Point & { scale: number };
  /** Small stamp that marks the first reward as claimed while the second one is still available. */
  mark: Point;
}

/** Title, buttons, countdown and stamp, which all day cards have. */
function controls(root: Node, places: Places, logic: () => DailySignInItem) {
  const { title, outline, ink, answer, wait, time, stamp, mark } = places;
  const timerLabel = text(root, 'note', '', { ...time, color: ink });
  // This wrapper holds both the second button and the small stamp, so hiding it hides the two
  // together. The mark is relative to it: on a small card, y 118 from an answer at -81 puts the
  // stamp at 37 on the card.
  const Btn_DoubleReward = put(root, new Node('again'), answer);
  piece(Btn_DoubleReward, 'map/stamp', { ...mark, scale: 0.6 });
  const again = smallButton(Btn_DoubleReward, '再次领取', {
    glaze: 'violet',
    width: 180,
    press: () => logic().onPressedLaterCalimBtn(),
  });
  again.label.size = 24;
  // Takes the same place as the second button, so the two would cover each other if both were
  // visible.
  const claim = smallButton(root, '领 取', {
    ...answer,
    glaze: 'violet',
    width: 176,
    press: () => logic().onPressedRewardBtn(),
  });
  const rewardedTip = put(root, new Node('rewarded'), stamp);
  piece(rewardedTip, 'map/stamp', { scale: stamp.scale });
  return {
    title: text(root, 'smallButton', '', { ...title, size: 26, outline }),
    normalTip: text(root, 'note', '待领取', { ...wait, size: 24, color: ink }).node,
    timer: timerLabel.node.add(TimerLabel, { timerLabel }),
    rewardedTip,
    Btn_DoubleReward,
    Btn_reward: claim.node,
  };
}

/** Golden border and glow of today's card. */
function todayBorder(parent: Node, size: typeof DAY): Node {
  const today = parent.attach(new Node('today'));
  const light = piece(today, 'glow/halo', { scale: 3.2 }).node;
  Object.assign(light, { color: GOLD, opacity: 200 });
  const rim = today.attach(new Node('rim')).add(Shape);
  // The dark shape reaches 9.5 beyond the card and the golden one 5, so 5 units of gold show, with
  // a dark line of 4.5 around them. The corner radius grows by the same amounts, which keeps the
  // curves parallel.
  rim.draw(box(size, 0x3a2a35, 9.5), box(size, 0xffe066, 5));
  return today;
}

function dayBackground(parent: Node, { face, lip, head }: (typeof dayColors)['past']): Node {
  const node = parent.attach(new Node('paper'));
  const top = DAY.height / 2;
  // The face runs from -122 to 129 on a card that starts at -129, so 7 units of the lip show below
  // it. The heading takes the top 50, from 79 to 129. It has round corners all around, so a second
  // rectangle without a radius covers its lower half and makes the edge to the face straight.
  const heading = { ...box(DAY, head), y: top - HEAD, height: HEAD };
  node.add(Shape).draw(box(DAY, lip), { ...box(DAY, face), y: LIP - top, height: DAY.height - LIP }, heading, {
    ...heading,
    height: HEAD / 2,
    radius: 0,
  });
  return node;
}

function lastDayBackground(parent: Node, { face, lip, page }: (typeof lastDayColors)['past']): Node {
  const node = parent.attach(new Node('paper'));
  // The face spans -95 to 103 and the page -85 to 93, so the page keeps a margin of 10 on all four
  // sides.
  const raised = { y: LIP + 1 - LAST.height / 2, height: LAST.height - LIP - 1 };
  node
    .add(Shape)
    .draw(
      box(LAST, lip),
      { ...box(LAST, face), ...raised },
      { ...box(LAST, page, -10), y: 18 - LAST.height / 2, height: 178 },
    );
  return node;
}

/** The unknown reward, and the pieces of equipment that it may turn out to be. */
function possibleRewards(parent: Node, { size, x, y, pitch }: Point & { size: number; pitch: number }): Node {
  const group = parent.attach(new Node('finds'));
  const light = rays(group, { size: 1.7, x: -206, y: -13, seconds: 20 });
  light.opacity = 130;
  const unknown = sprite(group, undefined, { x: -206, y: -13 });
  unknown.node.angle = -6;
  showItemPicture(unknown, 112, 'signWeapon');
  // Added to the parent and not to the group, so the opacity that the caller sets on the group
  // doesn't dim these words.
  text(parent, 'smallButton', '可能开出：', { x: -98, y: 63, align: 'left', size: 26, outline: glazes.violet });
  // Without the config manager or its pool the list is empty, and only the unknown reward and the
  // words remain. Tiles go to the right by pitch: on today's card the third one is at 65 + 2 * 62
  // = 189.
  for (const [i, { params }] of (Utils.getRootModel('ConfigMgr')?.getBoxPoolConfig('signWeapon') ?? []).entries()) {
    const { root, tile } = pieceTile('find', size);
    put(group, root, { x: x + i * pitch, y });
    tile.show(params);
  }
  return group;
}
