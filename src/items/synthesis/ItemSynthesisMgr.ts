// Crafting: turns materials into another item, and saves which formulas the player knows.
import { Define } from '../../core/Define';
import type { EncryptArray } from '../../core/EncryptArray';
import { EncryptString } from '../../core/EncryptString';
import { ItemTag } from '../../core/GameEnum';
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import { parseKind } from '../../data/cells';
import { NewDataModule } from '../../data/NewDataModule';
import { watchVideo } from '../../ui/rewards/watchVideo';

export interface FormulaEntry {
  id: string;
  weight: number;
  isUnlocked: boolean;
}

const UNLOCKED_WEIGHT = 1000;

export class ItemSynthesisMgr extends NewDataModule<{ fomula_list: string[] }> {
  override moduleEncodeKey = Define.MODULE_ENCRYPT_KEY.ItemSynthesisMgr;
  private readonly unlockedFomulas = new Set<string>();
  /** Formula ids by their materials. */
  private formulaOf = new Map<string, string>();

  override getModuleVersion(): number {
    return 2;
  }

  override initDataKey(): void {
    super.initDataKey();
    this.addArrayDataKey('fomula_list', EncryptString);
  }

  /** Older versions had other formulas, so the data is reset. */
  override onModuleVersionChanged(): void {
    this.startRecord();
    this.initData();
  }

  override onDataLoaded(): void {
    this.unlockedFomulas.clear();
    for (const id of this.getFormulaList()) this.unlockedFomulas.add(id);
    const formulas = Object.entries(this.ConfigMgr.getSynthesisAllFomula());
    this.formulaOf = new Map(formulas.map(([id, { materialList = [] }]) => [keyOf(materialList), id]));
  }

  /** Returns what was made. Takes nothing if no formula fits or a material is missing. */
  synthesis(chosen: readonly ItemRecord[]): ItemRecord[] | undefined {
    const formula = this.findFomulaId(chosen);
    const made = formula && this.getFomulaResultItem(formula);
    // If a piece was chosen twice, nothing is taken.
    const spent = chosen.map(({ id, params }) => ({ id, quantity: 1, params }));
    if (!made || !this.items.deductItems(spent)) return undefined;
    this.checkUnlockFormula(formula);
    const granted = this.items.addItems([made]);
    this.emit('ON_ITEM_SYNTHESIS_SUCCESS', granted, formula);
    return granted;
  }

  /** The order doesn't matter. */
  findFomulaId(chosen: readonly ItemRecord[]): string | undefined {
    return this.formulaOf.get(keyOf(this.getSortedTids(chosen)));
  }

  getFomulaResultItem(id: string): ItemRecord | undefined {
    return parseKind(this.ConfigMgr.getSynthesisFomulaConfig(id)?.result, '|');
  }

  private getSortedTids(items: readonly ItemRecord[]): string[] {
    return items.map(({ id, params }) => this.items.getItemTid(id, params)).sort();
  }

  private get items() {
    return Utils.getRootModel('ItemMgr')!;
  }

  /** Everything that can be used for crafting, including worn equipment. */
  getCanSynthesisItemList(): ItemRecord[] {
    const pieces = Utils.getRootModel('EquipmentMgr')?.getOwnedEquipmentItemList() ?? [];
    return [...pieces, ...(Utils.getRootModel('WarehouseMgr')?.getItemListByTag(ItemTag.MATERIAL) ?? [])];
  }

  /** Known formulas that need all of these. */
  getCanSynthesisFormulas(sortedTids: readonly string[]): string[] {
    return this.getFormulaList().filter((id) => Utils.isSortedArrayContain(this.getMaterials(id), sortedTids));
  }

  /** Type ids of all materials in known formulas that use the chosen items. */
  getCanSynthesisItems(chosen: readonly ItemRecord[] = []): Set<string> {
    const formulas = chosen.length > 0 ? this.getCanSynthesisFormulas(this.getSortedTids(chosen)) : [];
    return new Set(formulas.flatMap((id) => this.getMaterials(id)));
  }

  private getMaterials(formula: string): string[] {
    return this.ConfigMgr.getSynthesisFomulaConfig(formula)?.materialList ?? [];
  }

  /** In the order in which they were found. */
  getFormulaList(): string[] {
    return this.getDataByKey('fomula_list', []);
  }

  /** Returns false if it was already known. */
  checkUnlockFormula(id: string): boolean {
    if (this.unlockedFomulas.has(id)) return false;
    this.getDataObj<EncryptArray<EncryptString>>('fomula_list')!.push(id);
    this.unlockedFomulas.add(id);
    this.save();
    return true;
  }

  /**
   * Candidates for a hint. An unknown formula is listed once for each of `items` that it needs, so better matches are
   * more likely. Without matches, all unknown formulas.
   */
  getCanUnlockFomulaList(items: readonly ItemRecord[] = this.getCanSynthesisItemList()): string[] {
    const locked = Object.keys(this.ConfigMgr.getSynthesisAllFomula()).filter((id) => !this.unlockedFomulas.has(id));
    const tids = this.getSortedTids(items);
    const related = locked.flatMap((id) => tids.filter((tid) => this.getMaterials(id).includes(tid)).map(() => id));
    return related.length > 0 ? related : locked;
  }

  unlockRandomFomula(formulas: readonly string[] = []): string | undefined {
    const id = formulas[Utils.random(0, formulas.length - 1)];
    if (id) this.checkUnlockFormula(id);
    return id;
  }

  /** Reveals one of `formulas` after a video. If all of them are known by then, reveals another one. */
  unlockFomulaByVideo(formulas: readonly string[], revealed: (id: string | undefined) => void): void {
    watchVideo(Define.EXTRA_REWARD_SCENE.UNLOCK_FOMULA, () => {
      const locked = formulas.filter((id) => !this.unlockedFomulas.has(id));
      revealed(this.unlockRandomFomula(locked.length > 0 ? locked : this.getCanUnlockFomulaList()));
    });
  }

  getAllFomulaList(): FormulaEntry[] {
    return Object.entries(this.ConfigMgr.getSynthesisAllFomula()).map(([id, { weight }]) => {
      const isUnlocked = this.unlockedFomulas.has(id);
      return { id, weight: weight + (isUnlocked ? UNLOCKED_WEIGHT : 0), isUnlocked };
    });
  }

  getLockedFomulaCount(): number {
    return this.getAllFomulaList().filter(({ isUnlocked }) => !isUnlocked).length;
  }
}

/** Type ids contain no spaces. */
function keyOf(sortedTids: readonly string[]): string {
  return sortedTids.join(' ');
}
