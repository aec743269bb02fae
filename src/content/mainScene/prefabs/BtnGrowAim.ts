// Button with the current growth goal, at the lower left.
import { BtnGrowAim } from '../../../activities/goals/BtnGrowAim';
import { picture, prefab } from '../../../engine/bundles';
import { Node } from '../../../engine/node';
import { ClipPlayer } from '../../../engine/widgets/ClipPlayer';
import { bar, pressable, put, sprite, text } from '../../../ui/kit';
import goalDone from '../clips/goalDone';
import { hudPicture } from '../families/hudParts';

const SIZE = { width: 264, height: 116 };

export default prefab(() => {
  const root = new Node('BtnGrowAim', SIZE);
  const body = put(root, new Node('body', SIZE));
  // The three parts have the same size and place and lie on top of one another, one for each state
  // of the goal. The logic gets all three.
  const part = (name: string) => put(body, new Node(name, SIZE));
  const [normal, complete, none] = [part('normal'), part('complete'), part('none')];
  const bud = (parent: Node, scale: number, x: number, y: number) => {
    sprite(parent, hudPicture('bud'), { x, y }).node.scale = scale;
  };
  sprite(normal, hudPicture('goal'));
  const progress = bar(normal, { fill: 'honey', width: 176, x: 23, y: -16 });
  progress.node.scale = 0.86;
  bud(normal, 0.56, -95, -18);
  sprite(complete, hudPicture('goal-done'));
  bud(complete, 0.66, 0, -18);
  for (const x of [-48, 48]) sprite(complete, picture('mainScene', 'tip/spark'), { x, y: -16 });
  sprite(none, hudPicture('goal'));
  sprite(none, picture('mainScene', 'folk/folk-sleep'), { y: -18 }).node.scale = 0.56;
  // Added to the body after the parts, so one title serves all three states and is drawn above
  // them.
  const titleLabel = text(body, 'smallButton', '', { width: 232, height: 36, y: 24, size: 26, color: 0x6b4a3a });
  // Removes any outline the label got from its style, leaving plain brown text.
  titleLabel.outline = undefined;
  // The bar and its number belong to the normal part and disappear with it. The clip runs on the
  // body, so the root keeps its place and its touch area during the animation.
  const logic = root.add(BtnGrowAim, {
    titleLabel,
    taskNumLabel: progress.label,
    progressBar: progress.bar,
    normal,
    complete,
    none,
    rewardTipAnim: body.add(ClipPlayer, { clips: { goalDone } }),
  });
  pressable(root, () => logic.onPressedBtn());
  return root;
});
