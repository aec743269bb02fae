// Panel of a mine, around its `unitMiningItem`.
import type { Need } from '../../engine/component';
import { UiComponent } from '../../ui/UiComponent';
import type { UnitParams } from './UnitPanel';
import type { unitMiningItem } from './unitMiningItem';

/**
 * Passes opening and closing on to the embedded mining item, which gets the building index through
 * the same parameters and does the actual work.
 */
export class UnitSmallDetailsOrePanel extends UiComponent {
  miningItem!: Need<unitMiningItem>;

  override onInit(params: UnitParams): void {
    this.miningItem.onInit(params);
  }

  override onClosed(): void {
    this.miningItem.onClosed();
  }
}
