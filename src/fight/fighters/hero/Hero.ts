// The player's hero: her weapon, skills, energy, death and revival.
import { Define } from '../../../core/Define';
import { EncryptUtils } from '../../../core/EncryptUtils';
import { CharacterState } from '../../../core/GameEnum';
import { Utils } from '../../../core/Utils';
import { ui } from '../../../core/ui';
import type { AttackEffectRow } from '../../../data/preparedTables';
import type { Component } from '../../../engine/component';
import type { Point } from '../../../engine/node';
import type { AttackParams, DamageResult, SpawnRecord, Weapon } from '../../types';
import { Character } from '../Character';
import type { Role } from '../Role';
import { calcFightPoint, type RatedBuff } from './calcFightPoint';

const { ACTIVE_SKILL, IDLE, ULT } = CharacterState;

/** Added to her z-index, so that she is drawn in front of others at the same depth. */
const BEFORE_OTHERS = 5;
/** Distance from the edge of the room, so that her targets stay on the screen. */
const FROM_EDGE = 160;
const WEAPON_POSITION: Point = { x: 500, y: 1500 };
const VIDEO = '观看激励视频';
const CHEER = 'cheer';

const CRIES = ['voice_hit_1_1', 'voice_hit_1_2', 'voice_hit_1_3'];
/** Milliseconds between two cries. */
const CRIES_APART = 700;

interface UltComponent extends Component {
  readonly shareLeft: number;
  init(ultId: string): void;
}

interface BuffHolder extends Component {
  buffComponents: ReadonlyMap<string, { count: number }>;
}

export class Hero extends Character {
  skinId = '';
  /** Active and ultimate skills cast in this run. */
  skillTimes = 0;
  fightPoint: number | undefined;
  ultSkillComponent: UltComponent | undefined;
  private heldWeapon: Weapon | undefined;
  private ultId = '';
  private energyToSlide = 0;
  private cries = 0;
  private lastCry = 0;

  override getRoleType(): string {
    return 'HERO';
  }

  override init(record: SpawnRecord): void {
    super.init(record);
    this.setBaseProperty('slideIncreaseSpeed', Define.HERO_SLIDE_INCREASE_SPEED);
    this.setBaseProperty('slideDistance', Define.HERO_SLIDE_DISTANCE);
    this.setBaseProperty('skillEnergyUnit', Define.ACTIVE_SKILL_ENERGY_PER_POINT);
    this.slideEnergy = 0;
    this.setSkinAndWeapon(record.skinId, weaponOf(record));
    if (this.isInBattle) {
      this.addRoleComponent('HeroSlideComponent');
      this.onMessage('ON_PURSUE_START', this.onPursueStart);
      this.onMessage('ON_STATE_CHANGED', this.onStateChanged);
      this.addRoleComponent('HeroCtrlComponent');
      this.addRoleComponent('HeroOverlay');
      this.addRoleComponent('HeroRing');
    }
    this.ultSkill = record.ultSkill ?? '';
    this.skillTimes = 0;
    this.fightPoint = undefined;
  }

  protected override registEvents(): void {
    super.registEvents();
    this.on('ACTIVE_SKILL_POINT_CHANGED', (points) => this.emitMessage('ON_SKILL_POINT_CHANGED', points));
    this.on('HERO_ADD_BUFF', this.addBuff);
    this.on('HERO_REMOVE_BUFF', this.removeBuff);
    this.on('ON_FIGHT_START', () => this.emitMessage('ON_FIGHT_START'));
    this.on('HERO_STOP_MOVE', this.stopMove);
    this.on('HIT_COMBO_CHANGED', (count) => this.emitMessage('HIT_COMBO_CHANGED', count));
    this.on('HERO_EXPERIENCE_SKIN', this.setSkinAndWeapon);
    this.on('PLAYER_CTRL_SLIDE', this.tryToSlide);
    this.on('ACTIVE_SKILL_GUIDE', this.onGuideInitState);
  }

