// Pictures of the kit. They are in the bundle `start`, which loads before anything is shown.
import { picture } from '../../engine/bundles';
import { Node } from '../../engine/node';
import type { Picture } from '../../engine/pictures';
import { Sprite } from '../../engine/visuals/Sprite';
import { type Place, put } from './place';

export function kitPicture(name: string): Picture | undefined {
  return picture('start', `kit/${name}`);
}

export interface SpriteOptions extends Place {
  /** Sliced pictures keep their corners at any size. */
  width?: number;
  height?: number;
}

/** Creates a node with a picture, which can also be set or changed later. */
export function sprite(parent: Node, shown?: Picture, { width, height, ...at }: SpriteOptions = {}): Sprite {
  const node = new Node('picture', { width: width ?? shown?.width ?? 0, height: height ?? shown?.height ?? 0 });
  const made = node.add(Sprite, { picture: shown, mode: shown?.slice ? 'sliced' : 'simple' });
  put(parent, node, at);
  return made;
}

/** Creates a node with a picture that fits a square box. `shown` may be the name of an icon in the bundle `start`. */
export function icon(parent: Node, shown: Picture | string | undefined, box: number, at: Place = {}): Sprite {
  const node = new Node('icon');
  const made = node.add(Sprite, { picture: typeof shown === 'string' ? picture('start', `icon/${shown}`) : shown });
  made.fit(box, box);
  put(parent, node, at);
  return made;
}
