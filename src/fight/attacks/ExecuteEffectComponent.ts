// Applies attack effects to their target: damage with its hit reaction, buffs, and summons.
import { Define } from '../../core/Define';
import { AttackEffectType, CharacterState, DamageType, SummonType } from '../../core/GameEnum';
import { Utils } from '../../core/Utils';
import { parseNames, type Range } from '../../data/cells';
import type { AttackEffectRow } from '../../data/preparedTables';
import { log } from '../../engine/log';
import type { Point } from '../../engine/node';
import type { BuffEffectRow } from '../../tables/battle/BuffEffectConfig';
import type { DamageEffectRow } from '../../tables/battle/DamageEffectConfig';
import type { SummonEffectRow } from '../../tables/battle/SummonEffectConfig';
import { offsetBesideAttack } from '../effects/besideHero';
import type { Character } from '../fighters/Character';
import type { Role } from '../fighters/Role';
import { RoleComponent } from '../fighters/RoleComponent';
import { loadFieldPrefab } from '../pools/fieldPrefabs';
import type { AttackParams, EffectRequest, SpawnRecord, UnitRequest } from '../types';
import type { AttackMgr } from './AttackMgr';
import { ULT_TAG } from './damage';

const { random } = Utils;

/** Hit spark: offset from the body's centre towards the attacker, share of the body's height, and half its width. */
const SPARK_OFFSET = 20;
const SPARK_HEIGHT = 0.33;
const SPARK_HALF_WIDTH = 30;
/** Within this distance in front of the hero, an enemy's hit spark would cover her. */
const BEFORE_HERO = 60;

/**
 * How far a hit shifts the target's picture. Normal enemies: `room` minus the attacker's distance, limited to `least`
 * and `most`. All others: `heavy`.
 */
const JOLT = { room: 110, least: 16, most: 44, heavy: 10 };

/** Stats that magic units, bullets and the hero's summons copy from their launcher. */
const UNIT_STATS = ['attack', 'defence', 'repel', 'crit', 'strike', 'stiff'] as const;
/**
 * Characters summoned for the hero's side also take over three damage multipliers; magic units and
 * bullets get just the six stats above.
 */
const HERO_STATS = [...UNIT_STATS, 'allDamageMulti', 'normalDamageMulti', 'ultDamageMulti'] as const;

/**
 * Sits on the role that receives an effect: `this.role` is the target, and the attacker comes with
 * the message. For summons the target is the anchor of the ranges, while side, level and stats
 * come from the attacker's launcher.
 */
export class ExecuteEffectComponent extends RoleComponent {
  protected AttackMgr: AttackMgr | undefined;

  protected override onInitRole(): void {
    // Needed before the first damage effect: `beHit` and `onHit` use it with `!`, so they would
    // throw without the manager.
    this.AttackMgr = Utils.fieldMgr('AttackMgr');
  }

  protected override registMessage(): void {
    this.onMessage('BE_ATTACK_EFFECT', this.beAttackEffect);
  }

  private beAttackEffect(attacker: Role, effectId: string, params: AttackParams): void {
    const row: AttackEffectRow | undefined = Utils.getRootModel('ConfigMgr')?.getAttackEffectConfig(effectId);
    // A missing row and a row without a type both end in the first case, because `row?.effectType`
    // is undefined for either.
    switch (row?.effectType) {
      case undefined:
        log.error('no attack effect config:', effectId);
        break;
      case AttackEffectType.DAMAGE:
        this.beHit(attacker, row as DamageEffectRow, params);
        break;
      case AttackEffectType.BUFF:
        this.beAddBuff(row as BuffEffectRow);
        break;
      case AttackEffectType.SUMMON:
        this.beSummon(attacker, row as SummonEffectRow, params);
        break;
      default:
        Utils.error('attack effect type error:', row?.effectType);
    }
  }

  protected isUltEffect({ tagList }: AttackParams): boolean {
    return tagList.includes(ULT_TAG);
  }

