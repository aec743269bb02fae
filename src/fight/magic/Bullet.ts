// Simplest projectile: attacks with one effect whenever its clip says so, and disappears after its lifetime.
import { RoleType } from '../../core/GameEnum';
import type { AttackEffectRow } from '../../data/preparedTables';
import type { AttackParams, BulletRequest } from '../types';
import { Unit } from './Unit';

export class Bullet extends Unit {
  attackEffect = '';
  zIndexOffset = 0;

  override getRoleType(): string {
    return RoleType.BULLET;
  }

  override init(request: BulletRequest): void {
    super.init(request);
    this.attackEffect = request.attackEffect ?? '';
    this.zIndexOffset = request.zIndexOffset ?? 0;
    request.initCallback?.(this);
    this.emitMessage('ON_INIT');
  }

  override onAddToRoom(): void {
    this.updateZIndex();
    super.onAddToRoom();
    this.emitMessage('PLAY_ANIMATION');
  }

  /** Skips the update of `Role`: bullets have no hit stop, and no components that need one. */
  override update(dt: number): void {
    if (this.isInited && !this.BattleMgr?.isPause) this.decreaseLifeTime(dt);
  }

  onAttack(): void {
    if (this.attackEffect) this.onAttackEffect(this.attackEffect);
  }

  override onAttackEffectTarget(_row: AttackEffectRow, { shake }: AttackParams): void {
    if (shake) this.emit('SHAKE_SCREEN', shake);
  }
}
