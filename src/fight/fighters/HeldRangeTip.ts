// The telegraph of a role; one at a time.
import { GlobalEvent } from '../../core/GlobalEvent';
import type { Component } from '../../engine/component';
import type { Point } from '../../engine/node';
import type { Role } from './Role';

/** The part of `RangeTip` that its owner needs. */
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

  /** Removes a telegraph that loaded too late. */
  set(tip: OwnedTip): void {
    if (tip.tipId !== this.wanted) {
      tip.remove();
      return;
    }
    this.tip?.remove();
    this.tip = tip;
  }

  /** True as soon as a telegraph is requested, before it has loaded. */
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
