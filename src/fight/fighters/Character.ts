// Base class of all fighters: the hero, her summons and enemies, and of chests and cages. Methods such as `run` only
// send messages; the components act on them.
import { Define } from '../../core/Define';
import { CharacterState } from '../../core/GameEnum';
import { Utils } from '../../core/Utils';
import type { Component } from '../../engine/component';
import { log } from '../../engine/log';
import type { Point } from '../../engine/node';
import type { BattleBarrierMgr } from '../objects/BattleBarrierMgr';
import type { RoomMgr } from '../run/RoomMgr';
import type { SpawnRecord } from '../types';
import { DamageableRole } from './DamageableRole';
import type { Role } from './Role';

const { ATTACK_STAGE } = Define;

/** Properties whose base values come from the spawn record. */
const PROPERTIES = [
  'maxHp',
  'attack',
  'defence',
  'damageReduction',
  'repel',
  'antiRepel',
  'crit',
  'dodge',
  'strike',
  'antiStrike',
  'stiff',
  'antiStiff',
  'walkVelocity',
] as const;

const MOVING: ReadonlySet<string> = new Set([CharacterState.RUN, CharacterState.WALK, CharacterState.BACK_AWAY]);

/** Limits the loop if two barriers push the character back and forth. */
const MAX_PUSHES = 16;

export class Character extends DamageableRole {
  // Set by the prefab

  runAnim = 'run';
  idleAnim = 'idle';
  walkAnim = 'walk';
  hitAnim = 'hit_s';
  deadAnim = 'dead';
  slideAnim = 'slide';
  standUpAnim = 'stand_up';
  gFloatAnim = 'float_g';
  fFloatAnim = 'float_f';
  pursueAnim = 'pursue';
  comeOutAnim = '';

  /** Colour of the splinters that fly off at death, from a mask, fur or wood. */
  color = 0xc98652;
  /** Displayed name. */
  name = '';
  level = 1;
  /** 'hero', 'normal', 'elite' or 'boss'. */
  type = '';
  category = '';
  standardVelocity = 0;
  downTime = 0;
  /** Number of layers in a boss's health bar. */
  hpBarCount = 0;
  /** Seconds added to the hit stop of each hit on this character. */
  pauseTime = 0;
  spawnTriggerId: string | number | undefined;
  skillList: readonly string[] = [];
  /** Stays set after the skill has ended. */
  currSkillId = '';
  skillTarget: Character | undefined;
  aiComponent: Component | undefined;
  private stage: number = ATTACK_STAGE.BEFORE;
  private aim: Point | undefined;
  private BattleBarrierMgr: BattleBarrierMgr | undefined;

  get RoomMgr(): RoomMgr | undefined {
    return this.BattleMgr?.RoomMgr;
  }

  protected override initDependentModule(): void {
    super.initDependentModule();
    this.BattleBarrierMgr = Utils.fieldMgr('BattleBarrierMgr');
  }

  override init(record: SpawnRecord): void {
    super.init(record);
    this.name = record.name ?? '';
    this.level = record.level ?? 1;
    this.type = record.type ?? '';
    this.category = record.category ?? '';
    this.resetHealth();
    this.resetBody();
    this.skillTarget = undefined;
    for (const name of PROPERTIES) this.properties.setBase(name, record[name] ?? 0);
    const walk = record.walkVelocity ?? 0;
    this.standardVelocity = record.standardVelocity ?? walk;
    this.properties.setBase('runVelocity', record.runVelocity ?? 4 * walk);
    this.properties.setBase('attackSpeed', record.attackSpeed ?? 100);
    this.downTime = record.downTime ?? 0.5;
    this.pauseTime = record.pauseTime ?? 0;
    this.hpBarCount = record.hpBarCount ?? 0;
    this.lifeTime = record.lifeTime ?? 0;
    this.comeOutAnim = record.comeOutAnim ?? '';
    this.spawnTriggerId = record.spawnTriggerId;
    this.skillList = record.skillList ?? [];
    this.buffFlag = { ...record.buffFlag };
    if (this.isInBattle) this.initAiComponent(record.aiInfo ?? '');
    const { x, y } = record.position ?? this.getLogicPosition();
    this.setLogicPosition(x, y);
    this.initBuffComponent(record.buffList ?? []);
    // Last, because buffs may have raised the maximum HP.
    this.initHp();
  }

