// Damage statistics of the run by source, strongest first.
import type { OpenParams } from '../../core/ui';
import type { Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { ScrollList } from '../../ui/kit';
import { UiComponent } from '../../ui/UiComponent';
import type { DamageRecord } from '../types';

/**
 * Prepares the damage records for the list: sorts them, and gives each the same scale for its bar.
 */
interface StatisticsParams extends OpenParams {
  statisticsList?: DamageRecord[];
}

const MIN_SCALE = 10_000;

export class BattleHurtStatisticsPanel extends UiComponent {
  list!: Need<ScrollList>;
  /** Shown when the list is empty. */
  emptyNode!: Need<Node>;

  override onInit({ statisticsList = [] }: StatisticsParams): void {
    // Sorts the caller's array in place. The next line relies on the strongest being first.
    statisticsList.sort((a, b) => b.realDamage - a.realDamage);
    // With little damage the bars stay short: 2,500 as the strongest fills a quarter.
    const maxShowHurtLengthNum = Math.max(MIN_SCALE, statisticsList[0]?.realDamage ?? 0);
    this.list.adapter.setDataSet(statisticsList.map((record) => ({ ...record, maxShowHurtLengthNum })));
    this.list.view.setAdapter(this.list.adapter);
    this.emptyNode.active = statisticsList.length === 0;
  }
}
