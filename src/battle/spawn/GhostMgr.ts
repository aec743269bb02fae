// Leaves afterimages behind whoever is fast.
import type { GhostRequest } from '../types';
import { ObjPool } from './ObjPool';
import type { Spawned } from './SpawnMgr';

const GHOST = 'Ghost';

interface Ghost extends Spawned {
  init(texture: GhostRequest['texture'], target: GhostRequest['target']): void;
}

export class GhostMgr extends ObjPool {
  protected override readonly kind = 'character';

  override onLoad(): void {
    this.on('NEW_GHOST', this.addGhost);
    // Has to name the same pool key as `getObj` below, so that a finished ghost returns to where
    // it was taken from.
    this.on('GHOST_OVER', ({ node }) => this.removeObj(GHOST, node));
  }

  private addGhost({ texture, target }: GhostRequest): void {
    this.getObj(GHOST, (node) => {
      const ghost = node.get(GHOST) as Ghost;
      ghost.prefab = GHOST;
      // Sent before `init`, so the ghost is already offered to the room when it gets its texture
      // and target.
      this.emit('ADD_ROLE_TO_ROOM', ghost);
      ghost.init(texture, target);
    });
  }
}
