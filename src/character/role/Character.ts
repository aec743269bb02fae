// Whoever fights: the hero, his summons, enemies, and also chests and cages, which can be struck. It holds the numbers, the
// body and the wishes ("run there", "strike"); its components carry them out.
import type { BattleBarrierMgr } from '../../battle/spawn/BattleBarrierMgr';
import type { FieldShape, SpawnRecord, StageRunner } from '../../battle/types';
import { Define } from '../../core/Define';
import { CharacterState } from '../../core/GameEnum';
import { Utils } from '../../core/Utils';
import type { Component } from '../../engine/component';
import type { Point } from '../../engine/node';
import { stopTweens } from '../../engine/tween';
import { Properties } from './Properties';
import { Role } from './Role';

const { ATTACK_STAGE } = Define;

/** The base values that a spawn record brings, under the names by which everybody asks for them. */
const PROPERTIES = [
  'maxHp attack defence damageReduction repel antiRepel crit dodge strike antiStrike stiff antiStiff walkVelocity',
  'runVelocity attackSpeed',
]
  .join(' ')
  .split(' ') as (keyof SpawnRecord & string)[];

/**
 * States that by themselves keep others from aiming at it, whatever the counter and the time in
 * `isCantBeTarget` say.
 */
const UNTOUCHABLE: ReadonlySet<string> = new Set([
  CharacterState.COME_OUT,
  CharacterState.SLIDE,
  CharacterState.PURSUE,
  CharacterState.ULT,
  CharacterState.DEAD,
]);

/**
 * `stopMove` turns only these into idle, so a stroke or a fall is not cut short by it.
 */
const MOVING: ReadonlySet<string> = new Set([CharacterState.RUN, CharacterState.WALK, CharacterState.BACK_AWAY]);

/** Barriers may push one into the next; two that push against each other must not hold the game. */
const MOST_PUSHES = 16;

/** A range tip on the ground, as its owner knows it. */
interface OwnedTip extends Component {
  tipId: string;
  remove(): void;
}

/**
 * Most methods here only send a message and return; whether anything happens depends on the
 * component that listens. The setters of `hp`, `state`, `attackStage` and `aimPosition` store
 * first and send afterwards, so listeners already read the new value. `init` may run again with
 * another record, so whatever is added to this class and must not outlive one record has to be
 * cleared there or in `reset`.
 */
export class Character extends Role {
  // Set by the prefab

  /** On the field, before its scale. */
  bodyRadius = 30;
  /** As drawn, before its scale. */
  bodyHeight = 80;
  /** Beside a usual body: effects on it grow with this. */
  bodySize = 1;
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

  /**
   * The three real sizes are 0 until `reset` works them out from the prefab's values and the
   * scale.
   */
  realBodyRadius = 0;
  realBodyHeight = 0;
  realBodySize = 0;

  level = 1;
  /** 'hero', 'normal', 'elite' or 'boss'. */
  type = '';
  category = '';
  standardVelocity = 0;
  downTime = 0;
  /** Seconds by which it lengthens the freeze of a blow that meets it. */
  pauseTime = 0;
  spawnTriggerId: string | number | undefined;
  skillList: readonly string[] = [];
  skillTarget: Character | undefined;
  aiComponent: Component | undefined;
  lastAttacker: Role | undefined;

  /**
   * Seconds left, counted down in `_update`. `cantBeTarget` below is a number that time does not
   * lower.
   */
  invincibleTime = 0;
  superArmorTime = 0;
  cantBeTargetTime = 0;
  cantBeTarget = 0;
  lifeTime = 0;

  buffFlag: Record<string, number> = {};
  private readonly properties = new Properties();
  /** Attack tag -> further tags, each with how many buffs add it. */
  private buffDamageTagList: Record<string, Record<string, number>> = {};
  private attackEffectChangeList = new Map<string, string>();
  private health = 0;
  private nowState: CharacterState | undefined;
  private stage: number = ATTACK_STAGE.BEFORE;
  private aim: Point | undefined;
  private rangeTip: OwnedTip | undefined;
  /**
   * The id of the tip asked for last. `setRangeTip` refuses any other, and after `removeRangeTip`
   * it refuses all.
   */
  private canAddRangeTip: string | undefined;
  private BattleBarrierMgr: BattleBarrierMgr | undefined;

