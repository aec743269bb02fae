// Recycles equipment and materials for their value. For developers only: no item in the tables has a price yet.
import { IconType, ItemId } from '../../core/GameEnum';
import { GlobalEvent } from '../../core/GlobalEvent';
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import type { Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { ScrollView } from '../../engine/widgets/ScrollView';
import type { Toggle } from '../../engine/widgets/Toggle';
import { CommonBagItemIcon } from '../../ui/icons/CommonBagItemIcon';
import { openAbove } from '../../ui/openAbove';
import type { ItemRow } from '../../ui/rewards/ItemRow';
import { UiComponent } from '../../ui/UiComponent';
import type { ItemIcon } from '../types';

/**
 * Lists materials or equipment, one icon for each id, and shows what the selected one is worth
 * before it is recycled. Changing the page and recycling both end in updateList, which rebuilds
 * the icons and selects one again: the page's earlier choice if it is still listed, otherwise the
 * first. Selecting marks the icon and shows the worth. Each page remembers its own choice, and
 * recycling forgets it.
 */
type Page = 'equipment' | 'material';

export class RecyclePanel extends UiComponent {
  itemListPanel!: Need<ScrollView>;
  tabs!: Need<ReadonlyMap<string, Toggle>>;
  /** Value of one selected item, and of all that the player has of it. */
  obtainPanel!: Need<ItemRow>;
  obtainPanelAll!: Need<ItemRow>;
  btnRecycleAll!: Need<Node>;
  currListType: Page = 'material';
  /** By the id of the piece or the material. */
  private readonly icons = new Map<string, ItemIcon>();
  /** Selected id on each page. */
  private readonly chosenOf: Partial<Record<Page, string>> = {};

  override onInit(): void {
    this.showPage('material');
  }

  override onClosed(): void {
    this.clear();
  }

  showPage(page: Page): void {
    this.currListType = page;
    this.tabs.get(page)!.checked = true;
    this.btnRecycleAll.active = page === 'material';
    this.updateList();
  }

  private updateList(): void {
    this.clear();
    if (this.currListType === 'material') {
      for (const item of this.wallet.getMaterialList()) {
        // Lists only materials that the player has and that have sell data.
        if (item.quantity > 0 && this.items.getItemSellData(item.id)) this.addIcon(item.id, item);
      }
    } else {
      const hero = Utils.getRootModel('HeroMgr')!.curr_hero;
      for (const { id: equipId, equipmentId: params, level } of this.equipment.getEquipmentList(hero)) {
        // All pieces share one item id, so the piece's own id serves as the key, and equipmentId
        // travels in params.
        this.addIcon(equipId, { id: ItemId.EQUIPMENT, quantity: 1, params, level, equipId });
      }
    }
    this.itemListPanel.scrollToTop();
    const before = this.chosenOf[this.currListType] ?? '';
    // A map keeps the order of insertion, so its first key is the first icon on the page. An empty
    // map gives undefined, which clears both rows of worth.
    this.choose(this.icons.has(before) ? before : this.icons.keys().next().value);
  }

  private addIcon(key: string, record: ItemRecord & { level?: number; equipId?: string }): void {
    const pressedCallback = () => this.choose(key);
    const icon = Utils.getRootModel('IconHelper')!.getIcon(IconType.COMMON_BAG_ITEM, { ...record, pressedCallback });
    // Without an icon the id isn't entered in the map, so it can't be selected or recycled.
    if (!icon) return;
    this.icons.set(key, icon);
    this.itemListPanel.content.attach(icon.node);
  }

  private clear(): void {
    for (const icon of this.icons.values()) icon.removeSelf();
    this.icons.clear();
    this.obtainPanel.clear();
    this.obtainPanelAll.clear();
  }

  private choose(key: string | undefined): void {
    // An empty page passes undefined, which must not be stored as a choice.
    if (key !== undefined) this.chosenOf[this.currListType] = key;
    for (const [at, { node }] of this.icons) {
      const icon = node.need(CommonBagItemIcon);
      if (at === key) icon.activeSytle();
      else icon.unactiveSytle();
    }
    this.showWorth(key);
  }

  private showWorth(key: string | undefined): void {
    if (key === undefined) {
      this.obtainPanel.show([]);
      this.obtainPanelAll.show([]);
    } else if (this.currListType === 'material') {
      this.obtainPanel.show(this.worthOf(key, 1));
      // With 7 of a material in stock, the row above is worked out for 1 and this one for all 7.
      this.obtainPanelAll.show(this.worthOf(key, this.items.getItemQuantity(key)));
    } else {
      this.obtainPanel.show(this.equipment.getReturnItems(key));
      // A piece is recycled by itself, so there is no total to show.
      this.obtainPanelAll.show([]);
    }
  }

  private worthOf(id: string, quantity: number): ItemRecord[] {
    return this.wallet.calcReturnItems([{ id, quantity }]);
  }

  /**
   * Takes the choice out first, so that the rebuild at the end selects the first icon. A material
   * is sold singly, while a piece is deducted by its own id, and the event follows only if that
   * succeeded.
   */
  onPressedRecycle(): void {
    const chosen = this.takeChoice();
    if (chosen === undefined) return;
    if (this.currListType === 'material') this.sell(chosen, 1);
    else if (this.items.deductItem(ItemId.OWNED_EQUIPMENT, 1, chosen)) GlobalEvent.emit('CHECK_RETURN_EQUIP_RESOURCE');
    this.updateList();
  }

  /**
   * Needs no check of the page, as its button is shown only for materials. The amount is read at
   * the press, so it covers the whole stock of that moment.
   */
  onPressedRecycleAll(): void {
    const chosen = this.takeChoice();
    if (chosen !== undefined) this.sell(chosen, this.items.getItemQuantity(chosen));
    this.updateList();
  }

  /** Returns and clears the selection, so that the first item is selected next. */
  private takeChoice(): string | undefined {
    const chosen = this.chosenOf[this.currListType];
    delete this.chosenOf[this.currListType];
    // An id that is no longer among the icons counts as no choice, and nothing is recycled.
    return chosen !== undefined && this.icons.has(chosen) ? chosen : undefined;
  }

  /**
   * The reward panel opens only from the success callback, with the items that the sale hands to
   * it.
   */
  private sell(id: string, quantity: number): void {
    this.wallet.sellMaterial([{ id, quantity }], {
      success: (itemList) => openAbove(this.node, 'CommonRewardPanel', { itemList }),
    });
  }

  private get items() {
    return Utils.getRootModel('ItemMgr')!;
  }

  private get equipment() {
    return Utils.getRootModel('EquipmentMgr')!;
  }

  private get wallet() {
    return Utils.getRootModel('Economic')!;
  }
}
