// Crafting panel: three items go into bowls, and a bird turns them into a new one. Everything is spent and granted
// before the animation, so it can be interrupted.
import { Define } from '../../../core/Define';
import { IconType, ItemTag } from '../../../core/GameEnum';
import { GlobalEvent } from '../../../core/GlobalEvent';
import type { ItemRecord } from '../../../core/helpers/lists';
import { Utils } from '../../../core/Utils';
import type { Need } from '../../../engine/component';
import type { Node } from '../../../engine/node';
import type { ClipPlayer } from '../../../engine/widgets/ClipPlayer';
import type { Tile } from '../../../ui/icons/IconCell';
import type { ScrollList } from '../../../ui/kit/scrollList';
import { openAbove } from '../../../ui/openAbove';
import { UiComponent } from '../../../ui/UiComponent';
import type { DragonboneAnimation } from '../../../ui/visual/DragonboneAnimation';
import type { SynthesisSlot } from './SynthesisSlot';
import { SynthieseItemIcon } from './SynthieseItemIcon';

/** Entry of the item list; `quantity` is what can still be chosen. */
interface Goods extends ItemRecord, Tile<SynthieseItemIcon> {}

/**
 * Clips of `panelAnim`: the first plays when the bird starts to work, the second when the controls
 * come back, which includes opening the panel.
 */
const START = 'ItemSynthesisPanel_bird_start';
const END = 'ItemSynthesisPanel_bird_end';
const Slots = { init: 'SynthesisSlots@init', drawIn: 'SynthesisSlots@xi', spitOut: 'SynthesisSlots@tu' };
const SAD = 'sad';
const TOO_FEW = '缺少合成材料';
/** Formula of the sword that the guide lets the player craft. */
const FIRST_SWORD = 'swoRD_IROn_1_1';
/** Seconds after the planned end of the animation at which the result is shown anyway, if its event was missed. */
const END_TOLERANCE = 0.5;

/**
 * Choosing an item just records it here and lowers the amount in the list; ItemSynthesisMgr takes
 * it when the player crafts. From then on `isWorking` locks the bench until `endWork`, which runs
 * after the result was shown or when the panel closes.
 */
export class ItemSynthesisPanel extends UiComponent {
  /** Hidden while the bird works. */
  uiList!: Need<readonly Node[]>;
  panelAnim!: Need<ClipPlayer>;
  birdAnimNode!: Need<DragonboneAnimation>;
  slotsAnim!: Need<ClipPlayer>;
  slotList!: Need<readonly SynthesisSlot[]>;
  listPanel!: Need<ScrollList>;
  /** Shown below a short list without materials: says where to get them, and what crystals are for. */
  emptyMark!: Need<Node>;
  /**
   * `onAnimFinished` compares the finished animation with these names to choose the next one.
   */
  synthesisAnim = 'work';
  successAnim = 'succeed';
  idleAnim = 'idle';

  private itemList: Goods[] = [];
  /** Type ids that fit the items in the bowls. */
  private fittingTids: ReadonlySet<string> = new Set();
  /**
   * In the order of choice, so its indexes are not those of the bowls.
   */
  private selectedItemList: ItemRecord[] = [];
  /**
   * Icons by bowl, with the same indexes as `slotList`. Undefined means free, and a free bowl can
   * lie between full ones.
   */
  private synthesisSlotItems: (SynthieseItemIcon | undefined)[] = [];
  /** Set until the result is shown. */
  private resultItem: ItemRecord | undefined;
  private isWorking = false;

  override onLoad(): void {
    this.birdAnimNode.init(this);
    this.listPanel.view.setAdapter(this.listPanel.adapter);
  }

  /**
   * The list follows what the player owns while the panel is enabled; `offOwner` ends all four
   * subscriptions at once.
   */
  override onEnable(): void {
    GlobalEvent.on('ON_WAREHOUSE_ITEM_ADD', this.onGoodsChanged, this);
    GlobalEvent.on('ON_WAREHOUSE_ITEM_DEDUCT', this.onGoodsChanged, this);
    GlobalEvent.on('ON_EQUIPMENT_ADDED', this.onPiecesAdded, this);
    GlobalEvent.on('ON_EQUIPMENT_REMOVE', this.onPieceRemoved, this);
  }