  get RoomMgr(): StageRunner | undefined {
    return this.BattleMgr?.RoomMgr;
  }

  protected override initDependentModule(): void {
    super.initDependentModule();
    this.BattleBarrierMgr = Utils.getRootModel('BattleField', 'BattleBarrierMgr');
  }

  /**
   * The order matters. The properties come first, since life depends on them. `reset` has to
   * precede the buffs, because it wipes the damage tags, replaced effects and times that they may
   * bring.
   */
  override init(record: SpawnRecord): void {
    super.init(record);
    this.level = record.level ?? 1;
    this.type = record.type ?? '';
    this.category = record.category ?? '';
    this.properties.clear();
    // A value missing from the record becomes 0. For `runVelocity` and `attackSpeed` this is
    // replaced just below: with a walking speed of 50 and nothing else given, it runs at 200 and
    // strikes at 100.
    for (const name of PROPERTIES) this.properties.setBase(name, Number(record[name] ?? 0));
    const walk = record.walkVelocity ?? 0;
    this.standardVelocity = record.standardVelocity ?? walk;
    this.properties.setBase('runVelocity', record.runVelocity ?? 4 * walk);
    this.properties.setBase('attackSpeed', record.attackSpeed ?? 100);
    this.downTime = record.downTime ?? 0.5;
    this.pauseTime = record.pauseTime ?? 0;
    this.lifeTime = record.lifeTime ?? 0;
    this.comeOutAnim = record.comeOutAnim ?? '';
    this.spawnTriggerId = record.spawnTriggerId;
    this.skillList = record.skillList ?? [];
    // A copy, because `addBuffFlag` writes into it and the record must stay as it was.
    this.buffFlag = { ...record.buffFlag };
    this.reset();
    // Outside of a fight nobody decides for it; `fightPointOf` makes its hero that way.
    if (this.isInBattle) this.initAiComponent(record.aiInfo ?? '');
    const { x, y } = record.position ?? this.getLogicPosition();
    this.setLogicPosition(x, y);
    this.initBuffComponent(record.buffList ?? []);
    // Last: buffs may have raised the most that it can have.
    this.initHp();
  }

  private reset(): void {
    // A body radius of 30 at a model scale of 2 becomes 60 on the field. The height follows the
    // scale of the root node instead.
    this.realBodyRadius = this.bodyRadius * this.modelScale;
    this.realBodyHeight = this.bodyHeight * this.rootNode.scale;
    this.realBodySize = this.bodySize * this.modelScale;
    this.invincibleTime = 0;
    this.superArmorTime = 0;
    this.cantBeTargetTime = 0;
    this.cantBeTarget = 0;
    this.attackEffectChangeList.clear();
    this.buffDamageTagList = {};
    this.skillTarget = undefined;
    this.lastAttacker = undefined;
    // Stopped before the opacity is set, or a fade still running would overwrite it at its next
    // step.
    stopTweens(this.spriteNode);
    this.spriteNode.opacity = 255;
  }

  /** `AIBoss|200|300`: the class that decides for it, then its settings. */
  protected initAiComponent(aiInfo: string): void {
    // 'AIBoss|200|300' gives the name 'AIBoss' and the settings ['200', '300'], still as text. An
    // empty text gives an empty name and so 'AIBase'.
    const [name, ...settings] = aiInfo.split('|');
    // The old one goes first, so that two never decide at once.
    this.aiComponent?.destroy();
    this.aiComponent = this.addRoleComponent(name || 'AIBase');
    (this.aiComponent as { initProperties?(settings: string[]): void } | undefined)?.initProperties?.(settings);
  }

  protected initBuffComponent(buffList: readonly string[]): void {
    // `addBuff` only sends a message, so the component has to be there before the first buff. One
    // that exists already is kept.
    if (!this.node.get('BuffComponent')) this.addRoleComponent('BuffComponent');
    for (const id of buffList) this.addBuff(id);
  }

  override getRoleType(): string {
    return 'CHARACTER';
  }

  // Into the room

  override onAddToRoom(): void {
    this.updateZIndex();
    this.initState();
    super.onAddToRoom();
  }

