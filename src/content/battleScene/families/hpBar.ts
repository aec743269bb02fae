// Health bars: `hpBar` shows the current health, and `hpBgBar` follows more slowly to show the last loss.
import { type Prefab, picture, prefab } from '../../../engine/bundles';
import { Node } from '../../../engine/node';
import { ProgressBar } from '../../../engine/widgets/ProgressBar';
import { HpBar } from '../../../fight/hud/HpBar';
import { kitPicture, put, sprite, text } from '../../../ui/kit';

export interface HpBarLook {
  width: number;
  fill: 'berry' | 'leaf' | 'sky' | 'honey';
  /** Seconds for which it is visible after a hit; always visible by default. */
  seconds?: number;
}

const EDGE = 4;

export function hpBar({ width, fill, seconds }: HpBarLook): Prefab {
  return prefab(() => {
    const root = new Node('HpBar', { width, height: 16 });
    sprite(root, kitPicture('mini-bar/track'), { width, height: 16 });
    root.add(HpBar, { ...fills(root, fill, width - 2 * EDGE, 9), seconds });
    return root;
  });
}

/** Wider than the others, with a pale rim and its value, so that players find it in a crowd. */
export function heroBar(): Prefab {
  return prefab(() => {
    const root = new Node('HpBar', { width: 100, height: 18 });
    sprite(root, picture('battleScene', 'crowd/hero-bar'), { y: -1 });
    const hpLabel = text(root, 'count', '', { name: 'hpLabel', y: 24, size: 26, color: 0xcdf294 });
    root.add(HpBar, { ...fills(root, 'leaf', 92, 10), hpLabel });
    return root;
  });
}

function fills(root: Node, fill: HpBarLook['fill'], full: number, height: number) {
  const bar = (name: string, look: 'tail' | HpBarLook['fill']) =>
    share(root, name, sprite(root, kitPicture(`mini-bar/${look}`), { width: full, height }).node, full);
  return { hpBgBar: bar('hpBgBar', 'tail'), hpBar: bar('hpBar', fill) };
}

function share(parent: Node, name: string, bar: Node, full: number): ProgressBar {
  bar.anchorX = 0;
  bar.x = -full / 2;
  return put(parent, new Node(name)).add(ProgressBar, { bar, full });
}
