import { IconType } from '../../core/GameEnum';
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import type { OpenParams } from '../../core/ui';
import { parseNames } from '../../data/cells';
import type { Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import { openAbove } from '../../ui/openAbove';
import { UiComponent } from '../../ui/UiComponent';
import type { ItemIcon } from '../types';
import { AccessItem } from './AccessItem';

/** The small tile of a cost, without amounts. */
const PICTURE_ONLY = -1;

export class ItemAccessPanel extends UiComponent {
  iconHolder!: Need<Node>;
  layout!: Need<Node>;
  /** Makes a row. */
  accessItem!: Need<() => Node>;
  private icon: ItemIcon | undefined;

  override onInit({ id = '', params }: OpenParams & Partial<ItemRecord>): void {
    this.showIcon({ id, quantity: PICTURE_ONLY, params });
    this.showPlaces(Utils.getRootModel('ItemMgr')!.getItemConfig(id)?.giveAccess);
  }

  override onClosed(): void {
    this.icon?.removeSelf();
    this.icon = undefined;
  }

  private showIcon(item: ItemRecord): void {
    this.icon?.removeSelf();
    const tell = ({ id, params }: ItemRecord) => openAbove(this.node, 'ItemInfoPanel', { iconData: { id, params } });
    this.icon = Utils.getRootModel('ItemMgr')!.generateItemIcon(item, tell, IconType.COMMON_USE_ITEM_WIDTH);
    if (this.icon) this.iconHolder.attach(this.icon.node);
  }

  /** "openPanel;ShopPanel;集市购买;treasureBox|…": the last names the part of the game that has to be open. */
  private showPlaces(cell: string | undefined): void {
    for (const row of [...this.layout.children]) row.destroy();
    for (const entry of parseNames(cell)) {
      const [kind, target = '', text = '', unlock] = entry.split(';');
      if (!entry || (unlock && !Utils.getRootModel('UiUnlockMgr')?.checkUnlock(unlock))) continue;
      const row = this.layout.attach(this.accessItem());
      row.need(AccessItem).init(text, kind ? () => this.go(`${kind}|${target}`) : undefined);
    }
    this.layout.active = this.layout.children.length > 0;
  }

  private go(link: string): void {
    Utils.getRootModel('GotoMgr')?.goto(link);
    this.closePanel();
  }
}
