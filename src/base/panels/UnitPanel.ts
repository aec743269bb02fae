// Base class of building panels: shows the name and the costs, and where to get missing items.
import { IconType } from '../../core/GameEnum';
import { GlobalEvent } from '../../core/GlobalEvent';
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import type { OpenParams } from '../../core/ui';
import type { Need } from '../../engine/component';
import { log } from '../../engine/log';
import type { Node } from '../../engine/node';
import type { Label } from '../../engine/visuals/Label';
import { openItemAccess } from '../../ui/openItemAccess';
import { UiComponent } from '../../ui/UiComponent';
import type { Building } from '../types';
import { Tiles } from './Tiles';

/**
 * Looks up the building by its index, keeps it in lgUnit and draws its name and costs through
 * updatePanel. While the panel is open, upgrade and wallet events run updatePanel again, so
 * subclasses extend that method to refresh their own parts. Subclasses also supply the costs.
 */
export interface UnitParams extends OpenParams {
  unitIndex?: string;
}

export abstract class UnitPanel extends UiComponent {
  title!: Need<Label>;
  itemLayout!: Need<Node>;
  lgUnit!: Building;
  private readonly costs = new Tiles();

  override onInit({ unitIndex = '' }: UnitParams): void {
    const building = Utils.getRootModel('NewUnitMgr')?.getLogicUnit(unitIndex);
    if (!building) {
      log.error('错误的建筑索引', unitIndex);
      return;
    }
    this.lgUnit = building;
    this.updatePanel();
  }

  override onOpened(): void {
    GlobalEvent.on('UNIT_UPGRADE_OVER', this.updatePanel, this);
    GlobalEvent.on('UPDATE_ECONOMIC_VALUE', this.updatePanel, this);
  }

  /**
   * Removes listeners by owner, so those a subclass registers with itself as owner go too, and
   * returns the cost icons to their pool.
   */
  override onClosed(): void {
    GlobalEvent.offOwner(this);
    this.costs.clear();
  }

  override onDestroy(): void {
    GlobalEvent.offOwner(this);
  }

  /**
   * May run often, as it follows each wallet change. Unchanged costs keep their icons, so a tap in
   * progress isn't lost.
   */
  updatePanel(): void {
    this.title.text = this.lgUnit.getUnitName();
    this.costs.show(this.itemLayout, this.getCosts(), { type: IconType.COMMON_USE_ITEM_WIDTH });
  }

  protected abstract getCosts(): readonly ItemRecord[];

  /** Opens on top of this panel, which stays open. */
  protected readonly failGoto = (missing: ItemRecord): void => openItemAccess(missing);
}
