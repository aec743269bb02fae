// "range;left;right;height": the hero is in a box around the trigger.
import { CharacterState } from '../../core/GameEnum';
import { parseIntParams } from '../../core/helpers/values';
import { Utils } from '../../core/Utils';
import type { Node, Point } from '../../engine/node';
import type { Hero } from '../fighters/hero/Hero';
import type { Trigger } from './Trigger';
import { TriggerCondition } from './TriggerCondition';

const HEIGHT = 1000;
/** Distances in node coordinates. */
const DASH_DISTANCE = 190;
const DANGER = 250;
/** Distance from the edges of the box, so that the hero is surely inside. */
const INSIDE = 15;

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
    const isThere = x >= this.minX && x <= this.maxX && y >= this.minY && y <= this.maxY;
    this.report(isThere);
    if (!isThere) this.dashIntoRange(hero);
  }

  nearestTo({ x, y }: Point): Point {
    return {
      x: Utils.clamp(x, this.minX + INSIDE, this.maxX - INSIDE),
      y: Utils.clamp(y, this.minY + INSIDE, this.maxY - INSIDE),
    };
  }

  /** If the player stops just before the trigger, the hero dashes into the box by herself, once. */
  private dashIntoRange(hero: Hero): void {
    const { trigger, BattleMgr } = this;
    const { hasSteered, canCtrl } = Utils.getRootModel('CtrlPanel') ?? {};
    const isNear = (one: { node: Node }, distance: number) => Utils.getDistance(hero.node, one.node) < distance;
    const isFree = hasSteered && canCtrl && hero.state === CharacterState.IDLE;
    if (!isFree || trigger.triggerCount > 0 || trigger.isTriggered || !isNear(trigger, DASH_DISTANCE)) return;
    // After the last fight an offer is useless.
    const run = BattleMgr?.getRoomMgr();
    if (run?.hasReached('won') && run.checkStageOver()) return;
    const { enemyList = [] } = Utils.fieldMgr('EnemyMgr') ?? {};
    // With auto attack, the hero goes for enemies at any distance.
    const danger = BattleMgr?.autoAttack ? Number.POSITIVE_INFINITY : DANGER;
    if (enemyList.some((enemy) => isNear(enemy, danger))) return;
    const { x, y } = hero.getLogicPosition();
    const goal = this.nearestTo({ x, y });
    const way = { x: goal.x - x, y: goal.y - y };
    hero.pursue(Math.hypot(way.x, way.y), way);
  }
}
