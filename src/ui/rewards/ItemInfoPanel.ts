// Details of an item. Opens from nearly every item icon, so it lies above all other panels.
import { Define } from '../../core/Define';
import { IconType, ItemType } from '../../core/GameEnum';
import { Utils } from '../../core/Utils';
import type { OpenParams } from '../../core/ui';
import type { Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { Label } from '../../engine/visuals/Label';
import type { IconBase, IconRecord } from '../icons/IconBase';
import { UiComponent } from '../UiComponent';

/**
 * Fills the panel with one item's icon, name and description, plus its properties if it is
 * equipment. `onInit` lifts the node to a high enough layer and passes the icon record to
 * `initInfo`, which asks the models for the texts and sets every label, also those that stay
 * empty.
 */
interface InfoParams extends OpenParams {
  iconData?: Partial<IconRecord>;
}

export class ItemInfoPanel extends UiComponent {
  title!: Need<Label>;
  icon!: Need<IconBase>;
  nameLabel!: Need<Label>;
  descLabel!: Need<Label>;
  propertyBlock!: Need<Node>;
  propertyLabel!: Need<Label>;

  override onInit({ iconData = {} }: InfoParams): void {
    // Only ever raises the node: a `zIndex` that is already higher stays, and a lower one becomes
    // one more than `UI_POP_PANEL_ZINDEX`.
    this.node.zIndex = Math.max(this.node.zIndex, Define.UI_POP_PANEL_ZINDEX + 1);
    this.initInfo(iconData);
  }

  initInfo({ id = '', quantity = 0, params, ...rest }: Partial<IconRecord>): void {
    const items = Utils.getRootModel('ItemMgr')!;
    const isEquipment = items.getItemType(id) === ItemType.EQUIPMENT;
    // `pressedCallback` comes after `rest`, so it replaces a callback from the record: pressing
    // the icon in here does not run that again.
    this.icon.init(IconType.COMMON_ITEM, { ...rest, id, quantity, params, pressedCallback: undefined });
    this.nameLabel.text = items.getItemName(id, params);
    this.descLabel.text = items.getItemDesc(id, quantity, params);
    this.title.text = isEquipment ? '装备详情' : '道具详情';
    this.propertyBlock.active = isEquipment;
    // Equipment shows its properties at level 1, even if the player's own piece has a higher level.
    this.propertyLabel.text = isEquipment
      ? Utils.getRootModel('EquipmentMgr')!.getPropertyDataByEquipmentId(params ?? '', 1)
      : '';
    this.icon.glow?.show(isEquipment ? params : undefined);
  }
}
