// Afterimages of a skeletal figure.
import { Figure } from '../../engine/visuals/Figure';
import type { GhostRequest } from '../types';
import { GhostComponent } from './GhostComponent';

export class DragonBoneGhost extends GhostComponent {
  protected override getGhostTexture(): GhostRequest['texture'] | undefined {
    const figure = this.role.spriteNode.get(Figure);
    // Without a figure or its player there is no picture, and `newGhost` skips this afterimage
    // while the trail goes on.
    return figure?.player && { bundle: figure.bundle, look: figure.player.freeze() };
  }
}
