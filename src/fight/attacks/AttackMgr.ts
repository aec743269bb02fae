// Finds the targets of an attack, applies its effects to each of them, and tells the attacker about the result.
import { BaseModule } from '../../core/BaseModule';
import { Define } from '../../core/Define';
import { AttackEffectType, RoleType, SkillTargetType } from '../../core/GameEnum';
import { Utils } from '../../core/Utils';
import type { ConfigMgr } from '../../data/ConfigMgr';
import type { Range } from '../../data/cells';
import type { AttackEffectRow } from '../../data/preparedTables';
import { log } from '../../engine/log';
import type { Point } from '../../engine/node';
import type { DamageEffectRow } from '../../tables/battle/DamageEffectConfig';
import type { SummonEffectRow } from '../../tables/battle/SummonEffectConfig';
import type { Character } from '../fighters/Character';
import type { Role } from '../fighters/Role';
import type { AttackParams, DamageResult, FieldShape } from '../types';
import * as damage from './damage';
import { type HitOutcome, hitSoundOf } from './hitSound';
import { canHit, isInRange, nearestOf, placeRange, type TargetRule } from './targeting';

const { HERO } = Define.ROLE_GROUP;

/**
 * An attack arrives as ON_ROLE_ATTACK_EFFECT. The targets are first chosen by side, then by
 * whether they can be hit, then by range. They share one set of parameters, and each target
 * applies the effect to itself. The range queries without an effect use the same filters, so they
 * agree with what an attack would hit.
 */
export class AttackMgr extends BaseModule {
  readonly isStrikeFly = damage.isStrikeFly;
  readonly calcRepelDistance = damage.calcRepelDistance;
  readonly calcStiffTime = damage.calcStiffTime;
  readonly getAttackRangeInfo = (attacker: Role, range: Range, dir: Point) => placeRange(range, attacker, dir);
  private ConfigMgr!: ConfigMgr;
  /** Number of critical hits so far. */
  private crits = 0;

  override onLoad(): void {
    this.ConfigMgr = Utils.getRootModel('ConfigMgr')!;
    this.on('ON_ROLE_ATTACK_EFFECT', this.onRoleAttackEffect);
  }

  /**
   * Damage has to be calculated through this method to be counted: `onRoleAttackEffect` compares
   * the counter before and after the hits to find out whether one was critical.
   */
  calcDamage(...args: Parameters<typeof damage.calcDamage>): DamageResult {
    const result = damage.calcDamage(...args);
    if (result.isCrit) this.crits++;
    return result;
  }

  // Targets

  /** Filters by side only. Barriers belong to no side, but the hero's side can hit them. */
  getTargetList(attacker: Role, targetType = '', ignoreBarrier?: number): Role[] {
    const hero = this.node.get('BattleMgr')?.getHero();
    // Has one entry at most. Helpers in the hero's group aren't added, so an enemy's attack
    // doesn't find them here.
    const heroes = hero ? [hero] : [];
    const enemies = this.node.get('EnemyMgr')?.enemyList ?? [];
    const barriers = ignoreBarrier ? [] : (this.node.get('BattleBarrierMgr')?.battleBarrierList ?? []);
    const isHeros = attacker.group === HERO;
    switch (targetType) {
      case SkillTargetType.SELF:
        return [attacker];
      case SkillTargetType.ALLY:
        // A copy, so the result stays the same when `enemyList` changes later, for example while
        // the targets are being hit.
        return isHeros ? heroes : [...enemies];
      case SkillTargetType.ENEMY:
        return isHeros ? [...enemies, ...barriers] : heroes;
      case SkillTargetType.ALL:
        return [...enemies, ...barriers, ...heroes];
      default:
        return [];
    }
  }

  getCanAttackTargetList(attacker: Role, rule: TargetRule): Role[] {
    const all = this.getTargetList(attacker, rule.targetType, rule.ignoreBarrier);
    return all.filter((target) => canHit(target, rule));
  }

  isTargetInRange(target: Role, reach: FieldShape): boolean {
    // A target without a body shape is never in range.
    const body = target.getBodyShape();
    return !!body && isInRange(body, reach);
  }

  getTargetListInRange(attacker: Role, rule: TargetRule, range: Range | undefined, dir: Point): Role[] {
    const targets = this.getCanAttackTargetList(attacker, rule);
    // An attack on oneself needs no range. For the other target types, a missing range means that
    // nobody is hit.
    if (rule.targetType === SkillTargetType.SELF) return targets;
    const reach = range && placeRange(range, attacker, dir);
    return reach ? targets.filter((target) => this.isTargetInRange(target, reach)) : [];
  }

  hasTargetInRange(attacker: Role, rule: TargetRule, range?: Range, dir = attacker.getDir()): boolean {
    return this.getTargetListInRange(attacker, rule, range, dir).length > 0;
  }

  getSkillRangeInfo(attacker: Role, skillId: string, dir = attacker.getDir()): FieldShape | undefined {
    const range = this.ConfigMgr.getSkillRangeInfo(skillId);
    return range && placeRange(range, attacker, dir);
  }

  hasTargetInSkillRange(attacker: Role, skillId: string, dir = attacker.getDir()): boolean {
    const range = this.ConfigMgr.getSkillRangeInfo(skillId);
    // A skill without a range has no targets here, even if it is aimed at the attacker itself.
    return !!range && this.hasTargetInRange(attacker, this.ConfigMgr.getSkillConfig(skillId)!, range, dir);
  }

  getNearestTargetList(attacker: Role, targets: readonly Role[], count: number): readonly Role[] {
    // Has the same parameters as `getRandomTargetList`, so that summoning can use either of them.
    return nearestOf(targets, attacker.getLogicPosition(), count);
  }

