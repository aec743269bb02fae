// Somebody in a story: turns and plays what the script says, and takes no part in the fight.
import { Role } from '../fighters/Role';
import { RoleComponent } from '../fighters/RoleComponent';

export class StoryNpc extends Role {
  private callback: (() => void) | undefined;
  private currAnim = '';

  /** The script finds it in its prefab: nobody initialises it. */
  override onLoad(): void {
    for (const component of this.node.getAll(RoleComponent)) component.initRole(this);
    this.onMessage('ON_ANIM_FINISHED', this.onAnimFinished);
  }

  /** The callback comes at each end of this motion. */
  playAnimation(name: string, callback?: () => void): void {
    this.callback = callback;
    this.currAnim = name;
    this.emitMessage('PLAY_ANIMATION', name);
  }

  private onAnimFinished(name: string): void {
    if (name === this.currAnim) this.callback?.();
  }
}
