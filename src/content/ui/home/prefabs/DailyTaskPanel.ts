/*
 * Builds the daily task popup: a column of task cards and, at the bottom, the time left until the
 * refresh. The panel's component receives `task` as a builder and creates the cards from it. Each
 * card holds both looks, plain and golden, and its component switches between them through
 * `setStyle`.
 */
import { DailyTaskItem } from '../../../../activities/daily/DailyTaskItem';
import { DailyTaskPanel } from '../../../../activities/daily/DailyTaskPanel';
import { prefab } from '../../../../engine/bundles';
import { Node } from '../../../../engine/node';
import { Shape } from '../../../../engine/visuals/Shape';
import { Sprite } from '../../../../engine/visuals/Sprite';
import { bar, cell, column, Ink, popup, put, row, smallButton, text } from '../../../../ui/kit';
import { TimerLabel } from '../../../../ui/widgets/TimerLabel';
import { onlooker } from '../../families/onlooker';
import { cardRect, veil } from '../../families/plates';
import { piece, rays } from '../../families/scenePanel';

const PLAIN = { width: 608, height: 118 };
/** Size of the card for completing all tasks of the day. */
const GOLDEN = { width: 616, height: 142 };

/**
 * Children are attached from back to front: rim, the two card faces, the veil, then the words, the
 * button and the stamp. The veil therefore dims the face but not what is written on it.
 */
function task(): Node {
  const root = new Node('task', PLAIN);
  const rim = root.attach(new Node('rim'));
  rim.add(Shape).draw(cardRect(PLAIN, 0xe58f2a, -6), cardRect(PLAIN, 0xffe066, -4));
  const plain = root.attach(cell(PLAIN));
  piece(plain, 'mark/scroll', { x: -254, y: 5, scale: 0.92 });
  const golden = root.attach(new Node('golden'));
  golden
    .add(Shape)
    .draw(
      cardRect(GOLDEN, 0x3a2a35, -4.5),
      cardRect(GOLDEN, 0xc9741f, 0),
      cardRect(GOLDEN, 0xf2a336, 0, 12),
      cardRect(GOLDEN, 0xffc440, 8, 12),
    );
  rays(golden, { size: 1.2, x: -242, y: 6, seconds: 20 }).opacity = 150;
  piece(golden, 'mark/crown', { x: -244, y: 8, scale: 1.15 }).node.angle = 8;

  const sunken = veil(root, PLAIN);
  // Holds the description and the progress bar, so that `dress` can shift both with one value.
  const words = put(root, new Node('words'));
  const descLabel = text(words, 'body', '', { x: -200, y: 22, align: 'left', width: 300, height: 40, size: 28 });
  const progress = bar(words, { width: 292, x: -54, y: -20 });
  const claimBtn = smallButton(root, '', { x: 204, y: 4, press: () => logic.onPressedClaimBtn() });
  // Stamp at the same place as the claim button.
  const rewardedAnim = put(root, new Node('rewarded'), { x: 204, y: 4 });
  piece(rewardedAnim, 'map/stamp', { scale: 0.86 });

  // Shows exactly one of the two faces and sets every property for both cases, so a card can
  // change its look in either direction. A golden card is 142 high instead of 118, and its words
  // move 16 to the right to clear the larger crown.
  const dress = (isEmphatic: boolean) => {
    plain.active = !isEmphatic;
    golden.active = isEmphatic;
    root.height = isEmphatic ? GOLDEN.height : PLAIN.height;
    words.x = isEmphatic ? 16 : 0;
    descLabel.bold = isEmphatic;
    descLabel.node.color = isEmphatic ? 0xffffff : Ink.text;
    // `undefined` takes the outline off again when a card returns to the plain look.
    descLabel.outline = isEmphatic ? { color: 0x9a5414, width: 4 } : undefined;
  };
  // `fill` is the sprite of the bar's moving part, passed separately from the bar. `setStyle`
  // hands over `dress`, so the component needs to know nothing about the two faces.
  const logic = root.add(DailyTaskItem, {
    descLabel,
    progressLabel: progress.label,
    taskProgress: progress.bar,
    fill: progress.bar.bar.need(Sprite),
    claimBtn,
    rewardedAnim,
    rim,
    claimedOverlay: sunken,
    setStyle: dress,
  });
  return root;
}

export default prefab(() => {
  const panel = popup({
    title: '日 常',
    width: 680,
    height: 990,
    panel: { isShowBanner: false, closeSound: 'ui_panel_open' },
  });
  onlooker(panel, 'folk/smith', { x: -222, up: -14, scale: 1.3 });
  onlooker(panel, 'folk/girl', { x: -114, up: -12, scale: 1.1 });
  const taskContent = column(panel.frame, { top: 88 });
  const wait = row(panel.frame, { bottom: 58 });
  text(wait, 'note', '刷新剩余');
  const time = text(wait, 'note');
  // `task` is passed uncalled; each call makes a new, independent card.
  panel.root.add(DailyTaskPanel, {
    itemPrefab: task,
    taskContent,
    timer: time.node.add(TimerLabel, { timerLabel: time }),
  });
  return panel.root;
});
