// Height of a fighter above the ground: launch and fall.
import { Define } from '../../../core/Define';
import type { Character } from '../Character';
import { RoleComponent } from '../RoleComponent';

/**
 * Turns `FLY_TO_HEIGHT` into an upward speed, then applies gravity each frame until the fighter
 * lands and the role's `onFallDown` runs.
 */
export class AltitudeComponent extends RoleComponent<Character> {
  altitude = 0;
  private velocity = 0;

  protected override onInitRole(): void {
    this.altitude = 0;
    this.velocity = 0;
  }

  protected override registMessage(): void {
    this.onMessage('FLY_TO_HEIGHT', this.flyToHeight);
  }

  private flyToHeight(height: number): void {
    // Speed whose peak is `height`, from v² = 2gh. A fighter already that high gets 0 and starts
    // to fall.
    this.velocity = Math.sqrt(2 * Define.GRAVITY * Math.max(0, height - this.altitude));
  }

  protected override _update(dt: number): void {
    if (this.role.isPause || (this.altitude <= 0 && this.velocity <= 0)) return;
    this.velocity -= Define.GRAVITY * dt;
    this.altitude += this.velocity * dt;
    if (this.altitude > 0) return;
    // Reset before `onFallDown`, so that a new launch from there isn't wiped out.
    this.altitude = 0;
    this.velocity = 0;
    this.role.onFallDown();
  }
}
