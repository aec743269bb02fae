// Loads pictures of items into sprites. If a sprite gets several requests, only the last one counts.
import type { ItemRecord } from '../core/helpers/lists';
import { Utils } from '../core/Utils';
import { load } from '../engine/bundles';
import type { Sprite } from '../engine/visuals/Sprite';

const wanted = new WeakMap<Sprite, string | undefined>();

export function showItemPicture(sprite: Sprite, box: number, id?: string, params?: string): void {
  showIcon(sprite, box, id && Utils.getRootModel('ItemMgr')!.getItemIcon(id, params));
}

/** `name` is a path below `icon/` in the bundle "ui". Without it the sprite is hidden. */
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

export interface FramedIcon {
  iconSprite: Sprite;
  /** For items on a tile of their own, such as equipment. */
  iconFrameSprite: Sprite;
  iconFrameIconSprite: Sprite;
}

const ON_ITS_TILE = 0.7;

export function showFramedIcon(icon: FramedIcon, box: number, { id, params }: ItemRecord): void {
  const picture = Utils.getRootModel('ItemMgr')!.getItemIcon(id, params);
  const tile = Utils.getRootModel('ItemMgr')!.getItemIconBg(id, params);
  showIcon(icon.iconSprite, box, tile ? undefined : picture);
  showIcon(icon.iconFrameSprite, box, tile);
  showIcon(icon.iconFrameIconSprite, box * ON_ITS_TILE, tile && picture);
}
