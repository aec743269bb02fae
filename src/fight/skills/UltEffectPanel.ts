// What lies behind the cut-in and hides the room. It stands where the camera stands.
import { BaseModule } from '../../core/BaseModule';
import type { Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import { DESIGN_WIDTH, screen } from '../../engine/screen';
import type { ClipPlayer } from '../../engine/widgets/ClipPlayer';

export class UltEffectPanel extends BaseModule {
  animation!: Need<ClipPlayer>;
  /** Turned to the hero's side; in the middle of what is seen. */
  spriteNode!: Need<Node>;
  animationName = '';

  show(x: number, facing = 1): void {
    this.node.active = true;
    this.node.x = x;
    this.spriteNode.x = DESIGN_WIDTH / 2;
    this.spriteNode.y = screen.height / 2;
    this.spriteNode.scaleX = facing;
    this.animation.play(this.animationName);
    this.on('BATTLE_CAMERA_MOVED', this.follow);
  }

  hide(): void {
    this.node.active = false;
    this.off('BATTLE_CAMERA_MOVED', this.follow);
  }

  private follow(x: number): void {
    this.node.x = x;
  }
}
