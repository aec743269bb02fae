// Item tile of 120 x 120, the base of all item icons.
import { Node } from '../../../engine/node';
import type { Label } from '../../../engine/visuals/Label';
import { RectMask } from '../../../engine/visuals/RectMask';
import { Fill } from '../../../engine/visuals/Shape';
import type { Sprite } from '../../../engine/visuals/Sprite';
import { Layout } from '../../../engine/widgets/Layout';
import { EquipGlow } from '../../../ui/icons/EquipGlow';
import type { IconBase } from '../../../ui/icons/IconBase';
import { MinFontSize, put, SoundButton, sprite, text } from '../../../ui/kit';

const SIZE = 120;
/** Inner area of a slot, without its border. */
const WELL = { width: 94, height: 92, y: 2 };
const AMOUNT_COLOR = 0x1f2f3d;

export interface Tile {
  root: Node;
  /** Scaled down while pressed; the root keeps the size that its owner sets. */
  face: Node;
  parts: {
    qualitySprite: Sprite;
    iconSprite: Sprite;
    iconFrameSprite: Sprite;
    iconFrameIconSprite: Sprite;
    glow: EquipGlow;
  };
}

/** Slot in the colour of the item's quality, with glow and picture. */
export function qualitySlot(face: Node) {
  const qualitySprite = sprite(face, undefined, { name: 'Quality', width: SIZE, height: 132 });
  const inside = put(qualitySprite.node, new Node('light', { width: WELL.width, height: WELL.height }), { y: WELL.y });
  inside.add(RectMask);
  const glow = inside.add(EquipGlow);
  const iconSprite = sprite(face, undefined, { name: 'icon', y: 2 });
  return { qualitySprite, iconSprite, glow };
}

/** `icon` is a function, because the icon component is only added after the tile. */
export function itemTile(name: string, icon: () => IconBase): Tile {
  const root = new Node(name, { width: SIZE, height: SIZE });
  const face = root.attach(new Node('face', { width: SIZE, height: SIZE }));
  const pictures = qualitySlot(face);
  const iconFrameSprite = sprite(face, undefined, { name: 'frame', y: 2 });
  const iconFrameIconSprite = sprite(face, undefined, { name: 'framed', y: 2 });
  root.add(SoundButton, {
    press: () => icon().onPressed(),
    look: ({ pressed }) => {
      face.scale = pressed ? 0.92 : 1;
    },
  });
  return { root, face, parts: { ...pictures, iconFrameSprite, iconFrameIconSprite } };
}

export interface AmountParts {
  amountBg: Node;
  amountLabel: Label;
  tagLabel: Label;
}

/** Dark pill in the lower right corner, as wide as its text. */
export function pill(face: Node): Pick<AmountParts, 'amountBg' | 'amountLabel'> {
  const amountBg = new Node('amount', { anchorX: 1, height: 30 });
  amountBg.color = AMOUNT_COLOR;
  amountBg.add(Fill, { radius: 12 });
  const amountLabel = text(amountBg, 'count');
  amountBg.add(Layout, { padX: 8 });
  amountBg.add(MinFontSize, { size: amountLabel.size });
  put(face, amountBg, { x: SIZE / 2 - 8, y: -SIZE / 2 + 20 });
  return { amountBg, amountLabel };
}

/** Amount pill, and a tag across the upper edge. */
export function amountOf({ face }: Tile): AmountParts {
  const amount = pill(face);
  const tagLabel = text(face, 'count', '', { x: -14, y: SIZE / 2 - 10, size: 26 });
  tagLabel.outline = { color: 0xb93c3c, width: 7 };
  tagLabel.node.angle = 8;
  return { ...amount, tagLabel };
}
