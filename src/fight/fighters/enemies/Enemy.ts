/*
 * Adds to a character the loot and skill data of its spawn record, an entrance facing the hero,
 * and self-destruction. `init` copies the record before the base class runs, with defaults for
 * absent values, so a reused enemy keeps nothing from its last spawn.
 */
import { Utils } from '../../../core/Utils';
import type { SpawnRecord } from '../../types';
import { Character } from '../Character';

export class Enemy extends Character {
  dropMulti = 0;
  coin = 0;
  coinCount = 0;
  dropTag = '';
  skillSerieses = '';

  override getRoleType(): string {
    return 'ENEMY';
  }

  override init(record: SpawnRecord): void {
    this.dropMulti = record.dropMulti ?? 0;
    this.coin = record.coin ?? 0;
    this.coinCount = record.coinCount ?? 0;
    this.dropTag = record.dropTag ?? '';
    this.skillSerieses = record.skillSerieses ?? '';
    super.init(record);
    this.type ||= 'normal';
  }

  protected override registEvents(): void {
    super.registEvents();
    this.on('ENEMY_STOP_MOVE', this.stopMove);
  }

  protected override initState(): void {
    this.faceHero();
    this.enterWithComeOut();
  }

  protected faceHero(): void {
    const hero = this.RoomMgr?.getHero();
    this.dir = hero && hero.node.x >= this.node.x ? Utils.getRightDir() : Utils.getLeftDir();
  }

  /** Self-destructs. Counts as killed at once, so that the next enemy can spawn. */
  selfBlast(): void {
    // `EnemyMgr` keeps dying enemies in its list, so reporting the same death twice would lower
    // its counts twice.
    if (!this.isDead()) {
      this.hp = 0;
      this.onHpOver();
    }
    this.dead();
  }

  override healByValue(amount: number): void {
    if (this.canHeal()) super.healByValue(amount);
  }
}