  /**
   * `aiInfo`: AI class and its settings, e.g. `AIBoss|200|300`. Every character needs an AI: it ends the entrance,
   * during which nothing can hit the character.
   */
  protected initAiComponent(aiInfo: string): void {
    const [name, ...settings] = aiInfo.split('|');
    this.aiComponent?.destroy();
    this.aiComponent = this.addRoleComponent(name || 'AIBase');
    if (!this.aiComponent) {
      log.error('Unknown AI class:', aiInfo, this.roleId);
      this.aiComponent = this.addRoleComponent('AIBase');
    }
    (this.aiComponent as { initProperties?(settings: string[]): void } | undefined)?.initProperties?.(settings);
  }

  protected initBuffComponent(buffList: readonly string[]): void {
    if (!this.node.get('BuffComponent')) this.addRoleComponent('BuffComponent');
    for (const id of buffList) this.addBuff(id);
  }

  override getRoleType(): string {
    return 'CHARACTER';
  }

  // Entering a room

  override onAddToRoom(): void {
    this.updateZIndex();
    this.initState();
    super.onAddToRoom();
  }

  protected initState(): void {
    this.state = CharacterState.COME_OUT;
    this.idle();
  }

  /** Plays the entrance animation. Without one, the AI starts at once. */
  protected enterWithComeOut(): void {
    this.checkBarrierCollided();
    if (this.comeOutAnim) {
      this.state = CharacterState.IDLE;
      this.comeOut();
    } else {
      this.state = CharacterState.COME_OUT;
      this.emitMessage('ON_COME_OUT');
    }
  }

  // State requests, which the state table may refuse

  canChangeState(state: CharacterState): boolean {
    return !!Utils.getRootModel('ConfigMgr')?.canChangeCharacterState(this.state ?? '', state);
  }

  walk(): void {
    this.emitMessage('CHANGE_STATE', CharacterState.WALK);
  }

  run(): void {
    this.emitMessage('CHANGE_STATE', CharacterState.RUN);
  }

  backAway(): void {
    this.emitMessage('CHANGE_STATE', CharacterState.BACK_AWAY);
  }

  idle(): void {
    this.stopBodyShake();
    this.emitMessage('CHANGE_STATE', CharacterState.IDLE);
    this.emitMessage('ON_IDLE');
  }

  comeOut(): void {
    this.emitMessage('CHANGE_STATE', CharacterState.COME_OUT);
  }

  standUp(): void {
    this.emitMessage('CHANGE_STATE', CharacterState.STAND_UP);
  }

  delayStandUp(seconds: number): void {
    this.startTimer(this.standUp, seconds);
  }

  cancelStandup(): void {
    this.cancelTimer(this.standUp);
  }

  // Skills

  castSkill(skillId: string, target?: Role): void {
    this.emitMessage('CAST_SKILL', skillId, target);
  }

  /** Phase of the current attack, one of `ATTACK_STAGE`. The next attack can only start in the last one. */
  get attackStage(): number {
    return this.stage;
  }

  set attackStage(stage: number) {
    const old = this.stage;
    this.stage = stage;
    this.emitMessage('ON_ATTACK_STAGE_CHANGED', old, stage);
  }

  onAttackStart(): void {
    this.attackStage = ATTACK_STAGE.ATTACK;
    this.emitMessage('ON_ATTACK_START');
  }

  onAttack(): void {
    this.emitMessage('ON_ATTACK');
  }

  OnAttackEnd(): void {
    this.attackStage = ATTACK_STAGE.AFTER;
    this.emitMessage('ON_ATTACK_END');
  }

  onExtraAttack(kind?: string): void {
    this.emitMessage('ON_EXTRA_ATTACK');
    if (kind) this.emitMessage(`ON_EXTRA_ATTACK_${kind}`);
  }

  isInSkillAttack(): boolean {
    const isAttacking = this.state === CharacterState.SKILL || this.state === CharacterState.ACTIVE_SKILL;
    return isAttacking && this.attackStage !== ATTACK_STAGE.AFTER;
  }

