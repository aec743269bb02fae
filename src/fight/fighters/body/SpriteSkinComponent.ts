import type { Need } from '../../../engine/component';
import type { ClipPlayer } from '../../../engine/widgets/ClipPlayer';
import { RoleComponent } from '../RoleComponent';

export class SpriteSkinComponent extends RoleComponent {
  anim!: Need<ClipPlayer>;

  protected override registMessage(): void {
    this.onMessage('CHANGE_SKIN', this.changeSkin);
  }

  private changeSkin(_skinId: string, done: () => void): void {
    done();
  }
}
