// Button of 240 x 124 that sweeps a stage, with a countdown and the price in stamina.
import { ChapterSweepItem } from '../../../adventure/ui/ChapterSweepItem';
import { Node } from '../../../engine/node';
import { Fill } from '../../../engine/visuals/Shape';
import { ProgressBar } from '../../../engine/widgets/ProgressBar';
import { icon, kitPicture, pressable, put, sprite, text } from '../../../ui/kit';
import { extendTouch } from './scenePanel';

/**
 * Builds the button's face, title, countdown bar and price tag, and hands them to the returned
 * ChapterSweepItem along with one face picture per state. A press on the root goes to that item.
 * In the other direction, the item calls `offerTriple`, which is wrapped here so that the layout
 * changes first and the caller is told afterwards.
 */
const SIZE = { width: 240, height: 124 };
const GROOVE = 192;

export function sweepButton(
  parent: Node,
  at: { x: number; y: number },
  offerTriple: (isOffered: boolean) => void,
): ChapterSweepItem {
  const root = put(parent, new Node('sweep', SIZE), at);
  const faces = {
    invalid: kitPicture('button/stone'),
    normal: kitPicture('button/sky'),
    sweeping: kitPicture('button/violet'),
    over: kitPicture('button/leaf'),
  };
  const spriteBg = sprite(root, faces.invalid, SIZE);
  const adIcon = icon(root, 'video', 46, { x: -84, y: 28 }).node;
  const Title = text(root, 'smallButton', '', { y: 26, size: 32, outline: 0x3a2a35 });
  const groove = put(root, new Node('groove', { width: GROOVE, height: 32 }), { y: -24 });
  groove.color = 0x3a2a35;
  groove.opacity = 150;
  groove.add(Fill, { radius: 16 });
  const progress = put(root, new Node('progress'), { y: -24 });
  // Anchored at its left end, so that it grows to the right. It is 184 wide and starts at x = -92,
  // which leaves 4 units of the 192 wide groove free on both sides.
  const bar = put(progress, new Node('bar', { width: GROOVE - 8, height: 24, anchorX: 0 }), { x: 4 - GROOVE / 2 });
  bar.color = 0xffc440;
  bar.add(Fill, { radius: 12 });
  // `full` has to match the bar's width above. `least` equals its height, twice the corner radius
  // of 12, because a narrower bar would have no room for its round ends.
  const timerProgressBar = progress.add(ProgressBar, { bar, full: GROOVE - 8, least: 24 });
  const Time = text(root, 'count', '', { y: -24, size: 23 });
  // At y = 62 the tag's centre lies on the button's upper edge, so half of it sticks out; it also
  // reaches 12 units past the right edge.
  const price = priceTag(root, { x: 82, y: 62 });
  const item = root.add(ChapterSweepItem, {
    Title,
    Time,
    timerProgressBar,
    spriteBg,
    energyIcon: price.node,
    sweepEnergyLabel: price.label,
    adIcon,
    faces,
    // Hides the countdown, because the sweep is done.
    offerTriple: (isOffered) => {
      groove.active = !isOffered;
      // With the groove gone, the title moves down to nearly the middle of the button, and back up
      // when the offer ends.
      Title.node.y = isOffered ? 4 : 26;
      offerTriple(isOffered);
    },
  });
  pressable(root, () => item.onPressedSweepBtn());
  return item;
}

/** Stamina cost at the corner of a button. */
export function priceTag(parent: Node, at: { x: number; y: number }) {
  const node = put(parent, new Node('price', { width: 100, height: 50 }), at);
  // The part of the tag outside the button would otherwise not react to a press.
  extendTouch(node);
  node.color = 0x3a2a35;
  node.add(Fill, { radius: 25 });
  // 4 units smaller on each side, so the darker node behind it remains visible as a rim.
  const well = put(node, new Node('well', { width: 92, height: 42 }));
  well.color = 0x54404d;
  well.add(Fill, { radius: 21 });
  icon(node, 'energy', 46, { x: -26 });
  return { node, label: text(node, 'wallet', '', { x: 14, size: 27 }) };
}
