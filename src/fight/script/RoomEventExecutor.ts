// Verbs that all scripts of rooms and triggers can use. Each method is a verb; parameters are texts.
import { BaseModule } from '../../core/BaseModule';
import { Define } from '../../core/Define';
import { GlobalEvent } from '../../core/GlobalEvent';
import { parseFloatParams, parseIntParams } from '../../core/helpers/values';
import { Utils } from '../../core/Utils';
import type { BattleMgr } from '../run/BattleMgr';

/**
 * Most verbs turn their texts into numbers and send an event, so the work is done by whoever
 * listens. delayExeFunc finds verbs by method name, so renaming a method breaks the scripts that
 * use it. A pending call holds a lock until it has run.
 */
export class RoomEventExecutor extends BaseModule {
  /** Number of pending calls. The room doesn't end before they are done. */
  exeLock = 0;

  private get BattleMgr(): BattleMgr {
    // Requires the manager on the same node; the verbs that use it don't check for it.
    return this.node.get('BattleMgr')!;
  }

  // Locks that keep the room from ending

  addLock(): void {
    // Each call needs exactly one releaseLock, or the count never gets back to 0.
    this.exeLock++;
  }

  releaseLock(): void {
    this.exeLock--;
    // With two pending calls, only the second release sends the event.
    if (this.isExeOver()) this.emit('ROOM_EVENT_EXECUTOR_LOCK_OVER');
  }

  isExeOver(): boolean {
    return this.exeLock <= 0;
  }

  /** Calls another verb after some seconds of battle time. */
  delayExeFunc(seconds: string, verb: string, ...params: string[]): void {
    // An unknown verb is dropped before a lock is taken, so a typing error in a script can't block
    // the room.
    const method = (this as unknown as Record<string, unknown>)[verb];
    if (typeof method !== 'function') return;
    this.addLock();
    // A new function each time, because a timer with the same handler would replace the first.
    const call = () => method.apply(this, params);
    // The lock is released when the timer is over, after the verb has run. If that verb is itself
    // delayed, it takes its own lock first: the count goes 1, 2, 1 and the room doesn't end in
    // between.
    this.BattleMgr.startTimer(call, parseFloatParams(seconds) ?? 0, this, 1, [], this.releaseLock);
  }

  /** An x of 0 or less is replaced by the hero's x. */
  addTrigger(triggerId: string, x?: string | number, y?: string | number, ...params: string[]): void {
    const rooms = this.BattleMgr.getRoomMgr();
    const given = parseFloatParams(x) ?? 0;
    // A missing x must be told apart from "0": without x the trigger stands at 0, with "0" or "-5"
    // at the hero, with "350" at 350.
    const isGiven = parseFloatParams(x) !== undefined;
    const position = {
      x: isGiven && given <= 0 ? (rooms?.getHeroPosX() ?? 0) : given,
      y: parseFloatParams(y) ?? 0,
    };
    const randomSeed = rooms?.randomSeed ?? 0;
    this.emit('NEW_TRIGGER', { triggerId, position, params, randomSeed, target: this });
  }

  addSpecialEventTrigger(eventId: string, triggerId: string, x?: string, y?: string): void {
    // This test includes a random draw, so another call may give another result. If it fails, no
    // trigger appears at all.
    if (Utils.fieldMgr('SpecialEventMgr')?.canStartSpeicalEvent(eventId)) this.addTrigger(triggerId, x, y);
  }

  playSound(name: string): void {
    Utils.getRootModel('AudioMgr')?.playEffect(name);
  }

  playBgm(name: string): void {
    Utils.getRootModel('AudioMgr')?.playBGM(name);
  }

  stopBgm(): void {
    Utils.getRootModel('AudioMgr')?.stopBGM();
  }

  showUiTip(id: string): void {
    // One below the panels, so that they cover the tip.
    const zIndex = Define.UI_PANEL_ZINDEX - 1;
    this.emit('NEW_BATTLE_EFFECT', { roleId: id, templateId: id, position: { x: 0, y: 0 }, zIndex });
  }

  showGoTip(): void {
    this.emit('SHOW_GO_TIP');
  }

  hideGoTip(): void {
    this.emit('HIDE_GO_TIP');
  }

  startDialog(dialogId: string): void {
    this.emit('START_BATTLE_DIALOG', dialogId);
  }

  startRoomTco(rarePermille?: string): void {
    // The number is the second parameter of the event, so the first is passed as undefined.
    // Without a text the number stays undefined too, not 0.
    this.emit('START_ROOM_TCO', undefined, parseIntParams(rarePermille));
  }

  moveCameraBy(offsetX?: string, seconds?: string): void {
    this.emit('MOVE_CAMERA_BY', { offsetX: parseFloatParams(offsetX) ?? 0, time: parseFloatParams(seconds) ?? 0 });
  }

  moveCameraTo(x?: string, seconds?: string): void {
    this.emit('MOVE_CAMERA_TO', { x: parseFloatParams(x) ?? 0, time: parseFloatParams(seconds) ?? 0 });
  }

  moveCameraBack(seconds?: string): void {
    this.emit('MOVE_CAMERA_BACK', parseFloatParams(seconds) ?? 0);
  }

  enableCameraFollow(): void {
    this.emit('CAMERA_START_FOLLOW');
  }

  disableCameraFollow(): void {
    this.emit('CAMERA_STOP_FOLLOW');
  }

  enableCtrl(): void {
    this.emit('ENABLE_CTRL');
  }

  disableCtrl(): void {
    this.emit('DISABLE_CTRL');
  }

  moveHeroTo(x?: string, y?: string): void {
    // A missing x becomes 0, but a missing y is passed on as undefined.
    this.BattleMgr.getHero()?.moveToPosition(parseFloatParams(x) ?? 0, parseFloatParams(y));
  }

  enableEnemyAi(): void {
    this.emit('RESUME_ENEMY_AI');
  }

  disableEnemyAi(): void {
    this.emit('PAUSE_ENEMY_AI');
  }

  setCharacterRange(...bounds: string[]): void {
    // Missing bounds stay undefined instead of becoming 0: "0" and "750" set only the two x
    // values.
    const [minX, maxX, minY, maxY] = bounds.map((bound) => parseFloatParams(bound));
    this.emit('SET_CHARACTER_RANGE', minX, maxX, minY, maxY);
  }

  resetCharacterRange(): void {
    this.emit('RESET_CHARACTER_RANGE');
  }

  changeAIParam(name: string, value: string): void {
    this.emit('AI_PARAM_CHANGE', name, value);
  }

  dispatchEvent(name?: string, ...params: string[]): void {
    // Goes to the global bus, where "event;NAME" conditions and waitForEvent listen, so one script
    // can set off another.
    if (name !== undefined) GlobalEvent.emitText(name, ...params);
  }
}
