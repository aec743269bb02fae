// The mark on the ground that a role shows before it strikes: one at a time.
import { GlobalEvent } from '../../core/GlobalEvent';
import type { Component } from '../../engine/component';
import type { Point } from '../../engine/node';
import type { Role } from './Role';

/** A range tip, as its owner knows it. */
export interface OwnedTip extends Component {
  tipId: string;
  remove(): void;
}

export class HeldRangeTip {
  private tip: OwnedTip | undefined;
  private wanted: string | undefined;

  constructor(private readonly owner: Role) {}

  add(tipId: string, dir: Point): void {
    this.want(tipId);
    GlobalEvent.emit('NEW_RANGE_TIP', { tipId, launcher: this.owner, dir });
  }

  /** One that comes too late goes again at once. */
  set(tip: OwnedTip): void {
    if (tip.tipId !== this.wanted) {
      tip.remove();
      return;
    }
    this.tip?.remove();
    this.tip = tip;
  }

  /** From the moment in which it was asked for. */
  get isHeld(): boolean {
    return this.wanted !== undefined;
  }

  private want(tipId: string | undefined): void {
    if (tipId === this.wanted) return;
    this.wanted = tipId;
    this.owner.emitMessage('ON_RANGE_TIP_CHANGED');
  }

  show(): void {
    if (this.tip) this.tip.node.active = true;
  }

  hide(): void {
    if (this.tip) this.tip.node.active = false;
  }

  remove(): void {
    this.want(undefined);
    const { tip } = this;
    this.tip = undefined;
    tip?.remove();
  }
}
