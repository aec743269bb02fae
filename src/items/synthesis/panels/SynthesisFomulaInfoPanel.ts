// Details of one formula: materials and result.
import { IconType } from '../../../core/GameEnum';
import type { ItemRecord } from '../../../core/helpers/lists';
import { Utils } from '../../../core/Utils';
import type { OpenParams } from '../../../core/ui';
import { parseKind } from '../../../data/cells';
import type { Need } from '../../../engine/component';
import type { Node } from '../../../engine/node';
import type { Label } from '../../../engine/visuals/Label';
import type { IconBase } from '../../../ui/icons/IconBase';
import { openAbove } from '../../../ui/openAbove';
import { UiComponent } from '../../../ui/UiComponent';

/**
 * Fills a card from one row of the formula table. onInit looks the row up by its id, turns the
 * three material cells and the result cell into items with parseKind, and hands those it gets to
 * showIcon. That method also makes a press on an icon open the details of its item above this
 * card. The name and description come from the result alone.
 */
export class SynthesisFomulaInfoPanel extends UiComponent {
  nameLabel!: Need<Label>;
  descLabel!: Need<Label>;
  /** By table column; empty ones leave no gap. */
  materialNodeList!: Need<readonly Node[]>;
  materialIconList!: Need<readonly IconBase[]>;
  resultIcon!: Need<IconBase>;
  fomulaId = '';

  override onInit({ fomulaId = '' }: OpenParams & { fomulaId?: string }): void {
    this.fomulaId = fomulaId;
    const row = Utils.getRootModel('ConfigMgr')?.getSynthesisFomulaConfig(fomulaId);
    const materials = [row?.material1, row?.material2, row?.material3];
    // The two lists run in parallel: entry i of both belongs to column i + 1. If the second cell
    // gives no item, node 1 is hidden and its icon isn't initialised, while nodes 0 and 2 stay
    // visible.
    this.materialNodeList.forEach((node, i) => {
      const item = parseKind(materials[i], '|');
      node.active = item !== undefined;
      if (item) this.showIcon(this.materialIconList[i]!, item);
    });
    const made = parseKind(row?.result, '|');
    // If the result cell gives no item, the result icon and both labels keep what they had.
    if (!made) return;
    this.showIcon(this.resultIcon, made);
    this.nameLabel.text = Utils.getRootModel('ItemMgr')!.getItemName(made.id, made.params);
    this.descLabel.text = Utils.getRootModel('ItemMgr')!.getItemDesc(made.id, 1, made.params);
  }

  private showIcon(icon: IconBase, item: ItemRecord): void {
    const { id, params } = item;
    const pressedCallback = () => openAbove(this.node, 'ItemInfoPanel', { iconData: { id, params } });
    icon.init(IconType.BASE, { ...item, pressedCallback });
  }
}
