// "enemy_less;n": at most n enemies are alive.
import { parseIntParams } from '../../core/helpers/values';
import { Utils } from '../../core/Utils';
import type { Trigger } from './Trigger';
import { TriggerCondition } from './TriggerCondition';

export class ConditionEnemyLess extends TriggerCondition {
  count = 0;

  override init(trigger: Trigger, count?: string): void {
    super.init(trigger);
    // Without a count, all enemies must be dead.
    this.count = parseIntParams(count) ?? 0;
    this.on('ON_ENEMY_COUNT_REDUCE', this.test);
    // New enemies can make the condition false again, so additions are tested too.
    this.on('ON_ADD_ENEMY', this.test);
    // A room that already has few enough enemies may send no event, so the first test can't wait
    // for one.
    this.test();
  }

  private test(): void {
    if (this.trigger.isTriggerOver) return;
    this.report((Utils.fieldMgr('EnemyMgr')?.enemyCount ?? 0) <= this.count);
  }
}
