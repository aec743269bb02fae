// The tile of one item: its picture on the colour of its quality. What a tile has no sprite for is left out.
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
  /** Also gets the options that the icon was made with, or from some kinds the icon that was pressed. */
  pressedCallback?: ((record: IconRecord, from: IconOptions | IconBase | undefined) => void) | undefined;
  /** Of a piece of equipment that the player owns, and which piece it is. */
  level?: number;
  equipId?: string;
  tag?: string;
}

/** A tile is 120 wide; a frame leaves less room for the picture in it. */
const BOX = { picture: 80, frame: 96, framed: 44 };

export class IconBase extends Component {
  qualitySprite: Sprite | undefined;
  /** Takes on the colour of the quality. */
  textBg: Node | undefined;
  bgSprite: Sprite | undefined;
  iconSprite: Sprite | undefined;
  iconFrameSprite: Sprite | undefined;
  iconFrameIconSprite: Sprite | undefined;
  /** Shines behind rare equipment; whoever shows such a piece switches it on. */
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
