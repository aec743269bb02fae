// Statistics of a run: damage by source, kills, ults, revivals, and time spent fighting.
import { BaseModule } from '../../core/BaseModule';
import type { Character } from '../fighters/Character';
import type { DamageRecord, StatisticsData } from '../types';

/**
 * Collects the figures of a run from bus events and hands them out as one object, which the saved
 * run stores and initData later takes back. Damage is grouped by tag and kills by enemy type,
 * while ults and revivals are plain counters. Fighting time grows in update, but only while the
 * flag is set that room start raises and the end of the room or battle clears.
 */
export class BattleStatistics extends BaseModule {
  damageList: DamageRecord[] = [];
  ultSkillTimes = 0;
  killCountList: Record<string, number> = {};
  killCount = 0;
  totalTime = 0;
  reviveTimes = 0;
  isCountTime = false;

  override onLoad(): void {
    this.on('ON_ROOM_START', this.startCount);
    this.on('ON_ROOM_OVER', this.stopCount);
    this.on('ON_BATTLE_OVER', this.stopCount);
    this.on('BATTLE_HURT_STATISTICS', this.onDamageStatistics);
    this.on('CAST_ULT_SKILL', () => this.ultSkillTimes++);
    this.on('ENEMY_HP_OVER', this.onEnemyDead);
    this.on('ON_HERO_REVIVE', () => this.reviveTimes++);
  }

  /** Continues the statistics of a saved run. */
  initData(saved: Partial<StatisticsData> = {}): void {
    // The saved list is taken over without a copy, and so is the kill record below, so later hits
    // and kills change the objects that were passed in.
    this.damageList = saved.damageList ?? [];
    this.ultSkillTimes = saved.ultSkillTimes ?? 0;
    this.killCountList = saved.killCountList ?? {};
    this.killCount = saved.killCount ?? 0;
    this.totalTime = saved.totalTime ?? 0;
    this.reviveTimes = saved.reviveTimes ?? 0;
  }

  getStatisticsData(): StatisticsData {
    const { damageList, ultSkillTimes, killCountList, killCount, totalTime, reviveTimes } = this;
    return { damageList, ultSkillTimes, killCountList, killCount, totalTime, reviveTimes };
  }

  getTotalTime(): number {
    return this.totalTime;
  }

  getDamageList(): DamageRecord[] {
    return this.damageList;
  }

  getReviveTimes(): number {
    return this.reviveTimes;
  }

  getUltSkillTimes(): number {
    return this.ultSkillTimes;
  }

  startCount(): void {
    this.isCountTime = true;
  }

  stopCount(): void {
    this.isCountTime = false;
  }

  override update(dt: number): void {
    // A battle pause stops the clock without touching the flag, so counting goes on by itself
    // after the pause.
    if (this.isCountTime && !this.node.get('BattleMgr')?.isPause) this.totalTime += dt;
  }

  private onDamageStatistics({ damageTag, realDamage }: { damageTag: string | undefined; realDamage: number }): void {
    if (!damageTag) return;
    const same = this.damageList.find((record) => record.damageTag === damageTag);
    // Hits of 30 and then 20 with one tag leave a single record of 50.
    if (same) same.realDamage += realDamage;
    else this.damageList.push({ damageTag, realDamage });
  }

  private onEnemyDead({ type }: Character): void {
    this.killCountList[type] = (this.killCountList[type] ?? 0) + 1;
    this.killCount++;
  }
}
