// Crafting formula, unlocked when granted. Has the icon of its result.
import { ItemType } from '../../core/GameEnum';
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import { log } from '../../engine/log';
import { GameItem } from '../GameItem';
import { ItemMgr } from '../ItemMgr';

const synthesis = () => Utils.getRootModel('ItemSynthesisMgr')!;

export class FomulaItem extends GameItem {
  readonly type = ItemType.FOMULA;

  override onAdd(id: string, quantity: number, params?: string): ItemRecord[] {
    // The parameters name the formula, so without them there is nothing to unlock, and the empty
    // list reports that nothing was granted.
    if (!params) {
      log.error('fomula item no params:', id);
      return [];
    }
    // Called once whatever the quantity is, and its result isn't looked at: the record below is
    // returned in either case.
    synthesis().checkUnlockFormula(params);
    return [{ id, quantity, params }];
  }

  override getIcon(_id: string, params?: string): string | undefined {
    const made = this.getMade(params);
    // Asks `ItemMgr` again with the id and parameters of the crafted item. Without a known result
    // this is undefined, as in the two methods below.
    return made && this.items.getItemIcon(made.id, made.params);
  }

  override getIconBg(_id: string, params?: string): string | undefined {
    const made = this.getMade(params);
    return made && this.items.getItemIconBg(made.id, made.params);
  }

  override getQuality(_id: string, params?: string): string | undefined {
    const made = this.getMade(params);
    return made && this.items.getItemQuality(made.id, made.params);
  }

  /**
   * The handlers share a node with `ItemMgr`, which is why it can be found there.
   */
  private get items(): ItemMgr {
    return this.node.need(ItemMgr);
  }

  private getMade(params = ''): ItemRecord | undefined {
    return synthesis().getFomulaResultItem(params);
  }
}
