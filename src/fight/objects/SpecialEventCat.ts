// The cat that brings an offer: comes, waits and leaves.
import { Role } from '../fighters/Role';
import type { RoleRecord } from '../types';

/**
 * Plays the visit of a cat as a chain of animations, each step started by the end of the one
 * before. Coming in leads to idling, and the end of the leaving animation, which `goAway` starts,
 * removes the cat.
 */
export class SpecialEventCat extends Role {
  comeInAnim = '';
  idleAnim = '';
  goAwayAnim = '';
  private goAwayCallback: (() => void) | undefined;

  override getRoleType(): string {
    return 'CAT';
  }

  override init(record: RoleRecord & { callback?: () => void }): void {
    super.init(record);
    this.goAwayCallback = record.callback;
    this.onMessage('ON_ANIM_FINISHED', this.onAnimFinished);
  }

  override onAddToRoom(): void {
    // Without an entrance, no finished animation would lead to idling, so it starts here.
    if (this.comeInAnim) this.emitMessage('PLAY_ANIMATION', this.comeInAnim);
    else this.idle();
  }

  private idle(): void {
    this.emitMessage('PLAY_ANIMATION', this.idleAnim);
  }

  goAway(): void {
    this.emitMessage('PLAY_ANIMATION', this.goAwayAnim);
  }

  private onAnimFinished(name: string): void {
    if (name === this.comeInAnim) this.idle();
    else if (name === this.goAwayAnim) this.removeSelf();
  }

  override removeSelf(): void {
    if (!this.isInited) return;
    super.removeSelf();
    // Runs after the role's own removal, but before the node is destroyed.
    this.goAwayCallback?.();
    this.node.destroy();
  }
}
