import { Define } from '../../core/Define';
import type { EncryptArray } from '../../core/EncryptArray';
import { EncryptString } from '../../core/EncryptString';
import { ItemTag } from '../../core/GameEnum';
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import { parseKind } from '../../data/cells';
import { NewDataModule } from '../../data/NewDataModule';
import { watchVideo } from '../../ui/rewards/watchVideo';

/** In the book of formulas. */
export interface FormulaEntry {
  id: string;
  weight: number;
  isUnlocked: boolean;
}

const UNLOCKED_WEIGHT = 1000;

export class ItemSynthesisMgr extends NewDataModule<{ fomula_list: string[] }> {
  override moduleEncodeKey = Define.MODULE_ENCRYPT_KEY.ItemSynthesisMgr;
  private readonly unlockedFomulas = new Set<string>();
  /** By what they need. */
  private formulaOf = new Map<string, string>();

  override getModuleVersion(): number {
    return 2;
  }

  override initDataKey(): void {
    super.initDataKey();
    this.addArrayDataKey('fomula_list', EncryptString);
  }

  /** Formulas were other ones then. */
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

  // Making

  /** Returns what was made. Without a formula, or without all that is chosen, nothing is taken. */
  synthesis(chosen: readonly ItemRecord[]): ItemRecord[] | undefined {
    const formula = this.findFomulaId(chosen);
    const made = formula && this.getFomulaResultItem(formula);
    // One piece chosen twice is refused with the rest.
    const spent = chosen.map(({ id, params }) => ({ id, quantity: 1, params }));
    if (!made || !this.items.deductItems(spent)) return undefined;
    this.checkUnlockFormula(formula);
    const granted = this.items.addItems([made]);
    this.emit('ON_ITEM_SYNTHESIS_SUCCESS', granted, formula);
    return granted;
  }

  /** In whatever order they were chosen. */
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

  // What could be made

  /** All that can be put on the bench, also what the hero wears. */
  getCanSynthesisItemList(): ItemRecord[] {
    const pieces = Utils.getRootModel('EquipmentMgr')?.getOwnedEquipmentItemList() ?? [];
    return [...pieces, ...(Utils.getRootModel('WarehouseMgr')?.getItemListByTag(ItemTag.MATERIAL) ?? [])];
  }

  /** The formulas that the player knows and that need all of these. */
  getCanSynthesisFormulas(sortedTids: readonly string[]): string[] {
    return this.getFormulaList().filter((id) => Utils.isSortedArrayContain(this.getMaterials(id), sortedTids));
  }

  /** Whatever goes with the chosen things in a formula that he knows. */
  getCanSynthesisItems(chosen: readonly ItemRecord[] = []): Set<string> {
    const formulas = chosen.length > 0 ? this.getCanSynthesisFormulas(this.getSortedTids(chosen)) : [];
    return new Set(formulas.flatMap((id) => this.getMaterials(id)));
  }

  private getMaterials(formula: string): string[] {
    return this.ConfigMgr.getSynthesisFomulaConfig(formula)?.materialList ?? [];
  }

  // Formulas

  /** In the order in which they were found. */
  getFormulaList(): string[] {
    return this.getDataByKey('fomula_list', []);
  }

  /** False when the player knew it already. */
  checkUnlockFormula(id: string): boolean {
    if (this.unlockedFomulas.has(id)) return false;
    this.getDataObj<EncryptArray<EncryptString>>('fomula_list')!.push(id);
    this.unlockedFomulas.add(id);
    this.save();
    return true;
  }

  /**
   * What a hint may reveal: each unknown formula as often as the things given stand in it, or every unknown one when they
   * stand in none.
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

  /**
   * Reveals one of these for a video. Should they all be known by the time it ends, another one takes their place: nobody
   * watches for nothing.
   */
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

/** Type ids hold no blanks. */
function keyOf(sortedTids: readonly string[]): string {
  return sortedTids.join(' ');
}
