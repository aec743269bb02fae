// One afterimage: stays in place and fades out.
import { BaseModule } from '../../core/BaseModule';
import { Define } from '../../core/Define';
import type { Need } from '../../engine/component';
import { tween } from '../../engine/tween';
import type { Afterimage } from '../../engine/visuals/Figure';
import type { GhostRequest } from '../types';

export class Ghost extends BaseModule {
  sprite!: Need<Afterimage>;
  prefab = '';

  init({ bundle, look }: GhostRequest['texture'], { node, rootNode, spriteNode }: GhostRequest['target']): void {
    this.sprite.bundle = bundle;
    this.sprite.look = look;
    this.node.x = node.x;
    this.node.y = node.y;
    // The ghost is a single node, so it takes the product of both scales: root 1.5 and sprite -1
    // give -1.5, which keeps a mirrored fighter mirrored.
    this.node.scaleX = rootNode.scaleX * spriteNode.scaleX;
    this.node.scaleY = rootNode.scaleY * spriteNode.scaleY;
    // One below the fighter, so that it is drawn behind.
    this.node.zIndex = node.zIndex - 1;
    // A reused node still has opacity 0 from its last fade.
    this.node.opacity = Define.GHOST_START_OPACITY;
    tween(this.node)
      .to(Define.GHOST_FADE_OUT_TIME, { opacity: 0 })
      .call(() => this.emit('GHOST_OVER', this))
      .start();
  }

  /**
   * Nothing to place here, because `GhostMgr` calls `init` after adding the ghost.
   */
  onAddToRoom(): void {}
}
