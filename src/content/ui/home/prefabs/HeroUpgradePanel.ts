/*
 * Builds the popup for raising the hero's level, with the hero and his level, the gains in attack
 * and life, and the price below. Price block and top-level notice share the same place, and the
 * component on the root gets both. It also gets the player for the `levelUp` clip, in which the
 * hero jumps in front of rays while three onlookers pop up. The clip finds its nodes by name, so
 * names in the clip and in the factory belong together.
 */
import { prefab } from '../../../../engine/bundles';
import type { Clip } from '../../../../engine/clip';
import { Node } from '../../../../engine/node';
import { backOut, quadIn, quadOut } from '../../../../engine/tween';
import { Fill } from '../../../../engine/visuals/Shape';
import { ClipPlayer } from '../../../../engine/widgets/ClipPlayer';
import { HeroUpgradePanel } from '../../../../items/hero/panels/HeroUpgradePanel';
import { SoundDefine } from '../../../../tables/common/SoundDefine';
import { card, Ink, icon, popup, priceButton, put, row, text } from '../../../../ui/kit';
import { heroStand } from '../../families/heroStage';
import { piece, rays } from '../../families/scenePanel';

/**
 * Scale of the hero at rest. The clip starts and ends with it, so that he doesn't change size with
 * a jerk when the clip begins or stops.
 */
const STANDS = 1.5;

/**
 * The hero crouches until 0.1 (1.62 wide, 1.29 high), is at the top of his jump from 0.35 to 0.65,
 * lands squashed at 0.9 and is back at 1.5 by 1.0. The onlookers follow each other by 0.06 s:
 * folk0 rises from 0.30 to 0.50, folk2 from 0.42 to 0.62. They sink together from 1.05 on. Light
 * and onlookers end at opacity 0, as they began, so the clip can be played again without a reset.
 */
const levelUp: Clip = {
  length: 1.3,
  tracks: {
    light: {
      opacity: [
        [0, 0],
        [0.1, 0],
        [0.25, 210],
        [0.9, 210],
        [1.3, 0],
      ],
    },
    hero: {
      y: [
        [0, 0],
        [0.1, 0, quadOut],
        [0.35, 120],
        [0.65, 120, quadIn],
        [0.9, 0],
      ],
      scaleX: [
        [0, STANDS],
        [0.1, STANDS * 1.08],
        [0.25, 1.9],
        [0.65, 1.9],
        [0.9, STANDS * 1.06],
        [1, STANDS],
      ],
      scaleY: [
        [0, STANDS],
        [0.1, STANDS * 0.86],
        [0.25, 1.9],
        [0.65, 1.9],
        [0.9, STANDS * 0.9],
        [1, STANDS],
      ],
    },
    level: {
      scale: [
        [0, 1],
        [0.15, 1.4, backOut],
        [0.5, 1],
      ],
      color: [
        [0, 0xffe066],
        [1, 0xffe066],
        [1.3, 0xfff7e4],
      ],
    },
    ...Object.fromEntries(
      ['folk0', 'folk1', 'folk2'].map((name, i) => [
        name,
        {
          y: [
            [0, -160],
            [0.3 + 0.06 * i, -160, quadOut],
            [0.5 + 0.06 * i, 10],
            [1.05, 0, quadIn],
            [1.3, -160],
          ],
          opacity: [
            [0, 0],
            [0.3, 0],
            [0.36, 255],
            [1.2, 255],
            [1.3, 0],
          ],
        },
      ]),
    ),
  },
};

/**
 * The names must match the tracks of the clip. A further onlooker needs an entry here and a name
 * in the clip's list; without a track he would stay invisible.
 */
const FOLK = [
  { name: 'folk0', shown: 'cheer', x: -264, scale: 1.5 },
  { name: 'folk1', shown: 'girl', x: -124, scale: 1.3 },
  { name: 'folk2', shown: 'cheer', x: 264, scale: 1.5 },
];

export default prefab(() => {
  const { root, frame } = popup({ title: '升 级', height: 632 });
  const light = rays(frame, { size: 14, y: 76, seconds: 20 });
  // Named for the clip, which alone makes it visible, and placed first so that the rays lie behind
  // the popup's other parts.
  frame.attach(Object.assign(light, { name: 'light', color: 0xffe9a0, opacity: 0 }), 0);

  piece(frame, 'hero/hills', { y: 112 });
  const level = text(frame, 'wallet', '', { name: 'level', x: 110, y: 200, size: 42 });
  // Adds a card for one value and returns its two empty labels: the present value at the left and
  // the increase at the right.
  const gain = (shown: string, words: string, y: number) => {
    const node = card(frame, { width: 316, height: 76, x: 110, y });
    icon(node, shown, 48, { x: -122, y: 3 });
    text(node, 'note', words, { left: 70 });
    const now = text(node, 'heading', '', { left: 122, size: 30 });
    const more = text(node, 'smallButton', '', { right: 18, size: 28, color: 0xb9f07c, outline: 0x2f6335 });
    return [now, more] as const;
  };
  piece(frame, 'folk/stand', { x: 214, y: 304, scale: 0.95 }).node.scaleX *= -1;
  const [attack, addAttack] = gain('sword', '攻击', 120);
  const [maxHp, addMaxHp] = gain('heart', '生命', 32);
  heroStand(frame, { name: 'hero', x: -178, y: 10, scale: STANDS });

  // Holds costs and button together, so the component can swap the whole block for the notice at
  // the highest level.
  const upgradeBlock = put(frame, new Node('price'));
  const costs = row(card(upgradeBlock, { width: 568, height: 100, y: -90 }), { gap: 28, y: 4 });
  const button = priceButton(upgradeBlock, {
    name: 'mainButton',
    glaze: 'honey',
    sprout: true,
    sound: SoundDefine.SPIN_BUBBLE,
    y: -206,
  });
  const maxTip = put(frame, new Node('highest', { width: 568, height: 100 }), { y: -152 });
  maxTip.color = 0xd8f3a0;
  maxTip.add(Fill, { radius: 24 });
  text(maxTip, 'heading', '等级已达当前上限', { color: Ink.gain, size: 38 });
  // `shown` selects the picture, while the rest of the entry, the name included, goes to the node.
  // Opacity 0 hides the onlookers until the clip plays.
  for (const { shown, ...at } of FOLK) piece(frame, `folk/${shown}`, { ...at, y: -380 }).node.opacity = 0;

  // Has to be on the frame, because the nodes named in the clip are the frame's children.
  const animation = frame.add(ClipPlayer, { clips: { levelUp } });
  root.add(HeroUpgradePanel, {
    level,
    attack,
    maxHp,
    addAttack,
    addMaxHp,
    upgradeBlock,
    maxTip,
    costs,
    button,
    animation,
  });
  return root;
});
