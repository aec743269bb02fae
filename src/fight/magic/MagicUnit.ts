// Spell on the field, such as a falling rock, a sword wave or a ring of blades. Its clips call its methods to attack,
// move and end.
import { RoleType } from '../../core/GameEnum';
import { Utils } from '../../core/Utils';
import { parseNames } from '../../data/cells';
import type { AttackEffectRow } from '../../data/preparedTables';
import type { MagicUnitRow } from '../../tables/battle/MagicUnitConfig';
import type { Character } from '../fighters/Character';
import type { Role } from '../fighters/Role';
import type { AttackParams, DamageResult, UnitRequest } from '../types';
import { Unit } from './Unit';

/** Events of clips pass texts. */
type Value = string | number | undefined;

/**
 * The fallback replaces missing values only; a parsed 0 stays 0.
 */
const numberOf = (value: Value, fallback = 0): number => Utils.parseFloatParams(value) ?? fallback;

/**
 * `init` prepares the unit, `onAddToRoom` starts its clip, and the clip's end removes it unless
 * its lifetime runs out earlier. Subclasses hook into `onInit`, `enter` and `_update`.
 */
export class MagicUnit extends Unit {
  config: MagicUnitRow | undefined;
  /** One group of attack effects per attack; the last one repeats. */
  attackEffectList: string[][] = [];
  attackEffectIndex = 0;
  /**
   * Seconds left of a forced move. While it is above 0, the unit doesn't follow its launcher.
   */
  forceMoveTime = 0;
  forceMoveVelocityX = 0;
  forceMoveVelocityY = 0;

  override getRoleType(): string {
    return RoleType.MAGIC_UNIT;
  }

  /**
   * The order matters: effects are replaced after the list is read, and the scale needs `config`
   * for its tags. The request's callback runs before `onInit`, so subclasses see what it has
   * changed. The launcher must be set by then.
   */
  override init(request: UnitRequest, row?: MagicUnitRow): void {
    super.init(request);
    this.config = row;
    this.stopForceMove();
    this.attackEffectIndex = 0;
    // Each name is one attack, and '&' joins effects that strike together: "a&b" is a single
    // attack with two effects.
    this.attackEffectList = parseNames(row?.attackEffectList).map((step) => step.split('&'));
    this.checkAttackEffectReplace();
    this.checkModelScale();
    request.initCallback?.(this);
    this.onInit();
  }

  protected onInit(): void {
    this.emitMessage('ON_INIT');
  }

  protected override registEvents(): void {
    super.registEvents();
    this.onMessage('ON_ANIM_FINISHED', this.onAnimFinished);
  }

  private checkAttackEffectReplace(): void {
    const launcher = this.launcher as Partial<Character>;
    // Launchers without this method, and effects without a replacement, keep the original id.
    const replace = (id: string) => launcher.getChangedAttackEffect?.(id) || id;
    this.attackEffectList = this.attackEffectList.map((step) => step.map(replace));
  }

  private checkModelScale(): void {
    const bonuses = parseNames(this.config?.tags).map((tag) => this.launcher!.getProperty(`${tag}ScaleMulti`));
    // Bonuses of several tags are summed before scaling: 20 and 30 make the unit 1.5 times as
    // large, not 1.56 times.
    const percent = bonuses.reduce((sum, bonus) => sum + bonus, 0);
    if (percent) this.modelScale *= 1 + percent / 100;
  }

  override onAddToRoom(): void {
    this.updateZIndex();
    super.onAddToRoom();
    this.enter();
  }

  protected enter(): void {
    this.emitMessage('PLAY_ANIMATION', this.config?.animationName);
  }

  protected onAnimFinished(): void {
    this.removeSelf();
  }

  override removeSelf(): void {
    this.removeRangeTip();
    super.removeSelf();
  }

  // Every frame, also during hit stop

  protected override _update(dt: number): void {
    this.decreaseLifeTime(dt);
    // The lifetime may have run out in the line above, and a unit that has ended must not be
    // moved.
    if (!this.isInited) return;
    if (this.forceMoveTime > 0) this.checkForceMove(dt);
    else this.checkFollowLauncher();
  }

  private checkFollowLauncher(): void {
    const { launcher } = this;
    if (this.isFollowing && launcher) this.setLogicPosition(launcher.node.x, launcher.logicPosY + 1);
  }