  getRandomTargetList(_attacker: Role, targets: readonly Role[], count: number): readonly Role[] {
    return Utils.getRandomListByCount([...targets], count);
  }

  // Damage, buffs and summoning

  private onRoleAttackEffect(attacker: Role, effectId: string, dir = attacker.getDir()): void {
    const row = this.ConfigMgr.getAttackEffectConfig(effectId);
    if (!row) {
      log.error('no attack effect config:', effectId);
      return;
    }
    const targets = this.findTargets(attacker, row, dir);
    // An attack that finds nobody ends here: it makes no hit sound, and the attacker isn't told.
    if (targets.length === 0) return;
    const params = this.getAttackEffectParams(attacker, row, targets, dir);
    // Also ends effects of an unknown type, for which the parameters have an empty list.
    if (params.targetList.length === 0) return;
    const { crits } = this;
    // Has to be noted before the hits. Only a target that was alive before and is dead afterwards
    // makes the attack deadly, not one that was dead already.
    const standing = params.targetList.filter((target) => !target.isDead());
    // All targets get the same `params` object, so a change to it by one of them would reach the
    // next ones and the attacker.
    for (const target of params.targetList) target.beAttackEffect(attacker, effectId, params);
    this.playSoundEffect(row, attacker, {
      target: params.targetList[0]!,
      isCrit: this.crits > crits,
      isDeadly: standing.some((target) => target.isDead()),
    });
    attacker.onAttackEffectTarget(row, params);
  }

  private findTargets(attacker: Role, row: AttackEffectRow, dir: Point): Role[] {
    if (row.targetType === AttackEffectType.TARGET) {
      // Effects of this kind go to the target that the skill was cast at, wherever it is now.
      // Roles without `skillTarget` hit nobody.
      const { skillTarget } = attacker as Partial<Character>;
      return skillTarget?.valid ? [skillTarget] : [];
    }
    const range = this.ConfigMgr.getAttackRangeInfo(row);
    if (range && Define.DEBUG_ATTACK_RANGE) this.emit('SHOW_DEBUG_RANGE_TIP', range, attacker, dir);
    return this.getTargetListInRange(attacker, row, range, dir);
  }

  /** Parameters shared by all targets. */
  getAttackEffectParams(attacker: Role, row: AttackEffectRow, targets: readonly Role[], dir: Point): AttackParams {
    const tagList = this.getTagList(attacker, row);
    switch (row.effectType) {
      case AttackEffectType.DAMAGE:
        return this.getDamageParams(row as DamageEffectRow, targets, dir, tagList);
      case AttackEffectType.BUFF:
        return { targetList: targets, tagList };
      case AttackEffectType.SUMMON: {
        const { targetCount = 1, isRandomTarget } = row as SummonEffectRow;
        // The chosen method is called without its object, so neither of the two may use `this`.
        const choose = isRandomTarget ? this.getRandomTargetList : this.getNearestTargetList;
        return { targetList: choose(attacker, targets, targetCount), tagList, dir };
      }
      default:
        log.error('attack effect type error:', row.effectType);
        return { targetList: [], tagList };
    }
  }

  /** The row's own values, plus random ones and those that depend on the targets. */
  private getDamageParams(
    row: DamageEffectRow,
    targets: readonly Role[],
    dir: Point,
    tagList: readonly string[],
  ): AttackParams {
    // If only the minimum is given, it is also the maximum, and the angle is fixed. Limits of 10
    // and 30 give 10 plus a random value from 0 to 20. Without a minimum there is no angle.
    const { effectAngleMin: least, effectAngleMax: most = least } = row;
    const angle = least === undefined ? undefined : least + Utils.random(0, most! - least);
    // The row comes first, so that the values calculated below replace its own. `antiRepel` is the
    // highest among the targets and applies to all of them: 0, 3 and 5 give 5. The angle is
    // mirrored for an attack to the left, so 20 becomes -20.
    return {
      ...row,
      targetList: targets,
      tagList,
      dir: { ...dir },
      pauseTime: damage.getPauseTime(row.pauseTime, row.maxPauseTime, targets),
      antiRepel: Math.max(0, ...targets.map((target) => target.getProperty('antiRepel'))),
      effectAngle: angle && dir.x < 0 ? -angle : angle,
    };
  }

  /** Includes tags from buffs that make one kind of attack count as another, too. */
  private getTagList(attacker: Role, row: AttackEffectRow): string[] {
    // A copy, because the loop below adds to it. Otherwise the added tags could stay in the
    // configuration's list for later attacks.
    const tagList = [...this.ConfigMgr.getAttackTagList(row)];
    const { roleType } = attacker;
    // Only heroes and enemies are asked for buff tags; the cast to `Character` below relies on
    // this check.
    if (roleType !== RoleType.HERO && roleType !== RoleType.ENEMY) return tagList;
    // The list grows during the loop, because an added tag may add more.
    for (const tag of tagList) {
      const extra = (attacker as Character).getBuffDamageTag(tag) ?? {};
      // If the buffs map tag A to `{ B: 1, C: 0 }`, B is added and then looked up itself, while C
      // is ignored.
      tagList.push(...Object.keys(extra).filter((name) => extra[name]! > 0));
    }
    return tagList;
  }

  private playSoundEffect(row: AttackEffectRow, attacker: Role, outcome: HitOutcome): void {
    const sounds = this.ConfigMgr.getAttackSoundList(row);
    // Picks one of the row's sounds at random. An empty list gives undefined, and nothing is
    // played.
    const sound = sounds[Utils.random(0, sounds.length - 1)];
    if (sound) Utils.getRootModel('AudioMgr')?.playEffect(hitSoundOf(sound, row, attacker, outcome));
  }
}
