// Panel of a workshop, around its `UnitWorkshopItem`.
import { Utils } from '../../core/Utils';
import type { Need } from '../../engine/component';
import type { Label } from '../../engine/visuals/Label';
import { UiComponent } from '../../ui/UiComponent';
import type { UnitParams } from './UnitPanel';
import type { UnitWorkshopItem } from './UnitWorkshopItem';

/**
 * Shows the building's level and passes opening and closing on to the embedded workshop item,
 * which gets the same parameters.
 */
export class UnitSmallDetailsKeyPanel extends UiComponent {
  workShopItem!: Need<UnitWorkshopItem>;
  level!: Need<Label>;

  override onInit(params: UnitParams): void {
    const building = Utils.getRootModel('NewUnitMgr')!.getLogicUnit(params.unitIndex ?? '');
    // An unknown index shows level 0. The level is read once, when the panel is initialised.
    this.level.text = `等级 ${building?.getLevel() ?? 0}`;
    this.workShopItem.onInit(params);
  }

  override onClosed(): void {
    this.workShopItem.onClosed();
  }
}
