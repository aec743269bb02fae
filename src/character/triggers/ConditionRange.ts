// "range;left;right;height": the hero stands in a box around the trigger.
import { parseIntParams } from '../../core/helpers/values';
import type { Trigger } from './Trigger';
import { TriggerCondition } from './TriggerCondition';

const HEIGHT = 1000;

export class ConditionRange extends TriggerCondition {
  minX = Number.NaN;
  maxX = Number.NaN;
  minY = 0;
  maxY = 0;

  override init(trigger: Trigger, left?: string, right?: string, height?: string): void {
    super.init(trigger);
    const half = (parseIntParams(height) || HEIGHT) / 2;
    this.minX = trigger.node.x - (parseIntParams(left) ?? Number.NaN);
    this.maxX = trigger.node.x + (parseIntParams(right) ?? Number.NaN);
    this.minY = trigger.logicPosY - half;
    this.maxY = trigger.logicPosY + half;
  }

  override update(): void {
    const { BattleMgr } = this;
    const hero = BattleMgr?.getHero();
    if (!hero || BattleMgr?.isPause || this.trigger.isTriggerOver) return;
    const { x, y } = hero.getLogicPosition();
    this.report(x >= this.minX && x <= this.maxX && y >= this.minY && y <= this.maxY);
  }
}
