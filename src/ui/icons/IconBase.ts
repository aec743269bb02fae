// Base class of item icons: the item's picture on the colour of its quality. Sprites that an icon doesn't have are
// skipped.
import { Define } from '../../core/Define';
import type { IconType } from '../../core/GameEnum';
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import { Component } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { Sprite } from '../../engine/visuals/Sprite';
import { showIcon } from '../itemPicture';
import type { EquipGlow } from './EquipGlow';

export type IconOptions = object;

export interface IconRecord extends ItemRecord {
  /** The second argument is the icon's options or, for some icon types, the pressed icon. */
  pressedCallback?: ((record: IconRecord, from: IconOptions | IconBase | undefined) => void) | undefined;
  /** Level and id of a piece of equipment that the player owns. */
  level?: number;
  equipId?: string;
  tag?: string;
}

/** The icon is 120 wide. A picture inside a frame is smaller. */
const BOX = { picture: 80, frame: 96, framed: 44 };

export class IconBase extends Component {
  qualitySprite: Sprite | undefined;
  /** Tinted in the colour of the quality. */
  textBg: Node | undefined;
  bgSprite: Sprite | undefined;
  iconSprite: Sprite | undefined;
  iconFrameSprite: Sprite | undefined;
  iconFrameIconSprite: Sprite | undefined;
  /** Glow behind rare equipment. The panel that shows the icon turns it on. */
  glow: EquipGlow | undefined;

  iconType!: IconType;
  id = '';
  data: IconRecord | undefined;
  pressedCallback: IconRecord['pressedCallback'];
  options: IconOptions | undefined;

  init(iconType: IconType, data: IconRecord, options?: IconOptions): void {
    this.iconType = iconType;
    this.data = data;
    this.pressedCallback = data.pressedCallback;
    this.options = options;
    this.updateIcon(data.id, data.params);
  }

  updateIcon(id: string, params?: string): void {
    this.id = id;
    this.showPicture(id, params, Utils.getRootModel('ItemMgr')!.getItemIconBg(id, params));
    const quality = Utils.getRootModel('ItemMgr')!.getItemQuality(id, params);
    if (this.textBg) this.textBg.color = Define.ITEM_QUALITY_COLOR[quality] ?? 0;
  }

  onPressed(): void {
    if (this.data) this.pressedCallback?.(this.data, this.options);
  }

  removeSelf(): void {
    Utils.getRootModel('IconHelper')?.putIcon(this.iconType, this.node);
  }

  protected showPicture(id: string, params: string | undefined, frame: string | undefined): void {
    const { qualitySprite, iconSprite, iconFrameSprite, iconFrameIconSprite } = this;
    const isFramed = !!frame && !!iconFrameSprite && !!iconFrameIconSprite;
    const picture = Utils.getRootModel('ItemMgr')!.getItemIcon(id, params);
    if (iconFrameSprite) showIcon(iconFrameSprite, BOX.frame, isFramed ? frame : undefined);
    if (iconFrameIconSprite) showIcon(iconFrameIconSprite, BOX.framed, isFramed ? picture : undefined);
    if (iconSprite) showIcon(iconSprite, BOX.picture, isFramed ? undefined : picture);
    if (qualitySprite) {
      const quality = Utils.getRootModel('ItemMgr')!.getItemQuality(id, params);
      showIcon(qualitySprite, qualitySprite.node.height, Utils.getRootModel('ConfigMgr')?.getQualityBg(quality));
    }
  }
}
