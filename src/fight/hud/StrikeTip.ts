// A finger taps the sword while a chest or a cage waits for blows and none come: a tap leads the hero there, too. So it does
// when the first foes of a run reach somebody who has not struck yet.
import { BaseModule } from '../../core/BaseModule';
import { CharacterState } from '../../core/GameEnum';
import { Utils } from '../../core/Utils';
import type { Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { Role } from '../fighters/Role';
import { findLocked, findNextLocked } from './goals';
import { patience } from './patience';

const PATIENCE = 0.15;
/** As drawn. */
const NEAR = 250;

export class StrikeTip extends BaseModule {
  finger!: Need<Node>;
  private waited = 0;
  private hasFought = false;

  override onLoad(): void {
    this.on('ON_PRESSED_ATTACK', () => {
      this.waited = 0;
      this.hasFought ||= isFoeNear();
    });
  }

  override update(dt: number): void {
    const manager = Utils.fieldMgr('BattleMgr');
    const isBeginner = !this.hasFought && !manager?.autoAttack;
    if (!(isStrikeDue() || (isBeginner && isIdle() && isFoeNear()))) this.waited = 0;
    else if (!manager?.isPause) this.waited += dt;
    this.finger.active = this.waited > patience(PATIENCE);
  }
}

const hero = () => Utils.fieldMgr('BattleMgr')?.getHero();
const isIdle = () => hero()?.state === CharacterState.IDLE;

/** Who walks up to a chest or cage sees it before he is there, and while the last foe still falls. */
function isStrikeDue(): boolean {
  const next = findNextLocked();
  const isThere = !!next && isNear(next) && (isIdle() || hero()?.state === CharacterState.RUN);
  return isThere || (isIdle() && !!findLocked());
}

function isFoeNear(): boolean {
  const foes = Utils.fieldMgr('EnemyMgr')?.enemyList ?? [];
  return foes.some((foe) => !foe.isDead() && isNear(foe));
}

function isNear({ node }: Role): boolean {
  const place = hero()?.node;
  return !!place && Utils.getDistance(node, place) < NEAR;
}
