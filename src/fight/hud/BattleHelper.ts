// Debug display of the hero's properties and the battle's counters.
import { BaseModule } from '../../core/BaseModule';
import { Define } from '../../core/Define';
import { Utils } from '../../core/Utils';
import type { Need } from '../../engine/component';
import type { Label } from '../../engine/visuals/Label';
import type { Character } from '../fighters/Character';
import type { Enemy } from '../fighters/enemies/Enemy';

/**
 * Keys are label names in the prefab, values are property names of the hero. The display is fed by
 * events, a one-second schedule and the frame update, which all write through show. The hero is
 * looked up in update, so property labels stay untouched until the first frame in which the battle
 * runs. Counters exist for the current room and for the whole battle, and only the former restart
 * with a room.
 */
const PROPERTIES: Readonly<Record<string, string>> = {
  healthLabel: 'maxHp',
  attackLabel: 'attack',
  defendLabel: 'damageReduction',
  speedLabel: 'runVelocity',
  critLabel: 'crit',
  dodgeLabel: 'dodge',
  critDamageLabel: 'critDamageMulti',
  allDamageMultiLabel: 'allDamageMulti',
  normalDamageMultiLabel: 'normalDamageMulti',
  fireDamageMultiLabel: 'fireDamageMulti',
  electricDamageMultiLabel: 'electricDamageMulti',
  bladeDamageMultiLabel: 'bladeDamageMulti',
  skillDamageMultiLabel: 'skillDamageMulti',
  ultDamageMultiLabel: 'ultDamageMulti',
};

export class BattleHelper extends BaseModule {
  /** By their names in the prefab. */
  labels!: Need<Readonly<Record<string, Label>>>;

  // Current room
  time = 0;
  enemyCount = 0;
  killCount = 0;
  costHP = 0;

  // Whole battle
  totalTime = 0;
  totalKillCount = 0;
  coinCount = 0;
  dropMultiCount = 0;
  eliteCount = 0;
  bossCount = 0;

  posX = 0;
  posY = 0;
  hero: Character | undefined;

  override onLoad(): void {
    if (!Define.DEBUG_BATTLE_HELPER) {
      this.node.active = false;
      // Returning here also skips the schedule and the listeners, so a display that is switched
      // off counts nothing.
      return;
    }
    this.showCounts();
    this.schedule(this.onSecond, 1);
    this.on('START_INIT_ROOM', this.onInitRoom);
    this.on('ON_ADD_ENEMY', this.onAddEnemy);
    this.on('ENEMY_HP_OVER', (enemy) => this.onKill(enemy as Enemy));
    this.on('ON_HERO_PROPERTY_CHANGED', this.onPropertyChanged);
  }

  private get BattleMgr() {
    return Utils.fieldMgr('BattleMgr');
  }

  override update(): void {
    if (!Define.DEBUG_BATTLE_HELPER || !this.BattleMgr || this.BattleMgr.isPause) return;
    if (!this.hero) {
      this.hero = this.BattleMgr.getHero();
      // Fills all property labels once, because changes reported before the hero was known have
      // been ignored.
      Object.values(PROPERTIES).forEach(this.onPropertyChanged, this);
    }
    if (!this.hero) return;
    const { x, y } = this.hero.getLogicPosition();
    this.posX = Math.floor(x);
    this.posY = Math.floor(y);
    this.show({ poisitonLabel: `(${this.posX}, ${this.posY})` });
  }

  onHPCost(amount: number): void {
    this.costHP += amount;
    this.showCounts();
  }

  private onSecond(): void {
    // A tick during a pause is dropped, so both timers count only seconds that end while the
    // battle runs.
    if (this.BattleMgr?.isPause) return;
    this.time++;
    this.totalTime++;
    this.showCounts();
  }

  private onInitRoom(): void {
    // Resets the room's counters only. The totals below them in the class continue through the
    // whole battle.
    Object.assign(this, { time: 0, enemyCount: 0, killCount: 0, costHP: 0 });
    this.showCounts();
    this.show({ randomSeedLabel: this.BattleMgr?.getRoomMgr()?.randomSeed ?? '' });
  }

  private onAddEnemy(): void {
    this.enemyCount++;
    this.showCounts();
  }

  private onKill({ dropTag, coin, coinCount, dropMulti }: Enemy): void {
    this.killCount++;
    this.totalKillCount++;
    if (dropTag === 'elite') this.eliteCount++;
    else if (dropTag === 'boss') this.bossCount++;
    else {
      // An ordinary enemy with coin 3 and coinCount 2 adds 6. If one of them is missing, the
      // product is NaN, and the fallback to 0 keeps it from spoiling the sum for good.
      this.coinCount += coin * coinCount || 0;
      this.dropMultiCount += dropMulti || 0;
    }
    this.showCounts();
  }

  private onPropertyChanged(name: string): void {
    // Searches the table backwards, from property to label. Properties that aren't listed have no
    // label and are skipped.
    const [label] = Object.entries(PROPERTIES).find(([, property]) => property === name) ?? [];
    if (!this.hero || !label) return;
    const base = this.hero.getBaseProperty(name);
    // A value of 120 with a base of 100 is shown as "120(100)". A base of 0 or none is left out.
    this.show({ [label]: `${this.hero.getProperty(name)}${base ? `(${base})` : ''}` });
  }

  private showCounts(): void {
    this.show({
      timerLabel: Utils.getTimerStr(this.time),
      totalTimerLabel: Utils.getTimerStr(this.totalTime),
      killLabel: this.killCount,
      enemyLabel: this.enemyCount,
      totalKillLabel: this.totalKillCount,
      costHPLabel: this.costHP,
      coinCountLabel: Math.round(this.coinCount),
      dropMultiCountLabel: this.dropMultiCount,
      eliteCountLabel: this.eliteCount,
      bossCountLabel: this.bossCount,
    });
  }

  private show(values: Readonly<Record<string, string | number>>): void {
    // Each name must exist in labels, otherwise this throws.
    for (const [name, value] of Object.entries(values)) this.labels[name]!.text = String(value);
  }
}