  /** Puts the hero into her idle pose for the guide's lesson about skills. */
  private onGuideInitState(): void {
    this.stopBodyShake();
    this.state = IDLE;
    this.emitMessage('PLAY_ANIMATION', this.idleAnim);
    this.emitMessage('ON_IDLE');
  }

  // Weapon

  get weapon(): Weapon | undefined {
    return this.heldWeapon;
  }

  set weapon(weapon: Weapon | undefined) {
    this.changeEquipment(this.heldWeapon, -1);
    this.heldWeapon = weapon;
    this.changeEquipment(weapon, 1);
    this.emitMessage('ON_WEAPON_CHANGED', weapon?.id);
    this.emit('HERO_WEAPON_CHANGED');
  }

  /** Changes only the weapon; the hero keeps her look. */
  setSkinAndWeapon(_skinId: string | undefined, weapon: Weapon | undefined): void {
    this.weapon = weapon;
  }

  /**
   * Adds the bonus of a weapon, or removes it if `sign` is -1. The hero's record already contains it, so it counts
   * twice; all stages are balanced for that.
   */
  private changeEquipment(weapon: Weapon | undefined, sign: 1 | -1): void {
    const bonus = weapon?.id
      ? Utils.getRootModel('EquipmentMgr')?.getPropertyByEquipmentId(weapon.id, weapon.level)
      : undefined;
    if (!bonus) return;
    for (const [name, value] of Object.entries(bonus.properties)) this.addBaseProperty(name, sign * value);
    for (const id of bonus.buffList) {
      if (sign > 0) this.addBuff(id);
      else this.removeBuff(id);
    }
  }

  protected override onPropertyChanged(name: string, old: number, now: number): void {
    super.onPropertyChanged(name, old, now);
    if (Define.DEBUG_BATTLE_HELPER) this.emit('ON_HERO_PROPERTY_CHANGED', name);
  }

  // Skills; 1 means yes

  get ultSkill(): string {
    return this.ultId;
  }

  set ultSkill(id: string) {
    if (id === this.ultId) return;
    if (this.ultId) this.emit('REMOVE_ULT_BTN');
    this.ultId = id;
    if (id) this.emit('ON_SET_ULT_SKILL', id, 1);
    if (this.isInBattle) this.initUltSkill();
  }

  private initUltSkill(): void {
    this.ultSkillComponent?.destroy();
    const row = Utils.getRootModel('ConfigMgr')?.getUltSkillConfig(this.ultId);
    this.ultSkillComponent = row && (this.addRoleComponent(row.scripts) as UltComponent | undefined);
    this.ultSkillComponent?.init(this.ultId);
  }

  addActiveSkill(skillId: string, level: number): void {
    this.emitMessage('ON_ADD_ACTIVE_SKILL', skillId, level);
  }

  onActiveSkillLevelChanged(skillId: string, level: number): void {
    this.emitMessage('ON_ACTIVE_SKILL_LEVEL_CHANGED', skillId, level);
  }

  canCastActiveSkill(): 0 | 1 {
    const casts = this.state === ACTIVE_SKILL && this.attackStage !== Define.ATTACK_STAGE.AFTER;
    return this.canChangeState(ACTIVE_SKILL) && !casts ? 1 : 0;
  }

  castActiveSkill(skillId: string, target?: Role): 0 | 1 {
    if (!this.canCastActiveSkill()) return 0;
    this.emitMessage('CAST_ACTIVE_SKILL', skillId, target);
    this.emit('CAST_ACTIVE_SKILL', skillId, target);
    this.skillTimes++;
    return 1;
  }

  canCastUltSkill(): 0 | 1 {
    return this.canChangeState(ULT) ? 1 : 0;
  }

  castUltSkill(): 1 {
    this.emitMessage('CAST_ULT_SKILL');
    this.emit('CAST_ULT_SKILL');
    this.skillTimes++;
    return 1;
  }

  // Movement

  get slideEnergy(): number {
    return this.energyToSlide;
  }

