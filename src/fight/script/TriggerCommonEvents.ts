// Verbs for bounds, camera and hero. Those that begin with `_t` are relative to the trigger's position.
import { parseFloatParams } from '../../core/helpers/values';
import { Utils } from '../../core/Utils';
import { TriggerEventsExecutor } from './TriggerEventsExecutor';

export class TriggerCommonEvents extends TriggerEventsExecutor {
  _tAddTrigger(triggerId: string, ...params: string[]): void {
    const { randomSeed = 0, target, logicPosY = 0 } = this.launcher ?? {};
    const position = { x: this.node.x, y: logicPosY };
    this.emit('NEW_TRIGGER', { triggerId, position, params, randomSeed, ...(target && { target }) });
  }

  /** An omitted bound is that of the room. */
  _tSetCharacterRange(left?: string, right?: string): void {
    this.emit('SET_CHARACTER_RANGE', this.fromHere(left), this.fromHere(right));
  }

  _tMoveCameraTo(x?: string, seconds?: string): void {
    this.emit('MOVE_CAMERA_TO', { x: this.fromHere(x) ?? this.node.x, time: parseFloatParams(seconds) ?? 0 });
  }

  /** `y` is relative to the trigger's node, in node coordinates. */
  _tMoveHeroTo(x?: string, y?: string): void {
    const height = parseFloatParams(y);
    const hero = Utils.fieldMgr('BattleMgr')?.getHero();
    hero?.moveToPosition?.(this.fromHere(x) ?? this.node.x, height === undefined ? undefined : height + this.node.y);
  }

  private fromHere(offset: string | undefined): number | undefined {
    const value = parseFloatParams(offset);
    return value === undefined ? undefined : value + this.node.x;
  }
}
