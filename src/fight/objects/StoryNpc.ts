// Character in a story, controlled by the script. Takes no part in the fight.
import { Role } from '../fighters/Role';
import { RoleComponent } from '../fighters/RoleComponent';

export class StoryNpc extends Role {
  private callback: (() => void) | undefined;
  private currAnim = '';

  /** It is part of the script's prefab, so `init` is never called. */
  override onLoad(): void {
    for (const component of this.node.getAll(RoleComponent)) component.initRole(this);
    this.onMessage('ON_ANIM_FINISHED', this.onAnimFinished);
  }

  /** `callback` is called at each end of this animation. */
  playAnimation(name: string, callback?: () => void): void {
    this.callback = callback;
    this.currAnim = name;
    this.emitMessage('PLAY_ANIMATION', name);
  }

  private onAnimFinished(name: string): void {
    if (name === this.currAnim) this.callback?.();
  }
}