  set slideEnergy(energy: number) {
    this.energyToSlide = energy;
    this.emitMessage('SLIDE_ENERGY_CAHNGED', energy);
  }

  tryToSlide(dir: Point): void {
    this.emitMessage('TRY_TO_SLIDE', dir);
  }

  slide(dir: Point): void {
    this.emitMessage('CHANGE_STATE', CharacterState.SLIDE, dir);
  }

  pursue(distance: number, dir: Point): void {
    this.emitMessage('CHANGE_STATE', CharacterState.PURSUE, distance, dir);
  }

  private onPursueStart(): void {
    this.startGhost();
    this.stopRepel();
  }

  /** Once no enemy, chest or cage is left, her last attack doesn't delay her on the way out. */
  override get isLockedInAttack(): boolean {
    return super.isLockedInAttack && !this.RoomMgr?.hasReached('wayFree');
  }

  /** A skill may interrupt the dash. */
  private onStateChanged(old: CharacterState | undefined): void {
    if (old === CharacterState.PURSUE) this.endGhost();
  }

  /**
   * Few attacks stagger her. When she is pushed while standing, only the hit animation plays, and she can act at once.
   */
  override beRepel(distance: number, dir: Point, reset?: boolean): void {
    super.beRepel(distance, dir, reset);
    if (distance > 0 && this.state === IDLE) this.emitMessage('PLAY_ANIMATION', this.hitAnim);
  }

  /** Without `y` she keeps her depth. */
  moveToPosition(x: number, y?: number): void {
    this.runToAimPostion({ x, y: y || this.logicPosY });
  }

  /** From now on she cheers whenever she stands still. */
  cheer(): void {
    if (this.idleAnim === CHEER) return;
    this.idleAnim = CHEER;
    Utils.getRootModel('AudioMgr')?.playEffect('voice_attack_long_1_1');
    if (this.state === IDLE) this.emitMessage('PLAY_ANIMATION', CHEER);
  }

  /** The view ends at the edge of the room, so she keeps a distance from it until she may leave. */
  override getMinX(): number {
    return Math.max(super.getMinX(), (this.RoomMgr?.getCharacterMinX() ?? 0) + FROM_EDGE);
  }

  override getMaxX(): number {
    const { RoomMgr } = this;
    const most = super.getMaxX();
    return RoomMgr?.canGotoNextRoom ? most : Math.min(most, (RoomMgr?.getCharacterMaxX() ?? 0) - FROM_EDGE);
  }

  override getZIndex(): number {
    return super.getZIndex() + BEFORE_OTHERS;
  }

  // Energy and effects of hits

  addSkillEnergy(energy: number | undefined): void {
    if (energy && energy > 0) this.emit('ADD_ACTIVE_SKILL_ENERGY', Math.round(energy));
  }

  override onAttackEffectTarget(row: AttackEffectRow, params: AttackParams): void {
    if (params.ultEnergy) this.addSkillEnergy(params.ultEnergy * (1 + this.getProperty('ultEnergyMulti') / 100));
    super.onAttackEffectTarget(row, params);
    if (row.effectType !== 'damage') return;
    this.emit('ADD_HIT_COMBO', params.targetList.length);
    this.checkHeavyHit(params);
  }

  /** Slow motion after an attack with a long hit stop and several targets. */
  private checkHeavyHit({ pauseTime = 0, targetList }: AttackParams): void {
    if (pauseTime < Define.ATTACK_RADIAL_BLUR_TIME || targetList.length < Define.ATTACK_RADIAL_BLUR_TARGET_COUNT)
      return;
    this.BattleMgr?.setTimeScaleForTime(Define.ATTACK_SLOW_TIME_SCALE, pauseTime + 0.2);
    this.BattleMgr?.radialBlurCamera(this.getCenterWorldPosition(), pauseTime + 0.1);
  }

