// Gives a fighter who is no figure another look: each skin is a clip of its own.
import { Utils } from '../../../core/Utils';
import type { Need } from '../../../engine/component';
import type { ClipPlayer } from '../../../engine/widgets/ClipPlayer';
import { RoleComponent } from '../RoleComponent';

declare module '../../../engine/names' {
  interface Classes {
    /** Of whoever adds skins. */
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