  private get isFollowing(): boolean {
    // When the launcher is no longer valid, the unit stays where it is and is sorted by its own
    // position again.
    return Boolean(this.config?.followLauncher && this.launcher?.valid);
  }

  override getZIndex(): number {
    if (!this.isFollowing) return super.getZIndex();
    return this.launcher!.getZIndex() + (this.config?.zIndexOffset ?? 0);
  }

  /** Can only be the target of its own summon effects, which spawn units around it. */
  override canBeTarget(effectType?: string): boolean {
    return effectType === 'summon';
  }

  onAttack(): void {
    // With two groups the attacks use the first, the second, and then the second again. An empty
    // list makes the attack do nothing.
    const step = this.attackEffectList[this.attackEffectIndex] ?? this.attackEffectList.at(-1) ?? [];
    this.attackEffectIndex++;
    for (const id of step) this.onAttackEffect(id);
  }

  override onAttackEffectTarget(_row: AttackEffectRow, { shake, pauseTime = 0 }: AttackParams): void {
    if (shake) this.emit('SHAKE_SCREEN', shake);
    if (this.config?.pauseOnHit && pauseTime > 0) this.pauseForTime(pauseTime, true);
  }

  override onHitTarget(target: Role, result: DamageResult, params: AttackParams): void {
    // Hits are passed on to the launcher, so its own reactions to a hit work for its spells too.
    this.launcher?.onHitTarget(target, result, params);
  }

  // Movement; times in milliseconds

  forceMove(time: Value, distance: Value, x?: Value, y?: Value): void {
    const scale = this.launcher?.modelScale ?? 1;
    // `x` is relative to the facing direction and defaults to straight ahead. The distance grows
    // with the launcher's size.
    this._move(numberOf(time), numberOf(distance) * scale, numberOf(x, 1) * this.dir.x, numberOf(y));
  }

  moveToTarget(x: Value, y: Value, time: Value): void {
    this.moveTowardTarget(x, y, time);
  }

  /** Moves the whole way by default. */
  moveTowardTarget(x: Value, y: Value, time: Value, distance?: Value): void {
    const target = (this.launcher as Partial<Character> | undefined)?.skillTarget;
    if (!target?.valid) return;
    const from = this.getLogicPosition();
    const aim = target.getLogicPosition();
    // The x offset follows the target's facing: 100 becomes -100 when `dir.x` is -1. The y offset
    // isn't turned.
    const wayX = aim.x + target.dir.x * numberOf(x) - from.x;
    const wayY = aim.y + numberOf(y) - from.y;
    // The aim is fixed at this moment; a target that walks on isn't followed.
    this._move(numberOf(time), numberOf(distance, Math.hypot(wayX, wayY)), wayX, wayY);
  }

  private _move(time: number, distance: number, x: number, y: number): void {
    const length = Math.hypot(x, y);
    // Rejects a time that isn't a number too. A rejected call leaves a move that is already
    // running as it was.
    if (!(time > 0) || !distance || !length) return;
    this.forceMoveTime = time / 1000;
    // `x` and `y` give only the direction. For 500 ms, a distance of 300 and the direction (3, 4),
    // the length is 5 and the factor 120, so the velocity is (360, 480): 600 per second, or 300 in
    // half a second.
    const velocity = distance / length / this.forceMoveTime;
    this.forceMoveVelocityX = x * velocity;
    this.forceMoveVelocityY = y * velocity;
  }

  private checkForceMove(dt: number): void {
    // Cuts the last step to the time left, so the distance covered doesn't depend on the frame
    // rate.
    const step = Math.min(dt, this.forceMoveTime);
    this.forceMoveTime -= step;
    const { x, y } = this.getLogicPosition();
    this.setLogicPosition(x + step * this.forceMoveVelocityX, y + step * this.forceMoveVelocityY);
  }

  stopForceMove(): void {
    this.forceMoveTime = 0;
  }

  /**
   * The unused parameter has to keep its place, because arguments are matched by position and
   * `zIndex` comes after it. By default the effect is drawn one step above the unit.
   */
  addBattleEffect(templateId: string, x?: Value, y?: Value, scale?: Value, _unused?: Value, zIndex?: Value): void {
    this.emit('NEW_BATTLE_EFFECT', {
      templateId,
      launcher: this,
      dir: this.dir,
      position: { x: numberOf(x), y: numberOf(y) },
      scale: numberOf(scale, 1),
      zIndex: numberOf(zIndex, this.node.zIndex + 1),
    });
  }
}
