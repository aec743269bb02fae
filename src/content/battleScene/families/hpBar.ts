// Bars of hit points: `hpBar` shows them, `hpBgBar` follows more slowly and shows what the last blow has taken.
import { type Prefab, prefab } from '../../../engine/bundles';
import { Node } from '../../../engine/node';
import { ProgressBar } from '../../../engine/widgets/ProgressBar';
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

function share(parent: Node, name: string, bar: Node, full: number): ProgressBar {
  bar.anchorX = 0;
  bar.x = -full / 2;
  return put(parent, new Node(name)).add(ProgressBar, { bar, full });
}
