// Moves a fighter: walking, dashing, knockback. It never leaves the room or passes through a barrier. Lengths are in
// field units.
import { Define } from '../../../core/Define';
import { CharacterState } from '../../../core/GameEnum';
import { Utils } from '../../../core/Utils';
import type { Character } from '../Character';
import { RoleComponent } from '../RoleComponent';

const { WALK, RUN, BACK_AWAY, FLOAT } = CharacterState;
/** Distance from its aim at which a fighter stops. */
export const ARRIVED = 2;

export class MoveComponent extends RoleComponent<Character> {
  protected override registMessage(): void {
    this.onMessage('MOVE_BY_OFFSET', this.moveByOffset);
    this.onMessage('ON_STATE_CHANGED', this.setDirByAim);
  }

  /** Splits long frames into short steps, so that no fighter skips a barrier. */
  protected override _update(dt: number): void {
    if (this.role.isPause) return;
    let rest = dt;
    for (; rest > Define.MAX_FRAME_DELTA_TIME; rest -= Define.MAX_FRAME_DELTA_TIME)
      this.step(Define.MAX_FRAME_DELTA_TIME);
    this.step(rest);
  }

  private step(dt: number): void {
    this.checkDash(dt);
    this.checkRepel(dt);
    if (!this.checkForceMove(dt)) this.checkMoveToAim(dt);
  }

  /** Distance blocked by a barrier still counts, so it doesn't prolong the dash. */
  private checkDash(dt: number): void {
    const { role } = this;
    if (role.dashVelocity <= 0) return;
    const distance = role.dashVelocity * dt;
    this.moveXByOffset(distance * role.dir.x);
    role.dashDistance -= distance;
    if (role.dashDistance <= 0) role.dashVelocity = 0;
  }

  private checkRepel(dt: number): void {
    const { role } = this;
    if (role.repelVelocity <= 0) return;
    const distance = role.repelVelocity * dt;
    this.moveXByOffset(distance * role.repelDir.x);
    role.repelDistance -= distance;
    if (role.state !== FLOAT) role.repelVelocity -= Define.REPEL_ACCELERATION * dt;
  }

  private checkForceMove(dt: number): boolean {
    const { role } = this;
    if (role.forceMoveTime <= 0) return false;
    const time = Math.min(dt, role.forceMoveTime);
    role.forceMoveTime -= time;
    this.moveByOffset(time * role.forceMoveVelocityX, time * role.forceMoveVelocityY);
    return true;
  }

  private checkMoveToAim(dt: number): void {
    const { role } = this;
    const aim = role.aimPosition;
    const speed = this.getSpeed();
    if (!aim || speed <= 0) return;
    const { x, y } = role.getLogicPosition();
    const distance = Math.hypot(aim.x - x, aim.y - y);
    if (distance < ARRIVED) {
      this.emitMessage('ON_ARRIVE_AIM_POSITION');
      return;
    }
    const share = (speed * dt) / distance;
    const offsetX = towards(x, aim.x, share, role.getMinX(), role.getMaxX());
    const offsetY = towards(y, aim.y, share, role.getMinY(), role.getMaxY());
    const movedX = this.moveXByOffset(offsetX);
    const movedY = this.moveYByOffset(offsetY);
    if (movedX && movedY) return;
    if (movedX) aim.y = role.logicPosY;
    else if (movedY) aim.x = role.node.x;
    else {
      // Blocked on both axes: backs off and tries another way. At the room's edge, only its depth can change.
      const radius = role.getBodyRadius();
      const back = x + (offsetX >= 0 ? -radius : radius);
      const isInRoom = back >= role.getMinX() && back <= role.getMaxX();
      aim.x = isInRoom ? back : x;
      aim.y = isInRoom ? y : y + (offsetY >= 0 ? -radius : radius);
    }
  }

  private getSpeed(): number {
    const { role } = this;
    if (role.state === RUN) return role.getProperty('runVelocity');
    return role.state === WALK || role.state === BACK_AWAY ? role.getProperty('walkVelocity') : 0;
  }

  /** If a barrier blocks both axes, moves sideways along it. */
  private moveByOffset(x: number, y: number): void {
    const movedX = this.moveXByOffset(x);
    const movedY = this.moveYByOffset(y);
    if (movedX || movedY) return;
    const far = Math.max(Math.abs(x), Math.abs(y));
    if (Math.abs(y) < Math.abs(x)) {
      this.moveYByOffset(y >= 0 ? -far : far);
      this.moveXByOffset(x);
    } else {
      this.moveXByOffset(x >= 0 ? -far : far);
      this.moveYByOffset(y);
    }
  }

  /** Returns false if a barrier blocks the way; true at the room's edge. */
  private moveXByOffset(offset: number): boolean {
    if (!offset) return false;
    const { role } = this;
    const x = role.node.x + offset;
    if (role.checkCollideBarrier(x, role.logicPosY)) return false;
    role.node.x = offset > 0 ? Math.min(x, role.getMaxX()) : Math.max(x, role.getMinX());
    return true;
  }

  private moveYByOffset(offset: number): boolean {
    if (!offset) return false;
    const { role } = this;
    const y = role.logicPosY + offset;
    if (role.checkCollideBarrier(role.node.x, y)) return false;
    role.logicPosY = offset > 0 ? Math.min(y, role.getMaxY()) : Math.max(y, role.getMinY());
    return true;
  }

  private setDirByAim(_old: CharacterState | undefined, now: CharacterState): void {
    const { role } = this;
    if (now !== WALK && now !== RUN && now !== BACK_AWAY) return;
    const way = (role.aimPosition?.x ?? role.node.x) - role.node.x;
    if (way === 0) return;
    role.dir = way > 0 === (now !== BACK_AWAY) ? Utils.getRightDir() : Utils.getLeftDir();
  }
}

/** Step along one axis that overshoots neither the target nor the room's edges. */
function towards(from: number, aim: number, share: number, least: number, most: number): number {
  const way = aim - from;
  const offset = way * Math.min(share, 1);
  return way > 0 ? Math.max(0, Math.min(offset, most - from)) : Math.min(0, Math.max(offset, least - from));
}
