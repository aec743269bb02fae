// Hit points, damage, healing and death of a fighter. Buffs rely on the order of the messages that a hit sends.
import { Define } from '../../core/Define';
import { CharacterState } from '../../core/GameEnum';
import { GlobalEvent } from '../../core/GlobalEvent';
import { Utils } from '../../core/Utils';
import type { AttackEffectRow } from '../../data/preparedTables';
import type { Point } from '../../engine/node';
import { stopTweens, tween } from '../../engine/tween';
import type { DamageEffectRow } from '../../tables/battle/DamageEffectConfig';
import type { AttackParams, DamageResult, EffectRequest } from '../types';
import type { Role } from './Role';
import { StatsRole } from './StatsRole';

/**
 * `DOWN` is left out on purpose of targeting: a fighter lying on the ground can still be targeted,
 * but `canBeHit` refuses the hit.
 */
const UNTOUCHABLE: ReadonlySet<string> = new Set([
  CharacterState.COME_OUT,
  CharacterState.SLIDE,
  CharacterState.PURSUE,
  CharacterState.ULT,
  CharacterState.DEAD,
]);

const NUMBERS_ZINDEX = 9999;
const FADE_TIME = 0.5;
const REVIVE_BLINKS = 6;
/**
 * One object shared by all hits without parameters. It is passed on to message listeners, so
 * writing to it would change later hits too.
 */
const NO_PARAMS: AttackParams = { targetList: [], tagList: [] };

/**
 * A hit runs through `receiveDamage`, which lowers `hp`, reports an empty bar and then informs the
 * attacker. Death is separate: `dead` requests the state, `onDead` fades the body out, and
 * `onOver` removes it and credits the kill.
 */
export abstract class DamageableRole extends StatsRole {
  /** Last attacker; for a summon or projectile, the role that launched it. */
  lastAttacker: Role | undefined;
  /** False from being launched into the air until landing. */
  isFallDown = true;

  cantBeTarget = 0;
  /**
   * Seconds until `ON_LIFE_TIME_OVER`; 0 means no limit.
   */
  lifeTime = 0;
  private health = 0;
  private nowState: CharacterState | undefined;

  abstract standUp(): void;

  /**
   * Leaves the hit points alone. `initHp` fills them later, once the maximum is known.
   */
  protected resetHealth(): void {
    this.resetStats();
    this.lastAttacker = undefined;
    this.isFallDown = true;
    this.cantBeTarget = 0;
  }

  /** To change it, send `CHANGE_STATE`: the state component decides. */
  get state(): CharacterState | undefined {
    return this.nowState;
  }

  /**
   * Assigning directly skips the state table, as `revive` does. Setting the current state again
   * sends no message.
   */
  set state(state: CharacterState) {
    const old = this.nowState;
    if (state === old) return;
    this.nowState = state;
    this.emitMessage('ON_STATE_CHANGED', old, state);
  }

  protected override onPropertyChanged(name: string, old: number, now: number): void {
    super.onPropertyChanged(name, old, now);
    if (name === 'maxHp') this.onMaxHpChanged(old, now);
  }

  /** A higher maximum also raises the current hit points, unless they are 0. */
  private onMaxHpChanged(old: number, now: number): void {
    // With 60 of 100 hit points, a new maximum of 150 gives 110, and one of 50 gives 50. The `hp`
    // setter clamps to `maxHp`, so the new maximum must already be in force here. The check for 0
    // keeps a buff from bringing a dead fighter back.
    if (this.hp > 0 && now > old) this.hp += now - old;
    else if (this.hp > now) this.hp = now;
    this.emitMessage('ON_MAX_HP_CHANGED');
  }

  get hp(): number {
    return this.health;
  }

  set hp(hp: number) {
    const old = this.health;
    this.health = Utils.clamp(Math.round(hp), 0, this.getProperty('maxHp'));
    // Reports the change after rounding and clamping, which may be 0: healing 20 with 10 missing
    // reports 10.
    this.emitMessage('ON_HP_CHANGED', this.health - old);
  }

  initHp(percent = 100): void {
    this.hp = (this.getProperty('maxHp') * percent) / 100;
    this.emitMessage('ON_HP_INITED');
  }

  getHpPercent(): number {
    // A fraction, unlike the percentage taken by `initHp`: 60 of 150 gives 0.4.
    return this.hp / this.getProperty('maxHp', 1);
  }

  /**
   * Goes by hit points, `isDeadState` by state. Between the deadly hit and the `DEAD` state the
   * two differ.
   */
  override isDead(): boolean {
    return this.hp <= 0;
  }

  /** Also runs during hit stop. */
  protected override _update(dt: number): void {
    super._update(dt);
    if (this.lifeTime > 0) this.decreaseLifeTime(dt);
    this.checkBodyShake(dt);
  }

  protected decreaseLifeTime(dt: number): void {
    // Clamping to exactly 0 makes the message come once, because `_update` stops counting at 0.
    this.lifeTime = Math.max(0, this.lifeTime - dt);
    if (this.lifeTime === 0) this.emitMessage('ON_LIFE_TIME_OVER');
  }

