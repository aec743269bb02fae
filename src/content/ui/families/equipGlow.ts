// Glow behind a rare piece of equipment: a pulsing halo, rotating rays and sparks.
import { picture, prefab } from '../../../engine/bundles';
import { type Clip, clip } from '../../../engine/clip';
import { Node } from '../../../engine/node';
import { sineInOut } from '../../../engine/tween';
import { ClipPlayer } from '../../../engine/widgets/ClipPlayer';
import { sprite } from '../../../ui/kit';

/**
 * Returns a prefab whose nodes and clip are built together: whenever a light is added, its name is
 * also the key of its track, which is how the clip finds it. Everything shares one loop of LENGTH
 * seconds that starts on load.
 */
interface Glow {
  color: number;
  rays?: boolean;
  sparks: readonly { x: number; y: number }[];
}

const LENGTH = 4;

const breathe: Clip['tracks'] = {
  halo: {
    opacity: [
      [0, 110, sineInOut],
      [2, 230, sineInOut],
      [LENGTH, 110],
    ],
  },
};

export const equipGlow = ({ color, rays = false, sparks }: Glow) =>
  prefab(() => {
    const root = new Node('glow');
    // A copy, because the rays and sparks are added below and would otherwise end up in the tracks
    // that all glows share.
    const tracks = { ...breathe };
    const light = (name: string, shown: string, at = {}) => {
      const { node } = sprite(root, picture('ui', `glow/${shown}`), { name, ...at });
      node.color = color;
      return node;
    };
    light('halo', 'halo');
    if (rays) {
      light('rays', 'rays');
      // The picture repeats every 45 degrees, so a loop only needs an eighth of a turn.
      tracks.rays = {
        angle: [
          [0, 0],
          [LENGTH, -45],
        ],
      };
    }
    sparks.forEach((at, i) => {
      const name = `spark${i}`;
      light(name, 'spark', at).color = 0xffffff;
      // Spreads the starts evenly over the loop: four sparks begin at 0, 1, 2 and 3. A spark lasts
      // 0.8 seconds, so up to five fit; the fifth begins at 3.2 and ends at 4.
      const begin = (i * LENGTH) / sparks.length;
      tracks[name] = {
        scale: [
          [0, 0],
          [begin, 0, sineInOut],
          [begin + 0.35, 0.9, sineInOut],
          [begin + 0.8, 0],
        ],
      };
    });
    root.add(ClipPlayer, { clips: { shine: clip({ length: LENGTH, plays: 0, tracks }) }, playOnLoad: true });
    return root;
  });
