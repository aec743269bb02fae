// Base class of everything on a battlefield: position, side, hit stop, and the messages between its components. For
// message names from tables, use `messages.onText` and `emitText`.
import { BaseModule } from '../../core/BaseModule';
import { Define } from '../../core/Define';
import { GlobalEvent } from '../../core/GlobalEvent';
import { Utils } from '../../core/Utils';
import type { AttackEffectRow } from '../../data/preparedTables';
import type { Component, Need } from '../../engine/component';
import { classOf } from '../../engine/names';
import type { Node, Point } from '../../engine/node';
import { type EventArgs, Signals } from '../../engine/signals';
import { zIndexAt } from '../camera/drawOrder';
import type { BattleMgr } from '../run/BattleMgr';
import type { AttackParams, DamageResult, FieldShape, RoleRecord } from '../types';
import { HeldRangeTip, type OwnedTip } from './HeldRangeTip';
import type { RoleMessages } from './messages';
import { RoleComponent } from './RoleComponent';

type MessageName = keyof RoleMessages & string;

export class Role extends BaseModule {
  /** Carries the model's scale and the effects attached to the body. */
  rootNode!: Need<Node>;
  /** The visible body; mirrored to face left. */
  spriteNode!: Need<Node>;
  /** Table scale at which the figure has its original size. */
  figureScale = 1;

  readonly messages = new Signals<RoleMessages>();
  templateId = '';
  prefab = '';
  roleId = '';
  isInBattle = true;
  /** Seconds of hit stop left. */
  pauseTimer = 0;
  isPause = false;
  /** True from `init` to `removeSelf`. */
  isInited = false;
  /** Direction of skills, if it differs from `dir`. */
  skillDir: Point | undefined;
  /** The role that fired or summoned this one. */
  launcher: Role | undefined;
  BattleMgr: BattleMgr | undefined;

  private readonly rangeTip = new HeldRangeTip(this);
  private facing: Point = Utils.getRightDir();
  private depth = 0;
  private size = 1;
  private readonly seen: Point = { x: Number.NaN, y: Number.NaN };

  /** Per-frame hooks of subclasses, called before the components update. */
  protected _update?(dt: number): void;
  protected _lateUpdate?(dt: number): void;

  init(record: RoleRecord): void {
    this.templateId = record.templateId ?? '';
    this.prefab = record.prefab ?? '';
    this.roleId = record.roleId ?? '';
    this.group = record.group || 'battle';
    this.dir = record.dir ?? Utils.getRightDir();
    this.modelScale = record.scale || 1;
    this.isInBattle = record.isInBattle ?? true;
    this.pauseTimer = 0;
    this.isPause = false;
    this.initDependentModule();
    for (const component of this.node.getAll(RoleComponent)) component.initRole(this);
    this.registEvents();
    this.isInited = true;
  }

  /** Looks up the managers it uses; outside a battle there are none. */
  protected initDependentModule(): void {
    this.BattleMgr = Utils.fieldMgr('BattleMgr');
  }

  protected registEvents(): void {
    this.on('ON_BATTLE_PAUSE', this.onBattlePause);
    this.on('ON_BATTLE_RESUME', this.onBattleResume);
    this.on('READY_TO_TRANSFORM_SCENE', this.removeSelf);
  }

  protected unregistEvents(): void {
    this.cancelAllTimer(this);
    this.messages.offOwner(this);
    this.offAll();
  }

  /** Kind of role; prefix of its events on the bus, as in `ENEMY_OVER`. */
  getRoleType(): string {
    return 'ROLE';
  }

  get roleType(): string {
    return this.getRoleType();
  }

  onMessage<K extends MessageName, O extends object = this>(
    name: K,
    fn: (this: O, ...args: EventArgs<RoleMessages, K>) => void,
    owner?: O,
  ): void {
    if (this.node.valid) this.messages.on(name, fn, owner ?? (this as unknown as O));
  }

  onceMessage<K extends MessageName, O extends object = this>(
    name: K,
    fn: (this: O, ...args: EventArgs<RoleMessages, K>) => void,
    owner?: O,
  ): void {
    if (this.node.valid) this.messages.once(name, fn, owner ?? (this as unknown as O));
  }

  emitMessage<K extends MessageName>(name: K, ...args: EventArgs<RoleMessages, K>): void {
    if (this.node.valid) this.messages.emit(name, ...args);
  }

  addRoleComponent(typeName: string): RoleComponent | undefined {
    const type = classOf(typeName) as (new () => Component) | undefined;
    if (!type) return undefined;
    const component = this.node.add(type, {});
    if (!(component instanceof RoleComponent)) return undefined;
    component.initRole(this);
    return component;
  }

  /** Depth on the field. The node's y is half of it, and roles farther back are drawn behind. */
  get logicPosY(): number {
    return this.depth;
  }

  set logicPosY(y: number) {
    this.depth = y;
    this.node.y = y * Define.Y_SCALE;
    this.updateZIndex();
  }

  getLogicPosition(): Point {
    return { x: this.node.x, y: this.depth };
  }

  setLogicPosition(x: number, y: number): void {
    this.node.x = x;
    this.logicPosY = y;
  }

  getZIndex(): number {
    return zIndexAt(this.node.y);
  }

  updateZIndex(): void {
    this.node.zIndex = this.getZIndex();
  }

  /** Scale from the tables; the body and attack ranges grow with it. */
  get modelScale(): number {
    return this.size;
  }

  set modelScale(scale: number) {
    this.size = scale;
    this.rootNode.scale = scale / this.figureScale;
  }

  get group(): string {
    return this.node.group;
  }

  set group(group: string) {
    this.node.group = group;
  }

  get dir(): Point {
    return this.facing;
  }