  isCantBeTarget(): boolean {
    return UNTOUCHABLE.has(this.state ?? '') || this.cantBeTarget > 0 || this.cantBeTargetTime > 0;
  }

  isDeadState(): boolean {
    return this.state === CharacterState.DEAD;
  }

  /**
   * Both conditions are needed: the `FLOAT` state can outlast the landing frame, and the flag
   * alone doesn't prove that the launch was accepted.
   */
  isFloat(): boolean {
    return this.isInAir() && !this.isFallDown;
  }

  protected override isInAir(): boolean {
    return this.state === CharacterState.FLOAT;
  }

  override canBeTarget(effectType?: string, targetType?: string): boolean {
    // Summon effects skip the usual protection: for target type 'enemy' just the entrance rules a
    // fighter out. Other effects check protection for 'enemy' and 'all' alone.
    if (effectType === 'summon' && this.canBeSummon(targetType)) return true;
    return (targetType !== 'enemy' && targetType !== 'all') || !this.isCantBeTarget();
  }

  canBeSummon(targetType?: string): boolean {
    return targetType !== 'enemy' || this.state !== CharacterState.COME_OUT;
  }

  canBeHit(): boolean {
    return !this.isCantBeTarget() && !this.isInvincible() && this.state !== CharacterState.DOWN;
  }

  canAddBuff(targetType?: string): boolean {
    // Invincibility blocks buffs from opponents but not those from its own side.
    return !this.isDeadState() && !(targetType === 'enemy' && this.isInvincible());
  }

  canHeal(): boolean {
    return !this.isDead();
  }

  receiveDamage(attacker: Role, result: DamageResult, params: AttackParams = NO_PARAMS): void {
    if (!result.damage) return;
    if (this.hp > 0) {
      this.emitMessage('ON_BEFORE_RECEIVE_DAMAGE', attacker, result, params);
      // Listeners of the message before may have lowered the damage. If nothing is left, the hit
      // ends without a number or further messages.
      if (result.damage <= 0) return;
      // Must precede the change of `hp`, because `onHpOver` informs this attacker.
      this.lastAttacker = attacker.getLauncher();
      const old = this.hp;
      if (result.damage > old) this.emitMessage('ON_DYING');
      this.hp = old - result.damage;
      if (this.hp <= 0) this.onHpEmpty();
      // Measured after `onHpEmpty`, whose listeners may restore hit points. With 30 left and 50
      // damage it is 30, or 29 if a listener leaves 1. `onHitTarget` needs it for the statistics.
      result.realDamage = old - this.hp;
      this.emitMessage('ON_RECEIVE_DAMAGE', result.realDamage, params, attacker);
      attacker.onHitTarget(this, result, params);
    }
    // Shows the full damage, not the part that counted, and also for hits on a fighter already at
    // 0.
    this.showDamageTip(result.damage, result.isCrit, params.damageNumEffect, params.damageCritEffect);
  }

  /** Doesn't start the death yet: the hit reaction does. */
  protected onHpEmpty(): void {
    this.emitMessage('ON_HP_EMPTY');
    // A listener of `ON_HP_EMPTY` may have raised the hit points again; then the fighter lives on
    // and no death is reported.
    if (this.hp > 0) this.emitMessage('ON_IMMORTAL');
    else this.onHpOver();
  }

  protected onHpOver(): void {
    this.emitMessage('ON_HP_OVER');
    GlobalEvent.emitText(`${this.roleType}_HP_OVER`, this);
    this.lastAttacker?.onHitTargetDying(this);
  }

  onDodgeDamage(): void {
    this.emitMessage('ON_DODGE_DAMAGE');
  }

  onImmuneDamage(): void {
    this.emitMessage('ON_IMMUNE_DAMAGE');
  }

  beStrikeFly(dir?: Point): void {
    this.isFallDown = false;
    if (dir) this.dir = dir;
    this.emitMessage('CHANGE_STATE', CharacterState.FLOAT);
  }

  beStiff(_attacker: Role, dir: Point | undefined, seconds: number): void {
    if (dir) this.dir = dir;
    this.emitMessage('CHANGE_STATE', CharacterState.HIT, seconds);
  }

  /** Called on landing after a launch. */
  onFallDown(): void {
    this.isFallDown = true;
    this.stopBodyShake();
    // Knockback in the air has a speed meant for the flight, so it must not carry on along the
    // ground.
    this.stopRepel();
    this.emitMessage('ON_FALL_DOWN');
    this.emitMessage('CHANGE_STATE', CharacterState.DOWN);
  }

  override onAttackEffectTarget(row: AttackEffectRow, params: AttackParams): void {
    if (params.shake) this.emit('SHAKE_SCREEN', params.shake);
    if (params.pauseTime) this.pauseForTime(params.pauseTime, true);
    if (row.effectType !== 'damage') return;
    const resistance = params.antiRepel ?? 0;
    // Without a multiplier the power is infinite and the dash keeps its length; a `repel` of 0
    // then gives NaN, which fails the comparison too. With `repel` 100, multiplier 0.5 and
    // resistance 80, the dash loses 30.
    const power = this.getProperty('repel') * ((row as DamageEffectRow).repelMulti ?? Number.POSITIVE_INFINITY);
    if (power < resistance) this.reduceSkillDash(resistance - power);
    this.emitMessage('ON_HIT_TARGET_OVER');
  }

