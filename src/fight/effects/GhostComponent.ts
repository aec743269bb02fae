// Leaves afterimages behind a fast fighter. Subclasses provide the picture; this one leaves none.
import { Define } from '../../core/Define';
import type { Character } from '../fighters/Character';
import { RoleComponent } from '../fighters/RoleComponent';
import type { GhostRequest } from '../types';

export class GhostComponent extends RoleComponent<Character> {
  private isRunning = false;
  /** Seconds until the next afterimage. */
  private interval = 0;
  /** Number of active requests; the trail ends with the last one. */
  private ghostSwitchCount = 0;

  protected getGhostTexture(): GhostRequest['texture'] | undefined {
    return undefined;
  }

  protected override registMessage(): void {
    this.onMessage('START_GHOST', this.onStartGhost);
    this.onMessage('END_GHOST', this.onEndGhost);
    this.onMessage('ON_DEAD', this.stop);
  }

  private onStartGhost(): void {
    this.ghostSwitchCount++;
    if (this.ghostSwitchCount <= 0) return;
    this.newGhost();
    this.isRunning = true;
    this.interval = Define.GHOST_INTERVAL;
  }

  private onEndGhost(): void {
    this.ghostSwitchCount--;
    if (this.ghostSwitchCount <= 0) this.stop();
  }

  private stop(): void {
    this.isRunning = false;
  }

  protected override _update(dt: number): void {
    if (!this.isRunning || this.role.isPause) return;
    this.interval -= dt;
    if (this.interval > 0) return;
    this.newGhost();
    this.interval += Define.GHOST_INTERVAL;
  }

  private newGhost(): void {
    const texture = this.getGhostTexture();
    if (texture) this.emit('NEW_GHOST', { texture, target: this.role });
  }
}
