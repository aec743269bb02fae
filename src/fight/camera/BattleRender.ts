// How the whole field is seen: plain, drawn outwards from a heavy blow, or grey when the hero has fallen.
import { BaseModule } from '../../core/BaseModule';
import type { Need } from '../../engine/component';
import type { Node, Point } from '../../engine/node';
import { screen } from '../../engine/screen';

const STEP = 0.01;
const FADE_IN = 3;
const FADE_OUT = 50;
const STRENGTH = 0.1;
/** How far the picture is really drawn out: foes and numbers must stay readable through a row of heavy blows. */
const SHOWN = 0.35;

export class BattleRender extends BaseModule {
  field!: Need<Node>;
  /** Steps done, and steps of the blur that runs; 0: none does. */
  private blur_frame_index = 0;
  private blur_frame_count = 0;
  private fadein_count = FADE_IN;
  private fadeout_count = FADE_OUT;
  private max_strength = STRENGTH;
  private center: Point = { x: 0.5, y: 0.5 };

  override onLoad(): void {
    this.on('CAMERA_RADIAL_BLUR', this.startBlur);
    this.on('CAMERA_GRAY', this.showGray);
    this.on('RESET_CAMERA_MATERIAL', this.showPlain);
  }

  private startBlur(position: Point, seconds: number, fadeIn?: number, fadeOut?: number, strength?: number): void {
    const seen = this.field.camera?.toScreen(position) ?? position;
    this.center = { x: seen.x / screen.width, y: seen.y / screen.height };
    this.fadein_count = fadeIn || FADE_IN;
    this.fadeout_count = fadeOut || FADE_OUT;
    this.max_strength = strength || STRENGTH;
    if (this.blur_frame_count === 0) {
      this.unscheduleAll();
      this.schedule(this.stepBlur, STEP);
    }
    // One that runs goes on for as long again.
    this.blur_frame_count = this.blur_frame_index + Math.round(seconds / STEP) + this.fadein_count + this.fadeout_count;
    this.showBlur();
  }

  private stepBlur(): void {
    this.blur_frame_index++;
    if (this.blur_frame_index < this.blur_frame_count) {
      this.showBlur();
      return;
    }
    this.showPlain();
  }

  private showBlur(): void {
    const done = this.blur_frame_index / this.fadein_count;
    const left = (this.blur_frame_count - this.blur_frame_index) / this.fadeout_count;
    const strength = SHOWN * this.max_strength * Math.min(1, done, left);
    this.field.effect = { kind: 'radialBlur', strength, center: this.center };
  }

  /** Without a time it stays grey until somebody resets it. */
  private showGray(seconds?: number): void {
    this.showPlain();
    this.field.effect = { kind: 'grey', strength: 1 };
    if (seconds) this.scheduleOnce(this.showPlain, seconds);
  }

  private showPlain(): void {
    this.blur_frame_index = 0;
    this.blur_frame_count = 0;
    this.unscheduleAll();
    this.field.effect = undefined;
  }
}
