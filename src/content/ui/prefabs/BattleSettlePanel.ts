/*
 * Builds the result of a fight, with the scenes for a win and for a defeat side by side in one
 * panel. `BattleSettlePanel` receives them as `wonNodes` and `lostNodes`, together with the stars,
 * conditions, labels and the player of the two clips. The helpers at the end build one star, one
 * condition and one fact, and return the component or label that is filled in later. The texts of
 * these therefore stay empty here.
 */
import { SoundHelper } from '../../../boot/SoundHelper';
import { prefab } from '../../../engine/bundles';
import { Node } from '../../../engine/node';
import { ClipPlayer } from '../../../engine/widgets/ClipPlayer';
import { BattleSettlePanel } from '../../../fight/panels/BattleSettlePanel';
import { BattleSettleStar } from '../../../fight/panels/BattleSettleStar';
import { BattleSettleStarCondition } from '../../../fight/panels/BattleSettleStarCondition';
import { card, icon, kitPicture, put, sprite, text, textButton } from '../../../ui/kit';
import { confetti } from '../families/confetti';
import { dropRow } from '../families/dropShelf';
import { actor, piece, rays, standingPopup } from '../families/scenePanel';
import { battleLose, battleWin, starFalls } from '../families/settlement';

/** From left to right; the middle star is the largest. */
const STARS = [
  { x: -136, y: 442, size: 1.5, angle: 14, note: 0 },
  { x: 0, y: 478, size: 2, angle: 0, note: 3 },
  { x: 136, y: 442, size: 1.5, angle: -14, note: 5 },
];

export default prefab(() => {
  // No panel sound: a win has its own, and a defeat is silent.
  const panel = standingPopup({ width: 648, gap: 12, close: false, panel: { isPanelSound: false } }, -586);
  const { root, body, behind } = panel;

  const won = put(behind, new Node('won'));
  // Rays and glow are the first children, so they lie behind the banner and the figures.
  rays(won, { size: 8, y: 300, seconds: 12 }).opacity = 100;
  const glow = piece(won, 'glow/halo', { y: 270, scale: 6 }).node;
  Object.assign(glow, { color: 0xfffbdc, opacity: 120 });
  const banner = put(won, new Node('banner'));
  piece(banner, 'end/laurel', { y: 450, scale: 1.12 });
  // The stars go between laurel and banner: they cover the first, and the second covers their
  // lower parts.
  const starItemList = STARS.map((one) => star(banner, one));
  piece(banner, 'end/banner-win', { y: 318 });
  text(banner, 'ribbon', '战斗胜利', { y: 342, size: 58, outline: 0x9a5414 });
  actor(won, 'npc_girl', { plays: 'idle', x: -212, y: 2, scale: 1.15 });
  const cat = actor(won, 'cat', { plays: 'idle', x: 206, y: -16, scale: 1.28 }).node;
  // Flips the cat and keeps its scale, so it faces the other way from the girl on the left.
  cat.scaleX *= -1;
  actor(won, 'test_hero_1', { plays: 'castspell', still: 0.32, x: -8, y: -14, scale: 1.28, weapon: 'weapon1' });

  // Stands at the same place as `won`. Both exist from the start, and which of them is seen is up
  // to the panel's component.
  const lost = put(behind, new Node('lost'));
  const flag = put(lost, new Node('banner'));
  piece(flag, 'end/banner-lose', { y: 440 });
  text(flag, 'ribbon', '战斗失败', { y: 464, size: 56, outline: 0x3a4670 });
  piece(lost, 'end/cloud', { x: -80, y: 290, scale: 1.1 });
  actor(lost, 'test_hero_1', { plays: 'dead', still: 0.3, x: -80, y: -12, scale: 1.36 });
  piece(lost, 'end/plaster', { x: -72, y: 186, scale: 1.3 });
  const friend = actor(lost, 'npc_girl', { plays: 'idle', x: 110, y: -14, scale: 1.15 }).node;
  friend.scaleX *= -1;

  // Part of the body and not of `won`, but listed in `wonNodes` below, because a defeat has no
  // stars to explain.
  const conditions = card(body, { width: 552, height: 130 });
  // One condition for each star, from left to right. The labels are 178 wide and their centres 184
  // apart, which leaves 6 units between them.
  const conditionList = [-184, 0, 184].map((x) => condition(conditions, x));

  const facts = put(body, new Node('facts', { width: 552, height: 96 }));
  // The two cards are 270 wide with centres at -141 and 141, so they reach from -276 to 276 and
  // leave a gap of 12.
  const rescueCountLabel = fact(facts, -141, '解救苔苔');
  // `fact` returns the label, and the parent of its node is the card. The picture goes there, to
  // the left of the texts that start at 112.
  icon(rescueCountLabel.node.parent!, 'moss', 74, { left: 20, y: 4 });
  const spendTimeLabel = fact(facts, 141, '战斗耗时：');
  piece(spendTimeLabel.node.parent!, 'end/clock', { x: -81, y: 2 });
  const shelf = card(body, { width: 552, height: 148 });
  const itemListPanel = dropRow(shelf, root, { y: 3 });

  const buttons = put(body, new Node('buttons', { width: 552, height: 104 }));
  const hurt = textButton(buttons, '伤害统计', {
    glaze: 'sky',
    width: 244,
    left: 0,
    press: () => logic.onPressedHurtStatisticsBtn(),
  });
  textButton(buttons, '结束', {
    name: 'end',
    width: 294,
    right: 0,
    sprout: true,
    press: () => logic.onPressedContinue(),
  }).label.size = 44;

  root.add(SoundHelper);
  // The keys are the names under which the clips are played, so they must match what
  // `BattleSettlePanel` asks for.
  const animation = root.add(ClipPlayer, { clips: { BattleWin: battleWin, BattleLose: battleLose } });
  const logic = root.add(BattleSettlePanel, {
    animation,
    itemListPanel,
    shelf,
    rescueCountLabel,
    spendTimeLabel,
    hurtStatisticsBtn: hurt.node,
    starItemList,
    conditionList,
    confetti: confetti(won, { y: 420 }),
    wonNodes: [won, conditions],
    lostNodes: [lost],
  });
  return root;
});

