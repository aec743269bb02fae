// Boss AI. When its cooldown is over and the hero is in range, it plays a series of skills. In between it keeps its
// distance and faces her.
import { CharacterState } from '../../../core/GameEnum';
import { pickByWeight } from '../../../core/helpers/random';
import { Utils } from '../../../core/Utils';
import { parseNames } from '../../../data/cells';
import type { Point } from '../../../engine/node';
import type { SkillSeriesRow } from '../../../tables/battle/SkillSeriesConfig';
import { ARRIVED } from '../../fighters/body/MoveComponent';
import type { Enemy } from '../../fighters/enemies/Enemy';
import { AICharacter } from '../AICharacter';

/**
 * Counts down a rest and one cooldown per skill series, then either starts a series or steers the
 * boss. A ready series is drawn by weight and becomes the current one; its skills then chain
 * through the callbacks, since each cast moves the index on and each skill end casts the next.
 * Running out of skills, a failed cast or an interruption ends the series and starts the rest.
 * Movement is only ordered in the free states, so a running skill is left alone.
 */
const { SKILL, IDLE, RUN, WALK, BACK_AWAY } = CharacterState;
const FREE: ReadonlySet<string | undefined> = new Set([IDLE, RUN, WALK, BACK_AWAY]);

interface Series {
  row: SkillSeriesRow;
  /** Cooldown left, in seconds. */
  cd: number;
}

export class AIBoss extends AICharacter {
  // Distance kept from the hero, and path lengths at which it starts and keeps running
  private minX = 0;
  private maxX = 0;
  private offsetY = 0;
  private runDistance = 0;
  private walkDistance = 0;
  /** Seconds of rest after each series. */
  private attackInterval = 0;
  private attackCd = 0;
  private seriesList: Series[] = [];
  private currSeries: Series | undefined;
  private currSkillIndex = 0;

  protected override registMessage(): void {
    super.registMessage();
    // A failed cast brings no skill end to continue from, so the series is closed here and its
    // cooldown and the rest begin.
    this.onMessage('CAST_SKILL_FAILED', this.skillSeriesAttackOver);
  }

  override initProperties(settings: readonly string[]): void {
    const [minX = 0, maxX = 0, offsetY = 0, runDistance = 0, walkDistance = 0, attackInterval = 0] = settings.map(
      (setting) => Number.parseInt(setting, 10) || 0,
    );
    Object.assign(this, { minX, maxX, offsetY, runDistance, walkDistance, attackInterval });
    this.initSkillSeriesList();
  }

  private initSkillSeriesList(): void {
    const rows = parseNames((this.role as Enemy).skillSerieses).map((id) => this.ConfigMgr?.getSkillSeriesConfig(id));
    // Ids without a config row are dropped. A series without a default cooldown can be used from
    // the start.
    this.seriesList = rows.filter((row) => !!row).map((row) => ({ row, cd: row.defaultCd ?? 0 }));
  }

  private get target() {
    return this.RoomMgr?.hero;
  }

  protected override _update(dt: number): void {
    // Cooldowns run before the checks below, so they also go on while the AI is paused or there is
    // no hero.
    this.attackCd -= dt;
    for (const series of this.seriesList) series.cd -= dt;
    if (!this.target || this.BattleMgr?.isAiPause) return;
    const series = this.canStartSkillSereies() ? this.getRandomSeries() : undefined;
    if (series) this.startCastSkillSeries(series);
    else if (FREE.has(this.role.state)) this.moveToTarget(this.target.getLogicPosition());
  }

  private canStartSkillSereies(): boolean {
    return !this.target!.isDeadState() && this.role.state !== SKILL && this.role.canChangeState(SKILL);
  }

  private getRandomSeries(): Series | undefined {
    if (this.attackCd > 0) return undefined;
    const ready = this.seriesList.filter((series) => this.isReady(series));
    return ready[
      pickByWeight(
        ready.map(({ row }) => row),
        (total) => Utils.random(1, total),
      )
    ];
  }

