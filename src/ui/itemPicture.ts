// The picture of an item, which comes a moment later. Asked again for the same sprite, only the last answer counts.
import { load } from '../engine/bundles';
import type { Sprite } from '../engine/visuals/Sprite';
import { itemMgr } from './neighbours';

const wanted = new WeakMap<Sprite, string | undefined>();

export function showItemPicture(sprite: Sprite, box: number, id?: string, params?: string): void {
  showIcon(sprite, box, id && itemMgr().getItemIcon(id, params));
}

/** By its name below `icon/` in the bundle "ui"; without one the sprite is hidden. */
export function showIcon(sprite: Sprite, box: number, name?: string): void {
  wanted.set(sprite, name);
  sprite.picture = undefined;
  sprite.node.active = !!name;
  if (!name) return;
  load(sprite, 'ui', `icon/${name}`, 'picture', (_, picture) => {
    if (wanted.get(sprite) !== name) return;
    sprite.picture = picture;
    sprite.fit(box, box);
  });
}
