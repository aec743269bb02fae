// Darkens enemies far from the hero, so that she, and those fighting near her, stand out.
import { mix } from '../../../engine/colors';
import type { Character } from '../Character';
import { RoleComponent } from '../RoleComponent';

/** Distance on the screen; vertical distance counts `DEPTH` times. */
const FAR = 236;
const DEPTH = 1.5;
const SHADE = 0xc8d4dc;
/** Seconds for which an enemy stays bright after a hit, wherever it was knocked. */
const BRIGHT_SECONDS = 0.5;
/** Change of the shade per second. */
const FADE = 5;

export class DistanceShade extends RoleComponent<Character> {
  private shade = 0;
  private brightTime = 0;

  protected override onInitRole(): void {
    this.shade = 0;
    this.brightTime = 0;
    this.role.spriteNode.color = 0xffffff;
  }

  protected override registMessage(): void {
    this.onMessage('ON_RECEIVE_DAMAGE', () => {
      this.brightTime = BRIGHT_SECONDS;
    });
  }

  protected override _update(dt: number): void {
    this.brightTime -= dt;
    const goal = this.isFarFromHero() ? 1 : 0;
    if (this.shade === goal) return;
    this.shade += Math.max(-FADE * dt, Math.min(FADE * dt, goal - this.shade));
    this.role.spriteNode.color = mix(0xffffff, SHADE, this.shade);
  }

  private isFarFromHero(): boolean {
    const { role } = this;
    const hero = role.RoomMgr?.getHero();
    if (!hero || this.brightTime > 0 || role.hasRangeTip || role.type === 'boss') return false;
    const { x, y } = role.node;
    return Math.hypot(x - hero.node.x, DEPTH * (y - hero.node.y)) > FAR;
  }
}