  protected initState(): void {
    // The first state is set directly, since a wish is judged by the state that it leaves. Idle is
    // then wished for like any other.
    this.state = CharacterState.COME_OUT;
    this.idle();
  }

  // Numbers

  override getProperty(name: string, fallback = 0): number {
    return this.properties.get(name, fallback);
  }

  /** What it has without buffs. */
  addBaseProperty(name: string, value: number): void {
    this.changeProperty(name, () => this.properties.setBase(name, this.properties.getBase(name) + value));
  }

  reduceBaseProperty(name: string, value: number): void {
    this.addBaseProperty(name, -value);
  }

  /**
   * Adds to what is there. With 20 percent and an offset of 5, a call with 10, 2 and 3 times leads
   * to 50 percent and 11.
   */
  addBuffProperty(name: string, percent = 0, offset = 0, times = 1): void {
    const now = this.properties.getModifier(name) ?? { percent: 0, offset: 0 };
    this.setBuffProperty(name, { percent: now.percent + percent * times, offset: now.offset + offset * times });
  }

  /**
   * The same sum with the sign of `times` turned. Pass the same numbers as when adding, or a rest
   * stays behind. Without a modifier it does nothing.
   */
  reduceBuffProperty(name: string, percent = 0, offset = 0, times = 1): void {
    if (this.properties.getModifier(name)) this.addBuffProperty(name, percent, offset, -times);
  }

  setBuffProperty(name: string, modifier: { percent: number; offset: number }): void {
    this.changeProperty(name, () => this.properties.setModifier(name, modifier));
  }

  /**
   * Every change of a base value or modifier made here goes through this, so that
   * `onPropertyChanged` gets the values in effect before and after, with base and buffs together.
   */
  private changeProperty(name: string, change: () => void): void {
    const old = this.getProperty(name);
    change();
    this.onPropertyChanged(name, old, this.getProperty(name));
  }

  /**
   * Also called when both values are equal. Whoever overrides it should call the parent's, or life
   * no longer follows its limit.
   */
  protected onPropertyChanged(name: string, old: number, now: number): void {
    if (name === 'maxHp') this.onMaxHpChanged(old, now);
    else if (name === 'superArmor') this.emitMessage('ON_SUPER_ARMOR_CHANGED', old, now);
    else if (name === 'inFire') this.emitMessage('ON_FIRE_STATE_CHANGED', old, now);
  }

  /** Who is given more life has it at once; who lies at 0 stays there. */
  private onMaxHpChanged(old: number, now: number): void {
    // With 80 of 100, a new limit of 150 gives 130, and one of 60 gives 60. The property has
    // changed already, so the setter clamps to the new limit.
    if (this.hp > 0 && now > old) this.hp += now - old;
    else if (this.hp > now) this.hp = now;
    this.emitMessage('ON_MAX_HP_CHANGED');
  }

  get hp(): number {
    return this.health;
  }

  /**
   * Rounds to whole points and stays between 0 and `maxHp`. The message carries the change that
   * really took place: from 30, setting -20 leaves 0 and sends -30. It is sent even when nothing
   * changed.
   */
  set hp(hp: number) {
    const old = this.health;
    this.health = Utils.clamp(Math.round(hp), 0, this.getProperty('maxHp'));
    this.emitMessage('ON_HP_CHANGED', this.health - old);
  }

  /**
   * Takes percent: 50 of a limit of 250 gives 125. The setter sends ON_HP_CHANGED first, then
   * ON_HP_INITED follows.
   */
  initHp(percent = 100): void {
    this.hp = (this.getProperty('maxHp') * percent) / 100;
    this.emitMessage('ON_HP_INITED');
  }

  /**
   * A share, in which 1 is full life, while `initHp` takes 100 for it.
   */
  getHpPercent(): number {
    return this.hp / this.getProperty('maxHp', 1);
  }

  /**
   * Also true before the first `initHp`, as life starts at 0.
   */
  override isDead(): boolean {
    return this.hp <= 0;
  }

  // Buffs, and what they leave with it

  addBuff(buffId: string, count?: number): void {
    this.emitMessage('ADD_BUFF', buffId, count);
  }

