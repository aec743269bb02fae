// AI of a boss that counterattacks after many hits or after standing up, and summons help when its hit points are low.
import type { AttackParams } from '../../types';
import { AIEnemy } from './AIEnemy';

// Indexes in its skill list
const COUNTER = 0;
const NEAR = 1;
const FAR = 2;
/** Summons help once below each of these shares of max HP. */
const SUMMONS = [
  { skill: 3, below: 0.75 },
  { skill: 4, below: 0.5 },
];

const ENOUGH_HITS = 10;
/** Beats without a hit after which the hit count is reset. */
const HIT_COUNT_TIMEOUT = 7;
const AFTER_STAND_UP = 3;

export class Boss1 extends AIEnemy {
  override battleType = 'boss';
  override posType = 'free';
  private nearCd = 15;
  private farCd = 30;
  /**
   * Keeps the first beats from counting as just after standing up: at beat 0 the difference is 5,
   * above the limit of 3.
   */
  private standUpTick = -5;
  private hitTick = 0;
  private hits = 0;
  private nearTick = 0;
  private farTick = 0;
  private summoned = 0;

  /**
   * The base method is not called, so the commander keys set above stay and the settings are read
   * as cooldowns in beats.
   */
  override initProperties([near = '', far = '']: readonly string[]): void {
    this.nearCd = Number.parseInt(near, 10) || 15;
    this.farCd = Number.parseInt(far, 10) || 30;
  }

  protected override registMessage(): void {
    super.registMessage();
    this.onMessage('ON_RECEIVE_DAMAGE', this.onReceiveDamage);
  }

  private onReceiveDamage(_lost: number, { tagList }: AttackParams): void {
    // Other damage neither adds to the count nor delays its reset.
    if (tagList[0] !== 'normal') return;
    this.hitTick = this.frameIndex;
    this.hits++;
  }

  /**
   * While this holds, the base class casts the counterattack, the only skill in its attack list.
   * If that fails, the beat goes on to commands or `selfAction`.
   */
  protected override isAttack(tick: number): boolean {
    const isAngry = tick - this.standUpTick <= AFTER_STAND_UP || this.hits >= ENOUGH_HITS;
    return isAngry && this.canCastSkill();
  }

  /** Ignores attack commands. */
  override cmdAttack(): void {}

  private castSkillAt(skill: number): boolean {
    return this.TryCastSkill(this.role.skillList[skill], this.target);
  }

  protected override selfAction(tick: number): void {
    // A hit on beat 20 still counts on beat 27 and is forgotten on beat 28.
    if (tick - this.hitTick > HIT_COUNT_TIMEOUT) this.hits = 0;
    const summon = SUMMONS[this.summoned];
    if (summon && this.role.getHpPercent() < summon.below) {
      // Moves on only once the cast has begun, so a failed summon is tried again. Falling from 0.8
      // to 0.4 triggers both, one after the other.
      if (this.castSkillAt(summon.skill)) this.summoned++;
    } else if (tick - this.farTick > this.farCd && this.castSkillAt(FAR)) this.farTick = tick;
    else if (tick - this.nearTick > this.nearCd) {
      if (this.castSkillAt(NEAR)) this.nearTick = tick;
      else this.comeNear();
    }
  }

  private comeNear(): void {
    const skillId = this.role.skillList[NEAR];
    const { target } = this;
    if (skillId && target) this.safeMoveToPosition(target, this.getNearlyAttackPosition(skillId, target));
  }

  protected override onStandUp(): void {
    super.onStandUp();
    this.standUpTick = this.frameIndex;
  }

  protected override onSkillEnd(skillId: string): void {
    super.onSkillEnd(skillId);
    const { skillList } = this.role;
    // The counterattack uses up the hits. The other two cooldowns, set at the start of the cast,
    // restart at its end: with 15 beats, a near attack ending on beat 43 is due again on beat 59.
    if (skillId === skillList[COUNTER]) this.hits = 0;
    else if (skillId === skillList[NEAR]) this.nearTick = this.frameIndex;
    else if (skillId === skillList[FAR]) this.farTick = this.frameIndex;
  }
}