  // Damage; the target is always a character

  protected beHit(attacker: Role, row: DamageEffectRow, params: AttackParams): void {
    const role = this.role as Character;
    const isUlt = this.isUltEffect(params);
    // An ult skips this check and the general `immuneDamage` below, but not the immunity to its
    // tags. A target that can't be hit gets no callback at all, whereas immunity calls
    // `onImmuneDamage`.
    if (!isUlt && !role.canBeHit()) return;
    if ((!isUlt && role.getProperty('immuneDamage') > 0) || this.isSpecialImmuneDamge(params)) {
      role.onImmuneDamage();
      return;
    }
    const result = this.AttackMgr!.calcDamage(attacker, role, row.damageType ?? DamageType.Physic, params);
    if (result.isDodge) {
      role.onDodgeDamage();
      this.showOnBody('DamageMiss');
      return;
    }
    // A body in the air can be hit again after its death.
    const wasAlive = !role.isDead();
    // The order counts. `isDeadly` compares the role before and after `receiveDamage`. The spark
    // comes before `onHit`, because a launch there would set FLOAT and double the spark's height.
    // `ON_BE_HIT` goes out last, when the reaction has already changed the state.
    role.receiveDamage(attacker, result, params);
    this.showHit(attacker, params, { isCrit: result.isCrit, isDeadly: wasAlive && role.isDead() });
    this.onHit(attacker, params);
    this.emitMessage('ON_BE_HIT', attacker, params, result);
  }

  /** True if the role is immune to one of the attack's tags. This can also block ults. */
  private isSpecialImmuneDamge({ tagList }: AttackParams): boolean {
    return tagList.some((tag) => this.role.getProperty(`immuneDamage${tag}`) > 0);
  }

  /**
   * Shifts the target's picture away from the attacker, and shows the hit spark on the attacker's side. Where the
   * spark would cover the hero, it appears beside her.
   */
  private showHit(
    attacker: Role,
    { hitEffect, effectAngle: angle = 0 }: AttackParams,
    { isCrit, isDeadly }: { isCrit: boolean | undefined; isDeadly: boolean },
  ): void {
    const role = this.role as Character;
    const { node } = role;
    const dir = attacker.node.x > node.x ? Utils.getLeftDir() : Utils.getRightDir();
    const hero = Utils.fieldMgr('BattleMgr')?.getHero();
    // Close hits shift more. At a distance of 80 a normal enemy moves by 110 - 80 = 30; at 20 the
    // 90 is cut to 44, and at 200 the -90 is raised to 16.
    const room = JOLT.room - Math.abs(attacker.node.x - node.x);
    const jolt = role.type === 'normal' ? Utils.clamp(room, JOLT.least, JOLT.most) : JOLT.heavy;
    if (hero !== role) role.jolt(jolt * dir.x);
    if (!hitEffect) return;
    const aside = hero && hero !== role ? offsetBesideAttack(hero, node, SPARK_HALF_WIDTH, BEFORE_HERO) : 0;
    const color = isDeadly && role.group === Define.ROLE_GROUP.ENEMY ? role.color : undefined;
    // `showOnBody` multiplies x by `dir.x` again, so the sign of `aside` doesn't depend on the
    // attacker's side. With an `aside` of 0 the spark follows the shifted picture: a jolt of 30
    // puts it at 30 - 20 = 10, which is 20 nearer to the attacker than the picture's new centre.
    this.showOnBody(hitEffect, aside * dir.x || jolt - SPARK_OFFSET, SPARK_HEIGHT, { angle, dir, isCrit, color });
  }

  /**
   * The height is a share of the body: for a body of 200, a share of 0.33 gives 66 and the default
   * gives 100, and FLOAT doubles both. `options` is spread last, so it can replace the position or
   * the cache setting.
   */
  private showOnBody(effectId: string, x = 0, height = 0.5, options: Partial<EffectRequest> = {}): void {
    const role = this.role as Character;
    const y = role.realBodyHeight * height * (role.state === CharacterState.FLOAT ? 2 : 1);
    const position = { x: x * (options.dir?.x ?? 1), y };
    role.showBattleEffect(effectId, { position, zIndex: role.node.zIndex, useCache: true, ...options });
  }

