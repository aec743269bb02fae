// Offer: the cat gives a buff, or heals.
import { GlobalEvent } from '../../core/GlobalEvent';
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import { OfferPanel, type OfferParams } from './OfferPanel';

interface BuffParams extends OfferParams {
  buffInfo?: ItemRecord;
}

export class SpecialEventsBuff extends OfferPanel<BuffParams> {
  override onInit(params: BuffParams): void {
    super.onInit(params);
    // The params of the item are the key of its table row, not a setting of the item.
    const { id, params: name = '' } = params.buffInfo ?? {};
    const tables = Utils.getRootModel('ConfigMgr');
    // The id decides which table the key belongs to: "equipment" means the equipment table,
    // anything else, even a missing id, the buff table.
    const row = id === 'equipment' ? tables?.getEquipmentConfig(name) : tables?.getBuffConfig(name);
    this.showOffered(row, tables?.getQualityBg('white'));
  }

  protected give({ buffInfo }: BuffParams): void {
    // A request without an item shows an empty offer, and confirming it emits nothing.
    if (buffInfo) GlobalEvent.emit('ON_CHOSEN_SPECIAL_EVENTS_ITEM', buffInfo);
  }
}
