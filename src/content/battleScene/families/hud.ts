// Shared parts of the battle HUD.
import { picture } from '../../../engine/bundles';
import { Node } from '../../../engine/node';
import type { Picture } from '../../../engine/pictures';
import { Sprite } from '../../../engine/visuals/Sprite';
import { ProgressBar } from '../../../engine/widgets/ProgressBar';
import { put, type SpriteOptions, sprite } from '../../../ui/kit';

export const hudPicture = (name: string): Picture | undefined => picture('battleScene', `hud/${name}`);

/** Progress bar that reveals a picture clockwise from the top. */
export function clock(parent: Node, name: string, shown: Picture | undefined, at: SpriteOptions = {}): ProgressBar {
  const hand = sprite(parent, shown, at);
  hand.mode = 'filled';
  hand.fill = 'clock';
  const bar = put(parent, new Node(name)).add(ProgressBar, { bar: hand.node });
  bar.progress = 0;
  return bar;
}

/** Placeholder for a picture that the game loads and fits. */
export function place(parent: Node, name: string, at: SpriteOptions = {}): Sprite {
  return put(parent, new Node(name), at).add(Sprite, {});
}
