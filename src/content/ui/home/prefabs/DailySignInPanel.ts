/*
 * Builds the sign-in popup: six day cards in two rows of three, and a separate card for the
 * seventh day below. The component gets all seven in order of days.
 */
import { DailySignInItem } from '../../../../activities/daily/DailySignInItem';
import { DailySignInPanel } from '../../../../activities/daily/DailySignInPanel';
import { prefab } from '../../../../engine/bundles';
import { Node } from '../../../../engine/node';
import { RectMask } from '../../../../engine/visuals/RectMask';
import { popup, put } from '../../../../ui/kit';
import { signInDay, signInLastDay } from '../../families/dayCard';
import { onlooker } from '../../families/onlooker';

const PITCH = { x: 206, y: 270 };
const CAT = { x: -190, up: -12, scale: 1.25, from: 'start' };

export default prefab(() => {
  const panel = popup({ title: '签 到', width: 680, height: 910 });
  // Makes room for the cat.
  panel.title!.node.parent!.x = 54;
  // The cat is drawn in two parts at the same place, the body here and the paws in front of the
  // frame.
  onlooker(panel, 'kit/cat', CAT);
  onlooker(panel, 'kit/cat-paws', { ...CAT, isInFront: true });
  // Keeps the light of today's card within the frame.
  const content = put(panel.frame, new Node('content', { width: 640, height: 870 }));
  content.add(RectMask);
  // Day 4 of 0 to 5 lands in the middle of the second row: x is (1 - 1) * 206 = 0, y is 242 - 270
  // = -28.
  const days = Array.from({ length: 6 }, (_, day) =>
    put(content, signInDay(panel.root), { x: ((day % 3) - 1) * PITCH.x, y: 242 - Math.floor(day / 3) * PITCH.y }),
  );
  const last = put(content, signInLastDay(), { y: -276 });
  // The last day must stay at the end, since position in the array stands for the day.
  panel.root.add(DailySignInPanel, { items: [...days, last].map((day) => day.need(DailySignInItem)) });
  return panel.root;
});