  override onDisable(): void {
    GlobalEvent.offOwner(this);
  }

  override onInit(): void {
    this.node.zIndex = Math.max(this.node.zIndex, Define.UI_POP_PANEL_ZINDEX);
    this.isWorking = false;
    this.resetBench();
    this.showUi();
    this.initList();
  }

  /**
   * `endWork` does nothing unless the bird works, so a selection that wasn't crafted is cleared
   * separately. Its items were never taken, and nothing has to be given back.
   */
  override onClosed(): void {
    this.endWork();
    this.clearSelection();
    this.itemList = [];
    this.updateList();
  }

  private initList(): void {
    const weightOf = ({ id, params }: ItemRecord) => this.items.getItemSortWeight(id, params);
    // Sorting in place is fine, because the manager builds a new array for each call.
    const records = this.synthesisMgr.getCanSynthesisItemList().sort((a, b) => weightOf(a) - weightOf(b));
    this.itemList = records.map((record) => this.goodsOf(record));
    this.updateList();
    this.listPanel.scroll.scrollToTop();
  }

  private goodsOf({ id, quantity, params }: ItemRecord): Goods {
    const goods: Goods = {
      id,
      quantity,
      params,
      // Both callbacks hold `goods` itself and not a copy, so they see its current amount.
      make: () => this.makeIcon(goods, () => this.onPressedItem(goods)),
      update: (icon) => {
        icon.setQuantity(goods.quantity);
        // The guide finds materials by their names, and must not point at more than the sword needs.
        if (this.isEnough(id)) icon.node.name = '';
        // Read from the field each time, since `updateList` puts a new set there.
        icon.checkShowLight(this.fittingTids);
      },
    };
    return goods;
  }

  /**
   * True once as many of this material are chosen as the first sword needs. With two irons in its
   * formula, the second chosen iron makes it true. Other materials have a count of 0 and are never
   * enough.
   */
  private isEnough(id: string): boolean {
    const needed = Utils.getRootModel('ConfigMgr')!.getSynthesisFomulaConfig(FIRST_SWORD)?.materialList ?? [];
    const count = needed.filter((material) => material === id).length;
    return count > 0 && this.selectedItemList.filter((item) => item.id === id).length >= count;
  }

  private updateList(): void {
    // Must come before the refresh, in which the tiles read it to decide whether they light up.
    this.fittingTids = this.synthesisMgr.getCanSynthesisItems(this.selectedItemList);
    this.listPanel.adapter.setDataSet(this.itemList);
    this.listPanel.view.refresh();
    const hasMaterial = this.itemList.some(({ id }) => this.items.getItemTag(id) === ItemTag.MATERIAL);
    // Shown if no entry is a material and the list fits into one row.
    this.emptyMark.active = !hasMaterial && this.itemList.length <= this.listPanel.view.column;
  }

  private makeIcon(record: ItemRecord, pressed: () => void, options?: object): SynthieseItemIcon {
    const { node } = this.items.generateItemIcon(record, pressed, IconType.SYNTHESIS_ITEM, options)!;
    return node.need(SynthieseItemIcon);
  }

  /** Items in the bowls are still owned, but can't be chosen again. */
  private updateItem({ id, params }: ItemRecord): void {
    const isSame = (item: ItemRecord) => this.items.isSameItem(item, { id, quantity: 1, params });
    const goods = this.itemList.find(isSame);
    // Asks for the amount owned and ignores the one in the event, so repeated events do no harm.
    const owned = this.items.getItemQuantity(id, params);
    // With 3 irons owned and 2 in the bowls, 1 can still be chosen. At 0 the entry stays, so that
    // an item taken out of a bowl can return to it; it goes when nothing is owned any more.
    const quantity = owned - this.selectedItemList.filter(isSame).length;
    if (owned <= 0) this.itemList = this.itemList.filter((one) => one !== goods);
    else if (goods) goods.quantity = quantity;
    else this.itemList = [this.goodsOf({ id, quantity, params }), ...this.itemList];
    this.updateList();
  }

