// Spawns enemies of one kind, one after another at random positions, up to a maximum at once.
import { BaseModule } from '../../core/BaseModule';
import { Utils } from '../../core/Utils';
import type { BattleMgr } from '../run/BattleMgr';

/**
 * Adds enemies from a record one at a time until its quantity is reached, then calls the callback
 * and destroys the generator. After init tries the first spawn, each spawn starts a cooldown that
 * update counts down before it calls test again. If maxCount blocks the spawn, the generator stays
 * ready and update does nothing more; the next ON_ENEMY_COUNT_REDUCE then tries again.
 */
export interface GeneratorRecord {
  templateId: string;
  comeOutAnim?: string;
  quantity: number;
  /** Seconds. */
  interval: number;
  /** Maximum number of living enemies, including those from elsewhere. */
  maxCount?: number;
}

const EDGE = 30;

export class WaveEnemyGenerator extends BaseModule {
  generateCount = 0;
  cd = 0;
  isReady = false;
  isPause = false;
  pauseCount = 0;
  private record: GeneratorRecord | undefined;
  private callback: (() => void) | undefined;

  private get BattleMgr(): BattleMgr | undefined {
    return Utils.fieldMgr('BattleMgr');
  }

  override onLoad(): void {
    this.on('ON_ENEMY_COUNT_REDUCE', this.test);
    this.on('PAUSE_EVENT_TIME_LINE', this.pause);
    this.on('RESUME_EVENT_TIME_LINE', this.resume);
  }

  init(record: GeneratorRecord, callback?: () => void): void {
    this.record = record;
    this.callback = callback;
    this.generateCount = 0;
    this.cd = 0;
    this.isReady = true;
    this.isPause = false;
    this.pauseCount = 0;
    this.test();
  }

  private pause(): void {
    // Pauses are counted: after two of them, one resume leaves the count at 1 and the generator
    // paused.
    this.pauseCount++;
    this.isPause = true;
  }

  private resume(): void {
    this.pauseCount--;
    if (this.pauseCount <= 0) this.isPause = false;
  }

  private test(): void {
    const enemies = Utils.fieldMgr('EnemyMgr');
    const { record } = this;
    // Not ready means that the cooldown is running, so an enemy's death in that time can't bring
    // the next one early.
    if (!enemies || !record || !this.isReady) return;
    if (enemies.enemyCount < (record.maxCount ?? Number.POSITIVE_INFINITY)) this.generate(record);
  }

  private generate({ templateId, comeOutAnim, quantity, interval }: GeneratorRecord): void {
    const rooms = this.BattleMgr?.getRoomMgr();
    if (!rooms) return;
    const x = Utils.random(rooms.getCharacterMinX() + EDGE, rooms.getCharacterMaxX() - EDGE);
    const y = Utils.random(rooms.getCharacterMinY() + EDGE, rooms.getCharacterMaxY() - EDGE);
    const enemy = Utils.getRootModel('RoleDataHelper')?.getEnemyData(templateId, x, y, comeOutAnim);
    // Set first, because a new enemy may ask for the next one.
    this.isReady = false;
    this.cd = interval;
    // Counted even if no enemy data came back, so the quantity is still reached and the callback
    // still runs.
    this.generateCount++;
    if (enemy) Utils.fieldMgr('EnemyMgr')?.addEnemy(enemy);
    if (this.generateCount < quantity) return;
    this.offAll();
    this.callback?.();
    this.destroy();
  }

  override update(dt: number): void {
    if (this.isReady || this.isPause || this.BattleMgr?.isPause) return;
    // The step that brings cd to 0 or below only returns; the spawn is tried one update later.
    if (this.cd > 0) {
      this.cd -= dt;
      return;
    }
    this.isReady = true;
    this.test();
  }
}
