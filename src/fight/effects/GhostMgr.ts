// Shows the afterimages of fast fighters.
import { ObjPool } from '../pools/ObjPool';
import type { GhostRequest } from '../types';

const GHOST = 'Ghost';

export class GhostMgr extends ObjPool {
  protected override readonly kind = 'character';

  override onLoad(): void {
    this.on('NEW_GHOST', this.addGhost);
    this.on('GHOST_OVER', ({ node }) => this.removeObj(GHOST, node));
  }

  private addGhost({ texture, target }: GhostRequest): void {
    this.getObj(GHOST, (node) => {
      const ghost = node.get(GHOST)!;
      ghost.prefab = GHOST;
      this.emit('ADD_ROLE_TO_ROOM', ghost);
      // Reads the fighter's position only now. If the node had to be loaded first, the ghost
      // appears where the fighter is at that moment, with the picture from the request.
      ghost.init(texture, target);
    });
  }
}