  override onHitTarget(target: Role, result: DamageResult, params: AttackParams): void {
    this.emitMessage('ON_HIT_TARGET', target, result, params);
    if (result.isCrit) this.emitMessage('ON_HIT_TARGET_CRIT', target, result, params);
    // Only hits by the hero's group count towards the damage statistics.
    if (this.group !== Define.ROLE_GROUP.HERO) return;
    const { damagesStatisticsTag: damageTag } = params;
    this.emit('BATTLE_HURT_STATISTICS', { damageTag, realDamage: result.realDamage ?? 0 });
  }

  override onHitTargetDying(target: Role): void {
    this.emitMessage('ON_HIT_TARGET_DYING', target);
  }

  /**
   * Comes after the victim's fade-out, whereas `onHitTargetDying` comes at the moment its hit
   * points run out.
   */
  override onKillTarget(target: Role): void {
    this.emitMessage('ON_KILL_TARGET', target);
  }

  /** Amount healed by `percent` of max HP plus `value`. */
  getHealValue(percent: number, value: number): number {
    return (this.getProperty('maxHp') * percent) / 100 + value;
  }

  healByPercent(percent: number): void {
    this.healByValue((this.getProperty('maxHp') * percent) / 100);
  }

  healByValue(amount: number): void {
    // Written as a negation so that NaN is refused as well.
    if (!(amount > 0) || this.isDeadState()) return;
    const more = Math.round(amount * (1 + this.getProperty('healEnhance') / 100));
    // With `healEnhance` 25, an amount of 100 becomes 125, but no more than is missing. At full
    // health no number appears.
    const healed = Math.min(more, this.getProperty('maxHp') - this.hp);
    if (healed <= 0) return;
    this.hp += healed;
    this.showHealTip(healed);
  }

  /** Starts the death at 0 hit points. Returns whether it did. */
  checkDead(dir?: Point): boolean {
    if (!this.isDead()) return false;
    this.dead(dir);
    return true;
  }

  dead(dir?: Point): void {
    if (dir) this.dir = dir;
    this.emitMessage('CHANGE_STATE', CharacterState.DEAD);
  }

  /** Called after the death animation: the body fades out. */
  onDead(): void {
    this.stopBodyShake();
    this.emitMessage('ON_DEAD_DROP');
    this.emitMessage('ON_DEAD');
    this.emitMessage('ON_DEAD_AFTER');
    // A blink still running would keep setting the opacity and disturb the fade.
    stopTweens(this.spriteNode);
    this.spriteNode.opacity = 255;
    tween(this.spriteNode)
      .to(FADE_TIME, { opacity: 0 })
      .call(() => this.onOver())
      .start();
    this.removeRangeTip();
  }

  protected onOver(): void {
    // Read before removal, so that the credit doesn't depend on what `removeSelf` does to the
    // field. The killer may itself have been removed during the fade, hence the check for `valid`.
    const killer = this.lastAttacker;
    this.removeSelf();
    if (killer?.valid) killer.onKillTarget(this);
  }

  revive(percent?: number): void {
    this.initHp(percent);
    this.addInvincibleTime(Define.REVIVE_INVINCIBLE_TIME);
    this.blinkBody(Define.REVIVE_INVINCIBLE_TIME, REVIVE_BLINKS);
    this.emitMessage('ON_REVIVE');
    // Set directly, because the table may refuse to leave the current state. `standUp` then makes
    // its request from `DOWN`.
    this.state = CharacterState.DOWN;
    this.standUp();
  }

  showBattleEffect(templateId: string, options: Omit<EffectRequest, 'templateId' | 'launcher'> = {}): void {
    // `options` comes last, so a caller may replace the default `roleId`.
    this.emit('NEW_BATTLE_EFFECT', { templateId, roleId: templateId, launcher: this, ...options });
  }

  showDamageTip(
    value: number,
    isCrit = false,
    effect: string = Define.DEFAULT_DAMAGE_NUM,
    critEffect: string = Define.DEFAULT_CRIT_DAMAGE_NUM,
  ): void {
    // Numbers appear 10 above the body, and at twice that height in the air: a body of 80 gives 90
    // or 180.
    const height = (this.realBodyHeight + 10) * (this.isInAir() ? 2 : 1);
    this.showNumber(isCrit ? critEffect : effect, value, height, true);
  }

  showHealTip(value: number): void {
    this.showNumber('HealNum', value, this.realBodyHeight + 10, false);
  }

  private showNumber(effect: string, value: number, y: number, useCache: boolean): void {
    if (Utils.getRootModel('PlayerSetting')?.hide_damage_num) return;
    this.showBattleEffect(effect, { position: { x: 0, y }, zIndex: NUMBERS_ZINDEX, value, useCache });
  }
}
