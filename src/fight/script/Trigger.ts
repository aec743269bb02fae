// Waits at a point of the room until one of its conditions holds, then runs the events of its table row. A blocking
// trigger keeps the room from ending until it is over.
import { BaseModule } from '../../core/BaseModule';
import { Define } from '../../core/Define';
import { Utils } from '../../core/Utils';
import type { Component } from '../../engine/component';
import { attempt, log } from '../../engine/log';
import type { Figure } from '../../engine/visuals/Figure';
import type { ClipPlayer } from '../../engine/widgets/ClipPlayer';
import { zIndexAt } from '../camera/drawOrder';
import type { Character } from '../fighters/Character';
import type { RoomObject, SpawnRecord, TriggerRequest } from '../types';
import { addCondition } from './conditions';
import { parsePlainEvents, type ScriptEntry, type ScriptParam } from './eventList';
import type { TriggerCondition } from './TriggerCondition';
import { TriggerEventsExecutor } from './TriggerEventsExecutor';

const ENDLESS = 99;

export type VerbOwner = Component & Record<string, unknown>;

export class Trigger extends BaseModule implements RoomObject {
  // Clip or figure that shows it, if any; set by the prefab

  animation: ClipPlayer | undefined;
  DBanimation: Figure | undefined;

  triggerId = '';
  prefab = '';
  config: NonNullable<TriggerRequest['config']> = { prefab: '' };
  target: Component | undefined;
  params: readonly string[] = [];
  randomSeed = 0;
  events: ScriptEntry[] = [];
  /** True after it has fired, until a condition rearms it. */
  isTriggered = false;
  /** It never fires again. */
  isTriggerOver = false;
  triggerCount = 0;
  /** Living enemies that it has spawned. */
  spawnCount = 0;
  conditionList: TriggerCondition[] = [];
  eventsExecutorList: Component[] = [];
  private dynamicId = 0;
  private depth = 0;

  override onLoad(): void {
    this.animation?.events.on('END', this.onAnimationFinished, this);
    this.DBanimation?.events.on('END', this.onDBAnimFinished, this);
  }

  init(request: TriggerRequest): void {
    this.dynamicId = request.dynamicId ?? 0;
    this.triggerId = request.triggerId ?? '';
    this.prefab = request.prefab ?? '';
    this.config = request.config ?? { prefab: this.prefab };
    this.target = request.target;
    this.params = request.params ?? [];
    this.randomSeed = request.randomSeed ?? 0;
    const own = this.node.getAll(TriggerEventsExecutor);
    for (const executor of own) executor.init(this);
    const ofRoom = Utils.fieldMgr('RoomEventExecutor');
    this.eventsExecutorList = ofRoom ? [...own, ofRoom] : own;
    this.events = this.parseEvents();
    this.isTriggered = false;
    this.isTriggerOver = false;
    this.node.x = request.position.x;
    this.logicPosY = request.position.y;
    this.triggerCount = 0;
    this.spawnCount = 0;
    this.initConditionList();
    if (!this.node.valid) return;
    this.updateZIndex();
    this.registEvents();
    this.play(this.config.inAnim || this.config.idleAnim);
  }

  protected parseEvents(): ScriptEntry[] {
    return parsePlainEvents(this.config.events, this);
  }

  /** A condition that already holds fires at once. */
  private initConditionList(): void {
    for (const condition of this.conditionList) condition.destroy();
    this.conditionList = [];
    for (const entry of (this.config.conditions ?? '').split('|')) {
      const condition = addCondition(this, entry.split(';'));
      if (condition) this.conditionList.push(condition);
    }
  }

  protected registEvents(): void {
    this.on('CURR_ROOM_CHANGED', this.removeSelf);
    this.on('ENEMY_HP_OVER', this.onEnemyHpOver);
    this.on('ON_ADD_ENEMY', this.onAddEnemy);
  }

  getId(): number {
    return this.dynamicId;
  }

  /** Depth on the field; the node's own y is half of it. */
  get logicPosY(): number {
    return this.depth;
  }

  set logicPosY(y: number) {
    this.depth = y;
    this.node.y = y * Define.Y_SCALE;
  }

  onAddToRoom(): void {}