  /** Hit reaction: launch, knockback, death or hit stun. */
  private onHit(attacker: Role, params: AttackParams): void {
    const role = this.role as Character;
    const { pauseTime = 0, isFixDir, strikeMulti, repelMulti, stiffMulti, resetRepel } = params;
    // A hit without a pause leaves an earlier `needPauseTime` as it is.
    if (pauseTime > 0) role.needPauseTime = pauseTime;
    const away = attacker.node.x > role.node.x ? Utils.getLeftDir() : Utils.getRightDir();
    // With `isFixDir` the push follows the attacker's facing, even if that pulls the target
    // closer.
    const push = isFixDir ? attacker.getDir() : away;
    const face = role.getBackDir(push);
    // Armour drops the launch, the knockback and the stun, but the death check must still run,
    // since this path returns before the one below.
    if (role.isSuperArmorEffect() && !this.isUltEffect(params)) {
      role.checkDead(face);
      return;
    }
    const rules = this.AttackMgr!;
    if (role.isFloat() || rules.isStrikeFly(attacker, role, strikeMulti)) role.beStrikeFly(face);
    role.beRepel(rules.calcRepelDistance(attacker, role, repelMulti), push, !!resetRepel);
    // A role in the air gets neither the death check nor the stun here, and a dead one gets no
    // stun.
    if (role.state === CharacterState.FLOAT || role.checkDead(face)) return;
    const seconds = rules.calcStiffTime(attacker, role, stiffMulti);
    if (seconds > 0) role.beStiff(attacker, face, seconds);
  }

  // Buffs

  protected beAddBuff({ targetType, buffList }: BuffEffectRow): void {
    const role = this.role as Character;
    if (!role.canAddBuff(targetType)) return;
    const buffs = parseNames(buffList);
    if (buffs.length === 0) log.error('Buff effect config error! No buff list');
    for (const id of buffs) role.addBuff(id);
  }

  // Summons

  private beSummon(attacker: Role, row: SummonEffectRow, params: AttackParams): void {
    const ranges = Utils.getRootModel('ConfigMgr')!.getSummonRangeList(row);
    // A missing or zero `summonCount` means one place per range. Two ranges with a count of 3 give
    // six places.
    const places = this.getRandomPositionList(row.summonAnchor, ranges, row.summonCount || 1);
    const launcher = attacker.getLauncher();
    // The level picks the column: a property value of 3 reads `summonRole3`. Without a `levelKey`,
    // or with a value of 0, it is `summonRole1`.
    const level = (row.levelKey && launcher.getProperty(row.levelKey)) || 1;
    const id = (row as unknown as Record<string, string | undefined>)[`summonRole${level}`] ?? '';
    if (row.summonType === SummonType.CHARACTER) this.summonCharacters(launcher, row, id, places);
    else if (row.summonType === SummonType.MAGIC || row.summonType === SummonType.BULLET) {
      this.summonUnits(launcher, row, id, places, params.dir);
    }
  }

  private summonUnits(launcher: Role, row: SummonEffectRow, id: string, places: Point[], dir?: Point): void {
    const stats = this.calcSummonProperty(launcher, UNIT_STATS, row);
    for (const position of places) {
      const request: UnitRequest = { templateId: id, launcher, dir, group: launcher.group, position, ...stats };
      if (row.summonType === SummonType.MAGIC) this.emit('NEW_MAGIC_UNIT', request);
      else this.emit('NEW_BULLET', { ...request, prefab: id });
    }
  }

