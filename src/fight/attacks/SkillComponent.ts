// Casts skills: plays their animations in order, and triggers the attack effects of each hit.
import { Define } from '../../core/Define';
import { CharacterState } from '../../core/GameEnum';
import { Utils } from '../../core/Utils';
import { parseIds, parseNames } from '../../data/cells';
import { log } from '../../engine/log';
import type { Character } from '../fighters/Character';
import type { Role } from '../fighters/Role';
import { RoleComponent } from '../fighters/RoleComponent';

const { SKILL, ACTIVE_SKILL } = CharacterState;

interface Moves {
  anims: readonly string[];
  /** One group of attack effects per `onAttack` event of the animations. */
  effects: readonly (readonly string[])[];
}

/** "a;b|c": a and b on the first hit, c on the second. */
const parseGroups = (cell: string | undefined): string[][] => parseNames(cell).map(parseIds);

/**
 * A cast plays the first animation; `ON_ATTACK` then applies effect groups, and
 * `ON_SKILL_ANIM_END` starts the next animation or ends the skill. Ordinary skills enter `skills`
 * on their first cast. Active skills must be loaded by an add or level message before, or their
 * cast fails.
 */
export class SkillComponent extends RoleComponent<Character> {
  private readonly skills = new Map<string, Moves>();
  /** Index into both `effects` and `anims`: each hit and each ended animation adds 1. */
  private currAttackIndex = 0;

  protected override registMessage(): void {
    this.onMessage('CAST_SKILL', this.castSkill);
    this.onMessage('CAST_ACTIVE_SKILL', this.castActiveSkill);
    this.onMessage('ON_ATTACK', this.onAttack);
    this.onMessage('ON_SKILL_ANIM_END', this.onSkillAnimEnd);
    this.onMessage('ON_SKILL_INTERRUPT', this.clearAim);
    this.onMessage('ON_ADD_ACTIVE_SKILL', this.loadActiveSkill);
    this.onMessage('ON_ACTIVE_SKILL_LEVEL_CHANGED', this.loadActiveSkill);
  }

  private castSkill(skillId: string, target?: Role): void {
    const row = Utils.getRootModel('ConfigMgr')?.getSkillConfig(skillId);
    if (row && !this.skills.has(skillId)) {
      this.skills.set(skillId, { anims: parseNames(row.skillAnim), effects: parseGroups(row.attackEffect) });
    }
    if (this.cast(SKILL, skillId, row?.isAimTarget, target)) this.emitMessage('ON_CAST_SKILL', skillId);
    else this.emitMessage('CAST_SKILL_FAILED', skillId, target);
  }

  private castActiveSkill(skillId: string, target?: Role): void {
    const row = Utils.getRootModel('ConfigMgr')?.getActiveSkillConfig(skillId);
    if (this.cast(ACTIVE_SKILL, skillId, row?.isAimTarget, target)) this.emitMessage('ON_CAST_ACTIVE_SKILL', skillId);
    else this.emitMessage('CAST_ACTIVE_SKILL_FAILED', skillId, target);
  }

  private cast(state: CharacterState, skillId: string, isAimTarget?: number, target?: Role): boolean {
    const { role } = this;
    // Both checks come before the first change to the role, so a failed cast leaves the running
    // skill and its aim alone.
    if (!role.canChangeState(state)) return false;
    const anim = this.skills.get(skillId)?.anims[0];
    if (!anim) {
      log.error('No skill animation config', skillId);
      return false;
    }
    role.currSkillId = skillId;
    // Set first, because interrupting the previous skill clears the aim.
    role.state = state;
    // The direction is fixed at the moment of the cast and doesn't follow a target that moves
    // later. `skillTarget` is kept even for skills that don't aim.
    role.skillDir = isAimTarget && target ? dirTo(role, target) : undefined;
    role.skillTarget = target as Character | undefined;
    this.play(anim);
    role.attackStage = Define.ATTACK_STAGE.BEFORE;
    // Without this reset, a skill would start with the index that the previous one left behind,
    // for example after an interruption.
    this.currAttackIndex = 0;
    return true;
  }

  private play(anim: string): void {
    // `attackSpeed` is a percentage: 150 plays at 1.5 times the speed.
    this.emitMessage('PLAY_ANIMATION', anim, { speed: this.role.getProperty('attackSpeed', 100) / 100 });
  }

  /** Other animations have `onAttack` events too; they are ignored. */
  private onAttack(): void {
    const { role } = this;
    if (role.state !== SKILL && role.state !== ACTIVE_SKILL) return;
    const { effects = [] } = this.skills.get(role.currSkillId) ?? {};
    const group = effects[this.currAttackIndex];
    // The index stops after the last group, which is then repeated. With "a;b|c" the first hit
    // applies a and b, the second c, and a third one c again.
    if (group) this.currAttackIndex++;
    for (const effectId of group ?? effects.at(-1) ?? []) role.onAttackEffect(effectId);
  }

  private onSkillAnimEnd(): void {
    // The index is at least 1 from here on, so a skill with a single animation ends at this point.
    this.currAttackIndex++;
    const next = this.skills.get(this.role.currSkillId)?.anims[this.currAttackIndex];
    if (next) {
      this.play(next);
      return;
    }
    // Cleared before the message: a listener that casts the next skill at once would otherwise
    // lose its new aim.
    this.clearAim();
    this.emitMessage('ON_SKILL_END', this.role.currSkillId);
  }

  private clearAim(): void {
    this.role.skillDir = undefined;
    this.role.skillTarget = undefined;
  }

  /**
   * Replaces the stored entry, because the effects depend on the level. `onAttack` reads the map
   * at each hit, so a change during a cast counts from the next hit. Levels above the maximum use
   * the last column: level 5 with a `maxLevel` of 3 reads `attackEffect3`.
   */
  private loadActiveSkill(skillId: string, level: number): void {
    const row = Utils.getRootModel('ConfigMgr')?.getActiveSkillConfig(skillId);
    if (!row) return;
    const effects = (row as unknown as Record<string, string>)[`attackEffect${Math.min(level, row.maxLevel)}`];
    this.skills.set(skillId, { anims: parseNames(row.skillAnim), effects: parseGroups(effects) });
  }
}

function dirTo(role: Role, target: Role) {
  const { velocityX, velocityY } = Utils.getVelocityByPosition(1, role.getLogicPosition(), target.getLogicPosition());
  return { x: velocityX, y: velocityY };
}
