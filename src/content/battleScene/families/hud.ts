// Pieces that several parts of the battle screen share.
import { picture } from '../../../engine/bundles';
import { Node } from '../../../engine/node';
import type { Picture } from '../../../engine/pictures';
import { Sprite } from '../../../engine/visuals/Sprite';
import { ProgressBar } from '../../../engine/widgets/ProgressBar';
import { put, type SpriteOptions, sprite } from '../../../ui/kit';

export const hudPicture = (name: string): Picture | undefined => picture('battleScene', `hud/${name}`);

/** A picture of which a share is shown, clockwise from the top. */
export function clock(parent: Node, name: string, shown: Picture | undefined, at: SpriteOptions = {}): ProgressBar {
  const hand = sprite(parent, shown, at);
  hand.mode = 'filled';
  hand.fill = 'clock';
  const bar = put(parent, new Node(name)).add(ProgressBar, { bar: hand.node });
  bar.progress = 0;
  return bar;
}

/** A place for a picture that the game loads; it comes as large as it is and is fitted there. */
export function place(parent: Node, name: string, at: SpriteOptions = {}): Sprite {
  return put(parent, new Node(name), at).add(Sprite, {});
}
