// Skins of fighters without a figure: each skin is a separate clip.
import { Utils } from '../../../core/Utils';
import type { Need } from '../../../engine/component';
import type { ClipPlayer } from '../../../engine/widgets/ClipPlayer';
import { RoleComponent } from '../RoleComponent';

declare module '../../../engine/names' {
  interface Classes {
    /** Optional manager that adds skins. */
    SkinSystemMgr: { getCurrSkinSpine(skinId: string): string };
  }
}

export class SpriteSkinComponent extends RoleComponent {
  anim!: Need<ClipPlayer>;

  protected override registMessage(): void {
    this.onMessage('CHANGE_SKIN', this.changeSkin);
  }

  private changeSkin(skinId: string, done: () => void): void {
    const clip = Utils.getRootModel('SkinSystemMgr')?.getCurrSkinSpine(skinId);
    if (clip) this.anim.play(clip);
    done();
  }
}
