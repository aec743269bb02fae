// Finger that taps the sword, to show how to attack. Appears near a chest or cage, because a tap also leads the hero
// there, and when the first enemies of a run reach a player who hasn't attacked yet.
import { BaseModule } from '../../core/BaseModule';
import { CharacterState } from '../../core/GameEnum';
import { Utils } from '../../core/Utils';
import type { Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { Role } from '../fighters/Role';
import { findBreakable, findNextBreakable } from '../run/goals';
import { tipDelay } from './tipDelay';

const IDLE_SECONDS = 0.15;
/** Distance on the screen, not in the depth of the field. */
const NEAR = 250;

export class AttackTip extends BaseModule {
  finger!: Need<Node>;
  private waited = 0;
  private hasFought = false;

  override onLoad(): void {
    this.on('ON_PRESSED_ATTACK', () => {
      this.waited = 0;
      this.hasFought ||= isEnemyNear();
    });
  }

  override update(dt: number): void {
    const manager = Utils.fieldMgr('BattleMgr');
    const isBeginner = !this.hasFought && !manager?.autoAttack;
    if (!(isBreakableNear() || (isBeginner && isIdle() && isEnemyNear()))) this.waited = 0;
    else if (!manager?.isPause) this.waited += dt;
    this.finger.active = this.waited > tipDelay(IDLE_SECONDS);
  }
}

const hero = () => Utils.fieldMgr('BattleMgr')?.getHero();
const isIdle = () => hero()?.state === CharacterState.IDLE;

/** True near a chest or cage, even while the hero is still walking there or the last enemy is still falling. */
function isBreakableNear(): boolean {
  const next = findNextBreakable();
  const isThere = !!next && isNear(next) && (isIdle() || hero()?.state === CharacterState.RUN);
  return isThere || (isIdle() && !!findBreakable());
}

function isEnemyNear(): boolean {
  const enemies = Utils.fieldMgr('EnemyMgr')?.enemyList ?? [];
  return enemies.some((enemy) => !enemy.isDead() && isNear(enemy));
}

function isNear({ node }: Role): boolean {
  const place = hero()?.node;
  return !!place && Utils.getDistance(node, place) < NEAR;
}
