// Blade trail: a figure above all fighters, visible for one animation at a time.
import type { Need } from '../../engine/component';
import type { Point } from '../../engine/node';
import type { Figure } from '../../engine/visuals/Figure';
import { Role } from '../fighters/Role';

export class BladeEffect extends Role {
  armatureDisplay!: Need<Figure>;

  protected override registEvents(): void {
    super.registEvents();
    // The figure hides itself at the end of a motion, so nothing stays on screen until the next
    // `show`.
    this.armatureDisplay.events.on('END', this.hide, this);
  }

  show(dir: Point, motion: string): void {
    this.dir = dir;
    this.node.active = true;
    this.armatureDisplay.play(motion);
  }

  hide(): void {
    this.node.active = false;
  }

  override pause(): void {
    super.pause();
    // A time scale of 0 holds the motion where it is, and `resume` lets it run on from there.
    this.armatureDisplay.timeScale = 0;
  }

  override resume(): void {
    super.resume();
    this.armatureDisplay.timeScale = 1;
  }

  override removeSelf(): void {
    super.removeSelf();
    // The node is destroyed, not pooled, so the owner must drop its reference and load a new
    // trail.
    this.node.destroy();
  }
}
