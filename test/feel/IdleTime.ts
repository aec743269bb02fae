// Measures idle time: how long no enemy is near the hero, and how long the next choice takes after the last enemy has
// fallen to the ground.
import { Utils } from '../../src/core/Utils';
import { Enemy } from '../../src/fight/fighters/enemies/Enemy';
import { Measure, type Measured } from './Measure';

const NEAR = 300;

export class IdleTime extends Measure {
  /** Time since which no enemy is near, while more are to come. */
  private aloneSince: number | undefined;
  private longestAlone = 0;
  private clearedAt: number | undefined;
  private longestWait = 0;
  /** During an ultimate skill, waiting time doesn't count. */
  private isUlt = false;

  override onLoad(): void {
    this.on('ON_ENEMY_CLEAR', () => {
      this.aloneSince = undefined;
      this.clearedAt = this.now;
    });
    this.on('ON_FIGHT_START', () => {
      this.aloneSince = this.now;
      this.onChoice();
    });
    this.on('BATTLE_TCO_PANEL_OPENED', this.onChoice);
    this.on('ON_CAST_ULT_SKILL', () => {
      this.isUlt = true;
    });
    this.on('ULT_SKILL_END', () => {
      this.isUlt = false;
    });
  }

  private onChoice(): void {
    if (this.clearedAt !== undefined) this.longestWait = Math.max(this.longestWait, this.now - this.clearedAt);
    this.clearedAt = undefined;
  }

  override animate(dt: number): void {
    if (this.isUlt && this.clearedAt !== undefined) this.clearedAt += dt;
    // Nor does the time in which the player makes a choice.
    if (this.battle?.isPause && this.aloneSince !== undefined) this.aloneSince += dt;
    const { hero, rooms } = this;
    if (!hero || !rooms?.currRoom) return;
    const place = hero.getLogicPosition();
    const enemies = rooms.currRoom.node.getAllBelow(Enemy).filter((enemy) => enemy.node.running && !enemy.isDead());
    if (!enemies.some((enemy) => Utils.getDistance(enemy.getLogicPosition(), place) < NEAR)) return;
    if (this.aloneSince !== undefined) this.longestAlone = Math.max(this.longestAlone, this.now - this.aloneSince);
    this.aloneSince = this.now;
  }

  results(): Measured[] {
    return [
      { what: 'longest time without an enemy near', value: this.longestAlone, unit: 's', limit: 3 },
      { what: 'time from the last enemy to the next choice', value: this.longestWait, unit: 's', limit: 4.1 },
    ];
  }
}
