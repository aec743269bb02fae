// Rune stones, loose ones ("eg_1") and those set into the slots of each piece of equipment.
import { DataModule } from '../../data/DataModule';

/** Saved as it stands. Both lists go by slot. */
export interface PieceGemData {
  gemList: (string | null)[];
  /** 1: locked, so that no other stone takes the slot. */
  gemLockList: (number | null)[];
}

interface GemRecord {
  gem_list: Record<string, { gemId: string }>;
  /** The last number given to a stone. */
  gem_id: number;
  equipment_gem_list: Record<string, PieceGemData>;
}

export class EquipmentGemMgr extends DataModule<GemRecord> {
  override moduleEncodeKey = 7;

  override initDataKey(): void {
    super.initDataKey();
    this.addDataKey('gem_list');
    this.addDataKey('gem_id');
    this.addDataKey('equipment_gem_list');
  }

  override initData(): void {
    super.initData();
    this.setDataByKey('gem_list', {});
    this.setDataByKey('gem_id', 0);
    this.setDataByKey('equipment_gem_list', {});
    this.addGem('test_gem');
    this.addGem('test_gem3');
  }

  getGemList(): Record<string, { gemId: string }> {
    return this.getDataByKey('gem_list', {});
  }

  addGem(gemId: string): void {
    const number = this.getDataByKey('gem_id', 0) + 1;
    this.setDataByKey('gem_id', number);
    this.getGemList()[`eg_${number}`] = { gemId };
    this.save();
  }

  getEquipmentInlayGemData(piece: string): (string | null)[] | undefined {
    return this.getDataByKey('equipment_gem_list', {})[piece]?.gemList;
  }
}
