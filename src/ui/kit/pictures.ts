// The kit's pictures lie in the bundle `start`, which is there before anything is shown.
import { picture } from '../../engine/bundles';
import { Node } from '../../engine/node';
import type { Picture } from '../../engine/pictures';
import { Sprite, type SpriteMode } from '../../engine/visuals/Sprite';
import { type Place, put } from './place';

export function kitPicture(name: string): Picture | undefined {
  return picture('start', `kit/${name}`);
}

export interface SpriteOptions extends Place {
  /** With a size, a picture that has fixed corners keeps them. */
  width?: number;
  height?: number;
  mode?: SpriteMode;
}

/** Any picture on a node of its own; without one it can be set later. */
export function sprite(parent: Node, shown: Picture | undefined, options: SpriteOptions = {}): Sprite {
  const { width = shown?.width ?? 0, height = shown?.height ?? 0, mode, ...at } = options;
  const node = new Node(shown?.name.split('/').at(-1) ?? 'picture', { width, height });
  const made = node.add(Sprite, { picture: shown, mode: mode ?? (shown?.slice ? 'sliced' : 'simple') });
  put(parent, node, at);
  return made;
}

/** An icon as large as it can be in a square box. */
export function icon(parent: Node, shown: Picture | string | undefined, box: number, at: Place = {}): Sprite {
  const made = sprite(parent, typeof shown === 'string' ? picture('start', `icon/${shown}`) : shown);
  made.fit(box, box);
  put(parent, made.node, at);
  return made;
}