/**
 * Taking size, angle and note out leaves just x and y in `at`, which is all that `put` should get.
 */
function star(parent: Node, { size, angle, note, ...at }: (typeof STARS)[number]): BattleSettleStar {
  const root = put(parent, new Node('star'), at);
  root.scale = size;
  root.angle = angle;
  sprite(root, kitPicture('star/off'));
  // Covers the grey star of the same size. The component gets this node on its own, so it can show
  // the star as won or not.
  const yellowStar = sprite(root, kitPicture('star/on'), { name: 'yellow' }).node;
  root.add(SoundHelper);
  // Every star has its own clip, made for its note: 0, 3 and 5 from left to right.
  const animation = root.add(ClipPlayer, { clips: { fall: starFalls(note) } });
  return root.add(BattleSettleStar, { yellowStar, animation });
}

/**
 * The tick is laid over the empty box at the same position, and the component switches it
 * separately from the text.
 */
function condition(parent: Node, x: number): BattleSettleStarCondition {
  const root = put(parent, new Node('condition'), { x });
  sprite(root, kitPicture('check/off'), { y: 27 });
  const check = sprite(root, kitPicture('check/on'), { y: 27 }).node;
  const label = text(root, 'note', '', { width: 178, height: 30, size: 24, y: -30 });
  label.bold = true;
  return root.add(BattleSettleStarCondition, { check, label });
}

function fact(parent: Node, x: number, caption: string) {
  const node = card(parent, { width: 270, height: 96, x });
  text(node, 'note', caption, { left: 112, top: 12 });
  return text(node, 'heading', '', { left: 112, bottom: 12 });
}