  removeBuff(buffId: string, count?: number): void {
    this.emitMessage('REMOVE_BUFF', buffId, count);
  }

  /**
   * A negative count lowers the flag; there is no floor at 0, and the entry stays.
   */
  addBuffFlag(name: string, count = 1): void {
    this.buffFlag[name] = (this.buffFlag[name] ?? 0) + count;
  }

  /** 0 changes nothing. */
  setBuffFlag(name: string, count: number): void {
    if (count) this.buffFlag[name] = count;
  }

  getBuffFlag(name: string): number | undefined {
    return this.buffFlag[name];
  }

  /** From now on what it strikes with one tag counts for another one too. */
  addBuffDamageTag(tag: string, extraTag: string, count = 1): void {
    this.buffDamageTagList[tag] ??= {};
    const extra = this.buffDamageTagList[tag];
    extra[extraTag] = (extra[extraTag] ?? 0) + count;
  }

  /**
   * If two buffs added the same tag, the first removal leaves 1 and the tag still counts. At 0 the
   * entry is deleted, so the keys name only tags in force.
   */
  reduceBuffDamageTag(tag: string, extraTag: string, count = 1): void {
    const extra = this.buffDamageTagList[tag];
    if (!extra?.[extraTag]) return;
    extra[extraTag] -= count;
    if (extra[extraTag] <= 0) delete extra[extraTag];
  }

  /**
   * Undefined if nothing was ever added for the tag, but an empty object once the last one has
   * been taken away.
   */
  getBuffDamageTag(tag: string): Readonly<Record<string, number>> | undefined {
    return this.buffDamageTagList[tag];
  }

  /**
   * One replacement for each id: a second call overwrites the first, and a removal drops whichever
   * is there.
   */
  addChangedAttackEffect(id: string, replacement: string): void {
    this.attackEffectChangeList.set(id, replacement);
  }

  getChangedAttackEffect(id: string): string | undefined {
    return this.attackEffectChangeList.get(id);
  }

  removeChangedAttackEffect(id: string): void {
    this.attackEffectChangeList.delete(id);
  }

  override onAttackEffect(effectId: string): void {
    // Replaced one step only: with A to B and B to C, effect A becomes B.
    super.onAttackEffect(this.getChangedAttackEffect(effectId) || effectId);
  }

  // Times of protection

  /** Replaces what is left. */
  addInvincibleTime(seconds: number): void {
    this.invincibleTime = seconds;
  }

  addSuperArmorTime(seconds: number): void {
    this.superArmorTime = seconds;
    // Sent here and again when the time is over, so that listeners ask `isSuperArmorEffect` at
    // both ends.
    this.emitMessage('SUPER_ARMOR_TIME_CHANGED');
  }

  /** The same by another name, which some motions use. */
  setSuperArmorTime(seconds: number): void {
    this.addSuperArmorTime(seconds);
  }

  addCantBeTargetTime(seconds: number): void {
    // Adds up, unlike the two times above: with 1 second left, 2 more make 3.
    this.cantBeTargetTime += seconds;
  }

  isInvincible(): boolean {
    return this.getProperty('invincible') > 0 || this.invincibleTime > 0;
  }

  isSuperArmorEffect(): boolean {
    return this.getProperty('superArmor') > 0 || this.superArmorTime > 0;
  }

  isCantBeTarget(): boolean {
    // Three independent reasons; the end of one does not make it a target while another holds.
    return UNTOUCHABLE.has(this.state ?? '') || this.cantBeTarget > 0 || this.cantBeTargetTime > 0;
  }

  /** Also while it stands frozen. */
  protected override _update(dt: number): void {
    // The outer check makes the message come once, in the step that reaches 0. With 0.02 left and
    // a step of 0.05 the rest is 0, never negative, so the comparison below holds.
    if (this.invincibleTime > 0) {
      this.invincibleTime = Math.max(0, this.invincibleTime - dt);
      if (this.invincibleTime === 0) this.emitMessage('ON_INVINCIBLE_OVER');
    }
    if (this.superArmorTime > 0) {
      this.superArmorTime = Math.max(0, this.superArmorTime - dt);
      if (this.superArmorTime === 0) this.emitMessage('SUPER_ARMOR_TIME_CHANGED');
    }
    if (this.cantBeTargetTime > 0) {
      this.cantBeTargetTime = Math.max(0, this.cantBeTargetTime - dt);
      if (this.cantBeTargetTime === 0) this.emitMessage('ON_CAN_NOT_BE_TARGET_OVER');
    }
    // A life time of 0 means no limit, so one that never had any is not ended here.
    if (this.lifeTime > 0) this.decreaseLifeTime(dt);
  }

