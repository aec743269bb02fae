// Effects on the whole field: radial blur on heavy hits, greyscale when the hero is defeated.
import { BaseModule } from '../../core/BaseModule';
import { Utils } from '../../core/Utils';
import type { Need } from '../../engine/component';
import { director } from '../../engine/director';
import type { Node, Point } from '../../engine/node';
import { screen } from '../../engine/screen';

/** Seconds of real time, even in slow motion: fade-in, and total length. */
const RISE = 0.05;
const LENGTH = 0.25;
/** Minimum seconds between two blurs, so that a series of heavy hits doesn't keep the background blurred. */
const APART = 5;
const STRENGTH = 0.1;
const SHOWN = 0.35;

export class BattleRender extends BaseModule {
  field!: Need<Node>;
  /** The background. Only this is blurred: fighters, telegraphs and numbers stay sharp. */
  private land: Node | undefined;
  private center: Point = { x: 0.5, y: 0.5 };
  private strength = STRENGTH;
  /** Seconds since the last blur began. */
  private time = APART;

  override onLoad(): void {
    this.on('CAMERA_RADIAL_BLUR', this.startBlur);
    this.on('CAMERA_GRAY', this.showGray);
    this.on('RESET_CAMERA_MATERIAL', this.showPlain);
  }

  private startBlur(position: Point, _seconds: number, _rise?: number, _fall?: number, strength = STRENGTH): void {
    if (this.time < APART) return;
    const seen = this.field.camera?.toScreen(position) ?? position;
    this.center = { x: seen.x / screen.width, y: seen.y / screen.height };
    this.strength = strength;
    this.land = Utils.fieldMgr('RoomMgr')?.currRoom?.backdrop;
    this.time = 0;
  }

  override update(dt: number): void {
    this.time += dt / director.speed;
    if (!this.land) return;
    const share = Math.min(this.time / RISE, (LENGTH - this.time) / (LENGTH - RISE));
    if (share <= 0) this.endBlur();
    else this.land.effect = { kind: 'radialBlur', strength: SHOWN * this.strength * share, center: this.center };
  }

  private endBlur(): void {
    if (this.land) this.land.effect = undefined;
    this.land = undefined;
  }

  /** Without `seconds` it stays grey until `RESET_CAMERA_MATERIAL`. */
  private showGray(seconds?: number): void {
    this.showPlain();
    this.field.effect = { kind: 'grey', strength: 1 };
    if (seconds) this.scheduleOnce(this.showPlain, seconds);
  }

  private showPlain(): void {
    this.endBlur();
    this.unscheduleAll();
    this.field.effect = undefined;
  }
}
