// A finger taps the sword while a chest or cage waits to be broken, because a tap also leads the hero there. It also
// appears when the first enemies of a run reach a player who has not attacked yet.
import { BaseModule } from '../../core/BaseModule';
import { CharacterState } from '../../core/GameEnum';
import { Utils } from '../../core/Utils';
import type { Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { Role } from '../fighters/Role';
import { findBreakable, findNextBreakable } from './goals';
import { tipDelay } from './tipDelay';

const PATIENCE = 0.15;
/** Distance on the screen, not in the depth of the field. */
const NEAR = 250;

export class StrikeTip extends BaseModule {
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
    if (!(isStrikeDue() || (isBeginner && isIdle() && isEnemyNear()))) this.waited = 0;
    else if (!manager?.isPause) this.waited += dt;
    this.finger.active = this.waited > tipDelay(PATIENCE);
  }
}

const hero = () => Utils.fieldMgr('BattleMgr')?.getHero();
const isIdle = () => hero()?.state === CharacterState.IDLE;

/** True near a chest or cage, also while the hero still walks there or the last enemy still falls. */
function isStrikeDue(): boolean {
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
