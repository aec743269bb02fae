// The hero's slide, a short dash out of danger. It costs energy, which refills almost at once.
import { Define } from '../../../core/Define';
import { CharacterState } from '../../../core/GameEnum';
import type { Point } from '../../../engine/node';
import { RoleComponent } from '../RoleComponent';
import type { Hero } from './Hero';

export class HeroSlideComponent extends RoleComponent<Hero> {
  protected override registMessage(): void {
    this.onMessage('TRY_TO_SLIDE', this.tryToSlide);
    this.onMessage('ON_SLIDE_START', this.onSlideStart);
    this.onMessage('ON_STATE_CHANGED', this.onStateChanged);
  }

  protected override _update(dt: number): void {
    const { role } = this;
    const missing = Define.HERO_SLIDE_ENERGY_MAX - role.slideEnergy;
    if (missing > 0) role.slideEnergy += Math.min(missing, dt * role.getProperty('slideIncreaseSpeed'));
  }

  private tryToSlide(dir: Point): void {
    const { role } = this;
    const cost = Define.HERO_SLIDE_COST_ENERGY - role.getProperty('slideReduceCost');
    if (!role.canChangeState(CharacterState.SLIDE) || role.slideEnergy < cost) return;
    role.slideEnergy -= cost;
    role.slide(dir.x || dir.y ? dir : role.getDir());
  }

  private onSlideStart(): void {
    this.role.startGhost();
    this.role.stopRepel();
  }

  /** Also called when the slide is interrupted. */
  private onStateChanged(old: CharacterState | undefined): void {
    if (old !== CharacterState.SLIDE) return;
    this.role.endGhost();
    this.role.setBaseProperty('throughBarrier', 0);
    // A skill may have interrupted the slide inside a column.
    this.role.checkBarrierCollided();
    this.emit('HERO_SLIDE_OVER');
  }
}
