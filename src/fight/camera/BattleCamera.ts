// Battle camera: follows the hero, pans when a script says so, stays inside the room, and shakes. Its node's x is the
// field position at the left edge of the screen.
import { BaseModule } from '../../core/BaseModule';
import { Define } from '../../core/Define';
import { Utils } from '../../core/Utils';
import { Camera } from '../../engine/camera';
import type { Need } from '../../engine/component';
import type { Node, Point } from '../../engine/node';
import type { Role } from '../fighters/Role';
import type { BattleMgr } from '../run/BattleMgr';
import { Shake } from './Shake';

const HALF_SCREEN = Define.SCREEN_WIDTH / 2;

interface Pan {
  secondsLeft: number;
  velocityX: number;
  velocityY: number;
  aim: Point;
  callback: (() => void) | undefined;
}

export class BattleCamera extends BaseModule {
  /** Subtree shown through the camera. */
  field!: Need<Node>;
  camera: Camera | undefined;
  /** Dead zone: the hero can move this far to either side before the camera follows. */
  cameraFollowRange = 20;
  /** Screen x at which the hero is kept. */
  followOffset = HALF_SCREEN;
  followVelocity = 600;
  canFollow = true;
  followTarget: Role | undefined;
  cameraMinX = 0;
  cameraMaxX = 720;
  /** Position without the shake, so that no offset is left when another shake begins. */
  readonly place: Point = { x: 0, y: 0 };
  private shake: Shake | undefined;
  private run: Pan | undefined;
  /** Position before the last pan. */
  private originalPos: Point | undefined;

  override onLoad(): void {
    this.camera = new Camera(this.field, this.node);
    this.on('SET_BATTLE_CAMERA_AREA', (minX, maxX) => {
      this.cameraMinX = minX;
      this.cameraMaxX = maxX - Define.SCREEN_WIDTH;
    });
    this.on('CAMERA_START_FOLLOW', () => {
      this.canFollow = true;
    });
    this.on('CAMERA_STOP_FOLLOW', () => {
      this.canFollow = false;
    });
    this.on('MOVE_CAMERA_BY', ({ time, offsetX = 0, offsetY = 0, callback }) => {
      const { x, y } = this.place;
      const aim = { x: Utils.clamp(x + offsetX, this.cameraMinX, this.cameraMaxX), y: y + offsetY };
      this.startPan(time, offsetX, offsetY, aim, callback);
    });
    this.on('MOVE_CAMERA_TO', ({ time, x, y, callback }) =>
      this.panTo({ x: x === undefined ? this.place.x : x - HALF_SCREEN, y: y ?? this.place.y }, time, callback),
    );
    this.on('MOVE_CAMERA_BACK', (time, callback) => {
      if (this.originalPos) this.panTo(this.originalPos, time, callback);
    });
    this.on('SHAKE_SCREEN', this.startShake);
    this.on('RESET_BATTLE_CAMERA', this.reset);
  }

  private get BattleMgr(): BattleMgr | undefined {
    return Utils.fieldMgr('BattleMgr');
  }

  setFollowTarget(role: Role): void {
    this.followTarget = role;
  }

  getOffset(): Point {
    return { x: this.node.x, y: this.node.y };
  }

  reset(): void {
    this.setX(0);
    this.show();
  }

  override lateUpdate(frame: number): void {
    const manager = this.BattleMgr;
    if (manager?.isPause) return;
    // Slow motion slows the camera twice, so that the hit stays in view.
    const dt = frame * (manager?.timeScale ?? 1);
    if (this.run) this.movePan(this.run, dt);
    else this.follow(dt);
    this.show(frame);
  }

  private show(dt = 0): void {
    const off = this.shake?.next(dt);
    if (!off) this.shake = undefined;
    this.node.x = this.place.x + (off?.x ?? 0);
    this.node.y = this.place.y + (off?.y ?? 0);
  }

  private setX(x: number): void {
    this.place.x = Math.max(this.cameraMinX, Math.min(this.cameraMaxX, x));
    this.emit('BATTLE_CAMERA_MOVED', this.place.x);
  }

  private follow(dt: number): void {
    if (!this.canFollow || !this.followTarget?.valid) return;
    const { x } = this.place;
    const step = this.followVelocity * dt;
    const aim = this.followTarget.node.x - this.followOffset;
    const most = aim + this.cameraFollowRange;
    const least = aim - this.cameraFollowRange;
    if (x > most) this.setX(Math.max(x - step, most));
    else if (x < least) this.setX(Math.min(x + step, least));
  }

  private panTo(aim: Point, time: number, callback: (() => void) | undefined): void {
    this.startPan(time, aim.x - this.place.x, aim.y - this.place.y, aim, callback);
  }

  private startPan(time: number, x: number, y: number, aim: Point, callback: (() => void) | undefined): void {
    const seconds = Math.max(time, 0.001);
    this.originalPos = { ...this.place };
    this.run = { secondsLeft: seconds, velocityX: x / seconds, velocityY: y / seconds, aim, callback };
    this.emit('BATTLE_CAMERA_MOVE_START');
  }

  /** Moves by one frame. Stops at the room's edge, which ends a purely horizontal pan early. */
  private movePan(run: Pan, dt: number): void {
    const step = Math.min(dt, run.secondsLeft);
    run.secondsLeft -= dt;
    if (run.velocityX !== 0) {
      const x = this.place.x + run.velocityX * step;
      if (x > this.cameraMaxX || x < this.cameraMinX) run.velocityX = 0;
      this.setX(x);
    }
    this.place.y += run.velocityY * step;
    if (run.secondsLeft > 0 && (run.velocityX !== 0 || run.velocityY !== 0)) return;
    Object.assign(this.place, run.aim);
    this.run = undefined;
    run.callback?.();
    this.emit('BATTLE_CAMERA_MOVE_OVER');
  }

  private startShake(strength: number): void {
    if (!strength) return;
    this.place.y = 0;
    this.shake = new Shake(strength);
  }
}
