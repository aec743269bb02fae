// Bars of hit points: `hpBar` shows them, `hpBgBar` follows more slowly and shows what the last blow has taken.
import { SoundHelper } from '../../../boot/SoundHelper';
import { type Prefab, picture, prefab } from '../../../engine/bundles';
import type { Clip } from '../../../engine/clip';
import { Node } from '../../../engine/node';
import { backOut } from '../../../engine/tween';
import { ClipPlayer } from '../../../engine/widgets/ClipPlayer';
import { ProgressBar } from '../../../engine/widgets/ProgressBar';
import { BossHpBar } from '../../../fight/hud/BossHpBar';
import { HpBar } from '../../../fight/hud/HpBar';
import { kitPicture, put, sprite, text } from '../../../ui/kit';

export interface HpBarLook {
  width: number;
  fill: 'berry' | 'leaf' | 'sky' | 'honey';
  /** With the number over it. */
  number?: boolean;
  /** Pale while nothing is missing. */
  pale?: boolean;
}

const PALE = 120;
const EDGE = 4;

export function hpBar({ width, fill, number, pale }: HpBarLook): Prefab {
  return prefab(() => {
    const root = new Node('HpBar', { width, height: 20 });
    sprite(root, kitPicture('mini-bar/track'), { width, height: 20 });
    const full = width - 2 * EDGE;
    const bar = (name: string, look: 'tail' | HpBarLook['fill']) =>
      share(root, name, sprite(root, kitPicture(`mini-bar/${look}`), { width: full, height: 12 }).node, full);
    const hpBgBar = bar('hpBgBar', 'tail');
    const hpBar = bar('hpBar', fill);
    root.add(HpBar, {
      hpBar,
      hpBgBar,
      hpLabel: number ? text(root, 'count', '', { name: 'hpLabel', y: 20 }) : undefined,
      ...(pale && { fullOpacity: PALE }),
    });
    return root;
  });
}

/** The layers of a boss's bar, from the last one up; after them the first comes again. */
export const LAYERS = [0xee5f4c, 0xff9d3b, 0xffc440, 0x84c850, 0x66b6ea, 0xb288ec];

/** Comes with its boss, from above, while he calls. */
const DROP: Clip = {
  length: 0.3,
  events: [[0, 'playSound|boss_wei']],
  tracks: {
    drop: {
      y: [
        [0, 190, backOut],
        [0.3, 0],
      ],
    },
  },
};

/** Hangs in the list at the top of the screen. */
export function bossHpBar(): Prefab {
  return prefab(() => {
    const root = new Node('BossHpBar', { width: 560, height: 104 });
    root.add(ClipPlayer, { clips: { come: DROP }, playOnLoad: true });
    root.add(SoundHelper);
    const drop = put(root, new Node('drop'));
    const width = 440;
    const bar = put(drop, new Node('bar', { width, height: 44 }), { x: 26, y: -6 });
    sprite(bar, kitPicture('bar/track'), { width, height: 44 });
    const full = width - 2 * EDGE;
    const white = picture('battleScene', 'hud/bar');
    const below = sprite(bar, white, { name: 'bgBarNode', width: full, height: 36 }).node;
    below.color = LAYERS[1]!;
    const hpBgBar = share(bar, 'hpBgBar', sprite(bar, kitPicture('bar/tail'), { width: full, height: 36 }).node, full);
    const front = sprite(bar, white, { name: 'frontBarNode', width: full, height: 36 }).node;
    front.color = LAYERS[0]!;
    const hpBar = share(bar, 'hpBar', front, full);
    const medal = sprite(drop, kitPicture('battle/boss'), { x: -222, y: -2 }).node;
    sprite(medal, picture('battleScene', 'hud/foes'), { width: 64, height: 64, y: -2 });
    const countNode = sprite(drop, kitPicture('battle/boss-layers'), { x: 240, y: -6 }).node;
    root.add(BossHpBar, {
      hpBar,
      hpBgBar,
      bgBarNode: below,
      frontBarNode: front,
      hpColorList: LAYERS,
      countNode,
      countLabel: text(countNode, 'count', '', { name: 'countLabel' }),
      nameLabel: text(drop, 'wallet', '', { name: 'nameLabel', x: 20, y: 36 }),
    });
    return root;
  });
}

function share(parent: Node, name: string, bar: Node, full: number): ProgressBar {
  bar.anchorX = 0;
  bar.x = -full / 2;
  return put(parent, new Node(name)).add(ProgressBar, { bar, full });
}
