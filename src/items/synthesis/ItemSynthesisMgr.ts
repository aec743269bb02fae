// Makes one thing out of three by a formula, and knows which formulas the player has found.
import { Define } from '../../core/Define';
import type { EncryptArray } from '../../core/EncryptArray';
import { EncryptString } from '../../core/EncryptString';
import type { ItemRecord } from '../../core/helpers/lists';
import { NewDataModule } from '../../data/NewDataModule';

export class ItemSynthesisMgr extends NewDataModule<{ fomula_list: string[] }> {
  override moduleEncodeKey = Define.MODULE_ENCRYPT_KEY.ItemSynthesisMgr;

  override getModuleVersion(): number {
    return 2;
  }

  override initDataKey(): void {
    super.initDataKey();
    this.addArrayDataKey('fomula_list', EncryptString);
  }

  private get formulas(): EncryptArray<EncryptString> {
    return this.getDataObj('fomula_list')!;
  }

  /** In the order in which they were found. */
  getFormulaList(): string[] {
    return this.getDataByKey('fomula_list', []);
  }

  /** False when the player knew it already. */
  checkUnlockFormula(id: string): boolean {
    if (this.formulas.getIndexByValue(id) >= 0) return false;
    this.formulas.push(id);
    this.save();
    return true;
  }

  getFomulaResultItem(id: string): ItemRecord | undefined {
    const [made, params] = this.ConfigMgr.getSynthesisFomulaConfig(id)?.result.split('|') ?? [];
    return made ? { id: made, quantity: 1, params } : undefined;
  }
}