  protected decreaseLifeTime(dt: number): void {
    this.lifeTime = Math.max(0, this.lifeTime - dt);
    if (this.lifeTime === 0) this.emitMessage('ON_LIFE_TIME_OVER');
  }

  // States: others only wish for one, the state component decides

  get state(): CharacterState | undefined {
    return this.nowState;
  }

  set state(state: CharacterState) {
    const old = this.nowState;
    // Setting the same state again sends nothing, so it does not restart whatever hangs on the
    // message.
    if (state === old) return;
    this.nowState = state;
    this.emitMessage('ON_STATE_CHANGED', old, state);
  }

  canChangeState(state: CharacterState): boolean {
    // Without the table's manager every change is refused. A character that has no state yet asks
    // with an empty name.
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
    this.emitMessage('CHANGE_STATE', CharacterState.IDLE);
    // Sent whether or not the wish for idle is granted.
    this.emitMessage('ON_IDLE');
  }

  comeOut(): void {
    this.emitMessage('CHANGE_STATE', CharacterState.COME_OUT);
  }

  standUp(): void {
    this.emitMessage('CHANGE_STATE', CharacterState.STAND_UP);
  }

  delayStandUp(seconds: number): void {
    // The method itself is the key by which `cancelStandup` finds the timer, so both must pass
    // this same function and not a new arrow function.
    this.startTimer(this.standUp, seconds);
  }

  cancelStandup(): void {
    this.cancelTimer(this.standUp);
  }

  // Skills

  castSkill(skillId: string, target?: Role): void {
    this.emitMessage('CAST_SKILL', skillId, target);
  }

  /** Before, in or after the part of a stroke that cannot be cut short by the next. */
  get attackStage(): number {
    return this.stage;
  }

  set attackStage(stage: number) {
    const old = this.stage;
    // Stored and sent even if the stage is the same as before.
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
    // Listeners can hear every extra attack or one kind only: with a kind, both messages are sent,
    // the general one first.
    if (kind) this.emitMessage(`ON_EXTRA_ATTACK_${kind}`);
  }

  isInSkillAttack(): boolean {
    const strikes = this.state === CharacterState.SKILL || this.state === CharacterState.ACTIVE_SKILL;
    // The stage before the blow counts as well; only after `OnAttackEnd` is it free again, though
    // the state may still be that of the skill.
    return strikes && this.attackStage !== ATTACK_STAGE.AFTER;
  }

  // Ways

  get aimPosition(): Point | undefined {
    return this.aim;
  }

  /** On the field, and never outside of where it may go. */
  set aimPosition(aim: Point | undefined) {
    // The limits are written into the point that was passed, so hand over one that nobody else
    // uses. Without a room it stays as it is.
    if (aim && this.RoomMgr) {
      aim.x = Utils.clamp(aim.x, this.getMinX(), this.getMaxX());
      aim.y = Utils.clamp(aim.y, this.getMinY(), this.getMaxY());
    }
    this.aim = aim;
    this.emitMessage('AIM_POSITION_CHANGED', aim);
  }

  getAimDistance(): number {
    // 0 also when there is no aim, so a caller that must tell this from having arrived has to look
    // at `aimPosition`.
    return this.aim ? Utils.getDistance(this.getLogicPosition(), this.aim) : 0;
  }

