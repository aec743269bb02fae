// Dropped item: jumps out, lands, and glitters until it is picked up.
import { type Prefab, prefab } from '../../../engine/bundles';
import { Node } from '../../../engine/node';
import { quadIn, quadOut } from '../../../engine/tween';
import { Sprite } from '../../../engine/visuals/Sprite';
import { ClipPlayer } from '../../../engine/widgets/ClipPlayer';
import { DropItem } from '../../../fight/loot/DropItem';
import { GOLD } from './colors';
import { build } from './parts';
import { glimmer } from './tracks';

/** Height of the icon's centre above the ground. */
const MIDDLE = 28;

/**
 * Builds the nodes, then the player with its two clips, and adds the item's component last,
 * because it is handed all of them.
 */
export function dropItem(): Prefab {
  return prefab(() => {
    const root = new Node('DropItem');
    // The shadow is a sibling of the item, not its child, so that it stays on the ground during
    // the jump. The icon nodes are empty and get their pictures later. Shine and star begin
    // invisible, since only the idle clip lights them.
    build(root, {
      shadowNode: { picture: 'light/dot', color: 0x2b1a2a, opacity: 70, scaleX: 1.8, scaleY: 0.6 },
      spriteNode: {
        parts: {
          shine: { picture: 'light/glow', y: MIDDLE, scale: 0.7, color: GOLD[1], opacity: 0 },
          iconSprite: { y: MIDDLE, empty: true },
          iconFrameSprite: { y: MIDDLE, empty: true, parts: { iconFrameIconSprite: { empty: true } } },
          star: { picture: 'fx/star4', x: 18, y: MIDDLE + 16, scale: 0.3, opacity: 0 },
        },
      },
    });
    // The jump reaches 110 at 0.17 seconds, lands at 0.36 and bounces once to 16. It ends at y 0,
    // scale 1 and angle 0, where the idle clip's floating begins, so changing from one to the
    // other shows no jerk. The shadow widens to 1.8, the same value it has when built.
    const animation = root.add(ClipPlayer, {
      clips: {
        drop_item: {
          length: 0.5,
          tracks: {
            spriteNode: {
              y: [
                [0, 0, quadOut],
                [0.17, 110, quadIn],
                [0.36, 0, quadOut],
                [0.43, 16, quadIn],
                [0.5, 0],
              ],
              scaleY: [
                [0, 0.4],
                [0.1, 1.15],
                [0.36, 0.8],
                [0.42, 1.06],
                [0.5, 1],
              ],
              angle: [
                [0, -40],
                [0.36, 0],
              ],
            },
            shadowNode: {
              scaleX: [
                [0, 0.4],
                [0.17, 1],
                [0.36, 1.8],
              ],
            },
          },
        },
        drop_item_idle: {
          length: 1.2,
          plays: 0,
          tracks: {
            spriteNode: {
              y: [
                [0, 0],
                [0.6, 7],
                [1.2, 0],
              ],
            },
            'spriteNode/shine': glimmer(40, 130, 1.2),
            'spriteNode/star': glimmer(0, 255, 1.2),
          },
        },
      },
    });
    // Searches at any depth, because the sprite within the frame lies three levels below the root.
    // The names must match the parts above.
    const sprite = (name: string) => root.findDeep(name)!.need(Sprite);
    root.add(DropItem, {
      animation,
      spriteNode: root.find('spriteNode')!,
      shadowNode: root.find('shadowNode')!,
      icon: {
        iconSprite: sprite('iconSprite'),
        iconFrameSprite: sprite('iconFrameSprite'),
        iconFrameIconSprite: sprite('iconFrameIconSprite'),
      },
    });
    return root;
  });
}