  updateZIndex(): void {
    this.node.zIndex = zIndexAt(this.node.y);
  }

  onTriggered(): void {
    if (this.isTriggerCountOver() || this.isTriggered || this.isRoomLeft) return;
    this.isTriggered = true;
    this.triggerCount++;
    this.applyTriggerEvents();
    const most = this.config.repeatTimes || 1;
    if (most < ENDLESS && this.triggerCount >= most) this.onTriggerCountOver();
  }

  /** Doesn't fire while the hero leaves the room: a dialog would open under the mask that covers the screen then. */
  private get isRoomLeft(): boolean {
    return Utils.fieldMgr('BattleMgr')?.getRoomMgr()?.canGotoNextRoom ?? false;
  }

  onNotTrigger(): void {
    this.isTriggered = false;
  }

  applyTriggerEvents(): void {
    for (const entry of this.events) this.applyEvents(entry);
  }

  applyEvents({ verb, params }: ScriptEntry): void {
    this.callVerb(verb, params, this, this.getEventsExecutor(verb), this.target);
  }

  /** Calls the verb on the first owner that has it. */
  callVerb(verb: string, params: readonly ScriptParam[], ...owners: (Component | undefined)[]): void {
    const owner = owners.find((one) => hasVerb(one, verb)) as VerbOwner | undefined;
    if (!owner) log.error('No trigger func', verb);
    else attempt(() => (owner[verb] as (...args: readonly ScriptParam[]) => void)(...params));
  }

  getEventsExecutor(verb: string): Component | undefined {
    return this.eventsExecutorList.find((executor) => hasVerb(executor, verb));
  }

  /** Verb: starts another trigger here, regardless of its conditions. */
  executeTrigger(triggerId: string, ...params: string[]): void {
    const { randomSeed, target } = this;
    const position = { x: this.node.x, y: this.logicPosY };
    this.emit('EXECUTE_TRIGGER', { triggerId, position, params, randomSeed, ...(target && { target }) });
  }

  private onAddEnemy(_count: number, { spawnTriggerId }: SpawnRecord): void {
    if (spawnTriggerId === this.dynamicId) this.onSpawnEnemyAdded();
  }

  private onEnemyHpOver({ spawnTriggerId }: Character): void {
    if (spawnTriggerId === this.dynamicId) this.onSpawnEnemyRemoved();
  }

  onSpawnEnemyAdded(): void {
    this.spawnCount++;
  }

  onSpawnEnemyRemoved(): void {
    this.spawnCount--;
  }

  /** Waits for the hero to come to it. */
  get isAwaiting(): boolean {
    return !this.isTriggered && !this.isTriggerOver && !!this.config.conditions?.includes('range');
  }

  /** Blocks the room only until the last enemies have faded. */
  get isEnding(): boolean {
    return false;
  }

  isTriggerCountOver(): boolean {
    return !!this.config.notBlockRoom || this.isTriggerOver;
  }

  onTriggerCountOver(): void {
    this.onTriggerOver();
  }

  onTriggerOver(): void {
    this.isTriggerOver = true;
    if (!this.config.notBlockRoom) this.emit('ON_TRIGGER_FINISHED');
    const { removeOnTriggered, removeAnim } = this.config;
    if (this.node.valid && removeOnTriggered && removeAnim && !this.play(removeAnim)) this.removeSelf();
  }

  removeSelf(): void {
    this.offAll();
    this.emit('TRIGGER_OVER', this);
  }

  /** Returns false if it has nothing to play the animation. */
  protected play(name: string | undefined): boolean {
    const body = this.animation ?? this.DBanimation;
    if (!name || !body) return false;
    body.node.active = true;
    return body.play(name);
  }

  onAnimationFinished(name: string): void {
    const { inAnim, idleAnim, removeAnim } = this.config;
    if (name === removeAnim) this.removeSelf();
    else if (name === inAnim) this.play(idleAnim);
  }

  private onDBAnimFinished(name: string, isOver: boolean): void {
    if (isOver) this.onAnimationFinished(name);
  }
}

function hasVerb(owner: Component | undefined, verb: string): boolean {
  return typeof (owner as VerbOwner | undefined)?.[verb] === 'function';
}
