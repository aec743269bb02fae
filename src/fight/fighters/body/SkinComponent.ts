// Changes a fighter's figure. Skins have the name of their figure; an unknown one changes nothing.
import { BundleName } from '../../../core/GameEnum';
import { load } from '../../../engine/bundles';
import type { Need } from '../../../engine/component';
import type { Figure } from '../../../engine/visuals/Figure';
import { RoleComponent } from '../RoleComponent';

export class SkinComponent extends RoleComponent {
  armatureDisplay!: Need<Figure>;

  protected override registMessage(): void {
    this.onMessage('CHANGE_SKIN', this.changeSkin);
  }

  private changeSkin(skinId: string, done: () => void): void {
    // The picture of the role changes only inside this callback, so until the load ends the old
    // figure stays.
    load(this, BundleName.CHARACTER, `figures/${skinId}`, 'figure', (_, figure) => {
      if (figure) {
        this.armatureDisplay.data = figure;
        this.emitMessage('ON_SKIN_ARMATURE_CHANGED');
        this.armatureDisplay.timeScale = 1;
        // `StateComponent` ends or restarts the current animation on this message and
        // `WeaponChangeComponent` attaches the weapon again, so the new figure must already be
        // set.
        this.emitMessage('ON_SKIN_CHANGED');
      }
      // Outside the condition, so the caller is also told when no figure arrived.
      done();
    });
  }
}
