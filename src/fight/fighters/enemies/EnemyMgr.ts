// Spawns, counts and removes the enemies of a battle. Those above the room's limit wait. Reports when no enemy is left.
import { Define } from '../../../core/Define';
import type { RoomRow } from '../../../tables/stage/RoomConfig';
import { ObjPool } from '../../pools/ObjPool';
import type { SpawnRecord } from '../../types';
import type { Character } from '../Character';

export class EnemyMgr extends ObjPool {
  protected override readonly kind = 'character';
  /** Includes dying enemies. */
  enemyList: Character[] = [];
  enemyMax: number = Define.BATTLE_ROOM_MAX_ENEMY;
  /** Enemies waiting to spawn, with their x offset from the hero. */
  waitAddEnemy: { record: SpawnRecord; offsetX: number }[] = [];
  /** Number of enemies being created. */
  newEnemyLock = 0;
  private count = 0;
  private total = 0;

  override onLoad(): void {
    this.on('START_INIT_ROOM', this.onInitRoom);
    this.on('ENEMY_HP_OVER', this.onEnemyHpOver);
    this.on('ENEMY_OVER', this.onEnemyOver);
  }

  /** Living enemies, including those being created. */
  get enemyCount(): number {
    return this.count;
  }

  private setCount(count: number): void {
    this.count = Math.max(0, count);
    this.emit('BATTLE_ENEMY_COUNT_CHANGED', this.count);
  }

  /** Living and waiting enemies. */
  get enemyTotal(): number {
    return this.total;
  }

  private setTotal(total: number): void {
    this.total = Math.max(0, total);
    this.emit('BATTLE_ENEMY_TOTAL_CHANGED', this.total);
  }

  isEmpty(): boolean {
    return this.newEnemyLock === 0 && this.enemyList.length === 0 && this.waitAddEnemy.length === 0;
  }

  isEnemyClear(): boolean {
    return this.isEmpty();
  }

  private onInitRoom({ enemyMax }: RoomRow): void {
    this.enemyMax = enemyMax || Define.BATTLE_ROOM_MAX_ENEMY;
    // Enemies left in the previous room were removed with it.
    this.enemyList = [];
    this.waitAddEnemy = [];
    this.setCount(this.newEnemyLock);
    this.setTotal(this.newEnemyLock);
  }

  addEnemy(record: SpawnRecord): void {
    this.setTotal(this.enemyTotal + 1);
    if (this.enemyCount < this.enemyMax) this.spawn(record);
    else this.waitAddEnemy.push({ record, offsetX: (record.position?.x ?? 0) - this.heroX });
  }

  private spawn(record: SpawnRecord): void {
    this.setCount(this.enemyCount + 1);
    this.newEnemyLock++;
    record.group = Define.ROLE_GROUP.ENEMY;
    this.createEnemy(
      record,
      (enemy) => {
        this.newEnemyLock--;
        this.emit('ADD_ROLE_TO_ROOM', enemy);
        this.enemyList.push(enemy);
      },
      () => this.onSpawnFailed(),
    );
    this.emit('ON_ADD_ENEMY', this.enemyCount, record);
  }

  /** Creates an enemy without counting it or adding it to the room. */
  createEnemy(record: SpawnRecord, done: (enemy: Character) => void, failed?: () => void): void {
    this.getObj(
      record.prefab ?? '',
      (node) => {
        const enemy = node.get('Character')!;
        enemy.init(record);
        done(enemy);
      },
      failed,
    );
  }

  /** Counts a failed enemy as killed, so that the room doesn't wait for it. */
  private onSpawnFailed(): void {
    this.newEnemyLock--;
    this.onEnemyLost();
    this.checkClear();
  }

  addExistEnemy(enemy: Character): void {
    this.setCount(this.enemyCount + 1);
    this.enemyList.push(enemy);
  }

  private onEnemyHpOver(enemy: Character): void {
    if (this.enemyList.includes(enemy)) this.onEnemyLost();
  }

  private onEnemyLost(): void {
    this.setCount(this.enemyCount - 1);
    this.setTotal(this.enemyTotal - 1);
    this.emit('ON_ENEMY_COUNT_REDUCE', this.enemyCount);
    this.emit(`ON_ENEMY_COUNT_REDUCE_${this.enemyCount}`);
    const next = this.waitAddEnemy.shift();
    if (next) {
      const { record, offsetX } = next;
      record.position = { x: offsetX + this.heroX, y: record.position?.y ?? 0 };
      this.spawn(record);
    }
    if (this.enemyCount <= 0) this.emit('ON_ENEMY_COUNT_EMPTY');
  }

  /** Called when the body has faded out. */
  private onEnemyOver(enemy: Character, keep?: boolean): void {
    const index = this.enemyList.indexOf(enemy);
    if (index >= 0) this.enemyList.splice(index, 1);
    if (!keep) this.removeObj(enemy.prefab, enemy.node);
    this.checkClear();
  }

  /** Reports when no enemy is left; can be called again at any time. */
  checkClear(): void {
    if (this.isEmpty()) this.emit('ON_ENEMY_CLEAR');
  }

  private get heroX(): number {
    return this.node.get('BattleMgr')?.getHero()?.node.x ?? 0;
  }
}
