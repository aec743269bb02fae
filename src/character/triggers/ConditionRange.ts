// "range;left;right;height": the hero stands in a box around the trigger.
import { CharacterState } from '../../core/GameEnum';
import { parseIntParams } from '../../core/helpers/values';
import { Utils } from '../../core/Utils';
import type { Character } from '../role/Character';
import type { Trigger } from './Trigger';
import { TriggerCondition } from './TriggerCondition';

/**
 * Compares the hero's logic position with a box on each update and reports whether he is inside.
 * The box is computed once in init, which has to run first: until then the NaN bounds make the
 * comparison false. A hero outside the box is handed to leadOn, which may walk him to the trigger.
 */
const HEIGHT = 1000;
/** As drawn. */
const LAST_STEPS = 190;

export class ConditionRange extends TriggerCondition {
  minX = Number.NaN;
  maxX = Number.NaN;
  minY = 0;
  maxY = 0;

  /**
   * Set by the first PLAYER_TOUCH_MOVE and not reset here, so one steering movement is enough for
   * leadOn from then on.
   */
  private isSteered = false;

  override init(trigger: Trigger, left?: string, right?: string, height?: string): void {
    super.init(trigger);
    this.on('PLAYER_TOUCH_MOVE', () => {
      this.isSteered = true;
    });
    // `||` also replaces a parsed 0 by 1000, which gives 500 above and 500 below logicPosY.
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
    const isThere = x >= this.minX && x <= this.maxX && y >= this.minY && y <= this.maxY;
    this.report(isThere);
    if (!isThere) this.leadOn(hero);
  }

  /** Whoever has steered the hero and stops right before somebody who must be met takes the last steps by himself. */
  private leadOn(hero: Character): void {
    const { trigger } = this;
    const mustBeMet = !trigger.isTriggered && !trigger.config.notBlockRoom;
    // A missing EnemyMgr gives undefined, which counts as no fight.
    const isFighting = Utils.getRootModel('BattleField', 'EnemyMgr')?.enemyCount;
    if (!this.isSteered || !mustBeMet || isFighting || hero.state !== CharacterState.IDLE) return;
    if (Utils.getDistance(hero.node, trigger.node) > LAST_STEPS) return;
    hero.runToAimPostion({ x: trigger.node.x, y: trigger.logicPosY });
  }
}
