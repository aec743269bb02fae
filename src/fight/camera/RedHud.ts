// Flashes the edges of the screen red when the hero takes heavy damage.
import { BaseModule } from '../../core/BaseModule';
import type { Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { ClipPlayer } from '../../engine/widgets/ClipPlayer';

export class RedHud extends BaseModule {
  flash!: Need<Node>;
  player!: Need<ClipPlayer>;

  override onLoad(): void {
    this.flash.active = false;
    this.player.events.on('END', this.hide, this);
    this.on('SHOW_RED_HUD', this.show);
  }

  private show(): void {
    this.flash.active = true;
    this.player.play();
  }

  private hide(): void {
    this.flash.active = false;
  }
}
