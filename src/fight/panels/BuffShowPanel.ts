// Describes a buff or a piece of equipment.
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import type { OpenParams } from '../../core/ui';
import type { Need } from '../../engine/component';
import type { Label } from '../../engine/visuals/Label';
import type { Sprite } from '../../engine/visuals/Sprite';
import { showIcon } from '../../ui/itemPicture';
import { UiComponent } from '../../ui/UiComponent';

interface ShowParams extends OpenParams {
  buffInfo?: ItemRecord;
}

/**
 * Only looks up and shows a row; it changes nothing in the record it is given.
 */
export class BuffShowPanel extends UiComponent {
  icon!: Need<Sprite>;
  descLabel!: Need<Label>;

  override onInit({ buffInfo }: ShowParams): void {
    const config = Utils.getRootModel('ConfigMgr');
    // `params` holds the key of the row, while `id` only decides which table is searched:
    // equipment for 'equipment', buffs for anything else.
    const key = buffInfo?.params ?? '';
    const row = buffInfo?.id === 'equipment' ? config?.getEquipmentConfig(key) : config?.getBuffConfig(key);
    // Without a row the text is emptied, so the last description doesn't remain.
    this.descLabel.text = row?.desc ?? '';
    showIcon(this.icon, 96, row?.icon);
  }

  onPressedClose(): void {
    this.closePanel();
  }
}
