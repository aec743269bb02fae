// Runs the tutorial stage, and reports the player's progress.
import type { GameEvents } from '../../core/events';
import { RoomMgr } from './RoomMgr';

/**
 * Maps an event to the step reported for it. `satisfies` checks the keys against GameEvents but
 * keeps them literal, so that onStageStart can derive the type of its event names from them.
 */
const STEPS = {
  FIRST_GUIDE_START: 'start_move_guide',
  GUIDE_MOVE_COMPLETE: 'complete_move',
  GUIDE_DASH_COMPLETE: 'complete_dash',
  GUIDE_KILL_ENEMY_COMPLETE: 'complete_kill_enemy',
  START_ULT_SKILL_GUIDE: 'start_ulta_skill',
} satisfies Partial<Record<keyof GameEvents, string>>;

export class RoomMgrGuide extends RoomMgr {
  protected override onStageStart(): void {
    super.onStageStart();
    this.report('enter_game');
    for (const [event, step] of Object.entries(STEPS)) this.on(event as keyof typeof STEPS, () => this.report(step));
    // Comes after the registrations, so that a step reached in response to it is already reported.
    this.emit('GUIDE_BATTLE_START');
  }

  private report(step: string): void {
    this.emit('ON_GUIDE_ANALITICS', step);
  }
}
