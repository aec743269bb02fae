// Plays a fighter's animations and reports their end. Frame events go to `animationEvent`.
import { callByText } from '../../../engine/callByText';
import type { Need } from '../../../engine/component';
import { log } from '../../../engine/log';
import type { Figure } from '../../../engine/visuals/Figure';
import type { Character } from '../Character';
import type { CharacterAnimEvent } from '../CharacterAnimEvent';
import type { AnimationOptions } from '../messages';
import { RoleComponent } from '../RoleComponent';
import { speedOf } from './animationSpeed';

/** Seconds after its expected end when an animation counts as ended, in case the end isn't reported. */
const GRACE = 0.5;

export class AnimationComponent extends RoleComponent<Character> {
  armatureDisplay!: Need<Figure>;
  animationEvent: CharacterAnimEvent | undefined;
  /** Seconds until the current animation must have ended; infinite for loops. */
  private timeLeft = Number.POSITIVE_INFINITY;

  protected override onInitRole(): void {
    this.animationEvent?.init(this.role);
    this.onResume();
    this.listen();
  }

  protected override registMessage(): void {
    this.onMessage('PLAY_ANIMATION', this.playAnimation);
    this.onMessage('ON_PAUSE', this.onPause);
    this.onMessage('ON_RESUME', this.onResume);
    this.onMessage('ON_SKIN_ARMATURE_CHANGED', this.listen);
  }

  private listen(): void {
    const { events } = this.armatureDisplay;
    events.on('EVENT', this.frameEventHandler, this);
    events.on('END', this.onEnd, this);
  }

  private playAnimation(name = '', options: AnimationOptions = {}): void {
    const figure = this.armatureDisplay;
    const motion = figure.data?.motions[name];
    if (!motion) {
      log.error('No animation!', this.role.roleId, name);
      this.emitMessage('ON_ANIM_FINISHED', name);
      return;
    }
    // The previous animation may have been interrupted before its `endGhost` event.
    this.animationEvent?.endGhost();
    const speed = speedOf(motion.length, options);
    figure.play(name, { speed, ...(options.fadeInTime && { fade: options.fadeInTime }) });
    this.timeLeft = motion.plays === 0 ? Number.POSITIVE_INFINITY : motion.length / Math.abs(speed) + GRACE;
  }

  private onEnd(name: string, over: boolean): void {
    if (over) this.finish(name);
  }

  private finish(name: string): void {
    this.timeLeft = Number.POSITIVE_INFINITY;
    this.emitMessage('ON_ANIM_FINISHED', name);
  }

  protected override _update(dt: number): void {
    if (this.role.isPause) return;
    this.timeLeft -= dt;
    if (this.timeLeft <= 0) this.finish(this.armatureDisplay.current);
  }

  protected frameEventHandler(text: string): void {
    callByText(text, this.animationEvent);
  }

  private onPause(): void {
    this.armatureDisplay.timeScale = 0;
  }

  private onResume(): void {
    this.armatureDisplay.timeScale = 1;
  }
}
