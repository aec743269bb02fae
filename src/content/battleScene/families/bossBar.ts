// Health bar of a boss, in the row at the top of the screen. Its origin is the middle of the medal.
import { SoundHelper } from '../../../boot/SoundHelper';
import { type Prefab, picture, prefab } from '../../../engine/bundles';
import type { Clip, ClipTrack } from '../../../engine/clip';
import { Node } from '../../../engine/node';
import { backOut, quadInOut, quadOut } from '../../../engine/tween';
import { Sprite } from '../../../engine/visuals/Sprite';
import { ClipPlayer } from '../../../engine/widgets/ClipPlayer';
import { ProgressBar } from '../../../engine/widgets/ProgressBar';
import { BossHpBar } from '../../../fight/hud/BossHpBar';
import { BossRing } from '../../../fight/hud/BossRing';
import { cover, Ink, kitPicture, put, sprite, text } from '../../../ui/kit';

/** Colours of the bar's layers, beginning with the last one that is emptied. They repeat. */
const LAYERS = [0xee5f4c, 0xff9d3b, 0xffc440, 0x84c850, 0x66b6ea, 0xb288ec];
/** Colours by position in the row, which distinguish bosses with the same name. */
const COLORS = ['sun', 'sky', 'rose'];
/** Set of pictures for each boss, by the fighter's prefab. */
export const FACES: Readonly<Record<string, 'boar' | 'crow' | 'ape'>> = {
  'enemy/boss_beast_boarking': 'boar',
  'enemy/boss_beast_poisoncrow': 'crow',
  'enemy/boss_beast_chimpanzee': 'ape',
};

/** Height for which the pictures are drawn. In a lower bar they are scaled down. */
const HEIGHT = 36;
/** x of the bar's left end, which the medal covers. */
const BAR_X = 30;
/** Border of the track around the coloured part. */
const BORDER = 8;
const NAME_ABOVE = 18;

/** The boss shouts when his bar appears, and the screen shakes when it lands. */
const arriving = (landing: number, shake: number): Clip['events'] => [
  [0, 'playSound|boss_wei'],
  [landing, `shakeScreen|${shake}`],
];
const LANDING = 0.11;
const DROP: ClipTrack = {
  y: [
    [0, 280, backOut],
    [0.3, 0],
  ],
};
/** Enlarges name and medal of the first boss for a second. */
const ENLARGED: ClipTrack = {
  scale: [
    [0, 1.6],
    [1, 1.6, quadInOut],
    [1.25, 1],
  ],
};
/** Ends the enlargement early, when another boss needs the place. */
const SHRINKING: ClipTrack = {
  scale: [
    [0, 1.6, quadOut],
    [0.15, 1],
  ],
};
/** Keeps the enlarged name below the hero's upgrades. */
const LOWERED: ClipTrack = {
  y: [
    [0, -6],
    [1, -6, quadInOut],
    [1.25, 0],
  ],
};
const ARRIVALS: Record<string, Clip> = {
  first: {
    length: 1.25,
    events: arriving(LANDING, 16),
    tracks: {
      shown: DROP,
      'shown/title': ENLARGED,
      'shown/title/nameLabel': LOWERED,
      'shown/medal/seal': ENLARGED,
    },
  },
  shrink: {
    length: 0.15,
    tracks: {
      'shown/title': SHRINKING,
      'shown/medal/seal': SHRINKING,
    },
  },
  drop: { length: 0.3, events: arriving(LANDING, 8), tracks: { shown: DROP } },
  grow: {
    length: 0.35,
    events: arriving(0, 8),
    tracks: {
      shown: {
        opacity: [
          [0, 0],
          [0.02, 255],
        ],
      },
      'shown/bar': {
        scaleX: [
          [0, 0, quadOut],
          [0.3, 1],
        ],
      },
      'shown/bar/scaled/countNode': {
        scale: [
          [0, 0],
          [0.15, 0, backOut],
          [0.35, 1],
        ],
      },
      'shown/title': {
        opacity: [
          [0, 0],
          [0.1, 0],
          [0.3, 255],
        ],
      },
    },
  },
};

const barPicture = (name: string) => picture('battleScene', `kings/${name}`);

export function bossBar(): Prefab {
  return prefab(() => {
    const root = new Node('BossHpBar', { width: 520, height: HEIGHT });
    const arrival = root.add(ClipPlayer, { clips: ARRIVALS });
    root.add(SoundHelper);
    const shown = put(root, new Node('shown'));
    const bar = put(put(shown, new Node('bar')), new Node('scaled'));
    const track = sprite(bar, barPicture('track')).node;
    const white = picture('battleScene', 'hud/bar');
    const bgBarNode = sprite(bar, white, { name: 'bgBarNode' }).node;
    const tail = sprite(bar, kitPicture('bar/tail')).node;
    const frontBarNode = sprite(bar, white, { name: 'frontBarNode' }).node;
    const shine = cover(frontBarNode, sprite(bar, barPicture('shine')).node);
    const countNode = sprite(bar, barPicture('layers'), { name: 'countNode' }).node;
    const title = put(shown, new Node('title'));
    const nameLabel = text(title, 'wallet', '', { name: 'nameLabel' });
    // An outline, because the names of three bosses are small and lie over the field.
    nameLabel.outline = { color: Ink.outline, width: 4.5 };
    const medal = put(shown, new Node('medal'));
    const seal = put(medal, new Node('seal'));
    const progress = (name: string, node: Node) => put(bar, new Node(name)).add(ProgressBar, { bar: node });
    const hpBar = progress('hpBar', frontBarNode);
    const hpBgBar = progress('hpBgBar', tail);

    for (const node of [track, bgBarNode, tail, frontBarNode, shine]) node.anchorX = 0;
    track.x = BAR_X - BORDER / 2;
    for (const node of [bgBarNode, tail, frontBarNode]) node.x = BAR_X + BORDER / 2;
    const follow = () => {
      const scale = root.height / HEIGHT;
      const length = root.width / scale;
      bar.scale = scale;
      track.width = length - BAR_X;
      const full = track.width - 2 * BORDER;
      bgBarNode.width = full;
      hpBgBar.full = full;
      hpBar.full = full;
      countNode.x = length - 14;
      title.x = (BAR_X * scale + root.width) / 2;
      title.y = root.height / 2 + NAME_ABOVE;
    };
    root.on('SIZE_CHANGED', follow, root);
    follow();

    root.add(BossHpBar, {
      arrival,
      hpBar,
      hpBgBar,
      bgBarNode,
      frontBarNode,
      hpColorList: LAYERS,
      countNode,
      countLabel: text(countNode, 'count', '', { name: 'countLabel', size: 27 }),
      nameLabel,
      medal,
      rim: sprite(seal, barPicture('rim-sun')),
      face: sprite(seal),
      faces: Object.fromEntries(Object.entries(FACES).map(([prefab, face]) => [prefab, barPicture(face)])),
      colors: COLORS.map((color) => ({ rim: barPicture(`rim-${color}`), ring: barPicture(`ring-${color}`) })),
      ring: bossRing(),
    });
    return root;
  });
}

function bossRing(): BossRing {
  const node = new Node('BossRing');
  return node.add(BossRing, { sprite: node.add(Sprite) });
}
