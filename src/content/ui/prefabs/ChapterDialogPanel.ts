/*
 * Builds the conversation before a fight: two portraits facing each other, a text box in front of
 * them and a name plate for either speaker. A press anywhere goes to `onPressedPassBtn`, since the
 * button covers the screen. The component gets a `Side` for hero and opponent, whose `from` has
 * the same sign as the side on which the speaker stands.
 */
import { ChapterDialogPanel, type Side } from '../../../activities/stories/ChapterDialogPanel';
import { picture, prefab } from '../../../engine/bundles';
import { clip } from '../../../engine/clip';
import { BlockTouches } from '../../../engine/input';
import { Node } from '../../../engine/node';
import { pin, screenBox } from '../../../engine/screen';
import { Fill } from '../../../engine/visuals/Shape';
import { Button } from '../../../engine/widgets/Button';
import { ClipPlayer } from '../../../engine/widgets/ClipPlayer';
import { cover, glazes, Ink, kitPicture, put, sprite, text } from '../../../ui/kit';
import { PanelAnim, UiPanel } from '../../../ui/UiPanel';

const PORTRAIT = 330;
/** Part of the portrait that the text box hides, in units from its lower end. */
const SUNK = 56;
const BOX = { width: 672, height: 250 };

/**
 * Darkens the background to an opacity of 90 in 0.2 seconds. The track is named after the `veil`
 * node, so the two names must stay the same.
 */
const ChapterDialogPanel_in = clip({
  length: 0.2,
  tracks: {
    veil: {
      opacity: [
        [0, 0],
        [0.2, 90],
      ],
    },
  },
});

export default prefab(() => {
  const root = screenBox('panel');
  root.add(UiPanel, {
    openAnim: PanelAnim.Direct,
    closeAnim: PanelAnim.Fade,
    openSound: '',
    closeSound: '',
    isShowBanner: false,
  });
  const veil = cover(root, new Node('veil'));
  // Starts invisible, as the first frame of the clip does; otherwise the full colour could show
  // before the clip runs.
  Object.assign(veil, { color: Ink.dim, opacity: 0 });
  veil.add(Fill);
  // Keeps touches from reaching what lies below the panel.
  veil.add(BlockTouches);

  const dialogPanel = cover(root, new Node('dialog'));
  dialogPanel.add(Button, { press: () => logic.onPressedPassBtn() });
  const stand = pin(put(dialogPanel, new Node('stand', BOX)), { bottom: 112 });
  // Both portraits are added before the box, so that it covers their lower ends.
  const heroPortrait = portrait(stand, -1);
  const otherPortrait = portrait(stand, 1);
  sprite(stand, picture('ui', 'talk/box'), BOX);
  const contentLabel = text(stand, 'body', '', { left: 44, top: 64, width: 584, align: 'left', size: 34 });
  text(stand, 'note', '点击跳过>>>', { right: 40, bottom: 30 });
  const logic = root.add(ChapterDialogPanel, {
    hero: { portrait: heroPortrait, name: plate(stand, '主角', -1), from: -1 } satisfies Side,
    other: { portrait: otherPortrait, name: plate(stand, 'BOSS', 1), from: 1 } satisfies Side,
    contentLabel,
    dialogPanel,
    animation: root.add(ClipPlayer, { clips: { ChapterDialogPanel_in } }),
  });
  return root;
});

/** Both speakers face the middle. */
function portrait(stand: Node, side: -1 | 1) {
  // The centre is at (250 + 330) / 2 - 56 = 234. The portrait then starts at 234 - 165 = 69, which
  // is 56 below the upper edge of the box at 125.
  const place = put(stand, new Node('place'), { x: side * 188, y: (BOX.height + PORTRAIT) / 2 - SUNK });
  // The left speaker keeps the picture as it is, the right one is mirrored. This relies on
  // portraits drawn facing right.
  place.scaleX = -side;
  return sprite(place, undefined, { width: PORTRAIT, height: PORTRAIT });
}

/**
 * The plate sits across the upper edge of the box. The hero's is on the left with a green outline,
 * the opponent's on the right with a red one.
 */
function plate(stand: Node, name: string, side: -1 | 1) {
  const [shown, outline] =
    side < 0 ? [kitPicture('name-plate'), glazes.leaf] : [picture('ui', 'talk/foe'), glazes.berry];
  const { node } = sprite(stand, shown, { width: 176, x: side * 226, y: BOX.height / 2 });
  return text(node, 'smallButton', name, { size: 26, outline, y: 2, width: 160, height: 40 });
}