  private onGoodsChanged(id: string, quantity: number, params?: string): void {
    // The warehouse also reports items that can't be used for crafting, and those must not enter
    // the list.
    if (this.items.getItemTag(id) === ItemTag.MATERIAL) this.updateItem({ id, quantity, params });
  }

  private onPiecesAdded(pieces: readonly ItemRecord[]): void {
    for (const piece of pieces) this.updateItem(piece);
  }

  private onPieceRemoved(id: string, quantity: number, params: string): void {
    this.updateItem({ id, quantity, params });
  }

  private onPressedItem(goods: Goods): void {
    if (this.isWorking || goods.quantity <= 0) return;
    // Takes the first free bowl: if 0 and 2 are full, the next item goes into 1.
    const slot = this.slotList.findIndex((_, i) => !this.synthesisSlotItems[i]);
    if (slot < 0) {
      Utils.showTip('材料个数已满！');
      return;
    }
    const { id, params } = goods;
    // A record of its own with quantity 1, because the entry in the list stands for the whole
    // stack.
    const item = { id, quantity: 1, params };
    this.selectedItemList.push(item);
    this.fillSlot(slot, item);
    goods.quantity--;
    this.updateList();
  }

  private fillSlot(index: number, item: ItemRecord): void {
    // Pressing the icon in the bowl takes the item out again.
    const icon = this.makeIcon(item, () => this.removeItem(item), { hideQuantity: true });
    this.synthesisSlotItems[index] = icon;
    this.slotList[index]!.holder.attach(icon.node);
    icon.float();
    this.slotList[index]!.onAdd();
    this.birdAnimNode.play(`look_${index}`);
    GlobalEvent.emit('SYNTHESIS_ITEM_ADD', index);
  }

  /**
   * A press on a full bowl is passed to its icon, so both react alike.
   */
  onPressedSlot(index: number): void {
    const icon = this.synthesisSlotItems[index];
    if (icon) icon.onPressed();
    else if (!this.isWorking) Utils.showTip(TOO_FEW);
  }

  private removeItem(item: ItemRecord): void {
    const isSame = (other?: ItemRecord) => other !== undefined && this.items.isSameItem(other, item);
    // Looks for an equal item, not for a certain bowl: of two irons, the one in the lower bowl
    // goes.
    const index = this.synthesisSlotItems.findIndex((icon) => isSame(icon?.data));
    if (this.isWorking || index < 0) return;
    // Bowls and selection are filled together, so a match in the bowls has one here too. An index
    // of -1 would remove the last entry instead.
    this.selectedItemList.splice(this.selectedItemList.findIndex(isSame), 1);
    this.emptySlot(index);
    GlobalEvent.emit('SYNTHESIS_ITEM_REMOVE', index);
    const goods = this.itemList.find(isSame);
    if (goods) goods.quantity++;
    this.updateList();
  }

  /**
   * May be called for a bowl that is already empty, as `clearSelection` does.
   */
  private emptySlot(index: number): void {
    this.synthesisSlotItems[index]?.removeSelf();
    this.synthesisSlotItems[index] = undefined;
    this.slotList[index]!.onRemove();
  }

  /**
   * Doesn't raise the amounts in the list. Callers have either spent the items or build or empty
   * the list themselves.
   */
  private clearSelection(): void {
    this.selectedItemList = [];
    for (const index of this.slotList.keys()) this.emptySlot(index);
  }