  set dir(dir: Point) {
    this.facing = dir;
    const width = Math.abs(this.spriteNode.scaleX);
    this.spriteNode.scaleX = dir.x > 0 ? width : -width;
  }

  get backDir(): Point {
    return this.getBackDir(this.facing);
  }

  getDir(): Point {
    return { ...this.facing };
  }

  getBackDir({ x, y }: Point): Point {
    return { x: -x, y: -y };
  }

  turnBack(): void {
    this.dir = this.backDir;
  }

  getSkillDir(): Point {
    return this.skillDir ?? this.getDir();
  }

  /** First role in the chain of launchers: the hero for everything that her magic units fire. */
  getLauncher(): Role {
    return this.launcher?.valid ? this.launcher.getLauncher() : this;
  }

  addBodyEffect(effect: Role): void {
    this.rootNode.attach(effect.node);
  }

  addHpBarEffect(effect: Role): void {
    this.emitMessage('ADD_HP_BAR_EFFECT', effect);
  }

  get hasRangeTip(): boolean {
    return this.rangeTip.isHeld;
  }

  addRangeTip(tipId: string, dir: Point = this.dir): void {
    this.rangeTip.add(tipId, dir);
  }

  setRangeTip(tip: OwnedTip): void {
    this.rangeTip.set(tip);
  }

  showRangeTip(): void {
    this.rangeTip.show();
  }

  hideRangeTip(): void {
    this.rangeTip.hide();
  }

  removeRangeTip(): void {
    this.rangeTip.remove();
  }

  // Called by attacks; subclasses override these

  canBeTarget(_effectType?: string, _targetType?: string): boolean {
    return true;
  }

  isDead(): boolean {
    return false;
  }

  getProperty(_name: string, fallback = 0): number {
    return fallback;
  }

  /** Applies its buffs to a value of something it has created, such as the burning time of a flame. */
  modify(_name: string, value: number): number {
    return value;
  }

  getBodyShape(): FieldShape | undefined {
    return undefined;
  }

  /** Attacks: `AttackMgr` finds the targets in range. */
  onAttackEffect(effectId: string): void {
    this.emit('ON_ROLE_ATTACK_EFFECT', this, effectId, this.getDir());
    this.emitMessage('ON_ROLE_ATTACK_EFFECT', effectId);
  }

  beAttackEffect(attacker: Role, effectId: string, params: AttackParams): void {
    this.emitMessage('BE_ATTACK_EFFECT', attacker, effectId, params);
  }

  /** Called once per attack, after all targets were hit. */
  onAttackEffectTarget(_row: AttackEffectRow, _params: AttackParams): void {}
  onHitTarget(_target: Role, _result: DamageResult, _params: AttackParams): void {}
  onHitTargetDying(_target: Role): void {}
  onKillTarget(_target: Role): void {}

  // Entering and leaving a room

  onAddToRoom(): void {
    if (this.isInBattle && this.BattleMgr?.isPause) this.onBattlePause();
    this.emitMessage('ON_ADD_TO_ROOM');
  }

  /** Returns the node to its manager. Don't use the role afterwards. */
  removeSelf(): void {
    if (!this.isInited) return;
    this.isInited = false;
    this.unregistEvents();
    this.emitMessage('ON_REMOVE');
    this.sendOver();
  }

  protected sendOver(): void {
    GlobalEvent.emitText(`${this.roleType}_OVER`, this);
  }

  override onDestroy(): void {
    this.isInited = false;
    this.unregistEvents();
    this.messages.clear();
  }

  // Pauses

  onBattlePause(): void {
    this.pause();
  }

  /** Doesn't end a hit stop that is still running. */
  onBattleResume(): void {
    this.onResume();
  }

  pause(): void {
    this.isPause = true;
    this.emitMessage('ON_PAUSE');
  }

  resume(): void {
    this.isPause = false;
    this.emitMessage('ON_RESUME');
  }

  /** Adds to the time left, or replaces it if `reset` is set. */
  pauseForTime(seconds: number, reset = false): void {
    this.pauseTimer = reset ? seconds : this.pauseTimer + seconds;
    if (this.pauseTimer > 0 && !this.isPause) this.pause();
  }

  onResume(): void {
    if (this.pauseTimer <= 0 && this.isPause) this.resume();
  }

  override update(dt: number): void {
    if (!this.isInited || !this.BattleMgr || this.BattleMgr.isPause) return;
    if (this.pauseTimer > 0) {
      this.pauseTimer -= dt;
      if (this.pauseTimer <= 0) this.onResume();
    }
    this._update?.(dt);
    if (this.isInited) this.emitMessage('ON_UPDATE', dt);
  }

  override lateUpdate(dt: number): void {
    if (!this.isInited || !this.BattleMgr || this.BattleMgr.isPause) return;
    this._lateUpdate?.(dt);
    const { seen } = this;
    const { x, y } = this.node;
    if (x !== seen.x || y !== seen.y) {
      seen.x = x;
      seen.y = y;
      this.emitMessage('ON_ROLE_POSITION_CHANGED');
    }
    this.emitMessage('ON_LATE_UPDATE', dt);
  }

  // Timers in battle time, which stops during a pause

  startTimer<A extends unknown[]>(
    handler: (...args: A) => void,
    interval: number,
    target: object = this,
    repeat?: number,
    params?: A,
    onOver?: () => void,
  ): void {
    this.BattleMgr?.startTimer(handler, interval, target, repeat, params, onOver);
  }

  cancelTimer(handler: (...args: any[]) => void, target: object = this): void {
    this.BattleMgr?.cancelTimer(handler, target);
  }

  cancelAllTimer(target: object): void {
    this.BattleMgr?.cancelTargetTimers(target);
  }
}
