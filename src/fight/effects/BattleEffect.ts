// Visual effect in a battle, shown briefly or as long as its owner lasts. `BattleEffectMgr` places it before `init`.
import { RoleType } from '../../core/GameEnum';
import type { Point } from '../../engine/node';
import type { BattleEffectRow } from '../../tables/battle/BattleEffectConfig';
import type { Body } from '../fighters/Body';
import { Role } from '../fighters/Role';
import type { EffectRequest } from '../types';

export class BattleEffect extends Role {
  config: BattleEffectRow | undefined;
  /** Returns its node to a pool. */
  useCache = false;
  isFollow = false;
  isFollowDir = false;
  /** Seconds; 0: no limit. */
  duration = 0;
  private offsetPos: Point = { x: 0, y: 0 };
  private removeCallback: (() => void) | undefined;

  override getRoleType(): string {
    return RoleType.BATTLE_EFFECT;
  }

  override init(request: EffectRequest, row?: BattleEffectRow): void {
    super.init(request);
    const { launcher, position = { x: 0, y: 0 } } = request;
    this.config = row;
    this.launcher = launcher;
    this.useCache = !!request.useCache;
    this.node.angle = request.angle ?? 0;
    this.node.x = position.x;
    this.node.y = position.y;
    this.duration = request.duration ?? 0;
    if (row?.byLauncherBodySize && launcher) this.growWith(launcher, row);
    this.isFollow = !!row?.isFollow;
    this.isFollowDir = !!row?.isFollowDir;
    if (launcher?.valid) {
      this.offsetPos = { x: position.x - launcher.node.x, y: position.y - launcher.node.y };
    }
    const zIndex = request.zIndex || row?.zIndex;
    if (zIndex) this.node.zIndex = zIndex;
    // Never mirrored, because texts next to a health bar must stay readable.
    if (row?.isOnHpBar) this.dir = { x: 1, y: 0 };
    this.removeCallback = request.removeCallback;
    this.onInit(request);
    request.initCallback?.(this);
    if (row?.playAnimOnLoad) this.playAnimation();
    else this.hideEffect();
  }

  /** Called before it is added to the room. True if an effect that is already shown has taken over the request. */
  mergeIntoShown(_request: EffectRequest): boolean {
    return false;
  }

  protected onInit(_request: EffectRequest): void {}

  protected override registEvents(): void {
    super.registEvents();
    this.onMessage('ON_ANIM_FINISHED', this.onAnimFinished);
  }

  /** Effects on the ground or in the air aren't children of the body, so they don't scale with it by themselves. */
  private growWith(launcher: Role, row: BattleEffectRow): void {
    const { bodySize = 1 } = launcher as Partial<Body>;
    this.modelScale *= bodySize * (row.isGround ? launcher.rootNode.scale : 1);
  }

  playAnimation(): void {
    this.spriteNode.active = true;
    this.emitMessage('PLAY_ANIMATION', this.config?.animationName);
  }

  /** Keeps the effect, so that it can be played again. */
  hideEffect(): void {
    this.spriteNode.active = false;
  }

  private onAnimFinished(): void {
    if (this.config?.removeOnAnimOver) this.removeSelf();
    else this.hideEffect();
  }

  /** Follows its launcher into the next room. */
  onLauncherAddToRoom(): void {
    const row = this.config;
    if (row?.isGround || row?.isTopLayer) this.emit('ADD_GROUND_EFFECT_TO_ROOM', this);
    else if (!row?.isOnBody && !row?.isOnHpBar) this.emit('ADD_ROLE_TO_ROOM', this);
    this.offsetPos = { x: 0, y: 0 };
  }

  protected override _update(dt: number): void {
    if (this.isPause) return;
    const { launcher } = this;
    if (launcher?.valid) {
      if (this.isFollow) {
        this.node.x = launcher.node.x + this.offsetPos.x;
        this.node.y = launcher.node.y + this.offsetPos.y;
      }
      if (this.isFollowDir) this.dir = launcher.getDir();
    }
    if (this.duration <= 0) return;
    this.duration -= dt;
    if (this.duration <= 0) this.removeSelf();
  }

  override removeSelf(): void {
    if (!this.isInited) return;
    const callback = this.removeCallback;
    this.removeCallback = undefined;
    callback?.();
    super.removeSelf();
  }
}
