// The plainest of those that are sent out: it strikes with one effect whenever its clip says so, and is gone after its time.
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

  /** No blow holds it, and it has no behaviours that would want the frame. */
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
