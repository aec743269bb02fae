// Background of the market: shelves under an awning, and the cat who sells. On taller screens the cat is larger.
import { picture } from '../../../engine/bundles';
import { Component, type Need } from '../../../engine/component';
import { Node } from '../../../engine/node';
import { pin } from '../../../engine/screen';
import { stopTweens, tween } from '../../../engine/tween';
import { Shape } from '../../../engine/visuals/Shape';
import { icon, kitPicture, put, sprite } from '../../../ui/kit';
import { roundBox } from './fullScreenPanel';

/** Height of the unscaled cat. */
const TALL = 186;
const SCALE = { least: 1.16, most: 1.85 };
/** Wider than any screen; a multiple of the awning's tile. */
const WIDE = 2080;
const SHELF = 0x6b3d30;
/** Goods on both sides of the cat. The second row only shows on tall screens. */
const GOODS = [
  { shown: 'potion', x: -312, row: 0 },
  { shown: 'bag', x: -248, row: 0 },
  { shown: 'key', x: -189, row: 0 },
  { shown: 'gem', x: 206, row: 0 },
  { shown: 'bomb', x: 258, row: 0 },
  { shown: 'fish', x: 317, row: 0 },
  { shown: 'ore', x: -318, row: 1 },
  { shown: 'wood', x: -254, row: 1 },
  { shown: 'energy', x: 262, row: 1 },
  { shown: 'coin', x: 320, row: 1 },
];
const ROWS = { first: 178, apart: 156 };

class Seller extends Component {
  /** The cat behind the counter, and her paws on it. */
  parts!: Need<readonly Node[]>;
  eyelid!: Need<Node>;

  fit(room: number): void {
    const scale = Math.min(SCALE.most, Math.max(SCALE.least, (room - 48) / TALL));
    for (const part of this.parts) part.scale = scale;
  }

  wink(): void {
    const { eyelid } = this;
    stopTweens(eyelid);
    eyelid.active = true;
    tween(eyelid)
      .delay(0.5)
      .call(() => {
        eyelid.active = false;
      })
      .start();
  }
}

/** Draws the cat behind the counter and her paws in front of it. */
export function marketStall(root: Node, counter: Node): Seller {
  const room = pin(put(root, new Node('stall', { width: 720 })), { top: 0, bottom: counter.height });
  sprite(room, picture('ui', 'hero/wall'), { width: WIDE, height: 900 });
  const light = sprite(room, picture('ui', 'glow/halo'), { width: 760, height: 760, y: -60 }).node;
  light.color = 0xffd98a;
  const top = pin(put(root, new Node('shelves', { width: 720 })), { top: 0 });
  for (const row of [0, 1]) {
    for (const side of [-1, 1]) {
      roundBox(top, SHELF, 0, { width: 700, height: 14, x: side * 514, y: -ROWS.first - row * ROWS.apart });
    }
  }
  for (const { shown, x, row } of GOODS) icon(top, shown, 60, { x, y: 37 - ROWS.first - row * ROWS.apart });
  const awning = sprite(root, picture('ui', 'market/awning'), { width: WIDE, height: 148 });
  awning.mode = 'tiled';
  pin(awning.node, { top: -8 });

  const behind = put(counter, new Node('seller', { zIndex: -1 }), { top: 4 });
  sprite(behind, kitPicture('cat'), { y: 73 });
  const eyelid = put(behind, new Node('eyelid', { active: false }), { x: -31, y: 90 });
  eyelid.add(Shape).draw(
    { kind: 'ellipse', x: 0, y: 0, radiusX: 13, radiusY: 17, fill: 0xfff3dd },
    {
      kind: 'line',
      points: [-12, -6, 0, 6, 12].map((x) => ({ x, y: 4 - x ** 2 / 18 })),
      line: 0x2a1d28,
      lineWidth: 5,
    },
  );
  const paws = put(counter, new Node('paws', { zIndex: 1 }), { top: 4 });
  sprite(paws, kitPicture('cat-paws'), { y: 73 });
  const seller = behind.add(Seller, { parts: [behind, paws], eyelid });
  const arrange = () => seller.fit(room.height);
  room.on('SIZE_CHANGED', arrange, seller);
  arrange();
  return seller;
}