  private summonCharacters(launcher: Role, row: SummonEffectRow, id: string, places: Point[]): void {
    const buffs = parseNames(row.buffList);
    const records = Utils.getRootModel('RoleDataHelper');
    // No stats of the launcher are passed on for enemies, so the row's percent and value cells
    // don't count in this branch.
    if (launcher.group === Define.ROLE_GROUP.ENEMY) {
      for (const { x, y } of places) {
        const record = records?.getEnemyData(id, x, y, row.comeOutAnim, buffs);
        if (record) Utils.fieldMgr('EnemyMgr')?.addEnemy(record);
      }
    } else if (launcher.group === Define.ROLE_GROUP.HERO) {
      const { weapon, skinId } = this.role as Pick<SpawnRecord, 'weapon' | 'skinId'>;
      const stats = { ...this.calcSummonProperty(launcher, HERO_STATS, row), weapon, skinId };
      for (const { x, y } of places) {
        const own = row.lifeTime ? { ...stats, lifeTime: row.lifeTime } : stats;
        const record = records?.getHeroSummonData(id, x, y, row.comeOutAnim, own, buffs);
        if (record) this.addSummonHero(record);
      }
    }
  }

  private addSummonHero(record: SpawnRecord): void {
    record.group = Define.ROLE_GROUP.HERO;
    // Without a prefab, or without a `Character` on it, nothing is summoned. `init` runs before
    // the message, so that its receivers get a role that already has its record.
    loadFieldPrefab(this, 'character', record.prefab ?? '', (make) => {
      const summon = make?.().get('Character');
      if (!summon) return;
      summon.init(record);
      this.emit('ADD_ROLE_TO_ROOM', summon);
    });
  }

  /** The launcher's stats, scaled by the row's cells. */
  private calcSummonProperty<K extends string>(
    launcher: Role,
    names: readonly K[],
    row: SummonEffectRow,
  ): Record<K, number> {
    // The percent cell is used as a plain factor, and 0 or an empty cell means 1. An attack of 40
    // with `attackPercent` 0.5 and `attackValue` 3 becomes 40 * 0.5 + 3 = 23.
    const cells = row as unknown as Record<string, number | undefined>;
    const share = (name: K) =>
      Math.round(launcher.getProperty(name) * (cells[`${name}Percent`] || 1) + (cells[`${name}Value`] ?? 0));
    return Object.fromEntries(names.map((name) => [name, share(name)])) as Record<K, number>;
  }

  private getRandomPositionList(anchor: string | undefined, ranges: readonly Range[], count: number): Point[] {
    const { role } = this;
    const center = anchor === 'sceneCenter' ? role.BattleMgr?.RoomMgr?.getScreenCenter() : undefined;
    const from = center ?? role.getLogicPosition();
    // Places are drawn independently, so they can overlap. An unknown shape gives undefined, which
    // `?? []` drops, so the list can be shorter than ranges times count.
    return ranges.flatMap((range) =>
      Array.from({ length: count }).flatMap(() => getRandomPosition(from, range, role.getDir()) ?? []),
    );
  }
}

/** Random position in a range around `from`. The range is mirrored if `dir` points to the left. */
export function getRandomPosition(from: Point, range: Range, dir: Point): Point | undefined {
  const { x, y, radius = 0, width = 0, height = 0 } = range;
  switch (range.shape) {
    case 'circle': {
      // 5/7 is a little more than 1/√2, so the square of possible points just about fits into the
      // circle. A radius of 70 gives offsets of up to about 50 per axis, and corners about 71 from
      // the centre.
      const most = Math.floor((5 * radius) / 7);
      const offset = () => random(2 * most) - most;
      return { x: from.x + x * dir.x + offset(), y: from.y + y + offset() };
    }
    case 'rect':
      // x is the near edge, so mirroring must also take off the width: x 30 and width 140 cover 30
      // to 170 on the right, and -170 to -30 on the left. y isn't mirrored.
      return {
        x: (dir.x > 0 ? from.x + x : from.x - x - width) + random(width),
        y: from.y + y + random(height),
      };
    case 'point':
      return { x: from.x + x * dir.x, y: from.y + y };
    default:
      return undefined;
  }
}
