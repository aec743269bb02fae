// Debug switches: slow motion, visible attack ranges and barriers. They stay set for the next battle.
import { Define } from '../../core/Define';
import { GlobalEvent } from '../../core/GlobalEvent';
import { Component, type Need } from '../../engine/component';
import type { Toggle } from '../../engine/widgets/Toggle';

/**
 * Connects three toggles to static flags in Define. The toggles take their state from the flags
 * when the panel loads, and each handler writes its flag back. Slow motion and barriers also send
 * an event, and the flag is set first so that listeners read the new value. The attack range flag
 * is set without an event.
 */
export class BattleDebugSwitchPanel extends Component {
  debugSlowlyAction!: Need<Toggle>;
  debugAttackRange!: Need<Toggle>;
  debugBarrier!: Need<Toggle>;

  override onLoad(): void {
    this.initDebugToggle();
  }

  private initDebugToggle(): void {
    this.debugSlowlyAction.checked = Define.DEBUG_SLOWLY_ACTION;
    this.debugAttackRange.checked = Define.DEBUG_ATTACK_RANGE;
    this.debugBarrier.checked = Define.DEBUG_BARRIER_COLLIDER;
  }

  onSetDebugSlowlyAction(on: boolean): void {
    Define.DEBUG_SLOWLY_ACTION = on;
    GlobalEvent.emit('DEBUG_SLOWLY_ACTION_CHANGED');
  }

  onSetDebugAttackRange(on: boolean): void {
    Define.DEBUG_ATTACK_RANGE = on;
  }

  onSetDebugBarrier(on: boolean): void {
    Define.DEBUG_BARRIER_COLLIDER = on;
    GlobalEvent.emit('DEBUG_BARRIER_COLLIDER_CHANGED');
  }
}