  private isReady({ row, cd }: Series): boolean {
    // The row's `hp` is a percentage: with 50, a boss at 0.6 of its hit points gives 60 > 50 and
    // is not ready. A missing or zero value counts as 100 and sets no limit.
    if (cd > 0 || 100 * this.role.getHpPercent() > (row.hp || 100)) return false;
    const enemies = this.BattleMgr?.node.get('EnemyMgr')?.enemyCount ?? 0;
    if (row.enemyMax && enemies > row.enemyMax) return false;
    return !!this.AttackMgr?.hasTargetInRange(this.role, row, this.ConfigMgr?.getSeriesRangeInfo(row));
  }

  private startCastSkillSeries(series: Series): void {
    this.currSeries = series;
    this.currSkillIndex = 0;
    this.tryCastSkill();
  }

  /** Casts the next skill of the series without a rest. */
  private tryCastSkill(): void {
    const { role, currSeries, target } = this;
    const skillId = currSeries && this.ConfigMgr?.getSeriesSkillList(currSeries.row)[this.currSkillIndex];
    // The index has passed the last skill, or the hero is gone: the series ends, and the boss must
    // go idle to be steered again.
    if (!skillId || !target) {
      this.skillSeriesAttackOver();
      role.idle();
      return;
    }
    if (currSeries.row.faceToTarget) role._turnToTarget(target);
    role.castSkill(skillId, target);
  }

  private skillSeriesAttackOver(): void {
    // The cooldown counts from the end of the series, even one cut short. Without a current series
    // only the rest restarts.
    if (this.currSeries) this.currSeries.cd = this.currSeries.row.cd ?? 0;
    this.currSeries = undefined;
    this.attackCd = this.attackInterval;
  }

  protected override onCastSkill(): void {
    this.currSkillIndex++;
  }

  protected override onSkillEnd(): void {
    this.role.stopSkillDash();
    this.tryCastSkill();
  }

  protected override onSkillInterrupt(): void {
    super.onSkillInterrupt();
    this.skillSeriesAttackOver();
  }

  private moveToTarget(hero: Point): void {
    const { role } = this;
    const own = role.getLogicPosition();
    const aim = { x: this.getAimX(own.x, hero.x), y: this.getAimY(own.y, hero.y) };
    if ((hero.x - own.x) * role.dir.x < 0) role.turnBack();
    const far = Utils.getDistance(own, aim);
    // Between the two distances the boss keeps its pace, so it doesn't flicker between walking and
    // running. With a run distance of 300 and a walk distance of 100, at 200 a walking boss walks
    // on, while a running one runs until 100.
    if (far < ARRIVED) {
      if (role.state !== IDLE) role.idle();
    } else if (far >= this.runDistance || (far > this.walkDistance && role.state === RUN)) role.runToAimPostion(aim);
    else role.smartWalkToAimPosition(aim, this.target!);
  }

  /** Stays on its own side of the hero, unless the room ends there. */
  private getAimX(ownX: number, heroX: number): number {
    const far = Math.abs(heroX - ownX);
    // Within the band it keeps its x; otherwise it aims for the middle of the band. With 200 to
    // 400, the hero at 1000 and the boss at 900, the gap of 100 is too small, so it aims for 1000
    // - 300 = 700, or for 1300 if 700 is beyond the left limit.
    if (far >= this.minX && far <= this.maxX) return ownX;
    const middle = (this.minX + this.maxX) / 2;
    const left = heroX - middle;
    const right = heroX + middle;
    if (heroX > ownX) return left < this.role.getMinX() ? right : left;
    return right > this.role.getMaxX() ? left : right;
  }

  private getAimY(ownY: number, heroY: number): number {
    // Moves only to the near edge of the allowed depth: with an offset of 50, the hero at 500 and
    // the boss at 300, the goal is 450.
    if (Math.abs(heroY - ownY) <= this.offsetY) return ownY;
    return heroY > ownY ? heroY - this.offsetY : heroY + this.offsetY;
  }
}
