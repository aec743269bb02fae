// Tile of a piece of equipment, in any size.
import { Node } from '../../../engine/node';
import { PieceTile } from '../../../items/equipment/panels/PieceTile';
import { SoundButton } from '../../../ui/kit';
import { pill, qualitySlot } from './itemTile';

const DRAWN = 120;

export interface PieceLook {
  root: Node;
  /** Scaled down while pressed. Parent of the tile's decorations, whose positions are for a tile 120 wide. */
  face: Node;
  tile: PieceTile;
}

export function pieceTile(name: string, size: number, press?: () => void): PieceLook {
  const root = new Node(name, { width: size, height: size });
  const face = root.attach(new Node('face', { width: DRAWN, height: DRAWN }));
  const scale = size / DRAWN;
  face.scale = scale;
  const pictures = qualitySlot(face);
  const { amountBg: levelBg, amountLabel: levelLabel } = pill(face);
  const tile = root.add(PieceTile, { ...pictures, levelBg, levelLabel });
  if (press) {
    root.add(SoundButton, {
      press,
      look: ({ pressed }) => {
        face.scale = scale * (pressed ? 0.92 : 1);
      },
    });
  }
  return { root, face, tile };
}
