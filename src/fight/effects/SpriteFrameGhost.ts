// Afterimages of a fighter that is a sprite: copies of its current picture.
import { BundleName } from '../../core/GameEnum';
import { lookOf } from '../../engine/figure/FigurePlayer';
import { Sprite } from '../../engine/visuals/Sprite';
import type { GhostRequest } from '../types';
import { GhostComponent } from './GhostComponent';

export class SpriteFrameGhost extends GhostComponent {
  protected override getGhostTexture(): GhostRequest['texture'] | undefined {
    const picture = this.role.spriteNode.get(Sprite)?.picture;
    return picture && { bundle: BundleName.CHARACTER, look: lookOf(picture.name) };
  }
}