  onPressedSynthesis(): void {
    if (this.isWorking) return;
    // This array stays intact, as the field gets a new one below. If it were still selected, 3
    // irons of which 2 are spent would show as 1 - 2 = -1.
    const chosen = this.selectedItemList;
    if (chosen.length < Define.SYNTHSYNTHESIS_NEED_MATERAIL_MIN) {
      Utils.showTip(TOO_FEW);
      return;
    }
    // Cleared first, because the list updates for each item that is spent.
    this.selectedItemList = [];
    const granted = this.synthesisMgr.synthesis(chosen);
    // Undefined means that nothing was taken, so the items go back into the selection. An empty
    // result means that they were spent without a piece to show, and the bowls are just emptied.
    if (!granted) this.refuse(chosen);
    else if (granted[0]) this.startWork(granted[0]);
    else this.clearSelection();
  }

  private refuse(chosen: ItemRecord[]): void {
    this.selectedItemList = chosen;
    // With the selection restored, this works out again what is left to choose.
    for (const item of chosen) this.updateItem(item);
    Utils.showTip('无法合成');
    this.birdAnimNode.play(SAD);
    // Formulas that use the chosen items come up more often. If all formulas are known, the list
    // is empty and no dialog opens.
    const fomulaList = this.synthesisMgr.getCanUnlockFomulaList(chosen);
    if (fomulaList.length > 0) openAbove(this.node, 'SynthesisFailDialog', { fomulaList });
  }

  /**
   * The item is already granted, so all of this is just for show.
   */
  private startWork(made: ItemRecord): void {
    this.resultItem = made;
    this.isWorking = true;
    for (const icon of this.synthesisSlotItems) icon?.stop();
    for (const slot of this.slotList) slot.init();
    for (const node of this.uiList) node.active = false;
    this.panelAnim.play(START);
    this.birdAnimNode.play(this.synthesisAnim);
    this.slotsAnim.play(Slots.drawIn);
    const { armatureDisplay: bird } = this.birdAnimNode;
    const show = bird.lengthOf(this.synthesisAnim) + bird.lengthOf(this.successAnim);
    // If the two animations take 2 and 1.5 seconds, the timer fires after 4.
    this.scheduleOnce(this.onSynthesisEnd, show + END_TOLERANCE);
  }

  /** Called by `birdAnimNode`. */
  onAnimFinished(name: string): void {
    if (name === SAD) this.birdAnimNode.play(this.idleAnim);
    // The end of the work animation may still arrive after the work was interrupted, and is then
    // ignored.
    if (name !== this.synthesisAnim || !this.isWorking) return;
    // The materials disappear at this point, between being drawn in and the result coming out.
    this.clearSelection();
    this.slotsAnim.play(Slots.spitOut);
    this.birdAnimNode.play(this.successAnim);
  }

  /** Called by `birdAnimNode`, or by the timer of `startWork`. */
  onSynthesisEnd(): void {
    const itemData = this.resultItem;
    // Taken out before the panel opens, so whichever comes second, the event or the timer, finds
    // nothing and opens no second result. `isWorking` stays set until the result panel calls back.
    this.resultItem = undefined;
    const end = () => this.endWork();
    if (itemData) openAbove(this.node, 'SynthesisResultPanel', { itemData, closeCallback: end, failCallback: end });
  }

  /** Also called if the animation was interrupted. */
  private endWork(): void {
    // The result panel can call back after this panel has already ended the work by closing.
    if (!this.isWorking) return;
    this.isWorking = false;
    this.resultItem = undefined;
    // Otherwise the timer of an interrupted craft could show the result of the next one too early.
    this.unschedule(this.onSynthesisEnd);
    this.resetBench();
    this.showUi();
    GlobalEvent.emit('CHECK_RETURN_EQUIP_RESOURCE');
  }

  private resetBench(): void {
    this.birdAnimNode.play(this.idleAnim);
    this.clearSelection();
    this.slotsAnim.play(Slots.init);
  }

  private showUi(): void {
    // Brings back what `startWork` has hidden.
    for (const node of this.uiList) node.active = true;
    this.panelAnim.play(END);
  }

  openFormulaListPanel(): void {
    if (!this.isWorking) openAbove(this.node, 'SynthesisFomulaListPanel');
  }

  private get items() {
    return Utils.getRootModel('ItemMgr')!;
  }

  private get synthesisMgr() {
    return Utils.getRootModel('ItemSynthesisMgr')!;
  }
}
