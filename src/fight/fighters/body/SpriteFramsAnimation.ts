// Plays the clips of roles without a figure: effects, magic units, barriers. Handles the same messages as
// `AnimationComponent`.
import { Utils } from '../../../core/Utils';
import type { Need } from '../../../engine/component';
import type { ClipPlayer } from '../../../engine/widgets/ClipPlayer';
import type { AnimationOptions } from '../messages';
import { RoleComponent } from '../RoleComponent';
import { speedOf } from './animationSpeed';

export class SpriteFramsAnimation extends RoleComponent {
  animation!: Need<ClipPlayer>;

  protected override onInitRole(): void {
    // Clears a pause left by `ON_PAUSE`, since `playAnimation` doesn't reset it.
    this.animation.paused = false;
    this.animation.events.on('END', this.onEnd, this);
  }

  protected override registMessage(): void {
    this.onMessage('PLAY_ANIMATION', this.playAnimation);
    this.onMessage('ON_PAUSE', this.onPause);
    this.onMessage('ON_RESUME', this.onResume);
  }

  /** Plays the first clip by default. */
  private playAnimation(wanted?: string, options: AnimationOptions = {}): void {
    const { animation } = this;
    // An empty name counts as none: the player's `first` clip comes next, then the first key of
    // `clips`.
    const name = wanted || animation.first || Object.keys(animation.clips)[0] || '';
    animation.stop();
    // An unknown name leaves the old clip stopped and starts nothing. The clip's own length sets
    // the rate: 0.6 long with a `duration` of 0.3 gives speed 2, with a `maxTime` of 1 it stays at
    // 1.
    if (name in animation.clips) animation.play(name, { speed: speedOf(animation.lengthOf(name), options) });
  }

  private onEnd(name: string): void {
    // In a role with a `StateComponent`, this message ends the current state.
    this.emitMessage('ON_ANIM_FINISHED', name);
  }

  private onPause(): void {
    this.animation.paused = true;
  }

  private onResume(): void {
    this.animation.paused = false;
  }

  /** Called by events of clips. */
  playSound(key: string): void {
    Utils.getRootModel('AudioMgr')?.playEffect(key);
  }
}