  override receiveDamage(attacker: Role, result: DamageResult, params?: AttackParams): void {
    super.receiveDamage(attacker, result, params);
    if (result.realDamage && !this.isDead()) this.cryOut();
    const share = (result.realDamage ?? 0) / this.getProperty('maxHp', 1);
    if (share > Define.HERO_SHOW_HURT_RATE) this.emit('SHOW_RED_HUD');
    this.addSkillEnergy(share * Define.DAMAGE_ULT_RATE * (1 + this.getProperty('ultEnergyDamageMulti') / 100));
  }

  /** Plays the cries in turn. A random choice would change the random numbers of the fight. */
  private cryOut(): void {
    const now = Utils.getTimestamp();
    if (now - this.lastCry < CRIES_APART) return;
    this.lastCry = now;
    Utils.getRootModel('AudioMgr')?.playEffect(CRIES[this.cries++ % CRIES.length]!);
  }

  // Death and revival

  /** If she can't die now, she dies after landing. */
  override dead(): void {
    if (!this.canChangeState(CharacterState.DEAD)) return;
    // Must come first: a hero who lies on the ground dies at once, and may be revived before the next line.
    this.emit('ON_HERO_HP_OVER');
    this.emit('CAMERA_GRAY');
    super.dead();
  }

  override onDead(): void {
    if (this.canRevive()) this.openRevivePanel(VIDEO);
    else this.emit('HERO_DEAD');
  }

  canRevive(): boolean {
    const chances = EncryptUtils.quickDecodeInt(Define.DEFAULT_REVIVE_CHANCE);
    return (Utils.fieldMgr('BattleStatistics')?.getReviveTimes() ?? 0) < chances;
  }

  private openRevivePanel(method: string): void {
    this.emit('PAUSE_BATTLE');
    const giveUp = () => {
      this.emit('RESUME_BATTLE');
      this.emit('HERO_DEAD');
    };
    const revive = () => {
      this.emit('RESUME_BATTLE');
      this.revive();
      this.emit('ON_HERO_REVIVE');
      this.emit('RESET_CAMERA_MATERIAL');
      this.emitRevived(method);
      Utils.fieldMgr('RoomEventExecutor')?.addTrigger(
        Define.HERO_DEAD_DORP_WAEPON,
        WEAPON_POSITION.x,
        WEAPON_POSITION.y,
      );
    };
    const answers = { reviveCallback: revive, giveUpCallback: giveUp, failCallback: giveUp };
    ui.openPanel('BattleRevivePanel', { isUnasked: true, ...answers });
  }

  private emitRevived(method: string): void {
    const { RoomMgr } = this;
    if (!RoomMgr) return;
    const { stageType, stageIndex, stageRecord } = RoomMgr;
    this.emit('ON_BATTLE_REVIVE', { method, stageType, stageIndex, stageRecord });
  }

  /** Returns the last result if `stored` is true and there is one. */
  calcFightPoint(stored = false): number {
    if (stored && this.fightPoint !== undefined) return this.fightPoint;
    const property = (name: string) => this.getProperty(name);
    this.fightPoint = calcFightPoint(property, this.properties.getBase('runVelocity'), this.ratedBuffs());
    this.emit('UPDATE_FIGHT_POINT', this.fightPoint);
    return this.fightPoint;
  }

  private ratedBuffs(): RatedBuff[] {
    const held = (this.node.get('BuffComponent') as BuffHolder | undefined)?.buffComponents ?? [];
    const config = Utils.getRootModel('ConfigMgr');
    return Array.from(held, ([id, { count }]) => ({ fightPoint: config?.getBuffConfig(id)?.fightPoint, count }));
  }
}

/** The record contains the name of her weapon, or a weapon of its own. */
function weaponOf({ weapon }: SpawnRecord): Weapon | undefined {
  if (typeof weapon !== 'string') return weapon;
  const id = Utils.getRootModel('EquipmentMgr')?.getEquipmentConfigId(weapon);
  return id ? { id, level: Utils.getRootModel('EquipmentMgr')!.getEquipmentLevel(weapon) } : undefined;
}