  /** True while an attack prevents it from walking. */
  get isLockedInAttack(): boolean {
    return this.isInSkillAttack();
  }

  // Movement

  get aimPosition(): Point | undefined {
    return this.aim;
  }

  /** In field coordinates; limited to the area that the character may enter. */
  set aimPosition(aim: Point | undefined) {
    if (aim && this.RoomMgr) {
      aim.x = Utils.clamp(aim.x, this.getMinX(), this.getMaxX());
      aim.y = Utils.clamp(aim.y, this.getMinY(), this.getMaxY());
    }
    this.aim = aim;
    this.emitMessage('AIM_POSITION_CHANGED', aim);
  }

  getAimDistance(): number {
    return this.aim ? Utils.getDistance(this.getLogicPosition(), this.aim) : 0;
  }

  runToAimPostion(position: Point): void {
    this.aimPosition = position;
    this.run();
  }

  walkToAimPostion(position: Point): void {
    this.aimPosition = position;
    this.walk();
  }

  backToAimPostion(position: Point): void {
    this.aimPosition = position;
    this.backAway();
  }

  /** Walks backwards when moving away from the target, so that it keeps facing it. */
  smartWalkToAimPosition(position: Point, target: Role): void {
    const { x } = this.node;
    const from = target.node.x;
    if ((from < x && x < position.x) || (from > x && x > position.x)) this.backToAimPostion(position);
    else this.walkToAimPostion(position);
  }

  stopMove(): void {
    if (MOVING.has(this.state ?? '')) this.idle();
    this.aimPosition = undefined;
    this.emitMessage('ON_STOP_MOVE');
  }

  getMinX(): number {
    return (this.RoomMgr?.getCharacterMinX() ?? 0) + this.realBodyRadius;
  }

  getMaxX(): number {
    const { RoomMgr } = this;
    if (RoomMgr?.canGotoNextRoom) return RoomMgr.getCharacterMaxX() + Define.GOTO_NEXT_ROOM_DISTANCE;
    return (RoomMgr?.getCharacterMaxX() ?? 0) - this.realBodyRadius;
  }

  getMinY(): number {
    return (this.RoomMgr?.getCharacterMinY() ?? 0) + this.realBodyRadius;
  }

  getMaxY(): number {
    return (this.RoomMgr?.getCharacterMaxY() ?? 0) - this.realBodyRadius;
  }

  getWalkAnimSpeed(): number {
    return this.getProperty('moveVelocity') / (this.standardVelocity * this.modelScale);
  }

  turnToTarget(): void {
    if (this.skillTarget?.valid) this._turnToTarget(this.skillTarget);
  }

  _turnToTarget(target: Role): void {
    if (target.node.x !== this.node.x) {
      this.dir = target.node.x < this.node.x ? Utils.getLeftDir() : Utils.getRightDir();
    }
  }

  checkCollideBarrier(x: number, y: number): boolean {
    const through = this.getProperty('throughBarrier') !== 0;
    return this.BattleBarrierMgr?.checkIsCollided(this.getBodyShape({ x, y }), through) ?? false;
  }

  /** Moves the character out of barriers, in case it was placed in one. */
  checkBarrierCollided(): void {
    const place = this.getLogicPosition();
    for (let i = 0; i < MAX_PUSHES; i++) {
      const push = this.BattleBarrierMgr?.checkCharacterPosition(this.getBodyShape(place));
      if (!push) break;
      place.x += push.x;
      place.y += push.y;
    }
    this.setLogicPosition(place.x, place.y);
  }

  // Afterimages and health bar

  startGhost(): void {
    this.emitMessage('START_GHOST');
  }

  endGhost(): void {
    this.emitMessage('END_GHOST');
  }

  showHpBar(): void {
    this.emitMessage('SHOW_HP_BAR');
  }

  hideHpBar(): void {
    this.emitMessage('HIDE_HP_BAR');
  }

  /** Shows or hides the character together with its health bar. */
  setVisible(isSeen: boolean): void {
    this.spriteNode.active = isSeen;
    if (isSeen) this.showHpBar();
    else this.hideHpBar();
  }
}
