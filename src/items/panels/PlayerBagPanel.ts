// Bag: a page of equipment, a page of other items, and details of the selected one. Nothing can be used or sold here.
import { Define } from '../../core/Define';
import { IconType } from '../../core/GameEnum';
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import type { Need } from '../../engine/component';
import type { Node, NodeEvent } from '../../engine/node';
import type { Label } from '../../engine/visuals/Label';
import type { ScrollView } from '../../engine/widgets/ScrollView';
import type { Toggle } from '../../engine/widgets/Toggle';
import { CommonBagItemIcon } from '../../ui/icons/CommonBagItemIcon';
import type { IconRecord } from '../../ui/icons/IconBase';
import type { Tile } from '../../ui/icons/IconCell';
import type { ScrollList } from '../../ui/kit/scrollList';
import { openAbove } from '../../ui/openAbove';
import { playEffect } from '../../ui/playEffect';
import { UiComponent } from '../../ui/UiComponent';
import type { ItemIcon } from '../types';

/**
 * Shows the bag as two pages, with details of one selected entry. Each page turns its records into
 * list entries through fill, which also wires the taps: an icon dispatches its index as an event,
 * and the panel's listener selects the entry at that index. The selection is held in one field,
 * and a refresh of the list lets the rows compare themselves with it. The details have an icon of
 * their own, which is replaced at each selection and removed on closing.
 */
declare module '../../engine/node' {
  interface NodeEvents {
    /** Index in the current list. */
    select_bag_Item: number;
  }
}

type Page = 'equip' | 'matrial';

/**
 * Keeps the record beside the row, so that a selection can fill the details without asking the
 * managers again.
 */
interface BagEntry extends Tile<ItemIcon> {
  record: IconRecord;
}

const SCROLL_SECONDS = 0.2;

export class PlayerBagPanel extends UiComponent {
  detail!: Need<Node>;
  iconHolder!: Need<Node>;
  title!: Need<Label>;
  desc!: Need<Label>;
  descScroll!: Need<ScrollView>;
  list!: Need<ScrollList>;
  emptyMark!: Need<Node>;
  tabs!: Need<ReadonlyMap<string, Toggle>>;
  isPanelSound = true;
  clickSound = 'ui_tag_change';

  private page: Page = 'equip';
  private entries: readonly BagEntry[] = [];
  private chosen: BagEntry | undefined;
  private shown: ItemIcon | undefined;

  override onLoad(): void {
    this.node.on('select_bag_Item', this.updateBagItemSelect, this);
    // The adapter is set only once; later changes replace its data and refresh the view.
    this.list.view.setAdapter(this.list.adapter);
  }

  override onInit(): void {
    // Set before the page is selected, since selectPage plays its sound only if the page differs.
    // Opening the bag after a visit to the other page therefore stays silent.
    this.page = 'equip';
    this.selectEquipShow();
    // Selects the first item, until the player taps another.
    this.select(0);
    // On an empty page nothing was selected, so the details have to be hidden here. The next
    // selection shows them again.
    this.detail.active = this.entries.length > 0;
  }

  override onClosed(): void {
    this.show([]);
    this.shown?.removeSelf();
    this.shown = undefined;
  }

  selectEquipShow(): void {
    this.selectPage('equip');
    this.initEquipList();
  }

  selectMatrialShow(): void {
    this.selectPage('matrial');
    this.initItemList();
  }

  updateBagItemSelect({ detail: index }: NodeEvent<number>): void {
    this.select(index);
  }

  initItemList(): void {
    const goods = Utils.getRootModel('WarehouseMgr')!.getItemList();
    this.fill(
      goods.filter(({ quantity }) => quantity > 0),
      (item, press) => this.items.generateItemIcon(item, press, IconType.COMMON_BAG_ITEM),
    );
  }

  initEquipList(): void {
    this.fill(this.equipment.getEquipmentItemList(), (piece, pressedCallback) => {
      return this.iconHelper.getIcon(IconType.COMMON_BAG_ITEM, { ...piece, pressedCallback });
    });
  }

  private selectPage(page: Page): void {
    if (page !== this.page && this.isPanelSound) playEffect(this.clickSound);
    this.page = page;
    this.tabs.get(page)!.checked = true;
  }

  private fill<T extends ItemRecord>(
    records: readonly T[],
    make: (record: T, press: () => void) => ItemIcon | undefined,
  ): void {
    // The old choice belongs to entries that are about to be replaced. After a change of page no
    // row is marked, and the details stay as they were until the next tap.
    this.chosen = undefined;
    this.show(
      records.map((record, index) => {
        const entry: BagEntry = {
          record,
          make: () => {
            // The callback uses the icon that is still being made. That works because it is read
            // only on a press, when the constant has its value.
            const icon = make(record, () => icon?.node.dispatch('select_bag_Item', index));
            return icon;
          },
          update: ({ node }) => {
            const icon = node.need(CommonBagItemIcon);
            // Compares the entries themselves, not their ids, so that only one of two equal pieces
            // is marked. Both looks are set explicitly, because a refresh must also take the mark
            // off the row chosen before.
            if (entry === this.chosen) icon.activeSytle();
            else icon.unactiveSytle();
          },
        };
        return entry;
      }),
    );
    this.emptyMark.active = records.length === 0;
    this.list.scroll.scrollToTop(SCROLL_SECONDS);
  }

  private show(entries: readonly BagEntry[]): void {
    this.entries = entries;
    this.list.adapter.setDataSet(entries);
    this.list.view.refresh();
  }

  /**
   * An index outside the list marks no row and leaves the details alone.
   */
  private select(index: number): void {
    this.chosen = this.entries[index];
    this.list.view.refresh();
    if (this.chosen) this.showDetails(this.chosen.record);
  }

  private showDetails(record: IconRecord): void {
    const { id, params, level, equipId } = record;
    // Only pieces of equipment carry an equipId; it decides which manager makes the icon and the
    // description.
    const isPiece = equipId !== undefined;
    this.detail.active = true;
    this.shown?.removeSelf();
    this.shown = isPiece
      ? this.iconHelper.getIcon(IconType.COMMON_BAG_ITEM, {
          ...record,
          // The level is passed on for pieces only; other items open the info panel without it.
          pressedCallback: () => this.openInfo({ id, params, level }),
        })
      : this.items.generateItemIcon(record, () => this.openInfo({ id, params }));
    // Icons are pooled and keep their last position.
    if (this.shown) this.iconHolder.attach(Object.assign(this.shown.node, { x: 0, y: 0 }));
    this.title.text = this.items.getItemName(id, params);
    // A quality without a colour of its own falls back to 0.
    this.title.node.color = Define.QUALITY_TEXT_COLOR[this.items.getItemQuality(id, params)] ?? 0;
    this.desc.text = isPiece ? this.equipment.getEquipmentItemDesc(equipId, params ?? '') : this.items.getItemDesc(id);
    // Scrolls down, to show that a long text continues.
    this.descScroll.scrollToTop();
    this.descScroll.scrollToBottom(SCROLL_SECONDS);
  }

  private openInfo(iconData: object): void {
    openAbove(this.node, 'ItemInfoPanel', { iconData });
  }

  private get items() {
    return Utils.getRootModel('ItemMgr')!;
  }

  private get equipment() {
    return Utils.getRootModel('EquipmentMgr')!;
  }

  private get iconHelper() {
    return Utils.getRootModel('IconHelper')!;
  }
}
