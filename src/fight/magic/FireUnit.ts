// Fire on the ground: damages everyone in it at an interval, and goes out after a while.
import { Utils } from '../../core/Utils';
import type { Character } from '../fighters/Character';
import type { Role } from '../fighters/Role';
import type { AttackParams, DamageResult } from '../types';
import { MagicUnit } from './MagicUnit';

export class FireUnit extends MagicUnit {
  effectAnim = '';
  outAnim = '';
  private isBurning = false;
  private interval = 1;
  private duration = 1;
  private cd = 0;
  /** Buff given to burnt targets, which protects them from the next fire. */
  private immuneBuff = '';

  override onLoad(): void {
    // Goes out, because a freed prisoner would dance in the flames.
    this.on('PRISONER_RESCUED', () => {
      this.duration = 0;
    });
  }

  protected override onInit(): void {
    const [interval, duration, immuneBuff = ''] = (this.config?.params ?? '').split('|');
    this.interval = Utils.parseFloatParams(interval) ?? 1;
    this.duration = this.launcher!.modify('fireDuration', Utils.parseFloatParams(duration) ?? 1);
    this.immuneBuff = immuneBuff;
    this.cd = 0;
    this.isBurning = true;
    super.onInit();
  }

  protected override enter(): void {
    this.emitMessage('PLAY_ANIMATION', this.effectAnim);
  }

  protected override _update(dt: number): void {
    super._update(dt);
    if (!this.isInited || !this.isBurning || this.isPause) return;
    this.cd -= dt;
    if (this.cd <= 0) {
      this.cd = this.interval;
      this.onAttack();
    }
    this.duration -= dt;
    if (this.duration > 0) return;
    this.isBurning = false;
    this.emitMessage('PLAY_ANIMATION', this.outAnim);
  }

  override onHitTarget(target: Role, result: DamageResult, params: AttackParams): void {
    super.onHitTarget(target, result, params);
    if (this.immuneBuff) (target as Character).addBuff(this.immuneBuff);
  }
}
