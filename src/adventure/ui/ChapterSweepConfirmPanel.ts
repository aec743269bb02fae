// Asks before a sweep, and shows what it costs.
import type { StageType } from '../../core/GameEnum';
import { Utils } from '../../core/Utils';
import type { OpenParams } from '../../core/ui';
import type { Need } from '../../engine/component';
import type { Label } from '../../engine/visuals/Label';
import type { StageRow } from '../../tables/stage/StageConfig';
import { UiComponent } from '../../ui/UiComponent';
import { energyCostOf } from '../energyCost';
import { durationText } from './ChapterSweepItem';

/**
 * Shows the energy and time a sweep costs, and starts it only when the player confirms. The opener
 * passes the stage and a callback through the panel parameters, which are kept from `onInit` until
 * the button is pressed.
 */
interface SweepParams extends OpenParams {
  config?: StageRow;
  stageType?: StageType;
  stageIndex?: number;
  /** Seconds. */
  totalTime?: number;
  startCallback?: () => void;
}

export class ChapterSweepConfirmPanel extends UiComponent {
  costEnergyLabel!: Need<Label>;
  costTimeLabel!: Need<Label>;
  private params: SweepParams = {};

  override onInit(params: SweepParams): void {
    this.params = params;
    this.costEnergyLabel.text = String(energyCostOf(params.config));
    this.costTimeLabel.text = durationText(params.totalTime ?? 0);
  }

  onPressedConfirmBtn(): void {
    const { stageType = 'main', stageIndex = 0, startCallback } = this.params;
    // If the manager doesn't start the sweep, the panel stays open and the callback isn't run. The
    // callback comes after the start so that the opener reads the new sweep state.
    if (!Utils.getRootModel('AdventureMgr')?.startSweeping(stageType, stageIndex)) return;
    startCallback?.();
    this.closePanel();
  }
}