  runToAimPostion(position: Point): void {
    // The aim comes before the wish, so that whoever carries out the run finds its goal. The two
    // methods below keep the same order.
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

  /** Keeps its eyes on the target when the way leads away from it. */
  smartWalkToAimPosition(position: Point, target: Role): void {
    const { x } = this.node;
    const from = target.node.x;
    // Standing at 500 with the target at 400, it backs away to 600 but walks to 450. With the
    // target at the same x it walks.
    if ((from < x && x < position.x) || (from > x && x > position.x)) this.backToAimPostion(position);
    else this.walkToAimPostion(position);
  }

  stopMove(): void {
    // The aim is dropped and the message sent in any state, but idle is wished for only if it was
    // on its way.
    if (MOVING.has(this.state ?? '')) this.idle();
    this.aimPosition = undefined;
    this.emitMessage('ON_STOP_MOVE');
  }

  getMinX(): number {
    // The radius keeps the whole body inside: an edge at 100 and a radius of 30 give 130.
    return (this.RoomMgr?.getCharacterMinX() ?? 0) + this.realBodyRadius;
  }

  getMaxX(): number {
    const { RoomMgr } = this;
    // When the way to the next room is open it may go beyond the right edge, and the radius is not
    // taken off.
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
    // At 120, with a standard of 60 and a model scale of 2, the speed is 1: a larger figure covers
    // more ground with each step, so its legs move slower.
    return this.getProperty('moveVelocity') / (this.standardVelocity * this.modelScale);
  }

  turnToTarget(): void {
    // The target may have been destroyed since the skill was aimed at it.
    if (this.skillTarget?.valid) this._turnToTarget(this.skillTarget);
  }

  _turnToTarget(target: Role): void {
    // With both at the same x neither side is right, so it keeps its direction.
    if (target.node.x !== this.node.x) {
      this.dir = target.node.x < this.node.x ? Utils.getLeftDir() : Utils.getRightDir();
    }
  }

  // The body

  override getBodyShape(position = this.getLogicPosition()): FieldShape {
    // With a position given, the shape is that of the body as if it stood there, which the barrier
    // checks use to try a place without moving.
    return { shape: 'circle', circle: { position, radius: this.realBodyRadius } };
  }

  getBodyRadius(): number {
    return this.realBodyRadius;
  }

  getCenterWorldPosition(): Point {
    return this.node.toWorld({ x: 0, y: this.realBodyHeight / 2 });
  }

  checkCollideBarrier(x: number, y: number): boolean {
    // Any value but 0 lets it through, as far as the barrier allows. Without a barrier manager
    // nothing collides.
    const through = this.getProperty('throughBarrier') !== 0;
    return this.BattleBarrierMgr?.checkIsCollided(this.getBodyShape({ x, y }), through) ?? false;
  }

  /** Gets out of whatever it was put into. */
  checkBarrierCollided(): void {
    const place = this.getLogicPosition();
    // Each check starts from where the last push led: (10, 0) and then (0, -5) move it by both. It
    // ends at the first place without a push, and the character itself is moved only once,
    // afterwards.
    for (let i = 0; i < MOST_PUSHES; i++) {
      const push = this.BattleBarrierMgr?.checkCharacterPosition(this.getBodyShape(place));
      if (!push) break;
      place.x += push.x;
      place.y += push.y;
    }
    this.setLogicPosition(place.x, place.y);
  }

  // What hangs on it, and the marks on the ground before it strikes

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

  addRangeTip(tipId: string, dir: Point = this.dir): void {
    // Noted before the call, because the tip may be handed to `setRangeTip` while the event is
    // still being sent.
    this.canAddRangeTip = tipId;
    this.emit('NEW_RANGE_TIP', { tipId, launcher: this, dir });
  }

  /** One that comes too late goes again at once. */
  setRangeTip(tip: OwnedTip): void {
    // The ids differ if another tip was asked for meanwhile, or if `removeRangeTip` has cleared
    // the wish.
    if (tip.tipId !== this.canAddRangeTip) {
      tip.remove();
      return;
    }
    this.rangeTip?.remove();
    this.rangeTip = tip;
  }

  showRangeTip(): void {
    // Does nothing while no tip has arrived; such a call is not remembered for later.
    if (this.rangeTip) this.rangeTip.node.active = true;
  }

  hideRangeTip(): void {
    if (this.rangeTip) this.rangeTip.node.active = false;
  }

  removeRangeTip(): void {
    // Clearing the wish turns away a tip that is still on its way. The field is emptied before the
    // removal, so that anything that calls back from it no longer finds the old tip.
    this.canAddRangeTip = undefined;
    const tip = this.rangeTip;
    this.rangeTip = undefined;
    tip?.remove();
  }
}
